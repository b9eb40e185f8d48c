import styled from "@emotion/styled";
import { StackGrid } from "../layout/grids";

/**
 * Grid for the fields of a form, with two columns from tablet width. It sets the space between the fields and removes
 * their own margins.
 */
export const FieldGrid = styled(StackGrid)({ gap: "1.25rem 1rem", margin: "1.25rem 0", "&& > *": { margin: 0 } });
