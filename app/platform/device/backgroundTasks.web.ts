import { addTask, finishTask, removeTask, setHandler } from '../browser/taskRunner';
import type { BackgroundTasks } from './backgroundTasks.types';
import { networkTaskId } from './networkTask';

/** Nothing runs by itself in a browser: `window.phone.runBackgroundTask` does it. */
export const backgroundTasks: BackgroundTasks = {
  configure: async (_options, onEvent) => setHandler('running', onEvent),
  schedule: async (task) => addTask(task),
  stop: async (taskId) => removeTask(taskId),
  finish: finishTask,
  wakeWithNetwork: async (isWanted) =>
    isWanted ? addTask({ taskId: networkTaskId, delayMs: 900_000 }) : removeTask(networkTaskId),
  registerHeadless: (handler) => setHandler('closed', handler),
};
