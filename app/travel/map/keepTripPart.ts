import { showTempUIModal } from '../../components/dialogs/modalReducer';
import { permissionDialog } from '../../components/dialogs/permissionDialog';
import { hideModal, showModal } from '../../components/dialogs/showModal';
import { showToast } from '../../components/toast/toasts';
import type { AppThunk } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { localeStrings } from '../../localization/localeStrings';
import { clipboard } from '../../platform/device/clipboard';
import { deviceCalendar } from '../../platform/device/deviceCalendar';
import type { CalendarEntry } from '../../platform/device/deviceCalendar.types';

const id = 'calendarRefused';

const tellRefused = (): AppThunk => (dispatch) => {
  const { calendarDisabledTitle: title, calendarDisabledDescription: description } = localeStrings;
  const onClose = () => dispatch(hideModal(id));
  dispatch(showModal({ id, ...permissionDialog({ title, description, onClose }) }));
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
