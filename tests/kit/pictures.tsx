import styled from "@emotion/styled";
import type { ComponentType } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { FileLink } from "#ui/buttons/FileLink";
import type { IconProps } from "#ui/icons/createIcon";
import { AccentIcon } from "#ui/icons/IconWrapper";
import { SpaIcon } from "#ui/icons/SpaIcon";
import { AppStoreBadge } from "#ui/images/AppStoreBadge";
import { CoverImage } from "#ui/images/CoverImage";
import { ImageDescriptionRow } from "#ui/images/ImageDescriptionRow";
import { ImageMessage } from "#ui/images/ImageMessage";
import { IconDetailRow } from "#ui/lists/IconDetailRow";
import { ComponentExample, samplePicture } from "./ComponentExample";

const iconModules = import.meta.glob<Record<string, ComponentType<IconProps>>>("../../src/ui/icons/*.tsx", {
  eager: true,
});
const icons = Object.entries(iconModules).flatMap(([path, file]) => {
  const name = /(\w+)\.tsx$/.exec(path)?.[1] ?? "";
  const Icon = file[name];
  return Icon && !/^create|Wrapper|Mark$/.test(name) ? [{ name, Icon }] : [];
});

export const Pictures = () => (
  <>
    <ComponentExample of="icons">
      <Icons>
        {icons.map(({ name, Icon }) => (
          <figure key={name}>
            <Icon width="28" height="28" />
            <figcaption>{name.replace(/Icon/, "")}</figcaption>
          </figure>
        ))}
      </Icons>
    </ComponentExample>
    <ComponentExample of="icons/IconWrapper, lists/IconDetailRow">
      <AccentIcon IconComponent={<SpaIcon />} width="48px" height="48px" />
      <IconDetailRow icon={<SpaIcon />} title="Hot stones" subtitle="50 minutes" />
    </ComponentExample>
    <ComponentExample of="images/CoverImage">
      <CoverImage src={samplePicture} alt="" />
    </ComponentExample>
    <ComponentExample of="images/ImageMessage, images/ImageDescriptionRow">
      <ImageMessage src="/src/brand/images/emptyInbox.svg" alt="" text="No messages yet" />
      <ImageDescriptionRow imgSrc="/src/brand/images/QMR/mapMarker.svg" altText="" description="You are here" />
    </ComponentExample>
    <ComponentExample of="buttons/FileLink, images/AppStoreBadge">
      <FileLink fileName="/about.pdf">What to bring</FileLink>
      <AppStoreBadge />
    </ComponentExample>
  </>
);

const Icons = styled.div({
  display: "grid",
  gridTemplateColumns: "repeat(auto-fill, minmax(6.5rem, 1fr))",
  gap: "1rem 0.5rem",
  "& figure": { margin: 0, textAlign: "center", fontSize: "0.75rem", overflowWrap: "anywhere" },
  "& svg": { maxWidth: "100%", color: brandTheme.primary },
});
