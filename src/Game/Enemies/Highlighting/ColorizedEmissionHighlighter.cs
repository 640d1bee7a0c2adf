namespace Torvik.Enemies.Highlighting;

/// <summary>
/// Draws an outline round a body or a weapon, in a colour that can change. If special attacks are beside it, they light
/// it up with each warning and put it out after the attack.
/// </summary>
public sealed class ColorizedEmissionHighlighter : Component
{
    private readonly Surface _surface = new() { OutlineWidth = .08f, OutlineDepth = .2f };

    /// <summary>
    /// The surfaces that have the outline. Others may have lent a renderer their surface for a while.
    /// </summary>
    private readonly HashSet<Surface> _lined = [];
    private Color _from;
    private Color _to;
    private float _seconds;
    private float _age;
    private bool _isGoing;

    public ColorizedEmissionHighlighter() => Enabled = false;

    /// <summary>What has the outline; by default the whole body.</summary>
    public IReadOnlyList<MeshRenderer> Targets { get; set; } = [];

    public Color StartColor { get; set; } = Color.White;
    public required Color EndColor { get; set; }
    public Color DefaultColor { get; set; } = Color.Black;

    private Color Shown => Color.Lerp(_from, _to, _seconds > 0 ? Math.Clamp(_age / _seconds, 0, 1) : 1);

    public void Highlight(float duration) => Blend(StartColor, EndColor, duration);

    public void BackToStartColor(float duration) => Blend(EndColor, StartColor, duration);

    /// <summary>Fades from the present colour to the usual one. Then the outline is gone.</summary>
    public void ToDefaultColor(float duration)
    {
        if (!Enabled)
            return;

        Blend(Shown, DefaultColor, duration);
        _isGoing = true;
    }

    protected override void OnCreate()
    {
        if (Targets.Count == 0)
            Targets = GetAllInChildren<SkinnedRenderer>(inactive: true);
    }

    protected override void OnDisable()
    {
        Enabled = false;
        foreach (var surface in _lined)
            surface.Outline = null;
        _lined.Clear();
        foreach (var target in Targets)
            if (target.Surface == _surface)
                target.Surface = null;
    }

    protected override void OnLateFrame()
    {
        _age += Time.Delta;
        if (_isGoing && _age >= _seconds)
        {
            Enabled = false;
            return;
        }
        foreach (var target in Targets)
        {
            var surface = target.Surface ??= _surface;
            surface.Outline = surface.Dissolve > 0 ? null : Shown;
            _lined.Add(surface);
        }
    }

    private void Blend(Color from, Color to, float duration)
    {
        (_from, _to, _seconds, _age, _isGoing) = (from, to, duration, 0, false);
        Enabled = true;
    }
}
