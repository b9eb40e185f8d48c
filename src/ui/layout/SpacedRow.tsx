import styled from "@emotion/styled";

/** One button or a dialog's buttons. */
export const SpacedRow = styled.div({ display: "flex", alignItems: "center", justifyContent: "space-around" });
