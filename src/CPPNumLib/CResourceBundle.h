#pragma once

#include <map>
#include <string>

// The messages of one field of numerics, by their keys. They are in German, as the solvers' literature.
class CResourceBundle {
 public:
    static const CResourceBundle* find(const std::string& field);  // null for an unknown one

    void insert(const std::string& key, const std::string& text) { m_mapStrings.emplace(key, text); }
    std::string getString(const std::string& key) const;  // of a missing key, a text that says so

 private:
    std::map<std::string, std::string> m_mapStrings;
};

template <char... field>
struct messagesOf {
    static std::string getString(const std::string& key) { return CResourceBundle::find({field...})->getString(key); }
};
using CResourceBundleBase = messagesOf<'B', 'A', 'S', 'E'>;
using CResourceBundleGls = messagesOf<'G', 'L', 'S'>;
