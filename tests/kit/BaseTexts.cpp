#include "tests/kit/BaseTexts.h"

#include <map>
#include <string>

namespace {

using Texts = std::map<int, std::string>;

const Texts kBaseTexts = {
    {2, "Please wait ..."},
    {3, "The server can't be reached."},
    {8, "The room's server doesn't answer."},
    {12, "This room is closed now."},
    {18, "You have too few coins for this room."},
    {19, "With %s coins you belong in a higher room. Go there?"},
    {27, "This game isn't open yet."},
    {33, "You have too few coins to play. Get some?"},
    {37, "Leave the game?"},
    {39, "The new version is on its way"},
    {40, "The new version is being installed ..."},
    {41, "Please install the new version."},
    {43, "Facebook didn't log you in. Play as a guest?"},
    {44, "Customer service"},
    {47, "You need level %d for this game."},
    {50, "Questions? Write to us on our fan page."},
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
    {91, "Fetching the newest files ..."},
    {93, "LINE didn't log you in. Play as a guest?"},
    {94, "Not set"},
    {95, "Set"},
    {96, "This phone now protects your account.$"},
    {97, "This account ID doesn't exist."},
    {98, "You can change your phone in %d days."},
    {110, "Please bind your phone first."},
    {115, "The code is on its way."},
    {120, "This room is for VIPs. Become one?"},
    {121, "There are no prizes at present."},
    {122, "Terms of service"},
    {123, "Privacy policy"},
    {124, "Set a second password before you log out?"},
    {125, "Please set a second password before you log out."},
    {126, "Bind your phone first?"},
    {138, "%.2f MB can be freed. Clean now?"},
    {139, "There is nothing to clean."},
    {140, "Cleaned. The game starts anew."},
    {142, "Cleaning ..."},
};

const Texts kLobbyTexts = {
    {13, "Played"},
    {14, "Won"},
    {27, "Enter your code here.!@You find codes on our fan page."},
    {28, "Your code"},
    {29, "Coins"},
    {32, "You have the newest version."},
    {34, "How to play"},
    {35, "Hands"},
    {36, "Payouts"},
    {41, "Zuzadu"},
    {42, "Zuzadu bet"},
    {43, "QiuQiu"},
    {44, "Hold'em"},
    {45, "Plinko"},
    {46, "Cases"},
    {47, "Dice"},
    {48, "Fishing"},
    {49, "Missile"},
    {50, "Rocket"},
    {82, "Exchange your tickets here"},
    {102, "Your ID has been copied."},
    {120, "Your device must allow the small picture. Open its settings?"},
    {171, "Say something about yourself"},
    {175, "No remark yet"},
    {198, "Say something!"},
    {202, "Prize exchange"},
    {205, " tickets."},
    {289, "No big win yet. Play now?"},
    {344, "In "},
    {345, " games you have won "},
    {351, "You have tickets enough for a prize.!@Tap on          to get it."},
    {352, "The prizes wait here"},
    {526, "Never"},
    {527, "Always"},
    {528, "In slots"},
    {529, "In auto spin"},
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
    {587, "Music"},
    {588, "Sound"},
    {589, "Password"},
    {590, "Phone"},
    {602, "When may the game go on in a small picture?"},
    {603, "Never"},
    {604, "Always"},
    {605, "In slot games"},
    {606, "While a slot game spins by itself"},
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
    {2, "No"},          {3, "OK"},      {4, "Send code"}, {6, "Update"},  {7, "Log out"},
    {8, "Quick start"}, {9, "Collect"}, {11, "Share"},    {12, "Get it"}, {13, "Later"},
    {14, "Cancel"},     {26, "Shop"},   {54, "Use"},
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
