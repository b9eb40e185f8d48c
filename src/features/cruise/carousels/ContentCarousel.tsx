import styled from "@emotion/styled";
import { cardImages } from "#brand/images/cardImages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import type { HomepageItem, LabelledLink } from "#state/types/content";
import { Button } from "#ui/buttons/Button";
import { useLinkHandler } from "#ui/hooks/useLinkHandler";
import { withFallbackImgSrc } from "#ui/images/withFallbackImgSrc";
import { cssUrl } from "#ui/styles/cssUrl";
import { focusRing } from "#ui/styles/focusRing";
import { preventPropForwarding } from "#ui/styles/preventPropForwarding";
import { DEFAULT_SPACER_SIZE } from "#ui/styles/spacingMixin";
import { Body1, H3 } from "#ui/text/Typography";
import { carouselImageAlt, getCarouselCategory } from "./carouselImageAlt";
import { SlideShow } from "./SlideShow";

interface Props {
  title?: string;
  action?: LabelledLink;
  items?: HomepageItem[];
  size?: string;
}

/** Titled carousel of linked pictures. */
export function ContentCarousel({ title, action = {}, items = [], size }: Props) {
  const { formatMessage } = useIntl();
  const openLink = useLinkHandler();
  if (items.length === 0) return null;
  const category = getCarouselCategory(title);
  return (
    <Section>
      {title && (
        <Header>
          <H3 component="h2" margin="0" style={{ flex: "1 1 8rem", textWrap: "balance" }}>
            {title}
          </H3>
          {action.label && action.link && (
            <HeaderLink kind="text" onClick={() => openLink(action.link, "/")}>
              {action.label}
            </HeaderLink>
          )}
        </Header>
      )}
      <SlideShow
        name={`${title ?? ""}-carousel`}
        slides={items.map((item) => {
          const alt = carouselImageAlt(item, category, formatMessage);
          return (
            <Slide key={item.link} type="button" onClick={() => openLink(item.link, "/")}>
              <Picture
                loading="lazy"
                src={item.image?.src}
                fallbackSource={EMPTY_IMAGE_SRC}
                // Leave the description empty if it only repeats the label below the picture.
                alt={alt === item.label ? "" : alt}
                isWide={size === "SMALL"}
                isAlone={items.length === 1}
              />
              {item.label && (
                <Body1 component="h3" color="secondary" margin="0.5rem 0 0" align="left">
                  {item.label}
                </Body1>
              )}
            </Slide>
          );
        })}
      />
    </Section>
  );
}

const { tablet, laptop } = brandTheme.devices;

/** The pictures extend to the right edge of the screen, although the page's content is narrower. */
const Section = styled.section({ "& [aria-roledescription=carousel]": { marginRight: "calc(50% - 50vw)" } });

/** The link wraps below the title if the font is large. */
const Header = styled.div({
  display: "flex",
  flexWrap: "wrap",
  alignItems: "baseline",
  columnGap: "1rem",
  marginBottom: "0.75rem",
});

const HeaderLink = styled(Button)({ flexShrink: 0, margin: 0, maxWidth: "100%", fontSize: "1rem" });

const Slide = styled.button({
  display: "block",
  // Make the slide as wide as its picture so that a long label wraps.
  width: "min-content",
  margin: 0,
  padding: "0 1rem 0 0",
  border: "none",
  background: "none",
  textAlign: "left",
  cursor: "pointer",
  ...focusRing,
});

interface PictureProps {
  isWide: boolean;
  isAlone: boolean;
}

const PictureFrame = styled(
  "img",
  preventPropForwarding("isWide", "isAlone"),
)<PictureProps>(({ isWide, isAlone }) => {
  const [phone, tabletWidth, laptopWidth] = isWide ? ["321px", "420px", "640px"] : ["241px", "315px", "480px"];
  const widths = {
    width: phone,
    [`@media ${tablet}`]: { width: tabletWidth },
    [`@media ${laptop}`]: { width: laptopWidth },
  };
  return {
    display: "block",
    aspectRatio: isWide ? "4 / 3" : "3 / 4",
    // Limit the width so that the whole picture and its label fit on a phone in landscape mode.
    maxWidth: isWide ? "80vh" : "45vh",
    objectFit: "cover",
    borderRadius: "4px",
    // Shown while the picture is loading, and if it can't be loaded.
    background: `${brandTheme.lighterGray} ${cssUrl(cardImages.fallback)} center / cover`,
    color: "transparent",
    ...(isAlone
      ? { width: `calc(100vw - 2 * ${DEFAULT_SPACER_SIZE})`, maxWidth: "57.5rem", maxHeight: "70vh" }
      : widths),
  };
});

/**
 * Transparent image, shown instead of a picture that can't be loaded. The frame's background stays visible, without the
 * browser's icon for broken images.
 */
const EMPTY_IMAGE_SRC = "data:image/svg+xml,%3Csvg xmlns='http://www.w3.org/2000/svg'/%3E";

const Picture = withFallbackImgSrc<PictureProps>(PictureFrame);
