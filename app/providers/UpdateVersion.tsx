import type { PropsWithChildren } from 'react';

import { useConfig } from '#/core/config/ConfigProvider';
import { UpdateView } from '#/notices/UpdateView';

/** Shows the update view instead of the app while a newer version is required. */
export function UpdateVersion({ children }: PropsWithChildren) {
  const { appUpdateRequired } = useConfig();
  return appUpdateRequired ? <UpdateView /> : children;
}
