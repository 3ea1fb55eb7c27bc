import type { ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView, Text, TouchableOpacity, View } from 'react-native';

import { CustomModal } from '../../components/common/CustomModal';
import { BottomModal } from '../../components/dialogs/BottomModal';
import { testProperties } from '../../components/styles/testProperties';
import { localeStrings } from '../../localization/localeStrings';
import { responseModalStyle as styles } from '../styles/responseModalStyle';
import { ConfirmDialog } from './ConfirmDialog';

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

const Content = ({ name, title, question, questionLines, onCancel, children }: Props) => (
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
      <View style={styles.body}>{children}</View>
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
        <CustomModal automationId={name} style={styles.typed} onClose={onPressBeside}>
          <KeyboardAvoidingView behavior="padding" style={styles.dialog}>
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
        style={[styles.dialog, { pointerEvents: isOpen ? 'auto' : 'none' }]}
      >
        <Content {...props} />
      </View>
    </BottomModal>
  );
};
