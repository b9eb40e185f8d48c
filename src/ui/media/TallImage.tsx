import styled from "@emotion/styled";

/** A picture as large as the page allows, so that what stands below it still shows. */
export const TallImage = styled.img({ display: "block", maxWidth: "100%", maxHeight: "max(50vh, 16rem)" });
