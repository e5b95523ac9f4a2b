/** The languages of a crop's names, in the order of the table below. */
const LANGUAGES = ['en', 'nb', 'de', 'nl', 'es', 'ru', 'bg'];

// Key, group, code of the plant protection organisations of Europe (EPPO), number at the FAO, names.
const TABLE = `
  apple        | Pome fruit  | MABSD | 515 | Apple / Eple / Apfel / Appel / Manzana / Яблоня / Ябълка
  pear         | Pome fruit  | PYUCO | 521 | Pear / Pære / Birne / Peer / Pera / Груша / Круша
  sweetCherry  | Stone fruit | PRNAV | 531 | Sweet cherry / Søtkirsebær / Süßkirsche / Zoete kers / Cereza / Черешня / Череша
  sourCherry   | Stone fruit | PRNCE | 530 | Sour cherry / Surkirsebær / Sauerkirsche / Zure kers / Guinda / Вишня / Вишна
  plum         | Stone fruit | PRNDO | 536 | Plum / Plomme / Pflaume / Pruim / Ciruela / Слива / Слива
  peach        | Stone fruit | PRNPS | 534 | Peach / Fersken / Pfirsich / Perzik / Melocotón / Персик / Праскова
  apricot      | Stone fruit | PRNAR | 526 | Apricot / Aprikos / Aprikose / Abrikoos / Albaricoque / Абрикос / Кайсия
  almond       | Nuts        | PRNDU | 221 | Almond / Mandel / Mandel / Amandel / Almendra / Миндаль / Бадем
  strawberry   | Berries     | FRAAN | 544 | Strawberry / Jordbær / Erdbeere / Aardbei / Fresa / Клубника / Ягода
  raspberry    | Berries     | RUBID | 547 | Raspberry / Bringebær / Himbeere / Framboos / Frambuesa / Малина / Малина
  blueberry    | Berries     | VACCO | 552 | Blueberry / Blåbær / Heidelbeere / Blauwe bes / Arándano / Голубика / Боровинка
  blackcurrant | Berries     | RIBNI | 550 | Blackcurrant / Solbær / Schwarze Johannisbeere / Zwarte bes / Grosella negra / Чёрная смородина / Касис
  grape        | Vines       | VITVI | 560 | Grape / Drue / Weinrebe / Druif / Vid / Виноград / Грозде
  olive        | Olives      | OLVEU | 260 | Olive / Oliven / Olive / Olijf / Olivo / Оливковое дерево / Маслина
  orange       | Citrus      | CIDSI | 490 | Orange / Appelsin / Orange / Sinaasappel / Naranja / Апельсин / Портокал
  lemon        | Citrus      | CIDLI | 497 | Lemon / Sitron / Zitrone / Citroen / Limón / Лимон / Лимон
  wheat        | Cereals     | TRZAX | 15  | Wheat / Hvete / Weizen / Tarwe / Trigo / Пшеница / Пшеница
  barley       | Cereals     | HORVX | 44  | Barley / Bygg / Gerste / Gerst / Cebada / Ячмень / Ечемик
  oats         | Cereals     | AVESA | 75  | Oats / Havre / Hafer / Haver / Avena / Овёс / Овес
  rye          | Cereals     | SECCE | 71  | Rye / Rug / Roggen / Rogge / Centeno / Рожь / Ръж
  maize        | Cereals     | ZEAMX | 56  | Maize / Mais / Mais / Maïs / Maíz / Кукуруза / Царевица
  rapeseed     | Oil crops   | BRSNN | 270 | Rapeseed / Raps / Raps / Koolzaad / Colza / Рапс / Рапица
  sunflower    | Oil crops   | HELAN | 267 | Sunflower / Solsikke / Sonnenblume / Zonnebloem / Girasol / Подсолнечник / Слънчоглед
  potato       | Vegetables  | SOLTU | 116 | Potato / Potet / Kartoffel / Aardappel / Patata / Картофель / Картоф
  carrot       | Vegetables  | DAUCS | 426 | Carrot / Gulrot / Möhre / Wortel / Zanahoria / Морковь / Морков
  onion        | Vegetables  | ALLCE | 403 | Onion / Løk / Zwiebel / Ui / Cebolla / Лук / Лук
  cabbage      | Vegetables  |       | 358 | Cabbage / Kål / Kohl / Kool / Col / Капуста / Зеле
  lettuce      | Vegetables  | LACSA | 372 | Lettuce / Salat / Salat / Sla / Lechuga / Салат / Маруля
  tomato       | Vegetables  | LYPES | 388 | Tomato / Tomat / Tomate / Tomaat / Tomate / Томат / Домат
  cucumber     | Vegetables  | CUMSA | 397 | Cucumber / Agurk / Gurke / Komkommer / Pepino / Огурец / Краставица
  grassland    | Grassland   |       |     | Grassland / Eng / Grünland / Grasland / Pradera / Луг / Ливада
  other        | Other       |       |     | Other / Andre / Sonstiges / Overige / Otro / Other / Other
`;

export const CROPS = TABLE.trim()
  .split('\n')
  .map((line, index) => {
    const [key, group, eppoCode, faoCode, names] = line.split('|').map((cell) => cell.trim());
    return {
      key,
      group,
      eppoCode: eppoCode || null,
      faoCode: faoCode || null,
      names: names.split(' / '),
      number: index + 1,
    };
  });

/** A crop's name in one of the app's languages, else in English. */
export const cropName = (names: string[], locale: string | null | undefined) =>
  names[LANGUAGES.indexOf(locale ?? '')] ?? names[0];
