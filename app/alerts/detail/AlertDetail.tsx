import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { connect, type ConnectedProps } from 'react-redux';

import { BackButton } from '../../components/buttons/BackButton';
import { BaseComponent, type BaseProps } from '../../components/screen/BaseComponent';
import { testProperties } from '../../components/styles/testProperties';
import { AppConfig } from '../../core/config/AppConfig';
import { Constants } from '../../core/config/Constants';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import type { AppThunk, RootState } from '../../core/store/types';
import { log } from '../../core/utils/log';
import { formatTimestamp, type ServiceTime } from '../../core/utils/shownTimes';
import { localeStrings } from '../../localization/localeStrings';
import { LinearGradient } from '../../platform/LinearGradient';
import { AlertAttachmentList } from '../attachments/AlertAttachmentList';
import { MessageAndResponseCard } from '../reply/MessageAndResponseCard';
import { clearAlertDetail, type LoadedAlertDetail } from '../shared/alertDetailReducer';
import type { AlertDetailRecord, AlertId } from '../types';
import { alertDetailStyle as styles } from './alertDetailStyle';
import { showAlert } from './showAlert';

const colors = ['#213D60', '#2B588B'] as const;
const own = StyleSheet.create({
  /** The page begins a little under the header, or the ground shows between the two. */
  header: { marginBottom: -1 },
  /** As wide as the free end, which keeps the title in the middle. */
  back: { padding: 0 },
});

interface AlertDetailHeaderProps {
  title?: string;
  sentOn?: ServiceTime;
  onBack: () => void;
}

const AlertDetailHeader = ({ title, sentOn, onBack }: AlertDetailHeaderProps) => (
  <LinearGradient colors={colors} style={[styles.header, own.header]}>
    <BackButton lightArrow automationId="AlertDetail" style={own.back} onPress={onBack} />
    <View style={styles.headerTexts}>
      <Text {...testProperties('HeaderTitleWithSubtitle')} numberOfLines={1} style={styles.headerTitle}>
        {title}
      </Text>
      <Text {...testProperties('HeaderSubtitle')} numberOfLines={1} style={styles.headerSubtitle}>
        {sentOn && formatTimestamp(sentOn)}
      </Text>
    </View>
    <View style={styles.headerEnd} />
  </LinearGradient>
);

/** Forgets the alert of a screen that goes away, unless another alert has already taken its place. */
const closeAlert =
  (alertId: AlertId): AppThunk =>
  (dispatch, getState) => {
    const shown = getState().alertDetailReducer.alertDetail?.data;
    if (!shown || String(shown.id) === String(alertId)) dispatch(clearAlertDetail());
  };

interface SenderCardProps {
  alertDetail?: LoadedAlertDetail | null;
}

const SenderCard = ({ alertDetail }: SenderCardProps) => {
  const { initiator, initiatorInitials, initiatorColor } = alertDetail?.data ?? {};
  return (
    <View {...testProperties('conSenderCard', true)} style={styles.card}>
      <Text {...testProperties('txtSenderCardHeading')} style={styles.cardHeading}>
        {localeStrings.senderCardTitle}
      </Text>
      <View style={styles.sender}>
        <View
          {...testProperties('imgSenderInitials', true)}
          style={[styles.senderInitials, { backgroundColor: initiatorColor }]}
        >
          <Text {...testProperties('txtSenderInitials')} style={styles.senderInitialsText}>
            {initiatorInitials?.charAt(0)}
          </Text>
        </View>
        <Text {...testProperties('txtSenderName')} style={styles.senderName}>
          {initiator}
        </Text>
      </View>
    </View>
  );
};

const bandColors = ['#2B588B', '#3777BC'] as const;

const fromStore = ({ alertDetailReducer: { alertDetail, isLoading, isError } }: RootState) => ({
  alertDetail,
  isLoading,
  isError,
});

const connector = connect(fromStore, { showAlert, closeAlert });

type Props = BaseProps & ScreenProps<'AlertDetail'> & ConnectedProps<typeof connector>;

/** One alert: its message and the answer to it, its files and its sender. */
class AlertDetailScreen extends BaseComponent<Props> {
  private isOpen = true;

  override componentDidMount(): void {
    this.isOpen = true;
    this.props
      .showAlert(this.props, () => this.isOpen)
      .catch((error: unknown) => log('ALERT', 'not shown', String(error)));
  }

  override componentWillUnmount(): void {
    this.isOpen = false;
    this.props.closeAlert(this.props.alertId);
  }

  goBack = (): void => {
    const { navigation, lockoutReauthorization } = this.props;
    if (lockoutReauthorization) navigation.resetRootToTabBar();
    else navigation.goBack();
  };

  renderCards(alert: AlertDetailRecord) {
    const files = alert.vaultelAttachments ?? [];
    // The answers in the parameters are as old as the list that the alert was opened from.
    const responses = alert.responses?.length ? alert.responses : this.props.responses;
    return (
      <ScrollView bounces={false} contentContainerStyle={styles.page}>
        <LinearGradient colors={bandColors} style={styles.band} />
        <MessageAndResponseCard responses={responses} />
        {files.length > 0 && <AlertAttachmentList vaultelAttachments={files} />}
        {AppConfig.Brand === Constants.HALVERN && <SenderCard alertDetail={this.props.alertDetail} />}
      </ScrollView>
    );
  }

  renderContent() {
    const { isLoading, isError, alertDetail, alertId } = this.props;
    if (isLoading) return this.displayLoading();
    const alert = alertDetail?.data;
    // Without a network a load ends with no error of its own, and another alert may still be there.
    if (isError || String(alert?.id) !== String(alertId))
      return (
        <Text {...testProperties('errorMessage')} style={styles.error}>
          {localeStrings.emptyAlert}
        </Text>
      );
    return alert && this.renderCards(alert);
  }

  override render() {
    const { title, subtitle, alertDetail } = this.props;
    return (
      <View style={styles.screen}>
        <AlertDetailHeader
          title={title ?? alertDetail?.data?.title}
          sentOn={subtitle ?? alertDetail?.data?.sentOn}
          onBack={this.goBack}
        />
        {this.renderContent()}
      </View>
    );
  }
}

export const AlertDetail = connector(AlertDetailScreen);
