using Sessions;

namespace Engine;

/// <summary>How the other games make a spawned object: by which template, and where.</summary>
internal static class NetworkOrigin
{
    /// <summary>Templates without a name in the registry, which only peers of the same game can make.</summary>
    private static readonly PerGame<List<Template>> Nameless = new(static () => []);

    /// <summary>
    /// Templates that other games have named and that can't be shared. That is only known after building them, and a
    /// whole cave takes half a second. A hostile game must not have it built again and again.
    /// </summary>
    private static readonly PerGame<HashSet<Template>> Unshared = new(static () => []);

    public static byte[] Write(Template template, Transform pose)
    {
        var writer = new WireWriter();
        writer.Put(KeyOf(template));
        foreach (var part in (ReadOnlySpan<float>)[pose.Position.X, pose.Position.Y, pose.Position.Z])
            writer.Put((int)NetworkWord.FromFloat(part));
        var turn = pose.Rotation;
        foreach (var part in (ReadOnlySpan<float>)[turn.X, turn.Y, turn.Z, turn.W])
            writer.Put((int)NetworkWord.FromPart(part));
        return writer.Written.ToArray();
    }

    /// <summary>Builds the object, which comes to life by <see cref="Place"/>.</summary>
    /// <exception cref="WireException">The named template can't be shared.</exception>
    public static NetworkObject Build(byte[] origin)
    {
        var reader = new WireReader(origin);
        var key = reader.ReadText();
        var template = Find(key);
        if (!Unshared.Value.Contains(template))
        {
            var made = template();
            if (made.Name == "")
                made.Name = key;
            if (Share(made) is { } shared)
                return shared;
            Unshared.Value.Add(template);
        }
        throw new WireException($"'{key}' is no shared object");
    }

    /// <returns>The shared object, or null if it was never meant to be shared.</returns>
    public static NetworkObject? Share(GameObject made)
    {
        if (made.Get<NetworkObject>() is null)
            made.Get<IShareable>()?.BecomeShared();
        return made.Get<NetworkObject>();
    }

    public static void Place(NetworkObject shared, byte[] origin)
    {
        var reader = new WireReader(origin);
        reader.ReadText();
        var pose = new NetworkCallReader(reader);
        Templates.Place(shared.GameObject, parent: null, pose.ReadVector3(), pose.ReadQuaternion());
    }

    private static string KeyOf(Template template)
    {
        var key = $"{template.Method.DeclaringType!.Name}.{template.Method.Name}";
        if (Registry.IsKeyOf(key, template))
            return key;
        var known = Nameless.Value;
        if (!known.Contains(template))
            known.Add(template);
        return $"#{known.IndexOf(template)}";
    }

    private static Template Find(string key)
    {
        if (key.StartsWith('#') && int.TryParse(key[1..], out var place) && place < Nameless.Value.Count)
            return Nameless.Value[place];
        try
        {
            return Registry.Template(key);
        }
        catch (KeyNotFoundException error)
        {
            throw new WireException(error.Message);
        }
    }
}
