#include "dialogs/question.h"

#include "dialogs/messageBox.h"

#include <QCoreApplication>
#include <QFileInfo>
#include <QPushButton>

int question(QWidget* parent, const QString& title, const QString& text, const QStringList& buttons, int preset) {
    static constexpr QMessageBox::ButtonRole roles[] = {QMessageBox::YesRole, QMessageBox::NoRole,
                                                        QMessageBox::RejectRole};
    messageBox box(QMessageBox::Information, title, text, QMessageBox::NoButton, parent);
    QList<QPushButton*> made;
    for (int i = 0; i < buttons.size(); i++) made << box.addButton(buttons[i], roles[std::min(i, 2)]);
    box.setDefaultButton(made[preset]);
    box.setEscapeButton(made.last());
    box.exec();
    const auto chosen = made.indexOf(box.clickedButton());
    return chosen < 0 ? made.size() - 1 : chosen;  // a box that was closed by force has no clicked button
}

QString withNames(const QString& question, const QStringList& files) {
    return (question + "\n\n" + files.join('\n')).trimmed();
}

static QString listed(QStringList names, const QString& separator = "\n") {
    if (names.size() > 10) names = names.first(10) << "...";
    return names.join(separator);
}

// A save follows links, which others may have put there.
static QString withTarget(const QString& name, const QString& file) {
    const QFileInfo link(file);
    if (!link.isSymLink()) return name;
    return name + " -> " + (link.exists() ? link.canonicalFilePath() : link.symLinkTarget());
}

static QString listedFiles(const QStringList& files) {
    QStringList names;
    for (const QString& file : files) names << withTarget(QFileInfo(file).fileName(), file);
    return listed(names);
}

QString linkQuestion(const QStringList& links) {
    return QCoreApplication::translate("razive",
                                       "Links lead to files that aren't there yet:\n%1\n"
                                       "Do you want to save the design there?")
        .arg(listedFiles(links));
}

QString replaceQuestion(const QStringList& files) {
    return QCoreApplication::translate("razive",
                                       "Cells of the design replace others that are there:\n%1\n"
                                       "Do you want to replace them?")
        .arg(listedFiles(files));
}

QString updateQuestion(const QStringList& cells) {
    const QString text = cells.size() == 1
                             ? QCoreApplication::translate("razive",
                                                           "This replaces %1 cell of the design, and can't be undone: "
                                                           "%2\nDo you want to replace it?")
                             : QCoreApplication::translate("razive",
                                                           "This replaces %1 cells of the design, and can't be undone: "
                                                           "%2\nDo you want to replace them?");
    return text.arg(QString::number(cells.size()), listed(cells, ", "));
}

QString joinedQuestion(const QString& file, const QStringList& sheets) {
    return QCoreApplication::translate("schematic",
                                       "%1 doesn't have these sheets yet:\n%2\n"
                                       "Do you want to save them there, too?")
        .arg(file, listed(sheets));
}

QString changedQuestion(const QString& name) {
    return QCoreApplication::translate("razive",
                                       "%1 has changed since it was opened or saved here.\n"
                                       "Do you want to replace it?")
        .arg(withTarget(name, name));
}

static bool isYes(QWidget* parent, const QString& text, int preset) {
    const auto tr = [](const char* s) { return QCoreApplication::translate("razive", s); };
    return question(parent, "Maskwerk", text, {tr("Yes"), tr("No")}, preset) == 0;
}

bool confirmed(QWidget* parent, const QString& text) { return isYes(parent, text, 0); }
bool confirmedLoss(QWidget* parent, const QString& text) { return isYes(parent, text, 1); }
