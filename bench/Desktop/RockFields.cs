/*
 * Builds the same large cave three times in a row, timing each load, then measures frames at rest,
 * frames with mining, and saving. One generator stays in the scene for the whole run while Load
 * replaces the cave, so the generator must be added first. Mining goes through Mine, which strikes
 * now and then and runs a frame each time; its counters and its list of rocks carry over from one
 * measurement to the next. The nested Cave plays the backpack that the mined pieces fly to.
 */
using System.Diagnostics;
using Engine.Desktop;
using Torvik.Content.Mining;
using Torvik.Items;
using Torvik.Mining;
using Velmora;
using Fields = Torvik.Content.Mining.RockFields;

namespace Bench.Desktop;

/// <summary>
/// Measures the largest cave: 52 chunks of 81 rocks are laid, loaded again and mined, five rocks with each blow. Needs
/// a screen.
/// </summary>
internal sealed class RockFields : Section
{
    private const int Chunks = 52;
    private const int Side = 9;
    private const int Columns = 8;
    private const float ChunkRoom = 20;

    /// <summary>
    /// Rocks waiting to be struck, taken from the end. It is kept between blows so that the scene
    /// is searched only when fewer than five entries are left.
    /// </summary>
    private readonly List<ManagedRock> _near = [];

    public override void Run(Game game)
    {
        using var host = new DesktopHost(game, new DesktopOptions { FixedFrame = 1 / 30f });
        using var world = new WorldRenderer(waitsForModels: true);
        host.Add(world);
        Display.Current.VerticalSync = false;
        Display.Current.Quality = Quality.Low;
        Looks.Base = SceneLook.Cave;

        var generator = Fields.Generator();
        generator.Need<RocksGenerator>().NoRayCast = true;
        game.Scenes.Active.Add(generator);
        // The first visit finds no older cave. The later ones tear down the cave before them and
        // load under the same data key.
        for (var visit = 1; visit <= 3; visit++)
            Load(game, visit);

        // The middle is (80, 0, 60): 8 columns of 20 units, and 52 / 8 = 6 full rows. The last
        // four chunks form a seventh row that is not counted here.
        var middle = new Vector3(Columns * ChunkRoom / 2, 0, Chunks / Columns * ChunkRoom / 2);
        game.Scenes.Active.Add(new GameObject("Grid", middle) { new LightGrid { Size = Columns * ChunkRoom } });
        AddCamera(game, middle);
        Measure("a frame of the cave at rest, Low", host.RunFrame);
        Console.WriteLine($"    {world.DrawnTriangles} triangles");
        Measure("a frame with a blow on five rocks in every tenth", () => Mine(game, host));
        MeasureGarbage("garbage of such a frame", () => Mine(game, host));
        Console.WriteLine($"    {_blows} blows, {game.Scenes.FindAll<ManagedRock>().Count} rocks left");
        // Load destroys the cave of the visit before, so the root meant here is that of the third
        // visit, with the mined rocks gone.
        var root = game.Scenes.Find<RocksChunksRoot>()!;
        Measure("saving the cave", root.SaveCurrentLevel);
    }

    private int _frame;
    private int _blows;

    private void Mine(Game game, DesktopHost host)
    {
        // The counter is read before it grows, so the first call strikes, then the eleventh, and
        // so on. The blow falls within the measured time.
        if (_frame++ % 10 == 0)
            Strike(game);
        host.RunFrame();
    }

    private void Strike(Game game)
    {
        // A refill may add rocks that are still listed. Such doubles do no harm, because a rock
        // found destroyed is only taken off the list.
        if (_near.Count < 5)
            _near.AddRange(game.Scenes.FindAll<ManagedRock>());
        _blows++;
        for (var i = 0; i < 5 && _near.Count > 0; i++)
        {
            // Counts back from the end: with 40 entries i = 0 takes the last and i = 1 the one
            // before it. With only 3 entries i = 3 wraps round to the last again. Rocks that
            // survive stay listed and are struck again by the next blow.
            var rock = _near[^(1 + i % _near.Count)];
            if (rock.IsDestroyed || rock.Hit(6).IsDestroyed)
                _near.Remove(rock);
        }
    }

    private static void Load(Game game, int visit)
    {
        var root = new RocksChunksRoot();
        var cave = new Cave();
        var rocks = new GameObject("Rocks") { root };
        for (var i = 0; i < Chunks; i++)
        {
            // Chunks fill rows of eight: chunk 9 lies at (20, 0, 20), and chunk 51 at (60, 0,
            // 120).
            var place = new Vector3(i % Columns, 0, i / Columns) * ChunkRoom;
            rocks.Add(Fields.Chunk($"chunk_{i}", OreSettings.All[i % 3], Side, Side, place));
        }
        // The generator outlives the cave, so it is called while the old rocks still exist, before
        // their cave is destroyed.
        RocksGenerator.Instance!.ExtractAllRocks();
        game.Scenes.Find<Cave>()?.GameObject.Destroy();
        game.Scenes.Active.Add(
            new GameObject("Cave")
            {
                new SaveContainerContext { DataKey = "bench" },
                cave,
                rocks,
            }
        );
        // The dependency is made from the cave itself, so it can only be set once the cave exists,
        // and LoadChunks comes after it.
        cave.RockDependency = RocksGenerator.Instance.CreateRockDependencies(cave);

        var whole = Stopwatch.StartNew();
        var loading = root.LoadChunks(cave, RocksGenerator.Instance);
        double longest = 0;
        while (!loading.IsCompleted)
        {
            var start = Stopwatch.GetTimestamp();
            // Steps the game without drawing, so the longest frame shows the hitch from loading
            // alone.
            game.Step(1 / 30f);
            longest = Math.Max(longest, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        // A failed load counts as completed too. This call throws its error instead of letting a
        // broken cave be measured.
        loading.GetAwaiter().GetResult();
        Console.WriteLine(
            $"  visit {visit}: {root.RocksChunks.Sum(chunk => chunk.ActiveRocks.Count)} rocks in {whole.ElapsedMilliseconds} ms, longest frame {longest:0} ms"
        );
    }

    private static void AddCamera(Game game, Vector3 target)
    {
        var turn = Angles.ToRotation(new(47, 0, 0));
        // Steps back 29.5 units from the target against the line of sight, so the target stays in
        // the middle of the picture.
        var camera = new GameObject("Camera", target - Vector3.Transform(Vector3.UnitZ, turn) * 29.5f) { new Camera() };
        camera.Transform.Rotation = turn;
        game.Scenes.Active.Add(camera);
    }

    /// <summary>The cave, and a backpack that throws away what it gets.</summary>
    private sealed class Cave : Component, ICave, IResourceFlyingTarget
    {
        public string DataKey => "bench";
        public IManagedRockDependency? RockDependency { get; set; }
        public bool CanPickupMore => true;
        public bool IsOverTheLimit => false;
        public int TotalFlyingResources => 0;
        public Transform HolderPoint => Transform;
        public Vector3 OreScale => new(.3f);

        public void Enqueue(IOrePiece piece) { }

        public void Dequeue(IOrePiece piece) { }

        public Vector3 GetLocalPositionForItemByIndex(int index) => default;

        public void OnFlySetup(IOrePiece piece) { }

        public void OnFlyCompleted(IOrePiece piece) => piece.Dispose();

        public void RemoveSpecificOre(IOrePiece piece) { }
    }
}
