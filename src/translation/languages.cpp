/*
 * Tells which plural forms a language has, and turns locale codes, file names and pairs of
 * language and country into one another. getNumerusInfo walks a constant table and hands out the
 * rule bytes and the form names of the first entry that fits; saveQm puts these bytes unchanged
 * into the compiled catalogue. The other functions lean on QLocale and allow for two of its
 * habits: it fills in a country where none was given, and it answers with the C locale for a name
 * it does not know.
 */
#include "translation/Translator.h"

#include <QRegularExpression>

#include <initializer_list>

// Languages: their codes and their plural forms.

namespace {

// Rules choose the form of a number: the first that holds names it by its place, else it is the last one. A rule is an
// operator with its operands, or several, joined.
enum : uchar {
    // QTranslator reads these values from compiled catalogues, so they can not be renumbered. A
    // comparison stands in the low bits and is joined with differs and a mod or lead value; its
    // operands follow as bytes of their own, two for between and one for the others. Example:
    // {equal, 1, nextRule, between, 2, 4} gives 1 the first form, 3 the second and 5 the third.
    equal = 0x01,
    lessEqual = 0x03,
    between = 0x04,
    differs = 0x08,  // turns the comparison round
    mod10 = 0x10,    // what of the number is compared
    mod100 = 0x20,
    lead1000 = 0x40,
    // Example: mod10 | equal, 1, both, mod100 | differs | equal, 11 holds for 1, 21 and 101, but
    // not for 11 or 111.
    both = 0xfd,
    either = 0xfe,
    nextRule = 0xff
};

struct plural {
    std::initializer_list<uchar> rules;
    // One more than there are rules, since the last form takes the numbers that no rule holds for.
    // Without rules there is a single form.
    std::initializer_list<const char*> forms;
    std::initializer_list<QLocale::Language> languages;
    QLocale::Country country = QLocale::AnyCountry;  // the entry holds there only
};

using L = QLocale;

// clang-format off
const plural plurals[] = {
    {{},
     {"Universal Form"},
     {L::Oromo,    L::Armenian, L::Dzongkha, L::Bislama,      L::Burmese,   L::Chinese, L::Fijian,  L::Guarani,
      L::Hungarian, L::Indonesian, L::Japanese, L::Javanese,  L::Korean,    L::Malay,   L::NauruLanguage,
      L::Persian,  L::Sundanese, L::Thai,    L::Tibetan,      L::Turkish,   L::Vietnamese, L::Yoruba, L::Zhuang}},
    {{lessEqual, 1}, {"Singular", "Plural"}, {L::Portuguese}, L::Brazil},
    {{equal, 1},
     {"Singular", "Plural"},
     {L::Abkhazian, L::Afar,     L::Afrikaans, L::Albanian,    L::Amharic,  L::Assamese,  L::Aymara,    L::Azerbaijani,
      L::Bashkir,   L::Basque,   L::Bangla,    L::Bulgarian,   L::Khmer,    L::Cornish,   L::Corsican,  L::Danish,
      L::Dutch,     L::English,  L::Esperanto, L::Estonian,    L::Faroese,  L::Finnish,   L::WesternFrisian,
      L::Galician,  L::Georgian, L::German,    L::Greek,       L::Kalaallisut, L::Gujarati, L::Hausa,   L::Hebrew,
      L::Hindi,     L::Interlingua, L::Interlingue, L::Italian, L::Kannada, L::Kashmiri,  L::Kazakh,    L::Kinyarwanda,
      L::Kyrgyz,    L::Kurdish,  L::Rundi,     L::Lao,         L::Latin,    L::Lingala,   L::Malagasy,  L::Malayalam,
      L::Marathi,   L::Mongolian, L::Nepali,   L::NorwegianBokmal, L::NorwegianNynorsk, L::Occitan, L::Odia,
      L::Pashto,    L::Portuguese, L::Punjabi, L::Quechua,     L::Romansh,  L::SouthernSotho, L::Tswana, L::Shona,
      L::Sindhi,    L::Sinhala,  L::Swati,     L::Somali,      L::Spanish,  L::Swahili,   L::Swedish,   L::Tajik,
      L::Tamil,     L::Tatar,    L::Telugu,    L::Tongan,      L::Tsonga,   L::Turkmen,   L::Akan,      L::Uyghur,
      L::Urdu,      L::Uzbek,    L::Volapuk,   L::Wolof,       L::Xhosa,    L::Yiddish,   L::Zulu}},
    {{lessEqual, 1}, {"Singular", "Plural"}, {L::Breton, L::French, L::Tigrinya}},
    {{mod10 | equal, 1, both, mod100 | differs | equal, 11, nextRule, differs | equal, 0},
     {"Singular", "Plural", "Nullar"},
     {L::Latvian}},
    {{mod10 | equal, 1, both, mod100 | differs | equal, 11}, {"Singular", "Plural"}, {L::Icelandic}},
    {{equal, 1, nextRule, equal, 2},
     {"Singular", "Dual", "Plural"},
     {L::Divehi, L::Gaelic, L::Inuktitut, L::Inupiaq, L::Irish, L::Manx, L::Maori, L::Samoan, L::Sanskrit}},
    {{equal, 1, nextRule, between, 2, 4}, {"Singular", "Paucal", "Plural"}, {L::Slovak, L::Czech}},
    {{mod10 | equal, 1, nextRule, mod10 | equal, 2}, {"Singular", "Dual", "Plural"}, {L::Macedonian}},
    {{mod10 | equal, 1, both, mod100 | differs | equal, 11, nextRule, mod10 | differs | equal, 0, both,
      mod100 | differs | between, 10, 19},
     {"Singular", "Paucal", "Plural"},
     {L::Lithuanian}},
    {{mod10 | equal, 1, both, mod100 | differs | equal, 11, nextRule, mod10 | between, 2, 4, both,
      mod100 | differs | between, 10, 19},
     {"Singular", "Dual", "Plural"},
     {L::Bosnian, L::Belarusian, L::Croatian, L::Russian, L::Serbian, L::Ukrainian}},
    {{equal, 1, nextRule, mod10 | between, 2, 4, both, mod100 | differs | between, 10, 19},
     {"Singular", "Paucal", "Plural"},
     {L::Polish}},
    {{equal, 1, nextRule, equal, 0, either, mod100 | between, 1, 19}, {"Singular", "Paucal", "Plural"}, {L::Romanian}},
    {{mod100 | equal, 1, nextRule, mod100 | equal, 2, nextRule, mod100 | between, 3, 4},
     {"Singular", "Dual", "Trial", "Plural"},
     {L::Slovenian}},
    {{equal, 1, nextRule, equal, 0, either, mod100 | between, 1, 10, nextRule, mod100 | between, 11, 19},
     {"Singular", "Paucal", "Greater Paucal", "Plural"},
     {L::Maltese}},
    {{equal, 0, nextRule, equal, 1, nextRule, between, 2, 5, nextRule, equal, 6},
     {"Nullar", "Singular", "Dual", "Sexal", "Plural"},
     {L::Welsh}},
    {{equal, 0, nextRule, equal, 1, nextRule, equal, 2, nextRule, mod100 | between, 3, 10, nextRule,
      mod100 | differs | between, 0, 2},
     {"Nullar", "Singular", "Dual", "Minority Plural", "Plural", "Plural (100-102, ...)"},
     {L::Arabic}},
    {{lessEqual, 1, nextRule, mod10 | equal, 4, either, mod10 | equal, 6, either, mod10 | equal, 9},
     {"Singular", "Plural (consonant-ended)", "Plural (vowel-ended)"},
     {L::Filipino}},
    {{equal, 1, nextRule, lead1000 | equal, 11}, {"Singular", "Undecal (11)", "Plural"}, {L::Catalan}},
};
// clang-format on

}  // namespace

// Gives false and leaves both targets alone when no entry fits; either target may be null. The
// first match ends the search, so an entry with a country has to stand ahead of the general one
// for its language: Portuguese with Brazil finds the entry where 0 and 1 are singular, with
// another country or none the later one where just 1 is.
bool getNumerusInfo(QLocale::Language language, QLocale::Country country, QByteArray* rules, QStringList* forms) {
    for (const plural& p : plurals) {
        if (p.country != QLocale::AnyCountry && p.country != country) continue;
        if (std::ranges::find(p.languages, language) == p.languages.end()) continue;
        // The length is passed along because an operand may be 0, at which a plain C string would
        // end.
        if (rules) *rules = QByteArray(reinterpret_cast<const char*>(std::data(p.rules)), qsizetype(p.rules.size()));
        if (forms) *forms = QStringList(p.forms.begin(), p.forms.end());
        return true;
    }
    return false;
}

void Translator::languageAndCountry(const QString& code, QLocale::Language* language, QLocale::Country* country) {
    const QLocale locale(code);
    if (language) *language = locale.language();
    // QLocale adds a likely country to a bare code, so "de" would come out as Germany. Without an
    // underscore the country stays open, and getNumerusInfo then passes over the entries that hold
    // for one country.
    if (country) *country = code.contains(u'_') ? locale.territory() : QLocale::AnyCountry;
}

QString Translator::makeLanguageCode(QLocale::Language language, QLocale::Country country) {
    const QString name = QLocale(language, country).name();
    if (country != QLocale::AnyCountry) return name;
    // For an open country, the part that QLocale has added is cut off again: German gives "de_DE"
    // and then "de". What is still longer than three characters is given up for an empty string.
    const QString code = name.section(u'_', 0, 0);
    return code.size() <= 3 ? code : QString();
}

// What stands behind a full stop or an underscore may be a language, the earliest first.
QString Translator::guessLanguageCodeFromFileName(const QString& fileName) {
    QString name = fileName;
    for (const FileFormat& format : registeredFileFormats()) {
        if (!name.endsWith(format.extension)) continue;
        // One more character goes for the full stop. This has to happen before the search, as "ts"
        // is also the code of Tsonga, and "razive.ts" would seem to name a language. A name that
        // is nothing but the extension is kept.
        if (name.size() > format.extension.size()) name.chop(format.extension.size() + 1);
        break;
    }
    static const QRegularExpression separator("[._]");
    while (true) {
        // The whole rest is tried before it is cut, which keeps "pt_BR" together. "razive_de" is
        // no locale, so the part up to the underscore goes, and "de" gives "de_DE".
        if (const QLocale locale(name); locale.language() != QLocale::C) return locale.name();
        const qsizetype at = name.indexOf(separator);
        if (at < 0) return {};
        name.remove(0, at + 1);
    }
}
