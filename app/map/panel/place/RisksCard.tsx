import { StyleSheet, View } from 'react-native';

import { Touchable } from '../../../components/buttons/Touchable';
import { ListCard } from '../../../components/cards/ListCard';
import { panelCardFrame } from '../../../components/cards/PanelCard';
import { Colors } from '../../../components/styles/Colors';
import { SVGImageAssets } from '../../../components/styles/SVGImageAssets';
import { testProperties } from '../../../components/styles/testProperties';
import { HtmlText } from '../../../components/text/HtmlText';
import { Text } from '../../../components/text/Text';
import { PlaceTypes } from '../../../core/places/PlaceTypes';
import { useAppDispatch, useAppSelector } from '../../../core/store/useAppSelector';
import { localeStrings } from '../../../localization/localeStrings';
import { LocalPicture } from '../../../platform/views/LocalPicture';
import { addCityRisksData } from '../../../risk-intelligence/shared/riskLineReducer';
import type { RiskRow } from '../../../risk-intelligence/types';
import { retrievePlaceType } from '../../search/placesOfInterestStorage';
import { handlerRiskData, handlerRiskDetails } from '../weatherReducer';
import { ReportSheet } from './ReportSheet';
import { RiskPill } from './RiskPill';
import { getSections, listCityRisks, listCountryRisks } from './riskRows';
import { countryRiskSeverityColors, RiskCategoryTexts, RiskIcons } from './riskTables';

const nameOf = ({ category = '' }: Partial<RiskRow>): string => RiskCategoryTexts[category]?.() ?? category;

interface RowProps {
  risk: RiskRow;
  index: number;
  onPress: (risk: RiskRow) => void;
}

const RiskListRow = ({ risk, index, onPress }: RowProps) => {
  const { category, risk_level: level } = risk;
  const icon = RiskIcons[category]?.();
  const id = `CountryRisks${index}`;
  const color = countryRiskSeverityColors[level?.toLowerCase() ?? ''];
  return (
    <Touchable
      {...testProperties(`con${id}`, true)}
      role="button"
      style={styles.row}
      onPress={() => onPress(risk)}
    >
      <View {...testProperties(`img${id}`)} aria-hidden style={styles.icon}>
        {icon && <LocalPicture source={icon} style={styles.picture} />}
      </View>
      <Text kind="label" id={`txt${id}`} numberOfLines={2} style={styles.name}>
        {nameOf(risk)}
      </Text>
      {color && <RiskPill level={level} color={color} id={`${id}Level`} />}
      <SVGImageAssets.Chevron {...testProperties(`img${id}Chevron`)} />
    </Touchable>
  );
};

/** What the report says about the row that was opened. */
const RiskDetails = ({ isCity }: { isCity: boolean }) => {
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector((state) => state.weatherReducer.showRiskDetails);
  const countryRisk = useAppSelector((state) => state.weatherReducer.riskData);
  const { cityRisksData, countryReport } = useAppSelector((state) => state.riskLineReducer);
  const risk = isCity ? cityRisksData : countryRisk;
  if (!('category' in risk) || !risk.category) return null;
  return (
    <ReportSheet
      isOpen={isOpen}
      title={nameOf(risk)}
      id="RiskDetails"
      onClose={() => dispatch(handlerRiskDetails())}
    >
      {getSections(risk as RiskRow, countryReport).map(({ title, text }, index) => (
        <View key={index} style={styles.section}>
          {!!title && (
            <Text kind="strong" role="heading">
              {title}
            </Text>
          )}
          {!!text && <HtmlText html={text} />}
        </View>
      ))}
    </ReportSheet>
  );
};

/** The kinds of danger in the selected country or city, each with its level and what to know about it. */
export const RisksCard = () => {
  const dispatch = useAppDispatch();
  const { selectedCountry, countryReport, cityReport } = useAppSelector((state) => state.riskLineReducer);
  const isCity = !!selectedCountry && retrievePlaceType(selectedCountry) !== PlaceTypes.Country;
  const risks = isCity ? listCityRisks(cityReport) : listCountryRisks(countryReport ?? []);
  const open = (risk: RiskRow) => {
    dispatch(isCity ? addCityRisksData(risk) : handlerRiskData(risk));
    dispatch(handlerRiskDetails(true));
  };
  if (risks.length === 0) return null;
  return (
    <View style={styles.frame}>
      <ListCard id="conCountryRisksCard" title={localeStrings.countryRisksHeaderTitle} ids={ids}>
        {risks.map((risk, index) => (
          <RiskListRow key={`${risk.category} ${index}`} risk={risk} index={index} onPress={open} />
        ))}
      </ListCard>
      <RiskDetails isCity={isCity} />
    </View>
  );
};

const ids = ['conCountryRisksHeading', '', 'txtCountryRisksHeading', 'conCountryRisksList'] as const;

const styles = StyleSheet.create({
  frame: panelCardFrame,
  row: { minHeight: 60, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  icon: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 2,
    backgroundColor: Colors.primary,
  },
  picture: { width: 18, height: 18 },
  name: { flex: 1, minWidth: 0 },
  section: { gap: 8 },
});
