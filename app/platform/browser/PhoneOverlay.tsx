import { useEffect, useState } from 'react';
import { createPortal } from 'react-dom';

import { Banner } from './Banner';
import { Drawer } from './Drawer';
import { EventNote } from './EventNote';
import { isFramed } from './phoneWindow';

const makeLayer = (): HTMLElement => {
  const layer = document.createElement('div');
  // Above the application's modals, which lie beside its root in the page.
  layer.style.cssText = 'position:fixed;inset:0;z-index:10000;pointer-events:none;direction:ltr';
  return layer;
};

/** What the phone itself draws above every application. */
export const PhoneOverlay = () => {
  const [layer] = useState(makeLayer);
  useEffect(() => {
    document.body.append(layer);
    return () => layer.remove();
  }, [layer]);
  return createPortal(
    <>
      {!isFramed && <EventNote />}
      {!isFramed && <Drawer />}
      <Banner />
    </>,
    layer,
  );
};
