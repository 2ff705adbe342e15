<?xml version="1.0" encoding="utf-8"?>
<!DOCTYPE TS>
<TS version="2.1" language="de">
<context>
    <name>LTSpice</name>
    <message>
        <source>Open of LT-Spice-File</source>
        <translation>LT-Spice-Datei öffnen</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Die Datei kann nicht geöffnet werden.</translation>
    </message>
</context>
<context>
    <name>QObject</name>
    <message>
        <source>The file has a format that can not be saved. Choose another name!</source>
        <translation>Das Format der Datei kann nicht gespeichert werden. Wählen Sie einen anderen Namen!</translation>
    </message>
    <message>
        <source>The file holds no cells.</source>
        <translation>Die Datei enthält keine Zellen.</translation>
    </message>
    <message>
        <source>Fix %1 self-intersecting polygons</source>
        <translation>%1 sich selbst schneidende Polygone repariert</translation>
    </message>
    <message>
        <source>%1 not needed points removed</source>
        <translation>%1 unnötige Punkte entfernt</translation>
    </message>
    <message>
        <source>Save of OpenAccess symbol</source>
        <translation>OpenAccess-Symbol speichern</translation>
    </message>
    <message>
        <source>Save of OpenAccess component</source>
        <translation>OpenAccess-Komponente speichern</translation>
    </message>
    <message>
        <source>Remove of OpenAccess component</source>
        <translation>OpenAccess-Komponente entfernen</translation>
    </message>
    <message>
        <source>Load OpenAccess Netlist for cell</source>
        <translation>OpenAccess-Netzliste laden für Zelle</translation>
    </message>
    <message>
        <source>OpenAccess Library</source>
        <translation>OpenAccess-Bibliothek</translation>
    </message>
    <message>
        <source>Select Library</source>
        <translation>Bibliothek wählen</translation>
    </message>
    <message>
        <source>Register OpenAccess</source>
        <translation>OpenAccess anmelden</translation>
    </message>
    <message>
        <source>OpenAccess is not available!</source>
        <translation>OpenAccess ist nicht verfügbar!</translation>
    </message>
    <message>
        <source>The try to load the OpenAccess plugin results in this error:</source>
        <translation>Der Versuch, das OpenAccess-Plug-in zu laden, ergab diesen Fehler:</translation>
    </message>
    <message>
        <source>Unable to load oa extension!

Error message:

</source>
        <translation>Die OpenAccess-Erweiterung kann nicht geladen werden!

Fehlermeldung:

</translation>
    </message>
    <message>
        <source>unknown error with oa plugIn</source>
        <translation>unbekannter Fehler im OpenAccess-Plug-in</translation>
    </message>
    <message>
        <source>Maskwerk OpenAccess</source>
        <translation>Maskwerk OpenAccess</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Box</source>
        <translation>Rechteck</translation>
    </message>
    <message>
        <source>Path</source>
        <translation>Pfad</translation>
    </message>
    <message>
        <source>Polygon</source>
        <translation>Polygon</translation>
    </message>
    <message>
        <source>Cell</source>
        <translation>Zelle</translation>
    </message>
    <message>
        <source>Cellarray</source>
        <translation>Zellenfeld</translation>
    </message>
    <message>
        <source>Text</source>
        <translation>Text</translation>
    </message>
    <message>
        <source>Copy</source>
        <translation>Kopieren</translation>
    </message>
    <message>
        <source>Move</source>
        <translation>Verschieben</translation>
    </message>
    <message>
        <source>Move Point</source>
        <translation>Punkt verschieben</translation>
    </message>
    <message>
        <source>Move By</source>
        <translation>Verschieben um</translation>
    </message>
    <message>
        <source>Rotate</source>
        <translation>Drehen</translation>
    </message>
    <message>
        <source>Mirror</source>
        <translation>Spiegeln</translation>
    </message>
    <message>
        <source>Copy to Layer</source>
        <translation>Auf Ebene kopieren</translation>
    </message>
    <message>
        <source>Move to Layer</source>
        <translation>Auf Ebene verschieben</translation>
    </message>
    <message>
        <source>Merge</source>
        <translation>Vereinigen</translation>
    </message>
    <message>
        <source>Cut</source>
        <translation>Schneiden</translation>
    </message>
    <message>
        <source>Delete</source>
        <translation>Löschen</translation>
    </message>
    <message>
        <source>Properties</source>
        <translation>Eigenschaften</translation>
    </message>
    <message>
        <source>New Razive</source>
        <translation>Neues Razive</translation>
    </message>
    <message>
        <source>Open Razive</source>
        <translation>Razive öffnen</translation>
    </message>
    <message>
        <source>Attach Razive</source>
        <translation>Razive anfügen</translation>
    </message>
    <message>
        <source>Update Cells</source>
        <translation>Zellen aktualisieren</translation>
    </message>
    <message>
        <source>Save Razive</source>
        <translation>Razive speichern</translation>
    </message>
    <message>
        <source>Save Razive As</source>
        <translation>Razive speichern unter</translation>
    </message>
    <message>
        <source>Screenshot</source>
        <translation>Bildschirmfoto</translation>
    </message>
    <message>
        <source>Print Razive</source>
        <translation>Razive drucken</translation>
    </message>
    <message>
        <source>Pselect</source>
        <translation>Punkte wählen</translation>
    </message>
    <message>
        <source>Fselect</source>
        <translation>Formen wählen</translation>
    </message>
    <message>
        <source>Cselect</source>
        <translation>Zellen wählen</translation>
    </message>
    <message>
        <source>Pdeselect</source>
        <translation>Punkte abwählen</translation>
    </message>
    <message>
        <source>Fdeselect</source>
        <translation>Formen abwählen</translation>
    </message>
    <message>
        <source>Cdeselect</source>
        <translation>Zellen abwählen</translation>
    </message>
    <message>
        <source>Select All</source>
        <translation>Alles auswählen</translation>
    </message>
    <message>
        <source>Select Visible</source>
        <translation>Sichtbares auswählen</translation>
    </message>
    <message>
        <source>Deselect All</source>
        <translation>Auswahl aufheben</translation>
    </message>
    <message>
        <source>Up</source>
        <translation>Nach oben</translation>
    </message>
    <message>
        <source>Down</source>
        <translation>Nach unten</translation>
    </message>
    <message>
        <source>Left</source>
        <translation>Nach links</translation>
    </message>
    <message>
        <source>Right</source>
        <translation>Nach rechts</translation>
    </message>
    <message>
        <source>Zoom In</source>
        <translation>Vergrößern</translation>
    </message>
    <message>
        <source>Zoom Out</source>
        <translation>Verkleinern</translation>
    </message>
    <message>
        <source>Zoom Fit All</source>
        <translation>Alles zeigen</translation>
    </message>
    <message>
        <source>Zoom 1:1</source>
        <translation>Zoom 1:1</translation>
    </message>
    <message>
        <source>Zoom Mouse</source>
        <translation>Zoom mit der Maus</translation>
    </message>
    <message>
        <source>Select Cell (list)</source>
        <translation>Zelle wählen (Liste)</translation>
    </message>
    <message>
        <source>Select Cell (graphical)</source>
        <translation>Zelle wählen (grafisch)</translation>
    </message>
    <message>
        <source>Cellname</source>
        <translation>Zellname</translation>
    </message>
    <message>
        <source>New Cell</source>
        <translation>Neue Zelle</translation>
    </message>
    <message>
        <source>Delete Cell</source>
        <translation>Zelle löschen</translation>
    </message>
    <message>
        <source>Cell Flat</source>
        <translation>Zelle auflösen</translation>
    </message>
    <message>
        <source>Cell Flat Multilevel</source>
        <translation>Zelle über alle Ebenen auflösen</translation>
    </message>
    <message>
        <source>Group Simple</source>
        <translation>Einfach gruppieren</translation>
    </message>
    <message>
        <source>Undo</source>
        <translation>Rückgängig</translation>
    </message>
    <message>
        <source>Redo</source>
        <translation>Wiederholen</translation>
    </message>
    <message>
        <source>Set Grid</source>
        <translation>Raster setzen</translation>
    </message>
    <message>
        <source>Grid Coarser</source>
        <translation>Raster gröber</translation>
    </message>
    <message>
        <source>Grid Finer</source>
        <translation>Raster feiner</translation>
    </message>
    <message>
        <source>Grid Automatic</source>
        <translation>Raster automatisch</translation>
    </message>
    <message>
        <source>Show Grid</source>
        <translation>Raster zeigen</translation>
    </message>
    <message>
        <source>Circle</source>
        <translation>Kreis</translation>
    </message>
    <message>
        <source>Sector</source>
        <translation>Sektor</translation>
    </message>
    <message>
        <source>Arc</source>
        <translation>Bogen</translation>
    </message>
    <message>
        <source>Spiral</source>
        <translation>Spirale</translation>
    </message>
    <message>
        <source>Remove Small Edges</source>
        <translation>Kleine Kanten entfernen</translation>
    </message>
    <message>
        <source>Round Elements</source>
        <translation>Elemente runden</translation>
    </message>
    <message>
        <source>Sizeadjust</source>
        <translation>Größe anpassen</translation>
    </message>
    <message>
        <source>Scale</source>
        <translation>Skalieren</translation>
    </message>
    <message>
        <source>Area</source>
        <translation>Fläche</translation>
    </message>
    <message>
        <source>Ruler</source>
        <translation>Lineal</translation>
    </message>
    <message>
        <source>Set Select to A</source>
        <translation>Auswahl als A</translation>
    </message>
    <message>
        <source>Set Select to B</source>
        <translation>Auswahl als B</translation>
    </message>
    <message>
        <source>A + B</source>
        <translation>A + B</translation>
    </message>
    <message>
        <source>A * B</source>
        <translation>A * B</translation>
    </message>
    <message>
        <source>A - B</source>
        <translation>A - B</translation>
    </message>
    <message>
        <source>B - A</source>
        <translation>B - A</translation>
    </message>
    <message>
        <source>A exor B</source>
        <translation>A exor B</translation>
    </message>
    <message>
        <source>Snap to Grid</source>
        <translation>Am Raster fangen</translation>
    </message>
    <message>
        <source>Snap to Point</source>
        <translation>An Punkten fangen</translation>
    </message>
    <message>
        <source>Snap to Line</source>
        <translation>An Linien fangen</translation>
    </message>
    <message>
        <source>Snap to Middle of Line</source>
        <translation>An Linienmitten fangen</translation>
    </message>
    <message>
        <source>Snap to Center</source>
        <translation>An Mittelpunkten fangen</translation>
    </message>
    <message>
        <source>Snap to Intersection</source>
        <translation>An Schnittpunkten fangen</translation>
    </message>
    <message>
        <source>Setup</source>
        <translation>Einstellungen</translation>
    </message>
    <message>
        <source>Bezier 2nd</source>
        <translation>Bezier 2. Ordnung</translation>
    </message>
    <message>
        <source>Bezier 3rd</source>
        <translation>Bezier 3. Ordnung</translation>
    </message>
    <message>
        <source>Polygon Arc</source>
        <translation>Polygonbogen</translation>
    </message>
    <message>
        <source>Path Select</source>
        <translation>Pfade auswählen</translation>
    </message>
    <message>
        <source>Path Deselect</source>
        <translation>Pfade abwählen</translation>
    </message>
    <message>
        <source>Polygon Select</source>
        <translation>Polygone auswählen</translation>
    </message>
    <message>
        <source>Polygon Deselect</source>
        <translation>Polygone abwählen</translation>
    </message>
    <message>
        <source>Box Select</source>
        <translation>Rechtecke auswählen</translation>
    </message>
    <message>
        <source>Box Deselect</source>
        <translation>Rechtecke abwählen</translation>
    </message>
    <message>
        <source>Text Select</source>
        <translation>Texte auswählen</translation>
    </message>
    <message>
        <source>Text Deselect</source>
        <translation>Texte abwählen</translation>
    </message>
    <message>
        <source>Convert to Polygon</source>
        <translation>In Polygon umwandeln</translation>
    </message>
    <message>
        <source>Convert to Box</source>
        <translation>In Rechteck umwandeln</translation>
    </message>
    <message>
        <source>Select Active Layer</source>
        <translation>Aktive Ebene auswählen</translation>
    </message>
    <message>
        <source>Deselect Active Layer</source>
        <translation>Aktive Ebene abwählen</translation>
    </message>
    <message>
        <source>Set Error Layer</source>
        <translation>Fehlerebene setzen</translation>
    </message>
    <message>
        <source>Show DRC-Report</source>
        <translation>DRC-Bericht zeigen</translation>
    </message>
    <message>
        <source>Minimum Distance</source>
        <translation>Mindestabstand</translation>
    </message>
    <message>
        <source>Minimum Distance Or Overlap</source>
        <translation>Mindestabstand oder Überlappung</translation>
    </message>
    <message>
        <source>Inside</source>
        <translation>Innerhalb</translation>
    </message>
    <message>
        <source>Minimum Size</source>
        <translation>Mindestgröße</translation>
    </message>
    <message>
        <source>Minimum Overlap</source>
        <translation>Mindestüberlappung</translation>
    </message>
    <message>
        <source>Overlapping Elements</source>
        <translation>Überlappende Elemente</translation>
    </message>
    <message>
        <source>Minimum Element Distance</source>
        <translation>Mindestabstand der Elemente</translation>
    </message>
    <message>
        <source>no Element</source>
        <translation>kein Element</translation>
    </message>
    <message>
        <source>no Path</source>
        <translation>kein Pfad</translation>
    </message>
    <message>
        <source>no Box</source>
        <translation>kein Rechteck</translation>
    </message>
    <message>
        <source>no Text</source>
        <translation>kein Text</translation>
    </message>
    <message>
        <source>no Polygon</source>
        <translation>kein Polygon</translation>
    </message>
    <message>
        <source>no Circle</source>
        <translation>kein Kreis</translation>
    </message>
    <message>
        <source>only Circle</source>
        <translation>nur Kreise</translation>
    </message>
    <message>
        <source>Angle</source>
        <translation>Winkel</translation>
    </message>
    <message>
        <source>Start Macro Recording</source>
        <translation>Makroaufzeichnung starten</translation>
    </message>
    <message>
        <source>Stop Macro Recording</source>
        <translation>Makroaufzeichnung beenden</translation>
    </message>
    <message>
        <source>Execute Macro</source>
        <translation>Makro ausführen</translation>
    </message>
    <message>
        <source>Update Macros</source>
        <translation>Makros aktualisieren</translation>
    </message>
    <message>
        <source>Generate Technology Macro</source>
        <translation>Technologiemakro erzeugen</translation>
    </message>
    <message>
        <source>Generate View Macro</source>
        <translation>Ansichtsmakro erzeugen</translation>
    </message>
    <message>
        <source>Copy Current Cell</source>
        <translation>Aktuelle Zelle kopieren</translation>
    </message>
    <message>
        <source>Extract Current Cell</source>
        <translation>Aktuelle Zelle herauslösen</translation>
    </message>
    <message>
        <source>Extract Layer</source>
        <translation>Ebene herauslösen</translation>
    </message>
    <message>
        <source>Invert Selection</source>
        <translation>Auswahl umkehren</translation>
    </message>
    <message>
        <source>Convert to Circle</source>
        <translation>In Kreis umwandeln</translation>
    </message>
    <message>
        <source>Zoom Fit Selection</source>
        <translation>Auswahl zeigen</translation>
    </message>
    <message>
        <source>Move X</source>
        <translation>X verschieben</translation>
    </message>
    <message>
        <source>Move Y</source>
        <translation>Y verschieben</translation>
    </message>
    <message>
        <source>Circle / Ellipse</source>
        <translation>Kreis / Ellipse</translation>
    </message>
    <message>
        <source>Circle Fit</source>
        <translation>Kreis einpassen</translation>
    </message>
    <message>
        <source>Center in XY</source>
        <translation>In XY zentrieren</translation>
    </message>
    <message>
        <source>Center in X</source>
        <translation>In X zentrieren</translation>
    </message>
    <message>
        <source>Center in Y</source>
        <translation>In Y zentrieren</translation>
    </message>
    <message>
        <source>Align to Center</source>
        <translation>An Mitte ausrichten</translation>
    </message>
    <message>
        <source>Align to X-Center</source>
        <translation>An X-Mitte ausrichten</translation>
    </message>
    <message>
        <source>Align to Y-Center</source>
        <translation>An Y-Mitte ausrichten</translation>
    </message>
    <message>
        <source>Align to Value</source>
        <translation>An Wert ausrichten</translation>
    </message>
    <message>
        <source>Align Left</source>
        <translation>Links ausrichten</translation>
    </message>
    <message>
        <source>Align Right</source>
        <translation>Rechts ausrichten</translation>
    </message>
    <message>
        <source>Align Top</source>
        <translation>Oben ausrichten</translation>
    </message>
    <message>
        <source>Align Bottom</source>
        <translation>Unten ausrichten</translation>
    </message>
    <message>
        <source>Strip Unneeded</source>
        <translation>Unbenutztes entfernen</translation>
    </message>
    <message>
        <source>Paste</source>
        <translation>Einfügen</translation>
    </message>
    <message>
        <source>Help</source>
        <translation>Hilfe</translation>
    </message>
    <message>
        <source>About</source>
        <translation>Über</translation>
    </message>
    <message>
        <source>What&apos;s this</source>
        <translation>Direkthilfe</translation>
    </message>
    <message>
        <source>Quit</source>
        <translation>Beenden</translation>
    </message>
    <message>
        <source>Length</source>
        <translation>Länge</translation>
    </message>
    <message>
        <source>Length Element</source>
        <translation>Länge des Elements</translation>
    </message>
    <message>
        <source>Setup 3D</source>
        <translation>3D einrichten</translation>
    </message>
    <message>
        <source>Render All</source>
        <translation>Alles in 3D</translation>
    </message>
    <message>
        <source>Render Select</source>
        <translation>Auswahl in 3D</translation>
    </message>
    <message>
        <source>Auto-Render</source>
        <translation>3D automatisch</translation>
    </message>
    <message>
        <source>Off/Hide</source>
        <translation>Aus/Verbergen</translation>
    </message>
    <message>
        <source>Export 3D</source>
        <translation>3D exportieren</translation>
    </message>
    <message>
        <source>Next Razive</source>
        <translation>Nächstes Razive</translation>
    </message>
    <message>
        <source>Group</source>
        <translation>Gruppieren</translation>
    </message>
    <message>
        <source>Group Structure</source>
        <translation>Struktur gruppieren</translation>
    </message>
    <message>
        <source>Group Global</source>
        <translation>Global gruppieren</translation>
    </message>
    <message>
        <source>Cell Up</source>
        <translation>Zelle darüber</translation>
    </message>
    <message>
        <source>Strip Identical Elements</source>
        <translation>Gleiche Elemente entfernen</translation>
    </message>
    <message>
        <source>Load Netlist</source>
        <translation>Netzliste laden</translation>
    </message>
    <message>
        <source>Save Netlist</source>
        <translation>Netzliste speichern</translation>
    </message>
    <message>
        <source>Add Library</source>
        <translation>Bibliothek hinzufügen</translation>
    </message>
    <message>
        <source>Remove Library</source>
        <translation>Bibliothek entfernen</translation>
    </message>
    <message>
        <source>Rebuild with Library</source>
        <translation>Mit Bibliothek neu aufbauen</translation>
    </message>
    <message>
        <source>Remove Technology Layer</source>
        <translation>Technologieebene entfernen</translation>
    </message>
    <message>
        <source>Add Technology Layer</source>
        <translation>Technologieebene hinzufügen</translation>
    </message>
    <message>
        <source>Technology Layer Down</source>
        <translation>Technologieebene nach unten</translation>
    </message>
    <message>
        <source>Technology Layer Up</source>
        <translation>Technologieebene nach oben</translation>
    </message>
    <message>
        <source>Show Connections</source>
        <translation>Verbindungen zeigen</translation>
    </message>
    <message>
        <source>Set Place Mode</source>
        <translation>Platzieren</translation>
    </message>
    <message>
        <source>Set Route Mode</source>
        <translation>Verdrahten</translation>
    </message>
    <message>
        <source>Set Node Mode</source>
        <translation>Knoten zeigen</translation>
    </message>
    <message>
        <source>Build Connections</source>
        <translation>Verbindungen bestimmen</translation>
    </message>
    <message>
        <source>Save Extracted Netlist</source>
        <translation>Extrahierte Netzliste speichern</translation>
    </message>
    <message>
        <source>Razive versus Schematic</source>
        <translation>Razive gegen Schaltplan</translation>
    </message>
    <message>
        <source>Layer Manager</source>
        <translation>Ebenenverwaltung</translation>
    </message>
    <message>
        <source>Compare Cell</source>
        <translation>Zelle vergleichen</translation>
    </message>
    <message>
        <source>Convert to Mesh...</source>
        <translation>In Gitter umwandeln...</translation>
    </message>
    <message>
        <source>Crop Sharp Angles</source>
        <translation>Spitze Winkel kappen</translation>
    </message>
    <message>
        <source>Code 39</source>
        <translation>Code 39</translation>
    </message>
    <message>
        <source>Code 39 Mod 43</source>
        <translation>Code 39 Mod 43</translation>
    </message>
    <message>
        <source>Code 128</source>
        <translation>Code 128</translation>
    </message>
    <message>
        <source>Code 128 A</source>
        <translation>Code 128 A</translation>
    </message>
    <message>
        <source>Code 128 B</source>
        <translation>Code 128 B</translation>
    </message>
    <message>
        <source>Code 128 C</source>
        <translation>Code 128 C</translation>
    </message>
    <message>
        <source>Datamatrix</source>
        <translation>Datamatrix</translation>
    </message>
    <message>
        <source>Crop With Selection</source>
        <translation>Mit Auswahl zuschneiden</translation>
    </message>
    <message>
        <source>Modify Corners</source>
        <translation>Ecken ändern</translation>
    </message>
    <message>
        <source>Set Cell Origin</source>
        <translation>Zellursprung setzen</translation>
    </message>
    <message>
        <source>Closed Path to Polygon</source>
        <translation>Geschlossener Pfad zu Polygon</translation>
    </message>
    <message>
        <source>Insert Polygon Point</source>
        <translation>Polygonpunkt einfügen</translation>
    </message>
    <message>
        <source>Merge to Layer</source>
        <translation>Auf Ebene vereinigen</translation>
    </message>
    <message>
        <source>Layer Combination</source>
        <translation>Ebenenkombination</translation>
    </message>
    <message>
        <source>Element size</source>
        <translation>Elementgröße</translation>
    </message>
    <message>
        <source>Enclosure</source>
        <translation>Umschließung</translation>
    </message>
    <message>
        <source>Overlap Distance</source>
        <translation>Überlappungsabstand</translation>
    </message>
    <message>
        <source>On Grid</source>
        <translation>Auf Raster</translation>
    </message>
    <message>
        <source>Save 3D Setup</source>
        <translation>3D-Einstellungen speichern</translation>
    </message>
    <message>
        <source>Set active Layer to A</source>
        <translation>Aktive Ebene als A</translation>
    </message>
    <message>
        <source>Set active Layer to B</source>
        <translation>Aktive Ebene als B</translation>
    </message>
    <message>
        <source>Schematic</source>
        <translation>Schaltplan</translation>
    </message>
    <message>
        <source>Open Razive Window</source>
        <translation>Razive-Fenster öffnen</translation>
    </message>
    <message>
        <source>Paint Details Auto</source>
        <translation>Details automatisch</translation>
    </message>
    <message>
        <source>Paint Details All</source>
        <translation>Alle Details</translation>
    </message>
    <message>
        <source>Paint Details Level 1</source>
        <translation>Details Stufe 1</translation>
    </message>
    <message>
        <source>Paint Details Level 2</source>
        <translation>Details Stufe 2</translation>
    </message>
    <message>
        <source>Paint Details Level 3</source>
        <translation>Details Stufe 3</translation>
    </message>
    <message>
        <source>Goto XY</source>
        <translation>Gehe zu XY</translation>
    </message>
    <message>
        <source>Copy By</source>
        <translation>Kopieren um</translation>
    </message>
    <message>
        <source>No Holes</source>
        <translation>Keine Löcher</translation>
    </message>
    <message>
        <source>Minimum Notches</source>
        <translation>Kleinste Kerben</translation>
    </message>
    <message>
        <source>Angle Check</source>
        <translation>Winkelprüfung</translation>
    </message>
    <message>
        <source>Dimension Check</source>
        <translation>Maßprüfung</translation>
    </message>
    <message>
        <source>Area Check</source>
        <translation>Flächenprüfung</translation>
    </message>
    <message>
        <source>Perimeter Check</source>
        <translation>Umfangsprüfung</translation>
    </message>
    <message>
        <source>Select/Edit</source>
        <translation>Auswählen/Bearbeiten</translation>
    </message>
    <message>
        <source>Pselect/Pdeselect</source>
        <translation>Punkte wählen/abwählen</translation>
    </message>
    <message>
        <source>Fselect/Fdeselect</source>
        <translation>Formen wählen/abwählen</translation>
    </message>
    <message>
        <source>Cselect/Cdeselect</source>
        <translation>Zellen wählen/abwählen</translation>
    </message>
    <message>
        <source>Zoom In/Out</source>
        <translation>Vergrößern/Verkleinern</translation>
    </message>
    <message>
        <source>Save/Save As...</source>
        <translation>Speichern/Speichern unter...</translation>
    </message>
    <message>
        <source>Open File/Import File</source>
        <translation>Datei öffnen/importieren</translation>
    </message>
    <message>
        <source>Select All/Select Visible/Deselect All</source>
        <translation>Alles/Sichtbares auswählen/Auswahl aufheben</translation>
    </message>
    <message>
        <source>Open File/Import File/Update File</source>
        <translation>Datei öffnen/importieren/aktualisieren</translation>
    </message>
    <message>
        <source>Grid Automatic/Plus/Minus</source>
        <translation>Raster automatisch/gröber/feiner</translation>
    </message>
    <message>
        <source>Select Cell (graphical)/Cell Up</source>
        <translation>Zelle wählen (grafisch)/Zelle darüber</translation>
    </message>
    <message>
        <source>Strip Empty Cells</source>
        <translation>Leere Zellen entfernen</translation>
    </message>
    <message>
        <source>Remove Cell Arrays</source>
        <translation>Zellenfelder auflösen</translation>
    </message>
    <message>
        <source>Remove not Orthogonal References</source>
        <translation>Schräge Referenzen auflösen</translation>
    </message>
    <message>
        <source>Create/Register Library</source>
        <translation>Bibliothek anlegen/anmelden</translation>
    </message>
    <message>
        <source>Set Working Library</source>
        <translation>Arbeitsbibliothek wählen</translation>
    </message>
    <message>
        <source>Read Layer.Map</source>
        <translation>Layer.Map lesen</translation>
    </message>
    <message>
        <source>About OpenAccess</source>
        <translation>Über OpenAccess</translation>
    </message>
    <message>
        <source>Load OpenAccess Netlist</source>
        <translation>OpenAccess-Netzliste laden</translation>
    </message>
    <message>
        <source>Load OpenAccess View</source>
        <translation>OpenAccess-Ansicht laden</translation>
    </message>
    <message>
        <source>Remove Scaled References</source>
        <translation>Skalierte Referenzen auflösen</translation>
    </message>
    <message>
        <source>Show OpenAccess View Parameter</source>
        <translation>Parameter der OpenAccess-Ansicht zeigen</translation>
    </message>
    <message>
        <source>Edit Macro</source>
        <translation>Makro bearbeiten</translation>
    </message>
    <message>
        <source>Set Background Image</source>
        <translation>Hintergrundbild setzen</translation>
    </message>
    <message>
        <source>Clear Background Image</source>
        <translation>Hintergrundbild entfernen</translation>
    </message>
    <message>
        <source>Close Design</source>
        <translation>Entwurf schließen</translation>
    </message>
    <message>
        <source>Select Cell By Name</source>
        <translation>Zelle nach Namen wählen</translation>
    </message>
    <message>
        <source>Clear Current Background Image</source>
        <translation>Aktuelles Hintergrundbild entfernen</translation>
    </message>
    <message>
        <source>Center Current Background Image</source>
        <translation>Aktuelles Hintergrundbild zentrieren</translation>
    </message>
    <message>
        <source>Place Background Image</source>
        <translation>Hintergrundbild platzieren</translation>
    </message>
    <message>
        <source>Color Set</source>
        <translation>Farbe setzen</translation>
    </message>
    <message>
        <source>Choose Color</source>
        <translation>Farbe wählen</translation>
    </message>
    <message>
        <source>Preview Color</source>
        <translation>Farbvorschau</translation>
    </message>
    <message>
        <source>Previous Cell</source>
        <translation>Vorherige Zelle</translation>
    </message>
    <message>
        <source>Set Userunits</source>
        <translation>Benutzereinheit setzen</translation>
    </message>
    <message>
        <source>Snap Shapes</source>
        <translation>Formen einrasten</translation>
    </message>
    <message>
        <source>Bool on Layer</source>
        <translation>Boolesche Operation auf Ebenen</translation>
    </message>
    <message>
        <source>Display Text</source>
        <translation>Texte anzeigen</translation>
    </message>
    <message>
        <source>Display Cells</source>
        <translation>Zellen anzeigen</translation>
    </message>
    <message>
        <source>Show All Background Images</source>
        <translation>Alle Hintergrundbilder zeigen</translation>
    </message>
    <message>
        <source>Show Background Images in Cell</source>
        <translation>Hintergrundbilder in Zelle zeigen</translation>
    </message>
    <message>
        <source>Hide all Background Images</source>
        <translation>Alle Hintergrundbilder verbergen</translation>
    </message>
    <message>
        <source>Show Background Image</source>
        <translation>Hintergrundbild zeigen</translation>
    </message>
    <message>
        <source>Show Background Image in Cell</source>
        <translation>Hintergrundbild in Zelle zeigen</translation>
    </message>
    <message>
        <source>Hide Background Image</source>
        <translation>Hintergrundbild verbergen</translation>
    </message>
    <message>
        <source>Auto Placement of Background Image</source>
        <translation>Hintergrundbild automatisch platzieren</translation>
    </message>
    <message>
        <source>Move Edge</source>
        <translation>Kante verschieben</translation>
    </message>
    <message>
        <source>Background Image to Front</source>
        <translation>Hintergrundbild nach vorn</translation>
    </message>
    <message>
        <source>Flat Dialog</source>
        <translation>Auflösen mit Dialog</translation>
    </message>
    <message>
        <source>Group Dialog</source>
        <translation>Gruppieren mit Dialog</translation>
    </message>
    <message>
        <source>Cross Section</source>
        <translation>Querschnitt</translation>
    </message>
    <message>
        <source>Electrical Extraction</source>
        <translation>Elektrische Extraktion</translation>
    </message>
    <message>
        <source>Toggle Violation View</source>
        <translation>Verstoßansicht umschalten</translation>
    </message>
    <message>
        <source>Clear Violation List</source>
        <translation>Verstoßliste leeren</translation>
    </message>
    <message>
        <source>Load Violation List</source>
        <translation>Verstoßliste laden</translation>
    </message>
    <message>
        <source>Save Violation List</source>
        <translation>Verstoßliste speichern</translation>
    </message>
    <message>
        <source>Set DRC Region</source>
        <translation>DRC-Bereich setzen</translation>
    </message>
    <message>
        <source>DRC Setup</source>
        <translation>DRC einrichten</translation>
    </message>
    <message>
        <source>Convert to Path</source>
        <translation>In Pfad umwandeln</translation>
    </message>
    <message>
        <source>Density Check</source>
        <translation>Dichteprüfung</translation>
    </message>
    <message>
        <source>Remove Overlap</source>
        <translation>Überlappung entfernen</translation>
    </message>
    <message>
        <source>Self-Intersection</source>
        <translation>Selbstüberschneidung</translation>
    </message>
    <message>
        <source>Convert to Lines</source>
        <translation>In Linien umwandeln</translation>
    </message>
    <message>
        <source>Separate Layer</source>
        <translation>Ebene abtrennen</translation>
    </message>
    <message>
        <source>no Zero Width</source>
        <translation>keine Breite null</translation>
    </message>
    <message>
        <source>Library Manager</source>
        <translation>Bibliotheksverwaltung</translation>
    </message>
    <message>
        <source>Display Surround</source>
        <translation>Umgebung anzeigen</translation>
    </message>
    <message>
        <source>Move Cell Up</source>
        <translation>Zelle nach oben</translation>
    </message>
    <message>
        <source>Move Cell Down</source>
        <translation>Zelle nach unten</translation>
    </message>
    <message>
        <source>Move Cell Left</source>
        <translation>Zelle nach links</translation>
    </message>
    <message>
        <source>Move Cell Right</source>
        <translation>Zelle nach rechts</translation>
    </message>
    <message>
        <source>Render View</source>
        <translation>Ansicht in 3D</translation>
    </message>
    <message>
        <source>A + B with delete A,B</source>
        <translation>A + B, A und B löschen</translation>
    </message>
    <message>
        <source>A * B with delete A,B</source>
        <translation>A * B, A und B löschen</translation>
    </message>
    <message>
        <source>A - B with delete A</source>
        <translation>A - B, A löschen</translation>
    </message>
    <message>
        <source>B - A with delete B</source>
        <translation>B - A, B löschen</translation>
    </message>
    <message>
        <source>A exor B with delete A,B</source>
        <translation>A exor B, A und B löschen</translation>
    </message>
    <message>
        <source>A - B with delete A,B</source>
        <translation>A - B, A und B löschen</translation>
    </message>
    <message>
        <source>B - A with delete A,B</source>
        <translation>B - A, A und B löschen</translation>
    </message>
    <message>
        <source>Punch With Selection</source>
        <translation>Mit Auswahl ausstanzen</translation>
    </message>
    <message>
        <source>QR-Code</source>
        <translation>QR-Code</translation>
    </message>
    <message>
        <source>Delete Layer</source>
        <translation>Ebene löschen</translation>
    </message>
    <message>
        <source>Delete Text</source>
        <translation>Texte löschen</translation>
    </message>
    <message>
        <source>Map Layer</source>
        <translation>Ebenen umsetzen</translation>
    </message>
    <message>
        <source>Show Statistic</source>
        <translation>Statistik zeigen</translation>
    </message>
    <message>
        <source>Select Layer</source>
        <translation>Ebene auswählen</translation>
    </message>
    <message>
        <source>Deselect Layer</source>
        <translation>Ebene abwählen</translation>
    </message>
    <message>
        <source>Fracture</source>
        <translation>Zerlegen</translation>
    </message>
    <message>
        <source>Clear DRC</source>
        <translation>DRC leeren</translation>
    </message>
    <message>
        <source>Width Dependent Distance</source>
        <translation>Breitenabhängiger Abstand</translation>
    </message>
    <message>
        <source>Feature Request</source>
        <translation>Wunsch äußern</translation>
    </message>
    <message>
        <source>Edit Technology Layer</source>
        <translation>Technologieebene bearbeiten</translation>
    </message>
    <message>
        <source>Edit Netlist</source>
        <translation>Netzliste bearbeiten</translation>
    </message>
    <message>
        <source>Razive versus Loaded Netlist</source>
        <translation>Razive gegen geladene Netzliste</translation>
    </message>
    <message>
        <source>Extract Component</source>
        <translation>Komponente extrahieren</translation>
    </message>
    <message>
        <source>Extract Component (manual)</source>
        <translation>Komponente extrahieren (von Hand)</translation>
    </message>
    <message>
        <source>Delete extracted Devices</source>
        <translation>Extrahierte Bauteile löschen</translation>
    </message>
    <message>
        <source>Select Statistic</source>
        <translation>Statistik der Auswahl</translation>
    </message>
    <message>
        <source>Search Pattern</source>
        <translation>Muster suchen</translation>
    </message>
    <message>
        <source>Delete Zero Width Path</source>
        <translation>Pfade ohne Breite löschen</translation>
    </message>
    <message>
        <source>Notewerk</source>
        <translation>Notewerk</translation>
    </message>
    <message>
        <source>Remove No DRC Violations</source>
        <translation>Verstöße ohne DRC entfernen</translation>
    </message>
    <message>
        <source>Size Layer</source>
        <translation>Ebene vergrößern</translation>
    </message>
    <message>
        <source>Paint Details Level 4</source>
        <translation>Details Stufe 4</translation>
    </message>
    <message>
        <source>Paint Details Level 5</source>
        <translation>Details Stufe 5</translation>
    </message>
    <message>
        <source>Automatic Placement</source>
        <translation>Automatisch platzieren</translation>
    </message>
    <message>
        <source>Automatic Routing</source>
        <translation>Automatisch verdrahten</translation>
    </message>
    <message>
        <source>Micro-QR-Code</source>
        <translation>Micro-QR-Code</translation>
    </message>
    <message>
        <source>Layer Density</source>
        <translation>Ebenendichte</translation>
    </message>
    <message>
        <source>only Rectangle</source>
        <translation>nur Rechtecke</translation>
    </message>
    <message>
        <source>Insert Slots...</source>
        <translation>Schlitze einfügen...</translation>
    </message>
    <message>
        <source>Separate Holes...</source>
        <translation>Löcher abtrennen...</translation>
    </message>
    <message>
        <source>Density Fill...</source>
        <translation>Dichte auffüllen...</translation>
    </message>
    <message>
        <source>Select Labeled Shapes...</source>
        <translation>Beschriftete Formen auswählen...</translation>
    </message>
    <message>
        <source>Set Active Layer</source>
        <translation>Aktive Ebene setzen</translation>
    </message>
    <message>
        <source>Layer Visibility toggle</source>
        <translation>Sichtbarkeit der Ebene umschalten</translation>
    </message>
    <message>
        <source>Hide Other Layer</source>
        <translation>Andere Ebenen verbergen</translation>
    </message>
    <message>
        <source>Show All Layer</source>
        <translation>Alle Ebenen zeigen</translation>
    </message>
    <message>
        <source>Hide Unused Layers</source>
        <translation>Unbenutzte Ebenen verbergen</translation>
    </message>
    <message>
        <source>Disable Unused Layers</source>
        <translation>Unbenutzte Ebenen abschalten</translation>
    </message>
    <message>
        <source>Enable All Layers</source>
        <translation>Alle Ebenen einschalten</translation>
    </message>
    <message>
        <source>Hide Current Unused Layers</source>
        <translation>In der Zelle unbenutzte Ebenen verbergen</translation>
    </message>
    <message>
        <source>Disable All Layers</source>
        <translation>Alle Ebenen abschalten</translation>
    </message>
    <message>
        <source>Import Layer Settings</source>
        <translation>Ebeneneinstellungen importieren</translation>
    </message>
    <message>
        <source>Bus</source>
        <translation>Bus</translation>
    </message>
    <message>
        <source>Wire</source>
        <translation>Leitung</translation>
    </message>
    <message>
        <source>Label Node</source>
        <translation>Knoten beschriften</translation>
    </message>
    <message>
        <source>Port</source>
        <translation>Anschluss</translation>
    </message>
    <message>
        <source>Bus Port</source>
        <translation>Busanschluss</translation>
    </message>
    <message>
        <source>Line</source>
        <translation>Linie</translation>
    </message>
    <message>
        <source>Rectangle</source>
        <translation>Rechteck</translation>
    </message>
    <message>
        <source>New Sheet</source>
        <translation>Neues Blatt</translation>
    </message>
    <message>
        <source>Set Sheet Name</source>
        <translation>Blattnamen setzen</translation>
    </message>
    <message>
        <source>Delete Sheet</source>
        <translation>Blatt löschen</translation>
    </message>
    <message>
        <source>New Component</source>
        <translation>Neue Komponente</translation>
    </message>
    <message>
        <source>Edit Component</source>
        <translation>Komponente bearbeiten</translation>
    </message>
    <message>
        <source>Select Component</source>
        <translation>Komponente wählen</translation>
    </message>
    <message>
        <source>Ground</source>
        <translation>Masse</translation>
    </message>
    <message>
        <source>Set Color</source>
        <translation>Farbe setzen</translation>
    </message>
    <message>
        <source>Edit Item</source>
        <translation>Element bearbeiten</translation>
    </message>
    <message>
        <source>Copy to Razive</source>
        <translation>Ins Razive kopieren</translation>
    </message>
    <message>
        <source>Use as Component</source>
        <translation>Als Komponente verwenden</translation>
    </message>
    <message>
        <source>Add Component Library</source>
        <translation>Komponentenbibliothek hinzufügen</translation>
    </message>
    <message>
        <source>Component Info</source>
        <translation>Komponenteninfo</translation>
    </message>
    <message>
        <source>Execute</source>
        <translation>Ausführen</translation>
    </message>
    <message>
        <source>Close</source>
        <translation>Schließen</translation>
    </message>
    <message>
        <source>Save All</source>
        <translation>Alles speichern</translation>
    </message>
    <message>
        <source>Search</source>
        <translation>Suchen</translation>
    </message>
    <message>
        <source>Search Next</source>
        <translation>Weitersuchen</translation>
    </message>
    <message>
        <source>Replace</source>
        <translation>Ersetzen</translation>
    </message>
    <message>
        <source>Close Tool</source>
        <translation>Werkzeug schließen</translation>
    </message>
    <message>
        <source>noname</source>
        <translation>namenlos</translation>
    </message>
    <message>
        <source>Open...</source>
        <translation>Öffnen...</translation>
    </message>
    <message>
        <source>Attach...</source>
        <translation>Anfügen...</translation>
    </message>
    <message>
        <source>Save</source>
        <translation>Speichern</translation>
    </message>
    <message>
        <source>Print...</source>
        <translation>Drucken...</translation>
    </message>
    <message>
        <source>Point select</source>
        <translation>Punkte auswählen</translation>
    </message>
    <message>
        <source>Form select</source>
        <translation>Formen auswählen</translation>
    </message>
    <message>
        <source>Cell select</source>
        <translation>Zellen auswählen</translation>
    </message>
    <message>
        <source>Point deselect</source>
        <translation>Punkte abwählen</translation>
    </message>
    <message>
        <source>Form deselect</source>
        <translation>Formen abwählen</translation>
    </message>
    <message>
        <source>Cell deselect</source>
        <translation>Zellen abwählen</translation>
    </message>
    <message>
        <source>Save As...</source>
        <translation>Speichern unter...</translation>
    </message>
    <message>
        <source>Reset Layers</source>
        <translation>Ebenen zurücksetzen</translation>
    </message>
    <message>
        <source>Select Cell...</source>
        <translation>Zelle wählen...</translation>
    </message>
    <message>
        <source>Fine Routing</source>
        <translation>Fein verdrahten</translation>
    </message>
    <message>
        <source>Layer Sort by Number</source>
        <translation>Ebenen nach Nummer</translation>
    </message>
    <message>
        <source>Layer Sort by Name</source>
        <translation>Ebenen nach Namen</translation>
    </message>
    <message>
        <source>Layer Sort by 3D Level</source>
        <translation>Ebenen nach 3D-Höhe</translation>
    </message>
    <message>
        <source>Layers as Block</source>
        <translation>Ebenen als Block</translation>
    </message>
    <message>
        <source>Layers as List</source>
        <translation>Ebenen als Liste</translation>
    </message>
    <message>
        <source>Open Razive...</source>
        <translation>Razive öffnen...</translation>
    </message>
    <message>
        <source>Flat...</source>
        <translation>Auflösen...</translation>
    </message>
    <message>
        <source>Group...</source>
        <translation>Gruppieren...</translation>
    </message>
    <message>
        <source>Attributes</source>
        <translation>Attribute</translation>
    </message>
    <message>
        <source>More Options</source>
        <translation>Weitere Optionen</translation>
    </message>
    <message>
        <source>R extraction choose shape</source>
        <translation>R-Extraktion: Form wählen</translation>
    </message>
    <message>
        <source>R extraction set port</source>
        <translation>R-Extraktion: Anschluss setzen</translation>
    </message>
    <message>
        <source>C extraction add conductor</source>
        <translation>C-Extraktion: Leiter hinzufügen</translation>
    </message>
    <message>
        <source>C extraction add ground</source>
        <translation>C-Extraktion: Masse hinzufügen</translation>
    </message>
    <message>
        <source>C extraction clear all</source>
        <translation>C-Extraktion: alles leeren</translation>
    </message>
    <message>
        <source>Import Component</source>
        <translation>Komponente importieren</translation>
    </message>
    <message>
        <source>Save of OpenAccess schematic</source>
        <translation>OpenAccess-Schaltplan speichern</translation>
    </message>
    <message>
        <source>Open of OpenAccess schematic</source>
        <translation>Öffnen des OpenAccess-Schaltplans</translation>
    </message>
    <message>
        <source>The units of the design have to be greater than 0.</source>
        <translation>Die Einheiten des Entwurfs müssen größer als 0 sein.</translation>
    </message>
    <message>
        <source>not readable</source>
        <translation>nicht lesbar</translation>
    </message>
    <message>
        <source>No layers were found: nothing has changed.</source>
        <translation>Keine Ebenen gefunden: Es hat sich nichts geändert.</translation>
    </message>
</context>
<context>
    <name>Translator</name>
    <message>
        <source>Translation sources</source>
        <translation>Übersetzungsquellen</translation>
    </message>
    <message>
        <source>Compiled translations</source>
        <translation>Fertige Übersetzungen</translation>
    </message>
    <message>
        <source>Cannot open stdin!? (%1)</source>
        <translation>stdin lässt sich nicht öffnen!? (%1)</translation>
    </message>
    <message>
        <source>Cannot open %1: %2</source>
        <translation>%1 lässt sich nicht öffnen: %2</translation>
    </message>
    <message>
        <source>Unknown format %1 for file %2</source>
        <translation>Unbekanntes Format %1 der Datei %2</translation>
    </message>
    <message>
        <source>No loader for format %1 found</source>
        <translation>Das Format %1 lässt sich nicht lesen</translation>
    </message>
    <message>
        <source>Cannot save %1 files</source>
        <translation>%1-Dateien lassen sich nicht speichern</translation>
    </message>
    <message>
        <source>Cannot open stdout!? (%1)</source>
        <translation>stdout lässt sich nicht öffnen!? (%1)</translation>
    </message>
    <message>
        <source>Cannot create %1: %2</source>
        <translation>%1 lässt sich nicht anlegen: %2</translation>
    </message>
    <message>
        <source>No .qm saver available.</source>
        <translation>.qm-Dateien lassen sich nicht speichern.</translation>
    </message>
    <message>
        <source>Not a translation source</source>
        <translation>Keine Übersetzungsquelle</translation>
    </message>
    <message>
        <source>Line %1: %2</source>
        <translation>Zeile %1: %2</translation>
    </message>
</context>
<context>
    <name>aPlacerDialog</name>
    <message>
        <source>Automatic Placer</source>
        <translation>Automatisches Platzieren</translation>
    </message>
    <message>
        <source>digital</source>
        <translation>digital</translation>
    </message>
    <message>
        <source>place digital cells</source>
        <translation>digitale Zellen platzieren</translation>
    </message>
    <message>
        <source>step and repeat layer:</source>
        <translation>Step-and-Repeat-Ebene:</translation>
    </message>
    <message>
        <source>analog</source>
        <translation>analog</translation>
    </message>
    <message>
        <source>place analog cells</source>
        <translation>analoge Zellen platzieren</translation>
    </message>
    <message>
        <source>cell distance:</source>
        <translation>Zellabstand:</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Abbrechen</translation>
    </message>
</context>
<context>
    <name>ap</name>
    <message>
        <source>Invalid Header</source>
        <translation>Ungültiger Dateikopf</translation>
    </message>
    <message>
        <source>Unknown entry</source>
        <translation>Unbekannter Eintrag</translation>
    </message>
    <message>
        <source>Open of AP-File</source>
        <translation>AP-Datei öffnen</translation>
    </message>
    <message>
        <source>Import of AP-File</source>
        <translation>AP-Datei importieren</translation>
    </message>
    <message>
        <source>Update with AP-File</source>
        <translation>Mit AP-Datei aktualisieren</translation>
    </message>
    <message>
        <source>AP-File is not converted to the real layout. See documentation for details.</source>
        <translation>Die AP-Datei wird nicht in das wirkliche Layout umgewandelt. Näheres steht in der Dokumentation.</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Die Datei kann nicht geöffnet werden.</translation>
    </message>
    <message>
        <source>Save of AP-File</source>
        <translation>AP-Datei speichern</translation>
    </message>
    <message>
        <source>AP file format can not be saved. Choose an other format!</source>
        <translation>Das AP-Format kann nicht gespeichert werden. Wählen Sie ein anderes Format!</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>Die Datei ist unvollständig.</translation>
    </message>
    <message>
        <source>File corrupt.</source>
        <translation>Die Datei ist beschädigt.</translation>
    </message>
</context>
<context>
    <name>arcFields</name>
    <message>
        <source>center</source>
        <translation>Mitte</translation>
    </message>
    <message>
        <source>radius</source>
        <translation>Radius</translation>
    </message>
    <message>
        <source>angles</source>
        <translation>Winkel</translation>
    </message>
    <message>
        <source>start</source>
        <translation>Anfang</translation>
    </message>
    <message>
        <source>end</source>
        <translation>Ende</translation>
    </message>
    <message>
        <source>number of points</source>
        <translation>Anzahl der Punkte</translation>
    </message>
</context>
<context>
    <name>backgroundDock</name>
    <message>
        <source>Background</source>
        <translation>Hintergrund</translation>
    </message>
</context>
<context>
    <name>backgroundModule</name>
    <message>
        <source>Save of Background Images</source>
        <translation>Hintergrundbilder speichern</translation>
    </message>
    <message>
        <source>File %1 can not be written.</source>
        <translation>Datei %1 kann nicht geschrieben werden.</translation>
    </message>
    <message>
        <source>scale x +</source>
        <translation>x vergrößern</translation>
    </message>
    <message>
        <source>scale x -</source>
        <translation>x verkleinern</translation>
    </message>
    <message>
        <source>scale y +</source>
        <translation>y vergrößern</translation>
    </message>
    <message>
        <source>scale y -</source>
        <translation>y verkleinern</translation>
    </message>
    <message>
        <source>lock x/y ratio</source>
        <translation>Seitenverhältnis halten</translation>
    </message>
    <message>
        <source>rotate ccw</source>
        <translation>nach links drehen</translation>
    </message>
    <message>
        <source>rotate cw</source>
        <translation>nach rechts drehen</translation>
    </message>
    <message>
        <source>shear, move left bottom</source>
        <translation>scheren, links unten verschieben</translation>
    </message>
    <message>
        <source>shear, move right bottom</source>
        <translation>scheren, rechts unten verschieben</translation>
    </message>
    <message>
        <source>shear, upper right side</source>
        <translation>scheren, rechte obere Seite</translation>
    </message>
    <message>
        <source>shear, lower right side</source>
        <translation>scheren, rechte untere Seite</translation>
    </message>
    <message>
        <source>reset shear</source>
        <translation>Scherung zurücksetzen</translation>
    </message>
    <message>
        <source>set shape color via color dialog</source>
        <translation>Formfarbe im Farbdialog setzen</translation>
    </message>
    <message>
        <source>choose shape color from image</source>
        <translation>Formfarbe im Bild wählen</translation>
    </message>
    <message>
        <source>preview selected color</source>
        <translation>gewählte Farbe ansehen</translation>
    </message>
    <message>
        <source>set background color via color dialog</source>
        <translation>Hintergrundfarbe im Farbdialog setzen</translation>
    </message>
    <message>
        <source>choose background color from image</source>
        <translation>Hintergrundfarbe im Bild wählen</translation>
    </message>
    <message>
        <source>preview background color</source>
        <translation>Hintergrundfarbe ansehen</translation>
    </message>
    <message>
        <source>Select Image</source>
        <translation>Bild wählen</translation>
    </message>
    <message>
        <source>anchor to center</source>
        <translation>Anker in die Mitte</translation>
    </message>
    <message>
        <source>anchor to top left</source>
        <translation>Anker nach links oben</translation>
    </message>
    <message>
        <source>vectorize pixel mode</source>
        <translation>Pixel in Formen umsetzen</translation>
    </message>
    <message>
        <source>vectorize threshold mode</source>
        <translation>Helligkeit in Formen umsetzen</translation>
    </message>
    <message>
        <source>pixel graphics</source>
        <translation>Pixelgrafik</translation>
    </message>
    <message>
        <source>plug ins</source>
        <translation>Plug-ins</translation>
    </message>
    <message>
        <source>all files</source>
        <translation>alle Dateien</translation>
    </message>
    <message>
        <source>choose background image</source>
        <translation>Hintergrundbild wählen</translation>
    </message>
    <message>
        <source>Aborted.</source>
        <translation>Abgebrochen.</translation>
    </message>
    <message>
        <source>%1 can not be loaded.</source>
        <translation>%1 kann nicht geladen werden.</translation>
    </message>
    <message>
        <source>No shapes found. Check the colors and the areas to ignore.</source>
        <translation>Keine Formen gefunden. Bitte die Farben und die zu ignorierenden Bereiche prüfen.</translation>
    </message>
</context>
<context>
    <name>backgroundWidgetDialog</name>
    <message>
        <source>Form</source>
        <translation>Formular</translation>
    </message>
    <message>
        <source>Setup</source>
        <translation>Einstellungen</translation>
    </message>
    <message>
        <source>display mode</source>
        <translation>Darstellung</translation>
    </message>
    <message>
        <source>mix images and shapes</source>
        <translation>Bilder und Formen mischen</translation>
    </message>
    <message>
        <source>images in background</source>
        <translation>Bilder im Hintergrund</translation>
    </message>
    <message>
        <source>images in front of shapes</source>
        <translation>Bilder vor den Formen</translation>
    </message>
    <message>
        <source>all images</source>
        <translation>alle Bilder</translation>
    </message>
    <message>
        <source>image</source>
        <translation>Bild</translation>
    </message>
    <message>
        <source>position</source>
        <translation>Position</translation>
    </message>
    <message>
        <source>anchor</source>
        <translation>Anker</translation>
    </message>
    <message>
        <source>center</source>
        <translation>Mitte</translation>
    </message>
    <message>
        <source>top left</source>
        <translation>links oben</translation>
    </message>
    <message>
        <source>Xanchor</source>
        <translation>X-Anker</translation>
    </message>
    <message>
        <source>Yanchor</source>
        <translation>Y-Anker</translation>
    </message>
    <message>
        <source>scale</source>
        <translation>Maßstab</translation>
    </message>
    <message>
        <source>(userunits/pixel)</source>
        <translation>(Benutzereinheiten/Pixel)</translation>
    </message>
    <message>
        <source>rotation</source>
        <translation>Drehung</translation>
    </message>
    <message>
        <source>shear</source>
        <translation>Scherung</translation>
    </message>
    <message>
        <source>Vectorize</source>
        <translation>In Formen umsetzen</translation>
    </message>
    <message>
        <source>Pixel</source>
        <translation>Pixel</translation>
    </message>
    <message>
        <source>shape color</source>
        <translation>Formfarbe</translation>
    </message>
    <message>
        <source>range:</source>
        <translation>Bereich:</translation>
    </message>
    <message>
        <source>ignore</source>
        <translation>übergehen</translation>
    </message>
    <message>
        <source>pixel</source>
        <translation>Pixel</translation>
    </message>
    <message>
        <source>Threshold</source>
        <translation>Schwelle</translation>
    </message>
    <message>
        <source>background color</source>
        <translation>Hintergrundfarbe</translation>
    </message>
    <message>
        <source>threshold</source>
        <translation>Schwelle</translation>
    </message>
    <message>
        <source>rising</source>
        <translation>steigend</translation>
    </message>
    <message>
        <source>faling</source>
        <translation>fallend</translation>
    </message>
</context>
<context>
    <name>barcodeMode</name>
    <message>
        <source>Cannot read barcode!</source>
        <translation>Der Barcode kann nicht gelesen werden!</translation>
    </message>
    <message>
        <source>Barcode Reader</source>
        <translation>Barcodeleser</translation>
    </message>
    <message>
        <source>Content of the Barcode:</source>
        <translation>Inhalt des Barcodes:</translation>
    </message>
</context>
<context>
    <name>barcodeModule</name>
    <message>
        <source>%1 can not hold this text!</source>
        <translation>%1 kann diesen Text nicht aufnehmen!</translation>
    </message>
    <message>
        <source>The area is too small for this barcode!</source>
        <translation>Die Fläche ist für diesen Barcode zu klein!</translation>
    </message>
</context>
<context>
    <name>boardLayers</name>
    <message>
        <source>Disabled layer is not saved</source>
        <translation>Abgeschaltete Ebene ist nicht gespeichert</translation>
    </message>
</context>
<context>
    <name>boolOnLayerDialog</name>
    <message>
        <source>Bool on Layer</source>
        <translation>Boolesche Operation auf Ebenen</translation>
    </message>
    <message>
        <source>layer set A</source>
        <translation>Ebenen A</translation>
    </message>
    <message>
        <source>layer set B</source>
        <translation>Ebenen B</translation>
    </message>
    <message>
        <source>boolean operation</source>
        <translation>Boolesche Operation</translation>
    </message>
    <message>
        <source>A+B</source>
        <translation>A+B</translation>
    </message>
    <message>
        <source>A*B</source>
        <translation>A*B</translation>
    </message>
    <message>
        <source>A-B</source>
        <translation>A-B</translation>
    </message>
    <message>
        <source>B-A</source>
        <translation>B-A</translation>
    </message>
    <message>
        <source>AxorB</source>
        <translation>AxorB</translation>
    </message>
    <message>
        <source>A merge</source>
        <translation>A vereinigen</translation>
    </message>
    <message>
        <source>A invert</source>
        <translation>A umkehren</translation>
    </message>
    <message>
        <source>A xor</source>
        <translation>A xor</translation>
    </message>
    <message>
        <source>result layer</source>
        <translation>Ergebnisebene</translation>
    </message>
    <message>
        <source>delete layer before</source>
        <translation>Ebene zuvor löschen</translation>
    </message>
    <message>
        <source>frames</source>
        <translation>Rahmen</translation>
    </message>
    <message>
        <source>auto</source>
        <translation>automatisch</translation>
    </message>
    <message>
        <source>border:</source>
        <translation>Rand:</translation>
    </message>
    <message>
        <source>no merge</source>
        <translation>nicht vereinigen</translation>
    </message>
    <message>
        <source>merge small
shapes</source>
        <translation>kleine Formen
vereinigen</translation>
    </message>
    <message>
        <source>merge all</source>
        <translation>alles vereinigen</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Abbrechen</translation>
    </message>
</context>
<context>
    <name>booleanHandler</name>
    <message>
        <source>Boolean: failed, a part of the result is missing</source>
        <translation>Boolesche Operation: fehlgeschlagen, ein Teil des Ergebnisses fehlt</translation>
    </message>
    <message>
        <source>The recording begins anew with the groups A and B: please set them again.</source>
        <translation>Die Aufzeichnung beginnt neu mit den Gruppen A und B: bitte neu setzen.</translation>
    </message>
    <message>
        <source>Another cell has been opened meanwhile. Please set the groups A and B again.</source>
        <translation>Inzwischen wurde eine andere Zelle geöffnet. Bitte setzen Sie die Gruppen A und B neu.</translation>
    </message>
    <message>
        <source>Error: Operation in progress. Please wait!</source>
        <translation>Fehler: Es läuft noch ein Vorgang. Bitte warten!</translation>
    </message>
    <message>
        <source>boolean operation: no shape set</source>
        <translation>Boolesche Operation: keine Formen gesetzt</translation>
    </message>
    <message>
        <source>boolean operation failed: the shapes stay as they are</source>
        <translation>Boolesche Operation fehlgeschlagen: die Formen bleiben, wie sie sind</translation>
    </message>
    <message>
        <source>Merge selected shapes to layer:</source>
        <translation>Ausgewählte Formen zusammenfassen auf Ebene:</translation>
    </message>
    <message>
        <source>&quot;%1&quot; is no operation: the result is A+B. There are %2</source>
        <translation>„%1“ ist keine Operation: das Ergebnis ist A+B. Es gibt %2</translation>
    </message>
</context>
<context>
    <name>booleanThreadManager</name>
    <message>
        <source>Boolean: failed, a part of the result is missing</source>
        <translation>Boolesche Operation: fehlgeschlagen, ein Teil des Ergebnisses fehlt</translation>
    </message>
    <message>
        <source>Boolean: failed, the memory is full</source>
        <translation>Boolesche Operation: fehlgeschlagen, der Speicher ist voll</translation>
    </message>
</context>
<context>
    <name>boxEdges</name>
    <message>
        <source>top</source>
        <translation>oben</translation>
    </message>
    <message>
        <source>left</source>
        <translation>links</translation>
    </message>
    <message>
        <source>width</source>
        <translation>Breite</translation>
    </message>
    <message>
        <source>height</source>
        <translation>Höhe</translation>
    </message>
    <message>
        <source>right</source>
        <translation>rechts</translation>
    </message>
    <message>
        <source>bottom</source>
        <translation>unten</translation>
    </message>
</context>
<context>
    <name>boxpropertiesdialog</name>
    <message>
        <source>Box Properties</source>
        <translation>Rechteck-Eigenschaften</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>Ebene</translation>
    </message>
    <message>
        <source>datatype</source>
        <translation>Datentyp</translation>
    </message>
    <message>
        <source>coordinates</source>
        <translation>Koordinaten</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Abbrechen</translation>
    </message>
</context>
<context>
    <name>brd</name>
    <message>
        <source>Unknown main entry</source>
        <translation>Unbekannter Haupteintrag</translation>
    </message>
    <message>
        <source>%1 (line %2)</source>
        <translation>%1 (Zeile %2)</translation>
    </message>
    <message>
        <source>unknown/unsupported element</source>
        <translation>unbekanntes/nicht unterstütztes Element</translation>
    </message>
    <message>
        <source>Unknown package</source>
        <translation>Unbekanntes Gehäuse</translation>
    </message>
    <message>
        <source>Open of File</source>
        <translation>Öffnen der Datei</translation>
    </message>
    <message>
        <source>Import of File</source>
        <translation>Import der Datei</translation>
    </message>
    <message>
        <source>Update with File</source>
        <translation>Aktualisieren mit der Datei</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Die Datei kann nicht geöffnet werden.</translation>
    </message>
    <message>
        <source>What takes copper away is left out.</source>
        <translation>Aussparungen im Kupfer werden weggelassen.</translation>
    </message>
    <message>
        <source>A pour is drawn without gaps around other nets.</source>
        <translation>Eine Kupferfläche wird ohne Abstand zu anderen Netzen gezeichnet.</translation>
    </message>
</context>
<context>
    <name>cell</name>
    <message>
        <source>Flatten</source>
        <translation>Auflösen</translation>
    </message>
</context>
<context>
    <name>cellSelectDialog</name>
    <message>
        <source>Select Cell</source>
        <translation>Zelle wählen</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Abbrechen</translation>
    </message>
</context>
<context>
    <name>cellrefarraypropertiesdialog</name>
    <message>
        <source>Cellrefarray Properties</source>
        <translation>Zellenfeld-Eigenschaften</translation>
    </message>
    <message>
        <source>cell</source>
        <translation>Zelle</translation>
    </message>
    <message>
        <source>transformation</source>
        <translation>Lage</translation>
    </message>
    <message>
        <source>origin</source>
        <translation>Ursprung</translation>
    </message>
    <message>
        <source>repeat</source>
        <translation>Wiederholung</translation>
    </message>
    <message>
        <source>step x</source>
        <translation>Schritt x</translation>
    </message>
    <message>
        <source>step y</source>
        <translation>Schritt y</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Abbrechen</translation>
    </message>
</context>
<context>
    <name>cellrefpropertiesdialog</name>
    <message>
        <source>Cellref Properties</source>
        <translation>Zellreferenz-Eigenschaften</translation>
    </message>
    <message>
        <source>cell</source>
        <translation>Zelle</translation>
    </message>
    <message>
        <source>origin</source>
        <translation>Ursprung</translation>
    </message>
    <message>
        <source>transformation</source>
        <translation>Lage</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Abbrechen</translation>
    </message>
</context>
<context>
    <name>checkRun</name>
    <message>
        <source>, %1 shapes checked.</source>
        <translation>, %1 Formen geprüft.</translation>
    </message>
    <message>
        <source>self-intersections that were repaired when the file was read: %1</source>
        <translation>Selbstüberschneidungen, die beim Lesen der Datei behoben wurden: %1</translation>
    </message>
    <message>
        <source>There is no region to check yet. Define one, or check the whole cell.</source>
        <translation>Es gibt noch keinen Bereich zum Prüfen. Legen Sie einen fest, oder prüfen Sie die ganze Zelle.</translation>
    </message>
    <message>
        <source>no errors</source>
        <translation>keine Fehler</translation>
    </message>
    <message>
        <source>%1 errors</source>
        <translation>%1 Fehler</translation>
    </message>
    <message>
        <source>%1 errors, the first ones have markers</source>
        <translation>%1 Fehler, die ersten sind markiert</translation>
    </message>
    <message>
        <source>The windows are too small for the area: there would be more than ten million.</source>
        <translation>Die Fenster sind zu klein für die Fläche: Es wären mehr als zehn Millionen.</translation>
    </message>
    <message>
        <source>The memory is full.</source>
        <translation>Der Speicher ist voll.</translation>
    </message>
    <message>
        <source>not completed</source>
        <translation>nicht vollständig</translation>
    </message>
    <message>
        <source>without shapes that are surrounded all round: &quot;Inside&quot; measures those</source>
        <translation>ohne Formen, die ringsum umgeben sind: diese misst &quot;Innerhalb&quot;</translation>
    </message>
    <message>
        <source>violations of other rules: %1</source>
        <translation>Verstöße gegen andere Regeln: %1</translation>
    </message>
</context>
<context>
    <name>cif</name>
    <message>
        <source>File corrupt.</source>
        <translation>Die Datei ist beschädigt.</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>Die Datei ist unvollständig.</translation>
    </message>
    <message>
        <source>Unknown entry</source>
        <translation>Unbekannter Eintrag</translation>
    </message>
    <message>
        <source>Entry not used</source>
        <translation>Eintrag nicht verwendet</translation>
    </message>
    <message>
        <source>&quot;4A&quot; Declare cell boundary</source>
        <translation>&quot;4A&quot; Zellengrenze angeben</translation>
    </message>
    <message>
        <source>&quot;4B&quot; Attach instance name to cell</source>
        <translation>&quot;4B&quot; Zelle einen Instanznamen geben</translation>
    </message>
    <message>
        <source>&quot;4&quot; not known</source>
        <translation>&quot;4&quot; unbekannt</translation>
    </message>
    <message>
        <source>Box outside cell. Element ignored.</source>
        <translation>Rechteck außerhalb einer Zelle. Element übergangen.</translation>
    </message>
    <message>
        <source>Polygon outside cell. Element ignored.</source>
        <translation>Polygon außerhalb einer Zelle. Element übergangen.</translation>
    </message>
    <message>
        <source>Path outside cell. Element ignored.</source>
        <translation>Pfad außerhalb einer Zelle. Element übergangen.</translation>
    </message>
    <message>
        <source>Circle outside cell. Element ignored.</source>
        <translation>Kreis außerhalb einer Zelle. Element übergangen.</translation>
    </message>
    <message>
        <source>Cell reference outside cell. Element ignored.</source>
        <translation>Zellreferenz außerhalb einer Zelle. Element übergangen.</translation>
    </message>
    <message>
        <source>Unknown transformation</source>
        <translation>Unbekannte Transformation</translation>
    </message>
    <message>
        <source>Open of CIF-File</source>
        <translation>CIF-Datei öffnen</translation>
    </message>
    <message>
        <source>Import of CIF-File</source>
        <translation>CIF-Datei importieren</translation>
    </message>
    <message>
        <source>Update with CIF-File</source>
        <translation>Mit CIF-Datei aktualisieren</translation>
    </message>
    <message>
        <source>Absolute width is not possible in CIF format.</source>
        <translation>Absolute Breiten sind im CIF-Format nicht möglich.</translation>
    </message>
    <message>
        <source>Text is saved as &quot;4N&quot; record (signal label)</source>
        <translation>Text wird als &quot;4N&quot;-Satz gespeichert (Signalname)</translation>
    </message>
    <message>
        <source>cellref magnification is ignored</source>
        <translation>Vergrößerung der Zellreferenz wird übergangen</translation>
    </message>
    <message>
        <source>Array is too large for the file, data lost!</source>
        <translation>Das Zellenfeld ist zu groß für die Datei, Daten verloren!</translation>
    </message>
    <message>
        <source>circular cell reference, saving not possible</source>
        <translation>Zellen referenzieren sich im Kreis, Speichern nicht möglich</translation>
    </message>
    <message>
        <source>Save of CIF-File</source>
        <translation>CIF-Datei speichern</translation>
    </message>
    <message>
        <source>Numbers are missing, damaged or out of range.</source>
        <translation>Zahlen fehlen, sind beschädigt oder außerhalb des Bereichs.</translation>
    </message>
    <message>
        <source>Blanks, commas and semicolons can not be saved in texts of CIF files.</source>
        <translation>Leerzeichen, Kommas und Semikolons können in Texten von CIF-Dateien nicht gespeichert werden.</translation>
    </message>
</context>
<context>
    <name>command</name>
    <message>
        <source>Change of the design</source>
        <translation>Änderung des Entwurfs</translation>
    </message>
</context>
<context>
    <name>compSelectDialog</name>
    <message>
        <source>Select Component</source>
        <translation>Komponente wählen</translation>
    </message>
</context>
<context>
    <name>componentChooser</name>
    <message>
        <source>Select Library</source>
        <translation>Bibliothek wählen</translation>
    </message>
</context>
<context>
    <name>componentFields</name>
    <message>
        <source>component</source>
        <translation>Komponente</translation>
    </message>
    <message>
        <source>devicename</source>
        <translation>Bauteilname</translation>
    </message>
    <message>
        <source>delete item</source>
        <translation>Eintrag löschen</translation>
    </message>
    <message>
        <source>add item</source>
        <translation>Eintrag hinzufügen</translation>
    </message>
    <message>
        <source>parameter</source>
        <translation>Parameter</translation>
    </message>
    <message>
        <source>value</source>
        <translation>Wert</translation>
    </message>
</context>
<context>
    <name>components</name>
    <message>
        <source>Component</source>
        <translation>Komponente</translation>
    </message>
    <message>
        <source>Select Component</source>
        <translation>Komponente wählen</translation>
    </message>
    <message>
        <source>Import to Library</source>
        <translation>In Bibliothek importieren</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Die Datei kann nicht geöffnet werden.</translation>
    </message>
    <message>
        <source>File contains no component.</source>
        <translation>Die Datei enthält keine Komponente.</translation>
    </message>
    <message>
        <source>The component can&apos;t be saved in its library.</source>
        <translation>Die Komponente lässt sich nicht in ihrer Bibliothek speichern.</translation>
    </message>
</context>
<context>
    <name>csv</name>
    <message>
        <source>Line without numbers ignored</source>
        <translation>Zeile ohne Zahlen übergangen</translation>
    </message>
    <message>
        <source>File corrupt: no line has two numbers with &quot;%1&quot; between them.</source>
        <translation>Datei beschädigt: Keine Zeile hat zwei Zahlen mit &quot;%1&quot; dazwischen.</translation>
    </message>
    <message>
        <source>Open of CSV-File</source>
        <translation>CSV-Datei öffnen</translation>
    </message>
    <message>
        <source>Import of CSV-File</source>
        <translation>CSV-Datei importieren</translation>
    </message>
    <message>
        <source>Update with CSV-File</source>
        <translation>Mit CSV-Datei aktualisieren</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Die Datei kann nicht geöffnet werden.</translation>
    </message>
    <message>
        <source>Save of CSV-File</source>
        <translation>CSV-Datei speichern</translation>
    </message>
    <message>
        <source>Only selected path and polygon elements in the current cell will be saved.</source>
        <translation>Nur ausgewählte Pfade und Polygone der aktuellen Zelle werden gespeichert.</translation>
    </message>
    <message>
        <source>No box, path or polygon is selected: only these are saved.</source>
        <translation>Kein Rechteck, Pfad oder Polygon ist ausgewählt: nur diese werden gespeichert.</translation>
    </message>
</context>
<context>
    <name>dataEntryDialog</name>
    <message>
        <source>Barcode</source>
        <translation>Barcode</translation>
    </message>
    <message>
        <source>Enter the barcode data:</source>
        <translation>Inhalt des Barcodes:</translation>
    </message>
</context>
<context>
    <name>dc2</name>
    <message>
        <source>unsupported entity</source>
        <translation>nicht unterstütztes Element</translation>
    </message>
    <message>
        <source>The unit of the file is no number.</source>
        <translation>Die Einheit der Datei ist keine Zahl.</translation>
    </message>
    <message>
        <source>layer out of range</source>
        <translation>Ebene außerhalb des Bereichs</translation>
    </message>
    <message>
        <source>Open of DC2-File/NPGS</source>
        <translation>DC2-Datei/NPGS öffnen</translation>
    </message>
    <message>
        <source>Import of DC2-File/NPGS</source>
        <translation>DC2-Datei/NPGS importieren</translation>
    </message>
    <message>
        <source>Update with DC2-File/NPGS</source>
        <translation>Mit DC2-Datei/NPGS aktualisieren</translation>
    </message>
    <message>
        <source>Save of DC2-File/NPGS</source>
        <translation>DC2-Datei/NPGS speichern</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>Die Datei ist unvollständig.</translation>
    </message>
</context>
<context>
    <name>def</name>
    <message>
        <source>File is incomplete.</source>
        <translation>Die Datei ist unvollständig.</translation>
    </message>
    <message>
        <source>can not process entry</source>
        <translation>Eintrag kann nicht verarbeitet werden</translation>
    </message>
    <message>
        <source>Unknown orientation</source>
        <translation>Unbekannte Orientierung</translation>
    </message>
    <message>
        <source>Open of DEF-File</source>
        <translation>DEF-Datei öffnen</translation>
    </message>
    <message>
        <source>Import of DEF-File</source>
        <translation>DEF-Datei importieren</translation>
    </message>
    <message>
        <source>Update with DEF-File</source>
        <translation>Mit DEF-Datei aktualisieren</translation>
    </message>
    <message>
        <source>The DEF file format is strong connected with the corresponding LEF file. For a correct display please open the corresponding LEF file first and then import or attach the DEF file.</source>
        <translation>Eine DEF-Datei gehört eng zu ihrer LEF-Datei. Öffnen Sie für eine richtige Darstellung zuerst die LEF-Datei und importieren Sie dann die DEF-Datei oder fügen Sie sie an.</translation>
    </message>
    <message>
        <source>File corrupt!</source>
        <translation>Die Datei ist beschädigt!</translation>
    </message>
    <message>
        <source>Unknown layer</source>
        <translation>Unbekannte Ebene</translation>
    </message>
    <message>
        <source>Too many vias, data lost!</source>
        <translation>Zu viele Vias, Daten verloren!</translation>
    </message>
    <message>
        <source>Unknown routing rule, wires have the width of their layer.</source>
        <translation>Unbekannte Verdrahtungsregel, Leitungen haben die Breite ihrer Ebene.</translation>
    </message>
    <message>
        <source>Unknown via</source>
        <translation>Unbekanntes Via</translation>
    </message>
    <message>
        <source>Turned cells may lie in wrong places, since their size isn&apos;t known. Read their LEF file first, or set the layer of their bounding boxes.</source>
        <translation>Gedrehte Zellen liegen vielleicht falsch, da ihre Größe nicht bekannt ist. Lesen Sie zuerst ihre LEF-Datei, oder stellen Sie die Ebene ihrer Umrisse ein.</translation>
    </message>
</context>
<context>
    <name>densityFillDialog</name>
    <message>
        <source>Density Fill</source>
        <translation>Dichte auffüllen</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>Ebene</translation>
    </message>
    <message>
        <source>density</source>
        <translation>Dichte</translation>
    </message>
    <message>
        <source>minimum distances</source>
        <translation>Mindestabstände</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Abbrechen</translation>
    </message>
</context>
<context>
    <name>describedCells</name>
    <message>
        <source>Only GDSII files keep the parameters of cells.</source>
        <translation>Nur GDSII-Dateien bewahren die Parameter von Zellen.</translation>
    </message>
</context>
<context>
    <name>designPage</name>
    <message>
        <source>user units</source>
        <translation>Benutzereinheiten</translation>
    </message>
    <message>
        <source>database units</source>
        <translation>Datenbankeinheiten</translation>
    </message>
    <message>
        <source>keep resulting size of design</source>
        <translation>Größe des Entwurfs beibehalten</translation>
    </message>
    <message>
        <source>keep coordinates, scale resulting size</source>
        <translation>Koordinaten beibehalten, Größe ändern</translation>
    </message>
    <message>
        <source>Maskwerk</source>
        <translation>Maskwerk</translation>
    </message>
    <message>
        <source>The design is too large for this database unit. It keeps its present one.</source>
        <translation>Der Entwurf ist für diese Datenbankeinheit zu groß. Er behält seine jetzige.</translation>
    </message>
</context>
<context>
    <name>detachHolesDialog</name>
    <message>
        <source>Separate Holes</source>
        <translation>Löcher abtrennen</translation>
    </message>
    <message>
        <source>outline layer</source>
        <translation>Ebene der Umrisse</translation>
    </message>
    <message>
        <source>hole layer</source>
        <translation>Ebene der Löcher</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Abbrechen</translation>
    </message>
</context>
<context>
    <name>display3d</name>
    <message>
        <source>top</source>
        <translation>oben</translation>
    </message>
    <message>
        <source>bottom</source>
        <translation>unten</translation>
    </message>
</context>
<context>
    <name>displayCellDialog</name>
    <message>
        <source>Display Cells</source>
        <translation>Zellen anzeigen</translation>
    </message>
    <message>
        <source>show name</source>
        <translation>Namen zeigen</translation>
    </message>
    <message>
        <source>show cell</source>
        <translation>Zelle zeigen</translation>
    </message>
    <message>
        <source>show origin</source>
        <translation>Ursprung zeigen</translation>
    </message>
    <message>
        <source>depth</source>
        <translation>Tiefe</translation>
    </message>
    <message>
        <source>unlimited</source>
        <translation>unbegrenzt</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Abbrechen</translation>
    </message>
</context>
<context>
    <name>displayPage</name>
    <message>
        <source>general</source>
        <translation>allgemein</translation>
    </message>
    <message>
        <source>paint engine</source>
        <translation>Zeichenverfahren</translation>
    </message>
    <message>
        <source>unsorted</source>
        <translation>unsortiert</translation>
    </message>
    <message>
        <source>sorted (like 3d view)</source>
        <translation>sortiert (wie in 3D)</translation>
    </message>
    <message>
        <source>transparent</source>
        <translation>durchsichtig</translation>
    </message>
    <message>
        <source>Changes will take effect after program restart!</source>
        <translation>Änderungen gelten nach einem Neustart!</translation>
    </message>
    <message>
        <source>mouse form</source>
        <translation>Mausform</translation>
    </message>
    <message>
        <source>mouse</source>
        <translation>Maus</translation>
    </message>
    <message>
        <source>background</source>
        <translation>Hintergrund</translation>
    </message>
    <message>
        <source>grid</source>
        <translation>Raster</translation>
    </message>
    <message>
        <source>select</source>
        <translation>Auswahl</translation>
    </message>
    <message>
        <source>highlight </source>
        <translation>Hervorhebung </translation>
    </message>
    <message>
        <source>zero</source>
        <translation>Nullpunkt</translation>
    </message>
    <message>
        <source>text</source>
        <translation>Text</translation>
    </message>
    <message>
        <source>font</source>
        <translation>Schrift</translation>
    </message>
    <message>
        <source>iteration</source>
        <translation>Schritte</translation>
    </message>
    <message>
        <source>Information text size (e.g. ruler)</source>
        <translation>Größe der Informationen (z.B. Lineal)</translation>
    </message>
    <message>
        <source>pixel</source>
        <translation>Pixel</translation>
    </message>
    <message>
        <source>drawing</source>
        <translation>Zeichnung</translation>
    </message>
    <message>
        <source>cellrefs</source>
        <translation>Zellreferenzen</translation>
    </message>
    <message>
        <source>show name</source>
        <translation>Namen zeigen</translation>
    </message>
    <message>
        <source>show cell</source>
        <translation>Zelle zeigen</translation>
    </message>
    <message>
        <source>show origin</source>
        <translation>Ursprung zeigen</translation>
    </message>
    <message>
        <source>depth</source>
        <translation>Tiefe</translation>
    </message>
    <message>
        <source>unlimited</source>
        <translation>unbegrenzt</translation>
    </message>
    <message>
        <source>grid automatic</source>
        <translation>Raster automatisch</translation>
    </message>
    <message>
        <source>minimum grid</source>
        <translation>kleinstes Raster</translation>
    </message>
    <message>
        <source>offset</source>
        <translation>Versatz</translation>
    </message>
    <message>
        <source>render text</source>
        <translation>Texte zeichnen</translation>
    </message>
    <message>
        <source>ignore rotation and mirror
 of text elements</source>
        <translation>Drehung und Spiegelung
von Texten übergehen</translation>
    </message>
    <message>
        <source>edit in place</source>
        <translation>An Ort und Stelle bearbeiten</translation>
    </message>
    <message>
        <source>display surround</source>
        <translation>Umgebung anzeigen</translation>
    </message>
</context>
<context>
    <name>drawingField</name>
    <message>
        <source>Error: Operation in progress. Please wait!</source>
        <translation>Fehler: Es läuft noch ein Vorgang. Bitte warten!</translation>
    </message>
    <message>
        <source>Shapes pasted: %1. They lie exactly on the copied ones.</source>
        <translation>Eingefügte Formen: %1. Sie liegen genau auf den kopierten.</translation>
    </message>
    <message>
        <source>pattern search: %1% completed</source>
        <translation>Mustersuche: %1% fertig</translation>
    </message>
    <message>
        <source>This change is not recorded.</source>
        <translation>Diese Änderung wird nicht aufgezeichnet.</translation>
    </message>
    <message>
        <source>Not recorded: this change is older than the recording.</source>
        <translation>Nicht aufgezeichnet: Diese Änderung ist älter als die Aufzeichnung.</translation>
    </message>
    <message>
        <source>&quot;%1&quot; was left out: it would contain itself</source>
        <translation>&quot;%1&quot; wurde weggelassen: es würde sich selbst enthalten</translation>
    </message>
    <message>
        <source>Rotate</source>
        <translation>Drehen</translation>
    </message>
    <message>
        <source>Enter Angle:</source>
        <translation>Winkel:</translation>
    </message>
    <message>
        <source>Lower Left</source>
        <translation>Links unten</translation>
    </message>
    <message>
        <source>Upper Right</source>
        <translation>Rechts oben</translation>
    </message>
    <message>
        <source>Center</source>
        <translation>Mitte</translation>
    </message>
    <message>
        <source>Align Value</source>
        <translation>Ausrichtungswert</translation>
    </message>
    <message>
        <source>Enter value:</source>
        <translation>Wert:</translation>
    </message>
    <message>
        <source>repeat copy</source>
        <translation>mehrfach kopieren</translation>
    </message>
    <message>
        <source>number repetitions</source>
        <translation>Anzahl der Wiederholungen</translation>
    </message>
    <message>
        <source>The last copies would lie outside the drawing area!</source>
        <translation>Die letzten Kopien lägen außerhalb der Zeichenfläche!</translation>
    </message>
    <message>
        <source>no cellrefs exists</source>
        <translation>keine Zellreferenzen vorhanden</translation>
    </message>
    <message>
        <source>Add Text</source>
        <translation>Text hinzufügen</translation>
    </message>
    <message>
        <source>Enter Text:</source>
        <translation>Text:</translation>
    </message>
    <message>
        <source>Box</source>
        <translation>Rechteck</translation>
    </message>
    <message>
        <source>Polygon</source>
        <translation>Polygon</translation>
    </message>
    <message>
        <source>Path</source>
        <translation>Pfad</translation>
    </message>
    <message>
        <source>Text</source>
        <translation>Text</translation>
    </message>
    <message>
        <source>Printing %1 %</source>
        <translation>Drucken %1 %</translation>
    </message>
    <message>
        <source>File %1 can not be written.</source>
        <translation>Datei %1 kann nicht geschrieben werden.</translation>
    </message>
    <message>
        <source>The selection would lie outside the drawing area!</source>
        <translation>Die Auswahl läge außerhalb der Zeichenfläche!</translation>
    </message>
    <message>
        <source>Generate Set View Macro</source>
        <translation>Ansichtsmakro erzeugen</translation>
    </message>
    <message>
        <source>The memory doesn&apos;t suffice: there is no way back.</source>
        <translation>Der Speicher reicht nicht: Es gibt keinen Weg zurück.</translation>
    </message>
    <message>
        <source>No layer with a thickness lies along this line.</source>
        <translation>Entlang dieser Linie liegt keine Ebene mit einer Dicke.</translation>
    </message>
    <message>
        <source>The layer of this shape is locked.</source>
        <translation>Die Ebene dieser Form ist gesperrt.</translation>
    </message>
    <message>
        <source>Cellref</source>
        <translation>Zellreferenz</translation>
    </message>
    <message>
        <source>CellrefArray</source>
        <translation>Zellenfeld</translation>
    </message>
    <message>
        <source>Placed cells can&apos;t be stretched: they have the mean of both factors now.</source>
        <translation>Platzierte Zellen lassen sich nicht strecken: Sie haben jetzt das Mittel beider Faktoren.</translation>
    </message>
    <message>
        <source>The cell would lie outside the drawing area!</source>
        <translation>Die Zelle läge außerhalb der Zeichenfläche!</translation>
    </message>
    <message>
    </message>
    <message>
        <source>Renamed to make way for pasted cells: %1</source>
        <translation>Umbenannt, um eingefügten Zellen Platz zu machen: %1</translation>
    </message>
    <message>
        <source>Dropped. A middle click, or Ctrl and a click, ends a shape.</source>
        <translation>Verworfen. Mittelklick oder Strg und Klick beendet eine Form.</translation>
