import styled from "@emotion/styled";
import { DEFAULT_SPACER_SIZE } from "../styles/spacingMixin";

export const CardSection = styled.section({ padding: `1.5rem ${DEFAULT_SPACER_SIZE} 0` });
