using Torvik.Enemies.Arenas;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Bosses;

/// <summary>
/// Once Lord Tithe has been near a player for long enough, he leaves by a door that is not close to that player.
/// </summary>
public sealed class MothFlight : SpecialAttack
{
    public required MothForm Form { get; init; }

    protected override IEnumerator<Wait> Perform()
    {
        var arena = Self.Arena;
        if (
            arena?.GetInChildren<EnemyTeleportLocations>()?.ReturnRandomNotCloseLocation(Target.Position)
            is not { } spot
        )
            yield break;

        OnWarning.Raise();
        var doors = arena.GetInChildren<BallroomDoors>();
        doors?.Bang(spot.Position);
        Self.ToggleDetection(false);
        Self.Agent.Enabled = false;
        try
        {
            yield return Wait.For(Form.Fly(Transform, spot.Position));
        }
        finally
        {
            Self.Agent.Enabled = !Self.Health.IsDead;
            Self.ToggleDetection(!Self.Health.IsDead);
        }
        Transform.Rotation = Angles.Look((Target.Position - Transform.Position).Flat());
        OnStrike.Raise();
        yield return Wait.Seconds(TitheClips.Gather.Length);
    }
}
