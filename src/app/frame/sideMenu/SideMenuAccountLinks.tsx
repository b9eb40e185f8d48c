import styled from "@emotion/styled";
import { useSelector } from "react-redux";
import { Link, useLocation } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { selectIsAuthenticated } from "#state/selectors/account";

const Links = styled.div({
  display: "flex",
  flex: 1,
  gap: "20px",
  padding: "0 20px",
  "& > a": { lineHeight: "44px", color: "inherit", textDecoration: "none" },
  "& > a:focus-visible": { outline: `2px solid ${brandTheme.white}`, outlineOffset: "-6px" },
});

/** Links for opening the guest's account, signing in and signing out. */
export function SideMenuAccountLinks({ onPress }: { onPress: () => void }) {
  const { formatMessage } = useIntl();
  const location = useLocation();
  const isAuthenticated = useSelector(selectIsAuthenticated);
  return (
    <Links>
      {isAuthenticated ? (
        <>
          <Link to="/account/bookings" onClick={onPress}>
            {formatMessage(appMessages.myAccount)}
          </Link>
          <Link to="/logout" replace onClick={onPress}>
            {formatMessage(appMessages.logOut)}
          </Link>
        </>
      ) : (
        <Link to="/landing" state={{ referrer: location }} onClick={onPress}>
          {formatMessage(appMessages.logIn)}
        </Link>
      )}
    </Links>
  );
}
