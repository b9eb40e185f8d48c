import styled from "@emotion/styled";
import type { ReactNode, Ref } from "react";
import { useLocation } from "react-router";
import { brandTheme } from "#brand/theme/brandTheme";
import { useHomePageV2 } from "#ui/hooks/useHomePageV2";
import { EnvSafeArea } from "#ui/layout/safeArea";
import { footerScrollPadding } from "#ui/styles/footerLogoOverlap";
import { safeAreaInsets } from "#ui/styles/safeAreaInsets";
import { PullToRefreshContainer } from "./PullToRefreshContainer";

interface Props {
  header?: ReactNode;
  content?: ReactNode;
  footer?: ReactNode;
  /** Overlays, e.g. dialogs and the side menu. */
  children?: ReactNode;
  ref?: Ref<HTMLDivElement>;
}

/** Pages without pull-to-refresh, because they have their own scroll area and safe-area padding. */
const PULL_REFRESH_EXCLUDED_PATHS = ["/events", "/itinerary"];

/** CSS selector for the scroll area on pages without a footer menu. */
const WITHOUT_FOOTER = "&:not(:has(+ #app-footer > *))";

const Column = styled.div({
  display: "flex",
  flexDirection: "column",
  height: ["100vh", "100dvh"],
  overflow: "hidden",
  fontFamily: brandTheme.typography.defaultFontFamily,
});

const ScrollArea = styled.main({
  ...footerScrollPadding,
  position: "relative",
  flex: 1,
  minHeight: 0,
  overflow: "hidden auto",
  overscrollBehavior: "none",
  WebkitOverflowScrolling: "touch",
  // Without a footer menu, the page extends to the bottom of the screen, so it needs the safe-area inset.
  [WITHOUT_FOOTER]: { "--inset-bottom": safeAreaInsets.bottom },
});

/** App layout with a fixed header and footer. Only the page between them scrolls. */
export function AppLayout({ header, content, footer, children, ref }: Props) {
  const { pathname } = useLocation();
  const hasHomePageV2 = useHomePageV2();
  const hasOwnLayout = PULL_REFRESH_EXCLUDED_PATHS.includes(pathname) || (hasHomePageV2 && pathname === "/");
  return (
    <Column ref={ref}>
      {header}
      <ScrollArea id="scroll-container">
        {hasOwnLayout ? (
          content
        ) : (
          <PullToRefreshContainer>
            <EnvSafeArea>{content}</EnvSafeArea>
          </PullToRefreshContainer>
        )}
      </ScrollArea>
      {footer}
      {children}
    </Column>
  );
}
