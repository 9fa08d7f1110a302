import { useAppSelector } from '@/data/store/hooks';

/** Somebody of the network, unless the account is gone. */
export const useSelectorUserById = (userId: string) =>
  useAppSelector((state) => state.usersReducers.users.find(({ id, deleteDate }) => id === userId && !deleteDate));
