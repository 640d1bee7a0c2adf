using Torvik.Combat;
using Torvik.Content;
using Torvik.Hud;

namespace Torvik.Tests.Hud;

public sealed class BossBarTests
{
    [Fact]
    public void ABossHasItsBarAndNameAtTheTopUntilItDies()
    {
        using var game = new TestGame();
        var place = game.Add(new GameObject("Screen") { new Canvas(), new GlobalHealthBarView() });
        var health = new LegacyHealth { InitHealth = 400, ShowBar = false };
        var presenter = new HealthGlobalPresenter { HealthBarPool = HealthBars.BossBars, BossName = "Uncle Sump" };
        game.Add(new GameObject("Boss") { health, presenter });

        var bar = Assert.Single(place);
        Assert.False(bar.Active);
        Assert.Equal("Uncle Sump", bar.Need<HealthBarName>().NameText.Text);

        presenter.ForceBarToBeShown();
        health.Add(-100);
        game.Step();
        Assert.Equal((true, 300), (bar.Active, presenter.GetBar()?.CurrentHealth));

        health.Kill();
        Assert.Null(presenter.GetBar());
        Assert.Empty(place);
    }
}
