#pragma once

#include <QStringList>

class QWidget;

// Asks the user to choose a button. The first one is the default, or the one at preset; Escape
// means the last one. Returns the button's place
// in the list, whatever order the desktop shows them in.
int question(QWidget* parent, const QString& title, const QString& text, const QStringList& buttons, int preset = 0);

// With the files that "Yes" writes, if that is known.
QString withNames(const QString& question, const QStringList& files);

// What to ask before a save takes the place of these. The user reads where a link leads.
QString replaceQuestion(const QStringList& files);
QString linkQuestion(const QStringList& links);                          // whose files it would make
QString updateQuestion(const QStringList& cells);                        // the same for cells of the open design
QString changedQuestion(const QString& name);                            // somebody else has written it
QString joinedQuestion(const QString& file, const QStringList& sheets);  // that it doesn't have yet

// "Yes" and "No" under the program's name.
bool confirmed(QWidget* parent, const QString& text);
// Where "Yes" loses what nothing brings back, such as a cell or a file: Enter means "No".
bool confirmedLoss(QWidget* parent, const QString& text);
