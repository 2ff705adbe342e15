/*
 * Turns a failure code into its English message by using the code as an index into a table. The
 * rows therefore have to stand in the order of the enum, and translating the text is left to the
 * caller.
 */
#include "macro/failure.h"

#include <QtGlobal>

#include <iterator>

// Only marks the literal for Qt's translation tools, under the context "macro"; the table still
// holds the plain English pointer.
#define text(s) QT_TRANSLATE_NOOP("macro", s)

// Row 0 has no message: failureText() gives a null pointer for that code.
static const char* const texts[] = {
    nullptr,
    text("Error."),
    text("Syntax error."),
    text("while expected."),
    text("Unexpected end of file."),
    text("Comment did not end."),
    text("Operator expected."),
    text("Unknown operator."),
    text("Identifier expected."),
    text("( expected."),
    text(") expected."),
    text("[ expected."),
    text("] expected."),
    text(". expected."),
    text("-> expected."),
    text("; expected."),
    text(", expected."),
    text("unknown member."),
    text("member expected"),
    text("Class layers has only static variables."),
    text("Operator not valid for this type."),
    text("Can't convert to required class."),
    text("Can't convert to string."),
    text("Can't convert to int."),
    text("Can't convert to double."),
    text("Can't convert to bool."),
    text("type expected."),
    text("Double pointer are not allowed."),
    text("* operator only work on pointers."),
    text("Can't convert to * int."),
    text("Can't convert to * double."),
    text("Divide by zero"),
    text("Class math has only static functions."),
    text("Class stdlib has only static functions."),
    text("File not found"),
    text("No 'layout' object"),
    text("No 'schematic' object"),
    text("'case' expected."),
    text(": expected."),
    text("{ expected."),
    text("} expected."),
    text("Macro abort."),
    text("NULL pointer"),
    text("out of range"),
    text("Calls or blocks are nested too deep."),
    text("Too many include files."),
    text("A macro that is opened as a layout can not include other files. If you trust this one, run it with \"Execute "
         "Macro\"."),
    text("Out of memory."),
};

// Rows count from 0, so the table is one longer than its last code. This notices a missing row or
// a code added behind outOfMemory, but not two rows that are swapped.
static_assert(std::size(texts) == int(failure::outOfMemory) + 1);

const char* failureText(failure f) { return texts[int(f)]; }
