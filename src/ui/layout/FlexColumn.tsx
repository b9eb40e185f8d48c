import styled from "@emotion/styled";

export const FlexColumn = styled.div({ display: "flex", flexDirection: "column", height: "100%" });
