using Oskel;
using Torvik.Combat;
using Torvik.Content.Items;
using Torvik.Content.Sounds;
using Torvik.Hero;
using Torvik.Multiplayer;
using Torvik.Places;

namespace Torvik.Content.Matches;

/// <summary>Lamp-posts that defend the place where they have stood for years.</summary>
[Content]
public static class LampPosts
{
    /// <summary>Seconds from its trigger until the light leaves the lamp.</summary>
    public const float Fires = .34f;

    /// <summary>
    /// World units over which it sees. That is as far as its light reaches, but not as far as the guards at their
    /// rocks.
    /// </summary>
    private const float Sight = 11.5f;

    private static readonly Color LampGold = Color.Hex(0xFFD070);

    /// <summary>It looks for somebody to disapprove of.</summary>
    private static readonly Clip Peer = new("Peer", 5, Look);

    /// <summary>It takes a breath, and says what it thinks in light.</summary>
    private static readonly Clip Glare = new Clip("Glare", 1.1f)
        .K(0, E.Lin, (J.Chest, 0, 0, 0), (J.Head, 0, 0, 0), (J.Squash, 0, 0, 0))
        .K(.24f, E.Out, (J.Chest, -24, 0, 0), (J.Head, -18, 0, 0), (J.Squash, .09f, 0, 0))
        .K(Fires, E.In, (J.Chest, 17, 0, 0), (J.Head, 12, 0, 0), (J.Squash, -.08f, 0, 0))
        .K(.46f, E.Out, (J.Chest, 4, 0, 0), (J.Head, -6, 0, 0), (J.Squash, .02f, 0, 0))
        .K(.7f, E.Lin, (J.Chest, 8, 0, 0), (J.Head, 4, 0, 0))
        .K(1.1f, E.IO, (J.Chest, 0, 0, 0), (J.Head, 0, 0, 0), (J.Squash, 0, 0, 0))
        .On(Fires, nameof(DefenderAnimatorListener.OnShoot));

    private static readonly AnimatorController Moves = new()
    {
        ["Peer"] = new(Peer) { { NexusDefender.ShootTrigger, "Glare", .08f } },
        ["Glare"] = new(Glare) { { NexusDefender.ShootTrigger, "Glare", .05f, true }, { When.End, "Peer", .3f } },
    };

    /// <summary>The light that it sends: what it thinks, on its way.</summary>
    public static PoolData Glares => Assets.Asset<PoolData>(pool => pool.Reference = LampGlare);

    /// <summary>A lamp-post that helps everybody who is not from the Office.</summary>
    public static GameObject Post()
    {
        var figure = Figure(
            team: 0,
            Layers.Mask(WorldLayers.Enemies),
            out var lamp,
            out var animator,
            out var listener
        );
        var shots = new ProjectileSpawner { ProjectilesPool = Glares, ProjectileSpawnPoint = lamp };
        figure.Add(shots);
        figure.Add(
            new NexusDefender
            {
                Animator = animator,
                CombatListener = listener,
                Shots = shots,
            }
        );
        return figure;
    }

    /// <summary>A lamp-post that takes sides, and tells players what it thinks of them.</summary>
    public static GameObject Post(int team)
    {
        var seen = Layers.Mask(WorldLayers.Enemies, PlayerFacade.BodyLayer);
        var figure = Figure(team, seen, out var lamp, out var animator, out var listener);
        var aim = new Line
        {
            InWorld = true,
            Width = .1f,
            Color = LampGold.WithAlpha(.5f),
        };
        var beam = new Line
        {
            InWorld = true,
            Width = .34f,
            EndWidth = .22f,
            Color = LampGold,
            EndColor = Color.White,
        };
        var flare = new GameObject("Flare", active: false)
        {
            new Halo
            {
                Color = LampGold,
                Brightness = .7f,
                Radius = 1.9f,
            },
        };
        lamp.GameObject.Add(flare);
        figure
            .GetInChildren<TriggerDetector>()!
            .GameObject.Add(new GameObjectIgnoreTeamFilter { IgnoreTeams = [team, TeamManager.Bystanders] });
        figure.Add(new GameObject("Aim", active: false) { aim });
        figure.Add(new GameObject("Beam", active: false) { beam });
        figure.Add(GameSounds.SwordRing.ToObject(out var ring, reach: 60));
        var shots = new ProjectileSpawner { ProjectilesPool = Glares, ProjectileSpawnPoint = lamp };
        figure.Add(shots);
        figure.Add(
            new PVPNexusDefender
            {
                Animator = animator,
                CombatListener = listener,
                Shots = shots,
                AimingLaser = aim,
                Laser = beam,
                LaserFlare = flare,
                LaserSound = ring,
            }
        );
        return figure;
    }

    public static GameObject LampGlare() =>
        new("Lamp glare", layer: WorldLayers.Detectors)
        {
            new SphereCollider { Radius = .7f, IsTrigger = true },
            new Rigidbody { Kinematic = true },
            new HitTrigger { HitMask = Layers.Mask(WorldLayers.Enemies), HitEffectPool = WeaponImpacts.MuzzlePool },
            new SimpleProjectile
            {
                Pool = Glares,
                Speed = 30,
                Curvature = .4f,
                HowManyTargetsCanHit = 1,
            },
            new Halo
            {
                Color = LampGold,
                Brightness = .8f,
                Radius = 1.1f,
            },
            new Trail
            {
                Lifetime = .24f,
                Width = .5f,
                Color = LampGold.WithAlpha(.8f),
            },
        };

    /// <summary>The figure. Its foot stands still; the rest turns to the one at whom it aims.</summary>
    /// <param name="team">The team whose colour its hood has.</param>
    /// <param name="seen">The layers of those at whom it aims.</param>
    private static GameObject Figure(
        int team,
        uint seen,
        out Transform lamp,
        out Animator animator,
        out DefenderAnimatorListener listener
    )
    {
        var hood = new SkinnedRenderer { Model = LampPost.Body.Model };
        animator = new Animator { Rig = LampPost.Body.Rig, Controller = Moves };
        listener = new DefenderAnimatorListener();
        var light = new GameObject("Lamp")
        {
            new OnBone { Joint = J.Head, Place = LampPost.Light },
            new PointLight
            {
                Color = LampGold,
                Intensity = 3,
                Range = 9,
            },
        };
        lamp = light.Transform;
        return new GameObject("Lamp-post")
        {
            new NetworkObject(),
            new CapsuleCollider { Radius = .8f, Height = 6 },
            new ContactShade { Radius = .9f },
            new TeamMember { Team = team },
            new TeamTint { Renderers = [hood] },
            new GameObject("Figure")
            {
                animator,
                hood,
                new LookAtTarget { RotationSpeed = 6 },
                listener,
                light,
            },
            new GameObject("Eyes", layer: WorldLayers.Detectors)
            {
                new SphereCollider { Radius = Sight, IsTrigger = true },
                new Rigidbody { Kinematic = true },
                new TriggerDetector { Mask = seen },
            },
        };
    }

    private static void Look(Pose pose, float phase)
    {
        var way = phase * MathF.Tau;
        pose[J.Chest] = new(MathF.Sin(way * 2) * 3, MathF.Sin(way) * 20, 0);
        pose[J.Head] = new(MathF.Sin(way * 3) * 5, MathF.Sin(way - .6f) * 14, MathF.Sin(way * 2) * 6);
    }
}
