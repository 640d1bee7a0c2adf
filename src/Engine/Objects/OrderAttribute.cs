namespace Engine;

/// <summary>
/// Classes with a lower number are created, enabled, started and called before the others. Inherited.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class OrderAttribute(int value) : Attribute
{
    public int Value => value;
}
