using Torvik.Ui;

namespace Torvik.App.Tests;

/// <summary>Finds texts that players can't read: drawn too small, out of the window, or one over the other.</summary>
internal static class TextFaults
{
    /// <summary>The least height of a letter in pixels.</summary>
    private const float SmallestLetter = 9;

    /// <summary>
    /// The least part of its written size to which a text may shrink. Smaller ones look like a mistake beside their
    /// neighbours.
    /// </summary>
    private const float LeastFit = .7f;
    private const float SmallLetter = 16;

    private sealed record Seen(Label Label, Area Place, float Letter, float Fit);

    public static IEnumerable<string> Find(Game game)
    {
        var seen = game.Scenes.FindAll<Canvas>().SelectMany(See).ToList();
        var window = Display.Current.Pixels;
        foreach (var text in seen)
        {
            var (place, name) = (text.Place, $"\"{text.Label.Text}\" ({PathOf(text.Label)})");
            if (text is { Fit: < LeastFit, Letter: < SmallLetter })
                yield return $"shrunk to {text.Fit:0.00}: {name}";
            if (text.Letter < SmallestLetter)
                yield return $"{text.Letter:0.0} pixels high: {name}";
            if (place.Left < -1 || place.Top < -1 || place.Right > window.X + 1 || place.Bottom > window.Y + 1)
                yield return $"out of the window at {place}: {name}";
        }
        for (var i = 0; i < seen.Count; i++)
        for (var k = i + 1; k < seen.Count; k++)
            if (CanvasOf(seen[i].Label) == CanvasOf(seen[k].Label) && Overlap(seen[i].Place, seen[k].Place))
                yield return $"\"{seen[i].Label.Text}\" ({PathOf(seen[i].Label)}) lies on \"{seen[k].Label.Text}\" ({PathOf(seen[k].Label)})";
    }

    private static IEnumerable<Seen> See(Canvas canvas)
    {
        if (canvas.IsInWorld || !canvas.IsActive)
            yield break;
        foreach (var label in canvas.GameObject.GetAllInChildren<Label>())
        {
            // Texts that roll by can be read once they have come in.
            if (label.Text.Length == 0 || !IsSeen(label) || label.GetInParents<RollView>() is not null)
                continue;
            var room = label.Rect.Size;
            var needed = label.PreferredSize;
            var fit = 1f;
            if (label.FitsSize && !label.IsWrapping && needed.X > room.X + 1)
                fit = room.X / needed.X;
            else if (label.FitsSize && label.IsWrapping && needed.Y > room.Y + 1 && label.Rect.HasSize)
                fit = room.Y / needed.Y;
            var size = needed * fit;
            var align = label.Rect.IsMirrored ? 2 - (int)label.Align : (int)label.Align;
            var low = new Vector2((room.X - size.X) * align / 2, (room.Y - size.Y) * label.Upright);
            var place = OnScreen(label.Rect, low, low + size);
            if (Cut(label.GameObject, place) is { } rest)
                yield return new(label, rest, label.Style.Size * fit * ScaleOf(label.Rect), fit);
        }
    }

    /// <summary>The pixels of a canvas unit, even if the rectangle is turned.</summary>
    private static float ScaleOf(Rect rect) => Vector2.Distance(rect.ToScreen(default), rect.ToScreen(Vector2.UnitY));

    private static Area OnScreen(Rect rect, Vector2 low, Vector2 high)
    {
        // The rectangle counts from its pivot with y up, as it was written from the left.
        Vector2 At(float x, float y) =>
            rect.ToScreen(new Vector2(rect.IsMirrored ? rect.Size.X - x : x, rect.Size.Y - y) - rect.Pivot * rect.Size);
        var (a, b) = (At(low.X, low.Y), At(high.X, high.Y));
        return new(MathF.Min(a.X, b.X), MathF.Min(a.Y, b.Y), MathF.Max(a.X, b.X), MathF.Max(a.Y, b.Y));
    }

    /// <summary>The part of the place that masks leave; null if there is none, or if the text scrolls out.</summary>
    private static Area? Cut(GameObject node, Area place)
    {
        for (var at = node; at is not null; at = at.Parent)
        {
            if (at.Get<Mask>() is null && at.Get<Scroll>() is null)
                continue;
            var room = OnScreen(at.Rect, default, at.Rect.Size);
            if (place.Bottom > room.Bottom + 1 || place.Top < room.Top - 1)
                return null;
        }
        return place;
    }

    private static bool IsSeen(Label label)
    {
        if (label.Color.A < .1f || !label.IsActive)
            return false;
        for (var at = label.GameObject; at is not null; at = at.Parent)
            if (at.Get<CanvasGroup>() is { Alpha: < .2f } || MathF.Abs(at.Transform.LocalScale.X) < .3f)
                return false;
        return true;
    }

    private static bool Overlap(Area a, Area b)
    {
        var width = MathF.Min(a.Right, b.Right) - MathF.Max(a.Left, b.Left);
        var height = MathF.Min(a.Bottom, b.Bottom) - MathF.Max(a.Top, b.Top);
        // Lines have air above and below their letters.
        return width > 3 && height > .35f * MathF.Min(a.Bottom - a.Top, b.Bottom - b.Top);
    }

    private static Canvas? CanvasOf(Label label) => label.GetInParents<Canvas>();

    private static string PathOf(Label label) => string.Join('/', Names(label.GameObject).Reverse().TakeLast(4));

    private static IEnumerable<string> Names(GameObject? node)
    {
        for (; node is not null; node = node.Parent)
            yield return node.Name;
    }
}
