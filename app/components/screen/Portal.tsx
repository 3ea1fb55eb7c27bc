import { createContext, Fragment, type ReactNode, use, useEffect, useId, useMemo, useState } from 'react';

interface PortalRegistry {
  show(id: string, content: ReactNode): void;
  hide(id: string): void;
}

const PortalContext = createContext<PortalRegistry | undefined>(undefined);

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

type Layers = ReadonlyMap<string, ReactNode>;

const without = (layers: Layers, id: string): Layers => {
  const rest = new Map(layers);
  rest.delete(id);
  return rest;
};

interface PortalHostProps {
  children: ReactNode;
}

/** Draws, above its children and in the order of their mounting, what any `Portal` below it holds. */
export const PortalHost = ({ children }: PortalHostProps) => {
  const [layers, setLayers] = useState<Layers>(new Map());
  const registry = useMemo<PortalRegistry>(
    () => ({
      show: (id, content) => setLayers((current) => new Map(current).set(id, content)),
      hide: (id) => setLayers((current) => without(current, id)),
    }),
    [],
  );
  return (
    <PortalContext.Provider value={registry}>
      {children}
      {[...layers].map(([id, content]) => (
        <Fragment key={id}>{content}</Fragment>
      ))}
    </PortalContext.Provider>
  );
};
