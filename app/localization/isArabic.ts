/** Arabic is the one language that is laid out from right to left. */
export const isArabic = (locale?: string): boolean => locale?.startsWith('ar') ?? false;
