namespace Engine.Desktop;

/// <summary>Notices when the machine, with all its programs, runs out of memory.</summary>
internal sealed class MemoryWatch
{
    private bool _wasLow;

    /// <returns>True once for each time that it gets low.</returns>
    public bool IsNewlyLow()
    {
        // These facts are from the last collection, which comes often when memory is short.
        var facts = GC.GetGCMemoryInfo();
        var isLow = facts.MemoryLoadBytes > facts.HighMemoryLoadThresholdBytes;
        var isNew = isLow && !_wasLow;
        _wasLow = isLow;
        return isNew;
    }
}
