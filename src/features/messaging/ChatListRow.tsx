import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { brandTheme } from "#brand/theme/brandTheme";

interface Props {
  /** Radio button that selects the row. */
  input?: ReactNode;
  /** Circle with initials or an icon. */
  chatHead?: ReactNode;
  children: ReactNode;
  /** Shown at the end of the row. */
  button?: ReactNode;
}

/** Row in a list of conversations or contacts. */
export const ChatListRow = ({ input, chatHead, children, button }: Props) => (
  <ChatListRowBox as={input ? "label" : undefined}>
    {input}
    {chatHead}
    <Content>{children}</Content>
    {button}
  </ChatListRowBox>
);

const ChatListRowBox = styled.span({
  boxSizing: "border-box",
  display: "flex",
  alignItems: "center",
  gap: "0.75rem",
  width: "100%",
  minHeight: "4.5rem",
  padding: "0.75rem 0",
  color: brandTheme.textColorBody,
  textAlign: "left",
});

const Content = styled.span({ flex: 1, minWidth: 0 });

const { secondaryAccent, systemColors, headerBackground } = brandTheme;

/** Circle with a guest's initials or an icon. */
export const ChatHead = styled.span({
  flexShrink: 0,
  display: "grid",
  placeItems: "center",
  width: "2.75rem",
  height: "2.75rem",
  borderRadius: "50%",
  background: headerBackground,
  color: systemColors.white,
  fontFamily: brandTheme.typography.defaultFontFamily,
  fontSize: "0.95rem",
  fontWeight: 400,
  letterSpacing: "0.03em",
  "&[data-quiet]": { background: "none", border: `1px solid ${secondaryAccent}`, color: brandTheme.iconAccent },
});

/** List with dividers between its rows. */
export const ChatList = styled.ul({
  margin: 0,
  padding: 0,
  listStyle: "none",
  "& > li": {
    position: "relative",
    "&:not(:last-child)": { borderBottom: `1px solid ${brandTheme.dividerColorBlue}` },
    "& > :is(a, button, label)": {
      color: "inherit",
      textDecoration: "none",
      cursor: "pointer",
      WebkitTapHighlightColor: "transparent",
    },
    "& > :is(a, button)": { display: "block", width: "100%" },
    "@media (hover: hover)": { "& > :is(a, button, label):hover": { background: "rgba(0, 58, 89, 0.04)" } },
    "& > :is(a, button):active": { opacity: 0.6 },
    "& > a:focus-visible": { outline: `3px solid ${systemColors.focusBlue}`, outlineOffset: "-3px" },
  },
});
