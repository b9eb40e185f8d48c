import styled from "@emotion/styled";
import { backgroundImages } from "#brand/images/backgroundImages";
import { cssUrl } from "../media/cssUrl";

/** Covers its positioned parent. */
export const AccountBackground = styled.div({
  position: "absolute",
  inset: 0,
  background: `${cssUrl(backgroundImages.background)} center / cover`,
});
