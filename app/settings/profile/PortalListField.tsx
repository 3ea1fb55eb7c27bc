import { CustomLabeledDropdown, type DropdownProps } from '../../components/forms/CustomLabeledDropdown';
import { useLoaded } from '../../core/known/useLoaded';
import type { AppThunk } from '../../core/store/types';
import { useAppDispatch } from '../../core/store/useAppSelector';

interface Props<Entry extends object> extends DropdownProps<Entry> {
  dataSource: readonly Entry[];
  load: () => AppThunk<Promise<boolean>>;
}

const searchStates = { unasked: 'running', running: 'running', failed: 'failed', done: 'answered' } as const;

/** One entry of a list that the portal has. What didn't come with the form is asked for again here. */
export const PortalListField = <Entry extends object>({ load, ...props }: Props<Entry>) => {
  const dispatch = useAppDispatch();
  const isMissing = props.dataSource.length === 0;
  const list = useLoaded(async () => !isMissing || (await dispatch(load())) || undefined);
  const remoteSearch = { state: searchStates[list.load], shortest: 0, onRetry: list.loadAgain };
  return <CustomLabeledDropdown<Entry> {...props} remoteSearch={isMissing ? remoteSearch : undefined} />;
};
