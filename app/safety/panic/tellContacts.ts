import { noteSent } from '../../core/sent/keepSent';
import type { Sent, SentPart } from '../../core/sent/types';
import type { AppThunk } from '../../core/store/types';
import { localeStrings } from '../../localization/localeStrings';
import { RiskIntelligenceApiService } from '../../risk-intelligence/shared/RiskIntelligenceApiService';
import type { RIEmergencyContact } from '../../risk-intelligence/types';
import { getContacts } from './getContacts';
import { judgePanic } from './judgePanic';
import { isOver } from './keepLastWord';

/** The contacts may not have come with the profile: then they are loaded now. */
const findContacts =
  (): AppThunk<Promise<readonly RIEmergencyContact[] | undefined>> => async (dispatch, getState) => {
    await dispatch(getContacts());
    return getState().panicAlertsRIReducer.contactsList;
  };

const contactsMissing = (): SentPart => ({
  what: localeStrings.contactsText,
  fate: 'refused',
  next: 'send',
});

/** One part of a panic has arrived. The person reads that at once: the others may hang for a minute. */
export const notePartTaken = (id: string, place: number): AppThunk<Promise<void>> =>
  noteSent<'panic'>(id, ({ parts = [] }) => ({
    parts: parts.map((part, index) => (index === place ? { what: part.what, fate: 'taken' } : part)),
  }));

interface Message {
  contact: RIEmergencyContact;
  /** Among the parts of the panic. */
  place: number;
  part: SentPart;
}

const sendEmergency =
  (id: string, { contact, place, part }: Message): AppThunk<Promise<SentPart>> =>
  async (dispatch) => {
    const reply = await RiskIntelligenceApiService.sendEmergency(contact.phone);
    if (reply.fate === 'taken') await dispatch(notePartTaken(id, place));
    return { what: part.what, ...judgePanic(reply) };
  };

/** A message to each emergency contact who needs one, side by side. They are written down before they go out. */
export const tellContacts =
  ({ id, fate, content, parts }: Sent<'panic'>): AppThunk<Promise<readonly SentPart[]>> =>
  async (dispatch, getState) => {
    const contacts = content.contacts ?? (await dispatch(findContacts()));
    if (!contacts) return [contactsMissing()];
    if (isOver(getState(), id)) return [];
    const messages = contacts.map((contact, index): Message => {
      const place = index + 1;
      const before = parts?.[place] ?? { fate, next: 'send' };
      return { contact, place, part: { ...before, what: contact.name || contact.phone } };
    });
    const toNext = ({ part }: Message): SentPart => (part.next === 'send' ? { ...part, next: 'ask' } : part);
    await dispatch(
      noteSent<'panic'>(id, (sent) => ({
        content: { contacts },
        parts: [...(sent.parts?.slice(0, 1) ?? []), ...messages.map(toNext)],
      })),
    );
    return Promise.all(
      messages.map((message) =>
        message.part.next === 'send' ? dispatch(sendEmergency(id, message)) : message.part,
      ),
    );
  };
