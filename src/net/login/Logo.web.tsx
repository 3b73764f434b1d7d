import { Image } from 'react-native';
import { loginSvgXml } from '@/assets/img/loginLogo';
import type { LogoProps } from './Logo.types';

const uri = `data:image/svg+xml,${encodeURIComponent(loginSvgXml)}`;

/** A browser reads vector drawings by itself. */
export function Logo({ width, height }: LogoProps) {
  return <Image aria-label="穗岚书舟" source={{ uri }} style={{ width, height }} />;
}
