import styled from "@emotion/styled";
import { StackGrid } from "../layout/grids";

/** The fields of a form: in pairs from the tablet on. The room between them is the grid's, whatever their own. */
export const FieldGrid = styled(StackGrid)({ gap: "1.25rem 1rem", margin: "1.25rem 0", "&& > *": { margin: 0 } });
