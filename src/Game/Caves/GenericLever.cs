namespace Torvik.Caves;

/// <summary>A lever with two or more positions.</summary>
public sealed class GenericLever : Component
{
    private Tween _move;

    public int StatesCount { get; set; } = 2;

    /// <summary>The part of the lever that turns.</summary>
    public required GameObject LeverStick { get; set; }

    /// <summary>The rotation in the first position, in degrees.</summary>
    public Vector3 MinRotation { get; set; }

    /// <summary>The rotation in the last position, in degrees.</summary>
    public Vector3 MaxRotation { get; set; }

    public float SwitchTime { get; set; } = 0.25f;

    [Runtime]
    public int CurrentState { get; private set; }

    public void Switch(int state)
    {
        if (state < 0 || state >= StatesCount)
            return;

        CurrentState = state;
        _move.Kill();
        _move = LeverStick.Transform.LocalRotateTo(GetRotationForState(state), SwitchTime);
    }

    public Vector3 GetRotationForState(int state) =>
        Vector3.Lerp(MinRotation, MaxRotation, Math.Clamp(state / (float)(StatesCount - 1), 0, 1));
}
