import { useEffect } from 'react';

import { hideModal, showModal } from '../../components/dialogs/showModal';
import { appStateManager } from '../../core/lifecycle/appStateManager';
import { authorizationManager } from '../../core/network/authorizationManager';
import type { AppThunk } from '../../core/store/types';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { Time } from '../../core/utils/dayjs';
import { localeStrings } from '../../localization/localeStrings';
import { askStatus } from '../panic/askStatus';
import { isAnswering } from '../panic/lastWord';
import { iAmSafe, needsHelp, senRIResponse } from '../panic/senRIResponse';
import { SOSBanner } from './SOSBanner';

const id = 'endPanic';

/** Ends the panic, or repeats it. The bar stays until the service knows that the person is safe. */
const askWhetherSafe = (): AppThunk => (dispatch) => {
  const answer = (index: number) => () => {
    dispatch(hideModal(id));
    void dispatch(senRIResponse(index));
  };
  const { safeAnswerRI, notSafeAnswerRI } = localeStrings;
  dispatch(
    showModal({
      id,
      // The bar can be pressed over the open SOS dialog, too.
      weight: 'sos',
      title: localeStrings.riAnswerTitle,
      description: localeStrings.riAnswerDescription,
      listButtons: [
        { text: safeAnswerRI, autoText: 'Safe', isDefault: true, onPressButton: answer(iAmSafe) },
        { text: notSafeAnswerRI, autoText: 'NotSafe', onPressButton: answer(needsHelp) },
      ],
      onClose: () => dispatch(hideModal(id)),
    }),
  );
};

/** Another phone, or the security desk, may have ended it. */
const useFollow = (): void => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    const ask = () => void dispatch(askStatus());
    const timer = setInterval(ask, Time.minute);
    appStateManager.addAppStateListener(ask);
    return () => {
      clearInterval(timer);
      appStateManager.removeAppStateListener(ask);
      // It asks about this panic.
      dispatch(hideModal(id));
    };
  }, [dispatch]);
};

/** "I am safe" goes to risk intelligence, whose token may outlive the identity of the console. */
const hasRiskToken = (): boolean => authorizationManager.rivoToken !== undefined;

/** Says that the person has declared a panic. */
export const SOSPanicBanner = () => {
  const dispatch = useAppDispatch();
  useFollow();
  const isUnderWay = useAppSelector(isAnswering);
  const text = localeStrings.riAnswerTitle;
  return (
    <SOSBanner
      id="txtSOSPanicBanner"
      editLabel={text}
      isUnderWay={isUnderWay}
      isKnownThere={hasRiskToken}
      onEditButtonPress={() => dispatch(askWhetherSafe())}
    >
      {text}
    </SOSBanner>
  );
};
