import styled from "@emotion/styled";

export const AboutListColumn = styled.div({ display: "flex", flexDirection: "column", gap: "1rem" });
