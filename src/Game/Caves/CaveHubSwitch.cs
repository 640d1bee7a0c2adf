using Oskel;
using Torvik.Conditions;
using Torvik.StandingStill;

namespace Torvik.Caves;

/// <summary>
/// The place between town and caves. It holds one of several halls of doors; a lever in it goes on to the next one that
/// is open.
/// </summary>
public sealed class CaveHubSwitch : Component
{
    private readonly IDataProperty<int> _index = DataSaveManager.Instance.GetProperty("current_hub_index", 0);
    private GameObjectLoader _loader = null!;
    private bool _canSwitch = true;
    private bool _isWaitingForCelebrations;

    /// <summary>The halls in the order in which they open. The first has no condition.</summary>
    public required HubAndCondition[] Hubs { get; init; }

    /// <summary>Particles that play while the halls change.</summary>
    public ParticleSystem? PortalEffect { get; set; }

    /// <summary>Seconds from the pull of the lever to the new hall.</summary>
    public float SwitchDelay { get; set; } = 1;

    /// <summary>The place where the player pulls the lever.</summary>
    public UiTrigger? UiTrigger { get; set; }
    public GenericLever? Lever { get; set; }

    /// <summary>A collider that keeps the player out while there is no hall; its object is active only then.</summary>
    public Collider? PortalCollider { get; set; }
    public OskelSoundSourceCompatibilityWrapper? SwitchSound { get; set; }
    public GenericSwitchCutscene? Cutscene { get; set; }

    /// <summary>Met once the town has celebrated. A new hall is revealed only after that.</summary>
    public Condition? BossKilledCelebrationsCondition { get; set; }

    /// <summary>Raised when the player, or a scene, has pulled the lever.</summary>
    public event Action? OnToggle;

    /// <summary>Raised with the number of the hall that is loaded now.</summary>
    public event Action<int>? OnCaveSwitch;
    public event Action<CaveHubModel>? CaveHubLoaded;

    public int CurrentHubIndex => Math.Clamp(_index.Value, 0, Hubs.Length - 1);

    /// <summary>The loaded hall; null while there is none.</summary>
    [Runtime]
    public CaveHubModel? CurrentHubModel { get; private set; }

    public bool IsHubLoaded => CurrentHubModel.Exists();

    public int HubsCount => Hubs.Length;

    /// <summary>The number of halls that are open.</summary>
    public int MaxUnlockedIndex => Hubs.Count(static hub => hub.IsUnlocked);

    public void EnableSwitching()
    {
        _canSwitch = true;
        TryPlayCutscene();
    }

    public void DisableSwitching() => _canSwitch = false;

    /// <summary>Goes on to the next open hall, with lever and effect.</summary>
    public void Toggle() => Toggle((CurrentHubIndex + 1) % Math.Max(1, MaxUnlockedIndex));

    public void Toggle(int index)
    {
        if (!_canSwitch || index < 0 || index >= Hubs.Length)
            return;

        SetPassable(false);
        Lever.OrNull()?.Switch(index);
        PortalEffect.OrNull()?.Play();
        SwitchSound.OrNull()?.PlaySound();
        Later(SwitchDelay, () => Load(index));
        OnToggle?.Invoke();
    }

    /// <summary>Changes the hall at once, without lever and effect.</summary>
    public void Switch(int hubIndex)
    {
        if (_canSwitch)
            Load(hubIndex);
    }

    /// <summary>The same while switching is forbidden, for scenes that need a certain hall.</summary>
    public void SwitchNoMatterWhat(int hubIndex)
    {
        Load(hubIndex);
        Lever.OrNull()?.Switch(hubIndex);
        PortalEffect.OrNull()?.Play();
        OnCaveSwitch?.Invoke(hubIndex);
    }

    /// <summary>Gets the scene of the newest hall ready, if that still has to be shown.</summary>
    public void TryPlayCutscene()
    {
        if (!_canSwitch)
            return;

        if (BossKilledCelebrationsCondition is { IsMet: false } celebrations)
        {
            if (!_isWaitingForCelebrations)
                celebrations.ValueChanged += OnCelebrationsEnded;
            _isWaitingForCelebrations = true;
            return;
        }

        _isWaitingForCelebrations = false;
        var index = Array.FindLastIndex(Hubs, static hub => hub.ShouldPlayCutscene);
        if (index >= 0 && Cutscene.Exists())
            Cutscene.SetupCutscene(() => Toggle(index), MarkCutscenesAsPlayed);
    }

    protected override void OnCreate()
    {
        _loader = GameObject.Add<GameObjectLoader>();
        SetPassable(true);
    }

    protected override void OnEnable()
    {
        UiTrigger.OrNull()?.OnSelected.Add(Toggle);
        CaveLoadSettings.OnAnyUnlocked += TryPlayCutscene;
    }

    protected override void OnStart() => Run(InitHubLoad());

    protected override void OnDisable()
    {
        UiTrigger.OrNull()?.OnSelected.Remove(Toggle);
        CaveLoadSettings.OnAnyUnlocked -= TryPlayCutscene;
    }

    protected override void OnDestroy()
    {
        if (BossKilledCelebrationsCondition != null)
            BossKilledCelebrationsCondition.ValueChanged -= OnCelebrationsEnded;
    }

    private IEnumerator<Wait> InitHubLoad()
    {
        yield return Wait.Frame;
        if (Cutscene.Exists() && Array.Exists(Hubs, static hub => hub.ShouldPlayCutscene))
        {
            TryPlayCutscene();
            // While the town celebrates, this scene waits, and the player needs doors.
            if (BossKilledCelebrationsCondition is not { IsMet: false })
                yield break;
        }

        var index = Hubs[CurrentHubIndex].IsUnlocked ? CurrentHubIndex : 0;
        Lever.OrNull()?.Switch(index);
        // An intro may already have loaded a hall.
        if (!_loader.IsAnyLoaded && !_loader.IsLoading)
            Load(index);
    }

    private void Load(int hubIndex)
    {
        CurrentHubModel = null;
        _loader.UnloadAll();
        _loader.Load(Hubs[hubIndex].Hub, OnHubLoaded);
        _index.Value = hubIndex;
    }

    private void OnHubLoaded(GameObject hub)
    {
        PortalEffect.OrNull()?.Stop();
        CurrentHubModel = hub.Get<CaveHubModel>();
        SetPassable(true);
        OnCaveSwitch?.Invoke(CurrentHubIndex);
        if (CurrentHubModel is { } model)
            CaveHubLoaded?.Invoke(model);
    }

    private void SetPassable(bool isPassable)
    {
        // A lever that leads nowhere would only puzzle players.
        if (Lever.Exists())
            Lever.GameObject.Active = MaxUnlockedIndex > 1;
        if (UiTrigger.Exists())
            UiTrigger.Enabled = isPassable;
        if (PortalCollider.Exists())
            PortalCollider.GameObject.Active = !isPassable;
    }

    private void OnCelebrationsEnded()
    {
        BossKilledCelebrationsCondition!.ValueChanged -= OnCelebrationsEnded;
        TryPlayCutscene();
    }

    private void MarkCutscenesAsPlayed()
    {
        foreach (var hub in Hubs)
        {
            if (hub.IsUnlocked)
                hub.MarkCutsceneAsPlayed();
        }
    }
}
