export type NotificationUserInfo = Record<string, string | number | boolean | null | undefined>;

export interface NotificationChannel {
  id: string;
  name: string;
  /** Below 3 nothing shows over the screen: the notification only lies in the tray. */
  importance: number;
  vibrate: boolean;
  playSound: boolean;
}

export interface TappedNotification {
  userInteraction: boolean;
  /** The user info that the notification was posted with, unchanged. */
  data: NotificationUserInfo;
}

export interface LocalNotification {
  /** A notification takes the place of the one that was posted under the same id. */
  id?: string;
  channelId: string;
  message: string;
  title?: string;
  userInfo: NotificationUserInfo;
  /** A tap leaves it in the tray. */
  staysWhenTapped?: boolean;
}

export interface ScheduledNotification extends LocalNotification {
  id: string;
  date: Date;
}

export interface DeliveredNotification {
  handle: string;
  userInfo: NotificationUserInfo;
}

export interface LocalNotifications {
  createChannel(channel: NotificationChannel): Promise<void>;
  /** Whether the phone's owner lets it show what comes by this channel. */
  mayShow(channelId: string): Promise<boolean>;
  /** Also told of the tap that started the application. */
  onTap(listener: (notification: TappedNotification) => void): () => void;
  post(notification: LocalNotification): Promise<void>;
  schedule(notification: ScheduledNotification): Promise<void>;
  cancel(id: string): Promise<void>;
  delivered(): Promise<DeliveredNotification[]>;
  removeDelivered(handles: string[]): Promise<void>;
  setBadge(count: number): Promise<void>;
}
