import { Link } from "react-router";
import { WhiteLogo } from "#ui/images/WhiteLogo";

/** Brand logo that links to the home page. */
export const HeaderLogo = () => (
  <Link to="/" style={{ display: "flex" }}>
    <WhiteLogo />
  </Link>
);
