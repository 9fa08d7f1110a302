import type { Resource } from '@/data/records/resources';
import type { Translation } from '@/data/records/translation';
import { VISIBILITY_TYPE_ADMINS } from '@/data/records/visibility';
import { isStringTrimmedEmpty } from '@/data/texts/texts';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { SectionHeader } from '@/ui/sections/SectionHeader';
import { TextDescription } from '@/ui/text/TextDescription';
import { TextUniversalRichMedium } from '@/ui/text/TextUniversalRichMedium';

interface ResourceDetailsProps {
  resource: Resource;
  /** Booking rules, one per line. */
  overview: string;
  /** Warning that members can't see the room or desk. */
  textAdminsOnly: string;
  fetchTranslation: (locale: string) => Promise<Translation>;
}

/** Title, description and booking rules of a room or desk. */
export function ResourceDetails({
  resource: { companies = [], description, locale, title, visibilityType },
  overview,
  textAdminsOnly,
  fetchTranslation,
}: ResourceDetailsProps) {
  const isForAdminsOnly = visibilityType === VISIBILITY_TYPE_ADMINS && companies.length > 0;
  return (
    <>
      <SectionHeader label={title} headerIsLarge />
      {!isStringTrimmedEmpty(description) && (
        <SectionGroup isIndented={false}>
          <TextDescription locale={locale} fetchTranslation={fetchTranslation}>
            {description}
          </TextDescription>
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
