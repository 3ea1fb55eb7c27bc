import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidManifest,
  withDangerousMod,
  withMainApplication,
} from 'expo/config-plugins';
import { cpSync } from 'fs';
import { join } from 'path';

const { ensureToolsAvailable, getMainActivityOrThrow, getMainApplicationOrThrow } = AndroidConfig.Manifest;

interface Entry {
  $: { 'android:name': string };
}

/** The project may have been made before, and have the entry. */
const put = <Kind extends Entry>(entries: Kind[] = [], entry: Kind): Kind[] => [
  ...entries.filter(({ $ }) => $['android:name'] !== entry.$['android:name']),
  entry,
];

const receiver = 'com.halvern.messages.PushReceiver';

const action = (name: string) => ({ $: { 'android:name': name } });

const receiverEntry = {
  $: {
    'android:name': receiver,
    'android:exported': 'true' as const,
    // Only Google's services and the system itself may call it.
    'android:permission': 'com.google.android.c2dm.permission.SEND',
  },
  'intent-filter': [
    {
      action: [
        action('com.google.android.c2dm.intent.RECEIVE'),
        action('android.intent.action.MY_PACKAGE_REPLACED'),
      ],
    },
  ],
};

/** A tapped notification opens this page of its library for a moment. It has no content, and no recent application shows it. */
const tapPage = (identifier: string) => ({
  $: {
    'android:name': 'expo.modules.notifications.service.NotificationForwarderActivity',
    'android:taskAffinity': `${identifier}.tap`,
    'tools:replace': 'android:taskAffinity',
  },
});

const withManifest: ConfigPlugin = (config) =>
  withAndroidManifest(config, (mod) => {
    const manifest = ensureToolsAvailable(mod.modResults);
    const application = getMainApplicationOrThrow(manifest);
    // Only the local back end speaks without encryption.
    application.$['android:usesCleartextTraffic'] = config.extra?.deployment ? 'false' : 'true';
    application.receiver = put(application.receiver, receiverEntry);
    // Before Android 11 another application could put a page of its own, a false sign-in, among those of this one. Without an
    // affinity it can't. The page of a tap has none either: newer phones would open the application in there.
    getMainActivityOrThrow(manifest).$['android:taskAffinity'] = '';
    application.activity = put(application.activity, tapPage(String(config.android?.package)));
    return mod;
  });

const withSource: ConfigPlugin = (config) =>
  withDangerousMod(config, [
    'android',
    (mod) => {
      const { projectRoot, platformProjectRoot } = mod.modRequest;
      const place = `app/src/main/java/${receiver.replaceAll('.', '/')}.kt`;
      cpSync(join(projectRoot, 'plugins/PushReceiver.kt'), join(platformProjectRoot, place));
      return mod;
    },
  ]);

const loading = 'loadReactNative(this)';
const taskService = 'expo.modules.interfaces.taskManager.TaskServiceProviderHelper.getTaskServiceImpl(this)';

/**
 * Messages and the location come by a service that keeps hold of whoever asks for it first. The script ends when a change to or
 * from Arabic starts it anew, and the service would do nothing more: so the application itself asks first.
 */
const withTaskService: ConfigPlugin = (config) =>
  withMainApplication(config, (mod) => {
    const { contents } = mod.modResults;
    if (!contents.includes(taskService))
      mod.modResults.contents = contents.replace(loading, `${loading}\n    ${taskService}`);
    return mod;
  });

/** What the Android project needs beside the parts of its libraries. */
const withAndroidProject: ConfigPlugin = (config) => withTaskService(withSource(withManifest(config)));

// A plugin is found by its file.
export default withAndroidProject;
