import { noteSent } from '../../core/sent/keepSent';
import type { SentPart } from '../../core/sent/types';
import type { AppThunk } from '../../core/store/types';
import { localeStrings } from '../../localization/localeStrings';
import { RiskIntelligenceApiService } from '../../risk-intelligence/shared/RiskIntelligenceApiService';
import type { RIEmergencyContact } from '../../risk-intelligence/types';
import { getContacts } from './getContacts';
import { judgePanic } from './judgePanic';
import { declaredPart, findPanic, notePart } from './panicParts';

/** The contacts may not have come with the profile: then they are loaded now. */
const findContacts =
  (id: string): AppThunk<Promise<readonly RIEmergencyContact[] | undefined>> =>
  async (dispatch, getState) => {
    const { contacts } = findPanic(getState(), id)?.content ?? {};
    if (!contacts) await dispatch(getContacts());
    return contacts ?? getState().panicAlertsRIReducer.contactsList;
  };

const noteMissing = (id: string): AppThunk<Promise<void>> =>
  noteSent<'panic'>(id, ({ parts = [] }) => ({
    parts: [...parts.slice(0, 1), { what: localeStrings.contactsText, fate: 'refused', next: 'send' }],
  }));

const sendEmergency =
  (id: string, index: number, { phone }: RIEmergencyContact): AppThunk<Promise<void>> =>
  async (dispatch) =>
    dispatch(notePart(id, index, judgePanic(await RiskIntelligenceApiService.sendEmergency(phone))));

/**
 * A message to each contact who surely has none yet; after TRY AGAIN also to those who may have one. All are written down
 * before they go out.
 */
export const tellContacts =
  (id: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const contacts = await dispatch(findContacts(id));
    if (!contacts) return dispatch(noteMissing(id));
    const panic = findPanic(getState(), id);
    // They have said "I am safe" meanwhile.
    if (!panic || panic.isReplaced) return;
    const { fate, parts: [declared = declaredPart(fate), ...heard] = [] } = panic;
    const told = contacts.map(({ name, phone }, index): SentPart => {
      const before = heard[index] ?? { fate, next: 'send' };
      return { ...before, what: name || phone };
    });
    const begun = told.map((part): SentPart => (part.next === 'send' ? { ...part, next: 'ask' } : part));
    await dispatch(
      noteSent<'panic'>(id, ({ content }) => ({
        content: { ...content, contacts },
        parts: [declared, ...begun],
      })),
    );
    const due = contacts.map(
      (contact, index) => told[index]?.next === 'send' && dispatch(sendEmergency(id, index + 1, contact)),
    );
    await Promise.all(due);
  };
