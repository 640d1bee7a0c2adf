namespace Engine;

/// <summary>
/// Marks a template that shows nothing by itself: other code fills it, or only its parts are used. No picture of it is
/// expected.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class UnseenAttribute : Attribute;
