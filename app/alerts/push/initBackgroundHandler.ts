import { backgroundTasks } from '../../platform/backgroundTasks';
import { pushMessaging } from '../../platform/pushMessaging';

/** The phone may start the script only to run one of these: no screen is there then. */
export const initBackgroundHandler = (): void => {
  pushMessaging.setBackgroundHandler(async (message) => {
    const { handleBackgroundMessage } = await import('./handleBackgroundMessage');
    await handleBackgroundMessage(message);
  });
  backgroundTasks.registerHeadless(async (taskId) => {
    const { runHeadlessTask } = await import('./runHeadlessTask');
    await runHeadlessTask(taskId);
  });
};
