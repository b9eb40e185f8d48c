import styled from "@emotion/styled";
import type { ReactNode, Ref } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { FocusableScrollArea } from "../layout/scrollAreas";
import { safeAreaInsets } from "../styles/safeAreaInsets";
import { BaseModal } from "./BaseModal";
import { CloseButton } from "./CloseButton";

interface FullScreenDialogProps {
  open: boolean;
  onClose: () => void;
  /** Whether the content fills the whole width of the dialog. */
  noPadding?: boolean;
  closeButtonRef?: Ref<HTMLButtonElement>;
  /** Name of the dialog for screen readers. */
  label?: string;
  className?: string;
  children: ReactNode;
}

/** Dialog that fills the whole screen on phones. */
export function FullScreenDialog({
  open,
  onClose,
  noPadding,
  closeButtonRef,
  label,
  className,
  children,
}: FullScreenDialogProps) {
  const { formatMessage } = useIntl();
  return (
    <Frame isOpen={open} onRequestClose={onClose} contentLabel={label} className={className}>
      <Bar className="Bar">
        <CloseButton label={formatMessage(appMessages.close)} ref={closeButtonRef} onClick={onClose} />
      </Bar>
      <FocusableScrollArea style={{ padding: noPadding ? 0 : "0 24px 24px" }}>{children}</FocusableScrollArea>
    </Frame>
  );
}

const { mobileL } = brandTheme.breakpoints;

const { top, right, bottom, left } = safeAreaInsets;

const Frame = styled(BaseModal)({
  ".Overlay": { display: "grid", placeItems: "center" },
  ".Modal": {
    display: "flex",
    flexDirection: "column",
    width: "600px",
    maxWidth: "calc(100vw - 64px)",
    maxHeight: "calc(100% - 64px)",
    overflow: "hidden",
    borderRadius: "4px",
  },
  [`@media (max-width: ${mobileL}) and (orientation: portrait), (max-height: ${mobileL}) and (orientation: landscape)`]:
    {
      // The text of the phone's status bar is white, so leave the page's dark header visible behind it.
      ".Overlay": { paddingTop: top },
      ".Modal": {
        width: "100%",
        maxWidth: "none",
        height: "100%",
        maxHeight: "none",
        padding: [0, right, bottom, left].join(" "),
        borderRadius: 0,
      },
    },
});

const Bar = styled.div({ display: "flex", flex: "none", justifyContent: "flex-end", padding: "8px" });
