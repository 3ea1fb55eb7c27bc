import { StyleSheet } from 'react-native';

import { RoundCheckbox } from '../../components/buttons/Toggle';
import { Margin } from '../../components/styles/sizes';
import { Text } from '../../components/text/Text';
import { ExternalLinks } from '../../core/config/deploymentSettings';
import type { ScreenNavigation } from '../../core/navigation/ScreenEntry';
import { screenNames } from '../../core/navigation/screenNames';
import { localeStrings } from '../../localization/localeStrings';

interface Props {
  navigation: ScreenNavigation;
  hasAgreed: boolean;
  onChange: (hasAgreed: boolean) => void;
}

/** A text with two links in it: "... //Terms// and //Policy//". */
const renderPoliciesAcknowledgementText = (navigation: ScreenNavigation) => {
  const { policiesAcknowledgementText, termsAndConditionsText, privacyPolicyText } = localeStrings;
  const openTerms = () =>
    navigation.navigate(screenNames.ViewView, {
      title: termsAndConditionsText,
      fileType: 'pdf',
      filePath: ExternalLinks.VynTermsAndConditions,
    });
  const openPolicy = () =>
    navigation.navigate(screenNames.Web, { URL: ExternalLinks.VynPrivacyPolicy, TITLE: privacyPolicyText });
  const linkOf = (piece: string) => {
    if (piece.includes(termsAndConditionsText)) return { id: 'lnkTerms', onPress: openTerms };
    return piece.includes(privacyPolicyText) ? { id: 'lnkPrivacyPolicy', onPress: openPolicy } : undefined;
  };
  return (
    <Text kind="detail" id="txtPolicies" style={styles.text}>
      {policiesAcknowledgementText.split('//').map((piece, index) => {
        const link = linkOf(piece);
        return link ? (
          <Text key={index} kind="link" {...link} style={styles.link}>
            {piece}
          </Text>
        ) : (
          piece
        );
      })}
    </Text>
  );
};

/** Travellers register only when they agree to the terms. */
export const PoliciesAcknowledgement = ({ navigation, hasAgreed, onChange }: Props) => (
  <RoundCheckbox
    label={localeStrings.policiesAcknowledgementText.replaceAll('//', '')}
    value={hasAgreed}
    onPress={onChange}
    textComponent={renderPoliciesAcknowledgementText(navigation)}
  />
);

const styles = StyleSheet.create({
  text: { flex: 1, marginStart: Margin.Regular, lineHeight: 20 },
  /** Within a sentence colour alone doesn't tell a link. */
  link: { textDecorationLine: 'underline' },
});
