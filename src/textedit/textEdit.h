#pragma once

#include "app/mainWindow.h"

#include <QMutex>
#include <QWaitCondition>

class QShortcut;
class QStackedWidget;
class guiWorkThread3;
class lineEdit;
class razive;
class schematic;
class textDisplay;
class textFileDock;

// The main window of the text editor: a stack of documents, one of them shown. Its document operations may be called
// from any thread; they return when the GUI thread has done them.
class textEdit : public mainWindow {
    Q_OBJECT

 public:
    explicit textEdit(razive* owner = nullptr);
    ~textEdit() override;

    void setTitle(QString title);
    void setFileName(QString name);
    void setFileTitle(QString title);
    QString getFileName();
    QString getFileTitle();
    int countFiles();
    void needMaskwerk(bool create = false);  // brings up the layout window that goes with the editor
    void needWirewerk(bool create = false);
    void setDefaultGui();
    void menuAdd(QString name, QString entries);
    void save();
    void saveAs();
    void spezialToolbar(int id) override;
    QObject* getReceiver(QString name) override;

    textFileDock* fileDock = nullptr;
    guiWorkThread3* workThread = nullptr;
    QWaitCondition requestWait;
    QMutex requestMutex;
    razive* raziveWindow = nullptr;  // both may outlive their windows: ask project before each use
    schematic* schematicWindow = nullptr;
    lineEdit* searchEdit = nullptr;
    lineEdit* replaceEdit = nullptr;
    QToolBar* searchBar = nullptr;
    QShortcut* execShortcut = nullptr;
    textDisplay* drawing = nullptr;  // the document shown
    QStackedWidget* documents = nullptr;

 signals:
    void lastFilesAdd(QString file);
    void closed();
    void updateRequest();
    void askNewFile();
    void askSetFile(int i);
    void askCloseFile();
    void askSetTitle(QString title);
    void askSetText(QString text);
    void askSetLexer(QString name);
    void doAddToolBar(QString name, QString buttons);

 private slots:
    void doNewFile();
    void doSetFile(int i);
    void doCloseFile();
    void doSetTitle(QString title);
    void doSetText(QString text);
    void doSetLexer(QString name);
    void chooseGui();
    void saveGui();
    void saveAsGui();
    void newDoc();
    void closeDesignGui();
    void saveAllGui();

 public slots:
    void open(QString file);
    void executeGui();
    void setFile(int i);
    void newFile();
    void closeFile();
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
};
