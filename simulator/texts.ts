/**
 * Holds the wording that the simulated cloud and boards show, and looks it up by name and
 * language. The position of a code in this list is the column of its translation in every entry of
 * `TEXTS`, so reordering the codes or inserting one means changing all entries in the same way.
 * `sayIn` settles the column once and returns a function that callers can pass around without
 * knowing the language. `dictionary` uses such a function to translate the whole table at once.
 * The pattern for legal pages in `webPages.ts` repeats the nine codes, so it has to be kept in
 * step by hand.
 */
const LANGUAGES = ['de', 'en', 'es', 'fr', 'it', 'nl', 'pl', 'ru', 'sk'];

/** The texts of cloud and boards, in the order of `LANGUAGES` */
const TEXTS = {
  UNKNOWN: 'Unbekannt | Unknown | Desconocido | Inconnu | Sconosciuto | Onbekend | Nieznany | Неизвестно | Neznámy',
  CLOSED: 'Geschlossen | Closed | Cerrado | Fermé | Chiuso | Gesloten | Zamknięte | Закрыто | Zatvorené',
  OPENING: 'Öffnet | Opening | Abriendo | Ouverture | In apertura | Opent | Otwieranie | Открывается | Otvára sa',
  OPENED: 'Offen | Open | Abierto | Ouvert | Aperto | Open | Otwarte | Открыто | Otvorené',
  CLOSING: 'Schließt | Closing | Cerrando | Fermeture | In chiusura | Sluit | Zamykanie | Закрывается | Zatvára sa',
  STOPPED: 'Angehalten | Stopped | Detenido | Arrêté | Fermo | Gestopt | Zatrzymane | Остановлено | Zastavené',
  TO_CALIBRATE:
    'Kalibrierung nötig | Calibration needed | Falta calibrar | À calibrer | Da calibrare | Kalibratie nodig | Wymaga kalibracji | Нужна калибровка | Treba kalibrovať',
  CALIBRATING:
    'Wird kalibriert | Calibrating | Calibrando | Calibrage | Calibrazione | Kalibreert | Kalibracja | Калибровка | Kalibruje sa',

  PHOTOCELL_BLOCKED:
    'Lichtschranke unterbrochen | Photocell interrupted | Fotocélula interrumpida | Photocellule interrompue | Fotocellula interrotta | Fotocel onderbroken | Przerwana fotokomórka | Фотоэлемент перекрыт | Prerušená fotobunka',
  OBSTACLE:
    'Hindernis erkannt | Obstacle detected | Obstáculo detectado | Obstacle détecté | Ostacolo rilevato | Obstakel gedetecteerd | Wykryto przeszkodę | Обнаружено препятствие | Zistená prekážka',
  ENCODER_FAULT:
    'Encoderfehler | Encoder fault | Fallo del encoder | Défaut de l’encodeur | Guasto encoder | Encoderfout | Błąd enkodera | Ошибка энкодера | Chyba enkodéra',
  MOTOR_HOT:
    'Motor überhitzt | Motor too hot | Motor sobrecalentado | Moteur en surchauffe | Motore surriscaldato | Motor oververhit | Przegrzany silnik | Перегрев двигателя | Prehriaty motor',
  BATTERY_LOW:
    'Batterie schwach | Battery low | Batería baja | Batterie faible | Batteria scarica | Batterij bijna leeg | Słaba bateria | Батарея разряжена | Slabá batéria',

  ADD_DONE:
    'Konfiguriert | Configured | Configurado | Configuré | Configurato | Geconfigureerd | Skonfigurowane | Настроено | Nakonfigurované',
  ADD_ERROR:
    'Konfiguration fehlgeschlagen | Configuration failed | Error de configuración | Échec de la configuration | Configurazione fallita | Configuratie mislukt | Błąd konfiguracji | Сбой настройки | Konfigurácia zlyhala',
  ADD_CONNECTING:
    'Verbindung mit dem Gerät | Connecting to the device | Conectando con el dispositivo | Connexion à l’appareil | Connessione al dispositivo | Verbinden met het apparaat | Łączenie z urządzeniem | Подключение к устройству | Pripája sa k zariadeniu',
  ADD_READING:
    'Daten werden gelesen | Reading its data | Leyendo los datos | Lecture des données | Lettura dei dati | Gegevens lezen | Odczyt danych | Чтение данных | Čítajú sa údaje',
  UNCONFIGURED:
    'Nicht konfiguriert | Not configured | Sin configurar | Non configuré | Non configurato | Niet geconfigureerd | Nieskonfigurowane | Не настроено | Nenakonfigurované',

  NO_REPLY:
    'Das Gerät antwortet nicht | The device does not answer | El dispositivo no responde | L’appareil ne répond pas | Il dispositivo non risponde | Het apparaat antwoordt niet | Urządzenie nie odpowiada | Устройство не отвечает | Zariadenie neodpovedá',
  NOT_EXECUTED:
    'Befehl nicht ausgeführt | Command not carried out | Orden no ejecutada | Commande non exécutée | Comando non eseguito | Opdracht niet uitgevoerd | Polecenie niewykonane | Команда не выполнена | Príkaz sa nevykonal',
  SERVICE_UNAVAILABLE:
    'Dienst nicht verfügbar | Service not available | Servicio no disponible | Service indisponible | Servizio non disponibile | Dienst niet beschikbaar | Usługa niedostępna | Сервис недоступен | Služba nie je dostupná',

  CALIBRATE:
    'Kalibrieren | Calibrate | Calibrar | Calibrer | Calibra | Kalibreren | Kalibruj | Калибровать | Kalibrovať',
  OPEN: 'Öffnen | Open | Abrir | Ouvrir | Apri | Openen | Otwórz | Открыть | Otvoriť',
  OPEN_PARTIAL:
    'Teilweise öffnen | Open partly | Abrir parcialmente | Ouvrir en partie | Apri parzialmente | Deels openen | Otwórz częściowo | Открыть частично | Otvoriť čiastočne',
  CLOSE: 'Schließen | Close | Cerrar | Fermer | Chiudi | Sluiten | Zamknij | Закрыть | Zatvoriť',
  SEQUENTIAL:
    'Schritt für Schritt | Step by step | Paso a paso | Pas à pas | Passo passo | Stap voor stap | Krok po kroku | Пошагово | Krok za krokom',
  STOP: 'Anhalten | Stop | Parar | Arrêter | Ferma | Stoppen | Zatrzymaj | Остановить | Zastaviť',
  SW_RESET:
    'Neu starten | Restart | Reiniciar | Redémarrer | Riavvia | Herstarten | Uruchom ponownie | Перезапустить | Reštartovať',
  COUNTERS_RESET:
    'Zähler zurücksetzen | Reset counters | Restablecer contadores | Remettre les compteurs à zéro | Azzera contatori | Tellers resetten | Wyzeruj liczniki | Сбросить счётчики | Vynulovať počítadlá',
  ERRORS_RESET:
    'Fehler löschen | Clear errors | Borrar errores | Effacer les erreurs | Cancella errori | Fouten wissen | Usuń błędy | Удалить ошибки | Vymazať chyby',
  OUTPUT: 'Ausgang | Output | Salida | Sortie | Uscita | Uitgang | Wyjście | Выход | Výstup',

  PLANT: 'Anlage | System | Instalación | Installation | Impianto | Installatie | Instalacja | Система | Systém',
  TIMES: 'Zeiten | Times | Tiempos | Temps | Tempi | Tijden | Czasy | Время | Časy',
  MOTION: 'Bewegung | Motion | Movimiento | Mouvement | Movimento | Beweging | Ruch | Движение | Pohyb',
  SAFETY:
    'Sicherheit | Safety | Seguridad | Sécurité | Sicurezza | Veiligheid | Bezpieczeństwo | Безопасность | Bezpečnosť',
  LIGHTS: 'Lichter | Lights | Luces | Éclairage | Luci | Verlichting | Światła | Освещение | Svetlá',
  INPUTS: 'Eingänge | Inputs | Entradas | Entrées | Ingressi | Ingangen | Wejścia | Входы | Vstupy',
  OUTPUTS: 'Ausgänge | Outputs | Salidas | Sorties | Uscite | Uitgangen | Wyjścia | Выходы | Výstupy',
  BUS_SELECTORS:
    'Bus-Wahlschalter | Bus selectors | Selectores de bus | Sélecteurs de bus | Selettori bus | Busschakelaars | Selektory magistrali | Переключатели шины | Zbernicové voliče',

  OPENING_SIDE:
    'Öffnungsrichtung | Opening direction | Sentido de apertura | Sens d’ouverture | Direzione di apertura | Openingsrichting | Kierunek otwierania | Направление открытия | Smer otvárania',
  PLANT_TYPE: 'Flügel | Leaves | Hojas | Vantaux | Ante | Vleugels | Skrzydła | Створки | Krídla',
  AUTOMATIC_CLOSING:
    'Automatisch schließen | Automatic closing | Cierre automático | Fermeture automatique | Chiusura automatica | Automatisch sluiten | Automatyczne zamykanie | Автозакрытие | Automatické zatváranie',
  MOTOR_TYPE:
    'Motortyp | Motor type | Tipo de motor | Type de moteur | Tipo di motore | Motortype | Typ silnika | Тип двигателя | Typ motora',
  OTHER_MOTOR:
    'Anderer Motor | Other motor | Otro motor | Autre moteur | Altro motore | Andere motor | Inny silnik | Другой двигатель | Iný motor',
  STANDARD_MOTOR:
    'Standard | Standard | Estándar | Standard | Standard | Standaard | Standardowy | Стандартный | Štandardný',
  FAST_MOTOR: 'Schnellläufer | Fast | Rápido | Rapide | Veloce | Snel | Szybki | Скоростной | Rýchly',
  TRAVEL_CONTROL:
    'Wegerfassung | Travel control | Control de recorrido | Contrôle de course | Controllo della corsa | Wegmeting | Kontrola ruchu | Контроль хода | Kontrola dráhy',
  LEARNED_TIME:
    'Gelernte Laufzeit | Learned time | Tiempo aprendido | Temps appris | Tempo appreso | Ingeleerde tijd | Czas wyuczony | Изученное время | Naučený čas',
  ENCODER: 'Encoder | Encoder | Encoder | Encodeur | Encoder | Encoder | Enkoder | Энкодер | Enkodér',
  FIXED_TIME:
    'Feste Laufzeit | Fixed time | Tiempo fijo | Temps fixe | Tempo fisso | Vaste tijd | Czas stały | Заданное время | Pevný čas',
  WORK_TIME:
    'Laufzeit | Work time | Tiempo de trabajo | Temps de travail | Tempo di lavoro | Looptijd | Czas pracy | Время работы | Čas chodu',
  PRE_FLASHING:
    'Vorblinken | Pre-flashing | Parpadeo previo | Préclignotement | Prelampeggio | Voorknipperen | Miganie wstępne | Предварительное мигание | Predblikanie',
  END_OF_TRAVEL:
    'Endlage | End of travel | Fin de carrera | Fin de course | Finecorsa | Eindstand | Położenie krańcowe | Конечное положение | Koncová poloha',
  PAUSE: 'Pausenzeit | Pause | Pausa | Pause | Pausa | Pauze | Pauza | Пауза | Pauza',
  COURTESY_LIGHT:
    'Zusatzlicht | Courtesy light | Luz de cortesía | Éclairage de courtoisie | Luce di cortesia | Buitenlicht | Światło pomocnicze | Подсветка | Pomocné svetlo',
  SPEED: 'Geschwindigkeit | Speed | Velocidad | Vitesse | Velocità | Snelheid | Prędkość | Скорость | Rýchlosť',
  FORCE: 'Kraft | Force | Fuerza | Force | Forza | Kracht | Siła | Усилие | Sila',
  SAFETY_INPUT:
    'Sicherheitseingang | Safety input | Entrada de seguridad | Entrée de sécurité | Ingresso di sicurezza | Veiligheidsingang | Wejście bezpieczeństwa | Вход безопасности | Bezpečnostný vstup',
  BUS_PHOTOCELL:
    'Bus-Lichtschranke | Bus photocell | Fotocélula de bus | Photocellule de bus | Fotocellula bus | Busfotocel | Fotokomórka magistrali | Фотоэлемент шины | Zbernicová fotobunka',
  SAFETY_TEST:
    'Selbsttest | Self-test | Autocomprobación | Autotest | Autotest | Zelftest | Autotest | Самопроверка | Autotest',
  REVERSAL:
    'Umkehr bei Hindernis | Reversal at an obstacle | Inversión por obstáculo | Inversion sur obstacle | Inversione su ostacolo | Omkeren bij obstakel | Cofanie przy przeszkodzie | Реверс при препятствии | Spätný chod pri prekážke',
  BAR_LIGHT:
    'Licht am Schrankenbaum | Bar light | Luz del mástil | Éclairage de la lisse | Luce dell’asta | Boomverlichting | Światło szlabanu | Подсветка стрелы | Svetlo ramena',
  POLARIZATION:
    'Kontaktart | Contact type | Tipo de contacto | Type de contact | Tipo di contatto | Contacttype | Typ styku | Тип контакта | Typ kontaktu',
  DELAY: 'Verzögerung | Delay | Retardo | Délai | Ritardo | Vertraging | Opóźnienie | Задержка | Oneskorenie',
  DURATION: 'Dauer | Duration | Duración | Durée | Durata | Duur | Czas trwania | Длительность | Trvanie',
  AUTOMATIONS:
    'Automationen | Automations | Automatizaciones | Automatismes | Automazioni | Automatiseringen | Automatyka | Автоматика | Automatizácie',

  OFF: 'Aus | Off | Desactivado | Désactivé | Disattivo | Uit | Wyłączone | Выкл. | Vypnuté',
  ON: 'Ein | On | Activado | Activé | Attivo | Aan | Włączone | Вкл. | Zapnuté',
  LEFT: 'Links | Left | Izquierda | Gauche | Sinistra | Links | W lewo | Влево | Vľavo',
  RIGHT: 'Rechts | Right | Derecha | Droite | Destra | Rechts | W prawo | Вправо | Vpravo',
  TWO_LEAVES: 'Zwei | Two | Dos | Deux | Due | Twee | Dwa | Две | Dve',
  ONE_LEAF: 'Einer | One | Una | Un | Una | Eén | Jedno | Одна | Jedno',
  LIMIT_SWITCHES:
    'Endschalter | Limit switches | Finales de carrera | Interrupteurs de fin de course | Interruttori di finecorsa | Eindschakelaars | Wyłączniki krańcowe | Концевые выключатели | Koncové spínače',
  MECHANICAL_STOPS:
    'Mechanische Anschläge | Mechanical stops | Topes mecánicos | Butées mécaniques | Fermi meccanici | Mechanische aanslagen | Ograniczniki mechaniczne | Механические упоры | Mechanické dorazy',
  PHOTOCELL:
    'Lichtschranke | Photocell | Fotocélula | Photocellule | Fotocellula | Fotocel | Fotokomórka | Фотоэлемент | Fotobunka',
  SAFETY_EDGE:
    'Sicherheitsleiste | Safety edge | Banda de seguridad | Barre palpeuse | Costa di sicurezza | Veiligheidslijst | Listwa bezpieczeństwa | Кромка безопасности | Bezpečnostná lišta',
  NORMALLY_OPEN:
    'Schließer (NO) | Normally open (NO) | Normalmente abierto (NO) | Normalement ouvert (NO) | Normalmente aperto (NO) | Normaal open (NO) | Normalnie otwarty (NO) | Нормально открытый (NO) | Normálne otvorený (NO)',
  NORMALLY_CLOSED:
    'Öffner (NC) | Normally closed (NC) | Normalmente cerrado (NC) | Normalement fermé (NC) | Normalmente chiuso (NC) | Normaal gesloten (NC) | Normalnie zamknięty (NC) | Нормально закрытый (NC) | Normálne zatvorený (NC)',
  RED: 'Rot | Red | Rojo | Rouge | Rosso | Rood | Czerwony | Красный | Červená',
  GREEN: 'Grün | Green | Verde | Vert | Verde | Groen | Zielony | Зелёный | Zelená',
  BLUE: 'Blau | Blue | Azul | Bleu | Blu | Blauw | Niebieski | Синий | Modrá',

  FUNCTION: 'Funktion | Function | Función | Fonction | Funzione | Functie | Funkcja | Функция | Funkcia',
  KEYPAD_CODE:
    'Tastaturcode | Keypad code | Código de teclado | Code clavier | Codice tastiera | Keypadcode | Kod klawiatury | Код кнопочной панели | Kód klávesnice',
  TRANSPONDER:
    'Transponderkarte | Transponder keycard | Tarjeta transponder | Carte transpondeur | Tessera transponder | Transpondercard | Karta zbliżeniowa | Карточка-транспондер | Bezkontaktná RFID karta',

  TASK_OK:
    'Abgeschlossen | Completed | Completado | Terminée | Completato | Voltooid | Zakończono | Завершено | Dokončené',
  TASK_ERROR: 'Fehler | Error | Error | Erreur | Errore | Fout | Błąd | Ошибка | Chyba',
  TASK_PENDING:
    'Wartet... | Waiting... | En espera... | En attente... | In attesa... | Wachten... | Oczekiwanie... | Ожидание... | Čaká sa...',
  TASK_RUNNING:
    'Wird ausgeführt... | In progress... | En curso... | En cours... | In corso... | Bezig... | W toku... | Выполняется... | Prebieha...',
  TASK_ABORTING:
    'Wird abgebrochen... | Aborting... | Cancelando... | Interruption... | Interruzione in corso... | Afbreken... | Przerywanie... | Прерывание... | Prerušuje sa...',
  TASK_ABORTED:
    'Abgebrochen | Aborted | Cancelado | Interrompue | Interrotto | Afgebroken | Przerwano | Прервано | Prerušené',

  SLIDING_GATE:
    'Schiebetor | Sliding gate | Cancela corredera | Portail coulissant | Cancello scorrevole | Schuifpoort | Brama przesuwna | Откатные ворота | Posuvná brána',
  SWING_GATE:
    'Drehtor | Swing gate | Cancela batiente | Portail battant | Cancello a battente | Draaipoort | Brama skrzydłowa | Распашные ворота | Krídlová brána',
  TILTING_DOOR:
    'Garagentor | Garage door | Puerta de garaje | Porte de garage | Porta da garage | Garagedeur | Brama garażowa | Гаражные ворота | Garážová brána',
  BARRIER: 'Schranke | Road barrier | Barrera | Barrière | Barriera | Slagboom | Szlaban | Шлагбаум | Závora',
  INDUSTRIAL_CLOSURE:
    'Industrietor | Industrial door | Puerta industrial | Porte industrielle | Porta industriale | Industriële deur | Brama przemysłowa | Промышленные ворота | Priemyselná brána',
  AUTOMATIC_DOOR:
    'Automatiktür | Automatic door | Puerta automática | Porte automatique | Porta automatica | Automatische deur | Drzwi automatyczne | Автоматическая дверь | Automatické dvere',
  TURNSTILE: 'Drehkreuz | Turnstile | Torniquete | Tourniquet | Tornello | Tourniquet | Kołowrót | Турникет | Turniket',
  SHUTTER: 'Rollladen | Shutter | Persiana | Volet roulant | Tapparella | Rolluik | Roleta | Роллета | Roleta',
  IO: 'Ein- und Ausgänge | IO device | Dispositivo de E/S | Module E/S | Dispositivo I/O | IO-apparaat | Moduł WE/WY | Модуль ввода-вывода | Modul V/V',
  VIRTUAL_DEVICE:
    'Virtuelles Gerät | Virtual device | Dispositivo virtual | Dispositif virtuel | Dispositivo virtuale | Virtueel apparaat | Urządzenie wirtualne | Виртуальное устройство | Virtuálne zariadenie',
  WIFI_GATEWAY:
    'WLAN-Gateway | Wi-Fi gateway | Gateway Wi-Fi | Passerelle Wi-Fi | Gateway Wi-Fi | Wifigateway | Brama sieciowa Wi-Fi | Шлюз Wi-Fi | Gateway Wi-Fi',
  GSM_GATEWAY:
    'GSM-Gateway | GSM gateway | Gateway GSM | Passerelle GSM | Gateway GSM | GSM-gateway | Brama sieciowa GSM | Шлюз GSM | Gateway GSM',
  LTE_GATEWAY:
    '4G-Gateway | 4G gateway | Gateway 4G | Passerelle 4G | Gateway 4G | 4G-gateway | Brama sieciowa 4G | Шлюз 4G | Gateway 4G',
  ETHERNET_GATEWAY:
    'Ethernet-Gateway | Ethernet gateway | Gateway Ethernet | Passerelle Ethernet | Gateway Ethernet | Ethernet-gateway | Brama sieciowa Ethernet | Шлюз Ethernet | Gateway Ethernet',
  SLAVE_MODULE:
    'Slave-Modul | Slave module | Módulo slave | Module slave | Modulo slave | Slave-module | Moduł slave | Подчиненный модуль | Modul slave',
  ACCESS_CONTROL:
    'Zutrittskontrolle | Access control | Control de accesos | Contrôle d’accès | Controllo accessi | Toegangscontrole | Kontrola dostępu | Контроль доступа | Kontrola prístupu',
};

/**
 * Derived from the keys of `TEXTS`, so a new entry is accepted as a name at once, and code that
 * still uses a removed or misspelled name no longer compiles. The check covers names only: a name
 * put together at run time needs a cast, and with a name that has no entry the lookup in `sayIn`
 * would throw when it tries to split `undefined`.
 */
export type Text = keyof typeof TEXTS;

/** Returns a text in one language. */
export type Say = (text: Text) => string;

/** Accepts codes such as it, it-IT or it-it. Unknown languages get English texts. */
export const sayIn = (code: string): Say => {
  // Only the first two characters count, so the region has no influence: `it`, `it-IT` and `it-it`
  // all become `it`. The case of these two is kept, and the list holds lower-case codes, so `IT`
  // is not found and leads to English. An empty code also ends up as English.
  const language = code.slice(0, 2);
  // The fallback is applied before the search, so `indexOf` always finds something. Without it, an
  // unknown code would give -1, and each lookup would return `undefined` in place of a text. For
  // example, `pt-BR` is cut to `pt`, which is not in the list, so `en` is searched for and the
  // column is 1. With `sk` the column is 8, the last one.
  const column = LANGUAGES.indexOf(LANGUAGES.includes(language) ? language : 'en');
  // The returned function keeps the column, so a change of language needs a new call of `sayIn`.
  // The entry is split on each call, and the separator includes the spaces around the bar. An
  // entry therefore needs exactly nine parts, and none of them may contain that separator. Where
  // languages share a word it has to be repeated, as in `ENCODER`, because a part left out would
  // shift all later languages by one column. For example, `sayIn('it-IT')('STOP')` takes column 4
  // of the entry, which is `Ferma`.
  return (text) => TEXTS[text].split(' | ')[column];
};

/**
 * Builds a new plain object from each name in `TEXTS` to its wording in the language that `say`
 * was made for, so `dictionary(sayIn('fr')).STOP` is `Arrêter`. The cast is needed because
 * `Object.keys` is typed as returning plain strings; it holds here since the names come from
 * `TEXTS` itself. A new entry is included without any change here. The result is typed with
 * arbitrary string keys, so a misspelled name is not caught by the `Text` type as it is with
 * `say`.
 */
export const dictionary = (say: Say) => Object.fromEntries(Object.keys(TEXTS).map((text) => [text, say(text as Text)]));
