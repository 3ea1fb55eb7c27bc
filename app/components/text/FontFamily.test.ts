/*
 * Compares the faces that `FontFamily` picks while it loads, once for each layout direction.
 */
import { phone } from '../../../test/phone';

const readFaces = (isRTL: boolean) => {
  phone.isRTL = isRTL;
  // The module is cached otherwise, and the second call would see Arabic faces again.
  jest.resetModules();
  return jest.requireActual<typeof import('./FontFamily')>('./FontFamily').RTLFontFamily;
};

it('writes Arabic in its own faces, and every other language in Lato', () => {
  expect(readFaces(true)).toEqual({
    Regular: 'NotoKufiArabic-Regular',
    Bold: 'NotoKufiArabic-Bold',
    Light: 'NotoKufiArabic-Regular',
  });
  expect(readFaces(false)).toEqual({ Regular: 'Lato-Regular', Bold: 'Lato-Bold', Light: 'Lato-Light' });
});
