/*
 * Pairs each key for a question or notice with its English words; whoever shows one finds it by
 * key, so the words may change freely but a key only together with its users.
 */
using Torvik.Localization;

namespace Torvik.Content.Texts;

/// <summary>The words of every question and notice.</summary>
[Content]
public static class PopupTexts
{
    public static TextPage PopupsEnglish =>
        Assets.Asset<TextPage>(page =>
            page.Texts = new()
            {
                ["yes"] = "Yes",
                ["no"] = "No",
                ["ok"] = "OK",
                ["please_wait"] = "One moment",
                ["no_internet"] = "Connection failed",
                ["no_internet_text"] = "The line to the outside world has gone quiet. Check it, then try again.",
            }
        );
}
