#pragma once

#include <QString>

class errorreport;

// A warning that the user should see without opening the report: the status line says it, too.
void addNotice(errorreport* report, const QString& text, const QString& detail = {});
// All of the report that was generated last; empty when it has none.
QString lastNotice();
QString worstMessages();  // one a line, without what differed
