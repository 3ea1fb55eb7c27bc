import { memo } from 'react';
import { ScrollView } from 'react-native';

import { DialogAction } from './DialogAction';
import { dialogStyle } from './dialogStyle';
import type { DialogButton } from './UIModalConfig';

interface Props {
  listButtons: DialogButton[];
}

export const ButtonsList = memo(function ButtonsList({ listButtons }: Props) {
  return (
    <ScrollView style={dialogStyle.column} showsVerticalScrollIndicator={false}>
      {listButtons.map((button, index) => (
        <DialogAction
          key={index}
          button={button}
          position={index}
          style={dialogStyle.columnButton}
          labelStyle={button.isDefault ? dialogStyle.defaultLabel : dialogStyle.label}
        />
      ))}
    </ScrollView>
  );
});
