import BackgroundFetch from 'react-native-background-fetch';

import type { BackgroundTasks } from './backgroundTasks.types';

/** The system ends a task at its time-out; it must be told at once that we are done. */
const registerHeadless: BackgroundTasks['registerHeadless'] = (handler) =>
  BackgroundFetch.registerHeadlessTask(async ({ taskId, timeout }) => {
    if (timeout) BackgroundFetch.finish(taskId);
    else await handler(taskId);
  });

export const backgroundTasks: BackgroundTasks = {
  configure: async ({ minimumFetchIntervalMinutes }, onEvent, onTimeout) => {
    const settings = {
      minimumFetchInterval: minimumFetchIntervalMinutes,
      stopOnTerminate: false,
      startOnBoot: true,
      enableHeadless: true,
      requiredNetworkType: BackgroundFetch.NETWORK_TYPE_NONE,
    };
    await BackgroundFetch.configure(settings, (taskId) => void onEvent(taskId), onTimeout);
  },
  schedule: async ({ taskId, delayMs }) => {
    const outliving = { stopOnTerminate: false, startOnBoot: true, enableHeadless: true };
    await BackgroundFetch.scheduleTask({
      taskId,
      delay: delayMs,
      periodic: true,
      forceAlarmManager: true,
      ...outliving,
    });
  },
  stop: async (taskId) => {
    await BackgroundFetch.stop(taskId);
  },
  finish: (taskId) => BackgroundFetch.finish(taskId),
  registerHeadless,
};
