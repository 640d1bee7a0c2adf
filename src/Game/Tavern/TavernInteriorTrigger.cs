using Torvik.Hero;
using Torvik.Hero.Spawning;
using LoadPoint = Torvik.Hero.Spawning.SinglePlayerLoader.LoadPoint;

namespace Torvik.Tavern;

/// <summary>The air of the tavern: whoever leaves it, by the door or by a leap, shuts the place.</summary>
public sealed class TavernInteriorTrigger : PlayerDetector
{
    public required GameObject Interior { get; init; }

    protected override void OnPlayerDetected()
    {
        base.OnPlayerDetected();
        SinglePlayerLoader.OverrideLoadPoint(LoadPoint.TavernInterior);
    }

    protected override void OnPlayerLostDetection()
    {
        base.OnPlayerLostDetection();
        SinglePlayerLoader.OverrideLoadPoint(LoadPoint.Default);
        // Not while the physics still tells who has left.
        Later(0, Shut);
    }

    private void Shut() => Interior.Active = IsPlayerDetected;
}
