import type { ComponentType } from "react";
import { AboutIcon } from "#ui/icons/AboutIcon";
import { AnchorIcon } from "#ui/icons/AnchorIcon";
import { BookIcon } from "#ui/icons/BookIcon";
import { CallIcon } from "#ui/icons/CallIcon";
import { CheckListIcon } from "#ui/icons/CheckListIcon";
import type { IconProps } from "#ui/icons/createIcon";
import { DirectionsIcon } from "#ui/icons/DirectionsIcon";
import { DurationIcon } from "#ui/icons/DurationIcon";
import { HeartCheckIcon } from "#ui/icons/HeartCheckIcon";
import { InternetIcon } from "#ui/icons/InternetIcon";
import { LightBulbIcon } from "#ui/icons/LightBulbIcon";
import { LuggageIcon } from "#ui/icons/LuggageIcon";
import { PhoneContactIcon } from "#ui/icons/PhoneContactIcon";
import { PlaneIcon } from "#ui/icons/PlaneIcon";
import { PushToTalkIcon } from "#ui/icons/PushToTalkIcon";
import { ServiceIcon } from "#ui/icons/ServiceIcon";
import { ShipIcon } from "#ui/icons/ShipIcon";
import { VaccineIcon } from "#ui/icons/VaccineIcon";
import { VapeFreeIcon } from "#ui/icons/VapeFreeIcon";

/** Icons, keyed by their names in the content service. */
export const cruise101Icons: Record<string, ComponentType<IconProps> | undefined> = {
  anchor: AnchorIcon,
  call: CallIcon,
  checkList: CheckListIcon,
  cruise: ShipIcon,
  directions: DirectionsIcon,
  flightsMode: PlaneIcon,
  contactPhone: PhoneContactIcon,
  phoneContact: PhoneContactIcon,
  heartCheck: HeartCheckIcon,
  info: AboutIcon,
  importContacts: BookIcon,
  lightBulb: LightBulbIcon,
  liftToTalk: PushToTalkIcon,
  luggage: LuggageIcon,
  ordering: ServiceIcon,
  schedule: DurationIcon,
  vaccines: VaccineIcon,
  vapeFree: VapeFreeIcon,
  wifi: InternetIcon,
};
