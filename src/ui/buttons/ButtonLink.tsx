import styled from "@emotion/styled";
import { Link } from "react-router";
import { Button } from "./Button";

const buttonLinkStyles = {
  display: "inline-flex",
  alignItems: "center",
  justifyContent: "center",
  textAlign: "center",
  textDecoration: "none",
} as const;

/** A link to a route that looks like a button. */
export const ButtonLink = styled(Button.withComponent(Link))(buttonLinkStyles);

/** The same for an address outside of the app. */
export const ExternalButtonLink = styled(Button.withComponent("a"))(buttonLinkStyles);
