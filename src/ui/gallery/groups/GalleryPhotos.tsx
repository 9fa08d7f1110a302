import { useState } from 'react';
import type { PhotoUploadProps } from '@/data/hooks/usePhotoUpload';
import { ButtonEmail } from '@/ui/contacts/ButtonEmail';
import { ButtonPhoneNumber } from '@/ui/contacts/ButtonPhoneNumber';
import { SectionGroupContactInfo } from '@/ui/contacts/SectionGroupContactInfo';
import { SectionUserBase } from '@/ui/contacts/SectionUserBase';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { CoverUpload } from '@/ui/photos/CoverUpload';
import { UserPhotoUploadWithPlaceholder } from '@/ui/photos/UserPhotoUploadWithPlaceholder';
import { ButtonFullAndroid } from '@/ui/rows/ButtonFullAndroid';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { withImageViewer } from '@/ui/viewer/withImageViewer';
import { createSampleImage } from '../createSampleImage';

const photo = createSampleImage('#4a7c8c', 800, 800);
const media = ['#4a7c8c', '#8c5a4a', '#5a8c4a'].map((color) => ({ url: createSampleImage(color), key: color }));

export const GalleryPhotos = withImageViewer(function Photos({ onImageOpenTap }) {
  const area = useMockPhotoUpload();

  return (
    <PageBodyScrollView>
      <SectionUserBase user={{ id: '1', name: 'Anna', surname: 'Keller', photoUrl: photo }} />
      <SectionGroupContactInfo>
        <ButtonPhoneNumber value="+41 78 123 45 67" />
        <ButtonEmail />
      </SectionGroupContactInfo>
      <SectionGroup header="Viewer">
        <ButtonFullAndroid label="Look" onTap={() => onImageOpenTap({ media })} />
        <ButtonFullAndroid
          label="Look and delete"
          onTap={() => onImageOpenTap({ media, selectedIndex: 2, onDelete: () => undefined })}
        />
      </SectionGroup>
      <SectionGroup header="Uploads">
        <UserPhotoUploadWithPlaceholder {...area} label="Anna Keller" />
        <UserPhotoUploadWithPlaceholder {...area} label="Anna Keller" isLoading />
        <CoverUpload {...area} />
      </SectionGroup>
    </PageBodyScrollView>
  );
});

/** Shows the picked photo without uploading it. */
function useMockPhotoUpload(): PhotoUploadProps {
  const [url, setUrl] = useState<string>();
  return {
    url,
    isLoading: false,
    onPhotoUploadTap: ({ base64, file }) => setUrl(base64 ?? file.uri),
    onPhotoDeleteTap: () => setUrl(undefined),
  };
}
