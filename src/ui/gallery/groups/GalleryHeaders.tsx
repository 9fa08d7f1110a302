import { useState } from 'react';
import { useIntl } from 'react-intl';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { getModalCloseButton, getModalSaveButton, getPageEditButton } from '@/ui/headers/headerButtons';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { ButtonFullAndroid } from '@/ui/rows/ButtonFullAndroid';

const kinds = ['Page', 'Long title', 'Modal', 'Modal with label', 'Modal without a way back', 'Search'] as const;

export function GalleryHeaders() {
  const [kind, setKind] = useState<(typeof kinds)[number]>('Page');
  const [lastAction, setLastAction] = useState('');

  return (
    <PageBodyScrollView>
      <Header kind={kind} onAction={setLastAction} />
      {kinds.map((label) => (
        <ButtonFullAndroid key={label} label={label} isSmallAndroid onTap={() => setKind(label)} />
      ))}
      <ButtonFullAndroid label="Last action" description={lastAction} />
    </PageBodyScrollView>
  );
}

function Header({ kind, onAction }: { kind: (typeof kinds)[number]; onAction: (text: string) => void }) {
  const intl = useIntl();
  const action = (label: string) => ({ label, onTap: () => onAction(label) });
  const leftButtons = [getModalCloseButton({ intl })];

  if (kind === 'Page' || kind === 'Long title') {
    const buttons = [
      getPageEditButton({ intl, ...action('Edit') }),
      { ...action('Share'), icon: 'share' as const },
      { ...action('Archive'), showInContextMenu: true },
      { ...action('Delete'), showInContextMenu: true, enabled: false },
    ];
    const titleText = kind === 'Page' ? 'Room' : 'A room with a name that is too long for any header';
    return <HeaderForPages titleText={titleText} rightButtons={buttons} />;
  }
  if (kind === 'Modal') {
    const save = getModalSaveButton({ intl, ...action('Save') });
    return <HeaderForModals titleText="Edit Room" leftButtons={leftButtons} rightButtons={[save]} />;
  }
  if (kind === 'Modal with label')
    return <HeaderForModals titleText="Edit Room" leftButtons={leftButtons} rightButtons={[action('Next')]} />;
  if (kind === 'Search')
    return <HeaderForModals searchBar={{ autoFocus: true, onChange: (text) => onAction(`Search for "${text}"`) }} />;
  return <HeaderForModals titleText="Welcome" rightButtons={[{ ...action('Save'), enabled: false }]} />;
}
