#pragma once

#include "macro/macro.h"
#include "setup/errorreport.h"

#include <QFile>
#include <QTemporaryDir>

// Runs texts of the macro language. Programs hand their results out through the environment.
struct program {
    explicit program(const QString& text, const QString& arguments = {}, razive* window = nullptr) {
        qunsetenv("RESULT");
        QTemporaryDir folder;
        QString name = folder.filePath("test.razive");
        QFile file(name);
        EXPECT_TRUE(file.open(QIODevice::WriteOnly));
        file.write(text.toUtf8());
        file.close();
        macro run(window, nullptr);
        run.load(&name);
        errorreport e;
        code = run.execute(&e, arguments);
        report = e.getReport().toStdString();
        result = qEnvironmentVariable("RESULT");
    }
    int code;
    QString result;
    std::string report;
};

// What an expression gives as text after some statements, or the message that stopped it.
inline QString valueOf(const QString& expression, const QString& statements = {}, const QString& globals = {}) {
    const program p(globals + "int main(){" + statements + "\nprocess::setEnv(\"RESULT\"," + expression + ");\n}\n");
    return p.report.find("Executing abort.") == std::string::npos ? p.result : QString::fromStdString(p.report);
}
