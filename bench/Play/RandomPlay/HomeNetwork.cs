using System.Diagnostics;

namespace Bench.Play;

/// <summary>
/// Makes several machines with a network of their own on this one. Programs there find each other as on real ones, and
/// any cable can be pulled. They can't reach or disturb anything outside. Linux only.
/// </summary>
internal sealed class HomeNetwork
{
    private readonly List<Process> _machines = [];

    public HomeNetwork(int machines)
    {
        Do("ip link set lo up");
        Do("ip link add home type bridge");
        Do("ip link set home up");
        for (var i = 0; i < machines; i++)
        {
            // The network of a machine exists as long as a program runs in it.
            var machine = Start("unshare -n sleep infinity");
            _machines.Add(machine);
            Thread.Sleep(200);
            Do($"ip link add cable{i} type veth peer name eth0 netns {machine.Id}");
            Do($"ip link set cable{i} master home up");
            foreach (
                var order in (ReadOnlySpan<string>)
                    [
                        "ip link set lo up",
                        $"ip addr add 10.9.0.{i + 1}/24 broadcast 10.9.0.255 dev eth0",
                        "ip link set eth0 up",
                        "ip route add default dev eth0",
                    ]
            )
                Do(On(i, order));
        }
    }

    /// <summary>The order that starts this program.</summary>
    public static string Self =>
        Path.GetFileNameWithoutExtension(Environment.ProcessPath) == "dotnet"
            ? $"{Environment.ProcessPath} {Environment.GetCommandLineArgs()[0]}"
            : Environment.ProcessPath!;

    /// <summary>
    /// Runs the program again with the right to make networks. Everything that it starts ends with it.
    /// </summary>
    public static void Enter(IEnumerable<string> words)
    {
        var inside = Start($"unshare -rnpf --mount-proc --kill-child {Self} {string.Join(' ', words)}");
        AppDomain.CurrentDomain.ProcessExit += (_, _) => inside.Kill();
        inside.WaitForExit();
    }

    /// <summary>An order that runs another one on one of the machines.</summary>
    public string On(int machine, string order) => $"nsenter -t {_machines[machine].Id} -n {order}";

    public void Plug(int machine, bool isIn) => Do($"ip link set cable{machine} {(isIn ? "up" : "down")}");

    /// <param name="isTold">Whether the caller writes its input.</param>
    public static Process Start(string order, bool isTold = false)
    {
        var words = order.Split(' ');
        return Process.Start(new ProcessStartInfo(words[0], words[1..]) { RedirectStandardInput = isTold })!;
    }

    public static void Do(string order)
    {
        using var process = Start(order);
        process.WaitForExit();
        if (process.ExitCode != 0)
            Console.WriteLine($"  This could not be done: {order}");
    }
}
