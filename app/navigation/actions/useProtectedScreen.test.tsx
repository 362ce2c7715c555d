import { act, renderHook } from '@testing-library/react-native';

import { store } from '#/core/globalStore/store';
import { userSlice } from '#/core/member/userSlice';
import { useProtectedScreen } from '#/navigation/actions/useProtectedScreen';
import { AlertProvider, useAlert } from '#/providers/AlertProvider';

const user = { externaluserid: '1', email: 'ada@example.com' };

test.each([
  ['a guest', null, false, false, undefined],
  ['a member', { ...user, checkEmail: true }, true, true, undefined],
  ['an unconfirmed member', { ...user, checkEmail: false }, true, false, 'activate_email'],
])('%s is noticed after the drawing', (_, member, isLoggedIn, isVerified, alertType) => {
  const useBoth = () => ({ ...useProtectedScreen(), ...useAlert() });
  const { result } = renderHook(useBoth, { wrapper: AlertProvider });
  const { getIsOkToProceed } = result.current;
  store.dispatch(member ? userSlice.setUser(member) : userSlice.logout());

  // The alert shows again when the check is repeated after closing it.
  const answers: object[] = [];
  while (answers.length < 2) {
    act(() => void answers.push(getIsOkToProceed()));
    expect(result.current.alert?.type).toBe(alertType);
    act(() => result.current.closeAlert());
  }
  expect(answers).toEqual(Array(2).fill({ isLoggedIn, isVerified }));
});
