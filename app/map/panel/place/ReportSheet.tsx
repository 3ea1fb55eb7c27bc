import { type ReactNode, useEffect } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';

import { BottomModal } from '../../../components/sheets/BottomModal';
import { hideToolbar, showToolbar } from '../../../core/store/appReducer';
import { useAppDispatch } from '../../../core/store/useAppSelector';
import { localeStrings } from '../../../localization/localeStrings';

interface Props {
  isOpen: boolean;
  title: string;
  /** The middle of the automation ids. */
  id: string;
  /** The button below it: its automation id and its words. */
  exit?: readonly [id: string, words: string];
  onClose: () => void;
  children: ReactNode;
}

/** A part of a report to read in full, over the map. */
export const ReportSheet = ({ isOpen, title, id, exit, onClose, children }: Props) => {
  const [exitId, words] = exit ?? [`${id}Exit`, localeStrings.exitText];
  const dispatch = useAppDispatch();
  const { height } = useWindowDimensions();
  useEffect(() => {
    if (!isOpen) return undefined;
    dispatch(hideToolbar());
    return () => void dispatch(showToolbar());
  }, [dispatch, isOpen]);
  return (
    <BottomModal
      isVisible={isOpen}
      automationId={id}
      title={title}
      body={
        <ScrollView
          tabIndex={0}
          style={{ maxHeight: (height * 2) / 3 }}
          contentContainerStyle={styles.content}
        >
          {children}
        </ScrollView>
      }
      buttons={[{ label: words, look: 'filled', automationId: exitId, onPress: onClose }]}
      backgroundPress={() => isOpen && onClose()}
    />
  );
};

const styles = StyleSheet.create({ content: { gap: 16, paddingBottom: 16 } });
