using Torvik.Analytics;
using Torvik.Bosses;
using Torvik.Combat;
using Torvik.Content.Models;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Highlighting;
using Torvik.Enemies.States;
using Torvik.Enemies.Targets;
using Torvik.HardMode;
using Torvik.Hero;
using Torvik.Places;

namespace Torvik.Content.Enemies;

/// <summary>
/// What all of the staff have in common: a body to hit, eyes, feet, and the manners to arrive, to wait and to faint. A
/// kind adds what it fights with.
/// </summary>
public sealed class StaffBody
{
    public required Character Character { get; init; }

    /// <summary>The model that is drawn, if there is more of it than the body.</summary>
    public Model? Look { get; init; }
    public required AnimatorController Moves { get; init; }
    public required StaffVoice Voice { get; init; }

    /// <summary>The key of its own name, which is then shown with its bar at the top of the screen.</summary>
    public string? Title { get; init; }

    /// <summary>The kinds for which chores count it. Enemies with a title always count as elites.</summary>
    public QuestEnemyType[] Kinds { get; init; } = [];

    /// <summary>The enemy's height in world units.</summary>
    public required float Height { get; init; }

    /// <summary>The radius of its body.</summary>
    public float Girth { get; init; } = .6f;
    public float Speed { get; init; } = 6;

    /// <inheritdoc cref="Enemy.AttackRange"/>
    public float AttackRange { get; init; } = 2.1f;

    /// <inheritdoc cref="Enemy.Stride"/>
    public float Stride { get; init; } = 3.8f;

    /// <inheritdoc cref="EnemyPushManager.Weight"/>
    public float Weight { get; init; } = 1;

    /// <summary>The joints whose pieces fly about when it is felled.</summary>
    public J[] Brittle { get; init; } = [];

    /// <summary>How far it sees, in world units.</summary>
    public float Sight { get; init; } = 16;

    public void AddTo(GameObject enemy)
    {
        enemy.Layer = WorldLayers.Enemies;
        enemy.Add(
            new CapsuleCollider
            {
                Radius = Girth,
                Height = Height,
                Centre = new(0, Height / 2, 0),
            }
        );
        enemy.Add(new NavAgent { Speed = Speed, Radius = Girth });
        enemy.Add(new EnemyNavMeshLinksHandling());
        enemy.Add(new Animator { Rig = Character.Rig, Controller = Moves });
        enemy.Add(new CombatAnimationListener());
        enemy.Add(new SkinnedRenderer { Model = Look ?? Character.Model });
        enemy.Add(new GameObject("Better hat") { new SkinnedRenderer { Model = Character.Hat } }.As(out var hat));
        enemy.Add(new HardModeMark { Shown = hat });
        enemy.Add(new EnemyColorRandomizer());
        enemy.Add(new ContactShade { Radius = Girth * 1.3f });
        enemy.Add(new ThinBeforeDigger { Height = Height });
        enemy.Add(new EmissionHighlighter());
        enemy.Add(
            new LegacyHealth
            {
                HealthBarPool = HealthBars.EnemyBars,
                BarOffset = new(0, Height + .6f, 0),
                ShowOnStart = false,
                ShowBar = Title is null,
            }
        );
        if (Title is null)
            enemy.Add(new LegacyHealthPresenter());
        else
            enemy.Add(new HealthGlobalPresenter { HealthBarPool = HealthBars.BossBars, BossName = Title });
        enemy.Add(new EnemyPushManager { Weight = Weight });
        // A body without knees can't go head over heels.
        if (Title is null && Character.Rig.Pivots[(int)J.ShinR] != default)
            enemy.Add(new CharacterRagdoll { Weight = Weight });
        enemy.Add(
            new Enemy
            {
                Stride = Stride,
                AttackRange = AttackRange,
                Kinds = Title is null ? Kinds : StaffKinds.OfElites,
                LevelBadges = Title is null ? HealthBars.LevelBadges : null,
            }
        );
        enemy.Add(new EnemyActionInvoker());
        if (Title is not null)
        {
            enemy.Add(new EnemyAggroManager());
            enemy.Add(new Loyalty());
        }
        enemy.Add(new EnemyStatisticsHandler());
        enemy.Add(new EnemySpawnState { SpawnClip = StaffMoves.Arrive, CallEffect = StaffArrival.Pool });
        enemy.Add(new EnemyIdleState());
        enemy.Add(new EnemyDeadState());
        enemy.Add(new RollIdleAnimations { Count = StaffMoves.WaysToWait });
        if (Brittle.Length > 0)
            enemy.Add(FallApart);
        enemy.Add(new DropTrophy());
        enemy.Add(new AnalyticsEnemyKilled { AnalyticsId = enemy.Name });
        enemy.Add(Eyes(Sight));
        Voice.AddTo(enemy);
    }

    private void FallApart(GameObject enemy)
    {
        var parts = new Dictionary<J, BrokenPart>();
        foreach (var joint in Brittle)
        {
            var mesh = new MeshRenderer { Model = Character.Piece(joint) };
            parts[joint] = new BrokenPart { MeshRenderer = mesh };
            enemy.Add(new GameObject($"Piece {joint}", active: false) { mesh, parts[joint] });
        }
        enemy.Add(new CrystalEnemyDeadState { DropBones = parts });
    }

    /// <summary>Eyes that see players.</summary>
    /// <param name="radius">How far they see, in world units.</param>
    public static GameObject Eyes(float radius) =>
        new("Eyes", at: new(0, 1, 0), layer: WorldLayers.Detectors)
        {
            new SphereCollider { Radius = radius, IsTrigger = true },
            new TriggerDetector { Mask = Layers.Mask(PlayerFacade.BodyLayer), ClearOnDisabled = true },
        };

    /// <summary>The fist, which hurts at the moment of a blow.</summary>
    public static GameObject Fist(Vector3 at, float radius) =>
        new("Fist", at: at, layer: WorldLayers.Detectors)
        {
            new SphereCollider { Radius = radius, IsTrigger = true },
            new HitTrigger { HitMask = Layers.Mask(PlayerFacade.BodyLayer) },
        };
}
