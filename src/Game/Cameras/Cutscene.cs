using Torvik.Hero;
using Torvik.Ui;

namespace Torvik.Cameras;

/// <summary>
/// Plays the timeline beside it to a player who has to watch, and lets go of him however that ends. He can skip it,
/// like every timeline with a moving camera.
/// </summary>
public sealed class Cutscene : Component
{
    private TimelinePlayer _timeline = null!;

    public required UiAnimState CutsceneState { get; init; }
    public required UiAnimState GameplayState { get; init; }

    public bool IsPlaying => _timeline.IsPlaying;

    public void Play()
    {
        if (IsPlaying)
            return;

        PlayerFacade.Instance?.Films.Lock(this);
        PlayerFacade.Instance?.Movement.ResetMotion();
        CutsceneState.ChangeAndRegister();
        _timeline.Play();
    }

    protected override void OnCreate()
    {
        _timeline = Need<TimelinePlayer>();
        _timeline.Stopped += End;
    }

    protected override void OnDestroy() => _timeline.Stopped -= End;

    private void End()
    {
        GameplayState.ResetToState();
        PlayerFacade.Instance?.Films.Unlock(this);
    }
}
