using Torvik.States;

namespace Torvik.Cameras;

/// <summary>Switches the camera on its object off while the game is in some states.</summary>
public sealed class CameraActivator : Component
{
    private Camera _camera = null!;

    public IReadOnlyList<GameState> InvalidGameStates { get; set; } = [];

    /// <summary>Seconds from such a state until the camera is switched off.</summary>
    public float DisableTimeOffset { get; set; }

    /// <summary>Seconds from the next other state until the camera is switched on.</summary>
    public float EnableTimeOffset { get; set; }

    protected override void OnCreate() => _camera = Need<Camera>();

    protected override void OnEnable() => GameStateController.OnGameStateChangedEvent += OnGameStateChanged;

    protected override void OnDisable() => GameStateController.OnGameStateChangedEvent -= OnGameStateChanged;

    private void OnGameStateChanged(GameState state, object[] details)
    {
        CancelCalls();
        var isOn = !InvalidGameStates.Contains(state);
        if (_camera.Enabled != isOn)
            Later(isOn ? EnableTimeOffset : DisableTimeOffset, () => _camera.Enabled = isOn);
    }
}
