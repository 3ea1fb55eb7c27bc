import { Text, View } from 'react-native';

import { Button } from '../../components/common/Button';
import { buttonStyles } from '../../components/common/buttonStyles';
import { selectDistanceMeasurementStyle } from '../../components/common/selectDistanceMeasurementStyle';
import { testProperties } from '../../components/styles/testProperties';
import { Constants } from '../../core/config/Constants';
import { localeStrings } from '../../localization/localeStrings';
import { settingsStyles } from '../kit/settingsStyles';

/** The choice between the two systems of units. */
export const SelectUnitsMeasurement = ({ choose }: { choose: (unit: string) => void }) => (
  <View style={settingsStyles.sectionItemStyle.units}>
    <Text {...testProperties('txtMeasurementDescription')} style={selectDistanceMeasurementStyle.text}>
      {localeStrings.measurementDescription}
    </Text>
    <Button
      automationId="MeasurementKm"
      text={localeStrings.measurement_km}
      buttonStyle={buttonStyles.noMargin}
      handlePress={() => choose(Constants.KM)}
    />
    <Button
      automationId="MeasurementMiles"
      text={localeStrings.measurement_miles}
      buttonStyle={buttonStyles.noMargin}
      handlePress={() => choose(Constants.MILES)}
    />
  </View>
);
