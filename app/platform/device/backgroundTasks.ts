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

/**
 * Those under way. The library takes a new alarm of theirs for the end of the run, and lets the phone fall asleep in the middle
 * of it.
 */
const running = new Set<string>();

const run = (taskId: string, work: (taskId: string) => Promise<void>): Promise<void> => {
  running.add(taskId);
  return work(taskId);
};

/** With the run of a single alarm the library forgets it: only then the next one can be set. */
const finish: BackgroundTasks['finish'] = (taskId) => {
  // The network task ends with its handler.
  if (taskId === networkTaskId) return;
  running.delete(taskId);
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
    else await run(taskId, handler);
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
    await BackgroundFetch.configure(settings, (taskId) => void run(taskId, onEvent), onTimeout);
  },
  schedule: async (task) => {
    repeated.set(task.taskId, task);
    if (!running.has(task.taskId)) await setAlarm(task);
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
