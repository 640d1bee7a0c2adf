namespace Torvik.Music;

/// <summary>Asks for its music to be heard as long as it is enabled.</summary>
public sealed class BackgroundMusicAutomaticPlayer : Component
{
    public required BackgroundMusic[] BackgroundMusics { get; init; }

    protected override void OnEnable()
    {
        foreach (var music in BackgroundMusics)
            music.AddToPlayStack();
    }

    protected override void OnDisable()
    {
        foreach (var music in BackgroundMusics)
            music.RemoveFromPlayStack();
    }
}
