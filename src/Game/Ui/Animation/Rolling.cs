namespace Torvik.Ui;

/// <summary>Lets its children pass by from right to left, and again, as long as they are more than there is room for.</summary>
public sealed class Rolling : Component
{
    private GameObject[] _children = [];
    private float _way;

    /// <summary>From one to the next, in canvas units.</summary>
    public float Step { get; set; } = 100;

    /// <summary>Canvas units a second.</summary>
    public float Speed { get; set; } = 18;

    private float Length => _children.Length * Step;

    protected override void OnEnable()
    {
        base.OnEnable();
        _children = [.. GameObject];
        Place();
    }

    protected override void OnFrame()
    {
        if (Length <= Rect.Size.X)
            return;
        _way = (_way + Speed * Time.RealDelta) % Length;
        Place();
    }

    private void Place()
    {
        for (var index = 0; index < _children.Length; index++)
        {
            // The one that has left on one side waits on the other.
            var place = index * Step - _way;
            var rect = _children[index].Rect;
            rect.Position = rect.Position with { X = place < -Step ? place + Length : place };
        }
    }
}
