#pragma once

#include <QString>
#include <QVariantMap>

#include <map>

class layer;

// What the layers of files are called, how they are painted, and their numbers in masks. Most formats have no place for
// all of that, so the program remembers it for the files that it has saved: opened again, they are as they were, unless
// somebody else has written them since. So are their copies, where these have the time of the file.
namespace namesOfFiles {

void remember(const QString& file, const std::map<int, layer>& layers);  // as far as they are marked
void change(const QString& file, int n, const layer& l);                 // since then
std::map<int, layer> of(const QString& file);

// For the settings.
QVariantMap stored();
void load(const QVariantMap& stored);

}  // namespace namesOfFiles
