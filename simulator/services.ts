import { authentication } from "./services/authentication";
import { content } from "./services/content";
import { events } from "./services/events";
import { guest } from "./services/guest";
import { monitor } from "./services/monitor";
import { myEvents } from "./services/myEvents";
import { outside } from "./services/outside";
import { registration } from "./services/registration";
import { shipinfo } from "./services/shipinfo";
import { ticket } from "./services/ticket";
import { weather } from "./services/weather";

/** A new service stands in a file of its own and in this list; the server finds its calls there. */
export const SERVICES = [
  authentication,
  content,
  events,
  guest,
  monitor,
  myEvents,
  outside,
  registration,
  shipinfo,
  ticket,
  weather,
];
