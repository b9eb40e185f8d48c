import styled from "@emotion/styled";

/** As wide as its parent, up to a limit. */
export const MaxWidthBox = styled.div<{ maxWidth?: string }>(({ maxWidth }) => ({ width: "100%", maxWidth }));
