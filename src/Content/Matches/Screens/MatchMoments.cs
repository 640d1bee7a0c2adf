using Oskel;
using Torvik.Content.Sounds;
using Torvik.Localization;
using Torvik.Multiplayer;
using Torvik.Ui;
using static Kits.Ui;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content.Matches;

/// <summary>What comes and goes during a match: an alarm, the seconds until the player is back.</summary>
[Content]
public static class MatchMoments
{
    private const int Order = CanvasLevels.Hud + 1;
    private const int AlarmBlows = 3;

    /// <summary>Somebody beats a pan. The sound is heard above all pans with which people fight.</summary>
    public static OskelSoundAsset AlarmPan =>
        Assets.Asset<OskelSoundAsset>(static sound => sound.Use(AlarmBlows, FightSounds.PanBong));

    /// <param name="icon">The icon of the thing that is defended, as in "till".</param>
    /// <param name="alarm">Tell it what is hit.</param>
    public static GameObject Alarm(string icon, out NexusAlarm alarm)
    {
        const float Size = 74;
        var arrow = Box().Size(Size + 56).At(At.Center)[Icon("right", 46).At(At.Right, -8)].KeepSides();
        var anchor = new WorldAnchor { EdgeMargin = new(132, 186), Point = new(0, 1.5f, 0) };
        var sign = Box()
            .Size(Size)[
                Light(Panels.Glow, Size * 2.6f, Palette.Danger).At(At.Center).With<Pulsing>(),
                arrow,
                Icon(Panels.Round(Palette.Red), Size).At(At.Center),
                Icon(icon, Size * 0.62f).At(At.Center, 0, 1),
                Icon("alert", 30).At(At.TopRight, -6, -8)
            ]
            .Pops()
            .Tune<UiAnimScalable>(static anim => anim.StartAction = UiAnimScalable.StartState.Hidden);
        alarm = new NexusAlarm
        {
            Anchor = anchor,
            Arrow = arrow,
            Anim = sign.Need<UiAnimScalable>(),
        };
        var pan = AlarmPan.ToObject(out var bong, volume: .8f);
        alarm.Raised.Add(() => Beat(bong));
        var canvas = Canvas("Nexus Alarm", Order, NarrowScreen)[
            Box().Size(0).At(At.Center)[sign.At(At.Center)].With(anchor).With(alarm),
            pan
        ];
        canvas.Need<Canvas>().TakesPointer = false;
        return canvas.KeepSides();
    }

    /// <summary>Beats the pan quicker than anybody fights.</summary>
    private static void Beat(OskelSoundSourceCompatibilityWrapper bong)
    {
        const float Pause = .17f;

        for (var i = 0; i < AlarmBlows; i++)
            bong.Later(i * Pause, bong.PlaySound);
    }

    /// <summary>
    /// Says what to do, over the first look at the place. Players have read before what the match is about, while they
    /// waited.
    /// </summary>
    /// <param name="match">The text key of the kind of match.</param>
    /// <param name="banner">Let it show when the match begins.</param>
    public static GameObject Opening(string match, out OpeningBanner banner)
    {
        var whole = Box()
            .Size(720, 190)
            .At(At.Top, 0, 150)[
                Light(Panels.Rays, 760, Palette.Sunbeam.WithAlpha(0.5f)).At(At.Center).Turns(),
                Image(Panels.Plate).BottomBar(94, (40, 0, 40, 2))[
                    LocalizedParagraph(match + "_begin", TextStyles.Number).Fill((20, 24, 20, 8))
                ],
                Image(Panels.Ribbon(MatchLook.Of(match).Color)).Size(560, 104).At(At.Top)[
                    Localized(match, TextStyles.Title with { Size = 48, Outline = 4.4f, Drop = 4 })
                        .Fill((64, 0, 64, 20))
                ]
            ]
            .Pops()
            .Tune<UiAnimScalable>(static anim => anim.StartAction = UiAnimScalable.StartState.Hidden);
        banner = new OpeningBanner { Anim = whole.Need<UiAnimScalable>() };
        var canvas = Canvas("Match Opening", Order, NarrowScreen)[whole].With(banner);
        canvas.Need<Canvas>().TakesPointer = false;
        return canvas;
    }

    /// <summary>
    /// The seconds until the player is back. It leaves most of the picture to the players who go on fighting.
    /// </summary>
    /// <param name="counter">Tell it how long it takes.</param>
    public static GameObject BackIn(out BackCounter counter)
    {
        const float Size = 148;
        var words = Localized("match_back_in", TextStyles.Title).TopBar(50);
        var number = Text("", TextStyles.Title with { Size = 84, Outline = 6, Drop = 6 }).Fill((0, 0, 0, 8)).Center();
        var ring = Light(Panels.Disc, Size - 12, Palette.Gold)
            .At(At.Center)
            .Tune<Image>(static clock => clock.Fill = Fill.Radial);
        var whole = Box()[
            Image(Scenery.Vignette).Fill().Tune<Image>(static shade => shade.IsStretched = true),
            Box().Size(360, 220).At(At.Bottom, 0, 22)[
                words,
                Box().Size(Size).At(At.Bottom)[
                    Icon(Panels.MapDisc, Size).At(At.Center),
                    ring,
                    Light(Panels.Disc, Size - 40, Palette.Recess).At(At.Center),
                    number
                ]
            ]
        ]
            .Fades(0.25f)
            .Tune<UiAnimScalable>(static anim => anim.StartAction = UiAnimScalable.StartState.Hidden);
        counter = new BackCounter
        {
            Anim = whole.Need<UiAnimScalable>(),
            Words = words.Need<LocalizationTextComponent>(),
            Number = number.Need<Label>(),
            Ring = ring.Need<Image>(),
        };
        var tick = GameSounds.Notice.ToObject(out var sound, volume: .5f);
        counter.Ticked.Add(sound.PlaySound);
        var canvas = Canvas("Back In", Order, NarrowScreen)[whole, tick].With(counter);
        canvas.Need<Canvas>().TakesPointer = false;
        return canvas;
    }
}
