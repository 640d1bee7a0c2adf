namespace Orlith.ServerTime;

/// <summary>One attempt to get the time.</summary>
public interface ITimeRequest
{
    /// <returns>The time in UTC; null when there is no answer.</returns>
    /// <exception cref="FormatException">The answer is no date and time.</exception>
    Task<DateTime?> SendAsync(ServerDateTimeConfigNode settings);
}
