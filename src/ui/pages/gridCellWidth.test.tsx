import { render, screen } from '@testing-library/react-native';
import { FlexboxBox4 } from './FlexboxBox4';
import { FlexboxBox8 } from './FlexboxBox8';

test.each([
  [360, 50, 100],
  [440, 50, 100],
  [441, 50, 50],
  [594, 50, 50],
  [600, 100 / 3, 50],
])('on a page %i wide small cells take %f percent and big ones %f', (screenWidth, small, big) => {
  render(
    <>
      <FlexboxBox4 testID="small" screenWidth={screenWidth} />
      <FlexboxBox8 testID="big" screenWidth={screenWidth} />
    </>,
  );
  expect(screen.getByTestId('small')).toHaveStyle({ width: `${small}%` });
  expect(screen.getByTestId('big')).toHaveStyle({ width: `${big}%` });
});
