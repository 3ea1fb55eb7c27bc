/** The room around an alert's area when the camera fits it, in points. */
export const BOUND_PADDING = 20;
