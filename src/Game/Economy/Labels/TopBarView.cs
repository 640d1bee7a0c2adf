using System.Diagnostics.CodeAnalysis;
using Oskel;

namespace Torvik.Economy;

/// <summary>The bar with the player's currencies: where icons of them fly to.</summary>
public sealed class TopBarView : MonoSingleton<TopBarView>
{
    private readonly List<ICurrencyLabel> _labels = [];

    /// <summary>Draws what flies, over everything else of the screen.</summary>
    public required IconFlight Flight { get; set; }

    /// <summary>Heard for each icon that arrives.</summary>
    public OskelSoundSourceCompatibilityWrapper? ArrivalSound { get; set; }

    /// <summary>The label that shows a currency now.</summary>
    public static bool TryGetCurrencyLabel(CurrencyNode node, [NotNullWhen(true)] out ICurrencyLabel? label)
    {
        label = null;
        if (Instance is not { } bar)
            return false;

        bar._labels.Clear();
        bar.GameObject.GetAllInChildren(bar._labels, inactive: true);
        foreach (var candidate in bar._labels)
            if (candidate.CurrencyNode.Id == node.Id && candidate.GameObject.IsActive)
            {
                label = candidate;
                return true;
            }
        return false;
    }
}
