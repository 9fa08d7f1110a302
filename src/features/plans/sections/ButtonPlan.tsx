import { useIntl } from 'react-intl';
import { Text } from 'react-native';
import { useNow } from '@/data/hooks/useClock';
import { formatSubscriptionDate, isSubscriptionUpcoming } from '@/data/money/subscriptionDates';
import type { Organization } from '@/data/records/organization';
import type { Subscription } from '@/data/records/subscription';
import { join } from '@/data/texts/texts';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { CardViewAndroid } from '@/ui/sections/CardViewAndroid';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import { formatCurrentAndNextTerm } from '../rules/formatCurrentAndNextTerm';
import { getPlanTitle, getSubscriptionPrice, getSubscriptionRenewDescription } from '../rules/planTexts';

interface ButtonPlanProps {
  /** The company or member with the subscription. */
  subscription: Subscription;
  organization: Organization;
  onTap: () => void;
}

/** Card with the title, price, start and renewal of a subscription. */
export function ButtonPlan({ subscription, organization, onTap }: ButtonPlanProps) {
  const intl = useIntl();
  const styles = useStyles();
  const now = useNow();
  const { planWithAddonsPrice } = subscription;
  const start = isSubscriptionUpcoming(subscription, now) && formatSubscriptionDate({ intl, now, subscription });
  const hasPrice = planWithAddonsPrice !== undefined && planWithAddonsPrice !== null;

  return (
    <CardViewAndroid style={styles.card}>
      <TouchableRipple label={null} onTap={onTap} style={styles.lines}>
        <Text numberOfLines={2} style={styles.title}>
          {formatCurrentAndNextTerm(intl, subscription, ({ planTitle }) => getPlanTitle(intl, planTitle))}
        </Text>
        {hasPrice && <Text style={styles.price}>{getSubscriptionPrice(subscription, { intl, organization })}</Text>}
        <Text style={styles.period}>
          {join([start, getSubscriptionRenewDescription({ ...subscription, intl })], '\n')}
        </Text>
      </TouchableRipple>
    </CardViewAndroid>
  );
}

const useStyles = makeStyles((theme) => ({
  card: { marginHorizontal: 16, marginVertical: 8 },
  lines: { minHeight: 92, gap: 2, padding: 16 },
  title: { ...fontMaterialStyles.textAppearanceTitleMedium, color: theme.onBackground },
  price: { ...fontMaterialStyles.textAppearanceBodySmall, color: theme.onBackground },
  period: { ...fontMaterialStyles.textAppearanceBodySmall, color: theme.onSurfaceVariant },
}));
