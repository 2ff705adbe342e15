/*
 * Links the consents of a thread through `outer`: the newest is asked, and its end brings back the
 * one before, so they must end in reverse order.
 */
#include "fileio/updateConsent.h"

#include <utility>

constinit thread_local updateConsent* updateConsent::wanted = nullptr;

updateConsent::updateConsent(std::function<bool(const QStringList&)> ask)
    : ask(std::move(ask)), outer(std::exchange(wanted, this)) {}
updateConsent::~updateConsent() { wanted = outer; }

bool updateConsent::isGiven(const std::function<QStringList()>& cells) {
    if (!wanted) return true;
    const QStringList replaced = cells();
    // Replacing nothing needs no question and clears an earlier refusal.
    wanted->refused = !replaced.isEmpty() && !wanted->ask(replaced);
    return !wanted->refused;
}

bool updateConsent::isRefused() { return wanted && wanted->refused; }
