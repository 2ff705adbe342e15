#include "setup/setup.h"

#include <QCoreApplication>
#include <QDir>
#include <QLibraryInfo>
#include <QLocale>
#include <QTranslator>

#include <algorithm>
#include <atomic>
#include <mutex>
#include <set>

namespace {
struct pair {
    const char* from;
    const char* to;
};
// Not each other's inverse: several names lead to one code.
constexpr pair codes[] = {
    {"deutsch", "de"},  {"german", "de"},    {"russian", "ru"}, {"english", "en"},
    {"japanese", "ja"}, {"francaise", "fr"}, {"french", "fr"},
};
constexpr pair names[] = {
    {"de", "deutsch"},   {"ru", "russian"},  {"en", "english"},  {"us", "english"},
    {"fr", "francaise"}, {"ja", "japanese"}, {"jp", "japanese"},
};

template <std::size_t n>
QString look(const pair (&table)[n], const QString& text, const char* otherwise) {
    for (const pair& p : table)
        if (text == p.from) return p.to;
    return otherwise;
}

// Loads the first catalogue of a name that one of the folders holds.
bool load(QTranslator& translator, const QString& name, const QStringList& folders) {
    return std::ranges::any_of(folders, [&](const QString& folder) { return translator.load(name, folder); });
}

QTranslator shipped;  // has what the catalogue of the user lacks

QTranslator* const translators[] = {&shipped, &setup::t, &setup::tqt, &setup::tqsci};  // the later ones go first

void installTranslators() {
    for (QTranslator* translator : translators)
        if (!translator->isEmpty()) QCoreApplication::installTranslator(translator);
}
}  // namespace

QString setup::languageToShort(QString name) { return look(codes, name, "en"); }
QString setup::languageToLong(QString code) { return look(names, code, "english"); }

QStringList setup::translatorPath() {
    const QString application = setup::programFolder();
    return {application, "/usr/share/razive", application + "/../translation", application + "/translation",
            BUILD_FOLDER "/translation"};
}

// A system without a language speaks English.
static QString systemLanguage() {
    const QLocale system = QLocale::system();
    return system.language() == QLocale::C ? "en" : system.name().left(2);
}

void setup::setLang(QString wanted) {
    if (wanted == currentLang) return;
    const QString code = wanted == "auto" ? systemLanguage() : languageToShort(wanted);
    if (code == currentLang) return;
    if (QCoreApplication::instance())
        for (QTranslator* old : translators) QCoreApplication::removeTranslator(old);
    currentLang = code;
    if (code == "en") return;

    const QStringList folders = translatorPath();
    // Texts that the user has translated go first.
    if (load(t, QString("razive_%1_%2").arg(buildDate, code), {QDir::homePath() + "/Maskwerk"}) ||
        load(t, "razive_" + code, folders))
        language = code;
    load(shipped, "razive_" + code, folders);
    const QStringList system = folders + QStringList{QLibraryInfo::path(QLibraryInfo::TranslationsPath)};
    load(tqt, "qt_" + code, system);
    load(tqsci, "qscintilla_" + code, system);
    if (QCoreApplication::instance()) installTranslators();
}

// Settings may be read before there is an application. A script that has one already loads this library later: then
// setLang() does it, and the translators don't exist yet.
[[maybe_unused]] static const bool isPrepared = [] {
    if (!QCoreApplication::instance()) qAddPreRoutine(installTranslators);
    return true;
}();

// --- 8-bit texts ---

static std::atomic<const QByteArray*> coding = nullptr;  // null: Latin-1

void setup::setCodec(QString name) {
    static std::mutex choosing;
    static std::set<QByteArray> chosen;  // files that are being read may still use them
    const std::lock_guard guard(choosing);
    const QByteArray wanted = name.toLatin1();
    const QString digits = QStringDecoder(wanted.constData())("10");  // with two bytes each, they are other letters
    coding = digits == u"10" ? &*chosen.insert(wanted).first : nullptr;
}

QString setup::fromBytes(QByteArrayView text) {
    if (const QByteArray* const chosen = coding) {
        QStringDecoder decoder(chosen->constData());
        const QString decoded = decoder(text);
        if (!decoder.hasError() && QString::fromUtf8(decoded.toUtf8()) == decoded) return decoded;
    }
    return QString::fromLatin1(text);
}
