import { StyleSheet, View } from 'react-native';

import { SVGImageAssets } from '../../../components/styles/SVGImageAssets';
import { Text } from '../../../components/text/Text';
import { useAppSelector } from '../../../core/store/useAppSelector';
import { orDashes } from './orDashes';

const rising = new Set(['medium', 'high', 'extreme']);

const { TrendUpIcon, TrendDownIcon, TrendUpWhiteIcon, TrendDownWhiteIcon } = SVGImageAssets;
const dark = { color: 'blackBoldText', Up: TrendUpIcon, Down: TrendDownIcon } as const;
const light = { color: 'white', Up: TrendUpWhiteIcon, Down: TrendDownWhiteIcon } as const;

interface Props {
  isOnDark?: boolean;
  /** Stands for a rate that the report leaves open. */
  unknown?: string;
}

/** The infection rate of the selected country, with an arrow up where it is worrying. */
export const InfectionRate = ({ isOnDark = false, unknown }: Props) => {
  const infection = useAppSelector((state) => state.riskLineReducer.covidReport.infection);
  const level = infection?.level?.toLowerCase();
  const { color, Up, Down } = isOnDark ? light : dark;
  const Arrow = rising.has(level ?? '') ? Up : Down;
  return (
    <View style={styles.row}>
      <Text kind="detail" color={color}>
        {orDashes(infection?.rate ?? unknown)}
      </Text>
      {!!level && <Arrow />}
    </View>
  );
};

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: 4 } });
