import styled from "@emotion/styled";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { brandSiteUrl } from "#core/contentUrls";
import type { Cruise101Item, Cruise101Section } from "#state/types/home";
import type { PortEntry } from "#state/types/ship";
import { Button } from "#ui/buttons/Button";
import { useLinkHandler } from "#ui/hooks/useLinkHandler";
import { ExternalLinkIcon } from "#ui/icons/ExternalLinkIcon";
import { Accordion } from "#ui/lists/Accordion";
import { AccordionGroup } from "#ui/lists/AccordionGroup";
import { getDayFallbackImage } from "#ui/planner/dayPictures";
import { PictureSheet } from "#ui/planner/PictureSheet";
import { Body1, H1, H2, H3 } from "#ui/text/Typography";
import type { HomeDayInfo } from "../today/homeDay";
import { Cruise101RichText } from "./Cruise101RichText";
import { cruise101Icons } from "./cruise101Icons";

interface Props {
  dayInfo?: HomeDayInfo;
  portInfo?: PortEntry;
  sections: readonly Cruise101Section[];
}

/** Content of the dialog with the "Cruise 101" guide. */
export function Cruise101Sheet({ dayInfo, portInfo, sections }: Props) {
  const { formatMessage } = useIntl();
  const imageUrl = portInfo?.data.imageUrl;
  return (
    <>
      <PictureSheet image={imageUrl && brandSiteUrl(imageUrl)} fallbackImage={getDayFallbackImage(dayInfo)}>
        <H1 margin="0" align="center">
          {formatMessage(appMessages.cruise101Title)}
        </H1>
        <Body1 align="center">{formatMessage(appMessages.cruise101Description)}</Body1>
      </PictureSheet>
      <Cruise101Sections sections={sections} />
    </>
  );
}

const Cruise101Sections = ({ sections }: Pick<Props, "sections">) =>
  sections.map(({ id, data: { title, items = [] } }) => (
    <Section key={id}>
      <SectionHeader>
        <H2 margin="0">{title}</H2>
      </SectionHeader>
      <AccordionGroup multiSelect dense headingLevel={3}>
        {items.map((item, index) => (
          <Accordion
            // biome-ignore lint/suspicious/noArrayIndexKey: titles may repeat
            key={index}
            id={`${id}-${index}`}
            summary={<ItemSummary {...item} />}
            details={<Details {...item} />}
          />
        ))}
      </AccordionGroup>
    </Section>
  ));

function ItemSummary({ icon = "", title }: Cruise101Item) {
  const Icon = cruise101Icons[icon];
  return (
    <Line>
      {Icon && <Icon />}
      <Body1 component="span" color="secondary">
        {title}
      </Body1>
    </Line>
  );
}

const Details = ({ copy, linkLabel, linkDestination, highlightedSection: box }: Cruise101Item) => (
  <ItemDetails>
    <Cruise101RichText content={copy} />
    {linkLabel && <Cruise101Link label={linkLabel} url={linkDestination} />}
    {box?.highlightedTitle && (
      <Cruise101HighlightedSection
        title={box.highlightedTitle}
        copy={box.highlightedCopy}
        icon={box.highlightedIcon}
        link={box.linkLabel}
        url={box.linkDestination}
      />
    )}
  </ItemDetails>
);

interface HighlightedProps {
  title: string;
  copy?: string;
  icon?: string;
  link?: string;
  url?: string;
}

function Cruise101HighlightedSection({ title, copy, icon = "", link, url }: HighlightedProps) {
  const Icon = cruise101Icons[icon];
  return (
    <Box>
      <Line as="div">
        {Icon && <Icon />}
        <H3 component="h4" margin="0">
          {title}
        </H3>
      </Line>
      <Cruise101RichText content={copy} />
      {link && <Cruise101Link label={link} url={url} icon={false} />}
    </Box>
  );
}

function Cruise101Link({ label, url, icon = true }: { label: string; url?: string; icon?: boolean }) {
  const openLink = useLinkHandler();
  return (
    <TextLink kind="text_link" normalCase onClick={() => url && openLink(url, "/")}>
      {label}
      {icon && <ExternalLinkIcon width="16" height="16" />}
    </TextLink>
  );
}

const { lighterGray, primary, dividerColorBlue } = brandTheme;

const Section = styled.section({
  margin: "0 1rem 1.5rem",
  overflow: "hidden",
  borderRadius: "4px",
  ...brandTheme.boxShadow,
  "& > * + * + *": { borderTop: `1px solid ${dividerColorBlue}` },
});

const SectionHeader = styled.div({ padding: "1rem", background: lighterGray });

const Line = styled.span({ display: "flex", alignItems: "center", gap: "0.75rem", "& svg": { flexShrink: 0 } });

const ItemDetails = styled.div({
  display: "grid",
  justifyItems: "start",
  gap: "0.75rem",
  padding: "0.25rem 1rem 1.25rem",
});

const Box = styled.div({
  display: "grid",
  justifyItems: "start",
  gap: "0.75rem",
  boxSizing: "border-box",
  width: "100%",
  marginTop: "14px",
  padding: "20px 10px",
  borderRadius: "10px",
  background: lighterGray,
  color: primary,
});

const TextLink = styled(Button)({
  display: "inline-flex",
  alignItems: "center",
  gap: "0.25rem",
  minHeight: "44px",
  fontSize: "1rem",
  fontWeight: 600,
});
