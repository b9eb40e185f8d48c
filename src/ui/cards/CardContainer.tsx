import styled from "@emotion/styled";

/** Around each finished card. */
export const CardContainer = styled.div();
