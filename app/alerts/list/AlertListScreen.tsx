import { StyleSheet, View } from 'react-native';
import { connect, type ConnectedProps } from 'react-redux';

import { BottomButton } from '../../components/buttons/BottomButton';
import { BaseComponent, type BaseProps } from '../../components/screen/BaseComponent';
import { Colors } from '../../components/styles/Colors';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { hideToolbar, showToolbar } from '../../core/store/appReducer';
import type { RootState } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { localeStrings } from '../../localization/localeStrings';
import { canDelete } from '../api/alertSources';
import { handleRedirectHalvernEvent } from '../shared/handleRedirectHalvernEvent';
import { loadNewAlerts, refreshAlerts } from '../shared/loadNewAlerts';
import type { AlertId, AlertListItem } from '../types';
import { AlertListHeader } from './AlertListHeader';
import { AlertMessageList } from './AlertMessageList';
import { DeleteAlertsSheet, deleteChosen } from './DeleteAlertsSheet';

const fromStore = ({ alertListReducer, featuresReducer }: RootState) => ({
  alerts: alertListReducer.alerts,
  filteredAlerts: alertListReducer.filteredAlerts ?? alertListReducer.alerts,
  searchString: alertListReducer.searchString,
  isRefreshing: alertListReducer.isRefreshing === true,
  isMapAlertsOn: featuresReducer.isMapAlertsOn,
});

const operations = {
  loadNewAlerts,
  refreshAlerts,
  deleteChosen,
  showToolbar,
  hideToolbar,
};

const connector = connect(fromStore, operations);

type Props = BaseProps & ScreenProps<'AlertList'> & ConnectedProps<typeof connector>;

interface State {
  isEditOn: boolean;
  selectedAlerts: ReadonlySet<AlertId>;
  isDeleteOpen: boolean;
  isDeleting: boolean;
}

const nothingSelected: ReadonlySet<AlertId> = new Set();

/** The person's alerts: to search, to open and to delete. */
class AlertList extends BaseComponent<Props, State> {
  override state: State = {
    isEditOn: false,
    selectedAlerts: nothingSelected,
    isDeleteOpen: false,
    isDeleting: false,
  };

  override componentDidMount(): void {
    void attempt('INBOX', this.props.loadNewAlerts);
  }

  override componentDidUpdate({ alerts: before }: Props): void {
    super.componentDidUpdate();
    const { alerts } = this.props;
    if (alerts !== before) this.dropGone(alerts);
  }

  override componentWillUnmount(): void {
    this.props.showToolbar();
  }

  handleRefresh = (): Promise<boolean> => attempt('INBOX', this.props.refreshAlerts);

  /** The tab bar makes room for the button that deletes. */
  select = (selectedAlerts: ReadonlySet<AlertId>): void => {
    this.setState({ selectedAlerts });
    if (selectedAlerts.size > 0) this.props.hideToolbar();
    else this.props.showToolbar();
  };

  /** What has left the inbox, maybe by another phone, can't be deleted. */
  dropGone = (alerts: readonly AlertListItem[]): void => {
    const { selectedAlerts } = this.state;
    const left = alerts.map(({ id }) => id).filter((id) => selectedAlerts.has(id));
    if (left.length < selectedAlerts.size) this.select(new Set(left));
  };

  pickAlertHandle = ({ id, value }: { id: AlertId; value: boolean }): void => {
    const selected = new Set(this.state.selectedAlerts);
    if (value) selected.add(id);
    else selected.delete(id);
    this.select(selected);
  };

  onMessagePress = (eventData: AlertListItem, isChecked: boolean): void => {
    const { navigation, isMapAlertsOn } = this.props;
    if (!this.state.isEditOn) handleRedirectHalvernEvent({ navigation, eventData, isMapAlertsOn });
    else if (canDelete(eventData)) this.pickAlertHandle({ id: eventData.id, value: !isChecked });
  };

  setEditMode = (): void => {
    if (this.state.isEditOn) this.select(nothingSelected);
    this.setState(({ isEditOn }) => ({ isEditOn: !isEditOn }));
  };

  openDelete = (): void => this.setState({ isDeleteOpen: true });
  closeDelete = (): void => this.setState({ isDeleteOpen: false });

  deleteSelected = async (): Promise<void> => {
    this.closeDelete();
    this.setState({ isDeleting: true });
    await this.props.deleteChosen([...this.state.selectedAlerts]);
    this.setState({ isDeleting: false });
  };

  override render() {
    const { isEditOn, selectedAlerts, isDeleteOpen, isDeleting } = this.state;
    const { filteredAlerts, searchString, isRefreshing } = this.props;
    const count = selectedAlerts.size;
    return (
      <View style={styles.page}>
        <AlertListHeader isEditOn={isEditOn} selectedCount={count} setEditMode={this.setEditMode} />
        <AlertMessageList
          {...{ filteredAlerts, searchString, isRefreshing, selectedAlerts, isEditOn }}
          handleRefresh={this.handleRefresh}
          onMessagePress={this.onMessagePress}
          pickAlertHandle={this.pickAlertHandle}
        />
        {count > 0 && (
          <BottomButton
            automationId="deleteAlertsButton"
            text={localeStrings.deleteAlertButtonText}
            isBusy={isDeleting}
            handlePress={this.openDelete}
          />
        )}
        <DeleteAlertsSheet
          isVisible={isDeleteOpen}
          count={count}
          onConfirm={() => void attempt('INBOX', this.deleteSelected)}
          onClose={this.closeDelete}
        />
      </View>
    );
  }
}

export const AlertListScreen = connector(AlertList);

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.offWhite } });
