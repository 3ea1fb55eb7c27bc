import { Height, ScreenDimension } from '../../components/styles/sizes';

/** From the first card to the end of the SOS. */
const urgentHeight = 322;

/** So much of the home screen's cards shows over the map until they have been measured. */
export const homePanelHeight = Math.max(0.35 * ScreenDimension.ScreenHeight, urgentHeight);

/** So high the panel of the map comes up with what was selected: what is read first stands above the home button. */
export const mapPanelHeight = 305 + Height.RaisedHome;

/** The trips over the map reach as high. */
export const tripCarouselHeight = 140;
