#include "framework/PZLocalData.h"

#include "engine/files/FileUtils.h"
#include "engine/files/UserDefault.h"
#include "framework/ConfigStore.h"
#include "framework/Device.h"
#include "framework/Files.h"
#include "framework/Paths.h"

using engine::UserDefault;

namespace {

constexpr std::string_view kSection = "LOCAL_DATA_INFO";
constexpr const char* kStaysInSettings = "local_data_in_settings";

PZLocalData* s_instance = nullptr;

template <class Value>
Value ReadValue(const std::string& file, const std::string& key, const Value& otherwise) {
    Value value{};
    return GetConfValue(value, key, file, kSection) == kConfFound ? value : otherwise;
}

// Tried with the file itself: some devices say that a folder may be written, and then refuse the file, or
// only the one that an earlier installation has left there.
bool CanSave(const std::string& path) {
    const std::optional<std::string> content = ReadWholeFile(path);
    if (!content && engine::FileUtils::getInstance()->isFileExist(path)) return false;
    return ReplaceFile(path, content.value_or(""));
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
    const std::string folder = GetExternalResourcePath();
    m_hasFile = folder != engine::FileUtils::getInstance()->getWritablePath();
    m_useUserDefault = !m_hasFile;
    if (!m_hasFile) return;
    AddExternalConfFile(m_file);
    // If the file can't be written, the settings have the values too, and come first. From then on that stays
    // so: once the file can be written again, it may lack what is newer.
    UserDefault* settings = UserDefault::getInstance();
    m_useUserDefault = settings->getBoolForKey(kStaysInSettings) || !CanSave(folder + m_file);
    if (m_useUserDefault) settings->setBoolForKey(kStaysInSettings, true);
}

PZLocalData::~PZLocalData() {
    flush();
    FinishConfFlushes();
    s_instance = nullptr;
}

// What the settings lack may stand in a file from before.
template <class Value>
Value PZLocalData::FromFile(const std::string& key, const Value& otherwise) const {
    return m_hasFile ? ReadValue(m_file, key, otherwise) : otherwise;
}

bool PZLocalData::getBoolForKey(const std::string& key, bool otherwise) const {
    const bool inFile = FromFile<int>(key, otherwise) != 0;
    return m_useUserDefault ? UserDefault::getInstance()->getBoolForKey(key, inFile) : inFile;
}

int PZLocalData::getIntegerForKey(const std::string& key, int otherwise) const {
    const int inFile = FromFile(key, otherwise);
    return m_useUserDefault ? UserDefault::getInstance()->getIntegerForKey(key, inFile) : inFile;
}

float PZLocalData::getFloatForKey(const std::string& key, double otherwise) const {
    const double inFile = FromFile(key, otherwise);
    return static_cast<float>(m_useUserDefault ? UserDefault::getInstance()->getDoubleForKey(key, inFile)
                                               : inFile);
}

std::string PZLocalData::getStringForKey(const std::string& key, const std::string& otherwise) const {
    const std::string inFile = FromFile(key, otherwise);
    return m_useUserDefault ? UserDefault::getInstance()->getStringForKey(key, inFile) : inFile;
}

void PZLocalData::setBoolForKey(const std::string& key, bool value) {
    if (m_useUserDefault) UserDefault::getInstance()->setBoolForKey(key, value);
    if (m_hasFile) SetConfValue(value ? 1 : 0, key, m_file, kSection);
}

void PZLocalData::setIntegerForKey(const std::string& key, int value) {
    if (m_useUserDefault) UserDefault::getInstance()->setIntegerForKey(key, value);
    if (m_hasFile) SetConfValue(value, key, m_file, kSection);
}

void PZLocalData::setFloatForKey(const std::string& key, float value) {
    if (m_useUserDefault) UserDefault::getInstance()->setFloatForKey(key, value);
    if (m_hasFile) SetConfValue(value, key, m_file, kSection);
}

void PZLocalData::setStringForKey(const std::string& key, const std::string& value) {
    if (m_useUserDefault) UserDefault::getInstance()->setStringForKey(key, value);
    if (m_hasFile) SetConfValue(value, key, m_file, kSection);
}

void PZLocalData::flush() {
    if (m_useUserDefault) UserDefault::getInstance()->flush();
    if (m_hasFile) FlushConfLater(m_file);
}

void PZLocalData::reset() { ClearConfInfo(m_file); }
