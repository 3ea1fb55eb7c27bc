import { useEffect, useState } from 'react';

import { HeaderButton } from '../../components/buttons/HeaderButton';
import { Loading } from '../../components/screen/Loading';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { automationText } from '../../components/styles/testProperties';
import { navigation } from '../../core/navigation/navigation';
import { localeStrings } from '../../localization/localeStrings';
import { mapManager } from '../../map/shared/mapManager';
import { findDraft } from '../incidents/keptDraft';
import { AddressBox } from './AddressBox';
import { MapSearchScreen } from './MapSearchScreen';
import { usePlacePicking } from './usePlacePicking';

const purpose = { needsAddress: false };

/** A report that was begun goes on at its place, unless the person has picked another one since. */
const useBegunReport = () => {
  const [isReady, setIsReady] = useState(false);
  useEffect(() => {
    void findDraft()
      .then((begun) => {
        if (!begun || mapManager.position) return;
        mapManager.setPosition(begun.detail.sentrelAddress);
        mapManager.setAddress(begun.detail.sentrelAddressInfo);
      })
      .finally(() => setIsReady(true));
  }, []);
  return isReady;
};

const IncidentPlace = () => {
  const picking = usePlacePicking(undefined, purpose);
  const { position, address, isLookingUp } = picking;
  const goOn = async (): Promise<void> => {
    if (!position) return;
    const { detail: begun = { id: String(Date.now()) }, photos } = (await findDraft()) ?? {};
    const detail = { ...begun, sentrelAddressInfo: address, sentrelAddress: position };
    navigation.navigate('SentrelNewIncident', { detail, photos, isCustomOnClose: true });
  };
  return (
    <MapSearchScreen
      title={localeStrings.sentrelText}
      headerItem={
        <HeaderButton
          icon={SVGImageAssets.SentrelHistoryIcon}
          automationId="SentrelHistory"
          label={localeStrings.sentrelMyIncidentHistory}
          onPress={() => navigation.navigate('SentrelHistory')}
        />
      }
      picking={picking}
      pin="incident"
      hasSearch
    >
      <AddressBox
        label={localeStrings.sentrelAddress}
        labelId="txtSentrelAddressLabel"
        lines={[
          {
            icon: SVGImageAssets.SentrelAddressIcon,
            iconId: 'iconSentrelAddress',
            text: address,
            textId: 'txtSentrelAddress',
          },
        ]}
        button={{
          automationId: automationText.nextCapsText,
          text: localeStrings.nextCapsText,
          isDisabled: !address,
          isBusy: isLookingUp,
          handlePress: () => void goOn(),
        }}
      />
    </MapSearchScreen>
  );
};

/** Where an incident happens: the first step of its report. */
export const SentrelScreen = () => (useBegunReport() ? <IncidentPlace /> : <Loading />);
