import { Text } from 'react-native';
import { isStringTrimmedEmpty } from '@/data/texts/texts';
import type { MaterialIconName } from '@/ui/images/MaterialIcon';
import { MaterialIconOnSurfaceVariant } from '@/ui/images/MaterialIconOnSurfaceVariant';
import { ButtonFullDynamicAndroid } from '@/ui/rows/ButtonFullDynamicAndroid';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { TextUniversalRichMedium } from '@/ui/text/TextUniversalRichMedium';

interface SectionBookingSummaryProps {
  iconName: MaterialIconName;
  title: string | undefined;
  place: string | undefined;
  time: string;
  /** Absent where the viewer may not read it. */
  memo?: string | false;
}

/** What is booked, where and when. */
export function SectionBookingSummary({ iconName, title, place, time, memo }: SectionBookingSummaryProps) {
  return (
    <SectionGroup>
      <ButtonFullDynamicAndroid
        renderIconLeft={() => <MaterialIconOnSurfaceVariant name={iconName} size={24} />}
        line1Text={title}
        // A third line would be cut where names are long or texts are large.
        line2Text={
          <>
            {place && `${place}\n`}
            <Text>{time}</Text>
          </>
        }
      />
      {memo && !isStringTrimmedEmpty(memo) && (
        <TextUniversalRichMedium iconLeftNameAndroid="notes">{memo}</TextUniversalRichMedium>
      )}
    </SectionGroup>
  );
}
