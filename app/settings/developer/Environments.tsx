/*
 * Lets a tester choose the back end from a group of rows, name the stacks when Stack is chosen,
 * and set the number of previous days. What is in force comes in through stored, and changes go
 * out through three callbacks; local state holds only what is being entered. A row or a number of
 * days is reported at once, whereas the stacks wait for Save. The status words and the panel
 * styles are exported for the rest of the menu.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../components/buttons/Button';
import { Toggle } from '../../components/buttons/Toggle';
import { ChoiceRow } from '../../components/pickers/ChoiceRow';
import { Colors } from '../../components/styles/Colors';
import { Margin, Padding } from '../../components/styles/sizes';
import { Text } from '../../components/text/Text';
import { Environment } from '../../core/config/Environment';
import { localeStrings } from '../../localization/localeStrings';
import type { Stacks, StoredChoice } from './changeEnvironment';
import { DeveloperEntry } from './DeveloperEntry';

/**
 * The order here is the order of the rows. Each value serves as key, as label and as part of the
 * test ids, as in conDevMenuProdEU, so none may appear twice.
 */
const environmentList = [
  Environment.Dev,
  Environment.Prod,
  Environment.ProdEU,
  Environment.Beta,
  Environment.Stack,
  Environment.Integration,
  Environment.Dodiziru,
];

export const statusText = (isOn: boolean): string =>
  isOn ? localeStrings.toggleStatusON : localeStrings.toggleStatusOFF;

interface SslToggleProps {
  title: string;
  isSsl: boolean;
  setSsl: (isSsl: boolean) => void;
}

const SslToggle = ({ title, isSsl, setSsl }: SslToggleProps) => (
  <View style={developerStyles.row}>
    <Text>{`${title} ${statusText(isSsl)}`}</Text>
    <Toggle accessibilityLabel={title} isOn={isSsl} onToggle={setSsl} />
  </View>
);

interface EnvironmentStackProps {
  stored: Stacks;
  setEnvName: (stacks: Stacks) => void;
}

/** The names of the stacks count when they are saved. */
const EnvironmentStack = ({ stored, setEnvName }: EnvironmentStackProps) => {
  // The names start empty, because the saved ones stand in the labels above the fields.
  const [envName, setHalvern] = useState('');
  const [seEnvName, setSe] = useState('');
  // Unlike the names, the switches start from the saved flags. They are read on mounting only, and
  // leaving the Stack environment unmounts this part, so unsaved entries are gone on return.
  const [isSslHV, setSslHV] = useState(stored.isSslHV);
  const [isSslSE, setSslSE] = useState(stored.isSslSE);
  const save = () => {
    // All four values go out together. With box1 typed in the first field alone, the second name
    // is passed as an empty text and both flags as the switches show them.
    setEnvName({ envName, seEnvName, isSslHV, isSslSE });
    // The fields are emptied without waiting for the outcome; the labels show what was really
    // saved.
    setHalvern('');
    setSe('');
  };
  return (
    <>
      <Text kind="label" id="txtHalvernStack">{`Halvern-Stack : ${stored.envName}`}</Text>
      <DeveloperEntry
        id="HalvernStack"
        placeholder="Enter new Halvern-Stack Env Variable"
        value={envName}
        onChange={setHalvern}
      />
      <SslToggle title="SSL HV:" isSsl={isSslHV} setSsl={setSslHV} />
      <Text kind="label" id="txtSEStack">{`SE-Stack : ${stored.seEnvName}`}</Text>
      <DeveloperEntry
        id="SEStack"
        placeholder="Enter new SE-Stack Env Variable"
        value={seEnvName}
        onChange={setSe}
      />
      <SslToggle title="SSL SE:" isSsl={isSslSE} setSsl={setSslSE} />
      <Button automationId="Save" text="Save" handlePress={save} />
    </>
  );
};

interface Props {
  stored: StoredChoice;
  setEnv: (environment: Environment) => void;
  setEnvName: (stacks: Stacks) => void;
  /**
   * Gets the raw text, which may be empty or no number at all, so the receiver has to check it.
   */
  setPreviousDays: (text: string) => void;
}

/** Which back end the application talks to, and how far back it asks for events. */
export const Environments = ({ stored, setEnv, setEnvName, setPreviousDays }: Props) => {
  // The field starts empty, as the number in force stands in the label beside it.
  const [days, setDays] = useState('');
  const changeDays = (text: string) => {
    // Both calls are needed: the first keeps the text in the field, the second reports it. Typing
    // 14 digit by digit reports 1 and then 14.
    setDays(text);
    setPreviousDays(text);
  };
  return (
    <View style={developerStyles.panel}>
      <View role="radiogroup">
        {environmentList.map((name) => (
          <ChoiceRow
            key={name}
            id={`conDevMenu${name}`}
            markId={`btnDevMenu${name}`}
            isChosen={name === stored.env}
            onPress={() => setEnv(name)}
          >
            <Text id={`txtDevMenu${name}`}>{name}</Text>
          </ChoiceRow>
        ))}
      </View>
      {stored.env === Environment.Stack && <EnvironmentStack stored={stored} setEnvName={setEnvName} />}
      <View style={developerStyles.row}>
        <Text id="txtRIPreviousDays">{` RI Previous Days : ${stored.previousDays}`}</Text>
        <View style={styles.days}>
          <DeveloperEntry id="RIPreviousDays" value={days} onChange={changeDays} />
        </View>
      </View>
    </View>
  );
};

/**
 * Shared with the feature switches and the download link, so a change to panel or row shows there
 * too. It may stand below the components because they read it when they render, not when the
 * module loads.
 */
export const developerStyles = StyleSheet.create({
  panel: {
    marginTop: Margin.Medium,
    padding: Padding.Medium,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.dividerGray,
    backgroundColor: '#F5F5F5',
  },
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Margin.Small,
  },
});

const styles = StyleSheet.create({
  days: { width: 80 },
});
