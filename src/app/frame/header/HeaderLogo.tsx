import { Link } from "react-router";
import { WhiteLogo } from "#ui/images/WhiteLogo";

/** The brand's name; it leads home. */
export const HeaderLogo = () => (
  <Link to="/" style={{ display: "flex" }}>
    <WhiteLogo />
  </Link>
);
