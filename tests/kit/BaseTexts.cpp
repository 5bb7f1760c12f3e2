#include "tests/kit/BaseTexts.h"

#include <map>
#include <string>

namespace {

using Texts = std::map<int, std::string>;

const Texts kBaseTexts = {
    {2, "Please wait ..."},
    {3, "The server can't be reached."},
    {27, "This game isn't open yet."},
    {37, "Leave the game?"},
    {39, "The new version is on its way"},
    {40, "The new version is being installed ..."},
    {41, "Please install the new version."},
    {43, "Facebook didn't log you in. Play as a guest?"},
    {44, "Customer service"},
    {47, "You need level %d for this game."},
    {52, "You need %s coins for this game."},
    {54, "Please enter your account ID."},
    {55, "Please enter your password."},
    {56, "Account ID"},
    {57, "Your account ID"},
    {58, "Password"},
    {59, "Your password"},
    {60, "Forget the account %s on this device?"},
    {62, "Phone number"},
    {63, "Code"},
    {66, "From the message"},
    {67, "Please enter a phone number of at least ten digits."},
    {68, "Please enter the code."},
    {69, "This account needs a code, which we send to your phone."},
    {70, "At least ten digits"},
    {71, "This game is for VIP level %d."},
    {73, "Phone number"},
    {74, "Code"},
    {75, "Your phone number"},
    {76, "4 digits"},
    {77, "Please enter a valid phone number."},
    {78, "Please enter the code."},
    {87, "Keep your second password to yourself.$"},
    {90, "From level %d"},
    {93, "LINE didn't log you in. Play as a guest?"},
    {96, "This phone now protects your account.$"},
    {97, "This account ID doesn't exist."},
    {115, "The code is on its way."},
    {122, "Terms of service"},
    {123, "Privacy policy"},
};

const Texts kLobbyTexts = {
    {13, "Played"},
    {14, "Won"},
    {29, "Coins"},
    {102, "Your ID has been copied."},
    {171, "Say something about yourself"},
    {175, "No remark yet"},
    {198, "Say something!"},
    {289, "No big win yet. Play now?"},
    {541, "This frame comes with the first VIP level."},
    {542, "You don't have this frame yet."},
    {556, "%d days"},
    {569, "No talismans are left today."},
    {575, "Picture"},
    {576, "Frame"},
    {577, "Remark"},
    {578, "VIP progress"},
    {579, "Overview"},
    {580, "Games"},
    {616, "You haven't played yet."},
    {662, "A new name takes a name card."},
    {663, "You need more [icon1] for this card. Get some in the shop?"},
    {664, "An uploaded picture takes a picture card."},
    {665, "Get a name card for diamonds."},
    {666, "Get a picture card for diamonds."},
    {667, "Your picture"},
    {668, "Your name can't be changed again yet."},
    {669, "New name"},
    {670, "Please enter a name."},
    {671, "That is your name already."},
    {672, "A name can't have these characters."},
    {677, "Your frame's time is over."},
    {678, "You have a new name."},
    {679, "Your own picture!"},
    {680, "A new name?"},
    {681, "Your own picture"},
    {732, "A remark can't have Chinese characters."},
};

const Texts kButtonTexts = {
    {2, "No"},     {3, "OK"},      {4, "Send code"}, {6, "Update"}, {12, "Get it"},
    {13, "Later"}, {14, "Cancel"}, {26, "Shop"},     {54, "Use"},
};

const Texts kActivityTexts = {
    {90, "%s and above play faster"},
    {91, "This button makes the game faster."},
    {92, "Tap it to go on."},
};

// A file for each language.
void WriteTexts(const TempFolder& shipped, const std::string& name, int entries, const Texts& texts) {
    std::string lines;
    for (int entry = 1; entry <= entries; ++entry) {
        const auto text = texts.find(entry);
        lines += (text == texts.end() ? "Text " + std::to_string(entry) : text->second) + "\n";
    }
    for (const int language : {1, 2}) {
        shipped.Write(name + "_" + std::to_string(language) + ".conf", lines);
    }
}

}  // namespace

void WriteBaseTexts(const TempFolder& shipped) { WriteTexts(shipped, "vorn_com_text", 154, kBaseTexts); }
void WriteLobbyTexts(const TempFolder& shipped) { WriteTexts(shipped, "vorngame_text", 778, kLobbyTexts); }
void WriteButtonTexts(const TempFolder& shipped) { WriteTexts(shipped, "base_btn_text", 60, kButtonTexts); }
void WriteActivityTexts(const TempFolder& shipped) {
    WriteTexts(shipped, "vorn_act_text", 95, kActivityTexts);
}
