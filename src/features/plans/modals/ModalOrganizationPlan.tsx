import { useIntl } from 'react-intl';
import { isDeepEqual } from '@/data/comparison/deepEqual';
import type { Organization } from '@/data/records/organization';
import { PLAN_PERIODS_ARRAY, type Plan } from '@/data/records/plan';
import { useAppDispatch } from '@/data/store/hooks';
import { SectionDoorAccess } from '@/features/doors/sections/SectionDoorAccess';
import { useDoorGroups } from '@/features/doors/sections/useDoorGroups';
import { useIsPayableOnline } from '@/features/payments/sections/useIsPayableOnline';
import { showAlert } from '@/platform/dialogs';
import { ListItemSelect } from '@/ui/inputs/ListItemSelect';
import { SectionGroupDescription } from '@/ui/inputs/SectionGroupDescription';
import { SectionGroupSwitch } from '@/ui/inputs/SectionGroupSwitch';
import { getSelectItems } from '@/ui/inputs/selectItems';
import { TextInputAndroid } from '@/ui/inputs/TextInputAndroid';
import { ModalForm } from '@/ui/modals/ModalForm';
import { useRecordForm } from '@/ui/modals/useRecordForm';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { editPlan } from '../api/editPlan';
import { fetchPlanCreate } from '../api/fetchPlanCreate';
import { getPlanToSave, getPlanValues, getSignUpUnavailableReason, planValidators } from '../rules/planForm';
import { getPlanPeriodTranslated } from '../rules/planTexts';
import { SectionDiscountSliders } from '../sections/SectionDiscountSliders';
import { SectionPlanAmounts } from '../sections/SectionPlanAmounts';
import { SectionPlanPrice } from '../sections/SectionPlanPrice';

/** Creates or edits a plan that a location offers. */
function ModalOrganizationPlan({ route }: ModalProps<{ organization: Organization; plan?: Plan }>) {
  const { organization, plan } = route.params;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const close = useCloseScreen();
  const { form, submit } = useRecordForm({
    record: plan,
    initialValues: getPlanValues(plan),
    validators: planValidators,
    texts: ['description'],
    getFields: (values) => getPlanToSave(values, { organization, plan }),
    save: (edit) => dispatch(plan ? editPlan({ planId: plan.id, ...edit }) : fetchPlanCreate(edit)),
    onSaved: () => {
      if (plan && !isDeepEqual(form.values, getPlanValues(plan)))
        showAlert({
          text: intl.formatMessage({ defaultMessage: 'Plan saved. Changes do not affect already assigned plans.' }),
        });
      close();
    },
  });
  const doorGroups = useDoorGroups({ form, isMissingKisiGroupKept: true, isMissingSaltoksGroupKept: true });

  const periodLabel = intl.formatMessage({ defaultMessage: 'Period' });
  const signUpLabel = intl.formatMessage({ defaultMessage: 'Sign-Up' });
  const { price, selfSignupEnabled } = form.values;
  const isPayableOnline = useIsPayableOnline('chargeCardEnabled');
  const signUpObstacle = selfSignupEnabled && getSignUpUnavailableReason(intl, organization, isPayableOnline(price));

  return (
    <ModalForm
      title={
        plan ? intl.formatMessage({ defaultMessage: 'Edit Plan' }) : intl.formatMessage({ defaultMessage: 'New Plan' })
      }
      form={form}
      submit={submit}
    >
      <SectionGroup>
        <TextInputAndroid
          {...form.getFieldProps('title')}
          isRequired
          autoFocus={!plan}
          autoCapitalize="sentences"
          label={intl.formatMessage({ id: 'plan-name', defaultMessage: 'Name' })}
          placeholder={intl.formatMessage({ defaultMessage: 'Flex Membership' })}
          textError={intl.formatMessage({ defaultMessage: 'Type a plan name.' })}
        />
        {plan ? (
          <ListItemLabelValue label={periodLabel} value={getPlanPeriodTranslated(intl, plan.period)} />
        ) : (
          <ListItemSelect
            {...form.getSelectProps('period')}
            label={periodLabel}
            items={getSelectItems(intl, PLAN_PERIODS_ARRAY, getPlanPeriodTranslated)}
          />
        )}
      </SectionGroup>
      <SectionGroupDescription {...form.getFieldProps('description')} />
      <SectionPlanPrice form={form} />
      <SectionGroupSwitch
        {...form.getSwitchProps('selfSignupEnabled')}
        header={signUpLabel}
        label={signUpLabel}
        textHelper={intl.formatMessage({ defaultMessage: 'Users or companies can sign up for this plan.' })}
        textWarning={signUpObstacle}
      />
      <SectionPlanAmounts form={form} />
      <SectionDiscountSliders form={form} />
      <SectionDoorAccess form={form} groups={doorGroups} isCollapsible={false} />
    </ModalForm>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationPlan);
