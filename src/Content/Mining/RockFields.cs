using Oskel;
using Torvik.Analytics;
using Torvik.Content.Sounds;
using Torvik.Mining;

namespace Torvik.Content.Mining;

/// <summary>What a cave needs to have rocks.</summary>
[Content]
public static class RockFields
{
    /// <summary>
    /// A square or rectangle of rocks with one ore. It stands at its first rock; the others lie to its right (width) and
    /// before it (height), 2 units apart. Rocks grow only on ground with the tag "CaveGround".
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
        var chunk = new GameObject(id, at, new(0, turn, 0))
        {
            new SimpleRocksChunk
            {
                RockSettings = ore,
                ChunkWidth = width,
                ChunkHeight = height,
            },
            new ChunkAnalytics { AnalyticsId = id },
        };
        if (prize == null)
            return chunk;

        var gap = new Vector3(width / 2 * 2 - 1, 0, height / 2 * 2 - 1);
        chunk.Add(new GameObject("Prize Place", at: gap).As(out var place));
        chunk.Add(new ChunkPrize { Prefab = prize, CustomSpawnPoint = place.Transform });
        return chunk;
    }

    /// <summary>Stands in the main scene, once for all caves.</summary>
    [Unseen]
    public static GameObject Generator() =>
        new("Rocks Generator")
        {
            new GameObject("Dropped Rocks") { new SpaceForDroppedRocks() },
            Particles(),
            Sounds(),
            new OreFactory { Collection = OreSettings.Everything }.As(out var factory),
            new RocksChunkLoader { RockPrefabs = RockTemplates.All }.As(out var loader),
            new RocksGenerator { ChunkLoader = loader, OreFactory = factory },
        };

    private static GameObject Sounds()
    {
        var collected = GameSounds.OreCollected.ToObject(out var collect, volume: .7f);
        collected.Add(new RisingPitch());
        return new GameObject("Rock Sounds")
        {
            GameSounds.RockBreaks.ToObject(out var rockBreaks, pitchDeviation: .1f, reach: 60),
            collected,
            new RockSounds { RockBreaks = rockBreaks, OreCollected = collect },
        };
    }

    private static GameObject Particles()
    {
        var dust = new ParticleSystem
        {
            PlaysAtOnce = false,
            Shape = new Ball { Radius = .5f },
            Lifetime = (.5f, 1f),
            Speed = (.6f, 2.2f),
            Drag = 2.5f,
            Gravity = -.6f,
            Size = (.35f, .8f),
            Color = Color.Hex(0x9A8474).WithAlpha(.42f),
            SizeOverLife = age => .6f + age * .9f,
        };
        var sparks = new ParticleSystem
        {
            PlaysAtOnce = false,
            Lifetime = (.18f, .45f),
            Speed = (5, 14),
            Gravity = 16,
            Size = (.025f, .045f),
            Look = new Spark(),
        };
        var chips = new ParticleSystem
        {
            PlaysAtOnce = false,
            Lifetime = (.4f, .9f),
            Speed = (2.5f, 7),
            Gravity = 19,
            Bounce = .35f,
            Spin = (-500, 500),
            Size = (.08f, .2f),
            Color = Color.Hex(0x8A7C8C),
            OtherColor = Color.Hex(0xB49A8C),
            Look = new Shard { Glow = 0 },
        };
        var splinters = new ParticleSystem
        {
            PlaysAtOnce = false,
            Lifetime = (.35f, .8f),
            Speed = (3, 8),
            Gravity = 17,
            Bounce = .4f,
            Spin = (-600, 600),
            Size = (.05f, .11f),
            Look = new Shard { Glow = 1 },
        };
        return new GameObject("Rock Particles")
        {
            new GameObject("Dust") { dust },
            new GameObject("Sparks") { sparks },
            new GameObject("Chips") { chips },
            new GameObject("Splinters") { splinters },
            new RockParticlesSpawner
            {
                Dust = [new(dust, 5), new(sparks, 16, IsOfOre: true)],
                Shards = [new(chips, 3), new(splinters, 3, IsOfOre: true)],
            },
        };
    }
}
