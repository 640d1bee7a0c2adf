namespace Engine;

/// <summary>
/// Marks a static class whose public members the registry finds: functions that return a GameObject are templates,
/// properties of a ConfigAsset type are assets.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ContentAttribute : Attribute;
