/*
 * Splits a status into the bundle and the key of its message, looks the message up, and ends
 * failed solver steps.
 */
#include "CPPNumLib/CAlgorithm.h"

#include "CPPNumLib/CExceptionNumeric.h"
#include "CPPNumLib/CResourceBundle.h"

std::string CAlgorithm::getResourceBase() const {
    const std::size_t colon = m_sStatus.find(':');
    return colon == std::string::npos ? std::string() : m_sStatus.substr(0, colon);
}

// Without a colon, npos + 1 wraps to 0 and the whole status is the key.
std::string CAlgorithm::getResourceKey() const { return m_sStatus.substr(m_sStatus.find(':') + 1); }

std::string CAlgorithm::getMessage() const {
    const CResourceBundle* const messages = CResourceBundle::find(getResourceBase());
    return messages ? messages->getString(getResourceKey()) : "!!! No key:  " + getResourceKey();
}

// The status is set before the throw, so it outlives the exception.
void CAlgorithm::fail(const char* className, const char* methodName, const char* key) {
    setStatus(std::string("GLS:") + key);
    throw CExceptionNumeric(className, methodName, CResourceBundleGls::getString(key));
}
