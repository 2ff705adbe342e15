/*
 * Runs one text through format detection and then through the netlist readers in turn, whatever
 * was detected. Each reader starts with a fresh report, and its netlists are written in two
 * formats and dumped.
 */
#include "netlist/files/netListReader.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <QCoreApplication>

#include <cstdint>
#include <cstdlib>

// Gives an input to every netlist reader. What a reader has found has to go out as text again.
extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, std::size_t size) {
    // Set once per process, since the fuzzer calls this function again and again.
    static const bool prepared = [] {
        for (const char* format : {"spice", "qucs"})
            setup::setNetlistFormat(format, QString("$groundnode(0)$netlist(%1)$model(%1)").arg(format));
        return true;
    }();
    (void)prepared;
    const QString text = netListReader::decode(QByteArray(reinterpret_cast<const char*>(data), qsizetype(size)));
    const netlistformat detected = netListReader::detect(text);
    if (!*netListReader::usingMessage(detected)) std::abort();
    // Counts through the enumeration, so a format outside these two ends isn't tried.
    for (int format = netlistVHDL; format <= netlistOrcad; format++) {
        errorreport report;
        netListReader reader(text, "top", &report);
        reader.partlist = text;
        // A reader may fail only on a text that contains "endmodule".
        if (!reader.read(netlistformat(format)) && !text.contains("endmodule")) std::abort();
        for (netList& netlist : reader.netlists) {
            netlist.getNetlist("spice", "", "");
            netlist.getNetlist("qucs", "", "");
            netlist.getDump();
        }
    }
    return 0;
}
