// @vitest-environment node
import { afterAll, beforeAll, expect, test, vi } from "vitest";
import { createServer } from "../server";
import { addDays, toCompactDay } from "../world/days";
import type { WorldFields } from "../world/World";

/**
 * One server handles the requests of nearly all tests, so they are kept apart by their worlds and
 * not by restarts: a test opens a world of its own with `openWorld`, and changes to bookings,
 * carts or the clock stay in there. The brand test is the exception, because it needs modules that
 * were loaded with another setting.
 */
const app = createServer();
// The arrow returns the promise of `ready()`, so Vitest waits for the server to finish starting
// before it runs the first test.
beforeAll(() => app.ready());
afterAll(() => app.close());

/**
 * Each name is the part of a test account's email address before the "@", to which `openWorld`
 * appends the domain. "nobody" is a marker and not an account: with it, `openWorld` skips the
 * sign-in and requests go out without an `authtoken` header.
 */
type Who = "orvan.tessaly" | "maris.tessaly" | "lisenne.corvane" | "jorrin.vandrel" | "hesta.ollrin" | "nobody";

/** Creates a simulated world and signs in the guest `who`. */
async function openWorld(fields: Partial<WorldFields>, who: Who) {
  // The network is needed twice, in the settings of the new world and in the choice of the URL
  // root below. Reading it once with a default keeps the two in agreement when a test doesn't name
  // a network.
  const { network = "cloud" } = fields;
  // `network` comes after the spread so that the default also wins over a `network` that is
  // present but undefined in `fields`.
  const payload = { ...fields, network };
  const { id, now } = (await app.inject({ method: "POST", url: "/simulator/world", payload })).json();
  // The world's id is part of the path, so requests built from this root need no cookie. Some
  // tests call `/simulator/world` without that prefix, and then have to name the world in a
  // `world=` cookie.
  const root = network === "ship" ? `/w/${id}/ship/vrx-ds-ship/api` : `/w/${id}/cloud/ds-public/api`;
  // `sendRequest` reads this object anew at each call. It is still empty during the sign-in below
  // and holds the token afterwards, so later requests are sent as the guest without passing
  // anything on.
  const headers: Record<string, string> = {};
  // `more` is spread last and therefore replaces the guest's own token if it contains `authtoken`.
  // The tests use this to send an empty token, or that of a second guest, in the same world.
  const sendRequest = (method: "GET" | "POST" | "PUT" | "DELETE", path: string, payload?: object, more?: object) => {
    // On the ship, content paths sit directly below the ship's prefix and not below the API root.
    // For example, `/anchor/api/search` becomes `/w/<id>/ship/anchor/api/search` on the ship, but
    // `/w/<id>/cloud/ds-public/api/anchor/api/search` in the cloud.
    const url = /^\/(anchor|content)/.test(path) && network === "ship" ? `/w/${id}/ship${path}` : `${root}${path}`;
    return app.inject({ method, url, payload, headers: { ...headers, ...more } });
  };
  // The sign-in takes its credentials as request headers, which is why this object is passed as
  // the fourth argument below and the payload is undefined.
  const signIn = { key: `${who}@example.com`, passphrase: "Tide-7gull", "client-id": "mobile" };
  if (who !== "nobody") {
    // The path is written out because `AUTH` stands for version 2 of the same API, while the
    // sign-in uses version 3.
    headers.authtoken = (
      await sendRequest("POST", "/authentication/v3.0.0/companyCode/QMR", undefined, signIn)
    ).json().token;
  }
  // `today` is the date part of the world's clock, such as "2026-03-10" from
  // "2026-03-10T10:00:00". Tests must derive their days from it and not from the computer's clock,
  // because a world can be opened with any `now`. The token falls back to an empty string for
  // "nobody", so it can be filled into a path as text.
  return { sendRequest, today: now.slice(0, 10), token: headers.authtoken ?? "", headers, id };
}

const AUTH = "/authentication/v2.0.0/companyCode/QMR";
const REGISTRATION = "/registration/v2.0.0/companyCode/QMR";

/**
 * These lists are split at any run of whitespace, so line breaks and indentation within them do no
 * harm. They must not begin or end with whitespace, though: that yields an empty field, whose path
 * leads to the whole response, which is an object and not a string, and the test would report it
 * as missing.
 */
const USER = `token created expires roles[] tollardId morrickId myCruiseToken myCruiseTokenExpiration registeredGuestToken
  registeredGuestTokenExpiration ssoRefreshToken ssoRefreshTokenExpiration details.userName details.firstName
  details.lastName details.birthDate details.countryCode details.postalCode details.tollardId details.loyaltyLevel
  details.bookings[].bookingNumber details.bookings[].shipCode details.bookings[].shipName details.bookings[].sailDate
  details.bookings[].disembarkationDate details.bookings[].voyageId details.bookings[].voyageName`;
/**
 * The response itself is a list, hence the "[]" at the start of each field. The lookup by booking
 * number appends further fields to this text, so they need the same prefix.
 */
const MEMBER = `[].userID [].firstName [].lastName [].title [].gender [].email [].age:number [].ageCode [].birthDate
  [].bookingNumber [].cabin [].cabinIsSuite:boolean [].estimatedEmbarkationDate [].estimatedDisembarkationDate
  [].loyaltyLevel [].tollardId [].morrickId [].sequenceNumber [].musterStation [].onBoardCC
  [].shorexDiscountPercentage:number [].weight:number`;
/**
 * Shared by the itineraries of a guest, of the ship and of a booking. The latter two add fields of
 * their own, so only what all three responses contain may be listed here.
 */
const DAY =
  "[].id [].date [].dayDescription [].portCode [].portDescription [].atSea:boolean [].embarkDay:boolean [].disembarkDay:boolean";
/**
 * `debit` and `credit` are numbers, but the balances are strings: the test of the shared onboard
 * account expects "3.75" and "0.00".
 */
const STATEMENT = `transactions[].date transactions[].location transactions[].buyerFirstName transactions[].buyerLastName
  transactions[].debit:number transactions[].credit:number balanceDue nonRefundableBalance`;
const CONTACT = `userInformation.firstName userInformation.lastName userInformation.title userInformation.gender
  userInformation.addressLine1 userInformation.addressLine2 userInformation.city userInformation.state
  userInformation.zip userInformation.country userInformation.phoneNumber emailAddress`;
/**
 * The ship and the cloud answer with the same structure under different paths, so both rows use
 * this list. Names are matched exactly, including their capital letters.
 */
const FLEET = `Content[].CompanyCode Content[].FidelioCode Content[].ShipName Content[].NauticalInfo.Position.Latitude.Value
  Content[].NauticalInfo.Position.Longitude.Value Content[].NauticalInfo.Speed.Value Content[].CruiseInfo.Ports[].Id
  Content[].CruiseInfo.Ports[].Name Content[].CruiseInfo.Ports[].DepartureTimeLT Content[].MeteoInfo.Temperature.Value
  Content[].MeteoInfo.Temperature.Unit Content[].MeteoInfo.WindSpeed.Value Content[].MeteoInfo.WindDirection.Value`;
/**
 * The fields have no list prefix because `CALLS` puts three different ones before them. It splits
 * this text at single spaces, so it must stay on one line without double spaces. An extra space
 * would produce a field such as `onboardCredits[].`, which leads to the entries themselves and
 * fails as not being a string.
 */
const CREDIT =
  "number type typeDescription status statusDescription currency unusedAmount:number flatRate:number dateCreated dateBookByExpiration dateSailByExpiration";

/**
 * Checked in two places: as the direct response when an event is saved and, with "[]." put before
 * each field, as the entries of type EVENT in a guest's schedule. A field that is added here must
 * be in both.
 */
const SAVED_EVENT = `id event.id event.title event.description event.location event.deck event.startTime event.endTime
  event.active:boolean title description location deck startTime created expiration url`;

/**
 * Reading, adding, deleting, blocking and unblocking contacts, as well as searching for users, are
 * all expected to answer with a list of this form. None of those responses may therefore be an
 * empty list.
 */
const CONTACT_FIELDS = "[].fidelioId [].name [].handle [].blocked:boolean";
const CONVERSATION = "id participants[] owner";
/**
 * Describes a single message, as the response to sending one. For a page of messages, `CALLS` puts
 * "messages[]." before each field with a regular expression, so the two uses can't drift apart.
 */
const CHAT_MESSAGE = "id conversationId encryptedMessage senderId recipients[] sentAt:number";
const CHAT = "/chat/v1.0.0";

/**
 * What a row leaves out is filled in by the test: the default guest, the cloud, no body and no
 * further headers.
 */
interface RequestOptions {
  who?: Who;
  on?: "ship" | "cloud";
  /**
   * The placeholders ":token" and ":today" also work inside the body, at any depth.
   */
  body?: object;
  /**
   * These are merged over the token header. Unlike in the path and the body, placeholders in here
   * are not replaced.
   */
  headers?: object;
}

/**
 * Two rows of `CALLS` register this guest, each in its own world, so the second doesn't meet an
 * address that the first has already taken. The birth date has no dashes here, whereas linking a
 * booking sends "1980-03-05".
 */
const NEW_GUEST = {
  userName: "nella@example.com",
  password: "Kelp-9wren",
  firstName: "Nella",
  lastName: "Brask",
  countryCode: "US",
  birthDate: "19800305",
};

const SHOP = "/shopping/v1.0.0/companyCode/QMR";
/**
 * Split into an array at once because each field gets a prefix before it is used. The split
 * accepts line breaks, unlike the one for `fields` in the function below.
 */
const CART_ITEM = `cartItemId name serviceDate currencyCode valid:boolean guestInfo.id:number guestInfo.firstName
  guestInfo.lastName guestInfo.titleCode guestInfo.ageCode`.split(/\s+/);
/**
 * For the list "guestDiningItems" and the fields "price:number", the result begins with
 * "guestDiningItems[].cartItemId" and ends with "guestDiningItems[].price:number". `fields` must
 * be separated by single spaces, so the caller with a text of two lines first reduces each run of
 * whitespace to one space.
 */
const listCartItemFields = (list: string, fields: string) =>
  [...CART_ITEM, ...fields.split(" ")].map((field) => `${list}[].${field}`).join(" ");
/**
 * `as const` keeps the literal type of the name. Without it, `who` would be a plain string, and
 * the rows that use or spread this object would no longer match `RequestOptions`.
 */
const LISENNE = { who: "lisenne.corvane" } as const;
/**
 * Three rows share these fields: tours by date on the ship and in the cloud, and tours for a
 * booking, which adds `idBlockMgmt` to each departure.
 */
const TOURS = `[].nbrTour [].idTour:number [].nameExcursion [].description [].codeActivityLevel:number [].location
  [].maxWeightAllowed:number [].limitedAvailability:boolean [].topSellingPoint1 [].pricingImpactors.eligibleForDiscount:boolean
  [].pricingImpactors.priceIsPerEquipment:boolean [].pricingImpactors.priceIsWeightDependent:boolean
  [].pricingImpactors.surchargeWeightLimit:number [].pricingImpactors.surchargeAmount:number
  [].excursionDepartures[].idTourDprt:number [].excursionDepartures[].dateDprt [].excursionDepartures[].timeDprt
  [].excursionDepartures[].nbrDuration:number [].excursionDepartures[].meetingPoint
  [].excursionDepartures[].okToBook:boolean [].excursionDepartures[].countForSale:number
  [].excursionDepartures[].adultPrice:number [].excursionDepartures[].childPrice:number`;
const EXCURSIONS = "/excursions/v1.0.0";
/**
 * The check-in test derives other paths from this one. It appends `/payer`, and replaces the text
 * "country/US" for the path of covered guests. If that text changed here, the replacement would
 * silently do nothing and the request would go to the wrong path.
 */
const CHECKIN = "/checkin/v1.0.0/companyCode/QMR/booking/QPC402/country/US";
/**
 * Used by the row that adds items to a cart, and by the shop test, which sends it twice in one
 * request to provoke a refusal. The guest's id is a number here, while many other request bodies
 * have it as a string.
 */
const massage = { type: "SPA", guestId: 70018502, itemId: 7, treatmentId: "8101", serviceDate: "2099-01-02T10:15" };

/**
 * Requests, with the response fields that the app reads. A field is a string unless a colon and another type follow.
 * "[]" means every entry of a list.
 */
const CALLS: [call: string, fields: string, options?: RequestOptions][] = [
  [
    "POST /authentication/v3.0.0/companyCode/QMR",
    USER,
    { who: "nobody", headers: { key: "lisenne.corvane@example.com", passphrase: "Tide-7gull" } },
  ],
  [`GET ${AUTH}/:token`, `${USER} principal shipCode`, { on: "ship" }],
  [`GET ${AUTH}/:token`, USER, { who: "lisenne.corvane" }],
  ["PUT /authentication/v2.0.0/refresh/:token", `${USER} principal`, { on: "ship" }],
  [`GET ${AUTH}/keyCard/validate/QP7044W`, "guestName", { on: "ship", who: "nobody" }],
  [`GET ${AUTH}/ownId`, "email token"],
  [
    `POST ${AUTH}/myCruiseRefresh`,
    USER,
    { body: { key: "orvan.tessaly@example.com", secret: "Tide-7gull", priorToken: ":token" } },
  ],
  [`PUT ${REGISTRATION}/syncUserData/tollardId/410077201`, USER],
  [`GET ${REGISTRATION}/contact`, CONTACT],
  [`POST ${REGISTRATION}/contact/token/:token`, CONTACT, { body: { firstName: "Orvan", lastName: "Tessaly" } }],
  [`GET ${REGISTRATION}/mycruise/verify?email=orvan.tessaly%40example.com`, "verified:boolean", { who: "nobody" }],
  [`GET ${REGISTRATION}/mycruise/questions`, "[].question [].questionId", { who: "nobody" }],
  [
    `POST ${REGISTRATION}/mycruise/resetPasswordOption`,
    "data.securityOption.securityQuestions[].code data.securityOption.securityQuestions[].description",
    { who: "nobody", body: { email: "orvan.tessaly@example.com", useEmail: false, useSecurityQuestion: true } },
  ],
  [
    `POST ${REGISTRATION}/mycruise/verifySecurityQuestion`,
    "data.confirmationResetCode",
    { who: "nobody", body: { email: "orvan.tessaly@example.com", code: "Q1", answer: "harbor" } },
  ],
  [
    `POST ${REGISTRATION}/mycruise/linkBooking`,
    "principal shipCode details.bookings[].bookingNumber",
    { who: "jorrin.vandrel", body: { bookingNumber: "QPX777", birthDate: "1980-03-05", firstName: "Jorrin" } },
  ],
  [`POST ${REGISTRATION}`, "token roles[] details.userName", { who: "nobody", body: NEW_GUEST }],
  [
    `POST ${REGISTRATION}/multiAuth`,
    "token principal",
    { on: "ship", who: "nobody", body: { ...NEW_GUEST, fidelioId: "70018404", ownIdData: {} } },
  ],
  ["GET /crew/v1.0.0/users", "[].userID [].firstName [].lastName [].cabin [].crewId", { who: "hesta.ollrin" }],
  ["GET /guest/v1.0.0/user/70018401/party", MEMBER, { on: "ship" }],
  [
    "GET /guest/v1.0.0/companyCode/QMR/bookingNumber/QPC402",
    `${MEMBER} [].diningCount:number [].shorexCount:number [].totalShxDollarAmountLeft:number [].ssvPromoCodes[].promoCode
     [].ssvPromoCodes[].ssvItemType [].ssvPromoCodes[].amountLeft:number [].ssvPromoCodes[].restaurantIds[]`,
    { who: "lisenne.corvane" },
  ],
  [
    "GET /guest/v1.0.0/QPC402/QP0451/bookingVoyage",
    "[].bookingNumber [].shipCode [].userID [].sequenceNumber [].firstName [].lastName [].musterId",
    { who: "lisenne.corvane" },
  ],
  [
    "GET /guest/v1.0.0/companyCode/QMR/booking/QPX777/birthdate/19800305",
    `[].id [].userID [].shipCode [].firstName [].lastName [].title [].cabin [].countryCode [].postalCode [].birthDate
     [].loyaltyLevel [].tollardId [].morrickId [].bookingNumber [].sequenceNumber [].voyageId [].email [].ageCode`,
    { who: "nobody" },
  ],
  ["GET /guest/v1.0.0/user/id/QP7042O", "id", { on: "ship", who: "nobody" }],
  ["GET /guest/v1.0.0/user/70018401/itinerary", DAY, { on: "ship" }],
  ["POST /guest/v1.0.0/user/70018401/invoice", STATEMENT, { on: "ship" }],
  ["GET /guest/v1.0.0/fms/finalStatement/QPC311/410088501", STATEMENT, { who: "lisenne.corvane" }],
  [
    "GET /guest/v1.0.0/fcc/companyCode/QMR/tollardId/410088501",
    ["futureCruiseCredits", "futureCruiseDeposits", "onboardCredits"]
      .flatMap((list) => CREDIT.split(" ").map((field) => `${list}[].${field}`))
      .join(" "),
    { who: "lisenne.corvane" },
  ],
  [
    "GET /guest/v1.0.0/survey/tollardId/410088501/voyageId/QP0409/bookingNumber/QPC311",
    "url",
    { who: "lisenne.corvane" },
  ],
  [
    "POST /comms/v1.0.0/email/companyCode/QMR",
    "sent:boolean",
    { on: "ship", body: { templateName: "feedback", templateData: { feedback: "Cold soup" } } },
  ],
  [
    "GET /guest/v1.0.0/offer/GIFT25",
    "offerId offerTitle offerMessage offer amount location firstName lastName expirationDate terms",
  ],
  [
    "GET /dining/v1.0.0/availability/companyCode/QMR/bookingNumber/QPC402/guestId/70018501",
    `[].restaurantId [].restaurantCode [].displayName [].usingXDining:boolean [].alaCarte:boolean
     [].diningDayList[].diningDay [].diningDayList[].diningAvailabilities[].availableTime
     [].diningDayList[].diningAvailabilities[].availablePlaces:number [].diningDayList[].diningAvailabilities[].mealPeriod
     [].diningDayList[].diningAvailabilities[].price:number`,
    LISENNE,
  ],
  [
    "GET /dining/2.0.0/user/70018401/reservation",
    "[].id [].status [].restaurantKey [].passengers[] [].tableNumbersString",
    { on: "ship" },
  ],
  ["GET /guest/v1.0.0/cabin/7044/user/Tessaly", "[].userID [].firstName [].lastName [].cabin", { on: "ship" }],
  [
    "GET /checkin/v1.0.0/companyCode/QMR/photo/booking?shipCode=PE&fidelioId=70018501&booking=QPC402",
    "[].fidelioId [].base64Image",
    { who: "lisenne.corvane" },
  ],
  [
    "POST /checkin/v1.0.0/companyCode/QMR/photo",
    "fidelioId",
    { who: "lisenne.corvane", body: { base64Image: "/9j/4AAQ", fidelioId: "70018503", fullName: "Tamrin Corvane" } },
  ],
  [
    `GET ${CHECKIN}`,
    `checkin.bookingNumber checkin.synchronizationID checkin.sailingId checkin.webItineraryId checkin.tripDays:number
     checkin.itineraryName checkin.shipName checkin.fromPortName checkin.toPortName checkin.sailDate
     checkin.disembarkDate checkin.stateroomNumber checkin.stateroomType checkin.allowEU checkin.travelInitiativeType
     checkin.checkinGuests[].seqNumber checkin.checkinGuests[].firstName checkin.checkinGuests[].lastName
     checkin.checkinGuests[].middleName checkin.checkinGuests[].pastGuestNumber checkin.checkinGuests[].age:number
     checkin.checkinGuests[].gender.description checkin.checkinGuests[].birthDate.birthdateOnFile:boolean
     checkin.checkinGuests[].eref checkin.checkinGuests[].nationality.code
     checkin.checkinGuests[].countryOfResidence.code checkin.checkinGuests[].passportConfirmed:boolean
     checkin.checkinGuests[].addresses[].street1 checkin.checkinGuests[].addresses[].phones[].number
     checkin.checkinGuests[].immigrationDocInfos[].documentType
     checkin.checkinGuests[].immigrationDocInfos[].issueCountryName
     checkin.checkinGuests[].guestFlightDetails[].flightSegmentDetail.carrierCode
     checkin.checkinGuests[].transportations[].directionCode checkin.emergencyContacts[].sequenceNumber:number
     checkin.emergencyContacts[].contactPhones[].number onboardAccounts.checkinPassengers[].idCheckin:number
     onboardAccounts.checkinPassengers[].product onboardAccounts.checkinPayers[].idCheckinPayer:number
     onboardAccounts.checkinPayers[].creditCardLastFour onboardAccounts.coveredPassengers[].idCheckinCovered:number
     onboardAccounts.coveredPassengers[].guestId`,
    LISENNE,
  ],
  [
    "GET /checkin/v1.0.0/boardingPass/companyCode/QMR/booking/QPC402/country/US",
    `[].bookingNumber [].checkinComplete:boolean [].title [].firstName [].lastName [].tollardId [].tollardLevel
     [].morrickId [].shipName [].stateroomNumber [].stateroomCategory [].stateroomDeck [].priorityBoarding:boolean
     [].embarkDateTime [].disembarkDateTime [].sailDateTime [].embarkPort [].embarkPier [].embarkTimeString
     [].disembarkPort [].disembarkPier [].voyageName [].voyageNumber [].numberCruiseNights [].numberFormalNights
     [].diningDescription [].preCruiseTransferDescription [].agencyInfo`,
    { who: "lisenne.corvane" },
  ],
  [
    "GET /excursions/v1.0.0/user/70018401/tickets",
    `[].idTourDprt [].tourName [].portName [].departDateString [].departTimeString [].departDate [].meetingTimeString
     [].meetingPoint [].duration:number [].notes [].shipName [].countGuests:number [].guests[].firstName
     [].guests[].lastName [].guests[].cabin [].guests[].resBoardCC`,
    { on: "ship" },
  ],
  ["GET /shipinfo/v1.0.0/ship", "code name", { who: "nobody" }],
  [
    "GET /shipinfo/v1.0.0/shipDateTime",
    "shipDateTime shipTimeMillis:number shipTimeZoneOffset:number",
    { who: "nobody" },
  ],
  ["GET /shipinfo/v1.0.0/shipInfo", "charterVoyage:boolean", { who: "nobody" }],
  ["GET /shipinfo/v1.0.0/shipItinerary", `${DAY} [].arrivalTime [].departureTime [].allAboardTime`, { who: "nobody" }],
  ["GET /shipinfo/shipItinerary/companyCode/QMR/bookingNumber/QPC402", `${DAY} [].shipDay:boolean`],
  ["GET /shipinfo/v1.0.0/fleetStatus", FLEET, { on: "ship" }],
  ["GET /weather/v1.0.0/fleetStatus", FLEET],
  ["POST /myEvents/v1.0.0/user/70018401/myEvent", SAVED_EVENT, { on: "ship", body: { eventId: ":today05" } }],
  [
    "GET /events/v1.0.0/event?fromDate=:today&toDate=:today",
    `[].id [].title [].description [].location [].deck [].startTime [].endTime [].duration:number [].noEnd:boolean
     [].active:boolean [].type [].allowReservation:boolean [].inhouseCode [].cost:number [].extraCost:boolean
     [].originType [].eventId [].eventName [].venueName [].startDateTime [].endDateTime [].wheelchairs:number
     [].inventory[].status`,
  ],
  [
    "GET /anchor/api/search?r=quillmar&t=featureFlags&q=data.active%3Atrue&orderby=name&o=&p=&hydrate=true",
    "results[].id results[].name results[].path results[].root results[].type results[].state query page.total:number",
    { who: "nobody" },
  ],
  [`GET ${CHAT}/fidelioId/70018401/contacts`, CONTACT_FIELDS, { on: "ship" }],
  [`PUT ${CHAT}/fidelioId/70018401/contacts/70018701?allowBlocked=true`, CONTACT_FIELDS, { on: "ship" }],
  [`DELETE ${CHAT}/fidelioId/70018401/contacts/70018403`, CONTACT_FIELDS, { on: "ship" }],
  [`PUT ${CHAT}/blockerId/70018401/blockeeId/70018403/block`, CONTACT_FIELDS, { on: "ship" }],
  [`PUT ${CHAT}/blockerId/70018401/blockeeId/70018703/unblock`, CONTACT_FIELDS, { on: "ship" }],
  [`GET ${CHAT}/users?match=hollowick`, CONTACT_FIELDS, { on: "ship" }],
  [`GET ${CHAT}/conversation/from/70018401/to/70018403`, CONVERSATION, { on: "ship" }],
  [
    `GET ${CHAT}/fidelioId/70018401/conversations`,
    `convoList[].id convoList[].participants[] convoList[].owner convoList[].lastMessage.sentAt:number
     unreadCountMap.C1:number unreadCountMap.C2:number userMap.70018402.name userMap.70018402.blocked:boolean`,
    { on: "ship" },
  ],
  [`PUT ${CHAT}/conversationId/C1/recipientId/70018401/remove`, "convoList[].id", { on: "ship" }],
  [
    `GET ${CHAT}/messagesIn/conversationId/C1/recipientId/70018401?before=9999999999999`,
    CHAT_MESSAGE.replace(/(^|\s+)/g, "$1messages[]."),
    { on: "ship" },
  ],
  [
    `POST ${CHAT}/send`,
    CHAT_MESSAGE,
    {
      on: "ship",
      body: { encryptedMessage: "Ahoy", recipients: ["70018401", "70018402"], senderId: "70018401" },
    },
  ],
  [
    "GET /messages?audienceList=70018401",
    "[].id [].type [].title [].body [].link [].attachment [].read:boolean [].created [].deliverTime [].sentShipDateTime [].modified",
  ],
  [`GET ${EXCURSIONS}/tour?serviceDate=:today&accountId=70018401`, TOURS, { on: "ship" }],
  [`GET ${EXCURSIONS}/tour?fromDate=:today&toDate=99990101&accountId=70018401`, TOURS, { who: "nobody" }],
  [
    `GET ${EXCURSIONS}/tour/companyCode/QMR/booking/QPC402`,
    `${TOURS} [].excursionDepartures[].idBlockMgmt:number`,
    LISENNE,
  ],
  [`GET ${EXCURSIONS}/departure/417041`, "excursionDepartures[].dateDprt"],
  [
    `POST ${EXCURSIONS}/user/70018401/tour/417041`,
    "lastTransactionId",
    { on: "ship", body: { guests: [{ userId: 70018401, weight: null }], transactionId: "1" } },
  ],
  ["GET /commerce/v1.0.0/gateway/companyCode/QMR", "gatewayApiVersion gatewayMID sessionId", LISENNE],
  ["GET /spa/v1.0.0/categories/companyCode/QMR/shipCode/QP/booking/QPC402", "[].categoryId [].categoryName", LISENNE],
  [
    "GET /spa/v1.0.0/treatments/companyCode/QMR/booking/QPC402/categoryId/massagetherapies",
    `[].treatmentId [].name [].description [].guestDuration:number [].lowestPriceAvailable:number [].contractTerms
      [].shipCode`,
    LISENNE,
  ],
  [
    "GET /spa/v1.0.0/treatmentAvailability/companyCode/QMR/shipCode/QP/treatmentId/8101/startDate/:today/endDate/:today",
    `[].date [].timeSlots[].resHoldId:number [].timeSlots[].startTime:number [].timeSlots[].price:number
      [].timeSlots[].bestPrice:boolean [].timeSlots[].guestDuration:number`,
  ],
  [
    `GET ${SHOP}/cart/bookingNumber/QPC402`,
    [
      "id userBookingNumber nonMorrickTotal:number nonMorrickTotalCurrency shxPromosUsed[].amountOff:number",
      listCartItemFields(
        "guestExcursionItems",
        `idTour:number idBlockMgmt:number portCode portName priceCode adultPrice:number childPrice:number
         adultPromoPrice:number adultPromoPriceAvailable:boolean`.replace(/\s+/g, " "),
      ),
      listCartItemFields("guestDiningItems", "restaurantId:number price:number quantity:number alaCarte:boolean"),
    ].join(" "),
    LISENNE,
  ],
  [
    `POST ${SHOP}/cart/addItems/bookingNumber/QPC402`,
    "itemList[].type itemList[].id itemList[].guestId:number itemList[].itemId:number itemList[].valid:boolean",
    { ...LISENNE, body: [massage] },
  ],
  [
    `GET ${SHOP}/purchases/bookingNumber/QPC402`,
    "userSchedule[].schedule[].type userSchedule[].schedule[].data[].name guests[].id",
    LISENNE,
  ],
  ["GET /order/v1.0.0/orderToggles", "[].type [].deptId [].id [].active:boolean", { on: "ship", who: "nobody" }],
  ["GET /anchor/api/content/quillmar/files/featureFlags.json", "[].key [].active:boolean [].name [].description"],
];

/** Entry types in a guest's schedule, with the fields that the app reads. */
const SCHEDULE: [type: string, fields: string, who?: Who][] = [
  ["EVENT", SAVED_EVENT],
  [
    "DINING",
    `id name date time mealPeriod restaurantKey secondaryFlowId brendockId passengers[] totalGuests:number
     deliveryLocation status`,
  ],
  ["DINING_EVENT", "id name serviceDate time mealPeriod guests[] guestNames[] hostName totalGuests:number"],
  [
    "SHOREX",
    `idTourDprt nbrTour name dateDprt timeDprt duration:number meetingPoint description notes recommendedClothes
     numberOfTicketsBooked:number numberOfTicketsWaitlisted:number url`,
  ],
  ["SPA", "serviceId name serviceDate serviceTime duration:number description bookedUsers[]"],
  ["GIFT", "name serviceDate guestItemId[] deliveryLocation desc giftIsSurprise:boolean"],
  ["XDINING_EVENT", "id users[] title location startTime event.id event.startTime inventoryIds[]"],
  [
    "TOUR_EVENT",
    `date portCode tourEvents[].type tourEvents[].name tourEvents[].description tourEvents[].flightDate
     tourEvents[].flightDepartureTime tourEvents[].flightArrivalTime tourEvents[].flightCarrierName
     tourEvents[].flightNumber tourEvents[].flightAirlineReservation`,
    "lisenne.corvane",
  ],
];

/** Content type, query, and the fields that the app reads from each record's data. The root defaults to the brand's. */
const CONTENT: [type: string, query: string, fields: string, root?: string][] = [
  ["pages", "data.preload:true", "headline body template image.alt image.img.ref link.text"],
  ["guidedPages", "", "features[].guidedPage.pathRef features[].template"],
  ["guidedFeaturesSchedule", "data.active:true", "guidedFeature.pathRef from days:number time"],
  ["notifications", "data.active:true", "from time title message link"],
  [
    "homepage",
    "",
    "active:boolean category[] header.image.ref header.text menu.menuItems[].item sectionContent[].name",
  ],
  [
    "homepageV2",
    "",
    `copyBlock.copyBlockTitle copyBlock.copy copyBlock.urlLink copyBlock.urlTitle cruise101Header.heading
     crewAppreciation.standardContribution:number sectionContent[].size sectionContent[].sectionItems[].image.ref
     sectionContent[].sectionItems[].label sectionContent[].sectionItems[].link`,
  ],
  ["tiles", "data.active:true", "category image.ref text url url_text priority:number", "qp"],
  ["guestAction", "data.active:true", "state actions[].icon actions[].label actions[].link actions[].on.active"],
  [
    "offerscarousel,offerscarouselprecruise",
    "",
    `category[] sectionContent[].image.ref sectionContent[].altText sectionContent[].urlLink sectionContent[].startDate
     sectionContent[].endDate sectionContent[].lastChance:boolean sectionContent[].lastChanceActiveFromDay:number`,
  ],
  [
    "topContentCard",
    "",
    "active:boolean image.ref altText priority title body ctaLabel ctaDestination urlType category[]",
  ],
  [
    "cruise101V2",
    "",
    "title order:number category[] items[].title items[].icon items[].copy items[].highlightedSection.highlightedTitle",
  ],
  ["activityChips", "", "name label link icon altText pages[].page pages[].sortOrder:number"],
  ["ports", "id:KTN", "name notes imageUrl shortDescription longDescription"],
  ["dresscode", "data.date:date(:today)", "date dresscodeType active:boolean", "qp"],
  [
    "hours",
    "",
    "category venue.pathRef otherVenue defaultHours[].startTime overrideHours[].dates[] sortOrder:number deckNumber link",
    "qp",
  ],
  [
    "deckplan",
    "name:QP",
    "decks[].name decks[].image.ref deckplan.ref accessible-routes.ref routes-text.ref defaultDeckIndex:number",
  ],
  [
    "shipData",
    "",
    "active:boolean fullName displayName longCode guests:number suites:number length:number beam:number pressreaderUrl image.ref",
  ],
  [
    "location",
    "(references(content/quillmar/dining/KELVO))",
    "restaurants[].restaurant restaurants[].location lounges[].lounge.pathRef",
  ],
  [
    "dining",
    "",
    `additionalLocationCodes[] bookable:boolean cuisine hasMenus:boolean hidePrecruise:boolean shortDescription
     longDescription meals[].meal meals[].title meals[].pricing:number meals[].isFixedPrice:boolean order:number
     sampleMenu secondaryFlowId showLocation:boolean brendockId logo.ref food.ref venue.ref`,
  ],
  ["menu", "", "restaurant meal menu accessibleMenu", "qp"],
  [
    "dininganddrinks",
    "id:qp,data.active:true",
    "header.image.ref sectionContent[].sectionItems[].id sectionContent[].sectionItems[].status",
  ],
  [
    "wine",
    "data.active:true",
    "category description maxQuantity:number price:number wineType wineFamily wineLocation image.ref imageAltText",
    "qp",
  ],
  ["faq", "", "categories[].title categories[].items[].question categories[].items[].answer"],
  ["shorexImage", "(name:KTN101,name:KTN103)", "image.ref"],
  ["shorexImage", "data.fallback:true", "image.ref"],
  [
    "spa",
    "",
    `headerImage headerImageAltText headerDescription categories[].categoryId categories[].categoryTitle
     categories[].order:number categories[].categoryImage categories[].items[].id categories[].items[].treatmentTitle
     categories[].items[].duration:number categories[].items[].price categories[].items[].howToBook`,
  ],
  ["lounges", "", "description logo.ref image.ref menus[].menu.ref menus[].menuName menus[].accessibleMenu.ref"],
  ["atYourService", "id:qp,data.active:true", "header.text sectionContent[].sectionItems[].link"],
  [
    "venues",
    "id:MARRIVEL",
    `description logo.ref logoalt menus[].id menus[].startTime menus[].endTime menus[].items[].price:number
     menus[].items[].healthAdvisory:boolean menus[].items[].addOnCategory[].selectableAddOns:number
     menus[].items[].addOnCategory[].addons[].default:boolean`,
  ],
  ["ordering", "data.serviceType:delivery,data.active:true", "serviceType category maxQuantity:number"],
  ["iaato", "data.active:true", "documents[].name documents[].pdf.ref", "tundrel"],
  ["voyages", "data.ship:=QP", "dateStart ship", "tundrel"],
  [
    "voyage-positions",
    "references(content/tundrel/voyages/northern-ice)",
    "positions[].timestamp:number positions[].lat:number",
    "tundrel",
  ],
  ["entries", "references(content/tundrel/voyages/northern-ice)", "content author date time", "tundrel"],
  ["bulletin", "references(content/tundrel/voyages/northern-ice)", "content", "tundrel"],
  ["species", "", "scientific status description", "tundrel"],
  ["qzv-entries", "data.region:Alaska", "content lat long region", "qzv"],
];

/** Returns all values at a path in a response. "[]" stands for every entry in a list. */
function getValuesAtPath(answer: unknown, path: string): unknown[] {
  // Holds all places that have been reached so far. Each step replaces them with the values one
  // level deeper, so a list multiplies them and an empty list leaves none.
  let values = [answer];
  // Cuts at dots and in front of each "[]", which makes "[]" a step of its own:
  // "tourEvents[].type" becomes "tourEvents", "[]" and "type". The filter drops the empty step of
  // an empty path, for which the function then returns the response itself.
  for (const step of path.split(/\.|(?=\[\])/).filter(Boolean)) {
    // `flatMap` removes one level of arrays. That opens the list in a "[]" step, but must not
    // happen when a property is read, so the property's value is wrapped in an array of its own. A
    // list that is null or absent counts as empty, and reading a property of something absent
    // gives undefined instead of throwing an error.
    values = values.flatMap((value) =>
      step === "[]" ? ((value ?? []) as unknown[]) : [(value as Record<string, unknown> | undefined)?.[step]],
    );
  }
  // Entries without the field drop out here, so a field that only some entries have can still
  // pass. Null stays in, and later fails the check of the type because `typeof null` is "object".
  return values.filter((value) => value !== undefined);
}

/**
 * Returns the failing fields and not just a boolean, so that a comparison with an empty list
 * prints their names when a test fails.
 */
const findMissingFields = (answer: unknown, fields: string) =>
  fields.split(/\s+/).filter((field) => {
    // "[].age:number" is split into the place "[].age" and the type "number", and "[].cabin" gets
    // the type "string". The type is compared with the result of `typeof`, so null or a list can't
    // be named as a type of its own.
    const [place = "", type = "string"] = field.split(":");
    const values = getValuesAtPath(answer, place);
    // Finding no value at all is a failure too. For "bookings[].shipCode", an empty `bookings` is
    // reported as missing, so the simulated world needs at least one entry in each list that is
    // checked. One value of a wrong type among many is enough to fail.
    return !values.length || values.some((value) => typeof value !== type);
  });

// Each row opens a new world. Rows that delete contacts, register guests or book tours therefore
// can't influence others, and their order doesn't matter. The title shows the call with its
// placeholders, because they are filled in only when the test runs.
test.each(CALLS)("%s returns the fields that the app reads", async (call, fields, options = {}) => {
  const { who = "orvan.tessaly", on = "cloud", body, headers } = options;
  const { sendRequest, token, today } = await openWorld({ scenario: "onboard", network: on }, who);
  // Days are filled in without dashes and may be followed by more characters: on 10 March 2026,
  // the event id ":today05" becomes "2026031005". Only the first ":token" in a text is replaced,
  // but each ":today" is, since some paths contain a start and an end date.
  const filled = (text: string) => text.replace(":token", token).replaceAll(":today", toCompactDay(today));
  // The call is split at spaces and only the first two parts are used. A space within a path would
  // cut off the rest, so special characters in the rows' queries are percent-encoded.
  const [method, path = ""] = filled(call).split(" ");
  // Going through JSON text allows placeholders to be replaced wherever they are in the body. A
  // missing body stays undefined thanks to `&&`. The cast to "GET" only satisfies the compiler,
  // because the method may be any of the four.
  const answer = await sendRequest(method as "GET", path, body && JSON.parse(filled(JSON.stringify(body))), headers);
  // Checked before the fields, so that a refused request shows up as a wrong status and not as a
  // long list of missing fields.
  expect(answer.statusCode).toBe(200);
  expect(findMissingFields(answer.json(), fields)).toEqual([]);
});

// The type in a row must equal the `type` in the schedule. An unknown or absent type gives no
// entries, and then all of its fields are reported.
test.each(SCHEDULE)(
  "a schedule entry of type %s has the fields that the app reads",
  async (type, fields, who = "orvan.tessaly") => {
    const { sendRequest } = await openWorld({ scenario: "onboard" }, who);
    // The id must belong to the guest who is signed in. Only two guests are told apart here, so a
    // row with a third name in `SCHEDULE` would also need its own id on this line.
    const guest = who === "orvan.tessaly" ? "70018401" : "70018501";
    const days = (await sendRequest("GET", `/guest/v1.0.0/user/${guest}/schedule?includeCabin=true`)).json();
    // Collects the groups of all days, since one type of entry may occur on just a single day. The
    // groups' `data` lists are joined afterwards, so the check covers all entries of that type
    // together.
    const kinds = getValuesAtPath(days, "[].schedule[]") as { type: string; data: unknown[] }[];
    const entries = kinds.filter((kind) => kind.type === type).flatMap(({ data }) => data);
    // The rows list fields relative to one entry, whereas `entries` is a list. The replacement
    // turns "id name" into "[].id [].name" and keeps the whitespace between them.
    expect(findMissingFields(entries, fields.replace(/(^|\s+)/g, "$1[]."))).toEqual([]);
  },
);

/**
 * `URLSearchParams` encodes the query, so the rows can contain brackets, colons and commas as they
 * are. The empty `o` and `p` are sent too, as in the search that `CALLS` spells out. A row without
 * a root passes undefined, for which the default applies.
 */
const searchPath = (type: string, query: string, root = "quillmar") =>
  `/anchor/api/search?${new URLSearchParams({ r: root, t: type, q: query, orderby: "name", o: "", p: "", hydrate: "true" })}`;

test.each(CONTENT)(
  'content of type %s has the fields that the app reads (query "%s")',
  async (type, query, fields, root) => {
    // Nobody is signed in, so this also shows that content can be read without a token.
    const { sendRequest, today } = await openWorld({ scenario: "onboard" }, "nobody");
    // Unlike in `CALLS`, the day is filled in with its dashes, for example as "date(2026-03-10)".
    const { results } = (await sendRequest("GET", searchPath(type, query.replace(":today", today), root))).json();
    // Only `data` is examined, without the properties that surround it in a search result. It is
    // enough if one record of the type has a field, but wherever the field occurs, it must have
    // the right type.
    expect(
      findMissingFields(
        results.map(({ data }: { data: unknown }) => data),
        fields.replace(/(^|\s+)/g, "$1[]."),
      ),
    ).toEqual([]);
  },
);

test("every file and record referenced by the content exists", async () => {
  const { sendRequest, id } = await openWorld({ scenario: "onboard" }, "nobody");
  // One search can name several types and roots, separated by commas. The set removes types that
  // have more than one row, such as "shorexImage". A row that already combines two types with a
  // comma fits in unchanged.
  const types = [...new Set(CONTENT.map(([type]) => type))].join(",");
  const found = (await sendRequest("GET", searchPath(types, "", "quillmar,qp,tundrel,qzv"))).json();
  // Searching the JSON text finds references at any depth without knowing the structure of each
  // type. The matches still include their quotation marks, which `JSON.parse` removes in the
  // comparison below.
  const texts = new Set(
    JSON.stringify(found.results.map(({ data }: { data: unknown }) => data)).match(/"content\/[^"]+"/g),
  );
  // Each result lists the records it refers to in an object with their paths as keys. The keys of
  // all results are pooled, so a path passes if any of them resolves it.
  const references = found.results.flatMap(({ references }: { references: object }) => Object.keys(references));
  expect([...texts].filter((text) => !references.includes(JSON.parse(text)))).toEqual([]);
  const files = new Set<string>(
    found.results.flatMap(({ files }: { files: object }) => getValuesAtPath(Object.values(files), "[].path")),
  );
  // Without this, the check below would also succeed if no files were found at all.
  expect(files.size).toBeGreaterThan(100);
  // The path is kept beside its status so that a failure names the files that can't be loaded.
  const answers = await Promise.all(
    [...files].map(async (path) => [path, (await sendRequest("GET", `/anchor/api/${path}`)).statusCode]),
  );
  expect(answers.filter(([, status]) => status !== 200)).toEqual([]);
  // These paths are requested by name and not taken from the search results. `app.inject` is used
  // directly, because `sendRequest` would put the cloud's API root in front of them. The server is
  // expected to send SVG images for them even though the names end in "jpg" and "png".
  for (const picture of ["shorex/catalog/KTN101-full.jpg", "shorex/catalog/8-full.jpg", "icons/unesco-small-37.png"]) {
    const { headers } = await app.inject(`/w/${id}/cloud/content/onboard-experience/${picture}`);
    expect(headers["content-type"]).toBe("image/svg+xml");
  }
});

test("rejects invalid requests with the same error codes as a real server", async () => {
  const { sendRequest, token } = await openWorld({ scenario: "onboard", network: "ship" }, "orvan.tessaly");
  // Leaves the shared headers alone, so these attempts don't change who is signed in for the other
  // requests.
  const signIn = (key: string, passphrase: string, clientId = "mobile") =>
    sendRequest("POST", "/authentication/v3.0.0/companyCode/QMR", undefined, {
      key,
      passphrase,
      "client-id": clientId,
    });
  // The answers are awaited together, so no request may rely on the effect of another.
  // "constructor" is a property that ordinary JavaScript objects inherit; a lookup by that name
  // must still give 404 and not find the inherited function. The address to be registered differs
  // from the existing one only in its capital letters, so the expected 409 shows that case is
  // ignored.
  const refusals = {
    "wrong password": signIn("orvan.tessaly@example.com", "Tide-8gull"),
    "locked account": signIn("locked@example.com", "Tide-7gull"),
    "wrong birth date": signIn("QP7044W", "7044:1954-11-08", "keyCard"),
    "no token": sendRequest("GET", "/guest/v1.0.0/user/70018401/party", undefined, { authtoken: "" }),
    "data of another party": sendRequest("GET", "/guest/v1.0.0/user/70018501/party"),
    "statement of another party": sendRequest("GET", "/guest/v1.0.0/fms/finalStatement/QPC311/410088501"),
    "unknown path": sendRequest("GET", "/guest/v9/nothing"),
    "unknown event": sendRequest("POST", "/myEvents/v1.0.0/user/70018401/myEvent", {
      eventId: "constructor",
    }),
    "unknown picture": sendRequest("GET", "/anchor/api/content/quillmar/files/constructor.svg"),
    "crew's list of users for a guest": sendRequest("GET", "/crew/v1.0.0/users"),
    "registration with an email address that is already in use": sendRequest("POST", REGISTRATION, {
      userName: "Orvan.Tessaly@example.com",
    }),
  };
  // `Promise.all` keeps the order of its input, so the result can be compared with a list in the
  // order of `refusals`, whichever answer arrives first.
  const answers = await Promise.all(
    Object.entries(refusals).map(async ([name, request]) => {
      const answer = await request;
      return [name, answer.statusCode, answer.json().secondaryStatusCode];
    }),
  );
  // The secondary code matters as much as the status. A wrong password, a wrong birth date and a
  // missing token all give 401 and can be told apart only by "ZOVID-5004", "ZOVID-3006" and
  // "ZOVID-5010".
  expect(answers).toEqual([
    ["wrong password", 401, "ZOVID-5004"],
    ["locked account", 403, "ZOVID-9001"],
    ["wrong birth date", 401, "ZOVID-3006"],
    ["no token", 401, "ZOVID-5010"],
    ["data of another party", 403, "ZOVID-4003"],
    ["statement of another party", 403, "ZOVID-4003"],
    ["unknown path", 404, "ZOVID-4004"],
    ["unknown event", 404, "ZOVID-4004"],
    ["unknown picture", 404, "ZOVID-4004"],
    ["crew's list of users for a guest", 403, "ZOVID-4003"],
    ["registration with an email address that is already in use", 409, "ZOVID-2013"],
  ]);
  // Signing out comes last because it ends the session that the requests above depend on.
  // Afterwards, the same token must be refused with 401.
  await sendRequest("DELETE", `${AUTH}/${token}`);
  expect((await sendRequest("GET", `${AUTH}/${token}`)).statusCode).toBe(401);
});

test("a password reset code can be used once and expires after an hour", async () => {
  // The clock starts at a known time so that the test can later move it past the code's expiry.
  // The guest's code is requested through a path for the crew, hence the sign-in as a crew member.
  const { sendRequest, id } = await openWorld({ scenario: "onboard", now: "2026-03-10T10:00:00" }, "hesta.ollrin");
  const issue = async () => {
    const body = { email: "orvan.tessaly@example.com" };
    return (await sendRequest("POST", "/crew/v1.0.0/companyCode/QMR/user/resetPassword", body)).json().data
      .confirmationResetCode;
  };
  // `who` only changes the address in the body. The request is sent with the crew member's token
  // in each case, so the result depends on whether code and address belong together.
  const use = async (resetCode: string, who = "orvan.tessaly") => {
    const body = { email: `${who}@example.com`, resetCode, newPassword: "Kelp-9wren" };
    return (await sendRequest("POST", `${REGISTRATION}/mycruise/resetPassword`, body)).statusCode;
  };
  const code = await issue();
  // The calls run one after another, as each is awaited before the next starts. An attempt with
  // another guest's address gives 403 and doesn't use up the code, the right address then gives
  // 204, and a repetition gives 403 again.
  expect([await use(code, "lisenne.corvane"), await use(code), await use(code)]).toEqual([403, 204, 403]);
  // A second code is needed because the first is used up, and a refusal of that one would prove
  // nothing about the time limit.
  const late = await issue();
  const headers = { cookie: `world=${id}` };
  // The code was issued at about 10:00 on the world's clock, so at 11:30 it is some 90 minutes old
  // and past the limit of one hour. This path contains no world id, so the cookie tells the server
  // which clock to set.
  await app.inject({ method: "PATCH", url: "/simulator/world", headers, payload: { now: "2026-03-10T11:30:00" } });
  expect(await use(late)).toBe(403);
});

test("uses the brand in FLEET_CODE for API paths, ships and content", async () => {
  // The variable has to be set before the server's modules are evaluated. They were already loaded
  // by the imports at the top, so `resetModules` empties the module cache, and the dynamic import
  // then evaluates them again with the new value. The shared `app` keeps its own, earlier modules.
  vi.stubEnv("FLEET_CODE", "VRX");
  vi.resetModules();
  const server = (await import("../server")).createServer();
  const headers = { key: "orvan.tessaly@example.com", passphrase: "Tide-7gull" };
  // Here, the path names no world and no cookie is sent, so the server has to answer without
  // `openWorld` having been called.
  const url = "/cloud/ds-public/api/authentication/v3.0.0/companyCode/VRX";
  const { details, token } = (await server.inject({ method: "POST", url, headers })).json();
  expect(details.bookings[0].shipName).toBe("ms Hobrenna");
  const api = "/cloud/ds-public/api/dining/v2.0.0";
  const { diningRestaurants } = (await server.inject(`${api}/summary/startDate/1/endDate/1`)).json();
  const [{ restaurantCode: venueCode, diningDays }] = diningRestaurants;
  // `slice(-2)` followed by taking the first entry picks the last day but one. If there were a
  // single day, it would be that one.
  const [{ diningDate, diningAvailabilities }] = diningDays.slice(-2);
  // Joins day and time into digits only: "2026-03-10" and "18:00" give "202603101800".
  const dateTime = toCompactDay(diningDate) + diningAvailabilities[0].diningTime.replace(":", "");
  const payload = { bookingType: "RESERVATION", guests: ["70018401"], venueCode, dateTime };
  const reservation = { method: "POST", url: `${api}/reservation?fidelioId=70018401`, payload } as const;
  // If the guest were on the waitlist, the response would also contain `tableNumbers`.
  const answer = await server.inject({ ...reservation, headers: { authtoken: token } });
  expect(answer.json()).toEqual({ bookingId: expect.any(String) });
  // The default root in `searchPath` belongs to the other brand, so the root has to be given here.
  const home = await server.inject(`/cloud/ds-public/api${searchPath("homepageV2", "", "main")}`);
  expect(home.json().results).toHaveLength(3);
  // `afterAll` closes only the shared server, so this one must be closed by the test that created
  // it.
  await server.close();
});

test("a guest can reserve only one table per evening", async () => {
  const { sendRequest, id } = await openWorld(
    { scenario: "onboard", network: "ship", now: "2026-03-10T10:00:00" },
    "orvan.tessaly",
  );
  // A request for two people: the guest in the path and one additional guest. `reserve` adds the
  // date, and can override single properties through `change`.
  const table = { additionalGuests: ["70018402"], mealPeriod: "DINNER", restaurant: "SELVANTO", time: "18:00" };
  // Gives a plain string in either case, so that refusals and successes fit in one list: the error
  // code if there is one, otherwise the names of the response's properties, which is
  // "reservationID" for a successful reservation.
  const reserve = async (date: string, change = {}) => {
    const answer = await sendRequest("POST", "/dining/v1.0.0/user/70018401/reservation", { ...table, date, ...change });
    return answer.json().secondaryStatusCode ?? Object.keys(answer.json()).join();
  };
  // The calls run in order, and the last two depend on it: 12 March is free at first and taken
  // when the identical request is repeated. The first call gets the same code "30001", although
  // this test hasn't reserved anything for that evening yet. 9 March is before the world's date,
  // and 18:10 on 13 March is refused with a code of its own.
  expect([
    await reserve("20260310"),
    await reserve("20260309"),
    await reserve("20260313", { time: "18:10" }),
    await reserve("20260312"),
    await reserve("20260312"),
  ]).toEqual(["30001", "30000", "30100", "reservationID", "30001"]);

  // This list contains the entry that the guest had from the start. The table reserved above
  // doesn't appear in it, since the checks below expect exactly one entry and finally none.
  const waiting = async () => (await sendRequest("GET", "/dining/2.0.0/user/70018401/reservation")).json();
  const [{ id: bookingId }] = await waiting();
  const status = async () =>
    (await sendRequest("GET", `/dining/2.0.0/user/70018401/waitlistStatus/${bookingId}`)).json();
  // At 10:00, the guest is third with 45 minutes to go, which fits 15 minutes per place. At 10:20,
  // 25 minutes would remain, and the guest is second.
  expect(await status()).toEqual({ queuePosition: 3, queueRemaining: 45 });
  const pass = (now: string) =>
    app.inject({ method: "PATCH", url: "/simulator/world", headers: { cookie: `world=${id}` }, payload: { now } });
  await pass("2026-03-10T10:20:00");
  expect(await status()).toMatchObject({ queuePosition: 2 });
  // 46 minutes after the start, the wait of 45 minutes is just over, so the entry now has a table
  // number.
  await pass("2026-03-10T10:46:00");
  expect(await waiting()).toMatchObject([{ tableNumbersString: "12" }]);
  // 15 minutes later, the entry has disappeared without any request to cancel it. Only the clock
  // has moved, so the offer of a table must be taken up in time.
  await pass("2026-03-10T11:01:00");
  expect(await waiting()).toEqual([]);
});

test("marks a boarding pass as complete after the guest has checked in", async () => {
  const { sendRequest } = await openWorld({}, "lisenne.corvane");
  const read = async () => (await sendRequest("GET", CHECKIN)).json();
  // Returns one boolean per guest, in the order of the passes. The expectations below rely on this
  // order being the same as in `checkinGuests`.
  const passes = async () => {
    const answer = await sendRequest("GET", "/checkin/v1.0.0/boardingPass/companyCode/QMR/booking/QPC402/country/US");
    return answer.json().map(({ checkinComplete }: { checkinComplete: boolean }) => checkinComplete);
  };
  const { checkin, onboardAccounts } = await read();
  expect(await passes()).toEqual([true, true, false, false]);

  // A property that is undefined is left out of the JSON, so the request contains no documents for
  // these guests. The comparison with the first guest further down shows that leaving them out
  // keeps the stored ones and doesn't delete them.
  const withoutDocuments = checkin.checkinGuests.map((guest: object) => ({ ...guest, immigrationDocInfos: undefined }));
  // Type and country are in lower case on purpose. They are read back as "B" and "United States",
  // so the server must accept either case and look up the country's name itself.
  const birthCertificate = { documentType: "b", issueCountryCode: "us" };
  // `with` returns a copy in which only the third guest is replaced, so that guest alone gets a
  // new document.
  const sent = {
    ...checkin,
    checkinGuests: withoutDocuments.with(2, { ...withoutDocuments[2], immigrationDocInfos: [birthCertificate] }),
  };
  expect((await sendRequest("PUT", CHECKIN, sent)).statusCode).toBe(204);
  // The second request repeats data that was read before the first one was saved, and is refused.
  // A client must therefore read the check-in again before it can save another change.
  const { message } = (await sendRequest("PUT", CHECKIN, sent)).json();
  expect(message).toBe("Exception occurred trying to update check-in data");
  const saved = (await read()).checkin.checkinGuests;
  expect(saved[0]).toEqual(checkin.checkinGuests[0]);
  expect(saved[2].immigrationDocInfos).toMatchObject([{ documentType: "B", issueCountryName: "United States" }]);
  // The birth certificate was all that the third guest's pass still lacked. The fourth guest's
  // pass stays incomplete to the end of the test.
  expect(await passes()).toEqual([true, true, true, false]);

  const [{ idCheckinPayer }] = onboardAccounts.checkinPayers;
  // Without this payer, the passes of the first and third guests become incomplete, but not the
  // second guest's. A pass thus depends on someone paying for the guest as well as on documents.
  expect((await sendRequest("DELETE", `${CHECKIN}/payer/${idCheckinPayer}`)).statusCode).toBe(204);
  expect(await passes()).toEqual([false, true, false, false]);
  const [{ idCheckin }] = onboardAccounts.checkinPassengers;
  expect((await sendRequest("POST", `${CHECKIN}/payer`, { cash: true, checkinPayer: { idCheckin } })).statusCode).toBe(
    204,
  );
  // The request to add a payer answers with 204 and no body, so the new payer's id has to be read
  // back. It is the last in the list, and paying in cash leaves the card digits null.
  const payer = (await read()).onboardAccounts.checkinPayers.at(-1);
  expect(payer).toMatchObject({ idCheckin, creditCardLastFour: null });
  // The path for covered guests says "countryCode" where the others say "country", hence the
  // replacement.
  const covered = CHECKIN.replace("country/US", "countryCode/US/covered");
  const checkinCovered = { idCheckinPayer: payer.idCheckinPayer };
  // Sequence number 3 is the third guest, whose costs the first guest's new cash payer takes over.
  // Together with the first guest's own payment, this completes both passes again.
  expect((await sendRequest("POST", covered, { paxSequence: 3, checkinCovered })).statusCode).toBe(204);
  expect(await passes()).toEqual([true, true, true, false]);
});

test("the request log marks requests that the app should never send", async () => {
  const { sendRequest, id } = await openWorld({}, "nobody");
  // The loop awaits each request, so the log has the same order as this list. The third path is an
  // ordinary search for pages, which proves that not everything is marked.
  for (const path of [
    "/guest/v1.0.0/bvz/status/70018401",
    searchPath("lifeonboard", "name:QP"),
    searchPath("pages", ""),
  ]) {
    await sendRequest("GET", path);
  }
  // The log must have exactly three entries, so opening the world and reading the log may not add
  // any. An ordinary request has no `neverExpected` at all, instead of having it set to false.
  const requests = (await app.inject({ url: `/w/${id}/simulator/requests` })).json();
  expect(requests.map(({ neverExpected }: { neverExpected?: true }) => neverExpected)).toEqual([true, true, undefined]);
});

test("saved events and reserved seats stay in the schedule until the guest cancels them", async () => {
  const { sendRequest, today, id } = await openWorld({ scenario: "onboard", network: "ship" }, "orvan.tessaly");
  const tomorrow = toCompactDay(addDays(today, 1));
  // Reads the schedule afresh, picks tomorrow's entry and returns the ids of its events. Comparing
  // compact days makes the dates' format in the schedule irrelevant. The ending "EVENT" covers
  // both saved events, of type EVENT, and reserved seats, of type XDINING_EVENT.
  const saved = async () => {
    const days = (await sendRequest("GET", "/guest/v1.0.0/user/70018401/schedule")).json();
    return days
      .find(({ date }: { date: string }) => toCompactDay(date) === tomorrow)
      .schedule.filter(({ type }: { type: string }) => type.endsWith("EVENT"))
      .flatMap(({ data }: { data: { event: { id: string } }[] }) => data.map(({ event }) => event.id));
  };
  // The response contains two ids: `event.id` is that of the saved entry and is needed to delete
  // it, while `event.event.id` is that of the event and is needed to change the event in the
  // world.
  const event = (
    await sendRequest("POST", "/myEvents/v1.0.0/user/70018401/myEvent", { eventId: `${tomorrow}03` })
  ).json();
  // With a party of two, two table numbers are expected in the response.
  const show = { eventId: `${tomorrow}81`, guests: ["70018401", "70018402"], partySize: 2, wheelchairs: false };
  const seats = (await sendRequest("POST", "/myEvents/v1.0.0/xdining/event?fidelioId=70018401", show)).json();
  expect(seats.tableNumbers).toHaveLength(2);
  expect(await saved()).toEqual([`${tomorrow}03`, `${tomorrow}81`]);
  // Changes the event itself after the guest has saved it. The schedule must show the new
  // location, so a saved entry may not keep its own old copy. The second event's location has to
  // stay as it was.
  const events = { [event.event.id]: { location: "Bridge" } };
  await app.inject({ method: "PATCH", url: `/w/${id}/simulator/world`, payload: { events } });
  const days = (await sendRequest("GET", "/guest/v1.0.0/user/70018401/schedule")).body;
  expect(days).toMatch(/"location":"Bridge".*"location":"Observation Bow"/);
  await sendRequest("DELETE", `/myEvents/v1.0.0/user/70018401/myEvent/${event.id}`);
  // Seats are cancelled by the booking id from the reservation, not by the id of the event.
  await sendRequest(
    "DELETE",
    `/myEvents/v1.0.0/xdining/event/user/70018401/bookingId/${seats.bookingId}/?fidelioId=70018401`,
  );
  expect(await saved()).toEqual([]);
});

test("returns a ticket for a reservation that the ship confirms later", async () => {
  // With `reservations` set to "pending", saving an event answers with a ticket and not with the
  // saved event.
  const { sendRequest, today, id } = await openWorld({ scenario: "ashore", reservations: "pending" }, "orvan.tessaly");
  const eventId = `${toCompactDay(today)}05`;
  const ticket = (await sendRequest("POST", "/myEvents/v1.0.0/user/70018401/myEvent", { eventId })).json();
  expect(ticket).toMatchObject({ type: "MYEVENTS", status: "PENDING" });
  // Changes how the world decides on reservations, then reads the same ticket again. The ticket
  // follows the current setting, so here it can even go from denied to confirmed.
  const decided = async (reservations: string) => {
    await app.inject({ method: "PATCH", url: `/w/${id}/simulator/world`, payload: { reservations } });
    return (await sendRequest("GET", `/ticket/v1.0.0/ticket/${ticket.id}`)).json();
  };
  expect(await decided("pending")).toMatchObject({ status: "PENDING" });
  // An undecided ticket is recognised by its `status`, and a decided one by `requestStatus` within
  // `responseStatus`.
  expect(await decided("denied")).toMatchObject({ responseStatus: { requestStatus: "DENIED" } });
  const confirmed = await decided("confirmed");
  expect(confirmed.responseStatus.requestStatus).toBe("CONFIRMED");
  // The confirmed ticket brings the schedule for the day with it, in which the event must now
  // appear.
  expect(JSON.stringify(confirmed.userScheduleForDay)).toContain(eventId);
});

test("rejects bookings for excursions that are full, cancelled or too close to another", async () => {
  const { sendRequest, id } = await openWorld({ scenario: "onboard", network: "ship" }, "orvan.tessaly");
  // Returns the error code, or undefined if the booking succeeded. The signed-in guest in the path
  // makes the booking, and `guests` are the people who take part.
  const book = async (departure: number, ...guests: number[]) => {
    const body = { guests: guests.map((userId) => ({ userId, weight: "182" })) };
    return (await sendRequest("POST", `${EXCURSIONS}/user/70018401/tour/${departure}`, body)).json()
      .secondaryStatusCode;
  };
  // This booking for two people is the basis of the next lines, so the order matters. The second
  // guest can't book the same departure again ("11201"), nor one too close to it ("11200"). A
  // guest without a booking gets a place on that second departure.
  expect(await book(417041, 70018401, 70018402)).toBeUndefined();
  expect(await book(417041, 70018402)).toBe("11201");
  expect(await book(417061, 70018402)).toBe("11200");
  expect(await book(417061, 70018403)).toBeUndefined();
  expect(await book(417051, 70018402)).toBeUndefined();
  const tickets = (await sendRequest("GET", `${EXCURSIONS}/user/70018401/tickets`)).body;
  // An excursion without a fixed time still has a ticket with a time, which is "0007". The second
  // argument of `expect` is the message that is shown on failure.
  expect(tickets, "ticket for an excursion without a fixed time").toContain('"meetingTimeString":"0007"');
  // Changes two departures in the world: one gets 30 places taken and is then full, the other is
  // called off. The first is refused as "11100", the second as if it didn't exist.
  const events = { 417071: { taken: 30 }, 417072: { isCalledOff: true } };
  await app.inject({ method: "PATCH", url: `/w/${id}/simulator/world`, payload: { events } });
  expect(await book(417071, 70018401)).toBe("11100");
  expect(await book(417072, 70018401)).toBe("ZOVID-4004");
  expect((await sendRequest("GET", "/guest/v1.0.0/user/70018401/schedule")).body).toContain("417041");
  // The last guest isn't in the party of the guest who makes the booking, so the request is
  // refused.
  expect(await book(417041, 70018501)).toBe("ZOVID-9998");
});

test("delivers a chat message unless its recipient has blocked the sender", async () => {
  const { sendRequest, id } = await openWorld({ scenario: "onboard", network: "ship" }, "orvan.tessaly");
  const signIn = { key: "maris.tessaly@example.com", passphrase: "Tide-7gull", "client-id": "mobile" };
  // The recipient signs in to the same world, so that both guests see one conversation. The token
  // is kept apart from the shared headers, which still belong to the sender.
  const maris = (await sendRequest("POST", "/authentication/v3.0.0/companyCode/QMR", undefined, signIn)).json().token;
  const asMaris = (method: "GET" | "POST" | "PUT", path: string, body?: object) =>
    sendRequest(method, `${CHAT}${path}`, body, { authtoken: maris });
  // The recipients include the sender. `senderId` can be changed to try to write in another
  // guest's name.
  const write = (encryptedMessage: string, senderId = "70018401") =>
    sendRequest("POST", `${CHAT}/send`, { encryptedMessage, recipients: ["70018401", "70018402"], senderId });
  // Reading a page has a side effect, as the messages then count as read: the unread count below
  // falls from 2 to 0 after such a call.
  const page = async (query = "") => {
    const { messages } = (await asMaris("GET", `/messagesIn/conversationId/C1/recipientId/70018402${query}`)).json();
    return messages as { encryptedMessage: string; sentAt: number }[];
  };
  const unread = async () => (await asMaris("GET", "/fidelioId/70018402/conversations")).json().unreadCountMap.C1;

  // Messages come newest first, so the first one marks the point after which the two new ones
  // follow. This call also clears what was unread before, so that the count of 2 below is exact.
  const [newest] = await page();
  await write("one");
  await write("two");
  expect(await unread()).toBe(2);
  // The message at the given time isn't included in the result, which contains just the two new
  // ones.
  expect((await page(`?after=${newest?.sentAt}`)).map(({ encryptedMessage }) => encryptedMessage)).toEqual([
    "two",
    "one",
  ]);
  expect(await unread()).toBe(0);
  const sizes = [];
  // Walks back through the conversation, with the oldest message of a page as the limit for the
  // next, until a page is empty. This ends only because `before` excludes the message at that
  // time. 25, 25 and 12 make 62 messages: the two just sent and 60 that were there already.
  for (let older = await page(); older.length; older = await page(`?before=${older.at(-1)?.sentAt}`)) {
    sizes.push(older.length);
  }
  expect(sizes).toEqual([25, 25, 12]);

  // Writing in the other guest's name and reading the other guest's messages are both forbidden.
  // The third request asks for a conversation that doesn't exist for the recipient, so it gives
  // 404 and not 403.
  const strangers = [
    write("In her name", "70018402"),
    sendRequest("GET", `${CHAT}/messagesIn/conversationId/C1/recipientId/70018402`),
    asMaris("GET", "/messagesIn/conversationId/C2/recipientId/70018402"),
  ];
  expect((await Promise.all(strangers)).map(({ statusCode }) => statusCode)).toEqual([403, 403, 404]);

  // Removing the conversation affects the recipient's view: it no longer has an unread count
  // there. The next message brings it back, but the 62 earlier messages stay hidden.
  await asMaris("PUT", "/conversationId/C1/recipientId/70018402/remove");
  expect(await unread()).toBe(undefined);
  await write("three");
  expect((await page()).map(({ encryptedMessage }) => encryptedMessage)).toEqual(["three"]);
  // A message from a blocked sender doesn't reach the recipient, so the page still has the single
  // message "three".
  await asMaris("PUT", "/blockerId/70018402/blockeeId/70018401/block");
  await write("four");
  expect(await page()).toHaveLength(1);

  // Joining a world sets the cookie that selects it for paths without a world id.
  const joined = await app.inject(`/simulator/join/${id}`);
  expect(joined.headers["set-cookie"]).toContain(`world=${id}`);
});

test("the shop rejects unavailable items and unpaid orders", async () => {
  const { sendRequest } = await openWorld({ scenario: "precruise" }, "lisenne.corvane");
  const { sessionId } = (await sendRequest("GET", "/commerce/v1.0.0/gateway/companyCode/QMR")).json();
  // Gives the error code of a refused request, and undefined for one that succeeded.
  const codeOf = async (path: string, payload: object) =>
    (await sendRequest("POST", path, payload)).json().secondaryStatusCode;
  const add = (...items: object[]) => codeOf(`${SHOP}/cart/addItems/bookingNumber/QPC402`, items);
  const tour = (guestId: number, blockId: number) => ({ type: "EXCURSION", guestId, itemId: 1, blockId });

  // Two identical massages for the same guest at the same time contradict each other, even though
  // neither is in the cart yet. The items of one request must therefore be checked against each
  // other too.
  expect(await add(massage, massage)).toBe("SHOP-4009");
  expect(await add(tour(70018501, 451031)), "excursion that is sold out and overlaps with a booked one").toBe(
    "SHOP-4004",
  );
  expect(
    await add(tour(70018501, 451061), tour(70018502, 451002)),
    "excursions that don't overlap with the booked one",
  ).toBeUndefined();
  const cart = (await sendRequest("GET", `${SHOP}/cart/bookingNumber/QPC402`)).json();
  // Two excursions were added just now, so one was in the cart from the start. The refused one
  // from above must not be among them.
  expect(cart.guestExcursionItems).toHaveLength(3);

  // If no card was entered, the payment fails and all items stay in the cart.
  const itemIds = cart.guestExcursionItems.map(({ cartItemId }: { cartItemId: string }) => cartItemId);
  // The session id comes from the payment gateway, but no card details were ever entered for that
  // session. An order with it fails in the same way as one without any card.
  const card = { masterCard: { masterCardSessionId: sessionId }, firstName: "L", lastName: "C", zipCode: "97209" };
  expect(await codeOf(`${SHOP}/checkout`, { bookingNumber: "QPC402", itemIds })).toBe("CM-3001");
  expect(await codeOf(`${SHOP}/checkout`, { bookingNumber: "QPC402", itemIds, creditCardInfo: card })).toBe("CM-3001");
  expect((await sendRequest("GET", `${SHOP}/cart/bookingNumber/QPC402`)).json()).toEqual(cart);

  // Returns the ids of the excursions that have been paid for. Only the first element of each
  // entry's `data` is read, and an entry without ids adds nothing.
  const booked = async () => {
    const { userSchedule } = (await sendRequest("GET", `${SHOP}/purchases/bookingNumber/QPC402`)).json();
    type Day = { schedule: { type: string; data: { guestItemId: string[] }[] }[] };
    const entries = (userSchedule as Day[]).flatMap(({ schedule }) => schedule);
    return entries.filter(({ type }) => type === "SHOREX").flatMap(({ data }) => data[0]?.guestItemId ?? []);
  };
  const [first = "", ...others] = await booked();
  // The purchases list ids with a colon in them, of which the refund expects only the part after
  // it: "a:b" is sent as "b".
  const shoppingRefund = { itemType: "EXCURSION", guestItemIds: [first.split(":")[1]] };
  expect(await codeOf(`${SHOP}/refund`, { bookingNumber: "QPC402", shoppingRefund })).toBeUndefined();
  // The refund takes away just this one item, and the remaining ones keep their order.
  expect(await booked()).toEqual(others);
});

test("guests in the same booking share an onboard account", async () => {
  const fields = { network: "ship", embarks: "2026-03-10", now: "2026-03-10T08:00:00" } as const;
  // A crew member is signed in, because the test orders for one guest and reads the invoices of
  // two others.
  const { sendRequest } = await openWorld(fields, "hesta.ollrin");
  const items = [{ id: "bun", quantity: 1, addOns: [] }];
  const order = { fidelioId: "70018501", deptId: "MARRIVEL", totalPrice: 3.75, items };
  expect((await sendRequest("POST", "/order/v1.0.0/companyCode/QMR/create", order)).statusCode).toBe(200);
  // The order was made for neither of these two guests. The first shares a booking with the one
  // who ordered and so sees the 3.75, while the second belongs to another booking and owes
  // nothing.
  const balances = ["70018502", "70018601"].map(async (guest) => {
    return (await sendRequest("POST", `/guest/v1.0.0/user/${guest}/invoice`)).json().balanceDue;
  });
  expect(await Promise.all(balances)).toEqual(["3.75", "0.00"]);
});

test("the status of orders and service requests changes over time", async () => {
  const { sendRequest, id } = await openWorld(
    { scenario: "onboard", network: "ship", now: "2026-03-10T10:29:00" },
    "orvan.tessaly",
  );
  const setClock = (now: string) =>
    app.inject({ method: "PATCH", url: "/simulator/world", payload: { now }, headers: { cookie: `world=${id}` } });
  const guest = { fidelioId: "70018401" };
  // Builds one line of an order. The add-ons belong to the line, so with a quantity of 2 they are
  // for both cups.
  const line = (item: string, quantity: number, ...addOns: string[]) => ({
    id: item,
    name: item,
    quantity,
    notes: "",
    addOns: addOns.map((itemAddOnId) => ({ itemAddOnId, itemAddOnName: itemAddOnId })),
  });
  const order = async (deptId: string, totalPrice: number, ...items: object[]) =>
    (await sendRequest("POST", "/order/v1.0.0/companyCode/QMR/create", { ...guest, deptId, totalPrice, items })).json();
  const orders = async () => (await sendRequest("GET", "/order/v1.0.0/companyCode/QMR?fidelioId=70018401")).json();

  const latte = line("latte", 2, "milk-oat", "extra-shot");
  // The total sent by the app must match the server's own. A bun costs 3.75, as in the test above,
  // so the accepted total of 16.05 leaves 12.30 for the two lattes with their add-ons, and 12.28
  // is refused for being 0.02 too low.
  expect(await order("MARRIVEL", 12.28, latte)).toMatchObject({ secondaryStatusCode: "ZOVID-9998" });
  expect(await order("MARRIVEL", 16.05, latte, line("bun", 1))).toMatchObject({
    statusDesc: "NEW",
  });
  // Six minutes are enough for the order to be ready. The list has one entry, so the order with
  // the wrong total wasn't stored. Its creation time reads 18:29 although the world's clock showed
  // 10:29, a difference of eight hours.
  await setClock("2026-03-10T10:35:00");
  expect(await orders()).toMatchObject([
    { deptId: "MARRIVEL", statusDesc: "READY", created: expect.stringContaining("T18:29") },
  ]);
  // The same bun could be ordered at 10:29 but no longer can at 10:35. The error names the items
  // concerned, so that the app can tell the guest which they are.
  expect(await order("MARRIVEL", 3.75, line("bun", 1))).toMatchObject({
    secondaryStatusCode: "CM-7009",
    optionalData: { items: "[bun]" },
  });
  // Late in the evening, an order is refused with a different code from the one for single items
  // that aren't available.
  await setClock("2026-03-10T23:31:00");
  expect(await order("MARRIVEL", 3, line("espresso", 1))).toMatchObject({ secondaryStatusCode: "CM-7008" });

  // The request is one piece of text, whose first line says whether it is a delivery or a service
  // request.
  const request = (serviceRequest: string) =>
    sendRequest("POST", "/servicerequest/v1.0.0/order", { ...guest, serviceRequest });
  await request("Delivery:\nFeather pillow: 1\n\n");
  await request("Service Request:\nFix a lamp");
  // Nine minutes after both requests were made, each has a status of its own, although nothing but
  // the clock has changed.
  await setClock("2026-03-10T23:40:00");
  const { serviceOrders } = (await sendRequest("POST", "/servicerequest/v1.0.0/status", guest)).json();
  expect(serviceOrders.map((made: { statusDescription: string }) => made.statusDescription)).toEqual([
    "Assigned",
    "Postponed",
  ]);
});
