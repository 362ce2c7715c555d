import { Icon } from '#/ui-kit/components/drawings/Icon';
import type { ViewProps } from '#/ui-kit/components/layout/View';
import {
  AppScanIcon,
  AppScanTitle,
  AppScanWrapper,
  SidebarHeader,
  SidebarInner,
  SidebarList,
  SidebarWrapper,
} from '#/ui-kit/galleryOnly/layout/sidebarParts';

type Props = ViewProps & {
  /** Asks members to scan the code in their app. */
  appScanEnabled?: boolean;
};

/** The menu at the side of a large screen; its items are `SidebarButton`s. */
export function Sidebar({ children, appScanEnabled = false, ...wrapperProps }: Props) {
  return (
    <SidebarWrapper {...wrapperProps}>
      <SidebarInner>
        <SidebarHeader style={appScanEnabled && { paddingBottom: 0 }}>
          <Icon name="vexa" width={135} height={42} colorName="secondary" />
          {appScanEnabled ? (
            <AppScanWrapper>
              <AppScanIcon>
                <Icon name="qrcode" size={40} colorName="white" />
              </AppScanIcon>
              <AppScanTitle>Scan your app</AppScanTitle>
            </AppScanWrapper>
          ) : null}
        </SidebarHeader>
        <SidebarList>{children}</SidebarList>
      </SidebarInner>
    </SidebarWrapper>
  );
}
