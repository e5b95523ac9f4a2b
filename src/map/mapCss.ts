/**
 * The few rules that the browser's map needs to stand right. Its own style sheet is mostly for buttons that we don't
 * use, and the bundler would make every page wait for it.
 */
const rules = `
.maplibregl-map { overflow: hidden; -webkit-tap-highlight-color: transparent; -webkit-touch-callout: none; }
.maplibregl-canvas { position: absolute; left: 0; top: 0; }
.maplibregl-canvas-container.maplibregl-touch-zoom-rotate, .maplibregl-touch-zoom-rotate .maplibregl-canvas { touch-action: none; }
.maplibregl-marker { position: absolute; top: 0; left: 0; will-change: transform; -webkit-user-select: none; user-select: none; }
`;

export function addMapCss(): void {
  if (globalThis.document && !document.getElementById('map-css'))
    document.head.append(Object.assign(document.createElement('style'), { id: 'map-css', textContent: rules }));
}
