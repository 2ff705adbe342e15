<?xml version="1.0" encoding="utf-8"?>
<!DOCTYPE TS>
<TS version="2.1" language="fr">
<context>
    <name>LTSpice</name>
    <message>
        <source>Open of LT-Spice-File</source>
        <translation>Ouverture du fichier LT-Spice</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Impossible d&apos;ouvrir le fichier.</translation>
    </message>
</context>
<context>
    <name>QObject</name>
    <message>
        <source>The file has a format that can not be saved. Choose another name!</source>
        <translation>Ce format ne peut pas être enregistré. Choisissez un autre nom !</translation>
    </message>
    <message>
        <source>Arrays stay as they are: %1. Remove Cell Arrays makes single references of them.</source>
        <translation>Les matrices restent telles quelles : %1. « Défaire les matrices de cellules » en fait des références simples.</translation>
    </message>
    <message>
        <source>Size Layer: each cell by itself. Where placed cells touch or overlap, merge the layer first.</source>
        <translation>Redimensionner un calque : chaque cellule séparément. Si des cellules placées se touchent ou se chevauchent, fusionnez d&apos;abord le calque.</translation>
    </message>
    <message>
        <source>Size Layer: cells placed with a scale got another distance there: %1</source>
        <translation>Redimensionner un calque : les cellules placées avec une échelle y ont reçu une autre distance : %1</translation>
    </message>
    <message>
        <source>The file holds no cells.</source>
        <translation>Le fichier ne contient aucune cellule.</translation>
    </message>
    <message>
        <source>Fix %1 self-intersecting polygons</source>
        <translation>%1 polygones auto-intersectés réparés</translation>
    </message>
    <message>
        <source>%1 not needed points removed</source>
        <translation>%1 points inutiles retirés</translation>
    </message>
    <message>
        <source>Save of OpenAccess symbol</source>
        <translation>Enregistrement du symbole OpenAccess</translation>
    </message>
    <message>
        <source>Save of OpenAccess component</source>
        <translation>Enregistrement du composant OpenAccess</translation>
    </message>
    <message>
        <source>Remove of OpenAccess component</source>
        <translation>Suppression du composant OpenAccess</translation>
    </message>
    <message>
        <source>Load OpenAccess Netlist for cell</source>
        <translation>Chargement de la netlist OpenAccess pour la cellule</translation>
    </message>
    <message>
        <source>OpenAccess Library</source>
        <translation>Bibliothèque OpenAccess</translation>
    </message>
    <message>
        <source>Select Library</source>
        <translation>Choisir une bibliothèque</translation>
    </message>
    <message>
        <source>Register OpenAccess</source>
        <translation>Enregistrer OpenAccess</translation>
    </message>
    <message>
        <source>OpenAccess is not available!</source>
        <translation>OpenAccess n&apos;est pas disponible !</translation>
    </message>
    <message>
        <source>The try to load the OpenAccess plugin results in this error:</source>
        <translation>Le chargement du module OpenAccess a donné cette erreur :</translation>
    </message>
    <message>
        <source>Unable to load oa extension!

Error message:

</source>
        <translation>Impossible de charger l&apos;extension OpenAccess !

Message d&apos;erreur :

</translation>
    </message>
    <message>
        <source>unknown error with oa plugIn</source>
        <translation>Erreur inconnue du module OpenAccess</translation>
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
        <translation>Rectangle</translation>
    </message>
    <message>
        <source>Path</source>
        <translation>Chemin</translation>
    </message>
    <message>
        <source>Polygon</source>
        <translation>Polygone</translation>
    </message>
    <message>
        <source>Cell</source>
        <translation>Cellule</translation>
    </message>
    <message>
        <source>Cellarray</source>
        <translation>Matrice de cellules</translation>
    </message>
    <message>
        <source>Text</source>
        <translation>Texte</translation>
    </message>
    <message>
        <source>Copy</source>
        <translation>Copier</translation>
    </message>
    <message>
        <source>Move</source>
        <translation>Déplacer</translation>
    </message>
    <message>
        <source>Move Point</source>
        <translation>Déplacer un point</translation>
    </message>
    <message>
        <source>Move By</source>
        <translation>Déplacer de</translation>
    </message>
    <message>
        <source>Rotate</source>
        <translation>Tourner</translation>
    </message>
    <message>
        <source>Mirror</source>
        <translation>Refléter</translation>
    </message>
    <message>
        <source>Copy to Layer</source>
        <translation>Copier vers le calque</translation>
    </message>
    <message>
        <source>Move to Layer</source>
        <translation>Déplacer vers le calque</translation>
    </message>
    <message>
        <source>Merge</source>
        <translation>Fusionner</translation>
    </message>
    <message>
        <source>Cut</source>
        <translation>Découper</translation>
    </message>
    <message>
        <source>Delete</source>
        <translation>Supprimer</translation>
    </message>
    <message>
        <source>Properties</source>
        <translation>Propriétés</translation>
    </message>
    <message>
        <source>New Razive</source>
        <translation>Nouveau Razive</translation>
    </message>
    <message>
        <source>Open Razive</source>
        <translation>Ouvrir un Razive</translation>
    </message>
    <message>
        <source>Attach Razive</source>
        <translation>Joindre un Razive</translation>
    </message>
    <message>
        <source>Update Cells</source>
        <translation>Mettre à jour les cellules</translation>
    </message>
    <message>
        <source>Save Razive</source>
        <translation>Enregistrer le Razive</translation>
    </message>
    <message>
        <source>Save Razive As</source>
        <translation>Enregistrer le Razive sous</translation>
    </message>
    <message>
        <source>Screenshot</source>
        <translation>Capture d&apos;écran</translation>
    </message>
    <message>
        <source>Print Razive</source>
        <translation>Imprimer le Razive</translation>
    </message>
    <message>
        <source>Pselect</source>
        <translation>Sélection de points</translation>
    </message>
    <message>
        <source>Fselect</source>
        <translation>Sélection de formes</translation>
    </message>
    <message>
        <source>Cselect</source>
        <translation>Sélection de cellules</translation>
    </message>
    <message>
        <source>Pdeselect</source>
        <translation>Désélection de points</translation>
    </message>
    <message>
        <source>Fdeselect</source>
        <translation>Désélection de formes</translation>
    </message>
    <message>
        <source>Cdeselect</source>
        <translation>Désélection de cellules</translation>
    </message>
    <message>
        <source>Select All</source>
        <translation>Tout sélectionner</translation>
    </message>
    <message>
        <source>Select Visible</source>
        <translation>Sélectionner les visibles</translation>
    </message>
    <message>
        <source>Deselect All</source>
        <translation>Tout désélectionner</translation>
    </message>
    <message>
        <source>Up</source>
        <translation>Haut</translation>
    </message>
    <message>
        <source>Down</source>
        <translation>Bas</translation>
    </message>
    <message>
        <source>Left</source>
        <translation>Gauche</translation>
    </message>
    <message>
        <source>Right</source>
        <translation>Droite</translation>
    </message>
    <message>
        <source>Zoom In</source>
        <translation>Zoom avant</translation>
    </message>
    <message>
        <source>Zoom Out</source>
        <translation>Zoom arrière</translation>
    </message>
    <message>
        <source>Zoom Fit All</source>
        <translation>Tout afficher</translation>
    </message>
    <message>
        <source>Zoom 1:1</source>
        <translation>Zoom 1:1</translation>
    </message>
    <message>
        <source>Zoom Mouse</source>
        <translation>Zoom à la souris</translation>
    </message>
    <message>
        <source>Select Cell (list)</source>
        <translation>Choisir la cellule (liste)</translation>
    </message>
    <message>
        <source>Select Cell (graphical)</source>
        <translation>Choisir la cellule (graphique)</translation>
    </message>
    <message>
        <source>Cellname</source>
        <translation>Nom de la cellule</translation>
    </message>
    <message>
        <source>New Cell</source>
        <translation>Nouvelle cellule</translation>
    </message>
    <message>
        <source>Delete Cell</source>
        <translation>Supprimer la cellule</translation>
    </message>
    <message>
        <source>Cell Flat</source>
        <translation>Aplatir la cellule</translation>
    </message>
    <message>
        <source>Cell Flat Multilevel</source>
        <translation>Aplatir sur plusieurs niveaux</translation>
    </message>
    <message>
        <source>Group Simple</source>
        <translation>Groupe simple</translation>
    </message>
    <message>
        <source>Undo</source>
        <translation>Annuler</translation>
    </message>
    <message>
        <source>Redo</source>
        <translation>Rétablir</translation>
    </message>
    <message>
        <source>Set Grid</source>
        <translation>Régler la grille</translation>
    </message>
    <message>
        <source>Grid Coarser</source>
        <translation>Grille plus grossière</translation>
    </message>
    <message>
        <source>Grid Finer</source>
        <translation>Grille plus fine</translation>
    </message>
    <message>
        <source>Grid Automatic</source>
        <translation>Grille automatique</translation>
    </message>
    <message>
        <source>Show Grid</source>
        <translation>Afficher la grille</translation>
    </message>
    <message>
        <source>Circle</source>
        <translation>Cercle</translation>
    </message>
    <message>
        <source>Sector</source>
        <translation>Secteur</translation>
    </message>
    <message>
        <source>Arc</source>
        <translation>Arc</translation>
    </message>
    <message>
        <source>Spiral</source>
        <translation>Spirale</translation>
    </message>
    <message>
        <source>Remove Small Edges</source>
        <translation>Retirer les petites arêtes</translation>
    </message>
    <message>
        <source>Round Elements</source>
        <translation>Arrondir les éléments</translation>
    </message>
    <message>
        <source>Sizeadjust</source>
        <translation>Ajuster la taille</translation>
    </message>
    <message>
        <source>Scale</source>
        <translation>Mettre à l&apos;échelle</translation>
    </message>
    <message>
        <source>Area</source>
        <translation>Surface</translation>
    </message>
    <message>
        <source>Ruler</source>
        <translation>Règle</translation>
    </message>
    <message>
        <source>Set Select to A</source>
        <translation>Sélection vers A</translation>
    </message>
    <message>
        <source>Set Select to B</source>
        <translation>Sélection vers B</translation>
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
        <translation>A ouex B</translation>
    </message>
    <message>
        <source>Snap to Grid</source>
        <translation>Accrocher à la grille</translation>
    </message>
    <message>
        <source>Snap to Point</source>
        <translation>Accrocher aux points</translation>
    </message>
    <message>
        <source>Snap to Line</source>
        <translation>Accrocher aux lignes</translation>
    </message>
    <message>
        <source>Snap to Middle of Line</source>
        <translation>Accrocher au milieu des lignes</translation>
    </message>
    <message>
        <source>Snap to Center</source>
        <translation>Accrocher au centre</translation>
    </message>
    <message>
        <source>Snap to Intersection</source>
        <translation>Accrocher aux intersections</translation>
    </message>
    <message>
        <source>Setup</source>
        <translation>Préférences</translation>
    </message>
    <message>
        <source>Bezier 2nd</source>
        <translation>Bézier d&apos;ordre 2</translation>
    </message>
    <message>
        <source>Bezier 3rd</source>
        <translation>Bézier d&apos;ordre 3</translation>
    </message>
    <message>
        <source>Polygon Arc</source>
        <translation>Arc polygonal</translation>
    </message>
    <message>
        <source>Path Select</source>
        <translation>Sélectionner les chemins</translation>
    </message>
    <message>
        <source>Path Deselect</source>
        <translation>Désélectionner les chemins</translation>
    </message>
    <message>
        <source>Polygon Select</source>
        <translation>Sélectionner les polygones</translation>
    </message>
    <message>
        <source>Polygon Deselect</source>
        <translation>Désélectionner les polygones</translation>
    </message>
    <message>
        <source>Box Select</source>
        <translation>Sélectionner les rectangles</translation>
    </message>
    <message>
        <source>Box Deselect</source>
        <translation>Désélectionner les rectangles</translation>
    </message>
    <message>
        <source>Text Select</source>
        <translation>Sélectionner les textes</translation>
    </message>
    <message>
        <source>Text Deselect</source>
        <translation>Désélectionner les textes</translation>
    </message>
    <message>
        <source>Convert to Polygon</source>
        <translation>Convertir en polygone</translation>
    </message>
    <message>
        <source>Convert to Box</source>
        <translation>Convertir en rectangle</translation>
    </message>
    <message>
        <source>Select Active Layer</source>
        <translation>Sélectionner le calque actif</translation>
    </message>
    <message>
        <source>Deselect Active Layer</source>
        <translation>Désélectionner le calque actif</translation>
    </message>
    <message>
        <source>Set Error Layer</source>
        <translation>Choisir le calque d&apos;erreurs</translation>
    </message>
    <message>
        <source>Show DRC-Report</source>
        <translation>Afficher le rapport DRC</translation>
    </message>
    <message>
        <source>Minimum Distance</source>
        <translation>Distance minimale</translation>
    </message>
    <message>
        <source>Minimum Distance Or Overlap</source>
        <translation>Distance minimale ou recouvrement</translation>
    </message>
    <message>
        <source>Inside</source>
        <translation>À l&apos;intérieur</translation>
    </message>
    <message>
        <source>Minimum Size</source>
        <translation>Taille minimale</translation>
    </message>
    <message>
        <source>Minimum Overlap</source>
        <translation>Recouvrement minimal</translation>
    </message>
    <message>
        <source>Overlapping Elements</source>
        <translation>Éléments superposés</translation>
    </message>
    <message>
        <source>Minimum Element Distance</source>
        <translation>Distance minimale entre éléments</translation>
    </message>
    <message>
        <source>no Element</source>
        <translation>aucun élément</translation>
    </message>
    <message>
        <source>no Path</source>
        <translation>aucun chemin</translation>
    </message>
    <message>
        <source>no Box</source>
        <translation>aucun rectangle</translation>
    </message>
    <message>
        <source>no Text</source>
        <translation>aucun texte</translation>
    </message>
    <message>
        <source>no Polygon</source>
        <translation>aucun polygone</translation>
    </message>
    <message>
        <source>no Circle</source>
        <translation>aucun cercle</translation>
    </message>
    <message>
        <source>only Circle</source>
        <translation>cercles seulement</translation>
    </message>
    <message>
        <source>Angle</source>
        <translation>Angle</translation>
    </message>
    <message>
        <source>Start Macro Recording</source>
        <translation>Démarrer l&apos;enregistrement de macro</translation>
    </message>
    <message>
        <source>Stop Macro Recording</source>
        <translation>Arrêter l&apos;enregistrement de macro</translation>
    </message>
    <message>
        <source>Execute Macro</source>
        <translation>Exécuter une macro</translation>
    </message>
    <message>
        <source>Update Macros</source>
        <translation>Actualiser les macros</translation>
    </message>
    <message>
        <source>Generate Technology Macro</source>
        <translation>Générer la macro de technologie</translation>
    </message>
    <message>
        <source>Generate View Macro</source>
        <translation>Générer la macro de vue</translation>
    </message>
    <message>
        <source>Copy Current Cell</source>
        <translation>Copier la cellule courante</translation>
    </message>
    <message>
        <source>Extract Current Cell</source>
        <translation>Extraire la cellule courante</translation>
    </message>
    <message>
        <source>Extract Layer</source>
        <translation>Extraire un calque</translation>
    </message>
    <message>
        <source>Invert Selection</source>
        <translation>Inverser la sélection</translation>
    </message>
    <message>
        <source>Convert to Circle</source>
        <translation>Convertir en cercle</translation>
    </message>
    <message>
        <source>Zoom Fit Selection</source>
        <translation>Zoom sur la sélection</translation>
    </message>
    <message>
        <source>Move X</source>
        <translation>Déplacer en X</translation>
    </message>
    <message>
        <source>Move Y</source>
        <translation>Déplacer en Y</translation>
    </message>
    <message>
        <source>Circle / Ellipse</source>
        <translation>Cercle / ellipse</translation>
    </message>
    <message>
        <source>Circle Fit</source>
        <translation>Ajuster un cercle</translation>
    </message>
    <message>
        <source>Center in XY</source>
        <translation>Centrer en XY</translation>
    </message>
    <message>
        <source>Center in X</source>
        <translation>Centrer en X</translation>
    </message>
    <message>
        <source>Center in Y</source>
        <translation>Centrer en Y</translation>
    </message>
    <message>
        <source>Align to Center</source>
        <translation>Aligner au centre</translation>
    </message>
    <message>
        <source>Align to X-Center</source>
        <translation>Aligner au centre X</translation>
    </message>
    <message>
        <source>Align to Y-Center</source>
        <translation>Aligner au centre Y</translation>
    </message>
    <message>
        <source>Align to Value</source>
        <translation>Aligner sur une valeur</translation>
    </message>
    <message>
        <source>Align Left</source>
        <translation>Aligner à gauche</translation>
    </message>
    <message>
        <source>Align Right</source>
        <translation>Aligner à droite</translation>
    </message>
    <message>
        <source>Align Top</source>
        <translation>Aligner en haut</translation>
    </message>
    <message>
        <source>Align Bottom</source>
        <translation>Aligner en bas</translation>
    </message>
    <message>
        <source>Strip Unneeded</source>
        <translation>Retirer l&apos;inutile</translation>
    </message>
    <message>
        <source>Paste</source>
        <translation>Coller</translation>
    </message>
    <message>
        <source>Help</source>
        <translation>Aide</translation>
    </message>
    <message>
        <source>About</source>
        <translation>À propos</translation>
    </message>
    <message>
        <source>What&apos;s this</source>
        <translation>Qu&apos;est-ce que c&apos;est</translation>
    </message>
    <message>
        <source>Quit</source>
        <translation>Quitter</translation>
    </message>
    <message>
        <source>Length</source>
        <translation>Longueur</translation>
    </message>
    <message>
        <source>Length Element</source>
        <translation>Longueur d&apos;élément</translation>
    </message>
    <message>
        <source>Setup 3D</source>
        <translation>Réglages 3D</translation>
    </message>
    <message>
        <source>Render All</source>
        <translation>Tout rendre</translation>
    </message>
    <message>
        <source>Render Select</source>
        <translation>Rendre la sélection</translation>
    </message>
    <message>
        <source>Auto-Render</source>
        <translation>Rendu automatique</translation>
    </message>
    <message>
        <source>Off/Hide</source>
        <translation>Arrêter/masquer</translation>
    </message>
    <message>
        <source>Export 3D</source>
        <translation>Exporter en 3D</translation>
    </message>
    <message>
        <source>Next Razive</source>
        <translation>Razive suivant</translation>
    </message>
    <message>
        <source>Group</source>
        <translation>Grouper</translation>
    </message>
    <message>
        <source>Group Structure</source>
        <translation>Grouper les structures</translation>
    </message>
    <message>
        <source>Group Global</source>
        <translation>Grouper globalement</translation>
    </message>
    <message>
        <source>Cell Up</source>
        <translation>Cellule parente</translation>
    </message>
    <message>
        <source>Strip Identical Elements</source>
        <translation>Retirer les éléments identiques</translation>
    </message>
    <message>
        <source>Load Netlist</source>
        <translation>Charger une netlist</translation>
    </message>
    <message>
        <source>Save Netlist</source>
        <translation>Enregistrer la netlist</translation>
    </message>
    <message>
        <source>Add Library</source>
        <translation>Ajouter une bibliothèque</translation>
    </message>
    <message>
        <source>Remove Library</source>
        <translation>Retirer la bibliothèque</translation>
    </message>
    <message>
        <source>Rebuild with Library</source>
        <translation>Reconstruire avec la bibliothèque</translation>
    </message>
    <message>
        <source>Remove Technology Layer</source>
        <translation>Retirer le calque technologique</translation>
    </message>
    <message>
        <source>Add Technology Layer</source>
        <translation>Ajouter un calque technologique</translation>
    </message>
    <message>
        <source>Technology Layer Down</source>
        <translation>Descendre le calque technologique</translation>
    </message>
    <message>
        <source>Technology Layer Up</source>
        <translation>Monter le calque technologique</translation>
    </message>
    <message>
        <source>Show Connections</source>
        <translation>Afficher les connexions</translation>
    </message>
    <message>
        <source>Set Place Mode</source>
        <translation>Mode placement</translation>
    </message>
    <message>
        <source>Set Route Mode</source>
        <translation>Mode routage</translation>
    </message>
    <message>
        <source>Set Node Mode</source>
        <translation>Mode nœuds</translation>
    </message>
    <message>
        <source>Build Connections</source>
        <translation>Construire les connexions</translation>
    </message>
    <message>
        <source>Save Extracted Netlist</source>
        <translation>Enregistrer la netlist extraite</translation>
    </message>
    <message>
        <source>Razive versus Schematic</source>
        <translation>Razive contre schéma</translation>
    </message>
    <message>
        <source>Layer Manager</source>
        <translation>Gestionnaire de calques</translation>
    </message>
    <message>
        <source>Compare Cell</source>
        <translation>Comparer la cellule</translation>
    </message>
    <message>
        <source>Convert to Mesh...</source>
        <translation>Convertir en maillage...</translation>
    </message>
    <message>
        <source>Crop Sharp Angles</source>
        <translation>Rogner les angles aigus</translation>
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
        <translation>Rogner avec la sélection</translation>
    </message>
    <message>
        <source>Modify Corners</source>
        <translation>Modifier les coins</translation>
    </message>
    <message>
        <source>Set Cell Origin</source>
        <translation>Fixer l&apos;origine de la cellule</translation>
    </message>
    <message>
        <source>Closed Path to Polygon</source>
        <translation>Chemin fermé en polygone</translation>
    </message>
    <message>
        <source>Insert Polygon Point</source>
        <translation>Insérer un point de polygone</translation>
    </message>
    <message>
        <source>Merge to Layer</source>
        <translation>Fusionner vers le calque</translation>
    </message>
    <message>
        <source>Layer Combination</source>
        <translation>Combinaison de calques</translation>
    </message>
    <message>
        <source>Element size</source>
        <translation>Taille d&apos;élément</translation>
    </message>
    <message>
        <source>Enclosure</source>
        <translation>Enrobage</translation>
    </message>
    <message>
        <source>Overlap Distance</source>
        <translation>Distance de recouvrement</translation>
    </message>
    <message>
        <source>On Grid</source>
        <translation>Sur la grille</translation>
    </message>
    <message>
        <source>Save 3D Setup</source>
        <translation>Enregistrer les réglages 3D</translation>
    </message>
    <message>
        <source>Set active Layer to A</source>
        <translation>Calque actif vers A</translation>
    </message>
    <message>
        <source>Set active Layer to B</source>
        <translation>Calque actif vers B</translation>
    </message>
    <message>
        <source>Schematic</source>
        <translation>Schéma</translation>
    </message>
    <message>
        <source>Open Razive Window</source>
        <translation>Ouvrir la fenêtre Razive</translation>
    </message>
    <message>
        <source>Paint Details Auto</source>
        <translation>Détails automatiques</translation>
    </message>
    <message>
        <source>Paint Details All</source>
        <translation>Tous les détails</translation>
    </message>
    <message>
        <source>Paint Details Level 1</source>
        <translation>Détails niveau 1</translation>
    </message>
    <message>
        <source>Paint Details Level 2</source>
        <translation>Détails niveau 2</translation>
    </message>
    <message>
        <source>Paint Details Level 3</source>
        <translation>Détails niveau 3</translation>
    </message>
    <message>
        <source>Goto XY</source>
        <translation>Aller à XY</translation>
    </message>
    <message>
        <source>Copy By</source>
        <translation>Copier de</translation>
    </message>
    <message>
        <source>No Holes</source>
        <translation>Sans trous</translation>
    </message>
    <message>
        <source>Minimum Notches</source>
        <translation>Encoches minimales</translation>
    </message>
    <message>
        <source>Angle Check</source>
        <translation>Contrôle des angles</translation>
    </message>
    <message>
        <source>Dimension Check</source>
        <translation>Contrôle des dimensions</translation>
    </message>
    <message>
        <source>Area Check</source>
        <translation>Contrôle de surface</translation>
    </message>
    <message>
        <source>Perimeter Check</source>
        <translation>Contrôle de périmètre</translation>
    </message>
    <message>
        <source>Select/Edit</source>
        <translation>Sélectionner/éditer</translation>
    </message>
    <message>
        <source>Pselect/Pdeselect</source>
        <translation>(Dé)sélection de points</translation>
    </message>
    <message>
        <source>Fselect/Fdeselect</source>
        <translation>(Dé)sélection de formes</translation>
    </message>
    <message>
        <source>Cselect/Cdeselect</source>
        <translation>(Dé)sélection de cellules</translation>
    </message>
    <message>
        <source>Zoom In/Out</source>
        <translation>Zoom avant/arrière</translation>
    </message>
    <message>
        <source>Save/Save As...</source>
        <translation>Enregistrer/enregistrer sous...</translation>
    </message>
    <message>
        <source>Open File/Import File</source>
        <translation>Ouvrir/importer un fichier</translation>
    </message>
    <message>
        <source>Select All/Select Visible/Deselect All</source>
        <translation>Tout sélectionner/visibles/tout désélectionner</translation>
    </message>
    <message>
        <source>Open File/Import File/Update File</source>
        <translation>Ouvrir/importer/mettre à jour</translation>
    </message>
    <message>
        <source>Grid Automatic/Plus/Minus</source>
        <translation>Grille automatique/plus/moins</translation>
    </message>
    <message>
        <source>Select Cell (graphical)/Cell Up</source>
        <translation>Choisir la cellule (graphique)/cellule parente</translation>
    </message>
    <message>
        <source>Strip Empty Cells</source>
        <translation>Retirer les cellules vides</translation>
    </message>
    <message>
        <source>Remove Cell Arrays</source>
        <translation>Défaire les matrices de cellules</translation>
    </message>
    <message>
        <source>Remove not Orthogonal References</source>
        <translation>Retirer les références non orthogonales</translation>
    </message>
    <message>
        <source>Create/Register Library</source>
        <translation>Créer/enregistrer une bibliothèque</translation>
    </message>
    <message>
        <source>Set Working Library</source>
        <translation>Choisir la bibliothèque de travail</translation>
    </message>
    <message>
        <source>Read Layer.Map</source>
        <translation>Lire Layer.Map</translation>
    </message>
    <message>
        <source>About OpenAccess</source>
        <translation>À propos d&apos;OpenAccess</translation>
    </message>
    <message>
        <source>Load OpenAccess Netlist</source>
        <translation>Charger une netlist OpenAccess</translation>
    </message>
    <message>
        <source>Load OpenAccess View</source>
        <translation>Charger une vue OpenAccess</translation>
    </message>
    <message>
        <source>Remove Scaled References</source>
        <translation>Retirer les références mises à l&apos;échelle</translation>
    </message>
    <message>
        <source>Show OpenAccess View Parameter</source>
        <translation>Afficher les paramètres de la vue OpenAccess</translation>
    </message>
    <message>
        <source>Edit Macro</source>
        <translation>Éditer une macro</translation>
    </message>
    <message>
        <source>Set Background Image</source>
        <translation>Choisir une image de fond</translation>
    </message>
    <message>
        <source>Clear Background Image</source>
        <translation>Retirer les images de fond</translation>
    </message>
    <message>
        <source>Close Design</source>
        <translation>Fermer le dessin</translation>
    </message>
    <message>
        <source>Select Cell By Name</source>
        <translation>Choisir la cellule par son nom</translation>
    </message>
    <message>
        <source>Clear Current Background Image</source>
        <translation>Retirer l&apos;image de fond courante</translation>
    </message>
    <message>
        <source>Center Current Background Image</source>
        <translation>Centrer l&apos;image de fond courante</translation>
    </message>
    <message>
        <source>Place Background Image</source>
        <translation>Placer l&apos;image de fond</translation>
    </message>
    <message>
        <source>Color Set</source>
        <translation>Jeu de couleurs</translation>
    </message>
    <message>
        <source>Choose Color</source>
        <translation>Choisir une couleur</translation>
    </message>
    <message>
        <source>Preview Color</source>
        <translation>Aperçu de la couleur</translation>
    </message>
    <message>
        <source>Previous Cell</source>
        <translation>Cellule précédente</translation>
    </message>
    <message>
        <source>Set Userunits</source>
        <translation>Régler l&apos;unité utilisateur</translation>
    </message>
    <message>
        <source>Snap Shapes</source>
        <translation>Accrocher les formes</translation>
    </message>
    <message>
        <source>Bool on Layer</source>
        <translation>Booléen sur calque</translation>
    </message>
    <message>
        <source>Display Text</source>
        <translation>Afficher les textes</translation>
    </message>
    <message>
        <source>Display Cells</source>
        <translation>Afficher les cellules</translation>
    </message>
    <message>
        <source>Show All Background Images</source>
        <translation>Afficher toutes les images de fond</translation>
    </message>
    <message>
        <source>Show Background Images in Cell</source>
        <translation>Afficher les images de fond dans la cellule</translation>
    </message>
    <message>
        <source>Hide all Background Images</source>
        <translation>Masquer toutes les images de fond</translation>
    </message>
    <message>
        <source>Show Background Image</source>
        <translation>Afficher l&apos;image de fond</translation>
    </message>
    <message>
        <source>Show Background Image in Cell</source>
        <translation>Afficher l&apos;image de fond dans la cellule</translation>
    </message>
    <message>
        <source>Hide Background Image</source>
        <translation>Masquer l&apos;image de fond</translation>
    </message>
    <message>
        <source>Auto Placement of Background Image</source>
        <translation>Placement automatique de l&apos;image de fond</translation>
    </message>
    <message>
        <source>Move Edge</source>
        <translation>Déplacer une arête</translation>
    </message>
    <message>
        <source>Background Image to Front</source>
        <translation>Image de fond au premier plan</translation>
    </message>
    <message>
        <source>Flat Dialog</source>
        <translation>Aplatir avec options</translation>
    </message>
    <message>
        <source>Group Dialog</source>
        <translation>Grouper avec options</translation>
    </message>
    <message>
        <source>Cross Section</source>
        <translation>Coupe</translation>
    </message>
    <message>
        <source>Electrical Extraction</source>
        <translation>Extraction électrique</translation>
    </message>
    <message>
        <source>Toggle Violation View</source>
        <translation>Vue des violations</translation>
    </message>
    <message>
        <source>Clear Violation List</source>
        <translation>Vider la liste des violations</translation>
    </message>
    <message>
        <source>Load Violation List</source>
        <translation>Charger la liste des violations</translation>
    </message>
    <message>
        <source>Save Violation List</source>
        <translation>Enregistrer la liste des violations</translation>
    </message>
    <message>
        <source>Set DRC Region</source>
        <translation>Choisir la région DRC</translation>
    </message>
    <message>
        <source>DRC Setup</source>
        <translation>Réglages DRC</translation>
    </message>
    <message>
        <source>Convert to Path</source>
        <translation>Convertir en chemin</translation>
    </message>
    <message>
        <source>Density Check</source>
        <translation>Contrôle de densité</translation>
    </message>
    <message>
        <source>Remove Overlap</source>
        <translation>Retirer les recouvrements</translation>
    </message>
    <message>
        <source>Self-Intersection</source>
        <translation>Auto-intersection</translation>
    </message>
    <message>
        <source>Convert to Lines</source>
        <translation>Convertir en lignes</translation>
    </message>
    <message>
        <source>Separate Layer</source>
        <translation>Séparer un calque</translation>
    </message>
    <message>
        <source>no Zero Width</source>
        <translation>aucune largeur nulle</translation>
    </message>
    <message>
        <source>Library Manager</source>
        <translation>Gestionnaire de bibliothèques</translation>
    </message>
    <message>
        <source>Display Surround</source>
        <translation>Afficher l&apos;environnement</translation>
    </message>
    <message>
        <source>Move Cell Up</source>
        <translation>Monter la cellule</translation>
    </message>
    <message>
        <source>Move Cell Down</source>
        <translation>Descendre la cellule</translation>
    </message>
    <message>
        <source>Move Cell Left</source>
        <translation>Cellule vers la gauche</translation>
    </message>
    <message>
        <source>Move Cell Right</source>
        <translation>Cellule vers la droite</translation>
    </message>
    <message>
        <source>Render View</source>
        <translation>Rendre la vue</translation>
    </message>
    <message>
        <source>A + B with delete A,B</source>
        <translation>A + B en supprimant A, B</translation>
    </message>
    <message>
        <source>A * B with delete A,B</source>
        <translation>A * B en supprimant A, B</translation>
    </message>
    <message>
        <source>A - B with delete A</source>
        <translation>A - B en supprimant A</translation>
    </message>
    <message>
        <source>B - A with delete B</source>
        <translation>B - A en supprimant B</translation>
    </message>
    <message>
        <source>A exor B with delete A,B</source>
        <translation>A ouex B en supprimant A, B</translation>
    </message>
    <message>
        <source>A - B with delete A,B</source>
        <translation>A - B en supprimant A, B</translation>
    </message>
    <message>
        <source>B - A with delete A,B</source>
        <translation>B - A en supprimant A, B</translation>
    </message>
    <message>
        <source>Punch With Selection</source>
        <translation>Poinçonner avec la sélection</translation>
    </message>
    <message>
        <source>QR-Code</source>
        <translation>Code QR</translation>
    </message>
    <message>
        <source>Delete Layer</source>
        <translation>Supprimer un calque</translation>
    </message>
    <message>
        <source>Delete Text</source>
        <translation>Supprimer les textes</translation>
    </message>
    <message>
        <source>Map Layer</source>
        <translation>Réaffecter les calques</translation>
    </message>
    <message>
        <source>Show Statistic</source>
        <translation>Afficher les statistiques</translation>
    </message>
    <message>
        <source>Select Layer</source>
        <translation>Sélectionner un calque</translation>
    </message>
    <message>
        <source>Deselect Layer</source>
        <translation>Désélectionner un calque</translation>
    </message>
    <message>
        <source>Fracture</source>
        <translation>Fragmenter</translation>
    </message>
    <message>
        <source>Clear DRC</source>
        <translation>Effacer le DRC</translation>
    </message>
    <message>
        <source>Width Dependent Distance</source>
        <translation>Distance selon la largeur</translation>
    </message>
    <message>
        <source>Feature Request</source>
        <translation>Proposer une fonction</translation>
    </message>
    <message>
        <source>Edit Technology Layer</source>
        <translation>Éditer les calques technologiques</translation>
    </message>
    <message>
        <source>Edit Netlist</source>
        <translation>Éditer la netlist</translation>
    </message>
    <message>
        <source>Razive versus Loaded Netlist</source>
        <translation>Razive contre netlist chargée</translation>
    </message>
    <message>
        <source>Extract Component</source>
        <translation>Extraire un composant</translation>
    </message>
    <message>
        <source>Extract Component (manual)</source>
        <translation>Extraire un composant (manuel)</translation>
    </message>
    <message>
        <source>Delete extracted Devices</source>
        <translation>Supprimer les dispositifs extraits</translation>
    </message>
    <message>
        <source>Select Statistic</source>
        <translation>Statistique de la sélection</translation>
    </message>
    <message>
        <source>Search Pattern</source>
        <translation>Chercher un motif</translation>
    </message>
    <message>
        <source>Delete Zero Width Path</source>
        <translation>Supprimer les chemins de largeur nulle</translation>
    </message>
    <message>
        <source>Notewerk</source>
        <translation>Notewerk</translation>
    </message>
    <message>
        <source>Remove No DRC Violations</source>
        <translation>Retirer les violations sans DRC</translation>
    </message>
    <message>
        <source>Size Layer</source>
        <translation>Redimensionner un calque</translation>
    </message>
    <message>
        <source>Paint Details Level 4</source>
        <translation>Détails niveau 4</translation>
    </message>
    <message>
        <source>Paint Details Level 5</source>
        <translation>Détails niveau 5</translation>
    </message>
    <message>
        <source>Automatic Placement</source>
        <translation>Placement automatique</translation>
    </message>
    <message>
        <source>Automatic Routing</source>
        <translation>Routage automatique</translation>
    </message>
    <message>
        <source>Micro-QR-Code</source>
        <translation>Code micro-QR</translation>
    </message>
    <message>
        <source>Layer Density</source>
        <translation>Densité du calque</translation>
    </message>
    <message>
        <source>only Rectangle</source>
        <translation>rectangles seulement</translation>
    </message>
    <message>
        <source>Insert Slots...</source>
        <translation>Insérer des fentes...</translation>
    </message>
    <message>
        <source>Separate Holes...</source>
        <translation>Séparer les trous...</translation>
    </message>
    <message>
        <source>Density Fill...</source>
        <translation>Remplissage de densité...</translation>
    </message>
    <message>
        <source>Select Labeled Shapes...</source>
        <translation>Sélectionner les formes étiquetées...</translation>
    </message>
    <message>
        <source>Set Active Layer</source>
        <translation>Choisir le calque actif</translation>
    </message>
    <message>
        <source>Layer Visibility toggle</source>
        <translation>Basculer la visibilité du calque</translation>
    </message>
    <message>
        <source>Hide Other Layer</source>
        <translation>Masquer les autres calques</translation>
    </message>
    <message>
        <source>Show All Layer</source>
        <translation>Afficher tous les calques</translation>
    </message>
    <message>
        <source>Hide Unused Layers</source>
        <translation>Masquer les calques inutilisés</translation>
    </message>
    <message>
        <source>Disable Unused Layers</source>
        <translation>Désactiver les calques inutilisés</translation>
    </message>
    <message>
        <source>Enable All Layers</source>
        <translation>Activer tous les calques</translation>
    </message>
    <message>
        <source>Hide Current Unused Layers</source>
        <translation>Masquer les calques absents de la cellule</translation>
    </message>
    <message>
        <source>Disable All Layers</source>
        <translation>Désactiver tous les calques</translation>
    </message>
    <message>
        <source>Import Layer Settings</source>
        <translation>Importer les réglages de calques</translation>
    </message>
    <message>
        <source>Bus</source>
        <translation>Bus</translation>
    </message>
    <message>
        <source>Wire</source>
        <translation>Fil</translation>
    </message>
    <message>
        <source>Label Node</source>
        <translation>Nommer un nœud</translation>
    </message>
    <message>
        <source>Port</source>
        <translation>Port</translation>
    </message>
    <message>
        <source>Bus Port</source>
        <translation>Port de bus</translation>
    </message>
    <message>
        <source>Line</source>
        <translation>Ligne</translation>
    </message>
    <message>
        <source>Rectangle</source>
        <translation>Rectangle</translation>
    </message>
    <message>
        <source>New Sheet</source>
        <translation>Nouvelle feuille</translation>
    </message>
    <message>
        <source>Set Sheet Name</source>
        <translation>Nommer la feuille</translation>
    </message>
    <message>
        <source>Delete Sheet</source>
        <translation>Supprimer la feuille</translation>
    </message>
    <message>
        <source>New Component</source>
        <translation>Nouveau composant</translation>
    </message>
    <message>
        <source>Edit Component</source>
        <translation>Éditer le composant</translation>
    </message>
    <message>
        <source>Select Component</source>
        <translation>Choisir un composant</translation>
    </message>
    <message>
        <source>Ground</source>
        <translation>Masse</translation>
    </message>
    <message>
        <source>Set Color</source>
        <translation>Choisir la couleur</translation>
    </message>
    <message>
        <source>Edit Item</source>
        <translation>Éditer l&apos;objet</translation>
    </message>
    <message>
        <source>Copy to Razive</source>
        <translation>Copier vers le Razive</translation>
    </message>
    <message>
        <source>Use as Component</source>
        <translation>Utiliser comme composant</translation>
    </message>
    <message>
        <source>Add Component Library</source>
        <translation>Ajouter une bibliothèque de composants</translation>
    </message>
    <message>
        <source>Component Info</source>
        <translation>Infos sur le composant</translation>
    </message>
    <message>
        <source>Execute</source>
        <translation>Exécuter</translation>
    </message>
    <message>
        <source>Close</source>
        <translation>Fermer</translation>
    </message>
    <message>
        <source>Save All</source>
        <translation>Tout enregistrer</translation>
    </message>
    <message>
        <source>Search</source>
        <translation>Chercher</translation>
    </message>
    <message>
        <source>Search Next</source>
        <translation>Chercher le suivant</translation>
    </message>
    <message>
        <source>Replace</source>
        <translation>Remplacer</translation>
    </message>
    <message>
        <source>Close Tool</source>
        <translation>Fermer l&apos;outil</translation>
    </message>
    <message>
        <source>noname</source>
        <translation>sans nom</translation>
    </message>
    <message>
        <source>Open...</source>
        <translation>Ouvrir...</translation>
    </message>
    <message>
        <source>Attach...</source>
        <translation>Joindre...</translation>
    </message>
    <message>
        <source>Save</source>
        <translation>Enregistrer</translation>
    </message>
    <message>
        <source>Print...</source>
        <translation>Imprimer...</translation>
    </message>
    <message>
        <source>Point select</source>
        <translation>Sélection de points</translation>
    </message>
    <message>
        <source>Form select</source>
        <translation>Sélection de formes</translation>
    </message>
    <message>
        <source>Cell select</source>
        <translation>Sélection de cellules</translation>
    </message>
    <message>
        <source>Point deselect</source>
        <translation>Désélection de points</translation>
    </message>
    <message>
        <source>Form deselect</source>
        <translation>Désélection de formes</translation>
    </message>
    <message>
        <source>Cell deselect</source>
        <translation>Désélection de cellules</translation>
    </message>
    <message>
        <source>Save As...</source>
        <translation>Enregistrer sous...</translation>
    </message>
    <message>
        <source>Reset Layers</source>
        <translation>Réinitialiser les calques</translation>
    </message>
    <message>
        <source>Select Cell...</source>
        <translation>Choisir la cellule...</translation>
    </message>
    <message>
        <source>Fine Routing</source>
        <translation>Routage fin</translation>
    </message>
    <message>
        <source>Layer Sort by Number</source>
        <translation>Trier les calques par numéro</translation>
    </message>
    <message>
        <source>Layer Sort by Name</source>
        <translation>Trier les calques par nom</translation>
    </message>
    <message>
        <source>Layer Sort by 3D Level</source>
        <translation>Trier les calques par niveau 3D</translation>
    </message>
    <message>
        <source>Layers as Block</source>
        <translation>Calques en bloc</translation>
    </message>
    <message>
        <source>Layers as List</source>
        <translation>Calques en liste</translation>
    </message>
    <message>
        <source>Open Razive...</source>
        <translation>Ouvrir un Razive...</translation>
    </message>
    <message>
        <source>Flat...</source>
        <translation>Aplatir...</translation>
    </message>
    <message>
        <source>Group...</source>
        <translation>Grouper...</translation>
    </message>
    <message>
        <source>Attributes</source>
        <translation>Attributs</translation>
    </message>
    <message>
        <source>More Options</source>
        <translation>Plus d&apos;options</translation>
    </message>
    <message>
        <source>R extraction choose shape</source>
        <translation>Extraction R : choisir la forme</translation>
    </message>
    <message>
        <source>R extraction set port</source>
        <translation>Extraction R : choisir le port</translation>
    </message>
    <message>
        <source>C extraction add conductor</source>
        <translation>Extraction C : ajouter un conducteur</translation>
    </message>
    <message>
        <source>C extraction add ground</source>
        <translation>Extraction C : ajouter à la masse</translation>
    </message>
    <message>
        <source>C extraction clear all</source>
        <translation>Extraction C : tout effacer</translation>
    </message>
    <message>
        <source>Import Component</source>
        <translation>Importer un composant</translation>
    </message>
    <message>
        <source>Save of OpenAccess schematic</source>
        <translation>Enregistrement du schéma OpenAccess</translation>
    </message>
    <message>
        <source>Open of OpenAccess schematic</source>
        <translation>Ouverture du schéma OpenAccess</translation>
    </message>
    <message>
        <source>The units of the design have to be greater than 0.</source>
        <translation>Les unités du layout doivent être supérieures à 0.</translation>
    </message>
    <message>
        <source>not readable</source>
        <translation>illisible</translation>
    </message>
    <message>
        <source>No layers were found: nothing has changed.</source>
        <translation>Aucun calque trouvé : rien n&apos;a changé.</translation>
    </message>
    <message>
        <source>A merge has left both versions in the file, from line %1 on. Keep one of them in a text editor.</source>
        <translation>Une fusion a laissé les deux versions dans le fichier, à partir de la ligne %1. N&apos;en gardez qu&apos;une, à l&apos;aide d&apos;un éditeur de texte.</translation>
    </message>
</context>
<context>
    <name>Translator</name>
    <message>
        <source>Translation sources</source>
        <translation>Sources de traduction</translation>
    </message>
    <message>
        <source>Compiled translations</source>
        <translation>Traductions compilées</translation>
    </message>
    <message>
        <source>Cannot open stdin!? (%1)</source>
        <translation>Impossible d&apos;ouvrir stdin !? (%1)</translation>
    </message>
    <message>
        <source>Cannot open %1: %2</source>
        <translation>Impossible d&apos;ouvrir %1 : %2</translation>
    </message>
    <message>
        <source>Unknown format %1 for file %2</source>
        <translation>Format inconnu %1 du fichier %2</translation>
    </message>
    <message>
        <source>No loader for format %1 found</source>
        <translation>Aucun lecteur pour le format %1</translation>
    </message>
    <message>
        <source>Cannot save %1 files</source>
        <translation>Impossible d&apos;enregistrer des fichiers %1</translation>
    </message>
    <message>
        <source>Cannot open stdout!? (%1)</source>
        <translation>Impossible d&apos;ouvrir stdout !? (%1)</translation>
    </message>
    <message>
        <source>Cannot create %1: %2</source>
        <translation>Impossible de créer %1 : %2</translation>
    </message>
    <message>
        <source>No .qm saver available.</source>
        <translation>Impossible d&apos;enregistrer des fichiers .qm.</translation>
    </message>
    <message>
        <source>Not a translation source</source>
        <translation>Pas une source de traduction</translation>
    </message>
    <message>
        <source>Line %1: %2</source>
        <translation>Ligne %1 : %2</translation>
    </message>
</context>
<context>
    <name>aPlacerDialog</name>
    <message>
        <source>Automatic Placer</source>
        <translation>Placement automatique</translation>
    </message>
    <message>
        <source>digital</source>
        <translation>numérique</translation>
    </message>
    <message>
        <source>place digital cells</source>
        <translation>placer les cellules numériques</translation>
    </message>
    <message>
        <source>step and repeat layer:</source>
        <translation>calque de répétition :</translation>
    </message>
    <message>
        <source>analog</source>
        <translation>analogique</translation>
    </message>
    <message>
        <source>place analog cells</source>
        <translation>placer les cellules analogiques</translation>
    </message>
    <message>
        <source>cell distance:</source>
        <translation>distance entre cellules :</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
</context>
<context>
    <name>ap</name>
    <message>
        <source>Invalid Header</source>
        <translation>En-tête invalide</translation>
    </message>
    <message>
        <source>Unknown entry</source>
        <translation>Entrée inconnue</translation>
    </message>
    <message>
        <source>Open of AP-File</source>
        <translation>Ouverture du fichier AP</translation>
    </message>
    <message>
        <source>Import of AP-File</source>
        <translation>Import du fichier AP</translation>
    </message>
    <message>
        <source>Update with AP-File</source>
        <translation>Mise à jour avec le fichier AP</translation>
    </message>
    <message>
        <source>AP-File is not converted to the real layout. See documentation for details.</source>
        <translation>Le fichier AP n&apos;est pas converti en layout réel. Voir la documentation.</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Impossible d&apos;ouvrir le fichier.</translation>
    </message>
    <message>
        <source>Save of AP-File</source>
        <translation>Enregistrement du fichier AP</translation>
    </message>
    <message>
        <source>AP file format can not be saved. Choose an other format!</source>
        <translation>Le format AP ne peut pas être enregistré. Choisissez un autre format !</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>Le fichier est incomplet.</translation>
    </message>
    <message>
        <source>File corrupt.</source>
        <translation>Le fichier est endommagé.</translation>
    </message>
</context>
<context>
    <name>arcFields</name>
    <message>
        <source>center</source>
        <translation>centre</translation>
    </message>
    <message>
        <source>radius</source>
        <translation>rayon</translation>
    </message>
    <message>
        <source>angles</source>
        <translation>angles</translation>
    </message>
    <message>
        <source>start</source>
        <translation>début</translation>
    </message>
    <message>
        <source>end</source>
        <translation>fin</translation>
    </message>
    <message>
        <source>number of points</source>
        <translation>nombre de points</translation>
    </message>
</context>
<context>
    <name>backgroundDock</name>
    <message>
        <source>Background</source>
        <translation>Fond</translation>
    </message>
</context>
<context>
    <name>backgroundModule</name>
    <message>
        <source>Save of Background Images</source>
        <translation>Enregistrement des images de fond</translation>
    </message>
    <message>
        <source>File %1 can not be written.</source>
        <translation>Le fichier %1 ne peut pas être écrit.</translation>
    </message>
    <message>
        <source>scale x +</source>
        <translation>échelle x +</translation>
    </message>
    <message>
        <source>scale x -</source>
        <translation>échelle x -</translation>
    </message>
    <message>
        <source>scale y +</source>
        <translation>échelle y +</translation>
    </message>
    <message>
        <source>scale y -</source>
        <translation>échelle y -</translation>
    </message>
    <message>
        <source>lock x/y ratio</source>
        <translation>garder le rapport x/y</translation>
    </message>
    <message>
        <source>rotate ccw</source>
        <translation>tourner à gauche</translation>
    </message>
    <message>
        <source>rotate cw</source>
        <translation>tourner à droite</translation>
    </message>
    <message>
        <source>shear, move left bottom</source>
        <translation>incliner, bas vers la gauche</translation>
    </message>
    <message>
        <source>shear, move right bottom</source>
        <translation>incliner, bas vers la droite</translation>
    </message>
    <message>
        <source>shear, upper right side</source>
        <translation>incliner, côté droit vers le haut</translation>
    </message>
    <message>
        <source>shear, lower right side</source>
        <translation>incliner, côté droit vers le bas</translation>
    </message>
    <message>
        <source>reset shear</source>
        <translation>annuler l&apos;inclinaison</translation>
    </message>
    <message>
        <source>set shape color via color dialog</source>
        <translation>choisir la couleur des formes</translation>
    </message>
    <message>
        <source>choose shape color from image</source>
        <translation>prendre la couleur des formes dans l&apos;image</translation>
    </message>
    <message>
        <source>preview selected color</source>
        <translation>aperçu de la couleur choisie</translation>
    </message>
    <message>
        <source>set background color via color dialog</source>
        <translation>choisir la couleur du fond</translation>
    </message>
    <message>
        <source>choose background color from image</source>
        <translation>prendre la couleur du fond dans l&apos;image</translation>
    </message>
    <message>
        <source>preview background color</source>
        <translation>aperçu de la couleur du fond</translation>
    </message>
    <message>
        <source>Select Image</source>
        <translation>Choisir une image</translation>
    </message>
    <message>
        <source>anchor to center</source>
        <translation>ancre au centre</translation>
    </message>
    <message>
        <source>anchor to top left</source>
        <translation>ancre en haut à gauche</translation>
    </message>
    <message>
        <source>vectorize pixel mode</source>
        <translation>vectoriser par pixels</translation>
    </message>
    <message>
        <source>vectorize threshold mode</source>
        <translation>vectoriser par seuil</translation>
    </message>
    <message>
        <source>pixel graphics</source>
        <translation>images en pixels</translation>
    </message>
    <message>
        <source>plug ins</source>
        <translation>modules</translation>
    </message>
    <message>
        <source>all files</source>
        <translation>tous les fichiers</translation>
    </message>
    <message>
        <source>choose background image</source>
        <translation>choisir une image de fond</translation>
    </message>
    <message>
        <source>Aborted.</source>
        <translation>Interrompu.</translation>
    </message>
    <message>
        <source>%1 can not be loaded.</source>
        <translation>%1 ne peut pas être chargé.</translation>
    </message>
    <message>
        <source>No shapes found. Check the colors and the areas to ignore.</source>
        <translation>Aucune forme trouvée. Vérifiez les couleurs et les zones à ignorer.</translation>
    </message>
</context>
<context>
    <name>backgroundWidgetDialog</name>
    <message>
        <source>Form</source>
        <translation>Formulaire</translation>
    </message>
    <message>
        <source>Setup</source>
        <translation>Préférences</translation>
    </message>
    <message>
        <source>display mode</source>
        <translation>mode d&apos;affichage</translation>
    </message>
    <message>
        <source>mix images and shapes</source>
        <translation>mélanger images et formes</translation>
    </message>
    <message>
        <source>images in background</source>
        <translation>images à l&apos;arrière-plan</translation>
    </message>
    <message>
        <source>images in front of shapes</source>
        <translation>images devant les formes</translation>
    </message>
    <message>
        <source>all images</source>
        <translation>toutes les images</translation>
    </message>
    <message>
        <source>image</source>
        <translation>image</translation>
    </message>
    <message>
        <source>position</source>
        <translation>position</translation>
    </message>
    <message>
        <source>anchor</source>
        <translation>ancre</translation>
    </message>
    <message>
        <source>center</source>
        <translation>centre</translation>
    </message>
    <message>
        <source>top left</source>
        <translation>en haut à gauche</translation>
    </message>
    <message>
        <source>Xanchor</source>
        <translation>Ancre X</translation>
    </message>
    <message>
        <source>Yanchor</source>
        <translation>Ancre Y</translation>
    </message>
    <message>
        <source>scale</source>
        <translation>échelle</translation>
    </message>
    <message>
        <source>(userunits/pixel)</source>
        <translation>(unités/pixel)</translation>
    </message>
    <message>
        <source>rotation</source>
        <translation>rotation</translation>
    </message>
    <message>
        <source>shear</source>
        <translation>inclinaison</translation>
    </message>
    <message>
        <source>Vectorize</source>
        <translation>Vectoriser</translation>
    </message>
    <message>
        <source>Pixel</source>
        <translation>Pixel</translation>
    </message>
    <message>
        <source>shape color</source>
        <translation>couleur des formes</translation>
    </message>
    <message>
        <source>range:</source>
        <translation>plage :</translation>
    </message>
    <message>
        <source>ignore</source>
        <translation>ignorer</translation>
    </message>
    <message>
        <source>pixel</source>
        <translation>pixels</translation>
    </message>
    <message>
        <source>Threshold</source>
        <translation>Seuil</translation>
    </message>
    <message>
        <source>background color</source>
        <translation>couleur du fond</translation>
    </message>
    <message>
        <source>threshold</source>
        <translation>seuil</translation>
    </message>
    <message>
        <source>rising</source>
        <translation>montant</translation>
    </message>
    <message>
        <source>faling</source>
        <translation>descendant</translation>
    </message>
</context>
<context>
    <name>barcodeMode</name>
    <message>
        <source>Cannot read barcode!</source>
        <translation>Code-barres illisible !</translation>
    </message>
    <message>
        <source>Barcode Reader</source>
        <translation>Lecteur de codes-barres</translation>
    </message>
    <message>
        <source>Content of the Barcode:</source>
        <translation>Contenu du code-barres :</translation>
    </message>
</context>
<context>
    <name>barcodeModule</name>
    <message>
        <source>%1 can not hold this text!</source>
        <translation>%1 ne peut pas contenir ce texte !</translation>
    </message>
    <message>
        <source>The area is too small for this barcode!</source>
        <translation>La surface est trop petite pour ce code-barres !</translation>
    </message>
</context>
<context>
    <name>boardLayers</name>
    <message>
        <source>Disabled layer is not saved</source>
        <translation>Un calque désactivé n&apos;est pas enregistré</translation>
    </message>
</context>
<context>
    <name>boolOnLayerDialog</name>
    <message>
        <source>Bool on Layer</source>
        <translation>Booléen sur calque</translation>
    </message>
    <message>
        <source>layer set A</source>
        <translation>calques A</translation>
    </message>
    <message>
        <source>layer set B</source>
        <translation>calques B</translation>
    </message>
    <message>
        <source>boolean operation</source>
        <translation>opération booléenne</translation>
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
        <translation>AouexB</translation>
    </message>
    <message>
        <source>A merge</source>
        <translation>A fusion</translation>
    </message>
    <message>
        <source>A invert</source>
        <translation>A inverse</translation>
    </message>
    <message>
        <source>A xor</source>
        <translation>A ouex</translation>
    </message>
    <message>
        <source>result layer</source>
        <translation>calque du résultat</translation>
    </message>
    <message>
        <source>delete layer before</source>
        <translation>vider d&apos;abord le calque</translation>
    </message>
    <message>
        <source>frames</source>
        <translation>cadres</translation>
    </message>
    <message>
        <source>auto</source>
        <translation>auto</translation>
    </message>
    <message>
        <source>border:</source>
        <translation>bord :</translation>
    </message>
    <message>
        <source>no merge</source>
        <translation>sans fusion</translation>
    </message>
    <message>
        <source>merge small
shapes</source>
        <translation>fusionner les
petites formes</translation>
    </message>
    <message>
        <source>merge all</source>
        <translation>tout fusionner</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
</context>
<context>
    <name>booleanHandler</name>
    <message>
        <source>Boolean: complete. The result lies above the shapes that layer %1 had before.</source>
        <translation>Opération booléenne : terminée. Le résultat se trouve au-dessus des formes que le calque %1 avait déjà.</translation>
    </message>
    <message>
        <source>The recording begins anew with the groups A and B: please set them again.</source>
        <translation>L&apos;enregistrement reprend avec les groupes A et B : veuillez les redéfinir.</translation>
    </message>
    <message>
        <source>Another cell has been opened meanwhile. Please set the groups A and B again.</source>
        <translation>Une autre cellule a été ouverte entre-temps. Veuillez redéfinir les groupes A et B.</translation>
    </message>
    <message>
        <source>Error: Operation in progress. Please wait!</source>
        <translation>Erreur : opération en cours. Veuillez patienter !</translation>
    </message>
    <message>
        <source>boolean operation: no shape set</source>
        <translation>opération booléenne : aucune forme choisie</translation>
    </message>
    <message>
        <source>boolean operation failed: the shapes stay as they are</source>
        <translation>opération booléenne échouée : les formes restent telles quelles</translation>
    </message>
    <message>
        <source>Merge selected shapes to layer:</source>
        <translation>Fusionner les formes sélectionnées vers le calque :</translation>
    </message>
    <message>
        <source>&quot;%1&quot; is no operation: the result is A+B. There are %2</source>
        <translation>« %1 » n&apos;est pas une opération : le résultat est A+B. Il y a %2</translation>
    </message>
</context>
<context>
    <name>booleanThreadManager</name>
    <message>
        <source>Boolean: failed, a part of the result is missing</source>
        <translation>Booléen : échec, une partie du résultat manque</translation>
    </message>
    <message>
        <source>Boolean: failed, the memory is full</source>
        <translation>Booléen : échec, la mémoire est pleine</translation>
    </message>
</context>
<context>
    <name>boxEdges</name>
    <message>
        <source>top</source>
        <translation>haut</translation>
    </message>
    <message>
        <source>left</source>
        <translation>gauche</translation>
    </message>
    <message>
        <source>width</source>
        <translation>largeur</translation>
    </message>
    <message>
        <source>height</source>
        <translation>hauteur</translation>
    </message>
    <message>
        <source>right</source>
        <translation>droite</translation>
    </message>
    <message>
        <source>bottom</source>
        <translation>bas</translation>
    </message>
</context>
<context>
    <name>boxpropertiesdialog</name>
    <message>
        <source>Box Properties</source>
        <translation>Propriétés du rectangle</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>calque</translation>
    </message>
    <message>
        <source>datatype</source>
        <translation>type de données</translation>
    </message>
    <message>
        <source>coordinates</source>
        <translation>coordonnées</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
</context>
<context>
    <name>brd</name>
    <message>
        <source>Unknown main entry</source>
        <translation>Entrée principale inconnue</translation>
    </message>
    <message>
        <source>%1 (line %2)</source>
        <translation>%1 (ligne %2)</translation>
    </message>
    <message>
        <source>unknown/unsupported element</source>
        <translation>élément inconnu/non pris en charge</translation>
    </message>
    <message>
        <source>Unknown package</source>
        <translation>Boîtier inconnu</translation>
    </message>
    <message>
        <source>Open of File</source>
        <translation>Ouverture du fichier</translation>
    </message>
    <message>
        <source>Import of File</source>
        <translation>Import du fichier</translation>
    </message>
    <message>
        <source>Update with File</source>
        <translation>Mise à jour avec le fichier</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Impossible d&apos;ouvrir le fichier.</translation>
    </message>
    <message>
        <source>What takes copper away is left out.</source>
        <translation>Les découpes dans le cuivre sont omises.</translation>
    </message>
    <message>
        <source>A pour is drawn without gaps around other nets.</source>
        <translation>Un plan de cuivre est dessiné sans isolement autour des autres nets.</translation>
    </message>
</context>
<context>
    <name>cell</name>
    <message>
        <source>Flatten</source>
        <translation>Aplatir</translation>
    </message>
</context>
<context>
    <name>cellSelectDialog</name>
    <message>
        <source>Select Cell</source>
        <translation>Choisir la cellule</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
</context>
<context>
    <name>cellrefarraypropertiesdialog</name>
    <message>
        <source>Cellrefarray Properties</source>
        <translation>Propriétés de la matrice de cellules</translation>
    </message>
    <message>
        <source>cell</source>
        <translation>cellule</translation>
    </message>
    <message>
        <source>transformation</source>
        <translation>transformation</translation>
    </message>
    <message>
        <source>origin</source>
        <translation>origine</translation>
    </message>
    <message>
        <source>repeat</source>
        <translation>répétition</translation>
    </message>
    <message>
        <source>step x</source>
        <translation>pas x</translation>
    </message>
    <message>
        <source>step y</source>
        <translation>pas y</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
</context>
<context>
    <name>cellrefpropertiesdialog</name>
    <message>
        <source>Cellref Properties</source>
        <translation>Propriétés de la référence</translation>
    </message>
    <message>
        <source>cell</source>
        <translation>cellule</translation>
    </message>
    <message>
        <source>origin</source>
        <translation>origine</translation>
    </message>
    <message>
        <source>transformation</source>
        <translation>transformation</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
</context>
<context>
    <name>checkRun</name>
    <message>
        <source>, %1 shapes checked.</source>
        <translation>, %1 formes contrôlées.</translation>
    </message>
    <message>
        <source>layer %1 is empty</source>
        <translation>le calque %1 est vide</translation>
    </message>
    <message>
        <source>nothing on layer %1 in view</source>
        <translation>rien sur le calque %1 dans la vue</translation>
    </message>
    <message>
        <source>nothing on layer %1 in the region</source>
        <translation>rien sur le calque %1 dans la région</translation>
    </message>
    <message>
        <source>self-intersections that were repaired when the file was read: %1</source>
        <translation>auto-intersections réparées à la lecture du fichier : %1</translation>
    </message>
    <message>
        <source>There is no region to check yet. Define one, or check the whole cell.</source>
        <translation>Il n&apos;y a pas encore de région à vérifier. Définissez-en une ou vérifiez toute la cellule.</translation>
    </message>
    <message>
        <source>A layer to check doesn&apos;t exist.</source>
        <translation>Un calque à vérifier n&apos;existe pas.</translation>
    </message>
    <message>
        <source>no errors</source>
        <translation>aucune erreur</translation>
    </message>
    <message>
        <source>%1 errors</source>
        <translation>%1 erreurs</translation>
    </message>
    <message>
        <source>%1 errors, the first ones have markers</source>
        <translation>%1 erreurs, les premières sont marquées</translation>
    </message>
    <message>
        <source>The windows are too small for the area: there would be more than ten million.</source>
        <translation>Les fenêtres sont trop petites pour la surface : il y en aurait plus de dix millions.</translation>
    </message>
    <message>
        <source>The memory is full.</source>
        <translation>La mémoire est pleine.</translation>
    </message>
    <message>
        <source>not completed</source>
        <translation>incomplet</translation>
    </message>
    <message>
        <source>without shapes that are surrounded all round: &quot;Inside&quot; measures those</source>
        <translation>sans les formes entourées de tous côtés : &quot;À l&apos;intérieur&quot; les mesure</translation>
    </message>
    <message>
        <source>without shapes up to twice the distance in size: they always pass</source>
        <translation>sans les formes jusqu&apos;au double de la distance : elles passent toujours</translation>
    </message>
    <message>
        <source>violations in the list: %1</source>
        <translation>violations dans la liste : %1</translation>
    </message>
    <message>
        <source>in view only</source>
        <translation>seulement dans la vue</translation>
    </message>
    <message>
        <source>in the region only</source>
        <translation>seulement dans la région</translation>
    </message>
</context>
<context>
    <name>cif</name>
    <message>
        <source>File corrupt.</source>
        <translation>Le fichier est endommagé.</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>Le fichier est incomplet.</translation>
    </message>
    <message>
        <source>Unknown entry</source>
        <translation>Entrée inconnue</translation>
    </message>
    <message>
        <source>Entry not used</source>
        <translation>Entrée non utilisée</translation>
    </message>
    <message>
        <source>&quot;4A&quot; Declare cell boundary</source>
        <translation>« 4A » Déclarer la limite de cellule</translation>
    </message>
    <message>
        <source>&quot;4B&quot; Attach instance name to cell</source>
        <translation>« 4B » Attacher un nom d&apos;instance à la cellule</translation>
    </message>
    <message>
        <source>&quot;4&quot; not known</source>
        <translation>« 4 » inconnu</translation>
    </message>
    <message>
        <source>Box outside cell. Element ignored.</source>
        <translation>Rectangle hors d&apos;une cellule. Élément ignoré.</translation>
    </message>
    <message>
        <source>Polygon outside cell. Element ignored.</source>
        <translation>Polygone hors d&apos;une cellule. Élément ignoré.</translation>
    </message>
    <message>
        <source>Path outside cell. Element ignored.</source>
        <translation>Chemin hors d&apos;une cellule. Élément ignoré.</translation>
    </message>
    <message>
        <source>Circle outside cell. Element ignored.</source>
        <translation>Cercle hors d&apos;une cellule. Élément ignoré.</translation>
    </message>
    <message>
        <source>Cell reference outside cell. Element ignored.</source>
        <translation>Référence hors d&apos;une cellule. Élément ignoré.</translation>
    </message>
    <message>
        <source>Unknown transformation</source>
        <translation>Transformation inconnue</translation>
    </message>
    <message>
        <source>Open of CIF-File</source>
        <translation>Ouverture du fichier CIF</translation>
    </message>
    <message>
        <source>Import of CIF-File</source>
        <translation>Import du fichier CIF</translation>
    </message>
    <message>
        <source>Update with CIF-File</source>
        <translation>Mise à jour avec le fichier CIF</translation>
    </message>
    <message>
        <source>Absolute width is not possible in CIF format.</source>
        <translation>Les largeurs absolues ne sont pas possibles au format CIF.</translation>
    </message>
    <message>
        <source>Text is saved as &quot;4N&quot; record (signal label)</source>
        <translation>Texte enregistré comme « 4N » (nom de signal)</translation>
    </message>
    <message>
        <source>cellref magnification is ignored</source>
        <translation>l&apos;agrandissement de la référence est ignoré</translation>
    </message>
    <message>
        <source>Array is too large for the file, data lost!</source>
        <translation>La matrice est trop grande pour le fichier, données perdues !</translation>
    </message>
    <message>
        <source>circular cell reference, saving not possible</source>
        <translation>référence circulaire entre cellules, enregistrement impossible</translation>
    </message>
    <message>
        <source>Save of CIF-File</source>
        <translation>Enregistrement du fichier CIF</translation>
    </message>
    <message>
        <source>Numbers are missing, damaged or out of range.</source>
        <translation>Des nombres manquent, sont endommagés ou hors limites.</translation>
    </message>
    <message>
        <source>Blanks, commas and semicolons can not be saved in texts of CIF files.</source>
        <translation>Les espaces, virgules et points-virgules ne peuvent pas être enregistrés dans les textes des fichiers CIF.</translation>
    </message>
</context>
<context>
    <name>command</name>
    <message>
        <source>Change of the design</source>
        <translation>Modification du dessin</translation>
    </message>
</context>
<context>
    <name>compSelectDialog</name>
    <message>
        <source>Select Component</source>
        <translation>Choisir un composant</translation>
    </message>
</context>
<context>
    <name>componentChooser</name>
    <message>
        <source>Select Library</source>
        <translation>Choisir une bibliothèque</translation>
    </message>
</context>
<context>
    <name>componentFields</name>
    <message>
        <source>component</source>
        <translation>composant</translation>
    </message>
    <message>
        <source>devicename</source>
        <translation>nom du dispositif</translation>
    </message>
    <message>
        <source>delete item</source>
        <translation>supprimer l&apos;élément</translation>
    </message>
    <message>
        <source>add item</source>
        <translation>ajouter un élément</translation>
    </message>
    <message>
        <source>parameter</source>
        <translation>paramètre</translation>
    </message>
    <message>
        <source>value</source>
        <translation>valeur</translation>
    </message>
</context>
<context>
    <name>components</name>
    <message>
        <source>Component</source>
        <translation>Composant</translation>
    </message>
    <message>
        <source>Select Component</source>
        <translation>Choisir un composant</translation>
    </message>
    <message>
        <source>Import to Library</source>
        <translation>Importer dans la bibliothèque</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Impossible d&apos;ouvrir le fichier.</translation>
    </message>
    <message>
        <source>File contains no component.</source>
        <translation>Le fichier ne contient aucun composant.</translation>
    </message>
    <message>
        <source>The component can&apos;t be saved in its library.</source>
        <translation>Le composant ne peut pas être enregistré dans sa bibliothèque.</translation>
    </message>
    <message>
        <source>Somebody else has changed it there.</source>
        <translation>Quelqu&apos;un d&apos;autre l&apos;y a modifié.</translation>
    </message>
    <message>
        <source>The library is too large.</source>
        <translation>La bibliothèque est trop grande.</translation>
    </message>
</context>
<context>
    <name>csv</name>
    <message>
        <source>Line without numbers ignored</source>
        <translation>Ligne sans nombres ignorée</translation>
    </message>
    <message>
        <source>File corrupt: no line has two numbers with &quot;%1&quot; between them.</source>
        <translation>Fichier corrompu : aucune ligne n&apos;a deux nombres séparés par &quot;%1&quot;.</translation>
    </message>
    <message>
        <source>Open of CSV-File</source>
        <translation>Ouverture du fichier CSV</translation>
    </message>
    <message>
        <source>Import of CSV-File</source>
        <translation>Import du fichier CSV</translation>
    </message>
    <message>
        <source>Update with CSV-File</source>
        <translation>Mise à jour avec le fichier CSV</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Impossible d&apos;ouvrir le fichier.</translation>
    </message>
    <message>
        <source>Save of CSV-File</source>
        <translation>Enregistrement du fichier CSV</translation>
    </message>
    <message>
        <source>Only selected path and polygon elements in the current cell will be saved.</source>
        <translation>Seuls les chemins et polygones sélectionnés de la cellule actuelle sont enregistrés.</translation>
    </message>
    <message>
        <source>No box, path or polygon is selected: only these are saved.</source>
        <translation>Aucun rectangle, chemin ou polygone n&apos;est sélectionné : seuls ceux-ci sont enregistrés.</translation>
    </message>
</context>
<context>
    <name>dataEntryDialog</name>
    <message>
        <source>Barcode</source>
        <translation>Code-barres</translation>
    </message>
    <message>
        <source>Enter the barcode data:</source>
        <translation>Contenu du code-barres :</translation>
    </message>
</context>
<context>
    <name>dc2</name>
    <message>
        <source>unsupported entity</source>
        <translation>élément non pris en charge</translation>
    </message>
    <message>
        <source>The unit of the file is no number.</source>
        <translation>L&apos;unité du fichier n&apos;est pas un nombre.</translation>
    </message>
    <message>
        <source>layer out of range</source>
        <translation>calque hors limites</translation>
    </message>
    <message>
        <source>Open of DC2-File/NPGS</source>
        <translation>Ouverture du fichier DC2/NPGS</translation>
    </message>
    <message>
        <source>Import of DC2-File/NPGS</source>
        <translation>Import du fichier DC2/NPGS</translation>
    </message>
    <message>
        <source>Update with DC2-File/NPGS</source>
        <translation>Mise à jour avec le fichier DC2/NPGS</translation>
    </message>
    <message>
        <source>Save of DC2-File/NPGS</source>
        <translation>Enregistrement du fichier DC2/NPGS</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>Le fichier est incomplet.</translation>
    </message>
</context>
<context>
    <name>def</name>
    <message>
        <source>File is incomplete.</source>
        <translation>Le fichier est incomplet.</translation>
    </message>
    <message>
        <source>can not process entry</source>
        <translation>entrée impossible à traiter</translation>
    </message>
    <message>
        <source>Unknown orientation</source>
        <translation>Orientation inconnue</translation>
    </message>
    <message>
        <source>Open of DEF-File</source>
        <translation>Ouverture du fichier DEF</translation>
    </message>
    <message>
        <source>Import of DEF-File</source>
        <translation>Import du fichier DEF</translation>
    </message>
    <message>
        <source>Update with DEF-File</source>
        <translation>Mise à jour avec le fichier DEF</translation>
    </message>
    <message>
        <source>The DEF file format is strong connected with the corresponding LEF file. For a correct display please open the corresponding LEF file first and then import or attach the DEF file.</source>
        <translation>Un fichier DEF est étroitement lié à son fichier LEF. Pour un affichage correct, ouvrez d&apos;abord le fichier LEF, puis importez ou ajoutez le fichier DEF.</translation>
    </message>
    <message>
        <source>File corrupt!</source>
        <translation>Le fichier est endommagé !</translation>
    </message>
    <message>
        <source>Unknown layer</source>
        <translation>Calque inconnu</translation>
    </message>
    <message>
        <source>Too many vias, data lost!</source>
        <translation>Trop de vias, données perdues !</translation>
    </message>
    <message>
        <source>Unknown routing rule, wires have the width of their layer.</source>
        <translation>Règle de routage inconnue, les fils ont la largeur de leur calque.</translation>
    </message>
    <message>
        <source>Unknown via</source>
        <translation>Via inconnu</translation>
    </message>
    <message>
        <source>Turned cells may lie in wrong places, since their size isn&apos;t known. Attach their LEF file first, or set the layer of their bounding boxes.</source>
        <translation>Des cellules tournées sont peut-être mal placées, car leur taille est inconnue. Joignez d&apos;abord leur fichier LEF, ou réglez le calque de leurs cadres.</translation>
    </message>
</context>
<context>
    <name>densityFillDialog</name>
    <message>
        <source>Density Fill</source>
        <translation>Remplissage de densité</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>calque</translation>
    </message>
    <message>
        <source>density</source>
        <translation>densité</translation>
    </message>
    <message>
        <source>minimum distances</source>
        <translation>distances minimales</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
</context>
<context>
    <name>describedCells</name>
    <message>
        <source>Changed cells lose the properties that they had in the file.</source>
        <translation>Les cellules modifiées perdent les propriétés qu&apos;elles avaient dans le fichier.</translation>
    </message>
    <message>
        <source>Only GDSII files keep the parameters of cells.</source>
        <translation>Seuls les fichiers GDSII conservent les paramètres des cellules.</translation>
    </message>
    <message>
        <source>Only OASIS files keep the properties of cells.</source>
        <translation>Seuls les fichiers OASIS conservent les propriétés des cellules.</translation>
    </message>
    <message>
        <source>Only the opened file keeps the parameters of cells.</source>
        <translation>Seul le fichier ouvert conserve les paramètres des cellules.</translation>
    </message>
</context>
<context>
    <name>designPage</name>
    <message>
        <source>user units</source>
        <translation>unités utilisateur</translation>
    </message>
    <message>
        <source>database units</source>
        <translation>unités de base</translation>
    </message>
    <message>
        <source>keep resulting size of design</source>
        <translation>garder la taille réelle du dessin</translation>
    </message>
    <message>
        <source>keep coordinates, scale resulting size</source>
        <translation>garder les coordonnées, changer la taille réelle</translation>
    </message>
    <message>
        <source>Maskwerk</source>
        <translation>Maskwerk</translation>
    </message>
    <message>
        <source>The design is too large for this database unit. It keeps its present one.</source>
        <translation>Le dessin est trop grand pour cette unité de base. Il garde la sienne.</translation>
    </message>
</context>
<context>
    <name>detachHolesDialog</name>
    <message>
        <source>Separate Holes</source>
        <translation>Séparer les trous</translation>
    </message>
    <message>
        <source>outline layer</source>
        <translation>calque des contours</translation>
    </message>
    <message>
        <source>hole layer</source>
        <translation>calque des trous</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
</context>
<context>
    <name>display3d</name>
    <message>
        <source>top</source>
        <translation>haut</translation>
    </message>
    <message>
        <source>bottom</source>
        <translation>bas</translation>
    </message>
</context>
<context>
    <name>displayCellDialog</name>
    <message>
        <source>Display Cells</source>
        <translation>Afficher les cellules</translation>
    </message>
    <message>
        <source>show name</source>
        <translation>afficher le nom</translation>
    </message>
    <message>
        <source>show cell</source>
        <translation>afficher la cellule</translation>
    </message>
    <message>
        <source>show origin</source>
        <translation>afficher l&apos;origine</translation>
    </message>
    <message>
        <source>depth</source>
        <translation>profondeur</translation>
    </message>
    <message>
        <source>unlimited</source>
        <translation>illimitée</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
</context>
<context>
    <name>displayPage</name>
    <message>
        <source>general</source>
        <translation>général</translation>
    </message>
    <message>
        <source>paint engine</source>
        <translation>moteur de dessin</translation>
    </message>
    <message>
        <source>unsorted</source>
        <translation>non trié</translation>
    </message>
    <message>
        <source>sorted (like 3d view)</source>
        <translation>trié (comme la vue 3D)</translation>
    </message>
    <message>
        <source>transparent</source>
        <translation>transparent</translation>
    </message>
    <message>
        <source>Changes will take effect after program restart!</source>
        <translation>Les changements prendront effet au redémarrage du programme !</translation>
    </message>
    <message>
        <source>mouse form</source>
        <translation>forme de la souris</translation>
    </message>
    <message>
        <source>mouse</source>
        <translation>souris</translation>
    </message>
    <message>
        <source>background</source>
        <translation>fond</translation>
    </message>
    <message>
        <source>grid</source>
        <translation>grille</translation>
    </message>
    <message>
        <source>select</source>
        <translation>sélection</translation>
    </message>
    <message>
        <source>highlight </source>
        <translation>surbrillance </translation>
    </message>
    <message>
        <source>zero</source>
        <translation>zéro</translation>
    </message>
    <message>
        <source>text</source>
        <translation>texte</translation>
    </message>
    <message>
        <source>font</source>
        <translation>police</translation>
    </message>
    <message>
        <source>iteration</source>
        <translation>itérations</translation>
    </message>
    <message>
        <source>Information text size (e.g. ruler)</source>
        <translation>Taille des textes d&apos;information (p. ex. règle)</translation>
    </message>
    <message>
        <source>pixel</source>
        <translation>pixels</translation>
    </message>
    <message>
        <source>drawing</source>
        <translation>dessin</translation>
    </message>
    <message>
        <source>cellrefs</source>
        <translation>références</translation>
    </message>
    <message>
        <source>show name</source>
        <translation>afficher le nom</translation>
    </message>
    <message>
        <source>show cell</source>
        <translation>afficher la cellule</translation>
    </message>
    <message>
        <source>show origin</source>
        <translation>afficher l&apos;origine</translation>
    </message>
    <message>
        <source>depth</source>
        <translation>profondeur</translation>
    </message>
    <message>
        <source>unlimited</source>
        <translation>illimitée</translation>
    </message>
    <message>
        <source>grid automatic</source>
        <translation>grille automatique</translation>
    </message>
    <message>
        <source>minimum grid</source>
        <translation>grille minimale</translation>
    </message>
    <message>
        <source>offset</source>
        <translation>décalage</translation>
    </message>
    <message>
        <source>render text</source>
        <translation>dessiner les textes</translation>
    </message>
    <message>
        <source>ignore rotation and mirror
 of text elements</source>
        <translation>ignorer la rotation et le reflet
des textes</translation>
    </message>
    <message>
        <source>edit in place</source>
        <translation>édition sur place</translation>
    </message>
    <message>
        <source>display surround</source>
        <translation>afficher l&apos;environnement</translation>
    </message>
</context>
<context>
    <name>drawingField</name>
    <message>
        <source>Error: Operation in progress. Please wait!</source>
        <translation>Erreur : opération en cours. Veuillez patienter !</translation>
    </message>
    <message>
        <source>Move/Scale</source>
        <translation>Déplacer/Mettre à l&apos;échelle</translation>
    </message>
    <message>
        <source>Copy/Move</source>
        <translation>Copier/Déplacer</translation>
    </message>
    <message>
        <source>Add to</source>
        <translation>Ajouter à</translation>
    </message>
    <message>
        <source>Subtract from</source>
        <translation>Soustraire de</translation>
    </message>
    <message>
        <source>Cell Descent</source>
        <translation>Entrer dans la cellule</translation>
    </message>
    <message>
        <source>Shapes pasted: %1. They lie exactly on the copied ones.</source>
        <translation>Formes collées : %1. Elles se trouvent exactement sur les formes copiées.</translation>
    </message>
    <message>
        <source>pattern search: %1% completed</source>
        <translation>recherche de motif : %1% terminé</translation>
    </message>
    <message>
        <source>This change is not recorded.</source>
        <translation>Ce changement n&apos;est pas enregistré.</translation>
    </message>
    <message>
        <source>This change can&apos;t be undone.</source>
        <translation>Ce changement ne peut pas être annulé.</translation>
    </message>
    <message>
        <source>Not recorded: this change is older than the recording.</source>
        <translation>Non enregistré : ce changement est antérieur à l&apos;enregistrement.</translation>
    </message>
    <message>
        <source>&quot;%1&quot; was left out: it would contain itself</source>
        <translation>« %1 » a été omis : il se contiendrait lui-même</translation>
    </message>
    <message>
        <source>Rotate</source>
        <translation>Tourner</translation>
    </message>
    <message>
        <source>Enter Angle:</source>
        <translation>Angle :</translation>
    </message>
    <message>
        <source>Lower Left</source>
        <translation>En bas à gauche</translation>
    </message>
    <message>
        <source>Upper Right</source>
        <translation>En haut à droite</translation>
    </message>
    <message>
        <source>Center</source>
        <translation>Centre</translation>
    </message>
    <message>
        <source>Align Value</source>
        <translation>Valeur d&apos;alignement</translation>
    </message>
    <message>
        <source>Enter value:</source>
        <translation>Valeur :</translation>
    </message>
    <message>
        <source>repeat copy</source>
        <translation>répéter la copie</translation>
    </message>
    <message>
        <source>number repetitions</source>
        <translation>nombre de répétitions</translation>
    </message>
    <message>
        <source>The last copies would lie outside the drawing area!</source>
        <translation>Les dernières copies sortiraient de la zone de dessin !</translation>
    </message>
    <message>
        <source>no cellrefs exists</source>
        <translation>aucune référence</translation>
    </message>
    <message>
        <source>Add Text</source>
        <translation>Ajouter un texte</translation>
    </message>
    <message>
        <source>Enter Text:</source>
        <translation>Texte :</translation>
    </message>
    <message>
        <source>Box</source>
        <translation>Rectangle</translation>
    </message>
    <message>
        <source>Polygon</source>
        <translation>Polygone</translation>
    </message>
    <message>
        <source>Path</source>
        <translation>Chemin</translation>
    </message>
    <message>
        <source>Text</source>
        <translation>Texte</translation>
    </message>
    <message>
        <source>Printing %1 %</source>
        <translation>Impression %1 %</translation>
    </message>
    <message>
        <source>File %1 can not be written.</source>
        <translation>Le fichier %1 ne peut pas être écrit.</translation>
    </message>
    <message>
        <source>The selection would lie outside the drawing area!</source>
        <translation>La sélection sortirait de la zone de dessin !</translation>
    </message>
    <message>
        <source>Generate Set View Macro</source>
        <translation>Générer la macro de vue</translation>
    </message>
    <message>
        <source>The memory doesn&apos;t suffice: there is no way back.</source>
        <translation>La mémoire ne suffit pas : aucun retour n’est possible.</translation>
    </message>
    <message>
        <source>No layer with a thickness lies along this line.</source>
        <translation>Aucun calque ayant une épaisseur ne se trouve le long de cette ligne.</translation>
    </message>
    <message>
        <source>The layer of this shape is locked.</source>
        <translation>Le calque de cette forme est verrouillé.</translation>
    </message>
    <message>
        <source>Cellref</source>
        <translation>Référence</translation>
    </message>
    <message>
        <source>CellrefArray</source>
        <translation>Matrice</translation>
    </message>
    <message>
        <source>Placed cells can&apos;t be stretched: they have the mean of both factors now.</source>
        <translation>Les cellules placées ne peuvent pas être étirées : elles ont maintenant la moyenne des deux facteurs.</translation>
    </message>
    <message>
        <source>The cell would lie outside the drawing area!</source>
        <translation>La cellule se trouverait hors de la zone de dessin !</translation>
    </message>
    <message>
        <source>no differences from %1</source>
        <translation>aucune différence avec %1</translation>
    </message>
    <message>
        <source>%1 elements only here, %2 only in %3</source>
        <translation>%1 éléments seulement ici, %2 seulement dans %3</translation>
    </message>
    <message>
        <source>Layers have other numbers here: %1.</source>
        <translation>Des couches ont d&apos;autres numéros ici : %1.</translation>
    </message>
    <message>
        <source>Renamed to make way for pasted cells: %1</source>
        <translation>Renommées pour faire place aux cellules collées : %1</translation>
    </message>
    <message>
        <source>Dropped. A double click or Return ends a shape.</source>
        <translation>Abandonné. Un double clic ou Entrée termine une forme.</translation>
    </message>
    <message>
        <source>Nothing drawn: the points have no area.</source>
        <translation>Rien n&apos;a été dessiné : les points n&apos;ont pas de surface.</translation>
    </message>
    <message>
        <source>This wire lies in the cell &quot;%1&quot;.</source>
        <translation>Cette piste se trouve dans la cellule « %1 ».</translation>
    </message>
</context>
<context>
    <name>drawnCell</name>
    <message>
        <source>The file shows the cell %1.</source>
        <translation>Le fichier montre la cellule %1.</translation>
    </message>
</context>
<context>
    <name>drc</name>
    <message>
        <source>Design Rule Checker on cell </source>
        <translation>Contrôle des règles de la cellule </translation>
    </message>
    <message>
        <source>Choose layer to display drc violations:</source>
        <translation>Calque où afficher les violations DRC :</translation>
    </message>
    <message>
        <source>Design Rule Checker</source>
        <translation>Contrôle des règles de dessin</translation>
    </message>
    <message>
        <source>Choose noDRC-layer:</source>
        <translation>Choisir le calque sans DRC :</translation>
    </message>
    <message>
        <source>Can not write the violation list: </source>
        <translation>Impossible d&apos;écrire la liste des violations : </translation>
    </message>
    <message>
        <source>A rule check is still running, abort it?</source>
        <translation>Un contrôle des règles est encore en cours, l&apos;interrompre ?</translation>
    </message>
    <message>
        <source>DRC Min Size</source>
        <translation>DRC taille minimale</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>calque</translation>
    </message>
    <message>
        <source>minimum size</source>
        <translation>taille minimale</translation>
    </message>
    <message>
        <source>options</source>
        <translation>options</translation>
    </message>
    <message>
        <source>merge before check
(avoids error on joining elements)</source>
        <translation>fusionner avant le contrôle
(évite les erreurs aux jonctions)</translation>
    </message>
    <message>
        <source>mark sharp angles as error</source>
        <translation>angles aigus comptés comme erreurs</translation>
    </message>
    <message>
        <source>DRC Overlapping Elements</source>
        <translation>DRC éléments superposés</translation>
    </message>
    <message>
        <source>overlapping elements</source>
        <translation>éléments superposés</translation>
    </message>
    <message>
        <source>DRC Min Element Distance</source>
        <translation>DRC distance minimale entre éléments</translation>
    </message>
    <message>
        <source>minimum distance</source>
        <translation>distance minimale</translation>
    </message>
    <message>
        <source>DRC Min Notches</source>
        <translation>DRC encoches minimales</translation>
    </message>
    <message>
        <source>minimum notch size</source>
        <translation>taille minimale des encoches</translation>
    </message>
    <message>
        <source>merge before check</source>
        <translation>fusionner avant le contrôle</translation>
    </message>
    <message>
        <source>mark slots as error</source>
        <translation>fentes comptées comme erreurs</translation>
    </message>
    <message>
        <source>DRC No Holes</source>
        <translation>DRC sans trous</translation>
    </message>
    <message>
        <source>no holes</source>
        <translation>sans trous</translation>
    </message>
    <message>
        <source>DRC Width Dependent Distance</source>
        <translation>DRC distance selon la largeur</translation>
    </message>
    <message>
        <source>width and minimum distance</source>
        <translation>largeur et distance minimale</translation>
    </message>
    <message>
        <source>width</source>
        <translation>largeur</translation>
    </message>
    <message>
        <source>distance</source>
        <translation>distance</translation>
    </message>
    <message>
        <source>DRC Dimension</source>
        <translation>DRC dimensions</translation>
    </message>
    <message>
        <source>dimension</source>
        <translation>dimension</translation>
    </message>
    <message>
        <source>Width / Short Side</source>
        <translation>Largeur / petit côté</translation>
    </message>
    <message>
        <source>Length / Long Side</source>
        <translation>Longueur / grand côté</translation>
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
        <translation>Exact</translation>
    </message>
    <message>
        <source>DRC Area</source>
        <translation>DRC surface</translation>
    </message>
    <message>
        <source>area</source>
        <translation>surface</translation>
    </message>
    <message>
        <source>DRC Angle</source>
        <translation>DRC angles</translation>
    </message>
    <message>
        <source>angle</source>
        <translation>angle</translation>
    </message>
    <message>
        <source>90° angles</source>
        <translation>angles de 90°</translation>
    </message>
    <message>
        <source>45° angles</source>
        <translation>angles de 45°</translation>
    </message>
    <message>
        <source>acute angles bigger than</source>
        <translation>angles aigus supérieurs à</translation>
    </message>
    <message>
        <source>DRC Perimeter</source>
        <translation>DRC périmètre</translation>
    </message>
    <message>
        <source>perimeter</source>
        <translation>périmètre</translation>
    </message>
    <message>
        <source>DRC Density</source>
        <translation>DRC densité</translation>
    </message>
    <message>
        <source>density</source>
        <translation>densité</translation>
    </message>
    <message>
        <source>box size</source>
        <translation>taille de la fenêtre</translation>
    </message>
    <message>
        <source>DRC No Self-Intersection</source>
        <translation>DRC auto-intersection</translation>
    </message>
    <message>
        <source>no self-intersection</source>
        <translation>sans auto-intersection</translation>
    </message>
    <message>
        <source>DRC Min Distance</source>
        <translation>DRC distance minimale</translation>
    </message>
    <message>
        <source>layer 1</source>
        <translation>calque 1</translation>
    </message>
    <message>
        <source>layer 2</source>
        <translation>calque 2</translation>
    </message>
    <message>
        <source>mark off contact violations</source>
        <translation>signaler les contacts décalés</translation>
    </message>
    <message>
        <source>DRC Inside</source>
        <translation>DRC intérieur</translation>
    </message>
    <message>
        <source>inside</source>
        <translation>intérieur</translation>
    </message>
    <message>
        <source>layer must be inside</source>
        <translation>calque à contenir</translation>
    </message>
    <message>
        <source>in Layer</source>
        <translation>dans le calque</translation>
    </message>
    <message>
        <source>in Layer (alternative)</source>
        <translation>dans le calque (au choix)</translation>
    </message>
    <message>
        <source>or complete outside</source>
        <translation>ou complètement dehors</translation>
    </message>
    <message>
        <source>DRC Enclosure</source>
        <translation>DRC enrobage</translation>
    </message>
    <message>
        <source>enclosure distance</source>
        <translation>distance d&apos;enrobage</translation>
    </message>
    <message>
        <source>DRC Min Overlap</source>
        <translation>DRC recouvrement minimal</translation>
    </message>
    <message>
        <source>overlap</source>
        <translation>recouvrement</translation>
    </message>
    <message>
        <source>DRC Overlap Distance</source>
        <translation>DRC distance de recouvrement</translation>
    </message>
    <message>
        <source>overlap distance</source>
        <translation>distance de recouvrement</translation>
    </message>
    <message>
        <source>DRC Layer Combination</source>
        <translation>DRC combinaison de calques</translation>
    </message>
    <message>
        <source>Layer 1</source>
        <translation>Calque 1</translation>
    </message>
    <message>
        <source>Layer 2</source>
        <translation>Calque 2</translation>
    </message>
    <message>
        <source>Layer 3</source>
        <translation>Calque 3</translation>
    </message>
    <message>
        <source>Layer 4</source>
        <translation>Calque 4</translation>
    </message>
    <message>
        <source>Layer 5</source>
        <translation>Calque 5</translation>
    </message>
    <message>
        <source>DRC On Grid</source>
        <translation>DRC grille</translation>
    </message>
    <message>
        <source>on grid</source>
        <translation>sur la grille</translation>
    </message>
    <message>
        <source>Only circle check on layer:</source>
        <translation>Contrôler « cercles seulement » sur le calque :</translation>
    </message>
    <message>
        <source>Only rectangle check on layer:</source>
        <translation>Contrôler « rectangles seulement » sur le calque :</translation>
    </message>
    <message>
        <source>No zero width path check on layer:</source>
        <translation>Contrôler « aucun chemin de largeur nulle » sur le calque :</translation>
    </message>
    <message>
        <source>No element check on layer:</source>
        <translation>Contrôler « aucun élément » sur le calque :</translation>
    </message>
    <message>
        <source>No path check on layer:</source>
        <translation>Contrôler « aucun chemin » sur le calque :</translation>
    </message>
    <message>
        <source>No box check on layer:</source>
        <translation>Contrôler « aucun rectangle » sur le calque :</translation>
    </message>
    <message>
        <source>No polygon check on layer:</source>
        <translation>Contrôler « aucun polygone » sur le calque :</translation>
    </message>
    <message>
        <source>No text check on layer:</source>
        <translation>Contrôler « aucun texte » sur le calque :</translation>
    </message>
    <message>
        <source>No circle check on layer:</source>
        <translation>Contrôler « aucun cercle » sur le calque :</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
    <message>
        <source>not used</source>
        <translation>non utilisé</translation>
    </message>
    <message>
        <source>The windows have to be at least one database unit wide.</source>
        <translation>Les fenêtres doivent avoir au moins une unité de base de large.</translation>
    </message>
    <message>
        <source>The grid has to be at least one database unit.</source>
        <translation>La grille doit être d&apos;au moins une unité de base.</translation>
    </message>
    <message>
        <source>Minimum Size %1</source>
        <translation>Taille minimale %1</translation>
    </message>
    <message>
        <source>Overlapping Elements on Layer %1</source>
        <translation>Éléments superposés sur le calque %1</translation>
    </message>
    <message>
        <source>Minimum Element Distance %1</source>
        <translation>Distance minimale entre éléments %1</translation>
    </message>
    <message>
        <source>Minimum Notches %1</source>
        <translation>Encoches minimales %1</translation>
    </message>
    <message>
        <source>No Holes %1</source>
        <translation>Sans trous %1</translation>
    </message>
    <message>
        <source>Width Dependent Distance %1</source>
        <translation>Distance selon la largeur %1</translation>
    </message>
    <message>
        <source>Minimum Dimension %1</source>
        <translation>Dimensions minimales %1</translation>
    </message>
    <message>
        <source>Maximum Dimension %1</source>
        <translation>Dimensions maximales %1</translation>
    </message>
    <message>
        <source>Exact Dimension %1</source>
        <translation>Dimensions exactes %1</translation>
    </message>
    <message>
        <source>Minimum Area %1</source>
        <translation>Surface minimale %1</translation>
    </message>
    <message>
        <source>Maximum Area %1</source>
        <translation>Surface maximale %1</translation>
    </message>
    <message>
        <source>angle-90deg %1</source>
        <translation>Angles de 90° %1</translation>
    </message>
    <message>
        <source>angle-45deg %1</source>
        <translation>Angles de 45° %1</translation>
    </message>
    <message>
        <source>acute angle %1</source>
        <translation>Angles aigus %1</translation>
    </message>
    <message>
        <source>Minimum Perimeter %1</source>
        <translation>Périmètre minimal %1</translation>
    </message>
    <message>
        <source>Maximum Perimeter %1</source>
        <translation>Périmètre maximal %1</translation>
    </message>
    <message>
        <source>Density %1</source>
        <translation>Densité %1</translation>
    </message>
    <message>
        <source>self-intersection on Layer %1</source>
        <translation>Auto-intersections sur le calque %1</translation>
    </message>
    <message>
        <source>Minimum Distance %1 and %2</source>
        <translation>Distance minimale %1 et %2</translation>
    </message>
    <message>
        <source>Maximum Distance %1 to %2</source>
        <translation>Distance maximale %1 à %2</translation>
    </message>
    <message>
        <source>Minimum Distance Or Overlap %1 and %2</source>
        <translation>Distance minimale ou recouvrement %1 et %2</translation>
    </message>
    <message>
        <source>Inside %1 and %2[ / %3][ / %4]</source>
        <translation>Intérieur %1 et %2[ / %3][ / %4]</translation>
    </message>
    <message>
        <source>Minimum Enclosure %1 and %2</source>
        <translation>Enrobage minimal %1 et %2</translation>
    </message>
    <message>
        <source>Minimum Overlap %1 and %2</source>
        <translation>Recouvrement minimal %1 et %2</translation>
    </message>
    <message>
        <source>Minimum Overlap Distance %1 and %2</source>
        <translation>Distance de recouvrement minimale %1 et %2</translation>
    </message>
    <message>
        <source>Layer Combination %1 %2[ %3][ %4][ %5]</source>
        <translation>Combinaison de calques %1 %2[ %3][ %4][ %5]</translation>
    </message>
    <message>
        <source>On Grid %1</source>
        <translation>Sur la grille %1</translation>
    </message>
    <message>
        <source>only Circle on Layer %1</source>
        <translation>Cercles seulement sur le calque %1</translation>
    </message>
    <message>
        <source>only Rectangle on Layer %1</source>
        <translation>Rectangles seulement sur le calque %1</translation>
    </message>
    <message>
        <source>0 width on Layer %1</source>
        <translation>Aucun chemin de largeur nulle sur le calque %1</translation>
    </message>
    <message>
        <source>no Element on Layer %1</source>
        <translation>Aucun élément sur le calque %1</translation>
    </message>
    <message>
        <source>no Path on Layer %1</source>
        <translation>Aucun chemin sur le calque %1</translation>
    </message>
    <message>
        <source>no Box on Layer %1</source>
        <translation>Aucun rectangle sur le calque %1</translation>
    </message>
    <message>
        <source>no Polygon on Layer %1</source>
        <translation>Aucun polygone sur le calque %1</translation>
    </message>
    <message>
        <source>no Text on Layer %1</source>
        <translation>Aucun texte sur le calque %1</translation>
    </message>
    <message>
        <source>no Circle on Layer %1</source>
        <translation>Aucun cercle sur le calque %1</translation>
    </message>
</context>
<context>
    <name>drcWidgetDialog</name>
    <message>
        <source>Form</source>
        <translation>Formulaire</translation>
    </message>
    <message>
        <source>check area</source>
        <translation>zone contrôlée</translation>
    </message>
    <message>
        <source>complete cell</source>
        <translation>cellule entière</translation>
    </message>
    <message>
        <source>defined region</source>
        <translation>région définie</translation>
    </message>
    <message>
        <source>current view</source>
        <translation>vue courante</translation>
    </message>
    <message>
        <source>illustration</source>
        <translation>affichage</translation>
    </message>
    <message>
        <source>list</source>
        <translation>liste</translation>
    </message>
    <message>
        <source>graphical</source>
        <translation>graphique</translation>
    </message>
    <message>
        <source>checks</source>
        <translation>contrôles</translation>
    </message>
    <message>
        <source>violations</source>
        <translation>violations</translation>
    </message>
</context>
<context>
    <name>dxf</name>
    <message>
        <source>missing y coordinate</source>
        <translation>coordonnée y manquante</translation>
    </message>
    <message>
        <source>Block Name expected.</source>
        <translation>Nom de bloc attendu.</translation>
    </message>
    <message>
        <source>Name of Cellref expected.</source>
        <translation>Nom de la référence attendu.</translation>
    </message>
    <message>
        <source>Lengths are out of range.</source>
        <translation>Des longueurs sont hors limites.</translation>
    </message>
    <message>
        <source>Unexpected end of file.</source>
        <translation>Fin de fichier inattendue.</translation>
    </message>
    <message>
        <source>unused: </source>
        <translation>inutilisé : </translation>
    </message>
    <message>
        <source>open 3D files within the 3D viewer, all 3d shapes will be ignored</source>
        <translation>ouvrez les fichiers 3D dans la vue 3D, toutes les formes 3D sont ignorées</translation>
    </message>
    <message>
        <source>unknown group</source>
        <translation>groupe inconnu</translation>
    </message>
    <message>
        <source>Section Name missing.</source>
        <translation>Il manque le nom de la section.</translation>
    </message>
    <message>
        <source>unknown section</source>
        <translation>section inconnue</translation>
    </message>
    <message>
        <source>Layer outside layertable.</source>
        <translation>Calque hors de la table des calques.</translation>
    </message>
    <message>
        <source>Table Name expected.</source>
        <translation>Nom de table attendu.</translation>
    </message>
    <message>
        <source>Layer Name expected.</source>
        <translation>Nom de calque attendu.</translation>
    </message>
    <message>
        <source>Open of DXF-File</source>
        <translation>Ouverture du fichier DXF</translation>
    </message>
    <message>
        <source>Import of DXF-File</source>
        <translation>Import du fichier DXF</translation>
    </message>
    <message>
        <source>Update with DXF-File</source>
        <translation>Mise à jour avec le fichier DXF</translation>
    </message>
    <message>
        <source>Array is too large for the file, data lost!</source>
        <translation>La matrice est trop grande pour le fichier, données perdues !</translation>
    </message>
    <message>
        <source>circular cell reference, saving not possible</source>
        <translation>référence circulaire entre cellules, enregistrement impossible</translation>
    </message>
    <message>
        <source>Save of DXF-File</source>
        <translation>Enregistrement du fichier DXF</translation>
    </message>
    <message>
        <source>Binary DXF files can not be loaded, only those in text form.</source>
        <translation>Les fichiers DXF binaires ne peuvent pas être chargés, seulement ceux en texte.</translation>
    </message>
    <message>
        <source>A block is inserted on too many layers: it has the first one everywhere.</source>
        <translation>Un bloc est inséré sur trop de couches : il est partout sur la première.</translation>
    </message>
    <message>
        <source>The drawing says %1, but was read in %2: %3 x %4 µm.</source>
        <translation>Le dessin indique %1, mais a été lu en %2 : %3 x %4 µm.</translation>
    </message>
    <message>
        <source>The width of polyline(s) changes. They were read with one width.</source>
        <translation>La largeur de polylignes varie. Elles ont été lues avec une seule largeur.</translation>
    </message>
    <message>
        <source>Codes for signs, fonts and lines stay in the text(s) as they are.</source>
        <translation>Les codes de signes, de polices et de lignes restent tels quels dans les textes.</translation>
    </message>
    <message>
        <source>Shape(s) with impossible values can&apos;t be read.</source>
        <translation>Les formes aux valeurs impossibles ne peuvent pas être lues.</translation>
    </message>
</context>
<context>
    <name>dxf3d</name>
    <message>
        <source>Open of DXF-File (3D)</source>
        <translation>Ouverture du fichier DXF (3D)</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Impossible d&apos;ouvrir le fichier.</translation>
    </message>
    <message>
        <source>Unexpected end of file.</source>
        <translation>Fin de fichier inattendue.</translation>
    </message>
    <message>
        <source>Table Name expected.</source>
        <translation>Nom de table attendu.</translation>
    </message>
    <message>
        <source>Layer outside layertable.</source>
        <translation>Calque hors de la table des calques.</translation>
    </message>
    <message>
        <source>Layer Name expected.</source>
        <translation>Nom de calque attendu.</translation>
    </message>
    <message>
        <source>Save of DXF-File (3D)</source>
        <translation>Enregistrement du fichier DXF (3D)</translation>
    </message>
    <message>
        <source>The export was ended.</source>
        <translation>L&apos;export a été interrompu.</translation>
    </message>
    <message>
        <source>There is nothing to export. The file stays as it was.</source>
        <translation>Il n&apos;y a rien à exporter. Le fichier reste tel qu&apos;il était.</translation>
    </message>
</context>
<context>
    <name>edif</name>
    <message>
        <source>Save of MWX-File</source>
        <translation>Enregistrement du fichier MWX</translation>
    </message>
    <message>
        <source>EDIF support is still under development, please report any problem!</source>
        <translation>La prise en charge d&apos;EDIF est encore en développement, veuillez signaler tout problème !</translation>
    </message>
    <message>
        <source>sheet component not stored</source>
        <translation>composant de la feuille non enregistré</translation>
    </message>
    <message>
        <source>Not a edif file!</source>
        <translation>Pas un fichier EDIF !</translation>
    </message>
    <message>
        <source>Only edif version 2 is supported!</source>
        <translation>Seule la version 2 d&apos;EDIF est prise en charge !</translation>
    </message>
    <message>
        <source>Only edif level 0 is supported!</source>
        <translation>Seul le niveau 0 d&apos;EDIF est pris en charge !</translation>
    </message>
    <message>
        <source>Open of EDIF-File</source>
        <translation>Ouverture du fichier EDIF</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Impossible d&apos;ouvrir le fichier.</translation>
    </message>
    <message>
        <source>There is no schematic in the file.</source>
        <translation>Le fichier ne contient pas de schéma.</translation>
    </message>
    <message>
        <source>bus port not stored</source>
        <translation>port de bus non enregistré</translation>
    </message>
    <message>
        <source>shape without points not stored</source>
        <translation>forme sans points non enregistrée</translation>
    </message>
</context>
<context>
    <name>editComponentDialog</name>
    <message>
        <source>Edit Component</source>
        <translation>Éditer le composant</translation>
    </message>
    <message>
        <source>General</source>
        <translation>Général</translation>
    </message>
    <message>
        <source>Parameter</source>
        <translation>Paramètres</translation>
    </message>
    <message>
        <source>Symbol</source>
        <translation>Symbole</translation>
    </message>
    <message>
        <source>Razive</source>
        <translation>Razive</translation>
    </message>
    <message>
        <source>Extraction</source>
        <translation>Extraction</translation>
    </message>
    <message>
        <source>Netlist/Model</source>
        <translation>Netlist/modèle</translation>
    </message>
    <message>
        <source>component</source>
        <translation>composant</translation>
    </message>
    <message>
        <source>name</source>
        <translation>nom</translation>
    </message>
    <message>
        <source>name of the component</source>
        <translation>nom du composant</translation>
    </message>
    <message>
        <source>prefix</source>
        <translation>préfixe</translation>
    </message>
    <message>
        <source>prefix of the devicename</source>
        <translation>préfixe du nom de dispositif</translation>
    </message>
    <message>
        <source>library</source>
        <translation>bibliothèque</translation>
    </message>
    <message>
        <source>library file name</source>
        <translation>fichier de la bibliothèque</translation>
    </message>
    <message>
        <source>description</source>
        <translation>description</translation>
    </message>
    <message>
        <source>description for information only</source>
        <translation>description, à titre d&apos;information</translation>
    </message>
    <message>
        <source>parameter</source>
        <translation>paramètre</translation>
    </message>
    <message>
        <source>type</source>
        <translation>type</translation>
    </message>
    <message>
        <source>default value</source>
        <translation>valeur par défaut</translation>
    </message>
    <message>
        <source>list values</source>
        <translation>valeurs de la liste</translation>
    </message>
    <message>
        <source>options</source>
        <translation>options</translation>
    </message>
    <message>
        <source>supported option:
info, callback,unit,edit,display,parse,parseAsNum</source>
        <translation>options possibles :
info, callback,unit,edit,display,parse,parseAsNum</translation>
    </message>
    <message>
        <source>set new symbol</source>
        <translation>nouveau symbole</translation>
    </message>
    <message>
        <source>select the symbol</source>
        <translation>choisir le symbole</translation>
    </message>
    <message>
        <source>old symbol</source>
        <translation>ancien symbole</translation>
    </message>
    <message>
        <source>label</source>
        <translation>étiquette</translation>
    </message>
    <message>
        <source>label display next to this component</source>
        <translation>étiquette affichée près du composant</translation>
    </message>
    <message>
        <source>position of the label</source>
        <translation>position de l&apos;étiquette</translation>
    </message>
    <message>
        <source>label position</source>
        <translation>position de l&apos;étiquette</translation>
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
        <translation>reflété 0°</translation>
    </message>
    <message>
        <source>mirror 90°</source>
        <translation>reflété 90°</translation>
    </message>
    <message>
        <source>mirror 180°</source>
        <translation>reflété 180°</translation>
    </message>
    <message>
        <source>mirror 270°</source>
        <translation>reflété 270°</translation>
    </message>
    <message>
        <source>center origin</source>
        <translation>centrer l&apos;origine</translation>
    </message>
    <message>
        <source>edit</source>
        <translation>éditer</translation>
    </message>
    <message>
        <source>cell</source>
        <translation>cellule</translation>
    </message>
    <message>
        <source>a existing cell will be used for the layout</source>
        <translation>une cellule existante sert de layout</translation>
    </message>
    <message>
        <source>macro</source>
        <translation>macro</translation>
    </message>
    <message>
        <source>a macro will create the required layout</source>
        <translation>une macro crée le layout</translation>
    </message>
    <message>
        <source>OpenAccess</source>
        <translation>OpenAccess</translation>
    </message>
    <message>
        <source>package</source>
        <translation>boîtier</translation>
    </message>
    <message>
        <source>a existing cell is used for layout, devicename and pinnames are set</source>
        <translation>une cellule existante sert de layout ; nom et broches sont définis</translation>
    </message>
    <message>
        <source>ignore</source>
        <translation>ignorer</translation>
    </message>
    <message>
        <source>component will be ignore in the layout</source>
        <translation>le composant est ignoré dans le layout</translation>
    </message>
    <message>
        <source>extended</source>
        <translation>étendu</translation>
    </message>
    <message>
        <source>file name</source>
        <translation>nom du fichier</translation>
    </message>
    <message>
        <source>filename of layout or macro</source>
        <translation>fichier du layout ou de la macro</translation>
    </message>
    <message>
        <source>choose file</source>
        <translation>choisir un fichier</translation>
    </message>
    <message>
        <source>cell name</source>
        <translation>nom de la cellule</translation>
    </message>
    <message>
        <source>cellname</source>
        <translation>nom de la cellule</translation>
    </message>
    <message>
        <source>pin info</source>
        <translation>infos sur les broches</translation>
    </message>
    <message>
        <source>razive information to this component</source>
        <translation>informations Razive de ce composant</translation>
    </message>
    <message>
        <source>extraction method</source>
        <translation>méthode d&apos;extraction</translation>
    </message>
    <message>
        <source>don&apos;t extract from layout</source>
        <translation>ne pas extraire du layout</translation>
    </message>
    <message>
        <source>extraction parameter</source>
        <translation>paramètres d&apos;extraction</translation>
    </message>
    <message>
        <source>device parameter</source>
        <translation>paramètres du dispositif</translation>
    </message>
    <message>
        <source>netlist format</source>
        <translation>format de netlist</translation>
    </message>
    <message>
        <source>model</source>
        <translation>modèle</translation>
    </message>
    <message>
        <source>model information, will only added once to the netlist</source>
        <translation>modèle, ajouté une seule fois à la netlist</translation>
    </message>
    <message>
        <source>netlist</source>
        <translation>netlist</translation>
    </message>
    <message>
        <source>netlist information, will be added one time for each component</source>
        <translation>texte de netlist, ajouté pour chaque composant</translation>
    </message>
    <message>
        <source>Help</source>
        <translation>Aide</translation>
    </message>
</context>
<context>
    <name>editComponent_</name>
    <message>
        <source>Library not valid!</source>
        <translation>Bibliothèque non valable !</translation>
    </message>
    <message>
        <source>The library has a component of this name already. Replace it?</source>
        <translation>La bibliothèque a déjà un composant de ce nom. Le remplacer ?</translation>
    </message>
    <message>
        <source>The component &quot;%1&quot; had this name before. Schematics saved at that time will place this one instead. Use the name?</source>
        <translation>Le composant &quot;%1&quot; portait ce nom auparavant. Les schémas enregistrés à cette époque placeront celui-ci à sa place. Utiliser ce nom ?</translation>
    </message>
    <message>
        <source>Yes</source>
        <translation>Oui</translation>
    </message>
    <message>
        <source>No</source>
        <translation>Non</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Impossible d&apos;ouvrir le fichier.</translation>
    </message>
    <message>
        <source>Do you want to delete Maskwerk modifications
and restore the original component?</source>
        <translation>Voulez-vous supprimer les modifications de Maskwerk
et rétablir le composant d&apos;origine ?</translation>
    </message>
    <message>
        <source>Do you want to delete this component?</source>
        <translation>Voulez-vous supprimer ce composant ?</translation>
    </message>
    <message>
        <source>An open schematic uses it. When that is opened again, its devices will not be found.</source>
        <translation>Un schéma ouvert l&apos;utilise. À sa prochaine ouverture, ses dispositifs seront introuvables.</translation>
    </message>
    <message>
        <source>Component Library</source>
        <translation>Bibliothèque de composants</translation>
    </message>
    <message>
        <source>All Files</source>
        <translation>Tous les fichiers</translation>
    </message>
    <message>
        <source>Add Model/Netlist</source>
        <translation>Ajouter un modèle/une netlist</translation>
    </message>
    <message>
        <source>Enter Model/Netlist Name:</source>
        <translation>Nom du modèle/de la netlist :</translation>
    </message>
    <message>
        <source>lib name</source>
        <translation>nom de la bibliothèque</translation>
    </message>
    <message>
        <source>file name</source>
        <translation>nom du fichier</translation>
    </message>
    <message>
        <source>view name</source>
        <translation>nom de la vue</translation>
    </message>
    <message>
        <source>pin info</source>
        <translation>infos sur les broches</translation>
    </message>
    <message>
        <source>Select Macro</source>
        <translation>Choisir une macro</translation>
    </message>
    <message>
        <source>Maskwerk Macro</source>
        <translation>Macro Maskwerk</translation>
    </message>
    <message>
        <source>imported Symbol</source>
        <translation>Symbole importé</translation>
    </message>
    <message>
        <source>Only a part of the component could be read. Storing it would lose the rest.</source>
        <translation>Seule une partie du composant a pu être lue. L&apos;enregistrer ferait perdre le reste.</translation>
    </message>
    <message>
        <source>- please choose -</source>
        <translation>- veuillez choisir -</translation>
    </message>
    <message>
        <source>The component needs a name.</source>
        <translation>Il faut un nom au composant.</translation>
    </message>
    <message>
        <source>The library is read-only. To keep the component, choose a library of your own.</source>
        <translation>La bibliothèque est en lecture seule. Pour conserver le composant, choisissez une bibliothèque à vous.</translation>
    </message>
    <message>
        <source>Until then, the changes are lost when the program ends.</source>
        <translation>D&apos;ici là, les modifications sont perdues à la fermeture du programme.</translation>
    </message>
    <message>
        <source>This component came with a file. In a library of yours it runs macros, which can do whatever you can do:
%1
Keep them?</source>
        <translation>Ce composant est venu avec un fichier. Dans votre bibliothèque, il exécute des macros qui peuvent faire tout ce que vous pouvez faire :
%1
Les garder ?</translation>
    </message>
    <message>
        <source>Replace the component &quot;%1&quot; by &quot;%2&quot;, also where it is placed? &quot;New Component&quot; keeps both.</source>
        <translation>Remplacer le composant « %1 » par « %2 », aussi là où il est placé ? « Nouveau composant » garde les deux.</translation>
    </message>
</context>
<context>
    <name>editParameterDialog</name>
    <message>
        <source>parameter edit</source>
        <translation>éditer les paramètres</translation>
    </message>
    <message>
        <source>show hidden parameters</source>
        <translation>afficher les paramètres cachés</translation>
    </message>
    <message>
        <source>Ok</source>
        <translation>OK</translation>
    </message>
</context>
<context>
    <name>editTechnologyLayerDialog</name>
    <message>
        <source>Technology Layer</source>
        <translation>Calque technologique</translation>
    </message>
    <message>
        <source>Layer</source>
        <translation>Calque</translation>
    </message>
    <message>
        <source>Layer Type</source>
        <translation>Type de calque</translation>
    </message>
    <message>
        <source>Via</source>
        <translation>Via</translation>
    </message>
    <message>
        <source>Conductor</source>
        <translation>Conducteur</translation>
    </message>
    <message>
        <source>square via</source>
        <translation>via carré</translation>
    </message>
    <message>
        <source>square / round</source>
        <translation>carré / rond</translation>
    </message>
    <message>
        <source>round via</source>
        <translation>via rond</translation>
    </message>
    <message>
        <source>global via
(connects all layer,
ignore d)</source>
        <translation>via global
(relie tous les calques,
sans d)</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
    <message>
        <source>same level as</source>
        <translation>même niveau que</translation>
    </message>
    <message>
        <source>For layers with the labels or pins of a conductor: they belong to it, and vias reach it as before.</source>
        <translation>Pour les calques qui portent les textes ou les broches d&apos;un conducteur : ils en font partie, et les vias l&apos;atteignent comme avant.</translation>
    </message>
</context>
<context>
    <name>electromask</name>
    <message>
        <source>use ascii encoding</source>
        <translation>utiliser le codage ASCII</translation>
    </message>
    <message>
        <source>Lengths are rounded to whole micrometres, angles to tenths of a degree.</source>
        <translation>Les longueurs sont arrondies au micromètre entier, les angles au dixième de degré.</translation>
    </message>
    <message>
        <source>File corrupt.</source>
        <translation>Le fichier est endommagé.</translation>
    </message>
    <message>
        <source>Open of Electromask-File</source>
        <translation>Ouverture du fichier Electromask</translation>
    </message>
    <message>
        <source>Import of Electromask-File</source>
        <translation>Import du fichier Electromask</translation>
    </message>
    <message>
        <source>Update with Electromask-File</source>
        <translation>Mise à jour avec le fichier Electromask</translation>
    </message>
    <message>
        <source>Can not open File: %1</source>
        <translation>Impossible d&apos;ouvrir le fichier : %1</translation>
    </message>
    <message>
        <source>layer information cannot be stored</source>
        <translation>les calques ne peuvent pas être enregistrés</translation>
    </message>
    <message>
        <source>non rectangular shape ignored</source>
        <translation>forme non rectangulaire ignorée</translation>
    </message>
    <message>
        <source>Shape(s) smaller than half a micrometre got the size 0.</source>
        <translation>Les formes de moins d&apos;un demi-micromètre ont reçu la taille 0.</translation>
    </message>
    <message>
        <source>Save of Electromask-File</source>
        <translation>Enregistrement du fichier Electromask</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>Le fichier est incomplet.</translation>
    </message>
</context>
<context>
    <name>eps</name>
    <message>
        <source>Array is too large for the file, data lost!</source>
        <translation>La matrice est trop grande pour le fichier, données perdues !</translation>
    </message>
    <message>
        <source>arrays with more than 1500 elements may cause problems with some tools</source>
        <translation>les matrices de plus de 1500 éléments peuvent poser problème à certains outils</translation>
    </message>
    <message>
        <source>The picture has %1 x %2 mm only. Setup &gt; Fileformat &gt; (E)PS can scale it.</source>
        <translation>L&apos;image n&apos;a que %1 x %2 mm. Préférences &gt; Formats de fichier &gt; (E)PS permet de l&apos;agrandir.</translation>
    </message>
    <message>
        <source>Save of PostScript-File</source>
        <translation>Enregistrement du fichier PostScript</translation>
    </message>
    <message>
        <source>Save of EPS-File</source>
        <translation>Enregistrement du fichier EPS</translation>
    </message>
    <message>
        <source>Open of EPS-File</source>
        <translation>Ouverture du fichier EPS</translation>
    </message>
    <message>
        <source>Import of EPS-File</source>
        <translation>Import du fichier EPS</translation>
    </message>
    <message>
        <source>Update with EPS-File</source>
        <translation>Mise à jour avec le fichier EPS</translation>
    </message>
    <message>
        <source>EPS/PS file can not be loaded!</source>
        <translation>Les fichiers EPS/PS ne peuvent pas être chargés !</translation>
    </message>
</context>
<context>
    <name>errorreport</name>
    <message>
        <source>with fatal errors</source>
        <translation>avec des erreurs fatales</translation>
    </message>
    <message>
        <source>with errors</source>
        <translation>avec des erreurs</translation>
    </message>
    <message>
        <source>with strong warnings</source>
        <translation>avec des avertissements sérieux</translation>
    </message>
    <message>
        <source>with warnings</source>
        <translation>avec des avertissements</translation>
    </message>
    <message>
        <source>with informations</source>
        <translation>avec des remarques</translation>
    </message>
    <message>
        <source>Fatal errors:</source>
        <translation>Erreurs fatales :</translation>
    </message>
    <message>
        <source>Errors:</source>
        <translation>Erreurs :</translation>
    </message>
    <message>
        <source>Strong warnings:</source>
        <translation>Avertissements sérieux :</translation>
    </message>
    <message>
        <source>Warnings:</source>
        <translation>Avertissements :</translation>
    </message>
    <message>
        <source>Informations:</source>
        <translation>Remarques :</translation>
    </message>
    <message>
        <source>Aborted. </source>
        <translation>Abandonné. </translation>
    </message>
    <message>
        <source>File cannot be created.</source>
        <translation>Le fichier ne peut pas être créé.</translation>
    </message>
    <message>
        <source>Unknown problem with File.</source>
        <translation>Problème inconnu avec le fichier.</translation>
    </message>
    <message>
        <source>File is not writable.</source>
        <translation>Le fichier est protégé en écriture.</translation>
    </message>
    <message>
        <source>File does not exist.</source>
        <translation>Le fichier n&apos;existe pas.</translation>
    </message>
    <message>
        <source>Cannot open File.</source>
        <translation>Le fichier ne peut pas être ouvert.</translation>
    </message>
    <message>
        <source>File is not a valid File.</source>
        <translation>Ce n&apos;est pas un fichier valide.</translation>
    </message>
    <message>
        <source>Executing abort.</source>
        <translation>Interruption en cours.</translation>
    </message>
</context>
<context>
    <name>extractionModule</name>
    <message>
        <source>Air</source>
        <translation>Air</translation>
    </message>
    <message>
        <source>Add the selected shapes as conductors first.</source>
        <translation>Ajoutez d&apos;abord les formes sélectionnées comme conducteurs.</translation>
    </message>
    <message>
        <source>component not found</source>
        <translation>composant introuvable</translation>
    </message>
    <message>
        <source>no extraction info for component</source>
        <translation>aucune information d&apos;extraction pour le composant</translation>
    </message>
    <message>
        <source>unknown extraction method</source>
        <translation>méthode d&apos;extraction inconnue</translation>
    </message>
    <message>
        <source>The netlist tool is busy. Please try again.</source>
        <translation>L&apos;outil de netlist est occupé. Veuillez réessayer.</translation>
    </message>
    <message>
        <source>Devices may be missing: a part of the layers could not be combined.</source>
        <translation>Des dispositifs peuvent manquer : une partie des calques n&apos;a pas pu être combinée.</translation>
    </message>
    <message>
        <source>Devices may be missing: a resistor is too fine for its size.</source>
        <translation>Des dispositifs peuvent manquer : une résistance est trop fine pour sa taille.</translation>
    </message>
    <message>
        <source>Devices may be missing: contacts lie on no technology layer.</source>
        <translation>Des dispositifs peuvent manquer : des contacts ne sont sur aucun calque technologique.</translation>
    </message>
    <message>
        <source>The shape has strips or gaps that are too fine for its size.</source>
        <translation>La forme a des bandes ou des intervalles trop fins pour sa taille.</translation>
    </message>
    <message>
        <source>Extraction</source>
        <translation>Extraction</translation>
    </message>
    <message>
        <source>Gold</source>
        <translation>Or</translation>
    </message>
    <message>
        <source>Silver</source>
        <translation>Argent</translation>
    </message>
    <message>
        <source>Copper</source>
        <translation>Cuivre</translation>
    </message>
    <message>
        <source>Aluminium</source>
        <translation>Aluminium</translation>
    </message>
    <message>
        <source>Tungsten</source>
        <translation>Tungstène</translation>
    </message>
    <message>
        <source>Choose a shape and its two contacts first.</source>
        <translation>Choisissez d&apos;abord une forme et ses deux contacts.</translation>
    </message>
    <message>
        <source>The result is wrong: the elements are too large for the gaps. Choose a finer calculation.</source>
        <translation>Le résultat est faux : les éléments sont trop grands pour les écarts. Choisissez un calcul plus fin.</translation>
    </message>
    <message>
        <source>There is no result: conductors touch, or the elements are too large for the gaps.</source>
        <translation>Il n&apos;y a pas de résultat : des conducteurs se touchent, ou les éléments sont trop grands pour les écarts.</translation>
    </message>
    <message>
        <source>The devices lack a pin: the component has no port &quot;%1&quot;.</source>
        <translation>Il manque une broche aux dispositifs : le composant n&apos;a pas de port &quot;%1&quot;.</translation>
    </message>
    <message>
        <source>The devices lack a value: the component has no parameter &quot;%1&quot;.</source>
        <translation>Il manque une valeur aux dispositifs : le composant n&apos;a pas de paramètre &quot;%1&quot;.</translation>
    </message>
    <message>
        <source>No device was found: there is no layer &quot;%1&quot;.</source>
        <translation>Aucun dispositif trouvé : il n&apos;y a pas de calque &quot;%1&quot;.</translation>
    </message>
    <message>
        <source>No device was found.</source>
        <translation>Aucun dispositif trouvé.</translation>
    </message>
    <message>
        <source>Devices may be missing: a gate has a bend or a branch.</source>
        <translation>Des dispositifs peuvent manquer : une grille a un coude ou une branche.</translation>
    </message>
    <message>
        <source>The devices have an open pin: the method doesn&apos;t connect &quot;%1&quot;.</source>
        <translation>Une broche des dispositifs reste ouverte : la méthode ne connecte pas &quot;%1&quot;.</translation>
    </message>
    <message>
        <source>%1 devices of this kind were placed before.</source>
        <translation>%1 dispositifs de ce type étaient déjà placés.</translation>
    </message>
    <message>
        <source>1 device of this kind was placed before.</source>
        <translation>1 dispositif de ce type était déjà placé.</translation>
    </message>
    <message>
        <source>The cell %1 has its own devices of this kind: those of %2 count.</source>
        <translation>La cellule %1 a ses propres dispositifs de ce type : ceux de %2 comptent.</translation>
    </message>
    <message>
        <source>Earlier devices deleted: %1.</source>
        <translation>Dispositifs précédents supprimés : %1.</translation>
    </message>
    <message>
        <source>Not found again, but still there: %1.</source>
        <translation>Non retrouvés, mais toujours là : %1.</translation>
    </message>
    <message>
        <source>Devices may be missing: the layer &quot;%1&quot; is a conductor, and joins contacts.</source>
        <translation>Des dispositifs peuvent manquer : la couche &quot;%1&quot; est un conducteur et relie des contacts.</translation>
    </message>
    <message>
        <source>Only paths are wires: the other shapes on the layer %1 are taken for vias.</source>
        <translation>Seuls les chemins sont des fils : les autres formes de la couche %1 sont prises pour des vias.</translation>
    </message>
    <message>
        <source>extract again, the layout has other devices now: %1</source>
        <translation>extraire de nouveau, le layout a d&apos;autres dispositifs maintenant : %1</translation>
    </message>
    <message>
        <source>shapes of different cells make other devices: %1 (extract in %2)</source>
        <translation>les formes de cellules différentes donnent d&apos;autres dispositifs : %1 (extraire dans %2)</translation>
    </message>
    <message>
        <source>other shapes change placed devices: %1</source>
        <translation>d&apos;autres formes changent des dispositifs placés : %1</translation>
    </message>
    <message>
        <source>placed devices make no transistor, check wells and diffusion: %1</source>
        <translation>des dispositifs placés ne donnent aucun transistor, vérifier caissons et diffusion : %1</translation>
    </message>
    <message>
        <source>(Transistors without a device, which conduct nothing: %1)</source>
        <translation>(Transistors sans dispositif, qui ne conduisent rien : %1)</translation>
    </message>
    <message>
        <source>Devices not searched for again: there is no layer &quot;%1&quot;</source>
        <translation>Dispositifs non recherchés de nouveau : il n&apos;y a pas de calque &quot;%1&quot;</translation>
    </message>
    <message>
        <source>Devices not searched for again: there is no extraction method for %1</source>
        <translation>Dispositifs non recherchés de nouveau : il n&apos;y a pas de méthode d&apos;extraction pour %1</translation>
    </message>
</context>
<context>
    <name>extractionWidgetDialog</name>
    <message>
        <source>Form</source>
        <translation>Formulaire</translation>
    </message>
    <message>
        <source>Resistance</source>
        <translation>Résistance</translation>
    </message>
    <message>
        <source>shape</source>
        <translation>forme</translation>
    </message>
    <message>
        <source>material</source>
        <translation>matériau</translation>
    </message>
    <message>
        <source>thickness</source>
        <translation>épaisseur</translation>
    </message>
    <message>
        <source>calculation</source>
        <translation>calcul</translation>
    </message>
    <message>
        <source>coarse</source>
        <translation>grossier</translation>
    </message>
    <message>
        <source>fine</source>
        <translation>fin</translation>
    </message>
    <message>
        <source>Help</source>
        <translation>Aide</translation>
    </message>
    <message>
        <source>resistance</source>
        <translation>résistance</translation>
    </message>
    <message>
        <source>Capacitance</source>
        <translation>Capacité</translation>
    </message>
    <message>
        <source>conductors</source>
        <translation>conducteurs</translation>
    </message>
    <message>
        <source>elements</source>
        <translation>éléments</translation>
    </message>
    <message>
        <source>discretization</source>
        <translation>discrétisation</translation>
    </message>
    <message>
        <source>method</source>
        <translation>méthode</translation>
    </message>
    <message>
        <source>capacitance in</source>
        <translation>capacité en</translation>
    </message>
    <message>
        <source>Inductance</source>
        <translation>Inductance</translation>
    </message>
    <message>
        <source>frequency</source>
        <translation>fréquence</translation>
    </message>
    <message>
        <source>segments</source>
        <translation>segments</translation>
    </message>
    <message>
        <source>inductance in</source>
        <translation>inductance en</translation>
    </message>
    <message>
        <source>(coupling factor has no unit)</source>
        <translation>(le facteur de couplage est sans unité)</translation>
    </message>
    <message>
        <source>Devices</source>
        <translation>Dispositifs</translation>
    </message>
    <message>
        <source>tools</source>
        <translation>outils</translation>
    </message>
</context>
<context>
    <name>fileFailure</name>
    <message>
        <source>The memory is full.</source>
        <translation>La mémoire est pleine.</translation>
    </message>
</context>
<context>
    <name>fileSet</name>
    <message>
        <source>%1 other file(s) are replaced already.</source>
        <translation>%1 autre(s) fichier(s) sont déjà remplacés.</translation>
    </message>
    <message>
        <source>Outdated file(s) of an earlier save</source>
        <translation>Fichier(s) périmé(s) d&apos;un enregistrement antérieur</translation>
    </message>
</context>
<context>
    <name>fileWrite</name>
    <message>
        <source>zlib compression init error %1</source>
        <translation>erreur %1 au démarrage de la compression zlib</translation>
    </message>
    <message>
        <source>zlib compression error %1</source>
        <translation>erreur %1 de compression zlib</translation>
    </message>
</context>
<context>
    <name>filedialog</name>
    <message>
        <source>supported Formats</source>
        <translation>Formats possibles</translation>
    </message>
    <message>
        <source>All Files</source>
        <translation>Tous les fichiers</translation>
    </message>
    <message>
        <source>Open</source>
        <translation>Ouvrir</translation>
    </message>
    <message>
        <source>Save</source>
        <translation>Enregistrer</translation>
    </message>
    <message>
        <source>%1 already exists.
Do you want to replace it?</source>
        <translation>%1 existe déjà.
Voulez-vous le remplacer ?</translation>
    </message>
    <message>
        <source>This is no picture format: %1</source>
        <translation>Ce n&apos;est pas un format d&apos;image : %1</translation>
    </message>
</context>
<context>
    <name>fileformatPage</name>
    <message>
        <source>Save regular polygon with more than 8 points as circle.</source>
        <translation>Enregistrer les polygones réguliers de plus de 8 points comme cercles.</translation>
    </message>
    <message>
        <source>Add top cell reference at global scope</source>
        <translation>Ajouter une référence à la cellule principale au niveau global</translation>
    </message>
    <message>
        <source>DXF units</source>
        <translation>unités DXF</translation>
    </message>
    <message>
        <source>end of line</source>
        <translation>fin de ligne</translation>
    </message>
    <message>
        <source>scaling</source>
        <translation>échelle</translation>
    </message>
    <message>
        <source>maximal number of points for polygon and path elements</source>
        <translation>nombre maximal de points des polygones et des chemins</translation>
    </message>
    <message>
        <source>multi xy records for unlimited points per polygon (not part of GDS standard). 
If false, polygons are split.</source>
        <translation>plusieurs enregistrements XY pour des polygones sans limite de points (hors norme GDS).
Sinon, les polygones sont divisés.</translation>
    </message>
    <message>
        <source>store layer names (not part of GDS standard)</source>
        <translation>enregistrer les noms des calques (hors norme GDS)</translation>
    </message>
    <message>
        <source>Pad saved files to a length of N*2048 
(required for some tape storages)</source>
        <translation>Compléter les fichiers à une longueur de N*2048
(requis par certains lecteurs de bandes)</translation>
    </message>
    <message>
        <source>box elements are saved as polygons</source>
        <translation>enregistrer les rectangles comme polygones</translation>
    </message>
    <message>
        <source>path elements are saved as polygons</source>
        <translation>enregistrer les chemins comme polygones</translation>
    </message>
    <message>
        <source>text elements are saved as polygons</source>
        <translation>enregistrer les textes comme polygones</translation>
    </message>
    <message>
        <source>size for scale independent text (0 to ignore)</source>
        <translation>taille des textes indépendants de l&apos;échelle (0 pour ignorer)</translation>
    </message>
    <message>
        <source>map layer on open/save</source>
        <translation>réaffecter les calques à l&apos;ouverture et à l&apos;enregistrement</translation>
    </message>
    <message>
        <source>Layer Manager</source>
        <translation>Gestionnaire de calques</translation>
    </message>
    <message>
        <source>auto map layer/datatype</source>
        <translation>réaffecter calques et types automatiquement</translation>
    </message>
    <message>
        <source>only save enabled layers</source>
        <translation>n&apos;enregistrer que les calques activés</translation>
    </message>
    <message>
        <source>validate stored files and calculate checksum</source>
        <translation>vérifier les fichiers enregistrés et calculer la somme de contrôle</translation>
    </message>
    <message>
        <source>add bounding box of library cells to layer</source>
        <translation>ajouter le cadre des cellules de bibliothèque au calque</translation>
    </message>
    <message>
        <source>Save: use Ctrapezoids</source>
        <translation>Enregistrer : utiliser les Ctrapezoids</translation>
    </message>
    <message>
        <source>Save: use Trapezoids</source>
        <translation>Enregistrer : utiliser les Trapezoids</translation>
    </message>
    <message>
        <source>Save: use Compressed Blocks</source>
        <translation>Enregistrer : utiliser les blocs compressés</translation>
    </message>
    <message>
        <source>oa</source>
        <translation>oa</translation>
    </message>
    <message>
        <source>plug in</source>
        <translation>module</translation>
    </message>
    <message>
        <source>Changes will take effect after a restart!</source>
        <translation>Les changements prendront effet après un redémarrage !</translation>
    </message>
    <message>
        <source>tools</source>
        <translation>outils</translation>
    </message>
    <message>
        <source>pixel</source>
        <translation>pixels</translation>
    </message>
    <message>
        <source>setup for all pixel formats like png, gif, jpg, ...</source>
        <translation>réglages de tous les formats de pixels comme png, gif, jpg, ...</translation>
    </message>
    <message>
        <source>size per pixel/resolution</source>
        <translation>taille par pixel/résolution</translation>
    </message>
    <message>
        <source>use userunits</source>
        <translation>en unités utilisateur</translation>
    </message>
    <message>
        <source>read from file</source>
        <translation>lire dans le fichier</translation>
    </message>
    <message>
        <source>pixel per meter</source>
        <translation>pixels par mètre</translation>
    </message>
    <message>
        <source>DPI</source>
        <translation>DPI</translation>
    </message>
    <message>
        <source>method</source>
        <translation>méthode</translation>
    </message>
    <message>
        <source>map colors to layers</source>
        <translation>couleurs vers calques</translation>
    </message>
    <message>
        <source>grey scale with dithering</source>
        <translation>niveaux de gris tramés</translation>
    </message>
    <message>
        <source>method parameter</source>
        <translation>paramètres de la méthode</translation>
    </message>
    <message>
        <source>optimize layer colors, starting with layer</source>
        <translation>optimiser les couleurs des calques, à partir du calque</translation>
    </message>
    <message>
        <source>color resolution</source>
        <translation>résolution des couleurs</translation>
    </message>
    <message>
        <source>bit (lower values will result in a better performance)</source>
        <translation>bits (moins de bits, plus de vitesse)</translation>
    </message>
    <message>
        <source>minimum shape size relative to pixel size</source>
        <translation>taille minimale des formes par rapport au pixel</translation>
    </message>
    <message>
        <source>number of size steps</source>
        <translation>nombre de paliers de taille</translation>
    </message>
    <message>
        <source>shapes for white</source>
        <translation>formes pour le blanc</translation>
    </message>
    <message>
        <source>shapes for black</source>
        <translation>formes pour le noir</translation>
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
        <translation>plus...</translation>
    </message>
    <message>
        <source>Lambda</source>
        <translation>Lambda</translation>
    </message>
    <message>
        <source>field delimiter:</source>
        <translation>séparateur de champs :</translation>
    </message>
    <message>
        <source>database units for load/save</source>
        <translation>unités de base pour charger et enregistrer</translation>
    </message>
    <message>
        <source>Lambda in µm</source>
        <translation>Lambda en µm</translation>
    </message>
    <message>
        <source>Also in the open design, when it is saved. Undo brings them back.</source>
        <translation>Aussi dans le design ouvert, lorsqu&apos;il est enregistré. Annuler les ramène.</translation>
    </message>
</context>
<context>
    <name>filegeneral</name>
    <message>
        <source>%1 shapes left out that cover next to nothing.</source>
        <translation>%1 formes omises, qui ne couvrent presque rien.</translation>
    </message>
    <message>
        <source>Save of Maskwerk-Bundle</source>
        <translation>Enregistrement du bundle Maskwerk</translation>
    </message>
    <message>
        <source>Shapes were rounded to %1 nm, the unit of this design.</source>
        <translation>Des formes ont été arrondies à %1 nm, l&apos;unité de ce dessin.</translation>
    </message>
    <message>
        <source>The bundle could not be written. The layout is in %1</source>
        <translation>Le bundle n&apos;a pas pu être écrit. Le layout est dans %1</translation>
    </message>
    <message>
        <source>Load of Maskwerk-Bundle</source>
        <translation>Chargement du bundle Maskwerk</translation>
    </message>
    <message>
        <source>File cannot be loaded. No valid macro!</source>
        <translation>Le fichier ne peut pas être chargé. Macro non valide !</translation>
    </message>
    <message>
        <source>Generate Dump Macro</source>
        <translation>Générer la macro de dump</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Impossible d&apos;ouvrir le fichier.</translation>
    </message>
    <message>
        <source>Cellref(s) can not be resolved. Empty cell added.</source>
        <translation>Référence(s) sans cellule. Cellule vide ajoutée.</translation>
    </message>
    <message>
        <source>Cellref(s) can not be resolved. The cell of that name in the design is placed.</source>
        <translation>Référence(s) sans cellule. La cellule de ce nom dans le projet est placée.</translation>
    </message>
    <message>
        <source>Database units are different. Import is fitted.</source>
        <translation>Les unités de base diffèrent. L&apos;import est adapté.</translation>
    </message>
    <message>
        <source>Database units are different. Precision is reduced!</source>
        <translation>Les unités de base diffèrent. La précision est réduite !</translation>
    </message>
    <message>
        <source>Identical cell exists, cell not added</source>
        <translation>Cellule identique présente, cellule non ajoutée</translation>
    </message>
    <message>
        <source>Cell(s) updated.</source>
        <translation>Cellule(s) mise(s) à jour.</translation>
    </message>
    <message>
        <source>Cell(s) added.</source>
        <translation>Cellule(s) ajoutée(s).</translation>
    </message>
    <message>
        <source>No cell of the file has the name of one in the design, nothing is updated.</source>
        <translation>Aucune cellule du fichier ne porte le nom d&apos;une cellule du design, rien n&apos;est mis à jour.</translation>
    </message>
    <message>
        <source>Cell(s) removed.</source>
        <translation>Cellule(s) supprimée(s).</translation>
    </message>
    <message>
        <source>Nothing places these cells any more.</source>
        <translation>Plus rien ne place ces cellules.</translation>
    </message>
    <message>
        <source>Old cells left: %1</source>
        <translation>Anciennes cellules restantes : %1</translation>
    </message>
    <message>
        <source>The file is a macro, which runs only in a window.</source>
        <translation>Le fichier est une macro, qui ne s&apos;exécute que dans une fenêtre.</translation>
    </message>
    <message>
        <source>The layout beside it opens without one: %1</source>
        <translation>Le layout à côté s&apos;ouvre sans fenêtre : %1</translation>
    </message>
    <message>
        <source>Layers of the file are hidden: Enable All Layers shows them.</source>
        <translation>Des calques du fichier sont masqués : « Activer tous les calques » les affiche.</translation>
    </message>
    <message>
        <source>Cells with new names, since the design has others of theirs: %1</source>
        <translation>Cellules renommées, car le projet en a d&apos;autres de même nom : %1</translation>
    </message>
    <message>
        <source>New name</source>
        <translation>Nouveau nom</translation>
    </message>
    <message>
        <source>Choose &quot;map layer on open/save&quot; in Setup &gt; Fileformat, and open it again: the layers of the bundle have numbers of their own.</source>
        <translation>Choisissez &quot;réaffecter les calques à l&apos;ouverture et à l&apos;enregistrement&quot; dans Préférences &gt; Formats de fichier, puis ouvrez-le à nouveau : les calques du bundle ont leurs propres numéros.</translation>
    </message>
    <message>
        <source>The bundle needs %1 beside it.</source>
        <translation>Le bundle a besoin de %1 à côté de lui.</translation>
    </message>
</context>
<context>
    <name>flatDialog</name>
    <message>
        <source>flat</source>
        <translation>aplatir</translation>
    </message>
    <message>
        <source>number of level</source>
        <translation>nombre de niveaux</translation>
    </message>
    <message>
        <source>all</source>
        <translation>tous</translation>
    </message>
</context>
<context>
    <name>flatShapes</name>
    <message>
        <source>The design has too many shapes for a flat file.</source>
        <translation>Le design a trop de formes pour un fichier à plat.</translation>
    </message>
</context>
<context>
    <name>formatHolds</name>
    <message>
        <source>Datatypes can not be saved in this format.</source>
        <translation>Les types de données ne peuvent pas être enregistrés dans ce format.</translation>
    </message>
    <message>
        <source>Properties can not be saved in this format.</source>
        <translation>Les propriétés ne peuvent pas être enregistrées dans ce format.</translation>
    </message>
    <message>
        <source>Round path ends can not be saved in this format.</source>
        <translation>Les extrémités rondes des chemins ne peuvent pas être enregistrées dans ce format.</translation>
    </message>
    <message>
        <source>Texts can not be saved in this format.</source>
        <translation>Les textes ne peuvent pas être enregistrés dans ce format.</translation>
    </message>
    <message>
        <source>Text sizes can not be saved in this format.</source>
        <translation>Les tailles des textes ne peuvent pas être enregistrées dans ce format.</translation>
    </message>
    <message>
        <source>Text angles can not be saved in this format.</source>
        <translation>Les angles des textes ne peuvent pas être enregistrés dans ce format.</translation>
    </message>
    <message>
        <source>Mirrored texts can not be saved in this format.</source>
        <translation>Les textes reflétés ne peuvent pas être enregistrés dans ce format.</translation>
    </message>
    <message>
        <source>Text alignments can not be saved in this format.</source>
        <translation>Les alignements des textes ne peuvent pas être enregistrés dans ce format.</translation>
    </message>
    <message>
        <source>Line breaks can not be saved in texts of this format.</source>
        <translation>Les sauts de ligne ne peuvent pas être enregistrés dans les textes de ce format.</translation>
    </message>
</context>
<context>
    <name>fractureDialog</name>
    <message>
        <source>Fracture</source>
        <translation>Fragmenter</translation>
    </message>
    <message>
        <source>type</source>
        <translation>type</translation>
    </message>
    <message>
        <source>triangle</source>
        <translation>triangle</translation>
    </message>
    <message>
        <source>box</source>
        <translation>rectangle</translation>
    </message>
    <message>
        <source>trapezoid</source>
        <translation>trapèze</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
</context>
<context>
    <name>gds</name>
    <message>
        <source>shape on disabled layer not saved</source>
        <translation>forme sur un calque désactivé non enregistrée</translation>
    </message>
    <message>
        <source>Layer number too large for the file.</source>
        <translation>Le numéro de calque est trop grand pour le fichier.</translation>
    </message>
    <message>
        <source>File corrupt.</source>
        <translation>Le fichier est endommagé.</translation>
    </message>
    <message>
        <source>unknown/unsupported record(s).</source>
        <translation>enregistrements inconnus/non pris en charge.</translation>
    </message>
    <message>
        <source>Invalid unit ignored.</source>
        <translation>Unité invalide ignorée.</translation>
    </message>
    <message>
        <source>Cell array with fractional steps, steps rounded.</source>
        <translation>Matrice de cellules à pas fractionnaires, pas arrondis.</translation>
    </message>
    <message>
        <source>Cell array with fractional steps, single references made.</source>
        <translation>Matrice de cellules à pas fractionnaires, références simples créées.</translation>
    </message>
    <message>
        <source>layer names read from file</source>
        <translation>noms des calques lus dans le fichier</translation>
    </message>
    <message>
        <source>File empty.</source>
        <translation>Le fichier est vide.</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>Le fichier est incomplet.</translation>
    </message>
    <message>
        <source>Open of GDSII-File</source>
        <translation>Ouverture du fichier GDSII</translation>
    </message>
    <message>
        <source>Import of GDSII-File</source>
        <translation>Import du fichier GDSII</translation>
    </message>
    <message>
        <source>Update with GDSII-File</source>
        <translation>Mise à jour avec le fichier GDSII</translation>
    </message>
    <message>
        <source>Open File</source>
        <translation>Ouvrir un fichier</translation>
    </message>
    <message>
        <source>File format cannot be opened in the layout window.</source>
        <translation>Ce format de fichier ne peut pas être ouvert dans la fenêtre de layout.</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Impossible d&apos;ouvrir le fichier.</translation>
    </message>
    <message>
        <source>Line with more values than a record can hold, values lost.</source>
        <translation>Ligne avec plus de valeurs qu&apos;un enregistrement n&apos;en contient, valeurs perdues.</translation>
    </message>
    <message>
        <source>Line that is no record, not written.</source>
        <translation>Ligne qui n&apos;est pas un enregistrement, non écrite.</translation>
    </message>
    <message>
        <source>Value that is no number or doesn&apos;t fit, written as 0.</source>
        <translation>Valeur qui n&apos;est pas un nombre ou qui est trop grande, écrite comme 0.</translation>
    </message>
    <message>
        <source>Save of GDS-File</source>
        <translation>Enregistrement du fichier GDS</translation>
    </message>
    <message>
        <source>Texts stay texts in a bundle.</source>
        <translation>Dans un bundle, les textes restent des textes.</translation>
    </message>
    <message>
        <source>circular cell reference, saving not possible</source>
        <translation>référence circulaire entre cellules, enregistrement impossible</translation>
    </message>
    <message>
        <source>%1 elements stored.</source>
        <translation>%1 éléments enregistrés.</translation>
    </message>
    <message>
        <source>validation ok</source>
        <translation>vérification réussie</translation>
    </message>
    <message>
        <source>file validation error</source>
        <translation>erreur de vérification du fichier</translation>
    </message>
    <message>
        <source>checksum not stored</source>
        <translation>somme de contrôle non enregistrée</translation>
    </message>
    <message>
        <source>Damaged element(s), data lost!</source>
        <translation>Éléments endommagés, données perdues !</translation>
    </message>
    <message>
        <source>Properties are saved under a number, without their names.</source>
        <translation>Les propriétés sont enregistrées sous un numéro, sans leurs noms.</translation>
    </message>
    <message>
        <source>Polygon splitting failed, data lost!</source>
        <translation>Le polygone n&apos;a pas pu être divisé, données perdues !</translation>
    </message>
    <message>
        <source>Array is too large for the file, data lost!</source>
        <translation>La matrice est trop grande pour le fichier, données perdues !</translation>
    </message>
    <message>
        <source>The old file stays: not all of the text can be written. Under another name, the rest is saved.</source>
        <translation>L&apos;ancien fichier reste : tout le texte ne peut pas être écrit. Sous un autre nom, le reste est enregistré.</translation>
    </message>
    <message>
        <source>New layers in the file: %1.</source>
        <translation>Nouveaux calques dans le fichier : %1.</translation>
    </message>
    <message>
        <source>Shapes with different datatypes lie on one layer. In Setup &gt; Fileformat, &quot;map layer on open/save&quot; and &quot;auto map layer/datatype&quot; part them.</source>
        <translation>Des formes de types de données différents sont sur un même calque. Dans Préférences &gt; Formats de fichier, &quot;réaffecter les calques à l&apos;ouverture et à l&apos;enregistrement&quot; et &quot;réaffecter calques et types automatiquement&quot; les séparent.</translation>
    </message>
    <message>
        <source>Layers of the file lie on others, whose names DXF and CIF have.</source>
        <translation>Des calques du fichier sont sur d&apos;autres, dont DXF et CIF ont les noms.</translation>
    </message>
    <message>
        <source>On %1 lie shapes of the drawing and of the mask.</source>
        <translation>Sur %1 se trouvent des formes du dessin et du masque.</translation>
    </message>
    <message>
        <source>Layers are saved under free numbers, since others have theirs: %1.</source>
        <translation>Des couches sont enregistrées sous des numéros libres, car d’autres ont les leurs : %1.</translation>
    </message>
    <message>
        <source>The layer mapping makes one layer of several in the file: %1.</source>
        <translation>La correspondance des couches en réunit plusieurs en une seule dans le fichier : %1.</translation>
    </message>
    <message>
        <source>The layers have the numbers of the program, since &quot;map layer on open/save&quot; is off for %1 in Setup &gt; Fileformat.</source>
        <translation>Les calques ont les numéros du programme, car &quot;réaffecter les calques à l&apos;ouverture et à l&apos;enregistrement&quot; est désactivé pour %1 dans Préférences &gt; Formats de fichier.</translation>
    </message>
    <message>
        <source>Texts have become polygons, also in the open design. Undo brings them back.</source>
        <translation>Les textes sont devenus des polygones, aussi dans le design ouvert. Annuler les ramène.</translation>
    </message>
</context>
<context>
    <name>gerber</name>
    <message>
        <source>No shapes: the file clears all that it draws.</source>
        <translation>Aucune forme : tout ce que dessine le fichier y est effacé.</translation>
    </message>
    <message>
        <source>Each layer has a file of its own, such as %1.</source>
        <translation>Chaque calque a son propre fichier, par exemple %1.</translation>
    </message>
    <message>
        <source>unsupported macro primitive</source>
        <translation>primitive de macro non prise en charge</translation>
    </message>
    <message>
        <source>The end of the file is missing.</source>
        <translation>La fin du fichier manque.</translation>
    </message>
    <message>
        <source>Polarity is ignored</source>
        <translation>La polarité est ignorée</translation>
    </message>
    <message>
        <source>Rotation is ignored</source>
        <translation>La rotation est ignorée</translation>
    </message>
    <message>
        <source>Mirroring is ignored</source>
        <translation>Le reflet est ignoré</translation>
    </message>
    <message>
        <source>Axis configuration not supported, please rotate and mirror by hand</source>
        <translation>Configuration des axes non prise en charge, veuillez tourner et refléter à la main</translation>
    </message>
    <message>
        <source>Scaling not supported, please scale by hand</source>
        <translation>Mise à l&apos;échelle non prise en charge, veuillez la faire à la main</translation>
    </message>
    <message>
        <source>Offset not supported, please move by hand</source>
        <translation>Décalage non pris en charge, veuillez déplacer à la main</translation>
    </message>
    <message>
        <source>unsupported parameter</source>
        <translation>paramètre non pris en charge</translation>
    </message>
    <message>
        <source>Too many repetitions, data lost!</source>
        <translation>Trop de répétitions, données perdues !</translation>
    </message>
    <message>
        <source>File corrupt!</source>
        <translation>Le fichier est endommagé !</translation>
    </message>
    <message>
        <source>Numbers with a decimal point are not supported.</source>
        <translation>Les nombres à point décimal ne sont pas pris en charge.</translation>
    </message>
    <message>
        <source>D code expected</source>
        <translation>code D attendu</translation>
    </message>
    <message>
        <source>unsupported G code</source>
        <translation>code G non pris en charge</translation>
    </message>
    <message>
        <source>unsupported aperture</source>
        <translation>ouverture non prise en charge</translation>
    </message>
    <message>
        <source>undefined aperture</source>
        <translation>ouverture non définie</translation>
    </message>
    <message>
        <source>Open of Gerber-File</source>
        <translation>Ouverture du fichier Gerber</translation>
    </message>
    <message>
        <source>Import of Gerber-File</source>
        <translation>Import du fichier Gerber</translation>
    </message>
    <message>
        <source>Update with Gerber-File</source>
        <translation>Mise à jour avec le fichier Gerber</translation>
    </message>
    <message>
        <source>Can not open File: %1</source>
        <translation>Impossible d&apos;ouvrir le fichier : %1</translation>
    </message>
    <message>
        <source>The database unit is not above 0.</source>
        <translation>L&apos;unité de base n&apos;est pas supérieure à 0.</translation>
    </message>
    <message>
        <source>Paths must have a positive width to be saved in Gerber format.</source>
        <translation>Les chemins doivent avoir une largeur positive pour être enregistrés au format Gerber.</translation>
    </message>
    <message>
        <source>Save of gerber-File</source>
        <translation>Enregistrement du fichier Gerber</translation>
    </message>
    <message>
        <source>No hierarchy in Gerber, the current cell is flattened</source>
        <translation>Pas de hiérarchie en Gerber, la cellule actuelle est aplatie</translation>
    </message>
    <message>
        <source>A percent sign is missing.</source>
        <translation>Un signe pour cent manque.</translation>
    </message>
    <message>
        <source>A cell may be of an earlier load of the file: remove it if so.</source>
        <translation>Une cellule peut provenir d’un chargement antérieur du fichier : supprimez-la dans ce cas.</translation>
    </message>
</context>
<context>
    <name>gotoXYDialog</name>
    <message>
        <source>Goto XY</source>
        <translation>Aller à XY</translation>
    </message>
    <message>
        <source>position</source>
        <translation>position</translation>
    </message>
    <message>
        <source>Scale</source>
        <translation>Échelle</translation>
    </message>
    <message>
        <source>How much of the design the shorter side of the window shows.</source>
        <translation>Ce que le plus petit côté de la fenêtre montre du dessin.</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
</context>
<context>
    <name>gridwidget</name>
    <message>
        <source>&quot;%1&quot; is no grid.</source>
        <translation>« %1 » n&apos;est pas une grille.</translation>
    </message>
</context>
<context>
    <name>groupDialog</name>
    <message>
        <source>group</source>
        <translation>grouper</translation>
    </message>
    <message>
        <source>group method</source>
        <translation>méthode de groupement</translation>
    </message>
    <message>
        <source>group simple:
just replace selection</source>
        <translation>groupe simple :
remplace seulement la sélection</translation>
    </message>
    <message>
        <source>group:
replace selection and checks
whether new created cell exists. (default)</source>
        <translation>groupe :
remplace la sélection et vérifie
si la cellule créée existe déjà. (par défaut)</translation>
    </message>
    <message>
        <source>group structure:
search if identical structure exists in
current cell and replace it.</source>
        <translation>groupe de structures :
cherche la même structure dans
la cellule courante et la remplace.</translation>
    </message>
    <message>
        <source>group global
search if identical structure exists in
whole design and replace it.</source>
        <translation>groupe global :
cherche la même structure dans
tout le dessin et la remplace.</translation>
    </message>
</context>
<context>
    <name>guiWorkThread</name>
    <message>
        <source>Error: Operation in progress. Please wait!</source>
        <translation>Erreur : opération en cours. Veuillez patienter !</translation>
    </message>
    <message>
        <source>main function exit code: </source>
        <translation>code de retour de la fonction principale : </translation>
    </message>
    <message>
        <source>Aborted. What has changed is being taken back.</source>
        <translation>Interrompu. Les modifications sont en cours d&apos;annulation.</translation>
    </message>
</context>
<context>
    <name>guiWorkThread2</name>
    <message>
        <source>Error: Operation in progress. Please wait!</source>
        <translation>Erreur : opération en cours. Veuillez patienter !</translation>
    </message>
</context>
<context>
    <name>guiWorkThread3</name>
    <message>
        <source>There are too many windows to open another one.</source>
        <translation>Trop de fenêtres sont ouvertes pour en ouvrir une autre.</translation>
    </message>
</context>
<context>
    <name>importLibrary</name>
    <message>
        <source>Load Library</source>
        <translation>Charger une bibliothèque</translation>
    </message>
    <message>
        <source>all supported Libraries</source>
        <translation>toutes les bibliothèques possibles</translation>
    </message>
    <message>
        <source>Maskwerk Library</source>
        <translation>Bibliothèque Maskwerk</translation>
    </message>
    <message>
        <source>Alliance Library</source>
        <translation>Bibliothèque Alliance</translation>
    </message>
    <message>
        <source>All Files</source>
        <translation>Tous les fichiers</translation>
    </message>
</context>
<context>
    <name>importLibraryDialog</name>
    <message>
        <source>Additional Import Library</source>
        <translation>Autre bibliothèque à importer</translation>
    </message>
</context>
<context>
    <name>layerDensityDialog</name>
    <message>
        <source>DRC Density</source>
        <translation>DRC densité</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>calque</translation>
    </message>
    <message>
        <source>count overlapping area only once</source>
        <translation>ne compter les surfaces superposées qu&apos;une fois</translation>
    </message>
    <message>
        <source>density</source>
        <translation>densité</translation>
    </message>
    <message>
        <source>calculation</source>
        <translation>calcul</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
</context>
<context>
    <name>layerManager</name>
    <message>
        <source>cross section view
click and move to adjust</source>
        <translation>vue en coupe
cliquez et déplacez pour ajuster</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>calque</translation>
    </message>
    <message>
        <source>color</source>
        <translation>couleur</translation>
    </message>
</context>
<context>
    <name>layerManagerDialog</name>
    <message>
        <source>Layer Manager</source>
        <translation>Gestionnaire de calques</translation>
    </message>
    <message>
        <source>enable</source>
        <translation>activer</translation>
    </message>
    <message>
        <source>num</source>
        <translation>n°</translation>
    </message>
    <message>
        <source>name</source>
        <translation>nom</translation>
    </message>
    <message>
        <source>activate in setup to edit values</source>
        <translation>activer dans les réglages pour éditer les valeurs</translation>
    </message>
    <message>
        <source>GDS/OASIS mapping</source>
        <translation>affectation GDS/OASIS</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>calque</translation>
    </message>
    <message>
        <source>color/preview</source>
        <translation>couleur/aperçu</translation>
    </message>
    <message>
        <source>set color</source>
        <translation>choisir la couleur</translation>
    </message>
    <message>
        <source>shortkey</source>
        <translation>raccourci</translation>
    </message>
    <message>
        <source>Layer Shortkey</source>
        <translation>Raccourci du calque</translation>
    </message>
    <message>
        <source>set fill style</source>
        <translation>choisir le motif</translation>
    </message>
    <message>
        <source>fill-styles</source>
        <translation>motifs de remplissage</translation>
    </message>
    <message>
        <source>type</source>
        <translation>type</translation>
    </message>
    <message>
        <source>via</source>
        <translation>via</translation>
    </message>
    <message>
        <source>conductor</source>
        <translation>conducteur</translation>
    </message>
    <message>
        <source>none/other</source>
        <translation>aucun/autre</translation>
    </message>
    <message>
        <source>3d setting</source>
        <translation>3D</translation>
    </message>
    <message>
        <source>up-level</source>
        <translation>niveau haut</translation>
    </message>
    <message>
        <source>thickness</source>
        <translation>épaisseur</translation>
    </message>
    <message>
        <source>down-level</source>
        <translation>niveau bas</translation>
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
        <translation>via carré</translation>
    </message>
    <message>
        <source>square / round</source>
        <translation>carré / rond</translation>
    </message>
    <message>
        <source>round via</source>
        <translation>via rond</translation>
    </message>
    <message>
        <source>global via
(connects all layer,
ignore d)</source>
        <translation>via global
(relie tous les calques,
sans d)</translation>
    </message>
    <message>
        <source>3d view</source>
        <translation>vue 3D</translation>
    </message>
    <message>
        <source>Help</source>
        <translation>Aide</translation>
    </message>
</context>
<context>
    <name>layerSetupDialog</name>
    <message>
        <source>Layer Setup</source>
        <translation>Réglages des calques</translation>
    </message>
    <message>
        <source>displayed layer controls</source>
        <translation>nombre de calques affichés</translation>
    </message>
    <message>
        <source>hide unused layers after loading</source>
        <translation>masquer les calques inutilisés après le chargement</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
</context>
<context>
    <name>layerSetupWidget</name>
    <message>
        <source>Form</source>
        <translation>Formulaire</translation>
    </message>
    <message>
        <source>enable Layer</source>
        <translation>activer le calque</translation>
    </message>
    <message>
        <source>Layer Number</source>
        <translation>Numéro du calque</translation>
    </message>
    <message>
        <source>0</source>
        <translation>0</translation>
    </message>
    <message>
        <source>Layer Name</source>
        <translation>Nom du calque</translation>
    </message>
    <message>
        <source>GDS/OASIS layer mapping</source>
        <translation>affectation GDS/OASIS du calque</translation>
    </message>
    <message>
        <source>GDS/OASIS mapping for datatype</source>
        <translation>affectation GDS/OASIS du type de données</translation>
    </message>
    <message>
        <source>all</source>
        <translation>tous</translation>
    </message>
</context>
<context>
    <name>layerTool</name>
    <message>
        <source>Layer</source>
        <translation>Calque</translation>
    </message>
    <message>
        <source>No layer has a key. Set one in the properties of a layer.</source>
        <translation>Aucun calque n&apos;a de touche. Voir les propriétés d&apos;un calque.</translation>
    </message>
    <message>
        <source>Press the key of a layer. Escape ends this.</source>
        <translation>Appuyez sur la touche d&apos;un calque. Échap termine.</translation>
    </message>
    <message>
        <source>Layer keys need the layer list: see the menu Layer.</source>
        <translation>Ces touches demandent la liste des calques : menu Calque.</translation>
    </message>
</context>
<context>
    <name>layerbutton</name>
    <message>
        <source>Active</source>
        <translation>Actif</translation>
    </message>
    <message>
        <source>Show</source>
        <translation>Afficher</translation>
    </message>
    <message>
        <source>Hide</source>
        <translation>Masquer</translation>
    </message>
    <message>
        <source>Hide Other</source>
        <translation>Masquer les autres</translation>
    </message>
    <message>
        <source>Show All</source>
        <translation>Tout afficher</translation>
    </message>
    <message>
        <source>Lock</source>
        <translation>Verrouiller</translation>
    </message>
    <message>
        <source>Unlock</source>
        <translation>Déverrouiller</translation>
    </message>
    <message>
        <source>Properties...</source>
        <translation>Propriétés...</translation>
    </message>
    <message>
        <source>Properties for Layer </source>
        <translation>Propriétés du calque </translation>
    </message>
</context>
<context>
    <name>layerproperties</name>
    <message>
        <source>enable layer</source>
        <translation>activer le calque</translation>
    </message>
    <message>
        <source>color</source>
        <translation>couleur</translation>
    </message>
    <message>
        <source>disable layer</source>
        <translation>désactiver le calque</translation>
    </message>
</context>
<context>
    <name>layerpropertiesdialog</name>
    <message>
        <source>Properties for Layer Nr. </source>
        <translation>Propriétés du calque n° </translation>
    </message>
    <message>
        <source>Layer-Name</source>
        <translation>Nom du calque</translation>
    </message>
    <message>
        <source>set name</source>
        <translation>choisir le nom</translation>
    </message>
    <message>
        <source>set color</source>
        <translation>choisir la couleur</translation>
    </message>
    <message>
        <source>Click to change color</source>
        <translation>Cliquez pour changer la couleur</translation>
    </message>
    <message>
        <source>set state</source>
        <translation>choisir l&apos;état</translation>
    </message>
    <message>
        <source>state</source>
        <translation>état</translation>
    </message>
    <message>
        <source>active</source>
        <translation>actif</translation>
    </message>
    <message>
        <source>visible</source>
        <translation>visible</translation>
    </message>
    <message>
        <source>hidden</source>
        <translation>masqué</translation>
    </message>
    <message>
        <source>locked</source>
        <translation>verrouillé</translation>
    </message>
    <message>
        <source>Shortkey</source>
        <translation>Raccourci</translation>
    </message>
    <message>
        <source>none</source>
        <translation>aucun</translation>
    </message>
    <message>
        <source>set fill style</source>
        <translation>choisir le motif</translation>
    </message>
    <message>
        <source>Fill-Styles</source>
        <translation>Motifs de remplissage</translation>
    </message>
    <message>
        <source>3d setting</source>
        <translation>réglage 3D</translation>
    </message>
    <message>
        <source>level</source>
        <translation>niveau</translation>
    </message>
    <message>
        <source>thickness</source>
        <translation>épaisseur</translation>
    </message>
    <message>
        <source>GDSII/OASIS mapping</source>
        <translation>affectation GDSII/OASIS</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>calque</translation>
    </message>
    <message>
        <source>GDSII/OASIS layer mapping</source>
        <translation>affectation GDSII/OASIS du calque</translation>
    </message>
    <message>
        <source>data type</source>
        <translation>type de données</translation>
    </message>
    <message>
        <source>GDSII/OASIS mapping for datatype</source>
        <translation>affectation GDSII/OASIS du type de données</translation>
    </message>
    <message>
        <source>all</source>
        <translation>tous</translation>
    </message>
    <message>
        <source>disable layer</source>
        <translation>désactiver le calque</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
</context>
<context>
    <name>layers</name>
    <message>
        <source>Generate Macro Technology File</source>
        <translation>Générer le fichier de technologie</translation>
    </message>
    <message>
        <source>Generate 3D Setup Macro</source>
        <translation>Générer la macro des réglages 3D</translation>
    </message>
</context>
<context>
    <name>layoutDesign</name>
    <message>
        <source>without %1, which looks like the markers of an earlier check</source>
        <translation>sans %1, qui ressemble aux marques d&apos;une vérification précédente</translation>
    </message>
    <message>
        <source>without what could not be read of the file</source>
        <translation>sans ce qui n&apos;a pas pu être lu du fichier</translation>
    </message>
</context>
<context>
    <name>lef</name>
    <message>
        <source>can not process LAYER information</source>
        <translation>informations LAYER impossibles à traiter</translation>
    </message>
    <message>
        <source>The end of the file is missing.</source>
        <translation>La fin du fichier manque.</translation>
    </message>
    <message>
        <source>can not process %1 information</source>
        <translation>informations %1 impossibles à traiter</translation>
    </message>
    <message>
        <source>Open of LEF-File</source>
        <translation>Ouverture du fichier LEF</translation>
    </message>
    <message>
        <source>Import of LEF-File</source>
        <translation>Import du fichier LEF</translation>
    </message>
    <message>
        <source>Update with LEF-File</source>
        <translation>Mise à jour avec le fichier LEF</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Impossible d&apos;ouvrir le fichier.</translation>
    </message>
    <message>
        <source>File corrupt.</source>
        <translation>Le fichier est endommagé.</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>Le fichier est incomplet.</translation>
    </message>
</context>
<context>
    <name>libDock</name>
    <message>
        <source>Components</source>
        <translation>Composants</translation>
    </message>
</context>
<context>
    <name>libWidget</name>
    <message>
        <source>new component</source>
        <translation>nouveau composant</translation>
    </message>
</context>
<context>
    <name>libWidgetDialog</name>
    <message>
        <source>add library</source>
        <translation>ajouter une bibliothèque</translation>
    </message>
    <message>
        <source>remove library</source>
        <translation>retirer la bibliothèque</translation>
    </message>
    <message>
        <source>new component</source>
        <translation>nouveau composant</translation>
    </message>
    <message>
        <source>edit component</source>
        <translation>éditer le composant</translation>
    </message>
</context>
<context>
    <name>macro</name>
    <message>
        <source>Class element has no static member </source>
        <translation>La classe n&apos;a pas de membre statique </translation>
    </message>
    <message>
        <source>A received macro can&apos;t name the design after a file that it hasn&apos;t opened: </source>
        <translation>Une macro reçue ne peut pas donner au design le nom d&apos;un fichier qu&apos;elle n&apos;a pas ouvert : </translation>
    </message>
    <message>
        <source>The schematic has changes that are not saved. It stays in place of </source>
        <translation>Le schéma a des modifications non enregistrées. Il reste à la place de </translation>
    </message>
    <message>
        <source>Unknown parameter </source>
        <translation>Paramètre inconnu </translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Impossible d&apos;ouvrir le fichier.</translation>
    </message>
    <message>
        <source>debug report</source>
        <translation>rapport de débogage</translation>
    </message>
    <message>
        <source>Keyword for Class drawingField expected</source>
        <translation>Mot-clé de la classe drawingField attendu</translation>
    </message>
    <message>
        <source>Can not write file </source>
        <translation>Impossible d&apos;écrire le fichier </translation>
    </message>
    <message>
        <source>Unknown type </source>
        <translation>Type inconnu </translation>
    </message>
    <message>
        <source>main function (&quot;int main(){...}&quot;) not found.</source>
        <translation>Fonction principale (&quot;int main(){...}&quot;) introuvable.</translation>
    </message>
    <message>
        <source>Unknown identifier </source>
        <translation>Identificateur inconnu </translation>
    </message>
    <message>
        <source>A text that is no number counts as 0: </source>
        <translation>Un texte qui n&apos;est pas un nombre compte pour 0 : </translation>
    </message>
    <message>
        <source>&quot;%1&quot; is switched off in macros that are opened as files. If you trust this one, run it with &quot;Execute Macro&quot;.</source>
        <translation>« %1 » est désactivé dans les macros ouvertes comme fichiers. Si vous faites confiance à celle-ci, lancez-la par « Exécuter une macro ».</translation>
    </message>
    <message>
        <source>What this macro has done can&apos;t be undone.</source>
        <translation>Ce que cette macro a fait ne peut pas être annulé.</translation>
    </message>
    <message>
        <source>A macro is still running, abort it?</source>
        <translation>Une macro est encore en cours, l&apos;interrompre ?</translation>
    </message>
    <message>
        <source>Unexpected end of File/File not found.</source>
        <translation>Fin de fichier inattendue/fichier introuvable.</translation>
    </message>
    <message>
        <source>Executing abort.</source>
        <translation>Interruption en cours.</translation>
    </message>
    <message>
        <source>Macro completed.</source>
        <translation>Macro terminée.</translation>
    </message>
    <message>
        <source>row</source>
        <translation>ligne</translation>
    </message>
    <message>
        <source>Filename expected.</source>
        <translation>Nom de fichier attendu.</translation>
    </message>
    <message>
        <source>Compiler-Command is not supported.</source>
        <translation>Commande de compilateur non prise en charge.</translation>
    </message>
    <message>
        <source>Cell can not be placed here: </source>
        <translation>La cellule ne peut pas être placée ici : </translation>
    </message>
    <message>
        <source>There is no layer of this name: </source>
        <translation>Il n&apos;y a pas de calque de ce nom : </translation>
    </message>
    <message>
        <source>What this macro has done on other sheets can&apos;t be undone.</source>
        <translation>Ce que cette macro a fait sur d&apos;autres feuilles ne peut pas être annulé.</translation>
    </message>
    <message>
        <source>A box takes two corners or a closed rectangle.</source>
        <translation>Un rectangle accepte deux coins ou un contour rectangulaire fermé.</translation>
    </message>
    <message>
        <source>Only the program itself runs Python files.</source>
        <translation>Seul le programme lui-même exécute les fichiers Python.</translation>
    </message>
    <message>
        <source>The points have no area: nothing is added. addBox() takes the two corners of a box.</source>
        <translation>Les points n&apos;ont pas de surface : rien n&apos;est ajouté. addBox() accepte les deux coins d&apos;un rectangle.</translation>
    </message>
    <message>
        <source>; expected.</source>
        <translation>; attendu.</translation>
    </message>
    <message>
        <source>Components that came with a schematic run no macros.</source>
        <translation>Les composants venus avec un schéma n&apos;exécutent pas de macros.</translation>
    </message>
    <message>
        <source>The file of a callback isn&apos;t there.</source>
        <translation>Le fichier d&apos;un callback manque.</translation>
    </message>
    <message>
        <source>The macros of this library run when you have opened it with &quot;Add Library&quot;.</source>
        <translation>Les macros de cette bibliothèque s&apos;exécutent quand vous l&apos;avez ouverte avec &quot;Ajouter une bibliothèque&quot;.</translation>
    </message>
    <message>
        <source>Values that follow from others stay as they were.</source>
        <translation>Les valeurs qui découlent d&apos;autres restent inchangées.</translation>
    </message>
    <message>
        <source>The macro of a layout needs a number such as 4.7u here.</source>
        <translation>La macro d&apos;un layout a besoin ici d&apos;un nombre tel que 4.7u.</translation>
    </message>
    <message>
        <source>What the macro changes isn&apos;t in this cell.</source>
        <translation>Ce que la macro modifie n&apos;existe pas dans cette cellule.</translation>
    </message>
</context>
<context>
    <name>macroPage</name>
    <message>
        <source>By default the program runs without any installation. However, to integrate macros into the main menu structure, you need to specify a folder that contains those macros. See macro documentation for details.</source>
        <translation>Le programme fonctionne sans installation. Pour intégrer des macros dans les menus, indiquez un dossier qui les contient. Voir la documentation des macros.</translation>
    </message>
    <message>
        <source>macro directory</source>
        <translation>dossier des macros</translation>
    </message>
    <message>
        <source>callback macros</source>
        <translation>macros de callback</translation>
    </message>
    <message>
        <source>set</source>
        <translation>choisir</translation>
    </message>
    <message>
        <source>path</source>
        <translation>chemin</translation>
    </message>
    <message>
        <source>(separate paths with :)</source>
        <translation>(séparer les chemins par :)</translation>
    </message>
    <message>
        <source>autostart macro</source>
        <translation>macro de démarrage</translation>
    </message>
</context>
<context>
    <name>mainWindow</name>
    <message>
        <source>Help</source>
        <translation>Aide</translation>
    </message>
    <message>
        <source>There is no help page %1.</source>
        <translation>Il n&apos;y a pas de page d&apos;aide %1.</translation>
    </message>
    <message>
        <source>Utilities</source>
        <translation>Utilitaires</translation>
    </message>
    <message>
        <source>Macros</source>
        <translation>Macros</translation>
    </message>
    <message>
        <source>Noname</source>
        <translation>Sans nom</translation>
    </message>
    <message>
        <source>No help available.</source>
        <translation>Aucune aide disponible.</translation>
    </message>
    <message>
        <source>Main Menu</source>
        <translation>Menu principal</translation>
    </message>
    <message>
        <source>There are no release notes for this version.</source>
        <translation>Il n&apos;y a pas de notes pour cette version.</translation>
    </message>
    <message>
        <source>Razive</source>
        <translation>Razive</translation>
    </message>
    <message>
        <source>Debug</source>
        <translation>Débogage</translation>
    </message>
    <message>
        <source>Debug On/Off</source>
        <translation>Débogage oui/non</translation>
    </message>
    <message>
        <source>Clean</source>
        <translation>Nettoyer</translation>
    </message>
    <message>
        <source>Cell Tools</source>
        <translation>Outils de cellules</translation>
    </message>
    <message>
        <source>Circular Utilities</source>
        <translation>Outils circulaires</translation>
    </message>
    <message>
        <source>Shape Utilities</source>
        <translation>Outils de formes</translation>
    </message>
    <message>
        <source>Adjust Utilities</source>
        <translation>Outils d&apos;ajustement</translation>
    </message>
    <message>
        <source>Measurement Tools</source>
        <translation>Outils de mesure</translation>
    </message>
    <message>
        <source>Boolean Tools</source>
        <translation>Outils booléens</translation>
    </message>
    <message>
        <source>Snapping</source>
        <translation>Accrochage</translation>
    </message>
    <message>
        <source>Convert Utilities</source>
        <translation>Outils de conversion</translation>
    </message>
    <message>
        <source>DRC Tools</source>
        <translation>Outils DRC</translation>
    </message>
    <message>
        <source>Technology</source>
        <translation>Technologie</translation>
    </message>
    <message>
        <source>Global Tools</source>
        <translation>Outils globaux</translation>
    </message>
    <message>
        <source>Align Utilities</source>
        <translation>Outils d&apos;alignement</translation>
    </message>
    <message>
        <source>Clipboard</source>
        <translation>Presse-papiers</translation>
    </message>
    <message>
        <source>3D View</source>
        <translation>Vue 3D</translation>
    </message>
    <message>
        <source>Barcodes</source>
        <translation>Codes-barres</translation>
    </message>
    <message>
        <source>Layer Shortkeys</source>
        <translation>Raccourcis des calques</translation>
    </message>
    <message>
        <source>Layer Setup</source>
        <translation>Réglages des calques</translation>
    </message>
    <message>
        <source>Special Select</source>
        <translation>Sélection spéciale</translation>
    </message>
    <message>
        <source>Netlist Tools</source>
        <translation>Outils de netlist</translation>
    </message>
    <message>
        <source>Misc</source>
        <translation>Divers</translation>
    </message>
    <message>
        <source>Fine Select</source>
        <translation>Sélection fine</translation>
    </message>
    <message>
        <source>Edit In Place</source>
        <translation>Édition sur place</translation>
    </message>
    <message>
        <source>Shortcuts</source>
        <translation>Raccourcis</translation>
    </message>
    <message>
        <source>Navigation Shortcuts</source>
        <translation>Raccourcis de navigation</translation>
    </message>
    <message>
        <source>Group Shortcuts</source>
        <translation>Raccourcis de groupes</translation>
    </message>
    <message>
        <source>Draw Shortcuts</source>
        <translation>Raccourcis de dessin</translation>
    </message>
    <message>
        <source>Zoom Shortcuts</source>
        <translation>Raccourcis de zoom</translation>
    </message>
    <message>
        <source>Grid Shortcuts</source>
        <translation>Raccourcis de grille</translation>
    </message>
    <message>
        <source>Shape Checks</source>
        <translation>Contrôles des formes</translation>
    </message>
    <message>
        <source>Import/Export</source>
        <translation>Import/export</translation>
    </message>
    <message>
        <source>The key %1 runs &quot;%2&quot; now, no longer &quot;%3&quot;.</source>
        <translation>La touche %1 lance maintenant « %2 », et non plus « %3 ».</translation>
    </message>
    <message>
        <source>File Operations</source>
        <translation>Fichiers</translation>
    </message>
    <message>
        <source>Navigation Tools</source>
        <translation>Outils de navigation</translation>
    </message>
    <message>
        <source>File</source>
        <translation>Fichier</translation>
    </message>
    <message>
        <source>Zoom</source>
        <translation>Zoom</translation>
    </message>
    <message>
        <source>Layer</source>
        <translation>Calque</translation>
    </message>
    <message>
        <source>Drawing Tools</source>
        <translation>Outils de dessin</translation>
    </message>
    <message>
        <source>Select Tools</source>
        <translation>Outils de sélection</translation>
    </message>
    <message>
        <source>Grid Tools</source>
        <translation>Outils de grille</translation>
    </message>
    <message>
        <source>Select</source>
        <translation>Sélection</translation>
    </message>
    <message>
        <source>Cell</source>
        <translation>Cellule</translation>
    </message>
    <message>
        <source>Draw</source>
        <translation>Dessin</translation>
    </message>
    <message>
        <source>Edit Tools</source>
        <translation>Outils d&apos;édition</translation>
    </message>
    <message>
        <source>Select Tools 2</source>
        <translation>Outils de sélection 2</translation>
    </message>
    <message>
        <source>Snap Tools</source>
        <translation>Outils d&apos;accrochage</translation>
    </message>
    <message>
        <source>Cell Tools 2</source>
        <translation>Outils de cellules 2</translation>
    </message>
    <message>
        <source>Barcode Tools</source>
        <translation>Outils de codes-barres</translation>
    </message>
    <message>
        <source>Macro Tools</source>
        <translation>Outils de macros</translation>
    </message>
    <message>
        <source>Command Line Tools</source>
        <translation>Ligne de commande</translation>
    </message>
    <message>
        <source>Search</source>
        <translation>Chercher</translation>
    </message>
</context>
<context>
    <name>mapLayerDialog</name>
    <message>
        <source>map layer</source>
        <translation>réaffecter les calques</translation>
    </message>
    <message>
        <source>from</source>
        <translation>de</translation>
    </message>
    <message>
        <source>to</source>
        <translation>à</translation>
    </message>
    <message>
        <source>unused</source>
        <translation>inutilisé</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
</context>
<context>
    <name>mebes</name>
    <message>
        <source>Open of MEBES-File</source>
        <translation>Ouverture du fichier MEBES</translation>
    </message>
    <message>
        <source>Import of MEBES-File</source>
        <translation>Import du fichier MEBES</translation>
    </message>
    <message>
        <source>Update with MEBES-File</source>
        <translation>Mise à jour avec le fichier MEBES</translation>
    </message>
    <message>
        <source>File corrupt.</source>
        <translation>Le fichier est endommagé.</translation>
    </message>
    <message>
        <source>unknown/unsupported command</source>
        <translation>commande inconnue/non prise en charge</translation>
    </message>
    <message>
        <source>Pattern outside of the folder ignored.</source>
        <translation>Fichier de motif hors du dossier ignoré.</translation>
    </message>
    <message>
        <source>Process of MEBES-Job-File</source>
        <translation>Traitement du fichier de job MEBES</translation>
    </message>
    <message>
        <source>MEBES-Job-File import is still under development, please report any problem.</source>
        <translation>L&apos;import des fichiers de job MEBES est encore en développement, veuillez signaler tout problème.</translation>
    </message>
    <message>
        <source>File not found, try</source>
        <translation>Fichier introuvable, essai de</translation>
    </message>
    <message>
        <source>Can not open File: %1</source>
        <translation>Impossible d&apos;ouvrir le fichier : %1</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>Le fichier est incomplet.</translation>
    </message>
    <message>
        <source>Invalid unit.</source>
        <translation>Unité invalide.</translation>
    </message>
    <message>
        <source>Repetition is larger than the memory.</source>
        <translation>La répétition dépasse la mémoire.</translation>
    </message>
</context>
<context>
    <name>miscPage</name>
    <message>
        <source>show report</source>
        <translation>afficher le rapport</translation>
    </message>
    <message>
        <source>always</source>
        <translation>toujours</translation>
    </message>
    <message>
        <source>on information</source>
        <translation>à partir des informations</translation>
    </message>
    <message>
        <source>on warnings</source>
        <translation>à partir des avertissements</translation>
    </message>
    <message>
        <source>on strong warnings</source>
        <translation>à partir des avertissements graves</translation>
    </message>
    <message>
        <source>on errors</source>
        <translation>à partir des erreurs</translation>
    </message>
    <message>
        <source>on fatal errors</source>
        <translation>à partir des erreurs fatales</translation>
    </message>
    <message>
        <source>never</source>
        <translation>jamais</translation>
    </message>
    <message>
        <source>updates</source>
        <translation>mises à jour</translation>
    </message>
    <message>
        <source>regular check for updates</source>
        <translation>chercher régulièrement des mises à jour</translation>
    </message>
    <message>
        <source>Without effect: there is no server to ask yet.</source>
        <translation>Sans effet : il n&apos;y a pas encore de serveur à interroger.</translation>
    </message>
</context>
<context>
    <name>modifyCornersDialog</name>
    <message>
        <source>Modify Corners</source>
        <translation>Modifier les coins</translation>
    </message>
    <message>
        <source>angle</source>
        <translation>angle</translation>
    </message>
    <message>
        <source>type</source>
        <translation>type</translation>
    </message>
    <message>
        <source>added area</source>
        <translation>surface ajoutée</translation>
    </message>
    <message>
        <source>square size</source>
        <translation>taille du carré</translation>
    </message>
    <message>
        <source>ratio</source>
        <translation>rapport</translation>
    </message>
    <message>
        <source>chamfer</source>
        <translation>chanfrein</translation>
    </message>
    <message>
        <source>fillet round</source>
        <translation>congé rond</translation>
    </message>
    <message>
        <source>fillet bezier</source>
        <translation>congé Bézier</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
</context>
<context>
    <name>mouseHelp</name>
    <message>
        <source>Mouse Help</source>
        <translation>Aide de la souris</translation>
    </message>
    <message>
        <source>Feature Search</source>
        <translation>Recherche de fonctions</translation>
    </message>
</context>
<context>
    <name>mouseWidget</name>
    <message>
        <source>zoom</source>
        <translation>zoom</translation>
    </message>
    <message>
        <source>scroll</source>
        <translation>défiler</translation>
    </message>
    <message>
        <source>context menu</source>
        <translation>menu contextuel</translation>
    </message>
    <message>
        <source>main-menu</source>
        <translation>menu principal</translation>
    </message>
    <message>
        <source>set subfunction</source>
        <translation>choisir une sous-fonction</translation>
    </message>
    <message>
        <source>show menu</source>
        <translation>afficher le menu</translation>
    </message>
    <message>
        <source>place component</source>
        <translation>placer le composant</translation>
    </message>
    <message>
        <source>component info</source>
        <translation>infos composant</translation>
    </message>
    <message>
        <source>edit component</source>
        <translation>éditer le composant</translation>
    </message>
    <message>
        <source>make active</source>
        <translation>rendre actif</translation>
    </message>
    <message>
        <source>toggle visibility</source>
        <translation>basculer visibilité</translation>
    </message>
    <message>
        <source>hide all other
layers</source>
        <translation>masquer les
autres calques</translation>
    </message>
    <message>
        <source>show all layers</source>
        <translation>afficher tous</translation>
    </message>
    <message>
        <source>select layer</source>
        <translation>choisir le calque</translation>
    </message>
    <message>
        <source>edit properties</source>
        <translation>éditer propriétés</translation>
    </message>
    <message>
        <source>set select
edit mode</source>
        <translation>mode sélection
et édition</translation>
    </message>
    <message>
        <source>set box mode</source>
        <translation>mode rectangle</translation>
    </message>
    <message>
        <source>set path mode</source>
        <translation>mode chemin</translation>
    </message>
    <message>
        <source>set polygon
mode</source>
        <translation>mode polygone</translation>
    </message>
    <message>
        <source>set cellref
mode</source>
        <translation>mode référence</translation>
    </message>
    <message>
        <source>set cellrefarray
mode</source>
        <translation>mode matrice
de cellules</translation>
    </message>
    <message>
        <source>set text mode</source>
        <translation>mode texte</translation>
    </message>
    <message>
        <source>set copy mode</source>
        <translation>mode copie</translation>
    </message>
    <message>
        <source>set move mode</source>
        <translation>mode déplacement</translation>
    </message>
    <message>
        <source>set move single
point mode</source>
        <translation>mode déplacement
d&apos;un point</translation>
    </message>
    <message>
        <source>move by</source>
        <translation>déplacer de</translation>
    </message>
    <message>
        <source>set rotate mode</source>
        <translation>mode rotation</translation>
    </message>
    <message>
        <source>set mirror mode</source>
        <translation>mode reflet</translation>
    </message>
    <message>
        <source>copy to layer</source>
        <translation>copier vers calque</translation>
    </message>
    <message>
        <source>move to layer</source>
        <translation>déplacer vers calque</translation>
    </message>
    <message>
        <source>merge</source>
        <translation>fusionner</translation>
    </message>
    <message>
        <source>set cut mode</source>
        <translation>mode découpe</translation>
    </message>
    <message>
        <source>delete</source>
        <translation>supprimer</translation>
    </message>
    <message>
        <source>set properties
mode</source>
        <translation>mode propriétés</translation>
    </message>
    <message>
        <source>new drawing</source>
        <translation>nouveau dessin</translation>
    </message>
    <message>
        <source>open file</source>
        <translation>ouvrir un fichier</translation>
    </message>
    <message>
        <source>attach file</source>
        <translation>joindre un fichier</translation>
    </message>
    <message>
        <source>save file</source>
        <translation>enregistrer</translation>
    </message>
    <message>
        <source>screenshot</source>
        <translation>capture d&apos;écran</translation>
    </message>
    <message>
        <source>print</source>
        <translation>imprimer</translation>
    </message>
    <message>
        <source>what&apos;s this</source>
        <translation>qu&apos;est-ce que c&apos;est</translation>
    </message>
    <message>
        <source>point select</source>
        <translation>sélection points</translation>
    </message>
    <message>
        <source>form select</source>
        <translation>sélection formes</translation>
    </message>
    <message>
        <source>cell select</source>
        <translation>sélection cellules</translation>
    </message>
    <message>
        <source>point deselect</source>
        <translation>désélection points</translation>
    </message>
    <message>
        <source>form deselect</source>
        <translation>désélection formes</translation>
    </message>
    <message>
        <source>cell deselect</source>
        <translation>désélection cellules</translation>
    </message>
    <message>
        <source>select all</source>
        <translation>tout sélectionner</translation>
    </message>
    <message>
        <source>select visible</source>
        <translation>visibles seulement</translation>
    </message>
    <message>
        <source>deselect all</source>
        <translation>tout désélectionner</translation>
    </message>
    <message>
        <source>scroll up</source>
        <translation>défiler vers le haut</translation>
    </message>
    <message>
        <source>scroll down</source>
        <translation>défiler vers le bas</translation>
    </message>
    <message>
        <source>scroll left</source>
        <translation>défiler à gauche</translation>
    </message>
    <message>
        <source>scroll right</source>
        <translation>défiler à droite</translation>
    </message>
    <message>
        <source>zoom in</source>
        <translation>zoom avant</translation>
    </message>
    <message>
        <source>zoom out</source>
        <translation>zoom arrière</translation>
    </message>
    <message>
        <source>zoom fit all</source>
        <translation>tout afficher</translation>
    </message>
    <message>
        <source>zoom to 1:1</source>
        <translation>zoom 1:1</translation>
    </message>
    <message>
        <source>set zoom mode</source>
        <translation>mode zoom</translation>
    </message>
    <message>
        <source>set cell name</source>
        <translation>nommer la cellule</translation>
    </message>
    <message>
        <source>new cell</source>
        <translation>nouvelle cellule</translation>
    </message>
    <message>
        <source>delete cell</source>
        <translation>supprimer cellule</translation>
    </message>
    <message>
        <source>ungroup</source>
        <translation>dégrouper</translation>
    </message>
    <message>
        <source>group</source>
        <translation>grouper</translation>
    </message>
    <message>
        <source>undo</source>
        <translation>annuler</translation>
    </message>
    <message>
        <source>redo</source>
        <translation>rétablir</translation>
    </message>
    <message>
        <source>reduce grid</source>
        <translation>réduire la grille</translation>
    </message>
    <message>
        <source>increase grid</source>
        <translation>agrandir la grille</translation>
    </message>
    <message>
        <source>auto grid on</source>
        <translation>grille automatique</translation>
    </message>
    <message>
        <source>show/hide grid</source>
        <translation>grille oui/non</translation>
    </message>
    <message>
        <source>set circle mode</source>
        <translation>mode cercle</translation>
    </message>
    <message>
        <source>set sector mode</source>
        <translation>mode secteur</translation>
    </message>
    <message>
        <source>set arc mode</source>
        <translation>mode arc</translation>
    </message>
    <message>
        <source>set spiral mode</source>
        <translation>mode spirale</translation>
    </message>
    <message>
        <source>remove small
edges</source>
        <translation>retirer les
petites arêtes</translation>
    </message>
    <message>
        <source>round elements</source>
        <translation>arrondir éléments</translation>
    </message>
    <message>
        <source>set scale mode</source>
        <translation>mode échelle</translation>
    </message>
    <message>
        <source>size adjust</source>
        <translation>ajuster la taille</translation>
    </message>
    <message>
        <source>calculate area</source>
        <translation>calculer la surface</translation>
    </message>
    <message>
        <source>set ruler mode</source>
        <translation>mode règle</translation>
    </message>
    <message>
        <source>Boolean: set active
layer to A</source>
        <translation>Booléen : calque
actif vers A</translation>
    </message>
    <message>
        <source>Boolean: set active
layer to B</source>
        <translation>Booléen : calque
actif vers B</translation>
    </message>
    <message>
        <source>Boolean: set
selection to A</source>
        <translation>Booléen : sélection
vers A</translation>
    </message>
    <message>
        <source>Boolean: set
selection to B</source>
        <translation>Booléen : sélection
vers B</translation>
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
        <translation>A ouex B</translation>
    </message>
    <message>
        <source>A + B
</source>
        <translation>A + B
</translation>
    </message>
    <message>
        <source>with delete</source>
        <translation>en supprimant</translation>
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
        <translation>A ouex B
</translation>
    </message>
    <message>
        <source>snap to grid</source>
        <translation>accrocher à la grille</translation>
    </message>
    <message>
        <source>snap to line</source>
        <translation>accrocher aux lignes</translation>
    </message>
    <message>
        <source>snap to middle
of line</source>
        <translation>accrocher au milieu
des lignes</translation>
    </message>
    <message>
        <source>snap to center</source>
        <translation>accrocher au centre</translation>
    </message>
    <message>
        <source>snap to points</source>
        <translation>accrocher aux points</translation>
    </message>
    <message>
        <source>open setup
dialog</source>
        <translation>ouvrir les
préférences</translation>
    </message>
    <message>
        <source>set bezier
2nd order mode</source>
        <translation>mode Bézier
d&apos;ordre 2</translation>
    </message>
    <message>
        <source>set bezier
3rd order mode</source>
        <translation>mode Bézier
d&apos;ordre 3</translation>
    </message>
    <message>
        <source>set polygon
arc mode</source>
        <translation>mode arc
polygonal</translation>
    </message>
    <message>
        <source>save file as</source>
        <translation>enregistrer sous</translation>
    </message>
    <message>
        <source>update cells
with file</source>
        <translation>mettre à jour les
cellules du fichier</translation>
    </message>
    <message>
        <source>ungroup 1x</source>
        <translation>dégrouper 1x</translation>
    </message>
    <message>
        <source>ungroup all</source>
        <translation>tout dégrouper</translation>
    </message>
    <message>
        <source>select visible
path elements</source>
        <translation>sélectionner les
chemins visibles</translation>
    </message>
    <message>
        <source>deselect all
path elements</source>
        <translation>désélectionner
les chemins</translation>
    </message>
    <message>
        <source>select visible
polygons</source>
        <translation>sélectionner les
polygones visibles</translation>
    </message>
    <message>
        <source>deselect all
polygons</source>
        <translation>désélectionner
les polygones</translation>
    </message>
    <message>
        <source>select visible
box elements</source>
        <translation>sélectionner les
rectangles visibles</translation>
    </message>
    <message>
        <source>deselect all
box elements</source>
        <translation>désélectionner
les rectangles</translation>
    </message>
    <message>
        <source>select visible
text elements</source>
        <translation>sélectionner les
textes visibles</translation>
    </message>
    <message>
        <source>deselect all
text elements</source>
        <translation>désélectionner
les textes</translation>
    </message>
    <message>
        <source>convert
to polygon</source>
        <translation>convertir
en polygone</translation>
    </message>
    <message>
        <source>convert
to box</source>
        <translation>convertir
en rectangle</translation>
    </message>
    <message>
        <source>deselect
active layer</source>
        <translation>désélectionner
le calque actif</translation>
    </message>
    <message>
        <source>select
active layer</source>
        <translation>sélectionner
le calque actif</translation>
    </message>
    <message>
        <source>show drc
window</source>
        <translation>afficher la
fenêtre DRC</translation>
    </message>
    <message>
        <source>clear
violations</source>
        <translation>vider les
violations</translation>
    </message>
    <message>
        <source>load
violations</source>
        <translation>charger les
violations</translation>
    </message>
    <message>
        <source>save
violations</source>
        <translation>enregistrer les
violations</translation>
    </message>
    <message>
        <source>set DRC
region</source>
        <translation>choisir la
région DRC</translation>
    </message>
    <message>
        <source>min/max
violation view</source>
        <translation>vue réduite
des violations</translation>
    </message>
    <message>
        <source>drc: set
error layer</source>
        <translation>DRC : calque
d&apos;erreurs</translation>
    </message>
    <message>
        <source>drc: show
report</source>
        <translation>DRC : rapport</translation>
    </message>
    <message>
        <source>drc: min
distance</source>
        <translation>DRC : distance
minimale</translation>
    </message>
    <message>
        <source>drc: inside</source>
        <translation>DRC : intérieur</translation>
    </message>
    <message>
        <source>drc: no
element</source>
        <translation>DRC : aucun
élément</translation>
    </message>
    <message>
        <source>drc: no path</source>
        <translation>DRC : aucun chemin</translation>
    </message>
    <message>
        <source>drc: no holes</source>
        <translation>DRC : sans trous</translation>
    </message>
    <message>
        <source>drc: notches</source>
        <translation>DRC : encoches</translation>
    </message>
    <message>
        <source>drc: angles</source>
        <translation>DRC : angles</translation>
    </message>
    <message>
        <source>drc: dimension</source>
        <translation>DRC : dimensions</translation>
    </message>
    <message>
        <source>drc: area</source>
        <translation>DRC : surface</translation>
    </message>
    <message>
        <source>drc: perimeter</source>
        <translation>DRC : périmètre</translation>
    </message>
    <message>
        <source>drc: no box</source>
        <translation>DRC : aucun
rectangle</translation>
    </message>
    <message>
        <source>drc: no text</source>
        <translation>DRC : aucun texte</translation>
    </message>
    <message>
        <source>drc: no
polygon</source>
        <translation>DRC : aucun
polygone</translation>
    </message>
    <message>
        <source>drc: min size</source>
        <translation>DRC : taille min.</translation>
    </message>
    <message>
        <source>drc: min
overlap</source>
        <translation>DRC : recouvrement
minimal</translation>
    </message>
    <message>
        <source>drc: layer
combination</source>
        <translation>DRC : combinaison
de calques</translation>
    </message>
    <message>
        <source>set angle mode</source>
        <translation>mode angle</translation>
    </message>
    <message>
        <source>reload macros</source>
        <translation>recharger macros</translation>
    </message>
    <message>
        <source>start macro
recording</source>
        <translation>démarrer
l&apos;enregistrement</translation>
    </message>
    <message>
        <source>stop macro
recording</source>
        <translation>arrêter
l&apos;enregistrement</translation>
    </message>
    <message>
        <source>edit macro</source>
        <translation>éditer une macro</translation>
    </message>
    <message>
        <source>copy current
cell</source>
        <translation>copier la
cellule courante</translation>
    </message>
    <message>
        <source>extract
cell</source>
        <translation>extraire
la cellule</translation>
    </message>
    <message>
        <source>extract
layer</source>
        <translation>extraire
le calque</translation>
    </message>
    <message>
        <source>snap to
intersections</source>
        <translation>accrocher aux
intersections</translation>
    </message>
    <message>
        <source>drc: overlapping
elements</source>
        <translation>DRC : éléments
superposés</translation>
    </message>
    <message>
        <source>invert
selection</source>
        <translation>inverser
la sélection</translation>
    </message>
    <message>
        <source>convert
to circle</source>
        <translation>convertir
en cercle</translation>
    </message>
    <message>
        <source>layer
manager</source>
        <translation>gestionnaire
de calques</translation>
    </message>
    <message>
        <source>set insert
point mode</source>
        <translation>mode insertion
de points</translation>
    </message>
    <message>
        <source>hide layers unused
in the design</source>
        <translation>masquer inutilisés
(dessin)</translation>
    </message>
    <message>
        <source>hide layers unused
in the cell</source>
        <translation>masquer inutilisés
(cellule)</translation>
    </message>
    <message>
        <source>disable
unused layers</source>
        <translation>désactiver les
inutilisés</translation>
    </message>
    <message>
        <source>enable all
layers</source>
        <translation>activer tous
les calques</translation>
    </message>
    <message>
        <source>disable all
layers</source>
        <translation>désactiver tous
les calques</translation>
    </message>
    <message>
        <source>reset
layers</source>
        <translation>réinitialiser
les calques</translation>
    </message>
    <message>
        <source>go to XY</source>
        <translation>aller à XY</translation>
    </message>
    <message>
        <source>cross
section</source>
        <translation>coupe</translation>
    </message>
    <message>
        <source>convert
to path</source>
        <translation>convertir
en chemin</translation>
    </message>
    <message>
        <source>zoom fit
selection</source>
        <translation>zoom sur
la sélection</translation>
    </message>
    <message>
        <source>boolean
on layers</source>
        <translation>booléen
sur calque</translation>
    </message>
    <message>
        <source>set X move
mode</source>
        <translation>mode déplacement
en X</translation>
    </message>
    <message>
        <source>move edge</source>
        <translation>déplacer une arête</translation>
    </message>
    <message>
        <source>background
to front</source>
        <translation>fond au
premier plan</translation>
    </message>
    <message>
        <source>set Y move
mode</source>
        <translation>mode déplacement
en Y</translation>
    </message>
    <message>
        <source>set circle
from box mode</source>
        <translation>mode cercle
dans un carré</translation>
    </message>
    <message>
        <source>set fit circle
mode</source>
        <translation>mode ajustement
de cercle</translation>
    </message>
    <message>
        <source>set center x
mode</source>
        <translation>mode centrage X</translation>
    </message>
    <message>
        <source>set center
mode</source>
        <translation>mode centrage</translation>
    </message>
    <message>
        <source>set center y
mode</source>
        <translation>mode centrage Y</translation>
    </message>
    <message>
        <source>set align
center x mode</source>
        <translation>mode alignement
au centre X</translation>
    </message>
    <message>
        <source>set align
center mode</source>
        <translation>mode alignement
au centre</translation>
    </message>
    <message>
        <source>set align
center y mode</source>
        <translation>mode alignement
au centre Y</translation>
    </message>
    <message>
        <source>set align
value mode</source>
        <translation>mode alignement
sur valeur</translation>
    </message>
    <message>
        <source>set align
left mode</source>
        <translation>mode alignement
à gauche</translation>
    </message>
    <message>
        <source>set align
right mode</source>
        <translation>mode alignement
à droite</translation>
    </message>
    <message>
        <source>set align
top mode</source>
        <translation>mode alignement
en haut</translation>
    </message>
    <message>
        <source>set align
bottom mode</source>
        <translation>mode alignement
en bas</translation>
    </message>
    <message>
        <source>strip unneeded</source>
        <translation>retirer l&apos;inutile</translation>
    </message>
    <message>
        <source>copy to
clipboard</source>
        <translation>copier dans le
presse-papiers</translation>
    </message>
    <message>
        <source>paste from
clipboard</source>
        <translation>coller du
presse-papiers</translation>
    </message>
    <message>
        <source>drc: minimum
element distance</source>
        <translation>DRC : distance min.
entre éléments</translation>
    </message>
    <message>
        <source>all elements
in 3D</source>
        <translation>tous les éléments
en 3D</translation>
    </message>
    <message>
        <source>selected
elements in 3D</source>
        <translation>éléments
sélectionnés en 3D</translation>
    </message>
    <message>
        <source>automatic all
elements in 3D</source>
        <translation>tous en 3D
automatiquement</translation>
    </message>
    <message>
        <source>3D view off</source>
        <translation>vue 3D arrêtée</translation>
    </message>
    <message>
        <source>export
3D view</source>
        <translation>exporter
la vue 3D</translation>
    </message>
    <message>
        <source>save 3D
view setup</source>
        <translation>enregistrer les
réglages 3D</translation>
    </message>
    <message>
        <source>execute a
macro</source>
        <translation>exécuter
une macro</translation>
    </message>
    <message>
        <source>setup
3D view</source>
        <translation>régler
la vue 3D</translation>
    </message>
    <message>
        <source>rotate 3D view</source>
        <translation>tourner la vue 3D</translation>
    </message>
    <message>
        <source>zoom 3D view</source>
        <translation>zoomer la vue 3D</translation>
    </message>
    <message>
        <source>scroll 3D view</source>
        <translation>déplacer la vue 3D</translation>
    </message>
    <message>
        <source>3D menu</source>
        <translation>menu 3D</translation>
    </message>
    <message>
        <source>set length mode</source>
        <translation>mode longueur</translation>
    </message>
    <message>
        <source>set length element
mode</source>
        <translation>mode longueur
d&apos;élément</translation>
    </message>
    <message>
        <source>select a cell
to show</source>
        <translation>choisir une
cellule à afficher</translation>
    </message>
    <message>
        <source>enter grid</source>
        <translation>saisir la grille</translation>
    </message>
    <message>
        <source>enter command</source>
        <translation>saisir une commande</translation>
    </message>
    <message>
        <source>rotate
X axis</source>
        <translation>tourner
autour de X</translation>
    </message>
    <message>
        <source>rotate
Y axis</source>
        <translation>tourner
autour de Y</translation>
    </message>
    <message>
        <source>rotate
Z axis</source>
        <translation>tourner
autour de Z</translation>
    </message>
    <message>
        <source>drc: only
circle</source>
        <translation>DRC : cercles
seulement</translation>
    </message>
    <message>
        <source>drc: only
rectangle</source>
        <translation>DRC : rectangles
seulement</translation>
    </message>
    <message>
        <source>drc: no circle</source>
        <translation>DRC : aucun cercle</translation>
    </message>
    <message>
        <source>drc: on grid</source>
        <translation>DRC : sur la grille</translation>
    </message>
    <message>
        <source>drc: min distance
or overlap</source>
        <translation>DRC : dist. min.
ou recouvrement</translation>
    </message>
    <message>
        <source>drc: enclosure</source>
        <translation>DRC : enrobage</translation>
    </message>
    <message>
        <source>drc: overlap
distance</source>
        <translation>DRC : distance de
recouvrement</translation>
    </message>
    <message>
        <source>select cell
to view</source>
        <translation>choisir la
cellule à voir</translation>
    </message>
    <message>
        <source>set element
size mode</source>
        <translation>mode taille
d&apos;élément</translation>
    </message>
    <message>
        <source>close
design</source>
        <translation>fermer
le dessin</translation>
    </message>
    <message>
        <source>snap
shapes</source>
        <translation>accrocher
les formes</translation>
    </message>
    <message>
        <source>set active
layer by key</source>
        <translation>calque actif
par touche</translation>
    </message>
    <message>
        <source>toggle layer
by shortkey</source>
        <translation>basculer calque
par touche</translation>
    </message>
    <message>
        <source>hide layer
by shortkey</source>
        <translation>masquer calque
par touche</translation>
    </message>
    <message>
        <source>all layers
visible</source>
        <translation>tous les calques
visibles</translation>
    </message>
    <message>
        <source>Show Help</source>
        <translation>Afficher l&apos;aide</translation>
    </message>
    <message>
        <source>technology
macro</source>
        <translation>macro de
technologie</translation>
    </message>
    <message>
        <source>next layout</source>
        <translation>layout suivant</translation>
    </message>
    <message>
        <source>generate
view macro</source>
        <translation>générer la
macro de vue</translation>
    </message>
    <message>
        <source>set
user units</source>
        <translation>régler l&apos;unité
utilisateur</translation>
    </message>
    <message>
        <source>simple group</source>
        <translation>groupe simple</translation>
    </message>
    <message>
        <source>global group</source>
        <translation>groupe global</translation>
    </message>
    <message>
        <source>structure
group</source>
        <translation>groupe de
structures</translation>
    </message>
    <message>
        <source>cell up</source>
        <translation>cellule parente</translation>
    </message>
    <message>
        <source>strip identical
elements</source>
        <translation>retirer éléments
identiques</translation>
    </message>
    <message>
        <source>load netlist</source>
        <translation>charger netlist</translation>
    </message>
    <message>
        <source>save netlist</source>
        <translation>enregistrer netlist</translation>
    </message>
    <message>
        <source>add library</source>
        <translation>ajouter une bibliothèque</translation>
    </message>
    <message>
        <source>remove library</source>
        <translation>retirer la bibliothèque</translation>
    </message>
    <message>
        <source>rebuild
library/netlist</source>
        <translation>reconstruire
biblio./netlist</translation>
    </message>
    <message>
        <source>remove selected
technology layer</source>
        <translation>retirer le calque
technologique</translation>
    </message>
    <message>
        <source>add new
technology layer</source>
        <translation>ajouter un calque
technologique</translation>
    </message>
    <message>
        <source>technology
layer down</source>
        <translation>descendre le
calque techno.</translation>
    </message>
    <message>
        <source>technology
layer up</source>
        <translation>monter le
calque techno.</translation>
    </message>
    <message>
        <source>show
connections</source>
        <translation>afficher les
connexions</translation>
    </message>
    <message>
        <source>crop sharp
angles</source>
        <translation>rogner les
angles aigus</translation>
    </message>
    <message>
        <source>punch with
selection</source>
        <translation>poinçonner avec
la sélection</translation>
    </message>
    <message>
        <source>set route
mode</source>
        <translation>mode routage</translation>
    </message>
    <message>
        <source>route
adjust</source>
        <translation>ajuster
le routage</translation>
    </message>
    <message>
        <source>route 45°</source>
        <translation>router à 45°</translation>
    </message>
    <message>
        <source>route 90°</source>
        <translation>router à 90°</translation>
    </message>
    <message>
        <source>route fine</source>
        <translation>routage fin</translation>
    </message>
    <message>
        <source>set node
mode</source>
        <translation>mode nœuds</translation>
    </message>
    <message>
        <source>build connections
+ extract netlist</source>
        <translation>connexions et
extraction netlist</translation>
    </message>
    <message>
        <source>extract netlist</source>
        <translation>extraire netlist</translation>
    </message>
    <message>
        <source>save generated
netlist</source>
        <translation>enregistrer la
netlist extraite</translation>
    </message>
    <message>
        <source>LVS
(schematic)</source>
        <translation>LVS
(schéma)</translation>
    </message>
    <message>
        <source>compare
cell</source>
        <translation>comparer
la cellule</translation>
    </message>
    <message>
        <source>convert
to mesh</source>
        <translation>convertir
en maillage</translation>
    </message>
    <message>
        <source>crop with
selection</source>
        <translation>rogner avec
la sélection</translation>
    </message>
    <message>
        <source>modify
corners</source>
        <translation>modifier
les coins</translation>
    </message>
    <message>
        <source>set cell
origin mode</source>
        <translation>mode origine
de cellule</translation>
    </message>
    <message>
        <source>closed path
to polygon</source>
        <translation>chemin fermé
en polygone</translation>
    </message>
    <message>
        <source>merge selection
to active layer</source>
        <translation>fusionner vers
le calque actif</translation>
    </message>
    <message>
        <source>sort layer
by number</source>
        <translation>trier calques
par numéro</translation>
    </message>
    <message>
        <source>sort layer
by name</source>
        <translation>trier calques
par nom</translation>
    </message>
    <message>
        <source>sort layer
by 3d level</source>
        <translation>trier calques
par niveau 3D</translation>
    </message>
    <message>
        <source>display layer
as block</source>
        <translation>calques
en bloc</translation>
    </message>
    <message>
        <source>display layer
as list</source>
        <translation>calques
en liste</translation>
    </message>
    <message>
        <source>previous cell</source>
        <translation>cellule précédente</translation>
    </message>
    <message>
        <source>strip empty
cells</source>
        <translation>retirer les
cellules vides</translation>
    </message>
    <message>
        <source>select cell
by name</source>
        <translation>choisir cellule
par son nom</translation>
    </message>
    <message>
        <source>remove
cell arrays</source>
        <translation>défaire les
matrices</translation>
    </message>
    <message>
        <source>set
background</source>
        <translation>choisir
un fond</translation>
    </message>
    <message>
        <source>clear current
background</source>
        <translation>retirer le
fond courant</translation>
    </message>
    <message>
        <source>clear all
backgrounds</source>
        <translation>retirer tous
les fonds</translation>
    </message>
    <message>
        <source>place
background</source>
        <translation>placer
le fond</translation>
    </message>
    <message>
        <source>center
background</source>
        <translation>centrer
le fond</translation>
    </message>
    <message>
        <source>set
color</source>
        <translation>choisir
la couleur</translation>
    </message>
    <message>
        <source>choose
color</source>
        <translation>prendre
la couleur</translation>
    </message>
    <message>
        <source>preview
color</source>
        <translation>aperçu de
la couleur</translation>
    </message>
    <message>
        <source>remove not
orthogonal cellrefs</source>
        <translation>retirer cellules
non orthogonales</translation>
    </message>
    <message>
        <source>remove scaled
cellrefs</source>
        <translation>retirer références
mises à l&apos;échelle</translation>
    </message>
    <message>
        <source>barcode
code39</source>
        <translation>code-barres
Code 39</translation>
    </message>
    <message>
        <source>barcode
code39mod43</source>
        <translation>code-barres
Code 39 Mod 43</translation>
    </message>
    <message>
        <source>barcode
code128</source>
        <translation>code-barres
Code 128</translation>
    </message>
    <message>
        <source>barcode
code128A</source>
        <translation>code-barres
Code 128 A</translation>
    </message>
    <message>
        <source>barcode
code128B</source>
        <translation>code-barres
Code 128 B</translation>
    </message>
    <message>
        <source>barcode
code128C</source>
        <translation>code-barres
Code 128 C</translation>
    </message>
    <message>
        <source>barcode
datamatrix</source>
        <translation>code-barres
Datamatrix</translation>
    </message>
    <message>
        <source>paint details
level 5</source>
        <translation>détails niveau 5</translation>
    </message>
    <message>
        <source>paint details
level 4</source>
        <translation>détails niveau 4</translation>
    </message>
    <message>
        <source>paint details
level 3</source>
        <translation>détails niveau 3</translation>
    </message>
    <message>
        <source>paint details
level 2</source>
        <translation>détails niveau 2</translation>
    </message>
    <message>
        <source>paint details
level 1</source>
        <translation>détails niveau 1</translation>
    </message>
    <message>
        <source>paint details
all</source>
        <translation>tous les détails</translation>
    </message>
    <message>
        <source>paint details
auto</source>
        <translation>détails
automatiques</translation>
    </message>
    <message>
        <source>open
schematic</source>
        <translation>ouvrir
le schéma</translation>
    </message>
    <message>
        <source>open
layout</source>
        <translation>ouvrir
le layout</translation>
    </message>
    <message>
        <source>set bus
mode</source>
        <translation>mode bus</translation>
    </message>
    <message>
        <source>delete sheet</source>
        <translation>supprimer feuille</translation>
    </message>
    <message>
        <source>set sheet
name</source>
        <translation>nommer
la feuille</translation>
    </message>
    <message>
        <source>new sheet</source>
        <translation>nouvelle feuille</translation>
    </message>
    <message>
        <source>set text
mode</source>
        <translation>mode texte</translation>
    </message>
    <message>
        <source>set arc
mode</source>
        <translation>mode arc</translation>
    </message>
    <message>
        <source>set circle
mode</source>
        <translation>mode cercle</translation>
    </message>
    <message>
        <source>set rect
mode</source>
        <translation>mode rectangle</translation>
    </message>
    <message>
        <source>set line
mode</source>
        <translation>mode ligne</translation>
    </message>
    <message>
        <source>set busport
mode</source>
        <translation>mode port de bus</translation>
    </message>
    <message>
        <source>set port
mode</source>
        <translation>mode port</translation>
    </message>
    <message>
        <source>set label
mode</source>
        <translation>mode étiquette</translation>
    </message>
    <message>
        <source>set wire
mode</source>
        <translation>mode fil</translation>
    </message>
    <message>
        <source>remove
library</source>
        <translation>retirer la
bibliothèque</translation>
    </message>
    <message>
        <source>new component</source>
        <translation>nouveau composant</translation>
    </message>
    <message>
        <source>edit
component</source>
        <translation>éditer le
composant</translation>
    </message>
    <message>
        <source>select
library</source>
        <translation>choisir la
bibliothèque</translation>
    </message>
    <message>
        <source>set ground
mode</source>
        <translation>mode masse</translation>
    </message>
    <message>
        <source>set default
color</source>
        <translation>couleur
par défaut</translation>
    </message>
    <message>
        <source>edit
item</source>
        <translation>éditer
l&apos;objet</translation>
    </message>
    <message>
        <source>copy to
layout</source>
        <translation>copier vers
le layout</translation>
    </message>
    <message>
        <source>use as
component</source>
        <translation>utiliser comme
composant</translation>
    </message>
    <message>
        <source>zoom full</source>
        <translation>tout afficher</translation>
    </message>
    <message>
        <source>update file</source>
        <translation>mettre à jour</translation>
    </message>
    <message>
        <source>execute</source>
        <translation>exécuter</translation>
    </message>
    <message>
        <source>create/register
OpenAccess lib</source>
        <translation>créer/enregistrer
biblio. OpenAccess</translation>
    </message>
    <message>
        <source>set working
library</source>
        <translation>bibliothèque
de travail</translation>
    </message>
    <message>
        <source>read
layer.map</source>
        <translation>lire
layer.map</translation>
    </message>
    <message>
        <source>about
OpenAccess</source>
        <translation>à propos
d&apos;OpenAccess</translation>
    </message>
    <message>
        <source>load OpenAccess
netlist</source>
        <translation>charger netlist
OpenAccess</translation>
    </message>
    <message>
        <source>OpenAccess
view open</source>
        <translation>ouvrir une vue
OpenAccess</translation>
    </message>
    <message>
        <source>OpenAccess
cell info</source>
        <translation>infos cellule
OpenAccess</translation>
    </message>
    <message>
        <source>add OpenAccess
library</source>
        <translation>ajouter biblio. OA</translation>
    </message>
    <message>
        <source>toggle display
text</source>
        <translation>textes oui/non</translation>
    </message>
    <message>
        <source>toggle display
cell refs</source>
        <translation>références
oui/non</translation>
    </message>
    <message>
        <source>auto placement
background</source>
        <translation>placer le fond
automatiquement</translation>
    </message>
    <message>
        <source>background
show all</source>
        <translation>afficher tous
les fonds</translation>
    </message>
    <message>
        <source>background
show all in cell</source>
        <translation>afficher les fonds
dans la cellule</translation>
    </message>
    <message>
        <source>background
hide all</source>
        <translation>masquer tous
les fonds</translation>
    </message>
    <message>
        <source>background
show</source>
        <translation>afficher
le fond</translation>
    </message>
    <message>
        <source>background
show in cell</source>
        <translation>afficher le fond
dans la cellule</translation>
    </message>
    <message>
        <source>background
hide</source>
        <translation>masquer
le fond</translation>
    </message>
    <message>
        <source>component
info</source>
        <translation>infos sur le
composant</translation>
    </message>
    <message>
        <source>flat with
dialog</source>
        <translation>aplatir avec
options</translation>
    </message>
    <message>
        <source>group with
dialog</source>
        <translation>grouper avec
options</translation>
    </message>
    <message>
        <source>RLC-extraction</source>
        <translation>extraction RLC</translation>
    </message>
    <message>
        <source>Attributes</source>
        <translation>Attributs</translation>
    </message>
    <message>
        <source>More Options</source>
        <translation>Plus d&apos;options</translation>
    </message>
    <message>
        <source>drc: density</source>
        <translation>DRC : densité</translation>
    </message>
    <message>
        <source>remove
overlap</source>
        <translation>retirer les
recouvrements</translation>
    </message>
    <message>
        <source>drc: self
intersection</source>
        <translation>DRC : auto-
intersection</translation>
    </message>
    <message>
        <source>convert to lines</source>
        <translation>convertir en lignes</translation>
    </message>
    <message>
        <source>separate layer</source>
        <translation>séparer le calque</translation>
    </message>
    <message>
        <source>delete layer</source>
        <translation>supprimer calque</translation>
    </message>
    <message>
        <source>delete text</source>
        <translation>supprimer textes</translation>
    </message>
    <message>
        <source>no zero width</source>
        <translation>sans largeur nulle</translation>
    </message>
    <message>
        <source>library manager</source>
        <translation>gestion biblio.</translation>
    </message>
    <message>
        <source>set place
mode</source>
        <translation>mode placement</translation>
    </message>
    <message>
        <source>surround view
on/off</source>
        <translation>environnement
oui/non</translation>
    </message>
    <message>
        <source>current view
in 3D</source>
        <translation>vue courante
en 3D</translation>
    </message>
    <message>
        <source>import
layer settings</source>
        <translation>importer réglages
de calques</translation>
    </message>
    <message>
        <source>import
component</source>
        <translation>importer un
composant</translation>
    </message>
    <message>
        <source>barcode
QR-code</source>
        <translation>code-barres
QR</translation>
    </message>
    <message>
        <source>fracture
selection</source>
        <translation>fragmenter la
sélection</translation>
    </message>
    <message>
        <source>clear DRC
errors</source>
        <translation>effacer les
erreurs DRC</translation>
    </message>
    <message>
        <source>drc: width
dependent distance</source>
        <translation>DRC : distance
selon largeur</translation>
    </message>
    <message>
        <source>review/edit
technology layer</source>
        <translation>voir/éditer les
calques techno.</translation>
    </message>
    <message>
        <source>edit netlist</source>
        <translation>éditer la netlist</translation>
    </message>
    <message>
        <source>LVS
(loaded netlist)</source>
        <translation>LVS
(netlist chargée)</translation>
    </message>
    <message>
        <source>extract
component</source>
        <translation>extraire un
composant</translation>
    </message>
    <message>
        <source>extract component
manually</source>
        <translation>extraire composant
à la main</translation>
    </message>
    <message>
        <source>delete extracted
devices</source>
        <translation>supprimer les
extraits</translation>
    </message>
    <message>
        <source>delete all
device infos</source>
        <translation>supprimer infos
des dispositifs</translation>
    </message>
    <message>
        <source>Search Pattern</source>
        <translation>Chercher un motif</translation>
    </message>
    <message>
        <source>delete zero
width paths</source>
        <translation>supprimer chemins
de largeur nulle</translation>
    </message>
    <message>
        <source>open
text editor</source>
        <translation>ouvrir l&apos;éditeur
de texte</translation>
    </message>
    <message>
        <source>remove violations
on a no-DRC layer</source>
        <translation>retirer violations
sans DRC</translation>
    </message>
    <message>
        <source>size layer</source>
        <translation>ajuster le calque</translation>
    </message>
    <message>
        <source>automatic
routing</source>
        <translation>routage
automatique</translation>
    </message>
    <message>
        <source>automatic
placement</source>
        <translation>placement
automatique</translation>
    </message>
    <message>
        <source>barcode
micro QR-code</source>
        <translation>code-barres
micro-QR</translation>
    </message>
    <message>
        <source>layer density</source>
        <translation>densité du calque</translation>
    </message>
    <message>
        <source>insert slots</source>
        <translation>insérer des fentes</translation>
    </message>
    <message>
        <source>separate holes</source>
        <translation>séparer les trous</translation>
    </message>
    <message>
        <source>fill to density</source>
        <translation>remplir à densité</translation>
    </message>
    <message>
        <source>select labeled
shapes</source>
        <translation>sélect. formes
étiquetées</translation>
    </message>
    <message>
        <source>select element</source>
        <translation>choisir un élément</translation>
    </message>
    <message>
        <source>select elements
in window</source>
        <translation>choisir éléments
dans la fenêtre</translation>
    </message>
    <message>
        <source>add element
to selection</source>
        <translation>ajouter élément
à la sélection</translation>
    </message>
    <message>
        <source>add window
to selection</source>
        <translation>ajouter fenêtre
à la sélection</translation>
    </message>
    <message>
        <source>double click
start Edit in Place</source>
        <translation>double clic :
édition sur place</translation>
    </message>
    <message>
        <source>double click
cell above</source>
        <translation>double clic :
cellule parente</translation>
    </message>
    <message>
        <source>double click
properties</source>
        <translation>double clic :
propriétés</translation>
    </message>
    <message>
        <source>source point</source>
        <translation>point de départ</translation>
    </message>
    <message>
        <source>destination
point</source>
        <translation>point d&apos;arrivée</translation>
    </message>
    <message>
        <source>copy</source>
        <translation>copier</translation>
    </message>
    <message>
        <source>move</source>
        <translation>déplacer</translation>
    </message>
    <message>
        <source>add selected
shapes</source>
        <translation>ajouter formes
sélectionnées</translation>
    </message>
    <message>
        <source>subtract
selected shapes</source>
        <translation>soustraire formes
sélectionnées</translation>
    </message>
    <message>
        <source>point %1</source>
        <translation>%1. point</translation>
    </message>
    <message>
        <source>end mode</source>
        <translation>quitter le mode</translation>
    </message>
    <message>
        <source>perpendicular
point</source>
        <translation>point
perpendiculaire</translation>
    </message>
    <message>
        <source>abort</source>
        <translation>interrompre</translation>
    </message>
    <message>
        <source>clear last
point</source>
        <translation>effacer le
dernier point</translation>
    </message>
    <message>
        <source>select single
form</source>
        <translation>choisir une forme</translation>
    </message>
    <message>
        <source>select only this
form</source>
        <translation>remplacer par
une forme</translation>
    </message>
    <message>
        <source>select forms
partly in window</source>
        <translation>formes touchant
la fenêtre</translation>
    </message>
    <message>
        <source>select forms
wholly in window</source>
        <translation>formes dans
la fenêtre</translation>
    </message>
    <message>
        <source>select only forms
partly in window</source>
        <translation>remplacer : touchant
la fenêtre</translation>
    </message>
    <message>
        <source>select only forms
wholly in window</source>
        <translation>remplacer : dans
la fenêtre</translation>
    </message>
    <message>
        <source>deselect single
form</source>
        <translation>désélectionner
une forme</translation>
    </message>
    <message>
        <source>deselect forms
partly in window</source>
        <translation>désélectionner :
touchant la fenêtre</translation>
    </message>
    <message>
        <source>deselect forms
wholly in window</source>
        <translation>désélectionner :
dans la fenêtre</translation>
    </message>
    <message>
        <source>select all except
single form</source>
        <translation>toutes sauf
une forme</translation>
    </message>
    <message>
        <source>select all except
partly in window</source>
        <translation>toutes sauf :
touchant la fenêtre</translation>
    </message>
    <message>
        <source>select all except
wholly in window</source>
        <translation>toutes sauf :
dans la fenêtre</translation>
    </message>
    <message>
        <source>select point</source>
        <translation>choisir un point</translation>
    </message>
    <message>
        <source>select points
in window</source>
        <translation>points dans
la fenêtre</translation>
    </message>
    <message>
        <source>select only this
point</source>
        <translation>remplacer par
un point</translation>
    </message>
    <message>
        <source>select only points
in window</source>
        <translation>remplacer : points
de la fenêtre</translation>
    </message>
    <message>
        <source>select point+cells
in window</source>
        <translation>points et cellules
de la fenêtre</translation>
    </message>
    <message>
        <source>deselect point</source>
        <translation>désélectionner
un point</translation>
    </message>
    <message>
        <source>deselect points
in window</source>
        <translation>désélectionner :
points fenêtre</translation>
    </message>
    <message>
        <source>select all except
single point</source>
        <translation>tous sauf
un point</translation>
    </message>
    <message>
        <source>select all except
in window</source>
        <translation>tous sauf
la fenêtre</translation>
    </message>
    <message>
        <source>deselect point+cells
in window</source>
        <translation>désélect. points et
cellules fenêtre</translation>
    </message>
    <message>
        <source>select single
cell</source>
        <translation>choisir une cellule</translation>
    </message>
    <message>
        <source>select cells
in window</source>
        <translation>cellules dans
la fenêtre</translation>
    </message>
    <message>
        <source>next
cell</source>
        <translation>cellule
suivante</translation>
    </message>
    <message>
        <source>select only this
cell</source>
        <translation>remplacer par
une cellule</translation>
    </message>
    <message>
        <source>select only cells
in window</source>
        <translation>remplacer : cellules
de la fenêtre</translation>
    </message>
    <message>
        <source>deselect single
cell</source>
        <translation>désélectionner
une cellule</translation>
    </message>
    <message>
        <source>deselect cells
in window</source>
        <translation>désélectionner :
cellules fenêtre</translation>
    </message>
    <message>
        <source>select all except
single cell</source>
        <translation>toutes sauf
une cellule</translation>
    </message>
    <message>
        <source>Box: 1st corner</source>
        <translation>Rectangle : 1er coin</translation>
    </message>
    <message>
        <source>Box: center</source>
        <translation>Rectangle : centre</translation>
    </message>
    <message>
        <source>Box: 2nd corner</source>
        <translation>Rectangle : 2e coin</translation>
    </message>
    <message>
        <source>square</source>
        <translation>carré</translation>
    </message>
    <message>
        <source>centered
box</source>
        <translation>rectangle
centré</translation>
    </message>
    <message>
        <source>centered
square</source>
        <translation>carré
centré</translation>
    </message>
    <message>
        <source>Polygon:
point %1</source>
        <translation>Polygone :
%1. point</translation>
    </message>
    <message>
        <source>close polygon</source>
        <translation>fermer le polygone</translation>
    </message>
    <message>
        <source>double click
close polygon</source>
        <translation>double clic :
fermer le polygone</translation>
    </message>
    <message>
        <source>Cellref:
origin</source>
        <translation>Référence :
origine</translation>
    </message>
    <message>
        <source>rotate
ccw</source>
        <translation>tourner
à gauche</translation>
    </message>
    <message>
        <source>rotate
cw</source>
        <translation>tourner
à droite</translation>
    </message>
    <message>
        <source>mirror</source>
        <translation>refléter</translation>
    </message>
    <message>
        <source>CellrefArray:
origin</source>
        <translation>Matrice :
origine</translation>
    </message>
    <message>
        <source>CellrefArray:
spacing</source>
        <translation>Matrice :
espacement</translation>
    </message>
    <message>
        <source>Text: origin</source>
        <translation>Texte : origine</translation>
    </message>
    <message>
        <source>Path:
point %1</source>
        <translation>Chemin :
%1. point</translation>
    </message>
    <message>
        <source>free hand</source>
        <translation>à main levée</translation>
    </message>
    <message>
        <source>next path</source>
        <translation>chemin suivant</translation>
    </message>
    <message>
        <source>double click
next path</source>
        <translation>double clic :
chemin suivant</translation>
    </message>
    <message>
        <source>show node</source>
        <translation>afficher le nœud</translation>
    </message>
    <message>
        <source>Ruler: origin</source>
        <translation>Règle : origine</translation>
    </message>
    <message>
        <source>perpendicular
measurement</source>
        <translation>mesure
perpendiculaire</translation>
    </message>
    <message>
        <source>make ruler
permanent</source>
        <translation>règle
permanente</translation>
    </message>
    <message>
        <source>Length:
point %1</source>
        <translation>Longueur :
%1. point</translation>
    </message>
    <message>
        <source>next length</source>
        <translation>longueur suivante</translation>
    </message>
    <message>
        <source>measure distance
to element</source>
        <translation>distance à
l&apos;élément</translation>
    </message>
    <message>
        <source>Angle: center</source>
        <translation>Angle : centre</translation>
    </message>
    <message>
        <source>Angle: set
first angle</source>
        <translation>Angle :
premier côté</translation>
    </message>
    <message>
        <source>Circle fit:
point %1</source>
        <translation>Ajuster cercle :
%1. point</translation>
    </message>
    <message>
        <source>fit to circle</source>
        <translation>ajuster un cercle</translation>
    </message>
    <message>
        <source>Circle: 1st corner</source>
        <translation>Cercle : 1er coin</translation>
    </message>
    <message>
        <source>2nd corner</source>
        <translation>2e coin</translation>
    </message>
    <message>
        <source>Circle in square</source>
        <translation>Cercle dans carré</translation>
    </message>
    <message>
        <source>Ellipse</source>
        <translation>Ellipse</translation>
    </message>
    <message>
        <source>Spiral: center</source>
        <translation>Spirale : centre</translation>
    </message>
    <message>
        <source>set start radius</source>
        <translation>rayon de départ</translation>
    </message>
    <message>
        <source>set end radius</source>
        <translation>rayon final</translation>
    </message>
    <message>
        <source>Circle: center</source>
        <translation>Cercle : centre</translation>
    </message>
    <message>
        <source>set radius</source>
        <translation>rayon</translation>
    </message>
    <message>
        <source>Sector: center</source>
        <translation>Secteur : centre</translation>
    </message>
    <message>
        <source>set arc</source>
        <translation>arc</translation>
    </message>
    <message>
        <source>Arc: center</source>
        <translation>Arc : centre</translation>
    </message>
    <message>
        <source>Polygon Arc:
center</source>
        <translation>Arc polygonal :
centre</translation>
    </message>
    <message>
        <source>set start</source>
        <translation>départ</translation>
    </message>
    <message>
        <source>Bezier2:
start</source>
        <translation>Bézier 2 :
départ</translation>
    </message>
    <message>
        <source>set end</source>
        <translation>fin</translation>
    </message>
    <message>
        <source>set bezier
point</source>
        <translation>point
de Bézier</translation>
    </message>
    <message>
        <source>Bezier3:
start</source>
        <translation>Bézier 3 :
départ</translation>
    </message>
    <message>
        <source>set bezier
start point</source>
        <translation>point de Bézier
au départ</translation>
    </message>
    <message>
        <source>set bezier
end point</source>
        <translation>point de Bézier
à la fin</translation>
    </message>
    <message>
        <source>-&gt; zoom in
&lt;- zoom out</source>
        <translation>-&gt; zoom avant
&lt;- zoom arrière</translation>
    </message>
    <message>
        <source>Mirror:
point %1</source>
        <translation>Reflet :
%1. point</translation>
    </message>
    <message>
        <source>axis mirror</source>
        <translation>reflet selon un axe</translation>
    </message>
    <message>
        <source>copy mirror</source>
        <translation>copie reflétée</translation>
    </message>
    <message>
        <source>axis
copy mirror</source>
        <translation>copie reflétée
selon un axe</translation>
    </message>
    <message>
        <source>Move X: source
point</source>
        <translation>Déplacer X : point
de départ</translation>
    </message>
    <message>
        <source>set destination
point</source>
        <translation>point
d&apos;arrivée</translation>
    </message>
    <message>
        <source>Move Y: source
point</source>
        <translation>Déplacer Y : point
de départ</translation>
    </message>
    <message>
        <source>Move: source
point</source>
        <translation>Déplacer : point
de départ</translation>
    </message>
    <message>
        <source>perpendicular
move</source>
        <translation>déplacement
perpendiculaire</translation>
    </message>
    <message>
        <source>move point:
this element</source>
        <translation>déplacer un point :
cet élément</translation>
    </message>
    <message>
        <source>open point
dialog</source>
        <translation>ouvrir la liste
des points</translation>
    </message>
    <message>
        <source>next element</source>
        <translation>élément suivant</translation>
    </message>
    <message>
        <source>move to</source>
        <translation>déplacer vers</translation>
    </message>
    <message>
        <source>insert point
via mouse</source>
        <translation>insérer un point
à la souris</translation>
    </message>
    <message>
        <source>insert point
via dialog</source>
        <translation>insérer un point
par dialogue</translation>
    </message>
    <message>
        <source>insert point</source>
        <translation>insérer un point</translation>
    </message>
    <message>
        <source>move edge
via mouse</source>
        <translation>déplacer une arête
à la souris</translation>
    </message>
    <message>
        <source>move edge
via dialog</source>
        <translation>déplacer une arête
par dialogue</translation>
    </message>
    <message>
        <source>set cell
origin</source>
        <translation>origine
de la cellule</translation>
    </message>
    <message>
        <source>Rotate:
center</source>
        <translation>Rotation :
centre</translation>
    </message>
    <message>
        <source>Rotate graphically:
center</source>
        <translation>Rotation graphique :
centre</translation>
    </message>
    <message>
        <source>copy rotate</source>
        <translation>copie tournée</translation>
    </message>
    <message>
        <source>Rotate
with x-axis</source>
        <translation>Rotation
avec l&apos;axe x</translation>
    </message>
    <message>
        <source>Rotate graphically:
1st angle</source>
        <translation>Rotation graphique :
1er angle</translation>
    </message>
    <message>
        <source>Rotate</source>
        <translation>Tourner</translation>
    </message>
    <message>
        <source>Rotate
perpendicular</source>
        <translation>Rotation
perpendiculaire</translation>
    </message>
    <message>
        <source>Copy: source
point</source>
        <translation>Copier : point
de départ</translation>
    </message>
    <message>
        <source>copy by</source>
        <translation>copier de</translation>
    </message>
    <message>
        <source>perpendicular
copy</source>
        <translation>copie
perpendiculaire</translation>
    </message>
    <message>
        <source>repeat copy</source>
        <translation>répéter la copie</translation>
    </message>
    <message>
        <source>Cut:
point %1</source>
        <translation>Découpe :
%1. point</translation>
    </message>
    <message>
        <source>cut</source>
        <translation>découper</translation>
    </message>
    <message>
        <source>perpendicular
cut</source>
        <translation>découpe
perpendiculaire</translation>
    </message>
    <message>
        <source>Scale: set origin</source>
        <translation>Échelle : origine</translation>
    </message>
    <message>
        <source>set source
point</source>
        <translation>point
de départ</translation>
    </message>
    <message>
        <source>Properties:
open dialog</source>
        <translation>Propriétés :
ouvrir</translation>
    </message>
    <message>
        <source>choose
from list</source>
        <translation>choisir dans
la liste</translation>
    </message>
    <message>
        <source>next
element</source>
        <translation>élément
suivant</translation>
    </message>
    <message>
        <source>Properties:
basic editing</source>
        <translation>Propriétés :
édition simple</translation>
    </message>
    <message>
        <source>Align:
1st point</source>
        <translation>Aligner :
1er point</translation>
    </message>
    <message>
        <source>Align:
2nd point</source>
        <translation>Aligner :
2e point</translation>
    </message>
    <message>
        <source>center
point</source>
        <translation>point
central</translation>
    </message>
    <message>
        <source>center at</source>
        <translation>centrer sur</translation>
    </message>
    <message>
        <source>align left</source>
        <translation>aligner à gauche</translation>
    </message>
    <message>
        <source>align at</source>
        <translation>aligner sur</translation>
    </message>
    <message>
        <source>align right</source>
        <translation>aligner à droite</translation>
    </message>
    <message>
        <source>align top</source>
        <translation>aligner en haut</translation>
    </message>
    <message>
        <source>align bottom</source>
        <translation>aligner en bas</translation>
    </message>
    <message>
        <source>align value:
fixed point</source>
        <translation>alignement : point
fixe</translation>
    </message>
    <message>
        <source>set moving point</source>
        <translation>point à déplacer</translation>
    </message>
    <message>
        <source>cross section:
point %1</source>
        <translation>coupe :
%1. point</translation>
    </message>
    <message>
        <source>perpendicular
cross section</source>
        <translation>coupe
perpendiculaire</translation>
    </message>
    <message>
        <source>move
image</source>
        <translation>déplacer
l&apos;image</translation>
    </message>
    <message>
        <source>rotate
image</source>
        <translation>tourner
l&apos;image</translation>
    </message>
    <message>
        <source>scale
image</source>
        <translation>agrandir
l&apos;image</translation>
    </message>
    <message>
        <source>shear
image</source>
        <translation>incliner
l&apos;image</translation>
    </message>
    <message>
        <source>select
color</source>
        <translation>choisir
la couleur</translation>
    </message>
    <message>
        <source>image point</source>
        <translation>point de l&apos;image</translation>
    </message>
    <message>
        <source>design point</source>
        <translation>point du dessin</translation>
    </message>
    <message>
        <source>auto align</source>
        <translation>aligner seul</translation>
    </message>
    <message>
        <source>cell
edit in place</source>
        <translation>éditer la cellule
sur place</translation>
    </message>
    <message>
        <source>choose cell
from list</source>
        <translation>choisir la cellule
dans la liste</translation>
    </message>
    <message>
        <source>Barcode:
1st corner</source>
        <translation>Code-barres :
1er coin</translation>
    </message>
    <message>
        <source>Barcode:
2nd corner</source>
        <translation>Code-barres :
2e coin</translation>
    </message>
    <message>
        <source>read
barcode</source>
        <translation>lire le
code-barres</translation>
    </message>
    <message>
        <source>netlist
link</source>
        <translation>lien
netlist</translation>
    </message>
    <message>
        <source>place:
origin</source>
        <translation>placement :
origine</translation>
    </message>
    <message>
        <source>start route</source>
        <translation>début du routage</translation>
    </message>
    <message>
        <source>level up</source>
        <translation>niveau supérieur</translation>
    </message>
    <message>
        <source>level down</source>
        <translation>niveau inférieur</translation>
    </message>
    <message>
        <source>label node</source>
        <translation>nommer le nœud</translation>
    </message>
    <message>
        <source>box</source>
        <translation>rectangle</translation>
    </message>
    <message>
        <source>vias up</source>
        <translation>vias vers le haut</translation>
    </message>
    <message>
        <source>vias down</source>
        <translation>vias vers le bas</translation>
    </message>
    <message>
        <source>add new
point</source>
        <translation>nouveau point</translation>
    </message>
    <message>
        <source>end route</source>
        <translation>fin du routage</translation>
    </message>
    <message>
        <source>R extraction
choose shape</source>
        <translation>Extraction R :
forme</translation>
    </message>
    <message>
        <source>R extraction
port 1</source>
        <translation>Extraction R :
port 1</translation>
    </message>
    <message>
        <source>R extraction
port 2</source>
        <translation>Extraction R :
port 2</translation>
    </message>
    <message>
        <source>DRC: 1st corner</source>
        <translation>DRC : 1er coin</translation>
    </message>
    <message>
        <source>DRC: 2nd corner</source>
        <translation>DRC : 2e coin</translation>
    </message>
    <message>
        <source>place port
on active layer</source>
        <translation>placer le port sur
le calque actif</translation>
    </message>
    <message>
        <source>start wire</source>
        <translation>début du fil</translation>
    </message>
    <message>
        <source>next point</source>
        <translation>point suivant</translation>
    </message>
    <message>
        <source>exit wire</source>
        <translation>fin du fil</translation>
    </message>
    <message>
        <source>leave wires</source>
        <translation>laisser les fils</translation>
    </message>
    <message>
        <source>change way</source>
        <translation>autre chemin</translation>
    </message>
    <message>
        <source>start bus</source>
        <translation>début du bus</translation>
    </message>
    <message>
        <source>exit bus</source>
        <translation>fin du bus</translation>
    </message>
    <message>
        <source>place port</source>
        <translation>placer un port</translation>
    </message>
    <message>
        <source>place bus port</source>
        <translation>placer port de bus</translation>
    </message>
    <message>
        <source>line
enter point</source>
        <translation>ligne :
point</translation>
    </message>
    <message>
        <source>line
exit</source>
        <translation>ligne :
fin</translation>
    </message>
    <message>
        <source>rectangle:
1st point</source>
        <translation>rectangle :
1er point</translation>
    </message>
    <message>
        <source>rectangle:
2nd point</source>
        <translation>rectangle :
2e point</translation>
    </message>
    <message>
        <source>circle:
1st point</source>
        <translation>cercle :
1er point</translation>
    </message>
    <message>
        <source>circle:
2nd point</source>
        <translation>cercle :
2e point</translation>
    </message>
    <message>
        <source>arc: center</source>
        <translation>arc : centre</translation>
    </message>
    <message>
        <source>arc: 1st point</source>
        <translation>arc : 1er point</translation>
    </message>
    <message>
        <source>arc: 2nd point</source>
        <translation>arc : 2e point</translation>
    </message>
    <message>
        <source>place text</source>
        <translation>placer un texte</translation>
    </message>
    <message>
        <source>polygon
enter point</source>
        <translation>polygone :
point</translation>
    </message>
    <message>
        <source>polygon
close</source>
        <translation>polygone :
fermer</translation>
    </message>
    <message>
        <source>place ground</source>
        <translation>placer la masse</translation>
    </message>
    <message>
        <source>show in layout:
component/node</source>
        <translation>afficher composant/nœud
dans le layout</translation>
    </message>
    <message>
        <source>set new
label origin</source>
        <translation>nouvelle origine
de l&apos;étiquette</translation>
    </message>
    <message>
        <source>set new
origin</source>
        <translation>nouvelle
origine</translation>
    </message>
    <message>
        <source>perpendicular</source>
        <translation>perpendiculaire</translation>
    </message>
</context>
<context>
    <name>mouseWidgetDialog</name>
    <message>
        <source>Form</source>
        <translation>Formulaire</translation>
    </message>
</context>
<context>
    <name>moveByDialog</name>
    <message>
        <source>Move By</source>
        <translation>Déplacer de</translation>
    </message>
    <message>
        <source>movement</source>
        <translation>déplacement</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
</context>
<context>
    <name>multiToolButton</name>
    <message>
        <source>&lt;p&gt;Select a subfunction.&lt;/p&gt;</source>
        <translation>&lt;p&gt;Choisissez une sous-fonction.&lt;/p&gt;</translation>
    </message>
</context>
<context>
    <name>mwx</name>
    <message>
        <source>Open of MWX-File</source>
        <translation>Ouverture du fichier MWX</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Impossible d&apos;ouvrir le fichier.</translation>
    </message>
    <message>
        <source>There is no schematic in the file.</source>
        <translation>Le fichier ne contient pas de schéma.</translation>
    </message>
    <message>
        <source>Save of MWX-File</source>
        <translation>Enregistrement du fichier MWX</translation>
    </message>
    <message>
        <source>sheet requires not served component</source>
        <translation>la feuille demande un composant manquant</translation>
    </message>
    <message>
        <source>The end of the file is missing.</source>
        <translation>La fin du fichier manque.</translation>
    </message>
</context>
<context>
    <name>namedLayers</name>
    <message>
        <source>Add layer</source>
        <translation>Ajouter un calque</translation>
    </message>
    <message>
        <source>unknown layer</source>
        <translation>calque inconnu</translation>
    </message>
    <message>
        <source>The number of a layer without a name belongs to another one of the file now.</source>
        <translation>Le numéro d&apos;un calque sans nom appartient maintenant à un autre du fichier.</translation>
    </message>
</context>
<context>
    <name>netDock</name>
    <message>
        <source>Netlist</source>
        <translation>Netlist</translation>
    </message>
</context>
<context>
    <name>netListComparison</name>
    <message>
        <source>different parameter %1</source>
        <translation>paramètre différent %1</translation>
    </message>
    <message>
        <source>%1 is %2, not %3</source>
        <translation>%1 vaut %2 et non %3</translation>
    </message>
    <message>
        <source>its cell is %1, not %2</source>
        <translation>sa cellule est %1 et non %2</translation>
    </message>
    <message>
        <source>on %1, not on %2</source>
        <translation>sur %1 et non sur %2</translation>
    </message>
    <message>
        <source>(%1 in the layout)</source>
        <translation>(%1 dans le layout)</translation>
    </message>
    <message>
        <source>(in %1 places)</source>
        <translation>(à %1 endroits)</translation>
    </message>
    <message>
        <source>(%1 pins)</source>
        <translation>(%1 broches)</translation>
    </message>
    <message>
        <source>its label is on %1</source>
        <translation>son étiquette est sur %1</translation>
    </message>
    <message>
        <source>(All W and L of the netlist are %1 times those of the layout.)</source>
        <translation>(Tous les W et L de la netlist valent %1 fois ceux du layout.)</translation>
    </message>
    <message>
        <source>additional external node %1</source>
        <translation>nœud externe supplémentaire %1</translation>
    </message>
    <message>
        <source>double devicename %1</source>
        <translation>nom de dispositif en double %1</translation>
    </message>
    <message>
        <source>different %1 in one cell %2/%3</source>
        <translation>%1 différent dans une même cellule %2/%3</translation>
    </message>
    <message>
        <source>different device names %1/%2</source>
        <translation>noms de dispositifs différents %1/%2</translation>
    </message>
    <message>
        <source>missing connection %1/%2</source>
        <translation>connexion manquante %1/%2</translation>
    </message>
    <message>
        <source>additional connection %1/%2</source>
        <translation>connexion en trop %1/%2</translation>
    </message>
    <message>
        <source>misconnection %1/%2</source>
        <translation>mauvaise connexion %1/%2</translation>
    </message>
    <message>
        <source>connection missing %1/%2</source>
        <translation>connexion manquante %1/%2</translation>
    </message>
    <message>
        <source>missing device %1</source>
        <translation>dispositif manquant %1</translation>
    </message>
    <message>
        <source>additional device %1</source>
        <translation>dispositif supplémentaire %1</translation>
    </message>
    <message>
        <source>additional cell %1</source>
        <translation>cellule supplémentaire %1</translation>
    </message>
    <message>
        <source>%2 additional cells %1</source>
        <translation>%2 cellules supplémentaires %1</translation>
    </message>
    <message>
        <source>external node %1 not labeled</source>
        <translation>nœud externe %1 sans étiquette</translation>
    </message>
    <message>
        <source>nodes %1 and %2 are joined</source>
        <translation>les nœuds %1 et %2 sont reliés</translation>
    </message>
    <message>
        <source>nodes %1 and %2 are joined by the diffusion of %3</source>
        <translation>les nœuds %1 et %2 sont reliés par la diffusion de %3</translation>
    </message>
    <message>
        <source>different model in one cell %1/%2</source>
        <translation>modèles différents dans une même cellule %1/%2</translation>
    </message>
    <message>
        <source>(%1 in the netlist)</source>
        <translation>(%1 dans la netlist)</translation>
    </message>
</context>
<context>
    <name>netListModule</name>
    <message>
        <source>all supported Netlists</source>
        <translation>toutes les netlists possibles</translation>
    </message>
    <message>
        <source>model %1 is not known: its devices may be of another kind</source>
        <translation>le modèle %1 n&apos;est pas connu : ses dispositifs peuvent être d&apos;un autre type</translation>
    </message>
    <message>
        <source>(taken for %1)</source>
        <translation>(pris pour %1)</translation>
    </message>
    <message>
        <source> or </source>
        <translation> ou </translation>
    </message>
    <message>
        <source>the netlist doesn&apos;t define %1, so its connections are not compared</source>
        <translation>la netlist ne définit pas %1, ses connexions ne sont donc pas comparées</translation>
    </message>
    <message>
        <source>order of pins only guessed %1</source>
        <translation>ordre des broches seulement supposé %1</translation>
    </message>
    <message>
        <source>(The layout or its netlist has changed since.)</source>
        <translation>(Le layout ou sa netlist a changé depuis.)</translation>
    </message>
    <message>
        <source>%1 and %2 join wherever they cross: no via layer lies between them.</source>
        <translation>%1 et %2 sont reliés partout où ils se croisent : aucun calque de vias ne les sépare.</translation>
    </message>
    <message>
        <source>All Files</source>
        <translation>Tous les fichiers</translation>
    </message>
    <message>
        <source>Yes</source>
        <translation>Oui</translation>
    </message>
    <message>
        <source>No</source>
        <translation>Non</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
    <message>
        <source>A netlist exists! Do you want to delete it?</source>
        <translation>Une netlist existe ! Voulez-vous la supprimer ?</translation>
    </message>
    <message>
        <source>Load Netlist</source>
        <translation>Charger une netlist</translation>
    </message>
    <message>
        <source>Rebuild Library</source>
        <translation>Reconstruire la bibliothèque</translation>
    </message>
    <message>
        <source>Number of connections does not match</source>
        <translation>Le nombre de connexions ne correspond pas</translation>
    </message>
    <message>
        <source>empty cell added</source>
        <translation>cellule vide ajoutée</translation>
    </message>
    <message>
        <source>Library file does not contain cell</source>
        <translation>Le fichier de bibliothèque ne contient pas la cellule</translation>
    </message>
    <message>
        <source>Macros of received libraries are not run</source>
        <translation>Les macros des bibliothèques reçues ne sont pas exécutées</translation>
    </message>
    <message>
        <source>use library</source>
        <translation>bibliothèque utilisée</translation>
    </message>
    <message>
        <source>Can not open File </source>
        <translation>Impossible d&apos;ouvrir le fichier </translation>
    </message>
    <message>
        <source>use Cell</source>
        <translation>cellule utilisée</translation>
    </message>
    <message>
        <source>Loading netlist:</source>
        <translation>Chargement de la netlist :</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Impossible d&apos;ouvrir le fichier.</translation>
    </message>
    <message>
        <source>Can not open partlist %1.</source>
        <translation>Impossible d&apos;ouvrir la nomenclature %1.</translation>
    </message>
    <message>
        <source>Fileformat not supported.</source>
        <translation>Format de fichier non pris en charge.</translation>
    </message>
    <message>
        <source>The file holds no netlist.</source>
        <translation>Le fichier ne contient pas de netlist.</translation>
    </message>
    <message>
        <source>Existing netlist was replaced.</source>
        <translation>La netlist existante a été remplacée.</translation>
    </message>
    <message>
        <source>Netlist</source>
        <translation>Netlist</translation>
    </message>
    <message>
        <source>Automatic Placement</source>
        <translation>Placement automatique</translation>
    </message>
    <message>
        <source>Show Connections</source>
        <translation>Afficher les connexions</translation>
    </message>
    <message>
        <source>Route 90</source>
        <translation>Router à 90</translation>
    </message>
    <message>
        <source>Route 45</source>
        <translation>Router à 45</translation>
    </message>
    <message>
        <source>Route Fine</source>
        <translation>Routage fin</translation>
    </message>
    <message>
        <source>Route Adjust</source>
        <translation>Ajuster le routage</translation>
    </message>
    <message>
        <source>Automatic Routing</source>
        <translation>Routage automatique</translation>
    </message>
    <message>
        <source>build connections</source>
        <translation>construire les connexions</translation>
    </message>
    <message>
        <source>set node mode</source>
        <translation>mode nœuds</translation>
    </message>
    <message>
        <source>Save Netlist</source>
        <translation>Enregistrer la netlist</translation>
    </message>
    <message>
        <source>Netlist saved as %1: %2</source>
        <translation>Netlist enregistrée en %1 : %2</translation>
    </message>
    <message>
        <source>unknown netlist format</source>
        <translation>format de netlist inconnu</translation>
    </message>
    <message>
        <source>Error: Operation in progress. Please wait!</source>
        <translation>Erreur : opération en cours. Veuillez patienter !</translation>
    </message>
    <message>
        <source>Automatic Router</source>
        <translation>Routage automatique</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Error: The connections could not be built.</source>
        <translation>Erreur : les connexions n&apos;ont pas pu être construites.</translation>
    </message>
    <message>
        <source>build connectivity started</source>
        <translation>construction des connexions commencée</translation>
    </message>
    <message>
        <source>build connectivity finished</source>
        <translation>construction des connexions terminée</translation>
    </message>
    <message>
        <source>No extracted netlist.</source>
        <translation>Aucune netlist extraite.</translation>
    </message>
    <message>
        <source>No netlist.</source>
        <translation>Aucune netlist.</translation>
    </message>
    <message>
        <source>No errors.</source>
        <translation>Aucune erreur.</translation>
    </message>
    <message>
        <source>device without component %1</source>
        <translation>dispositif sans composant %1</translation>
    </message>
    <message>
        <source>No netlist loaded.</source>
        <translation>Aucune netlist chargée.</translation>
    </message>
    <message>
        <source>No netlist from schematic.</source>
        <translation>Aucune netlist du schéma.</translation>
    </message>
    <message>
        <source>Changing Netlist %1</source>
        <translation>Modification de la netlist %1</translation>
    </message>
    <message>
        <source>Changing Netlist Device &quot;%1&quot; (%2)</source>
        <translation>Modification du dispositif de netlist « %1 » (%2)</translation>
    </message>
    <message>
        <source>A cell can&apos;t be placed in itself</source>
        <translation>Une cellule ne peut pas être placée dans elle-même</translation>
    </message>
    <message>
        <source>Commands in texts of components were not carried out: they ask for too much.</source>
        <translation>Des commandes dans les textes de composants n&apos;ont pas été exécutées : elles en demandent trop.</translation>
    </message>
    <message>
        <source>symbol without the ports of its sheet %1</source>
        <translation>symbole sans les ports de sa feuille %1</translation>
    </message>
    <message>
        <source>The netlist lacks devices or statements that this format has no text for.</source>
        <translation>La netlist ne contient pas les dispositifs ou instructions pour lesquels ce format n’a pas de texte.</translation>
    </message>
    <message>
        <source>The layout was busy: the netlist lacks the last changes of the schematic.</source>
        <translation>Le layout était occupé : les dernières modifications du schéma manquent dans la netlist.</translation>
    </message>
    <message>
        <source>Not placed: %1. Cells with shapes on the step and repeat layer (%2) are digital.</source>
        <translation>Non placés : %1. Les cellules qui ont des formes sur le calque de répétition (%2) sont numériques.</translation>
    </message>
    <message>
        <source>%1 can be placed when its cell %2 is drawn.</source>
        <translation>%1 pourra être placé quand sa cellule %2 sera dessinée.</translation>
    </message>
    <message>
        <source>Not placed: %1. Devices without a layout cell: %2.</source>
        <translation>Non placés : %1. Dispositifs sans cellule de layout : %2.</translation>
    </message>
    <message>
        <source>no layout cell</source>
        <translation>aucune cellule de layout</translation>
    </message>
    <message>
        <source>value %1 of %2 is not compared</source>
        <translation>la valeur %1 de %2 n&apos;est pas comparée</translation>
    </message>
    <message>
        <source>devices in the included file %1 are not compared</source>
        <translation>les composants du fichier inclus %1 ne sont pas comparés</translation>
    </message>
    <message>
        <source>(The included file %1 could not be opened.)</source>
        <translation>(Le fichier inclus %1 n&apos;a pas pu être ouvert.)</translation>
    </message>
    <message>
        <source>(The cell %1 was taken for a part of devices.)</source>
        <translation>(La cellule %1 a été prise pour une partie de composants.)</translation>
    </message>
    <message>
        <source>(The label %1 is on %2 conductors, which count as connected.)</source>
        <translation>(Le label %1 se trouve sur %2 conducteurs, considérés comme reliés.)</translation>
    </message>
    <message>
        <source>The file no longer has this netlist.</source>
        <translation>Le fichier n&apos;a plus cette netlist.</translation>
    </message>
    <message>
        <source>The cell %1 is now called %2, as in the netlist.</source>
        <translation>La cellule %1 s&apos;appelle maintenant %2, comme dans la netlist.</translation>
    </message>
    <message>
        <source>(Not compared inside, for want of a netlist: %1)</source>
        <translation>(Non comparé à l&apos;intérieur, faute de netlist : %1)</translation>
    </message>
    <message>
        <source>(W and L not compared, for want of a component: %1)</source>
        <translation>(W et L non comparés, faute de composant : %1)</translation>
    </message>
    <message>
        <source>(Devices with another name in the netlist: %1)</source>
        <translation>(Composants qui ont un autre nom dans la netlist : %1)</translation>
    </message>
    <message>
        <source>errors inside of the cell %1</source>
        <translation>erreurs à l&apos;intérieur de la cellule %1</translation>
    </message>
    <message>
        <source>A received device takes its cell from a file elsewhere:
%1
Do you want to read it?</source>
        <translation>Un composant reçu prend sa cellule dans un fichier situé ailleurs :
%1
Voulez-vous le lire ?</translation>
    </message>
    <message>
        <source>Rules of received devices read no files elsewhere</source>
        <translation>Les règles de composants reçus ne lisent pas de fichiers situés ailleurs</translation>
    </message>
    <message>
        <source>Not compared inside, since no devices were placed or extracted there: %1</source>
        <translation>Non comparé à l&apos;intérieur, car aucun dispositif n&apos;y a été placé ni extrait : %1</translation>
    </message>
    <message>
        <source>Cells with shapes on the step and repeat layer (%1) are digital.</source>
        <translation>Les cellules qui ont des formes sur le calque de répétition (%1) sont numériques.</translation>
    </message>
    <message>
        <source>Devices may be drawn by an older macro. OK in Edit Component draws them anew, without what was drawn in their cells since.</source>
        <translation>Des composants peuvent être dessinés par une macro plus ancienne. OK dans « Éditer le composant » les redessine, sans ce qui a été dessiné depuis dans leurs cellules.</translation>
    </message>
    <message>
        <source>(W and L not compared, since one cell stands for any: %1)</source>
        <translation>(W et L non comparés, car une cellule vaut pour toutes les tailles : %1)</translation>
    </message>
    <message>
        <source>(Taken for the same: %1)</source>
        <translation>(Considérés comme identiques : %1)</translation>
    </message>
    <message>
        <source>(Devices that the netlist lacks, and which conduct nothing: %1)</source>
        <translation>(Dispositifs que la netlist n&apos;a pas, et qui ne conduisent rien : %1)</translation>
    </message>
    <message>
        <source>(Resistors that the layout lacks, and which conduct nothing: %1)</source>
        <translation>(Résistances que le layout n&apos;a pas, et qui ne conduisent rien : %1)</translation>
    </message>
    <message>
        <source>(Measured resistances differ: %1)</source>
        <translation>(Les résistances mesurées diffèrent : %1)</translation>
    </message>
    <message>
        <source>%1 by %2 %</source>
        <translation>%1 de %2 %</translation>
    </message>
    <message>
        <source>No node is global by its name: the expression for that in Setup is invalid.</source>
        <translation>Aucun nœud n&apos;est global par son nom : l&apos;expression pour cela dans la configuration n&apos;est pas valide.</translation>
    </message>
    <message>
        <source>Placed cells overlap. Their shapes on the layer %1 count as outlines.</source>
        <translation>Des cellules placées se chevauchent. Leurs formes sur le calque %1 comptent comme contours.</translation>
    </message>
</context>
<context>
    <name>netWidgetDialog</name>
    <message>
        <source>Form</source>
        <translation>Formulaire</translation>
    </message>
    <message>
        <source>Setup</source>
        <translation>Préférences</translation>
    </message>
    <message>
        <source>displayed netlist</source>
        <translation>netlist affichée</translation>
    </message>
    <message>
        <source>schematic</source>
        <translation>schéma</translation>
    </message>
    <message>
        <source>loaded</source>
        <translation>chargée</translation>
    </message>
    <message>
        <source>extracted</source>
        <translation>extraite</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>calque</translation>
    </message>
    <message>
        <source>export (displayed netlist)</source>
        <translation>export (netlist affichée)</translation>
    </message>
    <message>
        <source>import</source>
        <translation>import</translation>
    </message>
    <message>
        <source>Place</source>
        <translation>Placement</translation>
    </message>
    <message>
        <source>devices</source>
        <translation>dispositifs</translation>
    </message>
    <message>
        <source>Route</source>
        <translation>Routage</translation>
    </message>
    <message>
        <source>nodes</source>
        <translation>nœuds</translation>
    </message>
    <message>
        <source>Extraction</source>
        <translation>Extraction</translation>
    </message>
    <message>
        <source>extraction</source>
        <translation>extraction</translation>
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
        <translation>génération</translation>
    </message>
    <message>
        <source>hierarchy</source>
        <translation>hiérarchie</translation>
    </message>
    <message>
        <source>razive extraction</source>
        <translation>extraction du Razive</translation>
    </message>
    <message>
        <source>options</source>
        <translation>options</translation>
    </message>
    <message>
        <source>automatic trigger of extraction of netlists/connections</source>
        <translation>extraire automatiquement netlists et connexions</translation>
    </message>
    <message>
        <source>extract any connected cell reference even without type information as a netlist device</source>
        <translation>traiter toute référence connectée comme dispositif de netlist, même sans type</translation>
    </message>
    <message>
        <source>global nodes (regular expression)</source>
        <translation>nœuds globaux (expression régulière)</translation>
    </message>
    <message>
        <source>e.g. &apos;^.{1,50}!$&apos; for nodes ending with a &apos;!&apos;</source>
        <translation>p. ex. &apos;^.{1,50}!$&apos; pour les nœuds qui finissent par &apos;!&apos;</translation>
    </message>
    <message>
        <source>prefix for unnamed nodes</source>
        <translation>préfixe des nœuds sans nom</translation>
    </message>
    <message>
        <source>(also used for netlists extracted from schematic)</source>
        <translation>(aussi pour les netlists extraites du schéma)</translation>
    </message>
    <message>
        <source>import</source>
        <translation>import</translation>
    </message>
    <message>
        <source>manage import libraries</source>
        <translation>gérer les bibliothèques importées</translation>
    </message>
    <message>
        <source>use component library</source>
        <translation>utiliser la bibliothèque de composants</translation>
    </message>
    <message>
        <source>VHDL import upper any name</source>
        <translation>VHDL : importer tous les noms en majuscules</translation>
    </message>
</context>
<context>
    <name>oaCellInfo</name>
    <message>
        <source>parameter</source>
        <translation>paramètre</translation>
    </message>
    <message>
        <source>value</source>
        <translation>valeur</translation>
    </message>
</context>
<context>
    <name>oaCellInfoDialog</name>
    <message>
        <source>Cell Info</source>
        <translation>Infos sur la cellule</translation>
    </message>
    <message>
        <source>OpenAccess</source>
        <translation>OpenAccess</translation>
    </message>
    <message>
        <source>library:</source>
        <translation>bibliothèque :</translation>
    </message>
    <message>
        <source>-</source>
        <translation>-</translation>
    </message>
    <message>
        <source>cell:</source>
        <translation>cellule :</translation>
    </message>
    <message>
        <source>view:</source>
        <translation>vue :</translation>
    </message>
    <message>
        <source>Parameter</source>
        <translation>Paramètres</translation>
    </message>
    <message>
        <source>Clear</source>
        <translation>Vider</translation>
    </message>
    <message>
        <source>Close</source>
        <translation>Fermer</translation>
    </message>
</context>
<context>
    <name>oaPlugInHelper</name>
    <message>
        <source>Load of OpenAccess component</source>
        <translation>Chargement du composant OpenAccess</translation>
    </message>
    <message>
        <source>Save of OpenAccess.Cell</source>
        <translation>Enregistrement de la cellule OpenAccess</translation>
    </message>
    <message>
        <source>Parametric cell can not be saved</source>
        <translation>Une cellule paramétrique ne peut pas être enregistrée</translation>
    </message>
    <message>
        <source>unplaced cell not saved</source>
        <translation>cellule non placée non enregistrée</translation>
    </message>
    <message>
        <source>magnification can not be saved in OpenAccess</source>
        <translation>l&apos;agrandissement ne peut pas être enregistré dans OpenAccess</translation>
    </message>
    <message>
        <source>Reference without a cell is not saved.</source>
        <translation>Une référence sans cellule n&apos;est pas enregistrée.</translation>
    </message>
    <message>
        <source>Open of OpenAccess</source>
        <translation>Ouverture d&apos;OpenAccess</translation>
    </message>
    <message>
        <source>Import of OpenAccess</source>
        <translation>Import d&apos;OpenAccess</translation>
    </message>
    <message>
        <source>Update with OpenAccess</source>
        <translation>Mise à jour avec OpenAccess</translation>
    </message>
    <message>
        <source>Unknown Librtary: </source>
        <translation>Bibliothèque inconnue : </translation>
    </message>
    <message>
        <source>Open of OpenAccess schematic</source>
        <translation>Ouverture du schéma OpenAccess</translation>
    </message>
    <message>
        <source>Save of OpenAccess schematic</source>
        <translation>Enregistrement du schéma OpenAccess</translation>
    </message>
    <message>
        <source>No OpenAccess sheet</source>
        <translation>Pas une feuille OpenAccess</translation>
    </message>
    <message>
        <source>A bus cannot be used in OpenAccess</source>
        <translation>Un bus ne peut pas être utilisé dans OpenAccess</translation>
    </message>
    <message>
        <source>not type, device omitted</source>
        <translation>pas de type, dispositif omis</translation>
    </message>
    <message>
        <source>Saved to OpenAccess</source>
        <translation>Enregistré dans OpenAccess</translation>
    </message>
    <message>
        <source>Damaged component: </source>
        <translation>Composant endommagé : </translation>
    </message>
    <message>
        <source>The library lacks the sheet of a block: save that, too.</source>
        <translation>Il manque à la bibliothèque la feuille d&apos;un bloc : l&apos;enregistrer aussi.</translation>
    </message>
    <message>
        <source>There is no OpenAccess library %1. Create or register it first.</source>
        <translation>Il n&apos;y a pas de bibliothèque OpenAccess %1. Créez-la ou enregistrez-la d&apos;abord.</translation>
    </message>
    <message>
        <source>The library has no component of the sheet any more: &quot;Use as Component&quot; makes it again.</source>
        <translation>La bibliothèque n&apos;a plus de composant de la feuille : « Utiliser comme composant » le refait.</translation>
    </message>
    <message>
        <source>The OpenAccess plug-in has ended in the middle of a cell.</source>
        <translation>Le plug-in OpenAccess s&apos;est arrêté au milieu d&apos;une cellule.</translation>
    </message>
    <message>
        <source>The sheet is saved, but not the symbol of its component.</source>
        <translation>La feuille est enregistrée, mais pas le symbole de son composant.</translation>
    </message>
    <message>
        <source>A shape is on layer %1, but there are only 0 to 1023.</source>
        <translation>Une forme se trouve sur la couche %1, mais il n&apos;y a que 0 à 1023.</translation>
    </message>
    <message>
        <source>layers above 1023 can not be saved in OpenAccess</source>
        <translation>les couches au-dessus de 1023 ne peuvent pas être enregistrées dans OpenAccess</translation>
    </message>
    <message>
        <source>The library lacks a placed cell: save that, too.</source>
        <translation>Il manque à la bibliothèque une cellule placée : l&apos;enregistrer aussi.</translation>
    </message>
    <message>
        <source>The view %1 has damaged properties.</source>
        <translation>La vue %1 a des propriétés endommagées.</translation>
    </message>
    <message>
        <source>The library may have another version of a placed cell: save that, too.</source>
        <translation>La bibliothèque a peut-être une autre version d&apos;une cellule placée : l&apos;enregistrer aussi.</translation>
    </message>
    <message>
        <source>Names with &quot;|&quot; can&apos;t be opened again: %1</source>
        <translation>Les noms avec « | » ne peuvent plus être ouverts : %1</translation>
    </message>
    <message>
        <source>A macro of the block isn&apos;t stored: it may have come with a file.</source>
        <translation>Une macro du bloc n&apos;est pas enregistrée : elle est peut-être venue avec un fichier.</translation>
    </message>
</context>
<context>
    <name>oaView</name>
    <message>
        <source>Not a valid file name</source>
        <translation>Nom de fichier non valide</translation>
    </message>
    <message>
        <source>Not a valid OpenAccess Library</source>
        <translation>Bibliothèque OpenAccess non valide</translation>
    </message>
</context>
<context>
    <name>oasis</name>
    <message>
        <source>shape on disabled layer not saved</source>
        <translation>forme sur un calque désactivé non enregistrée</translation>
    </message>
    <message>
        <source>The numbers in properties are saved as texts.</source>
        <translation>Les nombres des propriétés sont enregistrés comme textes.</translation>
    </message>
    <message>
        <source>Negative/absolute width is not possible in OASIS files.</source>
        <translation>Les largeurs négatives/absolues ne sont pas possibles dans les fichiers OASIS.</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>Le fichier est incomplet.</translation>
    </message>
    <message>
        <source>Unsigned Long Integer with more then 60 Bit.</source>
        <translation>Entier long non signé de plus de 60 bits.</translation>
    </message>
    <message>
        <source>Unsigned Integer with more then 32 Bit.</source>
        <translation>Entier non signé de plus de 32 bits.</translation>
    </message>
    <message>
        <source>Integer with more then 32 Bit.</source>
        <translation>Entier de plus de 32 bits.</translation>
    </message>
    <message>
        <source>Unknown real format.</source>
        <translation>Format de nombre réel inconnu.</translation>
    </message>
    <message>
        <source>Compressed block inside of a compressed block.</source>
        <translation>Bloc compressé dans un bloc compressé.</translation>
    </message>
    <message>
        <source>Error in decompression, no data</source>
        <translation>Erreur de décompression, aucune donnée</translation>
    </message>
    <message>
        <source>Error in decompression</source>
        <translation>Erreur de décompression</translation>
    </message>
    <message>
        <source>Text label is missing.</source>
        <translation>Il manque le texte d&apos;une étiquette.</translation>
    </message>
    <message>
        <source>%1 elements loaded.</source>
        <translation>%1 éléments chargés.</translation>
    </message>
    <message>
        <source>File is not OASIS-Format.</source>
        <translation>Le fichier n&apos;est pas au format OASIS.</translation>
    </message>
    <message>
        <source>Incorrect magic bytes</source>
        <translation>Signature de fichier incorrecte</translation>
    </message>
    <message>
        <source>Element outside of a cell.</source>
        <translation>Élément hors d&apos;une cellule.</translation>
    </message>
    <message>
        <source>Unknown/unsupported Record.</source>
        <translation>Enregistrement inconnu/non pris en charge, n°</translation>
    </message>
    <message>
        <source>Unknown/unsupported version of OASIS: </source>
        <translation>Version d&apos;OASIS inconnue/non prise en charge : </translation>
    </message>
    <message>
        <source>Invalid unit.</source>
        <translation>Unité invalide.</translation>
    </message>
    <message>
        <source>Error in layername/textlayername</source>
        <translation>Erreur dans le nom de calque/calque de texte</translation>
    </message>
    <message>
        <source>Invalid magnification ignored.</source>
        <translation>Agrandissement invalide ignoré.</translation>
    </message>
    <message>
        <source>Point list unknown.</source>
        <translation>Liste de points inconnue.</translation>
    </message>
    <message>
        <source>Shape(s) without a size.</source>
        <translation>Forme(s) sans taille.</translation>
    </message>
    <message>
        <source>Repetition is larger than the memory.</source>
        <translation>La répétition dépasse la mémoire.</translation>
    </message>
    <message>
        <source>Trapezoid unknown.</source>
        <translation>Trapèze inconnu.</translation>
    </message>
    <message>
        <source>Open of OASIS-File</source>
        <translation>Ouverture du fichier OASIS</translation>
    </message>
    <message>
        <source>Import of OASIS-File</source>
        <translation>Import du fichier OASIS</translation>
    </message>
    <message>
        <source>Update with OASIS-File</source>
        <translation>Mise à jour avec le fichier OASIS</translation>
    </message>
    <message>
        <source>Repetition unknown.</source>
        <translation>Répétition inconnue.</translation>
    </message>
    <message>
        <source>%1 elements stored.</source>
        <translation>%1 éléments enregistrés.</translation>
    </message>
    <message>
        <source>zlib compression error</source>
        <translation>erreur de compression zlib</translation>
    </message>
    <message>
        <source>circular cell reference, saving not possible</source>
        <translation>référence circulaire entre cellules, enregistrement impossible</translation>
    </message>
    <message>
        <source>Save of OASIS-File</source>
        <translation>Enregistrement du fichier OASIS</translation>
    </message>
</context>
<context>
    <name>odb</name>
    <message>
        <source>unsupported aperture</source>
        <translation>ouverture non prise en charge</translation>
    </message>
    <message>
        <source>Lengths are rounded to a millionth of an inch.</source>
        <translation>Les longueurs sont arrondies au millionième de pouce.</translation>
    </message>
    <message>
        <source>What takes copper away is added.</source>
        <translation>Les découpes dans le cuivre sont ajoutées comme cuivre.</translation>
    </message>
    <message>
        <source>Unknown entry</source>
        <translation>Entrée inconnue</translation>
    </message>
    <message>
        <source>wrong format</source>
        <translation>format incorrect</translation>
    </message>
    <message>
        <source>Illegal layer row.</source>
        <translation>Ligne de calque invalide.</translation>
    </message>
    <message>
        <source>Can not open File: %1</source>
        <translation>Impossible d&apos;ouvrir le fichier : %1</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Impossible d&apos;ouvrir le fichier.</translation>
    </message>
    <message>
        <source>Open of ODB++-File</source>
        <translation>Ouverture du fichier ODB++</translation>
    </message>
    <message>
        <source>Import of ODB++-File</source>
        <translation>Import du fichier ODB++</translation>
    </message>
    <message>
        <source>Update with ODB++-File</source>
        <translation>Mise à jour avec le fichier ODB++</translation>
    </message>
    <message>
        <source>Paths must have a positive width to be saved in ODB++ format.</source>
        <translation>Les chemins doivent avoir une largeur positive pour être enregistrés au format ODB++.</translation>
    </message>
    <message>
        <source>No hierarchy in ODB++, the current cell is flattened</source>
        <translation>Pas de hiérarchie en ODB++, la cellule actuelle est aplatie</translation>
    </message>
    <message>
        <source>Save of odb++ -File</source>
        <translation>Enregistrement du fichier ODB++</translation>
    </message>
    <message>
        <source>File corrupt!</source>
        <translation>Le fichier est endommagé !</translation>
    </message>
    <message>
        <source>Mirrored symbols are left out.</source>
        <translation>Les symboles reflétés sont omis.</translation>
    </message>
    <message>
        <source>Layer is the negative of its copper</source>
        <translation>Le calque est le négatif de son cuivre</translation>
    </message>
    <message>
        <source>Repeated steps are left out.</source>
        <translation>Les steps répétés sont omis.</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>Le fichier est incomplet.</translation>
    </message>
</context>
<context>
    <name>parameterEdit</name>
    <message>
        <source>Devicename</source>
        <translation>Nom du dispositif</translation>
    </message>
</context>
<context>
    <name>pathpropertiesdialog</name>
    <message>
        <source>Path Properties</source>
        <translation>Propriétés du chemin</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>calque</translation>
    </message>
    <message>
        <source>datatype</source>
        <translation>type de données</translation>
    </message>
    <message>
        <source>width</source>
        <translation>largeur</translation>
    </message>
    <message>
        <source>caps</source>
        <translation>extrémités</translation>
    </message>
    <message>
        <source>no caps</source>
        <translation>sans extrémités</translation>
    </message>
    <message>
        <source>round caps</source>
        <translation>extrémités rondes</translation>
    </message>
    <message>
        <source>square caps</source>
        <translation>extrémités carrées</translation>
    </message>
    <message>
        <source>edit points</source>
        <translation>éditer les points</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
</context>
<context>
    <name>pixel</name>
    <message>
        <source>Open of Pixel-Image-File</source>
        <translation>Ouverture du fichier d&apos;image en pixels</translation>
    </message>
    <message>
        <source>Import of Pixel-Image-File</source>
        <translation>Import du fichier d&apos;image en pixels</translation>
    </message>
    <message>
        <source>Update with Pixel-Image-File</source>
        <translation>Mise à jour avec le fichier d&apos;image en pixels</translation>
    </message>
    <message>
        <source>The picture is larger than a layout can be.</source>
        <translation>L&apos;image est plus grande qu&apos;un layout ne peut l&apos;être.</translation>
    </message>
    <message>
        <source>Save of Pixel-File</source>
        <translation>Enregistrement du fichier d&apos;image en pixels</translation>
    </message>
    <message>
        <source>Only visible layers in the current cell are saved!</source>
        <translation>Seuls les calques visibles de la cellule actuelle sont enregistrés !</translation>
    </message>
    <message>
        <source>The current cell is empty.</source>
        <translation>La cellule actuelle est vide.</translation>
    </message>
    <message>
        <source>The picture would have %1 x %2 pixels. Set a lower resolution.</source>
        <translation>L&apos;image aurait %1 x %2 pixels. Réglez une résolution plus basse.</translation>
    </message>
    <message>
        <source>The picture has %1 x %2 pixels only. Setup &gt; Fileformat &gt; pixel can enlarge it.</source>
        <translation>L&apos;image n&apos;a que %1 x %2 pixels. Préférences &gt; Formats de fichier &gt; pixels permet de l&apos;agrandir.</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>Le fichier est incomplet.</translation>
    </message>
    <message>
        <source>Pictures: %1 (%2 x %3 pixels). A lower resolution in the setup makes them smaller</source>
        <translation>Images : %1 (%2 x %3 pixels). Une résolution plus basse dans la configuration les réduit</translation>
    </message>
    <message>
        <source>No shapes: all of the picture has the background colour of the canvas, as transparent parts often do. Try a white ground and &quot;shapes for black&quot;.</source>
        <translation>Aucune forme : toute l&apos;image a la couleur de fond du dessin, comme souvent les parties transparentes. Essayez un fond blanc et &quot;formes pour le noir&quot;.</translation>
    </message>
    <message>
        <source>No shapes: all of the picture is too bright for &quot;shapes for black&quot;.</source>
        <translation>Aucune forme : toute l&apos;image est trop claire pour &quot;formes pour le noir&quot;.</translation>
    </message>
    <message>
        <source>No shapes: all of the picture is too dark for &quot;shapes for white&quot;.</source>
        <translation>Aucune forme : toute l&apos;image est trop sombre pour &quot;formes pour le blanc&quot;.</translation>
    </message>
</context>
<context>
    <name>placeCellDialog</name>
    <message>
        <source>Place Cell</source>
        <translation>Placer une cellule</translation>
    </message>
    <message>
        <source>Repeat</source>
        <translation>Répétition</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
</context>
<context>
    <name>placementFields</name>
    <message>
        <source>Magnification</source>
        <translation>Agrandissement</translation>
    </message>
    <message>
        <source>Angle</source>
        <translation>Angle</translation>
    </message>
    <message>
        <source>mirror X</source>
        <translation>refléter X</translation>
    </message>
</context>
<context>
    <name>pointEntryDialog</name>
    <message>
        <source>Point Entry</source>
        <translation>Saisie de points</translation>
    </message>
    <message>
        <source>coordinates</source>
        <translation>coordonnées</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
</context>
<context>
    <name>polygonpropertiesdialog</name>
    <message>
        <source>Polygon Properties</source>
        <translation>Propriétés du polygone</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>calque</translation>
    </message>
    <message>
        <source>datatype</source>
        <translation>type de données</translation>
    </message>
    <message>
        <source>coordinates</source>
        <translation>coordonnées</translation>
    </message>
    <message>
        <source>edit points</source>
        <translation>éditer les points</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
</context>
<context>
    <name>poswidget</name>
    <message>
        <source>This bar indicates the position of the mouse.</source>
        <translation>Cette barre indique la position de la souris.</translation>
    </message>
</context>
<context>
    <name>propertyEdit</name>
    <message>
        <source>property</source>
        <translation>propriété</translation>
    </message>
    <message>
        <source>value</source>
        <translation>valeur</translation>
    </message>
</context>
<context>
    <name>propertyEditDialog</name>
    <message>
        <source>Attributes</source>
        <translation>Attributs</translation>
    </message>
    <message>
        <source>attributes</source>
        <translation>attributs</translation>
    </message>
    <message>
        <source>delete item</source>
        <translation>supprimer l&apos;élément</translation>
    </message>
    <message>
        <source>add item</source>
        <translation>ajouter un élément</translation>
    </message>
    <message>
        <source>Ok</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
</context>
<context>
    <name>qucs</name>
    <message>
        <source>Open of MWX-File</source>
        <translation>Ouverture du fichier MWX</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Impossible d&apos;ouvrir le fichier.</translation>
    </message>
    <message>
        <source>A file outside of the schematic&apos;s folder is only named.</source>
        <translation>Un fichier hors du dossier du schéma est seulement nommé.</translation>
    </message>
</context>
<context>
    <name>rExtraction</name>
    <message>
        <source>R Extraction</source>
        <translation>Extraction R</translation>
    </message>
    <message>
        <source>The picture could not be saved.</source>
        <translation>L&apos;image n&apos;a pas pu être enregistrée.</translation>
    </message>
</context>
<context>
    <name>rExtractionDialog</name>
    <message>
        <source>Maskwerk R-Extraction</source>
        <translation>Extraction R de Maskwerk</translation>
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
        <translation>Nom de la cellule</translation>
    </message>
    <message>
        <source>Enter Cell Name</source>
        <translation>Saisissez le nom de la cellule</translation>
    </message>
    <message>
        <source>Do you want to delete the cell %1? This can&apos;t be undone.</source>
        <translation>Voulez-vous supprimer la cellule %1 ? Cette action est irréversible.</translation>
    </message>
    <message>
        <source>Its places in other cells go with it: %1</source>
        <translation>Ses placements dans d&apos;autres cellules disparaissent avec elle : %1</translation>
    </message>
    <message>
        <source>Texts and paths without a width stay as they were: %1</source>
        <translation>Textes et chemins sans largeur, laissés tels quels : %1</translation>
    </message>
    <message>
        <source>There is a cell %1 already.</source>
        <translation>Il existe déjà une cellule %1.</translation>
    </message>
    <message>
        <source>The ratio must be a number from 0 to 100.</source>
        <translation>Le rapport doit être un nombre de 0 à 100.</translation>
    </message>
    <message>
        <source>not possible, no other cells</source>
        <translation>impossible, aucune autre cellule</translation>
    </message>
    <message>
        <source>Compare Cell</source>
        <translation>Comparer la cellule</translation>
    </message>
    <message>
        <source>Select Cell to be compared with the current cell. Different elements will be selected.</source>
        <translation>Choisissez la cellule à comparer à la cellule courante. Les éléments différents seront sélectionnés.</translation>
    </message>
    <message>
        <source>Choose layer to be separated into a new design:</source>
        <translation>Calque à séparer dans un nouveau dessin :</translation>
    </message>
    <message>
        <source>A file is still being written, abort it?</source>
        <translation>Un fichier est encore en cours d&apos;écriture, l&apos;interrompre ?</translation>
    </message>
    <message>
        <source>A macro is still running, abort it?</source>
        <translation>Une macro est encore en cours, l&apos;interrompre ?</translation>
    </message>
    <message>
        <source>Error: Operation in progress. Please wait!</source>
        <translation>Erreur : opération en cours. Veuillez patienter !</translation>
    </message>
    <message>
        <source>Command Line Tools</source>
        <translation>Ligne de commande</translation>
    </message>
    <message>
        <source>This statement can&apos;t be undone.</source>
        <translation>Cette instruction ne peut pas être annulée.</translation>
    </message>
    <message>
        <source>Please use the boolean tool to merge many shapes.
It has a much better performance!

Do you really want to merge the selected shapes?</source>
        <translation>Utilisez l&apos;outil booléen pour fusionner beaucoup de formes.
Il est bien plus rapide !

Voulez-vous vraiment fusionner les formes sélectionnées ?</translation>
    </message>
    <message>
        <source>Do you want to delete all path elements with a width of zero or less
in all cells of the design?</source>
        <translation>Voulez-vous supprimer tous les chemins de largeur nulle ou négative
dans toutes les cellules du dessin ?</translation>
    </message>
    <message>
        <source>Do you want to delete all text elements in all cells of the design?</source>
        <translation>Voulez-vous supprimer tous les textes dans toutes les cellules du dessin ?</translation>
    </message>
    <message>
        <source>Do you want to delete all cells not needed in the current cell?</source>
        <translation>Voulez-vous supprimer toutes les cellules inutiles à la cellule courante ?</translation>
    </message>
    <message>
        <source>Do you want to extract the current cell? All other cells will be deleted!</source>
        <translation>Voulez-vous extraire la cellule courante ? Toutes les autres cellules seront supprimées !</translation>
    </message>
    <message>
        <source>Loaded %1</source>
        <translation>%1 chargé</translation>
    </message>
    <message>
        <source>Loading aborted.</source>
        <translation>Chargement interrompu.</translation>
    </message>
    <message>
        <source>please open from Wirewerk, the schematic window</source>
        <translation>veuillez ouvrir depuis Wirewerk, la fenêtre du schéma</translation>
    </message>
    <message>
        <source>There is no file %1.</source>
        <translation>Il n&apos;y a pas de fichier %1.</translation>
    </message>
    <message>
        <source>Import aborted.</source>
        <translation>Import interrompu.</translation>
    </message>
    <message>
        <source>Imported %1</source>
        <translation>%1 importé</translation>
    </message>
    <message>
        <source>Update aborted.</source>
        <translation>Mise à jour interrompue.</translation>
    </message>
    <message>
        <source>Updated %1</source>
        <translation>%1 mis à jour</translation>
    </message>
    <message>
        <source>Saving aborted.</source>
        <translation>Enregistrement interrompu.</translation>
    </message>
    <message>
        <source>File %1 saved.</source>
        <translation>Fichier %1 enregistré.</translation>
    </message>
    <message>
        <source>File %1 could not be saved.</source>
        <translation>Le fichier %1 n&apos;a pas pu être enregistré.</translation>
    </message>
    <message>
        <source>Save writes only %1.</source>
        <translation>Enregistrer n&apos;écrit que %1.</translation>
    </message>
    <message>
        <source>The bundle is older: %1</source>
        <translation>Le bundle est plus ancien : %1</translation>
    </message>
    <message>
        <source>Its sheets stay as they are.</source>
        <translation>Ses feuilles restent telles quelles.</translation>
    </message>
    <message>
        <source>The window has no file that the design can be saved to.</source>
        <translation>La fenêtre n&apos;a aucun fichier dans lequel enregistrer le dessin.</translation>
    </message>
    <message>
        <source>The window&apos;s file is that of another design: %1</source>
        <translation>Le fichier de la fenêtre est celui d&apos;un autre dessin : %1</translation>
    </message>
    <message>
        <source>Open with open() instead of drawing.openFile(), or save with drawing.saveFile().</source>
        <translation>Ouvrez avec open() au lieu de drawing.openFile(), ou enregistrez avec drawing.saveFile().</translation>
    </message>
    <message>
        <source>Background pictures are kept in bundles only.</source>
        <translation>Les images de fond ne sont conservées que dans les bundles.</translation>
    </message>
    <message>
        <source>No more windows possible.</source>
        <translation>Impossible d&apos;ouvrir d&apos;autres fenêtres.</translation>
    </message>
    <message>
        <source>asym</source>
        <translation>asym.</translation>
    </message>
    <message>
        <source>Choose layer to be selected:</source>
        <translation>Calque à sélectionner :</translation>
    </message>
    <message>
        <source>Choose layer to be deselected:</source>
        <translation>Calque à désélectionner :</translation>
    </message>
    <message>
        <source>Move selected shapes to layer:</source>
        <translation>Déplacer les formes sélectionnées vers le calque :</translation>
    </message>
    <message>
        <source>Copy selected shapes to layer:</source>
        <translation>Copier les formes sélectionnées vers le calque :</translation>
    </message>
    <message>
        <source>Choose layer to be extracted. All shapes on other layers will be deleted!</source>
        <translation>Calque à extraire. Les formes de tous les autres calques seront supprimées !</translation>
    </message>
    <message>
        <source>Choose layer to be deleted in all cells of the design:</source>
        <translation>Calque à supprimer dans toutes les cellules du dessin :</translation>
    </message>
    <message>
        <source>Execute Macro</source>
        <translation>Exécuter une macro</translation>
    </message>
    <message>
        <source>Maskwerk Macro</source>
        <translation>Macro Maskwerk</translation>
    </message>
    <message>
        <source>All Files</source>
        <translation>Tous les fichiers</translation>
    </message>
    <message>
        <source>Edit Macro</source>
        <translation>Éditer une macro</translation>
    </message>
    <message>
        <source>python file</source>
        <translation>fichier Python</translation>
    </message>
    <message>
        <source>Start Recording first!</source>
        <translation>Démarrez d&apos;abord l&apos;enregistrement !</translation>
    </message>
    <message>
        <source>recorded macro</source>
        <translation>macro enregistrée</translation>
    </message>
    <message>
        <source>Aborted.</source>
        <translation>Interrompu.</translation>
    </message>
    <message>
        <source>%1 already exists.
Do you want to replace it?</source>
        <translation>%1 existe déjà.
Voulez-vous le remplacer ?</translation>
    </message>
    <message>
        <source>Macro generated.</source>
        <translation>Macro générée.</translation>
    </message>
    <message>
        <source>Generate Technology Macro</source>
        <translation>Générer la macro de technologie</translation>
    </message>
    <message>
        <source>Enter first Layer to be generated:</source>
        <translation>Premier calque à générer :</translation>
    </message>
    <message>
        <source>Enter last Layer to be generated:</source>
        <translation>Dernier calque à générer :</translation>
    </message>
    <message>
        <source>Generate Technology Macro: Choose Filename</source>
        <translation>Générer la macro de technologie : choisir le fichier</translation>
    </message>
    <message>
        <source>Generate 3d Setup Macro: Choose Filename</source>
        <translation>Générer la macro des réglages 3D : choisir le fichier</translation>
    </message>
    <message>
        <source>view macro</source>
        <translation>macro de vue</translation>
    </message>
    <message>
        <source>Import Layer Settings</source>
        <translation>Importer les réglages de calques</translation>
    </message>
    <message>
        <source>Copy By</source>
        <translation>Copier de</translation>
    </message>
    <message>
        <source>Copy Movement</source>
        <translation>Déplacement de la copie</translation>
    </message>
    <message>
        <source>Round</source>
        <translation>Arrondir</translation>
    </message>
    <message>
        <source>Round to a multiply of:</source>
        <translation>Arrondir à un multiple de :</translation>
    </message>
    <message>
        <source>Snap</source>
        <translation>Accrocher</translation>
    </message>
    <message>
        <source>Snap with a radius of:</source>
        <translation>Accrocher dans un rayon de :</translation>
    </message>
    <message>
        <source>Remove small Edges</source>
        <translation>Retirer les petites arêtes</translation>
    </message>
    <message>
        <source>Remove Edges smaller than:</source>
        <translation>Retirer les arêtes plus courtes que :</translation>
    </message>
    <message>
        <source>Crop Sharp Angles</source>
        <translation>Rogner les angles aigus</translation>
    </message>
    <message>
        <source>Insertion size:</source>
        <translation>Taille d&apos;insertion :</translation>
    </message>
    <message>
        <source>Printing aborted.</source>
        <translation>Impression interrompue.</translation>
    </message>
    <message>
        <source>Printing...</source>
        <translation>Impression...</translation>
    </message>
    <message>
        <source>Printing completed.</source>
        <translation>Impression terminée.</translation>
    </message>
    <message>
        <source>Printing failed.</source>
        <translation>Échec de l&apos;impression.</translation>
    </message>
    <message>
        <source>Printing completed</source>
        <translation>Impression terminée</translation>
    </message>
    <message>
        <source>Save Screen Shot</source>
        <translation>Enregistrer la capture d&apos;écran</translation>
    </message>
    <message>
        <source>3D data/screenshot save dialog</source>
        <translation>Données 3D/capture d&apos;écran</translation>
    </message>
    <message>
        <source>not possible, no independent cell</source>
        <translation>impossible, aucune cellule indépendante</translation>
    </message>
    <message>
        <source>No independent cell! Do you want to use selected elements instead?</source>
        <translation>Aucune cellule indépendante ! Voulez-vous utiliser les éléments sélectionnés ?</translation>
    </message>
    <message>
        <source>Yes</source>
        <translation>Oui</translation>
    </message>
    <message>
        <source>No</source>
        <translation>Non</translation>
    </message>
    <message>
        <source>Do you want to save the changes to the document?</source>
        <translation>Voulez-vous enregistrer les changements du document ?</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
    <message>
        <source>Nothing selected!</source>
        <translation>Rien n&apos;est sélectionné !</translation>
    </message>
    <message>
        <source>No placed cell is selected.</source>
        <translation>Aucune cellule placée n&apos;est sélectionnée.</translation>
    </message>
    <message>
        <source>Unclear selection!</source>
        <translation>Sélection ambiguë !</translation>
    </message>
    <message>
        <source>no cellrefs exists</source>
        <translation>aucune référence</translation>
    </message>
    <message>
        <source>don&apos;t generate</source>
        <translation>ne pas générer</translation>
    </message>
    <message>
        <source>Shapes that can&apos;t be treated stay as they were: %1</source>
        <translation>Formes impossibles à traiter, laissées telles quelles : %1</translation>
    </message>
    <message>
        <source>Some shapes stay apart, since their datatypes differ. Masks have them on different layers.</source>
        <translation>Des formes restent séparées, car leurs types de données diffèrent. Les masques les ont sur des couches différentes.</translation>
    </message>
    <message>
        <source>Slots need a length or a distance!</source>
        <translation>Les fentes ont besoin d&apos;une longueur ou d&apos;une distance !</translation>
    </message>
    <message>
        <source>Shapes that touched or overlapped may be apart now. Size Layer keeps them together.</source>
        <translation>Des formes qui se touchaient ou se chevauchaient sont peut-être séparées maintenant. « Redimensionner un calque » les garde ensemble.</translation>
    </message>
    <message>
        <source>Remove overlapping shapes on layer:</source>
        <translation>Retirer les recouvrements sur le calque :</translation>
    </message>
    <message>
        <source>Search Pattern</source>
        <translation>Chercher un motif</translation>
    </message>
    <message>
        <source>Please selected a single rectangle
to define the pattern to be searched
in the current displayed cell!</source>
        <translation>Sélectionnez un seul rectangle
qui définit le motif à chercher
dans la cellule affichée !</translation>
    </message>
    <message>
        <source>Cell Select</source>
        <translation>Choix de la cellule</translation>
    </message>
    <message>
        <source>About Maskwerk</source>
        <translation>À propos de Maskwerk</translation>
    </message>
    <message>
        <source>Maskwerk edits the layouts of integrated circuits and photomasks.
Build %1</source>
        <translation>Maskwerk édite les layouts de circuits intégrés et de photomasques.
Version %1</translation>
    </message>
    <message>
        <source>No other layout window found! Open it with &apos;file/new&apos;</source>
        <translation>Aucune autre fenêtre de layout ! Ouvrez-en une par « fichier/nouveau »</translation>
    </message>
    <message>
        <source>The scale must be above zero.</source>
        <translation>L&apos;échelle doit être supérieure à zéro.</translation>
    </message>
    <message>
        <source>The selected elements have an area of: </source>
        <translation>Les éléments sélectionnés ont une surface de : </translation>
    </message>
    <message>
        <source>An operation is still running, abort it?</source>
        <translation>Une opération est encore en cours, l&apos;interrompre ?</translation>
    </message>
    <message>
        <source>Cells of the design replace others that are there:
%1
Do you want to replace them?</source>
        <translation>Des cellules du dessin en remplacent d&apos;autres qui s&apos;y trouvent déjà :
%1
Voulez-vous les remplacer ?</translation>
    </message>
    <message>
        <source>This replaces %1 cells of the design, and can&apos;t be undone: %2
Do you want to replace them?</source>
        <translation>Ceci remplace %1 cellules du projet et ne peut pas être annulé : %2
Voulez-vous les remplacer ?</translation>
    </message>
    <message>
        <source>This replaces %1 cell of the design, and can&apos;t be undone: %2
Do you want to replace it?</source>
        <translation>Ceci remplace %1 cellule du projet et ne peut pas être annulé : %2
Voulez-vous la remplacer ?</translation>
    </message>
    <message>
        <source>Current cell saved: %1</source>
        <translation>Cellule actuelle enregistrée : %1</translation>
    </message>
    <message>
        <source>The file lacks something of the design:
%1
Close the design all the same?</source>
        <translation>Il manque au fichier une partie du dessin :
%1
Voulez-vous fermer le dessin malgré tout ?</translation>
    </message>
    <message>
        <source>The design stays open: only a part of it was saved.</source>
        <translation>Le dessin reste ouvert : seule une partie en a été enregistrée.</translation>
    </message>
    <message>
        <source>%1 has changed since it was opened or saved here.
Do you want to replace it?</source>
        <translation>%1 a changé depuis son ouverture ou son enregistrement ici.
Voulez-vous le remplacer ?</translation>
    </message>
    <message>
        <source>Saved with the error markers of rule checks: %1</source>
        <translation>Enregistré avec les marques d&apos;erreur des contrôles de règles : %1</translation>
    </message>
    <message>
        <source>File %1 saved</source>
        <translation>Fichier %1 enregistré</translation>
    </message>
    <message>
        <source>File %1 could not be loaded.</source>
        <translation>Le fichier %1 n&apos;a pas pu être chargé.</translation>
    </message>
    <message>
        <source>The other window did not hand over its copy.</source>
        <translation>L&apos;autre fenêtre n&apos;a pas transmis sa copie.</translation>
    </message>
    <message>
        <source>%1 is no macro: its first line has to be #!/usr/bin/razive</source>
        <translation>%1 n&apos;est pas une macro : sa première ligne doit être #!/usr/bin/razive</translation>
    </message>
    <message>
        <source>Only the program itself runs Python files.</source>
        <translation>Seul le programme lui-même exécute les fichiers Python.</translation>
    </message>
    <message>
        <source>Extracted devices deleted: %1</source>
        <translation>Dispositifs extraits supprimés : %1</translation>
    </message>
    <message>
        <source>No extracted devices in the cell %1.</source>
        <translation>Aucun dispositif extrait dans la cellule %1.</translation>
    </message>
    <message>
        <source>It has cells that nobody drew: %1</source>
        <translation>Il contient des cellules que personne n&apos;a dessinées : %1</translation>
    </message>
    <message>
        <source>Layer List</source>
        <translation>Liste des calques</translation>
    </message>
    <message>
        <source>Deleted. &quot;%1&quot; brings it back.</source>
        <translation>Supprimé. « %1 » le rétablit.</translation>
    </message>
    <message>
        <source>Nothing deleted. Press Escape, and click what is to go.</source>
        <translation>Rien n&apos;est supprimé. Appuyez sur Échap, puis cliquez sur ce qui doit disparaître.</translation>
    </message>
    <message>
        <source>Set Place Mode loads a netlist into the open design.</source>
        <translation>« Mode placement » charge une netlist dans le projet ouvert.</translation>
    </message>
    <message>
        <source>A macro is being recorded. Do you want to discard it?</source>
        <translation>Une macro est en cours d&apos;enregistrement. Voulez-vous l&apos;abandonner ?</translation>
    </message>
    <message>
        <source>Save As writes SVG.</source>
        <translation>« Enregistrer sous » écrit du SVG.</translation>
    </message>
    <message>
        <source>Links lead to files that aren&apos;t there yet:
%1
Do you want to save the design there?</source>
        <translation>Des liens mènent à des fichiers qui n&apos;existent pas encore :
%1
Voulez-vous y enregistrer la conception ?</translation>
    </message>
    <message>
        <source>What was done before can&apos;t be undone any more.</source>
        <translation>Ce qui a été fait avant ne peut plus être annulé.</translation>
    </message>
    <message>
        <source>Its cell is %1.</source>
        <translation>Sa cellule est %1.</translation>
    </message>
    <message>
        <source>The error markers of rule checks are saved, too: &quot;Clear DRC&quot; in &quot;DRC Setup&quot; removes those of the current cell.</source>
        <translation>Les marques d&apos;erreur des contrôles de règles sont enregistrées aussi : &quot;Effacer le DRC&quot; dans &quot;Réglages DRC&quot; enlève celles de la cellule courante.</translation>
    </message>
    <message>
        <source>The selected shapes are circles now. Undo takes that back.</source>
        <translation>Les formes sélectionnées sont maintenant des cercles. « Annuler » revient en arrière.</translation>
    </message>
    <message>
        <source>The schematic window opens it.</source>
        <translation>La fenêtre de schéma l&apos;ouvre.</translation>
    </message>
    <message>
        <source>New designs have your own layers, not those of the bundle.</source>
        <translation>Les nouvelles conceptions ont vos propres calques, pas ceux du bundle.</translation>
    </message>
    <message>
        <source>All masks and new designs have these layers now.</source>
        <translation>Tous les masques et les nouvelles conceptions ont maintenant ces calques.</translation>
    </message>
    <message>
        <source>The bundle loses the cells that the design no longer has.</source>
        <translation>Le bundle perd les cellules que la conception n&apos;a plus.</translation>
    </message>
</context>
<context>
    <name>resistorMode</name>
    <message>
        <source>This conductor has too many shapes for the calculation of a resistance.</source>
        <translation>Ce conducteur a trop de formes pour le calcul d&apos;une résistance.</translation>
    </message>
</context>
<context>
    <name>rotateDialog</name>
    <message>
        <source>rotate</source>
        <translation>tourner</translation>
    </message>
    <message>
        <source>Enter angle:</source>
        <translation>Angle :</translation>
    </message>
    <message>
        <source>Center of Rotation</source>
        <translation>Centre de rotation</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
</context>
<context>
    <name>routeMode</name>
    <message>
        <source>Error: The area holds too many vias.</source>
        <translation>Erreur : la surface contient trop de vias.</translation>
    </message>
    <message>
        <source>No room for Route Adjust: the neighbours are closer than the layer allows.</source>
        <translation>Pas de place pour « Ajuster le routage » : les voisins sont plus proches que le calque ne le permet.</translation>
    </message>
    <message>
        <source>%1 is no conductor.</source>
        <translation>%1 n&apos;est pas un conducteur.</translation>
    </message>
</context>
<context>
    <name>schematic</name>
    <message>
        <source>Components</source>
        <translation>Composants</translation>
    </message>
    <message>
        <source>Schematic</source>
        <translation>Schéma</translation>
    </message>
    <message>
        <source>Do you want to save the changes to the document?</source>
        <translation>Voulez-vous enregistrer les changements du document ?</translation>
    </message>
    <message>
        <source>Yes</source>
        <translation>Oui</translation>
    </message>
    <message>
        <source>No</source>
        <translation>Non</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
    <message>
        <source>Maskwerk: Schematic </source>
        <translation>Maskwerk : schéma </translation>
    </message>
    <message>
        <source>Schematic_</source>
        <translation>Schema_</translation>
    </message>
    <message>
        <source>The page could not be printed.</source>
        <translation>La page n&apos;a pas pu être imprimée.</translation>
    </message>
    <message>
        <source>screenshot save dialog</source>
        <translation>enregistrer la capture d&apos;écran</translation>
    </message>
    <message>
        <source>File %1 can not be written.</source>
        <translation>Le fichier %1 ne peut pas être écrit.</translation>
    </message>
    <message>
        <source>Sheet Name</source>
        <translation>Nom de la feuille</translation>
    </message>
    <message>
        <source>There is a sheet %1 already.</source>
        <translation>Il existe déjà une feuille %1.</translation>
    </message>
    <message>
        <source>Enter Sheet Name</source>
        <translation>Saisissez le nom de la feuille</translation>
    </message>
    <message>
        <source>Razive</source>
        <translation>Razive</translation>
    </message>
    <message>
        <source>Pan Tools</source>
        <translation>Outils de déplacement</translation>
    </message>
    <message>
        <source>Sheet Select</source>
        <translation>Choix de la feuille</translation>
    </message>
    <message>
        <source>Draw</source>
        <translation>Dessin</translation>
    </message>
    <message>
        <source>Edit</source>
        <translation>Édition</translation>
    </message>
    <message>
        <source>Navigation Tools</source>
        <translation>Outils de navigation</translation>
    </message>
    <message>
        <source>File Operations</source>
        <translation>Fichiers</translation>
    </message>
    <message>
        <source>Sheet</source>
        <translation>Feuille</translation>
    </message>
    <message>
        <source>File</source>
        <translation>Fichier</translation>
    </message>
    <message>
        <source>Zoom</source>
        <translation>Zoom</translation>
    </message>
    <message>
        <source>Help</source>
        <translation>Aide</translation>
    </message>
    <message>
        <source>This format can&apos;t hold all of the schematic: save it as &quot;mwx&quot;, too.</source>
        <translation>Ce format ne peut pas contenir tout le schéma : enregistrez-le aussi en &quot;mwx&quot;.</translation>
    </message>
    <message>
        <source>Pins have moved: check the wires of the block.</source>
        <translation>Des broches ont bougé : vérifiez les fils du bloc.</translation>
    </message>
    <message>
        <source>It is placed as %1</source>
        <translation>Elle est placée comme %1</translation>
    </message>
    <message>
        <source>Changed in this schematic only. The library %1 keeps its component %2.</source>
        <translation>Modifié dans ce schéma seulement. La bibliothèque %1 garde son composant %2.</translation>
    </message>
    <message>
        <source>Component %1 of the library %2 can be placed.</source>
        <translation>Le composant %1 de la bibliothèque %2 peut être placé.</translation>
    </message>
    <message>
        <source>Each sheet is saved by itself. Still to be saved: %1</source>
        <translation>Chaque feuille est enregistrée séparément. Restent à enregistrer : %1</translation>
    </message>
    <message>
        <source>%1 doesn&apos;t have these sheets yet:
%2
Do you want to save them there, too?</source>
        <translation>%1 n&apos;a pas encore ces feuilles :
%2
Voulez-vous les y enregistrer aussi ?</translation>
    </message>
    <message>
        <source>The sheets of %1 are open already, with all later changes.
Do you want to open them as the file has them, too?</source>
        <translation>Les feuilles de %1 sont déjà ouvertes, avec toutes les modifications faites depuis.
Voulez-vous les ouvrir aussi telles que le fichier les contient ?</translation>
    </message>
    <message>
        <source>To change %1 alone, choose Close Design and open it again.</source>
        <translation>Pour ne modifier que %1, choisissez « Fermer le dessin » et rouvrez le fichier.</translation>
    </message>
    <message>
        <source>%1 has joined the sheets that were open. Save writes all of them.</source>
        <translation>%1 a rejoint les feuilles ouvertes. « Enregistrer » les écrit toutes.</translation>
    </message>
    <message>
        <source>It also has the other open sheets: %1</source>
        <translation>Il contient aussi les autres feuilles ouvertes : %1</translation>
    </message>
    <message>
        <source>Do you want to delete the sheet %1? This can&apos;t be undone.</source>
        <translation>Voulez-vous supprimer la feuille %1 ? Cette action est irréversible.</translation>
    </message>
</context>
<context>
    <name>schematicDisplay</name>
    <message>
        <source>Unknown file format!</source>
        <translation>Format de fichier inconnu !</translation>
    </message>
    <message>
        <source>&quot;%1&quot; was left out: its schematic is busy</source>
        <translation>« %1 » a été omis : son schéma est occupé</translation>
    </message>
    <message>
        <source>Schematic: Open File</source>
        <translation>Schéma : ouvrir un fichier</translation>
    </message>
    <message>
        <source>Schematic: Save File</source>
        <translation>Schéma : enregistrer le fichier</translation>
    </message>
    <message>
        <source>Save of Netlist-File</source>
        <translation>Enregistrement de la netlist</translation>
    </message>
    <message>
        <source>Format:</source>
        <translation>Format :</translation>
    </message>
    <message>
        <source>The netlist lacks devices whose component is in no open library.</source>
        <translation>Il manque dans la netlist les dispositifs dont le composant n&apos;est dans aucune bibliothèque ouverte.</translation>
    </message>
    <message>
        <source>Unknown netlist format.</source>
        <translation>Format de netlist inconnu.</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Impossible d&apos;ouvrir le fichier.</translation>
    </message>
    <message>
        <source>Set Name</source>
        <translation>Définir le nom</translation>
    </message>
    <message>
        <source>Edit</source>
        <translation>Édition</translation>
    </message>
    <message>
        <source>Move Label</source>
        <translation>Déplacer l&apos;étiquette</translation>
    </message>
    <message>
        <source>Move</source>
        <translation>Déplacer</translation>
    </message>
    <message>
        <source>Copy</source>
        <translation>Copier</translation>
    </message>
    <message>
        <source>Rotate</source>
        <translation>Tourner</translation>
    </message>
    <message>
        <source>Mirror</source>
        <translation>Refléter</translation>
    </message>
    <message>
        <source>Cut</source>
        <translation>Découper</translation>
    </message>
    <message>
        <source>Set Color</source>
        <translation>Choisir la couleur</translation>
    </message>
    <message>
        <source>Remove Global</source>
        <translation>Ne plus rendre global</translation>
    </message>
    <message>
        <source>Set Global</source>
        <translation>Rendre global</translation>
    </message>
    <message>
        <source>Delete</source>
        <translation>Supprimer</translation>
    </message>
    <message>
        <source>Copy to Clipboard</source>
        <translation>Copier dans le presse-papiers</translation>
    </message>
    <message>
        <source>Edit Parameter</source>
        <translation>Modifier les paramètres</translation>
    </message>
    <message>
        <source>Show Schematic</source>
        <translation>Afficher le schéma</translation>
    </message>
    <message>
        <source>Paste from Clipboard</source>
        <translation>Coller du presse-papiers</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
    <message>
        <source>Change Component to </source>
        <translation>Remplacer le composant par </translation>
    </message>
    <message>
        <source>&quot;%1&quot; was left out: it would contain itself</source>
        <translation>« %1 » a été omis : il se contiendrait lui-même</translation>
    </message>
    <message>
        <source>The ports of a block have changed: &quot;Use as Component&quot; there.</source>
        <translation>Les ports d&apos;un bloc ont changé : y exécuter « Utiliser comme composant ».</translation>
    </message>
    <message>
        <source>The ports of a block have changed: set a new symbol for its component.</source>
        <translation>Les ports d&apos;un bloc ont changé : donner un nouveau symbole à son composant.</translation>
    </message>
    <message>
        <source>The netlist text of a component names pins that its symbol lacks.</source>
        <translation>Le texte de netlist d&apos;un composant nomme des broches que son symbole n&apos;a pas.</translation>
    </message>
    <message>
        <source>A block lies in itself: its netlist has no end.</source>
        <translation>Un bloc se contient lui-même : sa netlist n&apos;a pas de fin.</translation>
    </message>
    <message>
        <source>Another device has the name &quot;%1&quot;</source>
        <translation>Un autre dispositif porte déjà le nom « %1 »</translation>
    </message>
    <message>
        <source>Different components define a sub-circuit of the same name: simulators take one of them.</source>
        <translation>Des composants différents définissent un sous-circuit du même nom : les simulateurs n&apos;en prennent qu&apos;un.</translation>
    </message>
    <message>
        <source>Add Port</source>
        <translation>Ajouter un port</translation>
    </message>
    <message>
        <source>Enter Name:</source>
        <translation>Entrez le nom :</translation>
    </message>
    <message>
        <source>Add Busport</source>
        <translation>Ajouter un port de bus</translation>
    </message>
    <message>
        <source>A wire passes a pin that it isn&apos;t connected with.</source>
        <translation>Un fil passe sur une broche sans y être relié.</translation>
    </message>
    <message>
        <source>A wire has a name that no port of its bus has. Commas separate names: a0,a1,a2.</source>
        <translation>Un fil a un nom qu’aucun port de son bus ne porte. Les virgules séparent les noms : a0,a1,a2.</translation>
    </message>
    <message>
        <source>Both pins of %1 are connected with each other.</source>
        <translation>Les deux broches de %1 sont reliées entre elles.</translation>
    </message>
    <message>
        <source>Enter Nodes to be connected, separated by &apos;,&apos;:</source>
        <translation>Entrez les nœuds à relier, séparés par « , » :</translation>
    </message>
    <message>
        <source>Add Text</source>
        <translation>Ajouter un texte</translation>
    </message>
    <message>
        <source>Enter Text:</source>
        <translation>Texte :</translation>
    </message>
    <message>
        <source>Simulators read only the beginning of a value such as 4k7 or 4,7k: write 4.7k.</source>
        <translation>Les simulateurs ne lisent que le début d&apos;une valeur comme 4k7 ou 4,7k : écrivez 4.7k.</translation>
    </message>
    <message>
        <source>A value names a parameter that only a placed block has.</source>
        <translation>Une valeur nomme un paramètre que seul un bloc placé possède.</translation>
    </message>
    <message>
        <source>Different models have the same name: simulators take one of them.</source>
        <translation>Des modèles différents portent le même nom : les simulateurs n’en prennent qu’un.</translation>
    </message>
    <message>
        <source>A value is empty.</source>
        <translation>Une valeur est vide.</translation>
    </message>
    <message>
        <source>The schematic uses an open library. Another one of the same name lies beside it: to use that, open it with &quot;Add Library&quot;.</source>
        <translation>Le schéma utilise une bibliothèque ouverte. Une autre du même nom se trouve à côté de lui : pour l&apos;utiliser, ouvrez-la avec &quot;Ajouter une bibliothèque&quot;.</translation>
    </message>
    <message>
        <source>%1 instead of %2</source>
        <translation>%1 au lieu de %2</translation>
    </message>
    <message>
        <source>The net keeps the name of its port: set that one</source>
        <translation>Le réseau garde le nom de son port : changez celui-ci</translation>
    </message>
    <message>
        <source>The ground inside a block is one of its ports, and nothing is connected to that.</source>
        <translation>La masse à l&apos;intérieur d&apos;un bloc est l&apos;un de ses ports, et rien n&apos;y est connecté.</translation>
    </message>
    <message>
        <source>Several libraries have the name that the schematic gives. The open one counts, and of several the first: remove it to use another one.</source>
        <translation>Plusieurs bibliothèques portent le nom que donne le schéma. Celle qui est ouverte compte, et de plusieurs la première : retirez-la pour en utiliser une autre.</translation>
    </message>
    <message>
        <source>The netlist lacks a value of a device: this format has no place for it.</source>
        <translation>Il manque à la netlist une valeur d&apos;un élément : ce format n&apos;a pas de place pour elle.</translation>
    </message>
    <message>
        <source>All %1 labels of the net have the new name. Label Node changes only one.</source>
        <translation>Les %1 noms du nœud sont tous changés. « Nommer un nœud » n’en change qu’un.</translation>
    </message>
    <message>
        <source>Click a wire or a pin.</source>
        <translation>Cliquez sur un fil ou une broche.</translation>
    </message>
    <message>
        <source>Not in the netlist: %1</source>
        <translation>Pas dans la netlist : %1</translation>
    </message>
    <message>
        <source>%1 is called %2 here now. Undo brings the name back.</source>
        <translation>%1 s’appelle maintenant %2 ici. Annuler rétablit le nom.</translation>
    </message>
</context>
<context>
    <name>schematicPage</name>
    <message>
        <source>def. pin</source>
        <translation>broche par défaut</translation>
    </message>
    <message>
        <source>def. dev</source>
        <translation>disp. par défaut</translation>
    </message>
    <message>
        <source>def. text</source>
        <translation>texte par défaut</translation>
    </message>
    <message>
        <source>def. inst.</source>
        <translation>inst. par défaut</translation>
    </message>
    <message>
        <source>wire color</source>
        <translation>couleur des fils</translation>
    </message>
    <message>
        <source>bus color</source>
        <translation>couleur des bus</translation>
    </message>
    <message>
        <source>For imported symbols only</source>
        <translation>Seulement pour les symboles importés</translation>
    </message>
</context>
<context>
    <name>scriptChange</name>
    <message>
        <source>What this script has done can&apos;t be undone.</source>
        <translation>Ce que ce script a fait ne peut pas être annulé.</translation>
    </message>
</context>
<context>
    <name>selectCell</name>
    <message>
        <source>and more ...</source>
        <translation>et d&apos;autres ...</translation>
    </message>
</context>
<context>
    <name>selectCellDialog</name>
    <message>
        <source>Select Cell</source>
        <translation>Choisir la cellule</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
</context>
<context>
    <name>selectElement</name>
    <message>
        <source>and more ...</source>
        <translation>et d&apos;autres ...</translation>
    </message>
    <message>
        <source>list selected elements only</source>
        <translation>seulement les éléments sélectionnés</translation>
    </message>
</context>
<context>
    <name>selectElementDialog</name>
    <message>
        <source>Select Element</source>
        <translation>Choisir un élément</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
</context>
<context>
    <name>selectGridDialog</name>
    <message>
        <source>Select Grid</source>
        <translation>Choisir la grille</translation>
    </message>
    <message>
        <source>In this dialog the Grid and the Offset of the Grid can be adjusted.</source>
        <translation>Ce dialogue règle la grille et son décalage.</translation>
    </message>
    <message>
        <source>grid automatic</source>
        <translation>grille automatique</translation>
    </message>
    <message>
        <source>grid</source>
        <translation>grille</translation>
    </message>
    <message>
        <source>offset</source>
        <translation>décalage</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
    <message>
        <source>minimum grid</source>
        <translation>grille minimale</translation>
    </message>
</context>
<context>
    <name>selectLabeledShapesDialog</name>
    <message>
        <source>Select Labeled Shapes</source>
        <translation>Sélectionner les formes étiquetées</translation>
    </message>
    <message>
        <source>text layer</source>
        <translation>calque des textes</translation>
    </message>
    <message>
        <source>label</source>
        <translation>étiquette</translation>
    </message>
    <message>
        <source>(leave empty for all labels)</source>
        <translation>(vide : toutes les étiquettes)</translation>
    </message>
    <message>
        <source>shape layer</source>
        <translation>calque des formes</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
</context>
<context>
    <name>selectLayerDialog</name>
    <message>
        <source>choose layer</source>
        <translation>choisir un calque</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>calque</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
</context>
<context>
    <name>selectStatistic</name>
    <message>
        <source>path</source>
        <translation>chemin</translation>
    </message>
    <message>
        <source>box</source>
        <translation>rectangle</translation>
    </message>
    <message>
        <source>polygon</source>
        <translation>polygone</translation>
    </message>
    <message>
        <source>text</source>
        <translation>texte</translation>
    </message>
    <message>
        <source>vertex</source>
        <translation>sommet</translation>
    </message>
    <message>
        <source>none</source>
        <translation>aucun</translation>
    </message>
    <message>
        <source>Shapes</source>
        <translation>Formes</translation>
    </message>
    <message>
        <source>References</source>
        <translation>Références</translation>
    </message>
    <message>
        <source>Layer</source>
        <translation>Calque</translation>
    </message>
    <message>
        <source>Select Statistic</source>
        <translation>Statistique de la sélection</translation>
    </message>
</context>
<context>
    <name>selectViewDialog</name>
    <message>
        <source>OpenAccess View</source>
        <translation>Vue OpenAccess</translation>
    </message>
    <message>
        <source>Library</source>
        <translation>Bibliothèque</translation>
    </message>
    <message>
        <source>Cell</source>
        <translation>Cellule</translation>
    </message>
    <message>
        <source>View</source>
        <translation>Vue</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
</context>
<context>
    <name>selectwidget</name>
    <message>
        <source>This bar indicates all selected element in the actual cell.</source>
        <translation>Cette barre indique les éléments sélectionnés de la cellule.</translation>
    </message>
</context>
<context>
    <name>setUserunitDialog</name>
    <message>
        <source>Set User Units</source>
        <translation>Régler l&apos;unité utilisateur</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
</context>
<context>
    <name>setup</name>
    <message>
        <source>layer</source>
        <translation>calque</translation>
    </message>
</context>
<context>
    <name>setupWindow</name>
    <message>
        <source>Select Font</source>
        <translation>Choisir une police</translation>
    </message>
    <message>
        <source>Supported Formats</source>
        <translation>Formats possibles</translation>
    </message>
    <message>
        <source>All Files</source>
        <translation>Tous les fichiers</translation>
    </message>
    <message>
        <source>choose oa plugin</source>
        <translation>choisir le module OpenAccess</translation>
    </message>
    <message>
        <source>plug ins</source>
        <translation>modules</translation>
    </message>
    <message>
        <source>all files</source>
        <translation>tous les fichiers</translation>
    </message>
    <message>
        <source>Choose Macro Directory</source>
        <translation>Choisir le dossier des macros</translation>
    </message>
    <message>
        <source>Choose Autostart Macro</source>
        <translation>Choisir la macro de démarrage</translation>
    </message>
    <message>
        <source>automatic</source>
        <translation>automatique</translation>
    </message>
    <message>
        <source>always as blocks</source>
        <translation>toujours en blocs</translation>
    </message>
    <message>
        <source>always as list</source>
        <translation>toujours en liste</translation>
    </message>
    <message>
        <source>Shapes</source>
        <translation>Formes</translation>
    </message>
    <message>
        <source>Fileformat</source>
        <translation>Formats de fichier</translation>
    </message>
    <message>
        <source>Design</source>
        <translation>Dessin</translation>
    </message>
    <message>
        <source>Display</source>
        <translation>Affichage</translation>
    </message>
    <message>
        <source>User Interface</source>
        <translation>Interface</translation>
    </message>
    <message>
        <source>Macro</source>
        <translation>Macro</translation>
    </message>
    <message>
        <source>Netlist</source>
        <translation>Netlist</translation>
    </message>
    <message>
        <source>Schematic</source>
        <translation>Schéma</translation>
    </message>
    <message>
        <source>Misc</source>
        <translation>Divers</translation>
    </message>
    <message>
        <source>Database units of %1 m are too coarse for this design: %2 shapes vanish, and %3 others change. Undo can&apos;t bring them back. Change the unit all the same?</source>
        <translation>Des unités de base de données de %1 m sont trop grossières pour ce design : %2 formes disparaissent et %3 autres changent. Annuler ne les ramène pas. Changer l&apos;unité quand même ?</translation>
    </message>
    <message>
        <source>In database units</source>
        <translation>En unités de base de données</translation>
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
        <translation>préférences</translation>
    </message>
    <message>
        <source>Help</source>
        <translation>Aide</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
</context>
<context>
    <name>sfiledialog</name>
    <message>
        <source>All Files</source>
        <translation>Tous les fichiers</translation>
    </message>
    <message>
        <source>supported Formats</source>
        <translation>Formats possibles</translation>
    </message>
    <message>
        <source>Open</source>
        <translation>Ouvrir</translation>
    </message>
    <message>
        <source>Save</source>
        <translation>Enregistrer</translation>
    </message>
    <message>
        <source>Import to Library</source>
        <translation>Importer dans la bibliothèque</translation>
    </message>
</context>
<context>
    <name>shapesPage</name>
    <message>
        <source>general</source>
        <translation>général</translation>
    </message>
    <message>
        <source>shape constraint</source>
        <translation>contrainte des formes</translation>
    </message>
    <message>
        <source>all angle</source>
        <translation>tous les angles</translation>
    </message>
    <message>
        <source>fine angle (5°)</source>
        <translation>angles fins (5°)</translation>
    </message>
    <message>
        <source>polygon checks</source>
        <translation>contrôles des polygones</translation>
    </message>
    <message>
        <source>remove not needed points</source>
        <translation>retirer les points inutiles</translation>
    </message>
    <message>
        <source>fix self-intersecting polygons</source>
        <translation>réparer les polygones auto-intersectés</translation>
    </message>
    <message>
        <source>If unsure, say yes.</source>
        <translation>En cas de doute, répondez oui.</translation>
    </message>
    <message>
        <source>defaults</source>
        <translation>valeurs par défaut</translation>
    </message>
    <message>
        <source>path</source>
        <translation>chemin</translation>
    </message>
    <message>
        <source>width</source>
        <translation>largeur</translation>
    </message>
    <message>
        <source>caps</source>
        <translation>extrémités</translation>
    </message>
    <message>
        <source>no caps</source>
        <translation>sans extrémités</translation>
    </message>
    <message>
        <source>round caps</source>
        <translation>extrémités rondes</translation>
    </message>
    <message>
        <source>square caps</source>
        <translation>extrémités carrées</translation>
    </message>
    <message>
        <source>text</source>
        <translation>texte</translation>
    </message>
    <message>
        <source>negative for scale independent</source>
        <translation>négatif : indépendant de l&apos;échelle</translation>
    </message>
    <message>
        <source>presentation</source>
        <translation>présentation</translation>
    </message>
    <message>
        <source>left</source>
        <translation>gauche</translation>
    </message>
    <message>
        <source>mid</source>
        <translation>milieu</translation>
    </message>
    <message>
        <source>right</source>
        <translation>droite</translation>
    </message>
    <message>
        <source>top</source>
        <translation>haut</translation>
    </message>
    <message>
        <source>center</source>
        <translation>centre</translation>
    </message>
    <message>
        <source>bottom</source>
        <translation>bas</translation>
    </message>
    <message>
        <source>angle resolution</source>
        <translation>résolution angulaire</translation>
    </message>
    <message>
        <source>angle/point</source>
        <translation>angle/point</translation>
    </message>
    <message>
        <source>bezier iteration</source>
        <translation>itérations de Bézier</translation>
    </message>
    <message>
        <source>Degrees from one point of a circle to the next</source>
        <translation>Degrés d&apos;un point d&apos;un cercle au suivant</translation>
    </message>
    <message>
        <source>Also corners that lie less than 2 database units beside an edge: a file with fine curves differs a little when it has been opened and saved.</source>
        <translation>Aussi les coins à moins de 2 unités de base de données d&apos;une arête : un fichier aux courbes fines change un peu quand il est ouvert et enregistré.</translation>
    </message>
</context>
<context>
    <name>sheet</name>
    <message>
        <source>Pins have lost their connections: check the wires.</source>
        <translation>Des broches ont perdu leurs connexions : vérifiez les fils.</translation>
    </message>
</context>
<context>
    <name>shortKeyButton</name>
    <message>
        <source>none</source>
        <translation>aucun</translation>
    </message>
</context>
<context>
    <name>sizeLayerDialog</name>
    <message>
        <source>Size Layer</source>
        <translation>Redimensionner un calque</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>calque</translation>
    </message>
    <message>
        <source>size adjust</source>
        <translation>ajuster la taille</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
</context>
<context>
    <name>sizeadjustDialog</name>
    <message>
        <source>Sizeadjust</source>
        <translation>Ajuster la taille</translation>
    </message>
    <message>
        <source>value</source>
        <translation>valeur</translation>
    </message>
    <message>
        <source>asymmetric sizing</source>
        <translation>ajustement asymétrique</translation>
    </message>
    <message>
        <source>value X</source>
        <translation>valeur X</translation>
    </message>
    <message>
        <source>value Y</source>
        <translation>valeur Y</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
</context>
<context>
    <name>slotSelectDialog</name>
    <message>
        <source>Insert Slots</source>
        <translation>Insérer des fentes</translation>
    </message>
    <message>
        <source>width and minimum distance</source>
        <translation>largeur et distance minimale</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
</context>
<context>
    <name>source</name>
    <message>
        <source>Non orthogonal transformations are not possible</source>
        <translation>Les transformations non orthogonales sont impossibles</translation>
    </message>
    <message>
        <source>invalid code %1</source>
        <translation>code %1 invalide</translation>
    </message>
    <message>
        <source>invalid code</source>
        <translation>code invalide</translation>
    </message>
    <message>
        <source>File empty.</source>
        <translation>Le fichier est vide.</translation>
    </message>
    <message>
        <source>File corrupt.</source>
        <translation>Le fichier est endommagé.</translation>
    </message>
    <message>
        <source>Open of SOURCE-File</source>
        <translation>Ouverture du fichier SOURCE</translation>
    </message>
    <message>
        <source>Import of SOURCE-File</source>
        <translation>Import du fichier SOURCE</translation>
    </message>
    <message>
        <source>Update with SOURCE-File</source>
        <translation>Mise à jour avec le fichier SOURCE</translation>
    </message>
    <message>
        <source>Too many cells with the same name.</source>
        <translation>Trop de cellules du même nom.</translation>
    </message>
    <message>
        <source>SOURCE is setup with a different database unit, database units fitted.</source>
        <translation>SOURCE est réglé sur une autre unité de base, unités de base adaptées.</translation>
    </message>
    <message>
        <source>Save of SOURCE-File</source>
        <translation>Enregistrement du fichier SOURCE</translation>
    </message>
    <message>
        <source>The design is too large for the database unit of SOURCE.</source>
        <translation>Le dessin est trop grand pour l&apos;unité de base de SOURCE.</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>Le fichier est incomplet.</translation>
    </message>
    <message>
        <source>Text is too long, its end is not saved.</source>
        <translation>Le texte est trop long, sa fin n&apos;est pas enregistrée.</translation>
    </message>
    <message>
        <source>Text has characters that the file lacks.</source>
        <translation>Le texte contient des caractères que le fichier ne connaît pas.</translation>
    </message>
    <message>
        <source>Text is too large for the file, it is saved smaller.</source>
        <translation>Le texte est trop grand pour le fichier, il est enregistré plus petit.</translation>
    </message>
    <message>
        <source>Polygon cannot be saved.</source>
        <translation>Le polygone ne peut pas être enregistré.</translation>
    </message>
    <message>
        <source>Path cannot be saved.</source>
        <translation>Le chemin ne peut pas être enregistré.</translation>
    </message>
    <message>
        <source>cellref magnification is ignored</source>
        <translation>Le grossissement de la référence de cellule est ignoré</translation>
    </message>
    <message>
        <source>The array is too large for its spacings, which are changed.</source>
        <translation>La matrice est trop grande pour ses espacements, qui sont modifiés.</translation>
    </message>
    <message>
        <source>Out of Range (write signed word)</source>
        <translation>Hors limites (mot signé)</translation>
    </message>
</context>
<context>
    <name>statistic</name>
    <message>
        <source>filename</source>
        <translation>nom du fichier</translation>
    </message>
    <message>
        <source>Design Statistic</source>
        <translation>Statistiques du dessin</translation>
    </message>
    <message>
        <source>cells</source>
        <translation>cellules</translation>
    </message>
    <message>
        <source>top cells</source>
        <translation>cellules principales</translation>
    </message>
    <message>
        <source>cellref arrays</source>
        <translation>matrices de références</translation>
    </message>
    <message>
        <source>cellrefs</source>
        <translation>références</translation>
    </message>
    <message>
        <source>path</source>
        <translation>chemin</translation>
    </message>
    <message>
        <source>box</source>
        <translation>rectangle</translation>
    </message>
    <message>
        <source>polygon</source>
        <translation>polygone</translation>
    </message>
    <message>
        <source>text</source>
        <translation>texte</translation>
    </message>
    <message>
        <source>vertex</source>
        <translation>sommet</translation>
    </message>
    <message>
        <source>current cells</source>
        <translation>cellule courante</translation>
    </message>
    <message>
        <source>cell name</source>
        <translation>nom de la cellule</translation>
    </message>
    <message>
        <source>size</source>
        <translation>taille</translation>
    </message>
    <message>
        <source>minimum</source>
        <translation>minimum</translation>
    </message>
    <message>
        <source>maximum</source>
        <translation>maximum</translation>
    </message>
</context>
<context>
    <name>stretchedReferences</name>
    <message>
        <source>A block that isn&apos;t in the file can&apos;t be stretched.</source>
        <translation>Un bloc qui n&apos;est pas dans le fichier ne peut pas être étiré.</translation>
    </message>
</context>
<context>
    <name>svg</name>
    <message>
        <source>This is not an SVG file/Unknown main entry</source>
        <translation>Ce n&apos;est pas un fichier SVG/Entrée principale inconnue</translation>
    </message>
    <message>
        <source>Lengths are out of range.</source>
        <translation>Des longueurs sont hors limites.</translation>
    </message>
    <message>
        <source>(line %1)</source>
        <translation>(ligne %1)</translation>
    </message>
    <message>
        <source>unknown/unsupported element</source>
        <translation>élément inconnu/non pris en charge</translation>
    </message>
    <message>
        <source>unknown/unsupported transformation</source>
        <translation>transformation inconnue/non prise en charge</translation>
    </message>
    <message>
        <source>Groups are nested too deeply.</source>
        <translation>Les groupes sont imbriqués trop profondément.</translation>
    </message>
    <message>
        <source>unknown/unsupported subelement</source>
        <translation>sous-élément inconnu/non pris en charge</translation>
    </message>
    <message>
        <source>referenced cell not found</source>
        <translation>cellule référencée introuvable</translation>
    </message>
    <message>
        <source>Open of SVG-File</source>
        <translation>Ouverture du fichier SVG</translation>
    </message>
    <message>
        <source>Import of SVG-File</source>
        <translation>Import du fichier SVG</translation>
    </message>
    <message>
        <source>Update with SVG-File</source>
        <translation>Mise à jour avec le fichier SVG</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Impossible d&apos;ouvrir le fichier.</translation>
    </message>
    <message>
        <source>Lengths with other units than px are not supported.</source>
        <translation>Les longueurs dans d&apos;autres unités que px ne sont pas prises en charge.</translation>
    </message>
    <message>
        <source>Hierarchical design can not be display by some svg viewers.</source>
        <translation>Certains lecteurs SVG ne peuvent pas afficher un dessin hiérarchique.</translation>
    </message>
    <message>
        <source>Array is too large for the file, data lost!</source>
        <translation>La matrice est trop grande pour le fichier, données perdues !</translation>
    </message>
    <message>
        <source>Cellrefarrays saved as cellrefs</source>
        <translation>Matrices de cellules enregistrées comme références</translation>
    </message>
    <message>
        <source>circular cell reference, saving not possible</source>
        <translation>référence circulaire entre cellules, enregistrement impossible</translation>
    </message>
    <message>
        <source>Save of SVG-File</source>
        <translation>Enregistrement du fichier SVG</translation>
    </message>
    <message>
        <source>Skewed cells keep their shape.</source>
        <translation>Les cellules inclinées gardent leur forme.</translation>
    </message>
    <message>
        <source>Stretched texts keep their shape.</source>
        <translation>Les textes étirés gardent leur forme.</translation>
    </message>
    <message>
        <source>The picture shows the top cell only, others are in the file unseen.</source>
        <translation>L&apos;image montre seulement la cellule supérieure, les autres sont invisibles dans le fichier.</translation>
    </message>
    <message>
        <source>Colours and widths of style sheets are missing</source>
        <translation>Les couleurs et largeurs des feuilles de style manquent</translation>
    </message>
</context>
<context>
    <name>svgSchematic</name>
    <message>
        <source>Save of SVG-File</source>
        <translation>Enregistrement du fichier SVG</translation>
    </message>
</context>
<context>
    <name>symbolWidget</name>
    <message>
        <source>Label ...</source>
        <translation>Étiquette ...</translation>
    </message>
</context>
<context>
    <name>technologyLayersDialog</name>
    <message>
        <source>Extracted from the LayerManager</source>
        <translation>Repris du gestionnaire de calques</translation>
    </message>
</context>
<context>
    <name>technologySizes</name>
    <message>
        <source>Routing keeps this distance between tracks.</source>
        <translation>Le routage garde cette distance entre les pistes.</translation>
    </message>
    <message>
        <source>Routing draws tracks of this width.</source>
        <translation>Le routage dessine des pistes de cette largeur.</translation>
    </message>
    <message>
        <source>Routing draws vias of this width.</source>
        <translation>Le routage dessine des vias de cette largeur.</translation>
    </message>
    <message>
        <source>Routing keeps this distance between vias.</source>
        <translation>Le routage garde cette distance entre les vias.</translation>
    </message>
    <message>
        <source>So far the conductor above reaches beyond a via.</source>
        <translation>De combien le conducteur du dessus dépasse un via.</translation>
    </message>
    <message>
        <source>So far the conductor below reaches beyond a via.</source>
        <translation>De combien le conducteur du dessous dépasse un via.</translation>
    </message>
</context>
<context>
    <name>textDisplay</name>
    <message>
        <source>Open of Text-File</source>
        <translation>Ouverture du fichier texte</translation>
    </message>
    <message>
        <source>The file isn&apos;t a text.</source>
        <translation>Le fichier n&apos;est pas un texte.</translation>
    </message>
    <message>
        <source>Save of Text-File</source>
        <translation>Enregistrement du fichier texte</translation>
    </message>
    <message>
        <source>The text holds characters that its encoding &quot;%1&quot; lacks.</source>
        <translation>Le texte contient des caractères absents de son codage « %1 ».</translation>
    </message>
</context>
<context>
    <name>textEdit</name>
    <message>
        <source>A macro is still running, abort it?</source>
        <translation>Une macro est encore en cours, l&apos;interrompre ?</translation>
    </message>
    <message>
        <source>File</source>
        <translation>Fichier</translation>
    </message>
    <message>
        <source>Help</source>
        <translation>Aide</translation>
    </message>
    <message>
        <source>File Operations</source>
        <translation>Fichiers</translation>
    </message>
    <message>
        <source>Search</source>
        <translation>Chercher</translation>
    </message>
    <message>
        <source>replace with</source>
        <translation>remplacer par</translation>
    </message>
    <message>
        <source>Files</source>
        <translation>Fichiers</translation>
    </message>
    <message>
        <source>Exec</source>
        <translation>Exécuter</translation>
    </message>
    <message>
        <source>Text Edit</source>
        <translation>Éditeur de texte</translation>
    </message>
    <message>
        <source>Do you want to save the changes to the document?</source>
        <translation>Voulez-vous enregistrer les changements du document ?</translation>
    </message>
    <message>
        <source>Yes</source>
        <translation>Oui</translation>
    </message>
    <message>
        <source>No</source>
        <translation>Non</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
    <message>
        <source>The text that was searched for isn&apos;t there any more.</source>
        <translation>Le texte cherché n&apos;apparaît plus.</translation>
    </message>
    <message>
        <source>Only macros, scripts and layouts can be run.</source>
        <translation>Seuls les macros, les scripts et les layouts peuvent être exécutés.</translation>
    </message>
</context>
<context>
    <name>textFileWidgetDialog</name>
    <message>
        <source>Form</source>
        <translation>Formulaire</translation>
    </message>
</context>
<context>
    <name>textproperties</name>
    <message>
        <source>pixel</source>
        <translation>pixels</translation>
    </message>
</context>
<context>
    <name>textpropertiesdialog</name>
    <message>
        <source>Text Properties</source>
        <translation>Propriétés du texte</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>calque</translation>
    </message>
    <message>
        <source>text</source>
        <translation>texte</translation>
    </message>
    <message>
        <source>width</source>
        <translation>largeur</translation>
    </message>
    <message>
        <source>negative for scale independent</source>
        <translation>négatif : indépendant de l&apos;échelle</translation>
    </message>
    <message>
        <source>origin</source>
        <translation>origine</translation>
    </message>
    <message>
        <source>datatype</source>
        <translation>type de données</translation>
    </message>
    <message>
        <source>presentation</source>
        <translation>présentation</translation>
    </message>
    <message>
        <source>left</source>
        <translation>gauche</translation>
    </message>
    <message>
        <source>mid</source>
        <translation>milieu</translation>
    </message>
    <message>
        <source>right</source>
        <translation>droite</translation>
    </message>
    <message>
        <source>top</source>
        <translation>haut</translation>
    </message>
    <message>
        <source>center</source>
        <translation>centre</translation>
    </message>
    <message>
        <source>bottom</source>
        <translation>bas</translation>
    </message>
    <message>
        <source>transformation</source>
        <translation>transformation</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
</context>
<context>
    <name>timewidget</name>
    <message>
        <source>running</source>
        <translation>en cours</translation>
    </message>
    <message>
        <source>Abort</source>
        <translation>Interrompre</translation>
    </message>
</context>
<context>
    <name>tld</name>
    <message>
        <source>File corrupt.</source>
        <translation>Le fichier est endommagé.</translation>
    </message>
    <message>
        <source>layer out of range</source>
        <translation>calque hors limites</translation>
    </message>
    <message>
        <source>Can not open File: %1</source>
        <translation>Impossible d&apos;ouvrir le fichier : %1</translation>
    </message>
    <message>
        <source>Open of TLD/TLC-File</source>
        <translation>Ouverture du fichier TLD/TLC</translation>
    </message>
    <message>
        <source>Import of TLD/TLC-File</source>
        <translation>Import du fichier TLD/TLC</translation>
    </message>
    <message>
        <source>Update with TLD/TLC-File</source>
        <translation>Mise à jour avec le fichier TLD/TLC</translation>
    </message>
    <message>
        <source>Save of TLD-File</source>
        <translation>Enregistrement du fichier TLD</translation>
    </message>
    <message>
        <source>TLD file format can not be saved. Choose an other format!</source>
        <translation>Le format TLD ne peut pas être enregistré. Choisissez un autre format !</translation>
    </message>
</context>
<context>
    <name>toMeshDialog</name>
    <message>
        <source>Convert to Mesh</source>
        <translation>Convertir en maillage</translation>
    </message>
    <message>
        <source>width and space</source>
        <translation>largeur et espacement</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Annuler</translation>
    </message>
</context>
<context>
    <name>tolvaneTech</name>
    <message>
        <source>layer</source>
        <translation>calque</translation>
    </message>
</context>
<context>
    <name>translationModule</name>
    <message>
        <source>Translation</source>
        <translation>Traduction</translation>
    </message>
    <message>
        <source>No translation source file found!</source>
        <translation>Aucun fichier source de traduction !</translation>
    </message>
    <message>
        <source>The translation can not be prepared.</source>
        <translation>La traduction ne peut pas être préparée.</translation>
    </message>
    <message>
        <source>The program can not be started again.</source>
        <translation>Le programme ne peut pas être relancé.</translation>
    </message>
    <message>
        <source>The translation can not be stored.</source>
        <translation>La traduction ne peut pas être enregistrée.</translation>
    </message>
    <message>
        <source>File stored!&lt;br&gt;Improvements will take effect with the next restart.&lt;br&gt;&lt;br&gt;Please mail file &apos;&lt;i&gt;%1&lt;/i&gt;&apos; to &lt;a href=&quot;mailto:%2&quot;&gt;%2&lt;/a&gt; to add your improvement the Maskwerk project!</source>
        <translation>Fichier enregistré !&lt;br&gt;Les améliorations prendront effet au prochain démarrage.&lt;br&gt;&lt;br&gt;Envoyez le fichier « &lt;i&gt;%1&lt;/i&gt; » à &lt;a href=&quot;mailto:%2&quot;&gt;%2&lt;/a&gt; pour apporter votre amélioration au projet Maskwerk !</translation>
    </message>
</context>
<context>
    <name>translationWidgetDialog</name>
    <message>
        <source>Form</source>
        <translation>Formulaire</translation>
    </message>
</context>
<context>
    <name>unitSelector</name>
    <message>
        <source>use user units</source>
        <translation>en unités utilisateur</translation>
    </message>
    <message>
        <source>other:</source>
        <translation>autre :</translation>
    </message>
</context>
<context>
    <name>userinterfacePage</name>
    <message>
        <source>general</source>
        <translation>général</translation>
    </message>
    <message>
        <source>language</source>
        <translation>langue</translation>
    </message>
    <message>
        <source>Changes will take effect after program restart!</source>
        <translation>Les changements prendront effet au redémarrage du programme !</translation>
    </message>
    <message>
        <source>window style</source>
        <translation>style des fenêtres</translation>
    </message>
    <message>
        <source>window options</source>
        <translation>options des fenêtres</translation>
    </message>
    <message>
        <source>show menubar</source>
        <translation>afficher la barre de menus</translation>
    </message>
    <message>
        <source>show menu icons</source>
        <translation>afficher les icônes des menus</translation>
    </message>
    <message>
        <source>swap scroll direction</source>
        <translation>inverser le défilement</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>calque</translation>
    </message>
    <message>
        <source>displayed layer controls</source>
        <translation>nombre de calques affichés</translation>
    </message>
    <message>
        <source>(restart to update mainmenu)</source>
        <translation>(redémarrer pour actualiser le menu)</translation>
    </message>
    <message>
        <source>hide unused layers after loading</source>
        <translation>masquer les calques inutilisés après le chargement</translation>
    </message>
    <message>
        <source>mode</source>
        <translation>mode</translation>
    </message>
    <message>
        <source>Maskwerk Default Mode</source>
        <translation>Mode par défaut de Maskwerk</translation>
    </message>
    <message>
        <source>Viewer Mode</source>
        <translation>Mode visionneuse</translation>
    </message>
    <message>
        <source>Basic Mode</source>
        <translation>Mode de base</translation>
    </message>
    <message>
        <source>Reduced/Intermediate Mode</source>
        <translation>Mode réduit/intermédiaire</translation>
    </message>
    <message>
        <source>Full Mode</source>
        <translation>Mode complet</translation>
    </message>
    <message>
        <source>Custom Mode</source>
        <translation>Mode personnalisé</translation>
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
        <translation>Annuler</translation>
    </message>
</context>
<context>
    <name>vhdlParser</name>
    <message>
        <source>keyword expected</source>
        <translation>mot-clé attendu</translation>
    </message>
    <message>
        <source>A port of this type has no net.</source>
        <translation>Un port de ce type n&apos;a pas de net.</translation>
    </message>
    <message>
        <source>semicolon expected</source>
        <translation>point-virgule attendu</translation>
    </message>
    <message>
        <source>parse error, not supported VHDL syntax</source>
        <translation>erreur de syntaxe, syntaxe VHDL non prise en charge</translation>
    </message>
    <message>
        <source>&apos;(&apos; expected</source>
        <translation>&apos;(&apos; attendu</translation>
    </message>
    <message>
        <source>&apos;)&apos; expected</source>
        <translation>&apos;)&apos; attendu</translation>
    </message>
    <message>
        <source>&apos;:&apos; expected</source>
        <translation>&apos;:&apos; attendu</translation>
    </message>
    <message>
        <source>number expected</source>
        <translation>nombre attendu</translation>
    </message>
    <message>
        <source>row</source>
        <translation>ligne</translation>
    </message>
</context>
<context>
    <name>view3dModule</name>
    <message>
        <source>Save of the 3D View</source>
        <translation>Enregistrement de la vue 3D</translation>
    </message>
    <message>
        <source>There is no 3D view to save.</source>
        <translation>Il n&apos;y a pas de vue 3D à enregistrer.</translation>
    </message>
    <message>
        <source>System</source>
        <translation>Système</translation>
    </message>
    <message>
        <source>This function is not available
due to an inadequate graphics card</source>
        <translation>Cette fonction n&apos;est pas disponible
avec cette carte graphique</translation>
    </message>
    <message>
        <source>Rotate X</source>
        <translation>Tourner X</translation>
    </message>
    <message>
        <source>Rotate Y</source>
        <translation>Tourner Y</translation>
    </message>
    <message>
        <source>Rotate Z</source>
        <translation>Tourner Z</translation>
    </message>
    <message>
        <source>The file is empty: nothing lies on a visible layer with a thickness.</source>
        <translation>Le fichier est vide : rien ne se trouve sur une couche visible ayant une épaisseur.</translation>
    </message>
    <message>
        <source>The current cell is taken for a cross section of the wafer.
The heights of %1 layers change. Do you want that?</source>
        <translation>La cellule courante est prise pour une coupe de la plaquette.
Les hauteurs de %1 couches changent. Le voulez-vous ?</translation>
    </message>
</context>
<context>
    <name>wholeFile</name>
    <message>
        <source>The file could not be replaced. All of the new one is in %1</source>
        <translation>Le fichier n&apos;a pas pu être remplacé. Le nouveau est entier dans %1</translation>
    </message>
    <message>
        <source>The old file is unchanged.</source>
        <translation>L&apos;ancien fichier est inchangé.</translation>
    </message>
    <message>
        <source>No file was written.</source>
        <translation>Aucun fichier n&apos;a été écrit.</translation>
    </message>
    <message>
        <source>The file could not be written: %1.</source>
        <translation>Le fichier n&apos;a pas pu être écrit : %1.</translation>
    </message>
</context>
<context>
    <name>window3d</name>
    <message>
        <source>3D View</source>
        <translation>Vue 3D</translation>
    </message>
    <message>
        <source>The 3D view may fail
due to an inadequate graphics card</source>
        <translation>La vue 3D peut échouer
avec cette carte graphique</translation>
    </message>
    <message>
        <source>The quality of the 3D view is reduced
due to an inadequate graphics card</source>
        <translation>La qualité de la vue 3D est réduite
avec cette carte graphique</translation>
    </message>
</context>
<context>
    <name>wireOutline</name>
    <message>
        <source>Wires of odd width lie half a database unit beside their line.</source>
        <translation>Les fils de largeur impaire sont à une demi-unité de base de données de leur ligne.</translation>
    </message>
    <message>
        <source>Wires at the end of the drawing area can&apos;t be saved as outlines.</source>
        <translation>Les fils au bord de la zone de dessin ne peuvent pas être enregistrés comme contours.</translation>
    </message>
</context>
<context>
    <name>workThread3d</name>
    <message>
        <source>3D View (inflated)</source>
        <translation>Vue 3D (agrandie)</translation>
    </message>
    <message>
        <source>3D View</source>
        <translation>Vue 3D</translation>
    </message>
</context>
</TS>
