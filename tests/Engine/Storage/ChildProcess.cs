using System.Diagnostics;

namespace Engine.Tests;

/// <summary>A second process that saves without a pause until it is killed.</summary>
internal static class ChildProcess
{
    /// <summary>The longer the text is, the longer each write takes, and the more likely it is interrupted.</summary>
    public static string TextFor(int round) => new((char)('a' + round % 26), 200_000);

    public static Process StartSaving(string file)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!)
        {
            ArgumentList = { "exec", typeof(ChildProcess).Assembly.Location, file },
            RedirectStandardOutput = true,
        };
        return Process.Start(start)!;
    }

    private static void Main(string[] arguments)
    {
        using var store = new PreferenceStore(arguments[0]);
        for (var round = store.Get("round", 0) + 1; ; round++)
        {
            store.Set("round", round);
            store.Set("text", TextFor(round));
            if (store.Save())
                Console.WriteLine(round);
        }
    }
}
