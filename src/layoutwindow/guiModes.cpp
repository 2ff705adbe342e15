#include "app/project.h"
#include "background/backgroundModule.h"
#include "barcode/barcodeModule.h"
#include "drawing/drawingField.h"
#include "drc/drc.h"
#include "extraction/extractionModule.h"
#include "layoutwindow/razive.h"
#include "netlist/netListModule.h"

#include <initializer_list>

// The toolbars and menus of the four interfaces, as numbers of the command catalogue. 0 is a separator.

// A list for mainWindow::addToolbar or addMenu, written as its parts.
class commands : public QList<int> {
 public:
    commands(int number) { append(number); }
    commands(std::initializer_list<commands> parts) {
        for (const commands& part : parts) append(part);
    }
};

// A drop-down button: whose icon it has, its commands, and which of them is current at first (-1: none).
static commands group(int icon, commands functions, int first) {
    return {int(functions.size()), icon, functions, first};
}

// The title belongs to a command, or to the number of a submenu (mainWindow has their table).
static commands submenu(int title, commands entries) { return {int(entries.size()), title, entries}; }

enum special {
    moveToLayerIcon = 10001,
    specialSelectIcon = 10002,
    gridList = 11000,
    cellList = 11001,
    recordingNext = 11002,  // the next drop-down button is the one for macro recording
    recentFiles = 12000,
    debugMenu = 12002,
    releaseNotesEntry = 12003,
};

struct toolbarRow {
    const char* title;
    bool visible;
    commands entries;
};
static constexpr bool shown = true, hidden = false;

// A menu whose list begins with -n goes before the menu made n menus earlier. Without a title the entries join the menu
// whose number comes first.
struct menuRow {
    const char* title;
    commands entries;
};

static void build(razive* window, const QList<toolbarRow>& toolbars, const QList<menuRow>& menus) {
    for (const toolbarRow& t : toolbars) window->addToolbar(mainWindow::tr(t.title), t.entries, t.visible);
    for (const menuRow& m : menus) window->addMenu(*m.title ? mainWindow::tr(m.title) : QString(), m.entries);
}

// clang-format off
static const QList<toolbarRow> viewerToolbars = {
        {"File Operations", shown, {1019, 1024, 1025, 1083, 1149}},
        {"Navigation Tools", shown, {1035, 1036, 1037, 1038, 0, 1039, 1040, 1041, 1043, 1223}},
        {"Cell Tools", shown, {cellList}},
};

static const QList<menuRow> viewerMenus = {
        {"File", {-1, 1019, 0, 1149, 0, 1083, recentFiles}},
        {"Zoom", {-2, 1037, 1038, 1035, 1036, 0, 1043, 1039, 1040, 1041, 1223}},
        {"Help", {0, 1146, 1147, 0, 1148}},
};

static const QList<toolbarRow> basicToolbars = {
        {"Drawing Tools", shown, {1001, 1000, 1002, 1003, 1005}},
        {"Select Tools", shown, {1231}},
        {"Navigation Tools", shown, {1235, 1043}},
        {"Grid Tools", hidden, {gridList, 1057, 1068}},
        {"File Operations", shown, {1019, 1236, 0, 1083}},
        {"Cell Tools", shown, {cellList, 0, 1052, 1053}},
};

static const QList<menuRow> basicMenus = {
    {"Draw", {-1, 1001, 1000, 1002, 1003, 1004, 1005, 0, 1006, 1007, 1010, 1011, 0, 1016, 1017}},
    {"Select", {-1, 1231, 0, 1026, 1027, 1028, 0, 1029, 1030, 1031}},
    {"Cell", {-2, 1044, 1046, 1047, 1048, 0, 1052, 1053}},
    {"File", {-2, 1019, 1022, 1023, 0, 1024, 1025, 0, 1149, 0, 1083, recentFiles}},
    {"Zoom", {
        -2, 1043, 1041, 1223, 0, 1054, 1068, 0,
        submenu(13006, {1037, 1038, 1035, 1036}),  // Navigation Shortcuts
        submenu(13010, {1056, 1055, 1057}),  // Grid Shortcuts
        submenu(13009, {1039, 1040}),  // Zoom Shortcuts
    }},
    {"Help", {0, 1146, 1147, 0, 1148}},
};

static const QList<toolbarRow> reducedToolbars = {
        {"Drawing Tools", shown, {1001, 1000, 1002, 1003, 1004, 1005}},
        {"Edit Tools", hidden, {1006, 1007, 1010, 1011, 0, 1013, 1014, 1015, 1016, 0, 1017}},
        {"Select Tools", shown, {1231}},
        {"Select Tools 2", hidden, {1232, 1233, 1234}},
        {"Navigation Tools", shown, {1235, 1043}},
        {"File Operations", shown, {1237, 1236, 0, 1083}},
        {"Grid Tools", hidden, {gridList, 1056, 1055, 1057, 1058}},
        {"Cell Tools", shown, {cellList, 0, 1052, 1053}},
        {"Snap Tools", shown, {1077, 1078}},
        {"Utilities", hidden, {1066, 1065, 1059, 1130, 1144, 1145, 1068, 1067}},
        {"Boolean Tools", hidden, {1070, 1071, 0, 1072, 1073, 1074, 1075, 1076}},
};

static const QList<menuRow> reducedMenus = {
    {"Draw", {-1, 1001, 1000, 1002, 1003, 1004, 1005, 0, 1006, 1007, 1010, 1011, 0, 1013, 1014, 1015, 1016, 0, 1017}},
    {"Select", {
        -1, 1231, 1032, 1034, 1125,
        submenu(13003, {1026, 1027, 1028, 0, 1029, 1030, 1031}),  // Fine Select
    }},
    {"Cell", {-2, 1044, 1046, 1047, 1048, 1049, 1051, 0, 1052, 1053}},
    {"File", {-2, 1018, 1019, 1020, 1022, 1023, 0, 1024, 1025, 0, 1149, recentFiles}},
    {"Utilities", {
        submenu(1065, {1008, 1277, 1204, 0, 1066, 1065, 1266, 1064, 1063}),  // Adjust Utilities
        submenu(1075, {  // Boolean Tools
            1070, 1071, 0, 1072, 1073, 1074, 1075, 1076, 0, 1308, 1309, 1313, 1310, 1314, 1311, 1312,
        }),
        submenu(1062, {1059, 1130, 1131, 1060, 1086, 0, 1061, 1062, 1084, 1085}),  // Circular Utilities
        submenu(1144, {1144, 1145}),  // Clipboard
        submenu(1095, {1096, 1095, 1126, 1289, 1298, 1203}),  // Convert Utilities
        submenu(1068, {1068, 1115, 1067, 1345, 1151, 1208, 1152}),  // Measurement Tools
        submenu(13005, {  // Shortcuts
            submenu(13006, {1037, 1038, 1035, 1036}),  // Navigation
            submenu(13010, {1056, 1055, 1057, 1058}),  // Grid
            submenu(13009, {1039, 1040, 1042}),  // Zoom
        }),
        0, 1083,
    }},
    {"Zoom", {
        -3, 1043, 1041, 1223, 0, 1054,
        submenu(1077, {1077, 1078}),  // Snapping
    }},
    {"Help", {0, 1146, 1147, releaseNotesEntry, 0, 1148}},
};

static QList<toolbarRow> fullToolbars() {
    return {
        {"Drawing Tools", shown, {1001, 1000, 1002, 1003, 1004, 1005}},
        {"Edit Tools", hidden, {
            group(1006, {1006, 1224}, 0), group(1007, {1007, 1009, 1008, 1128, 1129}, 0), 1010, 1011, 0,
            group(moveToLayerIcon, {1013, 1012}, -1), group(1206, {1014, 1206}, -1), 1015, 1016, 0, 1017,
        }},
        {"Select Tools", shown, {1231}},
        {"Select Tools 2", hidden, {
            1232, 1233, 1234, 0, 1231, 1238, 1125,
            group(specialSelectIcon, {1087, 1091, 1089, 1093, 1097, 1088, 1092, 1090, 1094, 1098}, -1),
        }},
        {"Navigation Tools", shown, {1235, 1043}},
        {"File Operations", shown, {1237, 1236, 0, 1083, 1215, 1337}},
        {"Cell Tools", shown, {cellList, 0, 1052, 1053}},
        {"Cell Tools 2", hidden, {
            1241, 1167, 1264, 1202, group(1049, {1049, 1050}, 0), group(1164, {1051, 1164, 1165, 1166}, 1),
        }},
        {"Snap Tools", shown, {1077, 1078, 1079, 1080, 1081, 1082}},
        {"Adjust Utilities", hidden, {1008, 1277, 1204, 1066, 1065, 1266, 1064, 1063}},
        {"Align Utilities", hidden, {1135, 1136, 1137, 1132, 1133, 1134, 1139, 1140, 1141, 1142, 1138}},
        {"Barcode Tools", hidden, {1193, 1194, 1195, 1196, 1197, 1198, 1199, 1316}},
        {"Boolean Tools", hidden, {
            1070, 1071, 0, 1072, 1073, 1074, 1075, 1076, 0,
            1308, 1309, 1313, 1310, 1314, 1311, 1312, 0, 1213, 1214, 1267,
        }},
        {"Circular Utilities", hidden, {1059, 1130, 1131, 1060, 1086, 0, 1061, 1062, 1084, 1085}},
        {"Grid Tools", hidden, {gridList, 1056, 1055, 1057, 1058}},
        {"Measurement Tools", hidden, {1068, 1115, 1067, 1345, 1151, 1208, 1152}},
        {"Macro Tools", hidden, {recordingNext, group(1116, {1116, 1117}, 0), 1118, 1253}},
    };
}

static QList<menuRow> fullMenus(const commands& barcodes) {
    const commands view3d = project::disable3d ? commands{} : submenu(1154, {1154, 1307, 1155, 1157, 1158, 1153});
    return {
        {"Draw", {
            -1, 1001, 1000, 1002, 1003, 1004, 1005, 0, 1006, 1007, 1010, 1011, 0,
            1013, 1012, 1014, 1206, 1015, 1016, 0, 1017,
        }},
        {"Select", {
            -1, 1231, 1032, 1033, 1034, 1125, 0,
            submenu(13003, {1026, 1027, 1028, 0, 1029, 1030, 1031}),  // Fine Select
            submenu(13000, {1087, 1088, 1091, 1092, 1089, 1090, 1093, 1094, 1097, 1098, 1257, 1350}),  // Special Select
        }},
        {"Cell", {
            -2, 1044,
            submenu(13004, {1167, 1045, 1264, 0, 1305, 1306, 1303, 1304}),  // Edit In Place
            1046, 1047, 1048, 1279, 1280, 0, 1052, 1053,
        }},
        {"File", {-2, 1018, 1019, 1020, 1021, 1022, 1023, 0, 1024, 1025, 0, 1163, 1256, 1149, recentFiles}},
        {"Utilities", {
            submenu(1065, {1008, 1277, 1204, 0, 1066, 1065, 1266, 1064}),  // Adjust Utilities
            submenu(1135, {1135, 1136, 1137, 1132, 1133, 1134, 1139, 1140, 1141, 1142, 1138}),  // Align Utilities
            barcodes,
            submenu(1075, {  // Boolean Tools
                1070, 1071, 0, 1072, 1073, 1074, 1075, 1076, 0,
                1308, 1309, 1313, 1310, 1314, 1311, 1312, 0, 1213, 1214, 1267,
            }),
            submenu(1044, {1202, 1122, 1123, 1143, 1242, 1190}),  // Cell Tools
            submenu(1062, {1059, 1130, 1131, 1060, 1086, 0, 1061, 1062, 1084, 1085}),  // Circular Utilities
            submenu(1144, {1144, 1145}),  // Clipboard
            submenu(1095, {1096, 1095, 1126, 1289, 1298, 1203}),  // Convert Utilities
            submenu(1101, {  // DRC Tools
                1288, 0, 1104, 1106, 1107, 1101, 1102, 1103, 1209, 1105, 1210, 1207, 1211, 1225, 1226, 1227, 1228,
                1229, 1230, 1290, 1297,
                submenu(13011, {1108, 1109, 1110, 1112, 1111, 1113, 1114, 1346, 1300}),  // Shape Checks
            }),
            submenu(1122, {1339, 1317, 1124, 1299, 1319, 1291, 1243, 1244, 1251, 1318, 1336}),  // Global Tools
            submenu(1116, {1116, 1117, 1118, 1253, 1119, 1121}),  // Macros
            submenu(1068, {1068, 1115, 1067, 1345, 1151, 1208, 1152}),  // Measurement Tools
            submenu(13002, {  // Misc
                1254, 1282, 1281, 0, 1200, 1315, 1335, 1320, 1349, 0, 1301,
                submenu(13005, {  // Shortcuts
                    submenu(13006, {1037, 1038, 1035, 1036}),  // Navigation
                    submenu(13008, {1224, 1009, 1128, 1129}),  // Draw
                    submenu(13010, {1056, 1055, 1057, 1058}),  // Grid
                    submenu(13007, {1049, 1050, 1051, 1164, 1165, 1166}),  // Group
                    submenu(13009, {1039, 1040, 1042}),  // Zoom
                }),
            }),
            submenu(13001, {1215, 1179, 1180, 1185, 1184, 1187}),  // Netlist Tools
            submenu(1063, {1063, 1201, 1347, 1348, 1191, 1323, 1168}),  // Shape Utilities
            view3d,
            debugMenu, 0, 1083,
        }},
        {"Zoom", {
            -3, 1043, 1041, 1127, 1223, 0, 1054,
            submenu(1077, {1077, 1078, 1079, 1080, 1081, 1082}),  // Snapping
        }},
        {"", {
            0, 1189,
            submenu(2002, {2005, 2012, 2001, 2002, 2003, 2004}),  // Layer Setup
        }},
        {"Help", {0, 1146, 1147, releaseNotesEntry, 0, 1148}},
    };
}

// clang-format on

void razive::guiSetupViewer() {
    build(this, viewerToolbars, viewerMenus);
    drawing->setDetailLevelAuto();
    drawing->setDefaultMode(200);
}

void razive::guiSetupBasic() {
    build(this, basicToolbars, basicMenus);
    drawing->setDetailLevelAuto();
    if (!project::defaultGui) addMouseHelp();
}

void razive::guiSetupReduced() {
    build(this, reducedToolbars, reducedMenus);
    drawing->setDetailLevelAuto();
    if (!project::defaultGui) addMouseHelp();
}

void razive::guiSetupFull() {
    commands barcodes{};
    barcodes.append(barcodeTool->menu());
    build(this, fullToolbars(), fullMenus(barcodes));
    addCommandLineDock();
    drcTool->initDock();
    netlistTool->initDock();
    backgroundTool->initDock();
    extractionTool->initDock();
    drawing->setDetailLevelAuto();
    if (project::defaultGui) return;
    addMouseHelp();
    addMacros();
}
