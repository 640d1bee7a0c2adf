using Torvik.Hero;
using Torvik.Hero.Presence;

namespace Torvik.Guidance;

/// <summary>The digger's own clothes, found again. Whoever leaves the village without one of them has put it on.</summary>
public sealed class FirstOutfit : Component
{
    /// <summary>Hidden until they are handed out.</summary>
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
