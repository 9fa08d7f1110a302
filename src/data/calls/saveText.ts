import { isFailureKnown } from '@/data/api/apiError';
import type { StoreCall } from '@/data/api/storeCall';
import { type Edit, getJoinedTexts } from '@/data/api/storeChange';
import type { UnsavedText } from '@/data/records/unsavedText';
import { TEXT_CHANGED, TEXT_SAVED } from '@/data/store/actions/drafts';
import { changeCompany } from './changeCompany';
import { changeMembership } from './changeMembership';
import { changeSettings } from './changeSettings';

/** How a text reaches its record, also long after its page has gone. */
const changeRecord: Record<UnsavedText['record'], StoreCall<{ id: string } & Edit<object>, unknown>> = {
  company: ({ id, ...edit }) => changeCompany({ companyId: id, ...edit }),
  membership: ({ id, ...edit }) => changeMembership({ membershipId: id, ...edit }),
  organization: ({ id, ...edit }) => changeSettings({ organizationId: id, ...edit }),
};

/**
 * Saves what was typed into a field without a button, and keeps it until the server has it. Where others have changed the
 * same text, both versions take its place.
 */
export const saveText: StoreCall<UnsavedText, void> =
  ({ key, record, id, name, opened, text, isSent }) =>
  async (dispatch, getState) => {
    const ofField = (value: string) => ({ [name]: value });
    // Whoever has typed on meanwhile sends that when they leave the field.
    const isLatest = () => getState().draftsReducers.texts.some((each) => each.key === key && each.text === text);
    // The app may end before an answer comes.
    dispatch(TEXT_CHANGED({ key, changes: { isSent: true } }));
    try {
      await dispatch(changeRecord[record]({ id, opened: ofField(opened), edited: ofField(text) }));
      // What was typed since goes on from there.
      dispatch(isLatest() ? TEXT_SAVED({ key }) : TEXT_CHANGED({ key, changes: { opened: text, isSent: false } }));
    } catch (error) {
      const joined = getJoinedTexts<Record<string, string>>(error);
      const changes = joined
        ? { opened: joined.opened[name] ?? '', text: joined.edited[name], isSent: false }
        : isFailureKnown(error) && { isRefused: true, isSent };
      if (changes && isLatest()) dispatch(TEXT_CHANGED({ key, changes }));
      throw error;
    }
  };
