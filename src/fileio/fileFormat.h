#pragma once

#include "fileio/fileOpenType.h"
#include "fileio/fileResult.h"

#include <QString>
#include <QStringList>

#include <span>

class layoutDesign;

// One row for each file format of the layout side: how a file is recognised, what the file dialogs offer, who reads and
// who writes it. Detection, dialogs and dispatch read the table in formats/fileFormat.cpp; a new format is a new row.
struct fileFormat {
    // The first bytes of a file, followed by zeros.
    struct head {
        signed char byte[4096] = {};  // tools write attributes and comments before what tells
        const char* text() const { return reinterpret_cast<const char*>(byte); }
    };

    const char* word;                          // names the format inside the program
    const char* extensions;                    // separated by blanks, "?" stands for one character
    bool (*signature)(const head&) = nullptr;  // recognises a file by its first bytes; null: only the name does
    const char* filter = "";                   // name filter of the file dialogs
    int openPlace = 0, savePlace = 0;          // where the open and the save dialog list the filter; 0: not at all
    const char* suffix = "";                   // completes a name in the save dialog
    const char* typed = nullptr;               // endings that choose it there; null: the suffix, where it has one
    const char* icon = nullptr;                // in the file dialogs
    bool isText = false;                       // the text editor opens it as a design
    bool isMacro = false;                      // which makes the design when it runs
    bool isTechnology = false;                 // its layers are for the files that follow, too
    bool isMask = false;                       // holds all shapes and cells: a bundle is a copy beside it
    // The file can't hold all that a design has, or is none itself: Save asks for another name.
    bool holdsPart = false;

    // Whether the file tells the names, colours and numbers in masks of its layers; null: none does.
    bool (*tellsLayers)(const QString& fileName) = nullptr;
    // Null: not possible.
    fileResult (*load)(QString fileName, layoutDesign* design, fileOpenType type) = nullptr;
    fileResult (*save)(QString fileName, layoutDesign* design) = nullptr;
    // For a format that writes something else than the chosen file: what a save would replace of others, or reach
    // through links.
    QStringList (*foreignFiles)(const QString& fileName, layoutDesign* design) = nullptr;

    bool hasExtension(const QString& extension) const;

    static std::span<const fileFormat> all();            // in the order in which names and first bytes are asked
    static const fileFormat* find(const QString& word);  // null for a word that names no format
    // Of a file to read or to write. Where neither its name nor its first bytes tell (filedialog::getFileType), the
    // name may do so in other letters, as "a.Oas" does. Null: none, or GDSII of an unusual version.
    static const fileFormat* of(const QString& fileName);
    static const fileFormat* named(const QString& extension);  // null when no format has it
    static bool holdsGds(const QString& fileName);             // of any version
    static bool isBundle(const QString& fileName);             // opens no file that isn't called so
};
