/*
 * Checks when the bar of a boss or guard appears at the top of the screen, what it shows and when
 * it goes. HealthGlobalPresenter, on the enemy, takes a bar from a pool and places it under
 * GlobalHealthBarView. Whether the bar is active depends on the fight, on the introduction and on
 * the enemy's state. The boss tests build a bare boss with AddBoss, while the guard tests spawn a
 * real one on a floor.
 */
using Torvik.Bosses;
using Torvik.Combat;
using Torvik.Content.Enemies;
using Torvik.Content.Enemies.Tests;
using Torvik.Content.Hero.Tests;
using Torvik.Enemies;
using Torvik.Hero.Attacks;

namespace Torvik.Content.Hud.Tests;

public sealed class BossBarTests
{
    [Fact]
    public void ABossHasItsBarAndNameAtTheTopUntilItDies()
    {
        using var game = new TestGame();
        var (place, health, presenter) = AddBoss(game);

        var bar = Assert.Single(place);
        // The bar is there from the start but inactive, so its name can be checked before the
        // fight.
        Assert.False(bar.Active);
        Assert.Equal("Uncle Sump", bar.Need<HealthBarName>().NameText.LocalizedText);

        presenter.ForceBarToBeShown();
        health.Add(-100);
        game.Step();
        // 400 at the start less 100 leaves 300.
        Assert.Equal((true, 300), (bar.Active, presenter.GetBar()?.CurrentHealth));

        // A second Setup in mid-fight must reach the bar at once, without a step in between.
        health.Setup(maxValue: 800, currentValue: 800);
        Assert.Equal(800, presenter.GetBar()?.CurrentHealth);

        health.Kill();
        Assert.Null(presenter.GetBar());
        Assert.Empty(place);
    }

    [Fact]
    public void TheBarWaitsForTheIntroductionAndForTheFight()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        var behaviour = player.Need<PlayerAttackBehaviour>();
        var intro = new Intro();
        var (place, _, presenter) = AddBoss(game, intro);

        // The fight alone is not enough: the intro is not done yet, so the bar stays hidden.
        behaviour.ToggleForceCombat(true);
        Assert.False(place.First().Active);

        intro.IsCutsceneDone = true;
        // The presenter is told to look again after the flag has changed, as the flag is a plain
        // property that notifies nobody.
        presenter.Refresh();
        Assert.True(place.First().Active);

        // The player hits a rock with the pickaxe in the middle of the fight.
        player.IsInCombatZone = true;
        behaviour.ToggleForceCombat(false);
        Assert.True(place.First().Active);

        // Forced combat has ended already, so the zone was the last thing that kept the bar up.
        player.IsInCombatZone = false;
        Assert.False(place.First().Active);
    }

    [Fact]
    public void AGuardThatJoinsAFightHasItsBarOnceItHasArrived()
    {
        using var game = new TestGame();
        var (player, place) = StaffTests.Enter(game);
        // The player must outlast the wait, or the fight could end before the guard's bar appears.
        player.Hittable.SetInvincibility(true);
        player.IsInCombatZone = true;
        game.Add(new GameObject("Screen") { new Canvas(), new GlobalHealthBarView() });

        var guard = BigStamps.OnFloor(1).Spawn(place + new Vector3(0, 0, 6), Quaternion.Identity, "late");
        game.WaitFor(() => guard.Need<HealthGlobalPresenter>().GetBar() is { GameObject.Active: true });
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(960, 720)]
    [InlineData(720, 1280)]
    public void TheBarOfABossDoesNotCoverAPlayerBehindIt(int width, int height)
    {
        using var game = new TestGame();
        // The size is set before the HUD is built, so the layout is made for this screen.
        Display.Current.Pixels = new(width, height);
        game.Add(GameHud.Hud()).GetInChildren<GlobalHealthBarView>()!.GameObject.Add(HealthBars.Boss());
        var camera = new Camera();
        game.Add(new GameObject("Camera") { camera, new CameraRig() });
        var player = game.Add(new GameObject("Player", at: new(4, 0, 14)));
        var view = new BossView(priority: 1, distance: 30, pitch: 47, middle: .38f);
        game.Add(new GameObject("Boss") { view });

        view.Show(player.Transform);
        game.RunFor(3);

        // The viewport counts upwards and Foot downwards, so Y is turned round: .75 on a screen
        // 720 high gives 180 from the top. The point 2.6 above the player's position may reach at
        // most 2 above the foot of the bar.
        var head = (1 - camera.ToViewport(player.Transform.Position + new Vector3(0, 2.6f, 0)).Y) * height;
        Assert.InRange(head, GlobalHealthBarView.Instance!.Foot!.Value - 2, height);
    }

    [Fact]
    public void AGuardKeepsItsBarWhileItChasesThePlayerOutOfItsCamp()
    {
        using var game = new TestGame();
        var (player, place) = StaffTests.Enter(game);
        player.Hittable.SetInvincibility(true);
        player.IsInCombatZone = true;
        game.Add(new GameObject("Screen") { new Canvas(), new GlobalHealthBarView() });
        var guard = BigStamps.OnFloor(1).Spawn(place + new Vector3(0, 0, 12), Quaternion.Identity, "chase");
        var presenter = guard.Need<HealthGlobalPresenter>();
        // The guard must be attacking and have its bar before the player leaves the zone, or the
        // rest would prove nothing about a chase.
        game.WaitFor(() =>
            guard.CurrentState == Enemy.State.Attack && presenter.GetBar() is { GameObject.Active: true }
        );

        player.IsInCombatZone = false;
        // The player no longer counts as fighting, so only the guard's own attack can be keeping
        // the bar up.
        Assert.False(player.IsInCombat);
        Assert.True(presenter.GetBar()!.GameObject.Active);

        guard.ChangeState(Enemy.State.Idle);
        Assert.False(presenter.GetBar()!.GameObject.Active);
    }

    /// <summary>
    /// Aunt Bilge hides her bar for her vote, and what a skill has left behind can fell her meanwhile.
    /// </summary>
    [Fact]
    public void TheNextBossHasItsBarThoughTheLastFellWhileItWasHidden()
    {
        using var game = new TestGame();
        var (_, health, presenter) = AddBoss(game);
        presenter.SetBarOpacity(0);
        health.Kill();

        var next = AddBoss(game).Presenter;

        // Both bosses draw on HealthBars.BossBars, so the next one may be given the bar that was
        // put back at opacity 0. It must be fully visible again.
        Assert.Equal(1, next.GetBar()!.Need<CanvasGroup>().Alpha);
    }

    /// <summary>
    /// Adds the screen before the boss, so the presenter finds a GlobalHealthBarView when it
    /// starts. A further component, such as an intro, goes on the boss before the boss enters the
    /// game.
    /// </summary>
    private static (GameObject Place, LegacyHealth Health, HealthGlobalPresenter Presenter) AddBoss(
        TestGame game,
        Component? more = null
    )
    {
        var place = game.Add(new GameObject("Screen") { new Canvas(), new GlobalHealthBarView() });
        var health = new LegacyHealth { InitHealth = 400, ShowBar = false };
        var presenter = new HealthGlobalPresenter { HealthBarPool = HealthBars.BossBars, BossName = "Uncle Sump" };
        var boss = new GameObject("Boss") { health, presenter };
        if (more is not null)
            boss.Add(more);
        game.Add(boss);
        return (place, health, presenter);
    }

    private sealed class Intro : Component, IBossIntro
    {
        public bool IsCutsceneDone { get; set; }
    }
}
