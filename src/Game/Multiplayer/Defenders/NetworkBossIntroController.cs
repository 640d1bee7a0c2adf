using Torvik.Counters;
using Torvik.Music;
using Torvik.Ui;

namespace Torvik.Multiplayer;

/// <summary>Counts from the start of a match to the entrance of its boss, and plays that. Each game does so by itself.</summary>
public sealed class NetworkBossIntroController : MonoSingleton<NetworkBossIntroController>
{
    /// <summary>Seconds from the start of the match.</summary>
    public float StartDelay { get; set; } = 5;

    /// <summary>Of the screen during the fight.</summary>
    public required UiAnimState BossFightAnimState { get; init; }
    public required BackgroundMusic BossFightBGM { get; init; }

    /// <summary>How the boss comes in.</summary>
    public required TimelinePlayer PlayableDirector { get; init; }

    /// <summary>Null while nothing counts.</summary>
    [Runtime]
    public float? SecondsLeft { get; private set; }

    [Runtime]
    public bool HasStarted { get; private set; }

    public event Action? Started;

    /// <param name="elapsed">Seconds that the match has run already, for whoever comes late.</param>
    public void InvokeBossIntro(float elapsed = 0) => SecondsLeft = StartDelay - elapsed;

    public void DelayStart(float seconds) => StartDelay = seconds;

    /// <summary>An entrance that has not begun does not come any more.</summary>
    public void Stop() => SecondsLeft = null;

    public void StopBGMusic() => BossFightBGM.RemoveFromPlayStack();

    protected override void OnFrame()
    {
        base.OnFrame();
        if (SecondsLeft is not { } left)
            return;

        SecondsLeft = left - Time.Delta;
        if (SecondsLeft <= 0)
            StartIntro();
    }

    protected override void OnDisable()
    {
        StopBGMusic();
        base.OnDisable();
    }

    private void StartIntro()
    {
        SecondsLeft = null;
        HasStarted = true;
        BossFightBGM.AddToPlayStack();
        PlayableDirector.Play();
        UiAnimStateMachine.ChangeAndRegisterState(BossFightAnimState);
        if (PlayerUiTriggerInteractor.Instance is { } places)
        {
            places.OverrideDefaultState(BossFightAnimState);
            places.AddWorkingState(BossFightAnimState);
        }
        Started?.Invoke();
    }
}
