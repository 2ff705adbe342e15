#pragma once

#include <QString>

#include <atomic>

// The name or text of an element. Lists of names hold until one that existed has changed or gone.
class elementName {
 public:
    elementName() = default;
    explicit elementName(QString name) : name(std::move(name)) {}
    elementName(const elementName&) = default;
    ~elementName() { changes++; }
    elementName& operator=(const elementName& other) { return *this = other.name; }
    elementName& operator=(const QString& value) {
        name = value;
        changes++;
        return *this;
    }
    void begin(const QString& value) { name = value; }  // of the newest element, which no list has yet

    operator const QString&() const { return name; }
    const QString* operator->() const { return &name; }

    friend bool operator==(const elementName& a, const elementName& b) { return a.name == b.name; }
    friend bool operator==(const elementName& a, const QString& b) { return a.name == b; }

    static inline std::atomic<unsigned> changes = 0;

 private:
    QString name;
};
