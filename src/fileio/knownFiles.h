#pragma once

#include <QDateTime>
#include <QHash>
#include <QString>

#include <atomic>
#include <memory>
#include <mutex>

// Tells apart the designs that a window has one after the other. A file that one was read from or saved to brings back
// the same one. What a window has for it, such as a loaded netlist, counts while it is there, and again when it comes
// back.
struct designMark {
    std::atomic<bool> isOpen = true, hasFile = false;
};

// The files that a design has read or saved, as they were then, and its own one. Any thread may ask.
class knownFiles {
 public:
    // What has a name of its own may lie somewhere else the next time.
    void remember(const QString& file, const QString& name = {});
    void add(const QString& file, const QString& name = {});                     // unless it is there, as it was before
    bool changedElsewhere(const QString& file, const QString& name = {}) const;  // somebody else has written it since

    // The same for what the cell of a view held then, as a number of its own.
    void rememberContent(const QString& view, std::size_t content);
    bool hasContent(const QString& view, std::size_t content) const;

    // What was opened last, or the name that the design got since.
    QString own() const;
    void setOwn(const QString& file);

    // Macros and scripts may name a design before they open it: until something is saved there, the file is also that
    // of the next one.
    void nameAhead(const QString& file);
    bool wasNamedAhead(const QString& file) const;  // the present one

    // The design that has these files now.
    std::shared_ptr<const designMark> design() const;
    void open(const QString& file);   // the one of this file takes the place of the last one; without a file, a new one
    void saved(const QString& file);  // the present one
    bool isOfDesign(const QString& file) const;

 private:
    using state = std::pair<QDateTime, qint64>;  // when it was written, and its size
    static state stateOf(const QString& file);

    QHash<QString, state> files;
    QHash<QString, std::size_t> contents;
    QString ownFile, named, next;
    QHash<QString, std::shared_ptr<designMark>> designs;  // by their files
    std::shared_ptr<designMark> current = std::make_shared<designMark>();
    mutable std::mutex turn;
};
