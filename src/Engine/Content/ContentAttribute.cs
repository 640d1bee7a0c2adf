namespace Engine;

/// <summary>
/// Marks a static class whose public members the registry finds. Functions that return a GameObject are templates, and
/// properties of a ConfigAsset type are assets. A Sprite called Icon is the icon with the name of the class.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ContentAttribute : Attribute;
