import { useIntl } from 'react-intl';
import { isTranslation } from '@/data/helpers/isTranslation';
import type { Resource } from '@/data/helpers/resources';
import { isStringTrimmedEmpty } from '@/data/helpers/texts';
import type { Translation } from '@/data/records/translation';
import { VISIBILITY_TYPE_ADMINS } from '@/data/records/visibility';
import { ProgressiveImage } from '@/ui/images/ProgressiveImage';
import { FlexboxRowCentered } from '@/ui/pages/FlexboxRowCentered';
import { getMediaMobileMaxWidth } from '@/ui/pages/layoutWidths';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { TextRichTranslation } from '@/ui/text/TextRichTranslation';
import { TextUniversalMarkdownSmall } from '@/ui/text/TextUniversalMarkdownSmall';
import { TextUniversalRichMedium } from '@/ui/text/TextUniversalRichMedium';
import type { ImageViewerOpener } from '@/ui/viewer/withImageViewer';

interface ResourceDetailsProps extends ImageViewerOpener {
  resource: Resource;
  /** The rules under which it is booked, each in a line. */
  overview: string;
  /** Warns that members don't see it. */
  textAdminsOnly: string;
  fetchTranslation: (locale: string) => Promise<Translation>;
}

/** What a room or a desk is like. */
export function ResourceDetails({
  resource: { companies = [], description, imageUrl, locale, title, visibilityType },
  overview,
  textAdminsOnly,
  fetchTranslation,
  onImageOpenTap,
}: ResourceDetailsProps) {
  const intl = useIntl();
  const isForAdminsOnly = visibilityType === VISIBILITY_TYPE_ADMINS && companies.length > 0;
  return (
    <>
      {imageUrl && (
        <FlexboxRowCentered>
          <ProgressiveImage
            alt={title}
            url={imageUrl}
            styleAspectRatio={2}
            styleMaxWidth={getMediaMobileMaxWidth()}
            onTap={() => onImageOpenTap({ media: [{ url: imageUrl }] })}
          />
        </FlexboxRowCentered>
      )}
      {!isStringTrimmedEmpty(description) && (
        <SectionGroup isIndented={false}>
          <TextUniversalMarkdownSmall>{description}</TextUniversalMarkdownSmall>
          {isTranslation(description, locale, intl.locale) && (
            <TextRichTranslation key={description} fetchTranslationGet={() => fetchTranslation(intl.locale)} />
          )}
        </SectionGroup>
      )}
      {(overview || isForAdminsOnly) && (
        <SectionGroup isIndented={false} footerWarning={isForAdminsOnly && textAdminsOnly}>
          <TextUniversalRichMedium>{overview}</TextUniversalRichMedium>
        </SectionGroup>
      )}
    </>
  );
}
