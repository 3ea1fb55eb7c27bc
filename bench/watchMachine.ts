const everyMs = 1000;
/** Above it, others share the processor. Their load stands in no list of processes here. */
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
    return `This machine isn't quiet: the same work took ${change}. A goal that is missed by little may be met on another one.`;
  };
};
