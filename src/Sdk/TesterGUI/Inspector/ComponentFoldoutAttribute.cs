namespace Orlith.TesterGUI;

/// <param name="type">The kind of component that the marked class shows.</param>
/// <param name="overridable">Whether another class for the same kind takes the place of this one.</param>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class ComponentFoldoutAttribute(Type type, bool overridable = false) : Attribute
{
    public Type Type => type;

    public bool Overridable => overridable;
}
