/*
 * Cuts a library's bytes into component blocks and joins them again with a block taken out or
 * added. open() keeps the parsed object for a path in a cache behind a mutex and gives it out as
 * const, so a change means building new bytes with replaced() and writing them with save(). An
 * open() that then finds another size or time parses the file again. Lines about renamed
 * components lie beside the blocks, and newName() follows them forward through the text.
 */
#include "components/libraryFile.h"

#include "components/components.h"
#include "fileio/fileFailure.h"
#include "fileio/textValues.h"
#include "schematic/sElement.h"
#include "setup/errorreport.h"
#include "setup/openToRead.h"
#include "setup/saveWhole.h"

#include <QDateTime>
#include <QFile>
#include <QFileInfo>
#include <QHash>
#include <QMutex>

#include <algorithm>

static const QByteArray startTag = "<Component", endTag = "</Component>";

std::shared_ptr<const libraryFile> libraryFile::open(const QString& path) {
    struct entry {
        // No file has this size, so a new entry doesn't count as known.
        qint64 size = -1;
        QDateTime time;
        bool settled = false;  // a file that has just been written may change again within one tick of its clock
        std::shared_ptr<const libraryFile> file;
    };
    static QMutex mutex;
    static QHash<QString, entry> known;

    const QFileInfo info(path);
    if (!info.isFile()) return nullptr;
    QMutexLocker guard(&mutex);
    entry& last = known[path];
    const bool isKnown = last.size == info.size() && last.time == info.lastModified();
    // A library that was refused below is remembered too: file is null then, and callers get null
    // without a second report until its size or time changes.
    if (isKnown && last.settled) return last.file;
    QFile file(path);
    if (!openToRead(file)) return nullptr;
    // A file changed 200 ms ago is read again at the next call, one changed 5 s ago is not.
    const bool settled = info.lastModified().msecsTo(QDateTime::currentDateTime()) > 1000;
    // Sets file to null, so that an exception below can't leave the old blocks under the new size
    // and time.
    last = {info.size(), info.lastModified(), settled};
    try {
        if (info.size() > maxText) throw fileFailure(components::tr("The library is too large."));
        QByteArray content = file.readAll();
        refuseUnmerged(content);
        last.file = std::make_shared<libraryFile>(std::move(content));
    } catch (const std::exception& e) {
        // The mutex is not recursive: were it still held, an open() reached from the report in
        // this thread would wait forever.
        guard.unlock();
        if (!isKnown) errorreport::showReport(fileFailure::textOf(e), path, severity::fatal);
        return nullptr;
    }
    return last.file;
}

libraryFile::libraryFile(QByteArray bytes) : text(std::move(bytes)) {
    if (text.startsWith("\xef\xbb\xbf")) text.remove(0, 3);
    // Looks on only once it has been passed: a file without end tags would be searched to its end for each block.
    const auto ahead = [this](qsizetype* at, const QByteArray& tag, qsizetype from) {
        if (*at < from) *at = text.indexOf(tag, from);
        if (*at < 0) *at = text.size();
        return *at;
    };
    qsizetype endAt = -1, nextAt = -1;
    for (qsizetype start = text.indexOf(startTag); start >= 0;) {
        const qsizetype close = text.indexOf('>', start);
        if (close < 0) break;
        const QByteArray header = text.mid(start + startTag.size(), close - start - startTag.size());
        if (header.contains('<')) {  // a tag that was cut off, in front of the next one
            start = text.indexOf(startTag, start + 1);
            continue;
        }
        // The next block counts only at the start of a line and with a blank behind its tag.
        // Whichever comes first ends this block; without either, both are the size of the text and
        // the block goes to its end.
        const qsizetype tag = ahead(&endAt, endTag, close), next = ahead(&nextAt, '\n' + startTag + ' ', close);
        const bool closed = tag < next;
        const qsizetype end = closed ? tag + endTag.size() : next;
        // The line feed in front of the end tag belongs to the tag.
        const qsizetype bodyEnd = std::max(close + 1, closed ? tag - 1 : end);
        // With a start tag that closes at 12, an x at 14 and the end tag at 16, the body goes from
        // 13 to 15 and the block ends at 28. In a block with nothing between its tags, tag - 1
        // would lie in front of the body.
        blocks.append({sElement::getString(QString::fromUtf8(header.trimmed())), start, close + 1, bodyEnd, end});
        start = text.indexOf(startTag, end);
    }
}

const libraryFile::block* libraryFile::find(const QString& name) const {
    const auto found = std::ranges::find(blocks, name, &block::name);
    return found == blocks.end() ? nullptr : &*found;
}

QStringList libraryFile::names() const {
    QStringList list;
    for (const block& b : blocks) list += b.name;
    list.removeDuplicates();
    return list;
}

bool libraryFile::contains(const QString& name) const { return find(name); }

QString libraryFile::body(const QString& name) const {
    const block* b = find(name);
    return b ? QString::fromUtf8(text.mid(b->body, b->bodyEnd - b->body)).trimmed() : QString();
}

// Between the blocks, every two line feeds become one, so that the gaps don't grow with each save.
static QByteArray gap(QByteArray between) { return between.replace("\n\n", "\n"); }

QByteArray libraryFile::replaced(const QString& name, const QString& block) const {
    QByteArray result, between;
    qsizetype from = 0;
    for (const auto& b : blocks) {
        // The text in front of a dropped block waits here for what follows the block, so that
        // gap() sees both sides together: a line feed on each side becomes one.
        between += text.mid(from, b.start - from);
        if (b.name != name) {
            result += gap(between) + text.mid(b.start, b.end - b.start);
            between.clear();
        }
        from = b.end;
    }
    between += text.mid(from);
    if (block.isEmpty()) return result + gap(between);
    const QByteArray added = '\n' + block.toUtf8();
    // The block needs a start tag and an end tag. What stands around them goes through gap(), the
    // inside doesn't.
    const qsizetype start = added.indexOf(startTag), end = added.lastIndexOf(endTag) + endTag.size();
    return result + gap(between + added.left(start)) + added.mid(start, end - start) + gap(added.mid(end));
}

static QByteArray renamedTag(const QString& name) {
    // The blank at the end keeps R1 from matching a line about R10.
    return "<RenamedComponent " + sElement::putString(name).toUtf8() + ' ';
}

QByteArray libraryFile::renamed(const QString& name, const QString& newName, const QString& newLibrary) {
    const QString moved = newLibrary.isEmpty() ? QString() : ' ' + sElement::putString(newLibrary);
    return renamedTag(name) + (sElement::putString(newName) + moved).toUtf8() + ">\n";
}

// What was renamed before it had the name was another one.
QString libraryFile::newName(const QString& name, QString* newLibrary) const {
    QString now;
    QByteArray tag = renamedTag(name);
    // The search only goes forward, so names that change in a circle come to an end. With the
    // lines a to b, then b to c, a gives c; with b to c in front of a to b, it gives b.
    for (qsizetype at = text.lastIndexOf(tag); at >= 0; at = text.indexOf(tag, at)) {
        const qsizetype from = at + tag.size(), end = text.indexOf('>', from);
        if (end < 0) break;
        const QString place = QString::fromUtf8(text.mid(from, end - from));
        now = sElement::getString(place.section(' ', 0, 0));
        if (place.contains(' ')) {
            *newLibrary = sElement::getString(place.section(' ', 1));
            break;
        }
        tag = renamedTag(now);
        at = end;
    }
    return now;
}

// An administrator may write read-only files as well. Those of the program are lost with its next version.
static bool isForWriting(const QString& path) {
    constexpr QFile::Permissions anybody = QFile::WriteOwner | QFile::WriteGroup | QFile::WriteOther;
    return QFile::permissions(path) & anybody;
}

bool libraryFile::isReadOnly(const QString& path) {
    const QFileInfo file(path);
    return file.isFile() && !(file.isWritable() && isForWriting(path));
}

QString libraryFile::save(const QString& path, const QByteArray& text) {
    return isForWriting(path) ? saveWhole(path, text) : errorreport().checkFile(path, true);
}
