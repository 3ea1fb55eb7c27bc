import { ScrollView, StyleSheet, View } from 'react-native';
import { connect, type ConnectedProps } from 'react-redux';

import { BackButton } from '../../components/buttons/BackButton';
import { BaseComponent, type BaseProps } from '../../components/screen/BaseComponent';
import { HeaderRow } from '../../components/screen/HeaderRow';
import { Padding, spaceBelowPage } from '../../components/styles/sizes';
import { Text } from '../../components/text/Text';
import type { ParamsOf } from '../../core/navigation/RouteParamKeys';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { featureManager } from '../../core/store/featureManager';
import type { AppThunk, RootState } from '../../core/store/types';
import { formatTimestamp, type ServiceTime } from '../../core/utils/dateTimeUtils';
import { logFault } from '../../core/utils/log';
import { LinearGradient } from '../../platform/views/LinearGradient';
import { AlertAttachmentList } from '../attachments/AlertAttachmentList';
import { clearAlertDetail } from '../shared/alertDetailReducer';
import { isSameAlert, type KnownAlert } from '../types';
import { AlertRest } from './AlertRest';
import { MessageAndResponseCard } from './MessageAndResponseCard';
import { readShownAlert, type ShownAlert } from './readShownAlert';
import { SenderCard } from './SenderCard';
import { showAlert } from './showAlert';

interface AlertDetailHeaderProps {
  title?: string;
  sentOn?: ServiceTime;
  onBack: () => void;
}

const headerColors = ['#213D60', '#2B588B'] as const;
const bandColors = ['#2B588B', '#3777BC'] as const;

const AlertDetailHeader = ({ title, sentOn, onBack }: AlertDetailHeaderProps) => (
  <LinearGradient colors={headerColors} style={styles.header}>
    <HeaderRow start={<BackButton lightArrow automationId="AlertDetail" onPress={onBack} />}>
      <Text
        kind="heading"
        id="HeaderTitleWithSubtitle"
        color="headerTextColor"
        // The title can say what to do, and stands nowhere else.
        numberOfLines={5}
        style={styles.title}
      >
        {title}
      </Text>
      <Text
        kind="caption"
        id="HeaderSubtitle"
        color="headerTextColor"
        numberOfLines={1}
        style={styles.sentOn}
      >
        {sentOn && formatTimestamp(sentOn)}
      </Text>
    </HeaderRow>
  </LinearGradient>
);

/** Where only an id is given, it is that of an organisation's alert. */
const openedOf = ({ alertId, alert }: ParamsOf<'AlertDetail'>): KnownAlert => alert ?? { id: alertId };

/** Forgets the alert of a screen that goes away, unless another alert has already taken its place. */
const closeAlert =
  (opened: KnownAlert): AppThunk =>
  (dispatch, getState) => {
    const shown = getState().alertDetailReducer.alertDetail?.data;
    if (!shown || isSameAlert(shown, opened)) dispatch(clearAlertDetail());
  };

const fromStore = (state: RootState, params: ParamsOf<'AlertDetail'>): ShownAlert =>
  readShownAlert(state, openedOf(params));

const connector = connect(fromStore, { showAlert, closeAlert });

type Props = BaseProps & ScreenProps<'AlertDetail'> & ConnectedProps<typeof connector>;

/** One alert: its message and the answer to it, its files and its sender. */
class AlertDetailScreen extends BaseComponent<Props> {
  private isOpen = true;

  override componentDidMount(): void {
    this.isOpen = true;
    this.load();
  }

  load = (): void => {
    this.props
      .showAlert(openedOf(this.props), () => this.isOpen)
      .catch((error: unknown) => logFault('ALERT not shown', error));
  };

  override componentWillUnmount(): void {
    this.isOpen = false;
    this.props.closeAlert(openedOf(this.props));
  }

  goBack = (): void => {
    const { navigation, lockoutReauthorization } = this.props;
    if (lockoutReauthorization) navigation.resetRootToTabBar();
    else navigation.goBack();
  };

  /** What opens this alert again after a new sign-in. */
  ownParams(): ParamsOf<'AlertDetail'> {
    const { alertId, title, subtitle, responses, closeStatus, respondedStatus, alert } = this.props;
    return { alertId, title, subtitle, responses, closeStatus, respondedStatus, alert };
  }

  renderContent() {
    const { record: alert, load } = this.props;
    const shown = { record: alert, load };
    const rest = <AlertRest opened={openedOf(this.props)} shown={shown} onRetry={this.load} />;
    if (!alert) return rest;
    const files = alert.vaultelAttachments ?? [];
    // The answers in the parameters are as old as the list that the alert was opened from.
    const responses = alert.responses?.length ? alert.responses : this.props.responses;
    return (
      <ScrollView bounces={false} contentContainerStyle={styles.page}>
        <LinearGradient colors={bandColors} style={styles.band} />
        <MessageAndResponseCard known={load === 'done' ? undefined : alert} responses={responses} />
        {rest}
        {files.length > 0 && <AlertAttachmentList vaultelAttachments={files} alert={this.ownParams()} />}
        {featureManager.IsHVApp && !!alert.initiator && <SenderCard alert={alert} />}
      </ScrollView>
    );
  }

  override render() {
    const { title, subtitle, record } = this.props;
    return (
      <View style={styles.screen}>
        <AlertDetailHeader
          title={record?.title || title}
          sentOn={subtitle ?? record?.sentOn}
          onBack={this.goBack}
        />
        {this.renderContent()}
      </View>
    );
  }
}

export const AlertDetail = connector(AlertDetailScreen);

const bandHeight = 50;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#F0F0F0' },
  // The page begins a little under the header, or the ground shows between the two.
  header: { marginBottom: -1, paddingBottom: Padding.Tiny },
  title: { paddingTop: Padding.Tiny, textAlign: 'center' },
  sentOn: { paddingBottom: Padding.Tiny, textAlign: 'center' },
  page: { paddingBottom: spaceBelowPage },
  /** The first card reaches into it. */
  band: { height: bandHeight, marginBottom: 5 - bandHeight },
});
