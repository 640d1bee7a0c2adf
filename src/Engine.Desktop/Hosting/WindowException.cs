namespace Engine.Desktop;

/// <summary>There is no screen, or it cannot draw.</summary>
public sealed class WindowException(string message) : Exception(message);
