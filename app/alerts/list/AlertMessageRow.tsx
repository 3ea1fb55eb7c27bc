import { memo } from 'react';
import { Pressable, View } from 'react-native';

import { RoundCheckbox } from '../../components/common/RoundCheckbox';
import { testProperties } from '../../components/styles/testProperties';
import { alertListHeaderStyle } from '../styles/alertListHeaderStyle';
import type { AlertId, AlertListItem } from '../types';
import { AlertItem } from './AlertItem';

export interface RowHandlers {
  onMessagePress: (alert: AlertListItem, isChecked: boolean) => void;
  pickAlertHandle: (pick: { value: boolean; id: AlertId }) => void;
}

interface Props extends RowHandlers {
  item: AlertListItem;
  isEditOn: boolean;
  isChecked: boolean;
  isConnected: boolean;
}

/** A row that opens its alert, or ticks it for deletion. */
export const AlertMessageRow = memo(function AlertMessageRow(props: Props) {
  const { item, isEditOn, isChecked, isConnected, onMessagePress, pickAlertHandle } = props;
  const content = <AlertItem data={item} readStatusOn isEditOn={isEditOn} />;
  if (isEditOn)
    return (
      <View style={alertListHeaderStyle.checkboxRow}>
        <RoundCheckbox
          value={isChecked}
          textComponent={
            <Pressable
              style={alertListHeaderStyle.checkboxText}
              onPress={() => onMessagePress(item, isChecked)}
            >
              {content}
            </Pressable>
          }
          onPress={(value) => pickAlertHandle({ value, id: item.id })}
        />
      </View>
    );
  return (
    <Pressable
      {...testProperties('conAlert', true)}
      role="button"
      disabled={!isConnected}
      onPress={() => onMessagePress(item, isChecked)}
    >
      {content}
    </Pressable>
  );
});
