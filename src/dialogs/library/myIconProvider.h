#pragma once

#include <QFileIconProvider>
#include <QHash>

// Names the kinds of design files in the library manager, and gives them their icons. The file model asks from a thread
// of its own: every kind is added before it starts.
class myIconProvider : public QFileIconProvider {
 public:
    void add(const QString& type, const QStringList& suffixes, const QIcon& icon);

    using QFileIconProvider::icon;
    QIcon icon(const QFileInfo& file) const override;
    QString type(const QFileInfo& file) const override;

 private:
    QString typeOf(const QFileInfo& file) const;  // empty for other entries

    QHash<QString, QString> types;  // by complete suffix
    QHash<QString, QIcon> icons;    // by type
    const QIcon libraryIcon{":/icons/accessicon.png"};
};
