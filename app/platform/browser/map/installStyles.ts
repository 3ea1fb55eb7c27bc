const id = 'map-styles';

// The few rules of the library's own sheet that a map without its controls needs; the last one it looks for.
const rules = `
.maplibregl-map{overflow:hidden;position:relative;-webkit-tap-highlight-color:transparent}
.maplibregl-canvas{left:0;position:absolute;top:0}
.maplibregl-canvas-container.maplibregl-interactive{cursor:grab;user-select:none}
.maplibregl-canvas-container.maplibregl-touch-zoom-rotate{touch-action:pan-x pan-y}
.maplibregl-canvas-container.maplibregl-touch-drag-pan{touch-action:pinch-zoom}
.maplibregl-canvas-container.maplibregl-touch-zoom-rotate.maplibregl-touch-drag-pan{touch-action:none}
.maplibregl-marker{left:0;position:absolute;top:0;will-change:transform}
.maplibregl-ctrl-bottom-left{bottom:6px;left:8px;position:absolute;pointer-events:none;z-index:1}
.maplibregl-ctrl-scale{border:1px solid #5F5B52;border-top:0;color:#5F5B52;font:10px system-ui,sans-serif;padding:0 4px}
.maplibregl-canary{background-color:salmon}`;

export const installStyles = (): void => {
  if (document.getElementById(id)) return;
  const sheet = document.createElement('style');
  sheet.id = id;
  sheet.textContent = rules;
  document.head.append(sheet);
};
