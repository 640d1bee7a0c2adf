namespace Engine;

/// <summary>A component that has a say in how its object is laid out or drawn on a canvas.</summary>
public abstract class CanvasPart : Component
{
    /// <summary>The size that the content needs.</summary>
    protected internal virtual Vector2 Natural() => default;

    /// <summary>Called when the rectangle has got another size.</summary>
    protected internal virtual void Resized() { }

    /// <summary>
    /// Called before the object and its children are drawn. It can change where they are drawn, and how strongly.
    /// </summary>
    protected internal virtual void Enter(CanvasPainter painter, ref CanvasPose pose) { }

    /// <summary>Called after the object and its children were drawn.</summary>
    protected internal virtual void Leave(CanvasPainter painter) { }
}
