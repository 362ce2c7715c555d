import { useState } from 'react';

import { Button } from '#/ui-kit/components/buttons/Button';

type Props = { text: string; onPress: () => void; testID?: string };

/** A button that stays dark once a finger has touched it. */
export function TouchedButton({ text, onPress, testID }: Props) {
  const [isTouched, setIsTouched] = useState(false);
  return (
    <Button
      type={isTouched ? 'secondary' : 'tertiary'}
      size="small"
      text={text}
      onPressIn={() => setIsTouched(true)}
      onPress={onPress}
      containerStyle={{ alignSelf: 'stretch' }}
      testID={testID}
    />
  );
}
