import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { Button } from "../buttons/Button";
import { edgeToEdgeStyles } from "../layout/safeArea";
import { cssUrl } from "../styles/cssUrl";
import { footerLogoOverlap } from "../styles/footerLogoOverlap";
import { DEFAULT_SPACER_SIZE } from "../styles/spacingMixin";
import { SanitizedHtml } from "../text/SanitizedHtml";
import { Body1, H1, H6 } from "../text/Typography";
import type { ContentTemplateProps } from "./ContentTemplateProps";
import { resolveContentImageSrc } from "./resolveContentImageSrc";

interface Props extends ContentTemplateProps {
  template: "HalfMast" | "ThirdMast";
}

/**
 * Layout for a content page with the headline on a wide image. With "HalfMast", the image fills half of the screen's
 * height, and the button is only shown if its link has a URL. With "ThirdMast", the image fills a third of the height,
 * and the page also shows the subhead.
 */
export function MastTemplate({ page: { headline, subhead, body, image, link }, onLink, template }: Props) {
  const isThirdMast = template === "ThirdMast";
  const minHeight = isThirdMast ? "33vh" : "50vh";
  const src = resolveContentImageSrc(image);
  const hasButton = !!link?.text && (isThirdMast || !!link.url);
  return (
    <Page>
      <HeadlineImage style={{ minHeight, backgroundImage: src && `${darkGradient}, ${cssUrl(src)}` }}>
        <Headline>{headline}</Headline>
      </HeadlineImage>
      {isThirdMast && subhead && <Subhead component="h2">{subhead}</Subhead>}
      <BodyText>
        <SanitizedHtml html={body} component={Body1} as="div" />
      </BodyText>
      {hasButton && (
        <Action kind="GUIDED_PAGE" role="link" type="button" onClick={() => onLink(link)}>
          {link.text}
        </Action>
      )}
    </Page>
  );
}

/** Aligns the text on and below the image with the text in a `PageColumn`. */
const columnStyles = { boxSizing: "border-box", width: "100%", maxWidth: "40rem", margin: "0 auto" } as const;

const Page = styled.section({ display: "flex", flexDirection: "column", minHeight: "100%" });

/** Darkens the lower part of the image so that the white headline is readable. */
const darkGradient = "linear-gradient(transparent 30%, rgba(0, 0, 0, 0.7))";

const HeadlineImage = styled.div({
  ...edgeToEdgeStyles,
  boxSizing: "border-box",
  display: "flex",
  alignItems: "end",
  paddingTop: "5rem",
  backgroundColor: brandTheme.primary,
  backgroundPosition: "center",
  backgroundSize: "cover",
});

const Headline = styled(H1)({
  "&&&": {
    ...columnStyles,
    padding: `0 ${DEFAULT_SPACER_SIZE} 0.5rem`,
    color: brandTheme.white,
    textShadow: "2px 2px 6px black",
  },
});

const Subhead = styled(H6)({ "&&&": { ...columnStyles, padding: `15px ${DEFAULT_SPACER_SIZE} 0` } });

const BodyText = styled.div({ ...columnStyles, flex: 1, padding: `0.5rem ${DEFAULT_SPACER_SIZE}` });

/** Button that fills the bottom of the screen on phones, and has a normal size on wider screens. */
const Action = styled(Button)({
  height: `calc(3.75rem + ${footerLogoOverlap})`,
  paddingBottom: footerLogoOverlap,
  [`@media ${brandTheme.devices.tablet}`]: {
    alignSelf: "center",
    width: "320px",
    height: "3.75rem",
    margin: "1rem 0 2rem",
    paddingBottom: 0,
  },
});
