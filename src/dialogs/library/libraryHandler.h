#pragma once

#include <QWidget>

class QFileInfo;

// A pane of the library manager: shows what is inside the files of its kinds.
class libraryHandler : public QWidget {
 public:
    virtual void setFile(const QFileInfo& file) = 0;
    virtual void unsetFile() = 0;  // another pane shows the next entry
};
