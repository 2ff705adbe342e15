/*
 * Feeds the input to three component formats and to the component library, and aborts where a
 * round trip through text loses something. The fuzzer takes the abort as a finding.
 */
#include "readers.h"

#include "components/component.h"
#include "components/libraryFile.h"
#include "formats/components/componentFormat.h"

// Gives an input to every reader of components. What comes of it is stored like any other component.
extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, std::size_t size) {
    const QString file = fuzzFile("x.lib", data, size);
    const QByteArray content(reinterpret_cast<const char*>(data), qsizetype(size));
    for (const char* kind : {"LT-Spice", "Qucs", "Eagle"}) {
        const componentFormat* format = componentFormat::find(kind);
        for (const QString& name : format->names(content, file)) {
            const auto made = format->read(content, name, file);
            component copy;
            copy.readComponent(made->writeComponent());
            // A component read back from its own text must have as many ports as before.
            if (made->getPortnames().size() != copy.getPortnames().size()) std::abort();
        }
    }
    const libraryFile library(content);
    for (const QString& name : library.names()) {
        component stored;
        stored.name = name;
        stored.readComponent(library.body(name));
        // Puts the component back under its own name; the library written that way must still list
        // it.
        const libraryFile again(library.replaced(name, stored.writeComponent()));
        if (!again.contains(name)) std::abort();
    }
    return 0;
}
