import { ScreenDimension } from '../../components/styles/sizes';

/** From the first card to the end of the SOS. */
const urgentHeight = 322;

/** So much of the home screen's cards shows over the map until the person draws them up. */
export const homePanelHeight = Math.max(0.35 * ScreenDimension.ScreenHeight, urgentHeight);

/** So high the panel of the map comes up with what was selected. */
export const mapPanelHeight = 305;
