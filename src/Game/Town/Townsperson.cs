using Torvik.Caves;
using Torvik.Commentary;
using Torvik.Dialogues;
using Torvik.Guidance;
using Torvik.Hero;
using Torvik.Hud;
using Torvik.Multiplayer;
using Torvik.States;

namespace Torvik.Town;

/// <summary>A person of the town, who looks at a player who comes near, and greets him now and then.</summary>
public sealed class Townsperson : Component
{
    private const float WidestLook = 75;
    private const float DegreesPerSecond = 160;

    /// <summary>
    /// Seconds until it greets anybody: by then it is clear whether the player only passes through the town, as every
    /// new player does on the way to the first cave.
    /// </summary>
    private const float SecondsToSettle = 1;

    /// <summary>The part of a look to the side that the chest does; the head does the rest.</summary>
    private const float ChestShare = 0.3f;

    private float _look;
    private double _silentUntil;
    private int _nextGreeting;
    private int _greetingsUntilNews;
    private bool _isLastParty;

    /// <summary>The parameter of the animator that is set while the person speaks.</summary>
    public static readonly AnimBool Talking = new("Talking");

    internal static bool IsAnybodySpeaking =>
        Attention.IsOn(Sight.Bubble | Sight.Talk)
        || FirstWelcome.Instance is { IsAboutToSpeak: true }
        || OpeningBanner.IsInHand;

    /// <summary>
    /// A party goes on: somebody has still to say a line of it, and the player has not gone back to a cave.
    /// </summary>
    internal static bool IsAnybodyFestive =>
        Game.Current.Scenes.FindAll<Townsperson>().Exists(static person => person.IsFestive);

    /// <summary>
    /// True if the player can see the person. Words lie over every screen, and in caves stay there until it is closed.
    /// A player who has just won or lost a match looks elsewhere. Words from outside the picture can't be read.
    /// </summary>
    private bool IsSeen =>
        !CaveLoader.IsLoading
        && !Attention.IsOn(Sight.Screen)
        && NetworkMapGameFlow.Instance is not { IsOver: true }
        && Camera.Main?.Shows(Transform.Position) != false;

    public required Animator Animator { get; set; }
    public SpeechBubble? Bubble { get; set; }
    public AudioSource? Voice { get; set; }

    /// <summary>The greetings, one after the other; a new player hears the first one first.</summary>
    public SpokenText[] Greetings { get; set; } = [];

    /// <summary>
    /// A line that is said first while <see cref="HasNews"/> is true, and again when all greetings were heard.
    /// </summary>
    public SpokenText? News { get; set; }
    public Func<bool> HasNews { get; set; } = static () => true;

    /// <summary>A line for every party, said once.</summary>
    public Func<SpokenText>? PartyLine { get; set; }

    /// <summary>The line instead of that at the great party for the last boss.</summary>
    public SpokenText? LastPartyLine { get; set; }

    /// <summary>The distance from which on the person looks at the player.</summary>
    public float SightRadius { get; set; } = 16;

    /// <summary>The distance from which on the person greets him.</summary>
    public float GreetRadius { get; set; } = 7.5f;

    public float SecondsBetweenGreetings { get; set; } = 45;

    /// <summary>True if the person speaks in large letters instead of a bubble.</summary>
    [Runtime]
    public bool IsInDialogue { get; set; }

    /// <summary>True if the line for the party is still to be said.</summary>
    [Runtime]
    public bool IsFestive { get; private set; }

    public Signal OnGreet { get; } = [];

    /// <summary>Raised when the town celebrates.</summary>
    public Signal OnCelebrate { get; } = [];

    /// <summary>Keeps the person from greeting for as long as after a greeting.</summary>
    public void StaySilent() => _silentUntil = Time.Now + SecondsBetweenGreetings;

    /// <summary>Keeps the person from greeting until something else was said.</summary>
    public void StopGreeting() => _silentUntil = double.PositiveInfinity;

    public void Say(SpokenText line)
    {
        StaySilent();
        Bubble.OrNull()?.Show(line.Key);
        if (line.Voice != null && Voice.Exists())
            Voice.Speak(line.Voice).Forget();
    }

    /// <summary>Says something new, and repeats it later.</summary>
    public void Tell(SpokenText news)
    {
        (News, _greetingsUntilNews) = (news, Greetings.Length);
        Say(news);
    }

    /// <param name="isLast">True for the great party after the last boss.</param>
    public void Celebrate(bool isLast)
    {
        _isLastParty = isLast;
        IsFestive = PartyLine != null;
        _silentUntil = 0;
        OnCelebrate.Raise();
    }

    /// <summary>Drops a line about the party that was not said yet: it would sound strange by now.</summary>
    public void StopCelebrating() => IsFestive = false;

    protected override void OnStart()
    {
        _silentUntil = Math.Max(_silentUntil, Time.Now + SecondsToSettle);
        if (!Beginning.IsOver)
            return;
        _nextGreeting = Dice.Range(0, Greetings.Length);
        // A line that was new at an earlier visit is only one among the others by now.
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
