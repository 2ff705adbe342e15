<?xml version="1.0" encoding="utf-8"?>
<!DOCTYPE TS>
<TS version="2.1" language="ru">
<context>
    <name></name>
    <message>
        <source>not used</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Change Component to </source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>LTSpice</name>
    <message>
        <source>Open of LT-Spice-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>QObject</name>
    <message>
        <source>Save of GDS-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>The file has a format that can not be saved. Choose another name!</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>The file holds no cells.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Fix %1 self-intersecting polygons</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>%1 not needed points removed</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Save of OpenAccess symbol</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Save of OpenAccess component</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Remove of OpenAccess component</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Load OpenAccess Netlist for cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>OpenAccess Library</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Select Library</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Register OpenAccess</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>OpenAccess is not aviable!</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>The try to load the OpenAccess plugin results in this error:</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Unable to load oa extension!

Error message:

</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>unknown error with oa plugIn</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Maskwerk OpenAccess</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>OK</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>%1 is not built yet</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Box</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Path</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Polygon</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cellarray</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Text</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Copy</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Move</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Move Point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Move By</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Rotate</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Mirror</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Copy to Layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Move to Layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Merge</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cut</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Delete</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Properties</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>New Razive</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Open Razive</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Attach Razive</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Update Cells</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Save Razive</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Save Razive As</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Screenshot</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Print Razive</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Pselect</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Fselect</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cselect</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Pdeselect</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Fdeselect</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cdeselect</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Select All</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Select Visible</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Deselect All</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Up</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Down</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Left</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Right</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Zoom In</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Zoom Out</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Zoom Fit All</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Zoom 1:1</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Zoom Mouse</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Select Cell (list)</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Select Cell (graphical)</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cellname</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>New Cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Delete Cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cell Flat</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cell Flat Multilevel</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Group Simple</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Undo</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Redo</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Set Grid</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Grid Coarser</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Grid Finer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Grid Automatic</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Show Grid</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Circle</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Sector</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Arc</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Spiral</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Remove Small Edges</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Round Elements</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Sizeadjust</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Scale</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Area</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Ruler</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Set Select to A</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Set Select to B</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>A + B</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>A * B</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>A - B</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>B - A</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>A exor B</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Snap to Grid</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Snap to Point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Snap to Line</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Snap to Middle of Line</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Snap to Center</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Snap to Intersection</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Setup</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Bezier 2nd</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Bezier 3rd</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Polygon Arc</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Path Select</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Path Deselect</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Polygon Select</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Polygon Deselect</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Box Select</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Box Deselect</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Text Select</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Text Deselect</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Convert to Polygon</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Convert to Box</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Select Active Layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Deselect Active Layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Set Error Layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Show DRC-Report</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Minimum Distance</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Minimum Distance Or Overlap</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Inside</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Minimum Size</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Minimum Overlap</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Overlapping Elements</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Minimum Element Distance</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>no Element</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>no Path</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>no Box</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>no Text</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>no Polygon</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>no Circle</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>only Circle</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Angle</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Start Macro Recording</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Stop Macro Recording</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Execute Macro</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Update Macros</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Generate Technology Macro</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Generate View Macro</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Copy Current Cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Extract Current Cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Extract Layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Invert Selection</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Convert to Circle</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Zoom Fit Selection</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Move X</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Move Y</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Circle / Ellipse</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Circle Fit</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Center in XY</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Center in X</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Center in Y</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Align to Center</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Align to X-Center</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Align to Y-Center</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Align to Value</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Align Left</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Align Right</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Align Top</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Align Bottom</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Strip Unneeded</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Paste</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Help</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>About</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>What&apos;s this</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Quit</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Length</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Length Element</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Setup 3D</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Render All</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Render Select</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Auto-Render</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Off/Hide</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Export 3D</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Next Razive</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Group</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Group Structure</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Group Global</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cell Up</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Strip Identical Elements</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Load Netlist</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Save Netlist</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Add Library</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Remove Library</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Rebuild with Library</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Remove Technology Layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Add Technology Layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Technology Layer Down</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Technology Layer Up</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Show Connections</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Set Place Mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Set Route Mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Set Node Mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Build Connections</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Save Extracted Netlist</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Razive verus Schematic</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Layer Manager</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Compare Cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Convert to Mesh...</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Crop Sharp Angles</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Code 39</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Code 39 Mod 43</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Code 128</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Code 128 A</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Code 128 B</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Code 128 C</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Datamatrix</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Crop With Selection</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Modify Corners</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Set Cell Origin</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Closed Path to Polygon</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Insert Polygon Point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Merge to Layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Layer Combination</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Element size</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Enclosure</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Overlap Distance</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>On Grid</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Save 3D Setup</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Set active Layer to A</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Set active Layer to B</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Schematic</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Open Razive Window</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Paint Details Auto</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Paint Details All</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Paint Details Level 1</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Paint Details Level 2</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Paint Details Level 3</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Goto XY</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Copy By</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>No Holes</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Minimum Notches</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Angle Check</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Dimension Check</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Area Check</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Perimeter Check</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Select/Edit</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Pselect/Pdeselect</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Fselect/Fdeselect</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cselect/Cdeselect</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Zoom In/Out</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Save/Save As...</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Open File/Import File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Select All/Select Visible/Deselect All</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Open File/Import File/Update File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Grid Automatic/Plus/Minus</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Select Cell (graphical)/Cell Up</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Strip Empty Cells</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Remove Cell Arrays</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Remove not Orthogonal References</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Create/Register Library</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Set Working Library</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Read Layer.Map</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>About OpenAccess</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Load OpenAccess Netlist</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Load OpenAccess View</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Remove Scaled References</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Show OpenAccess View Parameter</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Edit Macro</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Set Background Image</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Clear Background Image</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Close Design</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Select Cell By Name</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Clear Current Background Image</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Center Current Background Image</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Place Background Image</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Color Set</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Choose Color</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Preview Color</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Previous Cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Set Userunits</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Snap Shapes</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Bool on Layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Display Text</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Display Cells</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Show All Background Images</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Show Background Images in Cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Hide all Background Images</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Show Background Image</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Show Background Image in Cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Hide Background Image</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Auto Placement of Background Image</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Move Edge</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Background Image to Front</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Flat Dialog</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Group Dialog</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cross Section</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Electrical Extraction</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Toggle Violation View</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Clear Violation List</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Load Violation List</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Save Violation List</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Set DRC Region</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>DRC Setup</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Convert to Path</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Density Check</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Remove Overlap</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Self-Intersection</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Convert to Lines</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Separate Layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>no Zero Width</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Library Manager</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Display Surround</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Move Cell Up</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Move Cell Down</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Move Cell Left</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Move Cell Right</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Render View</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>A + B with delete A,B</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>A * B with delete A,B</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>A - B with delete A</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>B - A with delete B</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>A exor B with delete A,B</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>A - B with delete A,B</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>B - A with delete A,B</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Punch With Selection</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>QR-Code</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Delete Layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Delete Text</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Map Layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Show Statistic</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Select Layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Deselect Layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Fracture</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Clear DRC</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Width Dependent Distance</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Feature Request</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Edit Technology Layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Edit Netlist</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Razive verus Loaded Netlist</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Extract Component</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Extract Component (manual)</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Delete extracted Devices</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Select Statistic</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Search Pattern</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Delete Zero Width Path</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Notewerk</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Remove No DRC Violations</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Size Layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Paint Details Level 4</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Paint Details Level 5</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Automatic Placement</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Automatic Routing</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Micro-QR-Code</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Layer Density</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>only Rectangle</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Insert Slots...</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Separate Holes...</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Density Fill...</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Select Labeled Shapes...</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Set Active Layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Layer Visibility toggle</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Hide Other Layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Show All Layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Hide Unused Layers</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Disable Unused Layers</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Enable All Layers</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Hide Current Unused Layers</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Disable All Layers</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Import Layer Settings</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Bus</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Wire</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Label Node</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Port</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Bus Port</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Line</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Rectangle</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>New Sheet</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Set Sheet Name</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Delete Sheet</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>New Component</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Edit Component</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Select Component</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Ground</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Set Color</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Edit Item</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Copy to Razive</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Use as Component</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Add Component Library</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Component Info</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Execute</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Close</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Save All</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Search</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Search Next</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Replace</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Close Tool</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>noname</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Open...</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Attach...</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Save</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Print...</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Point select</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Form select</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cell select</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Point deselect</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Form deselect</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cell deselect</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Save As...</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Reset Layers</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Select Cell...</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Fine Routing</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Layer Sort by Number</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Layer Sort by Name</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Layer Sort by 3D Level</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Layers as Block</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Layers as List</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Open Razive...</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Flat...</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Group...</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Attributes</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>More Options</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>R extraction choose shape</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>R extraction set port</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>C extraction add conductor</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>C extraction add ground</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>C extraction clear all</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Import Component</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>Translator</name>
    <message>
        <source>Translation sources</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Compiled translations</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cannot open stdin!? (%1)</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cannot open %1: %2</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Unknown format %1 for file %2</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>No loader for format %1 found</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cannot save %1 files</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cannot open stdout!? (%1)</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cannot create %1: %2</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>No .qm saver available.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Not a translation source</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Line %1: %2</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>ap</name>
    <message>
        <source>Invalid Header</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Unknow entry</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Open of AP-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Import of AP-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Update with AP-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>AP-File is not converted to the real layout. See documentation for details.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Save of AP-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>AP file format can not be saved. Choose an other format!</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>arcFields</name>
    <message>
        <source>center</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>radius</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>angles</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>start</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>end</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>number of points</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>backgroundDock</name>
    <message>
        <source>Background</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>backgroundModule</name>
    <message>
        <source>Save of Background Images</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>File %1 can not be written.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>scale x +</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>scale x -</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>scale y +</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>scale y -</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>lock x/y ratio</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>rotate ccw</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>rotate cw</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>shear, move left bottom</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>shear, move right bottom</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>shear, upper right side</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>shear, lower right side</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>reset shear</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set shape color via color dialog</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>choose shape color from image</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>preview selected color</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set background color via color dialog</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>choose background color from image</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>preview background color</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Select Image</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>anchor to center</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>anchor to top left</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>vectorize pixel mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>vectorize threshold mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>pixel graphics</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>plug ins</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>all files</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>choose background image</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Aborted.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>%1 can not be loaded.</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>backgroundWidgetDialog</name>
    <message>
        <source>Form</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Setup</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>display mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>mix images and shapes</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>images in background</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>images in front of shapes</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>all images</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>image</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>position</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>anchor</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>center</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>top left</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Xanchor</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Yanchor</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>scale</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>(userunits/pixel)</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>rotation</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>shear</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Vectorize</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Pixel</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>shape color</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>range:</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>ignore</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>pixel</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Threshold</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>background color</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>threshold</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>rising</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>faling</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>barcodeMode</name>
    <message>
        <source>Cannot read barcode!</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Barcode Reader</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Content of the Barcode:&lt;br&gt;</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>barcodeModule</name>
    <message>
        <source>%1 can not hold this text!</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>The area is too small for this barcode!</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>boardLayers</name>
    <message>
        <source>Disabled layer is not saved</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>boolOnLayerDialog</name>
    <message>
        <source>Bool on Layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>layer set A</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>layer set B</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>boolean operation</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>A+B</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>A*B</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>A-B</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>B-A</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>AxorB</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>A merge</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>A invert</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>A xor</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>result layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>delete layer before</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>frames</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>auto</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>border:</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>no merge</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>merge small
shapes</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>merge all</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>OK</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>booleanHandler</name>
    <message>
        <source>Boolean: failed, a part of the result is missing</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>The recording begins anew with the groups A and B: please set them again.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Error: Operation in progress. Please wait!</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>boolean operation: no shape set</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>boolean operation failed: the shapes stay as they are</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Merge selected shapes to layer:</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>booleanThreadManager</name>
    <message>
        <source>Boolean: failed, a part of the result is missing</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>boxEdges</name>
    <message>
        <source>top</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>left</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>width</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>height</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>right</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>bottom</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>boxpropertiesdialog</name>
    <message>
        <source>Box Properties</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>datatype</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>coordinates</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>OK</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>brd</name>
    <message>
        <source>Unknow main entry</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>%1 (line %2)</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>unknow/unsupported element</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Unknown package</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Open of File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Import of File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Update with File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>cell</name>
    <message>
        <source>Flatten</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>cellSelectDialog</name>
    <message>
        <source>Select Cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>OK</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>cellrefarraypropertiesdialog</name>
    <message>
        <source>Cellrefarray Properties</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>transformation</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>origin</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>repeat</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>step x</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>step y</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>OK</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>cellrefpropertiesdialog</name>
    <message>
        <source>Cellref Properties</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>origin</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>transformation</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>OK</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>checkRun</name>
    <message>
        <source>, %1 shapes checked.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>no errors</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>%1 errors</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>%1 errors, the first ones have markers</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>cif</name>
    <message>
        <source>File corrupt.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Unknow entry</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Entry not used</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>&quot;4A&quot; Declare cell boundary</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>&quot;4B&quot; Attach instance name to cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>&quot;4&quot; not known</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Box outside cell. Element ignored.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Polygon outside cell. Element ignored.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Path outside cell. Element ignored.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Circle outside cell. Element ignored.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cell reference outside cell. Element ignored.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Unknow transformation</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Open of CIF-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Import of CIF-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Update with CIF-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Absolut width is not possible in CIF format.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Text is saved as &quot;4N&quot; record (signal label)</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>cellref magnification is ignored</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Array is too large for the file, data lost!</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>circular cell reference, saving not possible</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Save of CIF-File</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>command</name>
    <message>
        <source>Change of the design</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>compSelectDialog</name>
    <message>
        <source>Select Component</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>componentChooser</name>
    <message>
        <source>Select Library</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>componentFields</name>
    <message>
        <source>component</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>devicename</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>delete item</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>add item</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>parameter</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>value</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>components</name>
    <message>
        <source>Open</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>All Files</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>csv</name>
    <message>
        <source>Line without numbers ignored</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Open of CSV-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Import of CSV-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Update with CSV-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Save of CSV-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Only selected path and polygon elements in the current cell will be saved.</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>dataEntryDialog</name>
    <message>
        <source>Barcode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Enter the barcode data:</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>dc2</name>
    <message>
        <source>unsupported entity</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>The unit of the file is no number.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>layer out of range</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Open of DC2-File/NPGS</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Import of DC2-File/NPGS</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Update with DC2-File/NPGS</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Save of DC2-File/NPGS</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>text cannot be stored</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>def</name>
    <message>
        <source>File is incomplete.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>can not process entry</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Unknown orientation</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Open of DEF-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Import of DEF-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Update with DEF-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>The DEF file format is strong connected with the corresponding LEF file. For a correct display please open the corresponding LEF file first and then import or attach the DEF file.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>File corrupt!</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Unknown layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Too many vias, data lost!</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Unknown routing rule, wires have the width of their layer.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Unknown via</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>densityFillDialog</name>
    <message>
        <source>Density Fill</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>density</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>minimum distances</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>OK</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>designPage</name>
    <message>
        <source>user units</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>database units</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>keep resulting size of design</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>keep coordinates, scale resulting size</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Maskwerk</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>The design is too large for this database unit. It keeps its present one.</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>detachHolesDialog</name>
    <message>
        <source>Separate Holes</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>outline layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>hole layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>OK</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>display3d</name>
    <message>
        <source>top</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>bottom</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>displayCellDialog</name>
    <message>
        <source>Display Cells</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>show name</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>show cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>show origin</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>depth</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>unlimited</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>OK</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>displayPage</name>
    <message>
        <source>general</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>paint engine</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>unsorted</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>sorted (like 3d view)</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>transparent</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Changes will take effect after program restart!</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>mouse form</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>mouse</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>background</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>grid</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>select</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>highlight </source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>zero</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>text</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>font</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>iteration</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Information text size (e.g. ruler)</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>pixel</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>drawing</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>cellrefs</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>show name</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>show cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>show origin</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>depth</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>unlimited</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>grid automatic</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>minimum grid</source>
        <translation>наименьшая сетка</translation>
    </message>
    <message>
        <source>offset</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>render text</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>ignore rotation and mirror
 of text elements</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>edit in place</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>display surround</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>drawingField</name>
    <message>
        <source>Error: Operation in progress. Please wait!</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>pattern search: %1% completed</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>This change is not recorded.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Not recorded: this change is older than the recording.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>&quot;%1&quot; was left out: it would contain itself</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Rotate</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Enter Angle:</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Lower Left</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Upper Right</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Center</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Align Value</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Enter value:</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>repeat copy</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>number repetitions</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>The last copies would lie outside the drawing area!</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>no cellrefs exists</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Add Text</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Enter Text:</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Box</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Polygon</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Path</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Text</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Printing %1 %</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>File %1 can not be written.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>The selection would lie outside the drawing area!</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Generate Set View Macro</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>drc</name>
    <message>
        <source>Design Rule Checker on cell </source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Choose layer to display drc violations:</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Design Rule Checker</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Choose noDRC-layer:</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Can not write the violation list: </source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>A rule check is still running, abort it?</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>DRC Min Size</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>minimum size</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>options</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>merge before check
(avoids error on joining elements)</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>mark sharp angles as error</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>DRC Overlapping Elements</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>overlapping elements</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>DRC Min Element Distance</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>minimum distance</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>DRC Min Notches</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>minimum notch size</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>merge before check</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>mark slots as error</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>DRC No Holes</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>no holes</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>DRC Width Dependent Distance</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>width and minimum distance</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>width</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>distance</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>DRC Dimension</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>dimension</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Width / Short Side</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Length / Long Side</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Minimum</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Maximum</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Exact</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>DRC Area</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>area</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>DRC Angle</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>angle</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>90° angles</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>45° angles</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>actue angles bigger than</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>DRC Perimeter</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>perimeter</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>DRC Density</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>density</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>box size</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>DRC No Self-Intersection</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>no self-intersection</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>DRC Min Distance</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>layer 1</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>layer 2</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>mark off contact violations</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>DRC Inside</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>inside</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>layer must be inside</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>in Layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>in Layer (alternative)</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>or complete outside</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>DRC Enclosure</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>enclosure distance</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>DRC Min Overlap</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>overlap</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>DRC Overlap Distance</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>overlap distance</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>DRC Layer Combination</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Layer 1</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Layer 2</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Layer 3</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Layer 4</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Layer 5</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>DRC On Grid</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>on grid</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Only circle check on layer:</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Only rectangle check on layer:</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>No zero width path check on layer:</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>No element check on layer:</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>No path check on layer:</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>No box check on layer:</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>No polygon check on layer:</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>No text check on layer:</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>No circle check on layer:</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>drcWidgetDialog</name>
    <message>
        <source>Form</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>check area</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>complete cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>defined region</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>current view</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>illustration</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>list</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>graphical</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>checks</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>violations</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>dxf</name>
    <message>
        <source>missing y coordinate</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Block Name expected.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Name of Cellref expected.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>A block that isn&apos;t in the file can&apos;t be stretched.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Lengths are out of range.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Unexpected end of file.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>unused: </source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>open 3D files within the 3D viewer, all 3d shapes will be ignored</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>unknow group</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Section Name missing.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>unknow section</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Layer outside layertable.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Table Name expected.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Layer Name expected.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Open of DXF-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Import of DXF-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Update with DXF-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Round path ends are not possible in DXF format.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Mirrored texts are not possible in DXF format.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Array is too large for the file, data lost!</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>circular cell reference, saving not possible</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Save of DXF-File</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>dxf3d</name>
    <message>
        <source>Open of DXF-File (3D)</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Unexpected end of file.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Table Name expected.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Layer outside layertable.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Layer Name expected.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Save of DXF-File (3D)</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>The export was ended.</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>edif</name>
    <message>
        <source>Save of MWX-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>EDIF support is still under development, please report any problem!</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>sheet component not stored</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Not a edif file!</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Only edif version 2 is supported!</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Only edif level 0 is supported!</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Open of EDIF-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>There is no schematic in the file.</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>editComponentDialog</name>
    <message>
        <source>Edit Component</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>General</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Parameter</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Symbol</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Razive</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Extraction</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Netlist/Model</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>component</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>name</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>name of the component</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>prefix</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>prefix of the devicename</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>library</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>library file name</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>description</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>description for information only</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>parameter</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>type</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>default value</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>list values</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>options</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>supported option:
info, callback,unit,edit,display,parse,parseAsNum</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set new symbol</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>select the symbol</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>old symbol</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>label</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>label display next to this component</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>position of the label</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>label position</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>normal 0°</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>normal 90°</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>normal 180°</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>normal 270°</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>mirror 0°</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>mirror 90°</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>mirror 180°</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>mirror 270°</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>center origin</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>edit</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>a existing cell will be used for the layout</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>macro</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>a macro will create the required layout</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>OpenAccess</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>package</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>a existing cell is used for layout, devicename and pinnames are set</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>ignore</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>component will be ignore in the layout</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>extended</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>file name</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>filename of layout or macro</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>choose file</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>cell name</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>cellname</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>pin info</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>razive information to this component</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>extraction method</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>don&apos;t extract from layout</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>extraction parameter</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>device parameter</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>netlist format</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>model</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>model information, will only added once to the netlist</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>netlist</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>netlist information, will be added one time for each component</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Help</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>editComponent_</name>
    <message>
        <source>Library not valid!</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>The library has a component of this name already. Replace it?</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Yes</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>No</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Do you want to delete Maskwerk modifications
and restore the original component?</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Do you want to delete this component?</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Open</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>All Files</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Add Model/Netlist</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Enter Model/Netlist Name:</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>lib name</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>file name</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>view name</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>pin info</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Select Macro</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Maskwerk Macro</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>imported Symbol</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>editParameterDialog</name>
    <message>
        <source>parameter edit</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>show hidden parameters</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Ok</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>editTechnologyLayerDialog</name>
    <message>
        <source>Technology Layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Layer Type</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Via</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Conductor</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>square via</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>square / round</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>round via</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>global via
(connects all layer,
ignore d)</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>OK</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>electromask</name>
    <message>
        <source>use ascii encoding</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>File corrupt.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Open of Electromask-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Import of Electromask-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Update with Elekromask-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Can not open File: %1</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>layer information cannot be stored</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>non rectangular shape ignored</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Shape(s) smaller than half a micrometre got the size 0.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Save of Electromask-File</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>eps</name>
    <message>
        <source>Array is too large for the file, data lost!</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>arrays with more than 1500 elements may cause problems with some tools</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Save of PostScript-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Save of EPS-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Open of EPS-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Import of EPS-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Update with EPS-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>EPS/PS file can not be loaded!</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>errorreport</name>
    <message>
        <source>Aborted. </source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>File cannot be created.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Unknown problem with File.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>File is not writable.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>File does not exist.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cannot open File.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>File is not a valid File.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Executing abort.</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>fileFailure</name>
    <message>
        <source>The memory is full.</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>fileWrite</name>
    <message>
        <source>zlib compression init error %1</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>The file could not be replaced. The whole design is in %1</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>The old file is unchanged.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>No file was written.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>The file is incomplete.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>The file could not be written: %1.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>zlib compression error %1</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>filedialog</name>
    <message>
        <source>supported Formats</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>All Files</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Open</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Save</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>%1 already exists.
Do you want to replace it?</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>fileformatPage</name>
    <message>
        <source>Save regular polygon with more than 8 points as circle.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Add top cell reference at global scope</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>DXF units</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>end of line</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>scaling</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>maximal number of points for polygon and path elements</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>multi xy records for unlimit points per polygon (not part of GDS standard). 
If false, polygon are spiltted.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>store layer names (not part of GDS standard)</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Pad saved files to a length of N*2048 
(requiered for some tape storages)</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>box elements are saved as polygons</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>path elements are saved as polygons</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>text elements are saved as polygons</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>size for scale independent text (0 to ignore)</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>map layer on open/save</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Layer Manager</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>auto map layer/datatype</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>only save enabled layers</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>validate stored files and calculate checksum</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>add bounding box of library cells to layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Save: use Ctrapezoids</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Save: use Trapezoids</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Save: use Compressed Blocks</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>oa</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>plug in</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Changes will take effect after a restart!</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>tools</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>pixel</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>setup for all pixel formats like png, gif, jpg, ...</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>size per pixel/resolution</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>use userunits</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>read from file</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>pixel per meter</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>DPI</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>method</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>map colors to layers</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>grey scale with dithering</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>method parameter</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>optimize layer colors, starting with layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>color resolution</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>bit (lower values will result in a better performance)</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>minimum shape size relative to pixel size</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>number of size steps</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>shapes for white</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>shapes for black</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>CR LF</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>LF</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>more...</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Lamba</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>field delimiter:</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>database units for load/save</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Lamba in µm</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>filegeneral</name>
    <message>
        <source>Save of Maskwerk-Bundle</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>The bundle could not be written. The layout is in %1</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Load of Maskwerk-Bundle</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>File cannot be loaded. No valid macro!</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Generate Dump Macro</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cellref(s) can not be resolved. Empty cell added.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Databaseunits are different.Import is fitted.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Databaseunits are different. Precision is reduced!</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Identical cell exists, cell not added</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cell(s) updated.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cell(s) added.</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>flatDialog</name>
    <message>
        <source>flat</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>number of level</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>all</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>fractureDialog</name>
    <message>
        <source>Fracture</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>type</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>triangle</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>box</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>trapezoid</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>OK</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>gds</name>
    <message>
        <source>shape on disabled layer not saved</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Layer number too large for the file.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>File corrupt.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>unknown/unsupported record(s).</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Invalid unit ignored.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cell array with fractional steps, steps rounded.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cell array with fractional steps, single references made.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>layer names read from file</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>File empty.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Open of GDSII-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Import of GDSII-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Update with GDSII-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Open File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>File format cannot be opened in the layout window.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Line with more values than a record can hold, values lost.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Line that is no record, not written.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Save of GDS-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>circular cell reference, saving not possible</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>%1 elements stored.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>validation ok</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>file validation error</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>checksum not stored</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>gerber</name>
    <message>
        <source>unsupported macro primitive</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>The end of the file is missing.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>clear layer polarity is used and put on layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Polarity is ignored</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Rotation is ignored</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Mirroring is ignored</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Axis configuration not supported, please rotate and mirror by hand</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Scaling not supported, please scale by hand</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Offset not supported, please move by hand</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>unsupported parameter</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Too many repetitions, data lost!</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>File corrupt!</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Numbers with a decimal point are not supported.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>D code expected</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>unsupported G code</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>unsupported aperture</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>undefined aperture</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Open of Gerber-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Import of Gerber-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Update with Gerber-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Can not open File: %1</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>The database unit is not above 0.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Pathes must have a positive width to be saved in gerber format.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Save of gerber-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>No hierachy in gerber, current cell is flatten</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>gotoXYDialog</name>
    <message>
        <source>Goto XY</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>position</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Scale</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>OK</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>gridwidget</name>
    <message>
        <source>&quot;%1&quot; is no grid.</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>groupDialog</name>
    <message>
        <source>group</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>group method</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>group simple:
just replace selection</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>group:
replace selection and checks
whether new created cell exists. (default)</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>group structure:
search if identical structure exists in
current cell and replace it.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>group global
search if identical structure exists in
whole design and replace it.</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>guiWorkThread</name>
    <message>
        <source>Error: Operation in progress. Please wait!</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>main function exit code: </source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>guiWorkThread2</name>
    <message>
        <source>Error: Operation in progress. Please wait!</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>main function exit code: </source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>guiWorkThread3</name>
    <message>
        <source>main function exit code: </source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>There are too many windows to open another one.</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>importLibrary</name>
    <message>
        <source>Load Library</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>all supported Libraries</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Maskwerk Library</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Alliance Library</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>All Files</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>importLibraryDialog</name>
    <message>
        <source>Additional Import Library</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>layerDensityDialog</name>
    <message>
        <source>DRC Density</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>count overlapping area only once</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>density</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>calculation</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>layerManager</name>
    <message>
        <source>cross section view
click and move to adjust</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>color</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>layerManagerDialog</name>
    <message>
        <source>Layer Manager</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>enable</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>num</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>name</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>activate in setup to edit values</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>GDS/OASIS mapping</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>color/preview</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set color</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>shortkey</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Layer Shortkey</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set fill style</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>fill-styles</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>type</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>via</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>conductor</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>none/other</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>3d setting</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>up-level</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>thickness</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>down-level</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>a</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>1</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>b</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>c</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>d</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>square via</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>square / round</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>round via</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>global via
(connects all layer,
ignore d)</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>3d view</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Help</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>layerSetupDialog</name>
    <message>
        <source>Layer Setup</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>displayed layer controls</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>hide unused layers after loading</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>OK</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>layerSetupWidget</name>
    <message>
        <source>Form</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>enable Layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Layer Number</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>0</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Layer Name</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>GDS/OASIS layer mapping</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>GDS/OASIS mapping for datatype</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>all</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>layerTool</name>
    <message>
        <source>Layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Open the layer dock to choose layers by their keys.</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>layerbutton</name>
    <message>
        <source>Active</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Show</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Hide</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Hide Other</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Show All</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Lock</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Unlock</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Properties...</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Properties for Layer </source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>layerproperties</name>
    <message>
        <source>enable layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>color</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>disable layer</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>layerpropertiesdialog</name>
    <message>
        <source>Properties for Layer Nr. </source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Layer-Name</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set name</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set color</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Click to change color</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set state</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>state</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>active</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>visible</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>hidden</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>locked</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Shortkey</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>none</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set fill style</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Fill-Styles</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>3d setting</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>level</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>thickness</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>GDSII/OASIS mapping</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>GDSII/OASIS layer mapping</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>data type</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>GDSII/OASIS mapping for datatype</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>all</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>disable layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>OK</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>layers</name>
    <message>
        <source>Generate Macro Technogiefile</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Generate 3D Setup Macro</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>lef</name>
    <message>
        <source>can not process LAYER information</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>can not process %1 information</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Open of LEF-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Import of LEF-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Update with LEF-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>libDock</name>
    <message>
        <source>Components</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>libWidget</name>
    <message>
        <source>new component</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>libWidgetDialog</name>
    <message>
        <source>add library</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>remove library</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>new component</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>edit component</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>macro</name>
    <message>
        <source>Class element has no static member </source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Unknown parameter </source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>debug report</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Keyword for Class drawingField expected</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Can not write file </source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Unknown type </source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>main function (&quot;int main(){...}&quot;) not found.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Unknown identifier </source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>&quot;%1&quot; is switched off in macros that are opened as a layout. If you trust this one, run it with &quot;Execute Macro&quot;.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>What this macro has done can&apos;t be undone.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>A macro is still running, abort it?</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Unexpected end of File/File not found.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Executing abort.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Macro completed.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>row</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Filename expected.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Compiler-Command is not supported.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cell can not be placed here: </source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>macroPage</name>
    <message>
        <source>By default the program runs without any installation. However, to integrate macros into the main menu structure, you need to specify a folder that contains those macros. See macro documentation for details.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>macro directory</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>path</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>(separate pathes with :)</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>autostart macro</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>mainWindow</name>
    <message>
        <source>Help</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>There is no help page %1.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Utilities</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Macros</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Noname</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>No help available.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Main Menu</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>There are no release notes for this version.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Razive</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Debug</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Debug On/Off</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Clean</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cell Tools</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Circular Utilities</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Shape Utilities</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Adjust Utilities</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Measurement Tools</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Boolean Tools</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Snapping</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Convert Utilities</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>DRC Tools</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Technology</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Global Tools</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Align Utilities</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Clipboard</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>3D View</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Barcodes</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Layer Shortkeys</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Layer Setup</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Special Select</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Netlist Tools</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Misc</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Fine Select</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Edit In Place</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Shortcuts</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Navigation Shortcuts</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Group Shortcuts</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Draw Shortcuts</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Zoom Shortcuts</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Grid Shortcuts</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Shape Checks</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Import/Export</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>The key %1 runs &quot;%2&quot; now, no longer &quot;%3&quot;.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>File Operations</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Navigation Tools</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Zoom</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Drawing Tools</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Select Tools</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Grid Tools</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Select</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Draw</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Edit Tools</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Select Tools 2</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Snap Tools</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cell Tools 2</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Barcode Tools</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Macro Tools</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Command Line Tools</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>mapLayerDialog</name>
    <message>
        <source>map layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>from</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>to</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>unused</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>OK</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>mebes</name>
    <message>
        <source>Open of MEBES-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Import of MEBES-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Update with MEBES-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>File corrupt.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>unknow/unsupported command</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Pattern outside of the folder ignored.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Process of MEBES-Job-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>MEBES-Job-File import is still under development, please report any problem.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>File not found, try</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Can not open File: %1</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Invalid unit.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Repetition is larger than the memory.</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>miscPage</name>
    <message>
        <source>show report</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>always</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>on information</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>on warnings</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>on strong warnings</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>on errors</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>on fatal errors</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>never</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>updates</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>regular check for updates</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>modifyCornersDialog</name>
    <message>
        <source>Modify Corners</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>angle</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>type</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>added area</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>square size</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>ratio</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>chamfer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>fillet round</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>fillet bezier</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>OK</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>mouseHelp</name>
    <message>
        <source>Mouse Help</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Feature Search</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>mouseWidget</name>
    <message>
        <source>zoom</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>scroll</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>context menu</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>main-menu</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set subfunction</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>show menu</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>place component</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>component info</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>edit component</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>make active</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>toggle visibility</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>hide all other
layers</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>show all layers</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>select layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>edit properties</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set select
edit mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set box mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set path mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set polygon
mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set cellref
mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set cellrefarray
mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set text mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set copy mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set move mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set move single
point mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>move by</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set rotate mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set mirror mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>copy to layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>move to layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>merge</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set cut mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>delete</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set properties
mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>new drawing</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>open file</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>attach file</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>save file</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>screenshot</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>print</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>what this</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>point select</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>form select</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>cell select</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>point deselect</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>form deselect</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>cell deselect</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>select all</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>select visible</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>deselect all</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>scroll up</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>scroll down</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>scroll left</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>scroll right</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>zoom in</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>zoom out</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>zoom fit all</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>zoom to 1:1</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set zoom mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set cell name</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>new cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>delete cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>ungroup</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>group</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>undo</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>redo</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>reduce grid</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>increase grid</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>auto grid on</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>show/hide grid</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set circle mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set sector mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set arc mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set spiral mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>remove small
edges</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>round elements</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set scale mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>size adjust</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>calculate area</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set ruler mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Boolean: set active
layer to A</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Boolean: set active
layer to B</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Boolean: set
 select to A</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Boolean: set
 select to B</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>A + B</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>A * B</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>A - B</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>B - A</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>A eor B</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>A + B
</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>with delete</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>A * B
</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>A - B
</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>B - A
</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>A eor B
</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>snap to grid</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>snap to line</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>snap to middle
of line</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>snap to center</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>snap to points</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>open setup
dialog</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set bezier
2nd order mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set bezier
3rd order mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set polygon
arc mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>save file as</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>update cells
with file</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>ungroup 1x</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>ungroup all</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>select visible
path elements</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>deselect all
path elements</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>select visible
polygons</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>deselect all
polygons</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>select visible
box elements</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>deselect all
box elements</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>select visible
text elements</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>deselect all
text elements</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>convert
to polygon</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>convert
to box</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>deselect
active layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>select
active layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>show drc
window</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>clear
violations</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>load
violations</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>save
violations</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set DRC
region</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>min/max
violation view</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>drc: set
error layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>drc: show
report</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>drc: min
distance</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>drc: inside</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>drc: no
element</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>drc: no path</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>drc: no holes</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>drc: notches</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>drc: angles</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>drc: dimension</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>drc: area</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>drc: perimeter</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>drc: no box</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>drc: no text</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>drc: no
polygon</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>drc: min size</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>drc: min
overlap</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>drc: check
of layer comb.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set angle mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>reloads macros</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>start macro
recording</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>stop macro
recording</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>edit macro</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>copy current
cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>extract
cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>extract
layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>snap to
intersections</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>drc: overlap
elemets</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>invert
selection</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>convert
to circle</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>layer
manager</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set insert
point mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>hide unused
layers design</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>hide unused
layers cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>disable
unused layers</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>enable all
layers</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>disable all
layers</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>reset
layers</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set view
goto XY</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>copy
move by xy</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>cross
section</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>convert
to path</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>zoom fit
selection</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>bool on
layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set X move
mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>move edge</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>background
to front</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set Y move
mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set circle
from box mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set fit circle
mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set center x
mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set center
mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set center y
mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set align
center x mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set align
center mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set align
center y mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set align
 value mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set align
 left mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set align
 right mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set align
 top mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set align
 bottom mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>strip unneeded</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>copy to
clipboard</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>past from
clipboard</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>drc: minimum
element distance</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>all elements
in 3D</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>selected
elements in 3D</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>automatic all
elements in 3D</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>3d view off</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>export
3D view</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>save 3D
view setup</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>execute a
macro</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>setup
3D view</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>rotate 3D view</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>zoom 3D view</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>scroll 3D view</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>3D menu</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set length mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set length element
mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>select a cell
to show</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>enter grid</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>enter command</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>rotate
X axis</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>rotate
Y axis</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>rotate
Z axis</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>drc: only
circle</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>drc: only
rectangle</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>drc: no circle</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>drc: on grid</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>drc:min dis.
with overlap</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>drc: enclosure</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>drc: overlap
distance</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>select cell
to view</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set element
size mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>close
design</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>shap
shapes</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set active
layer by key</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>toggle layer
by shortkey</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>hide layer
by shortkey</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>all layer
visible</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Show Help</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>technologie
macro</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>next layout</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>generate
view macro</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set
userunits</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>simple group</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>global group</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>structure
group</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>cell up</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>strip identical
elements</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>load netlist</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>save netlist</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>add library</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>remove library</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>rebuild
library/netlist</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>remove select
technology layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>add new
technology layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>technology
layer down</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>technology
layer up</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>show
connections</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>crop sharp
angles</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>punch with
selection</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set route
mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>route
adjust</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>route 45°</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>route 90°</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>route fine</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set node
mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>build connections
+ extract netlist</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>extract netlist</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>save gen.
netlist</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>lvs
(schematic)</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>compare
cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>convert
to mesh</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>crop with
selection</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>modify
corners</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set cell
origin mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>closed path
to polygon</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>merge select
to active layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>sort layer
by number</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>sort layer
by name</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>sort layer
by 3d level</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>display layer
as block</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>display layer
as list</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>previous cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>strip emtpy
cells</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>select cell
by name</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>remove
cell arrays</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set
background</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>clear cur.
background</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>clear all
backgrounds</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>place
background</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>center
background</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set
color</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>choose
color</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>preview
color</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>remove not
orthogonal cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>removed scaled
cellrefs</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>barcode
code39</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>barcode
code39mod43</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>barcode
code128</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>barcode
code128A</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>barcode
code128B</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>barcode
code128C</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>barcode
datamatrix</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>paint details
level 5</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>paint details
level 4</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>paint details
level 3</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>paint details
level 2</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>paint details
level 1</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>paint details
all</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>paint details
auto</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>open
schematic</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>open
layout</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set bus
mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>del sheet</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set sheet
name</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>new sheet
mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set text
mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set arc
mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set circle
mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set rect
mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set line
mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set busport
mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set port
mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set lable
mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set wire
mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>remove
library</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>new component</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>edit
component</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>select
library</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set ground
mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set default
color</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>edit
item</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>copy to
layout</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>use as
component</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>zoom full</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>update file</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>execute</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>create/register
OpenAccess lib</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set working
library</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>read
layer.map</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>about
open access</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>load oa
netlist</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>OpenAccess
view open</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>OpenAccess
cell info</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>add oa library</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>toggle display
text</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>toggle display
cell refs</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>auto placement
background</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>background
show all</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>background
show all cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>background
hide all</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>background
show</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>background
show cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>background
hide</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>component
info</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>flat with
dialog</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>group with
dialog</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>RLC-extraction</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Attributes</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>More Options</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>drc: density</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>remove
overlap</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>drc: self
intersection</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>convert to lines</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>separate layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>delete layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>delete text</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>no zerro width</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>library manager</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set place
mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>surround view
on/off</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>current view
in 3D</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>import
layer settings</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>import
component</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>barcode
QR-code</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>fracture
select</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>clear DRC
errors</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>drc: width
dependent dis.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>review/edit
technology layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>edit netlist</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>lvs
(loaded netlist)</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>extract
component</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>extract
component maual</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>delete extracted
devices</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>delete all
devices infos</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Search Pattern</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>delete zero
width path</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>open
text editor</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>remove violations
on no DRC layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>size layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>automatic
routing</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>automatic
placeing</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>barcode
mirco QR-code</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>layer density</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>insert slots</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>separate holes</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>fill to density</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>select labeled
shapes</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>select element</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>select elements
in window</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>add element
to selection</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>add window
to selection</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>double click
start EditInPlace</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>double click
end EditInPlace</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>double click
properties</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>source point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>dest. point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>copy</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>move</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>add selected
shapes</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>substract
selected shapes</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>%1.point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>end mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>perpendicular
point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>abort</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>clear last
point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>select single
form</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>replace select
single form</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>select forms
one in window</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>select forms
all in window</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>replace selection
one in window</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>replace selection
all in window</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>deselect single
form</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>deselect forms
one in window</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>deselect forms
all in window</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>select all except
single form</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>select all except
one in window</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>select all except
all in window</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>select point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>select points
in window</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>replace selection
single point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>replace selection
points in window</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>select point+cells
in window</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>deselect point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>deselect points
in window</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>select all except
single point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>select all except
in window</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>deselect point+cells
in window</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>select single
cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>select cells
in window</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>next
cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>replace selection
single cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>replace selection
cell in window</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>deselect single
cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>deselect cells
in window</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>select all except
single cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Box: 1.corner</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Box: center</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Box: 2.corner</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>square</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>centered
box</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>centered
square</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Polygon:
%1.point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>close polygon</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cellref:
origin</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>rotate
ccw</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>rotate
cw</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>mirror</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>CellrefArray:
origin</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>CellrefArray:
spacing</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Text: origin</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Path:
%1.point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>free hand</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>next path</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>show node</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Ruler: origin</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>perpendicular
measurement</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>make ruler
permanent</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Length:
%1.point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>next length</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>measure distance
to element</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Angle: center</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Angle: set
first angle</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Circle fit:
%1.point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>fit to circle</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Circle: 1st corner</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>2nd corner</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Circle in square</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Ellipse</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Spiral: center</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set start radius</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set end radius</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Circle: center</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set radius</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Sector: center</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set arc</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Arc: center</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Polygon Arc:
center</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set start</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Bezier2:
start</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set end</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set bezier
point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Bezier3:
start</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set bezier
start point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set bezier
end point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>-&gt; zoom in
&lt;- zoom out</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Mirror:
%1.point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>axis mirror</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>copy mirror</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>axis
copy mirror</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Move X: source
point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set destination
point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Move Y: source
point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Move: source
point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>perpendicular
move</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>move point:
this element</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>open point
dialog</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>next element</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>move to</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>insert point
via mouse</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>insert point
via dialog</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>insert point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>move edge
via mouse</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>move edge
via dialog</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set cell
origin</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Rotate:
center</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Rotate graphical
center</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>copy rotate</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Rotate
with x-axis</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Rotate graphical
1. angle</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Rotate</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Rotate
perpendicular</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Copy: source
point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>copy by</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>perpendicular
copy</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>repeat copy</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cut:
%1.point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>cut</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>perpendicular
cut</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Scale: set orgin</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set source
point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Properties:
open dialog</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>choose
from list</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>next
element</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Properties:
basic editing</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Align:
1st point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Align:
2nd point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>center
point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>center at</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>align left</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>align at</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>align right</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>align top</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>align bottom</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>align value
fix point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set move point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>cross section
%1.point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>perpendicular
cross section</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>move
image</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>rotate
image</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>scale
image</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>shear
image</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>select
color</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>image point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>design point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>auto align</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>cell
edit in place</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>choose cell
from list</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Barcode:
 1.corner</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Barcode:
 2.corner</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>read
barcode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>netlist
link</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>place:
origin</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>start route</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>level up</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>level down</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>label node</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>box</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>vias up</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>vias down</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>add new
point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>end route</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>R extraction
choose shape</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>R extraction
port 1</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>R extraction
port 2</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>DRC: 1.corner</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>DRC: 2.corner</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>place port
on active layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>start wire</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>next wire
point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>exit wire</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>change way</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>start bus</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>exit bus</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>place port</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>place bus port</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>line
enter point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>line
exit</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>rectangle:
1.point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>rectangle:
2.point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>circle:
1.point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>circle:
2.point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>arc: center</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>arc: 1.point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>arc: 2.point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>place text</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>polygon
enter point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>polygon
close</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>place ground</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>do razive
component/node</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set new
label orgin</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set new
orgin</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>perpendicular</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>mouseWidgetDialog</name>
    <message>
        <source>Form</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>moveByDialog</name>
    <message>
        <source>Move By</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>movement</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>OK</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>multiToolButton</name>
    <message>
        <source>&lt;p&gt;Select a subfunction.&lt;/p&gt;</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>mwx</name>
    <message>
        <source>Open of MWX-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>There is no schematic in the file.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Save of MWX-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>sheet requires not served component</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>namedLayers</name>
    <message>
        <source>Add layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>unknow layer</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>netDock</name>
    <message>
        <source>Netlist</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>netListModule</name>
    <message>
        <source>all supported Netlists</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>All Files</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Yes</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>No</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>A netlist exists! Do you want to delete it?</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Load Netlist</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Rebuild Library</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Number of connections does not match</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>empty cell added</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Library file does not contain cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Macros of received libraries are not run</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>use library</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Can not open File </source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>use Cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Loading netlist:</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Can not open partlist %1.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Fileformat not supported.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Existing netlist was replaced.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Netlist</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Automatic Placement</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Show Connections</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Route 90</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Route 45</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Route Fine</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Route Adjust</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Automatic Routing</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>build connections</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>set node mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Save Netlist</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>unknow netlist format</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>netWidgetDialog</name>
    <message>
        <source>Form</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Setup</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>displayed netlist</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>schematic</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>loaded</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>extracted</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>export (displayed netlist)</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>import</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Place</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>devices</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Route</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>nodes</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Extraction</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>extraction</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>LVS</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>netlistPage</name>
    <message>
        <source>generation</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>hierarchy</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>razive extraction</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>options</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>automatic trigger of extraction of netlists/connections</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>extract any connected cell reference even without type information as a netlist device</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>global nodes (regular expression)</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>e.g. &apos;^.{1,50}!$&apos; for nodes ending with a &apos;!&apos;</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>prefix for unnamed nodes</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>(also used for netlists extracted from schematic)</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>import</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>manage import libraries</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>use component library</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>VHDL import upper any name</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>oaCellInfo</name>
    <message>
        <source>parameter</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>value</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>oaCellInfoDialog</name>
    <message>
        <source>Cell Info</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>OpenAccess</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>library:</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>-</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>cell:</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>view:</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Parameter</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Clear</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Close</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>oaPlugInHelper</name>
    <message>
        <source>Load of OpenAccess component</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Save of OpenAccess.Cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Parametric cell can not be saved</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>unplaced cell not saved</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>magnification can not be saved in OpenAccess</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Reference without a cell is not saved.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>non orthogonal array spacing can not be saved in OpenAccess</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Open of OpenAccess</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Import of OpenAccess</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Update with OpenAccess</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Unknown Librtary: </source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Open of OpenAccess schematic</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Save of OpenAccess schematic</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>No OpenAccess sheet</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>A bus cannot be used in OpenAccess</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>not type, device omitted</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>oaView</name>
    <message>
        <source>Not a valid file name</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Not a valid OpenAccess Library</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>oasis</name>
    <message>
        <source>shape on disabled layer not saved</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Text presentation can not be saved in OASIS files.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Scaled text can not be saved in OASIS files.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Rotated text can not be saved in OASIS files.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Negavite/absolut width is not possible in OASIS files.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Unsigned Long Integer with more then 60 Bit.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Unsigned Integer with more then 32 Bit.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Integer with more then 32 Bit.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Unkown real Format.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Compressed block inside of a compressed block.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Error in decompression, no data</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Error in decompression</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Text lable is missing.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>%1 elements loaded.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>File is not OASIS-Format.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Incorrect magic bytes</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Element outside of a cell.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Unknown/unsupported Record.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Unknown/unsupported version of OASIS: </source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Invalid unit.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Error in layername/textlayername</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Invalid magnification ignored.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Point list unknown.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Shape(s) without a size.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Repetition is larger than the memory.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Trapezoid unknown.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Open of OASIS-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Import of OASIS-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Update with OASIS-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Repetition unknown.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Edge is too long for the file.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>%1 elements stored.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>zlib compression error</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>circular cell reference, saving not possible</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Save of OASIS-File</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>odb</name>
    <message>
        <source>unsupported apertur</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>What takes copper away is added.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Unkown entry</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>wrong format</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Illegal layer row.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Can not open File: %1</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Open of ODB++-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Import of ODB++-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Update with ODB++-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Pathes must have a positive width to be saved in ODB++ format.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>No hierachy in odb++, current cell is flatten</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Save of odb++ -File</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>parameterEdit</name>
    <message>
        <source>Devicename</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>pathpropertiesdialog</name>
    <message>
        <source>Path Properties</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>datatype</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>width</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>caps</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>no caps</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>round caps</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>square caps</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>edit points</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>OK</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>pixel</name>
    <message>
        <source>Open of Pixel-Image-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Import of Pixel-Image-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Update with Pixel-Image-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>The picture is larger than a layout can be.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Save of Pixel-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Only visible layers in the current cell are saved!</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>The current cell is empty.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>The picture would have %1 x %2 pixels. Set a lower resolution.</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>placeCellDialog</name>
    <message>
        <source>Place Cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Repeat</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>OK</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>placementFields</name>
    <message>
        <source>Magnification</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Angle</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>mirror X</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>pointEntryDialog</name>
    <message>
        <source>Point Entry</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>coordinates</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>OK</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>polygonpropertiesdialog</name>
    <message>
        <source>Polygon Properties</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>datatype</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>coordinates</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>edit points</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>OK</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>poswidget</name>
    <message>
        <source>This bar indicates the position of the mouse.</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>propertyEdit</name>
    <message>
        <source>property</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>value</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>propertyEditDialog</name>
    <message>
        <source>Attributes</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>attributes</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>delete item</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>add item</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Ok</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>qucs</name>
    <message>
        <source>Open of MWX-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>razive</name>
    <message>
        <source>Cell Name</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Enter Cell Name</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Do you want to delete this cell?</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>not possible, no other cells</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Compare Cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Select Cell to be compared with the current cell. Different elements will be selected.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Choose layer to be separated into a new design:</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>A file is still being written, abort it?</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>A macro is still running, abort it?</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Error: Operation in progress. Please wait!</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Command Line Tools</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Please use the boolean tool to merge many shapes.
It has a much better performance!

Do you really want to merge the selected shapes?</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Do you want to delete all path elements with a width of zero or less
in all cells of the design?</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Do you want to delete all text elements in all cells of the design?</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Do you want to delete all cells not needed in the current cell?</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Do you want to extract the current cell? All other cells will be deleted!</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Loaded %1</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Loading aborted.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>please open from Wirewerk</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>There is no file %1.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Import aborted.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Imported %1</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Update aborted.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Updated %1</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Save</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cells of the design replace other files of the folder:
%1
Do you want to replace them?</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Saving aborted.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>File %1 saved.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>File %1 could not be saved.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>No more windows possible.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>asym</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Choose layer to be selected:</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Choose layer to be deselected:</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Move selected shapes to layer:</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Copy selected shapes to layer:</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Choose layer to be extracted. All shapes on other layers will be deleted!</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Choose layer to be deleted in all cells of the design:</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>main function exit code: </source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Execute Macro</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Maskwerk Macro</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>All Files</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Edit Macro</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>python file</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Start Recording first!</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>recorded macro</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Aborted.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>%1 already exists.
Do you want to replace it?</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Macro generated.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Generate Technology Macro</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Enter first Layer to be generated:</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Enter last Layer to be generated:</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Generate Technology Macro: Choose Filename</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Generate 3d Setup Macro: Choose Filename</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>view macro</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Import Layer Settings</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Copy By</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Copy Movement</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Round</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Round to a multiply of:</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Snap</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Snap with a radius of:</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Remove small Edges</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Remove Edges smaller than:</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Crop Sharp Angles</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Insertion size:</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Printing aborted.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Printing...</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Printing completed.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Printing failed.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Printing completed</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Save Screen Shot</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>3D data/screenshot save dialog</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>not possible, no independent cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>No independent cell! Do you want to use selected elements instead?</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>not possible, no independend cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>No independend cell! Do you want to use selected elements instead?</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Yes</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>No</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Do you want to save the changes to the document?</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Nothing selected!</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Unclear selection!</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>no cellrefs exists</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>don&apos;t generate</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Slots need a length or a distance!</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Remove overlapping shapes on layer:</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Search Pattern</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Please selected a single rectangle
to define the pattern to be searched
in the current displayed cell!</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cell Select</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>About Maskwerk</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Maskwerk edits the layouts of integrated circuits and photomasks.
Build %1</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>No other layout window found! Open it with &apos;file/new&apos;</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>The scale must be above zero.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>The selected elements have an area of: </source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>An operation is still running, abort it?</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>rotateDialog</name>
    <message>
        <source>rotate</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Enter angle:</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Center of Rotation</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>OK</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>schematic</name>
    <message>
        <source>Components</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Schematic</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Do you want to save the changes to the document?</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Yes</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>No</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Maskwerk: Schematic </source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Schematic_</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>The page could not be printed.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>screenshot save dialog</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>File %1 can not be written.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Sheet Name</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Enter Sheet Name</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Razive</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Do you want to delete this sheet?</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Pan Tools</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Sheet Select</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Draw</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Edit</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Navigation Tools</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>File Operations</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Sheet</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Zoom</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Help</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>schematicDisplay</name>
    <message>
        <source>Unknown file format!</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Schematic: Open File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Schematic: Save File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Save of Netlist-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Format:</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Unknown netlist format.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>schematicPage</name>
    <message>
        <source>def. pin</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>def. dev</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>def. text</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>def. inst.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>wire color</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>bus color</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>selectCell</name>
    <message>
        <source>and more ...</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>selectCellDialog</name>
    <message>
        <source>Select Cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>OK</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>selectElement</name>
    <message>
        <source>and more ...</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>list selected elements only</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>selectElementDialog</name>
    <message>
        <source>Select Element</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>OK</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>selectGridDialog</name>
    <message>
        <source>Select Grid</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>In this dialog the Grid and the Offset of the Grid can be adjusted.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>grid automatic</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>grid</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>offset</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>OK</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>selectLabeledShapesDialog</name>
    <message>
        <source>Select Labeled Shapes</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>text layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>label</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>(leave empty for all labels)</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>shape layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>OK</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>selectLayerDialog</name>
    <message>
        <source>choose layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>OK</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>selectStatistic</name>
    <message>
        <source>path</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>box</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>polygon</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>text</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>vertex</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>none</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Shapes</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>References</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Select Statistic</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>selectViewDialog</name>
    <message>
        <source>OpenAccess View</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Library</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cell</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>View</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>OK</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>selectwidget</name>
    <message>
        <source>This bar indicates all selected element in the actual cell.</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>setUserunitDialog</name>
    <message>
        <source>Set User Units</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>OK</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>setup</name>
    <message>
        <source>layer</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>setupWindow</name>
    <message>
        <source>Select Font</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Supported Formats</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>All Files</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>choose oa plugin</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>plug ins</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>all files</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Choose Macro Directory</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Choose Autostart Macro</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>automatic</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>always as blocks</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>always as list</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Shapes</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Fileformat</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Design</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Display</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>User Interface</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Macro</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Netlist</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Schematic</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Misc</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>setupWindowDialog</name>
    <message>
        <source>setup</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Help</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>OK</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>sfiledialog</name>
    <message>
        <source>All Files</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>supported Formats</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Open</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Save</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Import to Library</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>shapesPage</name>
    <message>
        <source>general</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>shape constraint</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>all angle</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>fine angle (5°)</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>polygon checks</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>remove not needed points</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>fix selfintersecting polygons</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>If unsure, say yes.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>defaults</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>path</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>width</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>caps</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>no caps</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>round caps</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>square caps</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>text</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>negative for scale independent</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>presentation</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>left</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>mid</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>right</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>top</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>center</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>bottom</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>angle resolution</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>angle/point</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>bezier iteration</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>shortKeyButton</name>
    <message>
        <source>none</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>sizeLayerDialog</name>
    <message>
        <source>Size Layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>size adjust</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>OK</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>sizeadjustDialog</name>
    <message>
        <source>Sizeadjust</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>value</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>asymmetric sizing</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>value X</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>value Y</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>OK</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>slotSelectDialog</name>
    <message>
        <source>Insert Slots</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>width and minimum distance</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>OK</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>source</name>
    <message>
        <source>Non orthogonal transformations are not possible</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>invalid code %1</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>invalid code</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>File empty.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>File corrupt.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Open of SOURCE-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Import of SOURCE-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Update with SOURCE-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Too many cells with the same name.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>SOURCE is setup with a different database unit, database units fitted.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Save of SOURCE-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>The design is too large for the database unit of SOURCE.</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>statistic</name>
    <message>
        <source>filename</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Design Statistic</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>cells</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>top cells</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>cellref arrays</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>cellrefs</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>path</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>box</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>polygon</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>text</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>vertex</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>current cells</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>cell name</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>size</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>minimum</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>maximum</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>svg</name>
    <message>
        <source>This is not a svg file/Unknow main entry</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Lengths are out of range.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>(line %1)</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>unknow/unsupported element</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>unknow/unsupported transformation</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Groups are nested too deeply.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>unknow/unsupported subelement</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>refered cell not found</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Open of SVG-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Import of SVG-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Update with SVG-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Stretched texts and cells keep their shape.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Lengths with other units than px are not supported.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Path caps can not be saved in svg.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Hierarchical design can not be display by some svg viewers.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Array is too large for the file, data lost!</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cellrefarrays saved as cellrefs</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>circular cell reference, saving not possible</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Save of SVG-File</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>svgSchematic</name>
    <message>
        <source>Save of SVG-File</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>symbolWidget</name>
    <message>
        <source>Label ...</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>technologyLayersDialog</name>
    <message>
        <source>Extracted from the LayerManager</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>textDisplay</name>
    <message>
        <source>Open of Text-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>The file isn&apos;t a text.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Save of Text-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>The text holds characters that its encoding &quot;%1&quot; lacks.</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>textEdit</name>
    <message>
        <source>A macro is still running, abort it?</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Help</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>File Operations</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Search</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>replace with</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Files</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Exec</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Text Edit</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Do you want to save the changes to the document?</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Yes</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>No</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>textFileWidgetDialog</name>
    <message>
        <source>Form</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>textproperties</name>
    <message>
        <source>pixel</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>textpropertiesdialog</name>
    <message>
        <source>Text Properties</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>text</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>width</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>negative for scale independent</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>origin</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>datatype</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>presentation</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>left</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>mid</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>right</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>top</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>center</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>bottom</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>transformation</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>OK</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>timewidget</name>
    <message>
        <source>running</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>tld</name>
    <message>
        <source>File corrupt.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>layer out of range</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Can not open File: %1</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Open of TLD/TLC-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Import of TLD/TLC-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Update with TLD/TLC-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Save of TLD-File</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>TLD file format can not be saved. Choose an other format!</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>toMeshDialog</name>
    <message>
        <source>Convert to Mesh</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>width and space</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>OK</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>tolvaneTech</name>
    <message>
        <source>layer</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>translationModule</name>
    <message>
        <source>Translation</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>No translation source file found!</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>The translation can not be prepared.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>The program can not be started again.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>The translation can not be stored.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>File stored!&lt;br&gt;Improvements will take effect with the next restart.&lt;br&gt;&lt;br&gt;Please mail file &apos;&lt;i&gt;%1&lt;/i&gt;&apos; to &lt;a href=&quot;mailto:%2&quot;&gt;%2&lt;/a&gt; to add your improvement the Maskwerk project!</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>translationWidgetDialog</name>
    <message>
        <source>Form</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>unitSelector</name>
    <message>
        <source>use user units</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>other:</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>userinterfacePage</name>
    <message>
        <source>general</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>language</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Changes will take effect after program restart!</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>window style</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>window options</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>show menubar</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>show menu icons</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>swap scroll direction</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>layer</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>displayed layer controls</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>(restart to update mainmenu)</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>hide unused layers after loading</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Maskwerk Default Mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Viewer Mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Basic Mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Reduced/Intermediate Mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Full Mode</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Custom Mode</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>userunitsInputDialog</name>
    <message>
        <source>OK</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>vhdlParser</name>
    <message>
        <source>keyword expected</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>semicolon expected</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>parse error, not supported VHDL syntax</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>&apos;(&apos; expected</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>&apos;)&apos; expected</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>&apos;:&apos; expected</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>number expected</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>row</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>view3dModule</name>
    <message>
        <source>Save of the 3D View</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>There is no 3D view to save.</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>System</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>This function is not available
due to a inadequate graphic card</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Rotate X</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Rotate Y</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>Rotate Z</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>window3d</name>
    <message>
        <source>3D View</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>The 3D view may fail
due to a inadequate graphic card</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>The quality of the 3D view is reduced
due to a inadequate graphic card</source>
        <translation type="unfinished"></translation>
    </message>
</context>
<context>
    <name>workThread3d</name>
    <message>
        <source>3D View (inflated)</source>
        <translation type="unfinished"></translation>
    </message>
    <message>
        <source>3D View</source>
        <translation type="unfinished"></translation>
    </message>
</context>
</TS>
