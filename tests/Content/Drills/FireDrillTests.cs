/*
 * Plays the fire drill in the real main scene, from the choice of a level to the return to town.
 * Begin loads the town, Select starts a level and waits for its first chunk, and Enter does both.
 * Within a level, Hold moves the player by simulated keys and FlyOver takes the slingshot to the
 * field of the clerks. GoHome and ComeHome check that nothing of the level is left. The tests wait
 * for states with a time limit instead of counting frames.
 */
using Torvik.Combat;
using Torvik.Content.Economy;
using Torvik.Content.Hero;
using Torvik.Content.Town;
using Torvik.Dialogues;
using Torvik.Drills;
using Torvik.Hero;
using Torvik.Hero.Attacks;
using Torvik.Machines;
using Torvik.Shop;
using Torvik.Travel;
using Velmora;
using Velmora.Levels;
using Velmora.Levels.LevelChunks;

namespace Torvik.Content.Drills.Tests;

public sealed class FireDrillTests
{
    private static PlayerFacade Player => PlayerFacade.Instance!;

    /// <summary>
    /// Exists while a level runs. ComeHome checks that it is null in town, so it may be used
    /// between Select and the way home.
    /// </summary>
    private static LevelChunksManager Course => LevelChunksManager.Instance!;

    [Fact]
    public void ALevelIsRunByTheStickAlone()
    {
        using var game = new TestGame();
        Enter(game, level: 0);
        // Noted before a knack is chosen, for the reward and for the damage, which must rise in
        // the level and be back at this value at home.
        var (tea, weapon) = (Currencies.Tea.Value, Player.Attack.Combat.TotalDamage);
        // The other knacks are a matter of luck.
        Knacks.SharpElbows.Choose();
        List<string> chosen = [Knacks.SharpElbows.Id];

        // One round is one chunk: fly over, defeat its clerks, and walk on until the cards appear
        // or the level is done. The last chunk brings no cards and ends with the continue below.
        for (var chunk = 0; chunk <= Course.LastChunkIndex; chunk++)
        {
            Assert.Equal(chunk, Course.CurrentChunkIndex);
            FlyOver(game);
            // Clerks of other chunks are in the scene too and have to be left alone, as they
            // belong to later rounds.
            foreach (var clerk in game.Game.Scenes.FindAll<DrillClerks>())
                if (clerk.Chunk == Course.CurrentChunk)
                    clerk.GameObject.GetAllInChildren<IHealth>().ForEach(static health => health.Kill());
            // This test is not about spikes and fire.
            Player.Hittable.SetInvincibility(true);
            Hold(game, Key.W, () => ScreenStates.Knacks.IsActive || Course.AllChunksCompleted, limit: 12);
            if (!ScreenStates.Knacks.IsActive)
                continue;
            // The rival's words would cover the cards.
            Assert.False(SpeechBubble.IsAnyShown);
            var page = game.Game.Scenes.Find<KnackChoice>()!.Page;
            // Noted before the wish, since the page may change once a card is taken.
            chosen.Add(page.Shown!.Cards[0].Id);
            page.Wish(chosen[^1]);
            game.WaitFor(static () => ScreenStates.Gameplay.IsActive);
        }

        // Level 0 was the only one open. Finishing it pays two teas and opens the level with index
        // 1.
        Assert.Equal((tea + 2, 1), (Currencies.Tea.Value, LevelsCollection.Instance.UnlockedLevelIndex));
        Assert.InRange(FireDrill.BestTimeOf(DrillLevels.Candle).Value, 50, 900);
        // Works both ways: what was chosen is active, and what was not chosen is not.
        Assert.All(Knacks.All.Skills, knack => Assert.Equal(chosen.Contains(knack.Id), knack.IsActive));
        Assert.True(Player.Attack.Combat.TotalDamage > weapon);

        var reveal = OfferItemObtainer.Instance!.Reveal;
        game.WaitFor(() => reveal.IsShown, limit: 1);
        // The condition taps each time it is asked, because one tap need not be enough to close
        // the reveal.
        game.WaitFor(() =>
        {
            reveal.Tap();
            return !reveal.IsShown;
        });
        // Walking on is the way out after the last chunk, so ComeHome follows without a teleport.
        Hold(game, Key.W, static () => false, limit: 2.5f);
        ComeHome(game);
        Assert.Equal(weapon, Player.Attack.Combat.TotalDamage);
    }

    [Fact]
    public void ACandleOfTheCakeIsClicked()
    {
        using var game = new TestGame();
        Begin(game);
        ScreenStates.Drill.ChangeAndRegister();
        game.RunFor(.5f);
        var picture = game.Game.Scenes.Find<RenderTextureClickHandler>()!;
        var points = game.Game.Scenes.FindAll<LevelEntryPoint>().Take(2).ToList();
        List<(int, int)> selected = [];
        LevelsSelector.Instance!.LevelSelected += (level, chunk) => selected.Add((level, chunk));

        // The second candle belongs to a level that a new game has not opened yet, so the click
        // selects nothing. The first gives level 0, chunk 0.
        Click(points[1]);
        Assert.Empty(selected);
        Click(points[0]);
        Assert.Equal([(0, 0)], selected);

        void Click(LevelEntryPoint point)
        {
            // From the world to the picture's camera, then to a place in the rectangle measured
            // from its pivot, then to the screen. With a pivot of (.5, .5) and a size of 400 by
            // 200, a candle seen at (.75, .5) lies at (100, 0) from the pivot.
            var seen = picture.SourceCamera.ToViewport(point.Transform.Position);
            var place = (new Vector2(seen.X, seen.Y) - picture.Rect.Pivot) * picture.Rect.Size;
            InputState.Current.BeginTouch(1, picture.Rect.ToScreen(place));
            game.Step();
            InputState.Current.EndTouch(1);
            game.RunFor(.5f);
        }
    }

    [Fact]
    public void AFallenClerkStaysDownInPeaceUntilAllHaveFallen()
    {
        using var game = new TestGame();
        Enter(game, level: 0);
        Player.Hittable.SetInvincibility(true);
        var group = game.Game.Scenes.FindAll<DrillClerks>().Find(static one => one.Chunk == Course.CurrentChunk)!;
        var clerks = group.GameObject.GetAllInChildren<IHealth>();
        var first = group.GameObject.GetInChildren<PracticeTarget>()!.Transform;
        var sight = game.Game.Scenes.Find<PlayerAttackRangeDetector>()!;
        // Near enough to strike, so that the fallen clerk would remain the closest enemy if the
        // detector did not drop it.
        Player.Warp(first.Position + new Vector3(0, 0, -1.5f));
        game.WaitFor(() => sight.ClosestEnemy == first && sight.IsAnyEnemyInHitRange);

        clerks[0].Kill();
        // Longer than the 3 seconds after which the whole group is up again below, so it is the
        // others still standing that keep this one down.
        game.RunFor(3.5f);
        Assert.True(clerks[0].IsDead);
        Assert.NotEqual(first, sight.ClosestEnemy);

        clerks.ForEach(static clerk => clerk.Kill());
        // All are on their feet again, yet none is a target any more. A second later their crowd
        // is switched off.
        game.RunFor(3);
        Assert.All(clerks, static clerk => Assert.False(clerk.IsDead));
        Assert.Null(sight.ClosestEnemy);
        game.RunFor(1);
        Assert.False(group.Crowd.Active);
    }

    [Fact]
    public void TheClockWaitsBehindAScreen()
    {
        using var game = new TestGame();
        Enter(game, level: 0);
        FireDrill.Instance!.StartClock();
        game.RunFor(1);

        ScreenStates.Inventory.ChangeAndRegister();
        game.RunFor(5);
        // About one second from before the screen; the five behind it must not count. After one
        // more in the game it is about two.
        Assert.InRange(FireDrill.Instance.Elapsed, .9f, 1.5f);

        ScreenStates.Gameplay.ResetToState();
        game.RunFor(1);
        Assert.InRange(FireDrill.Instance.Elapsed, 1.5f, 2.6f);
    }

    [Fact]
    public void TheClockKnowsHowLongEachLevelIs()
    {
        using var game = new TestGame();
        Enter(game, level: 1);
        // Looked up once and read in both levels: the same clock has to change from four chunks to
        // three.
        var clock = game.Game.Scenes.Find<DrillClock>()!;
        Assert.Equal("1/4", clock.ChunkText.Text);
        GoHome(game);

        Select(game, level: 0);
        Assert.Equal("1/3", clock.ChunkText.Text);
    }

    [Fact]
    public void APlayerWhoRunsOnStopsInTheRingAndMayGoHomeFromTheSlingshot()
    {
        using var game = new TestGame();
        Enter(game, level: 0);
        // The key is held past the ring, which has to catch the player all the same. The test then
        // goes home out of the seat.
        Hold(game, Key.W, static () => false, limit: 2.5f);
        var machine = game
            .Game.Scenes.FindAll<Slingshot>()
            .Find(static one => one.Get<SlingshotReferencer>() is not null)!;
        game.WaitFor(() => machine.IsSeated, limit: 4);

        GoHome(game);
    }

    [Fact]
    public void APlayerWhoFaintsBeginsTheChunkAgainAndOneWhoLeavesIsHome()
    {
        using var game = new TestGame();
        Enter(game, level: 1);
        // Both faints in this test have to lead back to within 1 of this place, although the first
        // happens behind the slingshot.
        var start = Player.Transform.Position;
        FlyOver(game);
        Player.Health.Kill();
        game.WaitFor(static () => Player.Health.IsDead);
        game.WaitFor(static () => Player.Health is { IsDead: false, IsFull: true }, limit: 8);
        Assert.True(Vectors.FlatDistance(start, Player.Transform.Position) < 1);

        // The player faints in the middle of the leap.
        TeleportTrigger.Instance!.StartTeleport();
        game.RunFor(.3f);
        Player.Health.Kill();
        game.RunFor(1);
        Assert.True(ScreenStates.Death.IsActive);
        // The faint wins over the leap: the player wakes at the start of the chunk, and the level
        // is still there.
        game.WaitFor(static () => !Player.Control.IsLocked, limit: 8);
        Assert.True(Vectors.FlatDistance(start, Player.Transform.Position) < 1);
        Assert.NotNull(LevelChunksManager.Instance);

        GoHome(game);
        // The same faint in town must end in town, with the controls free.
        Player.Health.Kill();
        game.WaitFor(static () => Player.Health is { IsDead: false } && !Player.Control.IsLocked, limit: 8);
        Assert.True(Player.IsInTown);
    }

    private static void Begin(TestGame game)
    {
        // Saved before the scene loads, so that the town is built with it.
        DataSaveManager.Instance.GetProperty("BlacksmithBought", false).Value = true;
        game.Game.Scenes.Load(MainScene.Key);
        game.WaitFor(static () => PlayerFacade.Instance is { Control.IsLocked: false, IsInTown: true });
        game.RunFor(1);
    }

    private static void Enter(TestGame game, int level)
    {
        Begin(game);
        Select(game, level);
    }

    /// <summary>
    /// Works from town, after Begin or after GoHome. A chunk alone is not enough to go on: until
    /// the controls are free, held keys would move nobody.
    /// </summary>
    private static void Select(TestGame game, int level)
    {
        LevelsSelector.Instance!.SelectLevel(level, 0);
        game.WaitFor(
            static () => LevelChunksManager.Instance is { CurrentChunk: not null } && !Player.Control.IsLocked,
            limit: 20
        );
        game.RunFor(.5f);
    }

    /// <summary>Steps into the ring, pulls back and lets go.</summary>
    private static void FlyOver(TestGame game)
    {
        // There can be several slingshots in the scene; the one with a SlingshotReferencer is
        // meant.
        var machine = game
            .Game.Scenes.FindAll<Slingshot>()
            .Find(static one => one.Get<SlingshotReferencer>() is not null)!;
        // Stops walking 2.4 before the machine, at 17.6 if it stands at 20, and lets the ring draw
        // the player into the seat.
        Hold(game, Key.W, () => Player.Transform.Position.Z > machine.Transform.Position.Z - 2.4f, limit: 6);
        game.WaitFor(() => machine.IsSeated, limit: 4);
        Hold(game, Key.S, static () => false, limit: .5f);
        game.WaitFor(static () => !Player.Control.IsLocked, limit: 5);
        // The controls are free again after the landing, which has to be more than 10 behind the
        // machine.
        Assert.True(Player.Transform.Position.Z > machine.Transform.Position.Z + 10);
    }

    private static void GoHome(TestGame game)
    {
        TeleportTrigger.Instance!.StartTeleport();
        ComeHome(game);
    }

    /// <summary>
    /// For a return that is already under way. Besides the player's place it checks that both the
    /// chunks and the drill's level are gone, so that the next Select starts afresh.
    /// </summary>
    private static void ComeHome(TestGame game)
    {
        game.WaitFor(static () => Player.IsInTown && !Player.Control.IsLocked, limit: 8);
        game.RunFor(.2f);
        Assert.Null(LevelChunksManager.Instance);
        Assert.Null(FireDrill.Instance!.Level);
    }

    /// <summary>
    /// Holds the key until the condition is met, which is looked at before each tenth of a second,
    /// or until the time is up. Running out of time is no failure here, so callers check the result
    /// themselves. A condition that is constantly false means holding for the full time. The last
    /// step lets the game see the release.
    /// </summary>
    private static void Hold(TestGame game, Key key, Func<bool> isDone, float limit)
    {
        InputState.Current.Press(key);
        for (var time = 0f; time < limit && !isDone(); time += .1f)
            game.RunFor(.1f);
        InputState.Current.Release(key);
        game.Step();
    }
}
