/*
 * Shows the text of an alert as one text block with nested pieces: the message is split in two,
 * the first line is parsed into parts that may carry a mark, and the rest follows a line break
 * just as it is.
 */
import { Text } from 'react-native';

import { testProperties } from '../../components/styles/testProperties';
import { GotoDialer } from '../../core/utils/GotoDialer';
import { alertDetailStyle as styles } from '../styles/alertDetailStyle';
import { parseRecordedText, type TextPart } from './parseRecordedText';
import { splitMessageText } from './splitMessageText';

const MarkedText = ({ text, mark }: TextPart) => {
  if (mark === 'phone')
    return (
      <Text role="link" style={styles.phoneNumber} onPress={() => GotoDialer(text)}>
        {text}
      </Text>
    );
  // A part without a mark gets undefined as its style and so looks like the text around it; a mark
  // other than 'phone' gets the identifier style.
  return <Text style={mark && styles.identifier}>{text}</Text>;
};

interface Props {
  message?: string;
}

/** The text of an alert. A press on a phone number in its first line dials that number. */
export const AlertMessage = ({ message = '' }: Props) => {
  const { firstLine, rest } = splitMessageText(message);
  return (
    <Text {...testProperties('txtDescription')} style={styles.message}>
      {parseRecordedText(firstLine).map((part, index) => (
        <MarkedText key={index} {...part} />
      ))}
      {'\n'}
      {rest}
    </Text>
  );
};
