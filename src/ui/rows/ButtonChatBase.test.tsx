import { render, screen } from '@testing-library/react-native';
import { IntlProvider } from 'react-intl';
import { ButtonChatBase } from './ButtonChatBase';

test.each([
  [true, 1],
  [false, 0],
])('labels a conversation as new for screen readers only if it is unread (%s)', (isUnread, marks) => {
  render(
    <IntlProvider locale="en">
      <ButtonChatBase isUnread={isUnread} line1Text="Ben Carter" value="9:41" />
    </IntlProvider>,
  );
  expect(screen.queryAllByLabelText('9:41, New')).toHaveLength(marks);
});
