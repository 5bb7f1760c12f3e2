#include "engine/files/UserDefault.h"

#include <cstdlib>
#include <utility>

#include "engine/core/Background.h"
#include "engine/files/FileUtils.h"

namespace engine {

UserDefault* UserDefault::getInstance() {
    // Outlives threads that still run at exit.
    static UserDefault* instance = [] {
        std::atexit([] { getInstance()->saveNow(); });
        return new UserDefault;
    }();
    return instance;
}

void UserDefault::load() {
    if (m_loaded) return;
    m_loaded = true;
    m_path = FileUtils::getInstance()->getWritablePath() + "settings.plist";
    m_values = FileUtils::getInstance()->getValueMapFromFile(m_path);
}

Value UserDefault::get(const std::string& key, Value otherwise) {
    std::lock_guard lock(m_lock);
    load();
    const auto found = m_values.find(key);
    return found == m_values.end() ? otherwise : found->second;
}

void UserDefault::set(const std::string& key, Value value) {
    std::lock_guard lock(m_lock);
    load();
    m_values[key] = std::move(value);
    m_changed = m_isNew = true;
}

bool UserDefault::getBoolForKey(const std::string& key, bool otherwise) {
    return get(key, otherwise).asBool();
}
int UserDefault::getIntegerForKey(const std::string& key, int otherwise) {
    return get(key, otherwise).asInt();
}
float UserDefault::getFloatForKey(const std::string& key, float otherwise) {
    return get(key, double{otherwise}).asFloat();
}
double UserDefault::getDoubleForKey(const std::string& key, double otherwise) {
    return get(key, otherwise).asDouble();
}
std::string UserDefault::getStringForKey(const std::string& key, const std::string& otherwise) {
    return get(key, otherwise).asString();
}

void UserDefault::setBoolForKey(const std::string& key, bool value) { set(key, value); }
void UserDefault::setIntegerForKey(const std::string& key, int value) { set(key, value); }
void UserDefault::setDoubleForKey(const std::string& key, double value) { set(key, value); }
void UserDefault::setStringForKey(const std::string& key, const std::string& value) { set(key, value); }

void UserDefault::deleteValueForKey(const std::string& key) {
    std::lock_guard lock(m_lock);
    load();
    if (m_values.erase(key) > 0) m_changed = m_isNew = true;
}

void UserDefault::flush() {
    {
        std::lock_guard lock(m_lock);
        if (!m_isNew || m_isSaveDue.exchange(true)) return;
    }
    Background::run([this] { saveNow(); }, [] {});
}

void UserDefault::saveNow() {
    std::lock_guard saving(m_saveLock);
    std::unique_lock lock(m_lock);
    m_isSaveDue = m_isNew = false;
    if (!std::exchange(m_changed, false)) return;
    const ValueMap values = m_values;
    const std::string path = m_path;
    lock.unlock();
    const bool isSaved = FileUtils::getInstance()->writeValueMapToFile(values, path);
    lock.lock();
    m_changed |= !isSaved;
}

void UserDefault::reload() {
    if (m_isSaveDue) saveNow();
    std::scoped_lock both(m_saveLock, m_lock);
    m_loaded = m_changed = m_isNew = false;
}

}  // namespace engine
