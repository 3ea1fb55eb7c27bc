import { HelpContactInfo } from '../../core/config/deploymentSettings';
import { featureManager } from '../../core/store/featureManager';
import { localeStrings } from '../../localization/localeStrings';

export interface SupportContact {
  locationText: string;
  telephoneLabel: string;
  telephoneText: string;
  dialerNumber: string;
  emailAddress: string;
}

/** The offices that travellers can call. */
const contactArray = [
  ['countryCodeNameAU', 'vynAustraliaPhoneNumber'],
  ['countryCodeNameGB', 'vynUnitedKingdomPhoneNumber'],
  ['continentNorthAmerica', 'vynNorthAmericaPhoneNumber'],
] as const;

export const numberOfOffices = contactArray.length;

const travellerContact = (indexNumber: number): SupportContact => {
  const [location, number] = contactArray[indexNumber] ?? contactArray[0];
  return {
    locationText: localeStrings[location],
    telephoneLabel: localeStrings.telephoneText,
    telephoneText: localeStrings[number],
    dialerNumber: HelpContactInfo[number],
    emailAddress: HelpContactInfo.vynSupportEmail,
  };
};

const communityContact = (): SupportContact => ({
  locationText: localeStrings.unitedStatesContactInfo,
  telephoneLabel: localeStrings.tollFreeContactInfo,
  telephoneText: localeStrings.unitedStatesTollFreeNumberArdenix,
  dialerNumber: HelpContactInfo.USTollFreeArdenix,
  emailAddress: HelpContactInfo.ardenixEmail,
});

const organisationContact = (isUnitedStates: boolean): SupportContact =>
  isUnitedStates
    ? {
        locationText: localeStrings.unitedStatesContactInfo,
        telephoneLabel: localeStrings.tollFreeContactInfo,
        telephoneText: localeStrings.unitedStatesTollFreeNumber,
        dialerNumber: HelpContactInfo.USTollFree,
        emailAddress: HelpContactInfo.Email,
      }
    : {
        locationText: localeStrings.unitedKingdomContactInfo,
        telephoneLabel: localeStrings.telephoneText,
        telephoneText: localeStrings.unitedKingdomPhoneNumber,
        dialerNumber: HelpContactInfo.UnitedKingdom,
        emailAddress: HelpContactInfo.Email,
      };

/** Whom a person of this brand can ask for help. */
export const filterData = (
  isArdenix: boolean,
  contactCardLocation: boolean,
  indexNumber: number,
): SupportContact => {
  if (featureManager.IsVynApp) return travellerContact(indexNumber);
  return isArdenix ? communityContact() : organisationContact(contactCardLocation);
};
