import { StyleSheet } from 'react-native';

import { localeStrings } from '../../localization/localeStrings';
import { Padding } from '../styles/sizes';
import { type Drawing, SVGImageAssets } from '../styles/SVGImageAssets';
import { testProperties } from '../styles/testProperties';
import { Touchable } from './Touchable';

interface Props {
  icon: Drawing;
  /** The ends of the automation ids: of the button, and of its icon where that has another. */
  automationId: string;
  iconId?: string;
  /** What a screen reader calls it. */
  label: string;
  onPress: () => void;
}

/** An icon in a page's header, as large as its back arrow. */
export const HeaderButton = ({ icon: Icon, automationId, iconId = automationId, label, onPress }: Props) => (
  <Touchable
    {...testProperties(`btn${automationId}`, { isGroup: true, label })}
    role="button"
    style={styles.button}
    onPress={onPress}
  >
    <Icon {...testProperties(`img${iconId}`)} />
  </Touchable>
);

/** Leaves a page that was opened from the home screen, with all that lies below it. */
export const CloseButton = ({ onPress }: Pick<Props, 'onPress'>) => (
  <HeaderButton
    icon={SVGImageAssets.NavCloseIcon}
    automationId="NavClose"
    iconId="NavCloseIcon"
    label={localeStrings.closeText}
    onPress={onPress}
  />
);

const styles = StyleSheet.create({ button: { padding: Padding.Medium } });
