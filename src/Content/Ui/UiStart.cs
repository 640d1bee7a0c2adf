using Oskel;
using Torvik.Content.Sounds;
using Torvik.Ui;

namespace Torvik.Content;

/// <summary>What all screens need, from the first one on.</summary>
public sealed class UiStart : StartHook
{
    public override void AfterFirstScene()
    {
        var scenes = Game.Current.Scenes;
        scenes.Keep(
            scenes.Active.Add(
                new GameObject("Button Sounds")
                {
                    GameSounds.Click.ToObject(out var click, pitchDeviation: 0.04f),
                    GameSounds.Refused.ToObject(out var refusal, volume: 0.7f),
                    new ButtonSounds { Click = click, Refusal = refusal },
                }
            )
        );
    }
}
