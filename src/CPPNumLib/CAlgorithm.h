#pragma once

#include <string>

// The state of an algorithm, and how its last step ended: a key such as "GLS:MAT_SINGULAR", whose first part names the
// field that has the message.
class CAlgorithm {
 public:
    CAlgorithm() = default;
    CAlgorithm(const CAlgorithm&) = default;
    CAlgorithm& operator=(const CAlgorithm&) = default;
    virtual ~CAlgorithm() = default;

    std::string getStatus() const { return m_sStatus; }
    void setStatus(std::string status) { m_sStatus = std::move(status); }
    std::string getResourceBase() const;  // in front of the first colon; empty without one
    std::string getResourceKey() const;
    std::string getMessage() const;

 protected:
    // Ends a step of a linear system's solver: the status and the exception have the same key.
    [[noreturn]] void fail(const char* className, const char* methodName, const char* key);
    void initialized() {
        m_bInitialized = true;
        m_bCalculated = false;
        m_sStatus = "BASE:NOT_CALCULATED";
    }
    void calculated() {
        m_bCalculated = true;
        m_sStatus = "BASE:SUCCESS";
    }

    bool m_bInitialized = false;
    bool m_bCalculated = false;

 private:
    std::string m_sStatus = "BASE:NO_INIT";
};
