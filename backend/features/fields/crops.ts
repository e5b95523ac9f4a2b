import { inLanguage, readTable } from '../../tables';

/** The languages of a crop's names, in the order of the table below. */
const LANGUAGES = ['en', 'nb', 'de', 'nl', 'es', 'ru', 'bg', 'pl', 'ro', 'vi', 'fr', 'it'];

// Key, group, code of the plant protection organisations of Europe (EPPO), number at the FAO, names.
const TABLE = `
  apple        | Pome fruit  | MABSD | 515 | Apple / Eple / Apfel / Appel / Manzana / Яблоня / Ябълка / Jabłoń / Măr / Táo / Pommier / Melo
  pear         | Pome fruit  | PYUCO | 521 | Pear / Pære / Birne / Peer / Pera / Груша / Круша / Grusza / Păr / Lê / Poirier / Pero
  sweetCherry  | Stone fruit | PRNAV | 531 | Sweet cherry / Søtkirsebær / Süßkirsche / Zoete kers / Cereza / Черешня / Череша / Czereśnia / Cireș / Anh đào ngọt / Cerisier / Ciliegio dolce
  sourCherry   | Stone fruit | PRNCE | 530 | Sour cherry / Surkirsebær / Sauerkirsche / Zure kers / Guinda / Вишня / Вишна / Wiśnia / Vișin / Anh đào chua / Griottier / Ciliegio acido
  plum         | Stone fruit | PRNDO | 536 | Plum / Plomme / Pflaume / Pruim / Ciruela / Слива / Слива / Śliwa / Prun / Mận / Prunier / Susino
  peach        | Stone fruit | PRNPS | 534 | Peach / Fersken / Pfirsich / Perzik / Melocotón / Персик / Праскова / Brzoskwinia / Piersic / Đào / Pêcher / Pesco
  apricot      | Stone fruit | PRNAR | 526 | Apricot / Aprikos / Aprikose / Abrikoos / Albaricoque / Абрикос / Кайсия / Morela / Cais / Mơ / Abricotier / Albicocco
  almond       | Nuts        | PRNDU | 221 | Almond / Mandel / Mandel / Amandel / Almendra / Миндаль / Бадем / Migdałowiec / Migdal / Hạnh nhân / Amandier / Mandorlo
  strawberry   | Berries     | FRAAN | 544 | Strawberry / Jordbær / Erdbeere / Aardbei / Fresa / Клубника / Ягода / Truskawka / Căpșun / Dâu tây / Fraisier / Fragola
  raspberry    | Berries     | RUBID | 547 | Raspberry / Bringebær / Himbeere / Framboos / Frambuesa / Малина / Малина / Malina / Zmeur / Mâm xôi / Framboisier / Lampone
  blueberry    | Berries     | VACCO | 552 | Blueberry / Blåbær / Heidelbeere / Blauwe bes / Arándano / Голубика / Боровинка / Borówka / Afin / Việt quất / Myrtillier / Mirtillo
  blackcurrant | Berries     | RIBNI | 550 | Blackcurrant / Solbær / Schwarze Johannisbeere / Zwarte bes / Grosella negra / Чёрная смородина / Касис / Porzeczka czarna / Coacăz negru / Lý chua đen / Cassissier / Ribes nero
  grape        | Vines       | VITVI | 560 | Grape / Drue / Weinrebe / Druif / Vid / Виноград / Грозде / Winorośl / Viță-de-vie / Nho / Vigne / Vite
  olive        | Olives      | OLVEU | 260 | Olive / Oliven / Olive / Olijf / Olivo / Оливковое дерево / Маслина / Oliwka / Măslin / Ô liu / Olivier / Olivo
  orange       | Citrus      | CIDSI | 490 | Orange / Appelsin / Orange / Sinaasappel / Naranja / Апельсин / Портокал / Pomarańcza / Portocal / Cam / Oranger / Arancio
  lemon        | Citrus      | CIDLI | 497 | Lemon / Sitron / Zitrone / Citroen / Limón / Лимон / Лимон / Cytryna / Lămâi / Chanh vàng / Citronnier / Limone
  wheat        | Cereals     | TRZAX | 15  | Wheat / Hvete / Weizen / Tarwe / Trigo / Пшеница / Пшеница / Pszenica / Grâu / Lúa mì / Blé / Frumento
  barley       | Cereals     | HORVX | 44  | Barley / Bygg / Gerste / Gerst / Cebada / Ячмень / Ечемик / Jęczmień / Orz / Lúa mạch / Orge / Orzo
  oats         | Cereals     | AVESA | 75  | Oats / Havre / Hafer / Haver / Avena / Овёс / Овес / Owies / Ovăz / Yến mạch / Avoine / Avena
  rye          | Cereals     | SECCE | 71  | Rye / Rug / Roggen / Rogge / Centeno / Рожь / Ръж / Żyto / Secară / Lúa mạch đen / Seigle / Segale
  maize        | Cereals     | ZEAMX | 56  | Maize / Mais / Mais / Maïs / Maíz / Кукуруза / Царевица / Kukurydza / Porumb / Ngô / Maïs / Mais
  rapeseed     | Oil crops   | BRSNN | 270 | Rapeseed / Raps / Raps / Koolzaad / Colza / Рапс / Рапица / Rzepak / Rapiță / Cải dầu / Colza / Colza
  sunflower    | Oil crops   | HELAN | 267 | Sunflower / Solsikke / Sonnenblume / Zonnebloem / Girasol / Подсолнечник / Слънчоглед / Słonecznik / Floarea-soarelui / Hướng dương / Tournesol / Girasole
  potato       | Vegetables  | SOLTU | 116 | Potato / Potet / Kartoffel / Aardappel / Patata / Картофель / Картоф / Ziemniak / Cartof / Khoai tây / Pomme de terre / Patata
  carrot       | Vegetables  | DAUCS | 426 | Carrot / Gulrot / Möhre / Wortel / Zanahoria / Морковь / Морков / Marchew / Morcov / Cà rốt / Carotte / Carota
  onion        | Vegetables  | ALLCE | 403 | Onion / Løk / Zwiebel / Ui / Cebolla / Лук / Лук / Cebula / Ceapă / Hành tây / Oignon / Cipolla
  cabbage      | Vegetables  |       | 358 | Cabbage / Kål / Kohl / Kool / Col / Капуста / Зеле / Kapusta / Varză / Bắp cải / Chou / Cavolo
  lettuce      | Vegetables  | LACSA | 372 | Lettuce / Salat / Salat / Sla / Lechuga / Салат / Маруля / Sałata / Salată / Xà lách / Laitue / Lattuga
  tomato       | Vegetables  | LYPES | 388 | Tomato / Tomat / Tomate / Tomaat / Tomate / Томат / Домат / Pomidor / Tomate / Cà chua / Tomate / Pomodoro
  cucumber     | Vegetables  | CUMSA | 397 | Cucumber / Agurk / Gurke / Komkommer / Pepino / Огурец / Краставица / Ogórek / Castravete / Dưa chuột / Concombre / Cetriolo
  grassland    | Grassland   |       |     | Grassland / Eng / Grünland / Grasland / Pradera / Луг / Ливада / Użytki zielone / Pajiște / Đồng cỏ / Prairie / Prato
  other        | Other       |       |     | Other / Andre / Sonstiges / Overige / Otro / Other / Other / Other / Other / Other / Autres / Altro
`;

export const CROPS = readTable(TABLE).map(([key, group, eppoCode, faoCode, names], index) => ({
  key,
  group,
  eppoCode: eppoCode || null,
  faoCode: faoCode || null,
  names: names.split(' / '),
  number: index + 1,
}));

export const cropName = (names: string[], locale: string | null | undefined) => inLanguage(names, LANGUAGES, locale);
