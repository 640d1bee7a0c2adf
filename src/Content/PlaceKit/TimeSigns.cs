using Torvik.Hud;
using static Kits.Ui;

namespace Torvik.Content.PlaceKit;

/// <summary>Clocks over places in the world that say how long something still takes.</summary>
internal static class TimeSigns
{
    /// <summary>Below the screens of the game.</summary>
    private const int Order = -12;

    /// <param name="place">The place over which it hangs.</param>
    /// <param name="height">The height above the place.</param>
    /// <param name="time">The label for the time.</param>
    public static GameObject Make(Transform place, float height, out Label time)
    {
        var text = Text("", TextStyles.Number);
        time = text.Need<Label>();
        var badge = Image(Panels.Badge(Palette.Navy))
            .Size(124, 36)
            .At(At.Center)[Icon("clock", 26).At(At.Left, 8), text.Fill((36, 0, 8, 2))]
            .With(new WorldAnchor { Target = place, Point = new(0, height, 0) });
        badge.Add(new StaysInPicture { Owner = place, Panel = badge });
        badge.Add(new ClearOfPlayer { Panel = badge });
        var canvas = Canvas("Time", Order)[Box().Fill()[badge].Fades().In(ScreenStates.Gameplay)];
        canvas.Add(new CanvasGroup { TakesPointer = false });
        return canvas;
    }
}
