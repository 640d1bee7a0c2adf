using Torvik.Localization;

namespace Torvik.Boot;

/// <summary>How far the player has come on one of the two sides.</summary>
public sealed class MergeSide : Component
{
    public required Label Level { get; init; }
    public required Label Gold { get; init; }
    public required Button Button { get; init; }

    public void Show(int level, int gold)
    {
        Level.Text = string.Format(null, LocalizationController.GetString("merge_level", "Level {0}"), level);
        Gold.Text = string.Format(null, LocalizationController.GetString("merge_gold", "{0} gold"), gold);
    }
}
