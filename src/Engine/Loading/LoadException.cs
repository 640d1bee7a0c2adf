namespace Engine;

/// <summary>Something could not be loaded. The message names it.</summary>
public sealed class LoadException(string key, Exception cause)
    : Exception($"'{key}' could not be loaded: {cause.Message}", cause)
{
    public string Key => key;
}
