import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { useParams } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { anchorDownloadUrl } from "#core/contentUrls";
import { FEATURE_STATES } from "#core/states";
import type { RootState } from "#state/RootState";
import { selectUserIsPreCruise } from "#state/selectors/bookings";
import { selectIsSailing, selectUserFeatureState } from "#state/selectors/featureState";
import type { Lounge } from "#state/types/venues";
import { pdfLinkProps } from "#ui/buttons/pdfLinkProps";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { useSelectorWhenNetworkKnown } from "#ui/hooks/useSelectorWhenNetworkKnown";
import { LocationIcon } from "#ui/icons/LocationIcon";
import { HeroPage } from "#ui/layout/HeroPage";
import { PageColumn } from "#ui/layout/PageColumn";
import { IconDetailRow } from "#ui/lists/IconDetailRow";
import { MenuLinks } from "#ui/lists/MenuLinks";
import { ShipsWithVenue } from "#ui/lists/ShipsWithVenue";
import { LoadingOrUnavailablePage } from "#ui/loading/LoadingOrUnavailablePage";
import { SanitizedHtml } from "#ui/text/SanitizedHtml";
import { Body1, H1, H3 } from "#ui/text/Typography";
import { cruiseLoungesActions, loungesActions, shipsForLoungeActions } from "./reducers";

const { fetchLoungesAction } = loungesActions;
const { updateLoungesAction } = cruiseLoungesActions;
const { updateShipsForLoungeAction } = shipsForLoungeActions;
const LOADING_ACTION_TYPES = [fetchLoungesAction.type, updateLoungesAction.type, updateShipsForLoungeAction.type];

/**
 * Guests with a cruise see where the lounge is on their ship. All others see which ships have the lounge. In the state
 * `NO_NETWORK_AUTH`, guests see the location in any case.
 */
const selectShouldShowShips = (state: RootState) =>
  selectUserFeatureState(state) === FEATURE_STATES.UNAUTHENTICATED ||
  !(selectIsSailing(state) || selectUserIsPreCruise(state));
const selectShouldShowLocation = (state: RootState) =>
  !selectShouldShowShips(state) || selectUserFeatureState(state) === FEATURE_STATES.NO_NETWORK_AUTH;

export function LoungePage() {
  const { loungeId = "" } = useParams();
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const lounge = useSelector((state: RootState) => state.app.lounges[loungeId]);
  const showsLocation = useSelectorWhenNetworkKnown(selectShouldShowLocation);
  const showsShips = useSelectorWhenNetworkKnown(selectShouldShowShips);
  usePageTitle(lounge?.name, formatMessage(appMessages.lounge));

  const isLoungeMissing = !lounge;
  useEffect(() => {
    if (isLoungeMissing) dispatch(fetchLoungesAction());
    if (showsLocation) dispatch(updateLoungesAction(loungeId));
    if (showsShips) dispatch(updateShipsForLoungeAction(loungeId));
  }, [dispatch, loungeId, isLoungeMissing, showsLocation, showsShips]);

  if (!lounge) return <LoadingOrUnavailablePage fetches={LOADING_ACTION_TYPES} />;
  return <LoungeDetails lounge={lounge} showsLocation={showsLocation} showsShips={showsShips} />;
}

interface Props {
  lounge: Lounge;
  showsLocation: boolean;
  showsShips: boolean;
}

function LoungeDetails({ lounge: { id, name, image, description, menus }, showsLocation, showsShips }: Props) {
  const { formatMessage } = useIntl();
  const location = useSelector((state: RootState) => state.cruise.lounges[id]?.location);
  const ships = useSelector((state: RootState) => state.cruise.shipsForLounge[id]);
  function toMenuLinks({ menu, menuName = "", accessibleMenu }: Lounge["menus"][number]) {
    const address = anchorDownloadUrl(menu, { download: "inline" });
    if (!address) return [];
    const accessible = anchorDownloadUrl(accessibleMenu, { download: "attachment" });
    return {
      key: menuName,
      menu: { ...pdfLinkProps(address), children: menuName },
      accessible: accessible && {
        href: accessible,
        children: formatMessage(appMessages.accessibleMenu, { menuName }),
      },
    };
  }
  return (
    <HeroPage images={[anchorDownloadUrl(image.src)]} height="30vh">
      <PageColumn>
        <div>
          <H1 margin="0">{name}</H1>
          {showsLocation && location && (
            <IconDetailRow icon={<LocationIcon />} title={formatMessage(appMessages.location)} subtitle={location} />
          )}
          {description && <SanitizedHtml component={Body1} as="div" html={description} />}
        </div>
        {showsShips && <ShipsWithVenue name={name} ships={ships} />}
        {menus.length > 0 && (
          <section>
            <H3 component="h2">{formatMessage(appMessages.menu, { count: menus.length })}</H3>
            <MenuLinks menus={menus.flatMap(toMenuLinks)} />
          </section>
        )}
      </PageColumn>
    </HeroPage>
  );
}
