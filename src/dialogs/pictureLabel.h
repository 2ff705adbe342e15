#pragma once

#include <QIcon>
#include <QLabel>

// Shows a picture as sharp as the screen can: a plain label takes the small version on every screen.
class pictureLabel : public QLabel {
 public:
    using QLabel::QLabel;

    void setFile(const QString& file) { setPixmap(QIcon(file).pixmap(QPixmap(file).size(), devicePixelRatio())); }
};
