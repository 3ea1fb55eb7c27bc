// Runs in the measured page, before everything else there.
window.bench = {
  /** When the first frame with each of these was drawn. */
  shownMs: {},
  longestFrameMs: 0,
  frames: 0,

  watchFor(selectors) {
    const look = () => {
      // It would cost a long page more than a short one.
      if (window.bench.isWatching) return;
      for (const [name, selector] of Object.entries(selectors)) {
        if (name in window.bench.shownMs || !document.querySelector(selector)) continue;
        window.bench.shownMs[name] = 0;
        requestAnimationFrame(() => {
          window.bench.shownMs[name] = performance.now();
        });
      }
      requestAnimationFrame(look);
    };
    requestAnimationFrame(look);
  },

  watchFrames() {
    // A second watch would count every frame twice.
    if (window.bench.isWatching) return;
    window.bench.isWatching = true;
    let last = performance.now();
    const frame = (now) => {
      window.bench.longestFrameMs = Math.max(window.bench.longestFrameMs, now - last);
      last = now;
      window.bench.frames += 1;
      requestAnimationFrame(frame);
    };
    requestAnimationFrame(frame);
  },
};
