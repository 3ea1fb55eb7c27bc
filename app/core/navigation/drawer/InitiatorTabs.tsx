import { Pressable, Text, View } from 'react-native';

import { testProperties } from '../../../components/styles/testProperties';
import { localeStrings } from '../../../localization/localeStrings';
import { Constants } from '../../config/Constants';
import { drawerStyles } from './drawerStyles';

interface Props {
  loginType: string;
  pendingMode: string;
  isSenderMode: boolean;
  setPendingMode: (mode: string) => void;
}

const Half = ({ id, text, isChosen }: { id: string; text: string; isChosen: boolean }) => (
  <View style={[drawerStyles.half, isChosen && drawerStyles.chosenHalf]}>
    <Text {...testProperties(id)} style={[drawerStyles.halfText, isChosen && drawerStyles.chosenHalfText]}>
      {text}
    </Text>
  </View>
);

/** Who signed in as a sender can look at both menus; the choice counts once an entry is pressed. */
export const InitiatorTabs = ({ loginType, pendingMode, isSenderMode, setPendingMode }: Props) =>
  loginType === Constants.INITIATOR ? (
    <Pressable
      {...testProperties('mnuRecipientSender', true)}
      accessibilityRole="switch"
      accessibilityState={{ checked: isSenderMode }}
      style={drawerStyles.switch}
      onPress={() => setPendingMode(isSenderMode ? Constants.RECIPIENT : Constants.INITIATOR)}
    >
      <Half
        id="txtRecipient"
        text={localeStrings.recipientText}
        isChosen={pendingMode === Constants.RECIPIENT}
      />
      <Half id="txtSender" text={localeStrings.senderText} isChosen={pendingMode === Constants.INITIATOR} />
    </Pressable>
  ) : null;
