namespace Torvik.App;

/// <summary>What the words after the program's name say about where the game starts.</summary>
internal sealed record StartOptions
{
    /// <summary>The program's own way: logo, loading page, and the game from there.</summary>
    public const string Splash = "Splash Screen";

    public string Scene { get; init; } = Splash;

    /// <summary>Reads --scene "Name"; other words are left to others.</summary>
    public static StartOptions From(string[] arguments)
    {
        var place = Array.IndexOf(arguments, "--scene");
        return place >= 0 && place + 1 < arguments.Length ? new() { Scene = arguments[place + 1] } : new();
    }
}
