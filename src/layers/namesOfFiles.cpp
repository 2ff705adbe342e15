#include "layers/namesOfFiles.h"

#include "layers/layers.h"
#include "setup/setup.h"

#include <QBitArray>

#include <map>
#include <mutex>
#include <new>

namespace {

struct broughtName {
    QString nameBefore;
    QColor colorBefore;
    layer brought;
};
std::map<int, broughtName> all;  // by the layer
std::mutex turn;

// Which layers are shown says nothing about whose they are.
bool isSame(layer a, const layer& b) {
    a.visible = b.visible;
    a.enabled = b.enabled;
    a.locked = b.locked;
    return a == b;
}

// Other things than names and colours are technology, which is the user's.
bool isOnlyNamed(layer before, const layer& now) {
    before.name = now.name;
    before.pen = now.pen;
    return isSame(before, now);
}

bool isUntouched(int n, const broughtName& b) { return isSame(layers::num[n].copy(), b.brought); }

}  // namespace

// Without a window, a file changes no table of the user.
namesOfFiles::reading::reading() {
    if (!setup::loaded) return;
    const std::lock_guard guard(turn);
    std::erase_if(all, [](const auto& entry) { return !isUntouched(entry.first, entry.second); });
    for (const layer& l : layers::num) before.push_back(l.copy());
}

namesOfFiles::reading::~reading() {
    const std::lock_guard guard(turn);
    try {
        for (int n = 0; n < int(before.size()); ++n) {
            const layer now = layers::num[n].copy();
            if (isSame(before[n], now)) continue;
            const auto earlier = all.find(n);
            const broughtName b =
                earlier != all.end() ? earlier->second : broughtName{before[n].name, before[n].pen.color(), {}};
            if (now.name == b.nameBefore || !isOnlyNamed(before[n], now))
                all.erase(n);
            else
                all[n] = {b.nameBefore, b.colorBefore, now};
        }
    } catch (const std::bad_alloc&) {  // the names are the user's then
    }
}

void namesOfFiles::takeBack(const std::function<QBitArray()>& inUse) {
    const std::lock_guard guard(turn);
    if (all.empty()) return;
    const QBitArray used = inUse();
    for (const auto& [n, b] : all) {
        if (used.testBit(n) || !isUntouched(n, b)) continue;
        layers::num[n].setName(b.nameBefore);
        layers::num[n].pen.setColor(b.colorBefore);
    }
}

QVariantMap namesOfFiles::stored() {
    const std::lock_guard guard(turn);
    QVariantMap map;
    for (const auto& [n, b] : all)
        if (isUntouched(n, b))
            map[QString::number(n)] = QStringList{b.brought.name, b.nameBefore, b.colorBefore.name()};
    return map;
}

void namesOfFiles::load(const QVariantMap& stored) {
    const std::lock_guard guard(turn);
    all.clear();
    for (const auto& [number, value] : stored.asKeyValueRange()) {
        const int n = number.toInt();
        const QStringList texts = value.toStringList();
        if (texts.size() == 3 && layers::contains(n) && layers::num[n].getName() == texts[0])
            all[n] = {texts[1], QColor(texts[2]), layers::num[n].copy()};
    }
}
