#include "framework/PZLocalData.h"

#include "engine/files/FileUtils.h"
#include "engine/files/UserDefault.h"
#include "framework/ConfigStore.h"
#include "framework/Device.h"
#include "framework/Paths.h"

using engine::UserDefault;

namespace {

constexpr std::string_view kSection = "LOCAL_DATA_INFO";

PZLocalData* s_instance = nullptr;

template <class Value>
Value ReadValue(const std::string& file, const std::string& key, const Value& otherwise) {
    Value value{};
    return GetConfValue(value, key, file, kSection) == kConfFound ? value : otherwise;
}

}  // namespace

PZLocalData* PZLocalData::sharedLocalData(const std::string& prefix) {
    if (!s_instance) s_instance = new PZLocalData(prefix);
    return s_instance;
}

PZLocalData::PZLocalData(const std::string& prefix)
    : m_file(prefix.empty() ? "local_data.conf" : prefix + "_local_data.conf") {
    if (const std::string folder = Device::Get().resourceFolder(); !folder.empty()) {
        SetExternalResourcePath(folder);
    }
    m_useUserDefault = GetExternalResourcePath() == engine::FileUtils::getInstance()->getWritablePath();
    if (!m_useUserDefault) AddExternalConfFile(m_file);
}

PZLocalData::~PZLocalData() {
    flush();
    FinishConfFlushes();
    s_instance = nullptr;
}

bool PZLocalData::getBoolForKey(const std::string& key, bool otherwise) const {
    if (m_useUserDefault) return UserDefault::getInstance()->getBoolForKey(key, otherwise);
    return ReadValue<int>(m_file, key, otherwise) != 0;
}

int PZLocalData::getIntegerForKey(const std::string& key, int otherwise) const {
    if (m_useUserDefault) return UserDefault::getInstance()->getIntegerForKey(key, otherwise);
    return ReadValue(m_file, key, otherwise);
}

float PZLocalData::getFloatForKey(const std::string& key, double otherwise) const {
    if (m_useUserDefault)
        return static_cast<float>(UserDefault::getInstance()->getDoubleForKey(key, otherwise));
    return static_cast<float>(ReadValue(m_file, key, otherwise));
}

std::string PZLocalData::getStringForKey(const std::string& key, const std::string& otherwise) const {
    if (m_useUserDefault) return UserDefault::getInstance()->getStringForKey(key, otherwise);
    return ReadValue(m_file, key, otherwise);
}

void PZLocalData::setBoolForKey(const std::string& key, bool value) {
    if (m_useUserDefault) return UserDefault::getInstance()->setBoolForKey(key, value);
    SetConfValue(value ? 1 : 0, key, m_file, kSection);
}

void PZLocalData::setIntegerForKey(const std::string& key, int value) {
    if (m_useUserDefault) return UserDefault::getInstance()->setIntegerForKey(key, value);
    SetConfValue(value, key, m_file, kSection);
}

void PZLocalData::setFloatForKey(const std::string& key, float value) {
    if (m_useUserDefault) return UserDefault::getInstance()->setFloatForKey(key, value);
    SetConfValue(value, key, m_file, kSection);
}

void PZLocalData::setStringForKey(const std::string& key, const std::string& value) {
    if (m_useUserDefault) return UserDefault::getInstance()->setStringForKey(key, value);
    SetConfValue(value, key, m_file, kSection);
}

void PZLocalData::flush() {
    if (m_useUserDefault) return UserDefault::getInstance()->flush();
    FlushConfLater(m_file);
}

void PZLocalData::reset() { ClearConfInfo(m_file); }
