import { createContext, useContext } from 'react';
import type { PropsWithChildren } from 'react';
import { useSelector } from 'react-redux';

import { fetchUser } from '#/core/member/memberCalls';
import { userSlice } from '#/core/member/userSlice';
import type { UserRecord } from '#/core/member/userSlice';

type UserContextValue = {
  /** Null while nobody is signed in. */
  user: UserRecord | null;
  fetchUser: (...args: Parameters<typeof fetchUser>) => void;
};

export const UserContext = createContext<UserContextValue>({ user: null, fetchUser() {} });

/** Tells the screens which member is signed in. */
export function UserProvider({ children }: PropsWithChildren) {
  const user = useSelector(userSlice.getUser);
  return <UserContext value={{ user, fetchUser }}>{children}</UserContext>;
}

export const useUser = () => useContext(UserContext);
