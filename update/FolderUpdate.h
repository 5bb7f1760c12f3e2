// Brings a folder up to date with a list of files on a server.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "framework/PZGameLayer.h"

// Each line of the list names a file beside it and that file's MD5: "sound/win.mp3 0cc175b9c0f1b6a8...". What
// is missing or differs comes into the folder, one file after another. None takes its place before its MD5 is
// right, and neither does a list that isn't one.
//
// The listener hears of it through its download callbacks; the last one is CallBackVerAllDownOK, with the
// list's address, or CallBackDownloadError. Deleting the object ends the update, also from a callback.
class FolderUpdate {
public:
    enum Error { kNotFetched = 1, kBadList = 104 };

    // The folder ends in "/". The suffix is put behind the address of every file.
    FolderUpdate(const std::string& listUrl, const std::string& folder, PZGameLayer* listener,
                 const std::string& suffix = {});

private:
    struct File {
        std::string path, digest;
    };

    void Fetch(const std::string& path);
    void HasFetched();
    void HasFetchedList();
    bool ReadList(const std::string& path);
    // Ends the update if there is none.
    void FetchNext();
    // False if that failed, which ends the update.
    bool PutInPlace();
    void Fail(Error error);
    // False if the listener has ended the update.
    template <class... Parameters, class... Arguments>
    bool Tell(void (PZGameLayer::*callback)(Parameters...), Arguments... arguments) {
        const std::weak_ptr<bool> life = m_life;
        if (m_listener) (m_listener.get()->*callback)(arguments...);
        return !life.expired();
    }

    const std::string m_listUrl, m_folder, m_suffix;
    const WeakRef<PZGameLayer> m_listener;
    std::string m_path;  // of the file under way, within the folder
    std::vector<File> m_files;
    int m_done = 0, m_count = 1;  // files; the list counts as one of its own
    bool m_hasList = false;
    const std::shared_ptr<bool> m_life = std::make_shared<bool>();
    Downloader m_downloader;
};
