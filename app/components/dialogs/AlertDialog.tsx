import { memo } from 'react';
import { Pressable, ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { localeStrings } from '../../localization/localeStrings';
import { Touchable } from '../buttons/Touchable';
import { noOutline } from '../forms/inputBase';
import { Portal } from '../screen/Portal';
import { useWindowInsets } from '../screen/useWindowInsets';
import { Colors } from '../styles/Colors';
import { testProperties } from '../styles/testProperties';
import { FontSize } from '../text/FontFamily';
import { Text } from '../text/Text';
import type { DialogButton, UIModalConfig } from './UIModalConfig';

interface DialogActionProps {
  button: DialogButton;
  position: number;
  style: StyleProp<ViewStyle>;
}

const DialogAction = ({ button, position, style }: DialogActionProps) => {
  const id = button.autoText ?? String(position);
  return (
    <Touchable
      {...testProperties(`btn${id}`, true)}
      role="button"
      style={[styles.button, style, button.disabled && styles.disabledButton]}
      disabled={!!button.disabled}
      onPress={() => button.onPressButton?.()}
    >
      <Text
        kind={button.isDefault ? 'label' : 'detail'}
        id={`txt${id}`}
        color={button.isDestructive ? 'entryError' : 'primary'}
        style={styles.buttonText}
      >
        {button.text}
      </Text>
    </Touchable>
  );
};

interface ButtonsProps {
  listButtons: DialogButton[];
}

const ButtonsHorizontal = memo(function ButtonsHorizontal({ listButtons }: ButtonsProps) {
  return (
    <View style={styles.row}>
      {listButtons.map((button, index) => (
        <DialogAction
          key={index}
          button={button}
          position={index}
          style={[styles.rowButton, index === listButtons.length - 1 && styles.lastRowButton]}
        />
      ))}
    </View>
  );
});

const ButtonsList = memo(function ButtonsList({ listButtons }: ButtonsProps) {
  return (
    <ScrollView style={styles.column} showsVerticalScrollIndicator={false}>
      {listButtons.map((button, index) => (
        <DialogAction key={index} button={button} position={index} style={styles.columnButton} />
      ))}
    </ScrollView>
  );
});

const reasonOf = ({ disabled }: DialogButton): string | undefined =>
  typeof disabled === 'string' ? disabled : undefined;

/** The card of every dialog: title, paragraphs and buttons, each only when there is one. */
const DialogCard = (props: UIModalConfig) => {
  const { title, description, description2, listButtons = [], isHorizontal = false } = props;
  const Buttons = isHorizontal ? ButtonsHorizontal : ButtonsList;
  const whyDisabled = listButtons.map(reasonOf).find(Boolean);
  return (
    <View style={styles.card}>
      <ScrollView style={styles.texts}>
        {!!title && (
          <Text kind="heading" id="txtPopupTitle" color="alertTitleColor" style={styles.title}>
            {title}
          </Text>
        )}
        {!!description && (
          <Text
            kind="detail"
            id="txtPopupDescription"
            color="alertDescriptionColor"
            style={[styles.description, title === localeStrings.confirmSelection && styles.selection]}
          >
            {description}
          </Text>
        )}
        {!!description2 && (
          <Text kind="strong" id="txtPopupDescription2" style={styles.description}>
            {description2}
          </Text>
        )}
        {!!whyDisabled && (
          <Text kind="error" id="txtPopupWhyDisabled" role="alert" style={styles.description}>
            {whyDisabled}
          </Text>
        )}
      </ScrollView>
      {listButtons.length > 0 && <Buttons listButtons={listButtons} />}
    </View>
  );
};

/** The card keeps clear of what lies along the window's edges. */
const useBackdrop = (): StyleProp<ViewStyle> => {
  const { top, bottom } = useWindowInsets();
  return [styles.backdrop, { paddingTop: margin + top, paddingBottom: margin + bottom }];
};

/** A screen's own dialog. It closes when the screen's state takes `visible` away, not by a press beside it. */
export const AlertDialog = ({ visible = true, ...card }: Omit<UIModalConfig, 'onClose'>) => {
  const backdrop = useBackdrop();
  if (!visible) return null;
  return (
    <Portal label={card.title} weight={card.weight}>
      <View style={backdrop}>
        <DialogCard {...card} />
      </View>
    </Portal>
  );
};

/** The global dialog: a press anywhere but on a button, the card included, calls `onClose`. */
export const DismissibleAlertDialog = memo(function DismissibleAlertDialog(props: UIModalConfig) {
  const { visible = true, onClose, ...card } = props;
  const backdrop = useBackdrop();
  if (!visible) return null;
  return (
    <Portal label={card.title} weight={card.weight} onDismiss={onClose}>
      <Pressable accessible={false} tabIndex={-1} style={backdrop} onPress={() => onClose?.()}>
        <DialogCard {...card} />
      </Pressable>
    </Portal>
  );
});

const margin = 40;
const hairline = { borderColor: Colors.seperatorColor };

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    justifyContent: 'center',
    paddingHorizontal: margin,
    ...noOutline,
  },
  /** On a tablet it doesn't grow with the window. */
  card: {
    flexShrink: 1,
    width: '100%',
    maxWidth: 500,
    alignSelf: 'center',
    overflow: 'hidden',
    borderRadius: 15,
    backgroundColor: Colors.offWhite,
  },
  texts: { flexGrow: 0, flexShrink: 1 },
  title: { marginVertical: 15, marginHorizontal: 10, textAlign: 'center' },
  description: { marginHorizontal: 24, marginBottom: 24, textAlign: 'center' },
  /** What the person is about to choose. */
  selection: { marginTop: 6, fontSize: FontSize.Medium },
  buttonText: { textAlign: 'center' },
  row: { flexDirection: 'row', borderTopWidth: 0.5, ...hairline },
  column: { flexGrow: 0, flexShrink: 1 },
  button: { height: 48, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 4 },
  rowButton: { flex: 1, borderEndWidth: 0.5, ...hairline },
  lastRowButton: { borderEndWidth: 0 },
  columnButton: { borderTopWidth: 0.5, ...hairline },
  disabledButton: { opacity: 0.4 },
});
