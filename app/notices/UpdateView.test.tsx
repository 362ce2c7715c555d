import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { useAppConfigurationStore } from '#/core/config/appConfigurationStore';
import * as platform from '#/core/platform/app/platformName';
import { restartApp } from '#/core/platform/app/restartApp';
import { links } from '#/core/platform/otherApps/links';
import { monitoring } from '#/core/platform/sdks/monitoring';
import { UpdateView } from '#/notices/UpdateView';

jest.mock('#/core/platform/app/restartApp', () => ({ restartApp: jest.fn() }));

test('opens the store; a build without the store’s address stays here and says so', async () => {
  const openURL = jest.spyOn(links, 'openURL').mockResolvedValue();
  const addError = jest.spyOn(monitoring, 'addError');
  render(<UpdateView />);
  fireEvent.press(screen.getByText('Update Now'));
  expect(openURL).toHaveBeenCalledWith(expect.stringMatching(/\/app-store$/));

  useAppConfigurationStore.getState().updatePartialAppConfig({ links: { appStore: '' } });
  fireEvent.press(screen.getByText('Update Now'));
  await waitFor(() => expect(addError).toHaveBeenCalled());
  expect(openURL).toHaveBeenCalledTimes(1);
});

test('in a browser, loads the page anew', () => {
  jest.replaceProperty(platform, 'platformName', 'web');
  render(<UpdateView />);
  fireEvent.press(screen.getByText('Update Now'));
  expect(restartApp).toHaveBeenCalled();
});
