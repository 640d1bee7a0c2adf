using Torvik.Items;
using Torvik.Shop;
using Torvik.StandingStill;
using Torvik.Ui;
using Velmora.Levels;

namespace Torvik.Drills;

/// <summary>The map of the course. It shows the player's progress, and starts the level that he chooses.</summary>
public sealed class DrillBoard : Component
{
    public required Page<DrillPage, int> Page { get; init; }

    /// <summary>The animation of the screen.</summary>
    public required UiAnimScalable Anim { get; init; }

    /// <summary>The map in the picture, with its camera. It is off while nobody looks.</summary>
    public required GameObject Map { get; init; }
    public required IReadOnlyList<LevelConfigVisualizer> Levels { get; init; }

    /// <inheritdoc cref="FireDrill.Prizes"/>
    public required IReadOnlyList<OfferItem> Prizes { get; init; }

    protected override void OnCreate()
    {
        Anim.OnShow.Add(Open);
        Anim.OnHide.Add(Close);
        Page.Wished += Choose;
        Map.Active = false;
    }

    protected override void OnStart()
    {
        if (LevelsSelector.Instance is { } selector)
            selector.LevelSelected += Leave;
    }

    protected override void OnDestroy()
    {
        Anim.OnShow.Remove(Open);
        Anim.OnHide.Remove(Close);
        Page.Wished -= Choose;
        if (LevelsSelector.Instance is { } selector)
            selector.LevelSelected -= Leave;
    }

    private static void Choose(int level)
    {
        // The newest level goes on from where the player stopped; the others are run from the start, for their time.
        if (level == LevelsCollection.Instance.UnlockedLevelIndex)
            LevelsSelector.Instance?.SelectNextLevel();
        else
            LevelsSelector.Instance?.SelectLevel(level, chunk: 0);
    }

    private static void Leave(int level, int chunk)
    {
        PlayerUiTriggerInteractor.Instance?.Hide();
        PlayerUiTriggerInteractor.Instance?.ResetToDefaultState();
    }

    private void Open()
    {
        Map.Active = true;
        var open = LevelsCollection.Instance.UnlockedLevelIndex;
        for (var i = 0; i < Levels.Count; i++)
        {
            Levels[i].Initialize();
            if (i == open)
                continue;
            foreach (var point in Levels[i].EntryPoints)
                point.SetState(i < open ? EntryPointState.Completed : EntryPointState.Locked);
        }
        Page.Show(new DrillPage([.. Levels.Select((level, i) => Describe(level.LevelConfig, i, open))]));
    }

    private void Close() => Map.Active = false;

    private DrillCard Describe(LevelConfig level, int index, int open) =>
        new(
            index,
            level.SavePrefix,
            FireDrill.BestTimeOf(level).Value / 10f,
            index < open ? null : Prizes[index].Prize,
            index <= open
        );
}

public sealed record DrillPage(IReadOnlyList<DrillCard> Levels);

/// <param name="Name">The text key of the name.</param>
/// <param name="BestTime">The best time in seconds; 0 if there is none yet.</param>
/// <param name="Prize">The prize; null once it is won.</param>
public sealed record DrillCard(int Index, string Name, float BestTime, Prize? Prize, bool IsOpen);
