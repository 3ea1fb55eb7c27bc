import { Touchable } from '../../components/buttons/Touchable';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { featureManager } from '../../core/store/featureManager';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { toggleItinerary } from '../../travel/shared/travelRIReducer';
import { mapboxStyles, mapButtonReach } from './mapboxStyles';

/** The map belongs to a trip that the traveller has entered: nothing else is searched or chosen on it. */
export const useIsOwnTripShown = (): boolean =>
  useAppSelector(
    (state) => featureManager.IsVynApp && state.TravelItineraryReducer.showViewItineraryDetailCard,
  );

/** Opens and closes the menu of that trip. */
export const MenuOptionsButton = () => {
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector((state) => state.travelRIReducer.showPopup);
  return (
    <Touchable
      {...testProperties('btnMenuOptions', { label: localeStrings.optionsTextCaps })}
      role="button"
      aria-expanded={isOpen}
      hitSlop={mapButtonReach}
      style={mapboxStyles.button}
      onPress={() => dispatch(toggleItinerary(!isOpen))}
    >
      <SVGImageAssets.MenuDots />
    </Touchable>
  );
};
