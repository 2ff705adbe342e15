#pragma once

#include "app/mainWindow.h"

class QShortcut;
class QStackedWidget;
class guiWorkThread3;
class lineEdit;
class razive;
class schematic;
class textDisplay;
class textFileDock;

// The main window of the text editor: a stack of documents, one of them shown. Its operations may be called from any
// thread and return when the GUI thread has done them; only toolBarAdd() doesn't wait.
class textEdit : public mainWindow {
    Q_OBJECT

 public:
    explicit textEdit(razive* owner = nullptr);
    ~textEdit() override;

    void setTitle(QString title);
    void setFileName(QString name);  // of the document shown, like the next ones
    void setFileTitle(QString title);
    QString getFileName();
    QString getFileTitle();
    int countFiles();
    void workOn(textDisplay* document);      // lets the operations change one that isn't shown
    void needMaskwerk(bool create = false);  // brings up the layout window that goes with the editor
    void needWirewerk(bool create = false);
    void save();
    void saveAs();

    // --- menus and toolbars. entries and buttons are command names and numbers separated by ";": "6003;;Save Razive".
    void setDefaultGui();
    void menuAdd(QString name, QString entries);
    void showToolBar(QString title);
    void hideToolBar(QString title);
    void spezialToolbar(int id) override;
    QObject* getReceiver(QString name) override;

    textFileDock* fileDock = nullptr;
    guiWorkThread3* workThread = nullptr;
    razive* raziveWindow = nullptr;  // both may outlive their windows: ask project before each use
    schematic* schematicWindow = nullptr;
    lineEdit* searchEdit = nullptr;  // null in a window without the default menus, like the next two
    lineEdit* replaceEdit = nullptr;
    QToolBar* searchBar = nullptr;
    QShortcut* execShortcut = nullptr;
    textDisplay* drawing = nullptr;       // the document shown
    QStackedWidget* documents = nullptr;  // never empty

 signals:
    void lastFilesAdd(QString file);
    void closed();
    void updateRequest();  // other documents, or another one is shown

 private slots:
    void chooseGui();
    void saveGui();
    void saveAsGui();
    void newDoc();
    void closeDesignGui();
    void saveAllGui();

 public slots:
    void open(QString file);
    void executeGui();  // saves the document, then runs it as a macro or opens it as a design
    void setFile(int i);
    void newFile();    // behind the others; the one that is shown stays
    void closeFile();  // without a question
    void setText(QString text);
    void setLexer(QString name);
    void search(QString text);
    void searchNext();
    void searchShow();
    void replace();
    void askSaveFilename();
    void toolBarAdd(QString name, QString buttons);
    void macroStart(QString file, QString name) override;

 protected:
    void closeEvent(QCloseEvent* e) override;

 private:
    bool handOver(std::function<void()> operation);
    textDisplay* document(int i);
    void leaveForeign();
    bool saveTo(const QPointer<textDisplay>& document, const QString& file);
    bool save(const QPointer<textDisplay>& document);
    bool mayDrop(textDisplay* document);
    void showTitle();
    void addSearchDock();
    QList<int> commands(const QString& text, QHash<QString, int> names);

    QPointer<textDisplay> executed;  // the last macro; Exec means it while its report is shown
    bool leaving = false;            // nothing is left to ask: the window closes when its worker has ended
};
