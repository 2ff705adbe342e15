#pragma once

#include "database/componentParameter.h"
#include "ui_editComponentDialog.h"

#include <QDialog>
#include <QMap>
#include <QPoint>

#include <memory>
#include <span>

class component;
class schematicDesign;
class symbol;

// Edits one component of a library, a page for each subject. The pages hold copies: the component and its library
// change with Ok, and only when the library file could be written.
class editComponent_ : public QDialog, private Ui::editComponentDialog {
    Q_OBJECT

 public:
    explicit editComponent_(component* c, schematicDesign* design = nullptr);  // whose sheets can become the symbol

    bool isNewComponent = false;  // nobody has seen it yet: it needs no question when it goes

 signals:
    void newSheet(QString name, QString contents);  // the symbol wants to be drawn

 public slots:
    void accept() override;
    void remove();  // from its library
    void import();  // shows a component of another library, which stays as it is
    void showHelp();
    void displayAll();

 private:
    void connectPages();
    void showComponent(const component& c);
    void setLib();
    bool mayStore(const component& c);
    bool mayReplace();  // what its library has now
    void askForMacros(component* c);
    QString chosenLibrary() const;
    component edited();  // as the pages have it

    std::shared_ptr<const component> own, shown;  // as they began: the component itself, and what came in its place
    QList<size_t> shownStates;  // what its library may have without a change by others; empty when nobody knows

    // --- Parameters ---

    void parameterRead();  // from the form into the current one
    void parameterWrite();
    void keepRenamed(const QString& before, const QString& now);
    void updateParameterList();
    void showParameter(int index);  // after the list has changed
    void parameterClicked(QListWidgetItem* item);
    void parameterTypeChanged();
    void parameterAddClicked();
    void parameterRemoveClicked();
    void parameterMove(int step);

    QList<componentParameter> parameters;
    QMap<QString, QString> renamedParameters;
    int currentParameter = -1;

    // --- Symbol and label ---

    void showSymbols(const component& c);
    void setSymbol();
    void setLabel();
    void updatePreview();
    void symbolCenter();
    void symbolEdit();
    std::shared_ptr<symbol> symbolOfSheet(const QString& name) const;
    double labelKey() const;

    std::shared_ptr<symbol> shownSymbol, importedSymbol;
    QMap<double, QPoint> labelOffsets;

    // --- Layout rules ---

    struct ruleKind;
    static std::span<const ruleKind> ruleKinds();
    const ruleKind* chosenKind() const;
    void showKind(const ruleKind* kind);
    void raziveUpdate();    // writes the rules from the fields
    void raziveOptimize();  // reads simple rules into the fields
    void fillDefaults(const ruleKind& kind);
    void setRazivePins(const QStringList& words);
    void setRaziveFile();

    QString rulesFolder;  // that their files count from: of the library that they came with

    // --- Netlist texts and extraction ---

    void setNetlistModel();  // refills the list of formats
    void setNetlistModel(const QString& format);
    void storeNetListModel();
    void addNetlistModel();
    void showExtraction(const component& c);
    void extractionChanged();
    void extractionEnabled();

    QStringList writtenFormats() const;  // by the user, where others come from a sheet

    QMap<QString, QString> netlists, models;
    QString currentFormat;

    component* editedComponent;  // never null, not owned
    schematicDesign* design;
    bool filling = false;  // the pages are being filled: nothing may be written back
};
