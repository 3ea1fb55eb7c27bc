// Runs in the measured page, before everything else there.
window.bench = {
  firstScreenMs: 0,
  longestFrameMs: 0,

  /** Notes the moment after which the first frame with the element is drawn. */
  watchFor(selector) {
    const look = () => {
      if (!document.querySelector(selector)) return requestAnimationFrame(look);
      return requestAnimationFrame(() => {
        window.bench.firstScreenMs = performance.now();
      });
    };
    requestAnimationFrame(look);
  },

  watchFrames() {
    let last = performance.now();
    const frame = (now) => {
      window.bench.longestFrameMs = Math.max(window.bench.longestFrameMs, now - last);
      last = now;
      requestAnimationFrame(frame);
    };
    requestAnimationFrame(frame);
  },
};
