import { useIntl } from 'react-intl';
import { Text } from 'react-native';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { SubscriptionCycle } from '@/data/records/subscription';
import { ActionLinkPrimary } from '@/ui/buttons/ActionLinkPrimary';

interface SectionFooterCyclesProps {
  /** Undefined until the cycles are loaded. */
  cycles: SubscriptionCycle[] | undefined;
  /** Whether the subscription ends during a period that is already paid. */
  isPaid: boolean;
  onCycleSelect: (cycle: SubscriptionCycle) => void;
}

/** Footer for the end date of a subscription. Offers the ends of the next billing periods as shortcuts. */
export function SectionFooterCycles({ cycles, isPaid, onCycleSelect }: SectionFooterCyclesProps) {
  const intl = useIntl();
  const isInvoiced = useOrganizationContext().organization.chargeCardEnabled;
  const note = isPaid
    ? intl.formatMessage({ defaultMessage: 'The amount already charged for the first cycle will not be refunded.' })
    : isInvoiced &&
      intl.formatMessage({ defaultMessage: 'If the final cycle is incomplete, the invoice will be pro-rated.' });
  const getLabel = (number: number) =>
    number === 1
      ? intl.formatMessage({ id: 'cycle-one', defaultMessage: '{number} cycle' }, { number })
      : intl.formatMessage({ id: 'cycle-few', defaultMessage: '{number} cycles' }, { number });

  const links = cycles?.map((cycle) => (
    <ActionLinkPrimary key={cycle.number} onTap={() => onCycleSelect(cycle)}>
      {getLabel(cycle.number)}
    </ActionLinkPrimary>
  ));
  return (
    <Text>
      {note}
      {note && links && '\n'}
      {links && `${intl.formatMessage({ defaultMessage: 'Shortcuts:' })} `}
      {links && intl.formatList(links, { type: 'disjunction' })}
    </Text>
  );
}
