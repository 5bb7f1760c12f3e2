#include "lobby/logic/AppPackage.h"

#include <vector>

#include "framework/Ciphers.h"
#include "framework/PZUnZip.h"
#include "framework/framework.h"

namespace {

constexpr const char* kVersionKey = "app_package_version";
constexpr const char* kDigestKey = "app_package_digest";

// The list of entries stands at a package's end, so this also finds one that is cut off.
bool IsArchive(const std::string& path) {
    std::vector<std::string> entries;
    return PZUnZip::ListEntries(path, entries) == PZUnZip::kDone && !entries.empty();
}

}  // namespace

void AppPackage::Begin(const std::string& version) {
    UserDefault::getInstance()->setStringForKey(kVersionKey, version);
    UserDefault::getInstance()->setStringForKey(kDigestKey, "");
    UserDefault::getInstance()->flush();
}

bool AppPackage::Keep(const std::string& path) {
    const std::string digest = MakeFileSHA256(path);
    if (digest.empty() || (path.ends_with(".apk") && !IsArchive(path))) {
        log("AppPackage: [%s] is no package", path.c_str());
        FileUtils::getInstance()->removeFile(path);
        return false;
    }
    UserDefault::getInstance()->setStringForKey(kDigestKey, digest);
    UserDefault::getInstance()->flush();
    return true;
}

bool AppPackage::IsReady(const std::string& path, const std::string& version) {
    if (!FileUtils::getInstance()->isFileExist(path)) return false;
    UserDefault& store = *UserDefault::getInstance();
    const std::string digest = store.getStringForKey(kDigestKey);
    if (!digest.empty() && store.getStringForKey(kVersionKey) == version && MakeFileSHA256(path) == digest)
        return true;
    FileUtils::getInstance()->removeFile(path);
    return false;
}
