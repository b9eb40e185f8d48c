import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";

/**
 * Red asterisk before the label of a required field. Screen readers skip it, because the field itself is marked as
 * required.
 */
export const RequiredMark = () => <Star aria-hidden>*</Star>;

const Star = styled.span({ marginRight: "4px", color: brandTheme.systemColors.red });
