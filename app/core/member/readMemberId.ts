import { store } from '#/core/globalStore/store';
import { getUser } from '#/core/member/userSlice';

/** Who is signed in at this moment, for what outlives a wait; nothing for a guest. */
export const readMemberId = () => getUser(store.getState())?.externaluserid;
