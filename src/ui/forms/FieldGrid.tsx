import styled from "@emotion/styled";
import { StackGrid } from "../layout/grids";

/**
 * Grid for form fields, with two columns on tablets and wider screens. It sets the space between the fields and removes
 * their own margins.
 */
export const FieldGrid = styled(StackGrid)({ gap: "1.25rem 1rem", margin: "1.25rem 0", "&& > *": { margin: 0 } });
