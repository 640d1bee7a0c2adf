using Torvik.Combat;
using Torvik.Enemies;
using Torvik.Enemies.Zones;
using Torvik.Hero;
using Torvik.Items;

namespace Torvik.Bosses;

/// <summary>What makes an enemy a boss: it is introduced, and from then on a health bar and a camera show it.</summary>
public sealed class Boss : Component, IBossIntro
{
    /// <summary>Seconds for which it may overlook a player in its court.</summary>
    private const float LongestBlindness = 1;

    /// <summary>World units from the middle of its court to beyond the doors.</summary>
    private const float Reach = 27;

    /// <summary>World units from the boss of a match within which players are in the same picture.</summary>
    private const float Company = 15;

    private static readonly Color Silhouette = Color.Hex(0x2C6488);

    private Enemy _enemy = null!;
    private NetworkEnemy? _inMatch;
    private BossView _view = null!;
    private SkinnedRenderer[] _body = [];
    private float _idleSeconds;
    private PlayerFacade? _opponent;

    /// <summary>The shortest distance of the camera, in world units.</summary>
    public float ViewDistance { get; init; } = Framing.CloseDistance;

    /// <summary>The height of its body, in world units.</summary>
    public required float Height { get; init; }

    /// <inheritdoc cref="BossView"/>
    public float ViewMiddle { get; init; } = .38f;

    [Runtime]
    public bool IsCutsceneDone { get; private set; }

    /// <summary>True while a player is in its court.</summary>
    [Runtime]
    public bool HasVisitor { get; private set; }

    public void BeginFight()
    {
        // If the player has already gone home, that is noticed in the next frame.
        IsCutsceneDone = HasVisitor = true;
        ShowBar(true);
    }

    protected override void OnCreate()
    {
        (_enemy, _inMatch) = (Need<Enemy>(), Get<NetworkEnemy>());
        _view = GameObject.Add(new BossView(priority: 12, ViewDistance, pitch: 47, ViewMiddle, Height));
        _body = [.. GameObject.GetAllInChildren<SkinnedRenderer>(inactive: true)];
    }

    protected override void OnDisable()
    {
        IsCutsceneDone = false;
        Face(null);
        ShowBar(false);
    }

    protected override void OnFrame()
    {
        if (_inMatch is { IsSpawned: true })
            JoinIn(_inMatch);
        else
            Watch();
        Face(IsCutsceneDone && !_enemy.Health.IsDead ? FindOpponent() : null);
        var hidesHim = _opponent.Exists() && IsBefore(_opponent);
        foreach (var part in _body)
            part.IsSeenThrough = hidesHim;
    }

    /// <summary>
    /// Joins the fight of a match. The boss has no court to leave there, and where another game leads it, the fight
    /// begins without an introduction.
    /// </summary>
    private void JoinIn(NetworkEnemy shared)
    {
        HasVisitor = true;
        if (!IsCutsceneDone && shared.IsFighting)
            BeginFight();
    }

    /// <summary>The player who fights it. In a match that is this game's player, as long as he is near.</summary>
    private PlayerFacade? FindOpponent()
    {
        if (_inMatch is not { IsSpawned: true })
            return _enemy.Target?.Get<PlayerFacade>();

        var own = PlayerFacade.Instance;
        return
            own is { Health.IsDead: false }
            && Vectors.FlatDistance(own.Transform.Position, Transform.Position) < Company
            ? own
            : null;
    }

    /// <summary>
    /// Shows the boss's opponent through its body. It is so large that players would lose sight of themselves behind
    /// it.
    /// </summary>
    private void Face(PlayerFacade? opponent)
    {
        if (opponent == _opponent)
            return;

        if (_opponent.Exists())
            ShowThrough(_opponent, false);
        _opponent = opponent;
        if (opponent is null)
        {
            _view.Hide();
            return;
        }
        ShowThrough(opponent, true);
        _view.Show(opponent.Transform);
    }

    /// <summary>
    /// Whether the boss stands between the camera and the player. On its near side its blows only brush him, and he
    /// would flash in them.
    /// </summary>
    private bool IsBefore(PlayerFacade player) =>
        CameraRig.Main is { Transform.Position: var eye }
        && Vectors.FlatDistance(eye, Transform.Position) < Vectors.FlatDistance(eye, player.Transform.Position);

    /// <summary>
    /// Shows the player through the boss, but not his weapon: that would flash in the enemy that it strikes.
    /// </summary>
    private static void ShowThrough(PlayerFacade player, bool value)
    {
        foreach (var part in player.GetAllInChildren<MeshRenderer>(inactive: true))
            if (part.Surface is { Outline: not null } surface && part.Get<InventoryWeaponPrefab>() is null)
                surface.Silhouette = value ? Silhouette : null;
    }

    /// <summary>
    /// Lets go of players who have left the boss's court, and finds those who have leapt in without a trigger noticing.
    /// </summary>
    private void Watch()
    {
        if (!_enemy.Arena.Exists() || PlayerFacade.Nearest(_enemy.Arena.Transform.Position) is not { } player)
            return;

        var hadVisitor = HasVisitor;
        // The corners of its zone are farther away than that.
        HasVisitor =
            !player.IsInTown
            && (
                _enemy.Arena.Get<CombatZone>() is { IsPlayerDetected: true }
                || Vectors.FlatDistance(player.Transform.Position, _enemy.Arena.Transform.Position) < Reach
            );
        if (IsCutsceneDone && HasVisitor != hadVisitor)
            ShowBar(HasVisitor);
        var isIdle = _enemy.CurrentState == Enemy.State.Idle;
        _idleSeconds = isIdle && _idleSeconds < LongestBlindness ? _idleSeconds + Time.Delta : 0;
        _enemy.Detector.GameObject.Active = HasVisitor && _idleSeconds < LongestBlindness;
    }

    // Shows or hides the bar. The boss fights across its whole hall, so the bar must not go while the player runs. Nor
    // does the bar follow the boss home.
    private void ShowBar(bool value)
    {
        if (Get<HealthGlobalPresenter>() is not { } presenter)
            return;
        if (value)
        {
            presenter.ForceBarToBeShown();
            return;
        }
        presenter.DisableAlwaysShow();
        presenter.ToggleBar(false);
    }
}
