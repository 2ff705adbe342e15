/*
 * Supplies two lookup tables: the help topics in the order of their numbers, and the titles of the
 * drawing modes in the order of the modes. The topics come from two sources, the rows here and the
 * topic in each row of commandTable(), and are merged at the first call. The modes are constant,
 * and their order is checked when the program is built. Both functions return spans onto static
 * storage, so a caller owns nothing and need not copy.
 */
#include "app/catalogue.h"

#include <algorithm>
#include <vector>

// clang-format off

// Help topics of what is no command: number, menu text, icon, short key, title, drawing mode, help page.
static constexpr topicRow others[] = {
    {3, "noname", "", "", "Layer Buttons"},
    {154, "Reset Layers", "layerreseticon.png", "", "Reset Layers"},
    {196, "", "", "", "Command Line", 1},
    {197, "", "xroticon.png", "", "Rotate X Axis"},
    {198, "", "yroticon.png", "", "Rotate Y Axis"},
    {199, "", "zroticon.png", "", "Rotate Z Axis"},
    {239, "", "netrouteadjusticon.png", "", "Auto adjust Routing"},
    {240, "", "netroute45icon.png", "", "Route 45 Deg"},
    {241, "", "netroute90icon.png", "", "Route 90 Deg"},
    {242, "Fine Routing", "netroutefineicon.png", "", "Route Fine"},
    {255, "Layer Sort by Number", "sort123icon.png", "", "Layer Sort by Number"},
    {256, "Layer Sort by Name", "sortabcicon.png", "", "Layer Sort by Name"},
    {257, "Layer Sort by 3D Level", "sortlevelicon.png", "", "Layer Sort by 3D Level"},
    {258, "Layers as Block", "layerblockicon.png", "", "Layers as Block"},
    {259, "Layers as List", "layerlisticon.png", "", "Layers as List"},
    {346, "Attributes", "attributeicon.png", "", "Attributes"},
    {347, "More Options", "plusicon.png", "", "More Options"},
    {351, "R extraction choose shape", "", "", "", -1, "R extraction choose shape"},
    {352, "R extraction set port", "", "", "", -1, "R extraction set port"},
    {353, "C extraction add conductor", "", "", "", -1, "C extraction add conductor"},
    {354, "C extraction add ground", "", "", "", -1, "C extraction add ground"},
    {355, "C extraction clear all", "", "", "", -1, "C extraction clear all"},
    {371, "Import Component", "componenticon.png", "", "Import Component"},
    {372, "Down", "downgrey.png", "", "Down"},
    {373, "Up", "upgrey.png", "", "Up"},
};

// By drawing mode: the title of its help page.
static constexpr modeRow modes[] = {
    {0, "Default Mode"},
    {1, "Point Mode"},
    {10, "Form Select Mode"},
    {15, "Form Deselect Mode"},
    {20, "Point Select Mode"},
    {25, "Point Deselect Mode"},
    {30, "Cell Select Mode"},
    {35, "Cell Deselect Mode"},
    {100, "Box Mode"},
    {110, "Polygon Mode"},
    {120, "Cell Reference Mode"},
    {130, "Cell Reference Array Mode"},
    {140, "Text Mode"},
    {150, "Path Mode"},
    {170, "Node Mode"},
    {180, "Ruler Mode"},
    {181, "Length Measurement Mode"},
    {182, "Length Element Measurement Mode"},
    {183, "Element Size Mode"},
    {185, "Angle Measurement Mode"},
    {188, "Circle Fit Mode"},
    {189, "Circle from Box Mode"},
    {190, "Spiral Mode"},
    {191, "Circle Mode"},
    {192, "Sector Mode"},
    {193, "Arc Mode"},
    {194, "Polygon Arc Mode"},
    {195, "Bezier 2nd Mode"},
    {196, "Bezier 3rd Mode"},
    {200, "Zoom Mode"},
    {300, "Mirror Mode"},
    {308, "Move X Mode"},
    {309, "Move Y Mode"},
    {310, "Move Mode"},
    {312, "Move Point Mode"},
    {313, "Insert Polygon Point Mode"},
    {314, "MoveEdge Mode"},
    {315, "Set Cell Origin Mode"},
    {320, "Rotate Mode"},
    {330, "Copy Mode"},
    {340, "Cut Mode"},
    {350, "Scale Mode"},
    {400, "Properties Mode"},
    {500, "Align Center Mode"},
    {501, "Align Center X Mode"},
    {502, "Align Center Y Mode"},
    {503, "Center XY Mode"},
    {504, "Center X Mode"},
    {505, "Center Y Mode"},
    {510, "Align Left Mode"},
    {512, "Align Right Mode"},
    {514, "Align Top Mode"},
    {516, "Align Bottom Mode"},
    {520, "Align Value Mode"},
    {550, "Cross Section Mode"},
    {590, "Adjust Background Mode"},
    {592, "Auto Adjust Background Mode"},
    {600, "Select Cell (graphical) Mode"},
    {701, "Place Mode"},
    {702, "Place Mode"},
    {703, "Route Mode"},
    {705, "Set DRC Region Mode"},
    {706, "Set DRC Region Mode"},
    {5000, "Place Component"},
    {5001, "Wire Mode"},
    {5002, "Bus Mode"},
    {5003, "Label Node Mode"},
    {5004, "Port Mode"},
    {5005, "Bus Port Mode"},
    {5006, "Line Mode"},
    {5007, "Rect Mode"},
    {5008, "Circle-Mode"},
    {5009, "Arc-Mode"},
    {5010, "Text-Mode"},
    {5011, "Polygon-Mode"},
    {5012, "Ground Mode"},
    {5013, "Edit Mode"},
};

// The first call builds the merged table, later ones return the same storage. What commandTable()
// holds at that first call is what stays.
std::span<const topicRow> topicTable() {
    // A static local is initialised once, even if two threads make the first call together. The
    // lambda allows the vector to be const after it has been filled and sorted: it is not
    // reallocated later, so spans handed out before keep pointing to live rows.
    static const std::vector<topicRow> all = [] {
        // The constant array cannot grow, so its rows are copied into a vector that can take the
        // commands too.
        std::vector<topicRow> topics(std::begin(others), std::end(others));
        // Commands share their numbers with the rows above. Nothing here drops duplicates: a
        // number used in both sources stands in the result twice.
        for (const commandRow& command : commandTable()) topics.push_back(command.topic);
        // The commands were appended behind topic 373, in the order of their own table, so the
        // whole is sorted: a command with topic 200 moves to between 199 and 239. std::sort does
        // not keep the order of equal numbers, so which of two rows with the same number comes
        // first is open.
        std::sort(topics.begin(), topics.end(), [](const auto& a, const auto& b) { return a.topic < b.topic; });
        return topics;
    }();
    return all;
}

// Stops the build when a mode is inserted in the wrong place, for instance 185 before 183. Equal
// neighbours pass, so a mode entered twice is not noticed here.
static_assert(std::ranges::is_sorted(modes, {}, &modeRow::mode));
std::span<const modeRow> modeTable() { return modes; }
