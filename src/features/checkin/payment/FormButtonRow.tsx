import styled from "@emotion/styled";

/** Row for the submit button at the end of a form. */
export const FormButtonRow = styled.div({ display: "flex", justifyContent: "center", marginTop: "1.5rem" });
