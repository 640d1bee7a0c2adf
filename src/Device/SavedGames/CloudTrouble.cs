namespace Device;

/// <summary>What goes wrong with a <see cref="CloudFolder"/>.</summary>
public sealed record CloudTrouble
{
    /// <summary>Seconds until an answer.</summary>
    public float Delay { get; init; }

    /// <summary>No answer ever comes.</summary>
    public bool IsSilent { get; init; }

    public RequestStatus Status { get; init; }

    /// <summary>What reading gives in place of the saved game.</summary>
    public byte[]? Rubbish { get; init; }

    /// <summary>A version that this device holds and the server does not know; it is reported once.</summary>
    public byte[]? UnsyncedVersion { get; init; }
}
