// The engine's sound output, keyboard, pages and videos, and the window, in the hands of the host.
#include "app/Host.h"
#include "app/StartGame.h"
#include "framework/Bytes.h"
#include "framework/ConfigStore.h"
#include "framework/framework.h"
#include "platform/OsApiBase.h"

namespace {

// --- window

gamecore_window g_window{};

// Falls back on what OsApiBase does when the host has lent no window functions. g_window is read
// at each call, so a table given or taken back later counts at once.
class HostPlatform : public OsApiBase {
public:
    // ScreenShape relies on this answer: if it is true and the screen's size is unknown, it swaps
    // the sides of the frame itself instead of waiting for the host's report.
    bool CanTurnScreen() override { return g_window.turn; }
    void SetScreenOrientation(int orientation) override {
        // 1 is upright and 0 lying, the same numbers that m_iGameOrientation has.
        if (g_window.turn) g_window.turn(orientation);
    }
    void GameExit() override {
        if (!g_window.quit) return OsApiBase::GameExit();
        // Settings are written out before the host hears of it, since it may end the process as
        // soon as quit is called.
        FinishConfFlushes();
        UserDefault::getInstance()->saveNow();
        g_window.quit();
    }
};

// --- sounds

class HostSound : public AudioOutput::Sound {
public:
    // The host's sound lives as long as this object: opened here, closed by the destructor.
    HostSound(const gamecore_sounds& host, int number, const std::string& file)
        : m_host(host), m_number(number) {
        m_host.open(m_number, file.c_str());
    }
    ~HostSound() override { m_host.close(m_number); }
    void play() override { m_host.play(m_number); }
    void pause() override { m_host.pause(m_number); }
    void setLoop(bool loop) override { m_host.set_loop(m_number, loop); }
    void setVolume(float volume) override { m_host.set_volume(m_number, volume); }

private:
    // A copy of its own, so that a sound is closed by the functions that opened it, even if the
    // host has lent another table or taken it back meanwhile.
    const gamecore_sounds m_host;
    const int m_number;
};

struct HostSounds : AudioOutput {
    std::unique_ptr<Sound> open(const std::string& fullPath) override {
        // Counted up before use, so the first sound is 1 and no number comes twice.
        return std::make_unique<HostSound>(host, ++last, fullPath);
    }
    gamecore_sounds host{};
    int last = 0;
};

// --- keyboard

enum KeyboardKind { kLine, kLines, kNumber, kPassword };

// The order of the enum is the numbering that Host.h promises for kinds: 0 to 3. The password flag
// is tested before the mode, so a password made of digits is reported as 3 and not as 2.
KeyboardKind KindOf(const ui::InputWidget* field) {
    using Mode = ui::EditBox::InputMode;
    const auto* box = dynamic_cast<const ui::EditBox*>(field);
    if (!box) return kLine;
    if (box->getInputFlag() == ui::EditBox::InputFlag::Password) return kPassword;
    switch (box->getInputMode()) {
        case Mode::Any: return kLines;
        case Mode::Numeric:
        case Mode::PhoneNumber:
        case Mode::Decimal: return kNumber;
        default: return kLine;
    }
}

// An input field has to be one of these two classes. The cast to a reference throws std::bad_cast
// for another one.
std::string TypedInto(const ui::InputWidget* field) {
    if (const auto* box = dynamic_cast<const ui::EditBox*>(field)) return box->getText();
    return dynamic_cast<const ui::TextField&>(*field).getString();
}

struct HostKeyboard : ui::Keyboard {
    void open(ui::InputWidget* field) override {
        // Tapping the same field again keeps its number, any other field gets the next: A, A, B
        // are 1, 1, 2. After a close `opened` is null, so B then becomes 3, and a late report
        // about 2 finds nothing.
        if (std::exchange(opened, field) != field) ++last;
        host.open(last, KindOf(field));
    }
    void close() override {
        opened = nullptr;
        host.close();
    }
    // Null if it isn't edited any more.
    ui::InputWidget* Field(int number) const { return number == last ? current() : nullptr; }
    gamecore_keyboard host{};
    const ui::InputWidget* opened = nullptr;  // until it's closed
    int last = 0;
};

// --- pages and videos

class HostViews : public ui::MediaHost {
public:
    void place(ui::PlatformView* view, const Rect& pixels) override {
        host.place(NumberOf(view), pixels.origin.x, pixels.origin.y, pixels.size.width, pixels.size.height);
    }
    // Looks the view up without NumberOf, which would give a number to a view the host has never
    // heard of, only to close it.
    void forget(ui::PlatformView* view) override {
        const auto known = m_numbers.find(view);
        if (known == m_numbers.end()) return;
        host.close(known->second);
        m_numbers.erase(known);
    }
    void loadPage(ui::WebView* view, const std::string& url, const std::string& html) override {
        host.load_page(NumberOf(view), url.c_str(), html.c_str(), view->isScalingPageToFit());
    }
    void stopLoading(ui::WebView* view) override { host.stop_loading(NumberOf(view)); }
    void runScript(ui::WebView* view, const std::string& script) override {
        host.run_script(NumberOf(view), script.c_str());
    }
    void openVideo(ui::VideoPlayer* player, const std::string& file) override {
        // Shipped files are handed over with their full path. What isn't found among them, such as
        // an address, goes to the host unchanged.
        const std::string shipped = FileUtils::getInstance()->fullPathForFilename(file);
        host.open_video(NumberOf(player), (shipped.empty() ? file : shipped).c_str(),
                        player->isKeepAspectRatioEnabled());
    }
    void control(ui::VideoPlayer* player, Command command) override {
        host.control_video(NumberOf(player), static_cast<int>(command));
    }
    void seek(ui::VideoPlayer* player, float seconds) override { host.seek_video(NumberOf(player), seconds); }

    // Null if it's gone.
    template <class View>
    View* Find(int number) const {
        // Searches by number, as the map is sorted by view. The cast gives null for a view of
        // another kind, so a report about a page that carries a video's number does nothing.
        for (const auto& [view, known] : m_numbers) {
            if (known == number) return dynamic_cast<View*>(view);
        }
        return nullptr;
    }
    gamecore_views host{};

private:
    int NumberOf(ui::PlatformView* view) {
        // The next number is used up only if the view is new. A view made later at the address of
        // a forgotten one gets a fresh number: after 1 and 2, with 2 forgotten, it is 3.
        const auto [known, isNew] = m_numbers.try_emplace(view, m_last + 1);
        if (isNew) ++m_last;
        return known->second;
    }
    std::map<ui::PlatformView*, int> m_numbers;
    int m_last = 0;
};

// To the end of the process, since the last views may go after everything else.
template <class Service>
Service& Lent() {
    // One object for each type of service, made at the first call and never deleted, so no
    // destructor runs at exit.
    static auto* service = new Service;
    return *service;
}

template <class Service, class Table>
void Lend(const Table* table) {
    // Taking the table back only uninstalls the service; the old functions stay in `host`. A new
    // table goes into the same object, so numbers go on from the last one and don't repeat.
    if (table) Lent<Service>().host = *table;
    Service::install(table ? &Lent<Service>() : nullptr);
}

}  // namespace

void InstallHostPlatform() {
    auto platform = std::make_unique<HostPlatform>();
    // Has to be read before Install puts the new platform in the old one's place.
    platform->m_strUserData = OsApiBase::shareOsApi()->m_strUserData;  // it may come before the start
    OsApiBase::Install(std::move(platform));
}

void gamecore_use_window(const gamecore_window* window) { g_window = window ? *window : gamecore_window{}; }
void gamecore_use_sounds(const gamecore_sounds* sounds) { Lend<HostSounds>(sounds); }
void gamecore_use_keyboard(const gamecore_keyboard* keyboard) { Lend<HostKeyboard>(keyboard); }
void gamecore_use_views(const gamecore_views* views) { Lend<HostViews>(views); }

void gamecore_type(int field, const char* text) {
    // typeText takes the whole text, not the addition: with "ab" in the field and "c" typed, it
    // gets "abc".
    if (ui::InputWidget* edited = Lent<HostKeyboard>().Field(field))
        edited->typeText(TypedInto(edited) + text);
}

void gamecore_delete(int field) {
    ui::InputWidget* edited = Lent<HostKeyboard>().Field(field);
    if (!edited) return;
    const std::string text = TypedInto(edited);
    // The limit is one byte short of the text, so the last character no longer fits, however many
    // bytes it has in UTF-8. An empty text is left out, as its size less 1 would wrap around.
    if (!text.empty()) edited->typeText(std::string(CutAtCharacter(text, text.size() - 1)));
}

void gamecore_keyboard_closed(int field, int with_return) {
    if (ui::InputWidget* edited = Lent<HostKeyboard>().Field(field)) edited->closeKeyboard(with_return != 0);
}

int gamecore_page_follows(int view, const char* url) {
    ui::WebView* page = Lent<HostViews>().Find<ui::WebView>(view);
    // A page that is gone answers 0, so the link isn't followed.
    return page && page->navigate(url);
}

void gamecore_page_loaded(int view, int succeeded) {
    if (auto* page = Lent<HostViews>().Find<ui::WebView>(view)) page->finishLoading(succeeded != 0);
}

void gamecore_video_event(int view, int event) {
    auto* player = Lent<HostViews>().Find<ui::VideoPlayer>(view);
    if (player) player->report(static_cast<ui::VideoPlayer::EventType>(event));
}
