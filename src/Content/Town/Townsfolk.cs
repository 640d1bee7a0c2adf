/*
 * Builds the people of the town, each a game object with a body, a voice, a speech bubble and a
 * Townsperson that holds its lines. Person does the common work. The public methods refine its
 * result with chained helpers such as WithNews and GreetingEvery, which change the Townsperson
 * already added and return the same object, so they can only follow Person. Line joins a text key
 * with a voice, and Mouth and Bubble build the parts for speaking. The names of the keys matter,
 * because Person derives further keys from the first greeting.
 */
using Torvik.Content.Dialogues;
using Torvik.Content.Economy;
using Torvik.Content.Floors;
using Torvik.Content.Models;
using Torvik.Content.Relics;
using Torvik.Content.Sounds;
using Torvik.Content.Trundle;
using Torvik.Dialogues;
using Torvik.Guidance;
using Torvik.Hud;
using Torvik.Localization;
using Torvik.Multiplayer;
using Torvik.Town;
using Torvik.Ui;
using static Kits.Ui;

namespace Torvik.Content.Town;

/// <summary>
/// The people of Lower Tuppence, alive: each stands where it is put, looks at the player and has something to say.
/// </summary>
[Content]
public static class Townsfolk
{
    /// <summary>The height of the bubble's foot, above a person's.</summary>
    private const float BubbleHeight = 3.3f;

    /// <summary>Below the screens of the game.</summary>
    internal const int BubbleOrder = -10;
    /// <summary>
    /// Used as the MaxDistance of a voice. With linear rolloff from a MinDistance of 5, the fading
    /// is spread over the 21 units between.
    /// </summary>
    private const float VoiceReach = 26;

    private static readonly TextStyle Speech = new(17) { Color = Kits.Palette.Ink, Weight = 0.02f };

    public static GameObject Barnaby() =>
        Person(
                Townspeople.Barnaby,
                TownClips.Keeper,
                Voices.Barnaby,
                "talk_barnaby_1",
                "talk_barnaby_2",
                "talk_barnaby_3"
            )
            .WithNews("talk_barnaby_news", Voices.Barnaby);

    public static GameObject Hetta()
    {
        var hetta = Person(
            Townspeople.Hetta,
            TownClips.Smithing,
            Voices.Hetta,
            "talk_hetta_1",
            "talk_hetta_2",
            "talk_hetta_3"
        );
        // Only the Animator is known here. Sparks, glow, sounds and confetti belong to the
        // building, and TownTrade.Smithy fills them in on this component.
        hetta.Add(new Smith { Animator = hetta.Need<Animator>() });
        return hetta.GreetingEvery(240).WithNews("talk_hetta_news", Voices.Hetta);
    }

    /// <summary>
    /// Wilma. Players who come home land in front of her. She repeats the end of her welcome only later.
    /// </summary>
    public static GameObject Wilma() =>
        Person(Townspeople.Wilma, TownClips.Villager, Voices.Wilma, "talk_wilma_3", "talk_wilma_2")
            .GreetingEvery(360)
            .WithNewsOfEveryFloor()
            .WithPartyLines(Voices.Wilma, "party_wilma", "party_wilma_2", "party_wilma_3")
            .With(
                new FirstWelcome
                {
                    Waving = TownClips.Calling,
                    Lines =
                    [
                        Talks.Line(Voices.Wilma, "wilma", Mood.Surprised, "talk_wilma_out"),
                        Talks.Line(Voices.Digger, "digger", Mood.Proud, "talk_digger_1") with
                        {
                            IsPlayer = true,
                        },
                        Talks.Line(Voices.Wilma, "wilma", Mood.Worried, "talk_wilma_1"),
                        Talks.Line(Voices.Wilma, "wilma", Mood.Happy, "talk_wilma_2", gift: "gem"),
                    ],
                    Gift = new(Currencies.Gems, 10),
                }
            );

    public static GameObject Ambrose()
    {
        // He has one greeting only, so each time he greets he repeats it. His pause of 600 seconds
        // is the longest that is set here.
        var ambrose = Person(Townspeople.Ambrose, TownClips.Villager, Voices.Ambrose, "talk_ambrose_1")
            .GreetingEvery(600);
        ambrose.Add(Celebrations.Confetti(new(0, 3, 0), out var confetti));
        // Added after Person has returned, because the cheer needs the confetti from the out
        // variable above. The animator is looked up on Ambrose when the cheer fires.
        ambrose.Add(
            new ProudTeacher
            {
                PlayState = ScreenStates.Gameplay,
                OnCheer = { confetti.Play, () => ambrose.Need<Animator>().Fire(TownClips.Celebrating) },
            }
        );
        return ambrose;
    }

    public static GameObject Nettle() =>
        Person(Townspeople.Nettle, TownClips.Villager, Voices.Nettle, "talk_nettle_1", "talk_nettle_2")
            .GreetingEvery(360);

    /// <param name="movements">His movements, for places where he has something to do.</param>
    public static GameObject Bram(AnimatorController? movements = null) =>
        Person(Townspeople.Bram, movements ?? TownClips.Villager, Voices.Bram, "talk_bram_1", "talk_bram_2");

    /// <summary>
    /// Her second line is news and not a greeting. It is offered while at least one part of a
    /// relic's trophy can go to the museum, and the check runs whenever HasNews is asked, so the
    /// news ends by itself when no such part is left.
    /// </summary>
    public static GameObject Edda() =>
        Person(Townspeople.Edda, TownClips.Villager, Voices.Edda, "talk_edda_1")
            .WithNews(
                "talk_edda_2",
                Voices.Edda,
                static () => RelicList.All.Any(static relic => relic.FullTrophy.Any(static part => part.CanPutInMuseum))
            );

    /// <summary>
    /// WithPartyLines replaces the single party line that Person has set. Its first key,
    /// party_pomfrey, is the same one that Person derives from the greetings.
    /// </summary>
    public static GameObject Pomfrey() =>
        Person(
                Townspeople.Pomfrey,
                TownClips.Villager,
                Voices.Pomfrey,
                "talk_pomfrey_1",
                "talk_pomfrey_2",
                "talk_pomfrey_3"
            )
            .GreetingEvery(240)
            .WithNews("talk_pomfrey_news", Voices.Pomfrey)
            .WithPartyLines(Voices.Pomfrey, "party_pomfrey", "party_pomfrey_2", "party_pomfrey_3");

    /// <summary>
    /// The news needs both conditions: the one for the drains is met, and HasEverPaid is still
    /// false. As soon as the latter turns true, she falls back on her greeting.
    /// </summary>
    public static GameObject Ida() =>
        Person(Townspeople.Ida, TownClips.Villager, Voices.Ida, "talk_ida_1")
            .WithNews(
                "talk_ida_news",
                Voices.Ida,
                static () => Strollers.Opened(CaveList.Drains).IsMet && !NetworkMatchInfo.HasEverPaid
            );

    /// <summary>
    /// Ida behind the only counter that is open. Everybody passes her once a minute, and has heard it.
    /// </summary>
    public static GameObject IdaAtWork() =>
        Person(Townspeople.Ida, TownClips.Villager, Voices.Ida, "talk_ida_market").GreetingEvery(240);

    /// <summary>
    /// Range takes a start and a count, so the keys run from talk_trundle_1 to talk_trundle_6. A
    /// further line needs a higher count as well as its text.
    /// </summary>
    public static GameObject Trundle() =>
        Person(
            TrundleFigure.Trundle,
            TownClips.Villager,
            Voices.Trundle,
            [.. Enumerable.Range(1, 6).Select(static number => $"talk_trundle_{number}")]
        );

    /// <summary>A line that somebody says in that voice.</summary>
    public static SpokenText Line(string key, VoiceCharacter voice) =>
        new(key, voice.Say(LocalizationController.GetString(key)));

    /// <param name="isNew">True while there is news to tell. Null for news that begins when a boss has fallen.</param>
    private static GameObject WithNews(
        this GameObject person,
        string key,
        VoiceCharacter voice,
        Func<bool>? isNew = null
    )
    {
        var speaker = person.Need<Townsperson>();
        // The words are looked up once, here, while HasNews is a function and follows the state of
        // the game.
        speaker.News = Line(key, voice);
        // The comparison is strict: if FloorsWithoutBoss were 2, two floors won would bring no
        // news and the third would start it.
        speaker.HasNews = isNew ?? (static () => CaveList.FloorsWon > TownParties.FloorsWithoutBoss);
        return person;
    }

    /// <summary>
    /// Adds lines for people who stand in the picture of every party: one after the other, boss by boss.
    /// </summary>
    private static GameObject WithPartyLines(this GameObject person, VoiceCharacter voice, params string[] keys)
    {
        SpokenText[] lines = [.. keys.Select(key => Line(key, voice))];
        // Counts the earlier parties round the list: with three lines, 0, 1 and 2 pick the first,
        // second and third, and 3 begins again with the first. At least one key is needed, since
        // an empty list would make this a division by zero.
        person.Need<Townsperson>().PartyLine = () => lines[TownParties.CountEarlierOnes() % lines.Length];
        return person;
    }

    /// <summary>
    /// Sets how often somebody greets. A digger passes some people every other minute: he should hear the same words
    /// only a few times an hour.
    /// </summary>
    private static GameObject GreetingEvery(this GameObject person, float seconds)
    {
        // People for whom this isn't called keep the value that Townsperson itself starts with.
        person.Need<Townsperson>().SecondsBetweenGreetings = seconds;
        return person;
    }

    private static GameObject Person(
        Character character,
        AnimatorController controller,
        VoiceCharacter voice,
        params string[] greetings
    )
    {
        var animator = new Animator
        {
            Rig = character.Rig,
            Controller = controller,
            Culling = AnimatorCulling.Pose,
        };
        var source = Mouth();
        // The centre of the capsule lies at 1.3, half its height of 2.6, so that it stands on the
        // person's foot and doesn't sink into the ground.
        var person = new GameObject(character.Model.Name)
        {
            animator,
            source,
            new SkinnedRenderer { Model = character.Model },
            new ContactShade { Radius = .8f },
            new CapsuleCollider
            {
                Radius = .6f,
                Height = 2.6f,
                Centre = new(0, 1.3f, 0),
            },
        };
        // The person is put together in two steps: the bubble needs the transform of a person that
        // exists, and the Townsperson below needs the bubble.
        person.Add(Bubble(person.Transform, out var bubble));
        // Takes the name from the first greeting: "talk_barnaby_1" splits into talk, barnaby and
        // 1, which leads to the keys party_barnaby and paid_barnaby. There must be a first
        // greeting with an underscore before the name, or the index fails. Texts for both derived
        // keys belong to each new person.
        var who = greetings[0].Split('_')[1];
        var partyLine = Line($"party_{who}", voice);
        // The greeting and the celebration are fired on whichever controller was passed in, also
        // on the movements that Bram may be given.
        person.Add(
            new Townsperson
            {
                Animator = animator,
                Voice = source,
                Bubble = bubble,
                Greetings = [.. greetings.Select(key => Line(key, voice))],
                PartyLine = () => partyLine,
                LastPartyLine = Line($"paid_{who}", voice),
                OnGreet = { () => animator.Fire(TownClips.Greeting) },
                OnCelebrate = { () => animator.Fire(TownClips.Celebrating) },
            }
        );
        return person;
    }

    internal static AudioSource Mouth() =>
        new()
        {
            SpatialBlend = 1,
            MinDistance = 5,
            MaxDistance = VoiceReach,
            Rolloff = AudioRolloff.Linear,
        };

    /// <summary>A bubble with the words of a person or a thing.</summary>
    /// <param name="height">The height of the bubble's foot, above the speaker's.</param>
    internal static GameObject Bubble(Transform speaker, out SpeechBubble bubble, float height = BubbleHeight)
    {
        // Starts empty. The words come later through the SpeechBubble, which gets this label.
        var text = Paragraph("", Speech, 220, TextAlign.Center).With<LocalizationRichTextLabel>();
        var panel = Image(Panels.Bubble)
            .With<Group>(group =>
            {
                group.Flow = Flow.Column;
                group.Along = .5f;
                group.Padding = (14, 10, 14, 12);
            })
            .FitContent()
            .At(At.Bottom, 0, 20)[text];
        // The tail is 26 high and the panel starts at 20, so they overlap by 6 and no gap shows
        // between them. A change of either number has to keep that overlap.
        var tail = Icon(Panels.BubbleTail, 0).Size(34, 26).At(At.Bottom, 0, 0);
        var whole = Box().At(At.Center).Size(300, 20)[panel, tail].Pops(from: .3f);
        var canvas = Canvas("Speech", BubbleOrder, ScreenParts.NarrowScreen)[whole];
        // Ties the bubble to the speaker, so it follows one who moves. The usual height of 3.3
        // leaves .7 between the bubble's foot and the top of a person's capsule at 2.6.
        whole.Add(new WorldAnchor { Target = speaker, Point = new(0, height, 0) });
        whole.Add(
            new StaysInPicture
            {
                Owner = speaker,
                Panel = panel,
                Tail = tail,
            }.As(out var place)
        );
        whole.Add(new ClearOfPlayer { Panel = panel, Tail = tail });
        // Pops has added the animation with the scaling. Starting hidden keeps an empty bubble
        // from showing before anything is said.
        whole.Need<UiAnimScalable>().StartAction = UiAnimScalable.StartState.Hidden;
        // Must be assigned before the handlers below, which bind to the Hide method of this very
        // object.
        bubble = new SpeechBubble
        {
            Text = text.Need<LocalizationRichTextLabel>(),
            Anim = whole.Need<UiAnimScalable>(),
        };
        canvas.Add(bubble);
        place.Left.Add(bubble.Hide);
        // The bubble lies over the picture, but a press goes through it to what is beneath.
        canvas.Add(new CanvasGroup { TakesPointer = false });
        // Entering the inventory or the minimap hides the bubble, so that words don't hang in the
        // picture there.
        canvas.Add(
            new UiAnimStateListener
            {
                ShowStates = [ScreenStates.Inventory, ScreenStates.Minimap],
                OnStateEntered = { bubble.Hide },
            }
        );
        return canvas;
    }
}
