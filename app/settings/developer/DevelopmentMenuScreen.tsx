/*
 * Shows the menu in which testers choose the back end, switch features, set a download link and
 * open other screens. The back end's settings are read once from the phone by useStoredChoice,
 * which keeps a copy in its state and passes changes on to the storage. The features live in the
 * redux store instead, and their flags are written to the storage beside it. Until the settings
 * are read, only a loading sign is drawn.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '../../components/buttons/Button';
import { Toggle } from '../../components/buttons/Toggle';
import { Loading } from '../../components/screen/Loading';
import { PageHeader } from '../../components/screen/PageHeader';
import { Colors } from '../../components/styles/Colors';
import { Margin, Padding } from '../../components/styles/sizes';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import type { Environment } from '../../core/config/Environment';
import { navigationRef } from '../../core/navigation/dispatchNavigation';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { storedFlag } from '../../core/settings/readStoredJson';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { attempt } from '../../core/utils/attempt';
import { localeStrings } from '../../localization/localeStrings';
import {
  chooseEnvironment,
  readStoredChoice,
  savePreviousDays,
  saveStacks,
  type Stacks,
  type StoredChoice,
} from './changeEnvironment';
import { doors } from './doors';
import { DownloadLink } from './DownloadLink';
import { developerStyles, Environments, statusText } from './Environments';
import { featuresList } from './featuresList';

const Introduction = ({ id, title, text }: { id: string; title: string; text: string }) => (
  <>
    <Text kind="heading" id={`txtDevMenu${id}Title`} style={styles.centred}>
      {title}
    </Text>
    <Text kind="detail" id={`txtDevMenu${id}Text`} style={styles.centred}>
      {text}
    </Text>
  </>
);

/** One switch for each feature that testers may turn on or off. */
const Features = () => {
  const dispatch = useAppDispatch();
  // Takes the whole slice, because each row looks up its own flag by toggle.field.
  const features = useAppSelector((state) => state.featuresReducer);
  return (
    <View style={developerStyles.panel}>
      {featuresList().map(({ id, title, toggle }) => (
        <View key={id} style={developerStyles.row}>
          <Text id={`txtDevMenu${id}`} style={styles.title}>
            {localeStrings[title] + statusText(features[toggle.field])}
          </Text>
          <Toggle
            {...testProperties(`swtDevMenu${id}`, { label: localeStrings[title] })}
            isOn={features[toggle.field]}
            onToggle={(isOn) => {
              // The store comes first, so the switch moves at once and the write follows without
              // being awaited. If the write fails, the new value still holds in the store.
              dispatch(toggle(isOn));
              // The toggle is an action creator that also carries its field and its key. In the
              // tests the switch UseMockData sets useMockData in the store and writes 'true' under
              // USE_MOCK_DATA. A toggle without a key changes the store alone.
              const { storageKey } = toggle;
              if (storageKey) void attempt('DEVELOPER', () => storedFlag.write(storageKey, isOn));
            }}
          />
        </View>
      ))}
    </View>
  );
};

/**
 * Pairs the copy on screen with the storage. The environment and the stacks show up only after
 * they were stored, whereas the previous days show up while they are being typed.
 */
const useStoredChoice = () => {
  const [stored, setStored] = useState<StoredChoice>();
  // The empty list makes this run once, on mounting. The void matters, since React would take a
  // returned promise for a cleanup function.
  useEffect(() => void readStoredChoice().then(setStored), []);
  // Merges into the latest state instead of the stored value of this render, so a change that
  // arrives during a slow write isn't lost. Before the first read there is nothing to merge into,
  // and the state stays undefined.
  const change = (part: Partial<StoredChoice>): void =>
    setStored((before) => before && { ...before, ...part });
  return {
    stored,
    setEnv: async (env: Environment): Promise<void> => {
      // Hands over the whole stored choice along with the new environment. If the attempt fails,
      // env isn't changed and the mark stays on the former row.
      if (stored && (await attempt('DEVELOPER', () => chooseEnvironment(env, stored)))) change({ env });
    },
    setEnvName: async (stacks: Stacks): Promise<void> => {
      // The labels show the new stacks only if they could be saved.
      if (await attempt('DEVELOPER', () => saveStacks(stacks))) change(stacks);
    },
    setPreviousDays: (previousDays: string): void => {
      // Runs before the write, so the number beside the field follows each keystroke;
      // savePreviousDays settles what is actually kept.
      change({ previousDays });
      void attempt('DEVELOPER', () => savePreviousDays(previousDays));
    },
  };
};

/** The page of a portal opens the menu as the only screen. */
const leave = (): void => {
  // If the menu is the only screen there is nothing to go back to, and the person is led to the
  // login instead.
  if (navigationRef.canGoBack()) navigation.goBack();
  else navigation.resetRootToLogin();
};

/** For testers: the back end, and the features that are still under test. */
export const DevelopmentMenuScreen = () => {
  const { stored, setEnv, setEnvName, setPreviousDays } = useStoredChoice();
  // Has to stay below the hook, as React needs the same hooks in each render. From here on stored
  // is defined, and the stack fields can take their first values from it.
  if (!stored) return <Loading />;
  return (
    <View style={styles.page}>
      <PageHeader automationId="DevMenu" title={localeStrings.developerMenuTitle} onBack={leave} />
      <ScrollView contentContainerStyle={styles.content}>
        <Introduction
          id="Environment"
          title={localeStrings.developerMenuEnvironmentTitle}
          text={localeStrings.developerMenuEnvironmentText}
        />
        <Environments
          stored={stored}
          setEnv={(env) => void setEnv(env)}
          setEnvName={(stacks) => void setEnvName(stacks)}
          setPreviousDays={setPreviousDays}
        />
        <Introduction
          id="Features"
          title={localeStrings.developerMenuFeaturesTitle}
          text={localeStrings.developerMenuFeaturesText}
        />
        <Features />
        <DownloadLink />
        <Introduction
          id="Vyn"
          title={localeStrings.developerMenuVynTitle}
          text={localeStrings.developerMenuVynText}
        />
        <Button
          automationId="DevMenuVyn"
          text={localeStrings.developerMenuVynDevBtnTxt}
          handlePress={() => navigation.navigate(screenNames.InvitationCode)}
        />
        {doors.map(({ automationId, text, open }) => (
          <Button
            key={automationId}
            automationId={automationId}
            text={localeStrings[text]}
            handlePress={open}
          />
        ))}
      </ScrollView>
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  content: { padding: Padding.Medium, paddingBottom: Padding.XLarge },
  centred: { marginTop: Margin.Medium, textAlign: 'center' },
  title: { flex: 1 },
});
