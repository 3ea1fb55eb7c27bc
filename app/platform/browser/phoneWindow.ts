const widest = 700;

/** The application runs in the frame of a phone that the outer window draws. */
export const isFramed = window.parent !== window;

/** This window only draws the phone: the application runs in its frame. Decided once, when the page loads. */
export const isHost = !isFramed && window.innerWidth > widest;
