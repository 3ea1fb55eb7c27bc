import { DismissibleAlertDialog } from '../../components/dialogs/DismissibleAlertDialog';
import { OfflineBanner } from '../../components/dialogs/OfflineBanner';
import { TempPopup } from '../../components/dialogs/TempPopup';
import { BottomDrawer } from '../navigation/drawer/BottomDrawer';
import { useAppSelector } from '../store/useAppSelector';

/** What lies above every screen, lowest first. */
export const Overlays = ({ hasSOSBanner }: { hasSOSBanner: boolean }) => {
  const modal = useAppSelector((state) => state.modalReducer);
  return (
    <>
      {modal.shouldUIModalBeShown ? <DismissibleAlertDialog {...modal.uiModalConfig} /> : null}
      <BottomDrawer />
      <OfflineBanner sosTimer={hasSOSBanner} />
      {modal.shouldTempModalBeShown ? <TempPopup /> : null}
    </>
  );
};
