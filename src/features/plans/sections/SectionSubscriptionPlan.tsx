import { useIntl } from 'react-intl';
import type { Form } from '@/data/hooks/useForm';
import type { Plan } from '@/data/records/plan';
import { ListItemSelect } from '@/ui/inputs/ListItemSelect';
import { TextInputAndroid } from '@/ui/inputs/TextInputAndroid';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { CUSTOM_PLAN, choosePlan, type SubscriptionValues } from '../rules/subscriptionForm';

interface SectionSubscriptionPlanProps {
  /** Whose subscription it is. */
  header: string;
  form: Form<SubscriptionValues>;
  plans: Plan[];
  /** Of the name that one gets without a plan. */
  labelName: string;
}

/** Which plan a subscription takes its terms from, or how one is called that is made to measure. */
export function SectionSubscriptionPlan({ header, form, plans, labelName }: SectionSubscriptionPlanProps) {
  const intl = useIntl();
  const { planRef, planTitle } = form.values;
  const isListed = planRef === CUSTOM_PLAN || plans.some(({ id }) => id === planRef);
  return (
    <SectionGroup header={header}>
      <ListItemSelect
        label={intl.formatMessage({ defaultMessage: 'Plan' })}
        items={[
          // The plan of a subscription may have been deleted.
          ...(isListed ? [] : [{ key: planRef, value: planRef, label: planTitle }]),
          ...plans.map(({ id, title }) => ({ key: id, value: id, label: title })),
          { key: CUSTOM_PLAN, value: CUSTOM_PLAN, label: intl.formatMessage({ defaultMessage: 'Custom' }) },
        ]}
        selected={planRef}
        onChange={(chosen) =>
          form.change(
            choosePlan(
              plans.find(({ id }) => id === chosen),
              form.values,
            ),
          )
        }
      />
      {planRef === CUSTOM_PLAN && (
        <TextInputAndroid
          {...form.field('planTitle')}
          label={labelName}
          placeholder={labelName}
          autoCapitalize="sentences"
        />
      )}
    </SectionGroup>
  );
}
