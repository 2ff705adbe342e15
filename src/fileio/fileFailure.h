#pragma once

#include <QString>

#include <exception>

// What ends a reader or a writer, with its message for the report. Its text is empty when the user has aborted.
class fileFailure : public std::exception {
 public:
    explicit fileFailure(QString message = {}) : text(std::move(message)), bytes(text.toUtf8()) {}
    const char* what() const noexcept override { return bytes.constData(); }

    // The same for any exception, such as memory that has run out.
    static QString textOf(const std::exception& e);

    const QString text;

 private:
    const QByteArray bytes;
};
