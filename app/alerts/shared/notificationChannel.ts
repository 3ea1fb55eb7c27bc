/** The one channel of the application's notifications. */
export const notificationChannel = Object.freeze({
  id: 'halvern-push-channel',
  name: 'Halvern Push Channel',
  importance: 4,
  vibrate: true,
  playSound: false,
} as const);
