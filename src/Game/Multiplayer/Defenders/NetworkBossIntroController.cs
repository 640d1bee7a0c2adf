using Torvik.Enemies.Specials;
using Torvik.Hero;
using Torvik.Music;
using Torvik.StandingStill;
using Torvik.Ui;

namespace Torvik.Multiplayer;

/// <summary>
/// Counts the time from the start of a match to the entrance of its boss, and plays that. Each game does so by itself.
/// </summary>
public sealed class NetworkBossIntroController : MonoSingleton<NetworkBossIntroController>
{
    /// <summary>Seconds by which a player may come too late and still see the entrance.</summary>
    private const float LongestDelay = 2;

    /// <summary>
    /// When the entrance begins. It goes by the clock of the match, as the boss does, however slow this game is.
    /// </summary>
    private TickTimer _entrance;

    /// <summary>Seconds from the start of the match.</summary>
    public float StartDelay { get; set; } = 5;

    /// <summary>The state of the screen during the entrance: players only look on then.</summary>
    public required UiAnimState EntranceAnimState { get; init; }

    /// <summary>The state of the screen during the fight.</summary>
    public required UiAnimState BossFightAnimState { get; init; }
    public required BackgroundMusic BossFightBGM { get; init; }

    /// <summary>The film in which the boss comes in.</summary>
    public required TimelinePlayer PlayableDirector { get; init; }

    /// <summary>
    /// Raised when the boss is already there. What his entrance changes then has to change for players who come late,
    /// too.
    /// </summary>
    public Signal OnMissed { get; } = [];

    [Runtime]
    public bool HasStarted { get; private set; }

    public event Action? Started;

    /// <param name="elapsed">Seconds for which the match has already run, for players who come late.</param>
    public void InvokeBossIntro(float elapsed = 0)
    {
        if (elapsed < StartDelay + LongestDelay)
        {
            _entrance = TickTimer.FromSeconds(StartDelay - elapsed);
            return;
        }
        OnMissed.Raise();
        BeginFight();
    }

    public void DelayStart(float seconds) => StartDelay = seconds;

    /// <summary>
    /// Ends an entrance that is under way, and lets none begin any more: players are to see something else.
    /// </summary>
    public void Stop()
    {
        _entrance = TickTimer.None;
        PlayableDirector.Stop();
    }

    public void StopBGMusic() => BossFightBGM.RemoveFromPlayStack();

    protected override void OnFrame()
    {
        base.OnFrame();
        if (_entrance.IsExpired)
            StartIntro();
    }

    protected override void OnDisable()
    {
        StopBGMusic();
        base.OnDisable();
    }

    private void StartIntro()
    {
        _entrance = TickTimer.None;
        BeginFight();
        Run(Show());
    }

    /// <summary>Plays the entrance. Nobody can be hurt while the camera shows the boss.</summary>
    private IEnumerator<Wait> Show()
    {
        PlayableDirector.Play();
        EntranceAnimState.ChangeAndRegister();
        using var hold = PlayerFacade.Instance is { } player
            ? new PlayerHold(player, player.Films, static () => { })
            : null;
        yield return Wait.Seconds((float)PlayableDirector.Length);
        // The end of the match has a film of its own.
        if (EntranceAnimState.IsActive && NetworkMapGameFlow.Instance is not { IsOver: true })
            BossFightAnimState.ChangeAndRegister();
    }

    private void BeginFight()
    {
        HasStarted = true;
        BossFightBGM.AddToPlayStack();
        PlayerUiTriggerInteractor.Instance?.Interrupt();
        BossFightAnimState.ChangeAndRegister();
        if (PlayerUiTriggerInteractor.Instance is { } places)
        {
            places.OverrideDefaultState(BossFightAnimState);
            places.AddWorkingState(BossFightAnimState);
        }
        Started?.Invoke();
    }
}
