import type { ReactNode } from 'react';
import { View } from 'react-native';
import { SectionGroup } from '@/ui/sections/SectionGroup';

export interface ChartCardProps {
  label: string;
  /** Available width, including margins. */
  width: number;
  children: ReactNode;
}

/** Sum of the left and right margin. */
export const CARD_MARGINS = 16;

export function ChartCard({ label, width, children }: ChartCardProps) {
  return (
    <View style={{ width }}>
      <SectionGroup header={label} isCardView isMarginHorizontalSmall isIndented={false}>
        {children}
      </SectionGroup>
    </View>
  );
}
