using Torvik.Economy;
using Torvik.Localization;

namespace Torvik.Boot;

/// <summary>How far the player has come on one of the two sides.</summary>
public sealed class MergeSide : Component
{
    public required Label Level { get; init; }
    public required Label Gold { get; init; }
    public required Button Button { get; init; }
    public required CurrencyNode Coins { get; init; }

    /// <param name="level">The saved level; players read one more.</param>
    /// <param name="gold">The coins in the purse.</param>
    public void Show(int level, int gold)
    {
        Level.Text = Write("merge_level", "Level {0}", level + 1);
        Gold.Text = Write("merge_gold", "{0} coins", Coins.ToDisplay(gold));
    }

    private static string Write(string key, string english, int number) =>
        string.Format(null, LocalizationController.GetString(key, english), number.Written());
}
