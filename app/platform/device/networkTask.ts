/** The task for which the system wakes the application when there is a network. */
export const networkTaskId = 'com.halvern.networkTask';
