import { useState } from 'react';
import { FAB } from '@/ui/fab/FAB';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { ButtonFullAndroid } from '@/ui/rows/ButtonFullAndroid';
import { Tabs } from '@/ui/tabs/Tabs';
import { TabsWithScene } from '@/ui/tabs/TabsWithScene';
import type { TabItem } from '@/ui/tabs/tabItem';

const periods: TabItem[] = ['7 days', '28 days', '26 weeks', '12 months'].map((title) => ({ title, value: title }));
const lists: TabItem[] = [
  { title: 'Companies', value: 'companies' },
  { title: 'Users', value: 'users' },
  { title: 'Requests', value: 'requests', badge: 150 },
];
const onPress = () => undefined;

export function GalleryTabs() {
  const [period, setPeriod] = useState('28 days');

  return (
    <>
      <Tabs items={periods} selected={period} onChange={setPeriod} />
      <TabsWithScene
        items={lists}
        selected="users"
        renderScene={({ item }) => (
          <>
            {item.value === 'companies' && <FAB label="Create" icon="add" onPress={onPress} />}
            {item.value === 'users' && (
              <FAB
                label="Create"
                icon="add"
                actions={[
                  { icon: 'local-offer', label: 'Create Benefit', isDisabled: true, onPress },
                  { icon: 'event', label: 'Create Event', onPress },
                  { icon: 'create', label: 'Write a Post', onPress },
                ]}
              />
            )}
            <PageBodyScrollView>
              {Array.from({ length: 20 }, (_, index) => `${item.title} ${index + 1}`).map((label) => (
                <ButtonFullAndroid key={label} label={label} onTap={onPress} />
              ))}
            </PageBodyScrollView>
          </>
        )}
      />
    </>
  );
}
