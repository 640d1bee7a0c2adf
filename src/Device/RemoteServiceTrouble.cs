namespace Device;

/// <summary>What a test makes an outside service do.</summary>
public enum RemoteServiceTrouble
{
    None,
    Fails,

    /// <summary>Never answers.</summary>
    Silent,
}
