export interface LogoProps {
  width: number;
  height: number;
}
