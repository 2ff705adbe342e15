#pragma once

#include "macro/macroOrigin.h"

#include <QElapsedTimer>
#include <QHash>
#include <QObject>
#include <QString>

#include <atomic>
#include <functional>
#include <memory>
#include <optional>
#include <vector>

class QFileInfo;
class cell;
class componentPlacement;
class drawingField;
class element;
class errorreport;
class interpreter;
class macroText;
class netListDevice;
class razive;
class schematic;
class textEdit;
struct macroMember;
struct mutexHandler;

// One run of the macro language: made for the run, used on one thread, thrown away. The windows that the macro may
// address are set before it runs. A run that manages its locks takes the change lock of a design when it first touches
// it and keeps it to the end; any other run relies on its caller's locks.
class macro : public QObject {
    Q_OBJECT

 public:
    explicit macro(bool* abortFlag);  // polled before every statement; may be null
    macro(razive* window, bool* abortFlag);
    ~macro() override;

    // Whether a file is a macro, by its first line, and the name, help text and short key from the lines behind it.
    // What the file lacks keeps its value; shortcut may be null.
    static bool isMacro(QString* file, QString* name, QString* help, QString* shortcut);
    // Runs a file for the user: the report names the macro and tells when main returns an error.
    int executeFile(QString file, errorreport* report, const QString& parameter = QString());
    static void executeCallback(QString callback, componentPlacement* placement, errorreport* report = nullptr);
    // A component takes the file along from the folder of its library into that of another one.
    static void moveCallback(const QString& callback, const QString& from, const QString& to);
    // What the value of a component's parameter comes to, for a placed one or none; nothing when it is no expression.
    std::optional<QString> evaluate(const QString& expression, const componentPlacement* component);

    void manageMutexes(razive* callers = nullptr);  // whose design the caller has locked
    void setMutexes(mutexHandler* record);
    void lockRazive(razive* window = nullptr);               // the run's own when none is given
    void lockRules(razive* window = nullptr);                // for rule checks and saves, which tell what they change
    void lockSchematic(schematic* window = nullptr);         // the run's own, as above
    std::shared_ptr<void> readSchematic(schematic* window);  // as long as the result lives
    void lockNet(razive* window = nullptr);                  // its netlists, and its design before them
    void releaseAllMutex();
    void relockMutex();

    razive* raziveWindow = nullptr;
    schematic* schematicWindow = nullptr;
    textEdit* textEditWindow = nullptr;
    netListDevice* device = nullptr;
    componentPlacement* placement = nullptr;
    const macroOrigin origin = worksFor::origin();  // never more than whatever has led to this run
    QString toolResult;                             // output of the external tool that this run answers
    bool* abortFlag;
    bool engineeringNumbers = false;
    mutexHandler* mutexes = nullptr;  // null: the caller holds the locks
    bool ownsMutexes = false;
    bool onlyValues = false;  // an expression: reaches its component, and changes nothing
    bool usesParts = false;   // a member of a cell or an element has run

    // --- for the members that macros call
    interpreter* running = nullptr;
    bool aborted();                                     // asked before every statement
    static inline qint64 patience = 10000;              // ms until it asks the user whether to go on
    static inline std::atomic<bool> endsInGui = false;  // those that let no window answer, since the terminal said so
    void checkAllowed(const char* className, const QList<macroMember>& forms) const;
    [[noreturn]] void refuse(const QString& what) const;  // ends a received macro
    QString folder() const;                               // from which its file names count: its own, until
    void setFolder(const QString& name);                  // it chooses another one
    QString fileNamed(const QString& name);               // a received macro has only those that came with it,
    QString libraryNamed(const QString& name) const;      // which may go by its name alone
    bool mayName(QString& file) const;                    // and names a design after itself, or after what it has read
    void use(razive* window);                             // as the run's own window
    razive* bind(razive* window);                         // it stays open as long as this object; returns it
    void chooseLayer(drawingField* design, int layer);    // the user has his back when the run ends early
    QList<drawingField*> designs() const;                 // that the macro may hold pointers into
    void expectChanges() const;                           // in those that it has locked
    const QList<razive*>& boundWindows() const { return windows; }
    cell* keepCopy(cell* original);  // owns the copy, which is in no design
    element* keepAside(element* e);  // owns it, likewise
    // Owns a cell that is in no design. It loses its references with the cells that they place.
    std::shared_ptr<cell> beside(cell* c) const;
    std::vector<std::shared_ptr<cell>> copies;

 public slots:
    void load(QString* filename);
    void setRazive(razive* window);
    void setSchematic(schematic* window);
    void setNotewerk(textEdit* window);
    int execute(errorreport* error, QString parameter = QString());  // what main returns; 1 when the run failed
    int execute();
    bool executeSingle(QString line, errorreport* error);  // false: an error has stopped it
    void define(QString s1, QString s2);                   // for what belongs to the user; other values run nothing:
    void defineValue(const QString& name, const QString& value);

 private:
    static QString refusal(const QString& what);
    int runMain(errorreport* error, const QString& parameter);
    void end();
    void endMutexes();
    using lockCall = std::function<bool(const std::function<bool()>& givenUp)>;
    void takeInTurn(const lockCall& lock, const std::function<void()>& unlock);

    std::unique_ptr<macroText> text;
    std::shared_ptr<cell> aside;
    QString whole(const QString& name) const;
    QString ownFolder;                              // empty for a typed line, which has the program's
    static QString placeOf(const QFileInfo& file);  // whatever links lead there
    QStringList filesRead;                          // the places of its own and of those that a received macro has read
    QElapsedTimer sinceQuestion;  // whether to go on; runs only where the user can't press a button meanwhile
    QList<razive*> windows;       // that this run keeps open
    QHash<drawingField*, int> layersBefore;
};
