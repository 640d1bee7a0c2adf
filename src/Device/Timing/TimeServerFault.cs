namespace Device;

/// <summary>What a <see cref="TimeServer"/> does instead of telling the time.</summary>
public enum TimeServerFault
{
    None,
    Silent,
    CutShort,
    ZeroTime,

    /// <summary>Tells that it refuses to serve, with stratum 0.</summary>
    Refuses,
}
