#pragma once

#include <QHash>
#include <QString>

#include <optional>
#include <vector>

struct spiceStatement {
    QString line;     // as one line, without comments
    QString written;  // in the lines of the file: some models need them
};

bool isCondition(const QString& line);  // ".if" to ".endif"

// Of the statements from an ".if" to its ".endif" those that count. Conditions compare numbers or the values of
// parameters; nothing when only a simulator can tell.
std::optional<std::vector<spiceStatement>> countingStatements(const std::vector<spiceStatement>& block,
                                                              const QHash<QString, QString>& values);
