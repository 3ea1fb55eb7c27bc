import { HeaderButton } from '../../components/buttons/HeaderButton';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { automationText } from '../../components/styles/testProperties';
import { navigation } from '../../core/navigation/navigation';
import { localeStrings } from '../../localization/localeStrings';
import { AddressBox } from './AddressBox';
import { PlaceScreen } from './PlaceScreen';
import { usePlacePicking } from './usePlacePicking';

const purpose = { needsAddress: false };

/** Where an incident happens: the first step of its report. */
export const SentrelScreen = () => {
  const picking = usePlacePicking(undefined, purpose);
  const { position, address, isLookingUp } = picking;
  const goOn = () => {
    if (!position) return;
    const detail = { sentrelAddressInfo: address, sentrelAddress: position };
    navigation.navigate('SentrelNewIncident', { detail, isCustomOnClose: true });
  };
  return (
    <PlaceScreen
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
          handlePress: goOn,
        }}
      />
    </PlaceScreen>
  );
};
