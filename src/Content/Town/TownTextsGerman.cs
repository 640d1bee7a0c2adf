/*
 * Holds the German words of the town as one TextPage, under the same keys as TownTexts and
 * TownTextsArabic. TownGerman sets the language code and then fills the page, so the whole
 * translation sits in this one property. A new line in the English page needs its counterpart here
 * under exactly the same key.
 */
using Torvik.Localization;

namespace Torvik.Content.Town;

/// <summary>
/// Townspeople call the player "du", on signs of an empty stall as much as in talk, so a new line
/// with "Sie" would break the tone. Jokes are carried over by sense, not word for word: "Carry the
/// two" becomes "Zwei im Sinn", which is what Germans say when they add up.
/// </summary>
[Content]
public static class TownTextsGerman
{
    /// <summary>
    /// German runs longer than English, which matters for labels with little room: "SELL" has 4
    /// letters and "VERKAUFEN" 9, "UPGRADE" has 7 and "VERBESSERN" 10.
    /// </summary>
    public static TextPage TownGerman =>
        Assets.Asset<TextPage>(page =>
        {
            // The ISO 639-1 code for German; a page copied for another language must change it.
            page.Language = "de";
            // The two button words are in capitals in the text itself, as in English, so a new
            // button label has to be typed that way too.
            page.Texts = new()
            {
                ["sell"] = "VERKAUFEN",
                ["upgrade"] = "VERBESSERN",
                ["level"] = "Stufe",
                ["pickaxe"] = "Spitzhacke",
                ["weapon"] = "Schaufel",
                ["backpack"] = "Rucksack",
                ["pickaxe_effect"] = "Grabkraft",
                ["weapon_effect"] = "Schaden",
                ["backpack_effect"] = "Mehr Platz",
                ["place_root_cellar"] = "Wurzelkeller",
                ["place_post_gallery"] = "Postgalerie",
                ["place_repossession_yard"] = "Pfandhof",
                ["stall"] = "Barnabys Stand",
                ["smithy"] = "Hettas Schmiede",
                ["stall_empty"] = "Da ist nur ein Löffel drin. Grab erst, dann komm wieder.",
                ["sign_stall"] = "Erz wird gekauft. Ausreden nicht.",
                ["sign_smithy"] = "Wenn es scharf ist, waren wir es.",
                ["talk_barnaby_1"] = "Sechzig, einundsechzig ... nein, das ist ein Zahn. Sechzig.",
                ["talk_barnaby_2"] = "Leg es auf die Theke. Nicht auf das Huhn.",
                ["talk_barnaby_3"] = "Schulden vergesse ich nie. Gesichter schon.",
                ["talk_barnaby_sold_1"] = "Herrlich. Es riecht noch nach Berg.",
                ["talk_barnaby_sold_2"] = "Zwei im Sinn ... ja. Ja, das ist Geld.",
                ["talk_barnaby_sold_3"] = "Gern. Vorsicht mit dem Beutel, er ist jetzt schwerer.",
                ["talk_hetta_1"] = "Stumpf. Gib. ... Jetzt nicht mehr.",
                ["talk_hetta_2"] = "Der Kürbis hatte einen ruhigen Morgen. Das ändern wir.",
                ["talk_hetta_3"] = "Heißes Ende weg von dir.",
                ["talk_wilma_1"] =
                    "Du bist draußen! Mit der Hacke. Gut, sie ist das Einzige, was noch nicht verpfändet ist.",
                ["talk_wilma_2"] = "Barnaby kauft, Hetta schärft, ich sorge mich. Ab mit dir.",
                ["talk_ambrose_1"] = "Ich habe Explosionen aufgegeben. Möchtest du eine?",
                ["talk_nettle_1"] = "Tut es weh? Dann wirkt es. Trink.",
                ["talk_bram_1"] = "Das Erste geht aufs Haus. Das Haus geht auf dich, glaube ich. Frag die Vermieterin.",
                ["talk_edda_1"] = "Das hat jemand Stück für Stück verloren. Schusselig oder sehr gründlich.",
                ["talk_pomfrey_1"] = "Hiermit eröffne ich dieses ... was ist es? ... dieses!",
                ["talk_ida_1"] = "Der Markt schließt um zehn. Das Amt kommt um fünf nach. Bring jemanden mit.",
            };
        });
}
