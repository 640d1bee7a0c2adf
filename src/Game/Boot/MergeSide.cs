using System.Globalization;
using Torvik.Localization;

namespace Torvik.Boot;

/// <summary>How far the player has come on one of the two sides.</summary>
public sealed class MergeSide : Component
{
    public required Label Level { get; init; }

    /// <summary>Beside the level when it is that of the pickaxe.</summary>
    public required GameObject Pickaxe { get; init; }
    public required Label Gold { get; init; }
    public required Button Button { get; init; }

    public void Show(int level, int gold, bool isLevelOfPickaxe)
    {
        Pickaxe.Active = isLevelOfPickaxe;
        Level.Text = Write("merge_level", "Level {0}", level);
        Gold.Text = Write("merge_gold", "{0} gold", gold);
    }

    private static string Write(string key, string english, int number) =>
        string.Format(
            null,
            LocalizationController.GetString(key, english),
            number.ToString("N0", CultureInfo.InvariantCulture)
        );
}
