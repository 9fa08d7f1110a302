import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { tap } from '@/data/hooks/tapForTests';
import { TextMarkdown } from './TextMarkdown';
import { TextRich } from './TextRich';

const opened: string[] = [];

jest.mock('@/ui/navigation/useNavigation', () => ({
  useNavigation: () => ({ navigateHref: ({ href }: { href: string }) => opened.push(href) }),
}));

beforeEach(() => {
  opened.length = 0;
});

test.each([
  ['[desk](front+desk@example.com)', 'desk', 'mailto:front%2Bdesk@example.com'],
  ['**Call _+41 78 123 45 67_**', '+41 78 123 45 67', 'tel:+41781234567'],
  ['Call +49 (0)30 901820', '+49 (0)30 901820', 'tel:+4930901820'],
  ['Call 030 901820', '030 901820', 'tel:030901820'],
  ['[**big** news](example.com)', 'big', 'http://example.com'],
])('opens the correct URL for the link in %s', async (markdown, label, href) => {
  render(<TextMarkdown Text={Text}>{markdown}</TextMarkdown>);
  await tap(label, { role: 'link' });
  expect(opened).toEqual([href]);
});

test('combines the styles of nested Markdown', () => {
  render(<TextMarkdown Text={Text}>**a _b_**</TextMarkdown>);
  expect(screen.getByText('b')).toHaveStyle({ fontWeight: '600', fontStyle: 'italic' });
});

test('renders hashtags and mentions as plain text unless the screen provides renderers', () => {
  const text = 'Hi @u1, see #news';
  const createText = (renderers: object) => (
    <TextRich Text={Text} testID="text" {...renderers}>
      {text}
    </TextRich>
  );
  render(createText({}));
  expect(screen.getByTestId('text')).toHaveTextContent(text);
  screen.rerender(
    createText({ renderMention: () => 'Anna', renderHashtag: ({ hashtag = '' }) => hashtag.toUpperCase() }),
  );
  expect(screen.getByTestId('text')).toHaveTextContent('Hi Anna, see NEWS');
});
