using Torvik.Content.Economy;
using Torvik.Content.Places;
using Torvik.Hero;
using Torvik.Levels;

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
}
