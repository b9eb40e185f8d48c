import styled from "@emotion/styled";

export const PaddedSection = styled.section({ padding: "1.5rem 1.5rem 2rem" });
