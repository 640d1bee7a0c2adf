/*
 * Checks which callbacks a BlacksmithSubscriber calls, and in which order, as the player's tool
 * levels change, by letting each callback append one sign to a string.
 */
using Torvik.Content.Hero.Tests;
using Torvik.Town;

namespace Torvik.Content.Town.Tests;

public sealed class SmithyNewsTests
{
    [Fact]
    public void TheFirstLevelOfBothToolsIsToldOnceInALife()
    {
        using var game = new TestGame();
        var player = PlayerWalkTests.Place(game);
        var smith = game.Add(new Blacksmith());
        var told = "";
        var news = new BlacksmithSubscriber
        {
            Blacksmith = smith,
            OnUpgradeItem = { () => told += "." },
            OnUpgradePickaxe = { () => told += "p" },
            OnUpgradeWeapon = { () => told += "w" },
            OnBothUpgradesDone = { () => told += "!" },
        };
        game.Add(news);
        game.Step();

        // Pickaxe to 2 gives "p.", weapon to 2 gives "w!.", and weapon to 3 only "w.", because the
        // "!" for both tools comes once.
        player.PickaxeUpgrade.SetLevel(2);
        player.WeaponUpgrade.SetLevel(2);
        player.WeaponUpgrade.SetLevel(3);
        Assert.Equal("p.w!.w.", told);
    }
}
