import { useRef } from 'react';

import { authorizationManager } from '../../core/network/authorizationManager';
import { attempt } from '../../core/utils/attempt';
import { downloadAttachment, handleFileDownload, handleVaultelFile, protectedFileOf } from './portalFiles';
import { portalOf } from './portalPages';

/** The files that a portal's pages offer: a web view can't keep them, so the application fetches them. */
export const usePortalFiles = (address: string) => {
  const page = useRef(address);
  const isBusy = useRef(false);
  /** One at a time: a page may say more than once that its button was pressed. */
  const download = (work: () => Promise<void>): void => {
    if (isBusy.current || !authorizationManager.jwtToken) return;
    isBusy.current = true;
    void attempt('CONSOLE', work).then(() => (isBusy.current = false));
  };
  return {
    onPage: (url: string): void => void (page.current = url),
    onShownFile: (): void => {
      const id = protectedFileOf(page.current);
      if (id) download(() => handleVaultelFile(id));
    },
    onAttachment: (name: unknown, id: unknown): void =>
      download(() => downloadAttachment(String(name), String(id))),
    onReport: (url: string): void => {
      if (portalOf(url) === 'console') download(() => handleFileDownload(url));
    },
  };
};
