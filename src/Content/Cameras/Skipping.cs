/*
 * Builds a canvas with one button at the bottom right that skips a scene. The box around the
 * button starts hidden; SkipButton holds the box's anim, and a click on the button calls its Skip.
 */
using Torvik.Cameras;
using Torvik.Content.Town;
using Torvik.Ui;
using static Kits.Ui;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content.Cameras;

/// <summary>The way past every scene that the player only watches.</summary>
[Content]
public static class Skipping
{
    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject Build()
    {
        // Time runs the same way in every language.
        var button = IconButton("skip", Palette.Navy, 60).At(At.BottomRight, 24, 24);
        var place = Box()
            .With<SafeArea>()[button]
            .Fades(.25f)
            .Tune<UiAnimScalable>(static anim =>
                (anim.StartAction, anim.ToggleRaycast) = (UiAnimScalable.StartState.Hidden, true)
            )
            .WithKeys(button.Need<Button>())
            .Tune<ButtonFocus>(static keys => keys.IsCareful = keys.LetsTimeRun = true);
        var skip = new SkipButton { Anim = place.Need<UiAnimScalable>() };
        // The click is tied to the same object that is put on the canvas below, not to a second
        // SkipButton.
        button.Need<Button>().Clicked.Add(skip.Skip);
        return Canvas("Skip", CanvasLevels.Story, NarrowScreen)[place].With(skip);
    }
}
