/*
 * Builds the HUD plate on which short notes appear, hidden and empty at the start. PassingNote
 * receives the plate's animation and its label, and other code reaches it through
 * PassingNote.Instance, as DoubleRent does when it calls Say with a text key.
 */
using Torvik.Content.Economy;
using Torvik.Content.Skills;
using Torvik.Content.Town;
using Torvik.Hud;
using Torvik.Ui;
using static Kits.Ui;

namespace Torvik.Content.Guidance;

/// <summary>Names what the player meets, at the foot of the picture.</summary>
[Content]
public static class Notes
{
    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject Note()
    {
        // Empty until a note is said; the plate around it is fitted to its content, so its size
        // follows the text.
        var line = Text("", TextStyles.Number with { Size = 26 });
        var plate = Image(Panels.Plate)
            .With<Group>(group => (group.Flow, group.Padding) = (Flow.Column, (26, 8, 26, 10)))
            .FitContent()
            .At(At.Bottom)[line]
            .Slides(0, -300)
            .Tune<UiAnimScalable>(anim => anim.StartAction = UiAnimScalable.StartState.Hidden);
        return new GameObject("Notes")
        {
            new Canvas
            {
                Order = CanvasLevels.Hud,
                TakesPointer = false,
                Reference = new(ScreenParts.NarrowScreen, 720),
            },
            new PassingNote
            {
                Panel = plate.Need<UiAnimScalable>(),
                Line = line.Need<Label>(),
                Gems = Currencies.Gems,
                State = ScreenStates.Gameplay,
            },
        }[SkillButtons.Beside(plate)];
    }
}
