import type { Samples } from '#/stories/samples';
import { Card } from '#/ui-kit/components/layout/Card';
import { CardInner } from '#/ui-kit/components/layout/CardInner';
import { CenterContainer } from '#/ui-kit/components/layout/CenterContainer';
import { Divider } from '#/ui-kit/components/layout/Divider';
import { Section } from '#/ui-kit/components/layout/Section';
import { View } from '#/ui-kit/components/layout/View';
import { Text } from '#/ui-kit/components/texts/Text';
import { Absolute } from '#/ui-kit/galleryOnly/layout/Absolute';
import { HorizontalContainer } from '#/ui-kit/galleryOnly/layout/HorizontalContainer';
import { Spacer } from '#/ui-kit/galleryOnly/layout/Spacer';
import { VerticalContainer } from '#/ui-kit/galleryOnly/layout/VerticalContainer';

export const samples: Samples = {
  title: 'Layout',
  pieces: {
    View: () => (
      <View bg="lightBlue" p={3} width={0.5} border="1px solid blue" borderRadius="8px">
        <Text>Half as wide</Text>
      </View>
    ),
    'Card, CardInner, Divider, Spacer': () => (
      <>
        <Card showShadow>
          <CardInner>
            <Text>Subtotal</Text>
            <Text type="largeBold">£12.98</Text>
          </CardInner>
          <Divider my={2} style={{ alignSelf: 'stretch' }} />
          <CardInner>
            <Text>Delivery</Text>
            <Text type="largeBold">£1.99</Text>
          </CardInner>
        </Card>
        <Spacer mt={3} />
        <Card fullShadow>
          <Text>Full shadow</Text>
        </Card>
      </>
    ),
    'Section and containers': () => (
      <View bg="white">
        <Section>
          <Text>Section</Text>
        </Section>
        <VerticalContainer>
          <Text>VerticalContainer</Text>
        </VerticalContainer>
        <CenterContainer>
          <Text>CenterContainer</Text>
        </CenterContainer>
        <HorizontalContainer>
          <Text>HorizontalContainer</Text>
        </HorizontalContainer>
        <Absolute right={12} bottom={12}>
          <Text>Absolute</Text>
        </Absolute>
      </View>
    ),
  },
};
