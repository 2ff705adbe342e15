#pragma once

#include "database/workContext.h"

#include <QHash>
#include <QMap>
#include <QStringList>

#include <optional>
#include <utility>

// While it lives, this thread reads, writes or binds the devices of a file: names of libraries mean those that lie
// beside it first. Nothing lies beside a design without a file, or one in OpenAccess.
class designFolder {
 public:
    explicit designFolder(const QString& file);
    ~designFolder() { workContext::own.folder = before; }
    designFolder(const designFolder&) = delete;
    designFolder& operator=(const designFolder&) = delete;

    static designFolder* current() { return workContext::own.folder; }

    const QString& folder() const { return path; }  // empty where nothing lies beside
    bool holds(const QString& library);
    const QStringList& libraries();  // the files that lie there

    QMap<QString, QString> passedOver;  // those that don't count, to the open ones that have their names
    QMap<QString, QString> namesakes;   // the same elsewhere, for those that have another component of the same name

 private:
    QString path;
    QHash<QString, bool> held;
    std::optional<QStringList> files;
    designFolder* const before = std::exchange(workContext::own.folder, this);
};
