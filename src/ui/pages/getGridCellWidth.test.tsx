import { render, screen } from '@testing-library/react-native';
import { PixelRatio } from 'react-native';
import { FlexboxBox4 } from './FlexboxBox4';
import { FlexboxBox8 } from './FlexboxBox8';

test.each([
  [360, 1, 50, 100],
  [440, 1, 50, 100],
  [441, 1, 50, 50],
  [594, 1, 50, 50],
  [600, 1, 100 / 3, 50],
  [390, 2, 100, 100],
])('on a page with the width %i and font scale %i, small cells take %f percent and large ones %f', (...sizes) => {
  const [screenWidth, fontScale, small, big] = sizes;
  jest.spyOn(PixelRatio, 'getFontScale').mockReturnValue(fontScale);
  render(
    <>
      <FlexboxBox4 testID="small" screenWidth={screenWidth} />
      <FlexboxBox8 testID="big" screenWidth={screenWidth} />
    </>,
  );
  expect(screen.getByTestId('small')).toHaveStyle({ width: `${small}%` });
  expect(screen.getByTestId('big')).toHaveStyle({ width: `${big}%` });
});
