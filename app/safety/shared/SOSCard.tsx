import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { LazyScreen } from '../../components/screen/LazyScreen';
import type { LazyView } from '../../core/navigation/ScreenEntry';
import type { AppThunk, RootState } from '../../core/store/types';
import { toggleSOSModal } from '../state/sosReducer';

export interface SOSCardProps {
  /** While the thumb is moved, the cards below it must stay where they are. */
  setDraggingAllow?: (isAllowed: boolean) => void;
}

/** Whether the person can call for help here: by the SOS, or by a panic. */
export const hasSOS = ({ permissionsReducer, profileRIReducer, featuresReducer }: RootState): boolean =>
  permissionsReducer.featurePermissions.isSOSOn === true ||
  (featuresReducer.isRIPanicNumber && profileRIReducer.accountBelongsToRI);

/** Opens the SOS dialog for a new call, over whatever is there. What it shows is loaded meanwhile. */
export const openSOS = (): AppThunk<Promise<void>> => async (dispatch) => {
  const { beginCall, loadSOS } = await import('../sos/sosService');
  dispatch(beginCall());
  dispatch(toggleSOSModal(true));
  await dispatch(loadSOS());
};

const entry: LazyView = { load: () => import('../sos/SOSCardView').then((m) => m.SOSCardView) };

interface Props extends SOSCardProps {
  /** Until then the card only has its place. */
  isItsTurn: boolean;
}

/** The home screen's way into the SOS. */
export const SOSCard = memo(function SOSCard({ isItsTurn, setDraggingAllow }: Props) {
  const placeholder = <View style={styles.card} />;
  if (!isItsTurn) return placeholder;
  return <LazyScreen entry={entry} placeholder={placeholder} setDraggingAllow={setDraggingAllow} />;
});

const styles = StyleSheet.create({ card: { height: 90, borderRadius: 10, backgroundColor: '#323436' } });
