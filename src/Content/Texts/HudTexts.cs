using Torvik.Localization;

namespace Torvik.Content.Texts;

[Content]
public static class HudTexts
{
    public static TextPage HudEnglish =>
        Assets.Asset<TextPage>(page =>
            page.Texts = new()
            {
                ["backpack_full"] = "Full!",
                ["fainted"] = "A short lie-down",
                ["fainted_text"] = "Nurse Nettle is on her way.",
            }
        );
}
