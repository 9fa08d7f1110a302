import { useIntl } from 'react-intl';
import type { Organization } from '@/data/records/organization';
import type { Plan } from '@/data/records/plan';
import { renderMarkdownToString } from '@/data/texts/markdown/renderMarkdownToString';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { ProductOptionSelect } from '@/ui/rows/ProductOptionSelect';
import { Rows } from '@/ui/rows/Rows';
import { formatPricePerPlanPeriod } from '../rules/planTexts';

interface PageBodyChoosePlanProps {
  organization: Organization;
  plans: Plan[];
  planIdSelected: string;
  onSelect: (plan: Plan) => void;
}

/** A list of plans with their descriptions and prices. One of them is selected. */
export function PageBodyChoosePlan({ organization, plans, planIdSelected, onSelect }: PageBodyChoosePlanProps) {
  const intl = useIntl();
  const { currencyCode } = organization;
  return (
    <PageBodyNoData largeTitle={intl.formatMessage({ defaultMessage: 'Choose your plan' })}>
      <Rows items={plans}>
        {(plan) => (
          <ProductOptionSelect
            title={plan.title}
            description={renderMarkdownToString({ markdown: plan.description ?? '' })}
            price={formatPricePerPlanPeriod({
              intl,
              planPeriod: plan.period,
              price: intl.formatNumber(plan.price, { style: 'currency', currency: currencyCode }),
            })}
            isChecked={plan.id === planIdSelected}
            onTap={() => onSelect(plan)}
          />
        )}
      </Rows>
    </PageBodyNoData>
  );
}
