import styled from "@emotion/styled";
import { memo, type ReactNode } from "react";
import { Body2 } from "../text/Typography";

interface Props {
  imgSrc: string;
  altText: string;
  description: ReactNode;
}

const Row = styled.div({
  display: "flex",
  alignItems: "center",
  gap: "10px",
  marginBottom: "10px",
  "& > img": { flexShrink: 0, maxHeight: "100%" },
});

export const ImageDescriptionRow = memo(function ImageDescriptionRow({ imgSrc, altText, description }: Props) {
  return (
    <Row>
      <img src={imgSrc} alt={altText} />
      <Body2 margin="0">{description}</Body2>
    </Row>
  );
});
