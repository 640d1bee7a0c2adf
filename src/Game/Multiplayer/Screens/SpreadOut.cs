namespace Torvik.Multiplayer;

/// <summary>Places those of its children that are switched on at equal distances, from one edge to the other.</summary>
public sealed class SpreadOut : Component
{
    protected override void OnLateFrame()
    {
        var count = GameObject.Count(static child => child.Active);
        var place = 0;
        foreach (var child in GameObject)
        {
            if (!child.Active)
                continue;
            var share = count > 1 ? place++ / (count - 1f) : .5f;
            var wanted = (Rect.Width - child.Rect.Width) * share;
            if (child.Rect.Position.X != wanted)
                child.Rect.Position = child.Rect.Position with { X = wanted };
        }
    }
}
