import { placeholder, type SelectOption } from "#ui/fields/options/SelectOption";

/**
 * Names of airlines and railways, each followed by its two-character code. Some companies share a code, and some are
 * listed under two names.
 */
const AIRLINE_LIST = `
AccesRail 9B|Aegean Airlines A3|Aer Lingus EI|Aerogal 2K|Aero Republica P5|Aeroflot SU|Aerolineas Argentinas AR|
Aeromexico AM|Aeromexico Connect 5D|Afriqiyah Airways 8U|Air Albania ZB|Air Algerie AH|Air Antilles 3S|Air Arabia G9|
Air Arabia Maroc 3O|Air Astana KC|Air Austral UU|Air Baltic BT|Air Botswana BP|Air Burkina 2J|Air Busan BX|Air Cairo SM|
Air Caledonie International SB|Air Caledonie TY|Air Canada AC|Air Canada Jazz QK|Air Canada Rouge RV|Air Caraibes TX|
Air Changan 9H|Air Chathams 3C|Air China CA|Air Corsica XK|Air Cote d'Ivoire HF|Air Creebec YN|Air Do HD|
Air Dolomiti EN|Air Europa UX|Air France AF|Air Greenland GL|Air Guilin GT|Air India AI|Air India Express IX|
Air Inuit 3H|Air Kiribati IK|Air Koryo JS|Air Macau NX|Air Madagascar MD|Air Mauritius MK|Air New Zealand NZ|
Air Niugini PX|Air North 4N|Air Nostrum YW|Air Peace P4|Air Premia YP|Air Rarotonga GZ|Air Senegal HC|Air Seoul RS|
Air Serbia JU|Air Seychelles HM|Air Tahiti Nui TN|Air Tahiti VT|Air Tanzania TC|Air Transat TS|Air Vanuatu NF|
Air Wisconsin ZW|Air Zimbabwe UM|AirAsia AK|AirAsia X D7|Airlink 4Z|AJet VF|Akasa Air QP|Alaska Airlines AS|
Alaska Seaplanes J5|All Nippon Airways NH|Allegiant Air G4|Alliance Airlines QQ|American Airlines AA|Amtrak 2V|
ANA Wings EH|Arajet DM|Arik Air W3|Arkia Israeli Airlines IZ|Asiana Airlines OZ|ASKY KP|Atlantic Airways RC|
Aurigny Air Services GR|Austrian Airlines OS|Avelo Airlines XP|Avianca AV|Avianca Costa Rica LR|Avianca Ecuador 2K|
Azerbaijan Airlines J2|Azores Airlines S4|Azul Brazilian Airlines AD|Bahamasair UP|Bamboo Airways QH|Bangkok Airways PG|
Batik Air ID|Batik Air Malaysia OD|Bearskin Airlines JV|Beijing Capital Airlines JD|Belavia B2|Bering Air 8E|
Biman Bangladesh Airlines BG|Binter Canarias NT|Blue Islands SI|Boliviana de Aviacion OB|Boutique Air 4B|
Braathens Regional Airways DC|Breeze Airways MX|British Airways BA|Brussels Airlines SN|Buddha Air U4|Bulgaria Air FB|
Cabo Verde Airlines VR|Calm Air MO|Cambodia Angkor Air K6|Canadian North 5T|Cape Air 9K|Caribbean Airlines BW|
Cathay Pacific CX|Cayman Airways KX|Cebu Pacific 5J|Central Mountain Air 9M|Chengdu Airlines EU|China Airlines CI|
China Eastern Airlines MU|China Southern Airlines CZ|China United Airlines KN|Chongqing Airlines OQ|Citilink QG|
CityJet WX|CommuteAir C5|Condor DE|Contour Airlines LF|Copa Airlines CM|Corendon Airlines XC|Corendon Dutch Airlines CD|
Corsair SS|Croatia Airlines OU|Cubana de Aviacion CU|Cyprus Airways CY|Czech Airlines OK|Daallo Airlines D3|DAT DX|
Delta Air Lines DL|Discover Airlines 4Y|Druk Air KB|Eastar Jet ZE|Eastern Airways T3|easyJet Europe EC|
easyJet Switzerland DS|easyJet U2|Edelweiss Air WK|Egyptair MS|El Al Israel Airlines LY|Emirates EK|Endeavor Air 9E|
Envoy Air MQ|Ethiopian Airlines ET|Etihad Airways EY|Eurostar 9F|Eurowings EW|EVA Air BR|Everts Air 5V|Fiji Airways FJ|
Finnair AY|Firefly FY|Flair Airlines F8|flyadeal F3|FlyArystan FS|Flybondi FO|flydubai FZ|flynas XY|FlySafair FA|
French Bee BF|Frontier Airlines F9|Fuji Dream Airlines JH|Garuda Indonesia GA|Georgian Airways A9|
Global Crossing Airlines G6|GoJet Airlines G7|Gol Linhas Aereas G3|Greater Bay Airlines HB|Gulf Air GF|Hahn Air HR|
Hainan Airlines HU|Harbour Air YB|Hawaiian Airlines HA|Helvetic Airways 2L|Himalaya Airlines H9|HiSky H4|
Hong Kong Airlines HX|Hong Kong Express UO|Horizon Air QX|Iberia Express I2|Iberia IB|Iberojet E9|Icelandair FI|
IndiGo 6E|Indonesia AirAsia QZ|InterCaribbean Airways JY|Iran Air IR|Iraqi Airways IA|Israir 6H|ITA Airways AZ|
Japan Airlines JL|Jazeera Airways J9|Jeju Air 7C|Jet2 LS|JetBlue Airways B6|JetSmart JA|Jetstar Airways JQ|
Jetstar Japan GK|Jin Air LJ|JSX XE|Juneyao Airlines HO|Kenya Airways KQ|KLM Cityhopper WA|KLM Royal Dutch Airlines KL|
KM Malta Airlines KM|Korean Air KE|Kuwait Airways KU|La Compagnie B0|LAM Mozambique Airlines TM|Lao Airlines QV|
LATAM Airlines Brasil JJ|LATAM Airlines Colombia 4C|LATAM Airlines Ecuador XL|LATAM Airlines LA|LATAM Airlines Peru LP|
LIAT LI|Lion Air JT|Loganair LM|LOT Polish Airlines LO|Lufthansa CityLine CL|Lufthansa LH|Luxair LG|Mahan Air W5|
Malaysia Airlines MH|Mandarin Airlines AE|Maya Island Air 2M|Mesa Airlines YV|MIAT Mongolian Airlines OM|
Middle East Airlines ME|Mokulele Airlines 9X|Myanmar Airways International 8M|Nepal Airlines RA|Nile Air NP|Nok Air DD|
Norse Atlantic Airways N0|Norwegian Air Sweden D8|Norwegian DY|Nouvelair BJ|Olympic Air OA|Oman Air WY|
Pacific Airlines BL|Pacific Coastal Airlines 8P|Pakistan International Airlines PK|PAL Airlines PB|PAL Express 2P|
Peach Aviation MM|Pegasus Airlines PC|Philippine Airlines PR|Philippines AirAsia Z2|PIA PK|Piedmont Airlines PT|PLAY OG|
Plus Ultra PU|Polynesian Airlines OL|Porter Airlines PD|PSA Airlines OH|Qantas QF|Qatar Airways QR|Ravn Alaska 7H|
Regional Express ZL|Republic Airways YX|Royal Air Maroc AT|Royal Brunei Airlines BI|Royal Jordanian RJ|RwandAir WB|
Ryanair FR|S7 Airlines S7|SalamAir OV|SAS SK|SATA Air Acores SP|Saudia SV|Scandinavian Airlines SK|Scoot TR|
Seaborne Airlines BB|Shandong Airlines SC|Shanghai Airlines FM|Shenzhen Airlines ZH|SIA SQ|SIA Cargo SQ|
Sichuan Airlines 3U|Silver Airways 3M|Singapore Airlines SQ|Sky Airline H2|SKY express GQ|Skymark Airlines BC|
SkyWest Airlines OO|Smartwings QS|Solaseed Air 6J|Solomon Airlines IE|South African Airways SA|Southwest Airlines WN|
SpiceJet SG|Spirit Airlines NK|Spring Airlines 9C|Spring Japan IJ|SriLankan Airlines UL|StarFlyer 7G|
STARLUX Airlines JX|Sun Country Airlines SY|SunExpress XQ|Sunrise Airways S6|Surinam Airways PY|
Swiss International Air Lines LX|T'way Air TW|TAAG Angola Airlines DT|TAP Air Portugal TP|TAROM RO|Thai AirAsia FD|
Thai Airways International TG|Thai Lion Air SL|Thai VietJet Air VZ|Tianjin Airlines GS|Tigerair Taiwan IT|
Transavia France TO|Transavia HV|Tropic Air 9N|TUI Airways BY|TUI fly Belgium TB|TUI fly Netherlands OR|TUI fly X3|
Tunisair TU|Turkish Airlines TK|Uganda Airlines UR|UNI Air B7|United Airlines UA|Uzbekistan Airways HY|
VIA Rail Canada 2R|VietJet Air VJ|Vietnam Airlines VN|Virgin Atlantic Airways VS|Virgin Australia VA|Viva Aerobus VB|
Volaris Y4|Volaris Costa Rica Q6|Volotea V7|Vueling Airlines VY|WestJet Encore WR|WestJet WS|Wideroe WF|Winair WM|
Wizz Air Malta W4|Wizz Air UK W9|Wizz Air W6|World2Fly 2W|XiamenAir MF|Yemen Airways IY|Yemenia IY|Zipair Tokyo ZG
`;

export const AIRLINE_OPTIONS: readonly SelectOption[] = [
  placeholder("Airline"),
  ...AIRLINE_LIST.replaceAll("\n", "")
    .split("|")
    .map((carrier) => ({ value: carrier.slice(-2), label: carrier.slice(0, -3) })),
];
