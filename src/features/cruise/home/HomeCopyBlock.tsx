import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { Button } from "#ui/buttons/Button";
import { useLinkHandler } from "#ui/hooks/useLinkHandler";
import { useSelectorWhenNetworkKnown } from "#ui/hooks/useSelectorWhenNetworkKnown";
import { SanitizedHtml } from "#ui/text/SanitizedHtml";
import type { TextProps } from "#ui/text/Text";
import { Body1, H3 } from "#ui/text/Typography";
import { selectHomeCopyBlockForPhase } from "./selectors";

/** Editorial text at the end of the home page. */
export function HomeCopyBlock() {
  const openLink = useLinkHandler();
  const { copyBlockTitle, copy, urlLink, urlTitle } = useSelectorWhenNetworkKnown(selectHomeCopyBlockForPhase) ?? {};
  const html = typeof copy === "string" ? copy : "";
  const hasLink = !!urlTitle && !!urlLink;
  if (!copyBlockTitle && !html && !hasLink) return null;
  return (
    <Block>
      {copyBlockTitle && <H3 align="center">{copyBlockTitle}</H3>}
      {html && <SanitizedHtml html={html} component={CenteredBody} />}
      {hasLink && (
        <Button kind="text_link" onClick={() => openLink(urlLink, "/")}>
          {urlTitle}
        </Button>
      )}
    </Block>
  );
}

/** Rendered as a `div`, because the HTML contains its own paragraphs. */
const CenteredBody = (props: TextProps) => <Body1 {...props} component="div" align="center" />;

const Block = styled.section({ padding: brandTheme.homeV2.copyBlock.padding, textAlign: "center" });
