import { BackgroundTaskResult, registerTaskAsync, unregisterTaskAsync } from 'expo-background-task';
import { defineTask, isTaskRegisteredAsync } from 'expo-task-manager';
import BackgroundFetch from 'react-native-background-fetch';

import type { BackgroundTasks, PeriodicTask } from './backgroundTasks.types';
import { networkTaskId } from './networkTask';

/** What goes on until somebody stops it. */
const repeated = new Map<string, PeriodicTask>();

/** A phone at rest holds repeating alarms back, with the network. A single one gets through, and some seconds of network. */
const setAlarm = async ({ taskId, delayMs }: PeriodicTask): Promise<void> => {
  const outliving = { stopOnTerminate: false, startOnBoot: true, enableHeadless: true };
  await BackgroundFetch.scheduleTask({
    taskId,
    delay: delayMs,
    periodic: false,
    forceAlarmManager: true,
    ...outliving,
  });
};

/** With the run of a single alarm the library forgets it: only then the next one can be set. */
const finish: BackgroundTasks['finish'] = (taskId) => {
  // The network task ends with its handler.
  if (taskId === networkTaskId) return;
  BackgroundFetch.finish(taskId);
  const task = repeated.get(taskId);
  if (task) void setAlarm(task).catch(() => undefined);
};

/** The system ends a task at its time-out; it must be told at once that we are done. */
const registerHeadless: BackgroundTasks['registerHeadless'] = (handler) => {
  defineTask(networkTaskId, async () => {
    await handler(networkTaskId);
    return BackgroundTaskResult.Success;
  });
  BackgroundFetch.registerHeadlessTask(async ({ taskId, timeout }) => {
    if (timeout) finish(taskId);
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
  schedule: async (task) => {
    repeated.set(task.taskId, task);
    await setAlarm(task);
  },
  stop: async (taskId) => {
    repeated.delete(taskId);
    await BackgroundFetch.stop(taskId);
  },
  finish,
  wakeWithNetwork: async (isWanted) => {
    const isRegistered = await isTaskRegisteredAsync(networkTaskId);
    if (isWanted && !isRegistered) await registerTaskAsync(networkTaskId, networkTask);
    if (!isWanted && isRegistered) await unregisterTaskAsync(networkTaskId);
  },
  registerHeadless,
};
