import styled from "@emotion/styled";
import { Spinner } from "./Spinner";

/** In the middle of the screen. */
export const FixedSpinner = styled(Spinner)({
  position: "fixed",
  top: "50%",
  left: "50%",
  transform: "translate(-50%, -50%)",
});
