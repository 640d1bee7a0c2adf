/*
 * Puts the dialogue screen into the main scene, with one audio source that its displayer uses for
 * voices, and makes single spoken lines.
 */
using Torvik.Content.Sounds;
using Torvik.Content.Town;
using Torvik.Dialogues;
using Torvik.Localization;

namespace Torvik.Content.Dialogues;

/// <summary>Where people speak during play, and how they sound.</summary>
[Content]
public static class Talks
{
    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject Place()
    {
        var screen = DialogueScreen.Build(out var page);
        var voice = new AudioSource();
        return screen
            .With(voice)
            .With(
                new DialogueDisplayer
                {
                    Page = page,
                    Voice = voice,
                    State = ScreenStates.Gameplay,
                }
            );
    }

    /// <summary>
    /// The part keeps the key, but the voice gets the text itself, looked up when Line is called,
    /// so it follows the language set at that moment.
    /// </summary>
    public static DialoguePart Line(VoiceCharacter voice, string speaker, Mood mood, string key, string? gift = null) =>
        new(speaker, mood.ToString(), key, Gift: gift, Voice: voice.Say(LocalizationController.GetString(key)));
}
