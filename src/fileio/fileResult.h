#pragma once

// What became of a load or a save. The report has told the user why; the caller decides what the design counts as now.
enum class [[nodiscard]] fileResult{
    failed,  // a load left the design as it was before it, a save the old file
    partly,  // the file or the design holds more than what was loaded or saved of it
    done,
};
