#pragma once

#include "design/layoutDesign.h"

#include <QFile>
#include <QProcess>
#include <QTemporaryDir>
#include <benchmark/benchmark.h>

// KLayout does the same work on the same design, for comparison. The script finds the design in "source" and ends with
// the number of its results; its time counts from "start", after the file is read.
inline void inKlayout(benchmark::State& state, layoutDesign& design, const QString& preparation, const QString& work,
                      const char* resultName) {
    const QTemporaryDir folder;
    const QString file = folder.filePath("design.gds");
    QFile script(folder.filePath("work.drc"));
    if (!design.saveFile(file) || !script.open(QIODevice::WriteOnly)) return state.SkipWithError("no file");
    script.write(QString("source('%1')\n%2\nstart = Time.now\nn = (%3)\nputs \"result #{Time.now - start} #{n}\"\n")
                     .arg(file, preparation, work)
                     .toUtf8());
    script.close();
    for (auto _ : state) {
        QProcess other;
        other.start("klayout", {"-b", "-r", script.fileName()});
        if (!other.waitForFinished(-1)) return state.SkipWithError("KLayout is not installed");
        const QString output = other.readAllStandardOutput();
        const QStringList result = output.mid(output.indexOf("result ")).simplified().split(' ');
        if (result.size() < 3) return state.SkipWithError("no result");
        state.SetIterationTime(result[1].toDouble());
        state.counters[resultName] = result[2].toDouble();
    }
}
