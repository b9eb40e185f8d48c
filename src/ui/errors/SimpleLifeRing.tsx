import { useDispatch } from "react-redux";
import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import { routerPush } from "#state/actions/router";
import { Button } from "../buttons/Button";

/** Button that opens the home page, shown in place of a component that failed to render. */
export function SimpleLifeRing() {
  const dispatch = useDispatch();
  return (
    <Button kind="PRIMARY_CTA" type="button" onClick={() => dispatch(routerPush("/"))}>
      <FormattedMessage {...appMessages.home} />
    </Button>
  );
}
