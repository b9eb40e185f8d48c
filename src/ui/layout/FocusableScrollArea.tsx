import styled from "@emotion/styled";
import type { ComponentPropsWithRef } from "react";
import { brandTheme } from "#brand/theme/brandTheme";

const Area = styled.div({
  flex: 1,
  overflow: "auto",
  overscrollBehavior: "contain",
  outline: "none",
  "&:focus-visible": { boxShadow: `inset 0 0 0 3px ${brandTheme.systemColors.focusBlue}` },
});

/** What scrolls in a dialog, a drawer or a page, also with the keyboard. */
export const FocusableScrollArea = (props: ComponentPropsWithRef<"div">) => <Area {...props} tabIndex={0} />;
