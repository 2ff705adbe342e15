#pragma once

#include <QIcon>
#include <QLabel>

// Shows a picture as sharp as the screen can: a plain label takes the small version on every screen. Its dark lines
// need light paper.
class pictureLabel : public QLabel {
 public:
    using QLabel::QLabel;

    void setFile(const QString& file) {
        setPixmap(QIcon(file).pixmap(QPixmap(file).size(), devicePixelRatio()));
        if (palette().color(QPalette::Window).lightness() < 128) setStyleSheet("background: #efefef");
    }
};
