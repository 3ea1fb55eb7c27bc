/*
 * Renders the dialogs of a reply, from the list of answers through the follow-up questions to the
 * conference call. A single openDialog value in the alert detail state decides which one is open,
 * so two of them are never open together. Each dialog passes its content to ReplyDialog, which
 * puts it in a bottom sheet or, when a keyboard is needed, in a modal above the keyboard. Picks
 * are dispatched from here, while typed answers are left to the Answer components. The confirm
 * step is rendered with the content of each frame.
 */
import type { ComponentType, ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Button, buttonStyles } from '../../components/buttons/Button';
import { ButtonGroup } from '../../components/buttons/ButtonGroup';
import { useSingleRun } from '../../components/buttons/DisableDoubleTap';
import { CustomModal } from '../../components/dialogs/CustomModal';
import { AboveKeyboard } from '../../components/screen/AboveKeyboard';
import { Portal } from '../../components/screen/Portal';
import { BottomModal } from '../../components/sheets/BottomModal';
import { ModalContainer } from '../../components/sheets/ModalContainer';
import { Padding } from '../../components/styles/sizes';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { GotoDialer } from '../../core/utils/GotoDialer';
import { localeStrings } from '../../localization/localeStrings';
import type { TextKey } from '../../localization/types';
import { JoinButton } from '../detail/ConferenceCard';
import { closeDialogs, type ReplyDialogName } from '../shared/alertDetailReducer';
import type { AlertDetailRecord, AlertResponseOption } from '../types';
import { ConfirmDialog } from './ConfirmDialog';
import { cancelOption, handleSelect, leaveReply, onPressFollowUpSubmit } from './replySteps';
import { FreeTextAnswer, PhoneAnswer, TimeAnswer } from './TypedAnswers';

interface ReplyDialogProps {
  /** The middle of the dialog's automation ids. */
  name: string;
  /**
   * A sheet stays rendered while this is false and is merely told to hide; a dialog with a
   * keyboard is unmounted.
   */
  isOpen: boolean;
  title: string;
  question?: string;
  /**
   * Cuts the question off after this many lines. At a line height of 22, 16 lines need 352, more
   * than the 160 the question area may take, so a long question scrolls there.
   */
  questionLines?: number;
  /** Fades in above the keyboard, where the others slide up. */
  hasKeyboard?: boolean;
  /**
   * Runs on a press outside the dialog. Left out, as in the multiple choice dialog, such a press
   * on the sheet does nothing and the exit button is the way out.
   */
  onPressBeside?: () => void;
  /** The button below the dialog: its automation id and its text. */
  exit?: [id: string, text: string];
  onExit: () => void;
  children: ReactNode;
}

const Content = (props: ReplyDialogProps) => {
  const { name, title, question, questionLines, hasKeyboard, onExit, children } = props;
  // Without an exit pair the button cancels. The conference dialog passes its own pair, since its
  // button just closes the dialog.
  const [exitId, exitText] = props.exit ?? ['ResponseCancel', localeStrings.cancel];
  return (
    <>
      <ModalContainer automationId={name} title={title} style={styles.card}>
        {!!question && (
          <ScrollView bounces={false} keyboardShouldPersistTaps="handled" style={styles.question}>
            <Text id={`txt${name}ModalText`} numberOfLines={questionLines} style={styles.questionText}>
              {question}
            </Text>
          </ScrollView>
        )}
        <View style={hasKeyboard ? styles.field : styles.choices}>{children}</View>
        <Button automationId={exitId} look="quiet" isInSheet text={exitText} handlePress={onExit} />
      </ModalContainer>
      <ConfirmDialog />
    </>
  );
};

/** The frame of the dialogs that take an answer: a question, what answers it, and the way out. */
const ReplyDialog = (props: ReplyDialogProps) => {
  const { name, isOpen, hasKeyboard, onPressBeside } = props;
  // This branch mounts the dialog only while it is open, so component state inside an Answer is
  // gone after closing. What must last has to live in the store.
  if (hasKeyboard)
    return (
      isOpen && (
        <CustomModal automationId={name} style={styles.typed} onClose={onPressBeside}>
          <AboveKeyboard style={styles.typedDialog}>
            <Content {...props} />
          </AboveKeyboard>
        </CustomModal>
      )
    );
  // The isOpen test covers presses on the backdrop while the sheet closes, and pointerEvents
  // covers those on the dialog itself. Without both, a late press could dispatch a second step.
  return (
    <BottomModal isVisible={isOpen} backgroundPress={() => isOpen && onPressBeside?.()}>
      {/* On its way out it takes no more presses. */}
      <View
        {...testProperties(`con${name}Modal`, true)}
        collapsable={false}
        style={[styles.dialog, { pointerEvents: isOpen ? 'auto' : 'none' }]}
      >
        <Content {...props} />
      </View>
    </BottomModal>
  );
};

interface ResponseListProps {
  automationId: string;
  /**
   * Each optionHistoryId becomes a button key as a string, 42 as "42", so the ids have to differ
   * within one list.
   */
  options: readonly AlertResponseOption[];
  /**
   * May return anything, such as the result of a dispatch; ResponseList discards it.
   */
  onSelected: (option: AlertResponseOption) => unknown;
}

/** One button for each answer, in the order of the alert. */
const ResponseList = ({ automationId, options, onSelected }: ResponseListProps) => (
  <ScrollView bounces={false} snapToInterval={25}>
    <ButtonGroup
      automationId={automationId}
      options={options.map((option) => ({ ...option, key: String(option.optionHistoryId) }))}
      onSelected={(option) => void onSelected(option)}
    />
  </ScrollView>
);

interface Props {
  /**
   * Supplies the first list of answers only. The questions that follow come from the store, not
   * from this record.
   */
  alert: AlertDetailRecord;
}

/** The answers of an alert to choose from. */
const ReplyModal = ({ alert }: Props) => {
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector((state) => state.alertDetailReducer.openDialog === 'answers');
  // The callback returns what the dispatch gives back, so that useSingleRun can follow the run.
  // While isPicking is true the list is marked busy and takes the disabled style.
  const [pick, isPicking] = useSingleRun((option: AlertResponseOption) => dispatch(handleSelect(option)));
  // Serves both the press beside and the exit button. In the typed dialogs these two differ: the
  // exit button dispatches cancelOption there.
  const leave = () => dispatch(leaveReply());
  return (
    <ReplyDialog
      name="AlertResponse"
      isOpen={isOpen}
      title={localeStrings.replyModalTitleText}
      question={alert.isCheckInRequest ? localeStrings.areYouSafeText : undefined}
      onPressBeside={leave}
      onExit={leave}
    >
      <View
        aria-busy={isPicking}
        collapsable={false}
        style={[styles.choices, isPicking && buttonStyles.disableButtonStyle]}
      >
        <ResponseList automationId="AlertResponse" options={alert.options ?? []} onSelected={pick} />
      </View>
    </ReplyDialog>
  );
};

const MultipleChoiceModal = () => {
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector((state) => state.alertDetailReducer.openDialog === 'choice');
  const question = useAppSelector((state) => state.alertDetailReducer.question);
  // The option's index is the answer and freeForm stays null. The picked option's followup, if it
  // has one, is handed over as the next question.
  const pick = ({ index, followup }: AlertResponseOption) =>
    dispatch(onPressFollowUpSubmit({ response: index, freeForm: null }, followup));
  return (
    <ReplyDialog
      name="MultipleChoice"
      isOpen={isOpen}
      title={localeStrings.replyModalTitleText}
      question={question?.text}
      questionLines={16}
      onExit={() => dispatch(cancelOption())}
    >
      <ResponseList
        automationId="MultipleChoiceResponse"
        options={question?.options ?? []}
        onSelected={pick}
      />
    </ReplyDialog>
  );
};

/**
 * One entry describes one dialog, so another kind of typed question needs an entry in
 * typedDialogs, a ReplyDialogName and an Answer component.
 */
interface TypedDialog {
  name: string;
  /**
   * The openDialog value that opens this entry; two entries with the same value would open
   * together.
   */
  dialog: ReplyDialogName;
  /**
   * A key and not the text: localeStrings is read with it at render time, so the list itself holds
   * no translated strings.
   */
  title: TextKey;
  questionLines: number;
  /**
   * Rendered without props, so it has to get the question and submit the answer by itself.
   */
  Answer: ComponentType;
  /**
   * The time entry leaves this out and so slides up as a sheet.
   */
  hasKeyboard?: boolean;
}

/** The questions that are answered with something else than a pick. */
const typedDialogs: readonly TypedDialog[] = [
  {
    name: 'FreeForm',
    dialog: 'text',
    title: 'modalTypeReply',
    questionLines: 16,
    Answer: FreeTextAnswer,
    hasKeyboard: true,
  },
  {
    name: 'PhoneNumber',
    dialog: 'phone',
    title: 'phoneNumberModalTitleText',
    questionLines: 15,
    Answer: PhoneAnswer,
    hasKeyboard: true,
  },
  {
    name: 'TimeInput',
    dialog: 'time',
    title: 'replyModalTitleText',
    questionLines: 15,
    Answer: TimeAnswer,
  },
];

const TypedAnswerModal = ({ name, dialog, title, questionLines, Answer, hasKeyboard }: TypedDialog) => {
  const dispatch = useAppDispatch();
  // Every entry of typedDialogs is rendered at all times and compares the shared value with its
  // own. With openDialog at 'phone', PhoneNumber is open while FreeForm and TimeInput are closed.
  const isOpen = useAppSelector((state) => state.alertDetailReducer.openDialog === dialog);
  const question = useAppSelector((state) => state.alertDetailReducer.question?.text);
  return (
    <ReplyDialog
      name={name}
      isOpen={isOpen}
      hasKeyboard={hasKeyboard}
      title={localeStrings[title]}
      question={question}
      questionLines={questionLines}
      onPressBeside={() => dispatch(leaveReply())}
      onExit={() => dispatch(cancelOption())}
    >
      <Answer />
    </ReplyDialog>
  );
};

/** Comes after an answer that joins a conference: the call can begin at once. */
const ConferenceModal = () => {
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector((state) => state.alertDetailReducer.openDialog === 'conference');
  // This selector runs even while the dialog is closed and reads selectedOption without a check,
  // so the state has to hold an object there before anything is picked.
  const conferenceNumber = useAppSelector((state) => state.alertDetailReducer.selectedOption.data);
  const close = () => dispatch(closeDialogs());
  const join = () => {
    // Without a number nothing is dialed, but the dialog still closes.
    if (conferenceNumber) GotoDialer(conferenceNumber);
    close();
  };
  return (
    <ReplyDialog
      name="Conference"
      isOpen={isOpen}
      title={localeStrings.conferenceBridgeText}
      onPressBeside={close}
      exit={['ConferenceModalDone', localeStrings.doneButtonText]}
      onExit={close}
    >
      <JoinButton name="ConferenceModal" onPress={join} />
    </ReplyDialog>
  );
};

/** The screen stays dim until the next question is there. */
const NextQuestion = () =>
  useAppSelector((state) => state.alertDetailReducer.openDialog === 'next') && (
    <Portal label={localeStrings.loadingText}>{null}</Portal>
  );

/** Everything that can open between REPLY and the sent answer. */
export const ReplyDialogs = ({ alert }: Props) => (
  <>
    <NextQuestion />
    <ReplyModal alert={alert} />
    <MultipleChoiceModal />
    {typedDialogs.map((dialog) => (
      <TypedAnswerModal key={dialog.name} {...dialog} />
    ))}
    <ConferenceModal />
  </>
);

/**
 * The height limit works through nested shrinking: dialog, card and choices all have flexShrink 1,
 * so a long list is squeezed into the 90% and scrolls. Taking the shrink off one of them would
 * push the exit button out of view. The field style has flexShrink 0 instead, which leaves the
 * question area to give up the space.
 */
const styles = StyleSheet.create({
  /** Many answers scroll between the header and the way out. */
  dialog: { flexShrink: 1, width: '100%', maxWidth: 500, maxHeight: '90%' },
  /** The keyboard takes its part of it. */
  typedDialog: { flexShrink: 1, width: '100%', maxWidth: 500 },
  /** Where a sheet comes to rest, so that the dialogs of one answer don't jump. */
  typed: {
    justifyContent: 'flex-end',
    alignItems: 'center',
    paddingHorizontal: '4%',
    paddingBottom: 25,
  },
  card: { flexShrink: 1 },
  question: { flexGrow: 0, maxHeight: 160, marginBottom: Padding.Medium },
  questionText: { textAlign: 'center', lineHeight: 22 },
  choices: { flexShrink: 1 },
  /** Over an open keyboard it is the question that gives way. */
  field: { flexShrink: 0 },
});
