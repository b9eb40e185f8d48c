import styled from "@emotion/styled";
import { Button } from "../buttons/Button";
import { TallImage } from "../images/TallImage";
import { PageColumn } from "../layout/PageColumn";
import { SanitizedHtml } from "../text/SanitizedHtml";
import { Body1, Body2, H1 } from "../text/Typography";
import type { ContentTemplateProps } from "./ContentTemplateProps";
import { resolveContentImageSrc } from "./resolveContentImageSrc";

/** Layout for a guide page, with text, an image and one button. */
export function GuideTemplate({ page: { headline, subhead, body, image, link }, onLink }: ContentTemplateProps) {
  const src = resolveContentImageSrc(image);
  return (
    <PageColumn as="section">
      <div>
        <Headline tabIndex={-1}>{headline}</Headline>
        {subhead && (
          <Body2 component="h2" margin="0 0 15px">
            {subhead}
          </Body2>
        )}
        <SanitizedHtml html={body} component={Body1} as="div" />
        {src && image?.alt && <Picture src={src} alt={image.alt} />}
      </div>
      {link?.type && link.text && (
        <Action kind="TERTIARY_CTA" role="link" type="button" onClick={() => onLink(link)}>
          {link.text}
        </Action>
      )}
    </PageColumn>
  );
}

const Headline = styled(H1)({ outline: "none" });

const Picture = styled(TallImage)({ margin: "1rem auto 0" });

const Action = styled(Button)({ justifySelf: "center" });
