import styled from "@emotion/styled";
import { DEFAULT_SPACER_SIZE } from "./spacingMixin";

export const PaddedSection = styled.section({ padding: `1.5rem ${DEFAULT_SPACER_SIZE} 2rem` });
