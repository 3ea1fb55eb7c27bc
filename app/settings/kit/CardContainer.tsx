import type { ReactNode } from 'react';
import { View } from 'react-native';

import { automationText } from '../../components/styles/automationText';
import { testProperties } from '../../components/styles/testProperties';
import { settingsStyles } from './settingsStyles';

interface Props {
  header: ReactNode;
  /** A list, so that a card can tell whether it has anything to show. */
  children?: readonly ReactNode[];
}

const id = `conSettings${automationText.appSettings.general}Card`;

/** The frame of a group of settings; nothing without rows. */
export const CardContainer = ({ header, children = [] }: Props) =>
  children.length > 0 ? (
    <View {...testProperties(id, true)} style={settingsStyles.sectionItemStyle.card}>
      {header}
      {children}
    </View>
  ) : null;
