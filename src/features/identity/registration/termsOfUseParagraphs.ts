import { appMessages } from "#brand/messages/appMessages";

const { defaultMessage: brand } = appMessages.brand;
const { defaultMessage: app } = appMessages.appName;

/** Paragraphs of the terms of use. `TermsOfUsePage` adds a link to the privacy policy after the first one. */
export const termsOfUseParagraphs = [
  `These terms are an agreement between you and ${brand}. They apply to every use of ${app}, together with the terms and conditions of the ${brand} web site, your cruise contract and our privacy policy. Please read all of them on our web site before you use ${app}.`,
  `${app} and everything in it belong to ${brand} or to those who have licensed it to us. You may use it for your own cruise. You may not copy, change, sell or rent it, or take it apart to learn how it works.`,
  `You must be at least thirteen years old to register for and to use ${app}.`,
  `On board, ${app} works over the ship's own network. Connect your device to the ship's Wi-Fi and leave it in airplane mode, or your mobile provider may charge you for roaming. The internet isn't part of ${app} and needs a plan of its own.`,
  `Treat other guests and our crew in ${app} as you would on deck. Don't send anything that is unlawful, insulting, threatening or indecent, don't pretend to be somebody else, and don't use ${app} to advertise or to disturb others.`,
  `We may end your access to ${app} at any time, in particular when you don't keep to these terms. You may stop using it whenever you like.`,
  `Networks at sea depend on weather, position and the number of people on them. We can't promise that ${app} is always available, how fast it is, or that it is free of errors.`,
  "What you enter is encrypted on its way to us. Keep your password to yourself: you are responsible for what is done with your account.",
  `With your permission ${app} sends you notifications about your cruise, and sometimes about offers. You can turn them off in the settings of your device.`,
  `Messages, reminders and offers may arrive late or not at all. Please don't rely on ${app} alone for boarding times, safety drills or anything else that you must not miss.`,
  `As far as the law allows, ${brand} isn't liable for loss or damage that comes from using ${app} or from not being able to use it.`,
  `${app} may be renewed automatically. These terms hold for each new version too, unless it comes with terms of its own.`,
];
