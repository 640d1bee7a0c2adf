using System.Runtime.InteropServices;
using Sessions;

// Where games meet for matches: TorvikServer [--port 24310] [--idle 60] [--quiet]
// Games start it themselves when there is none. "--idle" ends it when nobody has been there for so many seconds.
const double SecondsAfterLast = 3;

var port = (int)NumberAfter("--port", SessionServer.UsualPort);
var idleSeconds = NumberAfter("--idle", double.PositiveInfinity);
try
{
    using var server = new SessionServer(port) { IdleSeconds = idleSeconds };
    using var stop = new CancellationTokenSource();
    using var interruption = EndOn(PosixSignal.SIGINT);
    using var closedTerminal = EndOn(PosixSignal.SIGHUP);
    if (!args.Contains("--quiet"))
    {
        server.Hall.Noted += static note => Console.WriteLine($"{DateTime.Now:HH:mm:ss.fff} {note}");
        Console.WriteLine($"Games meet at port {server.Port}.");
    }
    server.Run(stop.Token);
    return 0;

    // A game that has started it shares its terminal. That game ends; the others play on, and the last one takes it along.
    PosixSignalRegistration EndOn(PosixSignal signal) =>
        PosixSignalRegistration.Create(
            signal,
            context =>
            {
                context.Cancel = true;
                if (double.IsFinite(idleSeconds))
                    server.IdleSeconds = SecondsAfterLast;
                else
                    stop.Cancel();
            }
        );
}
catch (IOException error)
{
    Console.Error.WriteLine(error.Message);
    return 1;
}

double NumberAfter(string name, double otherwise)
{
    var place = Array.IndexOf(args, name);
    return place >= 0 && place + 1 < args.Length && double.TryParse(args[place + 1], out var number)
        ? number
        : otherwise;
}
