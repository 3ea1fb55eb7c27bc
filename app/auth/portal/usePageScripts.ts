import { useEffect, useRef } from 'react';

import { featureManager } from '../../core/store/featureManager';
import { useAppSelector } from '../../core/store/useAppSelector';
import { getLocateCode } from '../../localization/languageService';
import type { WebViewHandle } from '../../platform/views/WebView.types';
import { JS } from './pageScripts';
import { onlyInPortals, originOf, portalOf } from './portalPages';

/** A page without a load of its own writes its record a little later than its address. */
const settleMs = 1500;

/** How the brand's page is to look, and what it is asked for. */
const scriptsFor = (address: string): string => {
  if (portalOf(address) === 'console')
    return JS.setupHtml() + JS.addVaultelDownloadListener() + JS.getToken();
  const read = featureManager.IsVynApp ? JS.getSelfRegToken() : JS.getArdenixAccountPortalLoginStatus();
  return JS.setupSelfRegHtml() + read;
};

/** Runs the scripts in each page that shows. A page is prepared before it is believed. */
export const usePageScripts = (address: string, isSignIn: boolean) => {
  const view = useRef<WebViewHandle>(null);
  const prepared = useRef(new Set<string>());
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const locale = getLocateCode(useAppSelector((state) => state.languageCodeReducer.selectedLanguage));
  useEffect(() => () => clearTimeout(timer.current), []);
  const isPrepared = (url: string): boolean => prepared.current.has(originOf(url) ?? '');
  const run = (url: string): void => {
    const prepare = isPrepared(url) ? '' : JS.prepare(locale, isSignIn);
    view.current?.runScript(onlyInPortals(prepare + scriptsFor(address)));
  };
  return {
    view,
    isPrepared,
    onPrepared: (url: string): void => void prepared.current.add(originOf(url) ?? ''),
    onPage: (url: string): void => {
      run(url);
      clearTimeout(timer.current);
      timer.current = setTimeout(() => run(url), settleMs);
    },
  };
};
