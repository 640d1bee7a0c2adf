/*
 * Puts two objects for the player's honours into the main scene. Pages builds the achievement and
 * leaderboard screens and sets them under one object, whose HonoursWatch gets the rules from Deeds
 * and Boards and whose HonoursBook gets the screens with their states. Banner builds the strip
 * that announces a deed: Draw lays out one DeedNews for the page, and DeedBanner holds the page,
 * the animation and the sound.
 */
using Oskel;
using Torvik.Content.Sounds;
using Torvik.Honours;
using Torvik.Ui;
using static Kits.Ui;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content.Honours;

/// <summary>The pages with the player's deeds, and the banner that announces them.</summary>
[Content]
public static class HonoursContent
{
    [InScene(Town.MainScene.Key)]
    public static GameObject Pages()
    {
        // The screens come first because their out values are what HonoursBook needs below.
        var deeds = AchievementScreen.Build(out var achievements);
        var places = LeaderScreen.Build(out var leaders, out var guard);
        return new GameObject("Honours")
        {
            new HonoursWatch { Deeds = Deeds.Counted, Scores = Boards.Counted },
            new HonoursBook
            {
                Achievements = achievements,
                Leaders = leaders,
                LeadersGuard = guard,
                AchievementsState = ScreenStates.Achievements,
                LeadersState = ScreenStates.Leaders,
            },
        }[deeds, places];
    }

    [InScene(Town.MainScene.Key)]
    public static GameObject Banner()
    {
        var page = new Page<DeedNews, object>();
        var banner = Box().Size(430, 84).At(At.Top, 0, 104)[page.Part(static one => one, Draw)].Slides(0, 60);
        // Starts hidden, so that no empty strip is seen before there is news.
        banner.Need<UiAnimScalable>().StartAction = UiAnimScalable.StartState.Hidden;
        var canvas = Canvas("Deed Banner", CanvasLevels.Prizes, NarrowScreen)[Box().With<SafeArea>()[banner]]
            .With(page);
        // The banner lies over the game and has nothing to press, so it must not catch the
        // pointer.
        canvas.Need<Canvas>().TakesPointer = false;
        canvas.Add(GameSounds.Reward.ToObject(out var sound, volume: .7f));
        return canvas.With(
            new DeedBanner
            {
                Banner = banner.Need<UiAnimScalable>(),
                Page = page,
                State = ScreenStates.Gameplay,
                Sound = sound,
            }
        );
    }

    /// <summary>
    /// The title keeps 80 free on the right for the badge, which takes 14 + 56 = 70. A deed with 0
    /// points has null in place of the badge.
    /// </summary>
    private static GameObject Draw(DeedNews one) =>
        Image(Panels.Card(CardLook.Legendary)).Fill()[
            Light(Panels.Glow, 150, CardLook.Legendary.Frame.WithAlpha(0.7f)).At(At.Left, -26),
            Icon(one.Icon, 60).At(At.Left, 18, 1),
            Text(one.Title, TextStyles.Number, TextAlign.Left).TopBar(30, (96, 13, 80, 0)),
            Text(one.Text, TextStyles.Small, TextAlign.Left).TopBar(26, (96, 43, 20, 0)),
            one.Points > 0
                ? Badge($"{one.Points}", Palette.Gold, TextStyles.NumberSmall).Size(56, 32).At(At.TopRight, 14, 12)
                : null
        ];
}
