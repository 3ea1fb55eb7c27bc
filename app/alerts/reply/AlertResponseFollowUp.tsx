import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';

import { Button } from '../../components/common/Button';
import { buttonStyles } from '../../components/common/buttonStyles';
import { Loading } from '../../components/common/Loading';
import { testProperties } from '../../components/styles/testProperties';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { useAppDispatch } from '../../core/store/useAppDispatch';
import { useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { alertResponseFollowUpStyle as styles } from '../styles/alertResponseFollowUpStyle';
import type { AlertFollowUp, AlertResponse, AlertResponseRequest } from '../types';
import { answerStep, type FollowUpAnswer, type FollowUpStep, isLastQuestion } from './FollowUpAnswer';
import { FollowUpControl } from './FollowUpControl';
import { sendFollowUpAnswers } from './sendFollowUpAnswers';

interface Params {
  followup: AlertFollowUp;
  index?: number;
  responseBody: AlertResponseRequest;
  responses?: AlertResponse[];
}

const useFollowUps = ({ followup, index = 0, responseBody, responses = [] }: Params) => {
  const dispatch = useAppDispatch();
  const { chosenResponses } = responseBody;
  const [step, setStep] = useState<FollowUpStep>({ followup, index, chosenResponses, responses });
  const [answer, setAnswer] = useState<FollowUpAnswer>();
  const send = () => {
    if (!answer) return;
    const { next, ...lists } = answerStep(step, answer);
    if (!next) return void dispatch(sendFollowUpAnswers(responseBody, lists));
    setStep({ ...lists, followup: next, index: step.index + 1 });
    setAnswer(undefined);
  };
  return { step, answer, setAnswer, send };
};

/** Asks the questions of an answer one after the other, each on the whole screen, and sends the lot. */
export const AlertResponseFollowUp = (props: ScreenProps<Params>) => {
  const { step, answer, setAnswer, send } = useFollowUps(props);
  const isLoading = useAppSelector((state) => state.alertDetailReducer.isLoading);
  const isConnected = useAppSelector((state) => state.networkReducer.isConnected === true);
  const isDisabled = !answer || !isConnected;
  return (
    <View style={styles.screen}>
      {isLoading && <Loading />}
      {/* Stays while it sends, so that a refused answer is still filled in. */}
      <ScrollView
        showsVerticalScrollIndicator={false}
        style={isLoading && styles.hidden}
        contentContainerStyle={styles.page}
      >
        <Text {...testProperties('txtTitle')} style={styles.question}>
          {step.followup.text}
        </Text>
        <FollowUpControl key={step.index} followup={step.followup} onAnswer={setAnswer} />
        <Button
          automationId="Send"
          text={isLastQuestion(step.followup) ? localeStrings.sendResponse : localeStrings.nextCapsText}
          isDisabled={isDisabled}
          buttonStyle={isDisabled && buttonStyles.disableButtonStyle}
          handlePress={send}
        />
      </ScrollView>
    </View>
  );
};
