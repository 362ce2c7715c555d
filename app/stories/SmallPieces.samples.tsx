import { useReducer, useState } from 'react';
import { View } from 'react-native';

import type { Samples } from '#/stories/samples';
import { BaseLink } from '#/ui-kit/components/buttons/BaseLink';
import { Link } from '#/ui-kit/components/buttons/Link';
import { Badge } from '#/ui-kit/components/drawings/Badge';
import { Verified } from '#/ui-kit/components/drawings/Verified';
import { ToastMessage } from '#/ui-kit/components/modals/ToastMessage';
import { AutoMultiStepProgressBar } from '#/ui-kit/components/progress/AutoMultiStepProgressBar';
import { MultiStepProgressBar } from '#/ui-kit/components/progress/MultiStepProgressBar';
import { RoundText } from '#/ui-kit/components/texts/RoundText';
import { Text } from '#/ui-kit/components/texts/Text';
import { RewardHero } from '#/ui-kit/galleryOnly/layout/RewardHero';
import { ScrollButtons } from '#/ui-kit/galleryOnly/layout/ScrollButtons';
import { Sidebar } from '#/ui-kit/galleryOnly/layout/Sidebar';
import { SidebarButton } from '#/ui-kit/galleryOnly/layout/SidebarButton';
import { SidebarReducer } from '#/ui-kit/galleryOnly/layout/sidebarReducer';
import { Tabs } from '#/ui-kit/galleryOnly/layout/Tabs';
import { TokenizedView } from '#/ui-kit/galleryOnly/layout/TokenizedView';
import { spacing } from '#/ui-kit/theme/theme';

const column = { gap: spacing.xSmall } as const;
const row = { flexDirection: 'row', gap: spacing.xSmall } as const;

function press() {}

function CountedLink() {
  const [presses, setPresses] = useState(0);
  return (
    <Link
      translation={`Didn't get the email? Resend it now, or try another address. (${presses})`}
      linkText="Resend it"
      onPress={() => setPresses(presses + 1)}
      type="medium"
    />
  );
}

function DrivenProgress() {
  const [step, setStep] = useState(1);
  return (
    <View style={column}>
      <MultiStepProgressBar numberOfSteps={3} currentStepIndex={step} />
      <BaseLink linkText="Next step" onPress={() => setStep(((step + 2) % 5) - 1)} type="medium" />
    </View>
  );
}

function Menu() {
  const [items, dispatch] = useReducer(SidebarReducer<{ active: 0 | 1; title: string }>, [
    { title: 'Menu', active: 1 },
    { title: 'Offers', active: 0 },
    { title: 'Rewards', active: 0 },
  ]);
  return (
    <View style={{ height: 580, transform: [{ translateX: 0 }] }}>
      <Sidebar appScanEnabled>
        {items.map(({ title, active }, index) => (
          <SidebarButton
            key={title}
            title={title}
            active={active}
            first={index === 0}
            last={index === items.length - 1}
            onPress={() => dispatch({ type: 'SET_ACTIVE', index })}
          />
        ))}
      </Sidebar>
    </View>
  );
}

export const samples: Samples = {
  title: 'Small pieces',
  pieces: {
    Badge: () => (
      <View style={row}>
        <Badge text="Collected" />
        <Badge text="Cancelled" highlight />
      </View>
    ),
    'Link and BaseLink': () => (
      <View style={column}>
        <CountedLink />
        <BaseLink linkText="Close my account" onPress={press} textColor="#E4002B" />
      </View>
    ),
    MultiStepProgressBar: DrivenProgress,
    AutoMultiStepProgressBar: () => (
      <AutoMultiStepProgressBar numberOfSteps={5} changeFrequency={800} />
    ),
    Tabs: () => <Tabs tabs={['Menu', 'Deals', 'Kids']} defaultSelected={1} mb={4} />,
    ToastMessage: () => (
      <View style={column}>
        <ToastMessage
          text="A delivery fee of £1.99 applies to this address. Change address"
          linkText="Change address"
          onLinkPress={press}
          ctaIcon="modalSmallClose"
          ctaIconColor="black"
          iconSize={12}
        />
        <ToastMessage type="success" text="Your card is saved." />
        <ToastMessage
          type="warning"
          text="We couldn’t load your saved card(s). Please choose a payment option below."
          ctaIcon="arrowRight"
          ctaIconColor="black"
        />
      </View>
    ),
    TokenizedView: () => (
      <TokenizedView padding="medium" backgroundColor="lightWarning" borderRadius="small">
        <Text>Need help with this order?</Text>
      </TokenizedView>
    ),
    Verified: () => <Verified />,
    RoundText: () => (
      <View style={row}>
        <RoundText label="1" type="small" fontWeight="bold" />
        <RoundText label="12" type="small" fontWeight="bold" isSelected />
      </View>
    ),
    'RewardHero: invite': () => (
      <RewardHero
        hasInvite
        title="Spin the bucket"
        playButton={{ text: 'Play now', onPress: press }}
        footnoteText="One go a day. Over 18s only. Rewards end after 7 days."
      />
    ),
    'RewardHero: no invite': () => (
      <RewardHero
        title="Earn your next go"
        subTitle="Order in the app or scan your code at the till"
        qrCodeButton={{ text: 'Scan at the till', onPress: press }}
        menuButton={{ text: 'Order in the app', onPress: press }}
      />
    ),
    Sidebar: Menu,
    ScrollButtons: () => (
      <View style={{ flexDirection: 'row', gap: 40, height: 160 }}>
        <ScrollButtons onPressUp={press} onPressDown={press} />
        <ScrollButtons disabledUp onPressUp={press} onPressDown={press} />
      </View>
    ),
  },
};
