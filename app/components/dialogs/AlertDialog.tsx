import { View } from 'react-native';

import { TransparentModal } from '../common/TransparentModal';
import { DialogCard } from './DialogCard';
import { dialogStyle } from './dialogStyle';
import type { UIModalConfig } from './UIModalConfig';

/** A screen's own dialog. It closes when the screen's state takes `visible` away, not by a press beside it. */
export const AlertDialog = ({ visible = true, ...card }: Omit<UIModalConfig, 'onClose'>) => (
  <TransparentModal visible={visible}>
    <View style={dialogStyle.backdrop}>
      <DialogCard {...card} />
    </View>
  </TransparentModal>
);
