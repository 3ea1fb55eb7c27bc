export interface Fonts {
  /** Makes the application's faces known. Text shows at once and takes its face when that arrives. */
  load(): void;
  /** The family of a face for a style, with what stands in for letters that the face lacks. */
  family(face: string): string;
}
