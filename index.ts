import { firstTask } from './app/platform/device/firstTask';
import { AppEntry } from './app/start/AppEntry';

firstTask.run(AppEntry);
