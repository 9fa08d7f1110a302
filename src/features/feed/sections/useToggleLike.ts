import { refetchPages } from '@/data/api/pageRefetches';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useAppDispatch } from '@/data/store/hooks';
import { selectionAsync } from '@/platform/haptics';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { toggleLike } from '../api/toggleLike';

/** Returns the handler of the like button of a post, or of a comment on it. */
export function useToggleLike(activityId: string, commentId?: string) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { organization, userRef } = useOrganizationContext();

  return () => {
    // Only ask guests to sign in. They may already have liked the post, and should see that first.
    if (!userRef) return navigation.navigate('ModalAuthPopup');
    selectionAsync();
    dispatch(toggleLike({ organizationId: organization.id, activityId, commentId })).catch(refetchPages);
  };
}
