namespace Device;

/// <summary>How an outside service fails in a test.</summary>
public enum RemoteServiceTrouble
{
    None,
    Fails,

    /// <summary>The service never answers.</summary>
    Silent,
}
