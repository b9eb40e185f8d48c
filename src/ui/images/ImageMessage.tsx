import styled from "@emotion/styled";
import { Body1 } from "../text/Typography";
import { CenteredImage } from "./CenteredImage";

interface Props {
  src: string;
  alt: string;
  text: string;
  error?: string;
  errorLabel?: string;
}

/** Image with a message below it, e.g. for an empty page. */
export const ImageMessage = ({ src, alt, text, error, errorLabel }: Props) => (
  <Box>
    <CenteredImage src={src} alt={alt} height="15vh" />
    <Body1>{text}</Body1>
    {error && (
      <Body1 color="error">
        {errorLabel}: <br />
        {error}
      </Body1>
    )}
  </Box>
);

const Box = styled.div({
  margin: "0 10px 20px",
  textAlign: "justify",
  textAlignLast: "center",
  "&&& > p": { lineHeight: "1.1rem" },
});
