/*
 * Writes the net as input for fasthenry, runs the program and puts the printed numbers into the
 * three matrices. calcLFastHenry() leads: writeFastHenry() builds the net anew through buildNet(),
 * and readMatrices() takes the output. The list of ports ties the two together: rows and columns
 * are taken to follow the order of the .external lines, so ports mustn't change between writing
 * and reading. lMethod tells how far the run came.
 */
#include "app/externalTool.h"
#include "extraction/fastHenry.h"
#include "setup/saveWhole.h"
#include "setup/setup.h"

#include <QDir>
#include <QRegularExpression>
#include <QTemporaryDir>
#include <QTextStream>

#include <cmath>
#include <limits>

// The file for the program fasthenry, and the matrices that it prints.

// Nobody reads the names back; a line break in one would add a statement.
static QString plainName(QString name) { return name.replace(QRegularExpression("[^A-Za-z0-9_-]"), "_"); }

bool fastHenry::writeFastHenry(QString fileName) {
    buildNet();
    QByteArray text;
    QTextStream out(&text);
    out.setRealNumberPrecision(12);
    out << "* exported from the Maskwerk\n.units M\n*\n";
    // The position in lNodes gives the number, just as addPoint3d() handed it out.
    for (qsizetype i = 0; i < lNodes.size(); i++)
        out << 'N' << i + 1 << " x=" << lNodes[i].x << " y=" << lNodes[i].y << " z=" << lNodes[i].z << " \n";
    out << "*\n";
    int number = 0;
    for (const segmentElement& s : segments)
        out << 'E' << ++number << " N" << s.node1 << " N" << s.node2 << " w=" << s.width << " h=" << s.height << " \n";
    out << "*\n";
    for (const port& p : ports)
        out << ".external N" << p.node1 << " N" << p.node2 << ' ' << plainName(lConductorNames[p.conductor - 1])
            << " \n";
    // Both limits are equal, so that there is one frequency to solve.
    const QString hertz = QString::number(frequency, 'e', 6);
    out << "*\n.freq fmin=" << hertz << " fmax=" << hertz << " ndec=1\n.end\n*\n";
    out.flush();
    return saveWhole(fileName, text).isNull();
}

void fastHenry::calcLFastHenry() {
    lUpdateStats();
    // Filled before anything can fail, so that no value of an earlier run stays.
    for (CMatrix<double>* matrix : {&lResistances, &lReactances, &lInductances})
        matrix->init(lConductorCount, lConductorCount, std::numeric_limits<double>::quiet_NaN());
    lMethod = "no data";
    if (lConductorCount == 0) return;
    externalTool program("fasthenry");
    lMethod = "Error";
    if (!program.exists()) {
        if (writeFastHenry(QDir::homePath() + "/fasthenry_in.inp")) lMethod = "export source\ndata only";
        return;
    }
    const QTemporaryDir folder;
    const QString file = folder.filePath("fasthenry_in.inp");
    if (!folder.isValid() || !writeFastHenry(file)) return;
    readMatrices(program.execute({file}, folder.path()));
}

// A heading, for each port a row of real and imaginary parts, two more lines, and a row of inductances for each port.
void fastHenry::readMatrices(const QString& output) {
    const qsizetype heading = output.indexOf("Impedance matrix for");
    if (heading < 0) return;
    if (setup::debug) QTextStream(stdout) << output.mid(heading) << '\n';
    static const QRegularExpression lineEnds("[\r\n]");
    const QStringList lines = output.mid(heading).split(lineEnds, Qt::SkipEmptyParts);
    if (lines.size() < 2) return;
    const auto count = qsizetype(ports.size());
    const auto read = [&](qsizetype line, qsizetype row, const auto& store) {
        // A line beyond the end gives no fields, so its values stay NaN.
        const QStringList fields = lines.value(line).split(' ', Qt::SkipEmptyParts);
        for (qsizetype k = 0; k < fields.size(); k++) {
            bool isNumber;
            const double value = QString(fields[k]).remove('j').toDouble(&isNumber);
            if (isNumber) store(ports[row].conductor - 1, k, value);
        }
    };
    for (qsizetype r = 0; r < count; r++) {
        read(r + 1, r, [&](int row, qsizetype k, double value) {
            // Each port has two numbers in a row: k = 3 is the imaginary part for the second port.
            if (k / 2 < count) (k % 2 ? lReactances : lResistances)[row][ports[k / 2].conductor - 1] = value;
        });
        read(count + 3 + r, r, [&](int row, qsizetype k, double value) {
            if (k < count) lInductances[row][ports[k].conductor - 1] = std::abs(value);
        });
    }
    lMethod = "external (fastHenry)";
}
