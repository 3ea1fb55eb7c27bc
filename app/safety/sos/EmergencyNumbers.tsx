import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { Button } from '../../components/buttons/Button';
import { Colors } from '../../components/styles/Colors';
import { ScreenDimension } from '../../components/styles/sizes';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { FontSize } from '../../components/text/FontFamily';
import { isSignedIn } from '../../core/session/sessionReducer';
import { useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { mayWantPanic } from '../panic/findPanicNumber';
import type { EmergencyNumber, EmergencyNumberEntry } from '../types';
import { type SOS, useSOS } from './readSOS';

interface EmergencyButton {
  id: string;
  text: string;
  color: string;
  /** Without one the button only alerts the organisation. */
  number?: string;
}

const describeKind = (name: string) => {
  const { fireButtonText, ambulanceButtonText, policeButtonText } = localeStrings;
  if (name === 'fire') return { text: fireButtonText, color: Colors.fireButtonColor };
  if (name === 'ambulance') return { text: ambulanceButtonText, color: Colors.ambulanceButtonColor };
  return { text: policeButtonText, color: Colors.primary };
};

/** One number says what it is by itself; several are told by their kinds. */
const toButton = (
  { name, number }: EmergencyNumber,
  index: number,
  isOneOfMany: boolean,
): EmergencyButton => {
  const kind = name?.toLowerCase() ?? 'emergency';
  const isNumberShown = !isOneOfMany || kind === 'emergency';
  const look = isNumberShown ? { text: number, color: Colors.primary } : describeKind(kind);
  return { id: `SOS${index}`, number, ...look };
};

const listCountryButtons = (list?: EmergencyNumberEntry[] | null): EmergencyButton[] => {
  const numbers = list?.[0]?.emergencyNumbers ?? [];
  return numbers.map((number, index) => toButton(number, index, numbers.length > 1));
};

const listOwnButtons = (number?: string | null, id = 'SOSCustomNumber'): EmergencyButton[] => {
  const look = { text: localeStrings.emergencyServicesText, color: Colors.customEmergencyNumberColor };
  return number ? [{ id, number, ...look }] : [];
};

/**
 * The organisation's own number takes the place of the country's, unless the build shows both. Each group ends with the
 * alert alone, which needs no more than a position, or the hope for one; a panic needs none.
 */
export const listEmergencyButtons = (
  sos: SOS & { isPanic?: boolean },
  isSOSMultipleNumber: boolean,
): EmergencyButton[] => {
  const own = listOwnButtons(sos.customEmergencyNumber);
  const ofCountry = listCountryButtons(sos.emergencyList);
  const all = isSOSMultipleNumber ? [ofCountry, own] : [own.length > 0 ? own : ofCountry];
  const groups = all.filter((group) => group.length > 0);
  if (groups.length === 0 && (sos.place || sos.maySearch || sos.isPanic)) groups.push([]);
  const alertOnly = {
    id: 'SOSSendAlertOnly',
    text: sos.isSOSTaken ? localeStrings.SOSAlertSent : localeStrings.sendSOSAlertOnlyText,
    color: Colors.primary,
  };
  return groups.flatMap((group) => [...group, alertOnly]);
};

interface Props {
  /** The one number that an organisation has for a panic. */
  panicNumber?: string;
  /** Ends when the dialer opens. */
  onPress: (number?: string) => unknown;
}

/**
 * The button that stands for the alert shows that it is on its way, until the organisation has it, or hasn't. Numbers
 * can be called all the while: no slow service keeps anybody from an ambulance.
 */
export const EmergencyNumbers = ({ panicNumber, onPress }: Props) => {
  const sos = useSOS(panicNumber ? 'panic' : 'sos');
  const isPanic = useAppSelector(mayWantPanic);
  const isSOSMultipleNumber = useAppSelector((state) => state.featuresReducer.isSOSMultipleNumber);
  // Nobody is alarmed in the name of a person who has been signed out.
  const mayAlert = useAppSelector(isSignedIn);
  const buttons = panicNumber
    ? listOwnButtons(panicNumber, 'SOSPanicNumber')
    : listEmergencyButtons({ ...sos, isPanic }, isSOSMultipleNumber).filter(
        ({ number }) => number || mayAlert,
      );
  const isUnderWay = sos.isCalling && !sos.isSOSTaken;
  const [dialling, setDialling] = useState<string>();
  const press = async (id: string, number?: string) => {
    if (number) setDialling(id);
    await onPress(number);
    setDialling(undefined);
  };
  return buttons.map(({ id, text, color, number }, index) => {
    const isBusy = number ? dialling === id : isUnderWay;
    return (
      <Button
        key={index}
        automationId={id}
        text={text}
        isDisabled={!isBusy && !number && sos.isSOSTaken}
        isBusy={isBusy}
        svgIcon={number && <SVGImageAssets.PhoneCallIcon style={styles.icon} />}
        buttonStyle={[styles.button, number && styles.call, { backgroundColor: color }]}
        textStyle={number && (text.length < longText ? styles.number : styles.words)}
        handlePress={() => void press(id, number)}
      />
    );
  });
};

/** From this length on words are written smaller, to stay beside their icon on a narrow phone. */
const longText = 15;

/** All buttons should be in sight, also in the last seconds of a timer. */
const isSmallest = ScreenDimension.ScreenHeight < 700;

const styles = StyleSheet.create({
  button: { marginTop: isSmallest ? 8 : 10, minHeight: isSmallest ? 44 : 52 },
  call: { minHeight: isSmallest ? 48 : 64, flexDirection: 'row', gap: 10 },
  number: { fontSize: FontSize.XXLarge },
  words: { fontSize: FontSize.XLarge },
  icon: { width: 22, height: 22 },
});
