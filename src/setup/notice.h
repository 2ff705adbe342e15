#pragma once

class QString;
class errorreport;

// A warning that the user should see without opening the report: the status line says it, too.
void addNotice(errorreport* report, const QString& text);
QString lastNotice();  // empty when the report that was generated last has none
