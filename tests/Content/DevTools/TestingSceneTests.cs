/*
 * Plays through the two scenes for trying things out, the Test Ground and the Footage Sandbox, as
 * a tester would. PaperPainter stands for the tester's panel: Set chooses a value under a label,
 * Press pushes a button, and Read tells what is on it. The tests then look in the scene for what
 * should have changed. Sandbox tests begin with OpenSandbox, since the stage loads over several
 * frames.
 */
using Orlith.TesterGUI;
using Torvik.Caves;
using Torvik.Content.Economy;
using Torvik.DevTools.Footage;
using Torvik.DevTools.Testing;
using Torvik.Enemies;
using Torvik.Hero;
using Torvik.Machines;
using Torvik.Mining;
using Torvik.StandingStill;

namespace Torvik.Content.DevTools.Tests;

public sealed class TestingSceneTests
{
    [Fact]
    public void EverybodyCanBeCalledToTheTestGroundAndSentAway()
    {
        using var game = new TestGame();
        game.Game.Scenes.Load("Test Ground");
        game.RunFor(.5f);
        var enemies = game.Game.Scenes.Find<SpawnEnemiesManager>()!;
        var paper = new PaperPainter(game);

        // One kind at a time, taken away before the next is called, so that a count other than one
        // belongs to the kind named in the message.
        foreach (var kind in EnemiesCollection.Instance.NamesOf(EnemiesCollection.Instance.List))
        {
            paper.Set("Enemy", kind);
            paper.Press("Spawn");
            game.RunFor(.3f);
            Assert.True(enemies.EnemyCount == 1, kind);
            paper.Press("Take away");
            game.RunFor(.1f);
            Assert.Empty(game.Game.Scenes.FindAll<Enemy>());
        }
        paper.Press("Spawn 5");
        game.RunFor(2);
        paper.Press("Kill one");
        Assert.Equal(4, enemies.EnemyCount);
        // A new map sends away the four that are left. The player has to stand on it a second
        // later and not have fallen through.
        paper.Set("Map", "Narrow ways");
        game.RunFor(1);

        Assert.Equal(0, enemies.EnemyCount);
        Assert.True(PlayerFacade.Instance!.Transform.Position.Y > -1);
    }

    [Fact]
    public void FirstAidCostsACoinAndNothingForTheHealthy()
    {
        using var game = new TestGame();
        game.Game.Scenes.Load("Test Ground");
        game.RunFor(.5f);
        var player = PlayerFacade.Instance!;
        Currencies.Coins.Add(2);
        var coins = Currencies.Coins.Value;
        var aid = game.Game.Scenes.Find<UiTriggerTransaction>()!;

        // Asked for directly at full health, the aid takes no coin. Afterwards the hurt player is
        // merely put on the spot, and the trigger does the rest.
        aid.Buy();
        Assert.Equal(coins, Currencies.Coins.Value);
        player.Health.SetPercent(.5f);
        player.Warp(aid.Transform.Position);

        Assert.True(game.RunUntil(() => player.Health.IsFull, 5));
        Assert.Equal(coins - 1, Currencies.Coins.Value);
    }

    [Fact]
    public void WhatWasPushedAboutIsPutBack()
    {
        using var game = new TestGame();
        game.Game.Scenes.Load("Test Ground");
        game.RunFor(.5f);
        var paper = new PaperPainter(game);
        paper.Set("Map", "Yard");
        game.RunFor(1);
        var crate = game.Game.Scenes.FindByName("Hanging crate")!;
        var ball = game.Game.Scenes.FindByName("Hovering ball")!;
        // Noted after the scene has had a second to settle. The comparison a second later shows
        // that both keep still by themselves, so what moves afterwards was moved by the test.
        var (hangs, hovers) = (crate.Transform.Position, ball.Transform.Position);
        game.RunFor(1);
        Assert.InRange(Vector3.Distance(hovers, ball.Transform.Position), 0, .3f);
        Assert.InRange(Vector3.Distance(hangs, crate.Transform.Position), 0, .3f);

        paper.Press("Throw something");
        // Without its hinge the crate falls, and the ball is carried off. Both have to be undone:
        // the crate needs a joint again, or it would not stay up.
        crate.Need<HingeJoint>().Destroy();
        ball.Need<Rigidbody>().Teleport(new(0, 3, 0));
        game.RunFor(.5f);
        Assert.NotNull(game.Game.Scenes.FindByName("Ball"));
        Assert.True(crate.Transform.Position.Y < hangs.Y - .5f);

        paper.Press("Put everything back");
        game.RunFor(1.5f);
        // A little more room than above, as both may still be swinging or settling.
        Assert.InRange(Vector3.Distance(hovers, ball.Transform.Position), 0, .4f);
        Assert.InRange(Vector3.Distance(hangs, crate.Transform.Position), 0, .4f);
    }

    [Fact]
    public void OneKeyLeavesNothingButTheStageInThePicture()
    {
        using var game = new TestGame();
        OpenSandbox(game);
        var paper = new PaperPainter(game);
        // The parent is what the key switches, so it is looked up once, before it disappears.
        var button = game.Game.Scenes.Find<OpenTesterGUIButton>(inactive: true)!.GameObject.Parent!;

        // The first press clears the picture of paper and button, and the second brings both back.
        foreach (var isSeen in (bool[])[false, true])
        {
            InputState.Current.Press(Key.F9);
            game.Step();
            InputState.Current.Release(Key.F9);
            game.Step();
            Assert.Equal((isSeen, isSeen), (paper.Read().Any(), button.Active));
        }
    }

    [Fact]
    public void ThePiecesOfTheStageAreSwappedWhereTheyStand()
    {
        using var game = new TestGame();
        var stage = OpenSandbox(game);
        var paper = new PaperPainter(game);
        // Taken before the swap: blocks of another floor must have the same sizes, places and open
        // walls as those they replace.
        var before = Describe(stage.SandboxMine);
        var rocks = stage.GetInChildren<RocksChunksRoot>()!.RocksChunks;
        Assert.All(rocks, static chunk => Assert.NotEmpty(chunk.ActiveRocks));

        paper.Set("Blocks to dig on", "floor 7");
        paper.Set("Bridge", "BridgeInRuins");
        game.Step();
        Assert.Equal(before, Describe(stage.SandboxMine));
        // The bridge is looked up anew after each change, because setting another kind may put
        // another object in its place.
        Assert.False(stage.GetInChildren<Bridge>()!.IsBuilt);
        paper.Press("Let it be built");
        paper.Press("Burst all rocks");
        Assert.True(stage.GetInChildren<Bridge>()!.IsBuilt);
        Assert.All(rocks, static chunk => Assert.Empty(chunk.ActiveRocks));

        // Laying rocks loads part of the stage again, so the test waits for the loader and asks
        // for the chunks anew instead of using the list from above.
        paper.Press("Lay rocks");
        game.WaitFor(() => !stage.IsLoading, 20);
        paper.Set("Bridge", "BridgeInRuins");
        game.Step();
        Assert.False(stage.GetInChildren<Bridge>()!.IsBuilt);
        Assert.All(
            stage.GetInChildren<RocksChunksRoot>()!.RocksChunks,
            static chunk => Assert.NotEmpty(chunk.ActiveRocks)
        );
    }

    [Fact]
    public void WholeFloorsComeAndGoBesideTheStage()
    {
        using var game = new TestGame();
        var stage = OpenSandbox(game);
        var paper = new PaperPainter(game);
        var start = PlayerFacade.Instance!.Transform.Position;

        // The second floor has to replace the first; one left behind would make two cave models
        // and fail Assert.Single. The player is moved along, more than 100 away from the stage.
        foreach (var floor in (string[])["root_cellar", "drains"])
        {
            paper.Set("Cave", floor);
            game.WaitFor(() => !stage.IsLoading, 60);
            game.RunFor(1);
            var cave = Assert.Single(game.Game.Scenes.FindAll<CaveModel>());
            Assert.All(cave.GetChunksRoot()!.RocksChunks, static chunk => Assert.NotEmpty(chunk.ActiveRocks));
            Assert.True(Vector3.Distance(PlayerFacade.Instance!.Transform.Position, start) > 100);
        }
        // This choice stands for no floor: the cave goes, and the player is back within 3 of the
        // start.
        paper.Set("Cave", "the stage");
        game.RunFor(1);

        Assert.Empty(game.Game.Scenes.FindAll<CaveModel>());
        Assert.True(Vector3.Distance(PlayerFacade.Instance!.Transform.Position, start) < 3);
    }

    /// <summary>
    /// Returns when the stage has finished loading, so callers can look for its rocks and bridge at
    /// once.
    /// </summary>
    private static SandboxLoader OpenSandbox(TestGame game)
    {
        game.Game.Scenes.Load("Footage Sandbox");
        game.Step();
        var stage = game.Game.Scenes.Find<SandboxLoader>()!;
        game.WaitFor(() => !stage.IsLoading, 20);
        return stage;
    }

    /// <summary>
    /// One line for each block with its size, its place and a sign for each wall, x if it is active
    /// and _ if not: four walls of which the second is open give "x_xx". The lines keep the order
    /// of the children, so a changed order counts as a difference too.
    /// </summary>
    private static string[] Describe(GameObject row) =>
        [
            .. row.GetAllInChildren<Block>()
                .Select(static block =>
                    $"{block.Size} {block.Transform.Position} {string.Concat(block.Walls.Select(static wall => wall.IsActive ? 'x' : '_'))}"
                ),
        ];
}
