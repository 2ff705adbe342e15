#pragma once

#include <QObject>

#include <memory>

class Translator;
class mainWindow;
class translationDock;
struct ConversionData;

// Lets a user improve the translation of the program inside the program: a dock with four steps. One per window, which
// owns it.
class translationModule : public QObject {
    Q_OBJECT

 public:
    explicit translationModule(mainWindow* window);
    ~translationModule() override;

    void initDock();  // places the dock in the window, unless there is nothing to translate into
    void setTranslator(QString fileName);
    QString findTsFile() const;  // the catalogue to begin with; empty when there is none
    bool prepare();              // the files of a run, with the texts that are new since the last one

    mainWindow* window;
    translationDock* dock;
    QString idsFile, sourceTsFile, workTsFile, workQmFile;  // empty until a run has started
    int currentItem = -1;                                   // counted from 1
    std::unique_ptr<ConversionData> conversionData;
    std::unique_ptr<Translator> translator;

 public slots:
    void start();
    void complete();
    void setItem(int i);
    void storeChanges();

 private:
    void complain(const QString& text);
};
