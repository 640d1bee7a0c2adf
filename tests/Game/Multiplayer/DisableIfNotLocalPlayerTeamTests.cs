/*
 * Checks that objects bound to a team stay active only if the local player is in that team.
 */
using Torvik.Combat;
using Torvik.Hero;

namespace Torvik.Multiplayer.Tests;

public sealed class DisableIfNotLocalPlayerTeamTests
{
    [Fact]
    public void OnlyWhatBelongsToTheOwnTeamStays()
    {
        using var game = new TestGame();
        var player = game.Add(new PlayerFacade());
        var other = game.Add(new PlayerFacade());
        var (own, foreign) = (AddFor(1), AddFor(2));
        game.Step();

        // The other player's team decides nothing, so both objects stay until the local player has
        // a team.
        TeamManager.Instance.SetTeam(other, 2);
        Assert.True(own.Active && foreign.Active);
        TeamManager.Instance.SetTeam(player, 1);

        Assert.Equal((true, false), (own.Active, foreign.Active));
        // An object added after the choice is switched off at once, without a frame in between.
        Assert.False(AddFor(2).Active);

        GameObject AddFor(int team) => game.Add(new DisableIfNotLocalPlayerTeam { Team = team }).GameObject;
    }
}
