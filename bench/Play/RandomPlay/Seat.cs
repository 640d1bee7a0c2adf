/*
 * Keeps one player's program running as a child process and disturbs it on demand. KeepPlaying
 * must run first, since the other actions use the process it starts, and again after each exit, as
 * nothing here watches for one. Orders go to the program through its standard input; its results
 * come back as text files in the seat's folder.
 */
using System.Diagnostics;

namespace Bench.Play;

/// <summary>A player at his own machine. Whatever ends his program, he starts it again.</summary>
internal sealed class Seat(HomeNetwork network, int number, string folder, int haste, Random random)
{
    private Process? _program;
    private bool _isGoingHome;

    /// <summary>True once he has finished playing and ended the program himself.</summary>
    public bool IsHome => _isGoingHome && _program is { HasExited: true, ExitCode: 0 };

    /// <summary>All changes of currencies with their reasons.</summary>
    public IEnumerable<string> Money => Read("money").Split('\n');

    /// <summary>
    /// Entries are separated by blank lines, and only the first line of each is kept: "a\nb\n\nc"
    /// gives "a" and "c".
    /// </summary>
    public IEnumerable<string> Troubles =>
        Read("troubles").Split("\n\n", StringSplitOptions.RemoveEmptyEntries).Select(static one => one.Split('\n')[0]);

    public void KeepPlaying()
    {
        // A program put to sleep has not exited, so it is not replaced.
        if (_program is { HasExited: false } || IsHome)
            return;
        _program?.Dispose();
        Directory.CreateDirectory(folder);
        var order = $"{HomeNetwork.Self} {nameof(RandomPlay)} player {folder} {random.Next()} {haste}";
        if (number == 0 && Environment.GetEnvironmentVariable("DISPLAY") is not null)
            order += $" {RandomPlay.Window}";
        _program = HomeNetwork.Start(network.On(number, order), isTold: true);
        // A new process has not heard the earlier order to go home, so it is repeated.
        if (_isGoingHome)
            Order(RandomPlay.Home);
    }

    public void Order(string what)
    {
        try
        {
            _program!.StandardInput.WriteLine(what);
            _program.StandardInput.Flush();
        }
        catch (IOException)
        {
            // The program has just been killed.
        }
    }

    public void GoHome()
    {
        // Set before the order is sent: if the program is already dead, the order is lost, but
        // KeepPlaying repeats it.
        _isGoingHome = true;
        Order(RandomPlay.Home);
    }

    public void Kill()
    {
        Tell("is killed");
        _program!.Kill();
    }

    /// <summary>Puts the machine to sleep, as when somebody closes his laptop.</summary>
    public void Sleep(double seconds)
    {
        Tell($"sleeps for {seconds:0.0} s");
        // The id is taken now, because _program may be another process by the time the sleep ends.
        var program = _program!.Id;
        HomeNetwork.Do($"kill -STOP {program}");
        Later(seconds, () => HomeNetwork.Do($"kill -CONT {program}"));
    }

    public void LoseNetwork(double seconds)
    {
        Tell($"has no network for {seconds:0.0} s");
        network.Plug(number, isIn: false);
        Later(seconds, () => network.Plug(number, isIn: true));
    }

    /// <summary>
    /// Returns at once. The thread is a foreground one, so the bench's process stays alive until
    /// the action has run.
    /// </summary>
    private static void Later(double seconds, Action then) =>
        new Thread(() =>
        {
            Thread.Sleep(TimeSpan.FromSeconds(seconds));
            then();
        }).Start();

    /// <summary>
    /// A file not yet written reads as empty, which gives no troubles but one empty line of money.
    /// </summary>
    private string Read(string file) =>
        File.Exists(Path.Combine(folder, file)) ? File.ReadAllText(Path.Combine(folder, file)) : "";

    public override string ToString() => Path.GetFileName(folder);

    private void Tell(string news) => RandomPlay.Tell($"{this} {news}");
}
