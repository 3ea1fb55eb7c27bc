import { hideModal } from '../../components/dialogs/hideModal';
import { showModal } from '../../components/dialogs/showModal';
import { currentStore } from '../../core/store/currentStore';
import { localeStrings } from '../../localization/localeStrings';

/** Says that a weather event is over. */
export const expiredEvent = (): void => {
  const close = () => currentStore.dispatch(hideModal());
  currentStore.dispatch(
    showModal({
      title: localeStrings.unavailableWeatherEventTitle,
      description: localeStrings.unavailableEventSubtitle,
      listButtons: [{ text: localeStrings.okText, isDefault: true, onPressButton: close }],
    }),
  );
};
