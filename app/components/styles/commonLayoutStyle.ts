/*
 * Builds one style sheet from a few shared fragments and many entries of its own. The fragments
 * are plain objects, named or spread inside StyleSheet.create, so a change to one reaches each
 * style that uses it. Where an entry spreads a fragment and then sets the same key, its own value
 * wins. Faces and font sizes come from the text folder, not from the modules beside this one.
 */
import { StyleSheet } from 'react-native';

import { face, FontSize } from '../text/FontFamily';
import { Colors } from './Colors';

/**
 * Used whole as headerStyle and spread into CountryCodeHeaderTitle, which adds flex and an end
 * margin. Without as const, textAlign would widen to string and no longer fit the text style type.
 */
const title = {
  textAlign: 'center',
  color: Colors.blackBoldText,
  ...face.bold,
  fontSize: FontSize.Large,
} as const;

/**
 * Shared by languageDoneContainer and bottomButtonContainer. The negative vertical offset throws
 * the shadow upwards, over what lies above the bar.
 */
const doneBar = {
  borderTopLeftRadius: 10,
  borderTopRightRadius: 10,
  backgroundColor: Colors.white,
  boxShadow: '0px -2px 5px rgba(0,0,0,0.2)',
} as const;

/**
 * One object serves the country and the language list, so both change together.
 */
const pickerList = { marginBottom: 100 }; // the done bar lies below
/**
 * Shared by SOSCountryCodeHeader and languageHeader, in the same colour as languageStatusBar.
 */
const pickerHeader = { paddingVertical: 22, backgroundColor: Colors.offWhite };

/** The layout that most screens share. */
export const commonLayoutStyle = StyleSheet.create({
  flexContainer: { flex: 1 },
  flexRowStyle: { flexDirection: 'row' },
  flexRowCenterStyle: { flexDirection: 'row', alignItems: 'center' },
  alignItemSelfCeneter: { alignSelf: 'center' },
  safeAreaContainer: { flex: 9.3 },
  parentContainer: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  spinner: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.lightBlueColor,
  },
  textRegular14: {
    color: Colors.blackHeaderLabel,
    ...face.regular,
    fontSize: FontSize.Regular,
  },
  textBold14: { color: Colors.blackBoldText, ...face.bold, fontSize: FontSize.Regular },
  headerStyle: title,
  headerContainer: {
    borderBottomWidth: 0,
    backgroundColor: Colors.dashboardBackground,
    boxShadow: 'none',
    elevation: 0,
  },
  navBackButton: { width: 24, height: 24 },
  NavBackIcon: { position: 'absolute', top: 16, start: 16 },
  noResultsTitleStyle: {
    marginTop: 32,
    marginHorizontal: 38,
    textAlign: 'center',
    color: Colors.black,
    ...face.regular,
    fontSize: 30,
  },
  noResultsDescriptionStyle: {
    marginTop: 12,
    marginHorizontal: 38,
    paddingHorizontal: 20,
    textAlign: 'center',
    color: Colors.labelBlackRegular,
    ...face.regular,
    fontSize: FontSize.Medium,
    lineHeight: 22,
  },
  countryCodeContainer: { flex: 1, backgroundColor: Colors.lightBlueColor },
  countryCodeList: pickerList,
  languageCodeList: pickerList,
  CountryCodeHeaderTitle: { ...title, flex: 1, marginEnd: 40 },
  SOSCountryCodeHeader: pickerHeader,
  CountryCodeDoneButtonContainer: {
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: Colors.white,
    boxShadow: '0px -7px 5px rgba(0,0,0,0.1)',
  },
  languageDoneContainer: doneBar,
  languageFlatListContainer: { flex: 1, backgroundColor: Colors.offWhite },
  languageHeader: pickerHeader,
  languageStatusBar: { backgroundColor: Colors.offWhite },
  switchAccountContainer: { flex: 1, backgroundColor: Colors.headerTextColor },
  switchAccountFlexContainer: { flex: 1, marginBottom: 32, backgroundColor: Colors.headerTextColor },
  searchBarContainerStyle: {
    borderRadius: 6,
    backgroundColor: Colors.white,
    boxShadow: '2px 2px 4px rgba(0,0,0,0.15)',
  },
  bottomButtonContainer: { ...doneBar, position: 'absolute', bottom: 0, width: '100%', height: 96 },
});
