using Torvik.Ui;

namespace Torvik.Items;

/// <summary>Celebrates whatever has reached another level, over everything else, until the player has seen it.</summary>
public sealed class TriumphView : MonoSingleton<TriumphView>
{
    private GameObject? _shown;

    /// <summary>Draws it in the colour of a rarity, and calls when the player has seen enough.</summary>
    public required Func<Triumph, Rarity, Action, GameObject> Make { get; init; }

    public void Show(Triumph triumph, Rarity rarity)
    {
        End();
        GameObject.Add(_shown = Make(triumph, rarity, End));
    }

    /// <summary>The player has seen enough, or has no time for it.</summary>
    public void End()
    {
        _shown.OrNull()?.Destroy();
        _shown = null;
    }
}
