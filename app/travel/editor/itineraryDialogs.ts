import type { UIModalConfig } from '../../components/dialogs/UIModalConfig';
import { localeStrings } from '../../localization/localeStrings';

const button = (text: string, onPressButton: () => void) => ({ text, autoText: text, onPressButton });

/** Asks before a part of a trip is deleted, by its name. */
export const deletePartDialog = (
  name: string,
  onDelete: () => void,
  onCancel: () => void,
): UIModalConfig => ({
  title: name,
  isHorizontal: true,
  listButtons: [
    button(localeStrings.cancel, onCancel),
    { ...button(localeStrings.deleteAlertButtonText, onDelete), isDefault: true, isDestructive: true },
  ],
});

/** Asks before a whole trip is deleted. */
export const deleteItineraryDialog = (onDelete: () => void, onCancel: () => void): UIModalConfig => ({
  ...deletePartDialog(localeStrings.deleteItinerary, onDelete, onCancel),
  description: localeStrings.itineraryDeletionMessage,
});

export const discardItineraryDialog = (onDiscard: () => void, onCancel: () => void): UIModalConfig => ({
  title: localeStrings.discardItinerary,
  description: localeStrings.discardItineraryMessage,
  isHorizontal: true,
  listButtons: [
    button(localeStrings.cancel, onCancel),
    { ...button(localeStrings.discardText, onDiscard), isDefault: true, isDestructive: true },
  ],
});

export const emptyItineraryDialog = (onClose: () => void): UIModalConfig => ({
  title: localeStrings.emptyItineraryTitle,
  description: localeStrings.emptyItineraryText,
  listButtons: [button(localeStrings.okText, onClose)],
});
