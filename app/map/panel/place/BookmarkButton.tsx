import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

import { useSingleRun } from '../../../components/buttons/DisableDoubleTap';
import { Touchable } from '../../../components/buttons/Touchable';
import { hideModal, showModal } from '../../../components/dialogs/showModal';
import { Colors } from '../../../components/styles/Colors';
import { SVGImageAssets } from '../../../components/styles/SVGImageAssets';
import { testProperties } from '../../../components/styles/testProperties';
import { showToast } from '../../../components/toast/toasts';
import type { AppThunk } from '../../../core/store/types';
import { useAppDispatch, useAppSelector } from '../../../core/store/useAppSelector';
import { localeStrings } from '../../../localization/localeStrings';
import type { SelectedPlace } from '../../../risk-intelligence/types';
import {
  bookmarkCountry,
  BookmarkStatus,
  checkIfCountryIsBookmarked,
  isMatchingItem,
  removeBookmark,
  retrievePlaceType,
} from '../../search/placesOfInterestStorage';

interface Props {
  place: SelectedPlace;
  /** The empty text while nobody knows. */
  severity: string;
}

const fullId = 'bookmarksFull';

const tellFull = (): AppThunk => (dispatch) => {
  const close = () => dispatch(hideModal(fullId));
  dispatch(
    showModal({
      id: fullId,
      title: localeStrings.exceedsMaxLimitTitle,
      description: localeStrings.exceedsMaxPlacesOfInterestMessage,
      listButtons: [{ text: localeStrings.okText, autoText: 'OK', isDefault: true, onPressButton: close }],
    }),
  );
};

/** Keeps the place for the next search, or no longer. */
export const BookmarkButton = ({ place, severity }: Props) => {
  const dispatch = useAppDispatch();
  const isBookmarked = useAppSelector(({ locationSearchReducer }) =>
    checkIfCountryIsBookmarked(locationSearchReducer.placesOfInterest, place),
  );
  const { name, code, centerPoint: center } = place;
  const isRated = severity !== '' && severity !== 'unrated';
  const isNews = useAppSelector(({ locationSearchReducer }) =>
    locationSearchReducer.placesOfInterest.some(
      (item) => isMatchingItem(item, place) && isRated && item.severity !== severity.toLowerCase(),
    ),
  );
  useEffect(() => {
    if (isNews && name && code)
      void dispatch(bookmarkCountry({ name, code, severity, center, type: place.type }));
  }, [dispatch, isNews, name, code, severity, center, place.type]);
  const [toggle] = useSingleRun(async () => {
    if (!name || !code) return;
    if (isBookmarked) {
      if (!(await dispatch(removeBookmark(place)))) showToast('error', localeStrings.genericErrorMessage);
      return;
    }
    const status = await dispatch(
      bookmarkCountry({ name, code, severity, center, type: retrievePlaceType(place) }),
    );
    if (status === BookmarkStatus.ExceedsMaxLimit) dispatch(tellFull());
    if (status === BookmarkStatus.Failed) showToast('error', localeStrings.genericErrorMessage);
  });
  const Picture = isBookmarked ? SVGImageAssets.Bookmarked : SVGImageAssets.NotBookmarked;
  return (
    <Touchable
      {...testProperties('btnCountrySummaryBookmark', { label: localeStrings.placesOfInterestText })}
      role="switch"
      aria-checked={isBookmarked}
      style={[styles.button, isBookmarked && styles.on]}
      onPress={() => void toggle()}
    >
      <Picture />
    </Touchable>
  );
};

const styles = StyleSheet.create({
  button: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: Colors.primary,
    borderRadius: 10,
    backgroundColor: Colors.white,
  },
  on: { backgroundColor: Colors.primary },
});
