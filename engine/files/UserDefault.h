// Small settings that stay: one file in the writable folder.
#pragma once

#include <cstdint>
#include <map>
#include <string>

namespace engine {

class UserDefault {
public:
    static UserDefault* getInstance();

    bool getBoolForKey(const std::string& key, bool otherwise = false);
    int getIntegerForKey(const std::string& key, int otherwise = 0);
    float getFloatForKey(const std::string& key, float otherwise = 0);
    double getDoubleForKey(const std::string& key, double otherwise = 0);
    std::string getStringForKey(const std::string& key, const std::string& otherwise = {});
    void setBoolForKey(const std::string& key, bool value);
    void setIntegerForKey(const std::string& key, int value);
    void setFloatForKey(const std::string& key, float value) { setDoubleForKey(key, value); }
    void setDoubleForKey(const std::string& key, double value);
    void setStringForKey(const std::string& key, const std::string& value);
    void deleteValueForKey(const std::string& key);
    // Saves what has changed; it happens by itself at the end of a frame and before the background.
    void flush();
    // Reads the file again (after the writable folder has changed).
    void reload();

private:
    const std::string* find(const std::string& key);
    std::map<std::string, std::string> m_values;
    bool                               m_loaded = false, m_changed = false;
};

}  // namespace engine
