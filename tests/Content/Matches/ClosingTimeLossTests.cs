/*
 * Plays two games at one table, takes players, the leader or the server away for a while, and
 * compares what the games report afterwards. A test moves time on with Play, acts inside one game
 * through Do, disturbs the run with calls such as Lose, PassOnTheLead or StallServer, and reads
 * the outcome with Ask or AskAll. Instance, Current and the helpers that use them answer for the
 * game whose Do or Ask is running, so they belong inside such a call. The seconds rest on the
 * shortened night of the base class, in which wave i has a delay of 1 + 2i seconds.
 */
using Torvik.Combat;
using Torvik.Content.Economy;
using Torvik.Content.Enemies;
using Torvik.Content.MatchPlay.Tests;
using Torvik.Content.Skills;
using Torvik.Enemies;
using Torvik.Hero;
using Torvik.Hero.Healing;
using Torvik.Multiplayer;

namespace Torvik.Content.Matches.Tests;

/// <summary>
/// Players, leaders and the server are lost or silent for a while, and the night is the same for all afterwards.
/// </summary>
public sealed class ClosingTimeLossTests : ClosingTimeOfTwo
{
    [Fact]
    public void ANightGoesOnWhereItWasWhenAllPlayersWereLost()
    {
        Play(seconds: 2);
        Table
            .Seats[0]
            .Do(static game =>
            {
                WavesController.Instance!.Waves[0].ForceComplete(canComplete: true);
                GuardIn(game).Health.Add(-100);
                // The purse gets exactly the price of one level, so the purchase doesn't depend on
                // what was earned before.
                Currencies.MatchCoins.Value = SharedTools.IronApron.Price;
                SharedTools.IronApron.BuyLevel();
                NexusManager.Instance!.Nexuses[0].Health.Add(-400);
                PlayerFacade.Instance!.Health.Kill();
            });
        // Both values are read from the game and not written down as numbers, so the test holds
        // whatever the guard and the till start with.
        var health = Table.Seats[0].Ask(HealthOfGuard);
        var till = Table.Seats[0].Ask(HealthOfTill);
        Table.Step();

        Table.LoseAll();

        Assert.Equal(health, Table.Seats[0].Ask(HealthOfGuard));
        Assert.Equal(till, Table.Seats[0].Ask(HealthOfTill));
        Assert.True(Table.Seats[0].Ask(static _ => PlayerFacade.Instance!.Tea.Cups) > 0);
        Assert.False(Table.Seats[0].Ask(static _ => PlayerFacade.Instance!.Health.IsDead));
        Assert.Equal(1, Table.Seats[0].Ask(static _ => WavesController.Instance!.Beaten));
        Play(seconds: 4);
        // Wave 2 has a delay of 1 + 2 * 2 = 5 seconds. Two seconds before the loss and four after
        // it make six, while a night begun anew would only be at four.
        Assert.NotEmpty(Table.Seats[0].Ask(static _ => WavesController.Instance!.Waves[2].SpawnedEnemies));
    }

    [Fact]
    public void AnEnemyWhoFallsInTheLastMomentOfTheLeaderHasFallenForTheNextOne()
    {
        Play(seconds: 2);
        Table
            .Seats[0]
            .Do(static game =>
            {
                GuardIn(game).Health.Kill();
                // Stepping inside Do moves the leader's game alone. It gets a single tick between
                // the death and its shutdown, while the other game stands where it was.
                game.Step(MatchTable.StepSeconds);
                NetworkRunner.Current!.Shutdown();
            });
        Play(seconds: 1);

        Assert.Equal(Enemy.State.Dead, Table.Seats[1].Ask(static game => GuardIn(game).CurrentState));
    }

    [Fact]
    public void WhatTheLeaderBuysOrBeatsWhileAnotherTakesOverIsTheSameForAll()
    {
        Play(seconds: 2);
        Table.PassOnTheLead();
        // No Play comes between the handover and these acts, so the first seat still buys and
        // strikes as the one who led until now.
        Table
            .Seats[0]
            .Do(static game =>
            {
                Currencies.MatchCoins.Value = 1000;
                SharedTools.LampOil.BuyLevel();
                GuardIn(game).Health.Kill();
            });
        Play(seconds: 2);

        // A tool starts at level 1, so one purchase makes 2.
        Assert.Equal([2, 2], Table.AskAll(static _ => SharedTools.LampOil.Level));
        Assert.Equal([true, true], Table.AskAll(static game => GuardIn(game).Collider.Enabled));
    }

    [Fact]
    public void AnEndThatTheLeaderSeesWhileAnotherTakesOverHoldsForAll()
    {
        Play(seconds: 1);
        Table.PassOnTheLead();
        Table.Seats[0].Do(static _ => NetworkMapGameFlow.Instance!.EndGame(new(TeamManager.NeutralTeam)));
        Play(seconds: 2);

        Assert.Equal([true, true], Table.AskAll(static _ => NetworkMapGameFlow.Instance!.IsOver));
    }

    [Fact]
    public void APlayerWhoHasMissedTheEndKnowsHowManyWavesWereBeaten()
    {
        Play(seconds: 1);
        Table.PassOnTheLead();
        Table
            .Seats[1]
            .Do(static game =>
            {
                WavesController.Instance!.Waves[0].Complete();
                // The step puts the beaten wave and the end into different ticks of the second
                // game. The first game isn't moved meanwhile and has to catch up with both at
                // once.
                game.Step(MatchTable.StepSeconds);
                NetworkMapGameFlow.Instance!.EndGame(new(TeamManager.NeutralTeam));
                game.Step(MatchTable.StepSeconds);
            });
        Play(seconds: 1);

        Assert.Equal([1, 1], Table.AskAll(static _ => WavesController.Instance!.Beaten));
    }

    [Fact]
    public void AClerkWhoComesAfterTheEndGoesToo()
    {
        Play(seconds: 1);
        Table.Seats[0].Do(static _ => NetworkMapGameFlow.Instance!.EndGame(new(TeamManager.NeutralTeam)));
        Play(seconds: 1);
        Table
            .Seats[0]
            .Do(static _ =>
                Couriers.OnFloor(0).Spawn(PlayerFacade.Instance!.Transform.Position, Quaternion.Identity, "")
            );
        Play(seconds: 1);

        // This counts every enemy in the scene, so the late courier has to go as well as those who
        // were there at the end.
        Assert.Equal([0, 0], Table.AskAll(static game => game.Scenes.FindAll<Enemy>().Count));
    }

    [Fact]
    public void TheNextWavesAreNoLaterWhenGamesHaveStoodStill()
    {
        Play(seconds: 1);
        Table.StandStill(seconds: 5);
        Play(seconds: 4);
        // Wave 4 has a delay of 1 + 4 * 2 = 9 seconds. The time only suffices if the standstill
        // counts: 1 + 5 + 4 = 10, but without the five seconds the night would be at five.
        Assert.NotEmpty(Table.Seats[0].Ask(static _ => WavesController.Instance!.Waves[4].SpawnedEnemies));
    }

    [Fact]
    public void WhatAGuardBreaksOffWhileTheServerIsSilentEndsInAllGames()
    {
        var id = Table.Seats[0].Ask(CallChemist);
        // Both games know the chemist by the same id but have an object each, so the lookup goes
        // through the runner of the game that is asked.
        bool IsSpecial(Game _) => NetworkRunner.Current!.Find(id)!.Need<Enemy>().Animator.Is(EnemyParameters.Special);
        Play(seconds: 1);
        // Waits tick by tick, for at most 20 seconds, so that the silence begins as soon as the
        // second game shows the special move. Whole seconds could miss it.
        for (var step = 0; !Table.Seats[1].Ask(IsSpecial); step++)
        {
            Assert.True(step < 20 * MatchTable.TicksPerSecond);
            Table.Step();
        }

        Table.StallServer(seconds: 2);
        Play(seconds: 1);

        Assert.Equal([false, false], Table.AskAll(IsSpecial));
    }

    [Fact]
    public void SignsOfWhatWorkedInALostGameLeaveTheBars()
    {
        Play(seconds: 2);
        var id = Table.Seats[0].Ask(static game => GuardIn(game).Need<NetworkObject>().Id);
        Table.Seats[0].Do(_ => Weaken(id));
        Play(seconds: 1);
        Assert.True(Table.Seats[1].Ask(_ => HasSign(id)));

        Table.Lose(seat: 0);
        Play(seconds: 4);
        Assert.DoesNotContain(true, Table.AskAll(_ => HasSign(id)));

        // A bar that could show nothing any more would pass the check above too. The second dose
        // shows that it still works after the loss.
        Table.Seats[0].Do(_ => Weaken(id));
        Play(seconds: 1);
        Assert.DoesNotContain(false, Table.AskAll(_ => HasSign(id)));
    }

    [Fact]
    public void ASignLastsAsLongAsItsEffectAlsoIfTheServerIsSilentAtItsEnd()
    {
        Play(seconds: 2);
        var id = Table.Seats[0].Ask(static game => GuardIn(game).Need<NetworkObject>().Id);

        // The effect lasts for two and a half seconds.
        Table.Seats[0].Do(_ => Weaken(id));
        Play(seconds: 2);
        Assert.Equal([true, true], Table.AskAll(_ => HasSign(id)));

        // About half a second of the first effect is left here, so a second of ticks is enough to
        // see its sign go. The next dose then starts on an empty bar.
        for (var i = 0; i < MatchTable.TicksPerSecond && Table.Seats[0].Ask(_ => HasSign(id)); i++)
            Table.Step();
        // This dose ends during the silence: one second is played, two are silent, and the effect
        // runs out after 2.5, half a second before the server is heard again.
        Table.Seats[0].Do(_ => Weaken(id));
        Play(seconds: 1);
        Assert.Equal([true, true], Table.AskAll(_ => HasSign(id)));

        // After a second of silence the first game no longer speaks for the guard.
        Table.StallServer(seconds: 2);
        Play(seconds: 1);
        Assert.Equal([false, false], Table.AskAll(_ => HasSign(id)));
    }

    [Fact]
    public void APlayerWhoComesBackAfterHisEnemiesHaveLeftIsAtPeaceInAllGames()
    {
        Play(seconds: 2);
        var post = Table.Seats[0].Ask(static game => GuardIn(game).Transform.Position);
        Table.Seats[1].Do(_ => PlayerFacade.Instance!.Warp(post + Vector3.UnitX * 3));
        Play(seconds: 2);
        Assert.True(Table.Seats[0].Ask(IsFellowFighting));

        // The delay has to be set before the loss. The enemies then leave while the second player
        // is away, and he has no part in their going.
        Table.Seats[0].Do(static game => PlayerFacade.Instance!.Later(.6f, () => SendAway(game)));
        Table.Lose(seat: 1);
        Play(seconds: 1);

        Assert.False(Table.Seats[0].Ask(IsFellowFighting));

        static void SendAway(Game game)
        {
            foreach (var enemy in game.Scenes.FindAll<Enemy>())
                enemy.Agent.Warp(new(0, 0, -12));
        }

        // Single throws unless exactly one player isn't local, so a fellow who is missing or
        // listed twice fails the test instead of passing for one at peace.
        static bool IsFellowFighting(Game game) => PlayerFacade.All.Single(static one => !one.IsLocal).IsInCombat;
    }

    [Fact]
    public void APlayerWhoComesBackSeesHimselfAtOnce()
    {
        Play(seconds: 5);
        Table.Lose(seat: 1);
        Play(seconds: 1);
        Assert.NotEqual(MatchViews.OverviewName, Table.Seats[1].Ask(static _ => CameraRig.Main!.Live!.GameObject.Name));
        // Nobody speaks to the player as long as he has something to read.
        Assert.False(Table.Seats[1].Ask(static _ => OpeningBanner.IsInHand));
    }

    [Fact]
    public void OnlyOneBossComesWhenTheServerHasLostTime()
    {
        Play(seconds: 1);
        Table.StallServer(seconds: 3);
        Play(seconds: 32);
        // Single fails for no boss as well as for two, so the 1 + 3 + 32 seconds must reach beyond
        // the delay of the last wave.
        Assert.Single(Table.Seats[0].Ask(static _ => WavesController.Instance!.Waves[^1].SpawnedEnemies));
    }

    [Fact]
    public void ClerksWhoArriveWhileTheServerIsSilentGetOnTheirFeet()
    {
        Play(seconds: 3);
        // The silence lies between the delays of wave 1 (3 seconds) and wave 2 (5 seconds). The
        // lists are taken right after it, and the same clerks are looked at again three seconds
        // later.
        Table.StallServer(seconds: 2);
        var clerks = Table.AskAll(static game => game.Scenes.FindAll<Enemy>());
        Play(seconds: 3);

        Assert.All(clerks, static ofGame => Assert.DoesNotContain(ofGame, static clerk => !clerk.IsSpawned));
    }

    [Fact]
    public void WhatAFellowBuysWhileTheServerIsSilentIsBoughtForAll()
    {
        Play(seconds: 1);
        Table.StallServer(seconds: 2);
        Table
            .Seats[1]
            .Do(static _ =>
            {
                Currencies.MatchCoins.Value = 1000;
                SharedTools.LampOil.BuyLevel();
            });
        // The silence is split in two so that the purchase falls into its middle, with a further
        // second to go before the server can pass it on.
        Table.StallServer(seconds: 1);
        Play(seconds: 2);

        Assert.Equal([2, 2], Table.AskAll(static _ => SharedTools.LampOil.Level));
    }

    [Fact]
    public void APlayerWhoComesBackWhenTheBossIsThereFindsTheGateOpenAndGuardsKnowTheirPosts()
    {
        Play(seconds: 27);
        var post = Table.Seats[0].Ask(static game => GuardIn(game).SpawnPosition);
        Table
            .Seats[0]
            .Do(static game =>
            {
                var guard = GuardIn(game);
                // His post was read before this warp. If the returning game took the place where
                // he stands for his post, it would be five units off, far more than the half unit
                // allowed below.
                guard.Agent.Warp(guard.Transform.Position + new Vector3(0, 0, 5));
                NexusManager.Instance!.Nexuses[0].Health.Add(-600);
            });
        Play(seconds: 1);
        var called = Table.Seats[0].Ask(CalledNumbers);

        Table.LoseAll();
        Play(seconds: 1);

        Assert.Equal(called, Table.Seats[0].Ask(CalledNumbers));
        Assert.True(Table.Seats[0].Ask(static game => game.Scenes.Find<Besieged>()!.Battered.Active));
        Assert.False(Table.Seats[0].Ask(static game => game.Scenes.Find<BurstingDoors>()!.Bar.Active));
        Assert.True(Table.Seats[0].Ask(static game => game.Scenes.Find<BurstingDoors>()!.Light.Active));
        Assert.InRange(Vector3.Distance(post, Table.Seats[0].Ask(static game => GuardIn(game).SpawnPosition)), 0, .5f);
    }

    /// <summary>
    /// Reads the signs by the models of their digits, with null for a digit that shows none. Lists
    /// are compared in order, so the signs have to be found in the same order before and after the
    /// loss.
    /// </summary>
    private static List<(Model?, Model?)> CalledNumbers(Game game) =>
        [.. game.Scenes.FindAll<QueueSign>().Select(static sign => (sign.Tens.Model, sign.Ones.Model))];

    private static void Weaken(uint id) =>
        NetworkRunner.Current!.Find(id)!.Need<LegacyHealth>().AddEffect(Aftermath.WobblyKnees(3));

    /// <summary>
    /// Looks at the first icon only and doesn't ask which effect it stands for. The answer is right
    /// as long as the tests give the guard no other effect.
    /// </summary>
    private static bool HasSign(uint id) =>
        NetworkRunner
            .Current!.Find(id)!
            .Need<IHealthPresenter>()
            .GetBar()!
            .EffectManager!.EffectIcons[0]
            .GameObject.Active;

    /// <summary>
    /// Gives the text on display, which is enough to compare two moments but not to calculate with.
    /// </summary>
    private static string HealthOfTill(Game game) =>
        NexusManager.Instance!.Nexuses[0].Need<LegacyHealth>().DisplayValue;
}
