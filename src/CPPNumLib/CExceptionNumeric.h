#pragma once

#include <string>

// A numerical failure: what went wrong, and where. An algorithm that passes the failure of another one on puts its own
// line in front of both.
class CExceptionNumeric {
 public:
    CExceptionNumeric(const std::string& className, const std::string& methodName, const std::string& message)
        : m_sHistory(className + ' ' + methodName), m_sMessage(message) {}
    CExceptionNumeric(const CExceptionNumeric& cause, const std::string& className, const std::string& methodName,
                      const std::string& message)
        : m_sHistory(className + ' ' + methodName + '\n' + cause.m_sHistory),
          m_sMessage(message + '\n' + cause.m_sMessage) {}

    std::string getMessage() const { return m_sMessage; }
    std::string getHistory() const { return m_sHistory; }

 private:
    std::string m_sHistory;
    std::string m_sMessage;
};
