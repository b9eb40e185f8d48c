import styled from "@emotion/styled";

export const RightAlignedBlock = styled.div({ margin: "0 auto", textAlign: "right" });
