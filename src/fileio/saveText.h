#pragma once

class QString;
class errorreport;
class layoutDesign;

// Writes a text in UTF-8. The file is replaced when the new one is complete. The report, under the title and the file's
// name, goes to the design; without one it is shown. It may hold already what the text lacks. Whether it was written.
bool saveText(const QString& title, const QString& fileName, const QString& text, layoutDesign* design,
              errorreport* report = nullptr);
