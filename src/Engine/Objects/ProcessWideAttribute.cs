namespace Engine;

/// <summary>
/// Allows a writable static field. The field must be safe for several games at once on several threads, and carry
/// nothing from one game into the next. Everything else is a <see cref="PerGame{T}"/>.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ProcessWideAttribute(string why) : Attribute
{
    public string Why => why;
}
