import styled from "@emotion/styled";
import { Link } from "react-router";
import { Button } from "./Button";

const look = {
  display: "inline-flex",
  alignItems: "center",
  justifyContent: "center",
  textAlign: "center",
  textDecoration: "none",
} as const;

/** A link to a route that looks like a button. */
export const ButtonLink = styled(Button.withComponent(Link))(look);

/** The same for an address outside of the app. */
export const OutsideButtonLink = styled(Button.withComponent("a"))(look);
