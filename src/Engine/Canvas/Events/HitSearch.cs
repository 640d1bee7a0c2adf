/*
 * Walks the trees of the canvases in drawing order, carrying each node's matrix to pixels
 * downwards. Later hits replace earlier ones, so what is left at the end lies topmost.
 */
namespace Engine;

/// <summary>Looks for what the pointer meets, in the order of drawing.</summary>
internal static class HitSearch
{
    /// <param name="canvases">From the lowest to the topmost.</param>
    /// <param name="position">Pixels.</param>
    /// <returns>The topmost.</returns>
    public static GameObject? Find(List<Canvas> canvases, Vector2 position)
    {
        GameObject? found = null;
        foreach (var canvas in canvases)
            if (canvas is { TakesPointer: true, IsInWorld: false })
                Search(canvas.GameObject, canvas.ToPixels, position, ref found);
        return found;
    }

    private static void Search(GameObject node, in Matrix3x2 toPixels, Vector2 position, ref GameObject? found)
    {
        // A matrix without an inverse, as with a scale of zero, leaves nothing to hit in this
        // branch.
        if (!Matrix3x2.Invert(toPixels, out var fromPixels))
            return;
        var rect = node.Rect;
        var size = rect.LaidOut;
        // Moves the origin from the pivot to the upper left corner; at size 100 by 40 and pivot
        // 0.5, 0.5 the pivot itself becomes 50, 20.
        var point = Vector2.Transform(position, fromPixels) + new Vector2(rect.Pivot.X, 1 - rect.Pivot.Y) * size;
        var takesPointer = false;
        foreach (var part in node.Parts)
        {
            if (!part.IsActive)
                continue;
            // Returns before the children, so the whole branch is shut off.
            if (part is CanvasGroup { TakesPointer: false } || part is Mask mask && !mask.Lets(point))
                return;
            takesPointer |= part is Graphic { TakesPointer: true } or Control;
        }

        if (takesPointer && new Area(0, 0, size.X, size.Y).Contains(point))
            found = node;

        // Children are searched even if the point misses this node, as they may reach beyond it.
        foreach (var child in node.Transform.List)
            if (child.GameObject.IsActive)
                Search(child.GameObject, CanvasPainter.Place(child, toPixels), position, ref found);
    }
}
