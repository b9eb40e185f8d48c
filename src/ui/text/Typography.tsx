import { Text, type TextComponent, type TextProps } from "./Text";

// Text components with a preset variant. Callers can override it with the `variant` prop.
export const Body1: TextComponent = (props: TextProps) => <Text variant="body1" {...props} />;
export const Body2: TextComponent = (props: TextProps) => <Text variant="body2" {...props} />;
export const Body2Bold: TextComponent = (props: TextProps) => <Text variant="body2Bold" {...props} />;
export const Body3: TextComponent = (props: TextProps) => <Text variant="body3" {...props} />;
export const Body3Bold: TextComponent = (props: TextProps) => <Text variant="body3Bold" {...props} />;
export const Body4: TextComponent = (props: TextProps) => <Text variant="body4" {...props} />;
export const Body4Bold: TextComponent = (props: TextProps) => <Text variant="body4Bold" {...props} />;
export const BodyDisplay: TextComponent = (props: TextProps) => <Text variant="bodyDisplay" {...props} />;
export const CTA: TextComponent = (props: TextProps) => <Text variant="cta" {...props} />;
export const TabBar: TextComponent = (props: TextProps) => <Text variant="tabBar" {...props} />;
export const H1: TextComponent = (props: TextProps) => <Text variant="h1" {...props} />;
export const H2: TextComponent = (props: TextProps) => <Text variant="h2" {...props} />;
export const H3: TextComponent = (props: TextProps) => <Text variant="h3" {...props} />;
export const H4: TextComponent = (props: TextProps) => <Text variant="h4" {...props} />;
export const H5: TextComponent = (props: TextProps) => <Text variant="h5" {...props} />;
export const H6: TextComponent = (props: TextProps) => <Text variant="h6" {...props} />;
export const PageTitle: TextComponent = (props: TextProps) => <Text variant="pageTitle" {...props} />;
export const Label: TextComponent = (props: TextProps) => <Text variant="label" {...props} />;
export const NavLabel: TextComponent = (props: TextProps) => <Text variant="navLabel" {...props} />;
export const ScreenReaderOnly: TextComponent = (props: TextProps) => <Text variant="srOnly" {...props} />;
export const SelectorLabel: TextComponent = (props: TextProps) => <Text variant="selectorLabel" {...props} />;
export const CTALink: TextComponent = (props: TextProps) => <Text variant="ctaLink" {...props} />;
export const CTALinkButton: TextComponent = (props: TextProps) => <Text variant="ctaLinkButton" {...props} />;

export const Link: TextComponent = (props: TextProps) => <Text variant="link" {...props} role={props.role ?? "link"} />;
export const LinkBody1: TextComponent = (props: TextProps) => <Text variant="linkBody1" {...props} role="link" />;
