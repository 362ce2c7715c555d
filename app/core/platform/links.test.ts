import type * as Links from '#/core/platform/links';
import type * as Restart from '#/core/platform/restartApp';

jest.mock('expo', () => ({ ...jest.requireActual('expo'), reloadAppAsync: async () => {} }));

const link = 'doduzar://menu';

/** A run of the app that the phone says was started by the link. */
function startApp() {
  jest.resetModules();
  const { Linking } = jest.requireActual('react-native');
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue(link);
  const { links } = jest.requireActual<typeof Links>('./links');
  const { restartApp } = jest.requireActual<typeof Restart>('./restartApp');
  return { links, restartApp };
}

test('a restart does not follow the link again that had started the app', async () => {
  const { links, restartApp } = startApp();
  expect(await links.getInitialURL()).toBe(link);
  restartApp();
  expect(await startApp().links.getInitialURL()).toBeNull();
  expect(await startApp().links.getInitialURL()).toBe(link);
});
