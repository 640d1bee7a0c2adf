using Torvik.Hero;
using Torvik.Places;
using Torvik.Ui;

namespace Torvik.Caves;

/// <summary>
/// Gives a part of a cave a camera that moves with the player. That is the camera beside it, on a <see cref="Dolly"/>.
/// It takes over there and moves on as the player comes nearer to the middle.
/// </summary>
public sealed class EighteenCaveCam : Component
{
    private const int HighPriority = 10;
    private const int LowPriority = -10;

    /// <summary>This near to the middle, the usual camera is better.</summary>
    private const float NearRadius = 15;

    private VirtualCamera _camera = null!;
    private Dolly? _dolly;
    private Transform? _player;
    private bool _isNear;

    public required Transform Middle { get; init; }

    /// <summary>The distance of the player from the middle at which the camera is at the start of its path.</summary>
    public float DepthOffset { get; init; } = 50;

    /// <summary>Modes of the screen in which this camera is off.</summary>
    public IReadOnlyList<UiAnimState> CameraOffStates { get; init; } = [];

    /// <summary>The trigger in which the camera takes over.</summary>
    public required CaveTrigger CurrentCaveTrigger { get; init; }

    protected override void OnCreate()
    {
        _camera = Need<VirtualCamera>();
        _camera.Priority = LowPriority;
        _dolly = _camera.Body as Dolly;
    }

    protected override void OnEnable()
    {
        PlayerFacade.OnInitialized(Bind);
        CaveTrigger.PlayerLocationChanged += Refresh;
        UiAnimStateMachine.StateChanged += OnStateChanged;
    }

    protected override void OnDisable()
    {
        PlayerFacade.Forget(Bind);
        CaveTrigger.PlayerLocationChanged -= Refresh;
        UiAnimStateMachine.StateChanged -= OnStateChanged;
    }

    protected override void OnFrame()
    {
        if (!_player.Exists())
            return;

        var distance = Vector3.Distance(_player.Position, Middle.Position);
        if (distance < NearRadius)
        {
            _isNear = true;
            _camera.Priority = LowPriority;
        }
        else if (distance > NearRadius && _isNear)
        {
            _isNear = false;
            Refresh();
        }
        if (!_isNear)
            _dolly?.Distance = distance - DepthOffset;
    }

    private void Bind()
    {
        _player = PlayerFacade.Instance?.Transform;
        (_camera.LookAt, _camera.Follow) = (_player, _player);
    }

    private void OnStateChanged(UiAnimState? state) => Refresh();

    private void Refresh()
    {
        var isOff = UiAnimStateMachine.CurrentState is { } state && CameraOffStates.Any(state.CompareWith);
        _camera.Priority = CurrentCaveTrigger.IsIn && !isOff && !_isNear ? HighPriority : LowPriority;
    }
}
