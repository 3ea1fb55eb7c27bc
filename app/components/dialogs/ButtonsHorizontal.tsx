import { memo } from 'react';
import { View } from 'react-native';

import { DialogAction } from './DialogAction';
import { dialogStyle } from './dialogStyle';
import type { DialogButton } from './UIModalConfig';

const labelStyleOf = ({ role, isDefault }: DialogButton) => {
  if (role === 'confirm') return dialogStyle.confirmLabel;
  if (role === 'back') return dialogStyle.backLabel;
  return isDefault ? dialogStyle.defaultLabel : dialogStyle.label;
};

interface Props {
  listButtons: DialogButton[];
}

export const ButtonsHorizontal = memo(function ButtonsHorizontal({ listButtons }: Props) {
  return (
    <View style={dialogStyle.row}>
      {listButtons.map((button, index) => (
        <DialogAction
          key={index}
          button={button}
          position={index}
          style={[dialogStyle.rowButton, index === listButtons.length - 1 && dialogStyle.lastRowButton]}
          labelStyle={labelStyleOf(button)}
        />
      ))}
    </View>
  );
});
