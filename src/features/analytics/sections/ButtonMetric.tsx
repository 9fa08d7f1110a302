import { useIntl } from 'react-intl';
import { Text, View } from 'react-native';
import { formatToday } from '@/data/dates/dateFormats';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { capitalize } from '@/data/texts/texts';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { CardViewAndroid } from '@/ui/sections/CardViewAndroid';
import { SectionLoadStatus } from '@/ui/sections/SectionLoadStatus';
import { ShrinkToFitLine } from '@/ui/text/ShrinkToFitLine';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import { scaleByFontScale } from '@/ui/theme/scaleByFontScale';
import { useOverviewStatistics } from '../api/useStatistics';
import { formatValueAndUnit } from '../rules/formatValueAndUnit';
import { type AreaMetric, areaTitles } from '../rules/metrics';

/** Card with the most important values of an area. Opens the area's page. */
export function ButtonMetric({ metric: { area, values, time } }: { metric: AreaMetric }) {
  const intl = useIntl();
  const styles = useStyles();
  const { id: organizationId, currencyCode } = useOrganizationContext().organization;
  const overview = useOverviewStatistics(area);
  const valuesHeight = FIGURES_MARGIN_TOP + scaleByFontScale(fontMaterialStyles.textAppearanceHeadlineLarge.lineHeight);
  const response = overview.response as (Partial<Record<string, number | null>> & { period?: string }) | undefined;
  const dates = {
    now: intl.formatMessage({ defaultMessage: 'Now' }),
    today: formatToday({ intl }),
    month: response?.period && capitalize(intl.formatDate(response.period, { month: 'long', timeZone: 'UTC' })),
  };

  return (
    <CardViewAndroid style={styles.card}>
      <TouchableRipple
        label={null}
        href={getPageLink(`/suite/organizations/:organizationId/analytics/${area}`, { organizationId })}
        style={styles.content}
      >
        <View style={styles.titles}>
          <View style={styles.title}>
            <ShrinkToFitLine style={styles.titleText}>{intl.formatMessage(areaTitles[area])}</ShrinkToFitLine>
          </View>
          <Text numberOfLines={1} style={styles.date}>
            {dates[time]}
          </Text>
        </View>
        {response && (
          <View style={[styles.values, { minHeight: valuesHeight }]}>
            {values.map(([field, unit], index) => {
              const number = response?.[field] ?? undefined;
              if (index > 0 && number === undefined) return null;
              const { value, word } = formatValueAndUnit({ currencyCode, intl, unit, value: number });
              return (
                <View key={field} style={styles.valueWithUnit}>
                  <Text numberOfLines={1} style={styles.value}>
                    {value}
                  </Text>
                  <Text numberOfLines={1} style={styles.word}>
                    {word}
                  </Text>
                </View>
              );
            })}
          </View>
        )}
      </TouchableRipple>
      {!response && <SectionLoadStatus load={overview} height={valuesHeight} />}
    </CardViewAndroid>
  );
}

const FIGURES_MARGIN_TOP = 12;

const useStyles = makeStyles((theme) => ({
  card: { margin: 8 },
  content: { paddingVertical: 8 },
  titles: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', paddingHorizontal: 8 },
  title: { flexShrink: 1, paddingHorizontal: 8 },
  titleText: { ...fontMaterialStyles.textAppearanceTitleMedium, color: theme.onSurfaceVariant },
  date: { ...fontMaterialStyles.textAppearanceBodySmall, color: theme.onSurfaceVariant, paddingHorizontal: 8 },
  values: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-end',
    paddingTop: FIGURES_MARGIN_TOP,
    marginLeft: 8,
    marginRight: 16,
  },
  valueWithUnit: { maxWidth: '100%', flexDirection: 'row', alignItems: 'flex-end' },
  value: { ...fontMaterialStyles.textAppearanceHeadlineLarge, color: theme.onBackground, marginLeft: 8 },
  word: {
    ...fontMaterialStyles.textAppearanceBodyLarge,
    color: theme.onSurfaceVariant,
    flexShrink: 1,
    marginLeft: 2,
    paddingBottom: 4,
  },
}));
