export { duoPracticeImageSize, isDuoOuterScreen } from './duo';
export { Footer, type FooterProps } from './Footer';
export { FooterButton } from './FooterButton';
export { GradientPage, type GradientPageProps } from './GradientPage';
export { GradientPageScroll, type GradientPageScrollProps } from './GradientPageScroll';
export { globalStyles } from './globalStyles';
export { Header, type HeaderProps } from './Header';
export { SetupPage } from './SetupPage';
export { Waiting } from './Waiting';
