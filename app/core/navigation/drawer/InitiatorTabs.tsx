/*
 * Shows a two-part switch between the recipient and sender menus, and only to those whose login
 * type is the initiator's. The bar is a single Pressable, and its halves merely display which side
 * is chosen. A press sets the pending mode, which comes back as isSenderMode on the next render
 * and swaps the highlight; nothing is stored at this point.
 */
import { Pressable, Text, View } from 'react-native';

import { testProperties } from '../../../components/styles/testProperties';
import { localeStrings } from '../../../localization/localeStrings';
import { Constants } from '../../config/Constants';
import { drawerStyles } from './drawerStyles';
import type { DrawerMode } from './useDrawerMode';

/**
 * Has no press handler, so touches reach the surrounding bar. The chosen styles come last in each
 * array to override the plain colours.
 */
const Half = ({ id, text, isChosen }: { id: string; text: string; isChosen: boolean }) => (
  <View style={[drawerStyles.half, isChosen && drawerStyles.chosenHalf]}>
    <Text
      {...testProperties(id)}
      numberOfLines={1}
      adjustsFontSizeToFit
      style={[drawerStyles.halfText, isChosen && drawerStyles.chosenHalfText]}
    >
      {text}
    </Text>
  </View>
);

/**
 * Tied to the result of useDrawerMode, so a changed type there shows up here at compile time.
 */
type Props = Pick<DrawerMode, 'loginType' | 'isSenderMode' | 'setPendingMode'>;

/** Who signed in as a sender can look at both menus. A press anywhere on the bar flips them. */
export const InitiatorTabs = ({ loginType, isSenderMode, setPendingMode }: Props) =>
  loginType === Constants.INITIATOR ? (
    <Pressable
      {...testProperties('mnuRecipientSender', true)}
      accessibilityRole="switch"
      accessibilityState={{ checked: isSenderMode }}
      style={drawerStyles.switch}
      onPress={() => setPendingMode(isSenderMode ? Constants.RECIPIENT : Constants.INITIATOR)}
    >
      <Half id="txtRecipient" text={localeStrings.recipientText} isChosen={!isSenderMode} />
      <Half id="txtSender" text={localeStrings.senderText} isChosen={isSenderMode} />
    </Pressable>
  ) : null;
