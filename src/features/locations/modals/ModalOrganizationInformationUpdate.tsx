import { useIntl } from 'react-intl';
import { fetchOrganizationUploadTarget } from '@/data/calls/uploadTargets';
import { MAX_TEXT_LENGTH } from '@/data/forms/limits';
import type { Organization } from '@/data/records/organization';
import { useAppDispatch } from '@/data/store/hooks';
import { SectionGroupDescription } from '@/ui/inputs/SectionGroupDescription';
import { SectionGroupInputPhoneNumber } from '@/ui/inputs/SectionGroupInputPhoneNumber';
import { SectionGroupTextarea } from '@/ui/inputs/SectionGroupTextarea';
import { TextInputAndroid } from '@/ui/inputs/TextInputAndroid';
import { TextInputEmail } from '@/ui/inputs/TextInputEmail';
import { ModalForm } from '@/ui/modals/ModalForm';
import { useRecordFormWithMedia } from '@/ui/modals/useRecordForm';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { type WithImageViewerProps, withImageViewer } from '@/ui/viewer/withImageViewer';
import { editOrganization } from '../api/editOrganization';
import { OrganizationMediaWithActions } from '../information/OrganizationMediaWithActions';
import { getInformationValues, informationValidators } from '../rules/informationForm';

type EditInformationProps = ModalProps<{ organization: Organization }> & WithImageViewerProps;

function ModalOrganizationInformationUpdate({ route, onImageOpenTap }: EditInformationProps) {
  const { organization } = route.params;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const { form, submit, uploads } = useRecordFormWithMedia({
    record: organization,
    initialValues: getInformationValues(organization),
    validators: informationValidators,
    texts: ['description', 'policyDetails'],
    media: organization.media,
    fetchTarget: fetchOrganizationUploadTarget,
    isNewestFirst: true,
    getFields: (values, media) => ({ ...values, media: media.map(({ key }) => ({ key })) }),
    save: (edit) => dispatch(editOrganization({ organizationId: organization.id, ...edit })),
  });

  const nameLabel = intl.formatMessage({ id: 'workspace-name', defaultMessage: 'Name' });
  const addressLabel = intl.formatMessage({ defaultMessage: 'Address' });
  const emailLabel = intl.formatMessage({ defaultMessage: 'Email' });
  const websiteLabel = intl.formatMessage({ defaultMessage: 'Website' });
  const networkLabel = intl.formatMessage({ defaultMessage: 'Network Name' });
  const passwordLabel = intl.formatMessage({ defaultMessage: 'Password' });
  const policyLabel = intl.formatMessage({ defaultMessage: 'Refund Policy' });

  return (
    <ModalForm title={intl.formatMessage({ defaultMessage: 'Edit Information' })} form={form} submit={submit}>
      <OrganizationMediaWithActions
        organizationMedia={uploads.items}
        label={intl.formatMessage({ defaultMessage: 'Upload New Photo or Video' })}
        onOrganizationMediaSelect={(image) => uploads.add(image)}
        onOrganizationMediaOpen={(opened) =>
          onImageOpenTap({ media: uploads.items, onDelete: (item) => uploads.remove(item), ...opened })
        }
      />
      <SectionGroup>
        <TextInputAndroid
          {...form.getFieldProps('title')}
          isRequired
          label={nameLabel}
          placeholder={nameLabel}
          autoCapitalize="sentences"
          textError={intl.formatMessage({ defaultMessage: 'Type a name of your location.' })}
        />
        <TextInputAndroid
          {...form.getFieldProps('address')}
          iconLeftNameAndroid="location-on"
          label={addressLabel}
          placeholder={addressLabel}
          autoComplete="street-address"
        />
      </SectionGroup>
      <SectionGroupDescription {...form.getFieldProps('description')} />
      <SectionGroupInputPhoneNumber {...form.getFieldProps('phoneNumber')} />
      <SectionGroup>
        <TextInputEmail
          {...form.getFieldProps('email')}
          iconLeftNameAndroid="email"
          textError={intl.formatMessage({ defaultMessage: 'Type a valid {label}.' }, { label: emailLabel })}
        />
        <TextInputAndroid
          {...form.getFieldProps('link')}
          iconLeftNameAndroid="link"
          label={websiteLabel}
          placeholder={websiteLabel}
          autoCapitalize="none"
          autoCorrect={false}
          autoComplete="url"
          inputMode="url"
          maxLength={MAX_TEXT_LENGTH}
        />
      </SectionGroup>
      <SectionGroup header="Wi-Fi">
        <TextInputAndroid
          {...form.getFieldProps('wifiSSID')}
          iconLeftNameAndroid="signal-wifi-4-bar"
          label={networkLabel}
          placeholder={networkLabel}
          autoCapitalize="none"
          autoCorrect={false}
        />
        <TextInputAndroid
          {...form.getFieldProps('wifiPassword')}
          iconLeftNameAndroid="vpn-key"
          label={passwordLabel}
          placeholder={passwordLabel}
          autoCapitalize="none"
          autoCorrect={false}
          textHelper={intl.formatMessage({
            defaultMessage: 'Users will be able to see and join the Wi-Fi network.',
          })}
        />
      </SectionGroup>
      <SectionGroupTextarea
        {...form.getFieldProps('policyDetails')}
        header={intl.formatMessage({ defaultMessage: 'Policies' })}
        label={policyLabel}
        placeholder={policyLabel}
        textHelper={intl.formatMessage({
          defaultMessage: 'Include information or links to privacy, refund, terms of use, or other policies.',
        })}
      />
    </ModalForm>
  );
}

export default withMiddlewareLoginRequired(withImageViewer(ModalOrganizationInformationUpdate));
