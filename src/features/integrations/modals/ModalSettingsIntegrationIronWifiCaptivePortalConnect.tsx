import { useIntl } from 'react-intl';
import { useForm } from '@/data/hooks/useForm';
import { useSubmit } from '@/data/hooks/useSubmit';
import type { IwCaptivePortal } from '@/data/records/integrationAccount';
import { NOT_SELECTED } from '@/ui/inputs/selectItems';
import { ModalForm } from '@/ui/modals/ModalForm';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import {
  fetchIntegrationsIronWifiCaptivePortalConnect,
  fetchIronWifiCaptivePortalsGet,
  fetchIronWifiNetworksGet,
} from '../api/captivePortalCalls';
import { SectionPortalAccess } from '../portals/SectionPortalAccess';
import { SelectIronWifiItem } from '../portals/SelectIronWifiItem';

type NewCaptivePortalProps = ModalProps<{
  organizationId: string;
  pageCloseBeforeCallback: (iwCaptivePortal: IwCaptivePortal) => void;
}>;

const isOptionSelected = (id: string) => id !== NOT_SELECTED;

/** The dialog to connect a captive portal of the IronWiFi account, with which users sign in to the location's Wi-Fi. */
function ModalSettingsIntegrationIronWifiCaptivePortalConnect({ route }: NewCaptivePortalProps) {
  const { organizationId, pageCloseBeforeCallback } = route.params;
  const intl = useIntl();
  const form = useForm({
    initialValues: {
      iwNetworkId: NOT_SELECTED,
      id: NOT_SELECTED,
      planAccess: false,
      roomBookingAccess: false,
      deskBookingAccess: false,
    },
    validators: { iwNetworkId: isOptionSelected, id: isOptionSelected },
  });
  const { iwNetworkId, ...iwCaptivePortal } = form.values;
  const submit = useSubmit(
    async () => {
      const response = await fetchIntegrationsIronWifiCaptivePortalConnect({ iwCaptivePortal, organizationId });
      pageCloseBeforeCallback(response.iwCaptivePortal);
    },
    { onSuccess: useCloseScreen() },
  );

  return (
    <ModalForm
      title={intl.formatMessage({ defaultMessage: 'Connect Captive Portal' })}
      form={form}
      submit={submit}
      labelSubmit={intl.formatMessage({ defaultMessage: 'Connect' })}
    >
      <SelectIronWifiItem
        {...form.getSelectProps('iwNetworkId')}
        onChange={(id) => form.setValues({ iwNetworkId: id, id: NOT_SELECTED })}
        label="Network"
        textHelper={intl.formatMessage({
          defaultMessage: 'Network is what your users connect to. It is required to select a captive portal.',
        })}
        fetchItems={async () =>
          (await fetchIronWifiNetworksGet({ organizationId })).map(({ id, nasname }) => ({ id, name: nasname }))
        }
      />
      {isOptionSelected(iwNetworkId) && (
        <SelectIronWifiItem
          key={iwNetworkId}
          {...form.getSelectProps('id')}
          label="Captive Portal"
          textHelper={intl.formatMessage({
            defaultMessage:
              'Captive Portal is required to authenticate users in your network. Users type their email and receive a confirmation code to log in.',
          })}
          fetchItems={async () =>
            (await fetchIronWifiCaptivePortalsGet({ organizationId, iwNetworkId })).filter(({ isUsed }) => !isUsed)
          }
        />
      )}
      {isOptionSelected(iwCaptivePortal.id) && <SectionPortalAccess form={form} />}
    </ModalForm>
  );
}

export default withMiddlewareLoginRequired(ModalSettingsIntegrationIronWifiCaptivePortalConnect);
