using System.Globalization;

namespace Orlith.ServerTime;

/// <summary>Asks a web address that answers with the date and time as text.</summary>
[FormerlyKnownAs("Orlith.ServerTime.HttpClientTimeRequest")]
[FormerlyKnownAs("Orlith.ServerTime.CoreWebRequestTimeRequest")]
public sealed class EngineWebRequestTimeRequest : ITimeRequest
{
    public async Task<DateTime?> SendAsync(ServerDateTimeConfigNode settings)
    {
        var answer = await Web.Get(settings.HttpsRequestUrl, settings.Timeout);
        Log.InfoFormat(
            "{0} ServerDateTime request result. Response code: {1} {2}",
            ServerDateTimeService.Prefix,
            answer.Status,
            answer.Error
        );
        if (!answer.IsSuccess)
            return null;

        const DateTimeStyles Utc = DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal;
        return DateTime.TryParse(answer.Text, CultureInfo.InvariantCulture, Utc, out var time)
            ? time
            : throw new FormatException(
                $"Error with server response when parsing date & time.\nStatusCode: {answer.Status}\nReceived data: {answer.Text}"
            );
    }
}
