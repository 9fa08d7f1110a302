import { useIntl } from 'react-intl';
import { formatCredits } from '@/data/helpers/prices';
import { isStringTrimmedEmpty } from '@/data/helpers/texts';
import { usePlace } from '@/data/hooks/place';
import type { Plan } from '@/data/records/plan';
import { getPriceWithTaxes } from '@/features/payments/rules/taxes';
import { formatPricePerPlanPeriod } from '@/features/plans/rules/planTexts';
import { SectionDiscounts } from '@/features/plans/sections/SectionDiscounts';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapperWithPadding8 } from '@/ui/buttons/ButtonBigWrapperWithPadding8';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useSignInGate } from '@/ui/navigation/useSignInGate';
import { PageBodySafeAreaViewColumn } from '@/ui/pages/PageBodySafeAreaViewColumn';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { TextUniversalMarkdownSmall } from '@/ui/text/TextUniversalMarkdownSmall';

/** What a plan grants and costs, and the way to it. */
export function PageBodyPlan({ plan }: { plan: Plan }) {
  const { credits, dayPasses, description, period, price } = plan;
  const intl = useIntl();
  const navigation = useNavigation();
  const { organization } = usePlace();
  const subscribe = useSignInGate(() => navigation.navigate('ModalOrganizationPlanSubscribe'));
  const priceLabel = intl.formatNumber(price, { style: 'currency', currency: organization.currencyCode });

  return (
    <PageBodySafeAreaViewColumn edges={['left', 'right', 'bottom']}>
      <PageBodyScrollView>
        {!isStringTrimmedEmpty(description) && (
          <SectionGroup isIndented={false}>
            <TextUniversalMarkdownSmall>{description}</TextUniversalMarkdownSmall>
          </SectionGroup>
        )}
        {organization.creditsEnabled && credits > 0 && (
          <SectionGroup
            header={intl.formatMessage({ defaultMessage: 'Credits' })}
            footer={intl.formatMessage({
              defaultMessage:
                'Each month, you will receive credits that can be used to pay for some of our products and services. These credits expire if unused and are renewed at the beginning of each new subscription period.',
            })}
          >
            <ListItemLabelValue
              iconLeftNameAndroid="grade"
              label={intl.formatMessage({ defaultMessage: 'Expiring Credits' })}
              value={formatCredits(credits)}
            />
          </SectionGroup>
        )}
        {organization.dayPassesEnabled && dayPasses > 0 && (
          <SectionGroup
            header={intl.formatMessage({ defaultMessage: 'Day Passes' })}
            footer={intl.formatMessage({
              defaultMessage:
                'Each month, you will receive day passes that can be used to book desks. These day passes expire if unused and are renewed at the beginning of each new subscription period.',
            })}
          >
            <ListItemLabelValue
              iconLeftNameAndroid="local-activity"
              label={intl.formatMessage({ defaultMessage: 'Expiring Day Passes' })}
              value={dayPasses}
            />
          </SectionGroup>
        )}
        <SectionDiscounts
          {...plan}
          footer={intl.formatMessage({
            defaultMessage: 'By subscribing to this plan, you will be eligible for the discounts mentioned above.',
          })}
        />
        <SectionGroup header={intl.formatMessage({ defaultMessage: 'Payment' })}>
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
      {organization.chargeCardEnabled && (
        <ButtonBigWrapperWithPadding8>
          <ButtonBigPrimary label={intl.formatMessage({ defaultMessage: 'Subscribe' })} onTap={subscribe} />
        </ButtonBigWrapperWithPadding8>
      )}
    </PageBodySafeAreaViewColumn>
  );
}
