/*
 * Draws the controls with which testers change maps, spawn and remove enemies, and play with loose
 * bodies in the yard. DrawControls only reads the buttons; what they do to the scene is posted to
 * the game and runs later, through SwitchMaps, SpawnEnemiesManager, BallThrower and SceneRestorer.
 * The chosen kind of enemy, by contrast, is the panel's own state and changes at once.
 */
using Orlith.TesterGUI;
using Torvik.Hero;
using Velmora.SceneRestore;

namespace Torvik.DevTools.Testing;

/// <summary>Lets testers fight any enemy, on any of the maps.</summary>
public sealed class TestGroundPanel : TestingPanel
{
    private const int Crowd = 5;

    private readonly List<DrawBounds> _edges = [];
    private bool _isFrozen;
    private bool _showsEdges;
    private string[] _maps = [];
    private IReadOnlyList<string> _kinds = [];
    private int _kind;

    public required SwitchMaps Maps { get; init; }

    public required SpawnEnemiesManager Enemies { get; init; }

    /// <summary>The thrower on the map with objects that can be pushed about.</summary>
    public required BallThrower Thrower { get; init; }

    /// <summary>
    /// The 160 units more are for the controls of DrawYard, which is called under the same
    /// condition; both must change together.
    /// </summary>
    protected override float Height => Thrower.IsActive ? 510 : 350;

    protected override void OnStart()
    {
        base.OnStart();
        _maps = [.. Maps.List.Select(static map => map.Name)];
        _kinds = EnemiesCollection.Instance.NamesOf(EnemiesCollection.Instance.List);
        SceneRestorer.Instance?.Snapshot();
    }

    protected override void OnDisable()
    {
        // Frozen is static, so it would outlast the panel and leave bodies still elsewhere.
        PhysicsUtils.Frozen = false;
        base.OnDisable();
    }

    protected override void DrawControls(IOverlayPainter painter)
    {
        if (Choose(painter, "Map", _maps, Maps.Index) is { } map)
            Game.Current.Post(() => ChangeMap(map));
        _kind = Choose(painter, "Enemy", _kinds, _kind) ?? _kind;
        if (painter.Button("Previous"))
            _kind = Numbers.IndexInBounds(_kind - 1, _kinds.Count);
        painter.Beside(60);
        if (painter.Button("Next"))
            _kind = Numbers.IndexInBounds(_kind + 1, _kinds.Count);
        if (painter.Button("Spawn"))
            Game.Current.Post(() => Spawn(1));
        painter.Beside(80);
        if (painter.Button($"Spawn {Crowd}"))
            Game.Current.Post(() => Spawn(Crowd));
        painter.Text($"{Enemies.EnemyCount} are there.", Color.White);
        if (painter.Button("Kill one"))
            Game.Current.Post(Enemies.KillEnemy);
        painter.Beside(60);
        if (painter.Button("Kill all"))
            Game.Current.Post(Enemies.KillAll);
        painter.Beside(80);
        if (painter.Button("Take away"))
            Game.Current.Post(Enemies.RemoveAll);
        if (Thrower.IsActive)
            DrawYard(painter);
    }

    private void DrawYard(IOverlayPainter painter)
    {
        painter.Text("Drag the crates; the space bar kicks the one that hangs.", UIStyles.DimColor, LineLook.Small);
        if (painter.Button("Throw something"))
            Game.Current.Post(ThrowAtPlayer);
        painter.Beside(140);
        if (painter.Button("Put everything back"))
            Game.Current.Post(static () => SceneRestorer.Instance?.Restore());
        if (painter.Toggle("Bodies stand still", ref _isFrozen))
            Game.Current.Post(() => PhysicsUtils.Frozen = _isFrozen);
        if (painter.Toggle("Show their edges", ref _showsEdges))
            Game.Current.Post(ShowEdges);
    }

    private void ThrowAtPlayer()
    {
        if (PlayerFacade.Instance is { } player)
            Thrower.Throw(player.Transform.Position);
    }

    private void ShowEdges()
    {
        // Old edges go first, so that none is drawn twice; one may already be gone with its body,
        // hence OrNull.
        foreach (var edges in _edges)
            edges.OrNull()?.Destroy();
        _edges.Clear();
        if (!_showsEdges)
            return;
        // Looks only at bodies that are there now; one thrown later gets no edges until the toggle
        // is set again.
        foreach (var body in Thrower.GameObject.Parent!.GetAllInChildren<Rigidbody>())
            _edges.Add(body.GameObject.Add(new DrawBounds()));
    }

    private void ChangeMap(int map)
    {
        Enemies.RemoveAll();
        // ChangeIndex takes a step, not an index: from map 3 to map 1 it is -2.
        Maps.ChangeIndex(map - Maps.Index);
    }

    /// <summary>
    /// Reads the kind when the posted action runs, not when the button is pressed; if no enemy has
    /// that index, nothing appears.
    /// </summary>
    private void Spawn(int amount)
    {
        if (EnemiesCollection.Instance.GetEnemyByIndex(_kind) is { } kind)
            Enemies.Spawn(kind, amount);
    }
}
