import { Text, View } from 'react-native';
import { connect, type ConnectedProps } from 'react-redux';

import { BaseComponent, type BaseProps } from '../../components/screen/BaseComponent';
import { ResultsNotFound } from '../../components/search/ResultsNotFound';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { hideToolbar, onPushEventComplete, showToolbar } from '../../core/store/appReducer';
import type { AppThunk, RootState } from '../../core/store/types';
import { log } from '../../core/utils/log';
import { localeStrings } from '../../localization/localeStrings';
import { getCheckingRequests } from '../../risk-intelligence/shared/getCheckingRequests';
import { searchAlerts } from '../shared/alertListReducer';
import { handleRedirectHalvernEvent } from '../shared/handleRedirectHalvernEvent';
import { refreshAlerts, refreshNewAlertsCount } from '../shared/loadNewAlerts';
import type { AlertId, AlertListItem } from '../types';
import { AlertListHeader } from './AlertListHeader';
import { alertListStyle as styles } from './alertListStyle';
import { AlertMessageList } from './AlertMessageList';
import { BottomButton, deleteAlerts, DeleteAlertsSheet } from './DeleteAlertsSheet';

const EmptyInbox = () => (
  <View style={styles.empty}>
    <SVGImageAssets.EmptyAlertIcon {...testProperties('imgEmptyInbox')} />
    <Text {...testProperties('txtEmptyInbox')} style={styles.emptyText}>
      {localeStrings.emptyInboxText}
    </Text>
  </View>
);

/** Loads the inbox for a person who has just opened it. Tells when there is something to show. */
const openInbox =
  (onLoaded: () => void): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await dispatch(refreshNewAlertsCount());
    onLoaded();
    await dispatch(getCheckingRequests(getState().profileRIReducer.defaultFilter?.id));
  };

/** Brings the inbox up to date: alerts, count and the check-in requests of risk intelligence. */
const refreshInbox = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  await dispatch(refreshAlerts());
  await dispatch(refreshNewAlertsCount());
  await dispatch(getCheckingRequests(getState().profileRIReducer.defaultFilter?.id));
};

const fromStore = (state: RootState) => ({
  filteredAlerts: state.alertListReducer.filteredAlerts ?? state.alertListReducer.alerts,
  isRefreshing: state.alertListReducer.isRefreshing === true,
  isSearching: state.alertListReducer.isSearching,
  searchString: state.alertListReducer.searchString,
  isPushEvent: state.pushReducer.isPushEvent,
  isConnected: state.networkReducer.isConnected !== false,
  isMapAlertsOn: state.featuresReducer.isMapAlertsOn,
});

const operations = {
  openInbox,
  refreshInbox,
  deleteAlerts,
  searchAlerts,
  showToolbar,
  hideToolbar,
  onPushEventComplete,
};

const connector = connect(fromStore, operations);

type Props = BaseProps & ScreenProps<'AlertList'> & ConnectedProps<typeof connector>;

interface State {
  isEditOn: boolean;
  selectedAlerts: ReadonlySet<AlertId>;
  isDeleteOpen: boolean;
  isDataLoaded: boolean;
}

const nothingSelected: ReadonlySet<AlertId> = new Set();

const logFailure = (error: unknown): void => log('INBOX', 'failed', String(error));

/** The person's alerts: to search, to open and to delete. */
class AlertList extends BaseComponent<Props, State> {
  override state: State = {
    isEditOn: false,
    selectedAlerts: nothingSelected,
    isDeleteOpen: false,
    isDataLoaded: false,
  };

  override componentDidMount(): void {
    this.props.openInbox(() => this.setState({ isDataLoaded: true })).catch(logFailure);
    if (this.props.isPushEvent) this.props.onPushEventComplete(false);
  }

  override componentDidUpdate(previous: Props): void {
    super.componentDidUpdate();
    if (this.props.isPushEvent && !previous.isPushEvent) {
      this.handleRefresh();
      this.props.onPushEventComplete(false);
    }
  }

  override componentWillUnmount(): void {
    this.props.showToolbar();
    this.props.searchAlerts('');
  }

  handleRefresh = (): void => void this.props.refreshInbox().catch(logFailure);

  /** The tab bar makes room for the button that deletes. */
  select = (selectedAlerts: ReadonlySet<AlertId>): void => {
    this.setState({ selectedAlerts });
    if (selectedAlerts.size > 0) this.props.hideToolbar();
    else this.props.showToolbar();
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
    else if (eventData.isNorvaneAlert) this.pickAlertHandle({ id: eventData.id, value: !isChecked });
  };

  setEditMode = (): void => {
    if (this.state.isEditOn) this.select(nothingSelected);
    this.setState(({ isEditOn }) => ({ isEditOn: !isEditOn }));
  };

  openDelete = (): void => this.setState({ isDeleteOpen: true });
  closeDelete = (): void => this.setState({ isDeleteOpen: false });

  deleteSelected = async (): Promise<void> => {
    this.closeDelete();
    await this.props.deleteAlerts([...this.state.selectedAlerts]);
    this.select(nothingSelected);
    this.handleRefresh();
  };

  renderNoData = () =>
    this.props.isSearching ? (
      <ResultsNotFound
        automationId="AlertInbox"
        style={styles.noResults}
        title={localeStrings.noResultTitleText}
        description={localeStrings.inboxNoResultDescriptionText}
      />
    ) : (
      <EmptyInbox />
    );

  override render() {
    const { isEditOn, selectedAlerts, isDeleteOpen, isDataLoaded } = this.state;
    const count = selectedAlerts.size;
    return (
      <View style={styles.page}>
        <AlertListHeader isEditOn={isEditOn} selectedCount={count} setEditMode={this.setEditMode} />
        <AlertMessageList
          filteredAlerts={this.props.filteredAlerts}
          searchString={this.props.searchString}
          selectedAlerts={selectedAlerts}
          isEditOn={isEditOn}
          isConnected={this.props.isConnected}
          isDataLoaded={isDataLoaded}
          isRefreshing={this.props.isRefreshing}
          handleRefresh={this.handleRefresh}
          renderNoData={this.renderNoData}
          onMessagePress={this.onMessagePress}
          pickAlertHandle={this.pickAlertHandle}
        />
        {count > 0 && (
          <BottomButton
            automationId="deleteAlertsButton"
            text={localeStrings.deleteAlertButtonText}
            handlePress={this.openDelete}
          />
        )}
        <DeleteAlertsSheet
          isVisible={isDeleteOpen}
          count={count}
          onConfirm={() => void this.deleteSelected().catch(logFailure)}
          onClose={this.closeDelete}
        />
      </View>
    );
  }
}

export const AlertListScreen = connector(AlertList);
