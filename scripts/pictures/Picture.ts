export interface Picture {
  /** Where the file goes, without its ending. */
  file: string;
  /** The natural size on the screen. */
  width: number;
  height: number;
  /** What is inside the svg element. */
  drawing: string;
  /** How many pixels a point has; a file is written for each. */
  densities: readonly number[];
}

export const everyDensity = [1, 2, 3] as const;
