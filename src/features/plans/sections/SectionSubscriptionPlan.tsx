import { useIntl } from 'react-intl';
import type { Form } from '@/data/hooks/useForm';
import type { Plan } from '@/data/records/plan';
import type { Subscription } from '@/data/records/subscription';
import { ListItemSelect } from '@/ui/inputs/ListItemSelect';
import { TextInputAndroid } from '@/ui/inputs/TextInputAndroid';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { CUSTOM_PLAN, getPlanTitles, getValuesForPlan, type SubscriptionValues } from '../rules/subscriptionForm';

interface SectionSubscriptionPlanProps {
  /** Whose subscription it is. */
  header: string;
  form: Form<SubscriptionValues>;
  plans: Plan[];
  /** As it is. */
  subscription: Subscription;
  /** Of the name that one gets without a plan. */
  labelName: string;
  /** When another plan counts. */
  footer?: string;
}

/** Which plan a subscription takes its terms from, or how one is called that is made to measure. */
export function SectionSubscriptionPlan({
  header,
  form,
  plans,
  subscription,
  labelName,
  footer,
}: SectionSubscriptionPlanProps) {
  const intl = useIntl();
  const { customPeriod, planRef } = form.values;
  return (
    <SectionGroup header={header} footer={footer}>
      <ListItemSelect
        label={intl.formatMessage({ defaultMessage: 'Plan' })}
        items={[
          ...Array.from(getPlanTitles(plans, subscription), ([id, title]) => ({ key: id, value: id, label: title })),
          { key: CUSTOM_PLAN, value: CUSTOM_PLAN, label: intl.formatMessage({ defaultMessage: 'Custom' }) },
        ]}
        selected={planRef}
        onChange={(chosen) => form.setValues(getValuesForPlan(chosen, { plans, subscription, customPeriod }))}
      />
      {planRef === CUSTOM_PLAN && (
        <TextInputAndroid
          {...form.getFieldProps('planTitle')}
          label={labelName}
          placeholder={labelName}
          autoCapitalize="sentences"
        />
      )}
    </SectionGroup>
  );
}
