import { AppEntry } from './app/start/AppEntry';

AppEntry();
