import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";

export const TableRow = styled.tr({
  borderBottom: `1px solid ${brandTheme.gray}`,
  "& th, & td": { textAlign: "left", padding: "0 10px" },
});
