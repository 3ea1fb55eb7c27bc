import { memo, useLayoutEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { aroundHeaderIcon } from '../../components/buttons/BackButton';
import { useSingleRun } from '../../components/buttons/DisableDoubleTap';
import { HeaderLine } from '../../components/screen/HeaderLine';
import { CustomSearchBar } from '../../components/search/CustomSearchBar';
import { Colors } from '../../components/styles/Colors';
import { Padding } from '../../components/styles/sizes';
import { testProperties } from '../../components/styles/testProperties';
import { letterSpacing } from '../../components/text/FontFamily';
import { Text } from '../../components/text/Text';
import { Constants } from '../../core/config/Constants';
import { useScreenMemory } from '../../core/navigation/screenMemory';
import { featureManager } from '../../core/store/featureManager';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { Time } from '../../core/utils/dayjs';
import { isLongEnough } from '../../core/utils/plainText';
import { useAfterPause } from '../../core/utils/useAfterPause';
import { localeStrings } from '../../localization/localeStrings';
import { searchAlerts } from '../state/alertListReducer';

const shortest = 2;

/** Searches a moment after the last key; a text of one letter waits for the next one. */
export const useAlertSearch = (textAtFirst = '') => {
  const dispatch = useAppDispatch();
  const typed = useRef(textAtFirst);
  const { later, now, cancel } = useAfterPause(
    Constants.SEARCHBAR_DELAY_TIMEOUT_MILISECOND,
    (text: string) => void dispatch(searchAlerts(text)),
  );
  const change = (text: string) => {
    typed.current = text;
    const wanted = text.trim();
    if (!text) now('');
    else if (isLongEnough(wanted, shortest)) later(wanted);
    else cancel();
  };
  return { change, searchNow: () => now(typed.current) };
};

interface Props {
  isEditOn: boolean;
  selectedCount: number;
  setEditMode: () => void;
}

const EditItem = ({ isEditOn, setEditMode }: Pick<Props, 'isEditOn' | 'setEditMode'>) => {
  const [change, isResting] = useSingleRun(setEditMode, Time.second / 2);
  return (
    <Pressable
      {...testProperties('btnEditAlerts', true)}
      role="button"
      hitSlop={aroundHeaderIcon}
      disabled={isResting}
      onPress={() => void change()}
    >
      <Text kind="badge" id="txtEditAlerts" color="white" numberOfLines={1} isInCapitals style={styles.edit}>
        {isEditOn ? localeStrings.cancelText : localeStrings.editText}
      </Text>
    </Pressable>
  );
};

/** What was searched for is still there after a look at an alert, and nowhere else. */
const useKeptSearch = () => {
  const dispatch = useAppDispatch();
  const { recall, keep } = useScreenMemory<string>('search');
  const [searchText] = useState(() => recall() ?? '');
  useLayoutEffect(() => {
    const wanted = searchText.trim();
    dispatch(searchAlerts(isLongEnough(wanted, shortest) ? wanted : ''));
  }, [dispatch, searchText]);
  return { searchText, keep };
};

const SearchField = () => {
  const isFilterOptionOn = useAppSelector((state) => state.featuresReducer.isFilterOptionOn);
  const { searchText, keep } = useKeptSearch();
  const { change, searchNow } = useAlertSearch(searchText);
  const type = (text: string) => {
    keep(text);
    change(text);
  };
  return (
    <CustomSearchBar
      automationId="AlertSearchBar"
      placeholder={localeStrings.alertListSearchPlaceholderText}
      placeholderTextColor={Colors.hint}
      outerColor="transparent"
      showMyCurrentLocationButton={false}
      showDivider={false}
      showFilterIcon={isFilterOptionOn}
      searchText={searchText}
      onChangeSearchText={type}
      onClear={() => type('')}
      onSearchPress={searchNow}
    />
  );
};

/** From this length on it would leave no room for the words beside it. */
const longTitle = 12;

/** Title, edit mode and search of the inbox. */
export const AlertListHeader = memo(function AlertListHeader({
  isEditOn,
  selectedCount,
  setEditMode,
}: Props) {
  const isSelectAllOn = useAppSelector((state) => state.featuresReducer.isSelectAllOn);
  const canEdit = featureManager.IsHVApp || isSelectAllOn;
  return (
    <HeaderLine
      title={localeStrings.inboxTitleText}
      titleStyle={localeStrings.inboxTitleText.length < longTitle && styles.title}
      isShowBntBack={false}
      leftItem={
        isEditOn && (
          <Text kind="badge" id="txtSelectedAlerts" color="white" isInCapitals style={styles.left}>
            {`${selectedCount} ${localeStrings.selected}`}
          </Text>
        )
      }
      rightItem={canEdit && <EditItem isEditOn={isEditOn} setEditMode={setEditMode} />}
    >
      <SearchField />
    </HeaderLine>
  );
});

const styles = StyleSheet.create({
  title: { fontSize: 22 },
  edit: { fontSize: 13, letterSpacing: letterSpacing(1) },
  left: { flexShrink: 1, paddingStart: Padding.Medium },
});
