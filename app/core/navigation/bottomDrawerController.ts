interface DrawerHandlers {
  slideUp(): void;
  slideDown(): void;
}

let drawer: DrawerHandlers | undefined;

/** Opens and closes the one bottom drawer from anywhere; without a drawer nothing happens. */
export const bottomDrawerController = {
  setBottomDrawer: (handlers: DrawerHandlers): void => {
    drawer = handlers;
  },
  slideUp: (): void => drawer?.slideUp(),
  slideDown: (): void => drawer?.slideDown(),
};
