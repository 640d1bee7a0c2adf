namespace Torvik.Performance;

/// <summary>What loading took and the game no longer needs.</summary>
internal static class SpareMemory
{
    /// <summary>Gives it back to the machine. The game stands still for some frames meanwhile, so call it behind a still picture.</summary>
    public static void GiveBack()
    {
        // Without a picture many games may share the process.
        if (Display.Current.HasRenderer)
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
    }
}
