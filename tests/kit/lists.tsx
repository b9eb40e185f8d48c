/*
 * Shows the list components filled with small sample data: amounts, rows, selectable buttons,
 * accordions, tables, a carousel and a long virtualized list. Where a component needs a selection,
 * the state lives in Lists or CarouselExample and goes down as a value or a test function, while a
 * callback brings the new choice back up. Sample data that doesn't depend on state is built once
 * at module level or written in place. Most handlers that would navigate or remove something are
 * noop.
 */
import { useState } from "react";
import { SellingPoints } from "#features/excursions/crew/SellingPoints";
import { ImageTile } from "#ui/cards/ImageTile";
import { Switch } from "#ui/fields/Switch";
import { BellIcon } from "#ui/icons/BellIcon";
import { RemoveIcon } from "#ui/icons/RemoveIcon";
import { Accordion } from "#ui/lists/Accordion";
import { AccordionGroup } from "#ui/lists/AccordionGroup";
import { AmountList } from "#ui/lists/AmountList";
import { BorderedTable } from "#ui/lists/BorderedTable";
import { BulletList } from "#ui/lists/BulletList";
import { Carousel } from "#ui/lists/Carousel";
import { GuestButtons } from "#ui/lists/GuestButtons";
import { HorizontalScroll } from "#ui/lists/HorizontalScroll";
import { ListRow } from "#ui/lists/ListRow";
import { MenuLinks } from "#ui/lists/MenuLinks";
import { SelectableButtonList } from "#ui/lists/SelectableButtonList";
import { ShipsWithVenue } from "#ui/lists/ShipsWithVenue";
import { Table } from "#ui/lists/Table";
import { TableRow } from "#ui/lists/TableRow";
import { VirtualizedList } from "#ui/lists/VirtualizedList";
import { BarPagination } from "#ui/navigation/BarPagination";
import { DotPagination } from "#ui/navigation/DotPagination";
import { Body1, Body2 } from "#ui/text/Typography";
import { ComponentExample, noop, samplePicture, samplePlaces } from "./ComponentExample";

/**
 * Makes 1000 rows without a literal list, running from cabin0 with number 4000 to cabin999 with
 * number 4999. Such a length gives the virtualized list something worth virtualizing. The key is
 * built from the index, so it is unique within the list.
 */
const cabins = Array.from({ length: 1000 }, (_, index) => ({ key: `cabin${index}`, cabin: 4000 + index }));

/**
 * The ids are strings counted from one, so Ann is "1", Ben "2" and Cleo "3". The selection state
 * and the disabled test in Lists compare against these strings, so reordering the names changes
 * who is chosen first and who is disabled.
 */
const guests = ["Ann", "Ben", "Cleo"].map((firstName, index) => ({
  userID: `${index + 1}`,
  firstName,
  lastName: "Vane",
}));

/**
 * The totals for AmountList are texts written by hand: 438.00 less 60.00 gives 378.00, and
 * changing a line means changing the total too. In the accordions, defaultExpanded must name the
 * id of an item in its own group: "a" outside, "a1" inside. The nested group uses heading level 3
 * under level 2 to keep the outline in order. The virtualized list sits in a box with a fixed
 * height of 200 pixels, and its renderItem looks the cabin up by index.
 */
export function Lists() {
  // Holds the chosen item itself, not its index, so the starting text must match an entry of data
  // exactly. With "6:15 PM" the second button is selected. Index 3, which is "7:45 PM", is
  // disabled.
  const [time, setTime] = useState("6:15 PM");
  // Holds a userID and is compared with ===, so it has to be a string; a number 1 would match no
  // guest. Ann is selected at first.
  const [guest, setGuest] = useState("1");
  // The table example runs the same rows through Table and BorderedTable, with the index choosing
  // the key "plain" for 0 and "bordered" for 1. The cell is 5 + row, so Deck shows 5 and Cabin 6.
  // Passing the components in an array works because JSX treats the capitalized Sheet as a
  // variable holding a component.
  return (
    <>
      <ComponentExample of="lists/AmountList">
        <AmountList
          lines={[
            { label: "Shore Excursions", amount: "$438.00" },
            { label: "Discount Applied", amount: "-$60.00", isReduction: true },
          ]}
          total={{ label: "Total USD", amount: "$378.00" }}
        />
      </ComponentExample>
      <ComponentExample of="lists/ListRow">
        <ListRow
          icon={<BellIcon />}
          title="Reminders"
          subtitle="Half an hour before"
          end={<Switch aria-label="Reminders" />}
        />
        <ListRow title="Club number" end={<Body2>100200300</Body2>} />
        <ListRow icon={<RemoveIcon />} title="Remove" isDangerous onClick={noop} />
      </ComponentExample>
      <ComponentExample of="lists/SelectableButtonList">
        <SelectableButtonList
          data={["5:30 PM", "6:15 PM", "7:00 PM", "7:45 PM", "8:30 PM"]}
          isSelected={({ item }) => item === time}
          isDisabled={({ index }) => index === 3}
          onSelection={(_, { item }) => setTime(item)}
          renderItem={({ item }) => item}
        />
      </ComponentExample>
      <ComponentExample of="lists/GuestButtons">
        <GuestButtons
          guests={guests}
          isSelected={({ userID }) => userID === guest}
          isDisabled={({ userID }) => userID === "3"}
          onSelect={({ userID }) => setGuest(userID)}
        />
      </ComponentExample>
      <ComponentExample of="lists/HorizontalScroll">
        <HorizontalScroll
          inColumn
          items={samplePlaces}
          ItemComponent={({ item }) => (
            <div style={{ width: "12rem" }}>
              <ImageTile tileTitle={item} backgroundImage={samplePicture} clickHandler={noop} />
            </div>
          )}
        />
      </ComponentExample>
      <ComponentExample of="lists/Carousel, navigation/DotPagination, navigation/BarPagination">
        <CarouselExample />
      </ComponentExample>
      <ComponentExample of="lists/AccordionGroup, lists/Accordion">
        <AccordionGroup dark elevation={2} headingLevel={2} defaultExpanded="a">
          <Accordion
            id="a"
            summary="Before you leave"
            details={
              <AccordionGroup dense divider headingLevel={3} defaultExpanded="a1">
                <Accordion
                  id="a1"
                  summary="What to pack"
                  details={<Body2 margin="1rem">Something warm, something light, and shoes that hold.</Body2>}
                />
                <Accordion id="a2" summary="When to come" details={<Body2 margin="1rem">At your time.</Body2>} />
              </AccordionGroup>
            }
          />
          <Accordion id="b" summary="On board" details={<Body2 margin="1rem">Everything is at hand.</Body2>} />
        </AccordionGroup>
      </ComponentExample>
      <ComponentExample of="lists/BulletList, #features/excursions/crew/SellingPoints">
        <BulletList>
          <Body1 component="li">Tea and smoked salmon on board</Body1>
          <Body1 component="li">Ice that you can hear</Body1>
        </BulletList>
        <SellingPoints headline="Good reasons" sellingPoints={["No queue", "A table at the window"]} />
      </ComponentExample>
      <ComponentExample of="lists/ShipsWithVenue, lists/MenuLinks">
        <ShipsWithVenue name="The Terrace" ships={["Velmora", "Osprelle", "Norwyn"]} />
        <br />
        <MenuLinks
          menus={[
            { key: "lunch", menu: { href: "/lunch.pdf", children: "Lunch" } },
            {
              key: "dinner",
              menu: { href: "/dinner.pdf", children: "Dinner" },
              accessible: { href: "/dinner.txt", children: "Dinner, accessible" },
            },
          ]}
        />
      </ComponentExample>
      <ComponentExample of="lists/Table, lists/TableRow, lists/BorderedTable">
        {[Table, BorderedTable].map((Sheet, index) => (
          <Sheet key={index ? "bordered" : "plain"}>
            <tbody>
              {["Deck", "Cabin"].map((name, row) => (
                <TableRow key={name}>
                  <th>{name}</th>
                  <td>{5 + row}</td>
                </TableRow>
              ))}
            </tbody>
          </Sheet>
        ))}
      </ComponentExample>
      <ComponentExample of="lists/VirtualizedList">
        <div style={{ position: "relative", height: 200 }}>
          <VirtualizedList data={cabins} renderItem={({ index }) => <Body1>Cabin {cabins[index]?.cabin}</Body1>} />
        </div>
      </ComponentExample>
    </>
  );
}

/**
 * Ties a carousel and two paginations to one page number, so moving any of the three moves the
 * others. It is a separate component so that a page change renders only this example again and not
 * the whole of Lists.
 */
function CarouselExample() {
  // Counts from zero, as the carousel's index does; setPage can therefore be its onChange
  // directly.
  const [page, setPage] = useState(0);
  // The paginations count from one, so the page is raised by one on the way in and lowered by one
  // on the way out. On the first slide they get page 1; choosing 2 calls setPage(1), and the
  // carousel goes to index 1. Leaving out either shift would put the dots and the slides one
  // apart. The count comes from samplePlaces, which also supplies the slides, so the two lengths
  // agree.
  const paginationProps = { count: samplePlaces.length, page: page + 1, onChange: (next: number) => setPage(next - 1) };
  // Each place is the key of its slide, so the names in samplePlaces must be unique. Both
  // paginations get the same props object and differ only in their look.
  return (
    <>
      <Carousel index={page} onChange={setPage} aria-label="Places">
        {samplePlaces.map((place) => (
          <div key={place} style={{ width: "85%", paddingRight: 12 }}>
            <ImageTile tileTitle={place} backgroundImage={samplePicture} clickHandler={noop} />
          </div>
        ))}
      </Carousel>
      <br />
      <DotPagination {...paginationProps} />
      <BarPagination {...paginationProps} />
    </>
  );
}
