namespace Engine;

/// <summary>
/// Declared once as a static readonly field; the same object is used in transitions and by the code that sets it.
/// </summary>
public abstract class AnimParameter(string name, float first) : ISharedData
{
    public string Name => name;

    /// <summary>The value an animator begins with.</summary>
    public float First => first;

    public int Id { get; } = NameId.Hash(name);

    public override string ToString() => name;
}
