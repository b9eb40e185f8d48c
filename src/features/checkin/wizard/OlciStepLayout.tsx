import type { CSSObject } from "@emotion/react";
import styled from "@emotion/styled";
import type { ComponentProps, ReactNode } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { BaseModal } from "#ui/overlays/BaseModal";
import { safeAreaInsets } from "#ui/styles/safeAreaInsets";
import { DEFAULT_SPACER_SIZE } from "#ui/styles/spacingMixin";
import { refreshOlciData } from "../actions";
import { OlciTopBar } from "./OlciTopBar";

interface Props extends ComponentProps<typeof OlciTopBar> {
  /** Button at the bottom of the page. To submit a form, pass the form's name as `form`. */
  action?: { label: ReactNode } & ComponentProps<typeof SubmitButton>;
  /** Whether to show the loading overlay. It is always shown while the check-in is loading. */
  isLoading?: boolean;
  children?: ReactNode;
}

/** Layout for the wizard's pages. It covers the whole screen, including the app's header and footer. */
export function OlciStepLayout({ onBack, onClose, action, isLoading = false, children }: Props) {
  const isFetchingCheckin = useIsWaitingFor([refreshOlciData.type]);
  const { label, ...button } = action ?? {};
  return (
    <BaseModal isOpen isPage style={{ overlay: { background: brandTheme.white, animation: "none" } }}>
      <Sheet>
        <LoadingOverlay display={isFetchingCheckin || isLoading} />
        <OlciTopBar onBack={onBack} onClose={onClose} />
        <Body>
          <Column>{children}</Column>
        </Body>
        {action && (
          <Footer>
            <SubmitButton type="button" style={{ width: "100%" }} {...button}>
              {label}
            </SubmitButton>
          </Footer>
        )}
      </Sheet>
    </BaseModal>
  );
}

const { right, bottom, left } = safeAreaInsets;
const FADE_HEIGHT = "20px";

const Sheet = styled.div({
  boxSizing: "border-box",
  display: "flex",
  flexDirection: "column",
  width: "100vw",
  height: ["100vh", "100dvh"],
  overflow: "hidden",
  paddingBottom: bottom,
  background: brandTheme.white,
});

const getFadeStyles = (direction: string): CSSObject => ({
  content: '""',
  position: "sticky",
  zIndex: 1,
  display: "block",
  height: FADE_HEIGHT,
  background: `linear-gradient(${direction}, ${brandTheme.white}, rgba(255, 255, 255, 0))`,
  pointerEvents: "none",
});

/**
 * Scrollable content that fades out at the top and bottom. The fade consists of gradients, because a CSS mask would
 * also hide parts of a form's loading overlay.
 */
const Body = styled.div({
  flex: 1,
  overflow: "hidden auto",
  overscrollBehavior: "contain",
  paddingRight: right,
  paddingLeft: left,
  "&::before": { ...getFadeStyles("to bottom"), top: 0 },
  "&::after": { ...getFadeStyles("to top"), bottom: 0 },
});

const Column = styled.div({
  boxSizing: "border-box",
  display: "grid",
  gridTemplateColumns: "minmax(0, 1fr)",
  alignContent: "start",
  gap: "1.5rem",
  maxWidth: "720px",
  margin: "0 auto",
  padding: `0.25rem ${DEFAULT_SPACER_SIZE} 0.75rem`,
  // With large text, an email address can be wider than a phone's screen.
  overflowWrap: "break-word",
});

const Footer = styled.div({
  boxSizing: "border-box",
  flex: "none",
  width: "100%",
  maxWidth: "720px",
  margin: "0 auto",
  padding: `0.5rem ${DEFAULT_SPACER_SIZE} 0.75rem`,
});
