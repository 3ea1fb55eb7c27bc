import { type ReactNode, use, useEffect, useId } from 'react';

import { PortalContext } from './PortalContext';

interface Props {
  children: ReactNode;
}

/** Draws its children above every screen; in place where there is no host. */
export const Portal = ({ children }: Props) => {
  const id = useId();
  const host = use(PortalContext);
  useEffect(() => host?.show(id, children), [host, id, children]);
  useEffect(() => () => host?.hide(id), [host, id]);
  return host ? null : children;
};
