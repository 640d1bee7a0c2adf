namespace Engine.Desktop;

/// <summary>Thrown when a sound device is there but does not work.</summary>
internal sealed class AudioException(string message) : Exception(message);
