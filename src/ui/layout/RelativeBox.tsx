import styled from "@emotion/styled";

/** What absolutely placed children hold on to. */
export const RelativeBox = styled.div({ position: "relative" });
