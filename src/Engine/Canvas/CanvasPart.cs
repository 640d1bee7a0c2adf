namespace Engine;

/// <summary>A component that has a say in how its object is laid out or drawn on a canvas.</summary>
public abstract class CanvasPart : Component
{
    /// <summary>The size that the content needs.</summary>
    protected internal virtual Vector2 Natural() => default;

    /// <summary>The rectangle got another size.</summary>
    protected internal virtual void Resized() { }

    /// <summary>Before the object and its children are drawn: changes where and how strongly.</summary>
    protected internal virtual void Enter(CanvasPainter painter, ref CanvasPose pose) { }

    /// <summary>After the object and its children were drawn.</summary>
    protected internal virtual void Leave(CanvasPainter painter) { }
}
