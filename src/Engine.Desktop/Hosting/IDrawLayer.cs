namespace Engine.Desktop;

/// <summary>
/// Something drawn over the world, such as the canvas. Raylib's drawing state is its usual one: blending on, no depth
/// test.
/// </summary>
public interface IDrawLayer
{
    /// <summary>Layers with a lower order are drawn first.</summary>
    int Order { get; }

    /// <param name="pixels">Width and height of the picture in real pixels.</param>
    void Draw(Vector2 pixels);

    /// <summary>
    /// Called when the window closes and another one opens. All that is on the graphics card is made anew for the next
    /// picture.
    /// </summary>
    void Forget() { }
}
