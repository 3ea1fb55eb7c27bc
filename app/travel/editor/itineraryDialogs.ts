import type { UIModalConfig } from '../../components/dialogs/UIModalConfig';
import { localeStrings } from '../../localization/localeStrings';

const button = (text: string, onPressButton: () => void) => ({ text, autoText: text, onPressButton });

/** Asks before a part of a trip, or all of it, is deleted. */
export const deleteItineraryDialog = (onDelete: () => void, onCancel: () => void): UIModalConfig => ({
  title: localeStrings.deleteItinerary,
  description: localeStrings.itineraryDeletionMessage,
  isHorizontal: true,
  listButtons: [
    button(localeStrings.cancel, onCancel),
    { ...button(localeStrings.deleteAlertButtonText, onDelete), isDefault: true, isDestructive: true },
  ],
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
