/*
 * Checks which faces and slider sizes are chosen for each layout direction. The faces are picked
 * while `FontFamily` loads, so `read` sets the direction first and then requires both modules
 * anew.
 */
import { phone } from '../../../test/phone';

const read = (isRTL: boolean) => {
  phone.isRTL = isRTL;
  // Without this the second test would get the modules that the first one loaded, Arabic faces
  // included.
  jest.resetModules();
  return {
    faces: jest.requireActual<typeof import('../text/FontFamily')>('../text/FontFamily').RTLFontFamily,
    slider: jest.requireActual<typeof import('./SliderProperties')>('./SliderProperties').SliderProperties,
  };
};

it('writes Arabic in its own faces, and the slider smaller', () => {
  const { faces, slider } = read(true);
  // Light repeats Regular here, unlike in Lato.
  expect(faces).toEqual({
    Regular: 'NotoKufiArabic-Regular',
    Bold: 'NotoKufiArabic-Bold',
    Light: 'NotoKufiArabic-Regular',
  });
  expect(slider).toMatchObject({ titleFontSizeNormal: 22, titleFontSizeReduced: 15 });
});

it('writes every other language in Lato', () => {
  const { faces, slider } = read(false);
  expect(faces).toEqual({ Regular: 'Lato-Regular', Bold: 'Lato-Bold', Light: 'Lato-Light' });
  expect(slider).toMatchObject({
    titleFontSizeNormal: 24,
    titleFontSizeReduced: 20,
  });
});
