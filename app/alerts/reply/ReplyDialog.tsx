import type { ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, Text, TouchableOpacity, View } from 'react-native';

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
