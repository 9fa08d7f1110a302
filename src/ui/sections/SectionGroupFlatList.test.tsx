import { render, screen } from '@testing-library/react-native';
import { FlatList, PixelRatio } from 'react-native';
import { Button3Lines } from '@/ui/rows/Button3Lines';
import { BUTTON_3_LINES_HEIGHT } from '@/ui/rows/rowHeights';
import { SectionGroupFlatList } from './SectionGroupFlatList';

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);

test.each([0.85, 1, 1.3])('rows have the height that the list expects when the font scale is %f', (fontScale) => {
  jest.spyOn(PixelRatio, 'getFontScale').mockReturnValue(fontScale);
  render(
    <SectionGroupFlatList
      items={['Anna', 'Ben']}
      rowHeight={BUTTON_3_LINES_HEIGHT}
      renderRow={({ item }) => <Button3Lines line1Text={item} testID={item} />}
    />,
  );
  const { length, offset } = screen.UNSAFE_getByType(FlatList).props.getItemLayout(null, 1);
  expect(length).toBeCloseTo(88 * Math.max(1, fontScale));
  expect(offset).toBe(length);
  expect(screen.getByTestId('Ben')).toHaveStyle({ height: length });
});
