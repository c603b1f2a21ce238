import type { ImageSourcePropType } from 'react-native';
import { TextStyled } from '@/components/TextStyled';

interface ErrorBlockProps {
  visible: boolean;
  mainText: string;
  icon?: ImageSourcePropType;
  subtitleText?: string;
  onPress?: () => void;
  testID?: string;
}

/** A notice with a warning; with an action it can be pressed. */
export function ErrorBlock({ visible, mainText, testID }: ErrorBlockProps) {
  return visible ? <TextStyled testID={testID}>{mainText}</TextStyled> : null;
}
