namespace Engine;

/// <summary>
/// Short words to say where an object stands on its canvas. Each returns the object, so they can be chained.
/// </summary>
public static class Placement
{
    /// <summary>Holds on to a place of the parent; the distances go inwards (from the middle: right and up).</summary>
    public static GameObject At(this GameObject node, At place, float x = 0, float y = 0)
    {
        var anchor = new Vector2((int)place % 3 * 0.5f, 1 - (int)place / 3 * 0.5f);
        var rect = node.Rect;
        rect.AnchorMin = anchor;
        rect.AnchorMax = anchor;
        rect.Pivot = anchor;
        rect.Position = new Vector2(anchor.X == 1 ? -x : x, anchor.Y == 1 ? -y : y);
        return node;
    }

    public static GameObject Size(this GameObject node, float width, float height)
    {
        node.Rect.SizeDelta = new Vector2(width, height);
        return node;
    }

    /// <summary>Makes it a square.</summary>
    public static GameObject Size(this GameObject node, float side) => node.Size(side, side);

    /// <summary>Fills the parent up to the given distances from its edges.</summary>
    public static GameObject Fill(this GameObject node, Insets insets = default) =>
        node.Stretch(Vector2.Zero, Vector2.One, insets, default);

    /// <summary>Places it along the upper edge, as wide as the parent.</summary>
    public static GameObject TopBar(this GameObject node, float height, Insets insets = default) =>
        node.Stretch(new Vector2(0, 1), Vector2.One, insets, new Vector2(0, height));

    public static GameObject BottomBar(this GameObject node, float height, Insets insets = default) =>
        node.Stretch(Vector2.Zero, new Vector2(1, 0), insets, new Vector2(0, height));

    /// <summary>Places it along the left edge, as high as the parent.</summary>
    public static GameObject LeftBar(this GameObject node, float width, Insets insets = default) =>
        node.Stretch(Vector2.Zero, new Vector2(0, 1), insets, new Vector2(width, 0));

    public static GameObject RightBar(this GameObject node, float width, Insets insets = default) =>
        node.Stretch(new Vector2(1, 0), Vector2.One, insets, new Vector2(width, 0));

    /// <summary>Takes a share of the free room in a row or column.</summary>
    public static GameObject Grow(this GameObject node, float share = 1)
    {
        node.Rect.Grow = share;
        return node;
    }

    /// <summary>Makes it as large as its content wants.</summary>
    public static GameObject FitContent(this GameObject node)
    {
        node.Rect.FitsContent = true;
        return node;
    }

    public static GameObject AtLeast(this GameObject node, float width, float height = 0)
    {
        node.Rect.Minimum = new Vector2(width, height);
        return node;
    }

    /// <summary>Keeps its own place inside a row, column or grid.</summary>
    public static GameObject IgnoreLayout(this GameObject node)
    {
        node.Rect.IgnoresLayout = true;
        return node;
    }

    /// <summary>Its children stand where they are written, whatever side the player's language begins on.</summary>
    public static GameObject KeepSides(this GameObject node)
    {
        node.Rect.KeepsSides = true;
        return node;
    }

    /// <summary>Turns it about its middle, in degrees against the clock.</summary>
    public static GameObject Turn(this GameObject node, float degrees)
    {
        node.Center().Transform.LocalAngles = new Vector3(0, 0, degrees);
        return node;
    }

    /// <summary>Scales it about its middle.</summary>
    public static GameObject Zoom(this GameObject node, float scale)
    {
        node.Center().Transform.LocalScale = new Vector3(scale, scale, 1);
        return node;
    }

    /// <summary>
    /// Moves the pivot to the middle while the rectangle stays: what is turned or zoomed wants it there.
    /// </summary>
    public static GameObject Center(this GameObject node)
    {
        var rect = node.Rect;
        rect.Position += (new Vector2(0.5f) - rect.Pivot) * rect.SizeDelta;
        rect.Pivot = new Vector2(0.5f);
        return node;
    }

    public static GameObject Named(this GameObject node, string name)
    {
        node.Name = name;
        return node;
    }

    /// <summary>Makes it invisible at first.</summary>
    public static GameObject Hidden(this GameObject node)
    {
        node.Active = false;
        return node;
    }

    /// <summary>Adds a component.</summary>
    public static GameObject With<T>(this GameObject node, Action<T>? setUp = null)
        where T : Component, new()
    {
        var part = new T();
        setUp?.Invoke(part);
        node.Add(part);
        return node;
    }

    /// <summary>Names a component of the object, for the code that follows.</summary>
    public static GameObject Out<T>(this GameObject node, out T part)
        where T : class
    {
        part = node.Need<T>();
        return node;
    }

    private static GameObject Stretch(this GameObject node, Vector2 from, Vector2 to, Insets insets, Vector2 size)
    {
        var rect = node.Rect;
        var stretched = to - from;
        rect.AnchorMin = from;
        rect.AnchorMax = to;

        // Along a stretched axis the middle is held, along the other the edge that it lies on.
        rect.Pivot = new Vector2(stretched.X > 0 ? 0.5f : from.X, stretched.Y > 0 ? 0.5f : from.Y);
        rect.SizeDelta = size - stretched * new Vector2(insets.Width, insets.Height);
        rect.Position = new Vector2(
            stretched.X > 0 ? (insets.Left - insets.Right) / 2
                : from.X > 0 ? -insets.Right
                : insets.Left,
            stretched.Y > 0 ? (insets.Bottom - insets.Top) / 2
                : from.Y > 0 ? -insets.Top
                : insets.Bottom
        );
        return node;
    }
}
