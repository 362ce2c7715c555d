import { act, renderHook } from '@testing-library/react-native';

import { store } from '#/core/globalStore/store';
import { attachApiAccessTokenContext } from '#/core/graphql/authTokens';
import { setTokens } from '#/core/member/sessionStorage';
import { userSlice } from '#/core/member/userSlice';
import { useVexaDeliveryGraphQLClient } from '#/restaurants/deliveryService/VexaDeliveryProvider';
import { findDeliveryAddressQuery } from '#/restaurants/deliveryService/vexaDeliveryService';

import { deliveryServices } from '../../../jest/deliveryServices';
import { openServices } from '../../../jest/openServices';

const sandbox = openServices();

test('tells the service who asks, each member through a client of their own', async () => {
  const { result } = renderHook(useVexaDeliveryGraphQLClient, {
    wrapper: deliveryServices(sandbox),
  });
  const query = { query: findDeliveryAddressQuery, variables: { address: 'SA1 1AA' } };

  const clientOfGuest = result.current;
  await clientOfGuest.query(query);

  const [{ user, token, permanentToken }] = sandbox.control.world().members;
  await setTokens({ token, permanentToken });
  act(() => void store.dispatch(userSlice.setUser(user)));
  const clientOfMember = result.current;
  expect(clientOfMember).not.toBe(clientOfGuest);
  await clientOfMember.query(query);
  await clientOfMember.query({
    ...query,
    fetchPolicy: 'no-cache',
    context: attachApiAccessTokenContext,
  });

  const headers = sandbox.control.requests('/dev/graphql/delivery').map((each) => each.headers);
  expect(headers).toHaveLength(3);
  const [ofGuest, ofMember, withAccessToken] = headers;
  expect(ofGuest).not.toHaveProperty('x-external-id');
  expect(ofMember).toMatchObject({
    'x-api-key': 'sandbox-delivery-key',
    'x-external-id': user.externaluserid,
    authorization: permanentToken,
  });
  expect(withAccessToken).toMatchObject({ 'x-external-id': user.externaluserid });
  expect(withAccessToken.authorization).not.toBe(permanentToken);

  act(() => void store.dispatch(userSlice.logout()));
  expect(result.current).not.toBe(clientOfMember);
});
