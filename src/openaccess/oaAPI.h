#pragma once

#include <QList>
#include <QString>
#include <QStringList>

class QObject;
class QPluginLoader;
class component;
class drawingField;
class errorreport;
class layoutDesign;
class netListDevice;
class oaPlugInCore;
class oaPlugInHelper;
class propertyItem;
class razive;
class schematicDisplay;

// Everything that the program asks of the OpenAccess plug-in. The plug-in is loaded at the first request that needs it;
// without it, questions get empty answers and commands say why.
class oaAPI {
 public:
    static bool available();
    static bool isLoaded();  // never loads
    static bool openAccess();
    static void about();
    static void showNoOa(drawingField* drawing);
    static void showNoOa(schematicDisplay* display);

    static QString getPluginFilename();
    static void setPluginFilename(QString file);
    static void setKnownPlugins(QStringList files);
    static QString searchPlugIn();

    // --- libraries, cells and views
    static QStringList getLibs();
    static QString getLib();  // asks the user
    static bool getView(QString* library, QString* cell, QString* view);
    static QStringList getCellNames(QString library);
    static QStringList getViewNames(QString library, QString cell);
    static QString getViewType(QString library, QString cell, QString view);
    static QStringList getComponents(QString library);
    static QString getLibName(QString path);
    static QString getLibPath(QString library);
    static bool isLib(QString library);
    static bool isLib(QString library, QString path);
    static bool isOaLibrary(QString path);
    static void registerLibrary();
    static void registerLibrary(QString directory);
    static void showCellInfo(QList<propertyItem>* properties);

    // --- layouts
    static void raziveLoad(QString library, QString cell, QString view, layoutDesign* drawing);
    static void raziveLoad(QString file, layoutDesign* drawing);
    static void raziveImport(QString file, drawingField* drawing);
    static void raziveUpdate(QString file, drawingField* drawing);
    static void raziveSaveCurrentCell(QString file, drawingField* drawing);
    static void writeRaziveData(QString library, QString cell, QString text);
    static void removeRaziveData(QString library, QString cell);

    // --- schematics, components and netlists
    static void schematicLoad(QString library, QString cell, QString view, schematicDisplay* display);
    static void schematicLoad(schematicDisplay* display, QString file);
    static void schematicSave(schematicDisplay* display, QString file);
    static component* loadComponent(QString name, QString library);
    static void writeSymbol(component* c);
    static void netlistLoad(QString file, razive* window);
    // Brings a device's cell into the design and names it in the device. Negative: done; else what a rule answers.
    static int loadLibraryCell(netListDevice* device, QString directory, QString library, QString cell, QString view,
                               drawingField* drawing, errorreport* report);
    static void netlistLoad(razive* window);

    // --- layers
    static void loadLayerMap(QString file);
    static void importLayer(QString file, razive* window);

    static oaPlugInCore* plugIn;
    static QPluginLoader* plugInLoader;
    static oaPlugInHelper* helper;
    static QObject* helperObject;
    static bool loaded;
    static bool loadTry;
    static QString loadError;
    static QString plugInFile;
    static QStringList knownPlugins;
    static int tclStatus;

 private:
    static void load();
};
