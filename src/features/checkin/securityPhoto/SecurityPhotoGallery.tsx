import styled from "@emotion/styled";
import { useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { deviceDetect } from "#core/deviceDetect";
import { formatFullName } from "#core/text";
import { cameraPlugin } from "#native/cameraPlugin";
import { selectCurrentUser } from "#state/selectors/account";
import type { BookingVoyageGuest } from "#state/types/account";
import { HorizontalScroll, type ScrollItemProps } from "#ui/lists/HorizontalScroll";
import { DrawerModal } from "#ui/overlays/DrawerModal";
import { DIALOG_BUTTON } from "#ui/overlays/dialogButton";
import { Body1 } from "#ui/text/Typography";
import { selectSecurityPhotos } from "../selectors";
import { SecurityPhotoCard } from "./SecurityPhotoCard";
import { SecurityPhotoCardButton } from "./SecurityPhotoCardButton";
import { securityPhotoActions } from "./securityPhotos";

const { Direction, ResultType, Source } = cameraPlugin;

/** Takes a photo, or lets the guest pick one. Returns undefined if the guest cancels or there is no camera. */
const takePhoto = async (source: keyof typeof Source) => {
  const photo = await cameraPlugin.getPhoto({
    quality: 50,
    resultType: ResultType.BASE_64,
    source: Source[source],
    direction: Direction.REAR,
    width: 306,
    height: 480,
    correctOrientation: true,
    allowEditing: deviceDetect().isIOS,
  });
  return photo?.base64String;
};

/** Security photos of all guests on the booking. Tapping a photo lets the guest replace it. */
export function SecurityPhotoGallery({ party }: { party: BookingVoyageGuest[] }) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const emailAddress = useSelector(selectCurrentUser)?.email;
  const [chosenGuest, chooseGuest] = useState<BookingVoyageGuest>();

  const takeAndSendPhoto = async (guest: BookingVoyageGuest, source: keyof typeof Source) => {
    const base64Image = await takePhoto(source);
    if (!base64Image) return;
    const { userID: fidelioId, shipCode } = guest;
    const fullName = formatFullName(guest);
    dispatch(securityPhotoActions.setSecurityPhotoAction({ base64Image, emailAddress, fidelioId, fullName, shipCode }));
  };
  const takeLabel = formatMessage(appMessages.takePhoto);
  const pickLabel = formatMessage(appMessages.choosePhoto);
  return (
    <>
      <HorizontalScroll
        inColumn
        items={party}
        ItemComponent={GuestPhoto}
        itemComponentProps={{ chooseGuest }}
        uniqueProp="userID"
      />
      <DrawerModal
        open={!!chosenGuest}
        position="bottom"
        title={formatMessage(appMessages.addSecurityPhoto)}
        buttons={[
          { label: takeLabel, ariaLabel: takeLabel, kind: "PRIMARY_CTA" },
          { label: pickLabel, ariaLabel: pickLabel, kind: "PRIMARY_CTA" },
        ]}
        onButtonPress={(code) => {
          chooseGuest(undefined);
          if (!chosenGuest || code === DIALOG_BUTTON.NONE) return;
          void takeAndSendPhoto(chosenGuest, code === DIALOG_BUTTON.FIRST ? "CAMERA" : "PHOTOS");
        }}
      />
    </>
  );
}

type GuestPhotoProps = ScrollItemProps<BookingVoyageGuest, { chooseGuest: (guest: BookingVoyageGuest) => void }>;

function GuestPhoto({ item: guest, parentProps: { chooseGuest } }: GuestPhotoProps) {
  const { formatMessage } = useIntl();
  const photo = useSelector(selectSecurityPhotos)
    .filter(({ fidelioId, base64Image }) => fidelioId === guest.userID && base64Image)
    .at(-1);
  const name = formatFullName(guest);
  return (
    <Portrait>
      <Card style={photo && { backgroundImage: `url("data:image/jpeg;base64,${photo.base64Image}")` }}>
        <SecurityPhotoCardButton
          aria-label={`${name}: ${formatMessage(appMessages.addSecurityPhoto)}`}
          onClick={() => chooseGuest(guest)}
        />
      </Card>
      <Body1 align="center" aria-hidden>
        {name}
      </Body1>
    </Portrait>
  );
}

/** As wide as the photo so that a long name wraps below it. */
const Portrait = styled.div({ width: "min-content", overflowWrap: "anywhere" });

const Card = styled(SecurityPhotoCard)({ margin: "0 0 0.5rem" });
