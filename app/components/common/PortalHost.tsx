import { Fragment, type ReactNode, useMemo, useState } from 'react';

import { PortalContext, type PortalRegistry } from './PortalContext';

type Layers = ReadonlyMap<string, ReactNode>;

/**
 * Copies before deleting, because React skips the update if it gets the same map back.
 */
const without = (layers: Layers, id: string): Layers => {
  const rest = new Map(layers);
  rest.delete(id);
  return rest;
};

interface Props {
  children: ReactNode;
}

/** Draws, above its children and in the order of their mounting, what any `Portal` below it holds. */
export const PortalHost = ({ children }: Props) => {
  const [layers, setLayers] = useState<Layers>(new Map());
  // Must stay the same object: the effects of `Portal` depend on it, and a new one on each render
  // would make them hide and show again without end.
  const registry = useMemo<PortalRegistry>(
    () => ({
      // Setting an id that is already there keeps its place, so changed content doesn't move above
      // later layers.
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
