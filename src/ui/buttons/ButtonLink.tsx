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

/** Link that looks like a button and opens a page in the app. */
export const ButtonLink = styled(Button.withComponent(Link))(buttonLinkStyles);

/** Link that looks like a button and opens a URL outside the app. */
export const ExternalButtonLink = styled(Button.withComponent("a"))(buttonLinkStyles);
