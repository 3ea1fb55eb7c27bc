import { View } from 'react-native';

import { HeaderLine } from '../../components/screen/HeaderLine';
import { Colors } from '../../components/styles/Colors';
import { featureManager } from '../../core/store/featureManager';
import { localeStrings } from '../../localization/localeStrings';
import { AgencyTrips, EmptyTravelView } from './AgencyTrips';
import { PortalTrips } from './PortalTrips';

/** The person's trips. Who keeps them differs from brand to brand. */
export const TravelScreen = () => {
  if (featureManager.IsVynApp) return <PortalTrips />;
  if (featureManager.IsHVApp) return <AgencyTrips />;
  return (
    <View style={{ flex: 1, backgroundColor: Colors.dashboardBackground }}>
      <HeaderLine title={localeStrings.TravelTitle} isShowBntBack={false} />
      <EmptyTravelView />
    </View>
  );
};
