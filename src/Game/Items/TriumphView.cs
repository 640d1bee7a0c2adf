using Torvik.Ui;

namespace Torvik.Items;

/// <summary>Celebrates a new level of something, over everything else, until the player has seen it.</summary>
public sealed class TriumphView : MonoSingleton<TriumphView>
{
    private GameObject? _shown;

    /// <summary>
    /// Draws the celebration in the colour of a rarity, and calls back when the player has seen enough.
    /// </summary>
    public required Func<Triumph, Rarity, Action, GameObject> Make { get; init; }

    public void Show(Triumph triumph, Rarity rarity)
    {
        End();
        GameObject.Add(_shown = Make(triumph, rarity, End));
    }

    /// <summary>Ends it, because the player has seen enough, or has no time for it.</summary>
    public void End()
    {
        _shown.OrNull()?.Destroy();
        _shown = null;
    }
}
