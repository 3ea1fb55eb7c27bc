import { useEffect, useRef } from 'react';
import { LayoutAnimation } from 'react-native';

import { setShowToolbar } from '../store/appReducer';
import { useAppDispatch } from '../store/useAppDispatch';
import { useAppSelector } from '../store/useAppSelector';
import { screenNames } from './screenNames';
import { useCurrentRouteName } from './useCurrentRouteName';

const settleMs = 100;

const screensWithoutBar: ReadonlySet<string> = new Set([
  screenNames.AlertFollowUpCountryCode,
  screenNames.CheckIn,
  screenNames.SelectCheckOutDate,
  screenNames.LanguageCode,
  screenNames.SearchLocation,
  screenNames.Sentrel,
  screenNames.SentrelHistory,
  screenNames.SentrelNewIncident,
  screenNames.SentrelConfirmation,
  screenNames.SentrelIncidentDetail,
  screenNames.EditProfile,
  screenNames.ArdenixRegisterSuccess,
]);

const consoleScreens: ReadonlySet<string> = new Set([
  screenNames.SenderDashboardWeb,
  screenNames.ArdenixWebChannel,
]);

export const isTabBarHiddenOn = (screen: string, isAuthView: boolean): boolean =>
  screensWithoutBar.has(screen) || (consoleScreens.has(screen) && !isAuthView);

/**
 * Hides and shows the bar by the screen on top, a moment after it has changed. The flag is written only when
 * this decision changes, so that screens can hide the bar themselves. Answers whether the bar is hidden.
 */
export const useTabBarVisibility = (): boolean => {
  const dispatch = useAppDispatch();
  const isAuthView = useAppSelector((state) => state.loginReducer.isAuthView);
  const isHidden = useAppSelector((state) => state.appReducer.isHideToolbar);
  const screen = useCurrentRouteName();
  const applied = useRef(true);
  const decision = isTabBarHiddenOn(screen, isAuthView);
  useEffect(() => {
    if (decision === applied.current) return undefined;
    const timer = setTimeout(() => {
      applied.current = decision;
      LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
      dispatch(setShowToolbar(decision));
    }, settleMs);
    return () => clearTimeout(timer);
  }, [decision, dispatch]);
  return isHidden;
};
