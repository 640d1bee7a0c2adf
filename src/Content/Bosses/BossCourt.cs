using Oskel;
using Torvik.Bosses;
using Torvik.Caves;
using Torvik.Collectables;
using Torvik.Content.Economy;
using Torvik.Content.Enemies;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;
using Torvik.Content.Sounds;
using Torvik.Content.Town;
using Torvik.DevTools;
using Torvik.Enemies;
using Torvik.Enemies.Spawning;
using Torvik.Enemies.Zones;
using Torvik.Music;
using Torvik.Places;
using Torvik.StandingStill;

namespace Torvik.Content.Bosses;

/// <summary>Where a boss waits: its zone, its music and its prize.</summary>
internal static class BossCourt
{
    /// <summary>Leaves room for steps, warnings and voices: three decibels below these.</summary>
    public const float MusicVolume = .4f;

    private static readonly Color EggLight = Color.Hex(0xFFE2A0);

    /// <param name="id">What the boss is called in saves and reports.</param>
    /// <param name="at">Its place, seen from the middle of the court.</param>
    /// <param name="turn">Its turn about the vertical, in degrees.</param>
    /// <param name="side">The side of the square that is the court, in world units.</param>
    /// <param name="isRound">True for a court without corners, where these would reach through a wall.</param>
    /// <param name="company">Enemies who come with the boss.</param>
    public static GameObject Zone(
        string id,
        EnemyTemplate boss,
        Vector3 at,
        float turn,
        float side = 44,
        bool isRound = false,
        params SpawnSet[] company
    ) =>
        new($"camp_{id}")
        {
            Ground(side, isRound),
            GameLoops
                .GetBossMusic(id)
                .ToBackground(out _, MusicVolume, BackgroundMusicPriority.SpecialBackground)
                .With(new ClipAhead { Clip = GameMusic.Bosses[id] }),
            new CombatZoneSave(),
            CampPrizes.Chest(isLarge: true),
            new CombatZone { RestoreDuration = new("boss_restore_duration", 5) },
            new CombatZoneAnalytics { AnalyticsId = id, HasBoss = true },
            NestEgg(id, at + new Vector3(6.2f, 0, 2)),
            TeaAtTheDoor(),
            new GameObject("Place", at: at, turn: new(0, turn, 0))
            {
                BossSmoke.Puff.ToObject(out var puff, reach: 80),
                new EnemySpawner
                {
                    SpawnSettings = [new(boss, 1), .. company],
                    SpawnEffectPool = BossSmoke.Pool,
                    SpawnEffectSound = puff,
                    HasEntrance = true,
                },
            },
        };

    /// <summary>One of two fights for the same boss, which share their save and their prizes.</summary>
    /// <param name="other">The fight for players whom the publisher lets try it.</param>
    public static GameObject Either(GameObject usual, GameObject other)
    {
        usual.Active = other.Active = false;
        return new($"{usual.Name}_choice")
        {
            new BossABTestCombatZoneToggler { OldBossCZ = usual, NewBossCZ = other },
            usual,
            other,
        };
    }

    private static Collider Ground(float side, bool isRound) =>
        isRound
            ? new SphereCollider { Radius = side / 2, IsTrigger = true }
            : new BoxCollider
            {
                Size = new(side, 8, side),
                Centre = new(0, 3, 0),
                IsTrigger = true,
            };

    private static GameObject TeaAtTheDoor()
    {
        var trigger = new SphereCollider { Radius = 1.6f, IsTrigger = true };
        return new("Consolation", at: new(-4, 0, -15))
        {
            new GameObject("Place")
            {
                new GameObject("Tea", at: new(0, 1.2f, 0), active: false, layer: WorldLayers.Collectables)
                {
                    trigger,
                    new CurrencyCollectable { Trigger = trigger, CurrencyNode = Currencies.Tea }.As(out var tea),
                    new GameObject("Cup", size: new(1.3f))
                    {
                        new MeshRenderer { Model = Prizes.Tea },
                        new Hovering(),
                    },
                    new Halo { Color = EggLight, Radius = 1.6f },
                    GameSounds.Reward.ToObject(out var taken),
                    new CollectableSound { Sound = taken },
                },
            },
            new ConsolationTea { Tea = tea },
            // For testers, who come by cheat.
            new GameObject("Way in", at: new(2, 0, 0)) { new BossTeleportPoint() },
        };
    }

    /// <summary>
    /// The egg on which the boss has been sitting. The player can take it once, and only when the boss is beaten.
    /// </summary>
    private static GameObject NestEgg(string id, Vector3 at) =>
        new($"{id}_nest_egg", at: at) { CampEggs.Egg(), new CollectableSaveContainer() };

    /// <summary>
    /// For floors with a Vault: the egg that the boss was hatching is a way in. It belongs into his zone.
    /// </summary>
    public static GameObject HatchedEgg(Vector3 at)
    {
        const float Radius = 1.9f;

        var place = new UiTrigger { RestartOnSelected = true };
        // Clear of the ring by more than the player's girth, or it would take the next nest egg.
        var back = new GameObject("Way back", at: new(0, 0, -Radius - 3.6f));
        var whole = new GameObject("Whole")
        {
            back,
            new ContactShade { Radius = Radius },
            new GameObject("Foot")
            {
                new CapsuleCollider { Radius = 1.1f, Height = 4 },
            },
            new GameObject("Shell", at: new(0, 1.9f, 0), size: new(3.4f))
            {
                new MeshRenderer { Model = Prizes.NestEgg },
                new Halo { Color = EggLight, Radius = 1.1f },
            }.As(out var shell),
            new GameObject("Light", at: new(0, 2.2f, 0), active: false)
            {
                new Halo
                {
                    Color = Color.White,
                    Brightness = .9f,
                    Radius = 4,
                },
                new SpreadingRings { Color = EggLight, Reach = 6 },
            }.As(out var light),
            StandingPlaces.Make(new(0, 0, -Radius - .6f), radius: 1.6f, place),
            Townsfolk.Bubble(shell.Transform, out var bubble, height: 2.6f),
            GameSounds.Portal.ToObject(out var hum),
            GameSounds.Key.ToObject(out var key),
        };
        return new("Hatched egg", at: at)
        {
            whole,
            new EggPortal
            {
                Place = place,
                Whole = whole,
                Egg = shell.Transform,
                Light = light,
                WayBack = back.Transform,
                OnRefused = { () => bubble.Show("vault_wants_egg") },
                OnSpin = { key.PlaySound },
                OnOpened = { hum.PlaySound, static () => CameraRig.Main?.Shake(2, .4f) },
            },
        };
    }
}
