import type { BrowserContext } from '@playwright/test';

import type { NativeKnowledge } from '../kotlin/nativeKnowledge';
import { animationModules } from '../modules/animation';
import { cryptographyModules } from '../modules/cryptography';
import { locationModules } from '../modules/location';
import { openMapService } from '../modules/map';
import { networkModules } from '../modules/network';
import { openNotificationService } from '../modules/notifications';
import { storageModules } from '../modules/storage';
import { systemModules } from '../modules/system';
import { taskModules } from '../modules/tasks';
import { openWebService } from '../modules/webView';
import { createBridge } from './bridge';
import type { Host } from './createHost';
import type { ModuleContent, Modules } from './modules.types';
import { createViews } from './views';

/** Everything that the phone does for the script. */
export const openModules = (host: Host, knowledge: NativeKnowledge, web: BrowserContext) => {
  const mapService = openMapService(host);
  const webService = openWebService(host, web);
  const notifications = openNotificationService(host);
  const views = createViews({
    live: { ...mapService.views, ...webService.views },
    onError: host.fail,
    onProps: (view, props) => {
      for (const [name, value] of Object.entries(props)) {
        const problem = knowledge.judgeProperty(view, name, value);
        if (problem) host.end(problem);
      }
    },
  });
  host.onEnd(views.closeAll);

  const all: Modules[] = [
    systemModules(host),
    storageModules(host),
    cryptographyModules(),
    networkModules(host),
    locationModules(host),
    notifications.modules,
    taskModules(host),
    animationModules(host),
    mapService.modules,
    webService.modules,
    { direct: { NativeDOMCxx: views.dom } },
  ];
  const bridge = createBridge(host, knowledge);
  const react = new Map<string, ModuleContent>();
  for (const modules of all) {
    for (const [name, content] of Object.entries(modules.direct ?? {})) react.set(name, content);
    for (const [name, content] of Object.entries(modules.react ?? {}))
      react.set(name, bridge.react(name, content));
    for (const [name, content] of Object.entries(modules.expo ?? {}))
      host.expoModules.set(name, bridge.expo(name, content));
  }
  return {
    views,
    pages: webService.pages,
    receivePush: notifications.receive,
    react: bridge.catalog(react, false, (name) => bridge.react(name, {})),
    expo: bridge.catalog(host.expoModules, true, (name) => bridge.expo(name, {})),
  };
};
