import { showTempUIModal } from '../../components/dialogs/modalReducer';
import { hideModal, showModal } from '../../components/dialogs/showModal';
import { automationText } from '../../components/styles/testProperties';
import { showToast } from '../../components/toast/toasts';
import type { AppThunk } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { localeStrings } from '../../localization/localeStrings';
import { clipboard } from '../../platform/device/clipboard';
import { deviceCalendar } from '../../platform/device/deviceCalendar';
import type { CalendarEntry } from '../../platform/device/deviceCalendar.types';
import { deviceSettings } from '../../platform/device/deviceSettings';

const id = 'calendarRefused';

/** The way to the settings, for a person who has forbidden the calendar. */
const tellRefused = (): AppThunk => (dispatch) => {
  const close = () => dispatch(hideModal(id));
  const openSettings = () => {
    close();
    void attempt('TRAVEL: settings', deviceSettings.openApplicationSettings);
  };
  const { cancel, goToSettings } = localeStrings;
  dispatch(
    showModal({
      id,
      title: localeStrings.calendarDisabledTitle,
      description: localeStrings.calendarDisabledDescription,
      isHorizontal: true,
      listButtons: [
        { text: cancel, autoText: automationText.cancel, onPressButton: close },
        {
          text: goToSettings,
          autoText: automationText.goToSettings,
          isDefault: true,
          onPressButton: openSettings,
        },
      ],
    }),
  );
};

const tell =
  (title: string): AppThunk =>
  (dispatch) =>
    void dispatch(showTempUIModal({ title }));
const tellFailure = (): void => showToast('error', localeStrings.genericErrorMessage);

export const addToCalendar =
  (entry: CalendarEntry): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const answer = await deviceCalendar.addEntry(entry).catch(() => 'failed' as const);
    if (answer === 'saved') dispatch(tell(localeStrings.addToCalendar));
    else if (answer === 'refused') dispatch(tellRefused());
    else tellFailure();
  };

export const copyAddress =
  (address: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isCopied = await attempt('TRAVEL: copy', () => clipboard.setText(address));
    if (isCopied) dispatch(tell(localeStrings.copiedToClipBoard));
    else tellFailure();
  };
