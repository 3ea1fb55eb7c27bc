import { ScrollView, Text, View } from 'react-native';

import { testProperties } from '../styles/testProperties';
import { ButtonsHorizontal } from './ButtonsHorizontal';
import { ButtonsList } from './ButtonsList';
import { dialogStyle } from './dialogStyle';
import type { DialogButton, UIModalConfig } from './UIModalConfig';

const isConfirm = ({ role }: DialogButton): boolean => role === 'confirm';

/** The card of every dialog: title, paragraphs and buttons, each only when there is one. */
export const DialogCard = (props: UIModalConfig) => {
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
