namespace Velmora;

/// <summary>When code does its work.</summary>
public enum Updates
{
    /// <summary>Each frame.</summary>
    Update,

    /// <summary>Each physics step.</summary>
    FixedUpdate,

    /// <summary>Each frame, when everything else has moved.</summary>
    LateUpdate,

    /// <summary>Never by itself.</summary>
    Dont,
}
