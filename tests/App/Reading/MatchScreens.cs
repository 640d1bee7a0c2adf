/*
 * Lists the match scenes and loads one of them by name, for the tests that press, read or
 * photograph it. After Open the caller runs the game for SecondsToOpen.
 */
using Orlith.Localization;

namespace Torvik.App.Tests;

/// <summary>The screens round a match, each with something to show.</summary>
internal static class MatchScreens
{
    /// <summary>Seconds until everything has come in.</summary>
    public const float SecondsToOpen = 2.4f;

    /// <summary>
    /// MatchPictureTests also uses these names for its files and filters them by SCREENS.
    /// </summary>
    public static readonly string[] Scenes =
    [
        "Match Board Gallery",
        "Face Gallery",
        "Connecting Gallery",
        "Full Match Gallery",
        "Closing Time Hud Gallery",
        "Neighbours Hud Gallery",
        "Match World Gallery",
        "Match Opening Gallery",
        "Back In Gallery",
        "Temps Gallery",
        "Match Tools Gallery",
        "Match Won Gallery",
        "Match Lost Gallery",
        "Match Reward Gallery",
        "Match Summary Gallery",
        "Lost Summary Gallery",
    ];

    /// <summary>
    /// Without a language the current one stays. A given one is spoken before the load, so the
    /// scene starts with it.
    /// </summary>
    public static void Open(Game game, string scene, Language? language = null)
    {
        PictureStart.Prepare();
        if (language is not null)
            GameLanguages.Current.Speak(language);
        game.Scenes.Load(scene);
    }
}
