namespace Torvik.DevTools;

/// <summary>Shows and hides the debug tools when four fingers rest on the screen for five seconds.</summary>
public sealed class DebugHider : Component
{
    private const int FingerCount = 4;
    private const float HoldSeconds = 5;

    private float _held;

    /// <summary>The tools. They count as shown if the first of them is.</summary>
    public required IReadOnlyList<GameObject> DebugObjects { get; init; }

    public bool IsShown => DebugObjects[0].Active;

    public void Toggle() => Show(!IsShown);

    protected override void OnCreate() => Show(false);

    protected override void OnFrame()
    {
        var fingers = 0;
        foreach (var touch in InputState.Current.Touches)
            if (touch.IsDown)
                fingers++;
        _held = fingers == FingerCount ? _held + Time.Delta : 0;
        if (_held <= HoldSeconds)
            return;

        _held = 0;
        Toggle();
    }

    private void Show(bool isShown)
    {
        foreach (var part in DebugObjects)
            part.Active = isShown;
    }
}
