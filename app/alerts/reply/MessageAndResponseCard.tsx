import { useEffect } from 'react';

import { closeCurrentModalPopup } from '../../core/store/modalActions';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { MessageCard } from '../detail/MessageCard';
import type { AlertResponse } from '../types';
import { ConferenceCard, ConferenceModal } from './ConferenceCard';
import { cancelOption, openReply, replyDelay } from './leaveReply';
import { PhoneNumberModal } from './PhoneNumberModal';
import { FreeTextModal, MultipleChoiceModal, ReplyModal } from './ReplyModal';
import { TimeInputModal } from './TimeInputModal';

/** Another alert is about to open: the answer to this one is given up. */
const useForcedClose = (): void => {
  const dispatch = useAppDispatch();
  const isForced = useAppSelector((state) => state.notificationReducer.forceClose);
  useEffect(() => {
    if (!isForced) return;
    dispatch(cancelOption());
    dispatch(closeCurrentModalPopup(false));
  }, [dispatch, isForced]);
};

interface Props {
  /** The answers that the alert held when it was opened. */
  responses?: readonly AlertResponse[] | null;
  /** In the panel of the map, which is a card itself. */
  isPlain?: boolean;
}

/** The message of the open alert and the whole answer to it. */
export const MessageAndResponseCard = ({ responses, isPlain }: Props) => {
  const dispatch = useAppDispatch();
  const alert = useAppSelector((state) => state.alertDetailReducer.alertDetail?.data);
  const isTaken = useAppSelector((state) => state.alertDetailReducer.responseStatus);
  const reply = useAppSelector((state) => state.replyReducer);
  useForcedClose();
  useEffect(() => replyDelay.cancel, []);
  if (!alert) return null;
  const isReplyToThis = reply.alertId === alert.id;
  const isSubmitted = isTaken || Boolean(alert.responded) || (isReplyToThis && reply.isResponseSubmitted);
  return (
    <>
      <MessageCard
        alert={alert}
        isReplySubmitted={isSubmitted}
        isPlain={isPlain}
        onReply={() => dispatch(openReply(alert.id))}
      />
      {isReplyToThis && (
        <>
          <ReplyModal alert={alert} />
          <ConferenceModal />
          <MultipleChoiceModal />
          <FreeTextModal />
          <PhoneNumberModal />
          <TimeInputModal />
        </>
      )}
      <ConferenceCard alert={alert} responses={responses} />
    </>
  );
};
