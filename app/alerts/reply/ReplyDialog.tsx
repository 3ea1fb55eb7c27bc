import type { ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, Text, TouchableOpacity, View } from 'react-native';

import { Button } from '../../components/buttons/Button';
import { AlertDialog } from '../../components/dialogs/AlertDialog';
import { CustomModal } from '../../components/dialogs/CustomModal';
import { BottomModal } from '../../components/sheets/BottomModal';
import { automationText, testProperties } from '../../components/styles/testProperties';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { cancelOption } from './leaveReply';
import { onPressFollowUpSubmit } from './onPressFollowUpSubmit';
import { typeReply } from './replyReducer';
import { responseModalStyle as styles } from './responseModalStyle';
import { confirmReply } from './sendResponse';

/** The last step of an answer, over the dialog that took it. */
const ConfirmDialog = () => {
  const dispatch = useAppDispatch();
  const isShown = useAppSelector((state) => state.replyReducer.isShowConfirmDialog);
  const option = useAppSelector((state) => state.alertDetailReducer.selectedOption);
  const isConnected = useAppSelector((state) => state.networkReducer.isConnected === true);
  const confirm = {
    text: localeStrings.confirmText,
    autoText: automationText._Confirm,
    isDefault: true,
    disabled: !isConnected,
    onPressButton: () => void dispatch(confirmReply()),
  };
  const back = {
    text: localeStrings.back,
    autoText: automationText.back,
    onPressButton: () => dispatch(cancelOption()),
  };
  return (
    <View {...testProperties('ConfirmDialog', true)}>
      <AlertDialog
        visible={isShown}
        title={localeStrings.confirmSelection}
        description={option.followup === null ? localeStrings.yourResponse : localeStrings.yourSelected}
        description2={option.text}
        listButtons={[confirm, back]}
      />
    </View>
  );
};

interface Props {
  /** The middle of the dialog's automation ids. */
  name: string;
  isOpen: boolean;
  title: string;
  question?: string;
  questionLines?: number;
  /** Fades in above the keyboard, where the others slide up. */
  isTyped?: boolean;
  onPressBeside?: () => void;
  onCancel: () => void;
  children: ReactNode;
}

const own = StyleSheet.create({
  /** Where a sheet comes to rest, so that the dialogs of one answer don't jump. */
  place: { paddingHorizontal: '4%', paddingBottom: 25 },
  /** Many answers scroll between the header and the way out. */
  dialog: { flexShrink: 1, maxHeight: '90%' },
  /** Over an open keyboard it is the question that gives way. */
  field: { flexShrink: 0 },
});

const CancelButton = ({ onPress }: { onPress: () => void }) => (
  <TouchableOpacity
    {...testProperties('btnResponseCancel', true)}
    role="button"
    style={styles.cancelButton}
    onPress={onPress}
  >
    <Text {...testProperties('txtResponseCancel')} style={styles.cancelText}>
      {localeStrings.cancel}
    </Text>
  </TouchableOpacity>
);

const Content = ({ name, title, question, questionLines, isTyped, onCancel, children }: Props) => (
  <>
    <View style={styles.card}>
      <View style={styles.header}>
        <Text {...testProperties(`txt${name}ModalHeader`)} style={styles.headerText}>
          {title}
        </Text>
      </View>
      {!!question && (
        <ScrollView bounces={false} keyboardShouldPersistTaps="handled" style={styles.questionArea}>
          <Text
            {...testProperties(`txt${name}ModalText`)}
            numberOfLines={questionLines}
            style={styles.question}
          >
            {question}
          </Text>
        </ScrollView>
      )}
      <View style={[styles.body, isTyped && own.field]}>{children}</View>
    </View>
    <CancelButton onPress={onCancel} />
    <ConfirmDialog />
  </>
);

/** The frame of the dialogs that take an answer: a question, what answers it, and the way out. */
export const ReplyDialog = (props: Props) => {
  const { name, isOpen, isTyped, onPressBeside } = props;
  if (isTyped)
    return (
      isOpen && (
        <CustomModal automationId={name} style={[styles.typed, own.place]} onClose={onPressBeside}>
          <KeyboardAvoidingView behavior="padding" style={[styles.dialog, own.dialog]}>
            <Content {...props} />
          </KeyboardAvoidingView>
        </CustomModal>
      )
    );
  return (
    <BottomModal isVisible={isOpen} backgroundPress={() => isOpen && onPressBeside?.()}>
      {/* On its way out it takes no more presses. */}
      <View
        {...testProperties(`con${name}Modal`, true)}
        style={[styles.dialog, own.dialog, { pointerEvents: isOpen ? 'auto' : 'none' }]}
      >
        <Content {...props} />
      </View>
    </BottomModal>
  );
};

interface SubmitButtonProps {
  /** Another question follows. */
  hasNext: boolean;
  isEnabled?: boolean;
  onPress: () => void;
}

export const SubmitButton = ({ hasNext, isEnabled = true, onPress }: SubmitButtonProps) => (
  <Button
    automationId={hasNext ? 'NextResponse' : 'SubmitResponse'}
    text={hasNext ? localeStrings.nextCapsText : localeStrings.sendResponse}
    isDisabled={!isEnabled}
    buttonStyle={[styles.submitButton, !isEnabled && styles.submitButtonDisabled]}
    handlePress={onPress}
  />
);

/** What the person types to the question asked last. It outlives the dialog, and belongs to that question alone. */
export const useTypedAnswer = (untouched = '') => {
  const dispatch = useAppDispatch();
  const question = useAppSelector((state) => state.replyReducer.question);
  const questionId = String(question?.freeForm?.optionHistoryId ?? question?.text);
  const text = useAppSelector((state) => state.replyReducer.typed[questionId]) ?? untouched;
  const next = question?.freeForm?.followup;
  return {
    question: question?.text,
    text,
    hasNext: Boolean(next),
    type: (value: string) => void dispatch(typeReply(questionId, value)),
    submit: () => dispatch(onPressFollowUpSubmit({ freeForm: text }, next)),
  };
};
