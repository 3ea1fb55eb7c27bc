import { openLink } from '../toast/openLink';
import { Text } from './Text';

/** Only pages: a text from outside must not start a call or another application. */
const open = (address: string): void => {
  if (/^https?:\/\//i.test(address)) openLink(address);
};

interface Props {
  address: string;
  children?: string;
  /** Stands within a text, and is as large. */
  isPart?: boolean;
  /** The automation id. */
  id?: string;
}

/** A link to a page, which opens outside of the application. */
export const WebLink = ({ address, children = address, isPart, id }: Props) => (
  <Text
    kind={isPart ? 'part' : 'link'}
    color={isPart ? 'primary' : undefined}
    id={id}
    style={underlined}
    onPress={() => open(address)}
  >
    {children}
  </Text>
);

const underlined = { textDecorationLine: 'underline' } as const;
