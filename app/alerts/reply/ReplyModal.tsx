import { useSingleRun } from '../../components/common/useSingleRun';
import { useAppDispatch } from '../../core/store/useAppDispatch';
import { useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import type { AlertDetailRecord, AlertResponseOption } from '../types';
import { handleSelect } from './handleSelect';
import { leaveReply } from './leaveReply';
import { ReplyDialog } from './ReplyDialog';
import { ResponseList } from './ResponseList';

interface Props {
  alert: AlertDetailRecord;
}

/** The answers of an alert to choose from. */
export const ReplyModal = ({ alert }: Props) => {
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector((state) => state.alertDetailReducer.isResponseModalVisible);
  const [pick] = useSingleRun((option: AlertResponseOption) => dispatch(handleSelect(option)));
  const leave = () => dispatch(leaveReply());
  return (
    <ReplyDialog
      name="AlertResponse"
      isOpen={isOpen}
      title={localeStrings.replyModalTitleText}
      question={alert.isCheckInRequest ? localeStrings.areYouSafeText : undefined}
      onPressBeside={leave}
      onCancel={leave}
    >
      <ResponseList automationId="AlertResponse" options={alert.options ?? []} onSelected={pick} />
    </ReplyDialog>
  );
};
