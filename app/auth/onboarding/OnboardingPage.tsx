import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { Button } from '../../components/buttons/Button';
import { useSingleRun } from '../../components/buttons/DisableDoubleTap';
import { useScreenInsets } from '../../components/screen/useWindowInsets';
import { Colors } from '../../components/styles/Colors';
import type { Drawing } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { featureManager } from '../../core/store/featureManager';
import { localeStrings } from '../../localization/localeStrings';

interface Props {
  /** Middle of the automation ids. */
  id: 'Notification' | 'Location';
  title: string;
  reason: string;
  /** What must be said beside the reason. */
  note?: string;
  picture: Drawing;
  onNext: () => Promise<void>;
}

/** Says why the system is about to ask for a permission. */
export const OnboardingPage = ({ id, title, reason, note, picture: Picture, onNext }: Props) => {
  const { height } = useWindowDimensions();
  const { bottom } = useScreenInsets();
  const [next, isBusy] = useSingleRun(onNext);
  // Both grow with the window.
  const fontSize = Math.max(14, height * 0.02);
  const reasonSize = {
    marginTop: height * 0.03,
    marginBottom: height * 0.04,
    fontSize,
    lineHeight: fontSize * 1.25,
  };
  return (
    <View style={[styles.page, { paddingTop: height * 0.075, paddingBottom: bottom + height * 0.03 }]}>
      <ScrollView contentContainerStyle={styles.content}>
        <Text kind="title" id={`txt${id}WelcomeHeader`} style={{ fontSize: height * 0.04 }}>
          {title}
        </Text>
        <Text id={`txt${id}WelcomeBody`} color="labelBlackRegular" style={reasonSize}>
          {reason}
        </Text>
        {note && (
          <Text id={`txt${id}WelcomeNote`} color="labelBlackRegular" style={[reasonSize, styles.note]}>
            {note}
          </Text>
        )}
        <View style={styles.picture}>
          <Picture {...testProperties(`img${id}WelcomeImage`)} />
        </View>
      </ScrollView>
      <Button
        automationId="AllowAccess"
        text={localeStrings.nextCapsText}
        isBusy={isBusy}
        buttonStyle={styles.next}
        handlePress={next}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.dashboardBackground },
  content: { flexGrow: 1, paddingHorizontal: 24 },
  note: { marginTop: 0 },
  next: { width: '90%', alignSelf: 'center' },
  picture: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
});

/** Why the application asks, in the words of its brand. */
export const getNotificationReasonText = (): string => {
  if (featureManager.IsArdenixApp) return localeStrings.notificationReasonTextArdenix;
  return featureManager.IsVynApp
    ? localeStrings.notificationReasonTextVyn
    : localeStrings.notificationReasonText;
};

export const getLocationReasonText = (): string => {
  if (featureManager.IsArdenixApp) return localeStrings.locationReasonTextArdenix;
  return featureManager.IsVynApp
    ? localeStrings.locationReasonTextFarovia
    : localeStrings.locationReasonTextHalvern;
};

/** The store wants this to be read before the phone asks. Farovia's reason says so itself. */
export const getLocationNote = (): string | undefined =>
  featureManager.IsVynApp ? undefined : localeStrings.locationWhenClosedText;
