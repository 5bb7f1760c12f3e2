// Zip archives of downloaded resources. Any thread may call. Entries whose sizes stand in a zip64 field
// aren't read: they count as absurdly large.
#pragma once

#include <string>
#include <vector>

class PZUnZip {
public:
    PZUnZip() = delete;

    // Downloaders report these, and scripts see the numbers.
    enum Result {
        kDone = 0,
        kNoArchive = 1,     // missing, or no archive at all
        kNoFacts = 2,       // its end can't be read
        kNoFirstEntry = 3,  // its list of entries can't be found
        kBadEntry = 4,      // an entry isn't described, or claims an absurd size
        kClosedEntry = 5,   // an entry can't be opened
        kDamagedEntry = 6,  // an entry is cut short, or its checksum is wrong
        kNoFolder = 7,      // the folder of a file can't be made
        kNotWritten = 8,    // a file can't be written
        kNoNextEntry = 9,   // the list of entries breaks off
    };

    // Unpacks into the folder, or beside the archive if none is given. Files that are there already are
    // replaced. Entries that would leave the folder are left out (and logged). After a failure the files
    // before it stay.
    static int UnZip(const std::string& archive, const std::string& folder = {});

    // Appends the names of all entries as the archive has them.
    static int ListEntries(const std::string& archive, std::vector<std::string>& names);

    // Whether every file that `UnZip` would write is there.
    static bool IsUnpacked(const std::string& archive, const std::string& folder);
};
