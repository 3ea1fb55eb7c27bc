import { addTask, finishTask, removeTask, setHandler } from '../browser/taskRunner';
import type { BackgroundTasks } from './backgroundTasks.types';

/** Nothing runs by itself in a browser: `window.phone.runBackgroundTask` does it. */
export const backgroundTasks: BackgroundTasks = {
  configure: async (_options, onEvent) => setHandler('running', onEvent),
  schedule: async (task) => addTask(task),
  stop: async (taskId) => removeTask(taskId),
  finish: finishTask,
  registerHeadless: (handler) => setHandler('closed', handler),
};
