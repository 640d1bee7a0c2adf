namespace Torvik.Relics;

/// <summary>One part of a relic. It is saved by the name of its asset.</summary>
public sealed class RelicPartTemplate : ConfigAsset
{
    private static readonly PerGame<Action?> CountChanged = new();

    public Model Model { get; set; } = null!;

    /// <summary>The position of its middle, from the middle of the whole relic's foot.</summary>
    public Vector3 Place { get; set; }

    /// <summary>Raised when a part was found or forgotten.</summary>
    public static event Action FoundRelicsCountChanged
    {
        add => CountChanged.Value += value;
        remove => CountChanged.Value -= value;
    }

    public bool IsFound => RelicDataSaver.Instance.IsFound(Name);

    /// <summary>True if it is on display.</summary>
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
