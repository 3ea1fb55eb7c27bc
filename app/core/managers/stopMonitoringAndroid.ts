import { backgroundTasks } from '../../platform/backgroundTasks';
import { log } from '../utils/log';

export const stopMonitoringAndroid = async (taskId: string): Promise<void> => {
  await backgroundTasks.stop(taskId);
  log('BACKGROUND TASK', 'stopped', taskId);
};
