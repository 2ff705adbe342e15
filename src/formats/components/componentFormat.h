#pragma once

#include <QStringList>

#include <memory>

class component;

// One row for each kind of file from which the component editor takes components of other programs.
struct componentFormat {
    const char* kind;  // as the file dialog calls it
    QStringList (*names)(const QByteArray& content, const QString& file);
    // A component of nobody's. The file counts for rules that name it, and for files that hold one component only.
    std::unique_ptr<component> (*read)(const QByteArray& content, const QString& name, const QString& file);

    static const componentFormat* find(const QString& kind);  // null for none
};

QStringList eagleNames(const QByteArray& content, const QString& file);
std::unique_ptr<component> eagleComponent(const QByteArray& content, const QString& name, const QString& file);
QStringList ltspiceNames(const QByteArray& content, const QString& file);
std::unique_ptr<component> ltspiceComponent(const QByteArray& content, const QString& name, const QString& file);
QStringList qucsNames(const QByteArray& content, const QString& file);
std::unique_ptr<component> qucsComponent(const QByteArray& content, const QString& name, const QString& file);
