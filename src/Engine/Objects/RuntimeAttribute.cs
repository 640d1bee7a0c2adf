namespace Engine;

/// <summary>Public state that is not authored: a copy of the object starts without it.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class RuntimeAttribute : Attribute;
