import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";

/** The red star before the label of a field that has to be filled in. Screen readers hear it from the field itself. */
export const RequiredMark = () => <Star aria-hidden>*</Star>;

const Star = styled.span({ marginRight: "4px", color: brandTheme.systemColors.red });
