import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { FocusableScrollArea } from "../layout/scrollAreas";
import { safeAreaInsets } from "../styles/safeAreaInsets";
import { BaseModal, type BaseModalProps } from "./BaseModal";
import { CloseButton } from "./CloseButton";

interface BottomSheetModalProps extends BaseModalProps {
  closeHandler: () => void;
}

/** Dialog at the bottom of the screen on phones, and near the top on wider screens. */
export function BottomSheetModal({ closeHandler, children, ...props }: BottomSheetModalProps) {
  return (
    <Frame onRequestClose={closeHandler} {...props}>
      <Bar>
        <CloseButton label="close" onClick={closeHandler} />
      </Bar>
      <Body>{children}</Body>
    </Frame>
  );
}

const { breakpoints, devices, dividerColor } = brandTheme;

const Frame = styled(BaseModal)({
  ".Modal": {
    position: "fixed",
    right: 0,
    bottom: 0,
    left: 0,
    display: "flex",
    flexDirection: "column",
    maxHeight: "calc(100% - 2rem)",
    [`@media ${devices.mobileL}`]: {
      position: "absolute",
      top: "2rem",
      right: "auto",
      bottom: "auto",
      left: "50%",
      width: breakpoints.mobileL,
      height: "532px",
      maxHeight: "calc(100vh - 4rem)",
      transform: "translateX(-50%)",
    },
    [`@media ${devices.tablet}`]: { width: "600px" },
  },
});

const Bar = styled.div({
  display: "flex",
  flex: "none",
  justifyContent: "flex-end",
  alignItems: "center",
  minHeight: "50px",
  borderBottom: `1px solid ${dividerColor}`,
});

const Body = styled(FocusableScrollArea)({
  padding: `24px 24px ${safeAreaInsets.bottom}`,
  [`@media ${devices.mobileL}`]: { paddingBottom: "24px" },
});
