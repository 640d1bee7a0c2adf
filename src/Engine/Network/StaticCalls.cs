using System.ComponentModel;
using System.Reflection;
using Sessions;

namespace Engine;

/// <summary>
/// Remote calls that belong to no object, for the generated half of their classes. Calls to the state authority go to
/// the master.
/// </summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public static class StaticCalls
{
    private const string Receiver = "ReceiveStatic";

    private static readonly PerGame<Dictionary<string, Take>> Known = new(static () => []);

    private delegate void Take(NetworkRunner match, int call, PlayerRef sender, ref NetworkCallReader arguments);

    /// <returns>The call to send; null when no other game needs to hear of it.</returns>
    public static NetworkCall? Begin(NetworkRunner match, Type type, int call, From from, To to)
    {
        ArgumentNullException.ThrowIfNull(match);
        if (to == To.StateAuthority && match.IsMaster || !Allows(match, match.LocalPlayer, from))
            return null;
        return match.BeginCall(type.FullName!, call, isForAll: to == To.All);
    }

    public static bool RunsHere(NetworkRunner match, From from, To to) => Obeys(match, match.LocalPlayer, from, to);

    /// <summary>Whether a call of that player may run here.</summary>
    public static bool Obeys(NetworkRunner match, PlayerRef sender, From from, To to) =>
        Allows(match, sender, from) && (to == To.All || match.IsMaster);

    internal static void Receive(NetworkRunner match, PlayerRef sender, ref WireReader reader)
    {
        var take = Find(reader.ReadText());
        var call = reader.ReadByte();
        var arguments = new NetworkCallReader(reader);
        take(match, call, sender, ref arguments);
    }

    /// <exception cref="WireException">No class of that name takes such calls.</exception>
    private static Take Find(string type)
    {
        if (Known.Value.TryGetValue(type, out var take))
            return take;
        // Arrays of arrays and the like would take the runtime milliseconds to read, and may name files to load.
        if (!type.All(static letter => char.IsAsciiLetterOrDigit(letter) || letter is '.' or '+' or '_'))
            throw new WireException("no name of a class");
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
            if (
                assembly.GetType(type)?.GetMethod(Receiver, BindingFlags.Static | BindingFlags.NonPublic) is
                { } receiver
            )
                return Known.Value[type] = receiver.CreateDelegate<Take>();
        throw new WireException($"nobody takes calls for '{type}'");
    }

    private static bool Allows(NetworkRunner match, PlayerRef player, From from) =>
        (from & (player == match.Master ? From.StateAuthority : From.Others)) != 0;
}
