namespace Torvik.DevTools.Testing;

/// <summary>Anybody to fight, on any of the maps.</summary>
public sealed class TestGroundPanel : TestingPanel
{
    private const int Crowd = 5;

    private string[] _maps = [];
    private IReadOnlyList<string> _kinds = [];
    private int _kind;

    public required SwitchMaps Maps { get; init; }

    public required SpawnEnemiesManager Enemies { get; init; }

    protected override float Height => 350;

    protected override void OnStart()
    {
        base.OnStart();
        _maps = [.. Maps.List.Select(static map => map.Name)];
        _kinds = EnemiesCollection.Instance.NamesOf(EnemiesCollection.Instance.List);
    }

    protected override void DrawControls(IOverlayPainter painter)
    {
        if (Choose(painter, "Map", _maps, Maps.Index) is { } map)
            Game.Current.Post(() => ChangeMap(map));
        _kind = Choose(painter, "Enemy", _kinds, _kind) ?? _kind;
        if (painter.Button("Previous"))
            _kind = (_kind + _kinds.Count - 1) % _kinds.Count;
        painter.Beside(60);
        if (painter.Button("Next"))
            _kind = (_kind + 1) % _kinds.Count;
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
    }

    private void ChangeMap(int map)
    {
        Enemies.RemoveAll();
        Maps.ChangeIndex(map - Maps.Index);
    }

    private void Spawn(int amount)
    {
        if (EnemiesCollection.Instance.GetEnemyByIndex(_kind) is { } kind)
            Enemies.Spawn(kind, amount);
    }
}
