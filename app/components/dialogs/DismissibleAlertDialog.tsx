import { memo } from 'react';
import { Pressable } from 'react-native';

import { TransparentModal } from '../common/TransparentModal';
import { DialogCard } from './DialogCard';
import { dialogStyle } from './dialogStyle';
import type { UIModalConfig } from './UIModalConfig';

/** The global dialog: a press anywhere but on a button, the card included, calls `onClose`. */
export const DismissibleAlertDialog = memo(function DismissibleAlertDialog(props: UIModalConfig) {
  const { visible = true, onClose, ...card } = props;
  return (
    <TransparentModal visible={visible}>
      <Pressable accessible={false} tabIndex={-1} style={dialogStyle.backdrop} onPress={() => onClose?.()}>
        <DialogCard {...card} />
      </Pressable>
    </TransparentModal>
  );
});
