/*
 * Builds what lies over the picture during a match: the list of fellows, the strip with stoves,
 * waves and places, the purse, the controls and the pause button. Build makes the fixed parts at
 * once and leaves rows that come and go to three living lists, then hands the moving parts to a
 * MatchHudView, through which the caller tells how the match stands. The methods below it each
 * make one piece and pass its bars, labels and icons to a small component that changes them later.
 * Strip and boss bars share RoomForStrip and the two tops, so that they move together.
 */
using Torvik.Combat;
using Torvik.Content.Economy;
using Torvik.Multiplayer;
using Torvik.Ui;
using static Kits.Ui;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content.Matches;

/// <summary>
/// What the player must know during a match without looking away from it: what is defended, which enemies come, how the
/// others are.
/// </summary>
public static class MatchHud
{
    /// <summary>
    /// The width of the strip with stoves, waves and places. Waves takes 10 off on either side,
    /// which leaves 420 for its marks.
    /// </summary>
    private const float StripWidth = 440;

    /// <summary>
    /// The width of the window from which the strip has room between the digger's own plate and the purse.
    /// </summary>
    private const float RoomForStrip = 1110;

    /// <summary>The distance from the top of the screen to the strip.</summary>
    private const float StripTop = 10;
    /// <summary>
    /// Leaves room above the strip for two fellows: the list starts at 8, and two rows of 46 with a
    /// gap of 6 end at 106.
    /// </summary>
    private const float NarrowStripTop = 112;
    /// <summary>
    /// The marks are made once and never added to, so this is the most that can be seen at a time.
    /// Side by side they take 13 * 28 = 364 of the 420 units they have.
    /// </summary>
    private const int Marks = 13;
    /// <summary>
    /// The number of level icons under a place. Three of 15 that overlap by 2 take 41 units and
    /// stay within the chip's 46.
    /// </summary>
    private const int Levels = 3;

    /// <summary>
    /// The states in which both the HUD and the purse are shown; a state missing here hides the two
    /// together.
    /// </summary>
    private static UiAnimState[] Seen =>
        [ScreenStates.Gameplay, ScreenStates.Death, ScreenStates.MatchTools, ScreenStates.Temps, ScreenStates.Shop];

    /// <param name="hud">Tell it how the match stands.</param>
    public static GameObject Build(out MatchHudView hud)
    {
        // The key holds what a row draws once and can't change later. A new face means a new row,
        // since name, picture and colour are set in Fellow; health is not in the key, or each hit
        // would make the row anew.
        var fellows = new LivingList<FellowView> { Key = static one => (one.Player, one.Face), Make = Fellow };
        // Name and team are the key, as label and colour are fixed when the bar is made.
        var nexuses = new LivingList<NexusView> { Key = static one => (one.Name, one.Team), Make = Nexus };
        // A chip is built blank and looks the same for any place, so the number will do as key and
        // Make ignores the view.
        var places = new LivingList<PlaceView> { Key = static one => one.Number, Make = static _ => Place() };
        var canvas = Canvas("Match Hud", CanvasLevels.Hud, NarrowScreen)[
            Box()[
                Box().With<SafeArea>()[
                    Column(6)
                        .Size(190, 300)
                        .With(fellows)
                        .With(
                            new ByRoom
                            {
                                Needed = RoomForStrip,
                                Wide = static list => list.At(At.TopLeft, 20, 116),
                                // Above the strip: below it the list would lie over the rest of a boss.
                                Narrow = static list => list.At(At.TopLeft, 20, 8),
                            }
                        ),
                    Column(3)
                        .Stretch()
                        .Size(StripWidth, 130)
                        .With(
                            new ByRoom
                            {
                                Needed = RoomForStrip,
                                Wide = static strip => strip.At(At.Top, 0, StripTop),
                                Narrow = static strip => strip.At(At.Top, 0, NarrowStripTop),
                            }
                        )[
                        Row(14).Stretch().Size(0, 36).With(nexuses),
                        Waves(out var waves),
                        Row(16, along: 0.5f).Size(0, 46).With(places),
                        // Not at the picture's foot, where notes pass.
                        Box().Size(0, 72)[TakingOver(out var takingOver)]
                    ]
                ]
            ]
                .Fades(0.25f)
                .In(Seen)
        ];
        // The canvas covers the whole screen and must not catch presses meant for the game or for
        // other canvases.
        canvas.Need<Canvas>().TakesPointer = false;
        // Can be filled only now: waves and takingOver get their values while the tree above is
        // being built.
        hud = new MatchHudView
        {
            Fellows = fellows,
            Nexuses = nexuses,
            Places = places,
            Waves = waves,
            TakingOver = takingOver,
        };
        return canvas.With(hud);
    }

    /// <summary>The controls of a match, with the bars of bosses below the strip, wherever that is.</summary>
    /// <param name="bossBars">The distance from the top of the strip to the bars.</param>
    public static GameObject Controls(float bossBars)
    {
        // Starts at the wide position; the ByRoom below then sets the bars for the real width.
        // With bossBars at 130 they hang at 140 in a wide window and at 242 in a narrow one, 130
        // below the strip's top both times. GameHud must contain a GlobalHealthBarView, or the
        // next step fails.
        var hud = GameHud.Build(StripTop + bossBars, BackpackGauge.Build());
        hud.GetInChildren<GlobalHealthBarView>()!
            .GameObject.Add(
                new ByRoom
                {
                    Needed = RoomForStrip,
                    Wide = bars => bars.At(At.Top, 0, StripTop + bossBars),
                    Narrow = bars => bars.At(At.Top, 0, NarrowStripTop + bossBars),
                }
            );
        return hud;
    }

    /// <summary>The tokens that the player has to spend tonight, where the purse hangs by day.</summary>
    public static GameObject Purse()
    {
        var bar = Row(30)
            .FitContent()
            .At(At.TopRight, 24, 20)[
                // The plate fades inside another object. Coins that come just then would otherwise fetch the plate
                // back, and take it away for good once they have arrived.
                Box().Size(150, 40).Fades(0.25f).In(Seen)[CurrencyPlates.Plate(Currencies.MatchCoins, 150).Fill()]
            ]
            .AsTopBar(out var flights);
        // The flights lie beside the safe area, not in it, and after the bar, so they are drawn
        // above it.
        var canvas = Canvas("Match Purse", CanvasLevels.Purse, NarrowScreen)[Box().With<SafeArea>()[bar], flights];
        canvas.Need<Canvas>().TakesPointer = false;
        return canvas;
    }

    /// <summary>The button for settings, and for the way out before the end, below the purse.</summary>
    public static GameObject Pause()
    {
        // The purse ends at 20 + 40 = 60, so at 74 the button hangs 14 below it.
        var open = IconButton("pause", Palette.Navy, HudDock.ButtonSize).Pops().In(ScreenStates.Gameplay);
        return PauseScreen.InMatch(open.At(At.TopRight, 24, 74), MatchExit.Ask);
    }

    /// <summary>
    /// Makes the parts for every state of a fellow at once and leaves it to FellowRow to switch
    /// between them. The texts for gone and lost lie on the same spot as the bar, and the seconds
    /// lie on the face, so those that share a spot must not be shown together.
    /// </summary>
    private static GameObject Fellow(FellowView fellow)
    {
        // As high as the plate. The insets of 50 and 52 start right of the face, and the name has
        // 186 - 52 - 10 = 124 units left.
        const float FaceSize = 46;
        // Green is the player's own.
        var color = fellow.Face.Team is { } side ? MatchLook.SideOf(side) : Palette.Health;
        var bar = Bar(color, fellow.Health).BottomBar(13, (50, 0, 12, 7)).WithTrail(out var health);
        var face = Box().Size(FaceSize).At(At.Left)[Faces.Picture(fellow.Face, FaceSize).At(At.Center)];
        var seconds = Text("", TextStyles.Heading).Size(FaceSize).At(At.Left);
        var gone = Localized("match_gone_home", TextStyles.Tiny).BottomBar(19, (52, 0, 14, 4));
        var lost = Localized("match_lost", TextStyles.Tiny).BottomBar(19, (52, 0, 14, 4));
        return Image(Panels.Plate)
            .Size(186, 46)[
                Faces.Name(fellow.Face, TextStyles.Small, 124, TextAlign.Left).TopBar(22, (52, 3, 10, 0)),
                bar,
                gone,
                lost,
                face.With<CanvasGroup>(),
                seconds
            ]
            .With(
                new FellowRow
                {
                    Health = health,
                    Face = face.Need<CanvasGroup>(),
                    BackIn = seconds.Need<Label>(),
                    Gone = gone,
                    Lost = lost,
                }
            );
    }

    /// <summary>A stove's bar. Two that fight each other meet in the middle.</summary>
    private static GameObject Nexus(NexusView nexus)
    {
        var color = nexus.Team is null ? Palette.Gold : MatchLook.SideOf(nexus.Team);
        // The 24 units are kept free at the outer end, where the sign sits. The inner end has
        // none, so that two bars side by side touch.
        Insets room = nexus.IsTheirs ? (0, 5, 24, 5) : (24, 5, 0, 5);
        var bar = Bar(color, nexus.Health).Fill(room).WithTrail(out var fill);
        // The enemy's bar keeps its rest at the outer right end. The trail is a second image and
        // has to be turned as well, or it would run the other way.
        if (nexus.IsTheirs)
            fill.FillImage.Fill = fill.FillTargetImage.Fill = Fill.FromRight;
        // Lies exactly over the bar and can't be seen at alpha 0 until NexusBar raises it. Name
        // and sign come later in the tree and stay readable above it.
        var flash = Image(Panels.Bar(Color.White)).Fill(room).With(new CanvasGroup { Alpha = 0 });
        var sign = Icon(nexus.Icon, 46)
            .At(nexus.IsTheirs ? At.Right : At.Left, -4)
            .Center()
            .With<Floating>(static beat => beat.Period = 0.55f);
        return Box()
            .Size(0, 36)
            .Grow()[bar, flash, Localized(nexus.Name, TextStyles.Small).Fill((46, 0, 46, 2)), sign]
            .With(
                new NexusBar
                {
                    Fill = fill,
                    Sign = sign.Need<Floating>(),
                    Flash = flash.Need<CanvasGroup>(),
                }
            );
    }

    /// <summary>
    /// The track is inset by half a mark, 14 units, so it runs from the middle of the first mark to
    /// the middle of the last when they are spread from edge to edge.
    /// </summary>
    private static GameObject Waves(out WavesPanel panel)
    {
        const float MarkSize = 28;
        var way = Image(Panels.Bar(Palette.Gold)).Fill(2).Tune<Image>(static bar => bar.Amount = 0);
        // The array matters: the marks are gone through twice, for the panel and for the tree.
        // Without it a second set would be made, and the panel would change marks that nobody
        // sees.
        var marks = Enumerable.Range(0, Marks).Select(_ => Mark(MarkSize)).ToArray();
        var text = Text("", TextStyles.Small).Fill((14, 0, 14, 3));
        // Hidden until the panel has a time to show. Its ground is swapped between the usual and
        // the late badge, so the panel gets both.
        var clock = Image(Panels.Badge(Palette.Navy)).Size(216, 28).At(At.Bottom).Center()[text].Hidden();
        panel = new WavesPanel
        {
            Marks = [.. marks.Select(static mark => mark.Need<WaveMark>())],
            Way = way.Need<Image>(),
            Clock = clock,
            ClockText = text.Need<Label>(),
            ClockGround = clock.Need<Image>(),
            UsualGround = Panels.Badge(Palette.Navy),
            LateGround = Panels.Badge(Palette.Red),
        };
        return Box()
            .Size(0, 64)[
                Box().TopBar(MarkSize, (10, 0, 10, 0))[
                    Image(Panels.Track).Fill((MarkSize / 2, 11, MarkSize / 2, 11))[way],
                    Box().Fill()[marks].With(new SpreadOut())
                ],
                clock
            ]
            .With(panel);
    }

    /// <summary>
    /// Number, skull and check share the middle of the mark, and WaveMark gets each by itself to
    /// choose among them. The order of the children puts the glow, 2.3 times as wide as the mark,
    /// behind the ground.
    /// </summary>
    private static GameObject Mark(float size)
    {
        var number = Text("", TextStyles.NumberSmall).Fill((0, 0, 0, 2));
        var boss = Icon("skull", size * 1.1f).At(At.Center, 0, 1);
        var check = Icon("check", size * 0.62f).At(At.Center);
        var glow = Light(Panels.Glow, size * 2.3f, Palette.Danger).At(At.Center).With<Pulsing>();
        var ground = Icon(Panels.Round(Palette.Navy), size).At(At.Center);
        // Looks other than Here and Beaten fall to navy, the colour the ground starts with.
        return Box()
            .Size(size)
            .At(At.Left)[glow, ground, number, boss, check]
            .With(
                new WaveMark
                {
                    Number = number.Need<Label>(),
                    Boss = boss,
                    Check = check,
                    Glow = glow,
                    Ground = ground.Need<Image>(),
                    GroundOf = static look =>
                        Panels.Round(
                            look switch
                            {
                                WaveMark.Look.Here => Palette.Red,
                                WaveMark.Look.Beaten => Palette.Gold,
                                _ => Palette.Navy,
                            }
                        ),
                }
            );
    }

    /// <summary>
    /// The ring is made of stacked discs: a white one of 42 on ink of 46, then ink of 35 over it,
    /// which leaves a rim of 3.5. The ground of 32 and the icon lie on top. Changing the order
    /// would cover the ring or fill it in.
    /// </summary>
    private static GameObject Place()
    {
        const float Size = 46;
        var ground = Light(Panels.Disc, Size - 14, Color.White).At(At.Center);
        // Radial with an amount of 0, so no rim is seen until PlaceChip fills it.
        var ring = Light(Panels.Disc, Size - 4, Color.White)
            .At(At.Center)
            .Tune<Image>(static round => (round.Fill, round.Amount) = (Fill.Radial, 0));
        // Made once as an array, since the chip must hold the very icons that lie in the row.
        GameObject[] levels = [.. Enumerable.Range(0, Levels).Select(static _ => Icon(Panels.StepTaken, 15))];
        return Box()
            .Size(Size)[
                Light(Panels.Disc, Size, Palette.Ink).At(At.Center),
                ring,
                Light(Panels.Disc, Size - 11, Palette.Ink).At(At.Center),
                ground,
                Icon("washing", Size * 0.56f).At(At.Center),
                Row(-2, along: 0.5f).BottomBar(15, (0, 0, 0, -7))[levels]
            ]
            .With(
                new PlaceChip
                {
                    Ground = ground.Need<Image>(),
                    Ring = ring.Need<Image>(),
                    Levels = levels,
                    ColorOf = MatchLook.SideOf,
                }
            );
    }

    /// <summary>
    /// Starts hidden, so it doesn't flash up and shrink away when the HUD appears. It sits in a box
    /// of fixed height in the strip, and so its coming and going moves nothing else.
    /// </summary>
    private static GameObject TakingOver(out TakingOverView view)
    {
        var bar = Bar(Palette.Gold, 0).BottomBar(26).WithTrail(out var fill);
        var whole = Box()
            .Size(300, 62)
            .At(At.Bottom)[
                Localized("match_taking_over", TextStyles.Number).TopBar(30),
                bar,
                Icon("washing", 52).At(At.BottomLeft, -30, -13)
            ]
            .Pops()
            .Tune<UiAnimScalable>(static anim => anim.StartAction = UiAnimScalable.StartState.Hidden);
        view = new TakingOverView { ProgressBar = fill, Anim = whole.Need<UiAnimScalable>() };
        return whole.With(view);
    }
}
