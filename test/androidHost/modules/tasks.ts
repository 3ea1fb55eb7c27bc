import type { Host, Modules } from '../host';

let count = 0;

/** Has the script do a task; until it says that it is done, its timers run. */
export const runTask = ({ device, emitExpo, working }: Host, taskName: string, data: object): void => {
  const eventId = String((count += 1));
  working(true);
  emitExpo('ExpoTaskManager', 'TaskManager.executeTask', {
    data,
    error: null,
    executionInfo: { eventId, taskName, appState: device.state },
  });
};

/** Work that the system starts by itself. Whoever is at work for it has running timers, whatever is in front. */
export const taskModules = ({ device, working }: Host): Modules => ({
  react: {
    RNBackgroundFetch: {
      /** 2: the system allows it. */
      configure: () => Promise.resolve(2),
      scheduleTask: ({ taskId }: { taskId: string }) => {
        device.tasks.add(taskId);
        return Promise.resolve(true);
      },
      stop: (taskId: string | null) => Promise.resolve(device.tasks.delete(taskId ?? '')),
      finish: () => undefined,
    },
  },
  expo: {
    ExpoTaskManager: {
      EVENT_NAME: 'TaskManager.executeTask',
      isTaskRegisteredAsync: (name: string) => Promise.resolve(device.tasks.has(name)),
      notifyTaskFinishedAsync: () => Promise.resolve(working(false)),
      unregisterTaskAsync: (name: string) => Promise.resolve(void device.tasks.delete(name)),
    },
    ExpoBackgroundTask: {
      registerTaskAsync: (name: string) => Promise.resolve(void device.tasks.add(name)),
      unregisterTaskAsync: (name: string) => Promise.resolve(void device.tasks.delete(name)),
    },
  },
});
