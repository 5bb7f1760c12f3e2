/*
 * Keeps configuration files in memory as sections and entries, and writes them back as whole
 * texts. Look-ups, changes and flushes reach a file through Load, which returns the copy in
 * s_files or reads and parses it, after waiting for saves that are still under way. Changes stay
 * in that copy until a flush turns it into text and passes it to LateSaves, which writes it at
 * once or on a background thread. s_files, s_externalFiles and s_lastResult have no lock and
 * belong to the main thread; LateSaves has its own locks, and its threads see finished texts,
 * never the copies.
 */
#include "framework/ConfigStore.h"

#include <cstdlib>
#include <list>
#include <map>
#include <mutex>
#include <set>
#include <utility>

#include "engine/core/Background.h"
#include "engine/core/Log.h"
#include "engine/files/FileUtils.h"
#include "framework/Files.h"
#include "framework/PZFileTools.h"
#include "framework/Paths.h"
#include "framework/Text.h"

using engine::FileUtils;

namespace {

std::list<ConfFileInfo> s_files;  // a list, since callers hold pointers to its elements
std::set<std::string> s_externalFiles;
// Set by each value look-up and by each reading of a file, even one that a change or a flush
// causes. Finding a file in s_files leaves it as it was.
int s_lastResult = kConfFound;

// The result is also the key in s_files, so loading, changing and clearing must all come through
// here.
std::string PathOf(const std::string& file) {
    return s_externalFiles.contains(file) ? GetExternalResourcePath(file) : file;
}

std::string SavedPath(const std::string& path) {
    return FileUtils::isAbsolutePath(path) ? path : FileUtils::getInstance()->getWritablePath() + path;
}

// What a thread still has to save: texts by path.
class LateSaves {
public:
    // Outlives threads that still run at exit.
    static LateSaves& Get() {
        static LateSaves* instance = [] {
            // Texts that still wait at exit are written then. The handler can call Get, since the
            // instance is complete by that time.
            std::atexit([] { Get().Finish(); });
            return new LateSaves;
        }();
        return *instance;
    }
    void Add(const std::string& path, std::string text) {
        {
            std::lock_guard lock(m_lock);
            // A newer text replaces one that still waits for the same path, so several quick
            // flushes may end in a single write.
            m_texts[path] = std::move(text);
        }
        engine::Background::run([this] { Finish(); }, [] {});
    }
    // What can't be saved, perhaps because the disk is full, waits for the next time.
    void Finish() {
        // Held until all the files are written. A caller that finds nothing to take therefore
        // still waits for a thread that took the texts before it, which FinishConfFlushes relies
        // on.
        std::lock_guard saving(m_saveLock);
        for (auto& [path, text] : Take()) {
            if (CheckLocalDir(path) && ReplaceFile(path, text)) continue;
            std::lock_guard lock(m_lock);
            m_texts.try_emplace(path, std::move(text));  // unless there is a newer one
        }
    }
    // At once, in place of any text that waits.
    bool Save(const std::string& path, const std::string& text) {
        // Taken before the waiting text is dropped: a thread that has already taken an older text
        // finishes first, so it can't overwrite this one afterwards.
        std::lock_guard saving(m_saveLock);
        {
            std::lock_guard lock(m_lock);
            m_texts.erase(path);
        }
        return ReplaceFile(path, text);
    }

private:
    std::map<std::string, std::string> Take() {
        std::lock_guard lock(m_lock);
        // Leaves an empty map behind, so that the slow writing happens without m_lock.
        return std::exchange(m_texts, {});
    }

    // There are two locks so that Add can leave a text while files are being written: m_lock is
    // held just to touch m_texts.
    std::mutex m_saveLock;  // for the files; taken first
    std::mutex m_lock;
    std::map<std::string, std::string> m_texts;
};

ConfFileInfo* FindLoaded(const std::string& path) {
    const auto found = std::find_if(s_files.begin(), s_files.end(),
                                    [&](const ConfFileInfo& info) { return info.path == path; });
    return found == s_files.end() ? nullptr : &*found;
}

// A line without "=" is its own value.
ConfNameInfo ParseEntry(std::string_view line) {
    // The first "=" divides the line, so a value may contain others: "a = b=c" gives "a" and
    // "b=c".
    const size_t equals = line.find('=');
    if (equals == std::string_view::npos) return {std::string(line), std::string(line)};
    return {Trim(line.substr(0, equals)), Trim(line.substr(equals + 1))};
}

ConfResult ParseConf(PZFileTools& reader, std::vector<ConfSecInfo>& sections) {
    if (!reader.IsFileOpen()) return kConfNoFile;
    reader.SetTrimSpaces(true);
    for (std::string line; reader.GetLine(line);) {
        if (line.starts_with('#')) continue;
        if (line.starts_with('[')) {
            // For "[Main]" the bracket is found at 5, and 4 characters from 1 on are "Main".
            // Without a closing bracket the count is huge and the rest of the line is the name.
            sections.push_back({line.substr(1, line.find(']') - 1), {}});
        } else if (sections.empty()) {
            return kConfBadFile;
        } else {
            sections.back().entries.push_back(ParseEntry(line));
        }
    }
    return kConfFound;
}

ConfFileInfo* Load(const std::string& file) {
    const std::string path = PathOf(file);
    if (ConfFileInfo* loaded = FindLoaded(path)) return loaded;
    // A text that waits for this path is newer than the file on the disk, so reading first would
    // bring back old values.
    FinishConfFlushes();
    const std::string saved = SavedPath(path);
    PZFileTools reader(FileUtils::getInstance()->isFileExist(saved) ? saved : path);
    // Joins s_files only once it's parsed. A file that fails isn't remembered, and the next use
    // tries to read it again.
    ConfFileInfo info{path, {}};
    s_lastResult = ParseConf(reader, info.sections);
    if (s_lastResult != kConfFound) return nullptr;
    return &s_files.emplace_back(std::move(info));
}

// Of several with the same name the first counts. The pointer leads into the vector, so it holds
// only until something is added there.
template <class Named>
Named* FindNamed(std::vector<Named>& all, std::string_view name) {
    const auto found =
        std::find_if(all.begin(), all.end(), [&](const Named& one) { return one.name == name; });
    return found == all.end() ? nullptr : &*found;
}

template <class Named>
Named& FindOrAdd(std::vector<Named>& all, std::string_view name) {
    Named* found = FindNamed(all, name);
    return found ? *found : all.emplace_back(Named{std::string(name), {}});
}

// Whether a changed entry will be read back as it is.
bool CanBeSaved(std::string_view value, std::string_view name, std::string_view section) {
    // The length is given because the view would otherwise end before the zero character.
    constexpr std::string_view kLineEnds("\r\n\0", 3);
    const auto has = [](std::string_view text, std::string_view characters) {
        return text.find_first_of(characters) != std::string_view::npos;
    };
    // These are the marks that ParseConf and ParseEntry act on. The name "a=b" with the value "c"
    // would be saved as "a=b = c" and read back as "a" with "b = c".
    return !has(value, kLineEnds) && !has(name, kLineEnds) && !has(name, "=") && !name.starts_with('#') &&
           !name.starts_with('[') && !has(section, kLineEnds) && !has(section, "]");
}

// Keeps the order of sections and entries. A line "x" without "=" comes out as "x = x", which
// reads back the same.
std::string TextOf(const ConfFileInfo& info) {
    std::string text;
    for (const ConfSecInfo& section : info.sections) {
        text += "[" + section.name + "]\n";
        for (const ConfNameInfo& entry : section.entries) text += entry.name + " = " + entry.value + "\n";
    }
    return text;
}

}  // namespace

int GetConfValue(std::string& value, std::string_view name, const std::string& file,
                 std::optional<std::string_view> section, std::string_view otherwise) {
    value = otherwise;
    ConfFileInfo* info = Load(file);
    if (!info) return s_lastResult;
    for (ConfSecInfo& candidate : info->sections) {
        if (section && candidate.name != *section) continue;
        const ConfNameInfo* entry = FindNamed(candidate.entries, name);
        // An empty value counts as missing, and the search goes on in the next section that
        // matches.
        if (!entry || entry->value.empty()) continue;
        value = entry->value;
        return s_lastResult = kConfFound;
    }
    return s_lastResult = kConfNoValue;
}

int GetValueHex(uint64_t& value, std::string_view name, const std::string& file,
                std::optional<std::string_view> section, std::string_view otherwise) {
    std::string text;
    const int result = GetConfValue(text, name, file, section, otherwise);
    // The digits may follow "0x": "1F" and "0x1F" both give 31. The fallback text is read in the
    // same way, so "10" means 16 there.
    value = std::strtoull(text.c_str(), nullptr, 16);
    return result;
}

int GetConfErrorCode() { return s_lastResult; }

bool GetConfAllSecName(const std::string& file, std::vector<std::string>& names) {
    const ConfFileInfo* info = Load(file);
    if (!info) return false;
    for (const ConfSecInfo& section : info->sections) names.push_back(section.name);
    return true;
}

bool SetConfValue(std::string_view value, std::string_view name, const std::string& file,
                  std::string_view section) {
    if (!CanBeSaved(value, name, section)) {
        engine::log("%s can't hold the new value of %s", file.c_str(), std::string(name).c_str());
        return false;
    }
    ConfFileInfo* info = Load(file);
    // A file that can't be loaded starts out empty, so a flush will write just what is set from
    // here on.
    if (!info) info = &s_files.emplace_back(ConfFileInfo{PathOf(file), {}});
    FindOrAdd(FindOrAdd(info->sections, section).entries, name).value = value;
    return true;
}

bool SetConfValue(int value, std::string_view name, const std::string& file, std::string_view section) {
    return SetConfValue(std::to_string(value), name, file, section);
}

// std::to_string writes six decimals: 0.5 is stored as "0.500000".
bool SetConfValue(double value, std::string_view name, const std::string& file, std::string_view section) {
    return SetConfValue(std::to_string(value), name, file, section);
}

bool FlushConf(const std::string& file) {
    const ConfFileInfo* info = Load(file);
    if (!info) return false;
    // Goes through LateSaves, though it's immediate, to stay in order with texts that wait for the
    // same path.
    return LateSaves::Get().Save(SavedPath(info->path), TextOf(*info));
}

void FlushConfLater(const std::string& file) {
    // The text is made here on the main thread, so later changes to the copy don't affect what is
    // saved.
    if (const ConfFileInfo* info = Load(file)) SaveLater(SavedPath(info->path), TextOf(*info));
}

void SaveLater(const std::string& path, std::string text) { LateSaves::Get().Add(path, std::move(text)); }

void FinishConfFlushes() { LateSaves::Get().Finish(); }

// Ends the life of pointers from GetConfFileInfo to this file. A text already given to SaveLater
// is still written.
void ClearConfInfo(const std::string& file) {
    s_files.remove_if([path = PathOf(file)](const ConfFileInfo& info) { return info.path == path; });
}

void ClearConfInfo() { s_files.clear(); }

void AddExternalConfFile(const std::string& name) { s_externalFiles.insert(name); }

const ConfFileInfo* GetConfFileInfo(const std::string& file) { return Load(file); }
