#pragma once

class QString;
class layoutDesign;

// Writes a text in UTF-8. The file is replaced when the new one is complete. The report, under the title and the file's
// name, goes to the design; without one it is shown.
void saveText(const QString& title, const QString& fileName, const QString& text, layoutDesign* design);
