import { gql } from '@apollo/client';
import { useQuery } from '@apollo/client/react';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { getGraphQLClient } from '#/core/graphql/graphQLClients';
import { attachUserAuthToken, getHttpLink, getRetryLink } from '#/core/graphql/links';
import { useQueryAgain } from '#/core/graphql/useQueryAgain';
import { setTokens } from '#/core/member/sessionStorage';
import { delay } from '#/core/time/delay';

import { openServices } from '../../../jest/openServices';
import { switchApps } from '../../../jest/switchApps';

const PATH = '/dev/graphql/member';
const getAddresses = gql`
  query getAddresses {
    getAddresses {
      addressId
    }
  }
`;
const outage = { path: PATH, answer: { status: 503 }, times: 99 };

const sandbox = openServices();
const requests = () => sandbox.control.requests(PATH).length;

/** Most lists tell that they are read anew; the rewards, which are read behind the screen, don't. */
describe.each([true, false])('with `notifyOnNetworkStatusChange` %s', (isTold) => {
  async function renderList() {
    const leaveAndReturn = switchApps();
    const [{ token, permanentToken }] = sandbox.control.world().members;
    await setTokens({ token, permanentToken });
    const client = getGraphQLClient([
      attachUserAuthToken(),
      getRetryLink({ delay: () => 0 }),
      getHttpLink(`${sandbox.origin}${PATH}`),
    ]);
    const { result } = renderHook(() => {
      const query = useQuery(getAddresses, { client, notifyOnNetworkStatusChange: isTold });
      useQueryAgain(query, true);
      return query;
    });
    await waitFor(() => expect(result.current.data).toBeDefined());
    const failToLoad = async () => {
      sandbox.control.addFault(outage);
      await act(() => result.current.refetch().catch(() => {}));
      await waitFor(() => expect(result.current.error).toBeDefined());
    };
    return { result, leaveAndReturn, failToLoad };
  }

  test('a list is repeated unseen until it is there, each time that it fails', async () => {
    const { result, leaveAndReturn, failToLoad } = await renderList();
    // In the same words each time.
    for (let failures = 0; failures < 2; failures += 1) {
      await failToLoad();
      const shown = result.current;
      const before = requests();
      await leaveAndReturn();
      await waitFor(() => expect(requests()).toBe(before + 1));
      await act(() => delay(100));
      expect(requests()).toBe(before + 1);
      expect(result.current).toBe(shown);

      sandbox.control.endFaults();
      await leaveAndReturn();
      await waitFor(() => expect(result.current.error).toBeUndefined());
      expect(result.current.data).toBe(shown.data);
    }
  });

  test('an answer to a repeat counts no more once the list was read anew', async () => {
    const { result, leaveAndReturn, failToLoad } = await renderList();
    const { data } = result.current;
    await failToLoad();
    sandbox.control.endFaults();
    const body = { data: { getAddresses: [] } };
    sandbox.control.addFault({ path: PATH, delay: 300, answer: { body } });
    const before = requests();
    await leaveAndReturn();
    await waitFor(() => expect(requests()).toBe(before + 1));

    await act(() => result.current.refetch());
    await act(() => delay(500));
    expect(result.current.data).toEqual(data);
    expect(result.current.error).toBeUndefined();
  });
});
