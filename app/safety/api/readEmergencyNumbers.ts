import { list, phoneNumber, record, text } from '../../core/utils/readers';
import type { EmergencyNumber, EmergencyNumberEntry } from '../types';

/** The emergency numbers of all countries, from the service and from the phone. What can't be dialled is left out. */
export const readEmergencyNumbers = list(
  record<EmergencyNumberEntry>(
    { code: text, emergencyNumbers: list(record<EmergencyNumber>({ number: phoneNumber }, { name: text })) },
    { name: text },
  ),
);
