import { DismissibleAlertDialog } from '../../components/dialogs/DismissibleAlertDialog';
import { OfflineBanner } from '../../components/dialogs/OfflineBanner';
import { TempPopup } from '../../components/dialogs/TempPopup';
import { LazyScreen } from '../navigation/LazyScreen';
import { drawer } from '../navigation/tabShell';
import { useAppSelector } from '../store/useAppSelector';

/** What lies above every screen, lowest first. */
export const Overlays = ({ hasSOSBanner }: { hasSOSBanner: boolean }) => {
  const modal = useAppSelector((state) => state.modalReducer);
  const isLoggedIn = useAppSelector((state) => state.loginReducer.isLoggedIn === true);
  return (
    <>
      {modal.shouldUIModalBeShown ? <DismissibleAlertDialog {...modal.uiModalConfig} /> : null}
      {isLoggedIn ? <LazyScreen entry={drawer} placeholder={null} /> : null}
      <OfflineBanner sosTimer={hasSOSBanner} />
      {modal.shouldTempModalBeShown ? <TempPopup /> : null}
    </>
  );
};
