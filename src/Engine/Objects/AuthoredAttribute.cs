namespace Engine;

/// <summary>
/// Marks a property with code of its own as authored. Its setter must be harmless before the component is created.
/// </summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class AuthoredAttribute : Attribute;
