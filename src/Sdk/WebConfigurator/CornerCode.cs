using Orlith.TesterGUI;

namespace Orlith.WebConfigurator;

/// <summary>
/// A way through the corners of the screen in one stroke, written as "BR;TL;BR". Only the last corners count, so a
/// stray one spoils nothing for long.
/// </summary>
internal sealed class CornerCode
{
    private const float CornerSize = 0.2f;

    private static readonly Dictionary<string, ScreenCorner> Names = new()
    {
        ["TL"] = ScreenCorner.TopLeft,
        ["UL"] = ScreenCorner.TopLeft,
        ["TR"] = ScreenCorner.TopRight,
        ["UR"] = ScreenCorner.TopRight,
        ["BL"] = ScreenCorner.BottomLeft,
        ["DL"] = ScreenCorner.BottomLeft,
        ["BR"] = ScreenCorner.BottomRight,
        ["DR"] = ScreenCorner.BottomRight,
    };

    private readonly ScreenCorner[] _code;
    private readonly Queue<ScreenCorner> _traced = [];
    private ScreenCorner _last = ScreenCorner.None;

    private CornerCode(ScreenCorner[] code) => _code = code;

    /// <returns>Null if the text is no such way; the log says so.</returns>
    public static CornerCode? Parse(string text)
    {
        var names = text.ToUpperInvariant()
            .Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        if (names.Length > 0 && names.All(Names.ContainsKey))
            return new CornerCode([.. names.Select(static name => Names[name])]);
        Log.ErrorFormat("'{0}' is no sequence of corners, so it opens nothing.", text);
        return null;
    }

    public void Reset()
    {
        _traced.Clear();
        _last = ScreenCorner.None;
    }

    /// <param name="point">Pixels from the upper left corner.</param>
    /// <returns>True once the stroke has been through all corners.</returns>
    public bool Follow(Vector2 point, Vector2 screen)
    {
        var corner = CornerTrace.CornerAt(point / screen, CornerSize);
        if (corner == _last)
            return false;
        _last = corner;
        if (corner == ScreenCorner.None)
            return false;
        _traced.Enqueue(corner);
        if (_traced.Count > _code.Length)
            _traced.Dequeue();
        if (!_traced.SequenceEqual(_code))
            return false;
        Reset();
        return true;
    }
}
