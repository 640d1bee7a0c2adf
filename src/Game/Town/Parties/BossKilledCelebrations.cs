using Oskel;
using Torvik.Cameras;
using Torvik.Conditions;
using Torvik.Hero;
using Torvik.Monetization;
using Torvik.Places;
using Torvik.Ui;

namespace Torvik.Town.Parties;

/// <summary>
/// Lets the whole town celebrate when the player comes home after he has beaten a boss, however late that is.
/// </summary>
public sealed class BossKilledCelebrations : Component
{
    private const float SecondsBetweenConfetti = 1.3f;
    private const float SecondsBetweenFireworks = .45f;

    private Routine? _arrival;
    private Routine? _throwing;
    private Routine? _burning;

    /// <summary>Seconds in which everybody only cheers; the party goes on until the player leaves the town.</summary>
    public float Duration { get; set; } = 5;

    /// <summary>The same for the great party, after the last boss.</summary>
    public float LongDuration { get; set; } = 10;

    public required ParticleSystem[] Confetti { get; init; }

    /// <summary>Fireworks that go off one by one at the great party.</summary>
    public required ParticleSystem[] Fireworks { get; init; }

    /// <summary>Shows the player among all others.</summary>
    public required GreatMoment Moment { get; init; }
    public required OskelSoundSourceCompatibilityWrapper CelebrationsSound { get; init; }
    public required OskelSoundSourceCompatibilityWrapper FireworkSound { get; init; }

    /// <summary>The mode of the screen while the scene is played, in which nothing lies over the picture.</summary>
    public required UiAnimState CutsceneState { get; init; }

    /// <summary>The saved condition that no party is due any more.</summary>
    public required CelebrationsCondition CutsceneWasPlayedCondition { get; init; }

    /// <summary>The saved condition that a party is due.</summary>
    public required GenericCondition PlayCutsceneCondition { get; init; }

    /// <summary>A condition that changes when a boss is beaten.</summary>
    public required ConditionGroup BossKilledCondition { get; init; }

    /// <summary>
    /// Met when no boss is left to beat. It changes whenever the last boss is beaten, at every difficulty.
    /// </summary>
    public required Condition LastBossCondition { get; init; }

    /// <summary>The saved condition that the great party for the last boss was held.</summary>
    public required GenericCondition LastPartyWasHeld { get; init; }

    /// <summary>Raised when the player is home, and the party begins as soon as he has landed.</summary>
    public Signal OnArrival { get; } = [];

    /// <summary>Raised when the party begins; true for the great one.</summary>
    public Signal<bool> OnStarted { get; } = [];

    /// <summary>Raised when the player has left the town.</summary>
    public Signal OnOver { get; } = [];

    [Runtime]
    public bool IsPlaying { get; private set; }

    protected override void OnEnable()
    {
        BossKilledCondition.ValueChanged += ChangeCondition;
        LastBossCondition.ValueChanged += PrepareLastParty;
        TownTrigger.OnEnterTown += CheckRunes;
        TownTrigger.OnExitTown += SendHome;
    }

    protected override void OnDisable()
    {
        BossKilledCondition.ValueChanged -= ChangeCondition;
        LastBossCondition.ValueChanged -= PrepareLastParty;
        TownTrigger.OnEnterTown -= CheckRunes;
        TownTrigger.OnExitTown -= SendHome;
        // A player who closes the game in the middle of the party gets it again.
        if (IsPlaying)
            Stop();
    }

    private void ChangeCondition() =>
        DataSaveManager.Instance.Together(() =>
        {
            CutsceneWasPlayedCondition.SetMetStatus(false);
            PlayCutsceneCondition.SetMetStatus(true);
        });

    private void PrepareLastParty() => LastPartyWasHeld.SetMetStatus(false);

    private void CheckRunes()
    {
        if (CutsceneWasPlayedCondition.IsMet || IsPlaying)
            return;

        _arrival?.Stop();
        OnArrival.Raise();
        _arrival = Run(Arrive());
    }

    private IEnumerator<Wait> Arrive()
    {
        yield return Wait.Until(() =>
            AdsConfig.Instance.InterstitialState == InterstitialShowState.Hidden && GreatMoment.IsPlayerAt(this)
        );
        PlayCutscene();
    }

    private void PlayCutscene()
    {
        IsPlaying = true;
        var isLast = LastBossCondition.IsMet && !LastPartyWasHeld.IsMet;
        var duration = isLast ? LongDuration : Duration;
        Moment.Duration = duration;
        // A player who starts the game at the party would otherwise stand with his back to the camera.
        if (PlayerFacade.Instance is { } guest)
            guest.SetTargetRotation(Angles.Look((Moment.Camera.Transform.Position - guest.Transform.Position).Flat()));
        Moment.Show();
        CutsceneState.ChangeAndRegister();
        CelebrationsSound.PlaySound();
        ThrowConfetti();
        _throwing = Every(SecondsBetweenConfetti, ThrowConfetti);
        if (isLast)
            _burning = Every(SecondsBetweenFireworks, BurnFirework);
        OnStarted.Raise(isLast);
        Later(duration, CutsceneEnded);
    }

    private void Stop()
    {
        IsPlaying = false;
        _throwing?.Stop();
        _burning?.Stop();
        CutsceneState.ChangeToPreviousState();
    }

    private void CutsceneEnded()
    {
        Stop();
        DataSaveManager.Instance.Together(() =>
        {
            CutsceneWasPlayedCondition.SetMetStatus(true);
            PlayCutsceneCondition.SetMetStatus(false);
            if (LastBossCondition.IsMet)
                LastPartyWasHeld.SetMetStatus(true);
        });
    }

    private void ThrowConfetti()
    {
        foreach (var paper in Confetti)
            paper.Play();
    }

    private void BurnFirework()
    {
        Dice.Pick(Fireworks).Play();
        FireworkSound.PlaySound();
    }

    private void SendHome()
    {
        _arrival?.Stop();
        OnOver.Raise();
    }
}
