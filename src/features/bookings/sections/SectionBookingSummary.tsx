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
  /** Only set if the signed-in user can read it. */
  memo?: string | false;
}

export function SectionBookingSummary({ iconName, title, place, time, memo }: SectionBookingSummaryProps) {
  return (
    <SectionGroup>
      <ButtonFullDynamicAndroid
        renderIconLeft={() => <MaterialIconOnSurfaceVariant name={iconName} size={24} />}
        line1Text={title}
        // A third line would be truncated if names are long or the font scale is large.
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
