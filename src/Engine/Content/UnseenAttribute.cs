namespace Engine;

/// <summary>A template that shows nothing by itself: others fill it or only its parts are used. No picture of it is expected.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class UnseenAttribute : Attribute;
