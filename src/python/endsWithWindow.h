#pragma once

#include <QObject>

// A tool that a script makes for a design. That of a window goes with the window, and the tool goes with it: its Python
// object raises RuntimeError from then on.
template <class tool>
class endsWithWindow : public tool {
 public:
    template <class design>
    explicit endsWithWindow(design* d) : tool(d) {
        if (const auto* canvas = dynamic_cast<const QObject*>(d))
            QObject::connect(canvas, &QObject::destroyed, &link, [this] { delete this; });
    }

 private:
    QObject link;  // ends the connection when the script lets go first
};
