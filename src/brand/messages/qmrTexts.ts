/*
 * Builds the full set of English display texts for one cruise brand and hands it back as a single
 * flat object of strings keyed by name. Contact details come in from the contacts module and are
 * merged into the sentences that quote them, so a phone number or site name is not retyped here.
 * Two longer passages are assembled first and then reused under several keys, which keeps the
 * repeated legal wording identical. Nothing is formatted for a particular guest or voyage: names
 * in single braces leave the function still as literal text, to be filled in by whoever displays
 * the string.
 */
import { qmrContacts } from "./contacts";

/**
 * Each call builds a new object, so a caller that overrides a key on its result does not affect
 * what a later call returns. Contact values are read while the call runs, not when the module
 * loads, which means a result already handed out keeps the numbers it was built with. No return
 * type is declared, so TypeScript infers it from the literal below: adding, renaming or removing a
 * key there changes the type that callers compile against, and a reader of a removed key fails at
 * type checking instead of showing a blank label.
 */
export function qmrTexts() {
  // These five values are inserted by template literals, apart from clubEmail, which is returned
  // unchanged as loyaltyClubEmail. A missing one would not raise an error at run time: JavaScript
  // would write the word undefined into the sentence, as in "please call undefined." for
  // bookingPhone. The two club numbers appear as a pair in contactInfoIncorrect and guestInfoHelp,
  // one for callers in the home region and one for those abroad, so they must not be swapped.
  // siteName serves both as running text and as the visible text of HTML links, so it has to read
  // well in either place.
  const { bookingPhone, clubEmail, clubPhone, clubPhoneAbroad, siteName } = qmrContacts;
  // Held in a constant because this paragraph reaches guests by three routes: alone as
  // cancellationPolicyEXCToursInfo, and as the opening paragraph of both shorexTermsAndCondtions
  // and shorexTicketTermsAndConditions. An edit here changes all three together. The text for
  // guests who have not yet sailed, cancellationPolicyPreCruise1, is a separate literal with its
  // own three-day and twenty-four-hour rules, yet it also says that onboard cancellations are
  // refunded as onboard credit. A change to that refund rule therefore has to be made in both
  // places, or the two policies will contradict each other.
  const onboardCancellation =
    "Shore excursions may be cancelled on board until the deadline printed in the shore excursion brochure in your suite. A cancellation fee applies after the deadline. Refunds for cancelled tours are made as onboard credit only. Any credit left over will be paid out at the end of your voyage.";
  // The array order is the reading order, with the cancellation rule first. join puts the
  // separator only between entries, so four paragraphs give three markers and none at the start or
  // end. That is why shorexTermsAndCondtions adds its own marker before the sentence about the
  // "Accept" link, ending up with four, while shorexTicketTermsAndConditions uses the joined text
  // as it is and has no accept wording. The marker is plain text, inner spaces included, and no
  // real line break is produced here. A new paragraph added to the array appears in both texts
  // without further edits.
  const excursionTerms = [
    onboardCancellation,
    "Shore excursions are provided by independent local operators. Quillmar neither owns nor operates them, and you take part at your own risk. Guests under 18 years of age must be accompanied by an adult aged 21 or over.",
    "Please look after your belongings. Quillmar is not responsible for items lost or left behind ashore, nor for guests who leave a tour and arrange their own transportation back to the ship.",
    "Some excursions are physically demanding. Please read the description carefully and choose a tour that suits your health and mobility.",
  ].join(" { lineBreak } ");
  // Two kinds of placeholder are mixed below. Dollar-brace parts in backtick strings are resolved
  // now, while single-brace names such as {site}, {appName} or {title} stay in the output, so
  // renaming one also means changing the code that replaces it. Some values carry HTML, for
  // example boardingPassFinePrint and noBoardingPass, and show raw tags if displayed as plain
  // text. Certain keys must be edited together: homeCarouselTitle1, homeCarouselParagraph1 and
  // homeCarouselCTA1 describe the same slide, and alreadyRegSrOnly repeats alreadyReg with
  // ordinary words in place of {logIn} and {reset}.
  return {
    brand: "Quillmar",
    appName: "Tidewell",
    logoAltText: "Quillmar Logo",
    privacyPolicyURL: "{site}/en/us/legal-privacy/privacy-policy",
    smartBannerAuthor: "By Quillmar",
    smartBannerTitle: "Tidewell",
    touTitle: "Quillmar Cruise Line {appName} Terms of Use",

    topCardTitle: "Where will Quillmar take you next?",
    topCardParagraph:
      "From hidden harbors to the great cities of the world, discover the destinations that are waiting for you.",
    viewDestinationsUrl: "{site}/en/us/cruise-destinations",
    homeCarouselTitle: "The Quillmar Experience",
    homeCarouselTitle1: "Shore Excursions",
    homeCarouselTitle2: "World-Class Dining",
    homeCarouselTitle3: "Spa & Wellness",
    homeCarouselTitle4: "Onboard Activities",
    homeCarouselParagraph1: "Go beyond the guidebook on small-group tours led by people who call each port their home.",
    homeCarouselParagraph2:
      "Savor dishes prepared to order by our chefs, at a table of your choosing, whenever you wish.",
    homeCarouselParagraph3: "Restore body and mind with the treatments of our wellness partner Zenhara.",
    homeCarouselParagraph4:
      "Learn a new skill, enjoy a fascinating lecture or simply do nothing at all. Every day is yours.",
    homeCarouselCTA1: "Explore Excursions",
    homeCarouselCTA2: "View Dining",
    homeCarouselCTA3: "Discover the Spa",
    homeCarouselCTA4: "See Activities",
    currentCruise: "Current Voyage",
    setSail: "Welcome",
    allAboardLatestInfo: "All aboard time subject to change. Confirm most current time at gangway before leaving ship.",
    services: "Menu of Services",

    roomNumber: "Suite",
    suiteCategory: "Suite Category / Deck",
    userID: "Quillmar Club Number",
    loyaltyLevel: "Quillmar Club Level",
    discountApplied: "Quillmar Club Savings Applied",
    shipPhone: "shore to ship emergency phone",
    suitesOrGuests: "Suites",
    stateroom: "Suite",
    stateroomNumber: "suite #",
    stateroomType: "suite type",
    stateroomValidation: "Enter a suite",

    unauth:
      "Please see Guest Services at Quillmar Square to ensure the information you are entering matches what we have on file.",
    ageUnauth: "Only guests age thirteen or older are permitted to register and use Quillmar Tidewell.",
    loginUsername: "Email Address / Quillmar Club Number",
    username: "Email Address or Quillmar Club Number",
    exploreExperiences: "Explore Tidewell",
    skipLoginAndExplore: "Skip login & explore Tidewell",
    loginInstructions: `Log in with your ${siteName} account or tap on register below. All fields are required.`,
    loginBiometricsInstructions: `Log in with your Touch ID or Face ID, or cancel to log in using your ${siteName} account.`,
    invalidLogin: "Your Email/Quillmar Club Number and/or password does not match our records. Please try again.",
    emailOrIDValidation: "Enter a valid email address or Quillmar Club Number",
    alreadyHaveAccount: `Already have a ${siteName} account?`,
    loginIntro: "Log in to make the most of your voyage.",
    signedYouIn: "We’ve reset your password and signed you in. Welcome back to Quillmar Tidewell.",
    onShipPasswordReset: "If you are on board, please see Guest Services at Quillmar Square to reset your password.",
    keycardScanError:
      "There was a problem scanning your suite keycard. Please register manually below, or hit the back arrow to try scanning again.",
    toGetStartedScanKeycard: "To get started, scan your suite keycard.",
    getCodeFromGuestServices:
      "Please see Guest Services at Quillmar Square and provide them with the email address you need reset.",
    usernameReminder: "Your username is the email address you registered with.",
    alreadyReg: `This email address is already registered on ${siteName} or in Quillmar Tidewell. You can {logIn} or {reset} your password.`,
    alreadyRegSrOnly: `This email address is already registered on ${siteName} or in Quillmar Tidewell. You can log in or reset your password.`,
    guestNotFound:
      "The information you have entered does not match our records. Please make sure you're entering information that matches your passport and/or suite keycard. If the issue persists, please see Guest Services who can check the information we have on file.",
    guestMultiFound:
      "The information you have entered does not match our records. Please make sure you're entering information that matches your passport. If the issue persists, please see Guest Services who can check the information we have on file.",
    simpleLoginDetailsMismatch: "Your date of birth and/or suite number do not match our records. Please try again.",
    barcodeScannerUnavailable: "Camera access is required to scan. Allow camera access for Quillmar Tidewell in your",
    deviceSettings: "device settings",

    noBookingFoundOnShip: "There was an error finding this booking number, please visit the Quillmar Square.",
    noBookingFoundOffShip: `There was an error finding this booking number, please call ${bookingPhone}.`,
    changeEmailWarning: `Changing your email address will also change how you log in to Tidewell and ${siteName}. You will be logged out of Tidewell and required to log in again using the new email address. Are you sure you want to continue?`,
    servicesInfo: `To change your communication preferences, please log in at ${siteName}.`,
    contactInfoIncorrect: `If your Quillmar Club Number or Date of Birth is not correct, please contact us at ${clubPhone} within North America or ${clubPhoneAbroad} outside North America, or email us at {email}`,
    emailSubject: "Tidewell Inquiry: Change/Update Name, Quillmar Club Number, and/or Date of Birth",
    loyaltyClubEmail: clubEmail,

    happeningOnBoard: "The Osprelle",
    dailyPlanner: "The Osprelle",
    noEventsComeBackLater: "We are still planning your extraordinary day, please check back later.",
    checkOutEvents: "Please select another day.",
    wifiConnectionStep3b: "Reopen Tidewell and enjoy",
    eventsName: "The Osprelle",
    emptyItineraryOnDisembarkDate:
      "Thanks for sailing with Quillmar, we look forward to seeing you again in the future.",
    addEventsToItinerary: "Book a shore excursion or add an activity to plan your day.",
    delayedItineraryUpdatesInformation: "Changes to flights, hotels, or transfers may take up to 24 hours to appear.",
    noEventsMessage: "There are currently no scheduled events. Enjoy some music and a drink in one of our lounges.",
    quillmarJourney: "Quillmar Journey",

    diningCantBeCancelled:
      "Your dining reservation cannot be cancelled at this time. Please dial 9 from any ship telephone to cancel your reservation.",
    diningEventCantBeCancelled:
      "{title} on {time} cannot be cancelled at this time. Please dial 9 from any ship telephone to cancel your reservation.",
    shorexCantBeCancelled: "Please visit the Quillmar Square if you need to cancel. Cancellation fees may apply.",
    shorexPreCruiseCantBeCancelled:
      "Please visit the Quillmar Square when you get on board if you need to cancel. Cancellation fees may apply.",
    shorexEventCantBeCancelled:
      "Please visit Quillmar Square if you need to cancel {title}. Cancellation fees may apply.",
    preCruiseThreeDayCancellation:
      "Please visit the Quillmar Square when you get on board if you need to cancel. Cancellation fees may apply.",
    cancellationPolicyEXCToursInfo: onboardCancellation,
    cancellationPolicyPreCruise1:
      "Shore excursions, spa services and gift orders cancelled more than three days before embarkation will be refunded in full. If you cancel on board or within three days of embarkation, a fee of up to 100 percent of the price may apply to some excursions. Spa services cancelled within twenty-four hours of your appointment may be charged up to 50 percent. All onboard cancellations are refunded as onboard credit.",

    excursionBookingTooClose:
      "We're sorry. This excursion is too close to another on your itinerary. Please select a later departure time (if available), or choose another excursion.",
    preCruisePurchaseMultipleURL: "{bookingSite}/secondaryFlow/login?ul=true",
    unescoAltText: "Unesco Code {code} Icon",
    unescoCode37:
      "This itinerary offers shore excursions visiting UNESCO World Heritage sites. The price of this tour includes a small donation to UNESCO’s World Heritage Fund.",
    unescoCode38:
      "This itinerary offers shore excursions visiting UNESCO World Heritage sites. The price for this exclusive, enhanced World Heritage shore excursion includes a small donation to UNESCO’s World Heritage Fund.",
    cutoff72HoursInformation:
      "You are within 72 hours of your embarkation. Shore Excursions purchased this close to your embarkation will be billed to your {onboardAccount}, and cannot be canceled until onboard.",
    shorexPurchaseTicketInfo: "Your tickets will be delivered to your suite on embarkation day.",
    shorexTermsAndCondtions: `${excursionTerms} { lineBreak } To accept these terms, please tap the "Accept" link at the bottom. To decline, close this window with the "X" at the upper right.`,
    shorexDigitalTicketPrecruise:
      "Your digital ticket will be available on day 1 of your cruise via your Tidewell Wallet.",
    ticketInfoAtYourLeisure: "This is not a ticket. Please pick-up your ticket(s) from the Quillmar Square.",
    ticketInfoEarly: "This is not a ticket. Your ticket(s) will be delivered to your suite.",
    ticketInfoMorning: "This is not a ticket. Please pick-up your ticket(s) from the Quillmar Square upon arrival.",
    ticketInfoNoon:
      "This is not a ticket. Please pick-up your ticket(s) from the Quillmar Square no later than an hour prior to your tour departure time.",
    ticketInfoNoArrivalTime:
      "This is not a ticket. Please pick-up your ticket(s) from the Quillmar Square no later than an hour prior to your tour departure time.",
    ticketInfoUnavailable:
      "We are unable to retrieve your ticket information at this time. Please visit the the Quillmar Square for your ticket information.",
    shorexTicketTermsAndConditions: excursionTerms,

    boardingPassFinePrint: `<p>When you arrive at the pier, our team will check your identity, take your security photo if you have not uploaded one, and hand you your suite key.</p><p>To make your check-in as quick as possible, please:</p><ol><li>Show this boarding pass to a Quillmar representative.</li><li>Bring the credit card that you registered during online check-in.</li><li>Bring identification and proof of citizenship as described in our <a href="{site}/planning/Identification" target="_blank">identification policy</a>.</li><li>Bring the visas that are needed for your voyage.</li></ol>`,
    missingCheckIns: `If a boarding pass is missing, online check-in is not complete for that person. To complete it, please go to <a href="{site}/en/us/my-account" target="_blank">${siteName}</a>.`,
    galaEvenings: "Number of Formal Evenings",
    embarkationCardViewBoardingPassLabel: "Boarding Pass",
    noBoardingPass: `To retrieve boarding passes for your booking party, please make sure you have checked in online and that you are within 14 days of your voyage. To check in please go to <a href="{site}/en/us/my-account" target="_blank">${siteName}</a>.`,
    accessYourWallet: "A simple and fast way to access your boarding pass, Tidewell pass, and shore excursion tickets.",
    cruisePass: "Tidewell Pass",
    noDigitalKeycardAvailable: "No Tidewell Pass available.",

    onboardStatement: "Account",
    fetchingStatement: "Fetching your onboard account, please wait...",
    errorFetchingStatement: "Unable to fetch onboard account, please try again later.",
    postCruiseStatementDisclaimer1:
      "If you have a question regarding a discrepancy between your onboard account and the amount showing on your credit card statement please keep in mind that holds are processed throughout the cruise to cover onboard charges. Your final credit card settlement amount will be the actual amount due as shown on your final onboard account. Credit card holds are generally released by your issuing bank within 14 days of the end of your cruise. If you would like to request this amount be released earlier or if the hold is not released within 14 days please call the customer service number listed on the back of your credit card.",
    recentChargesLastDayMessage:
      "This is your onboard account. Last day charges, including any missing items, may not appear. These will be added to your account and charged to your credit card. Please visit Quillmar Square if you have any questions.",
    recentChargesLastDayParagraphTwo:
      "Once your onboard account has been settled, any pending authorization holds will be removed from your credit card account within 3 to 30 days, depending on your issuing bank's policy. If you have any questions regarding pending authorizations please contact your credit card provider/bank.",
    pastStatementButtonText: "View Account",
    finalOnboardStatement: "Final Onboard Account",
    postCruiseNoStatement:
      "Please be advised that your final onboard account cannot be retrieved or displayed due to one of the following reasons:",
    postCruiseNoStatementReason1: "This account was paid by another party",
    postCruiseNoStatementReason2: "There were no onboard charges",
    postCruiseNoStatementReason3: "An unknown error may have occurred; we regret any inconvenience.",
    previousStatements: "Previous Accounts",
    cruiseCreditsHeaderText:
      "Any available Future Cruise Credits (FCCs) can be applied to your next Quillmar booking. FCCs are applied toward the cruise fare paid to Quillmar. FCCs may not be used for additional purchase such as transfers, taxes or airfare. Cruise Credits and Cruise Deposits can be combined.",
    cruiseDepositsHeaderText:
      "Any available Cruise Deposits can be applied to your next Quillmar cruise. Credits can be combined with one Deposit.",
    cruiseDepositsSummaryFindCruiseURL: "{site}/en/us/find-a-cruise",
    charge: "Charges",
    recentChargesMessage:
      "This is your onboard account. Recent charges may not yet appear. Please visit Quillmar Square if you have any questions.",

    diningNoCruise:
      "From classic favorites to bold new flavors, every dish is prepared to order with the finest ingredients. With open seating in all of our venues, at no additional charge, you dine where, when and with whom you wish.",
    menuDisclaimer:
      "Shipboard menus change seasonally. Sample menus presented here are an example of cuisines selections offered.",
    diningTitle: "Award Winning Gourmet Dining",
    diningSubtitle:
      "Enjoy award-winning cuisine in every one of our venues, at no additional charge. With open seating, you dine where, when and with whom you wish.",
    noMenu: "Please see Guest Services in the Quillmar Square for the current {mealString} menu.",
    phoneInfoForReservations: "Dial 9 from any ship telephone to make or cancel a reservation.",
    toCancelReservation: "To cancel, please dial 9 from any suite or public phone within 24 hours of your reservation.",
    contentWillChange:
      "Content on the page will change as you add or remove selections on the page. To make a reservation including guests not in your suite, dial 9 from any ship telephone. All fields are required unless marked as optional.",

    dressCodeText:
      "In the evening (after 6pm): Elegant Casual. The following is the nightly dress standard for all dining venues:",
    dressCodeCasual: "Elegant Casual",
    dressCodeCasualText:
      "Slacks or skirts with blouses, or casual dresses for ladies; slacks with collared shirts or sweaters for men. Jeans are welcome during the day but not in the main restaurant after 6pm.",
    dressCodeFormal: "Formal",
    dressCodeFormalText:
      "Formal evenings are held on five of our ships: Quillmar Ilvarre, Quillmar Hestovin, Quillmar Kepravel, Quillmar Brisanne and Quillmar Pellaven.",
    dressCodeTextBulletOne:
      "Skirt or pants with a sweater or blouse, pantsuit or dress for ladies; slacks with a sweater or collared shirt for men.",
    dressCodeFormalBulletOne:
      "In the main restaurant, formal wear is requested: an evening gown, cocktail dress or elegant pantsuit for ladies; a tuxedo, suit or dinner jacket for men.",
    dressCodeFormalItinerary: "The number of formal evenings depends on the ship and on the length of your cruise:",
    dressCodeFormalItineraryBulletOne: "Quillmar Mirevane and Quillmar Dravelle: Zero Formal Evenings",
    dressCodeFormalItineraryBulletTwo: "Cruises up to 13 days: One Formal evening",
    dressCodeFormalItineraryBulletThree: "Cruises of 14 to 20 days: Two Formal evenings",
    dressCodeFormalItineraryBulletFour: "Cruises of 21 or more days: Three Formal evenings",
    dressCodeFormalItineraryNote:
      "(Note: World Cruises, Deroz Eruzevu, Holiday voyages and Crossings may be scheduled differently.)",
    dressCodeFormalAttireDuringTheDay: "Attire During the Day",
    dressCodeFormalAttireDuringTheDayBulletOne:
      "Resort-style casual wear is appropriate on board and ashore. Swimwear is for the pool area only.",
    dressCodeFormalAttireAshore: "Attire Ashore:",
    dressCodeFormalAttireAshoreText:
      "Comfortable, layered clothing and sturdy shoes are best for most ports. Please respect local customs when you visit religious sites.\n\nVoyages to Alaska and Antarctica call for special packing: bring warm, waterproof layers.",

    downloadZenharaPDF: "Download the Zenhara spa menu (PDF)",
    spaLandingContact: "To book a treatment, please call or visit the Zenhara Spa on board.",
    spaLandingDisclaimer: "Disclaimer: Services and facilities are subject to availability.",
    spaTreatmentContact: "To book this treatment, please call or visit the Zenhara Spa on board.",

    feedbackParagraph:
      "In our efforts to ensure we are meeting your highest expectations, we would appreciate your feedback in the space provided below.",
    anonymousFeedbackParagraph:
      "If you would like to be contacted in response to your comments please provide your name and suite below. Please note it may take up to two hours for Guest Services to reach out to you between the hours of 7:00am and 10:00pm. If you require an immediate response, please call Guest Services by dialing 9.",
    nonanonymousFeedbackParagraph:
      "If you would like to be contacted in response to your comments please note it may take up to two hours for Guest Services to reach out to you between the hours of 7:00am and 10:00pm. If you require an immediate response, please call Guest Services by dialing 9.",
    nonanonymousFeedbackSubmit:
      "Please note it may take up to two hours for Guest Services to reach out to you between 7:00am and 10:00pm. If you require immediate resolution please call Guest Services by dialing 9.",
    submitSuiteRequired:
      "Guest Services needs your suite number to contact you. If you'd like to leave this feedback anonymously please uncheck the \"I'd like to be contacted by Guest Services\" box.",

    noContactsFound:
      "We can't find a guest by that name or the guest hasn't registered yet in Quillmar Tidewell. Please try again.",
    chatHeader: "Messages",
    infoBody:
      "Welcome to the {brand} {appName} chat feature.\nTo begin chatting with a fellow guest, click on the person icon from your message inbox and your contact list will appear. We’ve already added the other guests in your suite to your contact list. In order to add another guest, simply search by first or last name on the Contacts page.",
    chatHelp:
      "Welcome to the {brand} {appName} chat feature.\nTo begin chatting with a fellow guest, click on the person with a plus icon above to arrive at your contacts list where you will automatically see your roommates added. To add new guests, simply search by first or last name and add them to your contacts then message them directly.",

    unauthPressreaderTitle: "PressReader will be available once you're on board.",
    unauthPressreaderSubtitle:
      "Enjoy unlimited access to newspapers and magazines from around the world on your own devices. {lineBreaks} Please download the PressReader app before you board, since downloads on board incur internet charges.",
    unauthAccountProfileSubtitle: "Logging in will allow you to see your personalized profile.",
    unauthComplimentarySubtitle: `Enjoy complimentary access to ${siteName} when you're on board.`,
    unauthDiningSubtitle: "View menus for all of our appealing onboard dining venues.",
    unauthItinerarySubtitle: "Stay on top of your activities including booking shore excursions and more.",

    orderingSubtitle:
      "Schedule a pick-up, delivery or request a service for your suite. You can send one type of request at a time.",
    orderingConfirmationDelivery: "Your order will be sent to your suite shortly.",
    orderingConfirmationPickup: "Your item will be picked up shortly.",
    orderingConfirmationDeliveryPickup:
      "Your order will be sent to your suite shortly. Your item will be picked up shortly.",
    orderingConfirmationServiceRequest: "Thank you for submitting your service request.",
    orderAmenitiesError:
      "Your order could not be submitted at this time. Please try again later. If the problem persists, please call Guest Services.",
    orderSubtextStatus3: "There was an issue with your order. Please call Guest Services by dialing 9.",
    orderSubtextStatus4:
      "Your order has been cancelled. If you have any questions, please call Guest Services by dialing 9.",
    orderSubtextStatus6: "Delivered to Suite",
    orderSubtextStatus7: "Delivered to Suite",
    toGoCupAdvisory:
      "All hot beverages will be served in our eco-friendly to-go cups. Customization of coffees and chinaware cups will be available upon request at the counter.",

    OLCIRoom: "Suite: { room }",
    OLCIRoomType: "Suite Type: { roomType }",
    guestInfoHelp: `If your gender or Quillmar Club Number is not correct, please call ${clubPhone} in the U.S. or ${clubPhoneAbroad} outside the U.S.`,
    flightStaysOnFile: `We have a flight on file for you. To have it removed, please call ${bookingPhone}.`,
    passportsLinkTarget: "{site}/en/us/faq#pre-and-post-cruise-experience-205",
    visasLinkTarget: "{site}/en/us/faq#203",
    vaccinationsLinkTarget: "{site}/en/us/faq#203",
    onboardAccountsCashFreeBody:
      "For purchases, we don't use cash or credit cards on board. Instead, you set up an Onboard Account where you simply charge expenses - for things like drinks, casino play, or spa treatments - using your suite keycard.",
    creditOnboardTermsAndConditions:
      "By registering a credit card, I authorize QMR to charge all purchases made on board by me, and by the guests whose accounts I agree to pay, to this card. {lineBreaks} I understand that when we board, an initial authorization of $60 per person aged 18 and over, per day of the cruise, will be placed on this card, and that further authorizations may follow as purchases are made. {lineBreaks} All charges are made in U.S. dollars. My bank may add fees for currency conversion or international transactions, which QMR does not control and cannot refund.",
    healthQuestionnaireLeavingApp: `You are now leaving Quillmar Tidewell and going to ${siteName}.`,
  };
}
