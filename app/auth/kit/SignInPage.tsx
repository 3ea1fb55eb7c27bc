import { type ComponentProps, memo, type ReactNode, useRef } from 'react';
import {
  KeyboardAvoidingView,
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';

import { navHeaderStyles } from '../../components/buttons/BackButton';
import { Button, buttonStyles } from '../../components/buttons/Button';
import { useScreenInsets } from '../../components/screen/useWindowInsets';
import { Colors } from '../../components/styles/Colors';
import { Padding } from '../../components/styles/sizes';
import { type Drawing, SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { face, FontSize } from '../../components/text/FontFamily';
import { Constants } from '../../core/config/Constants';
import { useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { applicationInfo } from '../../platform/applicationInfo';
import { signInStyles } from './signInStyles';

interface LoginHeaderViewProps {
  shouldHideBackButton?: boolean;
  style?: StyleProp<ViewStyle>;
  onBackPress?: () => void;
}

/** The bar at the top of the sign-in screens. */
export const LoginHeaderView = ({
  shouldHideBackButton = false,
  style,
  onBackPress,
}: LoginHeaderViewProps) => (
  <View style={[style, loginHeaderStyle.loginHeader]}>
    {shouldHideBackButton ? null : (
      <TouchableOpacity
        {...testProperties('btnBackButton', { isGroup: true, label: localeStrings.back })}
        role="button"
        hitSlop={navHeaderStyles.hitSlop}
        onPress={() => onBackPress?.()}
      >
        <SVGImageAssets.NavBackIcon {...testProperties('iconBackButton')} />
      </TouchableOpacity>
    )}
  </View>
);

/** Runs the work at the last of so many taps that follow each other soon enough. */
const useTapSeries = (taps: number, longestPauseMs: number, onComplete?: () => void) => {
  const series = useRef({ count: 0, lastTap: 0 });
  return (): void => {
    const now = Date.now();
    const isInTime = now - series.current.lastTap <= longestPauseMs;
    const count = isInTime ? series.current.count + 1 : 1;
    series.current = { count: count % taps, lastTap: now };
    if (count === taps) onComplete?.();
  };
};

const logos: Partial<Record<string, Drawing>> = {
  [Constants.HALVERN]: SVGImageAssets.HalvernLoginLogo,
  qarn: SVGImageAssets.QarnLoginLogo,
};

/** The logo of the organisation's brand. Eight taps in a row are the developers' way in. */
export const LogoView = memo(function LogoView({ onTap }: { onTap?: () => void }) {
  const Logo = logos[useAppSelector((state) => state.loginReducer.brand)];
  const tap = useTapSeries(8, 15_000, onTap);
  return (
    <Pressable {...testProperties('btnLogo', true)} style={logoViewStyles.area} onPress={tap}>
      {Logo ? <Logo {...testProperties('imgLogo')} /> : null}
    </Pressable>
  );
});

const logoViewStyles = StyleSheet.create({ area: { alignSelf: 'center', marginTop: 64, marginBottom: 17 } });

interface Props {
  children: ReactNode;
  /** Stays at the bottom edge while there is room for it. */
  footer?: ReactNode;
  /** Without it the page has no back button. */
  onBackPress?: () => void;
  onTapLogo?: () => void;
}

/** The common frame of the sign-in screens: it scrolls where the keyboard leaves too little room. */
export const SignInPage = ({ children, footer, onBackPress, onTapLogo }: Props) => {
  const { bottom } = useScreenInsets();
  return (
    <KeyboardAvoidingView behavior="padding" style={signInStyles.page}>
      <ScrollView
        contentContainerStyle={[styles.content, { paddingBottom: bottom + Padding.Small }]}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="interactive"
      >
        <LogoView onTap={onTapLogo} />
        <View style={styles.form}>{children}</View>
        {footer}
        <LoginHeaderView shouldHideBackButton={!onBackPress} onBackPress={onBackPress} />
      </ScrollView>
    </KeyboardAvoidingView>
  );
};

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  form: { flexGrow: 1, paddingHorizontal: Padding.Medium },
});

type SignInButtonProps = Omit<ComponentProps<typeof Button>, 'buttonStyle' | 'textStyle'>;

/** The button that goes on; it looks as dead as it is. */
export const SignInButton = (props: SignInButtonProps) => (
  <Button {...props} buttonStyle={props.isDisabled ? buttonStyles.disableButtonStyle : undefined} />
);

/** The bar at the top of the sign-in screens. */
const loginHeaderStyle = StyleSheet.create({
  loginHeader: {
    position: 'absolute',
    top: applicationInfo.os === 'ios' ? 10 : 20,
    left: 16,
    right: 16,
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  langPickerText: {
    marginEnd: 5,
    color: Colors.primary,
    ...face.regular,
    fontSize: FontSize.Regular,
  },
  iconBlueColor: { alignSelf: 'center', color: Colors.primary },
});
