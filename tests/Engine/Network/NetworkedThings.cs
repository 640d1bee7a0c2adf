/*
 * Provides the networked component, the derived chest and the static calls that the network tests
 * use. Handlers, calls and hooks add a line to a list, so a test can compare what happened and in
 * which order. Callers use a method with the prefix RPC_, or the name given by Name, and the
 * private method holds what runs at the receiver.
 */
namespace Engine.Tests;

public enum Mood
{
    Calm,
    /// <summary>
    /// A negative value shows whether the sign survives being stored and sent. Calm is 0 and so the
    /// default of array elements.
    /// </summary>
    Angry = -5,
}

/// <summary>A component with every kind of networked value.</summary>
public partial class SharedThing : NetworkBehaviour
{
    public List<string> Heard { get; } = [];

    [Networked(OnChanged = nameof(OnHealth), Default = 100)]
    public partial int Health { get; set; }

    [Networked]
    protected internal partial uint Bits { get; set; }

    [Networked(Default = true)]
    public partial bool IsOpen { get; set; }

    [Networked(OnChanged = nameof(OnSpeed), Default = 1.5)]
    public partial float Speed { get; set; }

    [Networked(Default = Mood.Angry)]
    public partial Mood Mood { get; set; }

    /// <summary>
    /// Longer text is cut to eight characters: "the longest title" reads back as "the long".
    /// </summary>
    [Networked(OnChanged = nameof(OnTitle), Default = "nobody", Capacity = 8)]
    public partial string Title { get; set; }

    [Networked(OnChanged = nameof(OnPlace))]
    public partial Vector3 Place { get; set; }

    [Networked]
    public partial Quaternion Turn { get; set; }

    [Networked]
    public partial PlayerRef Holder { get; set; }

    [Networked]
    public partial TickTimer Gone { get; set; }

    /// <summary>
    /// Handlers run after the new value is stored, so they can read it from the property.
    /// </summary>
    private void OnHealth() => Heard.Add($"health {Health}");

    private void OnSpeed() => Heard.Add($"speed {Speed}");

    private void OnTitle() => Heard.Add($"title {Title}");

    protected virtual void OnPlace() => Heard.Add($"place {Place.Y}");

    /// <summary>
    /// An angry mood adds 0, which is no change and so calls no handler.
    /// </summary>
    [Rpc(From.All, To.StateAuthority)]
    private void Heal(int amount, Mood mood) => Health += mood == Mood.Calm ? amount : 0;

    [Rpc(From.Others, To.All, Name = "Rpc_Poke")]
    private void Poke(Blow blow) => Heard.Add($"poke {blow.Strength}");
}

public readonly record struct Blow(int Strength, Vector3 From);

/// <summary>Calls that belong to no object.</summary>
public static partial class Gossip
{
    public static List<string> Heard(NetworkRunner match) => All.Value.TryGetValue(match, out var one) ? one : [];

    private static readonly PerGame<Dictionary<NetworkRunner, List<string>>> All = new(static () => []);

    [Rpc(From.All, To.All)]
    private static void Tell(NetworkRunner match, string what, Mood mood) => Note(match, $"{what} {mood}");

    [Rpc(From.Others, To.StateAuthority, Name = "Rpc_Complain")]
    private static void Complain(NetworkRunner match, PlayerRef by) => Note(match, $"{by} complains");

    /// <summary>
    /// Builds a new list for each note, so one that a caller got from Heard earlier doesn't change.
    /// The first note works too, as Heard gives an empty list for an unknown match.
    /// </summary>
    private static void Note(NetworkRunner match, string what) => All.Value[match] = [.. Heard(match), what];
}

/// <summary>Adds members to those of the class above.</summary>
public sealed partial class SharedChest : SharedThing
{
    public int Ticks { get; private set; }

    /// <summary>
    /// Shares its handler with Place of the base class. Since OnPlace is virtual, a change of
    /// either one adds "chest" here.
    /// </summary>
    [Networked(OnChanged = nameof(OnPlace))]
    public partial Vector2 Lock { get; private set; }

    [Networked]
    public partial string Keeper { get; set; }

    /// <summary>
    /// An array has no setter: elements are written by index, and the one handler stands for the
    /// whole array.
    /// </summary>
    [Networked(OnChanged = nameof(OnBlows), Length = 3)]
    public partial NetworkArray<Blow> Blows { get; }

    [Networked(Length = 2)]
    public partial NetworkArray<Mood> Moods { get; }

    [Networked]
    public partial int Last { get; set; }

    public void Turned(Vector2 by) => Lock += by;

    protected override void OnPlace() => Heard.Add("chest");

    private void OnBlows() => Heard.Add($"blows {string.Join(' ', Blows.Select(blow => blow.Strength))}");

    protected override void NetworkTick() => Ticks++;

    protected override void Spawned() => Heard.Add($"spawned with {Health}");

    protected override void Despawned() => Heard.Add("despawned");
}
