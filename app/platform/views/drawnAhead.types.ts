/** So far beyond its window a list draws its rows, in points. Without it, as far as the list finds right for a phone. */
export type DrawnAhead = number | undefined;
