using Torvik.Combat;
using Torvik.Hero;
using Torvik.Ui;

namespace Torvik.Cameras;

/// <summary>
/// Turns the picture to whoever has felled the player, until the player is back, and on to whoever fells that one. Its own
/// object is what the camera beside it follows.
/// </summary>
[Order(-1100)]
public sealed class DeathCamera : Component
{
    private const int LivePriority = 100;
    private const int NeverPriority = -1;

    /// <summary>How often somebody's height fits into the distance to it.</summary>
    private const float Heights = 6;
    private const float Nearest = 17;
    private const float Furthest = 34;
    private const float UsualHeight = 2.6f;

    /// <summary>By which the picture gives way to the player, so that both are in it.</summary>
    private const float MostAside = 1.2f;

    /// <summary>The part of the rest by which the picture comes nearer in a second.</summary>
    private const float Approach = 4;
    private const float SecondsToFade = .9f;

    private VirtualCamera _camera = null!;
    private Framing _framing = null!;
    private GameObject? _subject;
    private IHittable? _watched;
    private GameObject? _attacker;
    private LookChange? _gloom;
    private bool _isLive;

    /// <summary>The mode of the screen meanwhile.</summary>
    public required UiAnimState PlayerDeadState { get; set; }

    protected override void OnCreate()
    {
        _camera = Need<VirtualCamera>();
        _camera.Priority = NeverPriority;
        _framing = (Framing)_camera.Body!;
    }

    protected override void OnEnable()
    {
        UiAnimStateMachine.StateChanged += OnStateChanged;
        PlayerFacade.OnInitialized(WatchPlayer);
    }

    protected override void OnDisable()
    {
        UiAnimStateMachine.StateChanged -= OnStateChanged;
        PlayerFacade.Forget(WatchPlayer);
        End();
        Watch(null);
    }

    protected override void OnLateFrame()
    {
        if (!_isLive)
            return;

        if (_attacker.Exists() && _watched?.GameObject.Get<IHealth>() is { IsDead: true })
            Watch(_attacker);
        // Whoever goes back into its pool meanwhile is not followed there.
        if (_subject.Exists() && _subject.IsActive)
            Show(_subject);
    }

    private void Show(GameObject subject)
    {
        var height = subject.Get<CapsuleCollider>()?.Height ?? UsualHeight;
        var place = subject.Transform.Position;
        var fallen = PlayerFacade.Instance?.Transform.Position ?? place;
        Transform.Position = place.MoveTowards(fallen, MostAside) + new Vector3(0, height / 2, 0);
        var distance = Math.Clamp(height * Heights, Nearest, Furthest);
        _framing.Distance += (distance - _framing.Distance) * Math.Clamp(Time.Delta * Approach, 0, 1);
    }

    private void OnStateChanged(UiAnimState? state)
    {
        if (PlayerDeadState.CompareWith(state))
            Begin();
        else if (_isLive)
            End();
    }

    private void Begin()
    {
        _isLive = true;
        _camera.Priority = LivePriority;
        _gloom ??= Looks.Change(Fade, SecondsToFade);
    }

    private void End()
    {
        _isLive = false;
        _camera.Priority = NeverPriority;
        _gloom?.Undo();
        _gloom = null;
        WatchPlayer();
    }

    private void WatchPlayer() => Watch(PlayerFacade.Instance?.GameObject);

    private void Watch(GameObject? subject)
    {
        _watched?.HitInfoEvent -= Remember;
        (_subject, _attacker) = (subject, null);
        _watched = subject?.Get<IHittable>();
        _watched?.HitInfoEvent += Remember;
    }

    private void Remember(HitInfo hit) => _attacker = hit.Thrower ?? hit.Source;

    private static SceneLook Fade(SceneLook look) => look with { Saturation = look.Saturation * .45f };
}
