import type { PeriodicTask } from '../device/backgroundTasks.types';
import { duringTask } from './applicationTimers';
import { stored } from './stored';

type Handler = (taskId: string) => Promise<void>;

/** The event that `configure` asks for comes under this name. */
export const fetchEvent = 'react-native-background-fetch';

const kept = stored<PeriodicTask[]>('tasks', []);
const handlers: { running?: Handler; closed?: Handler } = {};
const finishers = new Map<string, () => void>();

export const readTasks = (): PeriodicTask[] => kept.read();
export const removeTask = (taskId: string): void =>
  kept.write(readTasks().filter((task) => task.taskId !== taskId));
export const addTask = (task: PeriodicTask): void => {
  removeTask(task.taskId);
  kept.write([...readTasks(), task]);
};

export const setHandler = (when: 'running' | 'closed', handler: Handler): void => {
  handlers[when] = handler;
};

export const finishTask = (taskId: string): void => {
  finishers.get(taskId)?.();
  finishers.delete(taskId);
};

/** Ends when the application has called `finish`. With `closed` it runs as without a started application. */
export const runTask = async (taskId = fetchEvent, { closed = false } = {}): Promise<void> => {
  const handler = closed ? handlers.closed : (handlers.running ?? handlers.closed);
  if (!handler) throw new Error('The application has no handler for background tasks');
  const finished = new Promise<void>((resolve) => finishers.set(taskId, resolve));
  const work = async () => {
    await handler(taskId);
    await finished;
  };
  // The living application hears of it as of any event, which wakes no timer.
  await (closed ? duringTask(work) : work());
};
