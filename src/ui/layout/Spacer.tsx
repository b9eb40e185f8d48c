import styled from "@emotion/styled";
import { type SpacingProps, spacingMixin } from "./spacingMixin";

/** A padded block: `<Spacer top left="2rem">`. */
export const Spacer = styled.div<SpacingProps>(spacingMixin);
