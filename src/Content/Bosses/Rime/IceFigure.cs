namespace Torvik.Content.Bosses;

/// <summary>A figure of ice that freezes into being, thaws, or bursts.</summary>
public sealed class IceFigure : Component
{
    /// <summary>
    /// The material while a figure freezes or thaws. Afterwards the ice is plain again, so that many figures cost one
    /// draw call.
    /// </summary>
    private readonly Surface _edge = new() { DissolveEdge = Rime.IceHigh, Dissolve = 1 };
    private readonly MeshRenderer _ice = new();
    private Tween _change;

    public Model? Cast
    {
        get => _ice.Model;
        set => _ice.Model = value;
    }

    public void Freeze(float seconds) => Change(0, seconds);

    public void Thaw(float seconds) => Change(1, seconds);

    protected override void OnCreate()
    {
        _ice.Enabled = false;
        GameObject.Add(_ice);
    }

    private void Change(float dissolve, float seconds)
    {
        _change.Kill();
        _ice.Enabled = true;
        _ice.Surface = _edge;
        _change = Tween
            .To(_edge, edge => edge.Dissolve, (edge, value) => edge.Dissolve = value, dissolve, seconds)
            .EndWith(this)
            .OnComplete(Settle);
    }

    private void Settle()
    {
        _ice.Enabled = _edge.Dissolve < 1;
        _ice.Surface = null;
    }
}
