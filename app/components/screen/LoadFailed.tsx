import { StyleSheet, View } from 'react-native';

import { useRenewal } from '../../core/known/useLoaded';
import { localeStrings } from '../../localization/localeStrings';
import { Button } from '../buttons/Button';
import { useSingleRun } from '../buttons/DisableDoubleTap';
import { SVGImageAssets } from '../styles/SVGImageAssets';
import { Text } from '../text/Text';
import { EmptyView } from './EmptyView';
import { useIsOffline } from './OfflineBanner';

interface Props {
  /** Resolves when the new attempt has ended: until then the button rests. */
  onRetry: () => unknown;
  /** In place of the usual words about a failure. */
  text?: string;
  /** For a card of the home screen: small, without the picture. */
  isInCard?: boolean;
  /**
   * It tries again by itself, as soon as there is a network. Only for what a screen loads on its own: `learn` and `useLoaded`
   * do so anyway, and would ask twice.
   */
  goesOn?: boolean;
}

/** Something could not be loaded. It says so and offers to try again; nothing else may look like an empty list. */
export const LoadFailed = ({ onRetry, isInCard, goesOn, ...props }: Props) => {
  const [retry, isBusy] = useSingleRun(onRetry);
  useRenewal(true, () => goesOn && onRetry());
  const { offlineText, genericErrorMessage } = localeStrings;
  const reason = useIsOffline() ? offlineText : genericErrorMessage;
  const { text = reason } = props;
  const button = (
    <Button
      automationId="LoadAgain"
      look="plain"
      text={localeStrings.offlineRetryButtonText}
      isBusy={isBusy}
      buttonStyle={isInCard ? styles.cardButton : styles.button}
      handlePress={() => void retry()}
    />
  );
  if (!isInCard)
    return (
      <EmptyView automationId="LoadFailed" picture={SVGImageAssets.LoadFailed} text={text}>
        {button}
      </EmptyView>
    );
  return (
    <View style={styles.card}>
      <Text kind="detail" id="txtLoadFailedDescription" style={styles.cardText}>
        {text}
      </Text>
      {button}
    </View>
  );
};

const styles = StyleSheet.create({
  button: { alignSelf: 'center', minWidth: 160, marginTop: 32, paddingHorizontal: 24 },
  /** Beside long words the text would have no room: the button goes below it then. */
  card: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12, padding: 16 },
  cardText: { flexGrow: 1, flexShrink: 1, flexBasis: 160 },
  cardButton: {
    alignSelf: 'center',
    minHeight: 44,
    marginTop: 0,
    marginStart: 'auto',
    paddingHorizontal: 12,
  },
});
