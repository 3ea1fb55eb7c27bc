import { BackgroundTaskResult, registerTaskAsync, unregisterTaskAsync } from 'expo-background-task';
import { defineTask, isTaskRegisteredAsync } from 'expo-task-manager';
import BackgroundFetch from 'react-native-background-fetch';

import type { BackgroundTasks } from './backgroundTasks.types';
import { networkTaskId } from './networkTask';

/** The system ends a task at its time-out; it must be told at once that we are done. */
const registerHeadless: BackgroundTasks['registerHeadless'] = (handler) => {
  defineTask(networkTaskId, async () => {
    await handler(networkTaskId);
    return BackgroundTaskResult.Success;
  });
  BackgroundFetch.registerHeadlessTask(async ({ taskId, timeout }) => {
    if (timeout) BackgroundFetch.finish(taskId);
    else await handler(taskId);
  });
};

/** The shortest that the system allows. */
const networkTask = { minimumInterval: 15 };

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
  // The network task ends with its handler.
  finish: (taskId) => (taskId === networkTaskId ? undefined : BackgroundFetch.finish(taskId)),
  wakeWithNetwork: async (isWanted) => {
    const isRegistered = await isTaskRegisteredAsync(networkTaskId);
    if (isWanted && !isRegistered) await registerTaskAsync(networkTaskId, networkTask);
    if (!isWanted && isRegistered) await unregisterTaskAsync(networkTaskId);
  },
  registerHeadless,
};
