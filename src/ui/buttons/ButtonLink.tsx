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

/** Link to a route of the app that looks like a button. */
export const ButtonLink = styled(Button.withComponent(Link))(buttonLinkStyles);

/** Link to a URL outside the app that looks like a button. */
export const ExternalButtonLink = styled(Button.withComponent("a"))(buttonLinkStyles);
