import styled from "@emotion/styled";
import { Button } from "../buttons/Button";
import { TallImage } from "../images/TallImage";
import { PageColumn } from "../layout/PageColumn";
import { SanitizedHtml } from "../text/SanitizedHtml";
import { Body1, Body2, H3 } from "../text/Typography";
import type { ContentTemplateProps } from "./ContentTemplateProps";
import { resolveContentImageSrc } from "./resolveContentImageSrc";

interface Props extends ContentTemplateProps {
  align?: "center" | "left";
}

/** Layout for a promotion page, with text, an image and one button in a single column. */
export function PromoTemplate({ page: { headline, subhead, body, image, link }, onLink, align = "center" }: Props) {
  const src = resolveContentImageSrc(image);
  return (
    <PageColumn as="section">
      <div>
        <H3 component="h1" align={align}>
          {headline}
        </H3>
        {subhead && (
          <Body2 component="h2" align={align} margin="0 0 15px">
            {subhead}
          </Body2>
        )}
        <SanitizedHtml html={body} component={Body1} as="div" align={align} />
      </div>
      <Column>
        {src && image?.alt && <TallImage src={src} alt={image.alt} />}
        {link?.type && (
          <Button kind="PRIMARY_CTA" role="link" type="button" onClick={() => onLink(link)}>
            {link.text}
          </Button>
        )}
      </Column>
    </PageColumn>
  );
}

const Column = styled.div({
  display: "flex",
  flexDirection: "column",
  alignItems: "center",
  gap: "1.5rem",
});
