using Torvik.Content.Bosses;
using Torvik.Content.Halls;
using Torvik.Enemies.Zones;
using Torvik.HardMode;
using Velmora;

namespace Torvik.Content.Town.Tests;

public sealed class TownPartyTests
{
    [Fact]
    public void TheLastVictoryIsCelebratedAtBothRents()
    {
        using var game = new TestGame();
        game.Add(new GameObject("Saves") { new GlobalSaveContainerContext { DataKey = "penthouse" } });
        game.Add(TownParties.Party());

        for (HardModeController.Level = 0; HardModeController.Level <= 1; HardModeController.Level++)
        {
            TownParties.PartyWasHeld.SetMetStatus(true);
            var court = game.Add(MrsAshworth.Court());
            game.Step();
            Assert.True(TownParties.PartyWasHeld.IsMet);

            court.Need<CombatZone>().Complete();

            Assert.True(DoubleRent.LeaseSigned.IsMet);
            Assert.False(TownParties.PartyWasHeld.IsMet);
            court.Destroy();
            game.Step();
        }
    }
}
