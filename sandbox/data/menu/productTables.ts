/**
 * What the chain sells, one product a line, cells divided by "|". `buildMenu` makes the menu file
 * of it. Ids are those of the tills; an empty cell means that there is nothing to say.
 */

/** id | parent | name | description | picture; the order is that of the menu. */
export const categoryTable = `
  10 |    | Burgers      | Pressed, seared and stacked when you order | burgers
  11 | 10 | Burger meals | With a side and a drink                    | burger-meals
  30 |    | Wraps        | Rolled warm, easy to hold                  | wraps
  31 | 30 | Wrap meals   | With a side and a drink                    | wrap-meals
  20 |    | Kids         | Small plates for small people              | kids
  40 |    | Sides        | To share, or not                           | sides
  50 |    | Drinks       | Cold, hot and shaken                       | drinks
  60 |    | Treats       | The reason to leave some room              | treats
`;

/** name | id | kcal | price when added. */
export const ingredientTable = `
  Lettuce         | 4001 |  3 |    0
  Tomato          | 4002 |  4 | 0.20
  Onion           | 4003 |  6 |    0
  Pickles         | 4004 |  2 |    0
  Cheddar         | 4005 | 62 | 0.50
  Bacon           | 4006 | 71 | 0.90
  Jalapeños       | 4007 |  5 | 0.40
  House sauce     | 4008 | 58 |    0
  Smoky barbecue  | 4009 | 34 | 0.20
  Garlic mayo     | 4010 | 79 | 0.20
  Slaw            | 4011 | 48 | 0.40
  Fried egg       | 4012 | 92 | 0.80
  Sour cream      | 4013 | 31 | 0.30
  Chocolate sauce | 4014 | 44 | 0.30
  Syrup           | 4015 | 52 | 0.30
`;

/**
 * id | name | description | allergens | kcal | price | picture | comes with | can be added.
 * The slaw's makers have not told its calories yet.
 */
export const productTables: Record<number, string> = {
  10: `
    1001 | House Burger          | Beef, cheddar and house sauce in a toasted bun         | wheat, milk, egg, sesame          |  512 | 4.50 | burger          | Lettuce, Onion, Pickles, Cheddar, House sauce | Bacon, Tomato, Jalapeños, Fried egg
    1002 | Double House Burger   | Twice the beef, twice the cheddar                      | wheat, milk, egg, sesame          |  784 | 6.10 | burger-double   | Lettuce, Onion, Pickles, Cheddar, House sauce | Bacon, Tomato, Jalapeños, Fried egg
    1003 | Smokestack Burger     | Beef, crisp bacon and smoky barbecue sauce             | wheat, milk, sesame               |  698 | 5.80 | burger-bacon    | Onion, Cheddar, Bacon, Smoky barbecue         | Lettuce, Jalapeños, Fried egg
    1004 | Crispy Chicken Burger | Chicken breast in a crunchy crumb with garlic mayo     | wheat, egg, sesame                |  534 | 4.90 | burger-chicken  | Lettuce, Garlic mayo                          | Cheddar, Bacon, Tomato, Slaw
    1005 | Slow Burn Burger      | Crumbed chicken, jalapeños and a sauce that takes time | wheat, egg, sesame                |  571 | 5.30 | burger-chilli   | Lettuce, Jalapeños, House sauce               | Cheddar, Bacon, Sour cream
    1006 | Halloumi Burger       | Grilled halloumi, tomato and a spoon of slaw           | wheat, milk, egg, mustard, sesame |  589 | 5.20 | burger-halloumi | Lettuce, Tomato, Slaw                         | Jalapeños, Garlic mayo
    1007 | Garden Bean Burger    | Black bean and beetroot patty, entirely plants         | wheat, sesame                     |  437 | 4.70 | burger-bean     | Lettuce, Tomato, Onion, Smoky barbecue        | Jalapeños
    1008 | Mushroom Melt         | Beef, buttered mushrooms and melted cheddar            | wheat, milk, sesame               |  655 | 5.60 | burger-mushroom | Onion, Cheddar                                | Bacon, Garlic mayo
    1050 | Lunch Burger          | The House Burger at its weekday lunch price            | wheat, milk, egg, sesame          |  512 | 3.99 | burger-lunch    | Lettuce, Onion, Pickles, Cheddar, House sauce |
    1777 | The Lighthouse        | Four patties. Bring a friend                           | wheat, milk, egg, sesame          | 1492 | 9.80 | burger-huge     | Lettuce, Onion, Pickles, Cheddar, House sauce | Bacon, Jalapeños
  `,
  30: `
    1301 | Crispy Ranch Wrap    | Crumbed chicken, lettuce and a cool herb dressing    | wheat, milk, egg          | 468 | 4.30 | wrap          | Lettuce, Tomato, Sour cream | Cheddar, Bacon, Jalapeños
    1302 | Smoky Bean Wrap      | Beans, sweetcorn and smoky barbecue, all from plants | wheat                     | 402 | 3.90 | wrap-bean     | Lettuce, Smoky barbecue     | Jalapeños, Slaw
    1303 | Lemon & Herb Wrap    | Grilled chicken with lemon, parsley and garlic mayo  | wheat, egg                | 391 | 4.50 | wrap-herb     | Lettuce, Garlic mayo        | Cheddar, Tomato
    1304 | Halloumi & Slaw Wrap | Grilled halloumi with crunchy slaw                   | wheat, milk, egg, mustard | 455 | 4.50 | wrap-halloumi | Lettuce, Slaw               | Jalapeños, Garlic mayo
  `,
  40: `
    1101 | Fries                    | Skin on, sea salt                    |              | 312 | 2.49 | fries        |                            | Cheddar, Bacon
    1151 | Large Fries              | Skin on, sea salt, more of them      |              | 437 | 2.99 | fries-large  |                            | Cheddar, Bacon
    1102 | Sweet Potato Fries       | With a pinch of smoked paprika       |              | 298 | 2.99 | fries-sweet  |                            |
    1152 | Large Sweet Potato Fries | With two pinches                     |              | 411 | 3.49 | fries-sweet  |                            |
    1103 | Loaded Fries             | Under cheddar, bacon and sour cream  | milk         | 596 | 3.80 | fries-loaded | Cheddar, Bacon, Sour cream | Jalapeños
    1104 | Onion Rings              | Six, in a thin batter                | wheat        | 287 | 2.70 | onion-rings  |                            |
    1105 | Corn on the Cob          | Buttered                             | milk         | 129 | 1.90 | corn         |                            |
    1106 | House Slaw               | Cabbage, carrot and a little mustard | egg, mustard |     | 1.50 | slaw         |                            |
    1107 | Side Salad               | Leaves, tomato and cucumber          |              |  54 | 2.30 | salad        |                            |
    1108 | Chicken Tenders          | Three, hand breaded                  | wheat, egg   | 341 | 3.60 | tenders      |                            |
    1121 | Garlic Mayo Dip          |                                      | egg          | 158 | 0.50 | dip-garlic   |                            |
    1122 | Barbecue Dip             |                                      |              |  68 | 0.50 | dip-smoky    |                            |
    1123 | Sweet Chilli Dip         |                                      |              |  72 | 0.50 | dip-chilli   |                            |
    1124 | Tomato Ketchup           | On the house                         |              |  21 |    0 | dip-tomato   |                            |
  `,
  50: `
    1201 | Cola                  | 330 ml can                    |      | 139 | 1.89 | cola             |  |
    1251 | Large Cola            | 500 ml bottle                 |      | 210 | 2.39 | cola             |  |
    1202 | Cola Zero Sugar       | 330 ml can                    |      |   1 | 1.89 | cola-zero        |  |
    1252 | Large Cola Zero Sugar | 500 ml bottle                 |      |   2 | 2.39 | cola-zero        |  |
    1203 | Cloudy Lemonade       | 500 ml bottle, pressed lemons |      | 195 | 3.29 | lemonade         |  |
    1204 | Blood Orange Fizz     | 330 ml can                    |      | 128 | 1.99 | orange           |  |
    1205 | Still Water           | 500 ml bottle                 |      |   0 | 1.49 | water            |  |
    1206 | Apple Juice           | 200 ml carton                 |      |  92 | 1.30 | juice            |  |
    1207 | Breakfast Tea         | With milk on the side         | milk |  14 | 1.60 | tea              |  |
    1208 | Filter Coffee         | Roasted in Leeds              |      |   4 | 1.90 | coffee           |  |
    1209 | Strawberry Shake      | Real fruit, thick             | milk | 362 | 2.99 | shake-strawberry |  |
    1210 | Banana Shake          | Real fruit, thicker           | milk | 388 | 2.99 | shake-banana     |  |
    1211 | Semi-skimmed Milk     | 250 ml                        | milk | 118 | 1.10 | milk             |  |
  `,
  60: `
    1401 | Soft Serve            | Vanilla, in a wafer cone       | wheat, milk      | 178 | 1.30 | soft-serve |       | Chocolate sauce
    1402 | Chocolate Chip Cookie | Warm from the oven             | wheat, milk, egg | 236 | 1.49 | cookie     |       |
    1403 | Iced Doughnut         | With sprinkles                 | wheat, milk, egg | 261 | 1.59 | doughnut   |       |
    1404 | Apple Pie             | Bramley apples, crisp lid      | wheat, milk      | 289 | 1.99 | pie        |       |
    1405 | Cherry Sundae         | Three scoops under cherries    | milk             | 344 | 2.80 | sundae     |       | Chocolate sauce
    1406 | Honey Waffle          | With butter and a lot of honey | wheat, milk, egg | 398 | 2.90 | waffle     | Syrup | Chocolate sauce
    1407 | Fruit Bag             | Apple and strawberries         |                  |  58 | 1.20 | fruit      |       |
  `,
};

/** Components of kids' meals, and single products that rewards stand for; sold in no category. */
export const hiddenProductTable = `
  2101 | Little Burger   | Beef and cheddar in a small bun | wheat, milk, sesame | 301 | 2.50 | burger     | Cheddar, Pickles | Lettuce
  2102 | Two Tenders     | Crumbed chicken                 | wheat, egg          | 227 | 2.50 | tenders    |                  |
  2103 | Little Wrap     | Beans, cheddar and lettuce      | wheat, milk         | 264 | 2.50 | wrap       | Cheddar, Lettuce |
  1190 | Free Fries      | Skin on, sea salt               |                     | 312 |    0 | gift       |                  |
  1290 | Free Cola       | 330 ml can                      |                     | 139 |    0 | cola       |                  |
  1490 | Free Soft Serve | Vanilla, in a wafer cone        | wheat, milk         | 178 |    0 | soft-serve |                  |
`;

/** category | id | main product | name | regular price | large price | picture */
export const mealTable = `
  11 | 1501 | 1001 | House Burger Meal          | 5.99 | 6.99 | meal-burger
  11 | 1502 | 1002 | Double House Burger Meal   | 7.59 | 8.59 | meal-burger
  11 | 1503 | 1003 | Smokestack Burger Meal     | 7.29 | 8.29 | meal-bacon
  11 | 1504 | 1004 | Crispy Chicken Burger Meal | 6.39 | 7.39 | meal-chicken
  11 | 1505 | 1005 | Slow Burn Burger Meal      | 6.79 | 7.79 | meal-chilli
  11 | 1506 | 1006 | Halloumi Burger Meal       | 6.69 | 7.69 | meal-halloumi
  11 | 1507 | 1007 | Garden Bean Burger Meal    | 6.19 | 7.19 | meal-bean
  11 | 1508 | 1008 | Mushroom Melt Meal         | 7.09 | 8.09 | meal-mushroom
  31 | 1601 | 1301 | Crispy Ranch Wrap Meal     | 5.79 | 6.79 | meal-wrap
  31 | 1602 | 1302 | Smoky Bean Wrap Meal       | 5.39 | 6.39 | meal-wrap
  31 | 1603 | 1303 | Lemon & Herb Wrap Meal     | 5.99 | 6.99 | meal-wrap-herb
  31 | 1604 | 1304 | Halloumi & Slaw Wrap Meal  | 5.99 | 6.99 | meal-wrap
     | 3001 | 1777 | Meal for Two               | 9.99 |      | sharing
     | 3002 | 1303 | Midweek Wrap Meal          | 4.99 |      | meal-wrap-herb
     | 3003 | 1004 | Crispy Chicken Night       | 5.49 | 6.49 | meal-chicken
`;

/** The same for children's meals, which come with a juice. */
export const kidsMealTable = `
  20 | 2001 | 2101 | Little Burger Meal | 3.19 |  | kids-burger
  20 | 2002 | 2102 | Two Tenders Meal   | 3.19 |  | kids-tenders
  20 | 2003 | 2103 | Little Wrap Meal   | 3.19 |  | kids-wrap
`;

/** Children's meals of rewards and promotions, whose price is for all that is in them. */
export const promotedKidsMealTable = `
     | 2090 | 2101 | Free Kids Meal            |    0 |  | kids-burger
     | 2901 | 2101 | Little Burger Meal for £1 | 1.00 |  | kids-burger
     | 2902 | 2102 | Two Tenders Meal for £1   | 1.00 |  | kids-tenders
`;

/** regular | large | price on top of the meal's; the first is what a meal comes with. */
export const mealSideTable = `
  1101 | 1151 |    0
  1102 | 1152 | 0.50
  1107 | 1107 |    0
  1106 | 1106 |    0
`;

export const mealDrinkTable = `
  1201 | 1251 |    0
  1202 | 1252 |    0
  1205 | 1205 |    0
  1204 | 1204 |    0
  1209 | 1209 | 1.00
`;

export const kidsSideTable = `
  1101 |  | 0
  1105 |  | 0
  1407 |  | 0
`;

export const kidsDrinkTable = `
  1206 |  | 0.30
  1211 |  |    0
  1205 |  |    0
`;

export const promotedKidsDrinkTable = `
  1206 |  | 0
  1211 |  | 0
  1205 |  | 0
`;

/** id | name | price | picture: what the till charges beside food. */
export const chargeTable = `
  7001 | Delivery fee         | 2.99 |
  7002 | Delivery fee         | 3.99 |
  7010 | Service charge       | 0.99 |
  7020 | Small order fee      | 1.50 |
  7021 | Small order fee      | 0.75 |
  8001 | Can deposit          | 0.20 |
  8002 | Bottle deposit       | 0.20 |
  9001 | Paper bag            | 0.05 | bag
  9500 | Good Plates donation | 1.00 | charity
`;

/** Products in a returnable can or bottle, and the deposit that each pays. */
export const depositOf: Record<string, string> = {
  1201: '8001',
  1202: '8001',
  1203: '8002',
  1204: '8001',
  1205: '8002',
  1251: '8002',
  1252: '8002',
};
