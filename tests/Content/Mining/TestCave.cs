/*
 * Puts a cave with real rocks and a backpack into a running test game. Enter is the way in, since
 * the constructor is private: it adds the objects, finds or makes the rock generator, and returns
 * only when the chunks are loaded, so Chunk and Rock can be read at once. Leave gives the rocks
 * back to the generator before the cave is destroyed.
 */
using Torvik.Items;
using Torvik.Mining;
using Velmora;

namespace Torvik.Content.Mining.Tests;

/// <summary>A cave with real rocks and nothing else.</summary>
internal sealed class TestCave : Component, ICave
{
    public const string Key = "test_cave";

    private readonly TestGame _game;

    private TestCave(TestGame game) => _game = game;

    public string DataKey => Key;

    public IManagedRockDependency? RockDependency { get; private set; }

    public TestBackpack Backpack { get; } = new();

    public RocksChunksRoot Root { get; } = new();

    public RocksGenerator Generator { get; private set; } = null!;

    /// <summary>Builds the cave and lays or loads its rocks.</summary>
    public static TestCave Enter(TestGame game, params GameObject[] chunks)
    {
        var cave = new TestCave(game);
        game.Add(new GameObject("Backpack") { cave.Backpack });
        game.Add(
            new GameObject("Cave")
            {
                new SaveContainerContext { DataKey = Key },
                cave,
                new GameObject("Rocks") { cave.Root }[chunks],
            }
        );
        // A generator that is already there is used again, and one is made only when Instance is
        // null.
        cave.Generator = RocksGenerator.Instance ?? MakeGenerator(game);
        // Set before LoadChunks, which is handed this cave and can ask it for RockDependency.
        cave.RockDependency = cave.Generator.CreateRockDependencies(cave.Backpack);
        var loading = cave.Root.LoadChunks(cave, cave.Generator);
        game.WaitFor(() => loading.IsCompleted);
        // IsCompleted is true for a failed load as well, and this call throws its exception in the
        // test.
        loading.GetAwaiter().GetResult();
        return cave;
    }

    public RocksChunkBase Chunk(int index = 0) => Root.RocksChunks[index];

    public ManagedRock Rock(int index = 0) => Chunk().ActiveRocks[index];

    /// <summary>Leaves the cave: its rocks are saved and kept, then it goes.</summary>
    public void Leave()
    {
        // Must come before Destroy, while the rocks still hang in the cave.
        Generator.ExtractAllRocks();
        GameObject.Destroy();
        _game.Step();
    }

    private static RocksGenerator MakeGenerator(TestGame game)
    {
        var generator = RockFields.Generator();
        generator.Need<RocksGenerator>().NoRayCast = true;
        game.Add(generator);
        return generator.Need<RocksGenerator>();
    }
}

internal sealed class TestBackpack : Component, IResourceFlyingTarget
{
    public List<IOrePiece> Pieces { get; } = [];

    public bool IsFull { get; set; }

    public bool CanPickupMore => !IsFull;
    public bool IsOverTheLimit => IsFull;
    /// <summary>
    /// Rises when a flight is set up and falls only when ore is removed, so landed pieces still
    /// count: two set up and one landed give 2 here and 1 in Pieces.
    /// </summary>
    public int TotalFlyingResources { get; private set; }
    public Transform HolderPoint => Transform;
    public Vector3 OreScale => new(.3f);

    public void Enqueue(IOrePiece piece) { }

    public void Dequeue(IOrePiece piece) { }

    public Vector3 GetLocalPositionForItemByIndex(int index) => new(0, index, 0);

    public void OnFlySetup(IOrePiece piece) => TotalFlyingResources++;

    public void OnFlyCompleted(IOrePiece piece) => Pieces.Add(piece);

    public void RemoveSpecificOre(IOrePiece piece)
    {
        Pieces.Remove(piece);
        TotalFlyingResources--;
    }
}
