/*
 * Puts the phone's banner, and without a panel beside it also the note and drawer, into a layer of
 * its own at the end of the body.
 */
import { useEffect, useState, useSyncExternalStore } from 'react';
import { createPortal } from 'react-dom';

import { Banner } from './Banner';
import { Drawer } from './Drawer';
import { EventNote } from './EventNote';
import { hasPanelBeside } from './phoneWindow';

const makeLayer = (): HTMLElement => {
  const layer = document.createElement('div');
  // Above the application's modals, which lie beside its root in the page.
  layer.style.cssText = 'position:fixed;inset:0;z-index:10000;pointer-events:none;direction:ltr';
  return layer;
};

/**
 * Listens to the parent because a frame of fixed size gets no resize of its own; in an unframed
 * page the parent is the window itself.
 */
const onResize = (listener: () => void): (() => void) => {
  window.parent.addEventListener('resize', listener);
  return () => window.parent.removeEventListener('resize', listener);
};

/** What the phone itself draws above every application. */
export const PhoneOverlay = () => {
  // Passed as a function, `makeLayer` runs for the first render only, so the portal keeps its
  // element.
  const [layer] = useState(makeLayer);
  const isPanelBeside = useSyncExternalStore(onResize, hasPanelBeside);
  useEffect(() => {
    document.body.append(layer);
    return () => layer.remove();
  }, [layer]);
  return createPortal(
    <>
      {!isPanelBeside && <EventNote />}
      {!isPanelBeside && <Drawer />}
      <Banner />
    </>,
    layer,
  );
};
