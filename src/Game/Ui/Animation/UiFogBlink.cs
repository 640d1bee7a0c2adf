using Torvik.States;

namespace Torvik.Ui;

/// <summary>
/// Covers the world with fog for a moment, and uncovers it again, when the game enters some of its states.
/// </summary>
public sealed class UiFogBlink : Component
{
    public float ShowDelay { get; set; }
    public float HideDelay { get; set; }

    /// <summary>Seconds in which the fog closes, and seconds in which it opens.</summary>
    public float ShowDuration { get; set; } = .5f;

    /// <inheritdoc cref="ShowDuration"/>
    public float HideDuration { get; set; } = .5f;

    /// <summary>The distances at which the fog begins and ends when it is thickest.</summary>
    public float ToFogStart { get; set; }

    /// <inheritdoc cref="ToFogStart"/>
    public float ToFogEnd { get; set; } = .01f;

    /// <summary>The colour of the fog; null for that of the place.</summary>
    public Color? FogColor { get; set; }

    public IReadOnlyList<GameState> ShowGameStates { get; set; } = [];

    public Signal OnBlinkStart { get; } = [];

    /// <summary>Raised when nothing but fog is seen.</summary>
    public Signal OnBlinkMiddle { get; } = [];
    public Signal OnBlinkHide { get; } = [];

    [Runtime]
    public bool IsShowed { get; private set; }

    /// <param name="multiplier">A factor on all seconds; 0 does everything at once.</param>
    public void ShowBlink(float multiplier = 1)
    {
        if (IsShowed)
            return;

        IsShowed = true;
        OnBlinkStart.Raise();
        if (multiplier > 0)
        {
            Run(Blink(multiplier));
            return;
        }
        OnBlinkMiddle.Raise();
        End();
    }

    protected override void OnStart()
    {
        GameStateController.OnGameStateChangedEvent += OnGameStateChanged;
        if (ShowGameStates.Count > 0)
            OnGameStateChanged(GameStateController.Instance.CurrentGameState, []);
    }

    protected override void OnDestroy() => GameStateController.OnGameStateChangedEvent -= OnGameStateChanged;

    private void OnGameStateChanged(GameState state, object[] args)
    {
        if (ShowGameStates.Contains(state))
            ShowBlink();
    }

    private IEnumerator<Wait> Blink(float multiplier)
    {
        LookChange? fog = null;
        try
        {
            if (ShowDelay > 0)
                yield return Wait.RealSeconds(ShowDelay);
            fog = Looks.Change(Thicken, ShowDuration * multiplier);
            yield return Wait.RealSeconds(ShowDuration * multiplier);
            OnBlinkMiddle.Raise();
            if (HideDelay > 0)
                yield return Wait.RealSeconds(HideDelay);
            fog.Undo(HideDuration * multiplier);
            fog = null;
            yield return Wait.RealSeconds(HideDuration * multiplier);
        }
        finally
        {
            fog?.Undo();
            End();
        }
    }

    private SceneLook Thicken(SceneLook look) =>
        look with
        {
            HasFog = true,
            Fog = FogColor?.Rgb ?? look.Fog,
            FogStart = ToFogStart,
            FogEnd = ToFogEnd,
        };

    private void End()
    {
        IsShowed = false;
        OnBlinkHide.Raise();
    }
}
