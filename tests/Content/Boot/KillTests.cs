/*
 * Lets HastyPlayer play in a second process, kills it at a random moment and compares the saved
 * progress with the last line it told. The three rounds share one folder, so each goes on from the
 * progress of the one before.
 */
namespace Torvik.Content.Boot.Tests;

public sealed class KillTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("killed-game-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void AKillAtAnyMomentTakesNoSaleAndNoPurchaseAndDoublesNothing()
    {
        var random = new Random();
        for (var kill = 0; kill < 3; kill++)
        {
            var known = HastyPlayer.PlayUntilKilled(_folder, random.Next(1200));

            using var game = new TestGame();
            Application.Folders = ApplicationFolders.Under(_folder);
            HastyPlayer.Enter(game.Game);
            var found = HastyPlayer.Wealth.Now;
            // One sale may have been saved but not yet told: 60 known pieces allow 60 to 90.
            Assert.InRange(found.Sold, known.Sold, known.Sold + HastyPlayer.OrePerSale);
            Assert.InRange(found.PickaxeLevel, known.PickaxeLevel, known.PickaxeLevel + 1);
            Assert.True(
                found.Sold + found.Carried <= known.Sold + known.Carried + HastyPlayer.OrePerSale,
                $"{known} became {found}."
            );
        }
    }
}
