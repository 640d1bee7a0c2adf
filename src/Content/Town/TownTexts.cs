/*
 * Holds the English words of the town: labels for trade and tools, names of places, signs and the
 * lines that townspeople speak. TownEnglish builds one TextPage that maps each key to its text.
 * The Arabic and German pages carry the same set of keys, so a key that is added, renamed or
 * removed here needs the same change in both.
 */
using Torvik.Localization;

namespace Torvik.Content.Town;

/// <summary>
/// Keys are plain strings, and callers such as TownLife pass them as literals, so the compiler does
/// not notice when one is misspelt or renamed. A key names a role, not its wording: "weapon" reads
/// "Shovel", and that text can change without touching the key.
/// </summary>
[Content]
public static class TownTexts
{
    /// <summary>
    /// Sets no Language, unlike the translated pages. Entries are assigned through the indexer, so
    /// in a dictionary a key repeated further down would silently replace the earlier text instead
    /// of throwing.
    /// </summary>
    public static TextPage TownEnglish =>
        Assets.Asset<TextPage>(page =>
            page.Texts = new()
            {
                ["sell"] = "SELL",
                ["upgrade"] = "UPGRADE",
                ["level"] = "Level",
                ["pickaxe"] = "Pickaxe",
                ["weapon"] = "Shovel",
                ["backpack"] = "Backpack",
                ["pickaxe_effect"] = "Dig power",
                ["weapon_effect"] = "Damage",
                ["backpack_effect"] = "Extra room",
                ["place_root_cellar"] = "Root Cellar",
                ["place_post_gallery"] = "Post Gallery",
                ["place_repossession_yard"] = "Repossession Yard",
                ["stall"] = "Barnaby's stall",
                ["smithy"] = "Hetta's smithy",
                ["stall_empty"] = "Nothing in there but a spoon. Dig, then come back.",
                ["sign_stall"] = "Ore bought. Excuses not.",
                ["sign_smithy"] = "If it is sharp, we did it.",
                ["talk_barnaby_1"] = "Sixty, sixty-one... no, that one's a tooth. Sixty.",
                ["talk_barnaby_2"] = "Put it on the counter. Not the hen.",
                ["talk_barnaby_3"] = "I never forget a debt. I do forget faces.",
                ["talk_barnaby_sold_1"] = "Lovely. It still smells of mountain.",
                ["talk_barnaby_sold_2"] = "Carry the two... yes. Yes, that's money.",
                ["talk_barnaby_sold_3"] = "Pleasure. Mind the purse, it's heavier now.",
                ["talk_hetta_1"] = "Blunt. Give. ... Now it's not.",
                ["talk_hetta_2"] = "Pumpkin's had a quiet morning. Let's end that.",
                ["talk_hetta_3"] = "Hot end away from you.",
                ["talk_wilma_1"] = "You're out! And you kept the pickaxe. Good. It's the only thing we haven't pawned.",
                ["talk_wilma_2"] = "Barnaby buys, Hetta sharpens, I worry. Off you go.",
                ["talk_ambrose_1"] = "I have given up explosions. Would you like one?",
                ["talk_nettle_1"] = "Does it hurt? Then it's working. Drink.",
                ["talk_bram_1"] = "First one's on the house. The house is on you, I think. Ask the Landlady.",
                ["talk_edda_1"] = "Somebody lost this piece by piece. Careless, or very thorough.",
                ["talk_pomfrey_1"] = "I hereby open this... what is it? ...this!",
                ["talk_ida_1"] = "The market closes at ten. The Office comes at five past. Bring a friend.",
            }
        );
}
