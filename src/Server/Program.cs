using System.Globalization;
using System.Net;
using System.Runtime.InteropServices;
using Sessions;

// The server where games meet for matches. Games start it themselves when there is none.
const double SecondsAfterLast = 3;

if (args.Contains("--help") || args.Contains("-h"))
{
    Console.WriteLine(
        $"""
        --port {SessionServer.UsualPort}  where games meet: UDP. They only find the usual port by themselves
        --idle 60     ends the server when no game has been there for so many seconds
        --quiet       writes nothing about what happens
        --help, -h    shows this, and ends
        """
    );
    return 0;
}

var (port, idleSeconds, isQuiet) = (SessionServer.UsualPort, double.PositiveInfinity, false);
for (var i = 0; i < args.Length; i++)
{
    var first = i;
    var isUnderstood = args[i] switch
    {
        "--port" => int.TryParse(WordAt(++i), NumberStyles.None, CultureInfo.InvariantCulture, out port)
            && port <= IPEndPoint.MaxPort,
        "--idle" => double.TryParse(
            WordAt(++i),
            NumberStyles.AllowDecimalPoint,
            CultureInfo.InvariantCulture,
            out idleSeconds
        ),
        "--quiet" => isQuiet = true,
        _ => false,
    };
    if (isUnderstood)
        continue;
    var wrong = string.Join(' ', args.Skip(first).Take(i + 1 - first));
    Console.Error.WriteLine(
        $"Not understood: '{wrong}'. An example: --port {SessionServer.UsualPort} --idle 60 --quiet"
    );
    return 2;
}

try
{
    using var server = new SessionServer(port) { IdleSeconds = idleSeconds };
    using var stop = new CancellationTokenSource();
    using var interruption = EndOn(PosixSignal.SIGINT);
    using var closedTerminal = EndOn(PosixSignal.SIGHUP);
    if (!isQuiet)
    {
        server.Hall.Noted += static note => Tell($"{DateTime.Now:HH:mm:ss.fff} {note}");
        Tell($"Games meet at port {server.Port}.");
    }
    server.Run(stop.Token);
    return 0;

    // A game that has started the server shares its terminal. When that game ends, the others play on. The server ends
    // after the last one.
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

// Writes a line. The disk that the output goes to may be full, and matches must go on.
static void Tell(string line)
{
    try
    {
        Console.WriteLine(line);
    }
    catch (IOException)
    {
        // The line can't be written, so it is lost.
    }
}

string WordAt(int place) => place < args.Length ? args[place] : "";
