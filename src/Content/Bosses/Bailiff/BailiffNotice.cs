/*
 * Builds the short scene in which a Mr. Knell who cannot be fought calls enemies in. Notice makes
 * his body with a CallingHand, gives the hand's summoner to the spawner as its way of spawning,
 * and leaves body, speech bubble and smoke to a PassingVisit. The summoner draws its flying lights
 * from the pool Souls, which is filled from Soul, and they fly by SoulFlight.
 */
using Oskel;
using Torvik.Bosses;
using Torvik.Content.Sounds;
using Torvik.Content.Town;
using Torvik.Enemies.Spawning;
using Torvik.Mining;

namespace Torvik.Content.Bosses;

/// <summary>One floor below his court, the Bailiff has seen the player, and sends some of his people.</summary>
[Content]
public static class BailiffNotice
{
    private static readonly Color SoulLight = Color.Hex(0x8CFFB4);
    private const float BubbleHeight = 6.4f;

    /// <summary>
    /// Summon passes into Hover when its clip ends, with a blend of .2. No transition here leads
    /// back.
    /// </summary>
    private static readonly AnimatorController Sending = new()
    {
        ["Summon"] = new(KnellClips.Summon) { { When.End, "Hover", .2f } },
        ["Hover"] = new(KnellClips.Hover),
    };

    public static PoolData Souls => Assets.Asset<PoolData>(static pool => pool.Reference = Soul);

    public static FlySettings SoulFlight =>
        Assets.Asset<FlySettings>(flight =>
        {
            flight.Duration = .45f;
            // Both limits have a positive height, 3 and 7, so a path is bent upwards, while
            // sideways it may swing up to 5 either way.
            flight.ControlPointMinOffset = new(-5, 3, -5);
            flight.ControlPointMaxOffset = new(5, 7, 5);
            flight.ScaleCurve = Curve.Linear((0, .2f), (.3f, 1));
        });

    /// <summary>A soul that is about to get work.</summary>
    public static GameObject Soul() =>
        new("Soul")
        {
            new FlyAnimation { Settings = SoulFlight },
            new Halo
            {
                Color = SoulLight,
                Brightness = .9f,
                Radius = 1.1f,
            },
            new Trail
            {
                Color = SoulLight,
                Width = .5f,
                Lifetime = .3f,
            },
        };

    /// <summary>The hand from which they set off. The player hears them come and go.</summary>
    internal static GameObject CallingHand(out Summoner summoner)
    {
        const float Reach = 34;

        // The two sounds come before the Summoner because its callbacks use the variables that
        // they fill.
        return new GameObject("Calling hand", at: new(1, 3.4f, 1))
        {
            GameSounds.Spit.ToObject(out var flight, volume: .6f, pitchDeviation: .08f, reach: Reach),
            GameSounds.Portal.ToObject(out var arrival, volume: .45f, pitchDeviation: .08f, reach: Reach),
            new Summoner
            {
                Lights = Souls,
                OnCall = { () => flight.PlaySound() },
                OnArrived = { () => arrival.PlaySound() },
            }.As(out summoner),
        };
    }

    /// <summary>Mr. Knell as he sends his people. Belongs into the combat zone of the spawner.</summary>
    internal static GameObject Notice(EnemySpawner spawner)
    {
        // The body starts inactive, and the PassingVisit below receives it.
        var body = new GameObject("Mr. Knell", active: false)
        {
            new Animator { Rig = Knell.Body.Rig, Controller = Sending },
            new SkinnedRenderer { Model = Knell.Body.Model },
            new SkinnedRenderer { Model = Knell.Scythe },
            CallingHand(out var summoner),
        };
        spawner.SpawnMethod = new SpawnerAnimatedSpawnMethod(summoner);
        // The smoke is a sibling of the body, not its child, so that it doesn't depend on the body
        // being active.
        var visit = new GameObject("Notice")
        {
            body,
            new GameObject("Smoke", at: new(0, 1.5f, 0)) { BailiffSmoke.Burst(playsAtOnce: false).As(out var smoke) },
        };
        // The bubble needs the transform of the finished object, so it can't be part of the
        // initialiser above.
        visit.Add(Townsfolk.Bubble(visit.Transform, out var bubble, BubbleHeight));
        visit.Add(
            new PassingVisit
            {
                Body = body,
                Bubble = bubble,
                Words = "talk_bailiff_notice",
                Smoke = smoke,
            }
        );
        return visit;
    }
}
