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
        <source>Arrays stay as they are: %1. Remove Cell Arrays makes single references of them.</source>
        <translation>Zellenfelder bleiben, wie sie sind: %1. „Zellenfelder auflösen“ macht einzelne Referenzen daraus.</translation>
    </message>
    <message>
        <source>Size Layer: each cell by itself. Where placed cells touch or overlap, merge the layer first.</source>
        <translation>Ebene vergrößern: jede Zelle für sich. Wo platzierte Zellen sich berühren oder überlappen, zuerst die Ebene vereinigen.</translation>
    </message>
    <message>
        <source>Size Layer: cells placed with a scale got another distance there: %1</source>
        <translation>Ebene vergrößern: skaliert platzierte Zellen haben dort einen anderen Abstand bekommen: %1</translation>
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
    <message>
        <source>A merge has left both versions in the file, from line %1 on. Keep one of them in a text editor.</source>
        <translation>Nach einer Zusammenführung stehen ab Zeile %1 noch beide Fassungen in der Datei. Lassen Sie mit einem Texteditor nur eine davon stehen.</translation>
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
        <source>Boolean: complete. The result lies above the shapes that layer %1 had before.</source>
        <translation>Boolesche Operation: fertig. Das Ergebnis liegt über den Formen, die Ebene %1 schon hatte.</translation>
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
        <source>layer %1 is empty</source>
        <translation>Ebene %1 ist leer</translation>
    </message>
    <message>
        <source>nothing on layer %1 in view</source>
        <translation>nichts auf Ebene %1 im sichtbaren Ausschnitt</translation>
    </message>
    <message>
        <source>nothing on layer %1 in the region</source>
        <translation>nichts auf Ebene %1 im festgelegten Bereich</translation>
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
        <source>A layer to check doesn&apos;t exist.</source>
        <translation>Eine Ebene, die geprüft werden soll, gibt es nicht.</translation>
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
        <source>without shapes up to twice the distance in size: they always pass</source>
        <translation>ohne Formen bis zum Doppelten des Abstands: diese bestehen immer</translation>
    </message>
    <message>
        <source>violations in the list: %1</source>
        <translation>Verstöße in der Liste: %1</translation>
    </message>
    <message>
        <source>in view only</source>
        <translation>nur im sichtbaren Ausschnitt</translation>
    </message>
    <message>
        <source>in the region only</source>
        <translation>nur im festgelegten Bereich</translation>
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
    <message>
        <source>Somebody else has changed it there.</source>
        <translation>Jemand anderes hat sie dort geändert.</translation>
    </message>
    <message>
        <source>The library is too large.</source>
        <translation>Die Bibliothek ist zu groß.</translation>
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
        <source>Turned cells may lie in wrong places, since their size isn&apos;t known. Attach their LEF file first, or set the layer of their bounding boxes.</source>
        <translation>Gedrehte Zellen liegen vielleicht falsch, da ihre Größe nicht bekannt ist. Fügen Sie zuerst ihre LEF-Datei an, oder stellen Sie die Ebene ihrer Umrisse ein.</translation>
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
        <source>Changed cells lose the properties that they had in the file.</source>
        <translation>Geänderte Zellen verlieren die Eigenschaften, die sie in der Datei hatten.</translation>
    </message>
    <message>
        <source>Only GDSII files keep the parameters of cells.</source>
        <translation>Nur GDSII-Dateien bewahren die Parameter von Zellen.</translation>
    </message>
    <message>
        <source>Only OASIS files keep the properties of cells.</source>
        <translation>Nur OASIS-Dateien bewahren die Eigenschaften von Zellen.</translation>
    </message>
    <message>
        <source>Only the opened file keeps the parameters of cells.</source>
        <translation>Nur die geöffnete Datei behält die Parameter von Zellen.</translation>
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
        <source>Move/Scale</source>
        <translation>Verschieben/Skalieren</translation>
    </message>
    <message>
        <source>Copy/Move</source>
        <translation>Kopieren/Verschieben</translation>
    </message>
    <message>
        <source>Add to</source>
        <translation>Hinzufügen zu</translation>
    </message>
    <message>
        <source>Subtract from</source>
        <translation>Abziehen von</translation>
    </message>
    <message>
        <source>Cell Descent</source>
        <translation>In die Zelle</translation>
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
        <source>This change can&apos;t be undone.</source>
        <translation>Diese Änderung lässt sich nicht rückgängig machen.</translation>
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
        <source>no differences from %1</source>
        <translation>keine Unterschiede zu %1</translation>
    </message>
    <message>
        <source>%1 elements only here, %2 only in %3</source>
        <translation>%1 Elemente nur hier, %2 nur in %3</translation>
    </message>
    <message>
        <source>Layers have other numbers here: %1.</source>
        <translation>Ebenen haben hier andere Nummern: %1.</translation>
    </message>
    <message>
        <source>Renamed to make way for pasted cells: %1</source>
        <translation>Umbenannt, um eingefügten Zellen Platz zu machen: %1</translation>
    </message>
    <message>
        <source>Dropped. A double click or Return ends a shape.</source>
        <translation>Verworfen. Ein Doppelklick oder die Eingabetaste beendet eine Form.</translation>
    </message>
    <message>
        <source>Nothing drawn: the points have no area.</source>
        <translation>Nichts gezeichnet: Die Punkte haben keine Fläche.</translation>
    </message>
    <message>
        <source>This wire lies in the cell &quot;%1&quot;.</source>
        <translation>Diese Leitung liegt in der Zelle „%1“.</translation>
    </message>
</context>
<context>
    <name>drawnCell</name>
    <message>
        <source>The file shows the cell %1.</source>
        <translation>Die Datei zeigt die Zelle %1.</translation>
    </message>
</context>
<context>
    <name>drc</name>
    <message>
        <source>Design Rule Checker on cell </source>
        <translation>Regelprüfung der Zelle </translation>
    </message>
    <message>
        <source>Choose layer to display drc violations:</source>
        <translation>Ebene für die DRC-Verstöße wählen:</translation>
    </message>
    <message>
        <source>Design Rule Checker</source>
        <translation>Regelprüfung</translation>
    </message>
    <message>
        <source>Choose noDRC-layer:</source>
        <translation>Ebene ohne DRC wählen:</translation>
    </message>
    <message>
        <source>Can not write the violation list: </source>
        <translation>Die Verstoßliste kann nicht geschrieben werden: </translation>
    </message>
    <message>
        <source>A rule check is still running, abort it?</source>
        <translation>Eine Regelprüfung läuft noch, abbrechen?</translation>
    </message>
    <message>
        <source>DRC Min Size</source>
        <translation>DRC Mindestgröße</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>Ebene</translation>
    </message>
    <message>
        <source>minimum size</source>
        <translation>Mindestgröße</translation>
    </message>
    <message>
        <source>options</source>
        <translation>Optionen</translation>
    </message>
    <message>
        <source>merge before check
(avoids error on joining elements)</source>
        <translation>vor der Prüfung vereinigen
(vermeidet Fehler an Verbindungen)</translation>
    </message>
    <message>
        <source>mark sharp angles as error</source>
        <translation>spitze Winkel als Fehler markieren</translation>
    </message>
    <message>
        <source>DRC Overlapping Elements</source>
        <translation>DRC Überlappende Elemente</translation>
    </message>
    <message>
        <source>overlapping elements</source>
        <translation>überlappende Elemente</translation>
    </message>
    <message>
        <source>DRC Min Element Distance</source>
        <translation>DRC Mindestabstand der Elemente</translation>
    </message>
    <message>
        <source>minimum distance</source>
        <translation>Mindestabstand</translation>
    </message>
    <message>
        <source>DRC Min Notches</source>
        <translation>DRC Kleinste Kerben</translation>
    </message>
    <message>
        <source>minimum notch size</source>
        <translation>kleinste Kerbe</translation>
    </message>
    <message>
        <source>merge before check</source>
        <translation>vor der Prüfung vereinigen</translation>
    </message>
    <message>
        <source>mark slots as error</source>
        <translation>Schlitze als Fehler markieren</translation>
    </message>
    <message>
        <source>DRC No Holes</source>
        <translation>DRC Keine Löcher</translation>
    </message>
    <message>
        <source>no holes</source>
        <translation>keine Löcher</translation>
    </message>
    <message>
        <source>DRC Width Dependent Distance</source>
        <translation>DRC Breitenabhängiger Abstand</translation>
    </message>
    <message>
        <source>width and minimum distance</source>
        <translation>Breite und Mindestabstand</translation>
    </message>
    <message>
        <source>width</source>
        <translation>Breite</translation>
    </message>
    <message>
        <source>distance</source>
        <translation>Abstand</translation>
    </message>
    <message>
        <source>DRC Dimension</source>
        <translation>DRC Maße</translation>
    </message>
    <message>
        <source>dimension</source>
        <translation>Maß</translation>
    </message>
    <message>
        <source>Width / Short Side</source>
        <translation>Breite / kurze Seite</translation>
    </message>
    <message>
        <source>Length / Long Side</source>
        <translation>Länge / lange Seite</translation>
    </message>
    <message>
        <source>Minimum</source>
        <translation>Minimum</translation>
    </message>
    <message>
        <source>Maximum</source>
        <translation>Maximum</translation>
    </message>
    <message>
        <source>Exact</source>
        <translation>Genau</translation>
    </message>
    <message>
        <source>DRC Area</source>
        <translation>DRC Fläche</translation>
    </message>
    <message>
        <source>area</source>
        <translation>Fläche</translation>
    </message>
    <message>
        <source>DRC Angle</source>
        <translation>DRC Winkel</translation>
    </message>
    <message>
        <source>angle</source>
        <translation>Winkel</translation>
    </message>
    <message>
        <source>90° angles</source>
        <translation>90°-Winkel</translation>
    </message>
    <message>
        <source>45° angles</source>
        <translation>45°-Winkel</translation>
    </message>
    <message>
        <source>acute angles bigger than</source>
        <translation>spitze Winkel größer als</translation>
    </message>
    <message>
        <source>DRC Perimeter</source>
        <translation>DRC Umfang</translation>
    </message>
    <message>
        <source>perimeter</source>
        <translation>Umfang</translation>
    </message>
    <message>
        <source>DRC Density</source>
        <translation>DRC Dichte</translation>
    </message>
    <message>
        <source>density</source>
        <translation>Dichte</translation>
    </message>
    <message>
        <source>box size</source>
        <translation>Feldgröße</translation>
    </message>
    <message>
        <source>DRC No Self-Intersection</source>
        <translation>DRC Keine Selbstüberschneidung</translation>
    </message>
    <message>
        <source>no self-intersection</source>
        <translation>keine Selbstüberschneidung</translation>
    </message>
    <message>
        <source>DRC Min Distance</source>
        <translation>DRC Mindestabstand</translation>
    </message>
    <message>
        <source>layer 1</source>
        <translation>Ebene 1</translation>
    </message>
    <message>
        <source>layer 2</source>
        <translation>Ebene 2</translation>
    </message>
    <message>
        <source>mark off contact violations</source>
        <translation>Berührungen als Verstoß markieren</translation>
    </message>
    <message>
        <source>DRC Inside</source>
        <translation>DRC Innerhalb</translation>
    </message>
    <message>
        <source>inside</source>
        <translation>innerhalb</translation>
    </message>
    <message>
        <source>layer must be inside</source>
        <translation>diese Ebene muss innerhalb liegen</translation>
    </message>
    <message>
        <source>in Layer</source>
        <translation>in Ebene</translation>
    </message>
    <message>
        <source>in Layer (alternative)</source>
        <translation>in Ebene (wahlweise)</translation>
    </message>
    <message>
        <source>or complete outside</source>
        <translation>oder ganz außerhalb</translation>
    </message>
    <message>
        <source>DRC Enclosure</source>
        <translation>DRC Umschließung</translation>
    </message>
    <message>
        <source>enclosure distance</source>
        <translation>Umschließungsabstand</translation>
    </message>
    <message>
        <source>DRC Min Overlap</source>
        <translation>DRC Mindestüberlappung</translation>
    </message>
    <message>
        <source>overlap</source>
        <translation>Überlappung</translation>
    </message>
    <message>
        <source>DRC Overlap Distance</source>
        <translation>DRC Überlappungsabstand</translation>
    </message>
    <message>
        <source>overlap distance</source>
        <translation>Überlappungsabstand</translation>
    </message>
    <message>
        <source>DRC Layer Combination</source>
        <translation>DRC Ebenenkombination</translation>
    </message>
    <message>
        <source>Layer 1</source>
        <translation>Ebene 1</translation>
    </message>
    <message>
        <source>Layer 2</source>
        <translation>Ebene 2</translation>
    </message>
    <message>
        <source>Layer 3</source>
        <translation>Ebene 3</translation>
    </message>
    <message>
        <source>Layer 4</source>
        <translation>Ebene 4</translation>
    </message>
    <message>
        <source>Layer 5</source>
        <translation>Ebene 5</translation>
    </message>
    <message>
        <source>DRC On Grid</source>
        <translation>DRC Auf Raster</translation>
    </message>
    <message>
        <source>on grid</source>
        <translation>auf Raster</translation>
    </message>
    <message>
        <source>Only circle check on layer:</source>
        <translation>Nur Kreise auf Ebene:</translation>
    </message>
    <message>
        <source>Only rectangle check on layer:</source>
        <translation>Nur Rechtecke auf Ebene:</translation>
    </message>
    <message>
        <source>No zero width path check on layer:</source>
        <translation>Keine Pfade ohne Breite auf Ebene:</translation>
    </message>
    <message>
        <source>No element check on layer:</source>
        <translation>Keine Elemente auf Ebene:</translation>
    </message>
    <message>
        <source>No path check on layer:</source>
        <translation>Keine Pfade auf Ebene:</translation>
    </message>
    <message>
        <source>No box check on layer:</source>
        <translation>Keine Rechtecke auf Ebene:</translation>
    </message>
    <message>
        <source>No polygon check on layer:</source>
        <translation>Keine Polygone auf Ebene:</translation>
    </message>
    <message>
        <source>No text check on layer:</source>
        <translation>Keine Texte auf Ebene:</translation>
    </message>
    <message>
        <source>No circle check on layer:</source>
        <translation>Keine Kreise auf Ebene:</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Abbrechen</translation>
    </message>
    <message>
        <source>not used</source>
        <translation>nicht benutzt</translation>
    </message>
    <message>
        <source>The windows have to be at least one database unit wide.</source>
        <translation>Die Fenster müssen mindestens eine Datenbankeinheit breit sein.</translation>
    </message>
    <message>
        <source>The grid has to be at least one database unit.</source>
        <translation>Das Raster muss mindestens eine Datenbankeinheit groß sein.</translation>
    </message>
    <message>
        <source>Minimum Size %1</source>
        <translation>Mindestgröße %1</translation>
    </message>
    <message>
        <source>Overlapping Elements on Layer %1</source>
        <translation>Überlappende Elemente auf Ebene %1</translation>
    </message>
    <message>
        <source>Minimum Element Distance %1</source>
        <translation>Mindestabstand der Elemente %1</translation>
    </message>
    <message>
        <source>Minimum Notches %1</source>
        <translation>Kleinste Kerben %1</translation>
    </message>
    <message>
        <source>No Holes %1</source>
        <translation>Keine Löcher %1</translation>
    </message>
    <message>
        <source>Width Dependent Distance %1</source>
        <translation>Breitenabhängiger Abstand %1</translation>
    </message>
    <message>
        <source>Minimum Dimension %1</source>
        <translation>Mindestmaße %1</translation>
    </message>
    <message>
        <source>Maximum Dimension %1</source>
        <translation>Höchstmaße %1</translation>
    </message>
    <message>
        <source>Exact Dimension %1</source>
        <translation>Genaue Maße %1</translation>
    </message>
    <message>
        <source>Minimum Area %1</source>
        <translation>Mindestfläche %1</translation>
    </message>
    <message>
        <source>Maximum Area %1</source>
        <translation>Höchstfläche %1</translation>
    </message>
    <message>
        <source>angle-90deg %1</source>
        <translation>90°-Winkel %1</translation>
    </message>
    <message>
        <source>angle-45deg %1</source>
        <translation>45°-Winkel %1</translation>
    </message>
    <message>
        <source>acute angle %1</source>
        <translation>Spitze Winkel %1</translation>
    </message>
    <message>
        <source>Minimum Perimeter %1</source>
        <translation>Mindestumfang %1</translation>
    </message>
    <message>
        <source>Maximum Perimeter %1</source>
        <translation>Höchstumfang %1</translation>
    </message>
    <message>
        <source>Density %1</source>
        <translation>Dichte %1</translation>
    </message>
    <message>
        <source>self-intersection on Layer %1</source>
        <translation>Selbstüberschneidungen auf Ebene %1</translation>
    </message>
    <message>
        <source>Minimum Distance %1 and %2</source>
        <translation>Mindestabstand %1 und %2</translation>
    </message>
    <message>
        <source>Maximum Distance %1 to %2</source>
        <translation>Höchstabstand %1 zu %2</translation>
    </message>
    <message>
        <source>Minimum Distance Or Overlap %1 and %2</source>
        <translation>Mindestabstand oder Überlappung %1 und %2</translation>
    </message>
    <message>
        <source>Inside %1 and %2[ / %3][ / %4]</source>
        <translation>Innerhalb %1 und %2[ / %3][ / %4]</translation>
    </message>
    <message>
        <source>Minimum Enclosure %1 and %2</source>
        <translation>Mindestumschließung %1 und %2</translation>
    </message>
    <message>
        <source>Minimum Overlap %1 and %2</source>
        <translation>Mindestüberlappung %1 und %2</translation>
    </message>
    <message>
        <source>Minimum Overlap Distance %1 and %2</source>
        <translation>Kleinster Überlappungsabstand %1 und %2</translation>
    </message>
    <message>
        <source>Layer Combination %1 %2[ %3][ %4][ %5]</source>
        <translation>Ebenenkombination %1 %2[ %3][ %4][ %5]</translation>
    </message>
    <message>
        <source>On Grid %1</source>
        <translation>Auf Raster %1</translation>
    </message>
    <message>
        <source>only Circle on Layer %1</source>
        <translation>Nur Kreise auf Ebene %1</translation>
    </message>
    <message>
        <source>only Rectangle on Layer %1</source>
        <translation>Nur Rechtecke auf Ebene %1</translation>
    </message>
    <message>
        <source>0 width on Layer %1</source>
        <translation>Keine Pfade ohne Breite auf Ebene %1</translation>
    </message>
    <message>
        <source>no Element on Layer %1</source>
        <translation>Keine Elemente auf Ebene %1</translation>
    </message>
    <message>
        <source>no Path on Layer %1</source>
        <translation>Keine Pfade auf Ebene %1</translation>
    </message>
    <message>
        <source>no Box on Layer %1</source>
        <translation>Keine Rechtecke auf Ebene %1</translation>
    </message>
    <message>
        <source>no Polygon on Layer %1</source>
        <translation>Keine Polygone auf Ebene %1</translation>
    </message>
    <message>
        <source>no Text on Layer %1</source>
        <translation>Keine Texte auf Ebene %1</translation>
    </message>
    <message>
        <source>no Circle on Layer %1</source>
        <translation>Keine Kreise auf Ebene %1</translation>
    </message>
</context>
<context>
    <name>drcWidgetDialog</name>
    <message>
        <source>Form</source>
        <translation>Formular</translation>
    </message>
    <message>
        <source>check area</source>
        <translation>Prüfbereich</translation>
    </message>
    <message>
        <source>complete cell</source>
        <translation>ganze Zelle</translation>
    </message>
    <message>
        <source>defined region</source>
        <translation>festgelegter Bereich</translation>
    </message>
    <message>
        <source>current view</source>
        <translation>aktuelle Ansicht</translation>
    </message>
    <message>
        <source>illustration</source>
        <translation>Darstellung</translation>
    </message>
    <message>
        <source>list</source>
        <translation>Liste</translation>
    </message>
    <message>
        <source>graphical</source>
        <translation>grafisch</translation>
    </message>
    <message>
        <source>checks</source>
        <translation>Prüfungen</translation>
    </message>
    <message>
        <source>violations</source>
        <translation>Verstöße</translation>
    </message>
</context>
<context>
    <name>dxf</name>
    <message>
        <source>missing y coordinate</source>
        <translation>y-Koordinate fehlt</translation>
    </message>
    <message>
        <source>Block Name expected.</source>
        <translation>Blockname erwartet.</translation>
    </message>
    <message>
        <source>Name of Cellref expected.</source>
        <translation>Name der Zellreferenz erwartet.</translation>
    </message>
    <message>
        <source>Lengths are out of range.</source>
        <translation>Längen sind außerhalb des Bereichs.</translation>
    </message>
    <message>
        <source>Unexpected end of file.</source>
        <translation>Unerwartetes Dateiende.</translation>
    </message>
    <message>
        <source>unused: </source>
        <translation>unbenutzt: </translation>
    </message>
    <message>
        <source>open 3D files within the 3D viewer, all 3d shapes will be ignored</source>
        <translation>3D-Dateien im 3D-Betrachter öffnen, alle 3D-Formen werden übergangen</translation>
    </message>
    <message>
        <source>unknown group</source>
        <translation>unbekannte Gruppe</translation>
    </message>
    <message>
        <source>Section Name missing.</source>
        <translation>Der Name des Abschnitts fehlt.</translation>
    </message>
    <message>
        <source>unknown section</source>
        <translation>unbekannter Abschnitt</translation>
    </message>
    <message>
        <source>Layer outside layertable.</source>
        <translation>Ebene außerhalb der Ebenentabelle.</translation>
    </message>
    <message>
        <source>Table Name expected.</source>
        <translation>Tabellenname erwartet.</translation>
    </message>
    <message>
        <source>Layer Name expected.</source>
        <translation>Ebenenname erwartet.</translation>
    </message>
    <message>
        <source>Open of DXF-File</source>
        <translation>DXF-Datei öffnen</translation>
    </message>
    <message>
        <source>Import of DXF-File</source>
        <translation>DXF-Datei importieren</translation>
    </message>
    <message>
        <source>Update with DXF-File</source>
        <translation>Mit DXF-Datei aktualisieren</translation>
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
        <source>Save of DXF-File</source>
        <translation>DXF-Datei speichern</translation>
    </message>
    <message>
        <source>Binary DXF files can not be loaded, only those in text form.</source>
        <translation>Binäre DXF-Dateien können nicht geladen werden, nur solche in Textform.</translation>
    </message>
    <message>
        <source>A block is inserted on too many layers: it has the first one everywhere.</source>
        <translation>Ein Block ist auf zu vielen Ebenen eingefügt: Er liegt überall auf der ersten.</translation>
    </message>
    <message>
        <source>The drawing says %1, but was read in %2: %3 x %4 µm.</source>
        <translation>Die Zeichnung nennt %1, wurde aber in %2 gelesen: %3 x %4 µm.</translation>
    </message>
    <message>
        <source>The width of polyline(s) changes. They were read with one width.</source>
        <translation>Die Breite von Polylinien ändert sich. Sie wurden mit einer einzigen Breite gelesen.</translation>
    </message>
    <message>
        <source>Codes for signs, fonts and lines stay in the text(s) as they are.</source>
        <translation>Codes für Zeichen, Schriften und Zeilen bleiben in den Texten, wie sie sind.</translation>
    </message>
    <message>
        <source>Shape(s) with impossible values can&apos;t be read.</source>
        <translation>Formen mit unmöglichen Werten können nicht gelesen werden.</translation>
    </message>
</context>
<context>
    <name>dxf3d</name>
    <message>
        <source>Open of DXF-File (3D)</source>
        <translation>DXF-Datei (3D) öffnen</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Die Datei kann nicht geöffnet werden.</translation>
    </message>
    <message>
        <source>Unexpected end of file.</source>
        <translation>Unerwartetes Dateiende.</translation>
    </message>
    <message>
        <source>Table Name expected.</source>
        <translation>Tabellenname erwartet.</translation>
    </message>
    <message>
        <source>Layer outside layertable.</source>
        <translation>Ebene außerhalb der Ebenentabelle.</translation>
    </message>
    <message>
        <source>Layer Name expected.</source>
        <translation>Ebenenname erwartet.</translation>
    </message>
    <message>
        <source>Save of DXF-File (3D)</source>
        <translation>DXF-Datei (3D) speichern</translation>
    </message>
    <message>
        <source>The export was ended.</source>
        <translation>Der Export wurde beendet.</translation>
    </message>
    <message>
        <source>There is nothing to export. The file stays as it was.</source>
        <translation>Es gibt nichts zu exportieren. Die Datei bleibt, wie sie war.</translation>
    </message>
</context>
<context>
    <name>edif</name>
    <message>
        <source>Save of MWX-File</source>
        <translation>MWX-Datei speichern</translation>
    </message>
    <message>
        <source>EDIF support is still under development, please report any problem!</source>
        <translation>Die EDIF-Unterstützung ist noch in Entwicklung, bitte melden Sie jedes Problem!</translation>
    </message>
    <message>
        <source>sheet component not stored</source>
        <translation>Komponente des Blatts nicht gespeichert</translation>
    </message>
    <message>
        <source>Not a edif file!</source>
        <translation>Keine EDIF-Datei!</translation>
    </message>
    <message>
        <source>Only edif version 2 is supported!</source>
        <translation>Nur EDIF-Version 2 wird unterstützt!</translation>
    </message>
    <message>
        <source>Only edif level 0 is supported!</source>
        <translation>Nur EDIF-Level 0 wird unterstützt!</translation>
    </message>
    <message>
        <source>Open of EDIF-File</source>
        <translation>EDIF-Datei öffnen</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Die Datei kann nicht geöffnet werden.</translation>
    </message>
    <message>
        <source>There is no schematic in the file.</source>
        <translation>Die Datei enthält keinen Schaltplan.</translation>
    </message>
    <message>
        <source>bus port not stored</source>
        <translation>Busanschluss nicht gespeichert</translation>
    </message>
    <message>
        <source>shape without points not stored</source>
        <translation>Form ohne Punkte nicht gespeichert</translation>
    </message>
</context>
<context>
    <name>editComponentDialog</name>
    <message>
        <source>Edit Component</source>
        <translation>Komponente bearbeiten</translation>
    </message>
    <message>
        <source>General</source>
        <translation>Allgemein</translation>
    </message>
    <message>
        <source>Parameter</source>
        <translation>Parameter</translation>
    </message>
    <message>
        <source>Symbol</source>
        <translation>Symbol</translation>
    </message>
    <message>
        <source>Razive</source>
        <translation>Razive</translation>
    </message>
    <message>
        <source>Extraction</source>
        <translation>Extraktion</translation>
    </message>
    <message>
        <source>Netlist/Model</source>
        <translation>Netzliste/Modell</translation>
    </message>
    <message>
        <source>component</source>
        <translation>Komponente</translation>
    </message>
    <message>
        <source>name</source>
        <translation>Name</translation>
    </message>
    <message>
        <source>name of the component</source>
        <translation>Name der Komponente</translation>
    </message>
    <message>
        <source>prefix</source>
        <translation>Präfix</translation>
    </message>
    <message>
        <source>prefix of the devicename</source>
        <translation>Präfix des Bauteilnamens</translation>
    </message>
    <message>
        <source>library</source>
        <translation>Bibliothek</translation>
    </message>
    <message>
        <source>library file name</source>
        <translation>Datei der Bibliothek</translation>
    </message>
    <message>
        <source>description</source>
        <translation>Beschreibung</translation>
    </message>
    <message>
        <source>description for information only</source>
        <translation>Beschreibung, nur zur Information</translation>
    </message>
    <message>
        <source>parameter</source>
        <translation>Parameter</translation>
    </message>
    <message>
        <source>type</source>
        <translation>Art</translation>
    </message>
    <message>
        <source>default value</source>
        <translation>Vorgabe</translation>
    </message>
    <message>
        <source>list values</source>
        <translation>Listenwerte</translation>
    </message>
    <message>
        <source>options</source>
        <translation>Optionen</translation>
    </message>
    <message>
        <source>supported option:
info, callback,unit,edit,display,parse,parseAsNum</source>
        <translation>mögliche Optionen:
info, callback,unit,edit,display,parse,parseAsNum</translation>
    </message>
    <message>
        <source>set new symbol</source>
        <translation>neues Symbol setzen</translation>
    </message>
    <message>
        <source>select the symbol</source>
        <translation>Symbol wählen</translation>
    </message>
    <message>
        <source>old symbol</source>
        <translation>altes Symbol</translation>
    </message>
    <message>
        <source>label</source>
        <translation>Beschriftung</translation>
    </message>
    <message>
        <source>label display next to this component</source>
        <translation>Beschriftung neben dieser Komponente</translation>
    </message>
    <message>
        <source>position of the label</source>
        <translation>Lage der Beschriftung</translation>
    </message>
    <message>
        <source>label position</source>
        <translation>Lage der Beschriftung</translation>
    </message>
    <message>
        <source>normal 0°</source>
        <translation>normal 0°</translation>
    </message>
    <message>
        <source>normal 90°</source>
        <translation>normal 90°</translation>
    </message>
    <message>
        <source>normal 180°</source>
        <translation>normal 180°</translation>
    </message>
    <message>
        <source>normal 270°</source>
        <translation>normal 270°</translation>
    </message>
    <message>
        <source>mirror 0°</source>
        <translation>gespiegelt 0°</translation>
    </message>
    <message>
        <source>mirror 90°</source>
        <translation>gespiegelt 90°</translation>
    </message>
    <message>
        <source>mirror 180°</source>
        <translation>gespiegelt 180°</translation>
    </message>
    <message>
        <source>mirror 270°</source>
        <translation>gespiegelt 270°</translation>
    </message>
    <message>
        <source>center origin</source>
        <translation>Ursprung zentrieren</translation>
    </message>
    <message>
        <source>edit</source>
        <translation>bearbeiten</translation>
    </message>
    <message>
        <source>cell</source>
        <translation>Zelle</translation>
    </message>
    <message>
        <source>a existing cell will be used for the layout</source>
        <translation>eine vorhandene Zelle dient als Layout</translation>
    </message>
    <message>
        <source>macro</source>
        <translation>Makro</translation>
    </message>
    <message>
        <source>a macro will create the required layout</source>
        <translation>ein Makro erzeugt das benötigte Layout</translation>
    </message>
    <message>
        <source>OpenAccess</source>
        <translation>OpenAccess</translation>
    </message>
    <message>
        <source>package</source>
        <translation>Gehäuse</translation>
    </message>
    <message>
        <source>a existing cell is used for layout, devicename and pinnames are set</source>
        <translation>eine vorhandene Zelle dient als Layout; Bauteilname und Anschlussnamen werden gesetzt</translation>
    </message>
    <message>
        <source>ignore</source>
        <translation>übergehen</translation>
    </message>
    <message>
        <source>component will be ignore in the layout</source>
        <translation>die Komponente kommt im Layout nicht vor</translation>
    </message>
    <message>
        <source>extended</source>
        <translation>erweitert</translation>
    </message>
    <message>
        <source>file name</source>
        <translation>Dateiname</translation>
    </message>
    <message>
        <source>filename of layout or macro</source>
        <translation>Datei des Layouts oder Makros</translation>
    </message>
    <message>
        <source>choose file</source>
        <translation>Datei wählen</translation>
    </message>
    <message>
        <source>cell name</source>
        <translation>Zellname</translation>
    </message>
    <message>
        <source>cellname</source>
        <translation>Zellname</translation>
    </message>
    <message>
        <source>pin info</source>
        <translation>Anschlüsse</translation>
    </message>
    <message>
        <source>razive information to this component</source>
        <translation>Razive-Angaben zu dieser Komponente</translation>
    </message>
    <message>
        <source>extraction method</source>
        <translation>Extraktionsverfahren</translation>
    </message>
    <message>
        <source>don&apos;t extract from layout</source>
        <translation>nicht aus dem Layout extrahieren</translation>
    </message>
    <message>
        <source>extraction parameter</source>
        <translation>Extraktionsparameter</translation>
    </message>
    <message>
        <source>device parameter</source>
        <translation>Bauteilparameter</translation>
    </message>
    <message>
        <source>netlist format</source>
        <translation>Netzlistenformat</translation>
    </message>
    <message>
        <source>model</source>
        <translation>Modell</translation>
    </message>
    <message>
        <source>model information, will only added once to the netlist</source>
        <translation>Modellangaben, stehen nur einmal in der Netzliste</translation>
    </message>
    <message>
        <source>netlist</source>
        <translation>Netzliste</translation>
    </message>
    <message>
        <source>netlist information, will be added one time for each component</source>
        <translation>Netzlistenangaben, stehen einmal für jede Komponente</translation>
    </message>
    <message>
        <source>Help</source>
        <translation>Hilfe</translation>
    </message>
</context>
<context>
    <name>editComponent_</name>
    <message>
        <source>Library not valid!</source>
        <translation>Ungültige Bibliothek!</translation>
    </message>
    <message>
        <source>The library has a component of this name already. Replace it?</source>
        <translation>Die Bibliothek hat schon eine Komponente dieses Namens. Ersetzen?</translation>
    </message>
    <message>
        <source>The component &quot;%1&quot; had this name before. Schematics saved at that time will place this one instead. Use the name?</source>
        <translation>Die Komponente &quot;%1&quot; hatte diesen Namen früher. Schaltpläne, die damals gespeichert wurden, platzieren dann diese Komponente. Den Namen verwenden?</translation>
    </message>
    <message>
        <source>Yes</source>
        <translation>Ja</translation>
    </message>
    <message>
        <source>No</source>
        <translation>Nein</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Die Datei kann nicht geöffnet werden.</translation>
    </message>
    <message>
        <source>Do you want to delete Maskwerk modifications
and restore the original component?</source>
        <translation>Möchten Sie die Maskwerk-Änderungen löschen
und die ursprüngliche Komponente wiederherstellen?</translation>
    </message>
    <message>
        <source>Do you want to delete this component?</source>
        <translation>Möchten Sie diese Komponente löschen?</translation>
    </message>
    <message>
        <source>An open schematic uses it. When that is opened again, its devices will not be found.</source>
        <translation>Ein offener Schaltplan verwendet es. Wird er wieder geöffnet, sind seine Bauteile nicht mehr zu finden.</translation>
    </message>
    <message>
        <source>Component Library</source>
        <translation>Komponentenbibliothek</translation>
    </message>
    <message>
        <source>All Files</source>
        <translation>Alle Dateien</translation>
    </message>
    <message>
        <source>Add Model/Netlist</source>
        <translation>Modell/Netzliste hinzufügen</translation>
    </message>
    <message>
        <source>Enter Model/Netlist Name:</source>
        <translation>Name des Modells/der Netzliste:</translation>
    </message>
    <message>
        <source>lib name</source>
        <translation>Bibliothek</translation>
    </message>
    <message>
        <source>file name</source>
        <translation>Dateiname</translation>
    </message>
    <message>
        <source>view name</source>
        <translation>Ansicht</translation>
    </message>
    <message>
        <source>pin info</source>
        <translation>Anschlüsse</translation>
    </message>
    <message>
        <source>Select Macro</source>
        <translation>Makro wählen</translation>
    </message>
    <message>
        <source>Maskwerk Macro</source>
        <translation>Maskwerk-Makro</translation>
    </message>
    <message>
        <source>imported Symbol</source>
        <translation>importiertes Symbol</translation>
    </message>
    <message>
        <source>Only a part of the component could be read. Storing it would lose the rest.</source>
        <translation>Nur ein Teil der Komponente konnte gelesen werden. Beim Speichern ginge der Rest verloren.</translation>
    </message>
    <message>
        <source>- please choose -</source>
        <translation>- bitte wählen -</translation>
    </message>
    <message>
        <source>The component needs a name.</source>
        <translation>Die Komponente braucht einen Namen.</translation>
    </message>
    <message>
        <source>The library is read-only. To keep the component, choose a library of your own.</source>
        <translation>Die Bibliothek ist schreibgeschützt. Um die Komponente zu behalten, wählen Sie eine eigene Bibliothek.</translation>
    </message>
    <message>
        <source>Until then, the changes are lost when the program ends.</source>
        <translation>Bis dahin gehen die Änderungen mit dem Ende des Programms verloren.</translation>
    </message>
    <message>
        <source>This component came with a file. In a library of yours it runs macros, which can do whatever you can do:
%1
Keep them?</source>
        <translation>Dieses Bauteil kam mit einer Datei. In Ihrer Bibliothek führt es Makros aus, die alles können, was Sie können:
%1
Behalten?</translation>
    </message>
    <message>
        <source>Replace the component &quot;%1&quot; by &quot;%2&quot;, also where it is placed? &quot;New Component&quot; keeps both.</source>
        <translation>Die Komponente „%1“ durch „%2“ ersetzen, auch wo sie platziert ist? „Neue Komponente“ behält beide.</translation>
    </message>
</context>
<context>
    <name>editParameterDialog</name>
    <message>
        <source>parameter edit</source>
        <translation>Parameter bearbeiten</translation>
    </message>
    <message>
        <source>show hidden parameters</source>
        <translation>verborgene Parameter zeigen</translation>
    </message>
    <message>
        <source>Ok</source>
        <translation>Ok</translation>
    </message>
</context>
<context>
    <name>editTechnologyLayerDialog</name>
    <message>
        <source>Technology Layer</source>
        <translation>Technologieebene</translation>
    </message>
    <message>
        <source>Layer</source>
        <translation>Ebene</translation>
    </message>
    <message>
        <source>Layer Type</source>
        <translation>Art der Ebene</translation>
    </message>
    <message>
        <source>Via</source>
        <translation>Via</translation>
    </message>
    <message>
        <source>Conductor</source>
        <translation>Leiter</translation>
    </message>
    <message>
        <source>square via</source>
        <translation>eckiges Via</translation>
    </message>
    <message>
        <source>square / round</source>
        <translation>eckig / rund</translation>
    </message>
    <message>
        <source>round via</source>
        <translation>rundes Via</translation>
    </message>
    <message>
        <source>global via
(connects all layer,
ignore d)</source>
        <translation>globales Via
(verbindet alle Ebenen,
ohne d)</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Abbrechen</translation>
    </message>
    <message>
        <source>same level as</source>
        <translation>gleiche Stufe wie</translation>
    </message>
    <message>
        <source>For layers with the labels or pins of a conductor: they belong to it, and vias reach it as before.</source>
        <translation>Für Ebenen mit den Beschriftungen oder Anschlüssen eines Leiters: Sie gehören zu ihm, und Vias erreichen ihn wie zuvor.</translation>
    </message>
</context>
<context>
    <name>electromask</name>
    <message>
        <source>use ascii encoding</source>
        <translation>ASCII-Kodierung verwenden</translation>
    </message>
    <message>
        <source>Lengths are rounded to whole micrometres, angles to tenths of a degree.</source>
        <translation>Längen sind auf ganze Mikrometer gerundet, Winkel auf Zehntelgrad.</translation>
    </message>
    <message>
        <source>File corrupt.</source>
        <translation>Die Datei ist beschädigt.</translation>
    </message>
    <message>
        <source>Open of Electromask-File</source>
        <translation>Electromask-Datei öffnen</translation>
    </message>
    <message>
        <source>Import of Electromask-File</source>
        <translation>Electromask-Datei importieren</translation>
    </message>
    <message>
        <source>Update with Electromask-File</source>
        <translation>Mit Electromask-Datei aktualisieren</translation>
    </message>
    <message>
        <source>Can not open File: %1</source>
        <translation>Datei kann nicht geöffnet werden: %1</translation>
    </message>
    <message>
        <source>layer information cannot be stored</source>
        <translation>Ebenen können nicht gespeichert werden</translation>
    </message>
    <message>
        <source>non rectangular shape ignored</source>
        <translation>nicht rechteckige Form übergangen</translation>
    </message>
    <message>
        <source>Shape(s) smaller than half a micrometre got the size 0.</source>
        <translation>Formen unter einem halben Mikrometer haben die Größe 0 erhalten.</translation>
    </message>
    <message>
        <source>Save of Electromask-File</source>
        <translation>Electromask-Datei speichern</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>Die Datei ist unvollständig.</translation>
    </message>
</context>
<context>
    <name>eps</name>
    <message>
        <source>Array is too large for the file, data lost!</source>
        <translation>Das Zellenfeld ist zu groß für die Datei, Daten verloren!</translation>
    </message>
    <message>
        <source>arrays with more than 1500 elements may cause problems with some tools</source>
        <translation>Zellenfelder mit mehr als 1500 Elementen können manchen Programmen Probleme machen</translation>
    </message>
    <message>
        <source>The picture has %1 x %2 mm only. Setup &gt; Fileformat &gt; (E)PS can scale it.</source>
        <translation>Das Bild hat nur %1 x %2 mm. Einstellungen &gt; Dateiformate &gt; (E)PS kann es vergrößern.</translation>
    </message>
    <message>
        <source>Save of PostScript-File</source>
        <translation>PostScript-Datei speichern</translation>
    </message>
    <message>
        <source>Save of EPS-File</source>
        <translation>EPS-Datei speichern</translation>
    </message>
    <message>
        <source>Open of EPS-File</source>
        <translation>EPS-Datei öffnen</translation>
    </message>
    <message>
        <source>Import of EPS-File</source>
        <translation>EPS-Datei importieren</translation>
    </message>
    <message>
        <source>Update with EPS-File</source>
        <translation>Mit EPS-Datei aktualisieren</translation>
    </message>
    <message>
        <source>EPS/PS file can not be loaded!</source>
        <translation>EPS/PS-Dateien können nicht geladen werden!</translation>
    </message>
</context>
<context>
    <name>errorreport</name>
    <message>
        <source>with fatal errors</source>
        <translation>mit schwerwiegenden Fehlern</translation>
    </message>
    <message>
        <source>with errors</source>
        <translation>mit Fehlern</translation>
    </message>
    <message>
        <source>with strong warnings</source>
        <translation>mit ernsten Warnungen</translation>
    </message>
    <message>
        <source>with warnings</source>
        <translation>mit Warnungen</translation>
    </message>
    <message>
        <source>with informations</source>
        <translation>mit Hinweisen</translation>
    </message>
    <message>
        <source>Fatal errors:</source>
        <translation>Schwerwiegende Fehler:</translation>
    </message>
    <message>
        <source>Errors:</source>
        <translation>Fehler:</translation>
    </message>
    <message>
        <source>Strong warnings:</source>
        <translation>Ernste Warnungen:</translation>
    </message>
    <message>
        <source>Warnings:</source>
        <translation>Warnungen:</translation>
    </message>
    <message>
        <source>Informations:</source>
        <translation>Hinweise:</translation>
    </message>
    <message>
        <source>Aborted. </source>
        <translation>Abgebrochen. </translation>
    </message>
    <message>
        <source>File cannot be created.</source>
        <translation>Die Datei kann nicht angelegt werden.</translation>
    </message>
    <message>
        <source>Unknown problem with File.</source>
        <translation>Unbekanntes Problem mit der Datei.</translation>
    </message>
    <message>
        <source>File is not writable.</source>
        <translation>Die Datei ist schreibgeschützt.</translation>
    </message>
    <message>
        <source>File does not exist.</source>
        <translation>Die Datei gibt es nicht.</translation>
    </message>
    <message>
        <source>Cannot open File.</source>
        <translation>Die Datei kann nicht geöffnet werden.</translation>
    </message>
    <message>
        <source>File is not a valid File.</source>
        <translation>Das ist keine gültige Datei.</translation>
    </message>
    <message>
        <source>Executing abort.</source>
        <translation>Der Abbruch wird ausgeführt.</translation>
    </message>
</context>
<context>
    <name>extractionModule</name>
    <message>
        <source>Air</source>
        <translation>Luft</translation>
    </message>
    <message>
        <source>Add the selected shapes as conductors first.</source>
        <translation>Bitte zuerst die ausgewählten Formen als Leiter hinzufügen.</translation>
    </message>
    <message>
        <source>component not found</source>
        <translation>Komponente nicht gefunden</translation>
    </message>
    <message>
        <source>no extraction info for component</source>
        <translation>keine Extraktionsangaben für die Komponente</translation>
    </message>
    <message>
        <source>unknown extraction method</source>
        <translation>unbekannte Extraktionsmethode</translation>
    </message>
    <message>
        <source>The netlist tool is busy. Please try again.</source>
        <translation>Das Netzlistenwerkzeug ist beschäftigt. Bitte noch einmal versuchen.</translation>
    </message>
    <message>
        <source>Devices may be missing: a part of the layers could not be combined.</source>
        <translation>Es können Bauteile fehlen: ein Teil der Ebenen ließ sich nicht verknüpfen.</translation>
    </message>
    <message>
        <source>Devices may be missing: a resistor is too fine for its size.</source>
        <translation>Es können Bauteile fehlen: ein Widerstand ist zu fein für seine Größe.</translation>
    </message>
    <message>
        <source>Devices may be missing: contacts lie on no technology layer.</source>
        <translation>Es können Bauteile fehlen: Kontakte liegen auf keiner Technologieebene.</translation>
    </message>
    <message>
        <source>The shape has strips or gaps that are too fine for its size.</source>
        <translation>Die Form hat Streifen oder Lücken, die für ihre Größe zu fein sind.</translation>
    </message>
    <message>
        <source>Extraction</source>
        <translation>Extraktion</translation>
    </message>
    <message>
        <source>Gold</source>
        <translation>Gold</translation>
    </message>
    <message>
        <source>Silver</source>
        <translation>Silber</translation>
    </message>
    <message>
        <source>Copper</source>
        <translation>Kupfer</translation>
    </message>
    <message>
        <source>Aluminium</source>
        <translation>Aluminium</translation>
    </message>
    <message>
        <source>Tungsten</source>
        <translation>Wolfram</translation>
    </message>
    <message>
        <source>Choose a shape and its two contacts first.</source>
        <translation>Bitte zuerst eine Form und ihre beiden Kontakte wählen.</translation>
    </message>
    <message>
        <source>The result is wrong: the elements are too large for the gaps. Choose a finer calculation.</source>
        <translation>Das Ergebnis ist falsch: die Elemente sind zu groß für die Abstände. Bitte eine feinere Berechnung wählen.</translation>
    </message>
    <message>
        <source>There is no result: conductors touch, or the elements are too large for the gaps.</source>
        <translation>Es gibt kein Ergebnis: Leiter berühren sich, oder die Elemente sind zu groß für die Abstände.</translation>
    </message>
    <message>
        <source>The devices lack a pin: the component has no port &quot;%1&quot;.</source>
        <translation>Den Bauteilen fehlt ein Anschluss: die Komponente hat keinen Port &quot;%1&quot;.</translation>
    </message>
    <message>
        <source>The devices lack a value: the component has no parameter &quot;%1&quot;.</source>
        <translation>Den Bauteilen fehlt ein Wert: die Komponente hat keinen Parameter &quot;%1&quot;.</translation>
    </message>
    <message>
        <source>No device was found: there is no layer &quot;%1&quot;.</source>
        <translation>Kein Bauteil gefunden: es gibt keine Ebene &quot;%1&quot;.</translation>
    </message>
    <message>
        <source>No device was found.</source>
        <translation>Kein Bauteil gefunden.</translation>
    </message>
    <message>
        <source>Devices may be missing: a gate has a bend or a branch.</source>
        <translation>Bauteile können fehlen: ein Gate hat einen Knick oder eine Verzweigung.</translation>
    </message>
    <message>
        <source>The devices have an open pin: the method doesn&apos;t connect &quot;%1&quot;.</source>
        <translation>Ein Anschluss der Bauteile bleibt offen: die Methode verbindet &quot;%1&quot; nicht.</translation>
    </message>
    <message>
        <source>%1 devices of this kind were placed before.</source>
        <translation>%1 solche Bauteile waren schon platziert.</translation>
    </message>
    <message>
        <source>1 device of this kind was placed before.</source>
        <translation>1 solches Bauteil war schon platziert.</translation>
    </message>
    <message>
        <source>The cell %1 has its own devices of this kind: those of %2 count.</source>
        <translation>Die Zelle %1 hat eigene solche Bauteile: Es zählen die von %2.</translation>
    </message>
    <message>
        <source>Earlier devices deleted: %1.</source>
        <translation>Frühere Bauteile gelöscht: %1.</translation>
    </message>
    <message>
        <source>Not found again, but still there: %1.</source>
        <translation>Nicht wieder gefunden, aber noch da: %1.</translation>
    </message>
    <message>
        <source>Devices may be missing: the layer &quot;%1&quot; is a conductor, and joins contacts.</source>
        <translation>Es können Bauteile fehlen: Die Ebene &quot;%1&quot; ist ein Leiter und verbindet Kontakte.</translation>
    </message>
    <message>
        <source>Only paths are wires: the other shapes on the layer %1 are taken for vias.</source>
        <translation>Nur Pfade sind Leitungen: Die anderen Formen der Ebene %1 gelten als Vias.</translation>
    </message>
    <message>
        <source>extract again, the layout has other devices now: %1</source>
        <translation>noch einmal extrahieren, das Layout hat jetzt andere Bauteile: %1</translation>
    </message>
    <message>
        <source>shapes of different cells make other devices: %1 (extract in %2)</source>
        <translation>Formen verschiedener Zellen ergeben andere Bauteile: %1 (in %2 extrahieren)</translation>
    </message>
    <message>
        <source>other shapes change placed devices: %1</source>
        <translation>andere Formen verändern platzierte Bauteile: %1</translation>
    </message>
    <message>
        <source>placed devices make no transistor, check wells and diffusion: %1</source>
        <translation>platzierte Bauteile ergeben keinen Transistor, Wannen und Diffusion prüfen: %1</translation>
    </message>
    <message>
        <source>(Transistors without a device, which conduct nothing: %1)</source>
        <translation>(Transistoren ohne Bauteil, die nichts leiten: %1)</translation>
    </message>
    <message>
        <source>Devices not searched for again: there is no layer &quot;%1&quot;</source>
        <translation>Bauteile nicht noch einmal gesucht: es gibt keine Ebene &quot;%1&quot;</translation>
    </message>
    <message>
        <source>Devices not searched for again: there is no extraction method for %1</source>
        <translation>Bauteile nicht noch einmal gesucht: es gibt keine Extraktionsmethode für %1</translation>
    </message>
</context>
<context>
    <name>extractionWidgetDialog</name>
    <message>
        <source>Form</source>
        <translation>Formular</translation>
    </message>
    <message>
        <source>Resistance</source>
        <translation>Widerstand</translation>
    </message>
    <message>
        <source>shape</source>
        <translation>Form</translation>
    </message>
    <message>
        <source>material</source>
        <translation>Material</translation>
    </message>
    <message>
        <source>thickness</source>
        <translation>Dicke</translation>
    </message>
    <message>
        <source>calculation</source>
        <translation>Berechnung</translation>
    </message>
    <message>
        <source>coarse</source>
        <translation>grob</translation>
    </message>
    <message>
        <source>fine</source>
        <translation>fein</translation>
    </message>
    <message>
        <source>Help</source>
        <translation>Hilfe</translation>
    </message>
    <message>
        <source>resistance</source>
        <translation>Widerstand</translation>
    </message>
    <message>
        <source>Capacitance</source>
        <translation>Kapazität</translation>
    </message>
    <message>
        <source>conductors</source>
        <translation>Leiter</translation>
    </message>
    <message>
        <source>elements</source>
        <translation>Elemente</translation>
    </message>
    <message>
        <source>discretization</source>
        <translation>Auflösung</translation>
    </message>
    <message>
        <source>method</source>
        <translation>Verfahren</translation>
    </message>
    <message>
        <source>capacitance in</source>
        <translation>Kapazität in</translation>
    </message>
    <message>
        <source>Inductance</source>
        <translation>Induktivität</translation>
    </message>
    <message>
        <source>frequency</source>
        <translation>Frequenz</translation>
    </message>
    <message>
        <source>segments</source>
        <translation>Segmente</translation>
    </message>
    <message>
        <source>inductance in</source>
        <translation>Induktivität in</translation>
    </message>
    <message>
        <source>(coupling factor has no unit)</source>
        <translation>(Koppelfaktor ohne Einheit)</translation>
    </message>
    <message>
        <source>Devices</source>
        <translation>Bauteile</translation>
    </message>
    <message>
        <source>tools</source>
        <translation>Werkzeuge</translation>
    </message>
</context>
<context>
    <name>fileFailure</name>
    <message>
        <source>The memory is full.</source>
        <translation>Der Speicher ist voll.</translation>
    </message>
</context>
<context>
    <name>fileSet</name>
    <message>
        <source>%1 other file(s) are replaced already.</source>
        <translation>%1 andere Datei(en) sind bereits ersetzt.</translation>
    </message>
    <message>
        <source>Outdated file(s) of an earlier save</source>
        <translation>Veraltete Datei(en) eines früheren Speicherns</translation>
    </message>
</context>
<context>
    <name>fileWrite</name>
    <message>
        <source>zlib compression init error %1</source>
        <translation>Fehler %1 beim Start der zlib-Komprimierung</translation>
    </message>
    <message>
        <source>zlib compression error %1</source>
        <translation>Fehler %1 der zlib-Komprimierung</translation>
    </message>
</context>
<context>
    <name>filedialog</name>
    <message>
        <source>supported Formats</source>
        <translation>unterstützte Formate</translation>
    </message>
    <message>
        <source>All Files</source>
        <translation>Alle Dateien</translation>
    </message>
    <message>
        <source>Open</source>
        <translation>Öffnen</translation>
    </message>
    <message>
        <source>Save</source>
        <translation>Speichern</translation>
    </message>
    <message>
        <source>%1 already exists.
Do you want to replace it?</source>
        <translation>%1 gibt es schon.
Möchten Sie die Datei ersetzen?</translation>
    </message>
    <message>
        <source>This is no picture format: %1</source>
        <translation>Das ist kein Bildformat: %1</translation>
    </message>
</context>
<context>
    <name>fileformatPage</name>
    <message>
        <source>Save regular polygon with more than 8 points as circle.</source>
        <translation>Regelmäßige Polygone mit mehr als 8 Punkten als Kreis speichern.</translation>
    </message>
    <message>
        <source>Add top cell reference at global scope</source>
        <translation>Oberste Zelle auch global referenzieren</translation>
    </message>
    <message>
        <source>DXF units</source>
        <translation>DXF-Einheiten</translation>
    </message>
    <message>
        <source>end of line</source>
        <translation>Zeilenende</translation>
    </message>
    <message>
        <source>scaling</source>
        <translation>Skalierung</translation>
    </message>
    <message>
        <source>maximal number of points for polygon and path elements</source>
        <translation>größte Punktzahl von Polygonen und Pfaden</translation>
    </message>
    <message>
        <source>multi xy records for unlimited points per polygon (not part of GDS standard). 
If false, polygons are split.</source>
        <translation>mehrere XY-Sätze für beliebig viele Punkte je Polygon (nicht im GDS-Standard).
Sonst werden Polygone geteilt.</translation>
    </message>
    <message>
        <source>store layer names (not part of GDS standard)</source>
        <translation>Ebenennamen speichern (nicht im GDS-Standard)</translation>
    </message>
    <message>
        <source>Pad saved files to a length of N*2048 
(required for some tape storages)</source>
        <translation>Dateien auf eine Länge von N*2048 auffüllen
(für manche Bandlaufwerke nötig)</translation>
    </message>
    <message>
        <source>box elements are saved as polygons</source>
        <translation>Rechtecke als Polygone speichern</translation>
    </message>
    <message>
        <source>path elements are saved as polygons</source>
        <translation>Pfade als Polygone speichern</translation>
    </message>
    <message>
        <source>text elements are saved as polygons</source>
        <translation>Texte als Polygone speichern</translation>
    </message>
    <message>
        <source>size for scale independent text (0 to ignore)</source>
        <translation>Größe maßstabsunabhängiger Texte (0: übergehen)</translation>
    </message>
    <message>
        <source>map layer on open/save</source>
        <translation>Ebenen beim Öffnen/Speichern umsetzen</translation>
    </message>
    <message>
        <source>Layer Manager</source>
        <translation>Ebenenverwaltung</translation>
    </message>
    <message>
        <source>auto map layer/datatype</source>
        <translation>Ebene/Datentyp automatisch umsetzen</translation>
    </message>
    <message>
        <source>only save enabled layers</source>
        <translation>nur eingeschaltete Ebenen speichern</translation>
    </message>
    <message>
        <source>validate stored files and calculate checksum</source>
        <translation>gespeicherte Dateien prüfen und Prüfsumme bilden</translation>
    </message>
    <message>
        <source>add bounding box of library cells to layer</source>
        <translation>Umriss von Bibliothekszellen auf Ebene zeichnen</translation>
    </message>
    <message>
        <source>Save: use Ctrapezoids</source>
        <translation>Speichern: Ctrapezoids verwenden</translation>
    </message>
    <message>
        <source>Save: use Trapezoids</source>
        <translation>Speichern: Trapezoids verwenden</translation>
    </message>
    <message>
        <source>Save: use Compressed Blocks</source>
        <translation>Speichern: komprimierte Blöcke verwenden</translation>
    </message>
    <message>
        <source>oa</source>
        <translation>oa</translation>
    </message>
    <message>
        <source>plug in</source>
        <translation>Plug-in</translation>
    </message>
    <message>
        <source>Changes will take effect after a restart!</source>
        <translation>Änderungen gelten nach einem Neustart!</translation>
    </message>
    <message>
        <source>tools</source>
        <translation>Werkzeuge</translation>
    </message>
    <message>
        <source>pixel</source>
        <translation>Pixel</translation>
    </message>
    <message>
        <source>setup for all pixel formats like png, gif, jpg, ...</source>
        <translation>Einstellungen für alle Pixelformate wie png, gif, jpg, ...</translation>
    </message>
    <message>
        <source>size per pixel/resolution</source>
        <translation>Größe je Pixel/Auflösung</translation>
    </message>
    <message>
        <source>use userunits</source>
        <translation>Benutzereinheiten verwenden</translation>
    </message>
    <message>
        <source>read from file</source>
        <translation>aus der Datei lesen</translation>
    </message>
    <message>
        <source>pixel per meter</source>
        <translation>Pixel je Meter</translation>
    </message>
    <message>
        <source>DPI</source>
        <translation>DPI</translation>
    </message>
    <message>
        <source>method</source>
        <translation>Verfahren</translation>
    </message>
    <message>
        <source>map colors to layers</source>
        <translation>Farben auf Ebenen umsetzen</translation>
    </message>
    <message>
        <source>grey scale with dithering</source>
        <translation>Graustufen mit Dithering</translation>
    </message>
    <message>
        <source>method parameter</source>
        <translation>Parameter des Verfahrens</translation>
    </message>
    <message>
        <source>optimize layer colors, starting with layer</source>
        <translation>Ebenenfarben anpassen, ab Ebene</translation>
    </message>
    <message>
        <source>color resolution</source>
        <translation>Farbauflösung</translation>
    </message>
    <message>
        <source>bit (lower values will result in a better performance)</source>
        <translation>Bit (kleinere Werte sind schneller)</translation>
    </message>
    <message>
        <source>minimum shape size relative to pixel size</source>
        <translation>kleinste Form im Verhältnis zum Pixel</translation>
    </message>
    <message>
        <source>number of size steps</source>
        <translation>Anzahl der Größenstufen</translation>
    </message>
    <message>
        <source>shapes for white</source>
        <translation>Formen für Weiß</translation>
    </message>
    <message>
        <source>shapes for black</source>
        <translation>Formen für Schwarz</translation>
    </message>
    <message>
        <source>CR LF</source>
        <translation>CR LF</translation>
    </message>
    <message>
        <source>LF</source>
        <translation>LF</translation>
    </message>
    <message>
        <source>more...</source>
        <translation>mehr...</translation>
    </message>
    <message>
        <source>Lambda</source>
        <translation>Lambda</translation>
    </message>
    <message>
        <source>field delimiter:</source>
        <translation>Feldtrenner:</translation>
    </message>
    <message>
        <source>database units for load/save</source>
        <translation>Datenbankeinheiten beim Laden/Speichern</translation>
    </message>
    <message>
        <source>Lambda in µm</source>
        <translation>Lambda in µm</translation>
    </message>
    <message>
        <source>Also in the open design, when it is saved. Undo brings them back.</source>
        <translation>Auch im offenen Entwurf, wenn er gespeichert wird. Rückgängig bringt sie zurück.</translation>
    </message>
</context>
<context>
    <name>filegeneral</name>
    <message>
        <source>%1 shapes left out that cover next to nothing.</source>
        <translation>%1 Formen ausgelassen, die so gut wie nichts bedecken.</translation>
    </message>
    <message>
        <source>Save of Maskwerk-Bundle</source>
        <translation>Maskwerk-Bundle speichern</translation>
    </message>
    <message>
        <source>Shapes were rounded to %1 nm, the unit of this design.</source>
        <translation>Formen wurden auf %1 nm gerundet, die Einheit dieses Entwurfs.</translation>
    </message>
    <message>
        <source>The bundle could not be written. The layout is in %1</source>
        <translation>Das Bundle konnte nicht geschrieben werden. Das Layout steht in %1</translation>
    </message>
    <message>
        <source>Load of Maskwerk-Bundle</source>
        <translation>Maskwerk-Bundle laden</translation>
    </message>
    <message>
        <source>File cannot be loaded. No valid macro!</source>
        <translation>Die Datei kann nicht geladen werden. Kein gültiges Makro!</translation>
    </message>
    <message>
        <source>Generate Dump Macro</source>
        <translation>Dump-Makro erzeugen</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Die Datei kann nicht geöffnet werden.</translation>
    </message>
    <message>
        <source>Cellref(s) can not be resolved. Empty cell added.</source>
        <translation>Zellreferenz(en) ohne Zelle. Leere Zelle hinzugefügt.</translation>
    </message>
    <message>
        <source>Cellref(s) can not be resolved. The cell of that name in the design is placed.</source>
        <translation>Zellreferenz(en) ohne Zelle. Die Zelle dieses Namens im Entwurf wird platziert.</translation>
    </message>
    <message>
        <source>Database units are different. Import is fitted.</source>
        <translation>Die Datenbankeinheiten sind verschieden. Der Import wird angepasst.</translation>
    </message>
    <message>
        <source>Database units are different. Precision is reduced!</source>
        <translation>Die Datenbankeinheiten sind verschieden. Die Genauigkeit ist verringert!</translation>
    </message>
    <message>
        <source>Identical cell exists, cell not added</source>
        <translation>Gleiche Zelle vorhanden, Zelle nicht hinzugefügt</translation>
    </message>
    <message>
        <source>Cell(s) updated.</source>
        <translation>Zelle(n) aktualisiert.</translation>
    </message>
    <message>
        <source>Cell(s) added.</source>
        <translation>Zelle(n) hinzugefügt.</translation>
    </message>
    <message>
        <source>No cell of the file has the name of one in the design, nothing is updated.</source>
        <translation>Keine Zelle der Datei heißt wie eine im Design, nichts wird aktualisiert.</translation>
    </message>
    <message>
        <source>Cell(s) removed.</source>
        <translation>Zelle(n) entfernt.</translation>
    </message>
    <message>
        <source>Nothing places these cells any more.</source>
        <translation>Diese Zellen sind nirgends mehr platziert.</translation>
    </message>
    <message>
        <source>Old cells left: %1</source>
        <translation>Alte Zellen übrig: %1</translation>
    </message>
    <message>
        <source>The file is a macro, which runs only in a window.</source>
        <translation>Die Datei ist ein Makro, das nur in einem Fenster läuft.</translation>
    </message>
    <message>
        <source>The layout beside it opens without one: %1</source>
        <translation>Das Layout daneben öffnet sich auch ohne Fenster: %1</translation>
    </message>
    <message>
        <source>Layers of the file are hidden: Enable All Layers shows them.</source>
        <translation>Ebenen der Datei sind verborgen: „Alle Ebenen einschalten“ zeigt sie.</translation>
    </message>
    <message>
        <source>Cells with new names, since the design has others of theirs: %1</source>
        <translation>Zellen mit neuen Namen, da der Entwurf andere mit ihren hat: %1</translation>
    </message>
    <message>
        <source>New name</source>
        <translation>Neuer Name</translation>
    </message>
    <message>
        <source>Choose &quot;map layer on open/save&quot; in Setup &gt; Fileformat, and open it again: the layers of the bundle have numbers of their own.</source>
        <translation>Wählen Sie &quot;Ebenen beim Öffnen/Speichern umsetzen&quot; in Einstellungen &gt; Dateiformate, und öffnen Sie es noch einmal: Die Ebenen des Bundles haben eigene Nummern.</translation>
    </message>
    <message>
        <source>The bundle needs %1 beside it.</source>
        <translation>Das Bundle braucht %1 neben sich.</translation>
    </message>
</context>
<context>
    <name>flatDialog</name>
    <message>
        <source>flat</source>
        <translation>auflösen</translation>
    </message>
    <message>
        <source>number of level</source>
        <translation>Anzahl der Stufen</translation>
    </message>
    <message>
        <source>all</source>
        <translation>alle</translation>
    </message>
</context>
<context>
    <name>flatShapes</name>
    <message>
        <source>The design has too many shapes for a flat file.</source>
        <translation>Das Design hat zu viele Formen für eine flache Datei.</translation>
    </message>
</context>
<context>
    <name>formatHolds</name>
    <message>
        <source>Datatypes can not be saved in this format.</source>
        <translation>Datentypen können in diesem Format nicht gespeichert werden.</translation>
    </message>
    <message>
        <source>Properties can not be saved in this format.</source>
        <translation>Eigenschaften können in diesem Format nicht gespeichert werden.</translation>
    </message>
    <message>
        <source>Round path ends can not be saved in this format.</source>
        <translation>Runde Pfadenden können in diesem Format nicht gespeichert werden.</translation>
    </message>
    <message>
        <source>Texts can not be saved in this format.</source>
        <translation>Texte können in diesem Format nicht gespeichert werden.</translation>
    </message>
    <message>
        <source>Text sizes can not be saved in this format.</source>
        <translation>Textgrößen können in diesem Format nicht gespeichert werden.</translation>
    </message>
    <message>
        <source>Text angles can not be saved in this format.</source>
        <translation>Textwinkel können in diesem Format nicht gespeichert werden.</translation>
    </message>
    <message>
        <source>Mirrored texts can not be saved in this format.</source>
        <translation>Gespiegelte Texte können in diesem Format nicht gespeichert werden.</translation>
    </message>
    <message>
        <source>Text alignments can not be saved in this format.</source>
        <translation>Textausrichtungen können in diesem Format nicht gespeichert werden.</translation>
    </message>
    <message>
        <source>Line breaks can not be saved in texts of this format.</source>
        <translation>Zeilenumbrüche können in Texten dieses Formats nicht gespeichert werden.</translation>
    </message>
</context>
<context>
    <name>fractureDialog</name>
    <message>
        <source>Fracture</source>
        <translation>Zerlegen</translation>
    </message>
    <message>
        <source>type</source>
        <translation>Art</translation>
    </message>
    <message>
        <source>triangle</source>
        <translation>Dreieck</translation>
    </message>
    <message>
        <source>box</source>
        <translation>Rechteck</translation>
    </message>
    <message>
        <source>trapezoid</source>
        <translation>Trapez</translation>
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
    <name>gds</name>
    <message>
        <source>shape on disabled layer not saved</source>
        <translation>Form auf abgeschalteter Ebene nicht gespeichert</translation>
    </message>
    <message>
        <source>Layer number too large for the file.</source>
        <translation>Die Ebenennummer ist zu groß für die Datei.</translation>
    </message>
    <message>
        <source>File corrupt.</source>
        <translation>Die Datei ist beschädigt.</translation>
    </message>
    <message>
        <source>unknown/unsupported record(s).</source>
        <translation>unbekannte/nicht unterstützte Datensätze.</translation>
    </message>
    <message>
        <source>Invalid unit ignored.</source>
        <translation>Ungültige Einheit übergangen.</translation>
    </message>
    <message>
        <source>Cell array with fractional steps, steps rounded.</source>
        <translation>Zellenfeld mit gebrochenen Schritten, Schritte gerundet.</translation>
    </message>
    <message>
        <source>Cell array with fractional steps, single references made.</source>
        <translation>Zellenfeld mit gebrochenen Schritten, einzelne Referenzen erzeugt.</translation>
    </message>
    <message>
        <source>layer names read from file</source>
        <translation>Ebenennamen aus der Datei gelesen</translation>
    </message>
    <message>
        <source>File empty.</source>
        <translation>Die Datei ist leer.</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>Die Datei ist unvollständig.</translation>
    </message>
    <message>
        <source>Open of GDSII-File</source>
        <translation>GDSII-Datei öffnen</translation>
    </message>
    <message>
        <source>Import of GDSII-File</source>
        <translation>GDSII-Datei importieren</translation>
    </message>
    <message>
        <source>Update with GDSII-File</source>
        <translation>Mit GDSII-Datei aktualisieren</translation>
    </message>
    <message>
        <source>Open File</source>
        <translation>Datei öffnen</translation>
    </message>
    <message>
        <source>File format cannot be opened in the layout window.</source>
        <translation>Das Dateiformat kann im Layoutfenster nicht geöffnet werden.</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Die Datei kann nicht geöffnet werden.</translation>
    </message>
    <message>
        <source>Line with more values than a record can hold, values lost.</source>
        <translation>Zeile mit mehr Werten, als ein Datensatz fasst, Werte verloren.</translation>
    </message>
    <message>
        <source>Line that is no record, not written.</source>
        <translation>Zeile ist kein Datensatz, nicht geschrieben.</translation>
    </message>
    <message>
        <source>Value that is no number or doesn&apos;t fit, written as 0.</source>
        <translation>Wert ist keine Zahl oder passt nicht, als 0 geschrieben.</translation>
    </message>
    <message>
        <source>Save of GDS-File</source>
        <translation>GDS-Datei speichern</translation>
    </message>
    <message>
        <source>Texts stay texts in a bundle.</source>
        <translation>Texte bleiben in einem Bundle Texte.</translation>
    </message>
    <message>
        <source>circular cell reference, saving not possible</source>
        <translation>Zellen referenzieren sich im Kreis, Speichern nicht möglich</translation>
    </message>
    <message>
        <source>%1 elements stored.</source>
        <translation>%1 Elemente gespeichert.</translation>
    </message>
    <message>
        <source>validation ok</source>
        <translation>Prüfung in Ordnung</translation>
    </message>
    <message>
        <source>file validation error</source>
        <translation>Fehler bei der Prüfung der Datei</translation>
    </message>
    <message>
        <source>checksum not stored</source>
        <translation>Prüfsumme nicht gespeichert</translation>
    </message>
    <message>
        <source>Damaged element(s), data lost!</source>
        <translation>Beschädigte Elemente, Daten verloren!</translation>
    </message>
    <message>
        <source>Properties are saved under a number, without their names.</source>
        <translation>Eigenschaften werden unter einer Nummer gespeichert, ohne ihre Namen.</translation>
    </message>
    <message>
        <source>Polygon splitting failed, data lost!</source>
        <translation>Das Polygon konnte nicht geteilt werden, Daten verloren!</translation>
    </message>
    <message>
        <source>Array is too large for the file, data lost!</source>
        <translation>Das Zellenfeld ist zu groß für die Datei, Daten verloren!</translation>
    </message>
    <message>
        <source>The old file stays: not all of the text can be written. Under another name, the rest is saved.</source>
        <translation>Die alte Datei bleibt: Nicht der ganze Text kann geschrieben werden. Unter einem anderen Namen wird der Rest gespeichert.</translation>
    </message>
    <message>
        <source>New layers in the file: %1.</source>
        <translation>Neue Ebenen in der Datei: %1.</translation>
    </message>
    <message>
        <source>Shapes with different datatypes lie on one layer. In Setup &gt; Fileformat, &quot;map layer on open/save&quot; and &quot;auto map layer/datatype&quot; part them.</source>
        <translation>Formen mit verschiedenen Datentypen liegen auf einer Ebene. In Einstellungen &gt; Dateiformate trennen sie &quot;Ebenen beim Öffnen/Speichern umsetzen&quot; und &quot;Ebene/Datentyp automatisch umsetzen&quot;.</translation>
    </message>
    <message>
        <source>Layers of the file lie on others, whose names DXF and CIF have.</source>
        <translation>Ebenen der Datei liegen auf anderen, deren Namen DXF und CIF haben.</translation>
    </message>
    <message>
        <source>On %1 lie shapes of the drawing and of the mask.</source>
        <translation>Auf %1 liegen Formen der Zeichnung und der Maske.</translation>
    </message>
    <message>
        <source>Layers are saved under free numbers, since others have theirs: %1.</source>
        <translation>Ebenen werden unter freien Nummern gespeichert, da andere ihre haben: %1.</translation>
    </message>
    <message>
        <source>The layer mapping makes one layer of several in the file: %1.</source>
        <translation>Beim Umsetzen werden in der Datei mehrere Ebenen zu einer: %1.</translation>
    </message>
    <message>
        <source>The layers have the numbers of the program, since &quot;map layer on open/save&quot; is off for %1 in Setup &gt; Fileformat.</source>
        <translation>Die Ebenen haben die Nummern des Programms, da &quot;Ebenen beim Öffnen/Speichern umsetzen&quot; für %1 in Einstellungen &gt; Dateiformate aus ist.</translation>
    </message>
    <message>
        <source>Texts have become polygons, also in the open design. Undo brings them back.</source>
        <translation>Texte sind Polygone geworden, auch im offenen Entwurf. Rückgängig bringt sie zurück.</translation>
    </message>
</context>
<context>
    <name>gerber</name>
    <message>
        <source>No shapes: the file clears all that it draws.</source>
        <translation>Keine Formen: Alles, was die Datei zeichnet, löscht sie auch.</translation>
    </message>
    <message>
        <source>Each layer has a file of its own, such as %1.</source>
        <translation>Jede Ebene hat eine eigene Datei, zum Beispiel %1.</translation>
    </message>
    <message>
        <source>unsupported macro primitive</source>
        <translation>nicht unterstütztes Makro-Primitiv</translation>
    </message>
    <message>
        <source>The end of the file is missing.</source>
        <translation>Das Ende der Datei fehlt.</translation>
    </message>
    <message>
        <source>Polarity is ignored</source>
        <translation>Polarität wird übergangen</translation>
    </message>
    <message>
        <source>Rotation is ignored</source>
        <translation>Drehung wird übergangen</translation>
    </message>
    <message>
        <source>Mirroring is ignored</source>
        <translation>Spiegelung wird übergangen</translation>
    </message>
    <message>
        <source>Axis configuration not supported, please rotate and mirror by hand</source>
        <translation>Achsenzuordnung nicht unterstützt, bitte von Hand drehen und spiegeln</translation>
    </message>
    <message>
        <source>Scaling not supported, please scale by hand</source>
        <translation>Skalierung nicht unterstützt, bitte von Hand skalieren</translation>
    </message>
    <message>
        <source>Offset not supported, please move by hand</source>
        <translation>Versatz nicht unterstützt, bitte von Hand verschieben</translation>
    </message>
    <message>
        <source>unsupported parameter</source>
        <translation>nicht unterstützter Parameter</translation>
    </message>
    <message>
        <source>Too many repetitions, data lost!</source>
        <translation>Zu viele Wiederholungen, Daten verloren!</translation>
    </message>
    <message>
        <source>File corrupt!</source>
        <translation>Die Datei ist beschädigt!</translation>
    </message>
    <message>
        <source>Numbers with a decimal point are not supported.</source>
        <translation>Zahlen mit Dezimalpunkt werden nicht unterstützt.</translation>
    </message>
    <message>
        <source>D code expected</source>
        <translation>D-Code erwartet</translation>
    </message>
    <message>
        <source>unsupported G code</source>
        <translation>nicht unterstützter G-Code</translation>
    </message>
    <message>
        <source>unsupported aperture</source>
        <translation>nicht unterstützte Blende</translation>
    </message>
    <message>
        <source>undefined aperture</source>
        <translation>nicht definierte Blende</translation>
    </message>
    <message>
        <source>Open of Gerber-File</source>
        <translation>Gerber-Datei öffnen</translation>
    </message>
    <message>
        <source>Import of Gerber-File</source>
        <translation>Gerber-Datei importieren</translation>
    </message>
    <message>
        <source>Update with Gerber-File</source>
        <translation>Mit Gerber-Datei aktualisieren</translation>
    </message>
    <message>
        <source>Can not open File: %1</source>
        <translation>Datei kann nicht geöffnet werden: %1</translation>
    </message>
    <message>
        <source>The database unit is not above 0.</source>
        <translation>Die Datenbankeinheit ist nicht größer als 0.</translation>
    </message>
    <message>
        <source>Paths must have a positive width to be saved in Gerber format.</source>
        <translation>Pfade brauchen eine positive Breite, um im Gerber-Format gespeichert zu werden.</translation>
    </message>
    <message>
        <source>Save of gerber-File</source>
        <translation>Gerber-Datei speichern</translation>
    </message>
    <message>
        <source>No hierarchy in Gerber, the current cell is flattened</source>
        <translation>Keine Hierarchie in Gerber, die aktuelle Zelle wird aufgelöst</translation>
    </message>
    <message>
        <source>A percent sign is missing.</source>
        <translation>Ein Prozentzeichen fehlt.</translation>
    </message>
    <message>
        <source>A cell may be of an earlier load of the file: remove it if so.</source>
        <translation>Eine Zelle kann von einem früheren Laden der Datei stammen: Entfernen Sie sie in diesem Fall.</translation>
    </message>
</context>
<context>
    <name>gotoXYDialog</name>
    <message>
        <source>Goto XY</source>
        <translation>Gehe zu XY</translation>
    </message>
    <message>
        <source>position</source>
        <translation>Position</translation>
    </message>
    <message>
        <source>Scale</source>
        <translation>Maßstab</translation>
    </message>
    <message>
        <source>How much of the design the shorter side of the window shows.</source>
        <translation>So viel vom Entwurf zeigt die kürzere Seite des Fensters.</translation>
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
    <name>gridwidget</name>
    <message>
        <source>&quot;%1&quot; is no grid.</source>
        <translation>&quot;%1&quot; ist kein Raster.</translation>
    </message>
</context>
<context>
    <name>groupDialog</name>
    <message>
        <source>group</source>
        <translation>gruppieren</translation>
    </message>
    <message>
        <source>group method</source>
        <translation>Verfahren</translation>
    </message>
    <message>
        <source>group simple:
just replace selection</source>
        <translation>einfach gruppieren:
ersetzt nur die Auswahl</translation>
    </message>
    <message>
        <source>group:
replace selection and checks
whether new created cell exists. (default)</source>
        <translation>gruppieren:
ersetzt die Auswahl und prüft,
ob es die neue Zelle schon gibt (Vorgabe)</translation>
    </message>
    <message>
        <source>group structure:
search if identical structure exists in
current cell and replace it.</source>
        <translation>Struktur gruppieren:
sucht gleiche Strukturen in der
aktuellen Zelle und ersetzt sie.</translation>
    </message>
    <message>
        <source>group global
search if identical structure exists in
whole design and replace it.</source>
        <translation>global gruppieren:
sucht gleiche Strukturen im
ganzen Entwurf und ersetzt sie.</translation>
    </message>
</context>
<context>
    <name>guiWorkThread</name>
    <message>
        <source>Error: Operation in progress. Please wait!</source>
        <translation>Fehler: Es läuft noch ein Vorgang. Bitte warten!</translation>
    </message>
    <message>
        <source>main function exit code: </source>
        <translation>Rückgabewert der Hauptfunktion: </translation>
    </message>
    <message>
        <source>Aborted. What has changed is being taken back.</source>
        <translation>Abgebrochen. Was sich geändert hat, wird zurückgenommen.</translation>
    </message>
</context>
<context>
    <name>guiWorkThread2</name>
    <message>
        <source>Error: Operation in progress. Please wait!</source>
        <translation>Fehler: Es läuft noch ein Vorgang. Bitte warten!</translation>
    </message>
</context>
<context>
    <name>guiWorkThread3</name>
    <message>
        <source>There are too many windows to open another one.</source>
        <translation>Es sind zu viele Fenster offen für ein weiteres.</translation>
    </message>
</context>
<context>
    <name>importLibrary</name>
    <message>
        <source>Load Library</source>
        <translation>Bibliothek laden</translation>
    </message>
    <message>
        <source>all supported Libraries</source>
        <translation>alle unterstützten Bibliotheken</translation>
    </message>
    <message>
        <source>Maskwerk Library</source>
        <translation>Maskwerk-Bibliothek</translation>
    </message>
    <message>
        <source>Alliance Library</source>
        <translation>Alliance-Bibliothek</translation>
    </message>
    <message>
        <source>All Files</source>
        <translation>Alle Dateien</translation>
    </message>
</context>
<context>
    <name>importLibraryDialog</name>
    <message>
        <source>Additional Import Library</source>
        <translation>Weitere Importbibliothek</translation>
    </message>
</context>
<context>
    <name>layerDensityDialog</name>
    <message>
        <source>DRC Density</source>
        <translation>DRC Dichte</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>Ebene</translation>
    </message>
    <message>
        <source>count overlapping area only once</source>
        <translation>überlappende Fläche nur einmal zählen</translation>
    </message>
    <message>
        <source>density</source>
        <translation>Dichte</translation>
    </message>
    <message>
        <source>calculation</source>
        <translation>Berechnung</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Abbrechen</translation>
    </message>
</context>
<context>
    <name>layerManager</name>
    <message>
        <source>cross section view
click and move to adjust</source>
        <translation>Querschnitt
klicken und ziehen zum Anpassen</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>Ebene</translation>
    </message>
    <message>
        <source>color</source>
        <translation>Farbe</translation>
    </message>
</context>
<context>
    <name>layerManagerDialog</name>
    <message>
        <source>Layer Manager</source>
        <translation>Ebenenverwaltung</translation>
    </message>
    <message>
        <source>enable</source>
        <translation>ein</translation>
    </message>
    <message>
        <source>num</source>
        <translation>Nr.</translation>
    </message>
    <message>
        <source>name</source>
        <translation>Name</translation>
    </message>
    <message>
        <source>activate in setup to edit values</source>
        <translation>zum Bearbeiten in den Einstellungen einschalten</translation>
    </message>
    <message>
        <source>GDS/OASIS mapping</source>
        <translation>GDS/OASIS-Umsetzung</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>Ebene</translation>
    </message>
    <message>
        <source>color/preview</source>
        <translation>Farbe/Vorschau</translation>
    </message>
    <message>
        <source>set color</source>
        <translation>Farbe setzen</translation>
    </message>
    <message>
        <source>shortkey</source>
        <translation>Taste</translation>
    </message>
    <message>
        <source>Layer Shortkey</source>
        <translation>Taste der Ebene</translation>
    </message>
    <message>
        <source>set fill style</source>
        <translation>Füllmuster setzen</translation>
    </message>
    <message>
        <source>fill-styles</source>
        <translation>Füllmuster</translation>
    </message>
    <message>
        <source>type</source>
        <translation>Art</translation>
    </message>
    <message>
        <source>via</source>
        <translation>Via</translation>
    </message>
    <message>
        <source>conductor</source>
        <translation>Leiter</translation>
    </message>
    <message>
        <source>none/other</source>
        <translation>keine/andere</translation>
    </message>
    <message>
        <source>3d setting</source>
        <translation>3D-Maße</translation>
    </message>
    <message>
        <source>up-level</source>
        <translation>Oberkante</translation>
    </message>
    <message>
        <source>thickness</source>
        <translation>Dicke</translation>
    </message>
    <message>
        <source>down-level</source>
        <translation>Unterkante</translation>
    </message>
    <message>
        <source>a</source>
        <translation>a</translation>
    </message>
    <message>
        <source>1</source>
        <translation>1</translation>
    </message>
    <message>
        <source>b</source>
        <translation>b</translation>
    </message>
    <message>
        <source>c</source>
        <translation>c</translation>
    </message>
    <message>
        <source>d</source>
        <translation>d</translation>
    </message>
    <message>
        <source>square via</source>
        <translation>eckiges Via</translation>
    </message>
    <message>
        <source>square / round</source>
        <translation>eckig / rund</translation>
    </message>
    <message>
        <source>round via</source>
        <translation>rundes Via</translation>
    </message>
    <message>
        <source>global via
(connects all layer,
ignore d)</source>
        <translation>globales Via
(verbindet alle Ebenen,
ohne d)</translation>
    </message>
    <message>
        <source>3d view</source>
        <translation>3D-Ansicht</translation>
    </message>
    <message>
        <source>Help</source>
        <translation>Hilfe</translation>
    </message>
</context>
<context>
    <name>layerSetupDialog</name>
    <message>
        <source>Layer Setup</source>
        <translation>Ebenen einrichten</translation>
    </message>
    <message>
        <source>displayed layer controls</source>
        <translation>angezeigte Ebenen</translation>
    </message>
    <message>
        <source>hide unused layers after loading</source>
        <translation>unbenutzte Ebenen nach dem Laden verbergen</translation>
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
    <name>layerSetupWidget</name>
    <message>
        <source>Form</source>
        <translation>Formular</translation>
    </message>
    <message>
        <source>enable Layer</source>
        <translation>Ebene einschalten</translation>
    </message>
    <message>
        <source>Layer Number</source>
        <translation>Ebenennummer</translation>
    </message>
    <message>
        <source>0</source>
        <translation>0</translation>
    </message>
    <message>
        <source>Layer Name</source>
        <translation>Ebenenname</translation>
    </message>
    <message>
        <source>GDS/OASIS layer mapping</source>
        <translation>GDS/OASIS-Umsetzung der Ebene</translation>
    </message>
    <message>
        <source>GDS/OASIS mapping for datatype</source>
        <translation>GDS/OASIS-Umsetzung des Datentyps</translation>
    </message>
    <message>
        <source>all</source>
        <translation>alle</translation>
    </message>
</context>
<context>
    <name>layerTool</name>
    <message>
        <source>Layer</source>
        <translation>Ebene</translation>
    </message>
    <message>
        <source>No layer has a key. Set one in the properties of a layer.</source>
        <translation>Noch hat keine Ebene eine Taste: siehe deren Eigenschaften.</translation>
    </message>
    <message>
        <source>Press the key of a layer. Escape ends this.</source>
        <translation>Drücken Sie die Taste einer Ebene. Escape beendet das.</translation>
    </message>
    <message>
        <source>Layer keys need the layer list: see the menu Layer.</source>
        <translation>Ebenentasten brauchen die Ebenenliste: siehe Menü Ebene.</translation>
    </message>
</context>
<context>
    <name>layerbutton</name>
    <message>
        <source>Active</source>
        <translation>Aktiv</translation>
    </message>
    <message>
        <source>Show</source>
        <translation>Zeigen</translation>
    </message>
    <message>
        <source>Hide</source>
        <translation>Verbergen</translation>
    </message>
    <message>
        <source>Hide Other</source>
        <translation>Andere verbergen</translation>
    </message>
    <message>
        <source>Show All</source>
        <translation>Alle zeigen</translation>
    </message>
    <message>
        <source>Lock</source>
        <translation>Sperren</translation>
    </message>
    <message>
        <source>Unlock</source>
        <translation>Entsperren</translation>
    </message>
    <message>
        <source>Properties...</source>
        <translation>Eigenschaften...</translation>
    </message>
    <message>
        <source>Properties for Layer </source>
        <translation>Eigenschaften der Ebene </translation>
    </message>
</context>
<context>
    <name>layerproperties</name>
    <message>
        <source>enable layer</source>
        <translation>Ebene einschalten</translation>
    </message>
    <message>
        <source>color</source>
        <translation>Farbe</translation>
    </message>
    <message>
        <source>disable layer</source>
        <translation>Ebene abschalten</translation>
    </message>
</context>
<context>
    <name>layerpropertiesdialog</name>
    <message>
        <source>Properties for Layer Nr. </source>
        <translation>Eigenschaften der Ebene Nr. </translation>
    </message>
    <message>
        <source>Layer-Name</source>
        <translation>Ebenenname</translation>
    </message>
    <message>
        <source>set name</source>
        <translation>Namen setzen</translation>
    </message>
    <message>
        <source>set color</source>
        <translation>Farbe setzen</translation>
    </message>
    <message>
        <source>Click to change color</source>
        <translation>Klicken, um die Farbe zu ändern</translation>
    </message>
    <message>
        <source>set state</source>
        <translation>Zustand setzen</translation>
    </message>
    <message>
        <source>state</source>
        <translation>Zustand</translation>
    </message>
    <message>
        <source>active</source>
        <translation>aktiv</translation>
    </message>
    <message>
        <source>visible</source>
        <translation>sichtbar</translation>
    </message>
    <message>
        <source>hidden</source>
        <translation>verborgen</translation>
    </message>
    <message>
        <source>locked</source>
        <translation>gesperrt</translation>
    </message>
    <message>
        <source>Shortkey</source>
        <translation>Taste</translation>
    </message>
    <message>
        <source>none</source>
        <translation>keine</translation>
    </message>
    <message>
        <source>set fill style</source>
        <translation>Füllmuster setzen</translation>
    </message>
    <message>
        <source>Fill-Styles</source>
        <translation>Füllmuster</translation>
    </message>
    <message>
        <source>3d setting</source>
        <translation>3D-Einstellungen</translation>
    </message>
    <message>
        <source>level</source>
        <translation>Stufe</translation>
    </message>
    <message>
        <source>thickness</source>
        <translation>Dicke</translation>
    </message>
    <message>
        <source>GDSII/OASIS mapping</source>
        <translation>GDSII/OASIS-Umsetzung</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>Ebene</translation>
    </message>
    <message>
        <source>GDSII/OASIS layer mapping</source>
        <translation>GDSII/OASIS-Umsetzung der Ebene</translation>
    </message>
    <message>
        <source>data type</source>
        <translation>Datentyp</translation>
    </message>
    <message>
        <source>GDSII/OASIS mapping for datatype</source>
        <translation>GDSII/OASIS-Umsetzung des Datentyps</translation>
    </message>
    <message>
        <source>all</source>
        <translation>alle</translation>
    </message>
    <message>
        <source>disable layer</source>
        <translation>Ebene abschalten</translation>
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
    <name>layers</name>
    <message>
        <source>Generate Macro Technology File</source>
        <translation>Technologiedatei erzeugen</translation>
    </message>
    <message>
        <source>Generate 3D Setup Macro</source>
        <translation>Makro der 3D-Einstellungen erzeugen</translation>
    </message>
</context>
<context>
    <name>layoutDesign</name>
    <message>
        <source>without %1, which looks like the markers of an earlier check</source>
        <translation>ohne %1, das wie die Markierungen einer früheren Prüfung aussieht</translation>
    </message>
    <message>
        <source>without what could not be read of the file</source>
        <translation>ohne das, was von der Datei nicht gelesen werden konnte</translation>
    </message>
</context>
<context>
    <name>lef</name>
    <message>
        <source>can not process LAYER information</source>
        <translation>LAYER-Angaben können nicht verarbeitet werden</translation>
    </message>
    <message>
        <source>The end of the file is missing.</source>
        <translation>Das Ende der Datei fehlt.</translation>
    </message>
    <message>
        <source>can not process %1 information</source>
        <translation>%1-Angaben können nicht verarbeitet werden</translation>
    </message>
    <message>
        <source>Open of LEF-File</source>
        <translation>LEF-Datei öffnen</translation>
    </message>
    <message>
        <source>Import of LEF-File</source>
        <translation>LEF-Datei importieren</translation>
    </message>
    <message>
        <source>Update with LEF-File</source>
        <translation>Mit LEF-Datei aktualisieren</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Die Datei kann nicht geöffnet werden.</translation>
    </message>
    <message>
        <source>File corrupt.</source>
        <translation>Die Datei ist beschädigt.</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>Die Datei ist unvollständig.</translation>
    </message>
</context>
<context>
    <name>libDock</name>
    <message>
        <source>Components</source>
        <translation>Komponenten</translation>
    </message>
</context>
<context>
    <name>libWidget</name>
    <message>
        <source>new component</source>
        <translation>neue Komponente</translation>
    </message>
</context>
<context>
    <name>libWidgetDialog</name>
    <message>
        <source>add library</source>
        <translation>Bibliothek hinzufügen</translation>
    </message>
    <message>
        <source>remove library</source>
        <translation>Bibliothek entfernen</translation>
    </message>
    <message>
        <source>new component</source>
        <translation>neue Komponente</translation>
    </message>
    <message>
        <source>edit component</source>
        <translation>Komponente bearbeiten</translation>
    </message>
</context>
<context>
    <name>macro</name>
    <message>
        <source>Class element has no static member </source>
        <translation>Die Klasse hat kein statisches Element </translation>
    </message>
    <message>
        <source>A received macro can&apos;t name the design after a file that it hasn&apos;t opened: </source>
        <translation>Ein empfangenes Makro kann das Design nicht nach einer Datei benennen, die es nicht geöffnet hat: </translation>
    </message>
    <message>
        <source>The schematic has changes that are not saved. It stays in place of </source>
        <translation>Der Schaltplan hat ungespeicherte Änderungen. Er bleibt anstelle von </translation>
    </message>
    <message>
        <source>Unknown parameter </source>
        <translation>Unbekannter Parameter </translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Die Datei kann nicht geöffnet werden.</translation>
    </message>
    <message>
        <source>debug report</source>
        <translation>Debug-Bericht</translation>
    </message>
    <message>
        <source>Keyword for Class drawingField expected</source>
        <translation>Schlüsselwort der Klasse drawingField erwartet</translation>
    </message>
    <message>
        <source>Can not write file </source>
        <translation>Datei kann nicht geschrieben werden: </translation>
    </message>
    <message>
        <source>Unknown type </source>
        <translation>Unbekannter Typ </translation>
    </message>
    <message>
        <source>main function (&quot;int main(){...}&quot;) not found.</source>
        <translation>Hauptfunktion (&quot;int main(){...}&quot;) nicht gefunden.</translation>
    </message>
    <message>
        <source>Unknown identifier </source>
        <translation>Unbekannter Bezeichner </translation>
    </message>
    <message>
        <source>A text that is no number counts as 0: </source>
        <translation>Ein Text, der keine Zahl ist, gilt als 0: </translation>
    </message>
    <message>
        <source>&quot;%1&quot; is switched off in macros that are opened as files. If you trust this one, run it with &quot;Execute Macro&quot;.</source>
        <translation>„%1“ ist in Makros ausgeschaltet, die als Datei geöffnet werden. Wenn Sie diesem vertrauen, starten Sie es mit „Makro ausführen“.</translation>
    </message>
    <message>
        <source>What this macro has done can&apos;t be undone.</source>
        <translation>Was dieses Makro getan hat, lässt sich nicht rückgängig machen.</translation>
    </message>
    <message>
        <source>A macro is still running, abort it?</source>
        <translation>Ein Makro läuft noch, abbrechen?</translation>
    </message>
    <message>
        <source>Unexpected end of File/File not found.</source>
        <translation>Unerwartetes Dateiende/Datei nicht gefunden.</translation>
    </message>
    <message>
        <source>Executing abort.</source>
        <translation>Der Abbruch wird ausgeführt.</translation>
    </message>
    <message>
        <source>Macro completed.</source>
        <translation>Makro beendet.</translation>
    </message>
    <message>
        <source>row</source>
        <translation>Zeile</translation>
    </message>
    <message>
        <source>Filename expected.</source>
        <translation>Dateiname erwartet.</translation>
    </message>
    <message>
        <source>Compiler-Command is not supported.</source>
        <translation>Compilerbefehl wird nicht unterstützt.</translation>
    </message>
    <message>
        <source>Cell can not be placed here: </source>
        <translation>Zelle kann hier nicht platziert werden: </translation>
    </message>
    <message>
        <source>There is no layer of this name: </source>
        <translation>Es gibt keine Ebene mit diesem Namen: </translation>
    </message>
    <message>
        <source>What this macro has done on other sheets can&apos;t be undone.</source>
        <translation>Was dieses Makro auf anderen Blättern getan hat, kann nicht rückgängig gemacht werden.</translation>
    </message>
    <message>
        <source>A box takes two corners or a closed rectangle.</source>
        <translation>Ein Rechteck nimmt zwei Ecken oder einen geschlossenen rechteckigen Umriss.</translation>
    </message>
    <message>
        <source>Only the program itself runs Python files.</source>
        <translation>Python-Dateien führt nur das Programm selbst aus.</translation>
    </message>
    <message>
        <source>The points have no area: nothing is added. addBox() takes the two corners of a box.</source>
        <translation>Die Punkte haben keine Fläche: Es wird nichts hinzugefügt. addBox() nimmt die zwei Ecken eines Rechtecks.</translation>
    </message>
    <message>
        <source>; expected.</source>
        <translation>; erwartet.</translation>
    </message>
    <message>
        <source>Components that came with a schematic run no macros.</source>
        <translation>Komponenten, die mit einem Schaltplan kamen, führen keine Makros aus.</translation>
    </message>
    <message>
        <source>The file of a callback isn&apos;t there.</source>
        <translation>Die Datei eines Callbacks fehlt.</translation>
    </message>
    <message>
        <source>The macros of this library run when you have opened it with &quot;Add Library&quot;.</source>
        <translation>Die Makros dieser Bibliothek laufen, wenn Sie sie mit &quot;Bibliothek hinzufügen&quot; geöffnet haben.</translation>
    </message>
    <message>
        <source>Values that follow from others stay as they were.</source>
        <translation>Werte, die aus anderen folgen, bleiben, wie sie waren.</translation>
    </message>
    <message>
        <source>The macro of a layout needs a number such as 4.7u here.</source>
        <translation>Das Makro eines Layouts braucht hier eine Zahl wie 4.7u.</translation>
    </message>
    <message>
        <source>What the macro changes isn&apos;t in this cell.</source>
        <translation>Was das Makro ändert, gibt es in dieser Zelle nicht.</translation>
    </message>
</context>
<context>
    <name>macroPage</name>
    <message>
        <source>By default the program runs without any installation. However, to integrate macros into the main menu structure, you need to specify a folder that contains those macros. See macro documentation for details.</source>
        <translation>Das Programm läuft ohne Installation. Um Makros in die Menüs aufzunehmen, geben Sie den Ordner an, der diese Makros enthält. Näheres steht in der Makrodokumentation.</translation>
    </message>
    <message>
        <source>macro directory</source>
        <translation>Makroordner</translation>
    </message>
    <message>
        <source>callback macros</source>
        <translation>Callback-Makros</translation>
    </message>
    <message>
        <source>set</source>
        <translation>setzen</translation>
    </message>
    <message>
        <source>path</source>
        <translation>Pfad</translation>
    </message>
    <message>
        <source>(separate paths with :)</source>
        <translation>(mehrere Pfade mit : trennen)</translation>
    </message>
    <message>
        <source>autostart macro</source>
        <translation>Makro beim Start</translation>
    </message>
</context>
<context>
    <name>mainWindow</name>
    <message>
        <source>Help</source>
        <translation>Hilfe</translation>
    </message>
    <message>
        <source>There is no help page %1.</source>
        <translation>Es gibt keine Hilfeseite %1.</translation>
    </message>
    <message>
        <source>Utilities</source>
        <translation>Werkzeuge</translation>
    </message>
    <message>
        <source>Macros</source>
        <translation>Makros</translation>
    </message>
    <message>
        <source>Noname</source>
        <translation>Namenlos</translation>
    </message>
    <message>
        <source>No help available.</source>
        <translation>Keine Hilfe vorhanden.</translation>
    </message>
    <message>
        <source>Main Menu</source>
        <translation>Hauptmenü</translation>
    </message>
    <message>
        <source>There are no release notes for this version.</source>
        <translation>Für diese Version gibt es keine Hinweise.</translation>
    </message>
    <message>
        <source>Razive</source>
        <translation>Razive</translation>
    </message>
    <message>
        <source>Debug</source>
        <translation>Fehlersuche</translation>
    </message>
    <message>
        <source>Debug On/Off</source>
        <translation>Fehlersuche ein/aus</translation>
    </message>
    <message>
        <source>Clean</source>
        <translation>Aufräumen</translation>
    </message>
    <message>
        <source>Cell Tools</source>
        <translation>Zellwerkzeuge</translation>
    </message>
    <message>
        <source>Circular Utilities</source>
        <translation>Runde Formen</translation>
    </message>
    <message>
        <source>Shape Utilities</source>
        <translation>Formwerkzeuge</translation>
    </message>
    <message>
        <source>Adjust Utilities</source>
        <translation>Anpassen</translation>
    </message>
    <message>
        <source>Measurement Tools</source>
        <translation>Messwerkzeuge</translation>
    </message>
    <message>
        <source>Boolean Tools</source>
        <translation>Boolesche Werkzeuge</translation>
    </message>
    <message>
        <source>Snapping</source>
        <translation>Fangen</translation>
    </message>
    <message>
        <source>Convert Utilities</source>
        <translation>Umwandeln</translation>
    </message>
    <message>
        <source>DRC Tools</source>
        <translation>DRC-Werkzeuge</translation>
    </message>
    <message>
        <source>Technology</source>
        <translation>Technologie</translation>
    </message>
    <message>
        <source>Global Tools</source>
        <translation>Globale Werkzeuge</translation>
    </message>
    <message>
        <source>Align Utilities</source>
        <translation>Ausrichten</translation>
    </message>
    <message>
        <source>Clipboard</source>
        <translation>Zwischenablage</translation>
    </message>
    <message>
        <source>3D View</source>
        <translation>3D-Ansicht</translation>
    </message>
    <message>
        <source>Barcodes</source>
        <translation>Barcodes</translation>
    </message>
    <message>
        <source>Layer Shortkeys</source>
        <translation>Tasten der Ebenen</translation>
    </message>
    <message>
        <source>Layer Setup</source>
        <translation>Ebenen einrichten</translation>
    </message>
    <message>
        <source>Special Select</source>
        <translation>Besondere Auswahl</translation>
    </message>
    <message>
        <source>Netlist Tools</source>
        <translation>Netzlistenwerkzeuge</translation>
    </message>
    <message>
        <source>Misc</source>
        <translation>Verschiedenes</translation>
    </message>
    <message>
        <source>Fine Select</source>
        <translation>Genaue Auswahl</translation>
    </message>
    <message>
        <source>Edit In Place</source>
        <translation>An Ort und Stelle bearbeiten</translation>
    </message>
    <message>
        <source>Shortcuts</source>
        <translation>Kurztasten</translation>
    </message>
    <message>
        <source>Navigation Shortcuts</source>
        <translation>Kurztasten Ansicht</translation>
    </message>
    <message>
        <source>Group Shortcuts</source>
        <translation>Kurztasten Gruppen</translation>
    </message>
    <message>
        <source>Draw Shortcuts</source>
        <translation>Kurztasten Zeichnen</translation>
    </message>
    <message>
        <source>Zoom Shortcuts</source>
        <translation>Kurztasten Zoom</translation>
    </message>
    <message>
        <source>Grid Shortcuts</source>
        <translation>Kurztasten Raster</translation>
    </message>
    <message>
        <source>Shape Checks</source>
        <translation>Formprüfungen</translation>
    </message>
    <message>
        <source>Import/Export</source>
        <translation>Import/Export</translation>
    </message>
    <message>
        <source>The key %1 runs &quot;%2&quot; now, no longer &quot;%3&quot;.</source>
        <translation>Die Taste %1 gehört jetzt zu &quot;%2&quot;, nicht mehr zu &quot;%3&quot;.</translation>
    </message>
    <message>
        <source>File Operations</source>
        <translation>Dateien</translation>
    </message>
    <message>
        <source>Navigation Tools</source>
        <translation>Ansicht</translation>
    </message>
    <message>
        <source>File</source>
        <translation>Datei</translation>
    </message>
    <message>
        <source>Zoom</source>
        <translation>Zoom</translation>
    </message>
    <message>
        <source>Layer</source>
        <translation>Ebene</translation>
    </message>
    <message>
        <source>Drawing Tools</source>
        <translation>Zeichnen</translation>
    </message>
    <message>
        <source>Select Tools</source>
        <translation>Auswählen</translation>
    </message>
    <message>
        <source>Grid Tools</source>
        <translation>Raster</translation>
    </message>
    <message>
        <source>Select</source>
        <translation>Auswahl</translation>
    </message>
    <message>
        <source>Cell</source>
        <translation>Zelle</translation>
    </message>
    <message>
        <source>Draw</source>
        <translation>Zeichnen</translation>
    </message>
    <message>
        <source>Edit Tools</source>
        <translation>Bearbeiten</translation>
    </message>
    <message>
        <source>Select Tools 2</source>
        <translation>Auswählen 2</translation>
    </message>
    <message>
        <source>Snap Tools</source>
        <translation>Fangen</translation>
    </message>
    <message>
        <source>Cell Tools 2</source>
        <translation>Zellwerkzeuge 2</translation>
    </message>
    <message>
        <source>Barcode Tools</source>
        <translation>Barcodes</translation>
    </message>
    <message>
        <source>Macro Tools</source>
        <translation>Makros</translation>
    </message>
    <message>
        <source>Command Line Tools</source>
        <translation>Befehlszeile</translation>
    </message>
    <message>
        <source>Search</source>
        <translation>Suchen</translation>
    </message>
</context>
<context>
    <name>mapLayerDialog</name>
    <message>
        <source>map layer</source>
        <translation>Ebenen umsetzen</translation>
    </message>
    <message>
        <source>from</source>
        <translation>von</translation>
    </message>
    <message>
        <source>to</source>
        <translation>nach</translation>
    </message>
    <message>
        <source>unused</source>
        <translation>unbenutzt</translation>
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
    <name>mebes</name>
    <message>
        <source>Open of MEBES-File</source>
        <translation>MEBES-Datei öffnen</translation>
    </message>
    <message>
        <source>Import of MEBES-File</source>
        <translation>MEBES-Datei importieren</translation>
    </message>
    <message>
        <source>Update with MEBES-File</source>
        <translation>Mit MEBES-Datei aktualisieren</translation>
    </message>
    <message>
        <source>File corrupt.</source>
        <translation>Die Datei ist beschädigt.</translation>
    </message>
    <message>
        <source>unknown/unsupported command</source>
        <translation>unbekannter/nicht unterstützter Befehl</translation>
    </message>
    <message>
        <source>Pattern outside of the folder ignored.</source>
        <translation>Pattern-Datei außerhalb des Ordners übergangen.</translation>
    </message>
    <message>
        <source>Process of MEBES-Job-File</source>
        <translation>MEBES-Job-Datei verarbeiten</translation>
    </message>
    <message>
        <source>MEBES-Job-File import is still under development, please report any problem.</source>
        <translation>Der Import von MEBES-Job-Dateien ist noch in Entwicklung, bitte melden Sie jedes Problem.</translation>
    </message>
    <message>
        <source>File not found, try</source>
        <translation>Datei nicht gefunden, versuche</translation>
    </message>
    <message>
        <source>Can not open File: %1</source>
        <translation>Datei kann nicht geöffnet werden: %1</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>Die Datei ist unvollständig.</translation>
    </message>
    <message>
        <source>Invalid unit.</source>
        <translation>Ungültige Einheit.</translation>
    </message>
    <message>
        <source>Repetition is larger than the memory.</source>
        <translation>Die Wiederholung ist größer als der Speicher.</translation>
    </message>
</context>
<context>
    <name>miscPage</name>
    <message>
        <source>show report</source>
        <translation>Bericht zeigen</translation>
    </message>
    <message>
        <source>always</source>
        <translation>immer</translation>
    </message>
    <message>
        <source>on information</source>
        <translation>bei Hinweisen</translation>
    </message>
    <message>
        <source>on warnings</source>
        <translation>bei Warnungen</translation>
    </message>
    <message>
        <source>on strong warnings</source>
        <translation>bei ernsten Warnungen</translation>
    </message>
    <message>
        <source>on errors</source>
        <translation>bei Fehlern</translation>
    </message>
    <message>
        <source>on fatal errors</source>
        <translation>bei schweren Fehlern</translation>
    </message>
    <message>
        <source>never</source>
        <translation>nie</translation>
    </message>
    <message>
        <source>updates</source>
        <translation>Aktualisierungen</translation>
    </message>
    <message>
        <source>regular check for updates</source>
        <translation>regelmäßig nach Aktualisierungen suchen</translation>
    </message>
    <message>
        <source>Without effect: there is no server to ask yet.</source>
        <translation>Ohne Wirkung: Es gibt noch keinen Server, der gefragt werden könnte.</translation>
    </message>
</context>
<context>
    <name>modifyCornersDialog</name>
    <message>
        <source>Modify Corners</source>
        <translation>Ecken ändern</translation>
    </message>
    <message>
        <source>angle</source>
        <translation>Winkel</translation>
    </message>
    <message>
        <source>type</source>
        <translation>Art</translation>
    </message>
    <message>
        <source>added area</source>
        <translation>ergänzte Fläche</translation>
    </message>
    <message>
        <source>square size</source>
        <translation>Quadratgröße</translation>
    </message>
    <message>
        <source>ratio</source>
        <translation>Verhältnis</translation>
    </message>
    <message>
        <source>chamfer</source>
        <translation>Fase</translation>
    </message>
    <message>
        <source>fillet round</source>
        <translation>runden</translation>
    </message>
    <message>
        <source>fillet bezier</source>
        <translation>mit Bezier runden</translation>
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
    <name>mouseHelp</name>
    <message>
        <source>Mouse Help</source>
        <translation>Maushilfe</translation>
    </message>
    <message>
        <source>Feature Search</source>
        <translation>Funktionssuche</translation>
    </message>
</context>
<context>
    <name>mouseWidget</name>
    <message>
        <source>zoom</source>
        <translation>Zoom</translation>
    </message>
    <message>
        <source>scroll</source>
        <translation>Bild verschieben</translation>
    </message>
    <message>
        <source>context menu</source>
        <translation>Kontextmenü</translation>
    </message>
    <message>
        <source>main-menu</source>
        <translation>Hauptmenü</translation>
    </message>
    <message>
        <source>set subfunction</source>
        <translation>Unterfunktion wählen</translation>
    </message>
    <message>
        <source>show menu</source>
        <translation>Menü zeigen</translation>
    </message>
    <message>
        <source>place component</source>
        <translation>Komponente platzieren</translation>
    </message>
    <message>
        <source>component info</source>
        <translation>Komponenteninfo</translation>
    </message>
    <message>
        <source>edit component</source>
        <translation>Komponente bearbeiten</translation>
    </message>
    <message>
        <source>make active</source>
        <translation>aktivieren</translation>
    </message>
    <message>
        <source>toggle visibility</source>
        <translation>Sichtbarkeit umschalten</translation>
    </message>
    <message>
        <source>hide all other
layers</source>
        <translation>andere Ebenen
verbergen</translation>
    </message>
    <message>
        <source>show all layers</source>
        <translation>alle Ebenen zeigen</translation>
    </message>
    <message>
        <source>select layer</source>
        <translation>Ebene wählen</translation>
    </message>
    <message>
        <source>edit properties</source>
        <translation>Eigenschaften</translation>
    </message>
    <message>
        <source>set select
edit mode</source>
        <translation>Auswählen und
Bearbeiten</translation>
    </message>
    <message>
        <source>set box mode</source>
        <translation>Rechteck zeichnen</translation>
    </message>
    <message>
        <source>set path mode</source>
        <translation>Pfad zeichnen</translation>
    </message>
    <message>
        <source>set polygon
mode</source>
        <translation>Polygon
zeichnen</translation>
    </message>
    <message>
        <source>set cellref
mode</source>
        <translation>Zellreferenz
setzen</translation>
    </message>
    <message>
        <source>set cellrefarray
mode</source>
        <translation>Zellenfeld
setzen</translation>
    </message>
    <message>
        <source>set text mode</source>
        <translation>Text setzen</translation>
    </message>
    <message>
        <source>set copy mode</source>
        <translation>kopieren</translation>
    </message>
    <message>
        <source>set move mode</source>
        <translation>verschieben</translation>
    </message>
    <message>
        <source>set move single
point mode</source>
        <translation>einzelnen Punkt
verschieben</translation>
    </message>
    <message>
        <source>move by</source>
        <translation>verschieben um</translation>
    </message>
    <message>
        <source>set rotate mode</source>
        <translation>drehen</translation>
    </message>
    <message>
        <source>set mirror mode</source>
        <translation>spiegeln</translation>
    </message>
    <message>
        <source>copy to layer</source>
        <translation>auf Ebene kopieren</translation>
    </message>
    <message>
        <source>move to layer</source>
        <translation>auf Ebene schieben</translation>
    </message>
    <message>
        <source>merge</source>
        <translation>vereinigen</translation>
    </message>
    <message>
        <source>set cut mode</source>
        <translation>schneiden</translation>
    </message>
    <message>
        <source>delete</source>
        <translation>löschen</translation>
    </message>
    <message>
        <source>set properties
mode</source>
        <translation>Eigenschaften
zeigen</translation>
    </message>
    <message>
        <source>new drawing</source>
        <translation>neue Zeichnung</translation>
    </message>
    <message>
        <source>open file</source>
        <translation>Datei öffnen</translation>
    </message>
    <message>
        <source>attach file</source>
        <translation>Datei anfügen</translation>
    </message>
    <message>
        <source>save file</source>
        <translation>Datei speichern</translation>
    </message>
    <message>
        <source>screenshot</source>
        <translation>Bildschirmfoto</translation>
    </message>
    <message>
        <source>print</source>
        <translation>drucken</translation>
    </message>
    <message>
        <source>what&apos;s this</source>
        <translation>Direkthilfe</translation>
    </message>
    <message>
        <source>point select</source>
        <translation>Punkte wählen</translation>
    </message>
    <message>
        <source>form select</source>
        <translation>Formen wählen</translation>
    </message>
    <message>
        <source>cell select</source>
        <translation>Zellen wählen</translation>
    </message>
    <message>
        <source>point deselect</source>
        <translation>Punkte abwählen</translation>
    </message>
    <message>
        <source>form deselect</source>
        <translation>Formen abwählen</translation>
    </message>
    <message>
        <source>cell deselect</source>
        <translation>Zellen abwählen</translation>
    </message>
    <message>
        <source>select all</source>
        <translation>alles auswählen</translation>
    </message>
    <message>
        <source>select visible</source>
        <translation>Sichtbares wählen</translation>
    </message>
    <message>
        <source>deselect all</source>
        <translation>Auswahl aufheben</translation>
    </message>
    <message>
        <source>scroll up</source>
        <translation>nach oben</translation>
    </message>
    <message>
        <source>scroll down</source>
        <translation>nach unten</translation>
    </message>
    <message>
        <source>scroll left</source>
        <translation>nach links</translation>
    </message>
    <message>
        <source>scroll right</source>
        <translation>nach rechts</translation>
    </message>
    <message>
        <source>zoom in</source>
        <translation>vergrößern</translation>
    </message>
    <message>
        <source>zoom out</source>
        <translation>verkleinern</translation>
    </message>
    <message>
        <source>zoom fit all</source>
        <translation>alles zeigen</translation>
    </message>
    <message>
        <source>zoom to 1:1</source>
        <translation>Zoom 1:1</translation>
    </message>
    <message>
        <source>set zoom mode</source>
        <translation>Zoom mit der Maus</translation>
    </message>
    <message>
        <source>set cell name</source>
        <translation>Zellnamen setzen</translation>
    </message>
    <message>
        <source>new cell</source>
        <translation>neue Zelle</translation>
    </message>
    <message>
        <source>delete cell</source>
        <translation>Zelle löschen</translation>
    </message>
    <message>
        <source>ungroup</source>
        <translation>Gruppe auflösen</translation>
    </message>
    <message>
        <source>group</source>
        <translation>gruppieren</translation>
    </message>
    <message>
        <source>undo</source>
        <translation>rückgängig</translation>
    </message>
    <message>
        <source>redo</source>
        <translation>wiederholen</translation>
    </message>
    <message>
        <source>reduce grid</source>
        <translation>Raster feiner</translation>
    </message>
    <message>
        <source>increase grid</source>
        <translation>Raster gröber</translation>
    </message>
    <message>
        <source>auto grid on</source>
        <translation>Raster automatisch</translation>
    </message>
    <message>
        <source>show/hide grid</source>
        <translation>Raster ein/aus</translation>
    </message>
    <message>
        <source>set circle mode</source>
        <translation>Kreis zeichnen</translation>
    </message>
    <message>
        <source>set sector mode</source>
        <translation>Sektor zeichnen</translation>
    </message>
    <message>
        <source>set arc mode</source>
        <translation>Bogen zeichnen</translation>
    </message>
    <message>
        <source>set spiral mode</source>
        <translation>Spirale zeichnen</translation>
    </message>
    <message>
        <source>remove small
edges</source>
        <translation>kleine Kanten
entfernen</translation>
    </message>
    <message>
        <source>round elements</source>
        <translation>Elemente runden</translation>
    </message>
    <message>
        <source>set scale mode</source>
        <translation>skalieren</translation>
    </message>
    <message>
        <source>size adjust</source>
        <translation>Größe anpassen</translation>
    </message>
    <message>
        <source>calculate area</source>
        <translation>Fläche berechnen</translation>
    </message>
    <message>
        <source>set ruler mode</source>
        <translation>Lineal</translation>
    </message>
    <message>
        <source>Boolean: set active
layer to A</source>
        <translation>aktive Ebene
als A</translation>
    </message>
    <message>
        <source>Boolean: set active
layer to B</source>
        <translation>aktive Ebene
als B</translation>
    </message>
    <message>
        <source>Boolean: set
selection to A</source>
        <translation>Auswahl
als A</translation>
    </message>
    <message>
        <source>Boolean: set
selection to B</source>
        <translation>Auswahl
als B</translation>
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
        <source>A eor B</source>
        <translation>A eor B</translation>
    </message>
    <message>
        <source>A + B
</source>
        <translation>A + B
</translation>
    </message>
    <message>
        <source>with delete</source>
        <translation>mit Löschen</translation>
    </message>
    <message>
        <source>A * B
</source>
        <translation>A * B
</translation>
    </message>
    <message>
        <source>A - B
</source>
        <translation>A - B
</translation>
    </message>
    <message>
        <source>B - A
</source>
        <translation>B - A
</translation>
    </message>
    <message>
        <source>A eor B
</source>
        <translation>A eor B
</translation>
    </message>
    <message>
        <source>snap to grid</source>
        <translation>am Raster fangen</translation>
    </message>
    <message>
        <source>snap to line</source>
        <translation>an Linien fangen</translation>
    </message>
    <message>
        <source>snap to middle
of line</source>
        <translation>an Linienmitten
fangen</translation>
    </message>
    <message>
        <source>snap to center</source>
        <translation>an Mitten fangen</translation>
    </message>
    <message>
        <source>snap to points</source>
        <translation>an Punkten fangen</translation>
    </message>
    <message>
        <source>open setup
dialog</source>
        <translation>Einstellungen
öffnen</translation>
    </message>
    <message>
        <source>set bezier
2nd order mode</source>
        <translation>Bezier 2. Ordnung
zeichnen</translation>
    </message>
    <message>
        <source>set bezier
3rd order mode</source>
        <translation>Bezier 3. Ordnung
zeichnen</translation>
    </message>
    <message>
        <source>set polygon
arc mode</source>
        <translation>Polygonbogen
zeichnen</translation>
    </message>
    <message>
        <source>save file as</source>
        <translation>speichern unter</translation>
    </message>
    <message>
        <source>update cells
with file</source>
        <translation>Zellen aus Datei
aktualisieren</translation>
    </message>
    <message>
        <source>ungroup 1x</source>
        <translation>1x auflösen</translation>
    </message>
    <message>
        <source>ungroup all</source>
        <translation>ganz auflösen</translation>
    </message>
    <message>
        <source>select visible
path elements</source>
        <translation>sichtbare Pfade
auswählen</translation>
    </message>
    <message>
        <source>deselect all
path elements</source>
        <translation>alle Pfade
abwählen</translation>
    </message>
    <message>
        <source>select visible
polygons</source>
        <translation>sichtbare Polygone
auswählen</translation>
    </message>
    <message>
        <source>deselect all
polygons</source>
        <translation>alle Polygone
abwählen</translation>
    </message>
    <message>
        <source>select visible
box elements</source>
        <translation>sichtbare Rechtecke
auswählen</translation>
    </message>
    <message>
        <source>deselect all
box elements</source>
        <translation>alle Rechtecke
abwählen</translation>
    </message>
    <message>
        <source>select visible
text elements</source>
        <translation>sichtbare Texte
auswählen</translation>
    </message>
    <message>
        <source>deselect all
text elements</source>
        <translation>alle Texte
abwählen</translation>
    </message>
    <message>
        <source>convert
to polygon</source>
        <translation>in Polygon
umwandeln</translation>
    </message>
    <message>
        <source>convert
to box</source>
        <translation>in Rechteck
umwandeln</translation>
    </message>
    <message>
        <source>deselect
active layer</source>
        <translation>aktive Ebene
abwählen</translation>
    </message>
    <message>
        <source>select
active layer</source>
        <translation>aktive Ebene
auswählen</translation>
    </message>
    <message>
        <source>show drc
window</source>
        <translation>DRC-Fenster
zeigen</translation>
    </message>
    <message>
        <source>clear
violations</source>
        <translation>Verstöße
leeren</translation>
    </message>
    <message>
        <source>load
violations</source>
        <translation>Verstöße
laden</translation>
    </message>
    <message>
        <source>save
violations</source>
        <translation>Verstöße
speichern</translation>
    </message>
    <message>
        <source>set DRC
region</source>
        <translation>DRC-Bereich
setzen</translation>
    </message>
    <message>
        <source>min/max
violation view</source>
        <translation>Verstoßansicht
groß/klein</translation>
    </message>
    <message>
        <source>drc: set
error layer</source>
        <translation>DRC: Fehlerebene
setzen</translation>
    </message>
    <message>
        <source>drc: show
report</source>
        <translation>DRC: Bericht
zeigen</translation>
    </message>
    <message>
        <source>drc: min
distance</source>
        <translation>DRC:
Mindestabstand</translation>
    </message>
    <message>
        <source>drc: inside</source>
        <translation>DRC: innerhalb</translation>
    </message>
    <message>
        <source>drc: no
element</source>
        <translation>DRC: kein
Element</translation>
    </message>
    <message>
        <source>drc: no path</source>
        <translation>DRC: kein Pfad</translation>
    </message>
    <message>
        <source>drc: no holes</source>
        <translation>DRC: keine Löcher</translation>
    </message>
    <message>
        <source>drc: notches</source>
        <translation>DRC: Kerben</translation>
    </message>
    <message>
        <source>drc: angles</source>
        <translation>DRC: Winkel</translation>
    </message>
    <message>
        <source>drc: dimension</source>
        <translation>DRC: Maße</translation>
    </message>
    <message>
        <source>drc: area</source>
        <translation>DRC: Fläche</translation>
    </message>
    <message>
        <source>drc: perimeter</source>
        <translation>DRC: Umfang</translation>
    </message>
    <message>
        <source>drc: no box</source>
        <translation>DRC: kein Rechteck</translation>
    </message>
    <message>
        <source>drc: no text</source>
        <translation>DRC: kein Text</translation>
    </message>
    <message>
        <source>drc: no
polygon</source>
        <translation>DRC: kein
Polygon</translation>
    </message>
    <message>
        <source>drc: min size</source>
        <translation>DRC: Mindestgröße</translation>
    </message>
    <message>
        <source>drc: min
overlap</source>
        <translation>DRC: Mindest-
überlappung</translation>
    </message>
    <message>
        <source>drc: layer
combination</source>
        <translation>DRC: Ebenen-
kombination</translation>
    </message>
    <message>
        <source>set angle mode</source>
        <translation>Winkel messen</translation>
    </message>
    <message>
        <source>reload macros</source>
        <translation>Makros neu laden</translation>
    </message>
    <message>
        <source>start macro
recording</source>
        <translation>Makroaufzeichnung
starten</translation>
    </message>
    <message>
        <source>stop macro
recording</source>
        <translation>Makroaufzeichnung
beenden</translation>
    </message>
    <message>
        <source>edit macro</source>
        <translation>Makro bearbeiten</translation>
    </message>
    <message>
        <source>copy current
cell</source>
        <translation>aktuelle Zelle
kopieren</translation>
    </message>
    <message>
        <source>extract
cell</source>
        <translation>Zelle
herauslösen</translation>
    </message>
    <message>
        <source>extract
layer</source>
        <translation>Ebene
herauslösen</translation>
    </message>
    <message>
        <source>snap to
intersections</source>
        <translation>an Schnittpunkten
fangen</translation>
    </message>
    <message>
        <source>drc: overlapping
elements</source>
        <translation>DRC: überlappende
Elemente</translation>
    </message>
    <message>
        <source>invert
selection</source>
        <translation>Auswahl
umkehren</translation>
    </message>
    <message>
        <source>convert
to circle</source>
        <translation>in Kreis
umwandeln</translation>
    </message>
    <message>
        <source>layer
manager</source>
        <translation>Ebenen-
verwaltung</translation>
    </message>
    <message>
        <source>set insert
point mode</source>
        <translation>Punkt
einfügen</translation>
    </message>
    <message>
        <source>hide layers unused
in the design</source>
        <translation>im Entwurf unbenutzte
Ebenen verbergen</translation>
    </message>
    <message>
        <source>hide layers unused
in the cell</source>
        <translation>in der Zelle unbenutzte
Ebenen verbergen</translation>
    </message>
    <message>
        <source>disable
unused layers</source>
        <translation>unbenutzte Ebenen
abschalten</translation>
    </message>
    <message>
        <source>enable all
layers</source>
        <translation>alle Ebenen
einschalten</translation>
    </message>
    <message>
        <source>disable all
layers</source>
        <translation>alle Ebenen
abschalten</translation>
    </message>
    <message>
        <source>reset
layers</source>
        <translation>Ebenen
zurücksetzen</translation>
    </message>
    <message>
        <source>go to XY</source>
        <translation>Ansicht: gehe
zu XY</translation>
    </message>
    <message>
        <source>cross
section</source>
        <translation>Querschnitt</translation>
    </message>
    <message>
        <source>convert
to path</source>
        <translation>in Pfad
umwandeln</translation>
    </message>
    <message>
        <source>zoom fit
selection</source>
        <translation>Auswahl
zeigen</translation>
    </message>
    <message>
        <source>boolean
on layers</source>
        <translation>Boolesche Operation
auf Ebenen</translation>
    </message>
    <message>
        <source>set X move
mode</source>
        <translation>in X
verschieben</translation>
    </message>
    <message>
        <source>move edge</source>
        <translation>Kante verschieben</translation>
    </message>
    <message>
        <source>background
to front</source>
        <translation>Hintergrund
nach vorn</translation>
    </message>
    <message>
        <source>set Y move
mode</source>
        <translation>in Y
verschieben</translation>
    </message>
    <message>
        <source>set circle
from box mode</source>
        <translation>Kreis aus
Rechteck</translation>
    </message>
    <message>
        <source>set fit circle
mode</source>
        <translation>Kreis
einpassen</translation>
    </message>
    <message>
        <source>set center x
mode</source>
        <translation>in X
zentrieren</translation>
    </message>
    <message>
        <source>set center
mode</source>
        <translation>zentrieren</translation>
    </message>
    <message>
        <source>set center y
mode</source>
        <translation>in Y
zentrieren</translation>
    </message>
    <message>
        <source>set align
center x mode</source>
        <translation>an X-Mitte
ausrichten</translation>
    </message>
    <message>
        <source>set align
center mode</source>
        <translation>an Mitte
ausrichten</translation>
    </message>
    <message>
        <source>set align
center y mode</source>
        <translation>an Y-Mitte
ausrichten</translation>
    </message>
    <message>
        <source>set align
value mode</source>
        <translation>an Wert
ausrichten</translation>
    </message>
    <message>
        <source>set align
left mode</source>
        <translation>links
ausrichten</translation>
    </message>
    <message>
        <source>set align
right mode</source>
        <translation>rechts
ausrichten</translation>
    </message>
    <message>
        <source>set align
top mode</source>
        <translation>oben
ausrichten</translation>
    </message>
    <message>
        <source>set align
bottom mode</source>
        <translation>unten
ausrichten</translation>
    </message>
    <message>
        <source>strip unneeded</source>
        <translation>Unbenutztes entfernen</translation>
    </message>
    <message>
        <source>copy to
clipboard</source>
        <translation>in die
Zwischenablage</translation>
    </message>
    <message>
        <source>paste from
clipboard</source>
        <translation>aus der
Zwischenablage</translation>
    </message>
    <message>
        <source>drc: minimum
element distance</source>
        <translation>DRC: Abstand
der Elemente</translation>
    </message>
    <message>
        <source>all elements
in 3D</source>
        <translation>alle Elemente
in 3D</translation>
    </message>
    <message>
        <source>selected
elements in 3D</source>
        <translation>ausgewählte
Elemente in 3D</translation>
    </message>
    <message>
        <source>automatic all
elements in 3D</source>
        <translation>alle Elemente
automatisch in 3D</translation>
    </message>
    <message>
        <source>3D view off</source>
        <translation>3D-Ansicht aus</translation>
    </message>
    <message>
        <source>export
3D view</source>
        <translation>3D-Ansicht
exportieren</translation>
    </message>
    <message>
        <source>save 3D
view setup</source>
        <translation>3D-Einstellungen
speichern</translation>
    </message>
    <message>
        <source>execute a
macro</source>
        <translation>Makro
ausführen</translation>
    </message>
    <message>
        <source>setup
3D view</source>
        <translation>3D-Ansicht
einrichten</translation>
    </message>
    <message>
        <source>rotate 3D view</source>
        <translation>3D-Ansicht drehen</translation>
    </message>
    <message>
        <source>zoom 3D view</source>
        <translation>3D-Ansicht zoomen</translation>
    </message>
    <message>
        <source>scroll 3D view</source>
        <translation>3D-Ansicht schieben</translation>
    </message>
    <message>
        <source>3D menu</source>
        <translation>3D-Menü</translation>
    </message>
    <message>
        <source>set length mode</source>
        <translation>Länge messen</translation>
    </message>
    <message>
        <source>set length element
mode</source>
        <translation>Länge eines
Elements messen</translation>
    </message>
    <message>
        <source>select a cell
to show</source>
        <translation>Zelle zum
Zeigen wählen</translation>
    </message>
    <message>
        <source>enter grid</source>
        <translation>Raster eingeben</translation>
    </message>
    <message>
        <source>enter command</source>
        <translation>Befehl eingeben</translation>
    </message>
    <message>
        <source>rotate
X axis</source>
        <translation>X-Achse
drehen</translation>
    </message>
    <message>
        <source>rotate
Y axis</source>
        <translation>Y-Achse
drehen</translation>
    </message>
    <message>
        <source>rotate
Z axis</source>
        <translation>Z-Achse
drehen</translation>
    </message>
    <message>
        <source>drc: only
circle</source>
        <translation>DRC: nur
Kreise</translation>
    </message>
    <message>
        <source>drc: only
rectangle</source>
        <translation>DRC: nur
Rechtecke</translation>
    </message>
    <message>
        <source>drc: no circle</source>
        <translation>DRC: kein Kreis</translation>
    </message>
    <message>
        <source>drc: on grid</source>
        <translation>DRC: auf Raster</translation>
    </message>
    <message>
        <source>drc: min distance
or overlap</source>
        <translation>DRC: Abstand
mit Überlappung</translation>
    </message>
    <message>
        <source>drc: enclosure</source>
        <translation>DRC: Umschließung</translation>
    </message>
    <message>
        <source>drc: overlap
distance</source>
        <translation>DRC: Überlappungs-
abstand</translation>
    </message>
    <message>
        <source>select cell
to view</source>
        <translation>Zelle zum
Ansehen wählen</translation>
    </message>
    <message>
        <source>set element
size mode</source>
        <translation>Elementgröße
messen</translation>
    </message>
    <message>
        <source>close
design</source>
        <translation>Entwurf
schließen</translation>
    </message>
    <message>
        <source>snap
shapes</source>
        <translation>Formen
einrasten</translation>
    </message>
    <message>
        <source>set active
layer by key</source>
        <translation>aktive Ebene
mit Taste setzen</translation>
    </message>
    <message>
        <source>toggle layer
by shortkey</source>
        <translation>Ebene mit Taste
umschalten</translation>
    </message>
    <message>
        <source>hide layer
by shortkey</source>
        <translation>Ebene mit Taste
verbergen</translation>
    </message>
    <message>
        <source>all layers
visible</source>
        <translation>alle Ebenen
sichtbar</translation>
    </message>
    <message>
        <source>Show Help</source>
        <translation>Hilfe zeigen</translation>
    </message>
    <message>
        <source>technology
macro</source>
        <translation>Technologie-
makro</translation>
    </message>
    <message>
        <source>next layout</source>
        <translation>nächstes Layout</translation>
    </message>
    <message>
        <source>generate
view macro</source>
        <translation>Ansichtsmakro
erzeugen</translation>
    </message>
    <message>
        <source>set
user units</source>
        <translation>Benutzereinheit
setzen</translation>
    </message>
    <message>
        <source>simple group</source>
        <translation>einfach gruppieren</translation>
    </message>
    <message>
        <source>global group</source>
        <translation>global gruppieren</translation>
    </message>
    <message>
        <source>structure
group</source>
        <translation>Struktur
gruppieren</translation>
    </message>
    <message>
        <source>cell up</source>
        <translation>Zelle darüber</translation>
    </message>
    <message>
        <source>strip identical
elements</source>
        <translation>gleiche Elemente
entfernen</translation>
    </message>
    <message>
        <source>load netlist</source>
        <translation>Netzliste laden</translation>
    </message>
    <message>
        <source>save netlist</source>
        <translation>Netzliste speichern</translation>
    </message>
    <message>
        <source>add library</source>
        <translation>Bibliothek hinzufügen</translation>
    </message>
    <message>
        <source>remove library</source>
        <translation>Bibliothek entfernen</translation>
    </message>
    <message>
        <source>rebuild
library/netlist</source>
        <translation>Bibliothek/Netzliste
neu aufbauen</translation>
    </message>
    <message>
        <source>remove selected
technology layer</source>
        <translation>gewählte Technologie-
ebene entfernen</translation>
    </message>
    <message>
        <source>add new
technology layer</source>
        <translation>neue Technologie-
ebene</translation>
    </message>
    <message>
        <source>technology
layer down</source>
        <translation>Technologieebene
nach unten</translation>
    </message>
    <message>
        <source>technology
layer up</source>
        <translation>Technologieebene
nach oben</translation>
    </message>
    <message>
        <source>show
connections</source>
        <translation>Verbindungen
zeigen</translation>
    </message>
    <message>
        <source>crop sharp
angles</source>
        <translation>spitze Winkel
kappen</translation>
    </message>
    <message>
        <source>punch with
selection</source>
        <translation>mit Auswahl
ausstanzen</translation>
    </message>
    <message>
        <source>set route
mode</source>
        <translation>verdrahten</translation>
    </message>
    <message>
        <source>route
adjust</source>
        <translation>Verdrahtung
anpassen</translation>
    </message>
    <message>
        <source>route 45°</source>
        <translation>45° verdrahten</translation>
    </message>
    <message>
        <source>route 90°</source>
        <translation>90° verdrahten</translation>
    </message>
    <message>
        <source>route fine</source>
        <translation>fein verdrahten</translation>
    </message>
    <message>
        <source>set node
mode</source>
        <translation>Knoten
zeigen</translation>
    </message>
    <message>
        <source>build connections
+ extract netlist</source>
        <translation>Verbindungen und
Netzliste bestimmen</translation>
    </message>
    <message>
        <source>extract netlist</source>
        <translation>Netzliste extrahieren</translation>
    </message>
    <message>
        <source>save generated
netlist</source>
        <translation>erzeugte Netzliste
speichern</translation>
    </message>
    <message>
        <source>LVS
(schematic)</source>
        <translation>LVS
(Schaltplan)</translation>
    </message>
    <message>
        <source>compare
cell</source>
        <translation>Zelle
vergleichen</translation>
    </message>
    <message>
        <source>convert
to mesh</source>
        <translation>in Gitter
umwandeln</translation>
    </message>
    <message>
        <source>crop with
selection</source>
        <translation>mit Auswahl
zuschneiden</translation>
    </message>
    <message>
        <source>modify
corners</source>
        <translation>Ecken
ändern</translation>
    </message>
    <message>
        <source>set cell
origin mode</source>
        <translation>Zellursprung
setzen</translation>
    </message>
    <message>
        <source>closed path
to polygon</source>
        <translation>geschlossener Pfad
zu Polygon</translation>
    </message>
    <message>
        <source>merge selection
to active layer</source>
        <translation>Auswahl auf aktiver
Ebene vereinigen</translation>
    </message>
    <message>
        <source>sort layer
by number</source>
        <translation>Ebenen nach
Nummer</translation>
    </message>
    <message>
        <source>sort layer
by name</source>
        <translation>Ebenen nach
Namen</translation>
    </message>
    <message>
        <source>sort layer
by 3d level</source>
        <translation>Ebenen nach
3D-Höhe</translation>
    </message>
    <message>
        <source>display layer
as block</source>
        <translation>Ebenen als
Block</translation>
    </message>
    <message>
        <source>display layer
as list</source>
        <translation>Ebenen als
Liste</translation>
    </message>
    <message>
        <source>previous cell</source>
        <translation>vorherige Zelle</translation>
    </message>
    <message>
        <source>strip empty
cells</source>
        <translation>leere Zellen
entfernen</translation>
    </message>
    <message>
        <source>select cell
by name</source>
        <translation>Zelle nach
Namen wählen</translation>
    </message>
    <message>
        <source>remove
cell arrays</source>
        <translation>Zellenfelder
auflösen</translation>
    </message>
    <message>
        <source>set
background</source>
        <translation>Hintergrund
setzen</translation>
    </message>
    <message>
        <source>clear current
background</source>
        <translation>akt. Hintergrund
entfernen</translation>
    </message>
    <message>
        <source>clear all
backgrounds</source>
        <translation>alle Hintergründe
entfernen</translation>
    </message>
    <message>
        <source>place
background</source>
        <translation>Hintergrund
platzieren</translation>
    </message>
    <message>
        <source>center
background</source>
        <translation>Hintergrund
zentrieren</translation>
    </message>
    <message>
        <source>set
color</source>
        <translation>Farbe
setzen</translation>
    </message>
    <message>
        <source>choose
color</source>
        <translation>Farbe
wählen</translation>
    </message>
    <message>
        <source>preview
color</source>
        <translation>Farb-
vorschau</translation>
    </message>
    <message>
        <source>remove not
orthogonal cellrefs</source>
        <translation>schräge Referenzen
auflösen</translation>
    </message>
    <message>
        <source>remove scaled
cellrefs</source>
        <translation>skalierte Referenzen
auflösen</translation>
    </message>
    <message>
        <source>barcode
code39</source>
        <translation>Barcode
Code39</translation>
    </message>
    <message>
        <source>barcode
code39mod43</source>
        <translation>Barcode
Code39mod43</translation>
    </message>
    <message>
        <source>barcode
code128</source>
        <translation>Barcode
Code128</translation>
    </message>
    <message>
        <source>barcode
code128A</source>
        <translation>Barcode
Code128A</translation>
    </message>
    <message>
        <source>barcode
code128B</source>
        <translation>Barcode
Code128B</translation>
    </message>
    <message>
        <source>barcode
code128C</source>
        <translation>Barcode
Code128C</translation>
    </message>
    <message>
        <source>barcode
datamatrix</source>
        <translation>Barcode
Datamatrix</translation>
    </message>
    <message>
        <source>paint details
level 5</source>
        <translation>Details
Stufe 5</translation>
    </message>
    <message>
        <source>paint details
level 4</source>
        <translation>Details
Stufe 4</translation>
    </message>
    <message>
        <source>paint details
level 3</source>
        <translation>Details
Stufe 3</translation>
    </message>
    <message>
        <source>paint details
level 2</source>
        <translation>Details
Stufe 2</translation>
    </message>
    <message>
        <source>paint details
level 1</source>
        <translation>Details
Stufe 1</translation>
    </message>
    <message>
        <source>paint details
all</source>
        <translation>alle
Details</translation>
    </message>
    <message>
        <source>paint details
auto</source>
        <translation>Details
automatisch</translation>
    </message>
    <message>
        <source>open
schematic</source>
        <translation>Schaltplan
öffnen</translation>
    </message>
    <message>
        <source>open
layout</source>
        <translation>Layout
öffnen</translation>
    </message>
    <message>
        <source>set bus
mode</source>
        <translation>Bus
zeichnen</translation>
    </message>
    <message>
        <source>delete sheet</source>
        <translation>Blatt löschen</translation>
    </message>
    <message>
        <source>set sheet
name</source>
        <translation>Blattnamen
setzen</translation>
    </message>
    <message>
        <source>new sheet</source>
        <translation>neues
Blatt</translation>
    </message>
    <message>
        <source>set text
mode</source>
        <translation>Text
setzen</translation>
    </message>
    <message>
        <source>set arc
mode</source>
        <translation>Bogen
zeichnen</translation>
    </message>
    <message>
        <source>set circle
mode</source>
        <translation>Kreis
zeichnen</translation>
    </message>
    <message>
        <source>set rect
mode</source>
        <translation>Rechteck
zeichnen</translation>
    </message>
    <message>
        <source>set line
mode</source>
        <translation>Linie
zeichnen</translation>
    </message>
    <message>
        <source>set busport
mode</source>
        <translation>Busanschluss
setzen</translation>
    </message>
    <message>
        <source>set port
mode</source>
        <translation>Anschluss
setzen</translation>
    </message>
    <message>
        <source>set label
mode</source>
        <translation>Beschriftung
setzen</translation>
    </message>
    <message>
        <source>set wire
mode</source>
        <translation>Leitung
zeichnen</translation>
    </message>
    <message>
        <source>remove
library</source>
        <translation>Bibliothek
entfernen</translation>
    </message>
    <message>
        <source>new component</source>
        <translation>neue Komponente</translation>
    </message>
    <message>
        <source>edit
component</source>
        <translation>Komponente
bearbeiten</translation>
    </message>
    <message>
        <source>select
library</source>
        <translation>Bibliothek
wählen</translation>
    </message>
    <message>
        <source>set ground
mode</source>
        <translation>Masse
setzen</translation>
    </message>
    <message>
        <source>set default
color</source>
        <translation>Standardfarbe
setzen</translation>
    </message>
    <message>
        <source>edit
item</source>
        <translation>Element
bearbeiten</translation>
    </message>
    <message>
        <source>copy to
layout</source>
        <translation>ins Layout
kopieren</translation>
    </message>
    <message>
        <source>use as
component</source>
        <translation>als Komponente
verwenden</translation>
    </message>
    <message>
        <source>zoom full</source>
        <translation>alles zeigen</translation>
    </message>
    <message>
        <source>update file</source>
        <translation>Datei aktualisieren</translation>
    </message>
    <message>
        <source>execute</source>
        <translation>ausführen</translation>
    </message>
    <message>
        <source>create/register
OpenAccess lib</source>
        <translation>OpenAccess-Bibl.
anlegen/anmelden</translation>
    </message>
    <message>
        <source>set working
library</source>
        <translation>Arbeitsbibliothek
wählen</translation>
    </message>
    <message>
        <source>read
layer.map</source>
        <translation>layer.map
lesen</translation>
    </message>
    <message>
        <source>about
OpenAccess</source>
        <translation>über
OpenAccess</translation>
    </message>
    <message>
        <source>load OpenAccess
netlist</source>
        <translation>OA-Netzliste
laden</translation>
    </message>
    <message>
        <source>OpenAccess
view open</source>
        <translation>OpenAccess-
Ansicht öffnen</translation>
    </message>
    <message>
        <source>OpenAccess
cell info</source>
        <translation>OpenAccess-
Zellinfo</translation>
    </message>
    <message>
        <source>add OpenAccess
library</source>
        <translation>OA-Bibliothek hinzufügen</translation>
    </message>
    <message>
        <source>toggle display
text</source>
        <translation>Texte
ein/aus</translation>
    </message>
    <message>
        <source>toggle display
cell refs</source>
        <translation>Zellreferenzen
ein/aus</translation>
    </message>
    <message>
        <source>auto placement
background</source>
        <translation>Hintergrund autom.
platzieren</translation>
    </message>
    <message>
        <source>background
show all</source>
        <translation>alle Hintergründe
zeigen</translation>
    </message>
    <message>
        <source>background
show all in cell</source>
        <translation>alle Hintergründe
in Zelle zeigen</translation>
    </message>
    <message>
        <source>background
hide all</source>
        <translation>alle Hintergründe
verbergen</translation>
    </message>
    <message>
        <source>background
show</source>
        <translation>Hintergrund
zeigen</translation>
    </message>
    <message>
        <source>background
show in cell</source>
        <translation>Hintergrund
in Zelle zeigen</translation>
    </message>
    <message>
        <source>background
hide</source>
        <translation>Hintergrund
verbergen</translation>
    </message>
    <message>
        <source>component
info</source>
        <translation>Komponenten-
info</translation>
    </message>
    <message>
        <source>flat with
dialog</source>
        <translation>auflösen mit
Dialog</translation>
    </message>
    <message>
        <source>group with
dialog</source>
        <translation>gruppieren mit
Dialog</translation>
    </message>
    <message>
        <source>RLC-extraction</source>
        <translation>RLC-Extraktion</translation>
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
        <source>drc: density</source>
        <translation>DRC: Dichte</translation>
    </message>
    <message>
        <source>remove
overlap</source>
        <translation>Überlappung
entfernen</translation>
    </message>
    <message>
        <source>drc: self
intersection</source>
        <translation>DRC: Selbst-
überschneidung</translation>
    </message>
    <message>
        <source>convert to lines</source>
        <translation>in Linien umwandeln</translation>
    </message>
    <message>
        <source>separate layer</source>
        <translation>Ebene abtrennen</translation>
    </message>
    <message>
        <source>delete layer</source>
        <translation>Ebene löschen</translation>
    </message>
    <message>
        <source>delete text</source>
        <translation>Texte löschen</translation>
    </message>
    <message>
        <source>no zero width</source>
        <translation>keine Breite null</translation>
    </message>
    <message>
        <source>library manager</source>
        <translation>Bibliotheksverwaltung</translation>
    </message>
    <message>
        <source>set place
mode</source>
        <translation>platzieren</translation>
    </message>
    <message>
        <source>surround view
on/off</source>
        <translation>Umgebung
ein/aus</translation>
    </message>
    <message>
        <source>current view
in 3D</source>
        <translation>aktuelle Ansicht
in 3D</translation>
    </message>
    <message>
        <source>import
layer settings</source>
        <translation>Ebeneneinstellungen
importieren</translation>
    </message>
    <message>
        <source>import
component</source>
        <translation>Komponente
importieren</translation>
    </message>
    <message>
        <source>barcode
QR-code</source>
        <translation>Barcode
QR-Code</translation>
    </message>
    <message>
        <source>fracture
selection</source>
        <translation>Auswahl
zerlegen</translation>
    </message>
    <message>
        <source>clear DRC
errors</source>
        <translation>DRC-Fehler
leeren</translation>
    </message>
    <message>
        <source>drc: width
dependent distance</source>
        <translation>DRC: breiten-
abhäng. Abstand</translation>
    </message>
    <message>
        <source>review/edit
technology layer</source>
        <translation>Technologieebene
ansehen/bearbeiten</translation>
    </message>
    <message>
        <source>edit netlist</source>
        <translation>Netzliste bearbeiten</translation>
    </message>
    <message>
        <source>LVS
(loaded netlist)</source>
        <translation>LVS
(geladene Netzliste)</translation>
    </message>
    <message>
        <source>extract
component</source>
        <translation>Komponente
extrahieren</translation>
    </message>
    <message>
        <source>extract component
manually</source>
        <translation>Komponente von Hand
extrahieren</translation>
    </message>
    <message>
        <source>delete extracted
devices</source>
        <translation>extrahierte
Bauteile löschen</translation>
    </message>
    <message>
        <source>delete all
device infos</source>
        <translation>alle Bauteil-
angaben löschen</translation>
    </message>
    <message>
        <source>Search Pattern</source>
        <translation>Muster suchen</translation>
    </message>
    <message>
        <source>delete zero
width paths</source>
        <translation>Pfade ohne
Breite löschen</translation>
    </message>
    <message>
        <source>open
text editor</source>
        <translation>Texteditor
öffnen</translation>
    </message>
    <message>
        <source>remove violations
on a no-DRC layer</source>
        <translation>Verstöße auf Ebene
ohne DRC entfernen</translation>
    </message>
    <message>
        <source>size layer</source>
        <translation>Ebene vergrößern</translation>
    </message>
    <message>
        <source>automatic
routing</source>
        <translation>automatisch
verdrahten</translation>
    </message>
    <message>
        <source>automatic
placement</source>
        <translation>automatisch
platzieren</translation>
    </message>
    <message>
        <source>barcode
micro QR-code</source>
        <translation>Barcode
Micro-QR-Code</translation>
    </message>
    <message>
        <source>layer density</source>
        <translation>Ebenendichte</translation>
    </message>
    <message>
        <source>insert slots</source>
        <translation>Schlitze einfügen</translation>
    </message>
    <message>
        <source>separate holes</source>
        <translation>Löcher abtrennen</translation>
    </message>
    <message>
        <source>fill to density</source>
        <translation>Dichte auffüllen</translation>
    </message>
    <message>
        <source>select labeled
shapes</source>
        <translation>beschriftete Formen
auswählen</translation>
    </message>
    <message>
        <source>select element</source>
        <translation>Element auswählen</translation>
    </message>
    <message>
        <source>select elements
in window</source>
        <translation>Elemente im
Fenster auswählen</translation>
    </message>
    <message>
        <source>add element
to selection</source>
        <translation>Element zur
Auswahl</translation>
    </message>
    <message>
        <source>add window
to selection</source>
        <translation>Fenster zur
Auswahl</translation>
    </message>
    <message>
        <source>double click
start Edit in Place</source>
        <translation>Doppelklick: an Ort
und Stelle bearbeiten</translation>
    </message>
    <message>
        <source>double click
cell above</source>
        <translation>Doppelklick:
Zelle darüber</translation>
    </message>
    <message>
        <source>double click
properties</source>
        <translation>Doppelklick:
Eigenschaften</translation>
    </message>
    <message>
        <source>source point</source>
        <translation>Ausgangspunkt</translation>
    </message>
    <message>
        <source>destination
point</source>
        <translation>Zielpunkt</translation>
    </message>
    <message>
        <source>copy</source>
        <translation>kopieren</translation>
    </message>
    <message>
        <source>move</source>
        <translation>verschieben</translation>
    </message>
    <message>
        <source>add selected
shapes</source>
        <translation>ausgewählte Formen
hinzufügen</translation>
    </message>
    <message>
        <source>subtract
selected shapes</source>
        <translation>ausgewählte Formen
abziehen</translation>
    </message>
    <message>
        <source>point %1</source>
        <translation>%1. Punkt</translation>
    </message>
    <message>
        <source>end mode</source>
        <translation>beenden</translation>
    </message>
    <message>
        <source>perpendicular
point</source>
        <translation>rechtwinkliger
Punkt</translation>
    </message>
    <message>
        <source>abort</source>
        <translation>abbrechen</translation>
    </message>
    <message>
        <source>clear last
point</source>
        <translation>letzten Punkt
löschen</translation>
    </message>
    <message>
        <source>select single
form</source>
        <translation>einzelne Form
auswählen</translation>
    </message>
    <message>
        <source>select only this
form</source>
        <translation>nur diese Form
auswählen</translation>
    </message>
    <message>
        <source>select forms
partly in window</source>
        <translation>Formen auswählen,
teils im Fenster</translation>
    </message>
    <message>
        <source>select forms
wholly in window</source>
        <translation>Formen auswählen,
ganz im Fenster</translation>
    </message>
    <message>
        <source>select only forms
partly in window</source>
        <translation>nur Formen teils
im Fenster</translation>
    </message>
    <message>
        <source>select only forms
wholly in window</source>
        <translation>nur Formen ganz
im Fenster</translation>
    </message>
    <message>
        <source>deselect single
form</source>
        <translation>einzelne Form
abwählen</translation>
    </message>
    <message>
        <source>deselect forms
partly in window</source>
        <translation>Formen abwählen,
teils im Fenster</translation>
    </message>
    <message>
        <source>deselect forms
wholly in window</source>
        <translation>Formen abwählen,
ganz im Fenster</translation>
    </message>
    <message>
        <source>select all except
single form</source>
        <translation>alles außer
dieser Form</translation>
    </message>
    <message>
        <source>select all except
partly in window</source>
        <translation>alles außer teils
im Fenster</translation>
    </message>
    <message>
        <source>select all except
wholly in window</source>
        <translation>alles außer ganz
im Fenster</translation>
    </message>
    <message>
        <source>select point</source>
        <translation>Punkt auswählen</translation>
    </message>
    <message>
        <source>select points
in window</source>
        <translation>Punkte im Fenster
auswählen</translation>
    </message>
    <message>
        <source>select only this
point</source>
        <translation>nur diesen Punkt
auswählen</translation>
    </message>
    <message>
        <source>select only points
in window</source>
        <translation>nur Punkte im
Fenster auswählen</translation>
    </message>
    <message>
        <source>select point+cells
in window</source>
        <translation>Punkte und Zellen
im Fenster</translation>
    </message>
    <message>
        <source>deselect point</source>
        <translation>Punkt abwählen</translation>
    </message>
    <message>
        <source>deselect points
in window</source>
        <translation>Punkte im Fenster
abwählen</translation>
    </message>
    <message>
        <source>select all except
single point</source>
        <translation>alles außer
diesem Punkt</translation>
    </message>
    <message>
        <source>select all except
in window</source>
        <translation>alles außer
im Fenster</translation>
    </message>
    <message>
        <source>deselect point+cells
in window</source>
        <translation>Punkte und Zellen im
Fenster abwählen</translation>
    </message>
    <message>
        <source>select single
cell</source>
        <translation>einzelne Zelle
auswählen</translation>
    </message>
    <message>
        <source>select cells
in window</source>
        <translation>Zellen im Fenster
auswählen</translation>
    </message>
    <message>
        <source>next
cell</source>
        <translation>nächste
Zelle</translation>
    </message>
    <message>
        <source>select only this
cell</source>
        <translation>nur diese Zelle
auswählen</translation>
    </message>
    <message>
        <source>select only cells
in window</source>
        <translation>nur Zellen im
Fenster auswählen</translation>
    </message>
    <message>
        <source>deselect single
cell</source>
        <translation>einzelne Zelle
abwählen</translation>
    </message>
    <message>
        <source>deselect cells
in window</source>
        <translation>Zellen im Fenster
abwählen</translation>
    </message>
    <message>
        <source>select all except
single cell</source>
        <translation>alles außer
dieser Zelle</translation>
    </message>
    <message>
        <source>Box: 1st corner</source>
        <translation>Rechteck: 1. Ecke</translation>
    </message>
    <message>
        <source>Box: center</source>
        <translation>Rechteck: Mitte</translation>
    </message>
    <message>
        <source>Box: 2nd corner</source>
        <translation>Rechteck: 2. Ecke</translation>
    </message>
    <message>
        <source>square</source>
        <translation>Quadrat</translation>
    </message>
    <message>
        <source>centered
box</source>
        <translation>Rechteck um
die Mitte</translation>
    </message>
    <message>
        <source>centered
square</source>
        <translation>Quadrat um
die Mitte</translation>
    </message>
    <message>
        <source>Polygon:
point %1</source>
        <translation>Polygon:
%1. Punkt</translation>
    </message>
    <message>
        <source>close polygon</source>
        <translation>Polygon schließen</translation>
    </message>
    <message>
        <source>double click
close polygon</source>
        <translation>Doppelklick:
Polygon schließen</translation>
    </message>
    <message>
        <source>Cellref:
origin</source>
        <translation>Zellreferenz:
Ursprung</translation>
    </message>
    <message>
        <source>rotate
ccw</source>
        <translation>nach links
drehen</translation>
    </message>
    <message>
        <source>rotate
cw</source>
        <translation>nach rechts
drehen</translation>
    </message>
    <message>
        <source>mirror</source>
        <translation>spiegeln</translation>
    </message>
    <message>
        <source>CellrefArray:
origin</source>
        <translation>Zellenfeld:
Ursprung</translation>
    </message>
    <message>
        <source>CellrefArray:
spacing</source>
        <translation>Zellenfeld:
Abstand</translation>
    </message>
    <message>
        <source>Text: origin</source>
        <translation>Text: Ursprung</translation>
    </message>
    <message>
        <source>Path:
point %1</source>
        <translation>Pfad:
%1. Punkt</translation>
    </message>
    <message>
        <source>free hand</source>
        <translation>freihändig</translation>
    </message>
    <message>
        <source>next path</source>
        <translation>nächster Pfad</translation>
    </message>
    <message>
        <source>double click
next path</source>
        <translation>Doppelklick:
nächster Pfad</translation>
    </message>
    <message>
        <source>show node</source>
        <translation>Knoten zeigen</translation>
    </message>
    <message>
        <source>Ruler: origin</source>
        <translation>Lineal: Ursprung</translation>
    </message>
    <message>
        <source>perpendicular
measurement</source>
        <translation>rechtwinklig
messen</translation>
    </message>
    <message>
        <source>make ruler
permanent</source>
        <translation>Lineal
stehen lassen</translation>
    </message>
    <message>
        <source>Length:
point %1</source>
        <translation>Länge:
%1. Punkt</translation>
    </message>
    <message>
        <source>next length</source>
        <translation>nächste Länge</translation>
    </message>
    <message>
        <source>measure distance
to element</source>
        <translation>Abstand zum
Element messen</translation>
    </message>
    <message>
        <source>Angle: center</source>
        <translation>Winkel: Mitte</translation>
    </message>
    <message>
        <source>Angle: set
first angle</source>
        <translation>Winkel: ersten
Winkel setzen</translation>
    </message>
    <message>
        <source>Circle fit:
point %1</source>
        <translation>Kreis einpassen:
%1. Punkt</translation>
    </message>
    <message>
        <source>fit to circle</source>
        <translation>Kreis einpassen</translation>
    </message>
    <message>
        <source>Circle: 1st corner</source>
        <translation>Kreis: 1. Ecke</translation>
    </message>
    <message>
        <source>2nd corner</source>
        <translation>2. Ecke</translation>
    </message>
    <message>
        <source>Circle in square</source>
        <translation>Kreis im Quadrat</translation>
    </message>
    <message>
        <source>Ellipse</source>
        <translation>Ellipse</translation>
    </message>
    <message>
        <source>Spiral: center</source>
        <translation>Spirale: Mitte</translation>
    </message>
    <message>
        <source>set start radius</source>
        <translation>Anfangsradius</translation>
    </message>
    <message>
        <source>set end radius</source>
        <translation>Endradius</translation>
    </message>
    <message>
        <source>Circle: center</source>
        <translation>Kreis: Mitte</translation>
    </message>
    <message>
        <source>set radius</source>
        <translation>Radius setzen</translation>
    </message>
    <message>
        <source>Sector: center</source>
        <translation>Sektor: Mitte</translation>
    </message>
    <message>
        <source>set arc</source>
        <translation>Bogen setzen</translation>
    </message>
    <message>
        <source>Arc: center</source>
        <translation>Bogen: Mitte</translation>
    </message>
    <message>
        <source>Polygon Arc:
center</source>
        <translation>Polygonbogen:
Mitte</translation>
    </message>
    <message>
        <source>set start</source>
        <translation>Anfang setzen</translation>
    </message>
    <message>
        <source>Bezier2:
start</source>
        <translation>Bezier2:
Anfang</translation>
    </message>
    <message>
        <source>set end</source>
        <translation>Ende setzen</translation>
    </message>
    <message>
        <source>set bezier
point</source>
        <translation>Bezierpunkt
setzen</translation>
    </message>
    <message>
        <source>Bezier3:
start</source>
        <translation>Bezier3:
Anfang</translation>
    </message>
    <message>
        <source>set bezier
start point</source>
        <translation>Bezierpunkt des
Anfangs</translation>
    </message>
    <message>
        <source>set bezier
end point</source>
        <translation>Bezierpunkt des
Endes</translation>
    </message>
    <message>
        <source>-&gt; zoom in
&lt;- zoom out</source>
        <translation>-&gt; vergrößern
&lt;- verkleinern</translation>
    </message>
    <message>
        <source>Mirror:
point %1</source>
        <translation>Spiegeln:
%1. Punkt</translation>
    </message>
    <message>
        <source>axis mirror</source>
        <translation>an der Achse spiegeln</translation>
    </message>
    <message>
        <source>copy mirror</source>
        <translation>gespiegelt kopieren</translation>
    </message>
    <message>
        <source>axis
copy mirror</source>
        <translation>an der Achse
gespiegelt kopieren</translation>
    </message>
    <message>
        <source>Move X: source
point</source>
        <translation>X verschieben:
Ausgangspunkt</translation>
    </message>
    <message>
        <source>set destination
point</source>
        <translation>Zielpunkt
setzen</translation>
    </message>
    <message>
        <source>Move Y: source
point</source>
        <translation>Y verschieben:
Ausgangspunkt</translation>
    </message>
    <message>
        <source>Move: source
point</source>
        <translation>Verschieben:
Ausgangspunkt</translation>
    </message>
    <message>
        <source>perpendicular
move</source>
        <translation>rechtwinklig
verschieben</translation>
    </message>
    <message>
        <source>move point:
this element</source>
        <translation>Punkt verschieben:
dieses Element</translation>
    </message>
    <message>
        <source>open point
dialog</source>
        <translation>Punktdialog
öffnen</translation>
    </message>
    <message>
        <source>next element</source>
        <translation>nächstes Element</translation>
    </message>
    <message>
        <source>move to</source>
        <translation>verschieben nach</translation>
    </message>
    <message>
        <source>insert point
via mouse</source>
        <translation>Punkt mit der
Maus einfügen</translation>
    </message>
    <message>
        <source>insert point
via dialog</source>
        <translation>Punkt im Dialog
einfügen</translation>
    </message>
    <message>
        <source>insert point</source>
        <translation>Punkt einfügen</translation>
    </message>
    <message>
        <source>move edge
via mouse</source>
        <translation>Kante mit der
Maus verschieben</translation>
    </message>
    <message>
        <source>move edge
via dialog</source>
        <translation>Kante im Dialog
verschieben</translation>
    </message>
    <message>
        <source>set cell
origin</source>
        <translation>Zellursprung
setzen</translation>
    </message>
    <message>
        <source>Rotate:
center</source>
        <translation>Drehen:
Mitte</translation>
    </message>
    <message>
        <source>Rotate graphically:
center</source>
        <translation>Grafisch drehen:
Mitte</translation>
    </message>
    <message>
        <source>copy rotate</source>
        <translation>gedreht kopieren</translation>
    </message>
    <message>
        <source>Rotate
with x-axis</source>
        <translation>Drehen
mit x-Achse</translation>
    </message>
    <message>
        <source>Rotate graphically:
1st angle</source>
        <translation>Grafisch drehen:
1. Winkel</translation>
    </message>
    <message>
        <source>Rotate</source>
        <translation>Drehen</translation>
    </message>
    <message>
        <source>Rotate
perpendicular</source>
        <translation>rechtwinklig
drehen</translation>
    </message>
    <message>
        <source>Copy: source
point</source>
        <translation>Kopieren:
Ausgangspunkt</translation>
    </message>
    <message>
        <source>copy by</source>
        <translation>kopieren um</translation>
    </message>
    <message>
        <source>perpendicular
copy</source>
        <translation>rechtwinklig
kopieren</translation>
    </message>
    <message>
        <source>repeat copy</source>
        <translation>mehrfach kopieren</translation>
    </message>
    <message>
        <source>Cut:
point %1</source>
        <translation>Schneiden:
%1. Punkt</translation>
    </message>
    <message>
        <source>cut</source>
        <translation>schneiden</translation>
    </message>
    <message>
        <source>perpendicular
cut</source>
        <translation>rechtwinklig
schneiden</translation>
    </message>
    <message>
        <source>Scale: set origin</source>
        <translation>Skalieren: Ursprung</translation>
    </message>
    <message>
        <source>set source
point</source>
        <translation>Ausgangspunkt
setzen</translation>
    </message>
    <message>
        <source>Properties:
open dialog</source>
        <translation>Eigenschaften:
Dialog öffnen</translation>
    </message>
    <message>
        <source>choose
from list</source>
        <translation>aus Liste
wählen</translation>
    </message>
    <message>
        <source>next
element</source>
        <translation>nächstes
Element</translation>
    </message>
    <message>
        <source>Properties:
basic editing</source>
        <translation>Eigenschaften:
einfach bearbeiten</translation>
    </message>
    <message>
        <source>Align:
1st point</source>
        <translation>Ausrichten:
1. Punkt</translation>
    </message>
    <message>
        <source>Align:
2nd point</source>
        <translation>Ausrichten:
2. Punkt</translation>
    </message>
    <message>
        <source>center
point</source>
        <translation>Mittel-
punkt</translation>
    </message>
    <message>
        <source>center at</source>
        <translation>zentrieren bei</translation>
    </message>
    <message>
        <source>align left</source>
        <translation>links ausrichten</translation>
    </message>
    <message>
        <source>align at</source>
        <translation>ausrichten bei</translation>
    </message>
    <message>
        <source>align right</source>
        <translation>rechts ausrichten</translation>
    </message>
    <message>
        <source>align top</source>
        <translation>oben ausrichten</translation>
    </message>
    <message>
        <source>align bottom</source>
        <translation>unten ausrichten</translation>
    </message>
    <message>
        <source>align value:
fixed point</source>
        <translation>Wert ausrichten:
fester Punkt</translation>
    </message>
    <message>
        <source>set moving point</source>
        <translation>bewegten Punkt setzen</translation>
    </message>
    <message>
        <source>cross section:
point %1</source>
        <translation>Querschnitt
%1. Punkt</translation>
    </message>
    <message>
        <source>perpendicular
cross section</source>
        <translation>rechtwinkliger
Querschnitt</translation>
    </message>
    <message>
        <source>move
image</source>
        <translation>Bild
verschieben</translation>
    </message>
    <message>
        <source>rotate
image</source>
        <translation>Bild
drehen</translation>
    </message>
    <message>
        <source>scale
image</source>
        <translation>Bild
skalieren</translation>
    </message>
    <message>
        <source>shear
image</source>
        <translation>Bild
scheren</translation>
    </message>
    <message>
        <source>select
color</source>
        <translation>Farbe
wählen</translation>
    </message>
    <message>
        <source>image point</source>
        <translation>Punkt im Bild</translation>
    </message>
    <message>
        <source>design point</source>
        <translation>Punkt im Entwurf</translation>
    </message>
    <message>
        <source>auto align</source>
        <translation>autom. ausrichten</translation>
    </message>
    <message>
        <source>cell
edit in place</source>
        <translation>Zelle an Ort und
Stelle bearbeiten</translation>
    </message>
    <message>
        <source>choose cell
from list</source>
        <translation>Zelle aus
Liste wählen</translation>
    </message>
    <message>
        <source>Barcode:
1st corner</source>
        <translation>Barcode:
 1. Ecke</translation>
    </message>
    <message>
        <source>Barcode:
2nd corner</source>
        <translation>Barcode:
 2. Ecke</translation>
    </message>
    <message>
        <source>read
barcode</source>
        <translation>Barcode
lesen</translation>
    </message>
    <message>
        <source>netlist
link</source>
        <translation>Netzliste
verknüpfen</translation>
    </message>
    <message>
        <source>place:
origin</source>
        <translation>platzieren:
Ursprung</translation>
    </message>
    <message>
        <source>start route</source>
        <translation>Leitung beginnen</translation>
    </message>
    <message>
        <source>level up</source>
        <translation>Ebene darüber</translation>
    </message>
    <message>
        <source>level down</source>
        <translation>Ebene darunter</translation>
    </message>
    <message>
        <source>label node</source>
        <translation>Knoten beschriften</translation>
    </message>
    <message>
        <source>box</source>
        <translation>Rechteck</translation>
    </message>
    <message>
        <source>vias up</source>
        <translation>Via nach oben</translation>
    </message>
    <message>
        <source>vias down</source>
        <translation>Via nach unten</translation>
    </message>
    <message>
        <source>add new
point</source>
        <translation>neuen Punkt
hinzufügen</translation>
    </message>
    <message>
        <source>end route</source>
        <translation>Leitung beenden</translation>
    </message>
    <message>
        <source>R extraction
choose shape</source>
        <translation>R-Extraktion:
Form wählen</translation>
    </message>
    <message>
        <source>R extraction
port 1</source>
        <translation>R-Extraktion:
Anschluss 1</translation>
    </message>
    <message>
        <source>R extraction
port 2</source>
        <translation>R-Extraktion:
Anschluss 2</translation>
    </message>
    <message>
        <source>DRC: 1st corner</source>
        <translation>DRC: 1. Ecke</translation>
    </message>
    <message>
        <source>DRC: 2nd corner</source>
        <translation>DRC: 2. Ecke</translation>
    </message>
    <message>
        <source>place port
on active layer</source>
        <translation>Anschluss auf
aktiver Ebene</translation>
    </message>
    <message>
        <source>start wire</source>
        <translation>Leitung beginnen</translation>
    </message>
    <message>
        <source>next point</source>
        <translation>nächster Punkt</translation>
    </message>
    <message>
        <source>exit wire</source>
        <translation>Leitung beenden</translation>
    </message>
    <message>
        <source>leave wires</source>
        <translation>Leitungen zurücklassen</translation>
    </message>
    <message>
        <source>change way</source>
        <translation>anderer Weg</translation>
    </message>
    <message>
        <source>start bus</source>
        <translation>Bus beginnen</translation>
    </message>
    <message>
        <source>exit bus</source>
        <translation>Bus beenden</translation>
    </message>
    <message>
        <source>place port</source>
        <translation>Anschluss setzen</translation>
    </message>
    <message>
        <source>place bus port</source>
        <translation>Busanschluss setzen</translation>
    </message>
    <message>
        <source>line
enter point</source>
        <translation>Linie:
Punkt eingeben</translation>
    </message>
    <message>
        <source>line
exit</source>
        <translation>Linie
beenden</translation>
    </message>
    <message>
        <source>rectangle:
1st point</source>
        <translation>Rechteck:
1. Punkt</translation>
    </message>
    <message>
        <source>rectangle:
2nd point</source>
        <translation>Rechteck:
2. Punkt</translation>
    </message>
    <message>
        <source>circle:
1st point</source>
        <translation>Kreis:
1. Punkt</translation>
    </message>
    <message>
        <source>circle:
2nd point</source>
        <translation>Kreis:
2. Punkt</translation>
    </message>
    <message>
        <source>arc: center</source>
        <translation>Bogen: Mitte</translation>
    </message>
    <message>
        <source>arc: 1st point</source>
        <translation>Bogen: 1. Punkt</translation>
    </message>
    <message>
        <source>arc: 2nd point</source>
        <translation>Bogen: 2. Punkt</translation>
    </message>
    <message>
        <source>place text</source>
        <translation>Text setzen</translation>
    </message>
    <message>
        <source>polygon
enter point</source>
        <translation>Polygon:
Punkt eingeben</translation>
    </message>
    <message>
        <source>polygon
close</source>
        <translation>Polygon
schließen</translation>
    </message>
    <message>
        <source>place ground</source>
        <translation>Masse setzen</translation>
    </message>
    <message>
        <source>show in layout:
component/node</source>
        <translation>Komponente/Knoten
im Layout zeigen</translation>
    </message>
    <message>
        <source>set new
label origin</source>
        <translation>Ursprung der
Beschriftung</translation>
    </message>
    <message>
        <source>set new
origin</source>
        <translation>neuen Ursprung
setzen</translation>
    </message>
    <message>
        <source>perpendicular</source>
        <translation>rechtwinklig</translation>
    </message>
</context>
<context>
    <name>mouseWidgetDialog</name>
    <message>
        <source>Form</source>
        <translation>Formular</translation>
    </message>
</context>
<context>
    <name>moveByDialog</name>
    <message>
        <source>Move By</source>
        <translation>Verschieben um</translation>
    </message>
    <message>
        <source>movement</source>
        <translation>Bewegung</translation>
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
    <name>multiToolButton</name>
    <message>
        <source>&lt;p&gt;Select a subfunction.&lt;/p&gt;</source>
        <translation>&lt;p&gt;Wählen Sie eine Unterfunktion.&lt;/p&gt;</translation>
    </message>
</context>
<context>
    <name>mwx</name>
    <message>
        <source>Open of MWX-File</source>
        <translation>MWX-Datei öffnen</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Die Datei kann nicht geöffnet werden.</translation>
    </message>
    <message>
        <source>There is no schematic in the file.</source>
        <translation>Die Datei enthält keinen Schaltplan.</translation>
    </message>
    <message>
        <source>Save of MWX-File</source>
        <translation>MWX-Datei speichern</translation>
    </message>
    <message>
        <source>sheet requires not served component</source>
        <translation>Blatt benötigt eine fehlende Komponente</translation>
    </message>
    <message>
        <source>The end of the file is missing.</source>
        <translation>Das Ende der Datei fehlt.</translation>
    </message>
</context>
<context>
    <name>namedLayers</name>
    <message>
        <source>Add layer</source>
        <translation>Ebene hinzufügen</translation>
    </message>
    <message>
        <source>unknown layer</source>
        <translation>unbekannte Ebene</translation>
    </message>
    <message>
        <source>The number of a layer without a name belongs to another one of the file now.</source>
        <translation>Die Nummer einer Ebene ohne Namen gehört jetzt einer anderen der Datei.</translation>
    </message>
</context>
<context>
    <name>netDock</name>
    <message>
        <source>Netlist</source>
        <translation>Netzliste</translation>
    </message>
</context>
<context>
    <name>netListComparison</name>
    <message>
        <source>different parameter %1</source>
        <translation>anderer Parameter %1</translation>
    </message>
    <message>
        <source>%1 is %2, not %3</source>
        <translation>%1 ist %2, nicht %3</translation>
    </message>
    <message>
        <source>its cell is %1, not %2</source>
        <translation>seine Zelle ist %1, nicht %2</translation>
    </message>
    <message>
        <source>on %1, not on %2</source>
        <translation>an %1, nicht an %2</translation>
    </message>
    <message>
        <source>(%1 in the layout)</source>
        <translation>(im Layout %1)</translation>
    </message>
    <message>
        <source>(in %1 places)</source>
        <translation>(an %1 Stellen)</translation>
    </message>
    <message>
        <source>(%1 pins)</source>
        <translation>(%1 Anschlüsse)</translation>
    </message>
    <message>
        <source>its label is on %1</source>
        <translation>seine Beschriftung liegt auf %1</translation>
    </message>
    <message>
        <source>(All W and L of the netlist are %1 times those of the layout.)</source>
        <translation>(Alle W und L der Netzliste sind das %1-fache derer im Layout.)</translation>
    </message>
    <message>
        <source>additional external node %1</source>
        <translation>zusätzlicher externer Knoten %1</translation>
    </message>
    <message>
        <source>double devicename %1</source>
        <translation>doppelter Bauteilname %1</translation>
    </message>
    <message>
        <source>different %1 in one cell %2/%3</source>
        <translation>verschiedenes %1 in einer Zelle %2/%3</translation>
    </message>
    <message>
        <source>different device names %1/%2</source>
        <translation>verschiedene Bauteilnamen %1/%2</translation>
    </message>
    <message>
        <source>missing connection %1/%2</source>
        <translation>fehlende Verbindung %1/%2</translation>
    </message>
    <message>
        <source>additional connection %1/%2</source>
        <translation>zusätzliche Verbindung %1/%2</translation>
    </message>
    <message>
        <source>misconnection %1/%2</source>
        <translation>falsche Verbindung %1/%2</translation>
    </message>
    <message>
        <source>connection missing %1/%2</source>
        <translation>Verbindung fehlt %1/%2</translation>
    </message>
    <message>
        <source>missing device %1</source>
        <translation>fehlendes Bauteil %1</translation>
    </message>
    <message>
        <source>additional device %1</source>
        <translation>zusätzliches Bauteil %1</translation>
    </message>
    <message>
        <source>additional cell %1</source>
        <translation>zusätzliche Zelle %1</translation>
    </message>
    <message>
        <source>%2 additional cells %1</source>
        <translation>%2 zusätzliche Zellen %1</translation>
    </message>
    <message>
        <source>external node %1 not labeled</source>
        <translation>externer Knoten %1 ohne Beschriftung</translation>
    </message>
    <message>
        <source>nodes %1 and %2 are joined</source>
        <translation>Knoten %1 und %2 sind verbunden</translation>
    </message>
    <message>
        <source>nodes %1 and %2 are joined by the diffusion of %3</source>
        <translation>Knoten %1 und %2 sind durch die Diffusion von %3 verbunden</translation>
    </message>
    <message>
        <source>different model in one cell %1/%2</source>
        <translation>verschiedene Modelle in einer Zelle %1/%2</translation>
    </message>
    <message>
        <source>(%1 in the netlist)</source>
        <translation>(in der Netzliste %1)</translation>
    </message>
</context>
<context>
    <name>netListModule</name>
    <message>
        <source>all supported Netlists</source>
        <translation>alle unterstützten Netzlisten</translation>
    </message>
    <message>
        <source>model %1 is not known: its devices may be of another kind</source>
        <translation>Modell %1 ist nicht bekannt: Seine Bauteile können von anderer Art sein</translation>
    </message>
    <message>
        <source>(taken for %1)</source>
        <translation>(als %1 behandelt)</translation>
    </message>
    <message>
        <source> or </source>
        <translation> oder </translation>
    </message>
    <message>
        <source>the netlist doesn&apos;t define %1, so its connections are not compared</source>
        <translation>Die Netzliste definiert %1 nicht, daher werden dessen Anschlüsse nicht verglichen</translation>
    </message>
    <message>
        <source>order of pins only guessed %1</source>
        <translation>Reihenfolge der Pins nur vermutet %1</translation>
    </message>
    <message>
        <source>(The layout or its netlist has changed since.)</source>
        <translation>(Das Layout oder seine Netzliste hat sich seitdem geändert.)</translation>
    </message>
    <message>
        <source>%1 and %2 join wherever they cross: no via layer lies between them.</source>
        <translation>%1 und %2 sind überall verbunden, wo sie sich kreuzen: Zwischen ihnen liegt keine Via-Ebene.</translation>
    </message>
    <message>
        <source>All Files</source>
        <translation>Alle Dateien</translation>
    </message>
    <message>
        <source>Yes</source>
        <translation>Ja</translation>
    </message>
    <message>
        <source>No</source>
        <translation>Nein</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Abbrechen</translation>
    </message>
    <message>
        <source>A netlist exists! Do you want to delete it?</source>
        <translation>Es gibt eine Netzliste! Möchten Sie sie löschen?</translation>
    </message>
    <message>
        <source>Load Netlist</source>
        <translation>Netzliste laden</translation>
    </message>
    <message>
        <source>Rebuild Library</source>
        <translation>Bibliothek neu aufbauen</translation>
    </message>
    <message>
        <source>Number of connections does not match</source>
        <translation>Die Anzahl der Anschlüsse stimmt nicht</translation>
    </message>
    <message>
        <source>empty cell added</source>
        <translation>leere Zelle hinzugefügt</translation>
    </message>
    <message>
        <source>Library file does not contain cell</source>
        <translation>Die Bibliotheksdatei enthält die Zelle nicht</translation>
    </message>
    <message>
        <source>Macros of received libraries are not run</source>
        <translation>Makros empfangener Bibliotheken werden nicht ausgeführt</translation>
    </message>
    <message>
        <source>use library</source>
        <translation>Bibliothek verwenden</translation>
    </message>
    <message>
        <source>Can not open File </source>
        <translation>Datei kann nicht geöffnet werden: </translation>
    </message>
    <message>
        <source>use Cell</source>
        <translation>Zelle verwenden</translation>
    </message>
    <message>
        <source>Loading netlist:</source>
        <translation>Netzliste laden:</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Die Datei kann nicht geöffnet werden.</translation>
    </message>
    <message>
        <source>Can not open partlist %1.</source>
        <translation>Die Stückliste %1 kann nicht geöffnet werden.</translation>
    </message>
    <message>
        <source>Fileformat not supported.</source>
        <translation>Dateiformat nicht unterstützt.</translation>
    </message>
    <message>
        <source>The file holds no netlist.</source>
        <translation>Die Datei enthält keine Netzliste.</translation>
    </message>
    <message>
        <source>Existing netlist was replaced.</source>
        <translation>Die vorhandene Netzliste wurde ersetzt.</translation>
    </message>
    <message>
        <source>Netlist</source>
        <translation>Netzliste</translation>
    </message>
    <message>
        <source>Automatic Placement</source>
        <translation>Automatisch platzieren</translation>
    </message>
    <message>
        <source>Show Connections</source>
        <translation>Verbindungen zeigen</translation>
    </message>
    <message>
        <source>Route 90</source>
        <translation>90° verdrahten</translation>
    </message>
    <message>
        <source>Route 45</source>
        <translation>45° verdrahten</translation>
    </message>
    <message>
        <source>Route Fine</source>
        <translation>Fein verdrahten</translation>
    </message>
    <message>
        <source>Route Adjust</source>
        <translation>Verdrahtung anpassen</translation>
    </message>
    <message>
        <source>Automatic Routing</source>
        <translation>Automatisch verdrahten</translation>
    </message>
    <message>
        <source>build connections</source>
        <translation>Verbindungen bestimmen</translation>
    </message>
    <message>
        <source>set node mode</source>
        <translation>Knoten zeigen</translation>
    </message>
    <message>
        <source>Save Netlist</source>
        <translation>Netzliste speichern</translation>
    </message>
    <message>
        <source>Netlist saved as %1: %2</source>
        <translation>Netzliste als %1 gespeichert: %2</translation>
    </message>
    <message>
        <source>unknown netlist format</source>
        <translation>unbekanntes Netzlistenformat</translation>
    </message>
    <message>
        <source>Error: Operation in progress. Please wait!</source>
        <translation>Fehler: Es läuft noch ein Vorgang. Bitte warten!</translation>
    </message>
    <message>
        <source>Automatic Router</source>
        <translation>Automatisches Verdrahten</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Error: The connections could not be built.</source>
        <translation>Fehler: Die Verbindungen konnten nicht ermittelt werden.</translation>
    </message>
    <message>
        <source>build connectivity started</source>
        <translation>Ermitteln der Verbindungen begonnen</translation>
    </message>
    <message>
        <source>build connectivity finished</source>
        <translation>Ermitteln der Verbindungen beendet</translation>
    </message>
    <message>
        <source>No extracted netlist.</source>
        <translation>Keine extrahierte Netzliste.</translation>
    </message>
    <message>
        <source>No netlist.</source>
        <translation>Keine Netzliste.</translation>
    </message>
    <message>
        <source>No errors.</source>
        <translation>Keine Fehler.</translation>
    </message>
    <message>
        <source>device without component %1</source>
        <translation>Bauteil ohne Komponente %1</translation>
    </message>
    <message>
        <source>No netlist loaded.</source>
        <translation>Keine Netzliste geladen.</translation>
    </message>
    <message>
        <source>No netlist from schematic.</source>
        <translation>Keine Netzliste des Schaltplans.</translation>
    </message>
    <message>
        <source>Changing Netlist %1</source>
        <translation>Änderung der Netzliste %1</translation>
    </message>
    <message>
        <source>Changing Netlist Device &quot;%1&quot; (%2)</source>
        <translation>Änderung des Bauteils „%1“ (%2) der Netzliste</translation>
    </message>
    <message>
        <source>A cell can&apos;t be placed in itself</source>
        <translation>Eine Zelle kann nicht in sich selbst platziert werden</translation>
    </message>
    <message>
        <source>Commands in texts of components were not carried out: they ask for too much.</source>
        <translation>Befehle in Texten von Komponenten wurden nicht ausgeführt: Sie fordern zu viel an.</translation>
    </message>
    <message>
        <source>symbol without the ports of its sheet %1</source>
        <translation>Symbol ohne die Anschlüsse seines Blattes %1</translation>
    </message>
    <message>
        <source>The netlist lacks devices or statements that this format has no text for.</source>
        <translation>In der Netzliste fehlen Bauteile oder Anweisungen, für die dieses Format keinen Text hat.</translation>
    </message>
    <message>
        <source>The layout was busy: the netlist lacks the last changes of the schematic.</source>
        <translation>Das Layout war beschäftigt: In der Netzliste fehlen die letzten Änderungen des Schaltplans.</translation>
    </message>
    <message>
        <source>Not placed: %1. Cells with shapes on the step and repeat layer (%2) are digital.</source>
        <translation>Nicht platziert: %1. Zellen mit Formen auf der Step-and-Repeat-Ebene (%2) sind digital.</translation>
    </message>
    <message>
        <source>%1 can be placed when its cell %2 is drawn.</source>
        <translation>%1 lässt sich platzieren, sobald seine Zelle %2 gezeichnet ist.</translation>
    </message>
    <message>
        <source>Not placed: %1. Devices without a layout cell: %2.</source>
        <translation>Nicht platziert: %1. Bauteile ohne Layoutzelle: %2.</translation>
    </message>
    <message>
        <source>no layout cell</source>
        <translation>keine Layoutzelle</translation>
    </message>
    <message>
        <source>value %1 of %2 is not compared</source>
        <translation>Wert %1 von %2 wird nicht verglichen</translation>
    </message>
    <message>
        <source>devices in the included file %1 are not compared</source>
        <translation>Bauelemente in der eingebundenen Datei %1 werden nicht verglichen</translation>
    </message>
    <message>
        <source>(The included file %1 could not be opened.)</source>
        <translation>(Die eingebundene Datei %1 konnte nicht geöffnet werden.)</translation>
    </message>
    <message>
        <source>(The cell %1 was taken for a part of devices.)</source>
        <translation>(Die Zelle %1 wurde für einen Teil von Bauelementen gehalten.)</translation>
    </message>
    <message>
        <source>(The label %1 is on %2 conductors, which count as connected.)</source>
        <translation>(Das Label %1 liegt auf %2 Leitern, die als verbunden gelten.)</translation>
    </message>
    <message>
        <source>The file no longer has this netlist.</source>
        <translation>Die Datei hat diese Netzliste nicht mehr.</translation>
    </message>
    <message>
        <source>The cell %1 is now called %2, as in the netlist.</source>
        <translation>Die Zelle %1 heißt jetzt %2, wie in der Netzliste.</translation>
    </message>
    <message>
        <source>(Not compared inside, for want of a netlist: %1)</source>
        <translation>(Innen nicht verglichen, da eine Netzliste fehlt: %1)</translation>
    </message>
    <message>
        <source>(W and L not compared, for want of a component: %1)</source>
        <translation>(W und L nicht verglichen, da eine Komponente fehlt: %1)</translation>
    </message>
    <message>
        <source>(Devices with another name in the netlist: %1)</source>
        <translation>(Bauelemente, die in der Netzliste anders heißen: %1)</translation>
    </message>
    <message>
        <source>errors inside of the cell %1</source>
        <translation>Fehler innerhalb der Zelle %1</translation>
    </message>
    <message>
        <source>A received device takes its cell from a file elsewhere:
%1
Do you want to read it?</source>
        <translation>Ein empfangenes Bauteil holt seine Zelle aus einer Datei an anderer Stelle:
%1
Soll sie gelesen werden?</translation>
    </message>
    <message>
        <source>Rules of received devices read no files elsewhere</source>
        <translation>Regeln empfangener Bauteile lesen keine Dateien an anderer Stelle</translation>
    </message>
    <message>
        <source>Not compared inside, since no devices were placed or extracted there: %1</source>
        <translation>Innen nicht verglichen, da dort keine Bauteile platziert oder extrahiert wurden: %1</translation>
    </message>
    <message>
        <source>Cells with shapes on the step and repeat layer (%1) are digital.</source>
        <translation>Zellen mit Formen auf der Step-and-Repeat-Ebene (%1) sind digital.</translation>
    </message>
    <message>
        <source>Devices may be drawn by an older macro. OK in Edit Component draws them anew, without what was drawn in their cells since.</source>
        <translation>Bauteile können von einem älteren Makro gezeichnet sein. OK in „Komponente bearbeiten“ zeichnet sie neu, ohne das, was seitdem in ihren Zellen gezeichnet wurde.</translation>
    </message>
    <message>
        <source>(W and L not compared, since one cell stands for any: %1)</source>
        <translation>(W und L nicht verglichen, da eine Zelle für alle steht: %1)</translation>
    </message>
    <message>
        <source>(Taken for the same: %1)</source>
        <translation>(Für dasselbe gehalten: %1)</translation>
    </message>
    <message>
        <source>(Devices that the netlist lacks, and which conduct nothing: %1)</source>
        <translation>(Bauteile, die der Netzliste fehlen und nichts leiten: %1)</translation>
    </message>
    <message>
        <source>(Resistors that the layout lacks, and which conduct nothing: %1)</source>
        <translation>(Widerstände, die dem Layout fehlen und nichts leiten: %1)</translation>
    </message>
    <message>
        <source>(Measured resistances differ: %1)</source>
        <translation>(Gemessene Widerstandswerte weichen ab: %1)</translation>
    </message>
    <message>
        <source>%1 by %2 %</source>
        <translation>%1 um %2 %</translation>
    </message>
    <message>
        <source>No node is global by its name: the expression for that in Setup is invalid.</source>
        <translation>Kein Knoten ist durch seinen Namen global: Der Ausdruck dafür in den Einstellungen ist ungültig.</translation>
    </message>
    <message>
        <source>Placed cells overlap. Their shapes on the layer %1 count as outlines.</source>
        <translation>Platzierte Zellen überlappen sich. Ihre Formen auf der Ebene %1 gelten als Umrisse.</translation>
    </message>
</context>
<context>
    <name>netWidgetDialog</name>
    <message>
        <source>Form</source>
        <translation>Formular</translation>
    </message>
    <message>
        <source>Setup</source>
        <translation>Einstellungen</translation>
    </message>
    <message>
        <source>displayed netlist</source>
        <translation>angezeigte Netzliste</translation>
    </message>
    <message>
        <source>schematic</source>
        <translation>Schaltplan</translation>
    </message>
    <message>
        <source>loaded</source>
        <translation>geladen</translation>
    </message>
    <message>
        <source>extracted</source>
        <translation>extrahiert</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>Ebene</translation>
    </message>
    <message>
        <source>export (displayed netlist)</source>
        <translation>exportieren (angezeigte Netzliste)</translation>
    </message>
    <message>
        <source>import</source>
        <translation>importieren</translation>
    </message>
    <message>
        <source>Place</source>
        <translation>Platzieren</translation>
    </message>
    <message>
        <source>devices</source>
        <translation>Bauteile</translation>
    </message>
    <message>
        <source>Route</source>
        <translation>Verdrahten</translation>
    </message>
    <message>
        <source>nodes</source>
        <translation>Knoten</translation>
    </message>
    <message>
        <source>Extraction</source>
        <translation>Extraktion</translation>
    </message>
    <message>
        <source>extraction</source>
        <translation>Extraktion</translation>
    </message>
    <message>
        <source>LVS</source>
        <translation>LVS</translation>
    </message>
</context>
<context>
    <name>netlistPage</name>
    <message>
        <source>generation</source>
        <translation>Erzeugung</translation>
    </message>
    <message>
        <source>hierarchy</source>
        <translation>Hierarchie</translation>
    </message>
    <message>
        <source>razive extraction</source>
        <translation>Extraktion aus dem Razive</translation>
    </message>
    <message>
        <source>options</source>
        <translation>Optionen</translation>
    </message>
    <message>
        <source>automatic trigger of extraction of netlists/connections</source>
        <translation>Netzlisten/Verbindungen automatisch extrahieren</translation>
    </message>
    <message>
        <source>extract any connected cell reference even without type information as a netlist device</source>
        <translation>jede verbundene Zellreferenz als Bauteil extrahieren, auch ohne Angaben zur Art</translation>
    </message>
    <message>
        <source>global nodes (regular expression)</source>
        <translation>globale Knoten (regulärer Ausdruck)</translation>
    </message>
    <message>
        <source>e.g. &apos;^.{1,50}!$&apos; for nodes ending with a &apos;!&apos;</source>
        <translation>z.B. &apos;^.{1,50}!$&apos; für Knoten, die mit &apos;!&apos; enden</translation>
    </message>
    <message>
        <source>prefix for unnamed nodes</source>
        <translation>Präfix namenloser Knoten</translation>
    </message>
    <message>
        <source>(also used for netlists extracted from schematic)</source>
        <translation>(auch für Netzlisten aus dem Schaltplan)</translation>
    </message>
    <message>
        <source>import</source>
        <translation>importieren</translation>
    </message>
    <message>
        <source>manage import libraries</source>
        <translation>Importbibliotheken verwalten</translation>
    </message>
    <message>
        <source>use component library</source>
        <translation>Komponentenbibliothek verwenden</translation>
    </message>
    <message>
        <source>VHDL import upper any name</source>
        <translation>VHDL-Import schreibt alle Namen groß</translation>
    </message>
</context>
<context>
    <name>oaCellInfo</name>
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
    <name>oaCellInfoDialog</name>
    <message>
        <source>Cell Info</source>
        <translation>Zellinfo</translation>
    </message>
    <message>
        <source>OpenAccess</source>
        <translation>OpenAccess</translation>
    </message>
    <message>
        <source>library:</source>
        <translation>Bibliothek:</translation>
    </message>
    <message>
        <source>-</source>
        <translation>-</translation>
    </message>
    <message>
        <source>cell:</source>
        <translation>Zelle:</translation>
    </message>
    <message>
        <source>view:</source>
        <translation>Ansicht:</translation>
    </message>
    <message>
        <source>Parameter</source>
        <translation>Parameter</translation>
    </message>
    <message>
        <source>Clear</source>
        <translation>Leeren</translation>
    </message>
    <message>
        <source>Close</source>
        <translation>Schließen</translation>
    </message>
</context>
<context>
    <name>oaPlugInHelper</name>
    <message>
        <source>Load of OpenAccess component</source>
        <translation>OpenAccess-Komponente laden</translation>
    </message>
    <message>
        <source>Save of OpenAccess.Cell</source>
        <translation>OpenAccess-Zelle speichern</translation>
    </message>
    <message>
        <source>Parametric cell can not be saved</source>
        <translation>Parametrische Zelle kann nicht gespeichert werden</translation>
    </message>
    <message>
        <source>unplaced cell not saved</source>
        <translation>nicht platzierte Zelle nicht gespeichert</translation>
    </message>
    <message>
        <source>magnification can not be saved in OpenAccess</source>
        <translation>Vergrößerungen können in OpenAccess nicht gespeichert werden</translation>
    </message>
    <message>
        <source>Reference without a cell is not saved.</source>
        <translation>Referenz ohne Zelle wird nicht gespeichert.</translation>
    </message>
    <message>
        <source>Open of OpenAccess</source>
        <translation>OpenAccess öffnen</translation>
    </message>
    <message>
        <source>Import of OpenAccess</source>
        <translation>OpenAccess importieren</translation>
    </message>
    <message>
        <source>Update with OpenAccess</source>
        <translation>Mit OpenAccess aktualisieren</translation>
    </message>
    <message>
        <source>Unknown Librtary: </source>
        <translation>Unbekannte Bibliothek: </translation>
    </message>
    <message>
        <source>Open of OpenAccess schematic</source>
        <translation>Öffnen des OpenAccess-Schaltplans</translation>
    </message>
    <message>
        <source>Save of OpenAccess schematic</source>
        <translation>OpenAccess-Schaltplan speichern</translation>
    </message>
    <message>
        <source>No OpenAccess sheet</source>
        <translation>Kein OpenAccess-Blatt</translation>
    </message>
    <message>
        <source>A bus cannot be used in OpenAccess</source>
        <translation>Ein Bus kann in OpenAccess nicht verwendet werden</translation>
    </message>
    <message>
        <source>not type, device omitted</source>
        <translation>kein Typ, Bauteil weggelassen</translation>
    </message>
    <message>
        <source>Saved to OpenAccess</source>
        <translation>In OpenAccess gespeichert</translation>
    </message>
    <message>
        <source>Damaged component: </source>
        <translation>Beschädigte Komponente: </translation>
    </message>
    <message>
        <source>The library lacks the sheet of a block: save that, too.</source>
        <translation>Der Bibliothek fehlt das Blatt eines Blocks: auch dieses speichern.</translation>
    </message>
    <message>
        <source>There is no OpenAccess library %1. Create or register it first.</source>
        <translation>Es gibt keine OpenAccess-Bibliothek %1. Legen Sie sie zuerst an oder registrieren Sie sie.</translation>
    </message>
    <message>
        <source>The library has no component of the sheet any more: &quot;Use as Component&quot; makes it again.</source>
        <translation>Die Bibliothek hat keine Komponente des Blatts mehr: „Als Komponente verwenden“ macht sie neu.</translation>
    </message>
    <message>
        <source>The OpenAccess plug-in has ended in the middle of a cell.</source>
        <translation>Das OpenAccess-Plug-in hat mitten in einer Zelle geendet.</translation>
    </message>
    <message>
        <source>The sheet is saved, but not the symbol of its component.</source>
        <translation>Das Blatt ist gespeichert, aber nicht das Symbol seiner Komponente.</translation>
    </message>
    <message>
        <source>A shape is on layer %1, but there are only 0 to 1023.</source>
        <translation>Eine Form liegt auf Ebene %1, es gibt aber nur 0 bis 1023.</translation>
    </message>
    <message>
        <source>layers above 1023 can not be saved in OpenAccess</source>
        <translation>Ebenen über 1023 können nicht in OpenAccess gespeichert werden</translation>
    </message>
    <message>
        <source>The library lacks a placed cell: save that, too.</source>
        <translation>Der Bibliothek fehlt eine platzierte Zelle: auch diese speichern.</translation>
    </message>
    <message>
        <source>The view %1 has damaged properties.</source>
        <translation>Die Ansicht %1 hat beschädigte Eigenschaften.</translation>
    </message>
    <message>
        <source>The library may have another version of a placed cell: save that, too.</source>
        <translation>Die Bibliothek hat von einer platzierten Zelle vielleicht eine andere Fassung: auch diese Zelle speichern.</translation>
    </message>
    <message>
        <source>Names with &quot;|&quot; can&apos;t be opened again: %1</source>
        <translation>Namen mit &quot;|&quot; lassen sich nicht wieder öffnen: %1</translation>
    </message>
    <message>
        <source>A macro of the block isn&apos;t stored: it may have come with a file.</source>
        <translation>Ein Makro des Blocks wird nicht gespeichert: Es kann mit einer Datei gekommen sein.</translation>
    </message>
</context>
<context>
    <name>oaView</name>
    <message>
        <source>Not a valid file name</source>
        <translation>Kein gültiger Dateiname</translation>
    </message>
    <message>
        <source>Not a valid OpenAccess Library</source>
        <translation>Keine gültige OpenAccess-Bibliothek</translation>
    </message>
</context>
<context>
    <name>oasis</name>
    <message>
        <source>shape on disabled layer not saved</source>
        <translation>Form auf abgeschalteter Ebene nicht gespeichert</translation>
    </message>
    <message>
        <source>The numbers in properties are saved as texts.</source>
        <translation>Die Zahlen in Eigenschaften werden als Texte gespeichert.</translation>
    </message>
    <message>
        <source>Negative/absolute width is not possible in OASIS files.</source>
        <translation>Negative/absolute Breiten sind in OASIS-Dateien nicht möglich.</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>Die Datei ist unvollständig.</translation>
    </message>
    <message>
        <source>Unsigned Long Integer with more then 60 Bit.</source>
        <translation>Vorzeichenlose lange Ganzzahl mit mehr als 60 Bit.</translation>
    </message>
    <message>
        <source>Unsigned Integer with more then 32 Bit.</source>
        <translation>Vorzeichenlose Ganzzahl mit mehr als 32 Bit.</translation>
    </message>
    <message>
        <source>Integer with more then 32 Bit.</source>
        <translation>Ganzzahl mit mehr als 32 Bit.</translation>
    </message>
    <message>
        <source>Unknown real format.</source>
        <translation>Unbekanntes Format einer reellen Zahl.</translation>
    </message>
    <message>
        <source>Compressed block inside of a compressed block.</source>
        <translation>Komprimierter Block in einem komprimierten Block.</translation>
    </message>
    <message>
        <source>Error in decompression, no data</source>
        <translation>Fehler beim Entpacken, keine Daten</translation>
    </message>
    <message>
        <source>Error in decompression</source>
        <translation>Fehler beim Entpacken</translation>
    </message>
    <message>
        <source>Text label is missing.</source>
        <translation>Der Text einer Beschriftung fehlt.</translation>
    </message>
    <message>
        <source>%1 elements loaded.</source>
        <translation>%1 Elemente geladen.</translation>
    </message>
    <message>
        <source>File is not OASIS-Format.</source>
        <translation>Die Datei hat kein OASIS-Format.</translation>
    </message>
    <message>
        <source>Incorrect magic bytes</source>
        <translation>Falsche Kennung am Dateianfang</translation>
    </message>
    <message>
        <source>Element outside of a cell.</source>
        <translation>Element außerhalb einer Zelle.</translation>
    </message>
    <message>
        <source>Unknown/unsupported Record.</source>
        <translation>Unbekannter/nicht unterstützter Datensatz Nr.</translation>
    </message>
    <message>
        <source>Unknown/unsupported version of OASIS: </source>
        <translation>Unbekannte/nicht unterstützte OASIS-Version: </translation>
    </message>
    <message>
        <source>Invalid unit.</source>
        <translation>Ungültige Einheit.</translation>
    </message>
    <message>
        <source>Error in layername/textlayername</source>
        <translation>Fehler im Ebenennamen/Textebenennamen</translation>
    </message>
    <message>
        <source>Invalid magnification ignored.</source>
        <translation>Ungültige Vergrößerung übergangen.</translation>
    </message>
    <message>
        <source>Point list unknown.</source>
        <translation>Unbekannte Punktliste.</translation>
    </message>
    <message>
        <source>Shape(s) without a size.</source>
        <translation>Form(en) ohne Größe.</translation>
    </message>
    <message>
        <source>Repetition is larger than the memory.</source>
        <translation>Die Wiederholung ist größer als der Speicher.</translation>
    </message>
    <message>
        <source>Trapezoid unknown.</source>
        <translation>Unbekanntes Trapez.</translation>
    </message>
    <message>
        <source>Open of OASIS-File</source>
        <translation>OASIS-Datei öffnen</translation>
    </message>
    <message>
        <source>Import of OASIS-File</source>
        <translation>OASIS-Datei importieren</translation>
    </message>
    <message>
        <source>Update with OASIS-File</source>
        <translation>Mit OASIS-Datei aktualisieren</translation>
    </message>
    <message>
        <source>Repetition unknown.</source>
        <translation>Unbekannte Wiederholung.</translation>
    </message>
    <message>
        <source>%1 elements stored.</source>
        <translation>%1 Elemente gespeichert.</translation>
    </message>
    <message>
        <source>zlib compression error</source>
        <translation>Fehler der zlib-Komprimierung</translation>
    </message>
    <message>
        <source>circular cell reference, saving not possible</source>
        <translation>Zellen referenzieren sich im Kreis, Speichern nicht möglich</translation>
    </message>
    <message>
        <source>Save of OASIS-File</source>
        <translation>OASIS-Datei speichern</translation>
    </message>
</context>
<context>
    <name>odb</name>
    <message>
        <source>unsupported aperture</source>
        <translation>nicht unterstützte Blende</translation>
    </message>
    <message>
        <source>Lengths are rounded to a millionth of an inch.</source>
        <translation>Längen sind auf ein Millionstel Zoll gerundet.</translation>
    </message>
    <message>
        <source>What takes copper away is added.</source>
        <translation>Aussparungen im Kupfer werden als Kupfer hinzugefügt.</translation>
    </message>
    <message>
        <source>Unknown entry</source>
        <translation>Unbekannter Eintrag</translation>
    </message>
    <message>
        <source>wrong format</source>
        <translation>falsches Format</translation>
    </message>
    <message>
        <source>Illegal layer row.</source>
        <translation>Ungültige Zeile der Ebene.</translation>
    </message>
    <message>
        <source>Can not open File: %1</source>
        <translation>Datei kann nicht geöffnet werden: %1</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Die Datei kann nicht geöffnet werden.</translation>
    </message>
    <message>
        <source>Open of ODB++-File</source>
        <translation>ODB++-Datei öffnen</translation>
    </message>
    <message>
        <source>Import of ODB++-File</source>
        <translation>ODB++-Datei importieren</translation>
    </message>
    <message>
        <source>Update with ODB++-File</source>
        <translation>Mit ODB++-Datei aktualisieren</translation>
    </message>
    <message>
        <source>Paths must have a positive width to be saved in ODB++ format.</source>
        <translation>Pfade brauchen eine positive Breite, um im ODB++-Format gespeichert zu werden.</translation>
    </message>
    <message>
        <source>No hierarchy in ODB++, the current cell is flattened</source>
        <translation>Keine Hierarchie in ODB++, die aktuelle Zelle wird aufgelöst</translation>
    </message>
    <message>
        <source>Save of odb++ -File</source>
        <translation>ODB++-Datei speichern</translation>
    </message>
    <message>
        <source>File corrupt!</source>
        <translation>Die Datei ist beschädigt!</translation>
    </message>
    <message>
        <source>Mirrored symbols are left out.</source>
        <translation>Gespiegelte Symbole werden weggelassen.</translation>
    </message>
    <message>
        <source>Layer is the negative of its copper</source>
        <translation>Ebene ist das Negativ ihres Kupfers</translation>
    </message>
    <message>
        <source>Repeated steps are left out.</source>
        <translation>Wiederholte Steps werden weggelassen.</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>Die Datei ist unvollständig.</translation>
    </message>
</context>
<context>
    <name>parameterEdit</name>
    <message>
        <source>Devicename</source>
        <translation>Bauteilname</translation>
    </message>
</context>
<context>
    <name>pathpropertiesdialog</name>
    <message>
        <source>Path Properties</source>
        <translation>Pfad-Eigenschaften</translation>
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
        <source>width</source>
        <translation>Breite</translation>
    </message>
    <message>
        <source>caps</source>
        <translation>Enden</translation>
    </message>
    <message>
        <source>no caps</source>
        <translation>gerade Enden</translation>
    </message>
    <message>
        <source>round caps</source>
        <translation>runde Enden</translation>
    </message>
    <message>
        <source>square caps</source>
        <translation>überstehende Enden</translation>
    </message>
    <message>
        <source>edit points</source>
        <translation>Punkte bearbeiten</translation>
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
    <name>pixel</name>
    <message>
        <source>Open of Pixel-Image-File</source>
        <translation>Pixelbilddatei öffnen</translation>
    </message>
    <message>
        <source>Import of Pixel-Image-File</source>
        <translation>Pixelbilddatei importieren</translation>
    </message>
    <message>
        <source>Update with Pixel-Image-File</source>
        <translation>Mit Pixelbilddatei aktualisieren</translation>
    </message>
    <message>
        <source>The picture is larger than a layout can be.</source>
        <translation>Das Bild ist größer, als ein Layout sein kann.</translation>
    </message>
    <message>
        <source>Save of Pixel-File</source>
        <translation>Pixeldatei speichern</translation>
    </message>
    <message>
        <source>Only visible layers in the current cell are saved!</source>
        <translation>Nur sichtbare Ebenen der aktuellen Zelle werden gespeichert!</translation>
    </message>
    <message>
        <source>The current cell is empty.</source>
        <translation>Die aktuelle Zelle ist leer.</translation>
    </message>
    <message>
        <source>The picture would have %1 x %2 pixels. Set a lower resolution.</source>
        <translation>Das Bild hätte %1 x %2 Pixel. Stellen Sie eine geringere Auflösung ein.</translation>
    </message>
    <message>
        <source>The picture has %1 x %2 pixels only. Setup &gt; Fileformat &gt; pixel can enlarge it.</source>
        <translation>Das Bild hat nur %1 x %2 Pixel. Einstellungen &gt; Dateiformate &gt; Pixel kann es vergrößern.</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>Die Datei ist unvollständig.</translation>
    </message>
    <message>
        <source>Pictures: %1 (%2 x %3 pixels). A lower resolution in the setup makes them smaller</source>
        <translation>Bilder: %1 (%2 x %3 Pixel). Eine niedrigere Auflösung in den Einstellungen macht sie kleiner</translation>
    </message>
    <message>
        <source>No shapes: all of the picture has the background colour of the canvas, as transparent parts often do. Try a white ground and &quot;shapes for black&quot;.</source>
        <translation>Keine Formen: das ganze Bild hat die Hintergrundfarbe der Zeichenfläche, wie oft auch durchsichtige Teile. Versuchen Sie einen weißen Grund und &quot;Formen für Schwarz&quot;.</translation>
    </message>
    <message>
        <source>No shapes: all of the picture is too bright for &quot;shapes for black&quot;.</source>
        <translation>Keine Formen: das ganze Bild ist zu hell für &quot;Formen für Schwarz&quot;.</translation>
    </message>
    <message>
        <source>No shapes: all of the picture is too dark for &quot;shapes for white&quot;.</source>
        <translation>Keine Formen: das ganze Bild ist zu dunkel für &quot;Formen für Weiß&quot;.</translation>
    </message>
</context>
<context>
    <name>placeCellDialog</name>
    <message>
        <source>Place Cell</source>
        <translation>Zelle platzieren</translation>
    </message>
    <message>
        <source>Repeat</source>
        <translation>Wiederholen</translation>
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
    <name>placementFields</name>
    <message>
        <source>Magnification</source>
        <translation>Vergrößerung</translation>
    </message>
    <message>
        <source>Angle</source>
        <translation>Winkel</translation>
    </message>
    <message>
        <source>mirror X</source>
        <translation>X spiegeln</translation>
    </message>
</context>
<context>
    <name>pointEntryDialog</name>
    <message>
        <source>Point Entry</source>
        <translation>Punkteingabe</translation>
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
    <name>polygonpropertiesdialog</name>
    <message>
        <source>Polygon Properties</source>
        <translation>Polygon-Eigenschaften</translation>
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
        <source>edit points</source>
        <translation>Punkte bearbeiten</translation>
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
    <name>poswidget</name>
    <message>
        <source>This bar indicates the position of the mouse.</source>
        <translation>Hier steht die Position der Maus.</translation>
    </message>
</context>
<context>
    <name>propertyEdit</name>
    <message>
        <source>property</source>
        <translation>Eigenschaft</translation>
    </message>
    <message>
        <source>value</source>
        <translation>Wert</translation>
    </message>
</context>
<context>
    <name>propertyEditDialog</name>
    <message>
        <source>Attributes</source>
        <translation>Attribute</translation>
    </message>
    <message>
        <source>attributes</source>
        <translation>Attribute</translation>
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
        <source>Ok</source>
        <translation>Ok</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Abbrechen</translation>
    </message>
</context>
<context>
    <name>qucs</name>
    <message>
        <source>Open of MWX-File</source>
        <translation>MWX-Datei öffnen</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Die Datei kann nicht geöffnet werden.</translation>
    </message>
    <message>
        <source>A file outside of the schematic&apos;s folder is only named.</source>
        <translation>Eine Datei außerhalb des Schaltplanordners wird nur genannt.</translation>
    </message>
</context>
<context>
    <name>rExtraction</name>
    <message>
        <source>R Extraction</source>
        <translation>R-Extraktion</translation>
    </message>
    <message>
        <source>The picture could not be saved.</source>
        <translation>Das Bild konnte nicht gespeichert werden.</translation>
    </message>
</context>
<context>
    <name>rExtractionDialog</name>
    <message>
        <source>Maskwerk R-Extraction</source>
        <translation>Maskwerk R-Extraktion</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
</context>
<context>
    <name>razive</name>
    <message>
        <source>Cell Name</source>
        <translation>Zellname</translation>
    </message>
    <message>
        <source>Enter Cell Name</source>
        <translation>Zellnamen eingeben</translation>
    </message>
    <message>
        <source>Do you want to delete the cell %1? This can&apos;t be undone.</source>
        <translation>Möchten Sie die Zelle %1 löschen? Das lässt sich nicht rückgängig machen.</translation>
    </message>
    <message>
        <source>Its places in other cells go with it: %1</source>
        <translation>Ihre Platzierungen in anderen Zellen verschwinden mit ihr: %1</translation>
    </message>
    <message>
        <source>Texts and paths without a width stay as they were: %1</source>
        <translation>Texte und Pfade ohne Breite bleiben, wie sie waren: %1</translation>
    </message>
    <message>
        <source>There is a cell %1 already.</source>
        <translation>Eine Zelle %1 gibt es schon.</translation>
    </message>
    <message>
        <source>The ratio must be a number from 0 to 100.</source>
        <translation>Das Verhältnis muss eine Zahl von 0 bis 100 sein.</translation>
    </message>
    <message>
        <source>not possible, no other cells</source>
        <translation>nicht möglich, keine anderen Zellen</translation>
    </message>
    <message>
        <source>Compare Cell</source>
        <translation>Zelle vergleichen</translation>
    </message>
    <message>
        <source>Select Cell to be compared with the current cell. Different elements will be selected.</source>
        <translation>Wählen Sie die Zelle, die mit der aktuellen verglichen wird. Abweichende Elemente werden ausgewählt.</translation>
    </message>
    <message>
        <source>Choose layer to be separated into a new design:</source>
        <translation>Ebene wählen, die in einen neuen Entwurf kommt:</translation>
    </message>
    <message>
        <source>A file is still being written, abort it?</source>
        <translation>Eine Datei wird noch geschrieben, abbrechen?</translation>
    </message>
    <message>
        <source>A macro is still running, abort it?</source>
        <translation>Ein Makro läuft noch, abbrechen?</translation>
    </message>
    <message>
        <source>Error: Operation in progress. Please wait!</source>
        <translation>Fehler: Es läuft noch ein Vorgang. Bitte warten!</translation>
    </message>
    <message>
        <source>Command Line Tools</source>
        <translation>Befehlszeile</translation>
    </message>
    <message>
        <source>This statement can&apos;t be undone.</source>
        <translation>Diese Anweisung lässt sich nicht rückgängig machen.</translation>
    </message>
    <message>
        <source>Please use the boolean tool to merge many shapes.
It has a much better performance!

Do you really want to merge the selected shapes?</source>
        <translation>Viele Formen vereinigen Sie besser mit den booleschen Werkzeugen.
Sie sind viel schneller!

Möchten Sie die ausgewählten Formen wirklich so vereinigen?</translation>
    </message>
    <message>
        <source>Do you want to delete all path elements with a width of zero or less
in all cells of the design?</source>
        <translation>Möchten Sie in allen Zellen des Entwurfs die Pfade löschen,
deren Breite null oder kleiner ist?</translation>
    </message>
    <message>
        <source>Do you want to delete all text elements in all cells of the design?</source>
        <translation>Möchten Sie die Texte in allen Zellen des Entwurfs löschen?</translation>
    </message>
    <message>
        <source>Do you want to delete all cells not needed in the current cell?</source>
        <translation>Möchten Sie alle Zellen löschen, die die aktuelle Zelle nicht braucht?</translation>
    </message>
    <message>
        <source>Do you want to extract the current cell? All other cells will be deleted!</source>
        <translation>Möchten Sie die aktuelle Zelle herauslösen? Alle anderen Zellen werden gelöscht!</translation>
    </message>
    <message>
        <source>Loaded %1</source>
        <translation>%1 geladen</translation>
    </message>
    <message>
        <source>Loading aborted.</source>
        <translation>Laden abgebrochen.</translation>
    </message>
    <message>
        <source>please open from Wirewerk, the schematic window</source>
        <translation>bitte aus Wirewerk öffnen, dem Schaltplanfenster</translation>
    </message>
    <message>
        <source>There is no file %1.</source>
        <translation>Es gibt keine Datei %1.</translation>
    </message>
    <message>
        <source>Import aborted.</source>
        <translation>Importieren abgebrochen.</translation>
    </message>
    <message>
        <source>Imported %1</source>
        <translation>%1 importiert</translation>
    </message>
    <message>
        <source>Update aborted.</source>
        <translation>Aktualisieren abgebrochen.</translation>
    </message>
    <message>
        <source>Updated %1</source>
        <translation>%1 aktualisiert</translation>
    </message>
    <message>
        <source>Saving aborted.</source>
        <translation>Speichern abgebrochen.</translation>
    </message>
    <message>
        <source>File %1 saved.</source>
        <translation>Datei %1 gespeichert.</translation>
    </message>
    <message>
        <source>File %1 could not be saved.</source>
        <translation>Datei %1 konnte nicht gespeichert werden.</translation>
    </message>
    <message>
        <source>Save writes only %1.</source>
        <translation>Speichern schreibt nur %1.</translation>
    </message>
    <message>
        <source>The bundle is older: %1</source>
        <translation>Das Bundle ist älter: %1</translation>
    </message>
    <message>
        <source>Its sheets stay as they are.</source>
        <translation>Die Blätter darin bleiben, wie sie sind.</translation>
    </message>
    <message>
        <source>The window has no file that the design can be saved to.</source>
        <translation>Das Fenster hat keine Datei, in der sich der Entwurf speichern lässt.</translation>
    </message>
    <message>
        <source>The window&apos;s file is that of another design: %1</source>
        <translation>Die Datei des Fensters gehört einem anderen Entwurf: %1</translation>
    </message>
    <message>
        <source>Open with open() instead of drawing.openFile(), or save with drawing.saveFile().</source>
        <translation>Öffnen Sie mit open() statt mit drawing.openFile(), oder speichern Sie mit drawing.saveFile().</translation>
    </message>
    <message>
        <source>Background pictures are kept in bundles only.</source>
        <translation>Hintergrundbilder werden nur in Bundles aufbewahrt.</translation>
    </message>
    <message>
        <source>No more windows possible.</source>
        <translation>Mehr Fenster sind nicht möglich.</translation>
    </message>
    <message>
        <source>asym</source>
        <translation>asym.</translation>
    </message>
    <message>
        <source>Choose layer to be selected:</source>
        <translation>Auszuwählende Ebene:</translation>
    </message>
    <message>
        <source>Choose layer to be deselected:</source>
        <translation>Abzuwählende Ebene:</translation>
    </message>
    <message>
        <source>Move selected shapes to layer:</source>
        <translation>Auswahl auf Ebene verschieben:</translation>
    </message>
    <message>
        <source>Copy selected shapes to layer:</source>
        <translation>Auswahl auf Ebene kopieren:</translation>
    </message>
    <message>
        <source>Choose layer to be extracted. All shapes on other layers will be deleted!</source>
        <translation>Ebene wählen, die bleibt. Alle Formen auf anderen Ebenen werden gelöscht!</translation>
    </message>
    <message>
        <source>Choose layer to be deleted in all cells of the design:</source>
        <translation>Ebene wählen, die in allen Zellen des Entwurfs gelöscht wird:</translation>
    </message>
    <message>
        <source>Execute Macro</source>
        <translation>Makro ausführen</translation>
    </message>
    <message>
        <source>Maskwerk Macro</source>
        <translation>Maskwerk-Makro</translation>
    </message>
    <message>
        <source>All Files</source>
        <translation>Alle Dateien</translation>
    </message>
    <message>
        <source>Edit Macro</source>
        <translation>Makro bearbeiten</translation>
    </message>
    <message>
        <source>python file</source>
        <translation>Python-Datei</translation>
    </message>
    <message>
        <source>Start Recording first!</source>
        <translation>Starten Sie erst die Aufzeichnung!</translation>
    </message>
    <message>
        <source>recorded macro</source>
        <translation>aufgezeichnetes Makro</translation>
    </message>
    <message>
        <source>Aborted.</source>
        <translation>Abgebrochen.</translation>
    </message>
    <message>
        <source>%1 already exists.
Do you want to replace it?</source>
        <translation>%1 gibt es schon.
Möchten Sie die Datei ersetzen?</translation>
    </message>
    <message>
        <source>Macro generated.</source>
        <translation>Makro erzeugt.</translation>
    </message>
    <message>
        <source>Generate Technology Macro</source>
        <translation>Technologiemakro erzeugen</translation>
    </message>
    <message>
        <source>Enter first Layer to be generated:</source>
        <translation>Erste Ebene des Makros:</translation>
    </message>
    <message>
        <source>Enter last Layer to be generated:</source>
        <translation>Letzte Ebene des Makros:</translation>
    </message>
    <message>
        <source>Generate Technology Macro: Choose Filename</source>
        <translation>Technologiemakro erzeugen: Datei wählen</translation>
    </message>
    <message>
        <source>Generate 3d Setup Macro: Choose Filename</source>
        <translation>Makro der 3D-Einstellungen: Datei wählen</translation>
    </message>
    <message>
        <source>view macro</source>
        <translation>Ansichtsmakro</translation>
    </message>
    <message>
        <source>Import Layer Settings</source>
        <translation>Ebeneneinstellungen importieren</translation>
    </message>
    <message>
        <source>Copy By</source>
        <translation>Kopieren um</translation>
    </message>
    <message>
        <source>Copy Movement</source>
        <translation>Kopieren um</translation>
    </message>
    <message>
        <source>Round</source>
        <translation>Runden</translation>
    </message>
    <message>
        <source>Round to a multiply of:</source>
        <translation>Runden auf ein Vielfaches von:</translation>
    </message>
    <message>
        <source>Snap</source>
        <translation>Einrasten</translation>
    </message>
    <message>
        <source>Snap with a radius of:</source>
        <translation>Einrasten im Umkreis von:</translation>
    </message>
    <message>
        <source>Remove small Edges</source>
        <translation>Kleine Kanten entfernen</translation>
    </message>
    <message>
        <source>Remove Edges smaller than:</source>
        <translation>Kanten entfernen, kleiner als:</translation>
    </message>
    <message>
        <source>Crop Sharp Angles</source>
        <translation>Spitze Winkel kappen</translation>
    </message>
    <message>
        <source>Insertion size:</source>
        <translation>Größe der Einfügung:</translation>
    </message>
    <message>
        <source>Printing aborted.</source>
        <translation>Drucken abgebrochen.</translation>
    </message>
    <message>
        <source>Printing...</source>
        <translation>Drucken...</translation>
    </message>
    <message>
        <source>Printing completed.</source>
        <translation>Drucken fertig.</translation>
    </message>
    <message>
        <source>Printing failed.</source>
        <translation>Drucken fehlgeschlagen.</translation>
    </message>
    <message>
        <source>Printing completed</source>
        <translation>Drucken fertig</translation>
    </message>
    <message>
        <source>Save Screen Shot</source>
        <translation>Bildschirmfoto speichern</translation>
    </message>
    <message>
        <source>3D data/screenshot save dialog</source>
        <translation>3D-Daten/Bildschirmfoto speichern</translation>
    </message>
    <message>
        <source>not possible, no independent cell</source>
        <translation>nicht möglich, keine unabhängige Zelle</translation>
    </message>
    <message>
        <source>No independent cell! Do you want to use selected elements instead?</source>
        <translation>Keine unabhängige Zelle! Möchten Sie stattdessen die ausgewählten Elemente verwenden?</translation>
    </message>
    <message>
        <source>Yes</source>
        <translation>Ja</translation>
    </message>
    <message>
        <source>No</source>
        <translation>Nein</translation>
    </message>
    <message>
        <source>Do you want to save the changes to the document?</source>
        <translation>Möchten Sie die Änderungen am Dokument speichern?</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Abbrechen</translation>
    </message>
    <message>
        <source>Nothing selected!</source>
        <translation>Nichts ausgewählt!</translation>
    </message>
    <message>
        <source>No placed cell is selected.</source>
        <translation>Es ist keine platzierte Zelle ausgewählt.</translation>
    </message>
    <message>
        <source>Unclear selection!</source>
        <translation>Unklare Auswahl!</translation>
    </message>
    <message>
        <source>no cellrefs exists</source>
        <translation>keine Zellreferenzen vorhanden</translation>
    </message>
    <message>
        <source>don&apos;t generate</source>
        <translation>nicht erzeugen</translation>
    </message>
    <message>
        <source>Shapes that can&apos;t be treated stay as they were: %1</source>
        <translation>Formen, die sich nicht bearbeiten lassen, bleiben, wie sie waren: %1</translation>
    </message>
    <message>
        <source>Some shapes stay apart, since their datatypes differ. Masks have them on different layers.</source>
        <translation>Formen bleiben getrennt, weil ihre Datentypen verschieden sind. In Masken liegen sie auf verschiedenen Ebenen.</translation>
    </message>
    <message>
        <source>Slots need a length or a distance!</source>
        <translation>Schlitze brauchen eine Länge oder einen Abstand!</translation>
    </message>
    <message>
        <source>Shapes that touched or overlapped may be apart now. Size Layer keeps them together.</source>
        <translation>Formen, die sich berührten oder überlappten, sind jetzt vielleicht getrennt. „Ebene vergrößern“ hält sie zusammen.</translation>
    </message>
    <message>
        <source>Remove overlapping shapes on layer:</source>
        <translation>Überlappende Formen entfernen auf Ebene:</translation>
    </message>
    <message>
        <source>Search Pattern</source>
        <translation>Muster suchen</translation>
    </message>
    <message>
        <source>Please selected a single rectangle
to define the pattern to be searched
in the current displayed cell!</source>
        <translation>Wählen Sie ein einzelnes Rechteck aus,
das das gesuchte Muster
in der angezeigten Zelle umgibt!</translation>
    </message>
    <message>
        <source>Cell Select</source>
        <translation>Zelle wählen</translation>
    </message>
    <message>
        <source>About Maskwerk</source>
        <translation>Über Maskwerk</translation>
    </message>
    <message>
        <source>Maskwerk edits the layouts of integrated circuits and photomasks.
Build %1</source>
        <translation>Maskwerk bearbeitet die Layouts integrierter Schaltungen und Fotomasken.
Stand %1</translation>
    </message>
    <message>
        <source>No other layout window found! Open it with &apos;file/new&apos;</source>
        <translation>Kein anderes Layoutfenster gefunden! Öffnen Sie eines mit &apos;Datei/Neu&apos;</translation>
    </message>
    <message>
        <source>The scale must be above zero.</source>
        <translation>Der Maßstab muss größer als null sein.</translation>
    </message>
    <message>
        <source>The selected elements have an area of: </source>
        <translation>Fläche der ausgewählten Elemente: </translation>
    </message>
    <message>
        <source>An operation is still running, abort it?</source>
        <translation>Ein Vorgang läuft noch, abbrechen?</translation>
    </message>
    <message>
        <source>Cells of the design replace others that are there:
%1
Do you want to replace them?</source>
        <translation>Zellen des Entwurfs ersetzen andere, die es dort schon gibt:
%1
Möchten Sie sie ersetzen?</translation>
    </message>
    <message>
        <source>This replaces %1 cells of the design, and can&apos;t be undone: %2
Do you want to replace them?</source>
        <translation>Das ersetzt %1 Zellen des Entwurfs und lässt sich nicht zurücknehmen: %2
Möchten Sie sie ersetzen?</translation>
    </message>
    <message>
        <source>This replaces %1 cell of the design, and can&apos;t be undone: %2
Do you want to replace it?</source>
        <translation>Das ersetzt %1 Zelle des Entwurfs und lässt sich nicht zurücknehmen: %2
Möchten Sie sie ersetzen?</translation>
    </message>
    <message>
        <source>Current cell saved: %1</source>
        <translation>Aktuelle Zelle gespeichert: %1</translation>
    </message>
    <message>
        <source>The file lacks something of the design:
%1
Close the design all the same?</source>
        <translation>Der Datei fehlt etwas vom Entwurf:
%1
Möchten Sie den Entwurf trotzdem schließen?</translation>
    </message>
    <message>
        <source>The design stays open: only a part of it was saved.</source>
        <translation>Der Entwurf bleibt offen: Nur ein Teil davon wurde gespeichert.</translation>
    </message>
    <message>
        <source>%1 has changed since it was opened or saved here.
Do you want to replace it?</source>
        <translation>%1 wurde geändert, seit es hier geöffnet oder gespeichert wurde.
Möchten Sie es ersetzen?</translation>
    </message>
    <message>
        <source>Saved with the error markers of rule checks: %1</source>
        <translation>Mit den Fehlermarken der Regelprüfung gespeichert: %1</translation>
    </message>
    <message>
        <source>File %1 saved</source>
        <translation>Datei %1 gespeichert</translation>
    </message>
    <message>
        <source>File %1 could not be loaded.</source>
        <translation>Datei %1 konnte nicht geladen werden.</translation>
    </message>
    <message>
        <source>The other window did not hand over its copy.</source>
        <translation>Das andere Fenster hat seine Kopie nicht übergeben.</translation>
    </message>
    <message>
        <source>%1 is no macro: its first line has to be #!/usr/bin/razive</source>
        <translation>%1 ist kein Makro: Die erste Zeile muss #!/usr/bin/razive lauten</translation>
    </message>
    <message>
        <source>Only the program itself runs Python files.</source>
        <translation>Python-Dateien führt nur das Programm selbst aus.</translation>
    </message>
    <message>
        <source>Extracted devices deleted: %1</source>
        <translation>Extrahierte Bauteile gelöscht: %1</translation>
    </message>
    <message>
        <source>No extracted devices in the cell %1.</source>
        <translation>Keine extrahierten Bauteile in der Zelle %1.</translation>
    </message>
    <message>
        <source>It has cells that nobody drew: %1</source>
        <translation>Sie enthält Zellen, die niemand gezeichnet hat: %1</translation>
    </message>
    <message>
        <source>Layer List</source>
        <translation>Ebenenliste</translation>
    </message>
    <message>
        <source>Deleted. &quot;%1&quot; brings it back.</source>
        <translation>Gelöscht. „%1“ holt es zurück.</translation>
    </message>
    <message>
        <source>Nothing deleted. Press Escape, and click what is to go.</source>
        <translation>Nichts gelöscht. Drücken Sie Escape, und klicken Sie auf das, was weg soll.</translation>
    </message>
    <message>
        <source>Set Place Mode loads a netlist into the open design.</source>
        <translation>„Platzieren“ lädt eine Netzliste in den offenen Entwurf.</translation>
    </message>
    <message>
        <source>A macro is being recorded. Do you want to discard it?</source>
        <translation>Ein Makro wird gerade aufgezeichnet. Möchten Sie es verwerfen?</translation>
    </message>
    <message>
        <source>Save As writes SVG.</source>
        <translation>„Speichern unter“ schreibt SVG.</translation>
    </message>
    <message>
        <source>Links lead to files that aren&apos;t there yet:
%1
Do you want to save the design there?</source>
        <translation>Links führen zu Dateien, die es noch nicht gibt:
%1
Möchten Sie den Entwurf dort speichern?</translation>
    </message>
    <message>
        <source>What was done before can&apos;t be undone any more.</source>
        <translation>Was vorher getan wurde, lässt sich nicht mehr rückgängig machen.</translation>
    </message>
    <message>
        <source>Its cell is %1.</source>
        <translation>Die Zelle heißt %1.</translation>
    </message>
    <message>
        <source>The error markers of rule checks are saved, too: &quot;Clear DRC&quot; in &quot;DRC Setup&quot; removes those of the current cell.</source>
        <translation>Auch die Fehlermarken der Regelprüfung werden gespeichert: &quot;DRC leeren&quot; in &quot;DRC einrichten&quot; entfernt die der aktuellen Zelle.</translation>
    </message>
    <message>
        <source>The selected shapes are circles now. Undo takes that back.</source>
        <translation>Die ausgewählten Formen sind jetzt Kreise. „Rückgängig“ nimmt das zurück.</translation>
    </message>
    <message>
        <source>The schematic window opens it.</source>
        <translation>Das Schaltplanfenster öffnet sie.</translation>
    </message>
    <message>
        <source>New designs have your own layers, not those of the bundle.</source>
        <translation>Neue Entwürfe haben Ihre eigenen Ebenen, nicht die des Bundles.</translation>
    </message>
    <message>
        <source>All masks and new designs have these layers now.</source>
        <translation>Alle Masken und neuen Entwürfe haben jetzt diese Ebenen.</translation>
    </message>
    <message>
        <source>The bundle loses the cells that the design no longer has.</source>
        <translation>Das Bundle verliert die Zellen, die der Entwurf nicht mehr hat.</translation>
    </message>
</context>
<context>
    <name>resistorMode</name>
    <message>
        <source>This conductor has too many shapes for the calculation of a resistance.</source>
        <translation>Dieser Leiter hat zu viele Formen für die Berechnung eines Widerstands.</translation>
    </message>
</context>
<context>
    <name>rotateDialog</name>
    <message>
        <source>rotate</source>
        <translation>drehen</translation>
    </message>
    <message>
        <source>Enter angle:</source>
        <translation>Winkel:</translation>
    </message>
    <message>
        <source>Center of Rotation</source>
        <translation>Drehpunkt</translation>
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
    <name>routeMode</name>
    <message>
        <source>Error: The area holds too many vias.</source>
        <translation>Fehler: Die Fläche fasst zu viele Vias.</translation>
    </message>
    <message>
        <source>No room for Route Adjust: the neighbours are closer than the layer allows.</source>
        <translation>Kein Platz für „Verdrahtung anpassen“: Die Nachbarn liegen näher, als die Ebene erlaubt.</translation>
    </message>
    <message>
        <source>%1 is no conductor.</source>
        <translation>%1 ist kein Leiter.</translation>
    </message>
</context>
<context>
    <name>schematic</name>
    <message>
        <source>Components</source>
        <translation>Komponenten</translation>
    </message>
    <message>
        <source>Schematic</source>
        <translation>Schaltplan</translation>
    </message>
    <message>
        <source>Do you want to save the changes to the document?</source>
        <translation>Möchten Sie die Änderungen am Dokument speichern?</translation>
    </message>
    <message>
        <source>Yes</source>
        <translation>Ja</translation>
    </message>
    <message>
        <source>No</source>
        <translation>Nein</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Abbrechen</translation>
    </message>
    <message>
        <source>Maskwerk: Schematic </source>
        <translation>Maskwerk: Schaltplan </translation>
    </message>
    <message>
        <source>Schematic_</source>
        <translation>Schaltplan_</translation>
    </message>
    <message>
        <source>The page could not be printed.</source>
        <translation>Die Seite konnte nicht gedruckt werden.</translation>
    </message>
    <message>
        <source>screenshot save dialog</source>
        <translation>Bildschirmfoto speichern</translation>
    </message>
    <message>
        <source>File %1 can not be written.</source>
        <translation>Datei %1 kann nicht geschrieben werden.</translation>
    </message>
    <message>
        <source>Sheet Name</source>
        <translation>Blattname</translation>
    </message>
    <message>
        <source>There is a sheet %1 already.</source>
        <translation>Ein Blatt %1 gibt es schon.</translation>
    </message>
    <message>
        <source>Enter Sheet Name</source>
        <translation>Blattnamen eingeben</translation>
    </message>
    <message>
        <source>Razive</source>
        <translation>Razive</translation>
    </message>
    <message>
        <source>Pan Tools</source>
        <translation>Ansicht verschieben</translation>
    </message>
    <message>
        <source>Sheet Select</source>
        <translation>Blatt wählen</translation>
    </message>
    <message>
        <source>Draw</source>
        <translation>Zeichnen</translation>
    </message>
    <message>
        <source>Edit</source>
        <translation>Bearbeiten</translation>
    </message>
    <message>
        <source>Navigation Tools</source>
        <translation>Ansicht</translation>
    </message>
    <message>
        <source>File Operations</source>
        <translation>Dateien</translation>
    </message>
    <message>
        <source>Sheet</source>
        <translation>Blatt</translation>
    </message>
    <message>
        <source>File</source>
        <translation>Datei</translation>
    </message>
    <message>
        <source>Zoom</source>
        <translation>Zoom</translation>
    </message>
    <message>
        <source>Help</source>
        <translation>Hilfe</translation>
    </message>
    <message>
        <source>This format can&apos;t hold all of the schematic: save it as &quot;mwx&quot;, too.</source>
        <translation>Dieses Format kann nicht den ganzen Schaltplan aufnehmen: Speichern Sie ihn auch als &quot;mwx&quot;.</translation>
    </message>
    <message>
        <source>Pins have moved: check the wires of the block.</source>
        <translation>Anschlüsse haben sich verschoben: Prüfen Sie die Leitungen des Blocks.</translation>
    </message>
    <message>
        <source>It is placed as %1</source>
        <translation>Es ist platziert als %1</translation>
    </message>
    <message>
        <source>Changed in this schematic only. The library %1 keeps its component %2.</source>
        <translation>Nur in diesem Schaltplan geändert. Die Bibliothek %1 behält ihre Komponente %2.</translation>
    </message>
    <message>
        <source>Component %1 of the library %2 can be placed.</source>
        <translation>Die Komponente %1 der Bibliothek %2 kann platziert werden.</translation>
    </message>
    <message>
        <source>Each sheet is saved by itself. Still to be saved: %1</source>
        <translation>Jedes Blatt wird für sich gespeichert. Noch zu speichern: %1</translation>
    </message>
    <message>
        <source>%1 doesn&apos;t have these sheets yet:
%2
Do you want to save them there, too?</source>
        <translation>%1 hat diese Blätter noch nicht:
%2
Sollen sie auch dort gespeichert werden?</translation>
    </message>
    <message>
        <source>The sheets of %1 are open already, with all later changes.
Do you want to open them as the file has them, too?</source>
        <translation>Die Blätter von %1 sind schon offen, mit allen späteren Änderungen.
Sollen sie auch so geöffnet werden, wie die Datei sie hat?</translation>
    </message>
    <message>
        <source>To change %1 alone, choose Close Design and open it again.</source>
        <translation>Um nur %1 zu ändern, wählen Sie „Entwurf schließen“ und öffnen Sie die Datei neu.</translation>
    </message>
    <message>
        <source>%1 has joined the sheets that were open. Save writes all of them.</source>
        <translation>%1 ist zu den offenen Blättern gekommen. „Speichern“ schreibt alle.</translation>
    </message>
    <message>
        <source>It also has the other open sheets: %1</source>
        <translation>Sie enthält auch die anderen offenen Blätter: %1</translation>
    </message>
    <message>
        <source>Do you want to delete the sheet %1? This can&apos;t be undone.</source>
        <translation>Möchten Sie das Blatt %1 löschen? Das lässt sich nicht rückgängig machen.</translation>
    </message>
</context>
<context>
    <name>schematicDisplay</name>
    <message>
        <source>Unknown file format!</source>
        <translation>Unbekanntes Dateiformat!</translation>
    </message>
    <message>
        <source>&quot;%1&quot; was left out: its schematic is busy</source>
        <translation>&quot;%1&quot; wurde weggelassen: sein Schaltplan ist beschäftigt</translation>
    </message>
    <message>
        <source>Schematic: Open File</source>
        <translation>Schaltplan: Datei öffnen</translation>
    </message>
    <message>
        <source>Schematic: Save File</source>
        <translation>Schaltplan: Datei speichern</translation>
    </message>
    <message>
        <source>Save of Netlist-File</source>
        <translation>Netzlistendatei speichern</translation>
    </message>
    <message>
        <source>Format:</source>
        <translation>Format:</translation>
    </message>
    <message>
        <source>The netlist lacks devices whose component is in no open library.</source>
        <translation>In der Netzliste fehlen Bauteile, deren Komponente in keiner offenen Bibliothek steht.</translation>
    </message>
    <message>
        <source>Unknown netlist format.</source>
        <translation>Unbekanntes Netzlistenformat.</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Die Datei kann nicht geöffnet werden.</translation>
    </message>
    <message>
        <source>Set Name</source>
        <translation>Namen setzen</translation>
    </message>
    <message>
        <source>Edit</source>
        <translation>Bearbeiten</translation>
    </message>
    <message>
        <source>Move Label</source>
        <translation>Beschriftung verschieben</translation>
    </message>
    <message>
        <source>Move</source>
        <translation>Verschieben</translation>
    </message>
    <message>
        <source>Copy</source>
        <translation>Kopieren</translation>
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
        <source>Cut</source>
        <translation>Schneiden</translation>
    </message>
    <message>
        <source>Set Color</source>
        <translation>Farbe setzen</translation>
    </message>
    <message>
        <source>Remove Global</source>
        <translation>Nicht mehr global</translation>
    </message>
    <message>
        <source>Set Global</source>
        <translation>Global machen</translation>
    </message>
    <message>
        <source>Delete</source>
        <translation>Löschen</translation>
    </message>
    <message>
        <source>Copy to Clipboard</source>
        <translation>In die Zwischenablage kopieren</translation>
    </message>
    <message>
        <source>Edit Parameter</source>
        <translation>Parameter bearbeiten</translation>
    </message>
    <message>
        <source>Show Schematic</source>
        <translation>Schaltplan zeigen</translation>
    </message>
    <message>
        <source>Paste from Clipboard</source>
        <translation>Aus der Zwischenablage einfügen</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Abbrechen</translation>
    </message>
    <message>
        <source>Change Component to </source>
        <translation>Komponente ändern in </translation>
    </message>
    <message>
        <source>&quot;%1&quot; was left out: it would contain itself</source>
        <translation>&quot;%1&quot; wurde weggelassen: es würde sich selbst enthalten</translation>
    </message>
    <message>
        <source>The ports of a block have changed: &quot;Use as Component&quot; there.</source>
        <translation>Die Anschlüsse eines Blocks haben sich geändert: dort „Als Komponente verwenden“.</translation>
    </message>
    <message>
        <source>The ports of a block have changed: set a new symbol for its component.</source>
        <translation>Die Anschlüsse eines Blocks haben sich geändert: ein neues Symbol für seine Komponente setzen.</translation>
    </message>
    <message>
        <source>The netlist text of a component names pins that its symbol lacks.</source>
        <translation>Der Netzlistentext einer Komponente nennt Anschlüsse, die ihrem Symbol fehlen.</translation>
    </message>
    <message>
        <source>A block lies in itself: its netlist has no end.</source>
        <translation>Ein Block liegt in sich selbst: seine Netzliste hat kein Ende.</translation>
    </message>
    <message>
        <source>Another device has the name &quot;%1&quot;</source>
        <translation>Ein anderes Bauteil heißt schon „%1“</translation>
    </message>
    <message>
        <source>Different components define a sub-circuit of the same name: simulators take one of them.</source>
        <translation>Verschiedene Komponenten definieren einen Teilschaltkreis mit demselben Namen: Simulatoren nehmen einen davon.</translation>
    </message>
    <message>
        <source>Add Port</source>
        <translation>Port hinzufügen</translation>
    </message>
    <message>
        <source>Enter Name:</source>
        <translation>Name eingeben:</translation>
    </message>
    <message>
        <source>Add Busport</source>
        <translation>Busport hinzufügen</translation>
    </message>
    <message>
        <source>A wire passes a pin that it isn&apos;t connected with.</source>
        <translation>Eine Leitung läuft über einen Anschluss, ohne mit ihm verbunden zu sein.</translation>
    </message>
    <message>
        <source>A wire has a name that no port of its bus has. Commas separate names: a0,a1,a2.</source>
        <translation>Eine Leitung hat einen Namen, den kein Port ihres Busses hat. Kommas trennen Namen: a0,a1,a2.</translation>
    </message>
    <message>
        <source>Both pins of %1 are connected with each other.</source>
        <translation>Beide Anschlüsse von %1 sind miteinander verbunden.</translation>
    </message>
    <message>
        <source>Enter Nodes to be connected, separated by &apos;,&apos;:</source>
        <translation>Zu verbindende Knoten eingeben, durch &apos;,&apos; getrennt:</translation>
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
        <source>Simulators read only the beginning of a value such as 4k7 or 4,7k: write 4.7k.</source>
        <translation>Simulatoren lesen von einem Wert wie 4k7 oder 4,7k nur den Anfang: 4.7k schreiben.</translation>
    </message>
    <message>
        <source>A value names a parameter that only a placed block has.</source>
        <translation>Ein Wert nennt einen Parameter, den nur ein platzierter Block hat.</translation>
    </message>
    <message>
        <source>Different models have the same name: simulators take one of them.</source>
        <translation>Verschiedene Modelle haben denselben Namen: Simulatoren nehmen eines davon.</translation>
    </message>
    <message>
        <source>A value is empty.</source>
        <translation>Ein Wert ist leer.</translation>
    </message>
    <message>
        <source>The schematic uses an open library. Another one of the same name lies beside it: to use that, open it with &quot;Add Library&quot;.</source>
        <translation>Der Schaltplan benutzt eine offene Bibliothek. Neben ihm liegt eine andere mit demselben Namen: Um sie zu benutzen, öffnen Sie sie mit &quot;Bibliothek hinzufügen&quot;.</translation>
    </message>
    <message>
        <source>%1 instead of %2</source>
        <translation>%1 statt %2</translation>
    </message>
    <message>
        <source>The net keeps the name of its port: set that one</source>
        <translation>Das Netz behält den Namen seines Anschlusses: Ändern Sie diesen</translation>
    </message>
    <message>
        <source>The ground inside a block is one of its ports, and nothing is connected to that.</source>
        <translation>Die Masse in einem Block ist einer seiner Anschlüsse, und an dem ist nichts angeschlossen.</translation>
    </message>
    <message>
        <source>Several libraries have the name that the schematic gives. The open one counts, and of several the first: remove it to use another one.</source>
        <translation>Mehrere Bibliotheken haben den Namen, den der Schaltplan nennt. Die offene gilt, von mehreren die erste: Entfernen Sie sie, um eine andere zu benutzen.</translation>
    </message>
    <message>
        <source>The netlist lacks a value of a device: this format has no place for it.</source>
        <translation>In der Netzliste fehlt ein Wert eines Bauteils: Dieses Format hat keinen Platz dafür.</translation>
    </message>
    <message>
        <source>All %1 labels of the net have the new name. Label Node changes only one.</source>
        <translation>Alle %1 Namen des Netzes sind geändert. „Knoten beschriften“ ändert nur einen.</translation>
    </message>
    <message>
        <source>Click a wire or a pin.</source>
        <translation>Klicken Sie auf eine Leitung oder einen Anschluss.</translation>
    </message>
    <message>
        <source>Not in the netlist: %1</source>
        <translation>Nicht in der Netzliste: %1</translation>
    </message>
    <message>
        <source>%1 is called %2 here now. Undo brings the name back.</source>
        <translation>%1 heißt hier jetzt %2. Rückgängig bringt den Namen zurück.</translation>
    </message>
</context>
<context>
    <name>schematicPage</name>
    <message>
        <source>def. pin</source>
        <translation>Anschlussfarbe</translation>
    </message>
    <message>
        <source>def. dev</source>
        <translation>Bauteilfarbe</translation>
    </message>
    <message>
        <source>def. text</source>
        <translation>Textfarbe</translation>
    </message>
    <message>
        <source>def. inst.</source>
        <translation>Instanzfarbe</translation>
    </message>
    <message>
        <source>wire color</source>
        <translation>Leitungsfarbe</translation>
    </message>
    <message>
        <source>bus color</source>
        <translation>Busfarbe</translation>
    </message>
    <message>
        <source>For imported symbols only</source>
        <translation>Nur für importierte Symbole</translation>
    </message>
</context>
<context>
    <name>scriptChange</name>
    <message>
        <source>What this script has done can&apos;t be undone.</source>
        <translation>Was dieses Skript getan hat, lässt sich nicht rückgängig machen.</translation>
    </message>
</context>
<context>
    <name>selectCell</name>
    <message>
        <source>and more ...</source>
        <translation>und mehr ...</translation>
    </message>
</context>
<context>
    <name>selectCellDialog</name>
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
    <name>selectElement</name>
    <message>
        <source>and more ...</source>
        <translation>und mehr ...</translation>
    </message>
    <message>
        <source>list selected elements only</source>
        <translation>nur ausgewählte Elemente auflisten</translation>
    </message>
</context>
<context>
    <name>selectElementDialog</name>
    <message>
        <source>Select Element</source>
        <translation>Element wählen</translation>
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
    <name>selectGridDialog</name>
    <message>
        <source>Select Grid</source>
        <translation>Raster wählen</translation>
    </message>
    <message>
        <source>In this dialog the Grid and the Offset of the Grid can be adjusted.</source>
        <translation>Hier werden Raster und Versatz des Rasters eingestellt.</translation>
    </message>
    <message>
        <source>grid automatic</source>
        <translation>Raster automatisch</translation>
    </message>
    <message>
        <source>grid</source>
        <translation>Raster</translation>
    </message>
    <message>
        <source>offset</source>
        <translation>Versatz</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Abbrechen</translation>
    </message>
    <message>
        <source>minimum grid</source>
        <translation>kleinstes Raster</translation>
    </message>
</context>
<context>
    <name>selectLabeledShapesDialog</name>
    <message>
        <source>Select Labeled Shapes</source>
        <translation>Beschriftete Formen auswählen</translation>
    </message>
    <message>
        <source>text layer</source>
        <translation>Textebene</translation>
    </message>
    <message>
        <source>label</source>
        <translation>Beschriftung</translation>
    </message>
    <message>
        <source>(leave empty for all labels)</source>
        <translation>(leer für alle Beschriftungen)</translation>
    </message>
    <message>
        <source>shape layer</source>
        <translation>Formebene</translation>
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
    <name>selectLayerDialog</name>
    <message>
        <source>choose layer</source>
        <translation>Ebene wählen</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>Ebene</translation>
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
    <name>selectStatistic</name>
    <message>
        <source>path</source>
        <translation>Pfad</translation>
    </message>
    <message>
        <source>box</source>
        <translation>Rechteck</translation>
    </message>
    <message>
        <source>polygon</source>
        <translation>Polygon</translation>
    </message>
    <message>
        <source>text</source>
        <translation>Text</translation>
    </message>
    <message>
        <source>vertex</source>
        <translation>Eckpunkt</translation>
    </message>
    <message>
        <source>none</source>
        <translation>keine</translation>
    </message>
    <message>
        <source>Shapes</source>
        <translation>Formen</translation>
    </message>
    <message>
        <source>References</source>
        <translation>Referenzen</translation>
    </message>
    <message>
        <source>Layer</source>
        <translation>Ebene</translation>
    </message>
    <message>
        <source>Select Statistic</source>
        <translation>Statistik der Auswahl</translation>
    </message>
</context>
<context>
    <name>selectViewDialog</name>
    <message>
        <source>OpenAccess View</source>
        <translation>OpenAccess-Ansicht</translation>
    </message>
    <message>
        <source>Library</source>
        <translation>Bibliothek</translation>
    </message>
    <message>
        <source>Cell</source>
        <translation>Zelle</translation>
    </message>
    <message>
        <source>View</source>
        <translation>Ansicht</translation>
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
    <name>selectwidget</name>
    <message>
        <source>This bar indicates all selected element in the actual cell.</source>
        <translation>Hier stehen die ausgewählten Elemente der aktuellen Zelle.</translation>
    </message>
</context>
<context>
    <name>setUserunitDialog</name>
    <message>
        <source>Set User Units</source>
        <translation>Benutzereinheit setzen</translation>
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
    <name>setup</name>
    <message>
        <source>layer</source>
        <translation>Ebene</translation>
    </message>
</context>
<context>
    <name>setupWindow</name>
    <message>
        <source>Select Font</source>
        <translation>Schrift wählen</translation>
    </message>
    <message>
        <source>Supported Formats</source>
        <translation>Unterstützte Formate</translation>
    </message>
    <message>
        <source>All Files</source>
        <translation>Alle Dateien</translation>
    </message>
    <message>
        <source>choose oa plugin</source>
        <translation>OpenAccess-Plug-in wählen</translation>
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
        <source>Choose Macro Directory</source>
        <translation>Makroordner wählen</translation>
    </message>
    <message>
        <source>Choose Autostart Macro</source>
        <translation>Makro beim Start wählen</translation>
    </message>
    <message>
        <source>automatic</source>
        <translation>automatisch</translation>
    </message>
    <message>
        <source>always as blocks</source>
        <translation>immer als Block</translation>
    </message>
    <message>
        <source>always as list</source>
        <translation>immer als Liste</translation>
    </message>
    <message>
        <source>Shapes</source>
        <translation>Formen</translation>
    </message>
    <message>
        <source>Fileformat</source>
        <translation>Dateiformate</translation>
    </message>
    <message>
        <source>Design</source>
        <translation>Entwurf</translation>
    </message>
    <message>
        <source>Display</source>
        <translation>Anzeige</translation>
    </message>
    <message>
        <source>User Interface</source>
        <translation>Oberfläche</translation>
    </message>
    <message>
        <source>Macro</source>
        <translation>Makro</translation>
    </message>
    <message>
        <source>Netlist</source>
        <translation>Netzliste</translation>
    </message>
    <message>
        <source>Schematic</source>
        <translation>Schaltplan</translation>
    </message>
    <message>
        <source>Misc</source>
        <translation>Verschiedenes</translation>
    </message>
    <message>
        <source>Database units of %1 m are too coarse for this design: %2 shapes vanish, and %3 others change. Undo can&apos;t bring them back. Change the unit all the same?</source>
        <translation>Datenbankeinheiten von %1 m sind für diesen Entwurf zu grob: %2 Formen verschwinden, und %3 andere ändern sich. Rückgängig bringt sie nicht zurück. Die Einheit trotzdem ändern?</translation>
    </message>
    <message>
        <source>In database units</source>
        <translation>In Datenbankeinheiten</translation>
    </message>
    <message>
        <source>Maskwerk</source>
        <translation>Maskwerk</translation>
    </message>
</context>
<context>
    <name>setupWindowDialog</name>
    <message>
        <source>setup</source>
        <translation>Einstellungen</translation>
    </message>
    <message>
        <source>Help</source>
        <translation>Hilfe</translation>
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
    <name>sfiledialog</name>
    <message>
        <source>All Files</source>
        <translation>Alle Dateien</translation>
    </message>
    <message>
        <source>supported Formats</source>
        <translation>unterstützte Formate</translation>
    </message>
    <message>
        <source>Open</source>
        <translation>Öffnen</translation>
    </message>
    <message>
        <source>Save</source>
        <translation>Speichern</translation>
    </message>
    <message>
        <source>Import to Library</source>
        <translation>In Bibliothek importieren</translation>
    </message>
</context>
<context>
    <name>shapesPage</name>
    <message>
        <source>general</source>
        <translation>allgemein</translation>
    </message>
    <message>
        <source>shape constraint</source>
        <translation>Formbeschränkung</translation>
    </message>
    <message>
        <source>all angle</source>
        <translation>alle Winkel</translation>
    </message>
    <message>
        <source>fine angle (5°)</source>
        <translation>feine Winkel (5°)</translation>
    </message>
    <message>
        <source>polygon checks</source>
        <translation>Polygonprüfungen</translation>
    </message>
    <message>
        <source>remove not needed points</source>
        <translation>unnötige Punkte entfernen</translation>
    </message>
    <message>
        <source>fix self-intersecting polygons</source>
        <translation>sich selbst schneidende Polygone reparieren</translation>
    </message>
    <message>
        <source>If unsure, say yes.</source>
        <translation>Im Zweifel: ja.</translation>
    </message>
    <message>
        <source>defaults</source>
        <translation>Vorgaben</translation>
    </message>
    <message>
        <source>path</source>
        <translation>Pfad</translation>
    </message>
    <message>
        <source>width</source>
        <translation>Breite</translation>
    </message>
    <message>
        <source>caps</source>
        <translation>Enden</translation>
    </message>
    <message>
        <source>no caps</source>
        <translation>gerade Enden</translation>
    </message>
    <message>
        <source>round caps</source>
        <translation>runde Enden</translation>
    </message>
    <message>
        <source>square caps</source>
        <translation>überstehende Enden</translation>
    </message>
    <message>
        <source>text</source>
        <translation>Text</translation>
    </message>
    <message>
        <source>negative for scale independent</source>
        <translation>negativ: unabhängig vom Maßstab</translation>
    </message>
    <message>
        <source>presentation</source>
        <translation>Ausrichtung</translation>
    </message>
    <message>
        <source>left</source>
        <translation>links</translation>
    </message>
    <message>
        <source>mid</source>
        <translation>Mitte</translation>
    </message>
    <message>
        <source>right</source>
        <translation>rechts</translation>
    </message>
    <message>
        <source>top</source>
        <translation>oben</translation>
    </message>
    <message>
        <source>center</source>
        <translation>Mitte</translation>
    </message>
    <message>
        <source>bottom</source>
        <translation>unten</translation>
    </message>
    <message>
        <source>angle resolution</source>
        <translation>Winkelauflösung</translation>
    </message>
    <message>
        <source>angle/point</source>
        <translation>Winkel/Punkt</translation>
    </message>
    <message>
        <source>bezier iteration</source>
        <translation>Bezier-Schritte</translation>
    </message>
    <message>
        <source>Degrees from one point of a circle to the next</source>
        <translation>Grad von einem Punkt eines Kreises zum nächsten</translation>
    </message>
    <message>
        <source>Also corners that lie less than 2 database units beside an edge: a file with fine curves differs a little when it has been opened and saved.</source>
        <translation>Auch Ecken, die weniger als 2 Datenbankeinheiten neben einer Kante liegen: Eine Datei mit feinen Kurven ändert sich ein wenig, wenn sie geöffnet und gespeichert wird.</translation>
    </message>
</context>
<context>
    <name>sheet</name>
    <message>
        <source>Pins have lost their connections: check the wires.</source>
        <translation>Anschlüsse haben ihre Verbindungen verloren: Prüfen Sie die Leitungen.</translation>
    </message>
</context>
<context>
    <name>shortKeyButton</name>
    <message>
        <source>none</source>
        <translation>keine</translation>
    </message>
</context>
<context>
    <name>sizeLayerDialog</name>
    <message>
        <source>Size Layer</source>
        <translation>Ebene vergrößern</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>Ebene</translation>
    </message>
    <message>
        <source>size adjust</source>
        <translation>Größe anpassen</translation>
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
    <name>sizeadjustDialog</name>
    <message>
        <source>Sizeadjust</source>
        <translation>Größe anpassen</translation>
    </message>
    <message>
        <source>value</source>
        <translation>Wert</translation>
    </message>
    <message>
        <source>asymmetric sizing</source>
        <translation>asymmetrische Größe</translation>
    </message>
    <message>
        <source>value X</source>
        <translation>Wert X</translation>
    </message>
    <message>
        <source>value Y</source>
        <translation>Wert Y</translation>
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
    <name>slotSelectDialog</name>
    <message>
        <source>Insert Slots</source>
        <translation>Schlitze einfügen</translation>
    </message>
    <message>
        <source>width and minimum distance</source>
        <translation>Breite und Mindestabstand</translation>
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
    <name>source</name>
    <message>
        <source>Non orthogonal transformations are not possible</source>
        <translation>Nicht rechtwinklige Transformationen sind nicht möglich</translation>
    </message>
    <message>
        <source>invalid code %1</source>
        <translation>ungültiger Code %1</translation>
    </message>
    <message>
        <source>invalid code</source>
        <translation>ungültiger Code</translation>
    </message>
    <message>
        <source>File empty.</source>
        <translation>Die Datei ist leer.</translation>
    </message>
    <message>
        <source>File corrupt.</source>
        <translation>Die Datei ist beschädigt.</translation>
    </message>
    <message>
        <source>Open of SOURCE-File</source>
        <translation>SOURCE-Datei öffnen</translation>
    </message>
    <message>
        <source>Import of SOURCE-File</source>
        <translation>SOURCE-Datei importieren</translation>
    </message>
    <message>
        <source>Update with SOURCE-File</source>
        <translation>Mit SOURCE-Datei aktualisieren</translation>
    </message>
    <message>
        <source>Too many cells with the same name.</source>
        <translation>Zu viele Zellen mit gleichem Namen.</translation>
    </message>
    <message>
        <source>SOURCE is setup with a different database unit, database units fitted.</source>
        <translation>Für SOURCE ist eine andere Datenbankeinheit eingestellt, Datenbankeinheiten angepasst.</translation>
    </message>
    <message>
        <source>Save of SOURCE-File</source>
        <translation>SOURCE-Datei speichern</translation>
    </message>
    <message>
        <source>The design is too large for the database unit of SOURCE.</source>
        <translation>Der Entwurf ist zu groß für die Datenbankeinheit von SOURCE.</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>Die Datei ist unvollständig.</translation>
    </message>
    <message>
        <source>Text is too long, its end is not saved.</source>
        <translation>Der Text ist zu lang, sein Ende wird nicht gespeichert.</translation>
    </message>
    <message>
        <source>Text has characters that the file lacks.</source>
        <translation>Der Text hat Zeichen, die es in der Datei nicht gibt.</translation>
    </message>
    <message>
        <source>Text is too large for the file, it is saved smaller.</source>
        <translation>Der Text ist zu groß für die Datei und wird kleiner gespeichert.</translation>
    </message>
    <message>
        <source>Polygon cannot be saved.</source>
        <translation>Das Polygon kann nicht gespeichert werden.</translation>
    </message>
    <message>
        <source>Path cannot be saved.</source>
        <translation>Der Pfad kann nicht gespeichert werden.</translation>
    </message>
    <message>
        <source>cellref magnification is ignored</source>
        <translation>Die Vergrößerung der Zellreferenz wird übergangen</translation>
    </message>
    <message>
        <source>The array is too large for its spacings, which are changed.</source>
        <translation>Das Zellenfeld ist zu groß für seine Abstände, sie werden geändert.</translation>
    </message>
    <message>
        <source>Out of Range (write signed word)</source>
        <translation>Außerhalb des Bereichs (Wort mit Vorzeichen)</translation>
    </message>
</context>
<context>
    <name>statistic</name>
    <message>
        <source>filename</source>
        <translation>Dateiname</translation>
    </message>
    <message>
        <source>Design Statistic</source>
        <translation>Statistik des Entwurfs</translation>
    </message>
    <message>
        <source>cells</source>
        <translation>Zellen</translation>
    </message>
    <message>
        <source>top cells</source>
        <translation>oberste Zellen</translation>
    </message>
    <message>
        <source>cellref arrays</source>
        <translation>Zellfelder</translation>
    </message>
    <message>
        <source>cellrefs</source>
        <translation>Zellreferenzen</translation>
    </message>
    <message>
        <source>path</source>
        <translation>Pfad</translation>
    </message>
    <message>
        <source>box</source>
        <translation>Rechteck</translation>
    </message>
    <message>
        <source>polygon</source>
        <translation>Polygon</translation>
    </message>
    <message>
        <source>text</source>
        <translation>Text</translation>
    </message>
    <message>
        <source>vertex</source>
        <translation>Eckpunkt</translation>
    </message>
    <message>
        <source>current cells</source>
        <translation>aktuelle Zelle</translation>
    </message>
    <message>
        <source>cell name</source>
        <translation>Zellname</translation>
    </message>
    <message>
        <source>size</source>
        <translation>Größe</translation>
    </message>
    <message>
        <source>minimum</source>
        <translation>Minimum</translation>
    </message>
    <message>
        <source>maximum</source>
        <translation>Maximum</translation>
    </message>
</context>
<context>
    <name>stretchedReferences</name>
    <message>
        <source>A block that isn&apos;t in the file can&apos;t be stretched.</source>
        <translation>Ein Block, der nicht in der Datei ist, kann nicht gestreckt werden.</translation>
    </message>
</context>
<context>
    <name>svg</name>
    <message>
        <source>This is not an SVG file/Unknown main entry</source>
        <translation>Dies ist keine SVG-Datei/Unbekannter Haupteintrag</translation>
    </message>
    <message>
        <source>Lengths are out of range.</source>
        <translation>Längen sind außerhalb des Bereichs.</translation>
    </message>
    <message>
        <source>(line %1)</source>
        <translation>(Zeile %1)</translation>
    </message>
    <message>
        <source>unknown/unsupported element</source>
        <translation>unbekanntes/nicht unterstütztes Element</translation>
    </message>
    <message>
        <source>unknown/unsupported transformation</source>
        <translation>unbekannte/nicht unterstützte Transformation</translation>
    </message>
    <message>
        <source>Groups are nested too deeply.</source>
        <translation>Die Gruppen sind zu tief verschachtelt.</translation>
    </message>
    <message>
        <source>unknown/unsupported subelement</source>
        <translation>unbekanntes/nicht unterstütztes Unterelement</translation>
    </message>
    <message>
        <source>referenced cell not found</source>
        <translation>referenzierte Zelle nicht gefunden</translation>
    </message>
    <message>
        <source>Open of SVG-File</source>
        <translation>SVG-Datei öffnen</translation>
    </message>
    <message>
        <source>Import of SVG-File</source>
        <translation>SVG-Datei importieren</translation>
    </message>
    <message>
        <source>Update with SVG-File</source>
        <translation>Mit SVG-Datei aktualisieren</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Die Datei kann nicht geöffnet werden.</translation>
    </message>
    <message>
        <source>Lengths with other units than px are not supported.</source>
        <translation>Längen mit anderen Einheiten als px werden nicht unterstützt.</translation>
    </message>
    <message>
        <source>Hierarchical design can not be display by some svg viewers.</source>
        <translation>Manche SVG-Betrachter können hierarchische Entwürfe nicht anzeigen.</translation>
    </message>
    <message>
        <source>Array is too large for the file, data lost!</source>
        <translation>Das Zellenfeld ist zu groß für die Datei, Daten verloren!</translation>
    </message>
    <message>
        <source>Cellrefarrays saved as cellrefs</source>
        <translation>Zellenfelder als Zellreferenzen gespeichert</translation>
    </message>
    <message>
        <source>circular cell reference, saving not possible</source>
        <translation>Zellen referenzieren sich im Kreis, Speichern nicht möglich</translation>
    </message>
    <message>
        <source>Save of SVG-File</source>
        <translation>SVG-Datei speichern</translation>
    </message>
    <message>
        <source>Skewed cells keep their shape.</source>
        <translation>Gescherte Zellen behalten ihre Form.</translation>
    </message>
    <message>
        <source>Stretched texts keep their shape.</source>
        <translation>Gestreckte Texte behalten ihre Form.</translation>
    </message>
    <message>
        <source>The picture shows the top cell only, others are in the file unseen.</source>
        <translation>Das Bild zeigt nur die oberste Zelle, andere stehen unsichtbar in der Datei.</translation>
    </message>
    <message>
        <source>Colours and widths of style sheets are missing</source>
        <translation>Farben und Breiten aus Formatvorlagen fehlen</translation>
    </message>
</context>
<context>
    <name>svgSchematic</name>
    <message>
        <source>Save of SVG-File</source>
        <translation>SVG-Datei speichern</translation>
    </message>
</context>
<context>
    <name>symbolWidget</name>
    <message>
        <source>Label ...</source>
        <translation>Beschriftung ...</translation>
    </message>
</context>
<context>
    <name>technologyLayersDialog</name>
    <message>
        <source>Extracted from the LayerManager</source>
        <translation>Aus der Ebenenverwaltung</translation>
    </message>
</context>
<context>
    <name>technologySizes</name>
    <message>
        <source>Routing keeps this distance between tracks.</source>
        <translation>Das Verdrahten hält diesen Abstand zwischen Leiterbahnen.</translation>
    </message>
    <message>
        <source>Routing draws tracks of this width.</source>
        <translation>Das Verdrahten zeichnet Leiterbahnen dieser Breite.</translation>
    </message>
    <message>
        <source>Routing draws vias of this width.</source>
        <translation>Das Verdrahten zeichnet Vias dieser Breite.</translation>
    </message>
    <message>
        <source>Routing keeps this distance between vias.</source>
        <translation>Das Verdrahten hält diesen Abstand zwischen Vias.</translation>
    </message>
    <message>
        <source>So far the conductor above reaches beyond a via.</source>
        <translation>So weit reicht der Leiter darüber über ein Via hinaus.</translation>
    </message>
    <message>
        <source>So far the conductor below reaches beyond a via.</source>
        <translation>So weit reicht der Leiter darunter über ein Via hinaus.</translation>
    </message>
</context>
<context>
    <name>textDisplay</name>
    <message>
        <source>Open of Text-File</source>
        <translation>Textdatei öffnen</translation>
    </message>
    <message>
        <source>The file isn&apos;t a text.</source>
        <translation>Die Datei ist kein Text.</translation>
    </message>
    <message>
        <source>Save of Text-File</source>
        <translation>Textdatei speichern</translation>
    </message>
    <message>
        <source>The text holds characters that its encoding &quot;%1&quot; lacks.</source>
        <translation>Der Text enthält Zeichen, die seiner Kodierung &quot;%1&quot; fehlen.</translation>
    </message>
</context>
<context>
    <name>textEdit</name>
    <message>
        <source>A macro is still running, abort it?</source>
        <translation>Ein Makro läuft noch, abbrechen?</translation>
    </message>
    <message>
        <source>File</source>
        <translation>Datei</translation>
    </message>
    <message>
        <source>Help</source>
        <translation>Hilfe</translation>
    </message>
    <message>
        <source>File Operations</source>
        <translation>Dateien</translation>
    </message>
    <message>
        <source>Search</source>
        <translation>Suchen</translation>
    </message>
    <message>
        <source>replace with</source>
        <translation>ersetzen durch</translation>
    </message>
    <message>
        <source>Files</source>
        <translation>Dateien</translation>
    </message>
    <message>
        <source>Exec</source>
        <translation>Ausführen</translation>
    </message>
    <message>
        <source>Text Edit</source>
        <translation>Text bearbeiten</translation>
    </message>
    <message>
        <source>Do you want to save the changes to the document?</source>
        <translation>Möchten Sie die Änderungen am Dokument speichern?</translation>
    </message>
    <message>
        <source>Yes</source>
        <translation>Ja</translation>
    </message>
    <message>
        <source>No</source>
        <translation>Nein</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Abbrechen</translation>
    </message>
    <message>
        <source>The text that was searched for isn&apos;t there any more.</source>
        <translation>Der gesuchte Text kommt nicht mehr vor.</translation>
    </message>
    <message>
        <source>Only macros, scripts and layouts can be run.</source>
        <translation>Nur Makros, Skripte und Layouts lassen sich ausführen.</translation>
    </message>
</context>
<context>
    <name>textFileWidgetDialog</name>
    <message>
        <source>Form</source>
        <translation>Formular</translation>
    </message>
</context>
<context>
    <name>textproperties</name>
    <message>
        <source>pixel</source>
        <translation>Pixel</translation>
    </message>
</context>
<context>
    <name>textpropertiesdialog</name>
    <message>
        <source>Text Properties</source>
        <translation>Text-Eigenschaften</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>Ebene</translation>
    </message>
    <message>
        <source>text</source>
        <translation>Text</translation>
    </message>
    <message>
        <source>width</source>
        <translation>Breite</translation>
    </message>
    <message>
        <source>negative for scale independent</source>
        <translation>negativ: unabhängig vom Maßstab</translation>
    </message>
    <message>
        <source>origin</source>
        <translation>Ursprung</translation>
    </message>
    <message>
        <source>datatype</source>
        <translation>Datentyp</translation>
    </message>
    <message>
        <source>presentation</source>
        <translation>Ausrichtung</translation>
    </message>
    <message>
        <source>left</source>
        <translation>links</translation>
    </message>
    <message>
        <source>mid</source>
        <translation>Mitte</translation>
    </message>
    <message>
        <source>right</source>
        <translation>rechts</translation>
    </message>
    <message>
        <source>top</source>
        <translation>oben</translation>
    </message>
    <message>
        <source>center</source>
        <translation>Mitte</translation>
    </message>
    <message>
        <source>bottom</source>
        <translation>unten</translation>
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
    <name>timewidget</name>
    <message>
        <source>running</source>
        <translation>läuft</translation>
    </message>
    <message>
        <source>Abort</source>
        <translation>Abbrechen</translation>
    </message>
</context>
<context>
    <name>tld</name>
    <message>
        <source>File corrupt.</source>
        <translation>Die Datei ist beschädigt.</translation>
    </message>
    <message>
        <source>layer out of range</source>
        <translation>Ebene außerhalb des Bereichs</translation>
    </message>
    <message>
        <source>Can not open File: %1</source>
        <translation>Datei kann nicht geöffnet werden: %1</translation>
    </message>
    <message>
        <source>Open of TLD/TLC-File</source>
        <translation>TLD/TLC-Datei öffnen</translation>
    </message>
    <message>
        <source>Import of TLD/TLC-File</source>
        <translation>TLD/TLC-Datei importieren</translation>
    </message>
    <message>
        <source>Update with TLD/TLC-File</source>
        <translation>Mit TLD/TLC-Datei aktualisieren</translation>
    </message>
    <message>
        <source>Save of TLD-File</source>
        <translation>TLD-Datei speichern</translation>
    </message>
    <message>
        <source>TLD file format can not be saved. Choose an other format!</source>
        <translation>Das TLD-Format kann nicht gespeichert werden. Wählen Sie ein anderes Format!</translation>
    </message>
</context>
<context>
    <name>toMeshDialog</name>
    <message>
        <source>Convert to Mesh</source>
        <translation>In Gitter umwandeln</translation>
    </message>
    <message>
        <source>width and space</source>
        <translation>Breite und Abstand</translation>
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
    <name>tolvaneTech</name>
    <message>
        <source>layer</source>
        <translation>Ebene</translation>
    </message>
</context>
<context>
    <name>translationModule</name>
    <message>
        <source>Translation</source>
        <translation>Übersetzung</translation>
    </message>
    <message>
        <source>No translation source file found!</source>
        <translation>Keine Quelldatei der Übersetzung gefunden!</translation>
    </message>
    <message>
        <source>The translation can not be prepared.</source>
        <translation>Die Übersetzung kann nicht vorbereitet werden.</translation>
    </message>
    <message>
        <source>The program can not be started again.</source>
        <translation>Das Programm kann nicht noch einmal gestartet werden.</translation>
    </message>
    <message>
        <source>The translation can not be stored.</source>
        <translation>Die Übersetzung kann nicht gespeichert werden.</translation>
    </message>
    <message>
        <source>File stored!&lt;br&gt;Improvements will take effect with the next restart.&lt;br&gt;&lt;br&gt;Please mail file &apos;&lt;i&gt;%1&lt;/i&gt;&apos; to &lt;a href=&quot;mailto:%2&quot;&gt;%2&lt;/a&gt; to add your improvement the Maskwerk project!</source>
        <translation>Datei gespeichert!&lt;br&gt;Verbesserungen gelten nach dem nächsten Start.&lt;br&gt;&lt;br&gt;Bitte senden Sie die Datei &apos;&lt;i&gt;%1&lt;/i&gt;&apos; an &lt;a href=&quot;mailto:%2&quot;&gt;%2&lt;/a&gt;, damit Maskwerk Ihre Verbesserung aufnimmt!</translation>
    </message>
</context>
<context>
    <name>translationWidgetDialog</name>
    <message>
        <source>Form</source>
        <translation>Formular</translation>
    </message>
</context>
<context>
    <name>unitSelector</name>
    <message>
        <source>use user units</source>
        <translation>Benutzereinheiten verwenden</translation>
    </message>
    <message>
        <source>other:</source>
        <translation>andere:</translation>
    </message>
</context>
<context>
    <name>userinterfacePage</name>
    <message>
        <source>general</source>
        <translation>allgemein</translation>
    </message>
    <message>
        <source>language</source>
        <translation>Sprache</translation>
    </message>
    <message>
        <source>Changes will take effect after program restart!</source>
        <translation>Änderungen gelten nach einem Neustart!</translation>
    </message>
    <message>
        <source>window style</source>
        <translation>Fensterstil</translation>
    </message>
    <message>
        <source>window options</source>
        <translation>Fensteroptionen</translation>
    </message>
    <message>
        <source>show menubar</source>
        <translation>Menüleiste zeigen</translation>
    </message>
    <message>
        <source>show menu icons</source>
        <translation>Menüsymbole zeigen</translation>
    </message>
    <message>
        <source>swap scroll direction</source>
        <translation>Rollrichtung umkehren</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>Ebene</translation>
    </message>
    <message>
        <source>displayed layer controls</source>
        <translation>angezeigte Ebenen</translation>
    </message>
    <message>
        <source>(restart to update mainmenu)</source>
        <translation>(Neustart für das Hauptmenü nötig)</translation>
    </message>
    <message>
        <source>hide unused layers after loading</source>
        <translation>unbenutzte Ebenen nach dem Laden verbergen</translation>
    </message>
    <message>
        <source>mode</source>
        <translation>Modus</translation>
    </message>
    <message>
        <source>Maskwerk Default Mode</source>
        <translation>Maskwerk-Standardmodus</translation>
    </message>
    <message>
        <source>Viewer Mode</source>
        <translation>Betrachter</translation>
    </message>
    <message>
        <source>Basic Mode</source>
        <translation>Grundmodus</translation>
    </message>
    <message>
        <source>Reduced/Intermediate Mode</source>
        <translation>Reduzierter Modus</translation>
    </message>
    <message>
        <source>Full Mode</source>
        <translation>Voller Modus</translation>
    </message>
    <message>
        <source>Custom Mode</source>
        <translation>Eigener Modus</translation>
    </message>
</context>
<context>
    <name>userunitsInputDialog</name>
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
    <name>vhdlParser</name>
    <message>
        <source>keyword expected</source>
        <translation>Schlüsselwort erwartet</translation>
    </message>
    <message>
        <source>A port of this type has no net.</source>
        <translation>Ein Port dieses Typs hat kein Netz.</translation>
    </message>
    <message>
        <source>semicolon expected</source>
        <translation>Semikolon erwartet</translation>
    </message>
    <message>
        <source>parse error, not supported VHDL syntax</source>
        <translation>Syntaxfehler, nicht unterstützte VHDL-Syntax</translation>
    </message>
    <message>
        <source>&apos;(&apos; expected</source>
        <translation>&apos;(&apos; erwartet</translation>
    </message>
    <message>
        <source>&apos;)&apos; expected</source>
        <translation>&apos;)&apos; erwartet</translation>
    </message>
    <message>
        <source>&apos;:&apos; expected</source>
        <translation>&apos;:&apos; erwartet</translation>
    </message>
    <message>
        <source>number expected</source>
        <translation>Zahl erwartet</translation>
    </message>
    <message>
        <source>row</source>
        <translation>Zeile</translation>
    </message>
</context>
<context>
    <name>view3dModule</name>
    <message>
        <source>Save of the 3D View</source>
        <translation>3D-Ansicht speichern</translation>
    </message>
    <message>
        <source>There is no 3D view to save.</source>
        <translation>Es gibt keine 3D-Ansicht zum Speichern.</translation>
    </message>
    <message>
        <source>System</source>
        <translation>System</translation>
    </message>
    <message>
        <source>This function is not available
due to an inadequate graphics card</source>
        <translation>Diese Funktion ist wegen einer
unzureichenden Grafikkarte nicht verfügbar</translation>
    </message>
    <message>
        <source>Rotate X</source>
        <translation>X drehen</translation>
    </message>
    <message>
        <source>Rotate Y</source>
        <translation>Y drehen</translation>
    </message>
    <message>
        <source>Rotate Z</source>
        <translation>Z drehen</translation>
    </message>
    <message>
        <source>The file is empty: nothing lies on a visible layer with a thickness.</source>
        <translation>Die Datei ist leer: Nichts liegt auf einer sichtbaren Ebene mit einer Dicke.</translation>
    </message>
    <message>
        <source>The current cell is taken for a cross section of the wafer.
The heights of %1 layers change. Do you want that?</source>
        <translation>Die aktuelle Zelle gilt als Querschnitt des Wafers.
Die Höhen von %1 Ebenen ändern sich. Möchten Sie das?</translation>
    </message>
</context>
<context>
    <name>wholeFile</name>
    <message>
        <source>The file could not be replaced. All of the new one is in %1</source>
        <translation>Die Datei konnte nicht ersetzt werden. Die ganze neue steht in %1</translation>
    </message>
    <message>
        <source>The old file is unchanged.</source>
        <translation>Die alte Datei ist unverändert.</translation>
    </message>
    <message>
        <source>No file was written.</source>
        <translation>Es wurde keine Datei geschrieben.</translation>
    </message>
    <message>
        <source>The file could not be written: %1.</source>
        <translation>Die Datei konnte nicht geschrieben werden: %1.</translation>
    </message>
</context>
<context>
    <name>window3d</name>
    <message>
        <source>3D View</source>
        <translation>3D-Ansicht</translation>
    </message>
    <message>
        <source>The 3D view may fail
due to an inadequate graphics card</source>
        <translation>Die 3D-Ansicht kann wegen einer
unzureichenden Grafikkarte ausfallen</translation>
    </message>
    <message>
        <source>The quality of the 3D view is reduced
due to an inadequate graphics card</source>
        <translation>Die Qualität der 3D-Ansicht ist wegen einer
unzureichenden Grafikkarte verringert</translation>
    </message>
</context>
<context>
    <name>wireOutline</name>
    <message>
        <source>Wires of odd width lie half a database unit beside their line.</source>
        <translation>Leitungen ungerader Breite liegen eine halbe Datenbankeinheit neben ihrer Linie.</translation>
    </message>
    <message>
        <source>Wires at the end of the drawing area can&apos;t be saved as outlines.</source>
        <translation>Leitungen am Ende der Zeichenfläche können nicht als Umriss gespeichert werden.</translation>
    </message>
</context>
<context>
    <name>workThread3d</name>
    <message>
        <source>3D View (inflated)</source>
        <translation>3D-Ansicht (vergrößert)</translation>
    </message>
    <message>
        <source>3D View</source>
        <translation>3D-Ansicht</translation>
    </message>
</context>
</TS>
