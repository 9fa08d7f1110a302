import { render, screen } from '@testing-library/react-native';
import { IntlProvider } from 'react-intl';
import { ButtonChatBase } from './ButtonChatBase';

test('labels only unread conversations as new for screen readers', () => {
  render(
    <IntlProvider locale="en">
      <ButtonChatBase isUnread line1Text="Ben Carter" value="9:41" />
      <ButtonChatBase isUnread={false} line1Text="Anna Lindqvist" value="8:30" />
    </IntlProvider>,
  );
  expect(screen.queryAllByLabelText('9:41, New')).toHaveLength(1);
  expect(screen.queryAllByLabelText('8:30, New')).toHaveLength(0);
});
