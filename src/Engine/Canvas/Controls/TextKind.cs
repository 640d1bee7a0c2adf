namespace Engine;

/// <summary>What may be typed into a field.</summary>
public enum TextKind
{
    Any,
    Integer,
    Decimal,

    /// <summary>The text is shown as dots and never copied.</summary>
    Password,
}
