/*
 * Runs small shell scripts through externalTool and checks what comes back: their output, a text
 * about the failure, or an early end when the calling thread is interrupted.
 */
#include "app/externalTool.h"

#include <gtest/gtest.h>

#include <QElapsedTimer>
#include <QFile>
#include <QTemporaryDir>
#include <QThread>

static QString script(const QTemporaryDir& folder, const QByteArray& text) {
    QFile file(folder.filePath("solver"));
    if (file.open(QIODevice::WriteOnly)) file.write("#!/bin/sh\n" + text);
    file.setPermissions(QFile::ReadOwner | QFile::ExeOwner);
    return "solver";
}

TEST(externalTool, returnsWhatTheProgramWrites) {
    QTemporaryDir folder;
    externalTool tool(script(folder, "echo \"$2\"; echo problem >&2; exit 3\n"), folder.path());
    ASSERT_TRUE(tool.exists());
    // The second argument arrives whole, so no shell has split it. Neither the text on stderr nor
    // the exit code 3 makes this a failure.
    EXPECT_EQ(tool.execute({"a", "b; echo c"}), "b; echo c\nproblem\n");
}

TEST(externalTool, tellsWhyAProgramFailed) {
    QTemporaryDir folder;
    externalTool crashing(script(folder, "kill -9 $$\n"), folder.path());
    EXPECT_TRUE(
        crashing.execute({}).startsWith("The process crashed some time after starting successfully.\nexitcode: "));

    EXPECT_FALSE(externalTool("nonsense", folder.path()).exists());
    EXPECT_FALSE(externalTool("sh", folder.path()).exists()) << "a given folder is the only place";
    EXPECT_TRUE(externalTool("sh").exists());
    EXPECT_TRUE(externalTool("nonsense").execute({}).startsWith("The process failed to start."));
}

TEST(externalTool, endsWithItsThread) {
    QTemporaryDir folder;
    // exec puts sleep in the place of the shell, so that ending the process leaves no child
    // behind.
    externalTool tool(script(folder, "exec sleep 600\n"), folder.path());
    QThread* thread = QThread::create([&] { tool.execute({}); });
    QElapsedTimer time;
    time.start();
    thread->start();
    QThread::msleep(50);
    thread->requestInterruption();
    thread->wait();
    delete thread;
    // Half the time that the script would sleep.
    EXPECT_LT(time.elapsed(), 300000);
}
