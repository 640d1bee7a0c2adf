using Torvik.Bosses;
using Torvik.Cameras;
using Torvik.Enemies;
using Torvik.Enemies.Zones;
using Torvik.Enemies.Zones.Rewards;
using Torvik.Hero;
using Torvik.Travel;

namespace Torvik.Content.Bosses;

/// <summary>
/// When she has had enough, the Landlady puts her glasses on again, reads the lease for the first time, and signs.
/// Eleven floors of debt are over, and there is tea.
/// </summary>
public sealed class LeaseSigning : Component
{
    private const float SecondsToTurn = .8f;
    private const float SecondsToRead = 3.2f;
    private const float SecondsToSay = 2.4f;
    private const float SecondsOfTea = 2.6f;

    /// <summary>Seconds until the tea is over. Nobody should have a prize in his hands before that.</summary>
    private static readonly float Duration =
        AshworthClips.Yields.Length
        + AshworthClips.PutsGlassesOn.Length
        + SecondsToRead
        + SecondsToSay
        + AshworthClips.Signs.Length
        + SecondsOfTea;

    private BossView _view = null!;
    private GameObject? _label;
    private bool _isAlone;

    public required Animator Lady { get; init; }
    public required BossVoice Voice { get; init; }

    /// <summary>Raised when the pen comes down on the line.</summary>
    public Signal OnSigned { get; } = [];

    /// <summary>False if the player has gone home: a scald can fell her while he is on his way there.</summary>
    private bool IsPlayerHere =>
        Need<Enemy>().Arena.OrNull()?.Get<CombatZone>() is { } court && GreatMoment.IsPlayerAt(court);

    protected override void OnCreate()
    {
        _view = GameObject.Add(new BossView(priority: 13, distance: 19, pitch: 20, middle: .24f, height: 8.4f));
        Need<Enemy>().Dead += Begin;
    }

    protected override void OnDestroy() => Need<Enemy>().Dead -= Begin;

    protected override void OnDisable()
    {
        StopRoutines();
        Clear();
    }

    /// <summary>When the player goes home meanwhile, the scene ends.</summary>
    protected override void OnFrame()
    {
        if (_isAlone && !IsPlayerHere)
            Clear();
    }

    private void Begin(Enemy lady)
    {
        StopRoutines();
        lady.Arena?.Get<CombatZone>()?.SecondsToPrize = Duration;
        if (lady.Arena?.Get<CombatZoneChestReward>() is { } chest)
            LayBeside(chest);
        Run(Sign());
    }

    private IEnumerator<Wait> Sign()
    {
        // The state that death would have asked for comes with the next frame.
        yield return Wait.Frame;
        Voice.Hush();
        if (PlayerFacade.Instance is { } player && IsPlayerHere)
            Invite(player);
        // She reads it out, facing the camera.
        Transform.RotateTo(new(0, 180, 0), SecondsToTurn);
        Lady.Play("Yields", fade: .1f);
        yield return Wait.Seconds(AshworthClips.Yields.Length + AshworthClips.PutsGlassesOn.Length);
        yield return Wait.Seconds(SecondsToRead / 2);
        Voice.Say("talk_ashworth_2");
        yield return Wait.Seconds(SecondsToRead / 2 + SecondsToSay);
        Lady.Play("Signs", fade: .3f);
        yield return Wait.Seconds(AshworthClips.PenLeavesHair + 1.6f);
        _label = ImpoundLabel.Build(Lady.Transform, new(1.1f, 2.1f, 2.6f), "paid");
        GameObject.Scene!.Add(_label);
        OnSigned.Raise();
        yield return Wait.Seconds(AshworthClips.Signs.Length - AshworthClips.PenLeavesHair - 1.6f);
        // It would hang in front of her cup.
        TakeLabelOff();
        Lady.Play("Sips", fade: .4f);
        // The last word of all: only then do chest, buttons and notices come back.
        Voice.Say("talk_ashworth_tea");
        yield return Wait.Seconds(SecondsOfTea);
        Clear();
        // No rune lies here that would point to the party at home when it is taken.
        if (IsPlayerHere)
            BackToTownArrowHintInBonusCave.Instance?.StartHintShowCounting();
    }

    /// <summary>Leads the player to a place where he sees her face, not her back.</summary>
    private void Invite(PlayerFacade player)
    {
        var beside = Transform.Position + new Vector3(3.4f, 0, -4.6f);
        if (Game.Current.Navigation.Sample(beside, 2, out var ground))
            player.TweenToPosition(ground, SecondsToTurn);
        player.SetTargetRotation(Angles.Look((Transform.Position - beside).Flat()));
        _view.Show(player.Transform);
        SetAlone(true);
    }

    /// <summary>
    /// While the scene runs, nothing lies over the picture and the player cannot run away: this is what eleven floors
    /// were for.
    /// </summary>
    private void SetAlone(bool isAlone)
    {
        if (_isAlone == isAlone)
            return;

        _isAlone = isAlone;
        if (isAlone)
        {
            PlayerFacade.Instance?.Films.Lock(this);
            ScreenStates.Cutscene.ChangeAndRegister();
            return;
        }
        PlayerFacade.Instance?.Films.Unlock(this);
        if (ScreenStates.Cutscene.IsActive)
            ScreenStates.Cutscene.ChangeToPreviousState();
    }

    /// <summary>Moves the chest aside: she stays where she sits, and it might come down there.</summary>
    private void LayBeside(CombatZoneChestReward chest)
    {
        var beside = Transform.Position + new Vector3(-4.4f, 0, -5.4f);
        if (Game.Current.Navigation.Sample(beside, 3, out var ground))
            chest.Aside = ground - chest.Transform.Position;
    }

    private void Clear()
    {
        SetAlone(false);
        _view.Hide();
        TakeLabelOff();
    }

    private void TakeLabelOff()
    {
        _label.OrNull()?.Destroy();
        _label = null;
    }
}
