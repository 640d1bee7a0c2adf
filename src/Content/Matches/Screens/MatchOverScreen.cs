/*
 * Builds the full-screen end of a match and, apart from it, the banner on which a reward can be
 * multiplied. Build makes a page and has Tell draw the outcome that is shown on it; the button
 * sends the wish to go on back through that page, when it is pressed or when its time is up.
 * RewardBanner gives its view the text, the group and the clock that it draws, so the caller
 * steers the banner through that view. Clock lays its areas before the hand and gives the list of
 * them to its RewardClock.
 */
using Oskel;
using Torvik.Content.Sounds;
using Torvik.Luck;
using Torvik.Manipulators;
using Torvik.Monetization;
using Torvik.Multiplayer;
using Torvik.Ui;
using static Kits.Ui;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content.Matches;

/// <summary>
/// Says whether the match is won or lost. It leaves the middle of the picture to the chest, or to the rest of the till.
/// </summary>
public static class MatchOverScreen
{
    /// <summary>
    /// The reward banner adds one to this level, so it lies above the end of the match when both
    /// are open.
    /// </summary>
    private const int Order = CanvasLevels.Prizes;

    /// <param name="page">Tell it how it ended. It wishes to go on, after five seconds by itself.</param>
    public static GameObject Build(out Page<MatchOutcome, bool> page)
    {
        // A lambda cannot capture an out parameter, so the page is also kept in a local. Canvas,
        // part and button must share this one page, or the button's wish would not reach the
        // caller.
        var shown = page = new Page<MatchOutcome, bool>();
        return Canvas("Match Over", Order, NarrowScreen)[
            GameSounds.Victory.ToObject(out var song),
            Box()[shown.Part(static outcome => outcome, outcome => Tell(shown, outcome))]
                .Fades(0.25f)
                .In(ScreenStates.MatchOver)
                .Tune<UiAnimScalable>(screen =>
                    screen.OnShow.Add(() =>
                    {
                        // A lost match has no song, and neither has a page on which nothing is
                        // shown yet, because the pattern does not match null.
                        if (shown.Shown is { IsWon: true })
                            song.PlaySound();
                    })
                )
        ]
            .With(shown);
    }

    /// <summary>
    /// The text keys are put together from the match, the ending and, for the line at the bottom,
    /// "_text". A won match "m" asks for "m_is_won" and "m_is_won_text", so a new kind of match
    /// needs four texts.
    /// </summary>
    private static GameObject Tell(Page<MatchOutcome, bool> page, MatchOutcome outcome)
    {
        const float ClockSize = 36;
        var isWon = outcome.IsWon;
        var (end, color) = isWon ? ("is_won", Palette.Green) : ("is_lost", Palette.Navy);
        // A disc of 23 is laid over the middle of this one of 36, so a rim of 6.5 stays in sight.
        // The radial fill lets PressedByTime show the time on that rim.
        var clock = Light(Panels.Disc, ClockSize, Color.White)
            .At(At.Center)
            .Tune<Image>(static ring => ring.Fill = Fill.Radial);
        var next = Image(Panels.Button(color))
            .Size(300, 72)
            .At(At.Bottom, 0, 30)
            .OnClick(() => page.Wish(true))[
                Localized("go_on", TextStyles.Button).Fill((62, 2, 62, 8)),
                Box().Size(ClockSize).At(At.Right, 18, 3)[
                    Light(Panels.Disc, ClockSize, Palette.Ink.WithAlpha(0.4f)).At(At.Center),
                    clock,
                    Light(Panels.Disc, ClockSize - 13, color.Darker(0.25f)).At(At.Center)
                ]
            ]
            .With(new PressedByTime { Clock = clock.Need<Image>() });
        // Listed from back to front, so that the paper falls behind the icon and the ribbon. A
        // loser gets null in place of the confetti.
        return Box()
            .Fill()[
                Image(Scenery.Vignette).Fill().Tune<Image>(static shade => shade.IsStretched = true),
                Plain(Palette.Veil.WithAlpha(0), Palette.Ink.WithAlpha(0.9f)).BottomBar(240),
                Light(Panels.Rays, 1300, (isWon ? Palette.Gold : Palette.Blue).WithAlpha(isWon ? 0.8f : 0.3f))
                    .At(At.Top, 0, -500)
                    .Center()
                    .Turns(9),
                isWon ? Triumphs.Confetti(Palette.Green, playsAtOnce: true).At(At.Top, 0, 130) : null,
                Falling(isWon),
                Goal(outcome).Pops(0.35f, 0.1f).WithItsScreen(),
                Image(Panels.Ribbon(color))
                    .Size(700, 116)
                    .At(At.Top, 0, 150)[
                        Localized(
                                $"{outcome.Match}_{end}",
                                TextStyles.Title with
                                {
                                    Size = 56,
                                    Outline = 4.8f,
                                    Drop = 4.6f,
                                }
                            )
                            .Fill((70, 0, 70, 22))
                    ]
                    .Pops(0.15f, 0.2f)
                    .WithItsScreen(),
                Localized($"{outcome.Match}_{end}_text", TextStyles.Heading with { Size = 27 })
                    .BottomBar(44, (30, 0, 30, 116)),
                Box().With<SafeArea>()[next]
            ]
            .WithKeys(next.Need<Button>(), first: next.Need<Button>());
    }

    /// <summary>The thing that the match was about: it jumps for joy, or hangs its head.</summary>
    private static GameObject Goal(MatchOutcome outcome)
    {
        const float Size = 150;
        // A mode other than that of Neighbours gets the look of ClosingTime, so the till appears
        // for it.
        var icon = Icon(MatchLook.Of(outcome.Match).Goal, Size).At(At.Center);
        return Box().Size(Size).At(At.Top, 0, 8)[
            outcome.IsWon
                ? icon.With(
                    new Acting
                    {
                        Y = Curve.Smooth((0, 0), (0.2f, 22), (0.4f, 0), (0.5f, 7), (0.6f, 0), (1, 0)),
                        Turn = Curve.Smooth((0, 0), (0.2f, 7), (0.4f, -5), (0.6f, 0), (1, 0)),
                        Period = 1.5f,
                    }
                )
                : icon.Tune<Image>(static fallen => fallen.Color = Palette.Resting)
                    .Turn(-13)
                    .With<Floating>(static fallen => (fallen.Way, fallen.Period) = (new(0, 3), 3.4f))
        ];
    }

    /// <summary>Paper that falls as long as the player looks, and is coloured only for winners.</summary>
    private static GameObject Falling(bool isWon) =>
        new GameObject("Falling")
        {
            new ParticleSystem
            {
                // With a mean lifetime of 3.6, about 26 * 3.6 = 94 pieces are in the air for a
                // winner and 32 for a loser. The loser's are warmed up, so that paper is already
                // falling when the screen appears.
                Rate = isWon ? 26 : 9,
                Loops = true,
                Prewarm = isWon ? 0 : 3,
                Shape = new Cone(180, 560),
                Speed = (10, 70),
                Lifetime = (2.6f, 4.6f),
                Size = (5, 11),
                Spin = (-200, 200),
                Look = new Picture(Panels.Block),
                Gravity = isWon ? 110 : 50,
                Color = isWon ? Palette.Gold : Color.White.WithAlpha(0.8f),
                OtherColor = isWon ? Palette.Crimson : Palette.TextDim,
            },
            new ParticleGraphic(),
        }
            .Size(10)
            .At(At.Top, 0, -30);

    /// <summary>One number, and everything that it took. A film brings it several times.</summary>
    /// <param name="icon">The icon behind the number, as in "star".</param>
    public static GameObject RewardBanner(string icon, out GameOverRewardView banner)
    {
        var text = Text("", TextStyles.Gold with { Size = 64, Outline = 5, Drop = 5 });
        // The same group goes to the view and onto the veil, so the whole banner stays invisible
        // until its alpha is raised.
        var group = new CanvasGroup { Alpha = 0 };
        var coins = GameSounds.Reward.ToObject(out var sound);
        var confetti = Triumphs.Confetti(Palette.Green, playsAtOnce: false).At(At.Center);
        var clock = Clock();
        var view = banner = new GameOverRewardView
        {
            RewardTexts = [text.Need<Label>()],
            Group = group,
            Icon = icon,
            Clock = clock.Need<RewardClock>(),
        };
        // The confetti is built not to play at once, so that it bursts here, when the number is
        // multiplied.
        view.OnMultiplied.Add(() =>
        {
            sound.PlaySound();
            confetti.Need<ParticleSystem>().Play();
        });
        // Nothing below the banner may look as if it could be pressed.
        var veil = Plain(Palette.Veil.WithAlpha(.98f))
            .Fill()
            .With(group)
            .OnClick(() =>
            {
                sound.PlaySound();
                view.Click();
            })[
            Light(Panels.Rays, 900, Palette.Gold.WithAlpha(0.6f)).At(At.Center).Turns(),
            Column(10).FitContent().At(At.Center)[
                Image(Panels.Banner).Size(460, 170)[confetti, text.Fill((24, 10, 24, 14))],
                clock,
                Localized("match_take_reward", TextStyles.Heading).Size(460, 40)
            ]
        ];
        return Canvas("Match Reward", Order + 1, NarrowScreen)[
            veil.WithKeys(veil.Need<Button>(), first: veil.Need<Button>()),
            coins
        ]
            .With(view);
    }

    private static GameObject Clock()
    {
        const float Size = 220;
        const float Speed = 240;

        // The box turns about its middle and takes the bar at its top with it. The bar is 96 long
        // in a half of 100, so it ends 4 short of the centre, under the disc of 26. Unscaled time
        // keeps the hand moving when the game's time stands still.
        var hand = Box()
            .Size(Size - 20)
            .At(At.Center)[Icon(Panels.Block, 0).Size(9, Size / 2 - 14).At(At.Top)]
            .With(new Rotator { RotationSpeed = new(0, 0, -Speed), UnscaledTime = true });
        // The areas join the face in the calls below, before the hand does, so the hand lies above
        // them.
        var face = Image(Panels.MapDisc).Size(Size).At(At.Top);
        var areas = new List<ClockRewardArea>();
        // Starts and sizes are shares of the whole circle. Each area starts where the last one
        // ends, and the sizes add up to 1. Twice covers .7 and thrice .3, so a hand stopped by
        // chance gives 2.3 on average.
        AddArea(0, .35f, 2, Palette.Blue);
        AddArea(.35f, .15f, 3, Palette.Purple);
        AddArea(.5f, .35f, 2, Palette.Blue);
        AddArea(.85f, .15f, 3, Palette.Purple);
        return Box()
            .Size(Size, Size + 84)
            .OnClick(null)[
                face[hand, Icon(Panels.Disc, 26).At(At.Center)],
                Image(Panels.Button(Palette.Purple))
                    .Size(Size, 70)
                    .At(At.Bottom)[Text("", TextStyles.Button).Fill((10, 2, 10, 8))]
                    .With<MultiplierGetButton>()
            ]
            .With(
                new RewardClock
                {
                    Areas = areas,
                    Hand = hand.Need<Rotator>(),
                    Film = Advertisements.MatchReward,
                }
            );

        void AddArea(float start, float size, int multiplier, Color color)
        {
            // The number stands 220 / 3.2 = 68.75 from the middle of a box that shares its centre
            // with the clock. Turning the container therefore carries the number along a circle.
            var text = Text("", TextStyles.Number).At(At.Center, 0, Size / 3.2f);
            var container = Box().Size(Size).At(At.Center)[text];
            var part = Image(Panels.Disc, color)
                .Size(Size - 20)
                .At(At.Center)
                .Tune<Image>(static i => i.Fill = Fill.Radial);
            var area = new ClockRewardArea
            {
                FillImage = part.Need<Image>(),
                MultiplierText = text.Need<Label>(),
                MultiplierContainer = container.Transform,
                HoverColor = Palette.Gold,
                LooseColor = Palette.Grey,
            };
            face.Add(part[container].With(area));
            area.Init(start, size, multiplier);
            areas.Add(area);
        }
    }
}
