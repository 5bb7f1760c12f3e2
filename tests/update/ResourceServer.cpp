/*
 * Builds lists, served folders and zip archives in memory for the tests of the downloaders.
 */
#include "tests/update/ResourceServer.h"

#include <zip.h>

#include "framework/Ciphers.h"
#include "framework/Files.h"
#include "tests/kit/TempFolder.h"

std::string ListOf(const ResourceFiles& files) {
    std::string list;
    for (const auto& [name, content] : files) list += name + " " + MakeMD5(content) + "\r\n";
    return list;
}

// The digests come from the contents given here, so serving something else under a path afterwards
// makes a file that doesn't match its list.
void Publish(WebServer& server, const std::string& folder, const ResourceFiles& files,
             const std::string& suffix) {
    server.Serve(folder + "files.dat" + suffix, ListOf(files));
    for (const auto& [name, content] : files) server.Serve(folder + name + suffix, content);
}

std::string Zipped(const ResourceFiles& files) {
    const TempFolder folder;
    const std::string path = folder.Path() + "files.zip";
    zipFile zip = zipOpen(path.c_str(), APPEND_STATUS_CREATE);
    for (const auto& [name, content] : files) {
        // Method 0 stores the bytes as they are.
        zipOpenNewFileInZip(zip, name.c_str(), nullptr, nullptr, 0, nullptr, 0, nullptr, 0, 0);
        zipWriteInFileInZip(zip, content.data(), content.size());
        zipCloseFileInZip(zip);
    }
    zipClose(zip, nullptr);
    // Read only after closing, which writes the archive's directory, and before the temporary
    // folder goes.
    return ReadWholeFile(path).value();
}
