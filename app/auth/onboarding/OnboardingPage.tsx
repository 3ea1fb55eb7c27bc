import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';

import { Button } from '../../components/buttons/Button';
import { useSingleRun } from '../../components/buttons/DisableDoubleTap';
import { useScreenInsets } from '../../components/screen/useWindowInsets';
import { Colors } from '../../components/styles/Colors';
import type { Drawing } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { face, FontSize } from '../../components/text/FontFamily';
import { AppConfig } from '../../core/config/AppConfig';
import { Constants } from '../../core/config/Constants';
import { localeStrings } from '../../localization/localeStrings';

interface Props {
  /** Middle of the automation ids. */
  id: 'Notification' | 'Location';
  title: string;
  reason: string;
  picture: Drawing;
  onNext: () => Promise<void>;
}

/** Says why the system is about to ask for a permission. */
export const OnboardingPage = ({ id, title, reason, picture: Picture, onNext }: Props) => {
  const { height } = useWindowDimensions();
  const { bottom } = useScreenInsets();
  const [next, isBusy] = useSingleRun(onNext);
  const fontSize = Math.max(FontSize.Regular, height * 0.02);
  const reasonSize = { marginVertical: height * 0.03, fontSize, lineHeight: fontSize * 1.25 };
  return (
    <View style={[styles.page, { paddingTop: height * 0.075, paddingBottom: bottom + height * 0.03 }]}>
      <ScrollView contentContainerStyle={styles.content}>
        <Text
          {...testProperties(`txt${id}WelcomeHeader`)}
          style={[styles.title, { fontSize: height * 0.04 }]}
        >
          {title}
        </Text>
        <Text {...testProperties(`txt${id}WelcomeBody`)} style={[styles.reason, reasonSize]}>
          {reason}
        </Text>
        <View style={styles.picture}>
          <Picture {...testProperties(`img${id}WelcomeImage`)} />
        </View>
      </ScrollView>
      <Button
        automationId="AllowAccess"
        text={localeStrings.nextCapsText}
        isDisabled={isBusy}
        handlePress={next}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: 24, backgroundColor: Colors.dashboardBackground },
  content: { flexGrow: 1 },
  title: { color: Colors.blackBoldText, ...face.bold, lineHeight: 36 },
  reason: { color: Colors.labelBlackRegular, ...face.regular },
  picture: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
});

const isBrand = (brand: string): boolean => AppConfig.Brand === brand;

/** Why the application asks, in the words of its brand. */
export const getNotificationReasonText = (): string => {
  if (isBrand(Constants.ARDENIX)) return localeStrings.notificationReasonTextArdenix;
  return isBrand(Constants.FAROVIA)
    ? localeStrings.notificationReasonTextVyn
    : localeStrings.notificationReasonText;
};

export const getLocationReasonText = (): string => {
  if (isBrand(Constants.ARDENIX)) return localeStrings.locationReasonTextArdenix;
  return isBrand(Constants.FAROVIA)
    ? localeStrings.locationReasonTextFarovia
    : localeStrings.locationReasonTextHalvern;
};
