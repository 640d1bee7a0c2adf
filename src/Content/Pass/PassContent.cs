/*
 * Adds the pass screen, the premium offer and a dock button to the main scene. Each window is
 * built first and hands out its page, which then goes to the component that drives it. The button
 * and the panel are linked only by the state ScreenStates.Pass, so both must name the same one.
 */
using Torvik.Conditions;
using Torvik.Content.Town;
using Torvik.Hud;
using Torvik.Pass;
using Torvik.Shop;
using static Kits.Ui;

namespace Torvik.Content.Pass;

/// <summary>Puts the pass into the game.</summary>
[Content]
public static class PassContent
{
    [InScene(MainScene.Key)]
    public static GameObject Screen()
    {
        var screen = PassScreen.Build(out var page);
        return new GameObject("Pass")
        {
            new PassPanel
            {
                Page = page,
                State = ScreenStates.Pass,
                GameplayState = ScreenStates.Gameplay,
                Seasons = [PassSeasons.FirstLease, PassSeasons.NightShift],
                Giver = new RewardGiver.Villager("pomfrey", "season_left"),
                Film = Advertisements.PassReward,
            },
        }[screen];
    }

    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject Offer()
    {
        // The window starts hidden, and the popup gets it together with its page.
        var window = PassOfferWindow.Build(out var page).Hidden();
        return new GameObject("Premium Offer")
        {
            new BattlePassPopup { Page = page, Window = window },
        }[window];
    }

    [InScene(MainScene.Key, order: 25)]
    public static void AddButton(SceneParts scene)
    {
        var button = IconButton("wax_seal", Palette.Navy, HudDock.ButtonSize)
            .With<RestsInFights>()
            .WithNews(out var mark)
            .Pops()
            .In(ScreenStates.Gameplay);
        button.Add(new OpenScreenButton { State = ScreenStates.Pass });
        // Without a PassPanel instance the comparison is null == true, which is false, so the mark
        // counts as not to be shown.
        button.Add(
            new ShownWhile { Shown = mark, IsSo = static () => PassPanel.Instance?.HasSomethingToClaim == true }
        );
        scene.AddToDock(button, waysHome: 2);
    }
}
