const everyMs = 1000;
/** Above it, results of two runs can differ as much: others may share the processor, unseen from here. */
const steadySpread = 1.35;

const rows = Array.from({ length: 1000 }, (_, index) => ({ id: `a${index}`, text: `Alert ${index}` }));

const timeWork = (): number => {
  const start = performance.now();
  for (let count = 0; count < 4; count += 1) JSON.parse(JSON.stringify(rows));
  return performance.now() - start;
};

/** Does the same small work every second. Returns how its time has changed since, where that puts the results in doubt. */
export const watchMachine = (): (() => string | undefined) => {
  const times: number[] = [];
  const watch = setInterval(() => times.push(Math.min(timeWork(), timeWork(), timeWork())), everyMs);
  return () => {
    clearInterval(watch);
    times.sort((a, b) => a - b);
    const [quick = 0, slow = 0] = [0.1, 0.9].map((part) => times[Math.floor(times.length * part)]);
    if (slow <= quick * steadySpread) return undefined;
    const change = `${quick.toFixed(1)} to ${slow.toFixed(1)} ms`;
    return `Meanwhile the same small work took ${change}: a goal that is met or missed by little says nothing here.`;
  };
};
