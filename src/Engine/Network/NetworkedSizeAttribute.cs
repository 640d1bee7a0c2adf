using System.ComponentModel;

namespace Engine;

/// <summary>Written by the generator: what a class and those above it keep, for the classes below it.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class NetworkedSizeAttribute(int words, int texts, int calls) : Attribute
{
    public int Words => words;
    public int Texts => texts;
    public int Calls => calls;
}
