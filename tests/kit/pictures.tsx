import styled from "@emotion/styled";
import type { ComponentType } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import type { IconProps } from "#ui/icons/drawIcon";
import { AccentIcon } from "#ui/icons/IconWrapper";
import { SpaIcon } from "#ui/icons/SpaIcon";
import { AppStoreBadge } from "#ui/media/AppStoreBadge";
import { CoverImage } from "#ui/media/CoverImage";
import { FileLink } from "#ui/media/FileLink";
import { IconDetailRow } from "#ui/media/IconDetailRow";
import { ImageDescriptionRow } from "#ui/media/ImageDescriptionRow";
import { ImageMessage } from "#ui/media/ImageMessage";
import { Piece, picture } from "./Piece";

const files = import.meta.glob<Record<string, ComponentType<IconProps>>>("../../src/ui/icons/*.tsx", { eager: true });
const icons = Object.entries(files).flatMap(([path, file]) => {
  const name = /(\w+)\.tsx$/.exec(path)?.[1] ?? "";
  const Icon = file[name];
  return Icon && !/^draw|Wrapper|Mark$/.test(name) ? [{ name, Icon }] : [];
});

export const Pictures = () => (
  <>
    <Piece of="icons">
      <Icons>
        {icons.map(({ name, Icon }) => (
          <figure key={name}>
            <Icon width="28" height="28" />
            <figcaption>{name.replace(/Icon/, "")}</figcaption>
          </figure>
        ))}
      </Icons>
    </Piece>
    <Piece of="icons/IconWrapper, media/IconDetailRow">
      <AccentIcon IconComponent={<SpaIcon />} width="48px" height="48px" />
      <IconDetailRow icon={<SpaIcon />} title="Hot stones" subtitle="50 minutes" />
    </Piece>
    <Piece of="media/CoverImage">
      <CoverImage src={picture} alt="" />
    </Piece>
    <Piece of="media/ImageMessage, media/ImageDescriptionRow">
      <ImageMessage src="/src/brand/images/emptyInbox.svg" alt="" text="No messages yet" />
      <ImageDescriptionRow imgSrc="/src/brand/images/QMR/mapMarker.svg" altText="" description="You are here" />
    </Piece>
    <Piece of="media/FileLink, media/AppStoreBadge">
      <FileLink fileName="/about.pdf">What to bring</FileLink>
      <AppStoreBadge />
    </Piece>
  </>
);

const Icons = styled.div({
  display: "grid",
  gridTemplateColumns: "repeat(auto-fill, minmax(6.5rem, 1fr))",
  gap: "1rem 0.5rem",
  "& figure": { margin: 0, textAlign: "center", fontSize: "0.75rem", overflowWrap: "anywhere" },
  "& svg": { maxWidth: "100%", color: brandTheme.primary },
});
