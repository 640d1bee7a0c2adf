namespace Torvik.Guidance;

/// <summary>Shows what the player's finger could do, as long as he doesn't use it.</summary>
public sealed class HandTutorialHint : Component
{
    private float _left;

    public required GameObject Hint { get; init; }

    /// <summary>Seconds after the last touch.</summary>
    public float CooldownToShowAgain { get; init; } = 2;

    protected override void OnEnable() => Hint.Active = true;

    protected override void OnFrame()
    {
        _left = InputState.Current.Pointer.IsDown ? CooldownToShowAgain : _left - Time.Delta;
        Hint.Active = _left <= 0;
    }
}
