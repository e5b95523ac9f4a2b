import { inLanguage, readTable } from '../../tables';

/** The languages of the app, in the order of the table below. */
const LANGUAGES = ['en', 'nb', 'de', 'nl', 'es', 'fr', 'it', 'pl', 'ro', 'bg', 'ru', 'vi'];

const TABLE = `
  SPRAYING          | Spray report / Sprøyterapport / Pflanzenschutzbericht / Spuitrapport / Informe de pulverización / Rapport de pulvérisation / Rapporto irrorazioni / Raport oprysków / Raport de stropire / Отчет за пръскане / Отчёт об опрыскивании / Báo cáo phun thuốc
  FERTILIZER        | Fertilizer report / Gjødslingsrapport / Düngungsbericht / Bemestingsrapport / Informe de fertilización / Rapport de fertilisation / Rapporto concimazioni / Raport nawożenia / Raport de fertilizare / Отчет за торене / Отчёт об удобрениях / Báo cáo bón phân
  YIELD             | Yield report / Avlingsrapport / Ertragsbericht / Opbrengstrapport / Informe de rendimiento / Rapport de rendement / Rapporto rese / Raport plonów / Raport de producție / Отчет за добива / Отчёт об урожайности / Báo cáo năng suất
  PRODUCT_INVENTORY | Inventory report / Lagerrapport / Bestandsbericht / Voorraadrapport / Informe de inventario / Rapport de stock / Rapporto scorte / Raport zapasów / Raport de stoc / Отчет за запасите / Отчёт о запасах / Báo cáo tồn kho

  farm          | Farm / Gård / Betrieb / Bedrijf / Explotación / Exploitation / Azienda / Gospodarstwo / Fermă / Ферма / Ферма / Trang trại
  businessName  | Business name / Foretaksnavn / Firma / Bedrijfsnaam / Razón social / Raison sociale / Ragione sociale / Nazwa firmy / Denumirea firmei / Фирма / Название компании / Tên doanh nghiệp
  address       | Address / Adresse / Adresse / Adres / Dirección / Adresse / Indirizzo / Adres / Adresă / Адрес / Адрес / Địa chỉ
  orgNumber     | Organisation number / Organisasjonsnummer / Betriebsnummer / Registratienummer / Número de registro / Numéro d'entreprise / Numero d'impresa / Numer firmy / Număr de înregistrare / Регистрационен номер / Регистрационный номер / Mã số doanh nghiệp
  fields        | Fields / Skifter / Flächen / Percelen / Parcelas / Parcelles / Appezzamenti / Pola / Parcele / Полета / Поля / Thửa
  products      | Products / Produkter / Präparate / Middelen / Productos / Produits / Prodotti / Produkty / Produse / Продукти / Препараты / Sản phẩm
  varieties     | Varieties / Sorter / Sorten / Rassen / Variedades / Variétés / Varietà / Odmiany / Soiuri / Сортове / Сорта / Giống
  allFields     | All / Alle / Alle / Alle / Todas / Toutes / Tutti / Wszystkie / Toate / Всички / Все / Tất cả
  allProducts   | All / Alle / Alle / Alle / Todos / Tous / Tutti / Wszystkie / Toate / Всички / Все / Tất cả
  allVarieties  | All / Alle / Alle / Alle / Todas / Toutes / Tutte / Wszystkie / Toate / Всички / Все / Tất cả
  writtenOn     | Written on / Skrevet / Erstellt am / Opgesteld op / Fecha del informe / Établi le / Redatto il / Sporządzono / Întocmit la / Изготвен на / Составлен / Ngày lập
  nothing       | There is no record in this period. / Det finnes ingen registreringer i denne perioden. / In diesem Zeitraum gibt es keine Einträge. / Er zijn geen gegevens in deze periode. / No hay registros en este período. / Il n'y a aucun enregistrement pour cette période. / Non ci sono registrazioni in questo periodo. / Brak wpisów w tym okresie. / Nu există înregistrări în această perioadă. / Няма записи за този период. / За этот период нет записей. / Không có bản ghi nào trong thời kỳ này.
  decimalMark   | . / , / , / , / , / , / , / , / , / , / , / ,
  page          | Page / Side / Seite / Pagina / Página / Page / Pagina / Strona / Pagina / Страница / Страница / Trang

  begin         | Begin / Start / Beginn / Begin / Inicio / Début / Inizio / Początek / Început / Начало / Начало / Bắt đầu
  end           | End / Slutt / Ende / Einde / Fin / Fin / Fine / Koniec / Sfârșit / Край / Конец / Kết thúc
  unfinished    | Not finished / Ikke fullført / Nicht abgeschlossen / Niet voltooid / Sin terminar / Non terminé / Non terminato / Niezakończone / Nefinalizat / Незавършено / Не завершено / Chưa hoàn thành
  field         | Field / Skifte / Fläche / Perceel / Parcela / Parcelle / Appezzamento / Pole / Parcelă / Поле / Поле / Thửa
  place         | Field or irrigation zone / Skifte eller vanningssone / Fläche oder Bewässerungszone / Perceel of irrigatiezone / Parcela o sector de riego / Parcelle ou zone d'irrigation / Appezzamento o settore irriguo / Pole lub strefa nawadniania / Parcelă sau zonă de irigare / Поле или поливна зона / Поле или зона полива / Thửa ruộng hoặc khu tưới
  fieldNumber   | Field's register number / Skiftets registernummer / Registernummer der Fläche / Registratienummer perceel / Número de registro de la parcela / Numéro de la parcelle / Numero dell'appezzamento / Numer rejestrowy pola / Numărul parcelei / Регистрационен номер на полето / Регистрационный номер поля / Số đăng ký thửa ruộng
  area          | Treated area / Behandlet areal / Behandelte Fläche / Behandeld oppervlak / Superficie tratada / Surface traitée / Superficie trattata / Powierzchnia zabiegu / Suprafață tratată / Третирана площ / Обработанная площадь / Diện tích xử lý
  crop          | Crop / Kultur / Kultur / Gewas / Cultivo / Culture / Coltura / Uprawa / Cultură / Култура / Культура / Cây trồng
  eppo          | EPPO code / EPPO-kode / EPPO-Code / EPPO-code / Código EPPO / Code OEPP / Codice EPPO / Kod EPPO / Cod EPPO / Код по EPPO / Код EPPO / Mã EPPO
  stage         | Growth stage (BBCH) / Utviklingsstadium (BBCH) / BBCH-Stadium / Groeistadium (BBCH) / Estado fenológico (BBCH) / Stade (BBCH) / Stadio (BBCH) / Faza rozwojowa (BBCH) / Stadiu (BBCH) / Фаза (BBCH) / Фаза развития (BBCH) / Giai đoạn (BBCH)
  product       | Product / Produkt / Präparat / Middel / Producto / Produit / Prodotto / Produkt / Produs / Продукт / Препарат / Sản phẩm
  productNumber | Product's register number / Produktets registernummer / Zulassungsnummer / Toelatingsnummer / Número de registro del producto / Numéro d'autorisation / Numero di registrazione / Numer zezwolenia / Număr de omologare / Разрешение № / Номер регистрации продукта / Số đăng ký sản phẩm
  rate          | Rate / Dose / Aufwandmenge / Dosering / Dosis / Dose / Dose / Dawka / Doză / Доза / Доза / Liều lượng
  amount        | Total amount / Total mengde / Gesamtmenge / Totale hoeveelheid / Cantidad total / Quantité totale / Quantità totale / Łączna ilość / Cantitate totală / Общо количество / Общее количество / Tổng lượng
  water         | Water / Vann / Wasser / Water / Agua / Eau / Acqua / Woda / Apă / Вода / Вода / Nước
  causes        | Causes / Årsaker / Indikationen / Oorzaken / Causas / Cibles / Avversità / Przyczyny / Cauze / Причини / Причины / Nguyên nhân
  justification | Justification / Begrunnelse / Begründung / Rechtvaardiging / Justificación / Justification / Giustificazione / Uzasadnienie / Justificare / Обосновка / Обоснование / Lý do
  worker        | Carried out by / Utført av / Durchgeführt von / Uitgevoerd door / Aplicador / Effectué par / Eseguito da / Wykonał(a) / Executat de / Извършено от / Исполнитель / Người thực hiện
  certificate   | Certificate / Sertifikat / Sachkundenachweis / Certificaat / Carné / Certificat / Patentino / Zaświadczenie / Certificat / Сертификат / Сертификат / Chứng chỉ
  machine       | Machine / Maskin / Maschine / Machine / Máquina / Machine / Macchina / Maszyna / Utilaj / Машина / Машина / Máy
  machineNumber | Machine's register number / Maskinens registernummer / Registernummer der Maschine / Registratienummer machine / Número de registro de la máquina / Numéro de la machine / Numero della macchina / Numer rejestrowy maszyny / Numărul utilajului / Регистрационен номер на машината / Регистрационный номер машины / Số đăng ký máy
  waitingDays   | Days until harvest / Behandlingsfrist (dager) / Wartezeit (Tage) / Veiligheidstermijn (dagen) / Plazo de seguridad (días) / Délai avant récolte (jours) / Tempo di carenza (giorni) / Okres karencji (dni) / Timp de pauză (zile) / Карантинен срок (дни) / Срок ожидания (дни) / Thời gian cách ly (ngày)
  temperature   | Temperature / Temperatur / Temperatur / Temperatuur / Temperatura / Température / Temperatura / Temperatura / Temperatură / Температура / Температура / Nhiệt độ
  wind          | Wind / Vind / Wind / Wind / Viento / Vent / Vento / Wiatr / Vânt / Вятър / Ветер / Gió
  rain          | Rain / Regn / Regen / Regen / Lluvia / Pluie / Pioggia / Deszcz / Ploaie / Дъжд / Дождь / Mưa

  day           | Day / Dag / Tag / Dag / Día / Jour / Giorno / Dzień / Zi / Ден / День / Ngày
  variety       | Variety / Sort / Sorte / Ras / Variedad / Variété / Varietà / Odmiana / Soi / Сорт / Сорт / Giống
  quality       | Quality / Kvalitet / Qualität / Kwaliteit / Calidad / Qualité / Qualità / Jakość / Calitate / Качество / Качество / Chất lượng
  counted       | Amount as counted / Mengde som talt / Menge wie gezählt / Hoeveelheid zoals geteld / Cantidad contada / Quantité comptée / Quantità contata / Ilość policzona / Cantitate numărată / Преброено количество / Учтённое количество / Lượng đã đếm
  weight        | Weight / Vekt / Gewicht / Gewicht / Peso / Poids / Peso / Waga / Greutate / Тегло / Вес / Trọng lượng
  pieces        | Pieces / Stykk / Stück / Stuks / Unidades / Pièces / Pezzi / Sztuki / Bucăți / Бройки / Штуки / Số lượng
  total         | Total / Totalt / Summe / Totaal / Total / Total / Totale / Razem / Total / Общо / Всего / Tổng cộng

  atBeginning   | Stock at the beginning / Lager ved start / Anfangsbestand / Beginvoorraad / Existencias iniciales / Stock initial / Scorta iniziale / Stan początkowy / Stoc inițial / Начална наличност / Остаток на начало / Tồn đầu kỳ
  bought        | Bought / Kjøpt / Gekauft / Gekocht / Comprado / Acheté / Acquistato / Kupiono / Cumpărat / Закупено / Куплено / Đã mua
  used          | Used / Brukt / Verbraucht / Gebruikt / Utilizado / Utilisé / Utilizzato / Zużyto / Utilizat / Използвано / Израсходовано / Đã dùng
  disposed      | Disposed of / Kassert / Entsorgt / Afgevoerd / Desechado / Éliminé / Smaltito / Zutylizowano / Eliminat / Изхвърлено / Утилизировано / Đã loại bỏ
  recounted     | Changed by recounts / Endret ved telling / Geändert durch Zählung / Gewijzigd door telling / Ajustes por recuento / Écarts d'inventaire / Rettifiche d'inventario / Zmiany po inwentaryzacji / Diferențe la inventar / Промени при преброяване / Изменено при пересчёте / Thay đổi do kiểm kê
  atEnd         | Stock at the end / Lager ved slutt / Endbestand / Eindvoorraad / Existencias finales / Stock final / Scorta finale / Stan końcowy / Stoc final / Крайна наличност / Остаток на конец / Tồn cuối kỳ
  value         | Value / Verdi / Wert / Waarde / Valor / Valeur / Valore / Wartość / Valoare / Стойност / Стоимость / Giá trị

  plant         | plant / plante / Pflanze / plant / planta / plante / pianta / roślinę / plantă / растение / растение / cây
  ready         | Your report is ready. / Rapporten din er klar. / Dein Bericht ist fertig. / Je rapport is klaar. / Tu informe está listo. / Votre rapport est prêt. / Il rapporto è pronto. / Twój raport jest gotowy. / Raportul este gata. / Отчетът е готов. / Ваш отчёт готов. / Báo cáo của bạn đã sẵn sàng.
  failed        | Your report could not be written. Please ask for it again. / Rapporten kunne ikke skrives. Be om den på nytt. / Dein Bericht konnte nicht erstellt werden. Bitte fordere ihn noch einmal an. / Je rapport kon niet worden gemaakt. Vraag het opnieuw aan. / No se ha podido crear tu informe. Solicítalo de nuevo. / Votre rapport n'a pas pu être établi. Veuillez le demander à nouveau. / Non è stato possibile creare il rapporto. Richiedilo di nuovo. / Nie udało się utworzyć raportu. Poproś o niego ponownie. / Raportul nu a putut fi creat. Cere-l din nou. / Отчетът не можа да бъде изготвен. Поискайте го отново. / Не удалось составить отчёт. Запросите его ещё раз. / Không thể lập báo cáo. Vui lòng yêu cầu lại.
`;

const TEXTS = new Map(readTable(TABLE).map(([key, texts]) => [key, texts.split(' / ')]));

const CYRILLIC = { kg: 'кг', g: 'г', t: 'т', l: 'л', ml: 'мл', m: 'м', mm: 'мм', s: 'с' };

const UNIT_NAMES: Record<string, Record<string, string>> = {
  ru: { ...CYRILLIC, ha: 'га', daa: 'дка' },
  bg: { ...CYRILLIC, ha: 'ха', daa: 'дка' },
};

/** Russians and Bulgarians write units in their own letters. */
export const unitNamesIn = (locale: string | null | undefined) => UNIT_NAMES[locale ?? ''] ?? {};

export type Texts = (key: string) => string;

/** The words of a report in somebody's language, else in English */
export const textsIn =
  (locale: string | null | undefined): Texts =>
  (key) =>
    inLanguage(TEXTS.get(key)!, LANGUAGES, locale);
