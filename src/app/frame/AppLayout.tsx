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
  /** Dialogs, banners and sheets of the frame. */
  children?: ReactNode;
  ref?: Ref<HTMLDivElement>;
}

/** Pages with their own scroll area. */
const PULL_REFRESH_EXCLUDED_PATHS = ["/events", "/itinerary"];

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
  // If the footer has no menu, the page extends to the lower edge of the screen.
  "&:not(:has(+ #app-footer > *))": { "--inset-bottom": safeAreaInsets.bottom },
});

/** Layout of the app. The page scrolls between the header and the footer, which stay in place. */
export function AppLayout({ header, content, footer, children, ref }: Props) {
  const { pathname } = useLocation();
  const isHomePageV2 = useHomePageV2();
  const isPullRefreshDisabled = PULL_REFRESH_EXCLUDED_PATHS.includes(pathname) || (isHomePageV2 && pathname === "/");
  return (
    <Column ref={ref}>
      {header}
      <ScrollArea id="scroll-container">
        {isPullRefreshDisabled ? (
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
