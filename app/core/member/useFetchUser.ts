import { useEffect, useEffectEvent, useState } from 'react';

import { store } from '#/core/globalStore/store';
import { useOneAtATime } from '#/core/hooks/useOneAtATime';
import { fetchUser } from '#/core/member/memberCalls';
import { useUser } from '#/core/member/UserProvider';
import { userSlice } from '#/core/member/userSlice';
import { isApiFailure } from '#/core/rest/ApiResult';

/** Loads the signed-in member's record; throws when the request fails or gets no answer. */
async function loadMember() {
  const member = userSlice.getUser(store.getState());
  if (!member?.externaluserid) return;

  const answer = await fetchUser(member);
  if (isApiFailure(answer)) throw answer;
}

/** The signed-in member, whose record is loaded on mounting and at every refresh. */
export function useFetchUser() {
  const { user } = useUser();
  const [isLoading, setLoading] = useState(false);
  const [error, setError] = useState<unknown>();
  // A second refresh can come before the state shows the first one.
  const oneAtATime = useOneAtATime();

  const refresh = () =>
    oneAtATime(async () => {
      setLoading(true);
      await loadMember().catch(setError);
      setLoading(false);
    });

  const loadAtFirst = useEffectEvent(refresh);
  useEffect(() => void loadAtFirst(), []);

  return { isLoading, error, user, refresh };
}
