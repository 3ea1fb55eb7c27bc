import { hideModal, showModal } from '../../components/dialogs/showModal';
import type { navigation as controller } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { currentStore } from '../../core/store/currentStore';
import type { AppDispatch, AppThunk } from '../../core/store/types';
import { dayjs } from '../../core/utils/dayjs';
import type { ServiceTime } from '../../core/utils/shownTimes';
import { localeStrings } from '../../localization/localeStrings';
import { PushAlertType } from './PushAlertType';

type Navigation = Pick<typeof controller, 'navigate'>;

interface Options {
  dispatch: AppDispatch;
  navigation: Navigation;
  /** Without one an event doesn't expire. */
  date?: ServiceTime | null;
  type?: string;
  /** Tells the person that a weather event is over. */
  callback?: () => void;
}

const showUnavailableEvent =
  (navigation: Navigation): AppThunk =>
  (dispatch) => {
    const leave = () => {
      dispatch(hideModal());
      navigation.navigate(screenNames.ArdenixMap);
    };
    dispatch(
      showModal({
        title: localeStrings.unavailableEventTitle,
        description: localeStrings.unavailableEventSubtitle,
        listButtons: [{ text: localeStrings.okText, isDefault: true, onPressButton: leave }],
      }),
    );
  };

/** Whether an event is over; says so to the person where its kind asks for it. */
export const checkIsNotificationExpired = ({
  dispatch,
  navigation,
  date,
  type,
  callback,
}: Options): boolean => {
  if (!date || !dayjs().isAfter(dayjs.utc(date))) return false;
  if (type === PushAlertType.ArdenixGeneral) dispatch(showUnavailableEvent(navigation));
  if (type === PushAlertType.WeatherGeneral) callback?.();
  return true;
};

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
