/*
 * Turns the panels from surface() into input for fastcap, runs it in a temporary folder and scales
 * the printed matrix to farad. calcCapsFastCap() leads: it has writeFastCap() write the file, then
 * hands the output to readCapacitances(), together with the conductors in the order in which
 * surface() gives them. Both passes over surface() must give the same order, as rows without
 * usable labels are matched by it. method tells how far the run came.
 */
#include "app/externalTool.h"
#include "extraction/fastCap.h"
#include "setup/saveWhole.h"
#include "setup/setup.h"

#include <QDir>
#include <QRegularExpression>
#include <QTemporaryDir>
#include <QTextStream>

// Large models go to the program fastcap: a file with their panels, and the matrix that it prints.

bool fastCap::writeFastCap(QString fileName) {
    QByteArray text;
    QTextStream out(&text);
    out.setRealNumberPrecision(12);
    out << "0 exported from the Maskwerk\n* comments\n";
    for (const fastShape* panel : surface()) {
        out << (panel->points().size() == 4 ? "Q " : "T ") << panel->conductor << ' ';
        for (const fastPoint& c : panel->points()) out << c.x << ' ' << c.y << ' ' << c.z << ' ';
        out << '\n';
    }
    out << "*\n";
    // The stream keeps a buffer of its own; without this the end of the model could be missing
    // from text.
    out.flush();
    return saveWhole(fileName, text).isNull();
}

void fastCap::calcCapsFastCap() {
    externalTool program("fastcap");
    if (!program.exists()) {
        const bool isWritten = writeFastCap(QDir::homePath() + "/fastcap_in.qui");
        clearResult();
        method = isWritten ? "export source\ndata only" : "Error";
        return;
    }
    clearResult();
    // Stands until readCapacitances() has read a matrix, so a failed folder or file, or output
    // without the heading, ends as an error.
    method = "Error";
    const QTemporaryDir folder;
    const QString file = folder.filePath("fastcap_in.qui");
    if (!folder.isValid() || !writeFastCap(file)) return;
    const QString output = program.execute({file}, folder.path());
    if (setup::debug) QTextStream(stdout) << output << '\n';
    QList<int> written;  // the program numbers its rows in the order in which it meets the conductors
    for (const fastShape* panel : surface())
        if (!written.contains(panel->conductor)) written.append(panel->conductor);
    readCapacitances(output, written);
}

static double unitFactor(const QString& heading) {
    static constexpr std::pair<const char*, double> units[] = {
        {"exa", 1e18},   {"peta", 1e15},  {"tera", 1e12}, {"giga", 1e9},   {"mega", 1e6},    {"kilo", 1e3},
        {"milli", 1e-3}, {"micro", 1e-6}, {"nano", 1e-9}, {"pico", 1e-12}, {"femto", 1e-15}, {"atto", 1e-18}};
    // "picofarads" in the heading gives 1e-12; a heading with none of these gives 1.
    for (const auto& [name, factor] : units)
        if (heading.contains(QLatin1String(name))) return factor;
    return 1;
}

// Below the heading and one more line stands a row for each conductor: a label, then its numbers.
void fastCap::readCapacitances(const QString& output, const QList<int>& written) {
    const qsizetype heading = output.indexOf("CAPACITANCE MATRIX");
    if (heading < 0) return;
    const QStringList lines = output.mid(heading).split('\n');
    const double factor = unitFactor(lines.first());
    QList<int> conductors;  // of the rows, by their labels
    QList<QStringList> rows;
    for (qsizetype r = 0; r < written.size(); r++) {
        const QString line = lines.value(r + 2).trimmed();
        static const QRegularExpression gap("\\s\\s+"), blanks("\\s+"), number("^\\d+");
        const qsizetype end = line.indexOf(gap);
        // The label ends at the first wide gap. Without one, the numbers are counted from the end:
        // for two conductors, "1%GROUP1 1 5.2 -3.1" leaves 5.2 and -3.1.
        QStringList fields = line.mid(std::max<qsizetype>(end, 0)).split(blanks, Qt::SkipEmptyParts);
        if (end < 0) fields = fields.mid(std::max<qsizetype>(fields.size() - written.size(), 0));
        rows.append(fields);
        const auto label = number.match(line);
        const int named = label.hasMatch() && end > 0 ? label.captured().toInt() : -1;
        if (written.contains(named) && !conductors.contains(named)) conductors.append(named);
    }
    // One label that is unknown or comes twice makes the whole assignment doubtful, so the order
    // of writing replaces it for rows and columns alike.
    if (conductors.size() != written.size()) conductors = written;
    for (qsizetype r = 0; r < rows.size(); r++)
        for (qsizetype c = 0; c < std::min(rows[r].size(), conductors.size()); c++) {
            bool isNumber;
            const double value = rows[r][c].toDouble(&isNumber);
            if (isNumber && conductors[r] > 0 && conductors[c] > 0)
                capacitances[conductors[r] - 1][conductors[c] - 1] = value * factor;
        }
    method = "external (fastCap)";
    refuseImpossible();
}
