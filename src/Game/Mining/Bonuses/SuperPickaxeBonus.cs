using Torvik.Collectables;
using Torvik.Hero;

namespace Torvik.Mining;

/// <summary>
/// A golden pickaxe that lies about: for a while the player's own pickaxe reaches a ring of rocks further.
/// </summary>
public sealed class SuperPickaxeBonus : GenericCollectable
{
    public float Duration { get; init; } = 25;

    protected override void OnCollect()
    {
        if (PlayerFacade.Instance?.PowerUp is not { } powerUp)
            return;

        // A player who has bought a longer time than this keeps that.
        var seconds = MathF.Max(Duration, powerUp.TimeLeft);
        powerUp.Activate(seconds);
        powerUp.ModifyLeftTime(seconds);
    }
}
