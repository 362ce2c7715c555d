import { renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { FeeType } from '#/basket/totals/feeTypes';
import { ConfigContext, useConfig } from '#/core/config/ConfigProvider';
import type { Config } from '#/core/config/ConfigProvider';
import { useToolTipData } from '#/screens/tooltips/useToolTipData';

const tierOne = { minValue: '0', maxValue: '10.00', amount: '1.50' };
const tierTwo = { minValue: '10.01', maxValue: '15.00', amount: '0.75' };

const start = 'We charge this fee on orders with a subtotal below a certain amount.';
const end = 'You can remove this fee by adding more items to your basket.';

test.each<[string, Config['vexaDeliveryFees'], string]>([
  [
    'both tiers',
    { smallOrderFee: { tierOne, tierTwo } },
    `${start}\n\n(An order value between £0.00 - £10.00 has a £1.50 small order fee or an order value between £10.01 - £15.00, has a £0.75 small order fee.)\n\n${end}`,
  ],
  ['one tier', { smallOrderFee: { tierOne } }, `${start}\n\n${end}`],
  ['no settings', {}, `${start}\n\n${end}`],
])('explains the small order fee with %s', (_, vexaDeliveryFees, message) => {
  function Settings({ children }: PropsWithChildren) {
    return <ConfigContext value={{ ...useConfig(), vexaDeliveryFees }}>{children}</ConfigContext>;
  }
  const { result } = renderHook(useToolTipData, { wrapper: Settings });
  expect(result.current.toolTipInputs[FeeType.SmallOrderFee].message).toBe(message);
});
