import { useIntl } from 'react-intl';
import type { Form } from '@/data/hooks/useForm';
import type { Plan } from '@/data/records/plan';
import type { Subscription } from '@/data/records/subscription';
import { ListItemSelect } from '@/ui/inputs/ListItemSelect';
import { TextInputAndroid } from '@/ui/inputs/TextInputAndroid';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { applyPlan, CUSTOM_PLAN, getPlanTitles, type SubscriptionValues } from '../rules/subscriptionForm';

interface SectionSubscriptionPlanProps {
  /** Name of the subscriber. */
  header: string;
  form: Form<SubscriptionValues>;
  plans: Plan[];
  /** The subscription before the changes. */
  subscription: Subscription;
  /** Label of the title field for a custom plan. */
  labelName: string;
  /** Says when a different plan applies. */
  footer?: string;
}

/** Selects the plan of a subscription. For a custom plan, the user can enter a title. */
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
        onChange={(chosen) => form.setValues(applyPlan(chosen, { plans, subscription, customPeriod }))}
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
