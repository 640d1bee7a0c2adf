using Torvik.Content.Economy;
using Torvik.Content.Town;
using Torvik.Hero;
using Torvik.Levels;
using Torvik.Ui;

namespace Torvik.Content.Hud.Tests;

public sealed class ExperienceTests
{
    [Fact]
    public void ExperienceCountsAtOnceAndTheBarWaitsForItsStar()
    {
        using var game = new TestGame();
        game.Game.Scenes.Load(MainScene.Key);
        game.WaitFor(static () =>
            PlayerFacade.Instance is { Control.IsLocked: false } && ScreenStates.Gameplay.IsActive
        );
        game.RunFor(1);
        var label = MainLevelLabelContainer.Instance!.Label;

        MainLevelLabelContainer.Instance.AddExp(100);
        Assert.Equal(100, LevelNodes.Main.CurrentExp);
        game.RunFor(.3f);
        Assert.Equal((1, 0), (label.OnTheirWay, label.FillImage.Amount));
        game.WaitFor(() => label.FillImage.Amount > .6f, limit: 4);
        Assert.Equal(0, label.OnTheirWay);
    }

    [Fact]
    public void OfSeveralLevelsAtOnceOnlyTheLastIsRead()
    {
        using var game = new TestGame();
        game.Game.Scenes.Load(MainScene.Key);
        game.WaitFor(static () =>
            PlayerFacade.Instance is { Control.IsLocked: false } && ScreenStates.Gameplay.IsActive
        );
        game.RunFor(1);
        var label = MainLevelLabelContainer.Instance!.Label;
        var levels = new List<int>();
        label.LevelUpOnAnimation += levels.Add;

        MainLevelLabelContainer.Instance.AddExp(2000);
        game.WaitFor(() => levels.Count > 1, limit: 6);
        game.RunFor(.1f);
        var texts = FloatingTextsRoot.Instance!.PoolTransform.GetAllInChildren<FloatingText>();
        var read = texts.Select(static text => text.GetInChildren<Label>()!.Text);
        Assert.Equal($"Level {levels[^1]}", Assert.Single(read, static words => words.StartsWith("Level")));
    }
}
