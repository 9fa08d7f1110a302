import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { getPlanTerms } from '@/data/money/subscriptionTerms';
import { getPriceWithTaxes } from '@/data/money/taxes';
import type { Plan } from '@/data/records/plan';
import { isStringTrimmedEmpty } from '@/data/texts/texts';
import { formatPricePerPlanPeriod } from '@/features/plans/rules/planTexts';
import { SectionDiscounts } from '@/features/plans/sections/SectionDiscounts';
import { SectionPlanGrants } from '@/features/plans/sections/SectionPlanGrants';
import { usePendingPurchase } from '@/features/plans/sections/usePendingPurchase';
import { useUnconfirmedPlanAlert } from '@/features/plans/sections/usePlanPurchase';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapperWithPadding8 } from '@/ui/buttons/ButtonBigWrapperWithPadding8';
import { useRequireSignIn } from '@/ui/navigation/useRequireSignIn';
import { PageBodySafeAreaViewColumn } from '@/ui/pages/PageBodySafeAreaViewColumn';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionFooterDefault } from '@/ui/sections/SectionFooterDefault';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { TextUniversalMarkdownSmall } from '@/ui/text/TextUniversalMarkdownSmall';
import { getPendingSubscriptionText } from '../rules/texts';
import { useOpenPlanCheckout } from './useOpenPlanCheckout';

interface PageBodyPlanProps {
  plan: Plan;
  /** Whether the checkout initially selects the buyer's company as the subscriber. */
  planPurchaseAsBusiness: boolean;
}

/** Details of a plan, with a button to subscribe. */
export function PageBodyPlan({ plan, planPurchaseAsBusiness }: PageBodyPlanProps) {
  const { description, period, price } = plan;
  const terms = getPlanTerms(plan);
  const intl = useIntl();
  const { organization } = useOrganizationContext();
  const { submit, isSubmitting } = useOpenPlanCheckout({ plan, planPurchaseAsBusiness });
  const subscribe = useRequireSignIn(submit);
  useUnconfirmedPlanAlert(plan);
  const { pending, isPayable } = usePendingPurchase(plan.id);
  const priceLabel = intl.formatNumber(price, { style: 'currency', currency: organization.currencyCode });

  const footer = (pending || organization.chargeCardEnabled) && (
    <ButtonBigWrapperWithPadding8>
      {pending && (
        <SectionFooterDefault styleTextAlign="center">
          {intl.formatMessage(getPendingSubscriptionText(pending))}
        </SectionFooterDefault>
      )}
      {organization.chargeCardEnabled && isPayable && (
        <ButtonBigPrimary
          label={intl.formatMessage({ defaultMessage: 'Subscribe' })}
          isLoading={isSubmitting}
          onTap={subscribe}
        />
      )}
    </ButtonBigWrapperWithPadding8>
  );

  return (
    <PageBodySafeAreaViewColumn edges={['left', 'right', 'bottom']} footer={footer}>
      <PageBodyScrollView>
        {!isStringTrimmedEmpty(description) && (
          <SectionGroup isIndented={false}>
            <TextUniversalMarkdownSmall>{description}</TextUniversalMarkdownSmall>
          </SectionGroup>
        )}
        <SectionPlanGrants subscription={terms} explainedPeriod={period} />
        <SectionDiscounts
          subscription={terms}
          footer={intl.formatMessage({
            defaultMessage: 'By subscribing to this plan, you will be eligible for the discounts mentioned above.',
          })}
        />
        <SectionGroup
          header={intl.formatMessage({ defaultMessage: 'Payment' })}
          footer={
            !organization.chargeCardEnabled &&
            intl.formatMessage({ defaultMessage: 'To subscribe to a plan, contact an administrator.' })
          }
        >
          <ListItemLabelValue
            iconLeftNameAndroid="payment"
            label={intl.formatMessage({ defaultMessage: 'Price' })}
            value={formatPricePerPlanPeriod({
              intl,
              planPeriod: period,
              price: getPriceWithTaxes({ ...organization, intl, priceLabel }),
            })}
          />
        </SectionGroup>
      </PageBodyScrollView>
    </PageBodySafeAreaViewColumn>
  );
}
