import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useMemberships } from '@/data/hooks/useMemberships';
import { disambiguateNames, getUserFullNameWithCompanyName } from '@/data/texts/names';
import { SectionGroupSelect, type SectionGroupSelectProps } from '@/ui/inputs/SectionGroupSelect';
import { SectionLoadStatus } from '@/ui/sections/SectionLoadStatus';

interface SelectMemberProps extends Pick<SectionGroupSelectProps<string>, 'header' | 'label' | 'textWarning'> {
  /** Id of the selected user. */
  selected: string;
  onChange: (userId: string) => void;
}

/** Selects a member of the current location, on whose behalf an administrator acts. */
export function SelectMember(field: SelectMemberProps) {
  const intl = useIntl();
  const { memberships, load, areMissing } = useMemberships(useOrganizationContext().organization.id);
  return (
    <>
      <SectionGroupSelect
        {...field}
        iconLeftNameAndroid="people-outline"
        // Until the list has loaded, it only contains the viewer.
        isDisabled={memberships.length < 2}
        withPhoto
        items={disambiguateNames(
          memberships.flatMap(({ company, user }) =>
            user
              ? {
                  key: user.id,
                  value: user.id,
                  label: getUserFullNameWithCompanyName({ company, intl, user }),
                  email: user.email,
                  photoUrl: user.photoUrl,
                }
              : [],
          ),
        )}
      />
      {areMissing && load.error && <SectionLoadStatus load={load} />}
    </>
  );
}
