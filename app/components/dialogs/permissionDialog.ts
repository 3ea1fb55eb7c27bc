import { attempt } from '../../core/utils/attempt';
import { localeStrings } from '../../localization/localeStrings';
import { deviceSettings } from '../../platform/device/deviceSettings';
import { automationText } from '../styles/testProperties';
import type { UIModalConfig } from './UIModalConfig';

interface Options {
  title: string;
  description: string;
  onClose: () => unknown;
}

/** The way to the settings, for a person who has forbidden the application what they want from it now. */
export const permissionDialog = ({ onClose, ...texts }: Options): UIModalConfig => {
  const openSettings = () => {
    onClose();
    void attempt('SETTINGS', deviceSettings.openApplicationSettings);
  };
  return {
    ...texts,
    isHorizontal: true,
    listButtons: [
      { text: localeStrings.cancel, autoText: automationText.cancel, onPressButton: () => void onClose() },
      {
        text: localeStrings.goToSettings,
        autoText: automationText.goToSettings,
        isDefault: true,
        onPressButton: openSettings,
      },
    ],
  };
};
