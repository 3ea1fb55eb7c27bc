import type { ReactNode } from 'react';
import { Text, TouchableOpacity, View } from 'react-native';

import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { settingsStyles } from './settingsStyles';

interface IconProps {
  automationId: string;
  /** Takes the place of the chevron. */
  icon?: ReactNode;
  disabled?: boolean;
  disableChevron?: boolean;
}

/** What stands at the end of a row that leads somewhere. */
const Icon = ({ automationId, icon, disabled = false, disableChevron = false }: IconProps) => {
  if (disabled || disableChevron) return null;
  return (
    icon ?? (
      <SVGImageAssets.Chevron
        {...testProperties(`icon${automationId}Item`)}
        style={settingsStyles.sectionItemStyle.icon}
      />
    )
  );
};

const styles = settingsStyles.sectionItemStyle;

interface Props {
  automationId: string;
  title?: string;
  subtitle?: string;
  /** The row's value. */
  description?: string;
  onPress?: () => void;
  disabled?: boolean;
  disableChevron?: boolean;
  icon?: ReactNode;
}

/** One setting: what it is, what it is set to, and the way to change it. */
export const SectionItem = (props: Props) => {
  const { automationId, title = '', subtitle = '', description = '', onPress, icon, disableChevron } = props;
  const isDisabled = !onPress || props.disabled === true;
  // A short title leaves its room to a long value.
  const isShared = description !== '' && subtitle === '';
  return (
    <TouchableOpacity
      {...testProperties(`txt${automationId}Item`, true)}
      role={isDisabled ? undefined : 'button'}
      style={styles.row}
      disabled={isDisabled}
      onPress={onPress}
    >
      <View style={isShared ? styles.sharedTexts : styles.texts}>
        <Text {...testProperties(`txt${automationId}Title`)} numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        {subtitle ? (
          <Text {...testProperties(`txt${automationId}Subtitle`)} numberOfLines={2} style={styles.subtitle}>
            {subtitle}
          </Text>
        ) : null}
      </View>
      <View style={[styles.valueBox, isShared && styles.sharedValueBox]}>
        <Text
          {...testProperties(`txt${automationId}Value`)}
          numberOfLines={2}
          style={[styles.value, isDisabled && styles.plainValue]}
        >
          {description}
        </Text>
      </View>
      <Icon automationId={automationId} icon={icon} disabled={isDisabled} disableChevron={disableChevron} />
    </TouchableOpacity>
  );
};
