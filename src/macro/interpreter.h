#pragma once

#include "macro/builtIn.h"
#include "macro/macroText.h"
#include "setup/errorreport.h"

#include <QVarLengthArray>

#include <deque>
#include <optional>
#include <vector>

class errorreport;

// Runs the text of a macro, token by token: nothing is translated ahead, and what runs again is read again. Statements,
// expressions, declarations and member accesses have a file each. Every failure leaves through an exception and ends
// the run.
class interpreter {
 public:
    interpreter(macro& run, macroText& text, errorreport* report);
    ~interpreter() { current = outer; }
    interpreter(const interpreter&) = delete;
    interpreter& operator=(const interpreter&) = delete;

    // Owns the cell of a variable, which is in no design.
    static std::shared_ptr<void> ownCell(cell* c);

    // What main returns; nothing when there is no main. The arguments are what would stand between its parentheses.
    std::optional<int> runMain(const QString& arguments);
    void runStatement();
    variant evaluate() { return expression(); }

    // What was read last, for messages.
    QString place() const { return text.place(last); }
    // Where the statement that has failed goes on behind its end, which has no ";": there a name follows a value. Empty
    // when it doesn't.
    QString placeWithoutEnd() const;
    void tell(const QString& message, severity::level rang = severity::error);
    void tellNoNumber(const QString& text);          // that counts as 0, once for each row
    [[noreturn]] void fail(const QString& message);  // with a message of its own

 private:
    // A name that the macro has declared.
    struct entry {
        int name;
        variant value;
        int parameters = 0;  // of a function: token numbers behind its "(" and its "{"
        int body = 0;
        bool isFunction = false;
    };
    const builtIn& builtInOf(int name);

    // How a statement ended.
    enum class flow { next, broken, returned };

    // --- tokens; the position is the number of the next one
    const token& next() {
        last = at;
        return text.at(at++);
    }
    bool nextIs(tokenKind kind);  // takes the token when it is of the kind
    bool nextIs(macroText::word operation);
    bool peek(tokenKind kind);
    bool peek(macroText::word operation);
    void need(tokenKind kind, failure f) {
        if (next().kind != kind) throw f;
    }
    void skipStatement();
    bool elseFollows();
    void skipTo(tokenKind open, tokenKind close);  // behind the closing one; the opening one has been read

    // --- names
    entry* find(int name);
    entry* add(int name, variant value);
    void trim(std::size_t count) {
        while (entries.size() > count) entries.pop_back();
    }

    // --- statements
    flow block(variant* result);  // up to the closing brace, which is taken
    flow statement(variant* result);
    flow statementOf(int word, variant* result);
    flow runFrom(int position, variant* result);
    flow forLoop(variant* result);
    flow whileLoop(variant* result);
    flow doLoop(variant* result);
    flow ifStatement(variant* result);
    flow switchStatement(variant* result);
    void nameStatement(int name, bool dereferenced);
    void builtInStatement(const builtIn& b, bool dereferenced);
    variant condition();

    // --- declarations
    int findMain();
    void declare(const macroClass& type, bool parameter);
    void declareFunction(int name, const macroClass& type, bool pointer);
    variant call(const entry& function);

    // --- expressions
    struct unit;
    using units = QVarLengthArray<unit, 6>;
    variant expression(bool byReference = false);
    void readUnit(const token& t, bool afterOperator, units* read);
    void readName(int name, units* read);
    void solveGroups(units* read);
    struct binaryRule;
    static const binaryRule binaryRules[];
    using cutList = QVarLengthArray<unit*, 6>;
    variant solve(unit* from, unit* to);
    variant solveRight(const binaryRule& rule, unit* from, unit* to, const cutList& cuts);
    variant solveLeft(const binaryRule& rule, unit* from, unit* to, const cutList& cuts);
    variant solveSum(unit* from, unit* to, const cutList& cuts);
    void assignTo(variant* target);

    // --- members
    variant access(variant object, const macroClass* statics, bool isStatement);
    bool memberFollows(const variant& object);
    bool separated(const macroClass* statics, const variant& object);
    void* selfOf(const variant& object);  // which object its members work on
    const QList<macroMember>& readMember(const macroClass& cls, bool isStatic, const variant& object, void** self);
    variant callMember(const QList<macroMember>& forms, const variant& object, void* self);
    const macroMember& chooseForm(const QList<macroMember>& forms, const QVarLengthArray<variant, 6>& arguments) const;

    void checkStack() const;

    static inline constinit thread_local interpreter* current = nullptr;  // the innermost run of the thread
    interpreter* outer = std::exchange(current, this);
    macro& run;
    macroText& text;
    errorreport* report;
    int at = 0;
    int last = 0;
    int begin = 0;              // of the statement that runs
    QSet<QString> lacksNumber;  // rows that were told
    std::deque<entry> entries;  // globals first, then what the running calls have declared; they keep their places
    std::size_t globals = 0;
    std::size_t scope = 0;                         // where the entries of the running function begin
    std::vector<std::optional<builtIn>> builtIns;  // by word
    const char* stackEnd;                          // calls don't go below it
};
