/*
 * Shows the download link now in force and lets a tester replace it. The typed text stays in local
 * state until Save is pressed; then it goes to the store for this run of the app and to the
 * storage for later ones.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { Button } from '../../components/buttons/Button';
import { Text } from '../../components/text/Text';
import { StorageKeys } from '../../core/config/StorageKeys';
import { setDownloadLinkOption } from '../../core/store/featuresReducer';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { attempt } from '../../core/utils/attempt';
import { keyValueStorage } from '../../platform/storage/keyValueStorage';
import { DeveloperEntry } from './DeveloperEntry';
import { developerStyles } from './Environments';

/** A made-up address for testers, from which files are to come. */
export const DownloadLink = () => {
  const dispatch = useAppDispatch();
  // A missing link becomes an empty text, which hides the label and still gives the field a string
  // to start with.
  const link = useAppSelector((state) => state.featuresReducer.downloadFileLink) ?? '';
  // The link is taken over on the first render only; a later change in the store shows in the
  // label, not in the field.
  const [typed, setTyped] = useState(link);
  const save = () => {
    // The text is saved as it stands, so saving an empty field clears the link and the label
    // disappears.
    dispatch(setDownloadLinkOption(typed));
    // Not awaited: the label follows the store and doesn't depend on the write.
    void attempt('DEVELOPER', () => keyValueStorage.set(StorageKeys.MOCK_DOWNLOAD_LINK, typed));
  };
  return (
    <View style={developerStyles.panel}>
      {link !== '' && (
        <Text kind="label" id="txtDownloadLinkTitle">
          {link}
        </Text>
      )}
      <DeveloperEntry
        id="DownloadLink"
        placeholder="Mock link for downloading file"
        value={typed}
        onChange={setTyped}
      />
      <Button automationId="SaveDownloadLink" text="Save" handlePress={save} />
    </View>
  );
};
