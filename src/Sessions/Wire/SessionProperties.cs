namespace Sessions;

/// <summary>What a session shows to players who look for one: numbers and texts by name.</summary>
public static class SessionProperties
{
    private const int Most = 16;

    public static void Write(WireWriter writer, IReadOnlyDictionary<string, object> properties)
    {
        writer.Put((uint)properties.Count);
        foreach (var (name, value) in properties)
        {
            writer.Put(name);
            writer.Put(value is int);
            if (value is int number)
                writer.Put(number);
            else
                writer.Put((string)value);
        }
    }

    public static Dictionary<string, object> Read(ref WireReader reader)
    {
        var properties = new Dictionary<string, object>();
        for (var left = reader.ReadCount(Most); left > 0; left--)
        {
            var name = reader.ReadText();
            properties[name] = reader.ReadBool() ? reader.ReadInt() : reader.ReadText();
        }
        return properties;
    }

    /// <summary>
    /// Whether a session fits. Only numbers decide, such as the level of the players: all requested ones must be the
    /// same.
    /// </summary>
    public static bool Match(IReadOnlyDictionary<string, object> wanted, IReadOnlyDictionary<string, object> offered) =>
        wanted.All(pair => pair.Value is not int || pair.Value.Equals(offered.GetValueOrDefault(pair.Key)));
}
