import { useIntl } from 'react-intl';
import { isPriceValid, isStringFilled } from '@/data/forms/validation';
import { useForm } from '@/data/hooks/useForm';
import { useSubmit } from '@/data/hooks/useSubmit';
import type { PlanAddon } from '@/data/records/planAddon';
import { parseNumberFromString } from '@/data/texts/numbers';
import { getPriceLabel } from '@/features/payments/rules/priceFields';
import { createTimeBasedId } from '@/platform/randomId';
import { getModalDoneButton } from '@/ui/headers/headerButtons';
import { SectionGroupInput } from '@/ui/inputs/SectionGroupInput';
import { ModalForm } from '@/ui/modals/ModalForm';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { SectionDestructiveButton } from '@/ui/sections/SectionDestructiveButton';

export interface NewPlanAddonParameters {
  currencyCode: string;
  onPlanAddonCreate: (planAddon: PlanAddon) => void;
}

export interface EditPlanAddonParameters {
  currencyCode: string;
  planAddon: PlanAddon;
  onPlanAddonUpdate: (planAddon: PlanAddon) => void;
  onPlanAddonDelete: () => void;
}

/** Creates or edits an add-on in the form of a subscription. The add-on is saved together with the subscription. */
function ModalOrganizationPlanAddon({ route }: ModalProps<NewPlanAddonParameters | EditPlanAddonParameters>) {
  const { currencyCode } = route.params;
  const update = 'planAddon' in route.params ? route.params : undefined;
  const onSave = 'planAddon' in route.params ? route.params.onPlanAddonUpdate : route.params.onPlanAddonCreate;
  const intl = useIntl();
  const close = useCloseScreen();
  const form = useForm({
    initialValues: { title: update?.planAddon.title ?? '', amount: String(update?.planAddon.amount ?? 10) },
    validators: { title: isStringFilled, amount: isPriceValid },
  });
  const submit = useSubmit(
    async () => {
      const { amount, title } = form.values;
      onSave({ id: createTimeBasedId(), ...update?.planAddon, title, amount: parseNumberFromString(amount) ?? 0 });
    },
    { onSuccess: close },
  );

  const nameLabel = intl.formatMessage({ id: 'addon-name', defaultMessage: 'Name' });
  const priceLabel = getPriceLabel(intl, currencyCode);

  return (
    <ModalForm
      title={
        update
          ? intl.formatMessage({ defaultMessage: 'Edit Add-on' })
          : intl.formatMessage({ defaultMessage: 'New Add-on' })
      }
      form={form}
      submit={submit}
      getButton={getModalDoneButton}
    >
      <SectionGroupInput
        {...form.getFieldProps('title')}
        isRequired
        autoFocus={!update}
        autoCapitalize="sentences"
        label={nameLabel}
        placeholder={nameLabel}
        textError={intl.formatMessage({ defaultMessage: 'Type a {label}.' }, { label: nameLabel })}
      />
      <SectionGroupInput
        {...form.getFieldProps('amount')}
        header={intl.formatMessage({ defaultMessage: 'Payment' })}
        isRequired
        type="number"
        label={priceLabel}
        placeholder={priceLabel}
        textError={intl.formatMessage({ defaultMessage: 'Type a valid amount.' })}
      />
      {update && (
        <SectionDestructiveButton
          label={intl.formatMessage({ defaultMessage: 'Delete' })}
          onTap={() => {
            update.onPlanAddonDelete();
            close();
          }}
        />
      )}
    </ModalForm>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationPlanAddon);
