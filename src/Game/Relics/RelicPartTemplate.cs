namespace Torvik.Relics;

/// <summary>One part of a relic. Its asset's name is what it is saved by.</summary>
public sealed class RelicPartTemplate : ConfigAsset
{
    private static readonly PerGame<Action?> CountChanged = new();

    public Model Model { get; set; } = null!;

    /// <summary>Its middle, from that of the whole relic's foot.</summary>
    public Vector3 Place { get; set; }

    /// <summary>A part was found or forgotten.</summary>
    public static event Action FoundRelicsCountChanged
    {
        add => CountChanged.Value += value;
        remove => CountChanged.Value -= value;
    }

    public bool IsFound => RelicDataSaver.Instance.IsFound(Name);

    /// <summary>It is on display.</summary>
    public bool InMuseum => RelicDataSaver.Instance.InMuseum(Name);

    public bool CanPutInMuseum => IsFound && !InMuseum;

    public void SetIsFound(bool value)
    {
        if (value == IsFound)
            return;

        RelicDataSaver.Instance.SetIsFound(Name, value);
        CountChanged.Value?.Invoke();
    }

    public void SetInMuseum() => RelicDataSaver.Instance.SetInMuseum(Name, true);
}
