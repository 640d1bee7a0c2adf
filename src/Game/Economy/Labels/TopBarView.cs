using System.Diagnostics.CodeAnalysis;
using Oskel;

namespace Torvik.Economy;

/// <summary>The bar with the player's currencies, to which their icons fly.</summary>
public sealed class TopBarView : MonoSingleton<TopBarView>
{
    private static readonly PerGame<List<ICurrencyLabel>> OnScreen = new(static () => []);

    private readonly List<ICurrencyLabel> _labels = [];

    /// <summary>Draws the flying icons over everything else on the screen.</summary>
    public required IconFlight Flight { get; set; }

    /// <summary>The sound of each icon that arrives.</summary>
    public OskelSoundSourceCompatibilityWrapper? ArrivalSound { get; set; }

    /// <summary>Finds the label that shows a currency now: one of the bar, or else one of the open screen.</summary>
    public static bool TryGetCurrencyLabel(CurrencyNode node, [NotNullWhen(true)] out ICurrencyLabel? label)
    {
        label = null;
        if (Instance is not { } bar)
            return false;

        bar._labels.Clear();
        bar.GameObject.GetAllInChildren(bar._labels, inactive: true);
        label = bar._labels.Find(Shows) ?? OnScreen.Value.Find(Shows);
        return label is not null;

        bool Shows(ICurrencyLabel one) => one.CurrencyNode.Id == node.Id && one.GameObject.IsActive;
    }

    /// <summary>Adds a label for as long as it is seen. Labels call this themselves.</summary>
    internal static void Enter(ICurrencyLabel label) => OnScreen.Value.Add(label);

    internal static void Leave(ICurrencyLabel label) => OnScreen.Value.Remove(label);
}
