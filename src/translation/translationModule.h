#pragma once

#include <QObject>

class ConversionData;
class Translator;
class mainWindow;
class translationDock;

// Lets a user improve the translation of the program inside the program: a dock with four steps. One per window, which
// owns it.
class translationModule : public QObject {
    Q_OBJECT

 public:
    explicit translationModule(mainWindow* window);
    ~translationModule() override;

    void initDock();  // places the dock in the window, unless there is nothing to translate into
    void setTranslator(QString fileName);

    mainWindow* window;
    translationDock* dock = nullptr;
    QString idsFile, sourceTsFile, workTsFile, workQmFile;  // empty until a run has started
    int currentItem = -1;                                   // counted from 1
    ConversionData* conversionData = nullptr;
    Translator* translator = nullptr;

 public slots:
    void start();
    void complete();
    void setItem(int i);
    void storeChanges();
};
