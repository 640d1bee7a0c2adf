namespace Engine.Desktop;

/// <summary>Thrown when there is no screen, or it cannot draw.</summary>
public sealed class WindowException(string message) : Exception(message);
