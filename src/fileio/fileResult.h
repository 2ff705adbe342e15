#pragma once

// What became of a load or a save. The report has told the user why; the caller decides what the design counts as now.
enum class [[nodiscard]] fileResult{
    failed,    // a load left the design as it was before it, a save the old file
    exported,  // saved, but only a part of the design, which stays modified
    done,
};
