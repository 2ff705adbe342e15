<?xml version="1.0" encoding="utf-8"?>
<!DOCTYPE TS>
<TS version="2.1" language="fr">
<context>
    <name></name>
    <message>
        <source>not used</source>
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
        <source>This file format is not supported yet.</source>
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
    <name>libraryManager</name>
    <message>
        <source>The library manager is not built yet.</source>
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
        <source>other:</source>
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
