/*
 * Checks the health bars that hang over their owners in the world, and the player's own bar. The
 * bars come from a pool and need GameHud.WorldElements as their screen, so most tests add that
 * first and run a step before the owner joins. Damage goes through the health component, and the
 * tests then read the share, place or presence of the bar. Time has to run before the animated bar
 * is read, because it follows the real one with a delay.
 */
using Kits;
using Torvik.Combat;
using Torvik.Content.Items.Tests;
using Velmora;

namespace Torvik.Content.Hud.Tests;

public sealed class HealthBarTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ABarShowsWhatIsLeftAlsoWhenItsOwnerWasThereBeforeTheScreen(bool withScreen)
    {
        using var game = new TestGame();
        var health = new LegacyHealth { InitHealth = 200, HealthBarPool = HealthBars.EnemyBars };
        var target = new GameObject("Target") { health };
        if (withScreen)
        {
            // The target stands before the screen in the same call, so its health has to cope with
            // a screen that is not there yet.
            game.Game.Scenes.Active.AddAll([target, GameHud.WorldElements()]);
        }
        else
        {
            game.Add(GameHud.WorldElements());
            game.Step();
            game.Add(target);
        }
        game.RunFor(1);
        var bar = health.WorldBar.Bar!;
        Assert.Equal(1, bar.HpBar.CalculatePercent(), .01f);

        health.Add(-50);
        game.RunFor(1);
        // 200 less 50 leaves 150, which is .75 of the whole.
        Assert.Equal(.75f, bar.HpBar.CalculatePercent(), .01f);
        Assert.Equal(.75f, bar.AnimatedHpBar.CalculatePercent(), .01f);
    }

    [Fact]
    public void ABarOfAnotherSizeShowsTheSameShare()
    {
        using var game = new TestGame();
        game.Add(GameHud.WorldElements());
        game.Step();
        var health = new LegacyHealth { InitHealth = 200, HealthBarPool = HealthBars.EnemyBars };
        game.Add(new GameObject("Target") { health });
        game.RunFor(1);
        var bar = health.WorldBar.Bar!;
        var room = new GameObject("Room").Size(400, 30);
        bar.GameObject.Add(room);
        bar.HpBar.Container = bar.AnimatedHpBar.Container = room.Rect;
        health.Add(-50);
        game.Step();
        // The bars have to be set up again after the change of container, and after a step in
        // which the new room gets its size. The share must stay .75 although the full width is now
        // 400.
        bar.SetUpBars();
        game.RunFor(1);

        Assert.Equal((400, 30), (bar.HpBar.TotalSize.X, bar.HpBar.Height));
        Assert.Equal(.75f, bar.HpBar.CalculatePercent(), .01f);
        Assert.Equal(.75f, bar.AnimatedHpBar.CalculatePercent(), .01f);
    }

    /// <summary>
    /// In Arabic the canvas stands mirrored, but the world doesn't. The map keeps its sides by itself.
    /// </summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void ABarHangsOverItsOwnerInEveryLanguage(bool isFromRight, bool keepsSides)
    {
        using var game = new TestGame();
        Canvases.Current.IsFromRight = isFromRight;
        game.Add(new GameObject("Camera", at: new(0, 0, -20)) { new Camera() });
        game.Add(GameHud.WorldElements()).Rect.KeepsSides = keepsSides;
        game.Step();
        var health = new LegacyHealth { HealthBarPool = HealthBars.EnemyBars };
        // The owner stands off the centre on purpose: at x = 0 a mirrored canvas would put the bar
        // in the right place by chance.
        game.Add(new GameObject("Target", at: new(5, 0, 0)) { health });
        game.RunFor(.1f);

        Assert.Equal(Camera.Main!.ToScreen(health.Transform.Position).X, health.WorldBar.Bar!.Rect.Middle.X, 1f);
    }

    /// <summary>
    /// Filing huts are built up again for a player who has fainted, and the clerks of the fire drill get up for its
    /// next run.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AnEnemyThatGetsUpAgainHasABarAgain(bool hasBarOfItsOwn)
    {
        using var game = new TestGame();
        game.Add(GameHud.WorldElements());
        game.Step();
        var target = hasBarOfItsOwn
            ? new GameObject("Hut") { new LegacyHealth { HealthBarPool = HealthBars.EnemyBars } }
            : new GameObject("Clerk")
            {
                new Health(),
                new HealthPresenter { HealthBarPool = HealthBars.EnemyBars },
            };
        if (hasBarOfItsOwn)
            target.Add(new LegacyHealthPresenter());
        game.Add(target);
        var (health, presenter) = (target.Need<IHealth>(), target.Need<IHealthPresenter>());

        health.Kill();
        Assert.Null(presenter.GetBar());
        // A hit on an owner already dead must not fetch a new bar.
        health.Add(-1);
        Assert.Null(presenter.GetBar());

        // There are two ways to rise: LegacyHealth is healed, Health is set up anew. Either must
        // bring back a bar that shows 100.
        if (hasBarOfItsOwn)
            health.HealFully();
        else
            health.Setup(100, 100);
        Assert.Equal(100, presenter.GetBar()?.CurrentHealth);
    }

    [Fact]
    public void AfterARestartThePlayersBarShowsWhatWasLeftAndWhatBurns()
    {
        using var game = new TestGame();
        // The saved share must be written before the player is placed, as it is read when he comes
        // into the game.
        DataSaveManager.Instance.GetProperty("player_health_percent", 1f).Value = .5f;
        game.Add(GameHud.WorldElements());
        game.Step();

        var player = Wardrobe.Place(game);
        var burn = Assets.Create<EffectInfo>(
            "burn",
            effect =>
                (effect.SmallIcon, effect.EffectParams) = (
                    Icons.Star,
                    new() { EffectTime = EffectParamsStruct.Endless }
                )
        );
        // The effect has no end, so its icon must still be active after the 5 s given to the bar
        // to settle.
        player.StatHandler!.EffHandler.AddEffect(burn);
        game.RunFor(5);

        var bar = player.HealthPresenter.GetBar()!;
        Assert.Equal(.5f, bar.HpBar.CalculatePercent(), .01f);
        Assert.Single(bar.EffectManager!.EffectIcons, icon => icon.GameObject.Active);
    }
}
