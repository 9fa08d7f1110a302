import { fireEvent, render, screen } from '@testing-library/react-native';
import { IntlProvider } from 'react-intl';
import { MAX_TEXT_LENGTH } from '@/data/forms/limits';
import { tap } from '@/data/hooks/tapForTests';
import { showAlert } from '@/platform/dialogs';
import { getThemeDefaultByScheme } from '@/ui/theme/themeNative';
import { CommentNewInput } from './CommentNewInput';

jest.mock('@/platform/dialogs', () => ({ showAlert: jest.fn() }));

const theme = getThemeDefaultByScheme('light');
const onSubmit = jest.fn();

const renderInput = (props: object) =>
  render(
    <IntlProvider locale="en">
      <CommentNewInput
        text=""
        placeholder="Write"
        onCommentNewChange={jest.fn()}
        onCommentNewSubmit={onSubmit}
        {...props}
      />
    </IntlProvider>,
  );

test("highlights URLs and valid mentions, but no hashtags if they aren't supported", () => {
  renderInput({ text: 'x.org @anna @ben #news', isMentionValid: (mention: string) => mention === 'anna' });
  const getColor = (text: string) => screen.getByText(text).props.style.color;
  expect(getColor('x.org')).toBe(theme.primary);
  expect(getColor('@anna')).toBe(theme.primary);
  expect(getColor('@ben')).toBe(theme.onSurfaceVariant);
  expect(getColor('#news')).toBe(theme.onSurfaceVariant);
});

test('disables the send button while the text is blank or a comment is being sent', async () => {
  renderInput({ text: ' \n' });
  await tap('Send', { disabled: true });
  renderInput({ text: 'Hi', isLoading: true });
  await tap('Send', { disabled: true });
  expect(onSubmit).not.toHaveBeenCalled();
  renderInput({ text: 'Hi' });
  await tap('Send');
  expect(onSubmit).toHaveBeenCalledTimes(1);
});

test('alerts the user when a pasted text reaches the character limit', () => {
  renderInput({});
  const paste = (length: number) => fireEvent.changeText(screen.getByLabelText('Write'), 'x'.repeat(length));
  paste(MAX_TEXT_LENGTH - 1);
  expect(showAlert).not.toHaveBeenCalled();
  paste(MAX_TEXT_LENGTH);
  expect(showAlert).toHaveBeenCalledTimes(1);
});
