#pragma once

#include "boolmw/operation.h"
#include "geometry/pointArray.h"
#include "geometry/strans.h"

#include <QList>
#include <QObject>
#include <QRect>
#include <QString>

#include <functional>
#include <list>
#include <memory>
#include <mutex>
#include <optional>
#include <vector>

class boolEngine2;
class booleanThreadManager;
class cell;
class layoutDesign;
class element;
class razive;
struct groupCommand;
struct workOperation;

// Boolean operations for commands, macros, scripts and other tools: hand shapes to the groups A and B, run one
// operation, take the results. With the cache on, shapes are kept as copies until an operation runs, so that a command
// can delete its sources.
class booleanHandler : public QObject {
    Q_OBJECT

 public:
    booleanHandler();
    explicit booleanHandler(layoutDesign* d);
    booleanHandler(layoutDesign* d, razive* w);
    ~booleanHandler() override;
    void enableCache();

    // --- shapes for the groups
    void setA(pointArray* points);
    void setA(QRect r);
    void setA(element* e);
    void setB(pointArray* points);
    void setB(QRect r);
    void setB(element* e);
    void setElement(element* e, GroupType group);
    void addA(pointArray points);
    void addB(pointArray points);
    void addPointArray(GroupType group, pointArray* points);
    void addLayerA(int layer);
    void addLayerB(int layer);
    bool add(GroupType group, strans trans, cell* c, int layer);  // false: aborted, or no memory; nothing has changed
    void addRegion(int layer, QPoint p1, QPoint p2, bool toA, cell* c);

    // --- operations whose results stay in the engine
    void performAPlusB();
    void performAMinusB();
    void performBMinusA();
    void performAMultiB();
    void performAEorB();
    bool failed() const;  // whether the last operation broke off; its missing results mean nothing then

    // --- operations that return their results
    QList<pointArray> getAPlusB();
    QList<pointArray> getAMinusB();
    QList<pointArray> getBMinusA();
    QList<pointArray> getAMultiB();
    QList<pointArray> getAExorB();

    // --- results
    pointArray getPointArray(bool* found);
    pointArray getResultingPolygon();  // the next one, empty when none is left
    QList<pointArray> resultingPointArrays();
    void result();  // adds all to the current cell
    void setResultToA();
    void setResultToB();
    void clean();         // empties the groups, and what is left of the results
    void forgetGroups();  // the same, also in a recording

    // --- commands on the selection and the current cell
    void setA();
    void setB();
    void aPlusB();
    void aMinusB();
    void bMinusA();
    void aMultiB();
    void aExorB();
    void aPlusBDel();
    void aMinusBDel();
    void bMinusADel();
    void aMinusBDelA();
    void bMinusADelB();
    void aMultiBDel();
    void aExorBDel();
    void mergeSelect(int layer);
    void boolOnLayer(int layerA, int layerB, int resultLayer, QString operation, int nx = 0, int ny = 0,
                     int mergeMode = 0);
    // Any other name than those of the operations gives A+B. Scripts and macros tell this then; empty for an operation.
    static QString warningAbout(const QString& operation);
    layoutDesign* design() const { return drawing; }
    void setCache(bool delA, bool delB);  // the engine gets the groups; what those were taken from goes

    virtual void debug(int level);

 public slots:
    void SetState(QString text);
    void setAGui();
    void setBGui();
    void setLayerAGui();
    void setLayerBGui();
    void aPlusBGui();
    void aMinusBGui();
    void bMinusAGui();
    void aMultiBGui();
    void aExorBGui();
    void aPlusBDelGui();
    void aMinusBDelAGui();
    void bMinusADelBGui();
    void aMinusBDelGui();
    void bMinusADelGui();
    void aMultiBDelGui();
    void aExorBDelGui();
    void mergeSelectToActiveLayer();
    void mergeSelectToLayer();

 public:
    bool quiet = false;  // keeps the engine's progress off the status line

    // The commands combine groups with more placed shapes tile by tile.
    std::size_t shapesAtOnce = 4'000'000;

 private:
    using lock = std::lock_guard<std::recursive_mutex>;
    struct operandGroup {
        bool given = false;  // also when nothing that was given has an outline
        std::vector<std::unique_ptr<element>> cache;
        std::vector<std::list<cell>> layers;  // hierarchies of their own, each with the top cell first
    };
    operandGroup& group(GroupType g) { return g == GROUP_A ? groupA : groupB; }

    void setGroup(GroupType g, pointArray* points);
    void setGroup(GroupType g, element* e);
    void takeSelection(GroupType g);
    void takeSelectionGui(GroupType g);
    bool addLayer(GroupType g, int layer);
    void startLayer(GroupType g);
    void handOver(element* e, GroupType g);
    bool handOverLayers();  // false: nothing has changed, and the user has been told
    bool handOverGroups();
    void dropShapes();  // of the groups
    boolEngine2& withLayers();
    std::vector<element*> copiesOf(bool ofA, bool ofB);  // what the groups were taken from
    // By the results in the engine and in a cell, which undo takes back.
    void replaceSources(bool ofA, bool ofB, int layer, cell* results);
    void deleteSources(const std::vector<element*>& copies);

    void perform(BOOL_OP operation);
    QList<pointArray> get(BOOL_OP operation);
    void addResult(const pointArray& ring, int layer);
    void addResults(int layer);
    bool isForTiles();  // the groups hold more than an engine should
    bool combineInTiles(const char* operation, int layer, cell* results);
    void run(booleanThreadManager& tiles, const QString& operation);

    bool hasGroups(int needed);
    void record(const QString& call, std::optional<int> layer = {});     // that is active for it
    void combine(const groupCommand& c, std::optional<int> layer = {});  // without one, for the active layer
    void tellFailure();
    void startInTurn(const workOperation& operation, const std::function<void()>& work);
    void start(const groupCommand& c);
    void startMerge(int layer);

    layoutDesign* drawing = nullptr;
    razive* window = nullptr;
    std::unique_ptr<boolEngine2> engine;
    operandGroup groupA, groupB;
    bool cacheEnabled = false;
    std::recursive_mutex mutex;  // held while an operation runs; the user's clicks do not wait for it
};
