namespace Engine;

/// <summary>
/// A partial property of a <see cref="NetworkBehaviour"/> that is the same for all players of a match. Only its owner
/// can change it. Without a match it is a plain property.
/// </summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class NetworkedAttribute : Attribute
{
    /// <summary>
    /// The name of a method without parameters that is called after each change: <c>nameof(OnHealthChanged)</c>.
    /// </summary>
    public string? OnChanged { get; set; }

    /// <summary>The first value, as partial properties can't be given one.</summary>
    public object? Default { get; set; }

    /// <summary>How many values a <see cref="NetworkArray{T}"/> has. Such a property has only a getter.</summary>
    public int Length { get; set; }

    /// <summary>The most letters of a text; the rest is cut off.</summary>
    public int Capacity { get; set; } = 16;
}
