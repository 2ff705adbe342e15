#pragma once

#include <QColor>
#include <QString>
#include <QVariantMap>

#include <map>

// What layers are called in files, how they are painted there, and their numbers in masks. Most formats have no place
// for that, so the program remembers it for the files that it has saved: opened again, they are as they were, unless
// somebody else has written them since.
namespace namesOfFiles {

struct look {
    QString name;  // null: the layer has shapes there, but no name
    QColor color;
    int mapToLayer = 0, mapToDatatype = -1;
    bool isShown = true;  // by the user's table; not where another window needs the layer
    QString users = {};   // which shows this instead
};
using looks = std::map<int, look>;  // by the number of the layer

void remember(const QString& file, const looks& all);
looks of(const QString& file);

// For the settings.
QVariantMap stored();
void load(const QVariantMap& stored);

}  // namespace namesOfFiles
