import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { LoadFailed } from '../../components/screen/LoadFailed';
import { Loading } from '../../components/screen/Loading';
import { Colors } from '../../components/styles/Colors';
import { testProperties } from '../../components/styles/testProperties';
import { openLink } from '../../components/toast/openLink';
import { localeStrings } from '../../localization/localeStrings';
import { WebView } from '../../platform/views/WebView';
import { originOf } from './portalPages';
import { usePatience } from './usePatience';

interface Props {
  address: string;
  onRetry: () => void;
}

/** A page to read. Whatever it links to elsewhere opens in the phone's browser. */
export const PlainPage = ({ address, onRetry }: Props) => {
  const { state, giveUp, onAnswer } = usePatience();
  // Until something shows, the page's host may lead on to another one.
  const home = useRef<string>(undefined);
  const mayRequest = (url: string): boolean => {
    if (!home.current || originOf(url) === home.current) return true;
    openLink(url);
    return false;
  };
  if (state === 'failed') return <LoadFailed goesOn onRetry={onRetry} />;
  return (
    <View style={styles.page}>
      <WebView
        testID={testProperties('webPageView').testID ?? ''}
        address={address}
        onRequest={mayRequest}
        onLink={openLink}
        downloadTexts={[localeStrings.downloading, localeStrings.fileForbiddenTitle]}
        onNavigation={({ url, loading }) => {
          if (!loading) home.current = originOf(url);
        }}
        onLoadEnd={onAnswer}
        onLoadError={giveUp}
      />
      {state === 'waiting' && (
        <View style={styles.cover}>
          <Loading />
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1 },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: Colors.dashboardBackground },
});
