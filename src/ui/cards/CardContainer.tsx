import styled from "@emotion/styled";

export const CardContainer = styled.div();
