import { NavigationContext } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { tap } from '@/data/hooks/tapForTests';
import { ActionIconAndroid } from './ActionIconAndroid';
import { ActionLink } from './ActionLink';
import { ButtonContainedAndroid } from './ButtonContainedAndroid';
import { ButtonFullListItem } from './ButtonFullListItem';

const calls: string[] = [];
const onTap = () => calls.push('tap');

jest.mock('@/ui/navigation/navigateHref', () => ({
  navigateHref: ({ href }: { href: string }) => calls.push(href),
}));

const wrapper = ({ children }: { children: ReactNode }) => (
  <NavigationContext value={{} as never}>{children}</NavigationContext>
);

beforeEach(() => {
  calls.length = 0;
});

test.each([
  ['button', <ButtonContainedAndroid key="" label="Open" onTap={onTap} href="/suite/chats" />],
  ['icon', <ActionIconAndroid key="" label="Open" iconNameAndroid="chat" onTap={onTap} href="/suite/chats" />],
])('a %s calls onTap before it opens its link, and opens the link only once on a double tap', async (_, element) => {
  render(element, { wrapper });
  await tap('Open');
  expect(calls).toEqual(['tap', '/suite/chats']);

  await tap('Open');
  expect(calls).toEqual(['tap', '/suite/chats', 'tap']);
});

test('a text link calls onTap and opens its URL, unless it is disabled', async () => {
  render(
    <View>
      <ActionLink onTap={onTap} href="tel:+41 78">
        Call
      </ActionLink>
      <ActionLink onTap={onTap} isDisabled>
        Off
      </ActionLink>
    </View>,
    { wrapper },
  );
  fireEvent.press(screen.getByText('Off'));
  await tap('Call', { role: 'link' });
  expect(calls).toEqual(['tap', 'tel:+41 78']);
});

test('a disabled button ignores taps, a loading one accepts them', async () => {
  render(
    <View>
      <ButtonFullListItem label="Disabled" onTap={onTap} isDisabled isLoading />
      <ButtonFullListItem label="Busy" onTap={onTap} isLoading />
    </View>,
  );
  await tap('Disabled', { disabled: true, busy: true });
  expect(calls).toEqual([]);
  await tap('Busy', { busy: true });
  expect(calls).toEqual(['tap']);
});
