using Torvik.Hero;
using Torvik.Hero.Presence;

namespace Torvik.Guidance;

/// <summary>
/// The player's own clothes, which he finds again. If he leaves the village without one of them, he gets it all the
/// same.
/// </summary>
public sealed class FirstOutfit : Component
{
    /// <summary>The clothes, which are hidden until he can take them.</summary>
    public required IReadOnlyList<TutorialCollectableItem> Pieces { get; init; }

    private static PlayerModelSwitcher? Wearer => PlayerFacade.Instance?.Get<PlayerModelSwitcher>();

    public void HandOut()
    {
        if (Wearer is not { IsDressed: false })
            return;
        foreach (var piece in Pieces)
            piece.GameObject.Active = true;
        Later(TutorialCollectableItem.FlightSeconds, () => Enabled = true);
    }

    protected override void OnCreate() => Enabled = false;

    protected override void OnFrame()
    {
        if (Wearer is { IsDressed: false } && PlayerFacade.Instance!.IsInTown)
            return;
        Wearer?.Dress();
        foreach (var piece in Pieces)
            if (!piece.IsCollected)
                piece.GameObject.Active = false;
        Enabled = false;
    }
}
