#include "drawing/drawingField.h"
#include "macro/classes.h"
#include "macro/interpreter.h"
#include "macro/macro.h"

#include <utility>

using enum tokenKind;

// Member access: razive->drawing->currentCell->cellName.length(). One loop follows the whole chain; what the members
// are and do stands in the tables of their classes.

// A value's members stand behind ".", those of a pointer's object behind "->". A variable of a component is a pointer
// without looking like one: there, both will do.
bool interpreter::memberFollows(const variant& object) {
    if (!object.type().hasMembers()) return false;
    return (object.isPointer() && peek(macroText::arrow)) ||
           ((!object.isPointer() || object.is<component>()) && peek(dot));
}

// Takes what separates an object or a class from its member.
bool interpreter::separated(const macroClass* statics, const variant& object) {
    if (!statics) return memberFollows(object) && (next(), true);
    if (nextIs(macroText::member)) return true;
    if (!statics->find(QString())) throw statics->about.withoutColons;
    // A class that can be called itself, such as debug, takes any separator.
    return peek(parenOpen) || nextIs(dot) || nextIs(macroText::arrow);
}

void* interpreter::selfOf(const variant& object) {
    const auto choose = object.type().about.object;
    void* self = choose ? choose(run, object) : object.data();
    if (!self) throw failure::nullPointer;
    return self;
}

// The forms of the member that is read next, and the object that it works on.
const QList<macroMember>& interpreter::readMember(const macroClass& cls, bool isStatic, const variant& object,
                                                  void** self) {
    const bool callsClass = isStatic && peek(parenOpen);
    const token t = callsClass ? text.at(at) : next();
    const bool named = callsClass || t.kind == name;
    const QList<macroMember>* forms = named ? cls.find(callsClass ? QString() : text.wordText(t.index)) : nullptr;
    const bool needsObject = !forms || !forms->first().isStatic;
    if (isStatic && needsObject && !cls.isStatic())
        fail(macro::tr("Class element has no static member ") + text.shown(t));
    if (!isStatic && needsObject) {
        if (cls.about.inDesign) run.usesParts = true;
        *self = selfOf(object);
        if (!cls.about.object && object.isPointer()) run.expectChanges();  // windows and rule checks say so
    }
    if (forms) {
        run.checkAllowed(cls.about.name, *forms);
        return *forms;
    }
    if (cls.about.isRecord) throw named ? failure::unknownMember : failure::memberExpected;
    if (!named && cls.about.notAName) fail(macro::tr(cls.about.notAName) + text.shown(t));
    const char* title = cls.about.title ? cls.about.title : cls.about.name;
    fail(macro::tr(("Class " + QByteArray(title) + " has no member ").constData()) + text.shown(t));
}

variant interpreter::access(variant object, const macroClass* statics, bool isStatement) {
    bool assignable = isStatement;  // an assignment may end the chain,
    bool ends = false;              // or ";" has to
    std::function<void(bool isAssigned)> write;
    while (separated(statics, object)) {
        void* self = nullptr;
        const QList<macroMember>& forms = readMember(statics ? *statics : object.type(), statics, object, &self);
        const macroMember& first = forms.first();
        statics = nullptr;
        if (first.isIndexed) {
            need(bracketOpen, failure::bracketOpenExpected);
            variant index = expression();
            need(bracketClose, failure::bracketCloseExpected);
            object = first.call(run, self, &index, 1);
            if (!peek(dot)) throw failure::dotExpected;
        } else if (first.isField) {
            object = first.call(run, self, nullptr, 0).within(object);
            if (first.write)
                write = [&first, this, self, before = object.getString(), now = object.view()](bool isAssigned) {
                    if (isAssigned || now.getString() != before) first.write(run, self, now.getString());
                };
        } else {
            object = callMember(forms, object, self);
        }
        if (assignable && (first.isConstant || (!first.isField && (!first.continues || peek(semicolon))))) {
            assignable = false;
            ends = true;
        }
    }
    if (assignable) assignTo(&object);
    if (write) write(assignable);
    if (ends) need(semicolon, failure::semicolonExpected);
    // What refers to a field becomes a value of its own.
    return std::as_const(object);
}

variant interpreter::callMember(const QList<macroMember>& forms, const variant& object, void* self) {
    qsizetype most = 0;
    for (const macroMember& form : forms) most = std::max(most, form.anyArguments ? 1000 : form.parameters.size());
    auto takes = [&](qsizetype count) {
        return std::any_of(forms.begin(), forms.end(), [&](const macroMember& form) { return form.takes(int(count)); });
    };
    auto byReference = [&](qsizetype i) {
        return std::any_of(forms.begin(), forms.end(), [&](const macroMember& form) {
            return i < form.parameters.size() && form.parameters[i].byReference;
        });
    };

    QVarLengthArray<variant, 6> arguments;
    need(parenOpen, failure::parenOpenExpected);
    while (!(takes(arguments.size()) && nextIs(parenClose))) {
        if (arguments.size() == most) throw failure::parenCloseExpected;
        if (!arguments.isEmpty()) need(comma, failure::commaExpected);
        arguments.append(expression(byReference(arguments.size())));
    }
    const int count = int(arguments.size());
    const macroMember& form = chooseForm(forms, arguments);
    while (arguments.size() < form.parameters.size()) arguments.append(form.missing);
    if (self) self = selfOf(object);  // what the arguments have called may have deleted it
    return form.call(run, self, arguments.data(), count);
}

// The first form that the arguments fit; the last one tells what is wrong with them.
const macroMember& interpreter::chooseForm(const QList<macroMember>& forms,
                                           const QVarLengthArray<variant, 6>& arguments) const {
    const macroMember* last = nullptr;
    for (const macroMember& form : forms) {
        if (!form.takes(int(arguments.size()))) continue;
        last = &form;
        bool fits = true;
        for (qsizetype i = 0; i < arguments.size() && !form.anyArguments; i++)
            fits = fits && form.parameters[i].fits(arguments[i]);
        if (fits) break;
    }
    return *last;
}
