import { useWindowDimensions } from 'react-native';

/** The most that a picture above a text or a button may take: in a low window, nothing would tell of them. */
export function useMaxPictureHeight() {
  const { height } = useWindowDimensions();
  return height * (height < 600 ? 0.3 : 0.4);
}
