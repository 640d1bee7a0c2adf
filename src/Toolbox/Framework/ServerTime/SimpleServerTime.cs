using System.Globalization;

namespace Velmora;

/// <summary>
/// Finds out how wrong the device's clock is, from a page that answers with the date and time. It is for tools without
/// the SDK. The game asks <see cref="ServerTimeGetter"/>.
/// </summary>
public sealed class SimpleServerTime : Component
{
    private const float Patience = 15;

    /// <summary>The address of the page.</summary>
    public required string Page { get; init; }

    /// <summary>How far the device's clock is ahead.</summary>
    [Runtime]
    public TimeSpan TimeOffset { get; private set; }

    /// <summary>The corrected time, in UTC.</summary>
    public DateTime Now => Game.Current.Clock.GetUtcNow().UtcDateTime - TimeOffset;

    /// <returns>True if the page has answered with a time. Otherwise the last offset stays.</returns>
    public async Task<bool> SyncTime()
    {
        const DateTimeStyles Utc = DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal;

        var answer = await Web.Get(Page, Patience);
        if (!answer.IsSuccess || !DateTime.TryParse(answer.Text, CultureInfo.InvariantCulture, Utc, out var time))
            return false;
        TimeOffset += Now - time;
        return true;
    }

    protected override void OnEnable() => Game.Current.Paused += OnPaused;

    protected override void OnDisable() => Game.Current.Paused -= OnPaused;

    private void OnPaused(bool isPaused)
    {
        if (!isPaused)
            SyncTime().Forget();
    }
}
