#pragma once

#include <QStringList>

#include <functional>

// Who updates cells by hand agrees to what that replaces. While one lives, the updates of its thread ask it when the
// file has been read, and the design can still stay as it is. Without one, as for macros and scripts, nobody is asked.
class updateConsent {
 public:
    explicit updateConsent(std::function<bool(const QStringList& cells)> ask);
    ~updateConsent();
    updateConsent(const updateConsent&) = delete;
    updateConsent& operator=(const updateConsent&) = delete;

    static bool isGiven(const std::function<QStringList()>& cells);
    static bool isRefused();

 private:
    static constinit thread_local updateConsent* wanted;

    const std::function<bool(const QStringList& cells)> ask;
    updateConsent* const outer;
    bool refused = false;
};
