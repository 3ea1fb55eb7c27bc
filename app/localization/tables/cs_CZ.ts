import type { LocaleTable } from '../types';
import { names } from './names/cs_CZ';

export const cs_CZ: LocaleTable = {
  ...names,
  okText: 'OK',
  dsarText: 'DSAR',
  drawerMenuItemSosText: 'SOS',
  SOSTimer: 'Vize Ziduv',
  offineHeaderText: 'Offline!',
  pin: 'PIN',
  Smog: 'Smog',
  Tsunami: 'Tsunami',
  km: 'km',
  sosTimerTitle: 'VIZE ZIDUV',
  covid19: 'Covid-19',
};
