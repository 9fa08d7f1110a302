import { useIntl } from 'react-intl';
import { hasMembershipVisibilityAccess } from '@/data/access/access';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { fetchGuideTranslation } from '@/data/calls/translations';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useConfirmedSubmit } from '@/data/hooks/useConfirmedSubmit';
import { useLoad } from '@/data/hooks/useLoad';
import { useSelectorGuideInRoute } from '@/data/selectors/guides';
import { useAppDispatch } from '@/data/store/hooks';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { getPageEditButton, type HeaderButton } from '@/ui/headers/headerButtons';
import { useShareButton } from '@/ui/headers/useShareButton';
import type { PageProps } from '@/ui/navigation/createScreen';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageLoadGate } from '@/ui/pages/PageLoadGate';
import { SectionHeader } from '@/ui/sections/SectionHeader';
import { TextRichTranslation } from '@/ui/text/TextRichTranslation';
import { fetchGuideDelete } from '../api/fetchGuideDelete';
import { fetchGuideGet } from '../api/fetchGuideGet';
import { GuideDescriptionRich } from '../guides/GuideDescriptionRich';

const PAGE_PATTERN = '/suite/organizations/:organizationId/information/guide/:guideId';

/** A guide that the admins of a location have written, such as how to use the coffee machine. */
export default function PageOrganizationInformationGuideMain({ route }: PageProps<typeof PAGE_PATTERN>) {
  const { guideId, organizationId } = route.params;
  useTrackAmplitudePageOpenEvent('Information Guide Opened');
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const getShareButton = useShareButton();
  const { isAdmin, roleType } = useOrganizationContext();
  const load = useLoad(fetchGuideGet, { guideId });
  const stored = useSelectorGuideInRoute();
  // If the viewer has no access, the server only returns the visibility of the guide.
  const guide = stored?.title ? stored : undefined;
  const deletion = useConfirmedSubmit(
    {
      title: intl.formatMessage({ defaultMessage: 'Delete Guide' }),
      subject: guide?.title,
      text: intl.formatMessage({
        defaultMessage: 'Are you sure you want to delete this guide? This action is irreversible.',
      }),
    },
    () => dispatch(fetchGuideDelete({ guideId })),
    useCloseScreen(),
  );

  const buttons: HeaderButton[] = [];
  if (guide) {
    const ids = { guideId, organizationId };
    buttons.push(getShareButton({ href: getPageLink(PAGE_PATTERN, ids), eventName: 'Guide Share Tapped', ids }));
    const more = { enabled: !deletion.isSubmitting, showInContextMenu: true };
    const edit = () => navigation.navigate('ModalOrganizationGuideUpdate', { organizationId, guide });
    if (isAdmin)
      buttons.push(
        {
          ...more,
          label: intl.formatMessage({ defaultMessage: 'Delete' }),
          isDestructive: true,
          onTap: deletion.submit,
        },
        getPageEditButton({ ...more, intl, onTap: edit }),
      );
  }

  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Guide' })} rightButtons={buttons} />
      {deletion.isSubmitting ? (
        <PageBodyLoading />
      ) : (
        <PageLoadGate
          load={load}
          record={guide}
          hasAccess={!stored || hasMembershipVisibilityAccess(roleType, stored.visibilityType)}
          notFoundText={intl.formatMessage({ defaultMessage: 'The guide does not exist or was deleted.' })}
          connectionErrorText={intl.formatMessage({
            defaultMessage: "Couldn't show guide. Check the internet and try again.",
          })}
        >
          {({ title, description = '', locale, media = [] }) => (
            <GuideDescriptionRich
              text={description}
              media={media}
              header={<SectionHeader label={title} headerIsLarge />}
              footer={
                <TextRichTranslation
                  text={description}
                  locale={locale}
                  fetchTranslation={(target) => fetchGuideTranslation({ id: guideId, locale: target })}
                />
              }
            />
          )}
        </PageLoadGate>
      )}
    </>
  );
}
