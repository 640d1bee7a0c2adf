namespace Kits;

/// <summary>Models and rigs are written in metres; the world is a little larger, so that people and rocks suit the distances of the rules.</summary>
public static class WorldScale
{
    public const float UnitsPerMetre = 1.64f;

    /// <summary>From a place in a model to a place in the model's object. Models have their right at -x, objects at +x.</summary>
    public static Vector3 ToObject(Vector3 metres) => new Vector3(-metres.X, metres.Y, metres.Z) * UnitsPerMetre;
}
