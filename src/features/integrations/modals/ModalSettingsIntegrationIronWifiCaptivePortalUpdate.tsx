import { useIntl } from 'react-intl';
import { useConfirmedSubmit } from '@/data/hooks/useConfirmedSubmit';
import type { IwCaptivePortal } from '@/data/records/integrationAccount';
import { useAppDispatch } from '@/data/store/hooks';
import { formatOptionalText } from '@/data/texts/texts';
import { ModalForm } from '@/ui/modals/ModalForm';
import { useRecordForm } from '@/ui/modals/useRecordForm';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionDestructiveButton } from '@/ui/sections/SectionDestructiveButton';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { fetchIntegrationsIronWifiCaptivePortalDisconnect } from '../api/captivePortalCalls';
import { editCaptivePortal } from '../api/editCaptivePortal';
import { SectionPortalAccess } from '../portals/SectionPortalAccess';

type EditPortalProps = ModalProps<{
  iwCaptivePortal: IwCaptivePortal;
  organizationId: string;
  pageCloseBeforeUpdateCallback: (iwCaptivePortal: IwCaptivePortal) => void;
  pageCloseBeforeDisconnectCallback: (iwCaptivePortalId: string) => void;
}>;

/** The form to change which users a captive portal lets into the Wi-Fi, or to disconnect the portal. */
function ModalSettingsIntegrationIronWifiCaptivePortalUpdate({ route }: EditPortalProps) {
  const { iwCaptivePortal, organizationId, ...callbacks } = route.params;
  const { planAccess = false, roomBookingAccess = false, deskBookingAccess = false } = iwCaptivePortal;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const close = useCloseScreen();
  const { form, submit } = useRecordForm({
    record: iwCaptivePortal,
    initialValues: { planAccess, roomBookingAccess, deskBookingAccess },
    validators: {},
    getFields: (values) => values,
    save: async (edit) => {
      const response = await dispatch(editCaptivePortal({ id: iwCaptivePortal.id, organizationId, ...edit }));
      callbacks.pageCloseBeforeUpdateCallback(response.iwCaptivePortal);
      return response;
    },
  });

  const integration = 'Captive Portal';
  const disconnection = useConfirmedSubmit(
    {
      title: intl.formatMessage({ defaultMessage: 'Disconnect {integration}' }, { integration }),
      text: intl.formatMessage(
        { defaultMessage: 'Are you sure you want to disconnect {integration}?' },
        { integration },
      ),
    },
    async () => {
      await fetchIntegrationsIronWifiCaptivePortalDisconnect(iwCaptivePortal.id);
      callbacks.pageCloseBeforeDisconnectCallback(iwCaptivePortal.id);
    },
    close,
  );

  return (
    <ModalForm
      title={intl.formatMessage({ defaultMessage: 'Update Captive Portal' })}
      form={form}
      submit={submit}
      isLoading={disconnection.isSubmitting}
    >
      <SectionGroup>
        <ListItemLabelValue label="Name" value={formatOptionalText(iwCaptivePortal.name)} />
        <ListItemLabelValue label="Network" value={formatOptionalText(iwCaptivePortal.nasname)} />
      </SectionGroup>
      <SectionPortalAccess form={form} />
      <SectionDestructiveButton
        label={intl.formatMessage({ defaultMessage: 'Disconnect Captive Portal' })}
        onTap={disconnection.submit}
      />
    </ModalForm>
  );
}

export default withMiddlewareLoginRequired(ModalSettingsIntegrationIronWifiCaptivePortalUpdate);
