namespace Engine;

/// <summary>
/// A running tween or sequence. Its settings and commands are in <see cref="TweenSettings"/>; once it has ended they do
/// nothing.
/// </summary>
public interface ITween
{
    /// <summary>Null when the tween has ended.</summary>
    internal TweenRun? Run { get; }
}
