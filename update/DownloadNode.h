// The downloader of one screen.
#pragma once

#include "update/DownloadQueue.h"

// As a child of the screen it lives and dies with it. It takes files as they are written when it compares
// them with a list.
class DownloadNode : public Node, public DownloadQueue {
public:
    DownloadNode() : DownloadQueue({.digest = FolderUpdate::Digest::kRaw}) {}
    static DownloadNode* Create() { return make<DownloadNode>(); }
};
