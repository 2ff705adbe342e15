#pragma once

#include "app/askChannel.h"
#include "app/viewModeType.h"

#include <QObject>

#include <atomic>

class razive;
class schematic;
class textEdit;

// Builds editor windows on the GUI thread, whichever thread asks. A caller on another thread waits until its window is
// built; null only when the program ends meanwhile. Windows are neither shown nor registered here.
class guiThreadManager : public QObject, public askChannel {
    Q_OBJECT

 public:
    guiThreadManager();

    static QThread* guiThread;

    razive* newRazive(viewModeType mode);
    schematic* newSchematic();
    textEdit* newTextEdit(razive* window);  // window may be null

    int building = 0;                   // windows whose constructors run now; GUI thread only
    std::atomic<bool> closing = false;  // the program ends: a new window would never be seen

 signals:
    void askRazive();
    void askSchematic();
    void askTextEdit();

 private slots:
    void doRazive();
    void doSchematic();
    void doTextEdit();

 protected:
    bool refused(QThread* asker) override;

 private:
    template <typename Window>
    Window* build(std::function<Window*()> make);
    template <typename Window>
    void answer(Window** field, std::function<Window*()> make);

    razive* raziveWindow = nullptr;  // result, or the layout window of a text editor
    schematic* schematicWindow = nullptr;
    textEdit* textEditWindow = nullptr;
    viewModeType viewMode = viewModeType::configured;
};
