import styled from "@emotion/styled";

/** Container for the buttons below a form's fields. */
export const FormActions = styled.div({ display: "grid", justifyItems: "center", gap: "1rem", marginTop: "1.5rem" });
