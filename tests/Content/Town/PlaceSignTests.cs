using Torvik.Ui;

namespace Torvik.Content.Town.Tests;

public sealed class PlaceSignTests
{
    /// <summary>A player who has sold all his ore leaves the stall with nothing to sell, and then digs more.</summary>
    [Fact]
    public void ASignComesBackThoughNothingWasDueWhenItsScreenClosed()
    {
        using var game = new TestGame();
        var isDue = true;
        var place = game.Add(new GameObject("Stall").WithSign("coin", 4, () => isDue));
        Assert.True(IsSeen(ScreenStates.Gameplay));

        isDue = false;
        Assert.False(IsSeen(ScreenStates.Shop));
        Assert.False(IsSeen(ScreenStates.Gameplay));

        isDue = true;
        Assert.True(IsSeen(ScreenStates.Gameplay));

        bool IsSeen(UiAnimState screen)
        {
            UiAnimStateMachine.ChangeState(screen, addToHistory: false);
            game.RunFor(1);
            return place.GetInChildren<Floating>()?.GetInParents<UiAnimScalable>() is { IsShown: true };
        }
    }
}
