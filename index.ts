import { AppEntry } from './app/core/app/AppEntry';

AppEntry();
