using Torvik.Conditions;
using Torvik.Content.Town;
using Torvik.Hud;
using Torvik.Quests;
using Torvik.StandingStill;
using Torvik.States;
using static Kits.Ui;

namespace Torvik.Content.Quests;

/// <summary>The mayor's board, on the square and on the screen.</summary>
[Content]
public static class ChoreContent
{
    /// <summary>The place in front of the board.</summary>
    private static readonly Vector3 Place = new(7.6f, 0, -12.6f);

    private static readonly Vector3 OverBoard = new(7.5f, 5.2f, -10);

    [InScene(MainScene.Key)]
    public static GameObject Board()
    {
        var screen = ChoreScreen.Build(out var page);
        return new GameObject("Chores")
        {
            new QuestManager
            {
                CollectionDaily = Chores.Today,
                CollectionWeekly = Chores.FewDaysLong,
                CollectionLegendary = Chores.Legendary,
            },
            // These are not in the town, which is switched off while the player is in the tavern.
            new StatisticCounter(),
            new QuestPanel { Page = page, State = ScreenStates.Chores },
        }[screen];
    }

    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject BeforeBoard()
    {
        var place = StandingPlaces.Make(
            Place,
            radius: 1.9f,
            new UiTrigger { State = ScreenStates.Chores, RestartOnSelected = true }
        );
        return new GameObject("Before the chore board")
        {
            place,
            new ShownWhile { Shown = place, IsSo = static () => Beginning.IsOver },
        };
    }

    /// <summary>A note over the board while a reward waits there.</summary>
    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject Mark() =>
        new GameObject("Over the chore board", at: OverBoard).WithSign("quest", 0, HasReward);

    [InScene(MainScene.Key, order: 20)]
    public static void AddButton(SceneParts scene)
    {
        var button = IconButton("quest", Palette.Navy, HudDock.ButtonSize)
            .With<RestsInFights>()
            .WithNews(out var mark)
            .Pops()
            .In(ScreenStates.Gameplay);
        button.Add(new OpenScreenButton { State = ScreenStates.Chores });
        button.Add(new ShownWhile { Shown = mark, IsSo = HasReward });
        scene.AddToDock(button, waysHome: 1);
    }

    private static bool HasReward() => QuestManager.Instance?.HasNotice == true;
}
