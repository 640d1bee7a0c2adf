/*
 * Holds the English words for loading: the caption, a place name and the hints.
 */
using Torvik.Localization;

namespace Torvik.Content.Texts;

[Content]
public static class LoadingTexts
{
    /// <summary>
    /// The hints are numbered from 1 without a gap; go on with hint_5 when adding one.
    /// </summary>
    public static TextPage LoadingEnglish =>
        Assets.Asset<TextPage>(page =>
            page.Texts = new()
            {
                ["loading"] = "Loading",
                ["place_mount_arrears"] = "Mount Arrears",
                ["hint_1"] = "Hens cannot be sold. We asked.",
                ["hint_2"] = "A full backpack is a heavy argument.",
                ["hint_3"] = "Circles on the floor are appointments. Miss them.",
                ["hint_4"] = "Nettle tea tastes better before you faint.",
            }
        );
}
