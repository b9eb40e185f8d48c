import styled from "@emotion/styled";

/** Around the button that ends a form. */
export const FormButtonRow = styled.div({ display: "flex", justifyContent: "center", marginTop: "1.5rem" });
