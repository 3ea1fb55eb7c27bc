import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../components/styles/Colors';
import { HtmlText } from '../../../components/text/HtmlText';
import { Text } from '../../../components/text/Text';
import { WebLink } from '../../../components/text/WebLink';
import { isRecord } from '../../../core/utils/readRecord';

/** Fields whose names don't read well by themselves. */
const labels: ReadonlyMap<string, string> = new Map([
  ['covid_risk_level', 'Covid Risk Level'],
  ['infections', 'Infection'],
  ['tracing_app', 'Tracing App'],
  ['need_app', 'Need App'],
  ['ios_urls', 'IOS Url'],
  ['entry_and_borders', 'Entry and Borders'],
  ['land_border_ban', 'Land Border Ban'],
]);

/** "areas_on_lockdown" is "Areas on lockdown". */
const makeSanitizedLabel = (key: string): string => {
  const label = labels.get(key);
  if (label) return label;
  const words = key.replaceAll('_', ' ');
  return words.charAt(0).toUpperCase() + words.slice(1);
};

const isEmpty = (value: unknown): boolean => {
  if (Array.isArray(value)) return value.every(isEmpty);
  if (isRecord(value)) return Object.values(value).every(isEmpty);
  return !value;
};

const addressesIn = (text: string): string[] | undefined => {
  const parts = text.split(/;\s+/).map((part) => part.trim());
  return parts.every((part) => /^https?:\/\/\S+$/i.test(part)) ? parts : undefined;
};

/** A text as what it is: HTML, one or more links, or plain. */
const Value = ({ value }: { value: unknown }) => {
  const text = String(value);
  if (/<\/?[a-z][^>]*>/i.test(text)) return <HtmlText html={text} />;
  const addresses = addressesIn(text);
  if (!addresses) return <Text>{text}</Text>;
  return addresses.map((address) => <WebLink key={address} address={address} />);
};

interface FieldProps {
  label: string;
  value: unknown;
  depth: number;
}

const Field = ({ label, value, depth }: FieldProps) => {
  if (isEmpty(value)) return null;
  const isNested = isRecord(value) || Array.isArray(value);
  return (
    <View style={styles.field}>
      {label !== 'text' && (
        <Text kind={depth === 0 ? 'strong' : 'label'} role={isNested ? 'heading' : undefined}>
          {makeSanitizedLabel(label)}
        </Text>
      )}
      <View style={isNested && styles.nested}>
        <Content value={value} depth={depth + 1} />
      </View>
    </View>
  );
};

interface ContentProps {
  value: unknown;
  depth?: number;
}

/** Numbers of the service, and what an entry shows in another way. */
const unlisted = new Set(['id', 'name', 'lat', 'lng']);

/** A city or region of a list stands under its name. */
const Entry = ({ value, depth = 0 }: ContentProps) => {
  if (!isRecord(value)) return <Content value={value} depth={depth} />;
  const { name, lat, lng } = value;
  return (
    <View style={styles.entry}>
      {!!name && (
        <Text kind="strong" role="heading">
          {String(name)}
        </Text>
      )}
      <Content value={value} depth={depth + 1} />
      {!!lat && !!lng && <Text kind="caption">{`Lat: ${String(lat)}, Lon: ${String(lng)}`}</Text>}
    </View>
  );
};

const Content = ({ value, depth = 0 }: ContentProps) => {
  if (value === true) return null;
  if (Array.isArray(value))
    return value.map((item, index) => <Entry key={index} value={item} depth={depth} />);
  if (!isRecord(value)) return <Value value={value} />;
  return Object.entries(value)
    .filter(([key]) => !unlisted.has(key))
    .map(([key, item]) => <Field key={key} label={key} value={item} depth={depth} />);
};

interface Props {
  /** Stands above it. Without any content there is no heading either. */
  title: string;
  /** A text, a list, or a record of them, however deep. */
  source: unknown;
}

/** A piece of a report, field by field, as the service has ordered it. What it leaves open isn't mentioned. */
export const ReportRecord = ({ title, source }: Props) => {
  if (isEmpty(source)) return null;
  return (
    <View style={styles.record}>
      <Text kind="heading" isInCapitals>
        {title}
      </Text>
      <Content value={source} />
    </View>
  );
};

const styles = StyleSheet.create({
  record: { gap: 8 },
  field: { gap: 4 },
  nested: { gap: 4, paddingStart: 12, borderStartWidth: 2, borderStartColor: Colors.dividerGray },
  entry: { gap: 8, paddingVertical: 8, borderTopWidth: 1, borderTopColor: Colors.dividerGray },
});
