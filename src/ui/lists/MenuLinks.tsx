import styled from "@emotion/styled";
import type { ComponentPropsWithoutRef } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { focusRing } from "../styles/focusRing";

type Link = ComponentPropsWithoutRef<"a">;

interface Props {
  menus: readonly { key: string; menu: Link; accessible?: Link | null | "" }[];
}

/** Links to the menus of a restaurant or lounge, and to the accessible versions of these menus, if there are any. */
export const MenuLinks = ({ menus }: Props) => (
  <List>
    {menus.map(({ key, menu, accessible }) => (
      <li key={key}>
        <MenuLink {...menu} />
        {accessible && <MenuLink download {...accessible} />}
      </li>
    ))}
  </List>
);

const List = styled.ul({
  display: "grid",
  gap: "0.75rem",
  margin: 0,
  padding: 0,
  listStyle: "none",
  "& > li": {
    display: "grid",
    // Two columns, or one at large font sizes.
    gridTemplateColumns: "repeat(auto-fill, minmax(min(100%, max(7rem, 40%)), 1fr))",
    gap: "0.75rem",
  },
});

const { primary, white, boxShadow } = brandTheme;

const MenuLink = styled.a({
  display: "grid",
  placeItems: "center",
  minHeight: "45px",
  padding: "0.25rem 0.5rem",
  borderRadius: "5px",
  background: white,
  color: primary,
  ...boxShadow,
  fontSize: "0.875rem",
  textAlign: "center",
  textDecoration: "none",
  ...focusRing,
});
