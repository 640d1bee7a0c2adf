using Oskel;
using Torvik.Bosses;
using Torvik.Cameras;
using Torvik.Combat;
using Torvik.Content.Enemies;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;
using Torvik.Enemies.States;
using Torvik.Enemies.Targets;
using Torvik.Places;

namespace Torvik.Content.Bosses;

/// <summary>
/// What all bosses share: something to hit, eyes for a whole hall, a bar with a name, a tree of tasks to fight by, and
/// ways to arrive and to be beaten.
/// </summary>
public sealed class BossBody
{
    /// <summary>The key of the boss's name.</summary>
    public required string Title { get; init; }

    /// <summary>The boss's height in world units.</summary>
    public required float Height { get; init; }

    /// <summary>The top of what is seen of the boss, if that isn't its head.</summary>
    public float? ViewHeight { get; init; }

    /// <summary>Its radius.</summary>
    public float Girth { get; init; } = 1.1f;

    /// <summary>World units a second.</summary>
    public float Speed { get; init; } = 5.5f;

    /// <inheritdoc cref="Boss.ViewDistance"/>
    public float ViewDistance { get; init; } = Framing.CloseDistance;

    /// <summary>
    /// The height in the picture of the place between boss and player, from 0 to 1: less for tall bosses.
    /// </summary>
    public float ViewMiddle { get; init; } = .38f;

    /// <summary>Seconds for which the boss is still seen once it is beaten.</summary>
    public float LieSeconds { get; init; } = 3;

    /// <summary>
    /// Seconds for which the picture shows only the beaten boss. 0 for a boss with a scene of its own.
    /// </summary>
    public float Farewell { get; init; } = 3;

    /// <summary>Seconds from its last blow until it comes down with a thud; 0 for a boss that does not fall.</summary>
    public float Lands { get; init; }

    /// <summary>How loud that thud is: 1 for the heaviest boss.</summary>
    public float Weight { get; init; } = 1;

    private static HealthDeadEffectSetting Fall =>
        Assets.Asset<HealthDeadEffectSetting>(static fall =>
        {
            fall.StopMotionDuration = .3f;
            fall.SlowMotionDuration = 1.6f;
            fall.ShakeIntensity = 3;
            fall.ShakeDuration = 1;
            fall.ZoomValue = 7;
        });

    public void AddTo(GameObject boss)
    {
        // Otherwise the last word would lie over the boss's face.
        const float RoomOfLastWord = 2;
        // From one end of the largest hall to the other. Players outside are left alone.
        const float Sight = 50;
        boss.Layer = WorldLayers.Enemies;
        boss.Add(
            new CapsuleCollider
            {
                Radius = Girth,
                Height = Height,
                Centre = new(0, Height / 2, 0),
            }
        );
        boss.Add(new Rigidbody { Kinematic = true });
        boss.Add(new ContactShade { Radius = Girth * 1.5f });
        boss.Add(new NavAgent { Speed = Speed, Radius = 1 });
        boss.Add(new EnemyNavMeshLinksHandling());
        boss.Add(new LegacyHealth { ShowBar = false, BarOffset = new(0, Height + .6f, 0) });
        boss.Add(new HealthDeadEffects { Setting = Fall });
        boss.Add(new HealthGlobalPresenter { HealthBarPool = HealthBars.BossBars, BossName = Title });
        boss.Add(StaffBody.Eyes(Sight));
        boss.Add(new Enemy { Kinds = StaffKinds.OfBosses });
        boss.Add(new EnemyActionInvoker());
        boss.Add(new EnemyAggroManager());
        boss.Add(new EnemyStatisticsHandler());
        boss.Add(new EnemySpawnState());
        boss.Add(new EnemyIdleState());
        boss.Add(new EnemyTreeAttackState());
        boss.Add(new Patience { Room = Girth + 4.2f });
        boss.Add(new EnemyDeadState { LieSeconds = LieSeconds, SinkDepth = Height + 1 });
        boss.Add(GameSounds.RamThud.ToObject(out var thud, Weight, pitchDeviation: .08f));
        var feel = new EnemyHurtFeel
        {
            IsUnmoved = true,
            Thud = thud,
            FallShake = 2 * Weight,
        };
        boss.Add(feel);
        if (Lands > 0)
            boss.Add(new HealthListener { OnDead = { () => feel.Later(Lands, feel.Land) } });
        boss.Add(
            new Boss
            {
                Height = ViewHeight ?? Height,
                ViewDistance = ViewDistance,
                ViewMiddle = ViewMiddle,
            }
        );
        if (Farewell > 0)
            boss.Add(new Farewell { Height = ViewHeight ?? Height + RoomOfLastWord, Duration = Farewell });
    }
}
