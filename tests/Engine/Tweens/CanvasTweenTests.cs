/*
 * Checks the tween shortcuts for images, canvas groups and rects by running five linear tweens on
 * one panel at once, then destroying the panel to see that they end with it.
 */
namespace Engine.Tests;

public sealed class CanvasTweenTests
{
    [Fact]
    public void CanvasPartsFadeFillMoveAndEndWithTheirObject()
    {
        using var game = new TestGame();
        var image = new Image { Color = new(1, 0, 0) };
        var group = new CanvasGroup();
        var panel = game.Add(
                new GameObject("Canvas")
                {
                    new Canvas(),
                    new GameObject("Panel") { image, group },
                }
            )
            .Find("Panel")!;
        panel.Rect.SizeDelta = new(100, 50);
        panel.Rect.Position = new(0, 10);
        image.FadeTo(0, 1).SetEase(Ease.Linear);
        image.FillTo(0, 1).SetEase(Ease.Linear);
        group.FadeTo(.5f, 1).SetEase(Ease.Linear);
        var move = panel.Rect.MoveYTo(50, 1).SetEase(Ease.Linear);
        panel.Rect.SizeTo(new(200, 50), 1).SetEase(Ease.Linear);

        game.Step(.5f);
        // A fade may write only the alpha. This change to green in mid-fade must therefore survive
        // the next frame.
        image.Color = image.Color with { G = 1 };
        game.Step(.25f);

        Assert.Equal((new Color(1, 1, 0, .25f), .25f), (image.Color, image.Amount));
        // All at three quarters of the way: 1 to .5 gives .625, 100 to 200 gives 175, and 10 to 50
        // gives 40.
        Assert.Equal((.625f, 175, 40), (group.Alpha, panel.Rect.Width, panel.Rect.Position.Y));

        panel.Destroy();
        game.Step();
        Assert.False(move.IsAlive());
    }
}
