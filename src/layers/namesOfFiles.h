#pragma once

#include "layers/layer.h"

#include <QVariantMap>

#include <functional>
#include <vector>

class QBitArray;

// The names that files have brought to the user's layer table, with their colours. They stay there, as a GDSII file
// that is saved from such a design has none itself. But a file that calls its layers by name is opened as if it were
// the first one: names of earlier files are taken back, so that it gets the same layers today and tomorrow. Where
// anybody has set something since, the layer is the user's.
class namesOfFiles {
 public:
    // While it lives, the table is changed by a file that is read.
    class reading {
     public:
        reading();
        ~reading();
        reading(const reading&) = delete;
        reading& operator=(const reading&) = delete;

     private:
        std::vector<layer> before;
    };

    static void takeBack(const std::function<QBitArray()>& inUse);  // but for layers that are in use

    // For the settings.
    static QVariantMap stored();
    static void load(const QVariantMap& stored);
};
