import type { PropsWithChildren } from 'react';

/** Around the application in the browser; a real phone needs none. */
export const SimulatedPhone = ({ children }: PropsWithChildren) => <>{children}</>;
