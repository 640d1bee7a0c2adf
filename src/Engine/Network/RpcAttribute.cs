namespace Engine;

/// <summary>
/// The private body of a remote call. Call the public method that is made for it, <c>RPC_</c> and the body's name: it
/// runs the body wherever it is meant to run. Without a match it is a plain call.
/// A static one belongs to no object, but to the <see cref="NetworkRunner"/> that is its first parameter; there the
/// master has the state authority.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class RpcAttribute(From from, To to) : Attribute
{
    public From From => from;
    public To To => to;

    /// <summary>Another name for the public method.</summary>
    public string? Name { get; set; }
}

/// <summary>Who may make a remote call.</summary>
[Flags]
public enum From
{
    StateAuthority = 1,
    InputAuthority = 2,
    Others = 4,
    All = StateAuthority | InputAuthority | Others,
}

/// <summary>Where the body of a remote call runs.</summary>
public enum To
{
    /// <summary>On every peer, the caller included.</summary>
    All,
    StateAuthority,
}
