import { StyleSheet } from 'react-native';

import { Button } from '../../components/buttons/Button';
import { EmptyView } from '../../components/screen/EmptyView';
import type { Drawing } from '../../components/styles/SVGImageAssets';
import type { ScreenName } from '../../core/navigation/screenNames';
import { ownerOf } from '../../core/session/sessionReducer';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { signInAgain } from './signInAgain';

interface Props {
  automationId: string;
  picture?: Drawing;
  /** Opens after the sign-in. */
  screenName: ScreenName;
}

/** For people of whom nobody can be asked what a screen shows: who has signed in with a code has no identity. */
export const ProtectedView = ({ automationId, picture, screenName }: Props) => {
  const dispatch = useAppDispatch();
  const id = useAppSelector((state) => ownerOf(state.sessionReducer)) ?? '';
  return (
    <EmptyView
      automationId={automationId}
      picture={picture}
      title={localeStrings.sosProtectPopupTitle}
      text={localeStrings.timeoutMessage}
    >
      <Button
        automationId="SignIn"
        text={localeStrings.signInText}
        buttonStyle={styles.signIn}
        handlePress={() => dispatch(signInAgain({ screenName, id, props: {} }))}
      />
    </EmptyView>
  );
};

const styles = StyleSheet.create({ signIn: { alignSelf: 'center', minWidth: 200, marginTop: 32 } });
