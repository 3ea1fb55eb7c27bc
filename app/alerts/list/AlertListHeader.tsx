import { Pressable, Text } from 'react-native';

import { CustomSearchBar } from '../../components/common/CustomSearchBar';
import { HeaderLine } from '../../components/common/HeaderLine';
import { navHeaderStyles } from '../../components/common/navHeaderStyles';
import { Colors } from '../../components/styles/Colors';
import { testProperties } from '../../components/styles/testProperties';
import { featureManager } from '../../core/store/featureManager';
import { useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { alertListHeaderStyle as styles } from '../styles/alertListHeaderStyle';
import { useAlertSearch } from './useAlertSearch';

interface Props {
  isEditOn: boolean;
  selectedCount: number;
  setEditMode: () => void;
}

const EditItem = ({ isEditOn, setEditMode }: Pick<Props, 'isEditOn' | 'setEditMode'>) => (
  <Pressable
    {...testProperties('btnEditAlerts', true)}
    role="button"
    hitSlop={navHeaderStyles.hitSlop}
    onPress={setEditMode}
  >
    <Text {...testProperties('txtEditAlerts')} style={styles.item}>
      {isEditOn ? localeStrings.cancelText : localeStrings.editText}
    </Text>
  </Pressable>
);

const SearchField = () => {
  const isFilterOptionOn = useAppSelector((state) => state.featuresReducer.isFilterOptionOn);
  const { change, clear, searchNow } = useAlertSearch();
  return (
    <CustomSearchBar
      automationId="AlertSearchBar"
      placeholder={localeStrings.alertListSearchPlaceholderText}
      placeholderTextColor={Colors.entryPlaceHolder}
      outerColor="transparent"
      showMyCurrentLocationButton={false}
      showDivider={false}
      showFilterIcon={isFilterOptionOn}
      onChangeSearchText={change}
      onClear={clear}
      onSearchPress={searchNow}
    />
  );
};

/** Title, edit mode and search of the inbox. */
export const AlertListHeader = ({ isEditOn, selectedCount, setEditMode }: Props) => {
  const isSelectAllOn = useAppSelector((state) => state.featuresReducer.isSelectAllOn);
  const canEdit = featureManager.IsHVApp || isSelectAllOn;
  return (
    <HeaderLine
      title={localeStrings.inboxTitleText}
      isShowBntBack={false}
      leftItem={
        isEditOn && (
          <Text {...testProperties('txtSelectedAlerts')} style={[styles.item, styles.left]}>
            {`${selectedCount} ${localeStrings.selected}`}
          </Text>
        )
      }
      rightItem={canEdit && <EditItem isEditOn={isEditOn} setEditMode={setEditMode} />}
    >
      <SearchField />
    </HeaderLine>
  );
};
