#pragma once

#include "sipAPImwcore.h"

#include "components/component.h"
#include "python/released.h"

// The texts of a component, which canvases may read meanwhile. A thread that has them may wait for Python, so Python
// goes on while this one waits.

inline PyObject* readText(const component* c, QString component::*member) {
    QString text;
    {
        const released python;
        QReadLocker guard(&component::lock);
        text = c->*member;
    }
    return sipConvertFromNewType(new QString(text), sipType_QString, nullptr);
}

inline bool writeText(component* c, QString component::*member, PyObject* value) {
    int state = 0, error = 0;
    auto* text =
        reinterpret_cast<QString*>(sipForceConvertToType(value, sipType_text, nullptr, SIP_NOT_NONE, &state, &error));
    if (error) return false;
    {
        const released python;
        QWriteLocker guard(&component::lock);
        c->*member = *text;
    }
    sipReleaseType(text, sipType_text, state);
    return true;
}
