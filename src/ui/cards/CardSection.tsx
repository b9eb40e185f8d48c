import styled from "@emotion/styled";

export const CardSection = styled.section({ padding: "1.5rem 1.5rem 0" });
