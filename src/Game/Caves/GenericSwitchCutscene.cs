using Torvik.Hero;
using Torvik.Ui;

namespace Torvik.Caves;

/// <summary>
/// A scene that plays once when the player comes near. Its timeline calls <see cref="OnSwitchFromTimeline"/> and
/// <see cref="OnCompleted"/>.
/// </summary>
public sealed class GenericSwitchCutscene : Component
{
    private PlayerDetector _detector = null!;
    private Action? _onSwitched;
    private Action? _onCompleted;
    private bool _isReadyToPlay;

    public required UiAnimState GameplayState { get; set; }
    public required UiAnimState CutsceneState { get; set; }
    public required TimelinePlayer PlayableDirector { get; set; }

    /// <summary>
    /// Gets the scene ready, which then waits for the player. Until it was shown, another scene is refused.
    /// </summary>
    public void SetupCutscene(Action switched, Action completed)
    {
        if (_isReadyToPlay)
            return;

        _onSwitched = switched;
        _onCompleted = completed;
        _isReadyToPlay = true;
        GameObject.Active = true;
    }

    public void Play()
    {
        _isReadyToPlay = false;
        PlayerFacade.Instance?.Films.Lock(nameof(GenericSwitchCutscene));
        CutsceneState.ChangeAndRegister();
        PlayableDirector.Play();
    }

    public void OnSwitchFromTimeline() => _onSwitched?.Invoke();

    public void OnCompleted()
    {
        GameplayState.ResetToState();
        GameObject.Active = false;
        _onCompleted?.Invoke();
    }

    protected override void OnCreate()
    {
        _detector = GetInChildren<PlayerDetector>(inactive: true)!;
        _detector.Detected.Add(OnPlayerDetected);
        GameObject.Active = _isReadyToPlay;
    }

    protected override void OnDisable() => PlayerFacade.Instance?.Films.Unlock(nameof(GenericSwitchCutscene));

    private void OnPlayerDetected()
    {
        if (_isReadyToPlay)
            Play();
    }
}
