#include "lobby/logic/AppPackage.h"

#include <fstream>
#include <vector>

#include "framework/Ciphers.h"
#include "framework/Files.h"
#include "framework/PZUnZip.h"
#include "framework/framework.h"

namespace {

constexpr const char* kVersionKey = "app_package_version";
constexpr const char* kDigestKey = "app_package_digest";
constexpr const char* kPathKey = "app_package_path";  // where it lies, or lay last
constexpr const char* kUsesKey = "app_package_uses";  // by the installer
constexpr int kMostUses = 2;                          // who still needs the version then has got another one

std::string FetchedPath() { return FileUtils::getInstance()->getWritablePath() + "app_package"; }

// The list of entries stands at a package's end, so this also finds one that is cut off.
bool IsArchive(const std::string& path) {
    std::vector<std::string> entries;
    return PZUnZip::ListEntries(path, entries) == PZUnZip::kDone && !entries.empty();
}

// The other folder may lie on another disk.
bool Move(const std::string& from, const std::string& to) {
    if (FileUtils::getInstance()->renameFile(from, to)) return true;
    std::ifstream source(from, std::ios::binary);
    FileReplacement copy(to);
    std::vector<char> block(1 << 20);
    while (source.read(block.data(), std::ssize(block)) || source.gcount() > 0)
        copy.Write({block.data(), static_cast<size_t>(source.gcount())});
    return !source.bad() && copy.Finish() && FileUtils::getInstance()->removeFile(from);
}

}  // namespace

std::string AppPackage::Begin(const std::string& version) {
    Forget();
    UserDefault::getInstance()->setStringForKey(kVersionKey, version);
    UserDefault::getInstance()->setStringForKey(kDigestKey, "");
    UserDefault::getInstance()->setIntegerForKey(kUsesKey, 0);
    UserDefault::getInstance()->flush();
    return FetchedPath();
}

bool AppPackage::Keep(std::string& path) {
    const std::string fetched = FetchedPath(), digest = MakeFileSHA256(fetched);
    if (digest.empty() || (path.ends_with(".apk") && !IsArchive(fetched))) {
        log("AppPackage: what has come for [%s] is no package", path.c_str());
        Forget();
        return false;
    }
    if (!Move(fetched, path)) {
        path = FileUtils::getInstance()->getWritablePath() + FileNameOfUrl(path);
        if (!FileUtils::getInstance()->renameFile(fetched, path)) return false;
    }
    UserDefault::getInstance()->setStringForKey(kPathKey, path);
    UserDefault::getInstance()->setStringForKey(kDigestKey, digest);
    UserDefault::getInstance()->flush();
    return true;
}

bool AppPackage::IsReady(std::string& path, const std::string& version) {
    const FileUtils& files = *FileUtils::getInstance();
    UserDefault& store = *UserDefault::getInstance();
    const bool isWanted = store.getStringForKey(kVersionKey) == version;
    if (isWanted && files.isFileExist(FetchedPath())) return Keep(path);
    if (const std::string kept = store.getStringForKey(kPathKey); files.isFileExist(kept)) path = kept;
    if (!files.isFileExist(path)) return false;
    const std::string digest = store.getStringForKey(kDigestKey);
    const int uses = store.getIntegerForKey(kUsesKey);
    if (isWanted && uses < kMostUses && !digest.empty() && MakeFileSHA256(path) == digest) {
        store.setIntegerForKey(kUsesKey, uses + 1);
        return true;
    }
    files.removeFile(path);
    return false;
}

void AppPackage::Forget() {
    UserDefault& store = *UserDefault::getInstance();
    for (const std::string& path : {FetchedPath(), store.getStringForKey(kPathKey)})
        if (!path.empty()) FileUtils::getInstance()->removeFile(path);
    store.setStringForKey(kPathKey, "");
}
