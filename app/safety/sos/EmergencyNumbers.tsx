import { Button } from '../../components/buttons/Button';
import { Colors } from '../../components/styles/Colors';
import { FontSize } from '../../components/text/FontFamily';
import { useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import type { SOSState } from '../state/sosReducer';
import type { EmergencyNumber, EmergencyNumberEntry } from '../types';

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
  const kind = name.toLowerCase();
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
 * The organisation's own number takes the place of the country's, unless the build shows both. Each group begins with
 * the alert alone, which a known position is enough for.
 */
export const listEmergencyButtons = (sos: SOSState, isSOSMultipleNumber: boolean): EmergencyButton[] => {
  const own = listOwnButtons(sos.customEmergencyNumber);
  const ofCountry = listCountryButtons(sos.emergencyList);
  const all = isSOSMultipleNumber ? [ofCountry, own] : [own.length > 0 ? own : ofCountry];
  const groups = all.filter((group) => group.length > 0);
  if (groups.length === 0 && sos.position) groups.push([]);
  const alertOnly = {
    id: 'SOSSendAlertOnly',
    text: sos.isSOSTaken ? localeStrings.SOSAlertSent : localeStrings.sendSOSAlertOnlyText,
    color: Colors.primary,
  };
  return groups.flatMap((group) => [alertOnly, ...group]);
};

interface Props {
  /** The one number that an organisation has for a panic. */
  panicNumber?: string;
  onPress: (number?: string) => void;
}

/**
 * One press for each time that the dialog opens: then they wait for what becomes of it, and the one that stands for
 * the alert shows that it is on its way.
 */
export const EmergencyNumbers = ({ panicNumber, onPress }: Props) => {
  const sos = useAppSelector((state) => state.sosReducer);
  const isSOSMultipleNumber = useAppSelector((state) => state.featuresReducer.isSOSMultipleNumber);
  const buttons = panicNumber
    ? listOwnButtons(panicNumber, 'SOSPanicNumber')
    : listEmergencyButtons(sos, isSOSMultipleNumber);
  const isPanic = useAppSelector((state) => state.panicAlertsRIReducer.isPanic);
  const isUnderWay = sos.isSOSSent && !(panicNumber ? isPanic : sos.isSOSTaken);
  return buttons.map(({ id, text, color, number }, index) => {
    const isBusy = isUnderWay && (!number || !!panicNumber);
    return (
      <Button
        key={index}
        automationId={id}
        text={text}
        isDisabled={sos.isSOSSent && !isBusy}
        isBusy={isBusy}
        buttonStyle={{ marginTop: 10, backgroundColor: color }}
        textStyle={number && { fontSize: FontSize.XLarge }}
        handlePress={() => onPress(number)}
      />
    );
  });
};
