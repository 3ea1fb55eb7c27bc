const id = 'map-styles';

// The few rules of the library's own sheet that this map needs; the last one it looks for. The names of those who
// made the map are there to be read: a tap on a link would leave the application. They stand clear of a panel's edge.
const rules = `
.maplibregl-map{overflow:hidden;position:relative;-webkit-tap-highlight-color:transparent}
.maplibregl-canvas{left:0;position:absolute;top:0}
.maplibregl-canvas-container.maplibregl-interactive{cursor:grab;user-select:none}
.maplibregl-canvas-container.maplibregl-touch-zoom-rotate{touch-action:pan-x pan-y}
.maplibregl-canvas-container.maplibregl-touch-drag-pan{touch-action:pinch-zoom}
.maplibregl-canvas-container.maplibregl-touch-zoom-rotate.maplibregl-touch-drag-pan{touch-action:none}
.maplibregl-marker{left:0;position:absolute;top:0;will-change:transform}
.maplibregl-ctrl-bottom-left,.maplibregl-ctrl-bottom-right{bottom:16px;color:#5F5B52;direction:ltr;font:10px system-ui,sans-serif;pointer-events:none;position:absolute;z-index:1}
.maplibregl-ctrl-bottom-left{left:8px}
.maplibregl-ctrl-bottom-right{right:8px}
.maplibregl-ctrl-scale{background:#ffffffa6;border:1px solid #5F5B52;border-top:0;padding:0 4px}
.maplibregl-ctrl-attrib{background:#ffffffa6;padding:0 4px}
.maplibregl-ctrl-attrib a{color:inherit;text-decoration:none}
.maplibregl-ctrl-attrib-button{display:none}
.maplibregl-canary{background-color:salmon}`;

export const installStyles = (): void => {
  if (document.getElementById(id)) return;
  const sheet = document.createElement('style');
  sheet.id = id;
  sheet.textContent = rules;
  document.head.append(sheet);
};
