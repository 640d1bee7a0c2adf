namespace Torvik.Relics;

/// <summary>Something that somebody lost piece by piece.</summary>
public sealed class FullRelicTemplate : ConfigAsset
{
    /// <summary>Text key of its name, and what it is known by everywhere.</summary>
    public string Id { get; set; } = "";

    /// <summary>In the order in which caves give them.</summary>
    public RelicPartTemplate[] FullTrophy { get; set; } = [];

    public bool IsAnyPartFound => FullTrophy.Any(static part => part.IsFound);

    /// <summary>Somebody has looked whether every part is on display, and it was so.</summary>
    public event Action? OnCompleted;

    /// <summary>Every part is on display.</summary>
    public bool IsCompleted => FullTrophy.All(static part => part.InMuseum);

    public RelicPartTemplate? NextNotUnlocked => FullTrophy.FirstOrDefault(static part => !part.IsFound);

    /// <summary>Tells those who wait for it when it is whole.</summary>
    public bool CheckCompleted()
    {
        if (!IsCompleted)
            return false;

        OnCompleted?.Invoke();
        return true;
    }
}
