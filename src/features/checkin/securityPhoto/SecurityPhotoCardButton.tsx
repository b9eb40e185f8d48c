import styled from "@emotion/styled";
import type { ButtonHTMLAttributes } from "react";
import { systemColors } from "#brand/theme/systemColors";
import { PhotoIcon } from "#ui/icons/PhotoIcon";

const PhotoButton = styled.button({
  display: "flex",
  flex: 1,
  alignItems: "flex-end",
  justifyContent: "flex-end",
  padding: "0.5rem",
  border: "none",
  background: "none",
  color: systemColors.darkGray,
  cursor: "pointer",
  "& > svg": { width: "2.5rem", height: "2.5rem", opacity: 0.6 },
  "&:focus-visible": { outline: `3px solid ${systemColors.focusBlue}`, outlineOffset: "-3px" },
});

/** Button that covers a guest's photo and lets the guest replace it. */
export const SecurityPhotoCardButton = (props: ButtonHTMLAttributes<HTMLButtonElement>) => (
  <PhotoButton type="button" {...props}>
    <PhotoIcon />
  </PhotoButton>
);
