/*
 * Carries one session through a lobby listing, where entries follow each other without a count, so
 * Write and Read must match field for field.
 */
namespace Sessions;

/// <summary>A session as a lobby lists it.</summary>
public sealed record SessionEntry(
    string Name,
    bool IsOpen,
    int Players,
    int MostPlayers,
    IReadOnlyDictionary<string, object> Properties
)
{
    internal void Write(WireWriter writer)
    {
        writer.Put(Name);
        writer.Put(IsOpen);
        writer.Put((byte)Players);
        writer.Put((byte)MostPlayers);
        SessionProperties.Write(writer, Properties);
    }

    /// <summary>
    /// C# evaluates arguments from left to right, so their order here is the order in which bytes
    /// are read.
    /// </summary>
    internal static SessionEntry Read(ref WireReader reader) =>
        new(
            reader.ReadText(),
            reader.ReadBool(),
            reader.ReadByte(),
            reader.ReadByte(),
            SessionProperties.Read(ref reader)
        );
}
