import { type CSSObject, css, type SerializedStyles } from "@emotion/react";
import styled from "@emotion/styled";
import type { AllHTMLAttributes, ComponentPropsWithRef, CSSProperties, ElementType, ReactElement, Ref } from "react";
import { preventPropForwarding } from "../styles/preventPropForwarding";
import { type TextColor, textColorCss } from "./textColors";
import { type TypographyVariant, VARIANT_ELEMENTS, VARIANT_STYLES } from "./variants";

interface TextStyleProps {
  variant?: TypographyVariant;
  color?: TextColor;
  /** "0" removes the variant's margin. */
  margin?: string;
  align?: "left" | "center" | "right" | "justify";
  textDecoration?: string;
  textTransform?: "uppercase" | "lowercase" | "capitalize" | "none";
  display?: CSSProperties["display"];
  fontWeight?: CSSProperties["fontWeight"];
  fontSize?: string;
  italic?: boolean;
  bold?: boolean;
}

export interface TextProps extends TextStyleProps, Omit<AllHTMLAttributes<HTMLElement>, keyof TextStyleProps | "as"> {
  /** Element or component that renders the text. A "span" is inline unless `display` is set. */
  component?: ElementType;
  /** Element to render instead of `component`. Unlike `component`, it doesn't affect the `display` style. */
  as?: ElementType;
  ref?: Ref<HTMLElement>;
}

/** Type of all text components. If `component` is set, they also accept the props of that component. */
export interface TextComponent {
  <Component extends ElementType>(
    props: { component: Component } & Omit<TextProps, "component" | "ref"> &
      Omit<ComponentPropsWithRef<Component>, keyof TextProps> & { ref?: Ref<never> },
  ): ReactElement;
  (props: TextProps): ReactElement;
}

interface TextStyles {
  variant: SerializedStyles;
  overrides: CSSObject;
}

/** Base component for all text components, which render all of the app's text. */
export const Text: TextComponent = ({
  variant,
  component,
  as,
  color,
  margin,
  align,
  textDecoration,
  textTransform,
  display,
  fontWeight,
  fontSize,
  italic,
  bold,
  ...attributes
}: TextProps) => {
  const element = as ?? component ?? (variant && VARIANT_ELEMENTS[variant]) ?? "p";
  const overrides: CSSObject = {
    margin: margin || undefined,
    textAlign: align,
    textDecoration: textDecoration || undefined,
    textTransform,
    ...(color && textColorCss(color)),
    display: display || (component === "span" ? "inline" : undefined),
    fontWeight: bold ? 700 : fontWeight || undefined,
    fontSize: fontSize || undefined,
    fontStyle: italic ? "italic" : undefined,
  };
  const Root = typeof element === "string" ? TextElement : TextWrapper;
  return (
    <Root
      as={element as "p"}
      look={{ variant: VARIANT_STYLES[variant ?? "body1"] ?? VARIANT_STYLES.body1, overrides }}
      {...(attributes as object)}
    />
  );
};

const numeralStyles = css({ "&&&": { fontVariantNumeric: "lining-nums proportional-nums" } });

const baseStyles = css({
  margin: 0,
  fontFamily: "inherit",
  fontSize: "inherit",
  fontWeight: "inherit",
  lineHeight: "inherit",
  // Links without a class come from HTML that a server sent. They are underlined and have the color of the surrounding
  // text so that they are readable on any background.
  "& a:not([class])": { color: "inherit" },
});

const getTextStyles = ({ look }: { look: TextStyles }) => [
  baseStyles,
  look.variant,
  { "&&&": look.overrides },
  numeralStyles,
];

/** Text rendered as an HTML element. Only valid HTML attributes are forwarded. */
const TextElement = styled("p")<{ look: TextStyles }>(getTextStyles);

/** Text rendered by another component. All props except `look` are forwarded. */
const TextWrapper = styled("p", preventPropForwarding("look"))<{ look: TextStyles }>(getTextStyles);
