import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { byBrand } from "#brand/theme/byBrand";
import { RenderList } from "#ui/lists/RenderList";
import { Label } from "#ui/text/Typography";

export interface EventTag {
  content: string;
  /**
   * Name of a theme color, or any CSS color. Defaults to the warning color. For neutral information, use
   * `brandTheme.tileBadge.secondaryBackground`.
   */
  backgroundColor?: string;
}

const Row = styled.div({
  display: "flex",
  flexWrap: "wrap",
  gap: "0.25rem",
  marginBottom: "0.25rem",
});
const Badge = styled(Label)({ padding: "0.2rem 0.5rem", borderRadius: "4px" });

const getTagBackground = ({ backgroundColor = "" }: EventTag) => {
  const token = brandTheme[backgroundColor as keyof typeof brandTheme];
  return (typeof token === "string" && token) || backgroundColor || brandTheme.tileBadge.background;
};

const renderTag = (tag: EventTag) => (
  <Badge
    component="span"
    textTransform="capitalize"
    margin="0"
    align="center"
    color={byBrand({ QMR: "white", VRX: tag.backgroundColor ? "secondary" : "white", LKQ: "secondary" })}
    style={{ background: getTagBackground(tag) }}
  >
    {tag.content}
  </Badge>
);

export const EventTags = ({ tags }: { tags?: readonly EventTag[] }) =>
  !!tags?.length && (
    <Row>
      <RenderList data={tags} renderItem={renderTag} keyExtractor={({ content }) => content} />
    </Row>
  );
