export const BackgroundFetchTaskIds = Object.freeze({
  LocationTaskId: 'com.halvern.locationTrackingTask',
  UpdateVizeZiduvLocationTaskId: 'com.halvern.updateVizeZiduvLocationTask',
} as const);
