namespace Torvik.Relics;

/// <summary>A relic: something that somebody has lost piece by piece.</summary>
public sealed class FullRelicTemplate : ConfigAsset
{
    /// <summary>The text key of its name. It also identifies the relic everywhere.</summary>
    public string Id { get; set; } = "";

    /// <summary>Its parts, in the order in which caves give them.</summary>
    public RelicPartTemplate[] FullTrophy { get; set; } = [];

    public bool IsAnyPartFound => FullTrophy.Any(static part => part.IsFound);

    /// <summary>Raised by <see cref="CheckCompleted"/> if every part is on display.</summary>
    public event Action? OnCompleted;

    /// <summary>True if every part is on display.</summary>
    public bool IsCompleted => FullTrophy.All(static part => part.InMuseum);

    public RelicPartTemplate? NextNotUnlocked => FullTrophy.FirstOrDefault(static part => !part.IsFound);

    /// <summary>Raises <see cref="OnCompleted"/> if the relic is whole.</summary>
    public bool CheckCompleted()
    {
        if (!IsCompleted)
            return false;

        OnCompleted?.Invoke();
        return true;
    }
}
