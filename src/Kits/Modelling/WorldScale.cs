namespace Kits;

/// <summary>
/// Models and rigs are written in metres. The world is a little larger, so that people and rocks suit the distances in
/// the rules.
/// </summary>
public static class WorldScale
{
    public const float UnitsPerMetre = 1.64f;

    /// <summary>
    /// Changes a place in a model into a place in the model's object. In models the right is at -x, in objects at +x.
    /// </summary>
    public static Vector3 ToObject(Vector3 metres) => new Vector3(-metres.X, metres.Y, metres.Z) * UnitsPerMetre;
}
