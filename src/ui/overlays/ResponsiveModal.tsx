import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { toRem } from "../styles/getTypographyStyles";
import { BaseModal, type BaseModalProps } from "./BaseModal";
import { CloseButton } from "./CloseButton";
import { DIALOG_BUTTON } from "./dialogButton";
import type { OnButtonPress } from "./ModalButtonList";

export interface ResponsiveModalProps extends BaseModalProps {
  displayCloseButton?: boolean;
  onButtonPress?: OnButtonPress;
}

/** Dialog in the middle of the screen. */
export function ResponsiveModal({
  displayCloseButton = true,
  onButtonPress,
  className = "responsive_modal",
  children,
  ...props
}: ResponsiveModalProps) {
  const dismiss = () => onButtonPress?.(DIALOG_BUTTON.NONE);
  return (
    <Frame onRequestClose={dismiss} {...props} className={className}>
      <ScrollBox className="scrolling">{children}</ScrollBox>
      {displayCloseButton && <CornerCloseButton label="Close Modal" onClick={dismiss} />}
    </Frame>
  );
}

const { modal, devices } = brandTheme;

const getSizeStyles = (device: "mobile" | "tablet" | "desktop") => ({
  // In rem so that the dialog grows with the font.
  width: toRem(modal.width[device]),
  ".scrolling": { padding: `${modal.padding.vertical[device]} ${modal.padding.horizontal[device]}` },
});

const Frame = styled(BaseModal)({
  ".Modal": {
    position: "absolute",
    top: "50%",
    left: "50%",
    transform: "translate(-50%, -50%)",
    display: "flex",
    flexDirection: "column",
    maxWidth: "94vw",
    maxHeight: modal.maxHeight,
    borderRadius: modal.borderRadius,
    ...getSizeStyles("mobile"),
    [`@media ${devices.tablet}`]: getSizeStyles("tablet"),
    [`@media ${devices.laptopL}`]: getSizeStyles("desktop"),
  },
});

const ScrollBox = styled.div({ overflow: "auto", overscrollBehavior: "contain" });

const CornerCloseButton = styled(CloseButton)({
  position: "absolute",
  top: "8px",
  right: "8px",
  // The background hides the text that scrolls behind the button.
  borderRadius: "50%",
  background: brandTheme.white,
});
