import { memo, type ReactNode, useRef } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { aroundHeaderIcon } from '../../components/buttons/BackButton';
import { Touchable } from '../../components/buttons/Touchable';
import { AboveKeyboard } from '../../components/screen/AboveKeyboard';
import { useScreenInsets } from '../../components/screen/useWindowInsets';
import { Colors } from '../../components/styles/Colors';
import { headerHeight, Margin, Padding } from '../../components/styles/sizes';
import { type Drawing, SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { AppConfig, getApplicationName } from '../../core/config/AppConfig';
import { Constants } from '../../core/config/Constants';
import { useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';

interface LoginHeaderViewProps {
  shouldHideBackButton?: boolean;
  onBackPress?: () => void;
}

/** The bar at the top of the sign-in screens. */
export const LoginHeaderView = ({ shouldHideBackButton = false, onBackPress }: LoginHeaderViewProps) => (
  <View style={styles.header}>
    {shouldHideBackButton ? null : (
      <Touchable
        {...testProperties('btnBackButton', { isGroup: true, label: localeStrings.back })}
        role="button"
        hitSlop={aroundHeaderIcon}
        onPress={() => onBackPress?.()}
      >
        <SVGImageAssets.NavBackIcon {...testProperties('iconBackButton')} />
      </Touchable>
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

const qarn = { Picture: SVGImageAssets.QarnLoginLogo, label: 'Qarn' };
const logos: Partial<Record<string, { Picture: Drawing; label?: string }>> = {
  [Constants.HALVERN]: {
    Picture: SVGImageAssets.HalvernLoginLogo,
    label: getApplicationName(AppConfig.Brand),
  },
  qarn,
};

/** The logo of the organisation's brand. Eight taps in a row are the developers' way in. */
export const LogoView = memo(function LogoView({ onTap }: { onTap?: () => void }) {
  const logo = logos[useAppSelector((state) => state.loginReducer.brand)];
  const tap = useTapSeries(8, 15_000, onTap);
  return (
    <Pressable
      {...testProperties('btnLogo')}
      accessible={false}
      tabIndex={-1}
      style={styles.logo}
      onPress={tap}
    >
      {logo && <logo.Picture {...testProperties('imgLogo', { label: logo.label })} />}
    </Pressable>
  );
});

interface Props {
  /** What the person is to do here, with its automation id. */
  instruction: { id: string; text: string };
  children?: ReactNode;
  /** Stays at the bottom edge while there is room for it. */
  footer?: ReactNode;
  /** Without it the page has no back button. */
  onBackPress?: () => void;
  onTapLogo?: () => void;
}

/** The common frame of the sign-in screens: it scrolls where the keyboard leaves too little room. */
export const SignInPage = ({ instruction, children, footer, onBackPress, onTapLogo }: Props) => {
  const { bottom } = useScreenInsets();
  return (
    <AboveKeyboard style={styles.page}>
      <ScrollView
        contentContainerStyle={[styles.content, { paddingBottom: bottom + Padding.Small }]}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="interactive"
      >
        <LoginHeaderView shouldHideBackButton={!onBackPress} onBackPress={onBackPress} />
        <LogoView onTap={onTapLogo} />
        <View style={styles.form}>
          <Text id={instruction.id} role="heading" color="labelBlackRegular" style={styles.instruction}>
            {instruction.text}
          </Text>
          {children}
        </View>
        {footer}
      </ScrollView>
    </AboveKeyboard>
  );
};

/** Holds the fields of a page. */
export const SignInCard = ({ children }: { children: ReactNode }) => (
  <View style={styles.card}>{children}</View>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.dashboardBackground },
  content: { flexGrow: 1 },
  header: {
    position: 'absolute',
    top: 0,
    left: 16,
    right: 16,
    height: headerHeight,
    flexDirection: 'row',
    alignItems: 'center',
  },
  logo: { alignSelf: 'center', marginTop: 64, marginBottom: 17 },
  form: { flexGrow: 1, paddingHorizontal: Padding.Medium },
  instruction: {
    alignSelf: 'center',
    maxWidth: 300,
    marginBottom: Margin.XLarge,
    lineHeight: 22,
    textAlign: 'center',
  },
  card: {
    marginBottom: Margin.Tiny,
    padding: Padding.Medium,
    borderRadius: 10,
    backgroundColor: Colors.white,
    boxShadow: '0px 2px 6px rgba(0,0,0,0.12)',
  },
});
