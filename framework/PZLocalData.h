// What the application remembers between two runs: accounts, login state, small settings.
#pragma once

#include <string>

// A store of named values in one file of the external resource folder. Where that folder is the writable one,
// or can't be written, the engine's own settings hold the values. Changes last once `flush` has been called.
// Main thread only.
class PZLocalData {
public:
    // The first call creates the store; its file is "<prefix>_local_data.conf", or "local_data.conf" without
    // a prefix.
    static PZLocalData* sharedLocalData(const std::string& prefix = {});
    // Saves. The next `sharedLocalData` makes a new store.
    ~PZLocalData();

    // Missing and empty values give `otherwise`.
    bool getBoolForKey(const std::string& key, bool otherwise = false) const;
    int getIntegerForKey(const std::string& key, int otherwise = 0) const;
    float getFloatForKey(const std::string& key, double otherwise = 0) const;
    std::string getStringForKey(const std::string& key, const std::string& otherwise = {}) const;

    // A text with a line break is refused (and logged).
    void setBoolForKey(const std::string& key, bool value);
    void setIntegerForKey(const std::string& key, int value);
    void setFloatForKey(const std::string& key, float value);
    void setStringForKey(const std::string& key, const std::string& value);

    // Has a thread save the changes, which no frame waits for.
    void flush();
    // Drops changes that aren't saved; the next read sees the file.
    void reset();

private:
    explicit PZLocalData(const std::string& prefix);

    template <class Value>
    Value FromFile(const std::string& key, const Value& otherwise) const;

    std::string m_file;
    bool m_hasFile = false, m_useUserDefault = false;
};
