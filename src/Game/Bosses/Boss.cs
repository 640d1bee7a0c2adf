using Torvik.Combat;
using Torvik.Enemies;
using Torvik.Enemies.Zones;
using Torvik.Hero;
using Torvik.Items;

namespace Torvik.Bosses;

/// <summary>What an enemy has more when it is a boss: it is introduced, and from then on bar and camera keep it in sight.</summary>
public sealed class Boss : Component, IBossIntro
{
    /// <summary>Seconds for which it can overlook somebody in its court.</summary>
    private const float LongestBlindness = 1;

    /// <summary>From the middle of its court to beyond the doors, in world units.</summary>
    private const float Reach = 27;

    /// <summary>From the boss of a match to players who are in the same picture.</summary>
    private const float Company = 15;

    private static readonly Color Silhouette = Color.Hex(0x2C6488);

    private Enemy _enemy = null!;
    private NetworkEnemy? _inMatch;
    private BossView _view = null!;
    private SkinnedRenderer[] _body = [];
    private float _idleSeconds;
    private PlayerFacade? _opponent;

    /// <summary>From the camera, in world units, at least.</summary>
    public float ViewDistance { get; init; } = Framing.CloseDistance;

    /// <summary>The height of its body, in world units.</summary>
    public required float Height { get; init; }

    /// <inheritdoc cref="BossView"/>
    public float ViewMiddle { get; init; } = .38f;

    [Runtime]
    public bool IsCutsceneDone { get; private set; }

    /// <summary>A player is in its court.</summary>
    [Runtime]
    public bool HasVisitor { get; private set; }

    public void BeginFight()
    {
        // Whoever has gone home meanwhile is missed in the next frame.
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

    /// <summary>In a match it has no court to leave, and where another game leads it the fight begins without a word.</summary>
    private void JoinIn(NetworkEnemy shared)
    {
        HasVisitor = true;
        if (!IsCutsceneDone && shared.IsFighting)
            BeginFight();
    }

    /// <summary>In a match that is this game's player, as long as he is near.</summary>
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

    /// <summary>As large as it is, nobody should lose sight of himself behind it.</summary>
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

    /// <summary>Whoever stands on its near side is only brushed by its blows, and would flash in them.</summary>
    private bool IsBefore(PlayerFacade player) =>
        CameraRig.Main is { Transform.Position: var eye }
        && Vectors.FlatDistance(eye, Transform.Position) < Vectors.FlatDistance(eye, player.Transform.Position);

    /// <summary>But not his weapon: it would flash in whom it strikes.</summary>
    private static void ShowThrough(PlayerFacade player, bool value)
    {
        foreach (var part in player.GetAllInChildren<MeshRenderer>(inactive: true))
            if (part.Surface is { Outline: not null } surface && part.Get<InventoryWeaponPrefab>() is null)
                surface.Silhouette = value ? Silhouette : null;
    }

    /// <summary>
    /// It lets go of players who have left its court, and finds those who have leapt in without a trigger noticing.
    /// </summary>
    private void Watch()
    {
        if (!_enemy.Arena.Exists() || PlayerFacade.Nearest(_enemy.Arena.Transform.Position) is not { } player)
            return;

        var hadVisitor = HasVisitor;
        // Its zone has corners beyond that.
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

    // It fights across its whole hall, and the bar must not go while the player runs. Nobody takes it home.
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
