import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { useAppSelector } from '../../core/store/useAppSelector';
import { callNativeDailerVyn } from '../../core/utils/GotoDialer';
import { localeStrings } from '../../localization/localeStrings';
import { ActionButton, ActionCard } from './ActionCard';

/** A traveller's line to the assistance of their organisation. */
export const CallSupportCard = () => {
  const supportNumber = useAppSelector((state) => state.vynReducer.supportNumber);
  return (
    <ActionCard>
      <ActionButton
        isAlone
        ids={ids}
        icon={SVGImageAssets.PhoneCallIcon}
        text={localeStrings.callSupport}
        onPress={() => callNativeDailerVyn(supportNumber)}
      />
    </ActionCard>
  );
};

const ids = ['CallSupport', 'CallSupport', 'CallSupport'] as const;
