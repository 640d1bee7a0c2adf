namespace Device;

/// <summary>The ways in which a <see cref="TimeServer"/> fails to tell the time.</summary>
public enum TimeServerFault
{
    None,
    Silent,
    CutShort,
    ZeroTime,

    /// <summary>The server says that it refuses to serve, with stratum 0.</summary>
    Refuses,
}
