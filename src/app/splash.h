#pragma once

#include <QSplashScreen>

// The picture shown while the program starts, with the version written on it. Uses neither settings nor resources.
class splash : public QSplashScreen {
 public:
    explicit splash(QPixmap picture);
    ~splash() override;
};
