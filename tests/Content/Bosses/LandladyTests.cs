using Torvik.Bosses;
using Torvik.Content.Enemies.Tests;
using Torvik.Content.Halls;
using Torvik.Enemies;
using Torvik.Enemies.Zones;
using Torvik.Guidance;
using Torvik.Hero;
using Torvik.Travel;

namespace Torvik.Content.Bosses.Tests;

public sealed class LandladyTests() : BossTests("penthouse", "camp_landlady")
{
    /// <summary>A scald can still fell her when the player is far away.</summary>
    [Theory]
    [InlineData(Whim.StepOut, true)]
    [InlineData(Whim.GoHome, false)]
    public void OnlyAPlayerWhoIsStillOnHerFloorIsCalledToTheSigning(Whim whim, bool isCalled)
    {
        var folder = Directory.CreateTempSubdirectory("boss-");
        try
        {
            using var player = new WhimsicalPlayer(folder.FullName, "penthouse", "camp_landlady", seed: 1);
            player.Open();
            // The first signing builds the hall of doors anew, which would send a beginner on his first trip.
            DoubleRent.LeaseSigned.SetMetStatus(true);
            player.Run(3);
            player.Enter();
            var (game, digger) = (Game.Current, PlayerFacade.Instance!);
            digger.Hittable.SetInvincibility(true);
            Assert.True(game.RunUntil(() => game.Scenes.Find<Boss>() is { IsCutsceneDone: true }, 30));
            var lady = game.Scenes.Find<Boss>()!.Need<Enemy>();
            player.Follow(whim);
            player.Run(1.5f);

            lady.Health.Kill();
            // Nobody lets go of the stick at once.
            InputState.Current.MoveStick(Stick.Left, new(-1, 0));
            player.Run(4);

            Assert.True(game.Scenes.FindByName("camp_landlady")!.Need<CombatZone>().IsCompleted);
            Assert.Equal(isCalled, Vectors.FlatDistance(digger.Transform.Position, lady.Transform.Position) < 10);
            // There is a party at home, and no rune here that would show the way there.
            player.Run(22);
            Assert.Equal(isCalled, BackToTownArrowHintInBonusCave.Instance!.Arrow.Active);
            Assert.Equal(isCalled, Goal.Next(digger.Transform.Position, reach: 200)!.GameObject.Name == "Way home");
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }
}
