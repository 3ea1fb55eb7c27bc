/*
 * Connects each `Portal` with the host that draws its content.
 */
import { createContext, type ReactNode } from 'react';

export interface PortalRegistry {
  show(id: string, content: ReactNode): void;
  hide(id: string): void;
}

export const PortalContext = createContext<PortalRegistry | undefined>(undefined);
