/*
 * Reads the netlists of several board and layout tools into the list that first() returns, with
 * one method for each format. The readers go through the text line by line and remember the
 * section, net or instance that they are in, since a line's meaning depends on it. Pins are
 * connected by connectPin(), or directly on the device where the file gives node numbers or a
 * table of pads. Most readers hand entries that don't fit to skip() and go on with the next one.
 * In readOrcad() and readEagle() a net reaches only devices that are in the list already, so the
 * parts have to be read first.
 */
#include "netlist/files/netListLines.h"
#include "netlist/files/netListReader.h"

#include <QRegularExpression>

// The netlists of board tools. They name their parts first and then the pins on each net, by number.

void netListReader::connectPins(netList& list, int node, const QString& pins) {
    for (const QString& pin : pins.split(u' ', Qt::SkipEmptyParts)) {
        // The last dot divides, so "A.B.2" is pin 2 of "A.B". Without a dot (-1), or with nothing
        // before it (0), there is no device to connect.
        const qsizetype point = pin.lastIndexOf(u'.');
        if (point < 1)
            skip("Bad signal format", pin);
        else
            connectPin(list, node, pin.left(point), pin.mid(point + 1), pin, pin);
    }
}

void netListReader::readAllegro() {
    netList& list = first();
    enum { none, packages, nets } section = none;
    for (netListLines lines(text); !lines.atEnd();) {
        QString line = lines.next().simplified();
        // A comma at the end continues the entry on the next line. If that one is empty, the blank
        // put in between is now the last character and ends the loop.
        while (line.endsWith(u',')) {
            line.chop(1);
            line += ' ' + lines.next().simplified();
        }
        const qsizetype split = line.indexOf(u';');
        if (line.startsWith(u"$PACKAGES")) {
            section = packages;
        } else if (line.startsWith(u"$NETS")) {
            section = nets;
        } else if (line.startsWith(u"$END")) {
            section = none;
        } else if (section == none || split < 1) {
            if (line.startsWith(u'$')) section = none;  // such as $A_PROPERTIES, which names parts again
            skip("Unsupported Entry", line);
        } else if (section == packages) {
            const QString kind = line.left(split);
            QStringList parts = kind.split(u'!');
            for (QString& part : parts) part.remove(u'\'').remove(u' ');
            // The second field goes first: "SOIC8!LM358" becomes "LM358-SOIC8". Further fields are
            // dropped, and a kind without "!" is taken whole.
            const QString cell = parts.size() < 2 ? kind.simplified() : parts[1] + '-' + parts[0];
            QStringList names = line.mid(split + 1).split(u' ', Qt::SkipEmptyParts);
            // A kind without names still gives one device, whose name is empty.
            if (names.isEmpty()) names += QString();
            for (const QString& name : names) {
                netListDevice device;
                device.devicename = name;
                device.cellname = cell;
                // The first letter of the name goes before the cell: R5 with "10k-0603" gets "R
                // 10k-0603".
                if (name.startsWith(u'R') || name.startsWith(u'C')) device.cellname.prepend(name.left(1) + ' ');
                list.devices.append(device);
            }
        } else {
            connectPins(list, list.addNode(line.left(split).simplified()), line.mid(split + 1));
        }
    }
}

void netListReader::readPads() {
    netList& list = first();
    enum { none, parts, signal } section = none;
    // Kept across lines, because the pins of a signal may fill several of them. The section
    // becomes signal only on a line that also sets the node, so this -1 is never connected.
    int node = -1;
    for (netListLines lines(text); !lines.atEnd();) {
        QString line = lines.next();
        if (line.startsWith(u'*')) {
            const QString keyword = line.simplified().section(u' ', 0, 0);
            section = keyword == u"*PART*" ? parts : keyword == u"*SIGNAL*" ? signal : none;
            if (section != signal) continue;
            const QString name = line.simplified().mid(keyword.size() + 1);
            if (!name.isEmpty()) {
                node = list.addNode(name);
            } else {  // each signal without a name is one of its own
                // One above the counter: with nodeCounter at 7, this signal gets node 8.
                node = list.nodeCounter + 1;
                list.addNode(node);
            }
        } else if (section == parts && !line.trimmed().isEmpty()) {
            netListWords words(line);
            netListDevice device;
            device.devicename = words.next();
            device.cellname = words.rest();
            list.devices.append(device);
        } else if (section == signal) {
            connectPins(list, node, line.simplified());
        }
    }
}

void netListReader::readProtel() {
    netList& list = first();
    for (netListLines lines(text); !lines.atEnd();) {
        const auto next = [&lines] { return lines.next().simplified(); };
        const QString line = next();
        if (line.startsWith(u'[')) {
            netListDevice device;
            device.devicename = next();
            // The lines of a part count by their order, and the footprint comes before the type
            // but goes behind it in the cell name. "U1", "DIP8", "LM358" give the device U1 with
            // the cell "LM358-DIP8".
            const QString footprint = next();
            device.cellname = next() + '-' + footprint;
            // Passes over the rest of the block. The test for the end of the text keeps a block
            // without "]" from looping for ever.
            while (!lines.atEnd() && !next().startsWith(u']')) {
            }
            list.devices.append(device);
        } else if (line.startsWith(u'(')) {
            const int node = list.addNode(next());
            while (!lines.atEnd()) {
                const QString pin = next();
                if (pin.startsWith(u')')) break;
                // Here the first separator divides, unlike in connectPins(): "U1-A-2" is pin "A-2"
                // of U1.
                const qsizetype split = pin.indexOf(u'-');
                if (split < 1)
                    skip("Bad signal format", pin);
                else
                    connectPin(list, node, pin.left(split), pin.mid(split + 1), pin.mid(split + 1), pin.left(split));
            }
        } else if (line.size() > 1) {
            skip("Unsupported Entry", line);
        }
    }
}

void netListReader::readOrcad() {
    netList& list = first();
    // The empty string gives a "*" on the very first line something to be added to. The loop below
    // passes over it silently, as it does with any line of up to two characters outside a section.
    QStringList whole{QString()};  // lines that begin with "*" go on with the one before
    for (netListLines lines(text); !lines.atEnd();) {
        const QString line = lines.next().simplified();
        if (line.startsWith(u'*'))
            whole.last() += ' ' + line.mid(2).trimmed();
        else
            whole += line;
    }
    enum { none, parts, nets } section = none;
    for (const QString& line : whole) {
        const QStringList fields = line.split(u' ', Qt::SkipEmptyParts);
        if (line.startsWith(u'%') || line.startsWith(u'$')) {
            // Any other line with "%" or "$" closes the section, so that what follows isn't read
            // as parts or nets.
            section = line.startsWith(u"%PART") ? parts : line.startsWith(u"%NET") ? nets : none;
        } else if (section == none) {
            if (line.size() > 2) skip("Unsupported Entry", line);
        } else if (section == parts && fields.isEmpty()) {
            continue;
        } else if (fields.size() < 2) {
            skip("Unsupported Entry", line);
        } else if (section == parts) {
            netListDevice device;
            device.devicename = fields[1];
            device.cellname = fields[0];
            list.devices.append(device);
        } else {
            const int node = list.addNode(fields[0]);
            for (const QString& pin : fields.mid(1)) {
                const QString name = pin.section(u'-', 0, 0);
                // section() returns the whole text if there is no dash, so name == pin means that
                // no pin was given; an empty name means that the dash comes first.
                if (name.isEmpty() || name == pin)
                    skip("Bad signal-pin", pin);
                else if (list.getDeviceNum(name) < 0)
                    skip("Unknown device", name);
                else
                    connectPin(list, node, name, pin.mid(name.size() + 1), pin, name);
            }
        }
    }
}

// The lines below the head line of a table. That is the one whose first word is the given one; a file without such a
// line may write it together with more.
static QStringList table(const QString& text, const QString& head) {
    QStringList all;
    for (netListLines lines(text); !lines.atEnd();) all += lines.next();
    const auto found = [&](const auto& isHead) {
        return std::find_if(all.cbegin(), all.cend(), isHead) - all.cbegin();
    };
    static const QRegularExpression blank("[ \\t]");
    // The exact word is tried first, so that a title such as "Netlist" above the table isn't taken
    // for the head "Net". If neither test finds a line, place is the number of lines and mid()
    // returns an empty list.
    qsizetype place = found([&](const QString& line) { return line.section(blank, 0, 0) == head; });
    if (place == all.size()) place = found([&](const QString& line) { return line.startsWith(head); });
    return all.mid(place + 1);
}

void netListReader::readEagle() {
    netList& list = first();
    static const QRegularExpression blank("[ \\t]");
    for (const QString& line : table(partlist, "Part")) {
        const QStringList fields = line.split(blank, Qt::SkipEmptyParts);
        if (fields.size() != 6) {
            if (!fields.isEmpty()) skip("Unsupported Entry", line, severity::error);
            continue;
        }
        netListDevice device;
        device.devicename = fields[0];
        // A value equal to the device type isn't repeated: "IC1 LM358 LM358 DIL8" gives
        // "LM358-DIL8", while "R1 10k RES 0603" gives "RES-10k-0603".
        device.cellname = fields[2] + '-' + (fields[1] == fields[2] ? QString() : fields[1] + '-') + fields[3];
        list.devices.append(device);
    }
    int node = 0;
    for (const QString& line : table(text, "Net")) {
        QStringList fields = line.split(blank, Qt::SkipEmptyParts);
        // Five fields begin a net; four behind a leading blank are a further pin of the net
        // before. The count is taken before takeFirst(), after which both have the same four
        // fields.
        const bool named = fields.size() == 5;
        if (named) node = list.addNode(fields.takeFirst());
        if (fields.size() != 4 || (!named && !line.startsWith(u' '))) continue;
        const int place = list.getDeviceNum(fields[0]);
        if (place < 0) continue;
        netListDevice& device = list.devices[place];
        const int pin = fields[1].toInt();
        // toInt() gives 0 for a pad such as "A1", which is then connected by the pin name in the
        // next field.
        if (pin < 1 || pin > 65535) {
            device.addConnection(fields[2], node);
        } else {
            device.addConnection(node, pin);
            // Pads count from 1 but places from 0: pad 3 gets its name at place 2.
            device.setNode(pin - 1, fields[2]);
        }
    }
}

void netListReader::readAlliance() {
    netList& list = first();
    bool pins = false;  // the connectors behind an instance are its pins
    for (netListLines lines(text); !lines.atEnd();) {
        const QString line = lines.next().simplified();
        const qsizetype blank = line.indexOf(u' ');
        // left(-1) returns the whole string, so a line of one word, such as EOF, is a record with
        // an empty rest.
        const QString record = line.left(blank), rest = blank < 0 ? QString() : line.mid(blank + 1);
        const QStringList fields = rest.split(u',');
        if (record == u"C" && blank > 0) {
            if (fields.size() < 4) {
                skip("Connector has not the correct format.", rest, severity::error);
                continue;
            }
            const int node = fields[3].toInt();
            if (pins) {
                list.devices.last().addConnection(fields[0], node);
                // A negative number is still given to the pin, but no node is added to the list
                // for it.
                if (node >= 0) list.addNode(node);
            } else if (fields[2] == u"EXTERNAL") {
                list.addExternalNode(fields[0], node);
            } else {
                list.addNode(fields[0], node);
            }
            continue;
        }
        // A record that isn't a connector ends the pins of the instance before. The flag is set
        // again only once a device has been appended, so last() above has one to return.
        pins = false;
        if (record == u"I") {
            if (fields.size() < 2) {
                skip("Instance has not the correct format.", rest, severity::error);
                continue;
            }
            netListDevice device;
            device.cellname = fields[0];
            device.devicename = fields[1];
            list.devices.append(device);
            pins = true;
        } else if (!QStringList{"V", "H", "S", "Q", "EOF"}.contains(record)) {
            skip("Unsupported Entry", line);
        }
    }
}
