import { formatName } from '@/data/texts/names';
import { SectionGroupNames } from '@/ui/inputs/SectionGroupNames';
import { UserPhotoUploadWithPlaceholder } from '@/ui/photos/UserPhotoUploadWithPlaceholder';
import type { ProfileForm } from './useProfileForm';

export function ProfilePhotoAndNames({ form, photoArea }: ProfileForm) {
  return (
    <>
      <UserPhotoUploadWithPlaceholder {...photoArea} label={formatName(form.values.name, form.values.surname)} />
      <SectionGroupNames form={form} />
    </>
  );
}
