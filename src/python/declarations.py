"""Prepares the .sip files for the binding generator.

    declarations.py SOURCE TARGET

What help() shows is what they say: a comment belongs to the declarations below it, up to the next comment or blank
line, and one at the end of a line to that line. Of a heading ("// --- files; False when it failed") what follows the
title counts. Attributes have no help of their own, so their comments stand in that of the class.

An object that a call takes is never None, so that no mistake of a script reaches the program as a null pointer. It may
be where the file says /AllowNone/, and where None is the default. PyQt6's event handlers do hand None on, so each class
of widgets gets all of them anew.

Qt ends the program where a widget is made without the application object or in another thread. Classes of widgets, and
static functions that give a window, raise RuntimeError there.

A mark behind the title of a heading says what the calls below it do to the design, up to the next heading, and one
behind a declaration what that call does: "// --- measures /Reads/", "void selectAll() /NoEdit/;".

    no mark     It edits. Always right, but the call has the design for itself, ends redo and counts as a change.
    /NoEdit/    It has the design for itself and edits nothing: it selects, saves or turns to another cell.
    /Reads/     It changes nothing in the design, not even what is selected. Others read beside it.
    /Looks/     The same for a single part, and is over at once.
    /NoLock/    It uses no cell or element: settings, the view, what a tool holds.

A call also waits for the designs of the cells and elements that it is given, and raises RuntimeError when one of them
has gone meanwhile. All this is for classes that include python/scriptChange.h in their %TypeCode. tests/python/marks.py
tries what the marks say. Code written by hand takes its lock between Py_BEGIN_ALLOW_THREADS and Py_END_ALLOW_THREADS;
without them, "unused variable 'effectOfCall'" ends the build, unless the call is marked /NoLock/.

/InWorker/ is for commands that only start the window's worker: it has ended when the call returns.
/InWindow/ is for what makes widgets or shows a dialog: it runs in the thread of the windows, whichever thread calls.
/AtTable/ is for what reads or sets something in the layer table that the script has at hand.
"""

import importlib.util
import pathlib
import re
import sys

CODE = re.compile(r"%(?!End|Include|Import|Module\b|MappedType)\w+")
CLASS = re.compile(r"class (?P<name>\w+)(?P<widget> : (?:mainWindow|QWidget|QSplashScreen)\b)?")
HANDLER = re.compile(r"    virtual (?:void|bool) (?:\w*Event|event|eventFilter)\([\w *,]+\);", re.MULTILINE)
EFFECTS = "NoLock|Looks|Reads|NoEdit|Edits"
HEADING = re.compile(rf"\s*// --- (?:[^;./]*/(?P<effect>{EFFECTS})/(?=[;.]|$)|[^/]*$)")
EFFECT = re.compile(rf",? ?\b({EFFECTS})\b")
SECTION = re.compile(r"(\w+):$")
COMMENT = re.compile(r"\s*// ?(.*)$")
METHOD = re.compile(
    r"(?P<type>    (?:[\w:<>]+[ *&]+)*)(?P<name>\w+)\((?P<arguments>.*)\)(?P<notes>[^()]*);(?:\s*// (?P<comment>.*))?$"
)
PARTS = "cell* element* elementList* layoutDesign* drawingField* netList*".split()  # scriptCall waits for their designs
ATTRIBUTE = re.compile(r"    (?:[\w:]+[ *]+)+(?P<name>\w+)(?: /.*/)?(?:;| \{)\s*// (?P<comment>.*)$")
ARGUMENT = re.compile(
    r"(?P<type>(?:const |unsigned )?[\w:<>]+[*&]*)(?P<name> \w+)?(?: /(?P<notes>.*)/)?(?P<default> = .*)?$"
)
UNKNOWN = re.compile(r"    (?!.*(?:operator|~))[^/]*\(")


def sentence(text):
    begins = text[:1].upper() if re.match(r"[a-z]+\b[^\"]", text) else text[:1]
    return begins + text[1:] + ("" if text.endswith((".", ":")) else ".") if text else ""


def docstring(text, signature="prepended"):
    return [f'%Docstring(format="deindented", signature="{signature}")', *text.splitlines(), "%End"] if text else []


class Method:
    def __init__(self, match):
        self.type, self.name, self.notes, self.comment = match.group("type", "name", "notes", "comment")
        self.arguments = [ARGUMENT.match(a) for a in re.split(r", (?![^/]*/(?:,|$))", match["arguments"]) if a]

    def declaration(self):
        notes = re.sub(r",? ?(InWindow|InWorker|AtTable)", "", EFFECT.sub("", self.notes)).replace(" //", "")
        return f"{self.type}{self.name}({', '.join(map(self.argument, self.arguments))}){notes};"

    @staticmethod
    def argument(a):
        notes = a["notes"] or ""
        if a["type"].endswith("*") and not a["default"] and not re.search("AllowNone|Out", notes):
            notes = ", ".join(filter(None, ["DisallowNone", notes]))
        return f"{a['type']}{a['name'] or ''}{notes and f' /{notes}/'}{a['default'] or ''}"

    def before(self, is_widget, effect):
        """The effect of a call and the parts that it takes; or the check of what makes a widget or a window."""
        is_constructor = not self.type.replace("explicit", "").strip()
        parts = [f"a{i}" for i, a in enumerate(self.arguments) if a["type"] in PARTS]
        own = EFFECT.findall(self.notes)
        if len(own) > 1 or re.search(rf"/({EFFECTS})/", self.comment or ""):
            sys.exit(f"{self.name}: one mark stands behind the brackets, between slashes and before the semicolon.")
        if (own or parts) and not effect:
            sys.exit(f"{self.name}: calls of this class take no lock. It has to include python/scriptChange.h.")
        effect = own[0] if own else effect
        code = ""
        if is_constructor and is_widget:
            code = "if (!mayMakeWidgets()) return nullptr;"
        elif re.match(r" *static (razive|schematic|textEdit)\*", self.type):
            code = "if (!applicationRuns()) return nullptr;"
        elif effect and not is_constructor:
            unlocked = "[[maybe_unused]] " if effect == "NoLock" else ""
            code = f"{unlocked}constexpr scriptEffect effectOfCall = scriptEffect::{effect[0].lower() + effect[1:]};"
            if parts:
                code += f"\n    const givenPart partsOfCall[] = {{{', '.join(parts)}}};"
        return ["%PreMethodCode", f"    {code}", "%End"] if code else []

    def code(self, owner):
        if "InWorker" in self.notes:
            call = f"inWorker(sipCpp, [&] {{ return inGui([&] {{ return sipCpp->{self.name}(), 0; }}); }})"
            lines = ["Py_BEGIN_ALLOW_THREADS", f"returnWhenRefused({call})", "Py_END_ALLOW_THREADS"]
            return ["%MethodCode", *(f"    {line}" for line in lines), "%End"]
        if "InWindow" in self.notes:
            place = "inWindow(sipCpp, "
        elif "AtTable" in self.notes:
            place = "setAtTable(" if self.type.split()[-1] == "void" else "atTable("
        else:
            return []
        is_plain = re.compile(r"int|double|bool|.*\*|Qt::.*")
        values = ", ".join(f"{'' if is_plain.fullmatch(a['type']) else '*'}a{i}" for i, a in enumerate(self.arguments))
        result = "" if self.type.split()[-1] == "void" else "sipRes = "
        target = f"{owner}::" if "static" in self.type else "atHand(sipCpp)->" if "AtTable" in self.notes else "sipCpp->"
        return ["%MethodCode", f"    {result}{place}[&] {{ return {target}{self.name}({values}); }});", "%End"]


def handlers():
    """The event handlers of widgets, as PyQt6 declares them."""
    [folder] = importlib.util.find_spec("PyQt6").submodule_search_locations
    files = (pathlib.Path(folder, "bindings", name) for name in ("QtCore/qobject.sip", "QtWidgets/qwidget.sip"))
    found = [line.replace(" *", "* ") for file in files for line in HANDLER.findall(file.read_text())]
    return list(dict.fromkeys(Method(METHOD.match(re.sub(r" (?=[,)])", "", line))).declaration() for line in found))


def attributes(lines):
    found = filter(None, map(ATTRIBUTE.match, lines[: lines.index("};")]))
    return "".join(f"\n{a['name']}: {a['comment']}" for a in found)


def prepared(lines):
    comment, section, owner, effect, is_code, goes_on, is_widget = "", "", "", "", False, False, False
    for number, line in enumerate(lines):
        if is_code or CODE.match(line):
            is_code = line != "%End"
            effect = "Edits" if "python/scriptChange.h" in line else effect
            yield line
        elif found := COMMENT.match(line):
            comment = comment + "\n" + found[1] if goes_on else found[1]
            if line.lstrip().startswith("// ---") or re.search(rf"/({EFFECTS})/", line):
                heading = HEADING.match(line)
                if not heading or (heading["effect"] and not effect):  # there, calls take no lock
                    sys.exit(f"{line.strip()}\nA heading may have one mark, right behind its title: /{EFFECTS}/.")
                effect = effect and (heading["effect"] or "Edits")
        elif found := CLASS.match(line):
            owner, is_widget, effect = found["name"], found["widget"], ""
            comment = (comment + "\n" + attributes(lines[number:])).strip()
            yield line
        elif line == "{":
            yield line
            yield from docstring(comment, "discarded")
        elif (found := METHOD.match(line)) and section != "private":
            method = Method(found)
            about = re.sub(r"^--- [^;.\n]*[;.]?\s*", "", comment).replace("\n", " ")
            yield method.declaration() if section != "signals" else line
            if not re.match("__|operator", method.name):
                yield from docstring(" ".join(filter(None, map(sentence, [about, method.comment or ""]))))
            yield from method.before(is_widget, effect) if section != "signals" else []
            yield from method.code(owner)
        elif UNKNOWN.match(line) and section != "private":
            sys.exit(f"{line.strip()}\nThis declaration is laid out as no other one.")
        elif line == "};" and is_widget:
            yield from ["protected:", *handlers(), line]
        else:
            section = found[1] if (found := SECTION.match(line)) else section
            comment = comment if line.startswith("    ") else ""
            yield line
        goes_on = bool(COMMENT.match(line)) and not is_code


def main(source, target):
    for file in source.rglob("*.sip"):
        result = target / file.relative_to(source)
        result.parent.mkdir(parents=True, exist_ok=True)
        try:
            result.write_text("\n".join(prepared(file.read_text().splitlines())) + "\n")
        except SystemExit as mistake:
            sys.exit(f"{file}: {mistake}")


if __name__ == "__main__":
    main(*map(pathlib.Path, sys.argv[1:]))
