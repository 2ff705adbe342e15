#pragma once

#include "background/picturePlacement.h"
#include "database/partPointer.h"

#include <QImage>
#include <QPoint>
#include <QString>

#include <functional>
#include <memory>

class backgroundPlugInHandler;
class cell;
class layoutDesign;

enum backgroundType { noBackground, imageBackground, plugInBackground };

// A picture behind a design: an image, or what a plug-in shows. Copies share their pixels and the plug-in.
class backgroundPicture : public picturePlacement {
 public:
    explicit backgroundPicture(backgroundType type) : type(type) {}

    static constexpr const char* nowhere = "~#neveruse_thiSCellName";  // a visibleCell that no cell bears

    backgroundType type;  // without one, the picture has been removed and only keeps its place in the list
    QString name;         // as the dock shows it
    QString fileName;
    QString storedIn;        // the file that has the image: where it was read from or written last
    QString visibleCell;     // the only top cell in which it shows; empty: all of them
    partPointer<cell> home;  // the cell of that name, which may get another one
    QImage image;            // set by setImage()
    QPoint anchor;           // the pixel that stays where it is when the picture is scaled, sheared or turned
    std::shared_ptr<backgroundPlugInHandler> plugInHandler;

    int width() const { return image.width(); }
    int height() const { return image.height(); }
    QPoint centre() const { return QPoint(width() / 2, height() / 2); }

    void showIn(const QString& cellName);
    void followName(layoutDesign& design);                              // of the cell; the caller holds the design
    void setImage(const QImage& pixels);                                // in a format that painters take as it is
    void adjust(const std::function<void(picturePlacement&)>& change);  // around the anchor
    void moveAnchor(QPointF place);
    void takePlacement(const backgroundPicture& other);  // and its anchor; a centre becomes this one's centre
    void process(bool shown);                            // on the GUI thread, at every repaint
};
