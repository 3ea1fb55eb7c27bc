import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Toggle } from '../../components/buttons/Toggle';
import { Touchable } from '../../components/buttons/Touchable';
import { Colors } from '../../components/styles/Colors';
import { Margin, Padding } from '../../components/styles/sizes';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { textDefaults } from '../../platform/views/textDefaults';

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
      <SVGImageAssets.Chevron {...testProperties(`icon${automationId}Item`)} style={sectionItemStyle.icon} />
    )
  );
};

interface TextsProps {
  automationId: string;
  title: string;
  subtitle: string;
}

const Texts = ({ automationId, title, subtitle }: TextsProps) => (
  <>
    <Text kind="label" id={`txt${automationId}Title`} numberOfLines={2} style={sectionItemStyle.title}>
      {title}
    </Text>
    {subtitle ? (
      <Text
        kind="caption"
        id={`txt${automationId}Subtitle`}
        numberOfLines={3}
        style={sectionItemStyle.subtitle}
      >
        {subtitle}
      </Text>
    ) : null}
  </>
);

interface Props extends Partial<TextsProps> {
  automationId: string;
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
    <Touchable
      {...testProperties(`txt${automationId}Item`, true)}
      role={isDisabled ? undefined : 'button'}
      style={sectionItemStyle.row}
      disabled={isDisabled}
      onPress={onPress}
    >
      <View style={isShared ? sectionItemStyle.sharedTexts : sectionItemStyle.texts}>
        <Texts {...{ automationId, title, subtitle }} />
      </View>
      <View style={[sectionItemStyle.valueBox, isShared && sectionItemStyle.sharedValueBox]}>
        <Text
          kind={isDisabled ? 'detail' : 'label'}
          id={`txt${automationId}Value`}
          color={isDisabled ? undefined : 'primary'}
          numberOfLines={3}
          style={sectionItemStyle.value}
        >
          {description}
        </Text>
      </View>
      <Icon automationId={automationId} icon={icon} disabled={isDisabled} disableChevron={disableChevron} />
    </Touchable>
  );
};

interface ToggleProps extends TextsProps {
  isOn: boolean;
  onToggle: (isOn: boolean) => void;
}

/** A setting that is on or off. Only its switch takes presses. */
export const ToggleSectionItem = ({ isOn, onToggle, ...texts }: ToggleProps) => (
  <View {...testProperties(`txt${texts.automationId}Item`, true)} style={sectionItemStyle.row}>
    <View style={sectionItemStyle.texts}>
      <Texts {...texts} />
    </View>
    <View {...testProperties(`btn${texts.automationId}Switch`, true)} style={sectionItemStyle.switchBox}>
      <Toggle accessibilityLabel={texts.title} isOn={isOn} onToggle={onToggle} />
    </View>
  </View>
);

export const sectionItemStyle = StyleSheet.create({
  row: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: Padding.Small,
    paddingHorizontal: Padding.Medium,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.dividerGray,
  },
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 0 },
  sharedTexts: { maxWidth: '50%' },
  title: { lineHeight: 20 },
  subtitle: { lineHeight: 17 },
  valueBox: { alignItems: 'flex-end', marginStart: Margin.Small },
  sharedValueBox: { flex: 1 },
  value: { textAlign: textDefaults.align.end },
  icon: { width: 16, height: 16, marginStart: Margin.Tiny },
  switchBox: { marginStart: Margin.Medium },
});
