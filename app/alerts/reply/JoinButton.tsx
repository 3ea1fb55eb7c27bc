/*
 * Renders the touchable for joining a conference call, with a phone icon and a label, and leaves
 * the call itself to onPress. The label may wrap to four lines and shrink to half its font size
 * before it is cut off.
 */
import { Text, TouchableOpacity } from 'react-native';

import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { localeStrings } from '../../localization/localeStrings';
import { alertDetailStyle as styles } from '../styles/alertDetailStyle';

/**
 * A name of "ConferenceModal" yields btnConferenceModalJoin, imgConferenceModalPhone and
 * txtConferenceModalJoin.
 */
interface Props {
  /** The beginning of the button's automation names. */
  name: string;
  onPress: () => void;
}

/** Dials into a conference. */
export const JoinButton = ({ name, onPress }: Props) => (
  <TouchableOpacity
    {...testProperties(`btn${name}Join`, true)}
    role="button"
    style={styles.joinButton}
    onPress={onPress}
  >
    <SVGImageAssets.PhoneCallIcon {...testProperties(`img${name}Phone`)} width={24} height={24} />
    <Text
      {...testProperties(`txt${name}Join`)}
      numberOfLines={4}
      adjustsFontSizeToFit
      minimumFontScale={0.5}
      style={styles.joinText}
    >
      {localeStrings.conferenceButtonText}
    </Text>
  </TouchableOpacity>
);
