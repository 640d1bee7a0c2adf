/*
 * Adds one object with the controls' click and refusal sounds to the active scene and has the
 * scenes keep it.
 */
using Oskel;
using Torvik.Content.Sounds;
using Torvik.Ui;

namespace Torvik.Content;

/// <summary>Prepares the parts that all screens need, from the first one on.</summary>
public sealed class UiStart : StartHook
{
    public override void AfterFirstScene()
    {
        var scenes = Game.Current.Scenes;
        // The sounds come first in the list, because their out variables then fill ControlSounds.
        scenes.Keep(
            scenes.Active.Add(
                new GameObject("Control Sounds")
                {
                    GameSounds.Click.ToObject(out var click, pitchDeviation: 0.04f),
                    GameSounds.Refused.ToObject(out var refusal, volume: 0.7f),
                    new ControlSounds { Click = click, Refusal = refusal },
                }
            )
        );
    }
}
