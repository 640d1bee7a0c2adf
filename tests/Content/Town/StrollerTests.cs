using Torvik.Content.Guidance.Tests;
using Torvik.Hero;
using Torvik.Strolling;
using Torvik.Travel;
using Velmora;

namespace Torvik.Content.Town.Tests;

public sealed class StrollerTests
{
    [Fact]
    public void VillagersMakeWayForThePlayer()
    {
        using var game = new TestGame();
        DataSaveManager.Instance.GetProperty("villagers_are_free", false).Value = true;
        game.BeginFirstDay();
        TeleportTrigger.Instance!.StartTeleport();
        game.WaitFor(() => PlayerFacade.Instance!.IsInTown);
        game.RunFor(1);
        var villager = game.Game.Scenes.FindAll<MakesWay>().First();
        var player = PlayerFacade.Instance!;

        player.Warp(villager.Transform.Position + new Vector3(.1f, 0, 0));
        game.RunFor(.6f);

        Assert.InRange(Vectors.FlatDistance(player.Transform.Position, villager.Transform.Position), 1.4f, 20);

        // Whoever wants to go where the player stands gives it up.
        var agent = villager.Need<NavAgent>();
        agent.Destination = player.Transform.Position;
        game.RunFor(3);
        Assert.True(agent.HasArrived || Vectors.FlatDistance(agent.Destination, player.Transform.Position) > 1.4f);
    }
}
