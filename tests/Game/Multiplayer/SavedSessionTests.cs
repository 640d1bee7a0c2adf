/*
 * Saves a session, reads it back, and then puts unreadable texts under the same key to see that
 * loading fails and removes them.
 */
using Velmora;

namespace Torvik.Multiplayer.Tests;

public sealed class SavedSessionTests
{
    [Fact]
    public void AMatchIsReadAsItWasSavedAndABrokenOneIsForgotten()
    {
        using var game = new TestGame();
        Assert.False(SavedSession.TryLoading(out _));
        new SavedSession
        {
            SessionName = "3-AB",
            ConfigID = "neighbours",
            IsFree = false,
            WeaponLevel = 4,
            AcquiredCurrency = 120,
        }.Save();
        Assert.True(SavedSession.TryLoading(out var saved));
        Assert.Equal(("3-AB", "neighbours", false), (saved.SessionName, saved.ConfigID, saved.IsFree));
        // PickaxeLevel was not set above, so 1 is its default.
        Assert.Equal((1, 4, 120), (saved.PickaxeLevel, saved.WeaponLevel, saved.AcquiredCurrency));

        // The first text is cut off and cannot be parsed, while "null" is valid JSON that yields
        // no object. The key is gone after each round, so GetProperty has to create it again for
        // the next.
        foreach (var broken in (string[])["{\"SessionName\":", "null"])
        {
            DataSaveManager.Instance.GetProperty(SavedSession.SaveId, "").Value = broken;
            Assert.False(SavedSession.TryLoading(out _));
            Assert.False(DataSaveManager.Instance.HasProperty(SavedSession.SaveId));
        }
    }
}
