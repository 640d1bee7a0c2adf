using Torvik.Caves;
using Torvik.Content.Town;
using Torvik.Ui;
using static Kits.Ui;

namespace Torvik.Content.Doors;

/// <summary>The largest words of the game, for its largest moment: another floor is open.</summary>
[Content]
public static class OpenFloorNotice
{
    private const int Order = 7;

    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject Notice()
    {
        var place = Text("", TextStyles.Title with { Size = 58 }).TopBar(78, (70, 10, 70, 0));
        var banner = Image(Panels.Ribbon(Palette.Purple))
            .Size(760, 142)
            .At(At.Top, 0, 96)[
                place,
                ScreenParts.Localized("floor_open", TextStyles.Gold with { Size = 27 }).BottomBar(54, (70, 0, 70, 16))
            ]
            .Pops()
            .Tune<UiAnimScalable>(anim => anim.StartAction = UiAnimScalable.StartState.Hidden);
        var panel = banner.Need<UiAnimScalable>();
        return new GameObject("Floor Notice")
        {
            new Canvas { Order = Order, TakesPointer = false },
            new FloorNotice { Panel = panel, Place = place.Need<Label>() },
            // The notice ends with a scene: a player who leaps home at once comes to a party, and to the mayor's words.
            new UiAnimStateListener { ShowStates = [ScreenStates.Cutscene], OnStateEntered = { panel.Hide } },
        }.PassesOverPlay()[banner];
    }
}
