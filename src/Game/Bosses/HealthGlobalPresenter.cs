using Torvik.Combat;
using Torvik.Enemies;
using Torvik.Hero;

namespace Torvik.Bosses;

/// <summary>
/// Shows a boss's health and name at the top of the screen while the player fights within its reach, once the boss has
/// been introduced.
/// </summary>
public sealed class HealthGlobalPresenter : Component, IHealthPresenter
{
    /// <summary>World units within which a player of a match sees the bar.</summary>
    private const float Company = 14;

    private IHealth _health = null!;
    private IEnemy? _enemy;
    private IBossIntro? _intro;
    private PlayerFacade? _player;
    private HealthBar? _bar;
    private Color? _color;
    private NetworkEnemy? _inMatch;
    private bool _isAlwaysShown;
    private bool _isMet;

    public required PoolData HealthBarPool { get; set; }

    /// <summary>The text key of the boss's name.</summary>
    public required string BossName { get; set; }
    public bool ShowBar { get; set; } = true;
    public bool ShowOnStart { get; set; }

    /// <summary>False while other code, such as a cutscene, decides whether the bar is seen.</summary>
    public bool RefreshOnPlayerCombatChange { get; set; } = true;
    public bool ReturnBarToPoolAfterDeath { get; set; } = true;
    public bool ReturnToPoolOnDisable { get; set; } = true;

    /// <summary>It doesn't matter here: the bar has its place on the screen.</summary>
    public Vector3 BarOffset { get; set; }

    /// <summary>True while the fight goes on. A guard also fights a player who runs out of its camp.</summary>
    private bool IsFightOn =>
        _player is { IsInCombat: true } or { IsInCombatZone: true }
        || _intro is null && _enemy is Enemy { CurrentState: Enemy.State.Attack };

    public event Action? BarGot;

    public HealthBar? GetBar() => _bar.OrNull();

    public void SetBarOpacity(float newOpacity) => GetBar()?.Need<CanvasGroup>().Alpha = newOpacity;

    public void ToggleBar(bool value)
    {
        if (GetBar() is not { } bar)
            return;
        bar.GameObject.Active = _isAlwaysShown || ShowBar && value;
        // A bar that was switched off has forgotten its colour.
        if (_color is { } color)
            bar.ModifyFillColor(color);
    }

    public void ForceBarToBeShown()
    {
        _isAlwaysShown = true;
        ToggleBar(true);
    }

    public void DisableAlwaysShow() => _isAlwaysShown = false;

    public void ToggleValueText(bool value) => GetBar()?.ToggleValueText(value);

    public void HighlightTarget(bool value) => GetBar()?.Highlighter?.Highlight(value);

    public void ModifyFillColor(Color color)
    {
        _color = color;
        GetBar()?.ModifyFillColor(color);
    }

    /// <summary>Checks whether the fight goes on. It does while the player hits a rock in between.</summary>
    public void Refresh()
    {
        if (_inMatch is { IsSpawned: true })
            ToggleBar(_isMet);
        else if (RefreshOnPlayerCombatChange && _intro is not { IsCutsceneDone: false })
            ToggleBar(IsFightOn && _player.Exists() && (_enemy?.CanReachTarget(_player.Transform) ?? true));
    }

    public void ReturnBarToPool()
    {
        if (GetBar() is { } bar)
            Pools.TryReturn(HealthBarPool, bar);
        _bar = null;
    }

    protected override void OnCreate()
    {
        _health = Need<IHealth>();
        _enemy = Get<IEnemy>();
        _intro = Get<IBossIntro>();
        _inMatch = Get<NetworkEnemy>();
        _health.Died += OnDied;
        _health.ValueChanged += ShowValue;
        _health.MaxValueChanged += ShowMaximum;
        if (_enemy is Enemy enemy)
            enemy.StateChanged += FollowFight;
    }

    protected override void OnEnable()
    {
        if (!_bar.Exists())
            TakeBar();
        PlayerFacade.OnInitialized(FollowPlayer);
    }

    protected override void OnDisable()
    {
        PlayerFacade.Forget(FollowPlayer);
        if (_player.Exists())
        {
            _player.IsInCombatChanged -= Refresh;
            _player.IsInCombatZoneChanged -= Refresh;
        }
        _player = null;
        if (ReturnToPoolOnDisable)
            ReturnBarToPool();
    }

    /// <summary>Shows the bar in a match only to players who are near: others may fight the boss elsewhere.</summary>
    protected override void OnFrame()
    {
        if (_inMatch is not { IsSpawned: true })
            return;

        var isMet =
            _inMatch.IsFighting
            && _player.Exists()
            && Vectors.FlatDistance(_player.Transform.Position, Transform.Position) < Company;
        if (isMet == _isMet)
            return;

        _isMet = isMet;
        Refresh();
    }

    protected override void OnDestroy()
    {
        _health.Died -= OnDied;
        _health.ValueChanged -= ShowValue;
        _health.MaxValueChanged -= ShowMaximum;
        if (_enemy is Enemy enemy)
            enemy.StateChanged -= FollowFight;
        ReturnBarToPool();
    }

    private void TakeBar()
    {
        if (GlobalHealthBarView.Instance is not { } place)
            return;
        _bar = Pools.Get<HealthBar>(HealthBarPool, parent: place.GameObject);
        _bar.SetupValues(_health.MaxValue, _health.CurrentValue, -1);
        _bar.Get<HealthBarName>()?.SetName(BossName);
        // The last owner of the bar may have fallen while it was hidden.
        SetBarOpacity(1);
        ToggleBar(ShowOnStart);
        BarGot?.Invoke();
    }

    private void FollowPlayer()
    {
        _player = PlayerFacade.Instance;
        _player!.IsInCombatChanged += Refresh;
        _player.IsInCombatZoneChanged += Refresh;
        Refresh();
    }

    /// <summary>
    /// Follows the state of the enemy. An enemy that comes in the middle of a fight reaches nobody at first, and the
    /// player's fight doesn't begin anew for it. A chase ends when the guard gives up.
    /// </summary>
    private void FollowFight(Enemy.State state)
    {
        if (GetBar() is { GameObject.Active: false } || !IsFightOn)
            Refresh();
    }

    private void ShowValue() => GetBar()?.UpdateHealthAmount(_health.CurrentValue);

    // A new life begins with a new full health, and with a new value.
    private void ShowMaximum()
    {
        GetBar()?.ChangeMaxHealth(_health.MaxValue, -1);
        ShowValue();
    }

    private void OnDied(IHealth health)
    {
        if (ReturnBarToPoolAfterDeath)
            ReturnBarToPool();
    }
}
