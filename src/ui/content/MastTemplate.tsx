import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { Button } from "../buttons/Button";
import { edgeToEdge } from "../layout/safeArea";
import { cssUrl } from "../media/cssUrl";
import { SanitizedHtml } from "../text/SanitizedHtml";
import { Body1, H1, H6 } from "../text/Typography";
import type { ContentTemplateProps } from "./ContentTemplateProps";
import { readingColumn } from "./readingColumn";
import { resolveContentImageSrc } from "./resolveContentImageSrc";

interface Props extends ContentTemplateProps {
  /** What the picture takes of the screen's height, in percent. */
  height: 50 | 33;
}

/** The headline on a picture across the top, the text below it. Only the lower mast has room for a subhead. */
export function MastTemplate({ page: { headline, subhead, body, image, link }, onLink, height }: Props) {
  const src = resolveContentImageSrc(image);
  const hasButton = !!link?.text && (height === 33 || !!link.url);
  return (
    <Sheet>
      <Mast style={{ minHeight: `${height}vh`, backgroundImage: src && `${darkened}, ${cssUrl(src)}` }}>
        <Headline>{headline}</Headline>
      </Mast>
      {height === 33 && subhead && <Subhead component="h2">{subhead}</Subhead>}
      <Text>
        <SanitizedHtml html={body} component={Body1} as="div" />
      </Text>
      {hasButton && (
        <Action kind="GUIDED_PAGE" role="link" type="button" onClick={() => onLink(link)}>
          {link.text}
        </Action>
      )}
    </Sheet>
  );
}

const Sheet = styled.section({ display: "flex", flexDirection: "column", minHeight: "100%" });

/** White words stay readable on a bright picture. */
const darkened = "linear-gradient(transparent 30%, rgba(0, 0, 0, 0.7))";

const Mast = styled.div({
  ...edgeToEdge,
  boxSizing: "border-box",
  display: "flex",
  alignItems: "end",
  paddingTop: "5rem",
  backgroundColor: brandTheme.primary,
  backgroundPosition: "center",
  backgroundSize: "cover",
});

const Headline = styled(H1)({
  "&&&": { ...readingColumn, padding: "0 1rem 0.5rem", color: brandTheme.white, textShadow: "2px 2px 6px black" },
});

const Subhead = styled(H6)({ "&&&": { ...readingColumn, padding: "15px 1rem 0" } });

const Text = styled.div({ ...readingColumn, flex: 1, padding: "0.5rem 1rem" });

/** A bar at the edge of a phone, a button on wider screens. */
const Action = styled(Button)({
  [`@media ${brandTheme.devices.tablet}`]: { alignSelf: "center", width: "320px", margin: "1rem 0 2rem" },
});
