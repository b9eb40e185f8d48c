import styled from "@emotion/styled";
import type { ComponentPropsWithRef } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { preventPropForwarding } from "../styles/preventPropForwarding";

/** What scrolls in a dialog, a drawer or a page, also with the keyboard. */
export const FocusableScrollArea = (props: ComponentPropsWithRef<"div">) => <Area {...props} tabIndex={0} />;

const Area = styled.div({
  flex: 1,
  overflow: "auto",
  overscrollBehavior: "contain",
  outline: "none",
  "&:focus-visible": { boxShadow: `inset 0 0 0 3px ${brandTheme.systemColors.focusBlue}` },
});

/** So high that even a short page can stay scrolled a little while the navigation bar hides and shows. */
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

/** Takes the rest of a flex column's height. */
export const ScrollArea = styled(
  "div",
  preventPropForwarding("top", "bottom", "height"),
)<ScrollAreaProps>(({ top, bottom, height }) => ({ top, bottom, height, flex: "1 1 auto", overflowY: "scroll" }));
