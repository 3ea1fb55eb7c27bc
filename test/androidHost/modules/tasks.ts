import type { Host } from '../run/createHost';
import type { Modules } from '../run/modules.types';

let count = 0;

/** Has the script do a task. Until it says that it is done its timers run, whatever is in front. */
export const runTask = ({ device, emitExpo, timers }: Host, taskName: string, data: object): void => {
  const eventId = String((count += 1));
  device.tasksUnderWay += 1;
  timers.catchUp();
  emitExpo('ExpoTaskManager', 'TaskManager.executeTask', {
    data,
    error: null,
    executionInfo: { eventId, taskName, appState: device.state },
  });
};

/** Work that the system starts by itself. */
export const taskModules = ({ device, fail }: Host): Modules => ({
  react: {
    RNBackgroundFetch: {
      /** 2: the system allows it. */
      configure: () => Promise.resolve(2),
      scheduleTask: ({ taskId }: { taskId: string }) => {
        // The library says nothing of it.
        if (device.awakeFor.has(taskId))
          fail(new Error(`"${taskId}" is set anew while it runs: the phone falls asleep before it is done`));
        device.tasks.add(taskId);
        return Promise.resolve(true);
      },
      stop: (taskId: string | null) => Promise.resolve(device.tasks.delete(taskId ?? '')),
      /** It forgets a single alarm with its run, also one that was set meanwhile. */
      finish: (taskId: string) => {
        device.awakeFor.delete(taskId);
        device.tasks.delete(taskId);
      },
    },
  },
  expo: {
    ExpoTaskManager: {
      EVENT_NAME: 'TaskManager.executeTask',
      isTaskRegisteredAsync: (name: string) => Promise.resolve(device.tasks.has(name)),
      notifyTaskFinishedAsync: () => Promise.resolve(void (device.tasksUnderWay -= 1)),
      unregisterTaskAsync: (name: string) => Promise.resolve(void device.tasks.delete(name)),
    },
    ExpoBackgroundTask: {
      /** 2: the system allows it. */
      getStatusAsync: () => Promise.resolve(2),
      registerTaskAsync: (name: string) => Promise.resolve(void device.tasks.add(name)),
      unregisterTaskAsync: (name: string) => Promise.resolve(void device.tasks.delete(name)),
    },
  },
});
