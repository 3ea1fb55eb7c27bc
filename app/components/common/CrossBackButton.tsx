/*
 * A back button whose glyph the caller chooses and which is drawn at a fixed size.
 */
import { TouchableOpacity } from 'react-native';

import type { Drawing } from '../styles/drawing';
import { FontAwesomeSize } from '../styles/FontAwesomeSize';
import { Padding } from '../styles/Padding';
import { testProperties } from '../styles/testProperties';
import { navHeaderStyles } from './navHeaderStyles';

interface Props {
  /** One of the glyphs of `AssetConstants`. */
  icon: Drawing;
  onPress?: () => void;
  /**
   * Stands in the middle of both ids: `Chat` gives `btnChatBack` and `imgChatBack`.
   */
  automationId?: string;
}

/**
 * `icon` is renamed because JSX takes a tag in lower case for a built-in element, not for a
 * variable.
 */
export const CrossBackButton = ({ icon: Icon, onPress, automationId = '' }: Props) => (
  <TouchableOpacity
    {...testProperties(`btn${automationId}Back`, true)}
    role="button"
    hitSlop={navHeaderStyles.hitSlop}
    onPress={() => onPress?.()}
  >
    <Icon
      {...testProperties(`img${automationId}Back`)}
      width={FontAwesomeSize.Default}
      height={FontAwesomeSize.Default}
      style={{ marginStart: Padding.Medium }}
    />
  </TouchableOpacity>
);
