import styled from "@emotion/styled";

/** The label line above a hosted payment field. */
export const FieldRow = styled.div({ display: "flex", minHeight: "20px" });
