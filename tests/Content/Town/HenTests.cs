/*
 * Plays kicks and frights through in a simulated hen yard. Both tests lay a flat floor for
 * navigation, place the player and only then add the hens. After that the player is warped close
 * to a hen, and the game runs until she has reacted or a time limit is reached.
 */
using Torvik.Commentary;
using Torvik.Content.Hero.Tests;
using Torvik.Town.Hens;

namespace Torvik.Content.Town.Tests;

public sealed class HenTests
{
    [Fact]
    public void AHenFliesFromAKickOnceAndEverySecondKickHasARemark()
    {
        using var game = new TestGame();
        game.Add(new NavSurface { Size = new(80, 10, 80), Floor = static (_, _) => 0 });
        var player = PlayerWalkTests.Place(game);
        var events = game.Add(new VoiceEvents { OnChickenKick = new VoiceEventsItem() });
        var remarks = 0;
        events.OnChickenKick.Action.Add(() => remarks++);
        var yard = Strollers.HenYard().Select(game.Add).ToList();
        var hen = yard[0].Need<Chicken>();
        var screams = 0;
        hen.OnKick.Add(() => screams++);
        player.Warp(hen.Transform.Position + new Vector3(2, 0, 0));

        for (var kick = 1; kick <= 4; kick++)
        {
            // Both values are taken before the kick, because the flight changes the hen's
            // position.
            var (from, away) = (hen.Transform.Position, hen.Transform.Position - player.Transform.Position);
            hen.Kick();
            // The second kick comes while she is in the air and must raise neither the count nor
            // the screams.
            hen.Kick();
            Assert.Equal((kick, kick, true), (Chicken.Kicks, screams, hen.IsFlying));

            game.WaitFor(() => !hen.IsFlying, limit: 2);
            // A positive product means that she moved away from the player, not towards or past
            // him.
            Assert.True(Vector3.Dot(hen.Transform.Position - from, away) > 0);
            Assert.Equal(0, hen.Transform.Position.Y, .2f);
            game.RunFor(1);
            // This is a whole-number division: kicks 1 to 4 give 0, 1, 1 and 2 remarks.
            Assert.Equal(kick / 2, remarks);
        }

        // The hen goes on with her life.
        var rest = hen.Transform.Position;
        game.WaitFor(() => Vectors.FlatDistance(hen.Transform.Position, rest) > 1, limit: 30);
    }

    /// <summary>Somebody who stood in its way used to let it run on the spot.</summary>
    [Fact]
    public void AHenThatCannotGetAwayCalmsDown()
    {
        using var game = new TestGame();
        game.Add(new NavSurface { Size = new(80, 10, 80), Floor = static (_, _) => 0 });
        var player = PlayerWalkTests.Place(game);
        var hen = Strollers.HenYard().Select(game.Add).First();
        var agent = hen.Need<NavAgent>();
        var calm = agent.Speed;
        // The agent is held on the spot, so its speed is what shows the fright and the calm after
        // it.
        agent.IsStopped = true;

        player.Warp(hen.Transform.Position + new Vector3(2, 0, 0));
        game.WaitFor(() => agent.Speed > calm, limit: 1);
        player.Warp(hen.Transform.Position + new Vector3(20, 0, 0));
        game.WaitFor(() => agent.Speed == calm, limit: 4);

        Assert.False(agent.HasPath);
    }
}
