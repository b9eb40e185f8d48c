import styled from "@emotion/styled";

export const BorderedTable = styled.table({
  borderCollapse: "collapse",
  fontSize: "0.875rem",
  "&, & th, & td": { border: "1px solid black" },
  "& tr, & th, & td": { padding: "7px" },
  "& th, & td": { textAlign: "center" },
  "& tr:last-of-type": { borderBottom: "4px solid black" },
});
