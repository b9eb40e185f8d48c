import { useSelector } from "react-redux";
import { Outlet } from "react-router";
import { selectRegisteredGuestTokenRefreshRequired } from "#state/selectors/account";
import { AccountBackground } from "#ui/layout/backgrounds";
import { PageContainer } from "#ui/layout/PageContainer";
import { TokenRefreshDialog } from "../components/TokenRefreshDialog";

/** The guest's own area, under "/account". It shows nothing while it asks for the password. */
export function AccountArea() {
  const isPasswordRequired = useSelector(selectRegisteredGuestTokenRefreshRequired);
  return (
    <>
      <TokenRefreshDialog />
      {isPasswordRequired ? (
        <PageContainer header footer tabs style={{ position: "relative" }}>
          <AccountBackground />
        </PageContainer>
      ) : (
        <Outlet />
      )}
    </>
  );
}
