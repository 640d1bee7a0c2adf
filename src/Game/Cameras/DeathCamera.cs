using Torvik.Combat;
using Torvik.Hero;
using Torvik.Ui;

namespace Torvik.Cameras;

/// <summary>
/// Shows the enemy who has felled the player until he is back. If that enemy is felled, too, it shows the one who did
/// that. The camera beside it follows its object.
/// </summary>
[Order(CameraRig.Turn - 100)]
public sealed class DeathCamera : Component
{
    private const int LivePriority = 100;
    private const int NeverPriority = -1;

    /// <summary>The distance to the enemy, as a multiple of his height.</summary>
    private const float Heights = 6;
    private const float Nearest = 17;
    private const float Furthest = 34;
    private const float UsualHeight = 2.6f;

    /// <summary>
    /// How far the picture moves towards the player, and the part of the distance to him that it moves.
    /// </summary>
    private const float MostAside = 6;
    private const float AsidePart = .6f;

    /// <summary>The part of the rest by which the picture comes nearer in a second.</summary>
    private const float Approach = 4;
    private const float SecondsToFade = .9f;

    /// <summary>The height of an enemy who lies on the ground.</summary>
    private const float FallenHeight = .8f;
    private const float SecondsBetweenLooks = .5f;

    private VirtualCamera _camera = null!;
    private Framing _framing = null!;
    private GameObject? _subject;
    private IHittable? _watched;
    private GameObject? _attacker;
    private LookChange? _gloom;
    private (float Pitch, float Yaw) _view;
    private float _pitch;
    private float _untilLook;
    private bool _isLive;

    /// <summary>The mode of the screen while the player is dead.</summary>
    public required UiAnimState PlayerDeadState { get; set; }

    protected override void OnCreate()
    {
        _camera = Need<VirtualCamera>();
        _camera.Priority = NeverPriority;
        _framing = (Framing)_camera.Body!;
        _pitch = _framing.Pitch;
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

        // A fallen enemy's attacks may go on and fell others, too.
        if (_attacker.Exists() && _attacker.IsActive && _watched?.GameObject.Get<IHealth>() is { IsDead: true })
            Watch(_attacker);
        // An enemy that has gone back to its pool is not followed there.
        if (_subject.Exists() && _subject.IsActive)
            Show(_subject);
    }

    private void Show(GameObject subject)
    {
        var height = subject.Get<CapsuleCollider>()?.Height ?? UsualHeight;
        var place = subject.Transform.Position;
        var fallen = PlayerFacade.Instance?.Transform.Position ?? place;
        var apart = Vectors.FlatDistance(place, fallen);
        var aside = MathF.Min(MostAside, apart * AsidePart);
        Transform.Position = place.MoveTowards(fallen, aside) + new Vector3(0, height / 2, 0);
        var distance = Math.Clamp(height * Heights + apart, Nearest, Furthest);
        _untilLook -= Time.Delta;
        if (_untilLook <= 0)
        {
            _untilLook = SecondsBetweenLooks;
            ReadOnlySpan<Vector3> both =
            [
                place + new Vector3(0, height / 2, 0),
                place + new Vector3(0, height, 0),
                fallen + new Vector3(0, FallenHeight, 0),
            ];
            _view = ClearView.Find(Transform.Position, distance, _pitch, both);
        }
        var step = Math.Clamp(Time.Delta * Approach, 0, 1);
        _framing.Distance += (distance - _framing.Distance) * step;
        _framing.Pitch += (_view.Pitch - _framing.Pitch) * step;
        _framing.Yaw += (_view.Yaw - _framing.Yaw) * step;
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
        (_isLive, _untilLook) = (true, 0);
        (_framing.Pitch, _framing.Yaw) = (_pitch, 0);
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

    private void Remember(HitInfo hit) => _attacker = hit.Offender;

    private static SceneLook Fade(SceneLook look) => look with { Saturation = look.Saturation * .45f };
}
