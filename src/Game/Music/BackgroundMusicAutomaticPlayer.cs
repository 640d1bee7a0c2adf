namespace Torvik.Music;

/// <summary>Wants its music as long as it is enabled.</summary>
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
