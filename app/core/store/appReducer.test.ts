import { appReducer, hideToolbar, setShowToolbar, showToolbar } from './appReducer';

it('hides the tab bar where the switch says "show" with true', () => {
  const shown = appReducer(undefined, showToolbar());
  expect(shown.isHideToolbar).toBe(false);
  expect(appReducer(shown, setShowToolbar(true)).isHideToolbar).toBe(true);
  expect(appReducer(shown, hideToolbar()).isHideToolbar).toBe(true);
});
