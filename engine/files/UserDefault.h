// Small settings that stay: one file in the writable folder. Any thread may use them.
#pragma once

#include <cstdint>
#include <mutex>
#include <string>

#include "engine/core/Value.h"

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
    Value get(const std::string& key, Value otherwise);
    void set(const std::string& key, Value value);
    void load();

    std::mutex m_lock;
    ValueMap m_values;
    bool m_loaded = false, m_changed = false;
};

}  // namespace engine
