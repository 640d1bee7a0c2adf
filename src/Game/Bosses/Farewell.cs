using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Zones;
using Torvik.Enemies.Zones.Rewards;
using Torvik.Hero;
using Torvik.Multiplayer;

namespace Torvik.Bosses;

/// <summary>
/// Shows how a boss goes. It turns to the camera, which comes close and shows it beside the player who has beaten it.
/// Its prizes wait for that.
/// </summary>
public sealed class Farewell : Component
{
    private const float Distance = 17;
    private const float Pitch = 25;
    private const float SecondsToTurn = .6f;

    /// <summary>
    /// The most degrees by which the camera looks from the side: halls are built to be seen from the south.
    /// </summary>
    private const float FurthestAside = 50;

    /// <summary>The room that a fallen boss takes up, in world units.</summary>
    private const float RoomOfBoss = 4.5f;

    /// <summary>
    /// The distance from which on the player doesn't have to watch: one who runs away has seen enough.
    /// </summary>
    private const float Reach = 16;

    private Enemy _boss = null!;
    private VirtualCamera _camera = null!;
    private DuelFraming _framing = null!;

    /// <summary>The height of the boss, in world units.</summary>
    public required float Height { get; init; }

    /// <summary>Seconds until its last word is said.</summary>
    public required float Duration { get; init; }

    protected override void OnCreate()
    {
        _boss = Need<Enemy>();
        _framing = new DuelFraming
        {
            Opponent = Transform,
            Height = Height,
            Width = Height,
            Distance = Distance,
            Middle = .3f,
            Pitch = Pitch,
        };
        _camera = new VirtualCamera
        {
            Priority = 13,
            Enabled = false,
            Body = _framing,
        };
        GameObject.Add(new GameObject("Farewell") { _camera });
    }

    protected override void OnEnable() => _boss.Dead += Begin;

    protected override void OnDisable()
    {
        _boss.Dead -= Begin;
        End();
    }

    private void Begin(Enemy boss)
    {
        boss.Arena?.Get<CombatZone>()?.SecondsToPrize = Duration;
        boss.Arena?.Get<CombatZoneChestReward>()?.LeaveRoom(Transform.Position, RoomOfBoss);
        if (PlayerFacade.Instance is { Health.IsDead: false } player && IsNear(player.Transform))
            Run(Show(player.Transform));
        // The boss decides a match, so players who are far away or have fainted should see its end, too. They see it
        // beside the building that it attacked, not beside a player.
        else if (NetworkMapGameFlow.Instance is { IsOver: false })
        {
            var goals = NexusManager.Instance?.Nexuses.Select(static nexus => nexus.Transform);
            Run(Show(goals?.FirstOrDefault(IsNear) ?? Transform));
        }
    }

    private bool IsNear(Transform player) => Vectors.FlatDistance(Transform.Position, player.Position) < Reach;

    private IEnumerator<Wait> Show(Transform player)
    {
        // A boss that can't walk is seen from the usual side.
        if (_boss.Agent.Speed > 0)
        {
            _framing.Yaw = FindSide(player.Position - Transform.Position);
            Transform.RotateTo(new(0, FindFront(player.Position - Transform.Position), 0), SecondsToTurn);
            // Whatever stands in front of it thins out as in a fight.
            Skirmish.Current.Join(_boss);
        }
        _camera.Follow = player;
        _camera.Enabled = true;
        for (var time = 0f; time < Duration && IsNear(player); time += Time.Delta)
            yield return Wait.Frame;
        End();
    }

    private void End()
    {
        _camera.Enabled = false;
        Skirmish.Current.Leave(_boss);
    }

    /// <returns>
    /// Degrees about the vertical at which the boss has both the player and the camera in front of it.
    /// </returns>
    private float FindFront(Vector3 way)
    {
        const float Aside = 40;

        var toCamera = _framing.Yaw + 180;
        var toPlayer = float.RadiansToDegrees(MathF.Atan2(way.X, way.Z));
        return toCamera + Math.Clamp(MathF.IEEERemainder(toPlayer - toCamera, 360), -Aside, Aside);
    }

    /// <returns>
    /// Degrees about the vertical from which the two stand side by side, as far as the camera may go round them.
    /// </returns>
    private static float FindSide(Vector3 way)
    {
        var across = float.RadiansToDegrees(MathF.Atan2(-way.Z, way.X));
        if (MathF.Abs(across) > 90)
            across -= MathF.CopySign(180, across);
        return Math.Clamp(across, -FurthestAside, FurthestAside);
    }
}
