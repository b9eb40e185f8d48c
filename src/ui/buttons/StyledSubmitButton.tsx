import styled from "@emotion/styled";
import { SubmitButton } from "./SubmitButton";

/** Submit button for screens that add their own styles to it. */
export const StyledSubmitButton = styled(SubmitButton)();
