using Torvik.Luck;
using Torvik.Ui;
using Velmora;

namespace Torvik.Content.Luck.Tests;

public sealed class ChestTests
{
    [Theory]
    [InlineData("5", 5)]
    [InlineData("0", 0)]
    [InlineData("-1", 2)]
    public void AReleasedGameIsToldWhatAParcelCostsOrThatOnlyAFilmOpensIt(string told, int price)
    {
        using var game = new TestGame();
        RemoteConfig.Config = new EditorRemoteConfig { ["parcel_price"] = told };
        var offer = Chests.Parcel("parcel").Need<AdsChest>().Offer;
        Assert.Equal((price, true), (offer.Price!.Amount, offer.HasFilm));
    }

    [Fact]
    public void ItsWindowMakesRoomForTheEquipment()
    {
        using var game = new TestGame();
        var window = game.Add(ChestWindow.Build(out var page));
        ScreenStates.Gameplay.ResetToState();
        page.Show(new(new("jam_crate", [new("gem", 5)], null, HasFilm: false, IsFilmFree: false, [1, 0, 0, 0])));
        var keys = window.GetInChildren<ButtonFocus>(inactive: true)!;

        foreach (var (state, isSeen) in new[] { (ScreenStates.Inventory, false), (ScreenStates.Gameplay, true) })
        {
            state.ChangeAndRegister();
            game.RunFor(1);
            Assert.Equal(isSeen, keys.IsActive);
        }
    }
}
