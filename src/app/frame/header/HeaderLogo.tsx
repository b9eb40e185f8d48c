import { Link } from "react-router";
import { WhiteLogo } from "#ui/images/WhiteLogo";

/** Logo of the brand, with a link to the home page. */
export const HeaderLogo = () => (
  <Link to="/" style={{ display: "flex" }}>
    <WhiteLogo />
  </Link>
);
