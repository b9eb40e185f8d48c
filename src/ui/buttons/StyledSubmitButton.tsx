import styled from "@emotion/styled";
import { SubmitButton } from "./SubmitButton";

/** For screens that place the button by styles of their own. */
export const StyledSubmitButton = styled(SubmitButton)();
