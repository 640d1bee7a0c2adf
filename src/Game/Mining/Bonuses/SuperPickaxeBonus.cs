using Torvik.Collectables;
using Torvik.Hero;

namespace Torvik.Mining;

/// <summary>A golden pickaxe that somebody has left: for a while the digger's own reaches a ring of rocks further.</summary>
public sealed class SuperPickaxeBonus : GenericCollectable
{
    public float Duration { get; init; } = 25;

    protected override void OnCollect()
    {
        if (PlayerFacade.Instance?.PowerUp is not { } powerUp)
            return;

        // Whoever has bought more than this keeps it.
        var seconds = MathF.Max(Duration, powerUp.TimeLeft);
        powerUp.Activate(seconds);
        powerUp.ModifyLeftTime(seconds);
    }
}
