/** In a wider window the phone stands in a frame. */
export const widest = 700;

/** The application runs in the frame of a phone that the outer window draws. */
export const isFramed = window.parent !== window;

/** Whether the outer window has room for what the phone did beside the phone. */
export const hasPanelBeside = (): boolean => isFramed && window.parent.innerWidth > widest;

/**
 * This window only draws the phone: the application runs in its frame. Decided once, when the page loads; `innerWidth` would
 * lay the page out in the middle of the start.
 */
export const isHost = !isFramed && matchMedia(`(min-width: ${widest + 1}px)`).matches;
