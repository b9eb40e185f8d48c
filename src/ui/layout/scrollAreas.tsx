import styled from "@emotion/styled";
import type { ComponentPropsWithRef } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { preventPropForwarding } from "../styles/preventPropForwarding";

/** Scrollable part of a page or dialog. It can be focused so that guests can also scroll it with the keyboard. */
export const FocusableScrollArea = (props: ComponentPropsWithRef<"div">) => <Area {...props} tabIndex={0} />;

const Area = styled.div({
  flex: 1,
  overflow: "auto",
  overscrollBehavior: "contain",
  outline: "none",
  "&:focus-visible": { boxShadow: `inset 0 0 0 3px ${brandTheme.systemColors.focusBlue}` },
});

/**
 * Scrollable page. Its minimum height keeps short pages scrollable. Otherwise, they would jump back to the top when the
 * navigation bar hides.
 */
export const PageScrollArea = styled.div<{ backgroundColor?: string }>(({ backgroundColor }) => ({
  flex: 1,
  overflowX: "hidden",
  overflowY: "auto",
  minHeight: ["85vh", "85dvh"],
  backgroundColor,
}));

interface ScrollAreaProps {
  top?: string;
  bottom?: string;
  height?: string;
}

/** Scrollable area that fills the remaining height of a flex column. */
export const ScrollArea = styled(
  "div",
  preventPropForwarding("top", "bottom", "height"),
)<ScrollAreaProps>(({ top, bottom, height }) => ({ top, bottom, height, flex: "1 1 auto", overflowY: "scroll" }));
