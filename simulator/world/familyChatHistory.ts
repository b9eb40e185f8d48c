/** Messages that Orvan (O) and Maris (M) have sent each other since embarkation. */
export const FAMILY_CHAT_HISTORY: { daysAgo: number; time: string; lines: string }[] = [
  {
    daysAgo: 2,
    time: "13:05",
    lines: `
      M We are through the gangway. Where are you?
      O Still with the luggage. Pell's bag had a shell collection in it.
      M Of course it had.
      O Which deck are we on?
      M Seven. Turn left at the painting with the heron.
      O There are two paintings with a heron.
      M The grumpy one.
      O Found it. And the suite. And a bowl of apricots!
      M Leave me one.
      O Too late for one. There are three left.`,
  },
  {
    daysAgo: 2,
    time: "15:50",
    lines: `
      O Sail-away in ten minutes, aft, deck 10.
      M Your mother wants to see it from her balcony.
      O Then wave to her. 7044, right above the lifeboat.
      M She is waving a tablecloth.
      O I can see it from here. Half the pier can.
      M Pell asks if the horn is loud.
      O Tell him to count to twenty.
      M He says it is the best thing he has ever heard.
      O The captain promised him another one in Ketchikan.
      M Then we have to be up early.`,
  },
  {
    daysAgo: 2,
    time: "20:20",
    lines: `
      M Kelvo had no table before nine. I took the terrace.
      O Good choice. Is it cold?
      M They bring blankets. Green ones.
      O On my way. Do I need a jacket for dinner?
      M Only for the wind.
      O Pell is asleep in his shoes.
      M Take them off, he won't notice.
      O He noticed. He wants to know about breakfast.
      M Waffles until eleven.
      O He is asleep again.`,
  },
  {
    daysAgo: 1,
    time: "08:40",
    lines: `
      O Good morning from the bow. Whales!
      M Real ones or clouds again?
      O Two spouts and a tail. The whole deck went quiet.
      M We are coming up. Which side?
      O Port. Left, if you look where the ship goes.
      M Pell has your binoculars.
      O I wondered where they were.
      M And your hat.
      O Keep to the rail by the stairs, I hold a place for three.
      M Four. Your mother was faster than all of us.`,
  },
  {
    daysAgo: 1,
    time: "13:30",
    lines: `
      M The pottery class has one place left. May I?
      O Go! We do the engine talk at two.
      M Is that the one with the model?
      O With the model and the chief engineer.
      M Ask her why the water in the pool leans.
      O Pell has asked. She drew it for him on a napkin.
      M Keep the napkin.
      O It is in the safe, next to the passports.
      M I made a bowl. It leans too.
      O Then it belongs on this ship.`,
  },
  {
    daysAgo: 1,
    time: "19:10",
    lines: `
      O Quartet at nine in the Lantern Lounge, if you aren't too tired.
      M I am never too tired for a cello.
      O Wenna keeps the sofa by the window.
      M Does Pell stay with her?
      O She has promised him the story of the lost anchor.
      M The long version?
      O There is only one version.
      M Then we can stay for the second half.
      O Tomorrow: raincoats, 7:30, deck 4.
      M Packed already. Good night, you two up there.`,
  },
];
