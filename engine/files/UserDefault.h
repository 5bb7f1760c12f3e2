// Small settings that stay: one file in the writable folder. Any thread may use them.
#pragma once

#include <atomic>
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
    // Has a thread save what has changed, which no frame waits for. It happens by itself at the end of a
    // frame. If it fails, the next change tries again.
    void flush();
    // Returns once it's on the disk. It happens by itself before the background and at the end of the
    // program.
    void saveNow();
    // Reads the file again (after the writable folder has changed).
    void reload();

private:
    Value get(const std::string& key, Value otherwise);
    void set(const std::string& key, Value value);
    void load();

    std::mutex m_saveLock;  // for the file; taken first
    std::mutex m_lock;
    ValueMap m_values;
    std::string m_path;  // where they were read
    bool m_loaded = false;
    bool m_changed = false;                 // since the file was saved
    bool m_isNew = false;                   // since anybody tried to
    std::atomic<bool> m_isSaveDue = false;  // a thread will see to it
};

}  // namespace engine
