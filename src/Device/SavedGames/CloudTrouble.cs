namespace Device;

/// <summary>The ways in which a <see cref="CloudFolder"/> fails.</summary>
public sealed record CloudTrouble
{
    /// <summary>Seconds until each answer.</summary>
    public float Delay { get; init; }

    /// <summary>Whether no answer ever comes.</summary>
    public bool IsSilent { get; init; }

    public RequestStatus Status { get; init; }

    /// <summary>Data that is read instead of the saved game.</summary>
    public byte[]? Rubbish { get; init; }

    /// <summary>A version that this device has and the server doesn't know. It is reported once.</summary>
    public byte[]? UnsyncedVersion { get; init; }
}
