/*
 * Shows the logo that fits the brand in the store and passes its taps to a hook that counts them.
 */
import { memo } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import type { Drawing } from '../../components/styles/drawing';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Constants } from '../../core/config/Constants';
import { useAppSelector } from '../../core/store/useAppSelector';
import { useTapSeries } from './useTapSeries';

/**
 * A brand without an entry here gets no picture, which is why the look-up below may give
 * undefined.
 */
const logos: Partial<Record<string, Drawing>> = {
  [Constants.HALVERN]: SVGImageAssets.HalvernLoginLogo,
  qarn: SVGImageAssets.QarnLoginLogo,
};

/** The logo of the organisation's brand. Eight taps in a row are the developers' way in. */
export const LogoView = memo(function LogoView({ onTap }: { onTap?: () => void }) {
  // The capital letter matters: JSX would take a lower-case name for a built-in element.
  const Logo = logos[useAppSelector((state) => state.loginReducer.brand)];
  const tap = useTapSeries(8, 15_000, onTap);
  return (
    <Pressable {...testProperties('btnLogo', true)} style={styles.area} onPress={tap}>
      {Logo ? <Logo {...testProperties('imgLogo')} /> : null}
    </Pressable>
  );
});

const styles = StyleSheet.create({ area: { alignSelf: 'center', marginTop: 64, marginBottom: 17 } });
