/*
 * Declares one specialization of classOf for each type that the macro language deals with, from
 * plain values such as int and QString to the modules and cells of the program. Each returns a
 * reference to a macroClass, the table that describes the type, and the type itself serves as the
 * key. Code that looks up a table needs nothing but this header, while the table stays in a source
 * file. A specialization has to be declared before its first use in a source file; otherwise the
 * compiler may instantiate the general template there, and need not report it.
 */
#pragma once

#include "macro/macroClass.h"

// Names are enough here: classOf takes no argument of the type and returns a macroClass, so an
// incomplete type will do as template argument. The headers of the classes are included where a
// table takes the addresses of their methods.
class QPoint;
class QRect;
class backgroundModule;
class barcodeModule;
class booleanHandler;
class cell;
class cellList;
class component;
class components;
class drawingField;
class drc;
class element;
class elementList;
class extractionModule;
class file;
class layer;
class layerTranslator;
class layers;
class netList;
class netListDevice;
class netListModule;
class pointArray;
class project;
class razive;
class sElement;
class sElementList;
class setup;
class sheet;
class schematic;
class schematicDisplay;
class sheetList;
class strans;
class textDisplay;
class textEdit;
class view3dModule;

// Classes without objects in the program.
struct debugReport;
// Such a struct only has to be a type of its own, so that classOf can tell its table from the
// others.
struct mathFunctions;
struct processFunctions;
struct standardFunctions;

// The classes of the macro language. A new one is a table in classes/, a line here and, when macros may name it, a row
// in names.cpp.
template <>
const macroClass& classOf<void>();
template <>
const macroClass& classOf<bool>();
template <>
const macroClass& classOf<int>();
template <>
const macroClass& classOf<short>();  // only fields of the program
template <>
const macroClass& classOf<double>();
template <>
const macroClass& classOf<QString>();
// Lists of different element types are unrelated types to C++, so each needs its own line; a table
// for QList<int> doesn't serve QList<double>.
template <>
const macroClass& classOf<QList<QString>>();
template <>
const macroClass& classOf<QList<int>>();
template <>
const macroClass& classOf<QList<double>>();
template <>
const macroClass& classOf<QPoint>();
template <>
const macroClass& classOf<QRect>();
template <>
const macroClass& classOf<backgroundModule>();
template <>
const macroClass& classOf<barcodeModule>();
template <>
const macroClass& classOf<drc>();
template <>
const macroClass& classOf<booleanHandler>();
template <>
const macroClass& classOf<cell>();
template <>
const macroClass& classOf<cellList>();
template <>
const macroClass& classOf<component>();
template <>
const macroClass& classOf<components>();
template <>
const macroClass& classOf<debugReport>();
template <>
const macroClass& classOf<drawingField>();
template <>
const macroClass& classOf<element>();
template <>
const macroClass& classOf<elementList>();
template <>
const macroClass& classOf<extractionModule>();
template <>
const macroClass& classOf<file>();
template <>
const macroClass& classOf<layer>();
template <>
const macroClass& classOf<layerTranslator>();
template <>
const macroClass& classOf<layers>();
template <>
const macroClass& classOf<mathFunctions>();
template <>
const macroClass& classOf<pointArray>();
template <>
const macroClass& classOf<processFunctions>();
template <>
const macroClass& classOf<razive>();
template <>
const macroClass& classOf<sElement>();
template <>
const macroClass& classOf<sElementList>();
template <>
const macroClass& classOf<schematic>();
template <>
const macroClass& classOf<schematicDisplay>();
template <>
const macroClass& classOf<setup>();
template <>
const macroClass& classOf<sheet>();
template <>
const macroClass& classOf<sheetList>();
template <>
const macroClass& classOf<standardFunctions>();
template <>
const macroClass& classOf<strans>();
template <>
const macroClass& classOf<project>();
template <>
const macroClass& classOf<textDisplay>();
template <>
const macroClass& classOf<textEdit>();
template <>
const macroClass& classOf<netList>();
template <>
const macroClass& classOf<netListDevice>();
template <>
const macroClass& classOf<netListModule>();
template <>
const macroClass& classOf<view3dModule>();
