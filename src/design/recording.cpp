#include "design/recording.h"

#include "design/layoutDesign.h"

#include <QDateTime>
#include <QLocale>

// Header lines end with the line.
static QString oneLine(QString text) { return text.replace('\n', ' ').replace('\r', ' '); }

QString macroProgram(const QString& name, const QString& help, const QString& statements) {
    return "#!/usr/bin/razive\n#name=" + oneLine(name) + "\n#help=" + oneLine(help) + "\n\n\nint main(){\n" +
           statements;
}

void layoutDesign::startMacroRecording() {
    std::lock_guard guard(macroMutex);
    macroText = "";
    macroRecording = true;
}

QString layoutDesign::stopMacroRecording() {
    std::lock_guard guard(macroMutex);
    macroRecording = false;
    const QLocale locale = QLocale::system();
    const QDateTime now = QDateTime::currentDateTime();
    return macroProgram("created " + locale.toString(now.date(), QLocale::ShortFormat),
                   "This macro was recorded " + locale.toString(now, QLocale::LongFormat) + ".", macroText + "\n}\n");
}

void layoutDesign::macroAdd(const QString& statement) {
    if (!macroRecording) return;
    std::lock_guard guard(macroMutex);
    macroText += statement + "\n";
}

QString layoutDesign::str(QPoint p) { return QString::number(p.x()) + "," + QString::number(p.y()); }
