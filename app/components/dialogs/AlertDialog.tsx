import { memo } from 'react';
import {
  Pressable,
  ScrollView,
  type StyleProp,
  Text,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';

import { testProperties } from '../styles/testProperties';
import { TransparentModal } from './CustomModal';
import { dialogStyle } from './dialogStyle';
import type { DialogButton, UIModalConfig } from './UIModalConfig';

interface Props {
  button: DialogButton;
  position: number;
  style: StyleProp<ViewStyle>;
  labelStyle: StyleProp<TextStyle>;
}

const DialogAction = ({ button, position, style, labelStyle }: Props) => {
  const id = button.autoText ?? String(position);
  return (
    <TouchableOpacity
      {...testProperties(`btn${id}`, true)}
      role="button"
      style={[dialogStyle.button, style, button.disabled && dialogStyle.disabledButton]}
      disabled={button.disabled}
      onPress={() => button.onPressButton?.()}
    >
      <Text {...testProperties(`txt${id}`)} style={labelStyle}>
        {button.text}
      </Text>
    </TouchableOpacity>
  );
};

const labelStyleOf = ({ role, isDefault }: DialogButton) => {
  if (role === 'confirm') return dialogStyle.confirmLabel;
  if (role === 'back') return dialogStyle.backLabel;
  return isDefault ? dialogStyle.defaultLabel : dialogStyle.label;
};

interface ButtonsHorizontalProps {
  listButtons: DialogButton[];
}

const ButtonsHorizontal = memo(function ButtonsHorizontal({ listButtons }: ButtonsHorizontalProps) {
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

interface ButtonsListProps {
  listButtons: DialogButton[];
}

const ButtonsList = memo(function ButtonsList({ listButtons }: ButtonsListProps) {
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

const isConfirm = ({ role }: DialogButton): boolean => role === 'confirm';

/** The card of every dialog: title, paragraphs and buttons, each only when there is one. */
const DialogCard = (props: UIModalConfig) => {
  const { title, description, description2, listButtons = [], isHorizontal = false } = props;
  const Buttons = isHorizontal ? ButtonsHorizontal : ButtonsList;
  const isSelection = listButtons.some(isConfirm);
  return (
    <View style={dialogStyle.card}>
      <ScrollView style={dialogStyle.texts}>
        {!!title && (
          <Text {...testProperties('txtPopupTitle')} style={dialogStyle.title}>
            {title}
          </Text>
        )}
        {!!description && (
          <Text
            {...testProperties('txtPopupDescription')}
            style={[dialogStyle.description, isSelection && dialogStyle.selectionDescription]}
          >
            {description}
          </Text>
        )}
        {!!description2 && (
          <Text
            {...testProperties('txtPopupDescription2')}
            style={[dialogStyle.description, dialogStyle.description2]}
          >
            {description2}
          </Text>
        )}
      </ScrollView>
      {listButtons.length > 0 && <Buttons listButtons={listButtons} />}
    </View>
  );
};

/** A screen's own dialog. It closes when the screen's state takes `visible` away, not by a press beside it. */
export const AlertDialog = ({ visible = true, ...card }: Omit<UIModalConfig, 'onClose'>) => (
  <TransparentModal visible={visible}>
    <View style={dialogStyle.backdrop}>
      <DialogCard {...card} />
    </View>
  </TransparentModal>
);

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
