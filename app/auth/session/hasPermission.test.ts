import { FeatureType } from '../../core/config/FeatureType';
import { hasPermission } from './hasPermission';

it('grants the features of a profile', () => {
  const granted = Object.entries(FeatureType)
    .filter(([, bit]) => hasPermission({ features: 100 }, bit))
    .map(([name]) => name);
  expect(granted).toEqual(['Reports', 'SOS', 'EventFeed']);
  expect(hasPermission({ features: null }, FeatureType.SOS)).toBe(false);
});
