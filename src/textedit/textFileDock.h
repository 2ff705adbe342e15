#pragma once

#include <QDockWidget>

class textEdit;
class textFileWidget;

// The dock with the list of a text editor's documents. The window shows it while there are several.
class textFileDock : public QDockWidget {
 public:
    textFileDock(const QString& title, textEdit* window);

    textFileWidget* fileWidget;
};
