using Torvik.Ui;

namespace Torvik.Content.Luck.Tests;

public sealed class ChestTests
{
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
