/*
 * Loads another chunk of the course through Go, which then puts the player in front of it, and
 * does nothing where no course is present.
 */
using Velmora.DevMode;
using Velmora.Levels.LevelChunks;

namespace Torvik.Drills;

/// <summary>Tools for testers on the course; elsewhere they do nothing.</summary>
public static class DrillCheats
{
    [DebugWindowProperty("Fire drill: next chunk")]
    public static void GoToNextChunk() => Go(static course => course.LoadNextChunk());

    [DebugWindowProperty("Fire drill: chunk before")]
    public static void GoBack() => Go(static course => course.LoadPreviousChunk());

    /// <summary>
    /// Testers count from 1, as the clock does: 3 loads the chunk with index 2.
    /// </summary>
    [DebugWindowProperty("Fire drill: chunk nr")]
    public static void GoToChunk(int number) => Go(course => course.LoadChunkByIndex(number - 1));

    private static void Go(Action<LevelChunksManager> load)
    {
        if (LevelChunksManager.Instance is not { } course)
            return;

        load(course);
        FireDrill.GoToStart();
    }
}
