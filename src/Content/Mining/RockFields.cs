using Oskel;
using Torvik.Content.Sounds;
using Torvik.Minimap;
using Torvik.Mining;

namespace Torvik.Content.Mining;

/// <summary>The things that a cave needs to have rocks.</summary>
[Content]
public static class RockFields
{
    /// <summary>
    /// A square or rectangle of rocks with one ore. It stands at its first rock; the others lie to its right (width)
    /// and in front of it (height), 2 units apart. Rocks grow only on ground with the tag "CaveGround".
    /// </summary>
    /// <param name="prize">One of <see cref="ChunkPrizes"/>; it stands between the rocks in the middle.</param>
    /// <param name="id">Unique in its cave and never changed: what the player has cleared is saved under it.</param>
    public static GameObject Chunk(
        string id,
        RockSettings ore,
        int width,
        int height,
        Vector3 at = default,
        float turn = 0,
        Template? prize = null
    )
    {
        var rocks = new SimpleRocksChunk
        {
            RockSettings = ore,
            ChunkWidth = width,
            ChunkHeight = height,
        };
        var chunk = new GameObject(id, at, new(0, turn, 0)) { rocks };
        Complete(chunk, ore, new(width - 1, 0, height - 1), new(2 * width + 4, 2 * height + 4));
        if (prize != null)
            AddPrize(chunk, prize, new(width / 2 * 2 - 1, 0, height / 2 * 2 - 1));
        return chunk;
    }

    /// <summary>Several squares or rectangles that are one chunk, such as round a corner.</summary>
    /// <param name="areas">
    /// The first rock of each area, seen from the chunk, and how many rocks there are to the right and in front of it.
    /// </param>
    /// <param name="centre">The place of its prize and of its mark on the map, seen from the chunk.</param>
    /// <inheritdoc cref="Chunk(string, RockSettings, int, int, Vector3, float, Template)"/>
    public static GameObject Chunk(
        string id,
        RockSettings ore,
        (Vector3 First, int Width, int Height)[] areas,
        Vector3 centre,
        Vector3 at = default,
        Template? prize = null
    )
    {
        var middle = new GameObject("Centre", at: centre);
        var chunk = new GameObject(id, at)
        {
            middle,
            new ComplexRocksChunk { RockSettings = ore, ChunkCenter = middle.Transform },
        };
        var reach = Vector2.Zero;
        foreach (var (first, width, height) in areas)
        {
            chunk.Add(
                new GameObject("Area", at: first)
                {
                    new ComplexRocksChunkArea { Width = width, Height = height },
                }
            );
            var last = first + new Vector3(2 * width, 0, 2 * height);
            var farthest = Vector3.Max(Vector3.Abs(first - centre), Vector3.Abs(last - centre));
            reach = Vector2.Max(reach, farthest.AsXZ());
        }
        Complete(chunk, ore, centre, 2 * reach);
        if (prize != null)
            AddPrize(chunk, prize, centre);
        return chunk;
    }

    private static void Complete(GameObject chunk, RockSettings ore, Vector3 centre, Vector2 size)
    {
        chunk.Add(new ChunkAnalytics { AnalyticsId = chunk.Name });
        chunk.Add(new ChunkCompletedNotification());
        chunk.Add(Glint().As(out var glint));
        chunk.Add(new LastRocksGlint { Glint = glint });
        chunk.Add(MapMark(chunk.Name, ore, centre, size));
    }

    private static void AddPrize(GameObject chunk, Template prize, Vector3 at)
    {
        chunk.Add(new GameObject("Prize Place", at: at).As(out var place));
        chunk.Add(new ChunkPrize { Prefab = prize, CustomSpawnPoint = place.Transform });
    }

    private static GameObject Glint()
    {
        var light = Color.Hex(0xFFC04A);
        return new("Glint")
        {
            new Halo
            {
                Color = light,
                Brightness = .9f,
                Radius = 1.6f,
                Flicker = .3f,
            },
            new ParticleSystem
            {
                Loops = true,
                Rate = 9,
                Lifetime = (.7f, 1.5f),
                Speed = (.3f, 1),
                Gravity = -3.4f,
                Size = (.07f, .16f),
                Color = light,
                OtherColor = Color.White,
                Look = new Puff { Added = 1, Hardness = .6f },
                Shape = new Ball(.7f),
            },
        };
    }

    private static GameObject MapMark(string id, RockSettings ore, Vector3 centre, Vector2 size) =>
        new(id, at: centre)
        {
            new BoxCollider { Size = new(size.X, 5, size.Y), IsTrigger = true },
            new MinimapDiscoverIconMarker
            {
                Discovered = new(Icons.Get(ore.Icon)),
                Completed = new(Icons.Get("check")),
            }.As(out var marker),
            new RocksChunkMinimapIcon
            {
                Marker = marker,
                PrizeWaits = new(Icons.Gift) { IsPulse = true },
            },
        };

    /// <summary>Looks and sounds of blows at rocks. One object serves a whole scene.</summary>
    [Unseen]
    public static GameObject Effects() =>
        new("Rock Effects")
        {
            new GameObject("Dropped Rocks") { new SpaceForDroppedRocks() },
            RockEffects.Particles(),
            Sounds(),
        };

    /// <summary>The generator. It stands in the main scene, once for all caves.</summary>
    [Unseen]
    public static GameObject Generator() =>
        new("Rocks Generator")
        {
            Effects(),
            Feast(),
            new OreFactory { Collection = OreSettings.Everything }.As(out var factory),
            new RocksChunkLoader { RockPrefabs = RockTemplates.All }.As(out var loader),
            new RocksGenerator { ChunkLoader = loader, OreFactory = factory },
        };

    private static GameObject Sounds()
    {
        // Trophies and other things without a sound of their own have this sound when they land.
        var collected = GameSounds.OreCollected.ToObject(out _, volume: .6f, pitchDeviation: .012f);
        collected.Add(new RisingPitch { Pause = .3f });
        var struck = GameSounds.OreCollected.ToObject(out _, volume: .6f, pitchDeviation: .03f, reach: 60);
        return new GameObject("Rock Sounds")
        {
            GameSounds.RockBreaks.ToObject(out var rockBreaks, volume: .5f, pitchDeviation: .1f, reach: 60),
            collected,
            struck,
            new RockSounds
            {
                RockBreaks = rockBreaks,
                OreStruck = struck.Need<OskelSoundSource>(),
                OreCollected = collected.Need<OskelSoundSource>(),
            },
        };
    }

    /// <summary>The feast that everybody sees and hears when a chunk is cleared.</summary>
    private static GameObject Feast()
    {
        var stars = new ParticleSystem
        {
            PlaysAtOnce = false,
            Bursts = [new(0, 46), new(.12f, 26), new(.26f, 18)],
            Duration = .5f,
            Shape = new Cone(34, .8f),
            Lifetime = (.8f, 1.7f),
            Speed = (7, 15),
            Gravity = 15,
            Drag = .6f,
            Bounce = .4f,
            Spin = (-400, 400),
            Size = (.09f, .2f),
            OtherColor = Color.Hex(0xFFF2C0),
            Look = new Shard { Glow = 1 },
            MaxCount = 120,
        };
        var wave = new ParticleSystem
        {
            PlaysAtOnce = false,
            Bursts = [new(0, 70)],
            Duration = .1f,
            Shape = new Ring(1),
            Lifetime = (.45f, .8f),
            Speed = (9, 12),
            Drag = 2.4f,
            Size = (.3f, .6f),
            SizeOverLife = static age => .5f + age,
            Color = Color.Hex(0xFFE2A0).WithAlpha(.4f),
            Look = new Puff { Added = 1 },
            MaxCount = 80,
        };
        return new GameObject("Chunk Feast")
        {
            GameSounds.ChunkCleared.ToObject(out var fanfare),
            new GameObject("Stars", at: new(0, .4f, 0), turn: new(-90, 0, 0)) { stars },
            new GameObject("Wave", at: new(0, .3f, 0)) { wave },
            new TimeManager().As(out var time),
            new ChunkFeast
            {
                Stars = stars,
                Wave = wave,
                Fanfare = fanfare,
                // The world holds its breath.
                OnCelebrated = { () => time.SetTimeScaleFor(.35f, .22f) },
            },
        };
    }
}
