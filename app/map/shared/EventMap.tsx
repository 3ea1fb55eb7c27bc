import { StyleSheet, View } from 'react-native';

import { Loading } from '../../components/screen/Loading';
import type { PanelMotion } from '../../components/sheets/PanelMotion';
import { MapWithLocation } from '../screen/MapWithLocation';
import { MapWithoutLocation } from '../screen/MapWithoutLocation';
import { usePersonPosition } from './usePersonPosition';

interface Props {
  /** The cards over the map: camera and buttons go by them. */
  panel: PanelMotion;
  /** The map lies behind the cards of the home screen. */
  isDashboardScreen?: boolean;
  /** The map shows a trip. */
  isViewItineraryPage?: boolean;
}

/** The map of what happens around the person. It fills its place. */
export const EventMap = (props: Props) => {
  const { search, person } = usePersonPosition();
  const draw = () => {
    if (search === 'refused') return <MapWithoutLocation {...props} />;
    if (search === 'starting') return <Loading />;
    return <MapWithLocation {...props} person={person} isPositionLate={search === 'late'} />;
  };
  return <View style={styles.map}>{draw()}</View>;
};

const styles = StyleSheet.create({ map: { flex: 1, backgroundColor: '#F5FCFF' } });
