using Torvik.Caves;
using Torvik.Commentary;
using Torvik.Dialogues;
using Torvik.Guidance;
using Torvik.Hero;
using Torvik.Hud;
using Torvik.Multiplayer;
using Torvik.States;

namespace Torvik.Town;

/// <summary>Somebody of the town: looks at the player who comes near, and greets now and then.</summary>
public sealed class Townsperson : Component
{
    private const float WidestLook = 75;
    private const float DegreesPerSecond = 160;

    /// <summary>By then it is clear who only passes through the town, as every new player does on the way to the first cave.</summary>
    private const float SecondsToSettle = 1;

    /// <summary>What of a look to the side the chest does; the head does the rest.</summary>
    private const float ChestShare = 0.3f;

    private float _look;
    private double _silentUntil;
    private int _nextGreeting;
    private int _greetingsUntilNews;
    private bool _isLastParty;

    /// <summary>What everybody's animator is told while there is something to say.</summary>
    public static readonly AnimBool Talking = new("Talking");

    internal static bool IsAnybodySpeaking =>
        Attention.IsOn(Sight.Bubble | Sight.Talk)
        || FirstWelcome.Instance is { IsAboutToSpeak: true }
        || OpeningBanner.IsInHand;

    /// <summary>A party goes on: somebody has still to say a line of it, and the player has not gone back to a cave.</summary>
    internal static bool IsAnybodyFestive =>
        Game.Current.Scenes.FindAll<Townsperson>().Exists(static person => person.IsFestive);

    /// <summary>
    /// Words lie over every screen, and in caves stay there until it is closed. Whoever has just won or lost a match looks elsewhere.
    /// From beside the picture nobody's can be read.
    /// </summary>
    private bool IsSeen =>
        !CaveLoader.IsLoading
        && !Attention.IsOn(Sight.Screen)
        && NetworkMapGameFlow.Instance is not { IsOver: true }
        && Camera.Main?.Shows(Transform.Position) != false;

    public required Animator Animator { get; set; }
    public SpeechBubble? Bubble { get; set; }
    public AudioSource? Voice { get; set; }

    /// <summary>Said in turn; a new player hears the first one first.</summary>
    public SpokenText[] Greetings { get; set; } = [];

    /// <summary>Said first once there is such news, and again when all greetings were heard.</summary>
    public SpokenText? News { get; set; }
    public Func<bool> HasNews { get; set; } = static () => true;

    /// <summary>Said once at every party.</summary>
    public Func<SpokenText>? PartyLine { get; set; }

    /// <summary>Said instead of it at the great party for the last boss.</summary>
    public SpokenText? LastPartyLine { get; set; }

    /// <summary>From here on it looks at the player.</summary>
    public float SightRadius { get; set; } = 16;

    /// <summary>From here on it greets.</summary>
    public float GreetRadius { get; set; } = 7.5f;

    public float SecondsBetweenGreetings { get; set; } = 45;

    /// <summary>Speaks in large letters instead of a bubble.</summary>
    [Runtime]
    public bool IsInDialogue { get; set; }

    /// <summary>Has still to say its line of the party.</summary>
    [Runtime]
    public bool IsFestive { get; private set; }

    public Signal OnGreet { get; } = [];

    /// <summary>The town has a reason to cheer.</summary>
    public Signal OnCelebrate { get; } = [];

    /// <summary>Greets nobody for as long as after a greeting.</summary>
    public void StaySilent() => _silentUntil = Time.Now + SecondsBetweenGreetings;

    /// <summary>Greets nobody until it has said something else.</summary>
    public void StopGreeting() => _silentUntil = double.PositiveInfinity;

    public void Say(SpokenText line)
    {
        StaySilent();
        Bubble.OrNull()?.Show(line.Key);
        if (line.Voice != null && Voice.Exists())
            Voice.Speak(line.Voice).Forget();
    }

    /// <summary>Says something new, and comes back to it later.</summary>
    public void Tell(SpokenText news)
    {
        (News, _greetingsUntilNews) = (news, Greetings.Length);
        Say(news);
    }

    /// <param name="isLast">The great one for the last boss.</param>
    public void Celebrate(bool isLast)
    {
        _isLastParty = isLast;
        IsFestive = PartyLine != null;
        _silentUntil = 0;
        OnCelebrate.Raise();
    }

    /// <summary>What it had still to say about the party would sound strange by now.</summary>
    public void StopCelebrating() => IsFestive = false;

    protected override void OnStart()
    {
        _silentUntil = Math.Max(_silentUntil, Time.Now + SecondsToSettle);
        if (!Beginning.IsOver)
            return;
        _nextGreeting = Dice.Range(0, Greetings.Length);
        // What was news at an earlier visit is one line among the others by now.
        if (HasNews())
            _greetingsUntilNews = Dice.Range(0, Greetings.Length + 1);
    }

    protected override void OnEnable() => Animator.Posing += TurnHead;

    protected override void OnDisable() => Animator.Posing -= TurnHead;

    protected override void OnFrame()
    {
        Animator.Set(Talking, IsInDialogue || Bubble.OrNull() is { IsShown: true });
        var wanted = 0f;
        if (PlayerFacade.Instance is { } player)
        {
            var way = Transform.ToLocalDirection(player.Transform.Position - Transform.Position);
            var distance = way.AsXZ().Length();
            if (distance < SightRadius)
                wanted = Math.Clamp(float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)), -WidestLook, WidestLook);
            if (distance < GreetRadius && Time.Now >= _silentUntil && !IsAnybodySpeaking && IsSeen)
                Greet();
        }

        var step = DegreesPerSecond * Time.Delta;
        _look += Math.Clamp(wanted - _look, -step, step);
    }

    private void Greet()
    {
        StaySilent();
        OnGreet.Raise();
        if (IsFestive)
        {
            IsFestive = false;
            Say(_isLastParty && LastPartyLine is { } last ? last : PartyLine!());
            return;
        }
        if (Greetings.Length == 0)
            return;

        if (_greetingsUntilNews <= 0 && News != null && HasNews())
        {
            _greetingsUntilNews = Greetings.Length;
            Say(News);
            return;
        }
        _greetingsUntilNews--;
        Say(Greetings[_nextGreeting]);
        _nextGreeting = (_nextGreeting + 1) % Greetings.Length;
    }

    private void TurnHead(Pose pose)
    {
        pose[J.Chest].Y -= _look * ChestShare;
        pose[J.Head].Y -= _look * (1 - ChestShare);
    }
}
