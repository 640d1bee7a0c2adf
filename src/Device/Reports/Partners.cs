namespace Device;

/// <summary>
/// Companies outside the studio that want to know where players come from and what they bring. The file
/// <c>partners.log</c> has what each of them would be told.
/// </summary>
public static class Partners
{
    public const string LogName = "partners.log";

    private static readonly PerGame<ReportLog> File = new(() => new ReportLog(LogName));

    public static ReportLog Log => File.Value;

    public static void Report(string partner, string what, IReadOnlyDictionary<string, object?>? parameters = null) =>
        Log.Write($"{partner}: {what}", parameters);
}
