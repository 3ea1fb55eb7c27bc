import type { ComponentProps } from 'react';

import { Button } from '../../components/common/Button';
import { buttonStyles } from '../../components/common/buttonStyles';

type Props = Omit<ComponentProps<typeof Button>, 'buttonStyle' | 'textStyle'>;

/** The button that goes on; it looks as dead as it is. */
export const SignInButton = (props: Props) => (
  <Button {...props} buttonStyle={props.isDisabled ? buttonStyles.disableButtonStyle : undefined} />
);
