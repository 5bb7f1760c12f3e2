/*
 * Keeps lists of event keys and a few numbers per player in one local file. Pop-up records go
 * through Add, which holds each list to its newest entries, and wait in the store for a Flush.
 * Clicks are also held in m_clicked, which answers EnableTip without reading the store, and are
 * saved at once.
 */
#include "lobby/news/events/EventData.h"

#include <algorithm>

#include "framework/Paths.h"
#include "lobby/logic/Shorthands.h"

static constexpr const char* kClickRecords = "click_records";

static std::string PrepareRecordFile() {
    const std::string path = FileUtils::getInstance()->getWritablePath() + kEventFolder + "event_record.dat";
    CheckLocalDir(path);
    return path;
}

EventData::EventData() : m_store(PrepareRecordFile()) {
    for (const std::string& key : m_store.getStringArrayForKey(kClickRecords)) m_clicked.insert(key);
}

EventData* EventData::GetInstance() {
    static EventData records;
    return &records;
}

void EventData::AddClickRecord(const std::string& key) {
    // A key that is already in the set ends here, so looking at an event again doesn't write the
    // file.
    if (!m_clicked.insert(key).second) return;
    Add(kClickRecords, key);
    Flush();
}

void EventData::Add(const char* list, const std::string& key) {
    constexpr std::ptrdiff_t kMostRecords = 50;
    if (Has(list, key)) return;
    std::vector<std::string> keys = m_store.getStringArrayForKey(list);
    keys.push_back(key);
    // Drops the oldest from the front: of 51 keys the first goes, of 30 none. The min keeps the
    // iterator from falling before begin() in a short list.
    keys.erase(keys.begin(), keys.end() - std::min(std::ssize(keys), kMostRecords));
    m_store.setStringArrayForKey(list, keys);
}

bool EventData::Has(const char* list, const std::string& key) const {
    return std::ranges::count(m_store.getStringArrayForKey(list), key) > 0;
}

int EventData::GetUserIntForKey(const std::string& name, int otherwise) {
    return m_store.getIntegerForKey(ForUser("%d_") + name, otherwise);
}

void EventData::SetUserIntForKey(const std::string& name, int value) {
    m_store.setIntegerForKey(ForUser("%d_") + name, value);
}
