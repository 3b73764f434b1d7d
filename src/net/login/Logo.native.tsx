import { SvgXml } from 'react-native-svg';
import { loginSvgXml } from '@/assets/img/loginLogo';
import type { LogoProps } from './Logo.types';

export function Logo({ width, height }: LogoProps) {
  return (
    <SvgXml
      accessible
      accessibilityRole="image"
      accessibilityLabel="穗岚书舟"
      xml={loginSvgXml}
      width={width}
      height={height}
    />
  );
}
