import type { ReactNode } from 'react';
import { View } from 'react-native';
import { SectionGroup } from '@/ui/sections/SectionGroup';

export interface ChartCardProps {
  label: string;
  /** What the card may take of its row. */
  width: number;
  children: ReactNode;
}

/** What the card keeps free at its sides. */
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
