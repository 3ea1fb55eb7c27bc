/*
 * Draws the inbox tab button and decides where it leads from the user type, the brand and the
 * inbox permission. The same two flags, isSender and isCommunity, choose the target, the icon and
 * whether the count of unread alerts shows.
 */
import { Pressable, Text, View } from 'react-native';

import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { AppConfig } from '../config/AppConfig';
import { Constants } from '../config/Constants';
import { WebViewConstants } from '../config/WebViewConstants';
import type { RootState } from '../store/types';
import { useAppSelector } from '../store/useAppSelector';
import { navigation } from './navigation';
import { screenNames } from './screenNames';
import { tabButtonStyles } from './tabButtonStyles';

const iconSize = { width: 20, height: 20 };

const isSenderOf = (state: RootState) => state.loginReducer.userType === Constants.INITIATOR;

/**
 * The sender check comes first, so isCommunity matters for non-senders alone: (false, true) opens
 * EventFeed, (false, false) AlertList.
 */
const openInbox = (isSender: boolean, isCommunity: boolean): void => {
  if (isSender) navigation.navigateWebTab(WebViewConstants.WV_TAB_INBOX);
  else navigation.navigate(isCommunity ? screenNames.EventFeed : screenNames.AlertList);
};

const UnreadBadge = () => {
  const count = useAppSelector((state) => state.alertListReducer.unreadAlerts.length);
  // With nothing unread there is no badge at all, rather than a 0.
  if (count === 0) return null;
  return (
    <View style={tabButtonStyles.badge}>
      <Text
        {...testProperties('txtNumberOfAlerts')}
        numberOfLines={1}
        style={{ color: '#fff', fontSize: 12 }}
      >
        {count}
      </Text>
    </View>
  );
};

export const InboxTab = () => {
  const isSender = useAppSelector(isSenderOf);
  // Non-senders always have an inbox. A sender needs a permission of exactly true, so one that is
  // undefined disables the button.
  const hasInbox = useAppSelector(
    (state) => !isSender || state.permissionsReducer.permissions.Inbox === true,
  );
  // Leaving senders out here means the event feed's icon never covers the disabled one: where
  // isCommunity holds, hasInbox is true.
  const isCommunity = AppConfig.Brand === Constants.ARDENIX && !isSender;
  const OwnIcon = hasInbox ? SVGImageAssets.InboxIcon : SVGImageAssets.InboxIconDisabled;
  const Icon = isCommunity ? SVGImageAssets.EventFeedDashboard : OwnIcon;
  return (
    <Pressable
      {...testProperties('imgBottomNavInbox')}
      accessibilityRole="button"
      disabled={!hasInbox}
      style={({ pressed }) => [
        tabButtonStyles.tab,
        tabButtonStyles.first,
        pressed && tabButtonStyles.pressed,
      ]}
      onPress={() => openInbox(isSender, isCommunity)}
    >
      <Icon style={iconSize} />
      {isSender || isCommunity ? null : <UnreadBadge />}
    </Pressable>
  );
};
