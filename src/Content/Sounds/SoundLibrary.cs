namespace Torvik.Content.Sounds;

/// <summary>Keeps sounds on disk, which makes the next start quicker.</summary>
public static class SoundLibrary
{
    /// <summary>
    /// Keeps computed sounds on disk from now on, and computes in quiet moments the sounds that the first hour needs.
    /// </summary>
    public static void Open()
    {
        ClipStudio.Shared.Cache = new ClipCache(Path.Combine(Application.Folders.Cache, "sounds"));
        ClipStudio.Shared.Prepare(
            GameAmbience.Cave,
            GameMusic.Floors[0],
            GameAmbience.Town,
            GameMusic.GetTown(0),
            GameMusic.Camp,
            GameMusic.Halls[0]
        );
    }
}
