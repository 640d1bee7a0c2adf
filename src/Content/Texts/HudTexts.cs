/*
 * Holds the short messages shown during play, as one text page for each language. The pages share
 * the same keys, so a new message needs an entry in every one of them.
 */
using Torvik.Localization;

namespace Torvik.Content.Texts;

[Content]
public static class HudTexts
{
    /// <summary>
    /// Sets no Language, so this page keeps the default of TextPage, while the others name theirs.
    /// </summary>
    public static TextPage HudEnglish =>
        Assets.Asset<TextPage>(page =>
            page.Texts = new()
            {
                ["backpack_full"] = "Full!",
                ["fainted"] = "A short lie-down",
                ["fainted_text"] = "Nurse Nettle is on her way.",
            }
        );

    public static TextPage HudGerman =>
        Assets.Asset<TextPage>(page =>
        {
            page.Language = "de";
            page.Texts = new()
            {
                ["backpack_full"] = "Voll!",
                ["fainted"] = "Kurz hingelegt",
                ["fainted_text"] = "Schwester Nettle ist unterwegs.",
            };
        });

    public static TextPage HudArabic =>
        Assets.Asset<TextPage>(page =>
        {
            // Arabic is written from right to left, but the letters are stored in reading order.
            page.Language = "ar";
            page.Texts = new()
            {
                ["backpack_full"] = "ممتلئة!",
                ["fainted"] = "استلقاء قصير",
                ["fainted_text"] = "الممرضة نيتل في الطريق.",
            };
        });
}
