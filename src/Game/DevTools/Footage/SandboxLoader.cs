using Torvik.Caves;
using Torvik.DevTools.Testing;
using Torvik.Enemies;
using Torvik.Hero;
using Torvik.Machines;
using Torvik.Mining;
using Torvik.Places;
using Torvik.Travel;

namespace Torvik.DevTools.Footage;

/// <summary>
/// A stage for footage: its blocks, its bridge and its boss can be replaced in their places, and whole floors are
/// loaded beside it. Everything that is dug and built here is forgotten, but the player keeps what he earns.
/// </summary>
public sealed class SandboxLoader : MonoSingleton<SandboxLoader>, ICave
{
    private const string SaveKey = "footage_sandbox";

    private IManagedRockDependency? _rockDependency;
    private RocksChunksRoot? _rocks;
    private CaveModel? _cave;
    private SeeThrough? _fade;

    /// <summary>The player's place on the stage.</summary>
    public required Transform Entrance { get; init; }

    /// <summary>The blocks to dig on.</summary>
    public required GameObject SandboxMine { get; init; }

    /// <summary>The blocks to fight on.</summary>
    public required GameObject SandboxBattle { get; init; }

    public required GameObject SandboxBridges { get; init; }

    public required SpawnEnemiesManager SandboxBosses { get; init; }

    /// <summary>
    /// An object with a <see cref="RocksChunksRoot"/> and a container for saves, for the blocks to dig on.
    /// </summary>
    public required Template SandboxChunks { get; init; }

    /// <summary>The objects in front of the camera.</summary>
    public required GameObject Background { get; init; }

    public required NavSurface Ground { get; init; }

    /// <summary>True while a floor or its rocks are loaded.</summary>
    [Runtime]
    public bool IsLoading { get; private set; }

    string ICave.DataKey => SaveKey;

    IManagedRockDependency? ICave.RockDependency => _rockDependency;

    /// <summary>Loads a floor and takes the player there; null leaves only the stage.</summary>
    public void ChangeCave(Template? cave) => Load(generator => ChangeCaveAsync(cave, generator));

    /// <summary>Brings back all rocks of the stage.</summary>
    public void LayRocks() => Load(LayRocksAsync);

    public void ClearRocks()
    {
        foreach (var root in new[] { _rocks.OrNull(), _cave.OrNull()?.GetChunksRoot() })
        foreach (var chunk in root?.RocksChunks ?? [])
            chunk.DestroyAllRocks();
    }

    public void ChangeBridge(Template bridge)
    {
        foreach (var old in SandboxBridges.GetAllInChildren<Bridge>())
            Replace(old, AsNew(bridge()));
    }

    public void BuildBridge()
    {
        foreach (var bridge in SandboxBridges.GetAllInChildren<Bridge>())
            bridge.Build();
    }

    public void ChangeBoss(EnemyTemplate? boss)
    {
        SandboxBosses.RemoveAll();
        if (boss != null)
            SandboxBosses.Spawn(boss);
    }

    public void ChangeMine(BlockKind kind) => ChangeBlocks(SandboxMine, kind);

    public void ChangeBattle(BlockKind kind) => ChangeBlocks(SandboxBattle, kind);

    /// <summary>Sets whether objects between the camera and the player get transparent.</summary>
    public void ToggleBackgroundObjects(bool fades)
    {
        _fade.OrNull()?.Destroy();
        _fade = null;
        if (fades)
            Background.Add(_fade = new SeeThrough());
        else
            foreach (var prop in Background.GetAllInChildren<MeshRenderer>())
                prop.Visibility = 1;
    }

    /// <param name="ratio">Their opacity; 0 is invisible.</param>
    public void UpdateFadeRatio(float ratio) => _fade.OrNull()?.Thinness = ratio;

    protected override void OnStart()
    {
        base.OnStart();
        LayRocks();
    }

    private void Load(Func<RocksGenerator, Task> load)
    {
        if (!IsLoading && RocksGenerator.Instance is { } found)
            LoadAsync(found).Forget();

        async Task LoadAsync(RocksGenerator generator)
        {
            IsLoading = true;
            try
            {
                _rockDependency ??= generator.CreateRockDependencies(PlayerFacade.Instance?.Backpack);
                await load(generator);
            }
            finally
            {
                IsLoading = false;
            }
        }
    }

    private async Task LayRocksAsync(RocksGenerator generator)
    {
        if (_rocks.Exists())
        {
            _rocks.ExtractRocks();
            _rocks.GameObject.Destroy();
        }
        var chunks = AsNew(SandboxChunks());
        GameObject.Add(chunks);
        _rocks = chunks.Need<RocksChunksRoot>();
        _rocks.IsSaving = false;
        await _rocks.LoadChunks(this, generator);
    }

    private async Task ChangeCaveAsync(Template? template, RocksGenerator generator)
    {
        // A floor that is unloaded would take the ground from under the player's feet.
        var player = PlayerFacade.Instance!;
        player.Warp(Entrance.Position);
        if (_cave.Exists())
        {
            _cave.GetChunksRoot()?.ExtractRocks();
            _cave.GameObject.Destroy();
            _cave = null;
        }
        if (template == null)
            return;

        var root = await Game.Current.Loader.Build(template);
        var cave = root.Need<CaveModel>();
        cave.DataKey = root.Need<SaveContainerContext>().DataKey = $"{SaveKey}_floor";
        AsNew(root);
        root.GetInChildren<RocksChunksRoot>(inactive: true)!.IsSaving = false;
        GameObject.Scene!.Add(root);
        _cave = cave;
        await cave.LoadChunks(generator, _rockDependency!);
        await Game.Current.Navigation.FinishAsync();
        if (WayPointsRoot.Instance?.FirstWaypoint is { } first)
            player.Warp(first.GetSpawnPoint());
    }

    /// <summary>Forgets everything that was dug or built in it before.</summary>
    private static GameObject AsNew(GameObject tree)
    {
        tree.Need<SaveContainerContext>().Container.Clear();
        return tree;
    }

    private void ChangeBlocks(GameObject place, BlockKind kind)
    {
        foreach (var old in place.GetAllInChildren<Block>())
        {
            var next = kind.Build(old.Size);
            next.Need<Block>().ReplaceDataInWalls(old);
            Replace(old, next);
        }
        Run(MeasureGround());
    }

    private static void Replace(Component old, GameObject next)
    {
        next.Transform.LocalPosition = old.Transform.LocalPosition;
        next.Transform.LocalRotation = old.Transform.LocalRotation;
        var place = old.GameObject.Parent!;
        old.GameObject.Destroy();
        place.Add(next);
    }

    private IEnumerator<Wait> MeasureGround()
    {
        // Objects that were replaced are still there until the frame ends.
        yield return Wait.Frame;
        Ground.Build();
    }
}
