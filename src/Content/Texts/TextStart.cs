using Orlith.Localization;
using Torvik.Localization;

namespace Torvik.Content.Texts;

/// <summary>Gives the game its texts before anything is shown.</summary>
[Order(-100)]
public sealed class TextStart : StartHook
{
    public override void BeforeFirstScene()
    {
        GameTexts.Current.Packaged = new TextTable(static () => Registry.ReadPackedTexts("Texts/"));
        LocalizationController.System = new CoreLocalizationWrapper();
    }
}
