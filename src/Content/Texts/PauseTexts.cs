/*
 * Holds the English labels of the pause menu, keyed by what each entry does and not by its
 * wording.
 */
using Torvik.Localization;

namespace Torvik.Content.Texts;

[Content]
public static class PauseTexts
{
    /// <summary>
    /// The keys on and off stand alone, so one pair can serve several switches; the quality levels
    /// share a prefix.
    /// </summary>
    public static TextPage PauseEnglish =>
        Assets.Asset<TextPage>(page =>
            page.Texts = new()
            {
                ["paused"] = "Tea break",
                ["resume"] = "Back to work",
                ["sound"] = "Sound",
                ["quality"] = "Picture",
                ["full_screen"] = "Full screen",
                ["exit_game"] = "Save and leave",
                ["on"] = "On",
                ["off"] = "Off",
                ["quality_low"] = "Plain",
                ["quality_medium"] = "Nice",
                ["quality_high"] = "Fine",
                ["quality_ultra"] = "Finest",
            }
        );
}
