namespace Engine;

/// <summary>
/// Marks a static class whose public members the registry finds: functions that return a GameObject are templates,
/// properties of a ConfigAsset type are assets, and a Sprite called Icon is the icon with the name of the class.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ContentAttribute : Attribute;
