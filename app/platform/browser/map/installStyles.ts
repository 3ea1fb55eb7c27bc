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
.maplibregl-canary{background-color:salmon}`;

export const installStyles = (): void => {
  if (document.getElementById(id)) return;
  const sheet = document.createElement('style');
  sheet.id = id;
  sheet.textContent = rules;
  document.head.append(sheet);
};
