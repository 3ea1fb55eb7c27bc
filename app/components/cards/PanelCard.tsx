import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { localeStrings } from '../../localization/localeStrings';
import { Touchable } from '../buttons/Touchable';
import { Colors } from '../styles/Colors';
import { testProperties } from '../styles/testProperties';

/** What the panel of the map tells each of its cards. */
export interface PanelCardProps {
  /** The uppermost card carries the grab bar. */
  isShowHandle: boolean;
  /** Takes what the panel shows off the map. */
  onClose: () => void;
}

interface Props extends PanelCardProps {
  /** The middle of the automation ids. */
  name: string;
  /** The whole id of the grab bar, where it doesn't follow the name. */
  handleId?: string;
  children: ReactNode;
}

/** A card in the panel of the map. People who can't drag the panel close it with the grab bar. */
export const PanelCard = ({ name, handleId, isShowHandle, onClose, children }: Props) => (
  <View {...testProperties(`con${name}Card`, true)} style={styles.card}>
    {isShowHandle && (
      <Touchable
        {...testProperties(handleId ?? `con${name}CardHandle`, { label: localeStrings.closeText })}
        role="button"
        style={styles.top}
        onPress={onClose}
      >
        <View style={styles.handle} />
      </Touchable>
    )}
    {children}
  </View>
);

/** How each card stands in the panel. */
export const panelCardFrame = {
  marginHorizontal: 16,
  marginBottom: 16,
  borderRadius: 10,
  boxShadow: '0px 5px 8px rgba(0,0,0,0.4)',
};

const styles = StyleSheet.create({
  card: { ...panelCardFrame, minHeight: 60, padding: 12, backgroundColor: Colors.white },
  top: { height: 28, alignItems: 'center', justifyContent: 'center', marginTop: -8 },
  handle: { width: 45, height: 6, borderRadius: 4, backgroundColor: Colors.grayEntryBase },
});
