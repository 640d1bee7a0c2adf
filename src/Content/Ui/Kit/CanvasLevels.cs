namespace Torvik.Content;

/// <summary>The order of canvases on the screen. Canvases of one level lie as they come in the scene.</summary>
public static class CanvasLevels
{
    /// <summary>Hints and news over the play.</summary>
    public const int Hud = 5;

    /// <summary>Screens that fill the window: equipment, map, shop.</summary>
    public const int Screens = 10;

    /// <summary>The purse is seen on all screens.</summary>
    public const int Purse = 20;

    /// <summary>Windows of a screen.</summary>
    public const int Windows = 22;

    /// <summary>Prizes that the player has won.</summary>
    public const int Prizes = 24;

    public const int Pause = 30;

    /// <summary>Windows that the pause opens.</summary>
    public const int OverPause = 32;
    public const int Fader = 50;

    /// <summary>Above everything of the game, below its questions.</summary>
    public const int Debug = 90;

    /// <summary>Questions, messages and waiting pages, which survive a change of scene.</summary>
    public const int Popups = 100;

    /// <summary>
    /// The story that is told while the game loads lies over the loading page, and so does the way to skip it.
    /// </summary>
    public const int Story = 101;

    /// <summary>Questions that are asked while the game loads, so they lie over the loading page.</summary>
    public const int FirstQuestions = 102;

    /// <summary>Things from outside the game: advertisements and the store.</summary>
    public const int Outside = 104;
}
