import { store } from '#/core/globalStore/store';
import { userSlice } from '#/core/member/userSlice';

/** The id of the member who is signed in now, to compare after a wait; undefined for a guest. */
export const readMemberId = () => userSlice.getUser(store.getState())?.externaluserid;
