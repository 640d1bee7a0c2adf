using Torvik.Town.TownPoints;
using Torvik.Ui;

namespace Torvik.Town;

/// <summary>Brings the player into the town when the game starts, behind the waiting screen.</summary>
public sealed class SinglePlayerLoader : MonoSingleton<SinglePlayerLoader>
{
    /// <summary>Seconds. If the wanted point is still missing after them, the player appears without it.</summary>
    private const float Patience = 10;

    private static readonly PerGame<LoadPoint> CurrentLoadPoint = new();

    private bool _isLoading;

    public enum LoadPoint
    {
        Default,
        TavernInterior,
    }

    public required Template PlayerPrefab { get; set; }

    /// <summary>True if it loads the player by itself.</summary>
    public bool AutoLoad { get; set; } = true;

    [Runtime]
    public bool IsPlayerSpawned { get; private set; }

    [Runtime]
    public GameObject? PlayerObject { get; private set; }

    /// <summary>Raised when the player has just been created, before he is known as the local player.</summary>
    public event Action<GameObject>? PlayerSpawned;

    /// <summary>Sets the point where the player appears from now on, also when the scene is loaded again.</summary>
    public static void OverrideLoadPoint(LoadPoint point) => CurrentLoadPoint.Value = point;

    public void Load(int framesDelay = 0)
    {
        WaitingScreen.Show();
        _isLoading = true;
        Run(LoadAfter(framesDelay));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (AutoLoad)
            Load();
    }

    private IEnumerator<Wait> LoadAfter(int frames)
    {
        for (var i = 0; i < frames; i++)
            yield return Wait.Frame;

        var registry = TownPointRegistry.Instance;
        if (CurrentLoadPoint.Value == LoadPoint.TavernInterior)
            registry.OnPointRegistered<TavernInteriorTownPoint>(PlaceAt);
        else
            registry.OnPointRegistered<DefaultSpawnTownPoint>(PlaceAt);

        yield return Wait.RealSeconds(Patience);
        if (!_isLoading)
            yield break;

        GameLog.Current.Warning($"No town point for {CurrentLoadPoint.Value}: the player appears at the usual one.");
        registry.OnPointRegistered<DefaultSpawnTownPoint>(PlaceAt);
        if (_isLoading)
            Place(Transform.Position);
    }

    private void PlaceAt(ITownPoint point)
    {
        if (!_isLoading || !this.Exists())
            return;

        point.Activate();
        Place(point.Position);
    }

    private void Place(Vector3 position)
    {
        _isLoading = false;
        PlayerObject = PlayerPrefab.Spawn(at: position, turn: Transform.Rotation);
        PlayerSpawned?.Invoke(PlayerObject);
        IsPlayerSpawned = true;
        WaitingScreen.Hide();
        LoadingHints.CanShowHints = true;
    }
}
