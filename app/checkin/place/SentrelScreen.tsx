import { useEffect, useState } from 'react';

import { HeaderButton } from '../../components/buttons/HeaderButton';
import { Loading } from '../../components/screen/Loading';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { automationText } from '../../components/styles/testProperties';
import { navigation } from '../../core/navigation/navigation';
import { currentStore } from '../../core/store/currentStore';
import { localeStrings } from '../../localization/localeStrings';
import { mapManager } from '../../map/shared/mapManager';
import { findDraft } from '../incidents/keptDraft';
import { findReport, isWaiting } from '../incidents/sendSentrel';
import { AddressBox } from './AddressBox';
import { MapSearchScreen } from './MapSearchScreen';
import { pickState, settlePlace } from './pickPlace';
import { usePlacePicking } from './usePlacePicking';

const purpose = { needsAddress: false };

/** One that only waits to be sent is written: the next report is another. */
const findBegun = async () => {
  const draft = await findDraft();
  return draft && !isWaiting(findReport(currentStore.getState(), draft.detail.id), draft) ? draft : undefined;
};

/** A report that was begun goes on at its place, unless the person has picked another one since. */
const useBegunPlace = () => {
  const [isReady, setIsReady] = useState(false);
  useEffect(() => {
    void findBegun()
      .then((begun) => {
        if (!begun || mapManager.position) return;
        mapManager.setPosition(begun.detail.sentrelAddress);
        mapManager.setAddress(begun.detail.sentrelAddressInfo);
        // A look-up that the last screen has left counts no more.
        pickState.set({ step: 'picked' });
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
    settlePlace();
    const { detail: begun = { id: String(Date.now()) }, photos } = (await findBegun()) ?? {};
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
export const SentrelScreen = () => (useBegunPlace() ? <IncidentPlace /> : <Loading />);
