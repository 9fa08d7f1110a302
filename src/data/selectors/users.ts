import { useAppSelector } from '@/data/store/hooks';

/** Returns a user, unless their account is deleted. */
export const useSelectorUserById = (userId: string) =>
  useAppSelector((state) => state.usersReducers.users.find(({ id, deleteDate }) => id === userId && !deleteDate));
